/*
 * Lists the player's equipment as candidates for feeding and turns taps into marks on the shared
 * EnhanceSelection. Initialize stores the selection before it shows the list, because IsListed and
 * Wire read the base from it. A tap calls Toggle, whose Refresh sets the flags on the records that
 * the thumbnails present. The weapon and armour classes differ in their layout and in the text for
 * an empty list.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>The grid of the equipment that can be fed to the base.</summary>
public abstract class SelectScrollContent : EquipmentList
{
    const string SELECT_SOUND = "se_select";

    EnhanceSelection selection = null!;

    public void Initialize(EnhanceSelection selection, SortAndFilterConfig config)
    {
        this.selection = selection;
        Show(selection.Base.Kind, config);
    }

    /// <summary>
    /// The base cannot be fed to itself, and material units are left to the counters in the other
    /// tab.
    /// </summary>
    protected override bool IsListed(IEquipment piece) => !piece.IsMaterial && piece.Id != selection.Base.Id;

    protected override void Wire(ThumbnailBase thumbnail, IEquipment record)
    {
        var piece = (IGrowingEquipment)record;
        // Must be set before the bonus label is initialized, since the label shows itself by this
        // flag. It is written anew here because it depends on the current base.
        piece.IsSame = piece.Type == selection.Base.Type;
        AddLockMarks(thumbnail, piece);
        AddSelectionMarks(thumbnail, piece);
        // Last, so that the selection frame does not cover it.
        var bonus = BounsExpLabel.Build();
        bonus.Initialize(piece);
        AvoidWornTag(bonus, piece);
        thumbnail.With(bonus);
        thumbnail.OnClick(() => Tap(piece), SELECT_SOUND);
        thumbnail.Need<StandardButton>().longPressSEName = SELECT_SOUND;
        thumbnail.DetailOnLongPress(Shown);
    }

    void Tap(IGrowingEquipment piece)
    {
        // Refresh disables unmarked pieces that are not free, or all unmarked ones once the last
        // level is reached or the aurum exceeded. A marked piece is never disabled, so it can
        // still be taken out.
        if (!piece.IsDisabled)
            selection.Toggle(piece);
    }

    /// <summary>
    /// A piece locked while marked loses its mark in Refresh, which also corrects cost and
    /// experience.
    /// </summary>
    protected override void OnLockChanged(IEquipment piece) => selection.Refresh();
}

public sealed class WeaponSelectScrollContent : SelectScrollContent
{
    public static WeaponSelectScrollContent Build(SortAndFilterButton button) =>
        Build<WeaponSelectScrollContent>(isWide: false, button, "素材にできる武器がありません");
}

public sealed class ArmorSelectScrollContent : SelectScrollContent
{
    public static ArmorSelectScrollContent Build(SortAndFilterButton button) =>
        Build<ArmorSelectScrollContent>(isWide: true, button, "素材にできる防具がありません");
}

/// <summary>The piece is of the base's own type, and gives more experience.</summary>
public sealed class BounsExpLabel() : Mark<Model.IComparable>(static piece => piece.IsSame)
{
    public static BounsExpLabel Build() => Tags.Corner($"{Enhancement.SAME_TYPE_BONUS}倍", Theme.Crimson).GameObject.Add<BounsExpLabel>();
}
