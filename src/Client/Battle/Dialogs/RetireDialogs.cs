/*
 * Asks the player to confirm giving up a battle, or tells that it can't be done. In both dialogs
 * Build lays out blank texts, DialogPrepare fills them from a row of the dialog master table, and
 * DialogStart connects the buttons. Buttons and the back action all end in DialogAnswers.Answer,
 * which closes the dialog and then calls the opener's callback from the argument.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>Asks whether to give the battle up.</summary>
[DialogManifest("Battle/BattleRetireDialog")]
public sealed class BattleRetireDialog : DialogBase<BattleRetireDialog, BattleRetireDialog.Argument>
{
    /// <summary>
    /// Either callback may be null; the dialog then just closes.
    /// </summary>
    public sealed record Argument(Action? onRetire = null, Action? onClose = null);

    public Text title = null!,
        body = null!,
        yesButtonLabel = null!,
        noButtonLabel = null!;
    public StandardButton yesButton = null!,
        noButton = null!;

    /// <summary>
    /// The buttons start without captions, but their labels are captured here for DialogPrepare to
    /// fill.
    /// </summary>
    [Template]
    static GameObject Build() =>
        Frame.Dialog<BattleRetireDialog>(
            "確認",
            d =>
                [
                    d.body = Label.Body(),
                    Stack.Shared(
                        Theme.WideGap,
                        d.noButton = Buttons.Plain("").Captioned(out d.noButtonLabel),
                        d.yesButton = Buttons.Danger("").Captioned(out d.yesButtonLabel)
                    ),
                ],
            titled: (d, label) => d.title = label
        );

    /// <summary>
    /// A stray touch beside the dialog must not decide the question; it takes a button or the back
    /// action.
    /// </summary>
    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>
    /// Going back counts as a no: it runs onClose, never onRetire.
    /// </summary>
    public override Action? OnBack() => () => this.Answer(Arg.onClose);

    protected override void DialogPrepare(Argument argument)
    {
        // The master row has to exist under exactly this name. Its button1 is the yes and its
        // button2 the no.
        var texts = DialogContainer.GetByName("Battle_Retire_Confirm")!;
        title.Value = texts.title;
        // The table marks line breaks with a tag, which is turned into a real newline for the
        // label.
        body.Value = texts.text.Replace("<br>", "\n");
        yesButtonLabel.Value = texts.button1;
        noButtonLabel.Value = texts.button2;
    }

    protected override void DialogStart()
    {
        yesButton.OnClick(() => this.Answer(Arg.onRetire));
        noButton.OnClick(() => this.Answer(Arg.onClose), "se_cancel");
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}

/// <summary>Tells that a battle which the server has decided already can't be given up.</summary>
[DialogManifest("Battle/BattleRetireImpossibleDialog")]
public sealed class BattleRetireImpossibleDialog : DialogBase<BattleRetireImpossibleDialog, BattleRetireImpossibleDialog.Argument>
{
    public sealed record Argument(Action? onClose = null);

    public Text title = null!,
        body = null!,
        yesButtonLabel = null!;
    public StandardButton yesButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<BattleRetireImpossibleDialog>(
            "確認",
            d => [d.body = Label.Body(), d.yesButton = Buttons.Main("").Captioned(out d.yesButtonLabel)],
            titled: (d, label) => d.title = label
        );

    public override bool ClosableOnBackgroundTouch => true;

    /// <summary>
    /// Back and the button give the same answer, as there is nothing to choose.
    /// </summary>
    public override Action? OnBack() => () => this.Answer(Arg.onClose);

    protected override void DialogPrepare(Argument argument)
    {
        var texts = DialogContainer.GetByName("Battle_Retire_impossible")!;
        title.Value = texts.title;
        body.Value = texts.text.Replace("<br>", "\n");
        yesButtonLabel.Value = texts.button1;
    }

    protected override void DialogStart() => yesButton.OnClick(() => this.Answer(Arg.onClose));

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}

static class DialogAnswers
{
    /// <summary>Closes the dialog and tells its opener. Only the first answer counts.</summary>
    public static void Answer(this DialogBase dialog, Action? callback)
    {
        // A second tap while the dialog is closing ends here, so the callback can't run twice.
        if (dialog.IsClosing)
            return;
        // Closing comes before the callback, so the opener's code already finds this dialog on its
        // way out, for instance when it opens another.
        dialog.Close();
        callback?.Invoke();
    }
}
