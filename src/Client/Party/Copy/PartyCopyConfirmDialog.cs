/*
 * Shows a party as it is and as it would be after the copy, and answers whether the player agrees.
 * It changes neither party: the preview is made on a clone, and the real copy is left to the
 * caller.
 */
using Orvane.UI;

namespace Orvane.Party;

using Party = Model.Party;

/// <summary>Shows the party before and after it is overwritten.</summary>
[DialogManifest("Party/PartyCopyConfirmDialog")]
public sealed class PartyCopyConfirmDialog : DialogBase<PartyCopyConfirmDialog, PartyCopyConfirmDialog.Argument, bool>
{
    public sealed class Argument
    {
        /// <summary>
        /// BeforeParty is the one to be overwritten; AfterParty is the source of the copy, not the
        /// finished result.
        /// </summary>
        public Party BeforeParty = null!,
            AfterParty = null!;
    }

    [Inject]
    Flux.PartyStore partyStore = null!;

    public Text notice = null!;
    public PartyCard before = null!,
        after = null!;
    public StandardButton okButton = null!,
        cancelButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PartyCopyConfirmDialog>(
            "上書き確認",
            d =>
                [
                    d.notice = Label.Body().Typed(),
                    d.before = PartyCard.Build(),
                    Stack.Row(0, DownArrow()),
                    d.after = PartyCard.Build(),
                    Buttons.YesNo(out d.okButton, out d.cancelButton, "上書きする", "やめる"),
                ],
            width: 700
        );

    static Image DownArrow()
    {
        var arrow = Skin.ArrowDown.Make();
        arrow.Color = Theme.Crimson;
        return arrow;
    }

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(Argument argument)
    {
        notice.Value = $"{argument.BeforeParty.Name}を上書きします。\n元の編成には戻せません。";
        // Neither card gets a click action, so both only display.
        before.Initialize(argument.BeforeParty);
        // Copying onto a clone keeps BeforeParty intact if the player declines. Whatever Copy does
        // not carry over appears with the old party's values, which showing AfterParty directly
        // would get wrong.
        var overwritten = argument.BeforeParty.Clone();
        overwritten.Copy(argument.AfterParty);
        after.Initialize(overwritten);
    }

    protected override void DialogStart()
    {
        okButton.OnClick(() => Close(true));
        cancelButton.OnClick(() => Close(false));
    }

    /// <summary>
    /// Needs at least two loaded parties; the second is overwritten with the first.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new() { BeforeParty = partyStore.PartyList![1], AfterParty = partyStore.PartyList[0] });
}
