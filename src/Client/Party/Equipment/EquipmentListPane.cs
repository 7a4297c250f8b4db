/*
 * Shows the player's weapons, main armour, sub armour and accessories in four tabs that share one
 * sort and filter button. Build makes a grid and a tab for each slot, OnCreated wraps each grid in
 * a typed list, and PanePrepare ties each tab to its entries and its own settings. Only one list
 * is filled at a time, because showing one first empties all four. Each cell gets its overlays and
 * its tap action from Wire.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.UI;

namespace Orvane.Party;

using Mode = PartyEquipment.Mode;
using Target = SortAndFilterConfig.Target;

/// <summary>All equipment that the player owns, in four tabs. A piece's details are the place to lock it.</summary>
[PaneManifest(nameof(EquipmentListPane), "Party")]
public sealed class EquipmentListPane : PaneBase<EquipmentListPane>
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    Cells cells = null!;

    /// <summary>Both in the order of <see cref="Mode"/>.</summary>
    public Tab[] tab = [];
    public GridScrollView[] grids = [];
    public SortAndFilterButton sortFilterButton = null!;

    SortedGrid<SortableFilterableWeapon> weapons = null!;
    SortedGrid<SortableFilterableArmor> mainArmors = null!,
        subArmors = null!;
    SortedGrid<SortableFilterableAccessory> accessories = null!;

    public override Header.Mode HeaderMode => Header.Mode.Title;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.PARTY_EQUIPMENT_LIST;

    public override Action? OnBack() => () => PaneManager!.ChangePane<PartyTopPane>();

    internal static GameObject Build() =>
        Screens.Page<EquipmentListPane>(p =>
        {
            // The arrays are later indexed by the number of the Mode, so Slots must keep that
            // order. SlotNames must match it in order and length, since Zip stops at the shorter
            // of the two.
            p.grids = [.. PartyEquipment.Slots.Select(slot => ListSheet.Grid(slot == Mode.Weapon ? Cells.Labeled : Cells.Wide).Growing())];
            p.tab = [.. PartyEquipment.SlotNames.Zip(p.grids, (name, grid) => Tabs.Tab(name, grid))];
            return [Tabs.Book(p.tab).Growing(), Foot.Of(p.sortFilterButton = SortAndFilterButton.Make())];
        });

    /// <summary>
    /// Runs after Build has filled the grids and before PanePrepare uses the lists.
    /// </summary>
    protected override void OnCreated()
    {
        weapons = new(grids[(int)Mode.Weapon], sortFilterButton, MakeCell);
        // Both armour lists share one entry type, so the lambda names the list that the cell
        // belongs to. It reads the field only when a cell is made, by which time the field is
        // assigned.
        mainArmors = new(grids[(int)Mode.MainArmor], sortFilterButton, entry => MakeCell(entry, mainArmors));
        subArmors = new(grids[(int)Mode.SubArmor], sortFilterButton, entry => MakeCell(entry, subArmors));
        accessories = new(grids[(int)Mode.Accessory], sortFilterButton, MakeCell);
    }

    protected override void PanePrepare()
    {
        // Entries are passed as functions, so each showing asks the store again and picks up
        // changes made since. The page names differ even for the two armour lists, which keeps
        // their settings apart.
        Serve(Mode.Weapon, weapons, playerDataStore.WeaponEntries, "weapon_list", Target.Weapon);
        Serve(Mode.MainArmor, mainArmors, () => playerDataStore.ArmorEntries(isMain: true), "main_armor_list", Target.Armor);
        Serve(Mode.SubArmor, subArmors, () => playerDataStore.ArmorEntries(isMain: false), "sub_armor_list", Target.Armor);
        Serve(Mode.Accessory, accessories, playerDataStore.AccessoryEntries, "accessory_list", Target.Accessory);
    }

    /// <summary>A list is built whenever its tab turns on, in the order that it had when the pane was entered.</summary>
    void Serve<T>(Mode mode, SortedGrid<T> list, Func<IEnumerable<T>> entries, string pageName, Target target)
        where T : ListEntry, IListEntry<T>
    {
        // Loaded once per entry to the pane and shared by all showings of this tab; only the
        // filter is read again in Show.
        var config = SortAndFilterConfig.Load(pageName, target);
        tab[(int)mode].AddValueChangedAction(Show);
        // A tab that is already on raises no change, so its list has to be shown by hand.
        if (tab[(int)mode].isToggleOn)
            Show();

        void Show()
        {
            // Empties all four lists, not only this one, so the tab that was left keeps no cells.
            ClearObjects();
            // A dismissed dialog has left its selection in these settings.
            config.FilterConfig = config.LoadConfirmed().FilterConfig;
            list.Show(entries(), config);
        }
    }

    UiPart MakeCell(SortableFilterableWeapon entry)
    {
        var record = entry.PlayerWeapon;
        // The lock is passed as a function because it can change in the details while the cell
        // exists; SoftLock is read once, when the cell is made.
        return Wire(cells.Weapon(record), new(() => record.Lock, record.SoftLock), weapons.Shown.Select(one => one.PlayerWeapon));
    }

    UiPart MakeCell(SortableFilterableArmor entry, SortedGrid<SortableFilterableArmor> armors)
    {
        var record = entry.PlayerArmor;
        // The details get the pieces of the list that this cell stands in, so main and sub armour
        // do not mix.
        return Wire(cells.Armor(record), new(() => record.Lock, record.SoftLock), armors.Shown.Select(one => one.PlayerArmor));
    }

    UiPart MakeCell(SortableFilterableAccessory entry)
    {
        var record = entry.PlayerAccessory;
        return Wire(cells.Accessory(record), new(() => record.Lock, record.SoftLock), accessories.Shown.Select(one => one.PlayerAccessory));
    }

    /// <summary>
    /// Shared by all kinds of cell. Whatever is not a weapon thumbnail counts as armour here,
    /// accessories included. The tap hands over all shown records, not just the one touched.
    /// </summary>
    static UiPart Wire(Cell cell, Marks marks, IEnumerable<object> shownRecords)
    {
        Helper.AddFavoriteIcon(cell.Thumbnail, marks);
        Helper.AddAvailableEquipment(cell.Thumbnail, marks, isArmor: cell.Thumbnail is not WeaponThumbnail);
        cell.Thumbnail.DetailOnTap(shownRecords);
        return cell;
    }

    void ClearObjects()
    {
        weapons.Clear();
        mainArmors.Clear();
        subArmors.Clear();
        accessories.Clear();
    }

    /// <summary>
    /// Leaves no cells behind, whichever tab was on.
    /// </summary>
    public override void OnPaneFinished() => ClearObjects();

    /// <summary>What the overlays read. It leaves the flags of the player's records alone, so nothing shows up in other lists.</summary>
    sealed record Marks(Func<bool> IsLocked, bool IsAvailable) : IFavoritable, IAvailable
    {
        /// <summary>
        /// Asks the record at each read: a piece locked in its details gives true the next time,
        /// without a new cell.
        /// </summary>
        public bool IsFavorite => IsLocked();
    }
}
