using Orvane.UI;

namespace Orvane;

/// <summary>Reports an error. Drawn above loading overlays.</summary>
[DialogManifest("SystemErrorDialog")]
public sealed class SystemErrorDialog : DialogBase<SystemErrorDialog, SystemErrorDialog.Argument, bool>
{
    public enum ButtonType
    {
        One,
        Two,
    }

    public sealed class Argument
    {
        public ButtonType ButtonType;
        public string Title = "エラー",
            Body = "エラーが発生しました。";
        public string OkButtonLabel = "OK",
            YesButtonLabel = "はい",
            NoButtonLabel = "いいえ";
    }

    public Text title = null!,
        body = null!,
        okButtonLabel = null!,
        yesButtonLabel = null!,
        noButtonLabel = null!;
    public StandardButton okButton = null!,
        yesButton = null!,
        noButton = null!;
    ButtonType buttonType;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<SystemErrorDialog>(
            "エラー",
            d =>
                [
                    d.body = Label.Body(),
                    Stack.Row(
                        Theme.WideGap,
                        d.noButton = Buttons.Plain("いいえ").Captioned(out d.noButtonLabel).Growing(),
                        d.yesButton = Buttons.Main("はい").Captioned(out d.yesButtonLabel).Growing(),
                        d.okButton = Buttons.Main("OK").Captioned(out d.okButtonLabel).Growing()
                    ),
                ],
            titled: (d, label) => d.title = label
        );

    public override bool ClosableOnBackgroundTouch => buttonType == ButtonType.One;

    public override Action? OnBack() => () => Close(buttonType == ButtonType.One);

    protected override void DialogPrepare(Argument argument)
    {
        title.Value = argument.Title;
        body.Value = argument.Body;
        okButtonLabel.Value = argument.OkButtonLabel;
        yesButtonLabel.Value = argument.YesButtonLabel;
        noButtonLabel.Value = argument.NoButtonLabel;
        buttonType = argument.ButtonType;
        okButton.GameObject.SetActive(buttonType == ButtonType.One);
        yesButton.GameObject.SetActive(buttonType == ButtonType.Two);
        noButton.GameObject.SetActive(buttonType == ButtonType.Two);
    }

    protected override void DialogStart()
    {
        okButton.OnClick(() => Close(true));
        yesButton.OnClick(() => Close(true));
        noButton.OnClick(() => Close(false));
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}
