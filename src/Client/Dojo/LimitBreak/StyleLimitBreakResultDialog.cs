/*
 * Plays the closing scene of a limit break, with the old and new maximum level. BuildScene makes
 * the scene and its clip once in the template; DialogPrepare fills in the two levels and starts
 * PlayWords, which waits for the scene to become active and then starts clip and sound.
 */
using System.Collections;
using Orvane.Manager;
using Orvane.UI;
using R3;
using Stack = Orvane.UI.Stack;

namespace Orvane.Dojo;

/// <summary>The highest level before and after a limit break, over the last picture of its presentation. Any tap leads on.</summary>
[DialogManifest("Dojo/StyleLimitBreakResultDialog")]
public sealed class StyleLimitBreakResultDialog : DialogBase<StyleLimitBreakResultDialog, StyleLimitBreakResultDialog.Argument>
{
    public sealed record Argument(int BeforeLv, int AfterLv, Action? NextAction = null);

    /// <summary>
    /// Names the clip in BuildScene and starts it in PlayWords, so both must use the same name.
    /// </summary>
    const string STATE = "LimitBreakResultAnimation";
    /// <summary>
    /// Seconds into the scene at which the headline lands. The burst and the sound use it too,
    /// which keeps the three together.
    /// </summary>
    const float WORDS = 0.4f;

    public Animator animator = null!;
    public Text beforeLvMaxText = null!;
    public NumberPanel afterLvMax = null!;

    public override bool ClosableOnBackgroundTouch => true;

    /// <summary>
    /// NextAction takes the place of Close and does not run after it.
    /// </summary>
    public override Action? OnBack() => Arg.NextAction ?? Close;

    [Template]
    static GameObject Build() => Frame.FullDialog<StyleLimitBreakResultDialog>(d => [d.BuildScene()]);

    Animator BuildScene()
    {
        var scene = Stack.Free(
            "Scene",
            Stagecraft.Headline("限界突破！", 104).Moved(0, -220),
            Stagecraft.RisePlate("最大レベル", out beforeLvMaxText, out afterLvMax).Named("Plate").Moved(0, -380),
            Stagecraft.Group("Hint", Stagecraft.TapHint()).Moved(0, -520),
            Sparks.Burst("Burst", speed: 1900).Moved(0, -220)
        );
        var clip = new Clip(STATE).Stamp("Headline", WORDS).During("Burst", WORDS, 1.9f).Pop("Plate", 0.7f).FadeIn("Hint", 1.2f);
        return animator = scene.Untouchable().Animated(clip);
    }

    protected override void DialogPrepare(Argument argument)
    {
        beforeLvMaxText.Value = $"{argument.BeforeLv}";
        afterLvMax.SetNumber(argument.AfterLv);
        StartTask(PlayWords()).AddTo(UntilClosed);
    }

    /// <summary>The words come with the dialog, though it takes no touch yet: the picture before them would stand still for a second.</summary>
    IEnumerator PlayWords()
    {
        // Looks again each frame; clip and sound start only afterwards, so their times count from
        // the same moment.
        while (!animator.GameObject.IsActive)
            yield return null;
        animator.Play(STATE);
        yield return Cues.Play((WORDS, "se_limitbreak_words"));
    }

    /// <summary>
    /// Stops all sound effects, including any that began outside this dialog.
    /// </summary>
    protected override void OnClosed() => MediaManager.I.StopSEAll();

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(30, 32));
}
