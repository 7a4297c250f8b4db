using System.Collections;

namespace Orvane;

// Slides the row of tabs in and out; the back button replaces it.
partial class Footer
{
    Animator? sideAnimator;

    /// <summary>The side buttons of the home screen slide together with the tabs.</summary>
    public void InitializeSideAnimator(Animator animator) => sideAnimator = animator;

    public void In() => Slide("In", hasBack: false, isUp: true);

    public void InDefault() => Slide("InDefault", hasBack: false, isUp: true);

    public void Out(Action? changeAction) => Slide("Out", hasBack: true, isUp: false, changeAction);

    public void OutDefault() => Slide("OutDefault", hasBack: true, isUp: false);

    public void AllIn(Action? changeAction) => Slide("AllIn", hasBack: false, isUp: true, changeAction);

    public void PartIn() => Slide("PartIn", hasBack: false, isUp: true);

    public void PartOut() => Slide("PartOut", hasBack: true, isUp: false);

    /// <summary>The next pane may lower the tabs before this ends; the handle then stays down.</summary>
    public void SlideDefault() => Slide("Default", hasBack: false, isUp: false, () => slideSwitch.SetState(!backButton.Enabled));

    void Slide(string trigger, bool hasBack, bool isUp, Action? onEnd = null)
    {
        backButton.Enabled = hasBack;
        slideSwitch.SetState(isUp);
        // A pane that finishes with its scene still puts the bar back.
        if (GameObject.IsActive)
            StartTask(Play(trigger, onEnd));
    }

    IEnumerator Play(string trigger, Action? onEnd)
    {
        if (onEnd != null && sideAnimator.Alive() is { IsLive: true } side)
            side.SetTrigger(trigger);
        var animator = Need<Animator>();
        animator.SetTrigger(trigger);
        yield return null;
        animator.ResetTrigger(trigger);
        while (animator.GetCurrentState().NormalizedTime < 1)
            yield return null;
        onEnd?.Invoke();
    }
}
