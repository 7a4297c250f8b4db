/*
 * Lists pieces with the members who wear them, and closes with true if the player agrees to move
 * them or false if not. Build makes a fixed set of rows once, DialogPrepare fills as many as the
 * argument needs and hides the rest, and DialogStart gives the two buttons their answers.
 */
using Orvane.UI;

namespace Orvane.Party;

/// <summary>Asks whether pieces that others wear may be taken from them.</summary>
[DialogManifest("Party/PartyEquipmentConfirmDialog")]
public sealed class PartyEquipmentConfirmDialog : DialogBase<PartyEquipmentConfirmDialog, PartyEquipmentConfirmDialog.Argument, bool>
{
    /// <summary>
    /// One row for each equipment slot. Entries beyond the fourth would not be shown, since
    /// DialogPrepare runs over the rows.
    /// </summary>
    const int SLOTS = 4;

    public sealed class Argument
    {
        public List<(string Equipment, string Style)> Taken = [];
    }

    /// <summary>
    /// Runs parallel to the two lists of names: Row adds to all three, so one index means one row.
    /// </summary>
    public List<GameObject> rows = [];
    public List<Text> equipmentNames = [],
        styleNames = [];
    public StandardButton okButton = null!,
        cancelButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PartyEquipmentConfirmDialog>("確認", d =>
            [
                Label.Body("ほかのメンバーの装備品が選ばれています。\nこのメンバーに付けかえますか？"),
                Frame.Inset([.. Enumerable.Range(0, SLOTS).Select(_ => Row(d))]),
                Buttons.YesNo(out d.okButton, out d.cancelButton, "付けかえる", "やめる"),
            ]
        );

    static UiPart Row(PartyEquipmentConfirmDialog dialog)
    {
        var (equipment, style) = (
            Label.Heading().Sized(280, 44).Growing(),
            Label.Of(Theme.Remark, "", TextAlignment.MiddleRight).Sized(220, 44)
        );
        var row = Stack.Row(Theme.Gap, equipment, style).GameObject;
        dialog.rows.Add(row);
        dialog.equipmentNames.Add(equipment);
        dialog.styleNames.Add(style);
        return row;
    }

    /// <summary>
    /// A touch beside the dialog is no answer.
    /// </summary>
    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(Argument argument)
    {
        // With two pieces taken, rows 0 and 1 are filled and shown, and rows 2 and 3 are hidden.
        for (int i = 0; i < rows.Count; i++)
        {
            rows[i].SetActive(i < argument.Taken.Count);
            if (i < argument.Taken.Count)
                (equipmentNames[i].Value, styleNames[i].Value) = argument.Taken[i];
        }
    }

    protected override void DialogStart()
    {
        okButton.OnClick(() => Close(true));
        cancelButton.OnClick(() => Close(false));
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { Taken = [("花道の剣", "はじまりの日"), ("木綿の兜", "雨宿り")] });
}
