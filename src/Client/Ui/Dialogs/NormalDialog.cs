using Orvane.UI;

namespace Orvane;

/// <summary>A message with a close button.</summary>
[DialogManifest("NormalDialog")]
public sealed class NormalDialog : DialogBase<NormalDialog, NormalDialog.Argument>
{
    public sealed class Argument
    {
        public string body = "";
    }

    public StandardButton cancelButton = null!;
    public Text body = null!;

    [Template]
    static GameObject Build() => Frame.Dialog<NormalDialog>("", d => [d.body = Label.Body(), d.cancelButton = Buttons.Plain("閉じる")]);

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument) => body.Value = argument.body;

    protected override void DialogStart() => cancelButton.OnClick(Close);

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new() { body = "お知らせはありません。" });
}
