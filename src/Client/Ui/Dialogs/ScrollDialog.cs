using Orvane.UI;

namespace Orvane;

/// <summary>A long text to scroll through.</summary>
[DialogManifest("ScrollDialog")]
public sealed class ScrollDialog : DialogBase<ScrollDialog, ScrollDialog.Argument>
{
    public sealed class Argument
    {
        public string title = "",
            body = "",
            buttonLabel = "";

        /// <summary>Run by the button only, not by the back key or a tap outside.</summary>
        public Action? onSubmit;
    }

    public StandardButton closeButton = null!,
        cancelButton = null!;
    public Text title = null!,
        body = null!,
        buttonLabel = null!;
    public ScrollRect scroll = null!;
    Action? onSubmit;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ScrollDialog>(
            "お知らせ",
            d =>
                [
                    d.scroll = Scroll.Down(640, d.body = Label.Body()),
                    d.closeButton = Buttons.Main("OK").Captioned(out d.buttonLabel),
                    d.cancelButton = Buttons.Close().Loose().At(1, 1, 18, 18),
                ],
            titled: (d, label) => d.title = label
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        title.Value = argument.title;
        body.Value = argument.body;
        buttonLabel.Value = argument.buttonLabel;
        onSubmit = argument.onSubmit;
        scroll.VerticalPosition = CommonConstant.DIALOG_SCROLL_TOP;
    }

    protected override void DialogStart()
    {
        closeButton.OnClick(() =>
        {
            var submit = onSubmit;
            onSubmit = null;
            submit?.Invoke();
            Close();
        });
        cancelButton.OnClick(Close);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(
            new()
            {
                title = "お知らせ",
                buttonLabel = "OK",
                body = string.Join("\n", Enumerable.Range(1, 40).Select(line => $"{line}番目の提灯に、あかりがともりました。")),
            }
        );
}
