using Orvane.Manager;
using Orvane.UI;

namespace Orvane;

/// <summary>Asks whether to retry after a lost connection. Drawn above loading overlays.</summary>
[DialogManifest("NetworkErrorDialog")]
public sealed class NetworkErrorDialog : DialogBase<NetworkErrorDialog, ErrorType, bool>
{
    public Text title = null!,
        body = null!;
    public StandardButton yesButton = null!,
        noButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<NetworkErrorDialog>(
            "通信エラー",
            d => [d.body = Label.Body(), Buttons.YesNo(out d.yesButton, out d.noButton, "リトライ", "タイトルへ")],
            titled: (d, label) => d.title = label
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(ErrorType argument)
    {
        if (argument == ErrorType.Download)
            (title.Value, body.Value) = (
                "ダウンロードエラー",
                "ダウンロード時にエラーが発生しました。\n電波状況の良い場所でリトライを\nお願いいたします。"
            );
        else if (argument == ErrorType.ApiRequest)
            (title.Value, body.Value) = ("通信エラー", "通信に失敗しました。\nリトライしますか？");
    }

    protected override void DialogStart()
    {
        yesButton.OnClick(() => Close(true));
        noButton.OnClick(() => Close(false), "se_decision_normal");
    }
}
