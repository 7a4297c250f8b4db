/*
 * Holds the title's touch button and the base for parts that appear with an animation.
 * TitleTouchButton starts hidden and dead; OnClick gives it a text and a callback and brings it to
 * life, and a touch plays "GameStart" and turns it off again. A TitleAnimation stays inactive from
 * Initialize until PlayAnimation, run as a coroutine, wakes it and waits for its animator.
 * TitleUIAnimation adds a canvas group that accepts input only after that wait.
 */
using System.Collections;
using Orvane.UI;

namespace Orvane.Title;

/// <summary>The whole screen as a button that answers once.</summary>
public sealed class TitleTouchButton : Component
{
    const string PATH = "Prefab/Title/TitleTouchButton",
        CALL = "タップして開演";

    public StandardButton button = null!;
    public Animator animator = null!;
    public Text callText = null!;

    /// <summary>Shown from when a touch is taken.</summary>
    public CanvasGroup callGroup = null!;

    protected override void OnCreated()
    {
        button.Interactable = false;
        callGroup.GameObject.SetActive(false);
    }

    /// <param name="call">What the touch leads to, where that isn't the game itself.</param>
    public void OnClick(Action onClick, string? call = null)
    {
        // Without a text of its own the call falls back to CALL, which also undoes a text set by
        // an earlier OnClick.
        callText.Value = call ?? CALL;
        callGroup.GameObject.SetActive(true);
        button.Interactable = true;
        button.OnClick(() =>
        {
            animator.SetTrigger("GameStart");
            onClick();
            // Comes after the callback, so it also overrides anything the callback did to
            // Interactable. The button stays dead until OnClick is called again.
            button.Interactable = false;
        });
    }

    /// <summary>Fills a template's field; nothing of it stands in the template itself.</summary>
    internal static UiPart Prefab(out TitleTouchButton prefab)
    {
        prefab = Templates.Get(PATH)!.Need<TitleTouchButton>();
        return default;
    }

    [Template(PATH)]
    static GameObject Build()
    {
        var area = GameObject.Ui("TitleTouchButton").Add<TouchArea>().Filling();
        var touch = area.GameObject.Add<TitleTouchButton>();
        touch.button = area.GameObject.Add<StandardButton>();
        touch.animator = area.GameObject.Add<Animator>();
        // Both clips address "Call", the group built below. "Idle" lets it pulse between 0.55 and
        // full alpha; "GameStart" fades it within 0.35 while it grows by a quarter, and has no
        // state to follow.
        touch.animator.Model = new AnimatorModel()
            .State(
                "Idle",
                new Clip("TouchIdle", 2).Alpha("Call", (0, 0.55f), (1, 1, Ease.InOutSine), (2, 0.55f, Ease.InOutSine)),
                isLoop: true
            )
            .State(
                "GameStart",
                new Clip("GameStart").Alpha("Call", (0, 1), (0.35f, 0)).Scale("Call", (0, 1), (0.35f, 1.25f, Ease.OutQuad))
            );
        return area.With(
            touch.callGroup = UI
                .Stack.Free(
                    "Call",
                    Skin.Star.Make().Sized(40, 40).At(0, 0.5f),
                    touch.callText = Label
                        .Of(Theme.Title with { Size = TextSize.Title, OutlineWidth = 5 }, CALL, TextAlignment.MiddleCenter)
                        .Filling(),
                    Skin.Star.Make().Sized(40, 40).At(1, 0.5f)
                )
                .Sized(480, 66)
                .At(0.5f, 0, 0, 190)
                .GameObject.Add<CanvasGroup>()
        ).GameObject;
    }
}

/// <summary>A part of the title that comes in with a show of its own.</summary>
public abstract class TitleAnimation : Component
{
    /// <summary>
    /// Must be set by whoever builds the part, as Make does below, because PlayAnimation reads it.
    /// </summary>
    public Animator animator = null!;

    public void Initialize() => GameObject.SetActive(false);

    /// <summary>Ends with the show.</summary>
    public virtual IEnumerator PlayAnimation()
    {
        GameObject.SetActive(true);
        // Gives the animator, awake only since the line above, a frame to enter its state before
        // its time is read.
        yield return null;
        // Normalized time counts in clip lengths: 0.1 into a clip of 0.25 it reads 0.4, and the
        // wait ends at 1. The state must be one that plays by itself.
        while (animator.GetCurrentState().NormalizedTime < 1)
            yield return null;
    }
}

/// <summary>The small buttons and labels of the title.</summary>
public sealed class TitleUIAnimation : TitleAnimation
{
    public override IEnumerator PlayAnimation()
    {
        yield return base.PlayAnimation();
        // Only now do the buttons accept input, so none can be pressed while still fading in.
        var group = Need<CanvasGroup>();
        (group.Alpha, group.Interactable) = (1, true);
    }

    /// <summary>Its things fade in together.</summary>
    internal static TitleUIAnimation Make(params ReadOnlySpan<UiPart> content)
    {
        // The group starts invisible and without input; PlayAnimation lifts both.
        var ui = GameObject.Ui("TitleUI").Add<TitleUIAnimation>().Filling().With(content);
        var group = ui.GameObject.Add<CanvasGroup>();
        (group.Alpha, group.Interactable) = (0, false);
        ui.animator = ui.GameObject.Add<Animator>();
        ui.animator.Model = new AnimatorModel().State("In", new Clip("TitleUIIn").Alpha("", (0, 0), (0.25f, 1)));
        return ui;
    }
}
