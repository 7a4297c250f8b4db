using System.Collections;
using Orvane.Gacha;
using Orvane.UI;

namespace Orvane.Play;

/// <summary>Swipes for a draw and taps its styles away, up to the results.</summary>
sealed class DrawStep : TouchStep
{
    /// <summary>Each style is seen for a moment.</summary>
    const float LOOK = 1;

    public override string Name => "draw";
    public override int Needs => 0;
    public override float Limit => 90;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        driver.Waiting = "no draw is presented";
        while (Front.Pane is not GachaAnimationPane)
            yield return null;
        while (Front.Pane is GachaAnimationPane draw)
        {
            driver.Waiting = $"the draw is in {draw.gachaAnimation.State}";
            if (draw.operateArea.IsLive)
                yield return driver.Run("drag OperateArea 0 -300");
            else if (Scenes.Find<StyleGetAnimation>() is { } styles && Finder.Reach(styles.tapArea.GameObject) is { } place)
                yield return Touch(line, place);
            yield return Wait.UnscaledSeconds(LOOK);
        }
    }
}
