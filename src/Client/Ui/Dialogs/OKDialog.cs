using Orvane.UI;

namespace Orvane;

/// <summary>A message with one button.</summary>
[DialogManifest("OKDialog")]
public sealed class OKDialog : DialogBase<OKDialog, OKDialog.Argument, bool>
{
    public sealed class Argument
    {
        public string title = "",
            body = "",
            buttonLabel = "";
        public Action? onSubmit;
        public bool isSortingLayerDialog;
    }

    public StandardButton okButton = null!;
    public Text title = null!,
        body = null!,
        buttonLabel = null!;
    Action? onSubmit;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<OKDialog>(
            "確認",
            d => [d.body = Label.Body(), d.okButton = Buttons.Main("OK").Captioned(out d.buttonLabel)],
            titled: (d, label) => d.title = label
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        title.Value = argument.title;
        title.GameObject.Parent!.SetActive(argument.title != "");
        body.Value = argument.body;
        buttonLabel.Value = argument.buttonLabel;
        onSubmit = argument.onSubmit;
    }

    protected override void DialogStart() => okButton.OnClick(() => Close(true));

    /// <summary>The action runs however the dialog was closed.</summary>
    protected override void OnClosed()
    {
        base.OnClosed();
        var submit = onSubmit;
        onSubmit = null;
        submit?.Invoke();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                title = "確認",
                body = "設定を保存しました。",
                buttonLabel = "OK",
            }
        );
}
