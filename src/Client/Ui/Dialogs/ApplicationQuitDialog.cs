using Orvane.UI;
using R3;

namespace Orvane;

/// <summary>Asks whether to leave the game.</summary>
[DialogManifest("ApplicationQuitDialog")]
public sealed class ApplicationQuitDialog : DialogBase<ApplicationQuitDialog, Unit, bool>
{
    public StandardButton yesButton = null!,
        noButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ApplicationQuitDialog>("終了確認", d =>
            [Label.Body("幕をおろして、ゲームを終了しますか？"), Buttons.YesNo(out d.yesButton, out d.noButton, "終了する", "続ける")]
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogStart()
    {
        yesButton.OnClick(() => Close(true));
        noButton.OnClick(() => Close(false));
    }
}
