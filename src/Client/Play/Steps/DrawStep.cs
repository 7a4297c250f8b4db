using System.Collections;
using Orvane.Gacha;
using Orvane.UI;

namespace Orvane.Play;

/// <summary>Swipes for a draw, and taps away the styles that it or a reward brings, until no more come.</summary>
sealed class DrawStep : TouchStep
{
    const float LOOK = 0.5f;

    /// <summary>The looks that find no style between two rewards.</summary>
    const int MOST_IDLE = 4;

    public override string Name => "draw";
    public override int Needs => 0;
    public override float Limit => 90;

    static bool IsPresenting => Front.Pane is GachaAnimationPane || Front.Dialog is StyleGetAnimationDialog;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        driver.Waiting = "no style is presented";
        while (!IsPresenting)
            yield return null;
        driver.Waiting = "styles are presented";
        for (int idle = 0; idle < MOST_IDLE; idle = IsPresenting ? 0 : idle + 1)
        {
            if (Front.Pane is GachaAnimationPane { operateArea.IsLive: true })
                yield return driver.Run("drag OperateArea 0 -300");
            else if (IsPresenting && Scenes.Find<StyleGetAnimation>() is { } styles && Finder.Reach(styles.tapArea.GameObject) is { } place)
                yield return Touch(line, place);
            yield return Wait.UnscaledSeconds(LOOK);
        }
    }
}
