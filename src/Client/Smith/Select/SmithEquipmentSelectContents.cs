/*
 * Lists the weapons or armours of one tab, marks each for the chosen service and opens that
 * service's pane on a tap. Initialize stores the service and then calls the inherited Show; the
 * overrides for listing, order, place and wiring all read the stored service. Each subclass
 * supplies its kind and the two changes of pane.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Smith;

using Kind = ShopEquipmentType;
using SelectType = SmithEquipmentSelectPane.SelectType;

/// <summary>One tab of the base selection. Pieces that can't be worked on yet, or any more, are greyed and say why.</summary>
public abstract class SmithEquipmentSelectContents : EquipmentList
{
    [Inject]
    protected PaneManager paneManager = null!;

    /// <summary>One for each service: they offer other pieces, and other pieces first.</summary>
    readonly Dictionary<SelectType, ListPlace> places = new() { [SelectType.Enhance] = new(), [SelectType.Evolve] = new() };

    /// <summary>
    /// Has to be set before Show runs. Until the first Initialize it is Enhance, the first value of
    /// the enum.
    /// </summary>
    SelectType selectType;

    protected abstract Kind Kind { get; }

    /// <summary>
    /// Looked up by service, so a new SelectType needs an entry in places, or this throws.
    /// </summary>
    public override ListPlace Place => places[selectType];

    public void ForgetPlaces()
    {
        foreach (var place in places.Values)
            place.Forget();
    }

    public void Initialize(SortAndFilterConfig config, SelectType selectType)
    {
        this.selectType = selectType;
        Show(Kind, config);
    }

    /// <summary>
    /// Materials are turned away first, so the cast is reached only by other pieces, which have to
    /// be growing equipment. Evolving also leaves out pieces without a target.
    /// </summary>
    protected override bool IsListed(IEquipment piece) =>
        !piece.IsMaterial && (selectType == SelectType.Enhance || ((IGrowingEquipment)piece).Targets.Any());

    protected override bool StandsFirst(IEquipment piece) => IsEligible((IGrowingEquipment)piece);

    /// <summary>
    /// Enhancing needs false == false, evolving true == true: a piece at the last level can be
    /// evolved but not enhanced, and one below it the other way round.
    /// </summary>
    bool IsEligible(IGrowingEquipment piece) => piece.IsLevelMax == (selectType == SelectType.Evolve);

    protected override void Wire(ThumbnailBase thumbnail, IEquipment record)
    {
        var piece = (IGrowingEquipment)record;
        bool isEvolving = selectType == SelectType.Evolve;
        // The marks are kept on the piece, not on the thumbnail. Each wiring assigns all three,
        // null and false included, so nothing set for the other service is left over.
        piece.IsDisabled = !IsEligible(piece);
        piece.WarningMessage =
            !piece.IsDisabled ? null
            : isEvolving ? "Lv不足"
            : "LvMax";
        // Any is needed because All is true for an empty sequence. Materials for one of two
        // targets aren't enough, and aurum isn't looked at.
        piece.IsPossible = isEvolving && piece.IsLevelMax && piece.Targets.Any() && piece.Targets.All(playerDataStore.HoldsMaterialsOf);

        AddLockMarks(thumbnail, piece);
        if (piece.IsDisabled)
            AvoidName(Helper.AddWarningLabel(thumbnail, piece, isArmor: false), piece);
        if (piece.IsPossible)
            AvoidWornTag(Helper.AddPossibleIcon(thumbnail, piece, isArmor: Kind != Kind.Weapon), piece);
        // Greyed pieces keep the long press for their details; only the tap is withheld from them.
        thumbnail.DetailOnLongPress(Records);
        if (!piece.IsDisabled)
            thumbnail.OnClick(isEvolving ? () => Evolve(piece) : () => Enhance(piece));
    }

    void Evolve(IGrowingEquipment piece)
    {
        // The next pane pages through eligible pieces only, so the index is taken anew: if the
        // second of three pieces is below the last level, a tap on the third gives index 1.
        var ready = Records.Cast<IGrowingEquipment>().Where(one => one.IsLevelMax).ToList();
        Evolve(new SmithEvolveArgument { List = ready, Index = ready.IndexOf(piece) });
    }

    protected abstract void Enhance(IGrowingEquipment piece);

    protected abstract void Evolve(SmithEvolveArgument argument);
}

public sealed class SmithEquipmentSelectWeaponContents : SmithEquipmentSelectContents
{
    protected override Kind Kind => Kind.Weapon;

    public static SmithEquipmentSelectWeaponContents Build(SortAndFilterButton button) =>
        Build<SmithEquipmentSelectWeaponContents>(isWide: false, button);

    /// <summary>
    /// This index counts in the store's whole weapon list, not in the tab as it is sorted and
    /// filtered.
    /// </summary>
    protected override void Enhance(IGrowingEquipment piece) =>
        paneManager.ChangePane<SmithEnhanceWeaponSelectPane, SmithEnhanceArgument>(
            new() { Index = playerDataStore.WeaponList.IndexOf((WeaponDetail)piece) }
        );

    protected override void Evolve(SmithEvolveArgument argument) =>
        paneManager.ChangePane<SmithEvolveWeaponSelectPane, SmithEvolveArgument>(argument);
}

public sealed class SmithEquipmentSelectArmorContents : SmithEquipmentSelectContents
{
    public bool isMainArmor;

    protected override Kind Kind => isMainArmor ? Kind.MainArmor : Kind.SubArmor;

    public static SmithEquipmentSelectArmorContents Build(SortAndFilterButton button, bool isMain)
    {
        var list = Build<SmithEquipmentSelectArmorContents>(isWide: true, button);
        // Kind depends on this flag, so it is set before the list is handed out.
        list.isMainArmor = isMain;
        return list;
    }

    protected override void Enhance(IGrowingEquipment piece) =>
        paneManager.ChangePane<SmithEnhanceArmorSelectPane, SmithEnhanceArgument>(
            new() { Index = playerDataStore.ArmorList.IndexOf((ArmorDetail)piece) }
        );

    protected override void Evolve(SmithEvolveArgument argument)
    {
        // Both armour tabs open the same pane, which picks its PaneType by this flag.
        argument.IsMain = isMainArmor;
        paneManager.ChangePane<SmithEvolveArmorSelectPane, SmithEvolveArgument>(argument);
    }
}
