using Orvane.Gacha;
using Orvane.Play;

namespace Orvane.Tests;

/// <summary>The pages of the test content in their order, and the ways through a draw.</summary>
static class GachaPages
{
    public const int STANDARD = 0,
        START_DASH = 1,
        LIMITED = 2,
        STEP_UP = 3,
        TICKETS = 5;

    public static string Reach(int page) =>
        "tap \"ガチャ\"\npane GachaTopPane\n" + string.Concat(Enumerable.Repeat("tap arrowR\nwait 0.6\n", page)) + "wait 0.6";

    /// <summary>Confirms, swipes, and taps through the styles until all results are shown.</summary>
    public static void FinishDraw(this PlayedGame game, int framesBetweenTaps = 3)
    {
        game.Drive("tap yesButton\npane GachaAnimationPane\nsee SwipeHint\ndrag OperateArea 0 -300\nskip 5.5");
        var show = game.Find<GachaAnimation>();
        game.Until(() => show.State == GachaState.RESULT);
        var styles = show.GetInChildren<UI.StyleGetAnimation>()!;
        while (Front.Pane is GachaAnimationPane)
        {
            if (styles.tapArea.GameObject.IsActive)
                styles.TapAction();
            game.Drive($"frames {framesBetweenTaps}");
        }
        game.Drive("pane GachaResultPane");
        game.Until(() => game.Find<GachaResultPane>().IsAllShown);
        game.Drive("wait 0.5");
        if (Front.Name == nameof(GachaAfterReviewDialog))
            game.Drive("tap remindAfterButton\nwait 0.5");
    }
}
