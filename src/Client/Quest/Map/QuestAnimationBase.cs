using System.Collections;

namespace Orvane.Quest;

/// <summary>Fires an animator trigger and calls back when the state of that name has ended or was left.</summary>
public class QuestAnimationBase : Component
{
    Animator animator = null!;
    TaskHandle? waiting;

    protected override void OnCreated() => Initialize();

    public virtual void Initialize() => animator = Need<Animator>();

    public void AnimationStart(string trigger, Action? callback)
    {
        animator.SetTrigger(trigger);
        waiting = RunTied(WaitForEnd(trigger, callback));
    }

    /// <summary>The callback of the last start is not run.</summary>
    public void StopAnimation() => waiting?.Dispose();

    IEnumerator WaitForEnd(string trigger, Action? callback)
    {
        do yield return null;
        while (animator.GetCurrentState() is { NormalizedTime: < 1 } state && state.IsName(trigger));
        callback?.Invoke();
    }
}
