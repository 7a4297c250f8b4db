/*
 * Builds and runs the yes-or-no question before a story is skipped. Build makes the frame and
 * stores its labels and buttons in the fields; DialogPrepare then replaces the built-in words with
 * those of the message that Message names, and DialogStart ties the buttons to the result, true
 * for yes and false for no.
 */
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Storyloom;

/// <summary>Asks whether to leave out the rest of a story.</summary>
[DialogManifest("Storyloom/StoryloomSkipDialog")]
public sealed class StoryloomSkipDialog : DialogBase<StoryloomSkipDialog, Unit, bool>
{
    /// <summary>The scenes of battles are in no list of stories.</summary>
    static string Message => StoryloomEngine.I is { InBattle: true } ? "Drama_Skip_Battle" : "Drama_Skip_Confirm";

    public Text title = null!;
    public Text body = null!;
    public Text yesButtonLabel = null!;
    public Text noButtonLabel = null!;
    public StandardButton yesButton = null!;
    public StandardButton noButton = null!;

    [Template]
    static GameObject Build() =>
        UI.Frame.Dialog<StoryloomSkipDialog>(
            "確認",
            d => [d.body = Label.Body(), Buttons.YesNo(out d.yesButton, out d.noButton)],
            titled: (d, label) =>
            {
                d.title = label;
                // Needs the body to be built already, since that sets both buttons. The captions
                // are kept for DialogPrepare to overwrite.
                d.yesButton.Captioned(out d.yesButtonLabel);
                d.noButton.Captioned(out d.noButtonLabel);
            }
        );

    public override bool ClosableOnBackgroundTouch => false;

    public override Action? OnBack() => () => StoryloomEngine.I?.OpenSkipDialog();

    protected override void DialogPrepare(Unit argument)
    {
        // With no message of that name the dialog keeps the words it was built with.
        if (DialogContainer.GetByName(Message) is not { } message)
            return;
        title.Value = message.title;
        body.Value = TextFormater.ReplaceTag(message.text);
        yesButtonLabel.Value = message.button1;
        noButtonLabel.Value = message.button2;
    }

    protected override void DialogStart()
    {
        yesButton.OnClick(() => Close(true));
        noButton.OnClick(() => Close(false));
    }
}
