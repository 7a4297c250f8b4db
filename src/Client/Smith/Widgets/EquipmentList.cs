using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Smith;

using Kind = ShopEquipmentType;

/// <summary>
/// A sorted and filtered grid of one kind of the player's equipment. The flags of all its records are set while it is shown,
/// whether they have a thumbnail or not, and are taken back by Clear.
/// </summary>
public abstract class EquipmentList : Component
{
    [Inject]
    protected PlayerDataStore playerDataStore = null!;

    [Inject]
    Cells cells = null!;

    public GridScrollView gridScrollView = null!;
    public SortAndFilterButton sortFilterButton = null!;

    readonly List<IEquipment> listed = [];
    Action? clearGrid;

    /// <summary>Kept while the player works through the list.</summary>
    public virtual ListPlace Place { get; } = new();

    /// <summary>In the order of the grid, with those that the filter hides.</summary>
    public IEnumerable<IEquipment> Records { get; private set; } = [];

    /// <summary>Those that pass the filter.</summary>
    protected IEnumerable<IEquipment> Shown { get; private set; } = [];

    protected static T Build<T>(bool isWide, SortAndFilterButton sortFilterButton, string emptyText = "該当する装備がありません")
        where T : EquipmentList, new()
    {
        var grid = ListSheet.Grid(isWide ? Cells.Wide : Cells.Labeled, emptyText).Growing();
        var list = grid.GameObject.Add<T>();
        (list.gridScrollView, list.sortFilterButton) = (grid, sortFilterButton);
        return list;
    }

    /// <summary>The saved settings of the lists that enhancing and evolving use.</summary>
    public static SortAndFilterConfig LoadConfig(Kind kind) =>
        kind switch
        {
            Kind.Weapon => SortAndFilterConfig.Load("smith_weapon_list", SortAndFilterConfig.Target.Weapon),
            Kind.MainArmor => SortAndFilterConfig.Load("smith_main_armor_list", SortAndFilterConfig.Target.Armor),
            _ => SortAndFilterConfig.Load("smith_sub_armor_list", SortAndFilterConfig.Target.Armor),
        };

    protected virtual bool IsListed(IEquipment piece) => true;

    /// <summary>Which pieces come first within their rarity, when sorted by descending rarity.</summary>
    protected virtual bool StandsFirst(IEquipment piece) => piece.IsFree;

    /// <summary>Adds the overlays and binds the touches of a new thumbnail.</summary>
    protected abstract void Wire(ThumbnailBase thumbnail, IEquipment piece);

    /// <summary>The player has locked or unlocked the piece in its detail dialog.</summary>
    protected virtual void OnLockChanged(IEquipment piece) { }

    protected void Show(Kind kind, SortAndFilterConfig config)
    {
        Clear();
        if (kind == Kind.Weapon)
            Show(playerDataStore.WeaponEntries(), config, entry => entry.PlayerWeapon, entry => cells.Weapon(entry.PlayerWeapon));
        else if (kind == Kind.Accessory)
            Show(
                playerDataStore.AccessoryEntries(),
                config,
                entry => entry.PlayerAccessory,
                entry => cells.Accessory(entry.PlayerAccessory)
            );
        else
            Show(
                playerDataStore.ArmorEntries(kind == Kind.MainArmor),
                config,
                entry => entry.PlayerArmor,
                entry => cells.Armor(entry.PlayerArmor)
            );
    }

    void Show<T>(IEnumerable<T> owned, SortAndFilterConfig config, Func<T, IEquipment> recordOf, Func<T, Cell> makeCell)
        where T : ListEntry, IListEntry<T>, ISortableEquipment
    {
        var entries = owned.Where(entry => IsListed(recordOf(entry))).ToList();
        listed.AddRange(entries.Select(recordOf));
        listed.ForEach(SmithRules.ShowLocks);
        var grid = new SortedGrid<T>(gridScrollView, sortFilterButton, MakeCell)
        {
            Place = Place,
            Outranking = sort => sort is { SortElement: SortConfig.Element.Rarity, IsDescending: true } ? [ByRarity] : [],
        };
        grid.Show(entries, config);
        Records = InOrder(() => grid.Entries);
        Shown = InOrder(() => grid.Shown);
        clearGrid = grid.Clear;

        int ByRarity(T a, T b) => a.Rarity != b.Rarity ? b.Rarity - a.Rarity : StandsFirst(recordOf(b)).CompareTo(StandsFirst(recordOf(a)));

        UiPart MakeCell(T entry)
        {
            var cell = makeCell(entry);
            Wire(cell.Thumbnail, recordOf(entry));
            return cell;
        }

        // Read anew at each enumeration: the player may have sorted since.
        IEnumerable<IEquipment> InOrder(Func<IEnumerable<T>> current)
        {
            foreach (var entry in current())
                yield return recordOf(entry);
        }
    }

    /// <summary>Adds the overlays that every list has.</summary>
    protected static void AddLockMarks(ThumbnailBase thumbnail, IEquipment piece)
    {
        Helper.AddColorChanger(thumbnail, piece);
        Helper.AddFavoriteIcon(thumbnail, piece);
        // Nothing is put on or taken off while a list of the smithy is shown.
        if (piece.SoftLock)
            Helper.AddAvailableEquipment(thumbnail, piece, isArmor: thumbnail is not WeaponThumbnail);
    }

    protected static void AddSelectionMarks(ThumbnailBase thumbnail, IEquipment piece)
    {
        Helper.AddSelectionCursor(thumbnail, piece);
        AvoidName(Helper.AddSelectionCount(thumbnail, piece, piece), piece);
    }

    /// <summary>Moves a text from the middle of a wide thumbnail, where the name stands, onto its picture.</summary>
    protected static void AvoidName(Component overlay, IEquipment piece)
    {
        if (piece is not WeaponDetail)
            overlay.At(Pin.Left, 5, -6).Wide(62);
    }

    /// <summary>Moves a corner tag aside where the "worn" tag has the corner.</summary>
    protected static void AvoidWornTag(Component tag, IEquipment piece)
    {
        if (piece.SoftLock)
            tag.Rect.AnchoredPosition += piece is WeaponDetail ? new(0, -27) : new System.Numerics.Vector2(-70, 0);
    }

    protected override void OnUpdate()
    {
        foreach (var piece in listed)
            if (piece.IsFavorite != piece.Lock)
            {
                piece.ShowLocks();
                OnLockChanged(piece);
            }
    }

    public virtual void Clear()
    {
        clearGrid?.Invoke();
        clearGrid = null;
        foreach (var piece in listed)
        {
            piece.IsMarked = piece.IsDisabled = false;
            if (piece is IGrowingEquipment growing)
                (growing.WarningMessage, growing.IsPossible, growing.IsSame) = (null, false, false);
        }
        listed.Clear();
    }
}
