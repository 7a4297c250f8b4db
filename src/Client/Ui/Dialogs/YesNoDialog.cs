using Orvane.UI;

namespace Orvane;

/// <summary>A question with two answers.</summary>
[DialogManifest("YesNoDialog")]
public sealed class YesNoDialog : DialogBase<YesNoDialog, YesNoDialog.Argument, bool>
{
    public sealed class Argument
    {
        public string title = "",
            body = "",
            yesButtonLabel = "",
            noButtonLabel = "";
        public Action? onSubmit,
            onCancel;

        /// <summary>The back key does nothing, since either answer takes something away.</summary>
        public bool needsButton;

        /// <summary>Empty keeps the dialog's default sound.</summary>
        public string yesButtonSEName = "",
            noButtonSEName = "";
    }

    public Text title = null!,
        body = null!,
        yesButtonLabel = null!,
        noButtonLabel = null!;
    public StandardButton yesButton = null!,
        noButton = null!;
    string yesButtonSEName = "se_decision_normal",
        noButtonSEName = "se_cancel";
    Action? onSubmit,
        onCancel;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<YesNoDialog>(
            "確認",
            d => [d.body = Label.Body(), Buttons.YesNo(out d.yesButton, out d.noButton)],
            titled: (d, label) =>
            {
                d.title = label;
                d.yesButton.Captioned(out d.yesButtonLabel);
                d.noButton.Captioned(out d.noButtonLabel);
            }
        );

    public override bool ClosableOnBackgroundTouch => false;

    public override Action? OnBack() => Arg.needsButton ? static () => { } : Cancel;

    protected override void DialogPrepare(Argument argument)
    {
        title.Value = argument.title;
        body.Value = argument.body;
        yesButtonLabel.Value = argument.yesButtonLabel;
        noButtonLabel.Value = argument.noButtonLabel;
        if (argument.yesButtonSEName != "")
            yesButtonSEName = argument.yesButtonSEName;
        if (argument.noButtonSEName != "")
            noButtonSEName = argument.noButtonSEName;
        (onSubmit, onCancel) = (argument.onSubmit, argument.onCancel);
    }

    protected override void DialogStart()
    {
        yesButton.OnClick(
            () =>
            {
                onSubmit?.Invoke();
                Close(true);
            },
            yesButtonSEName
        );
        noButton.OnClick(Cancel, noButtonSEName);
    }

    void Cancel()
    {
        onCancel?.Invoke();
        Close(false);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                title = "確認",
                body = "この道具を売却しますか？\n売却した道具は戻りません。",
                yesButtonLabel = "売却する",
                noButtonLabel = "やめる",
            }
        );
}
