/*
 * Asks for confirmation before equipment is used up in an enhancement. The caller passes the kind
 * of equipment, the warnings and the action to run, but not the pieces: DialogPrepare finds them
 * in the store by their marks, so the marks must still stand when the dialog opens. Yes runs the
 * action and closes; No just closes.
 */
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Smith;

/// <summary>Asks before an enhancement. It lists the records that are marked in the store.</summary>
[DialogManifest("Smith/SmithEnhanceNoticeDialog")]
public sealed class SmithEnhanceNoticeDialog : DialogBase<SmithEnhanceNoticeDialog, SmithEnhanceNoticeDialog.Argument>
{
    public enum SmithEquipmentType
    {
        Weapon,
        Armor,
    }

    public sealed class Argument
    {
        /// <summary>A <see cref="SmithEquipmentType"/>.</summary>
        public int EquipmentTypeNum;
        public Action? LevelUpAction;
        public bool RarityMsg,
            EvolutionMsg;

        /// <summary>Enhancement materials are marked: one row for each rarity, with its count.</summary>
        public bool IsMaterial;
    }

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public ConsumedList list = null!;
    public StandardButton yesButton = null!,
        noButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<SmithEnhanceNoticeDialog>(
            "強化確認",
            d =>
                [
                    Label.Body("以下の素材を使って強化します。\n使った素材はなくなります。"),
                    d.list = ConsumedList.Build(),
                    Buttons.YesNo(out d.yesButton, out d.noButton, "強化する", "やめる"),
                ],
            ConsumedList.DIALOG_WIDTH
        );

    protected override void DialogPrepare(Argument argument)
    {
        // The number picks the store list to search for marks. A number outside the enum gives an
        // empty list instead of an exception.
        IEnumerable<IEquipment> owned = (SmithEquipmentType)argument.EquipmentTypeNum switch
        {
            SmithEquipmentType.Weapon => playerDataStore.WeaponList,
            SmithEquipmentType.Armor => playerDataStore.ArmorList,
            _ => [],
        };
        var marked = owned.Where(piece => piece.IsMarked);
        // Three marked A units and two SS units become two rows, A with 3 and then SS with 2, each
        // shown by its first unit. Groups below rarity A are left out. Without materials, each
        // marked piece has a row of its own with count 1.
        var rows = argument.IsMaterial
            ? marked
                .GroupBy(piece => piece.Row.rarity)
                .Where(same => same.Key >= Rarity.A)
                .OrderBy(same => same.Key)
                .Select(same => (same.First(), same.Count()))
            : marked.Select(piece => (piece, 1));
        // The spread runs the query here, so the rows are fixed and later changes to the marks do
        // not alter them.
        list.Show([.. rows], owned, argument.RarityMsg, argument.EvolutionMsg);
    }

    protected override void DialogStart()
    {
        yesButton.OnClick(() =>
        {
            // The action may be missing, as in the debug argument, and then Yes merely closes the
            // dialog.
            Arg.LevelUpAction?.Invoke();
            Close();
        });
        noButton.OnClick(Close);
    }

    protected override void OnClosed() => list.Clear();

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { RarityMsg = true, EvolutionMsg = true });
}
