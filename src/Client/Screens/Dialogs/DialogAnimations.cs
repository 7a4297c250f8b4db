using System.Collections;

namespace Orvane;

/// <summary>Scales the panel up from zero and back, independent of the time scale.</summary>
public sealed class DialogAnimationNormal : Component, IDialogAnimation
{
    RectTransform rect = null!;

    public void Init(DialogBase dialog) => rect = dialog.DialogRect;

    public void StartOpenAnimation(Action callback)
    {
        rect.KillTweens();
        rect.LocalScale = default;
        Play(1, callback);
    }

    public void StartCloseAnimation(Action callback)
    {
        // A close during the opening ends it.
        rect.KillTweens();
        Play(0, callback);
    }

    void Play(float scale, Action callback) =>
        rect.ScaleTo(scale, SystemDefine.DIALOG_DURATION).Eased(Ease.OutCubic).Unscaled().OnCompleted(callback);
}

/// <summary>An animator-driven animation: its entry state opens the dialog, a trigger closes it.</summary>
public abstract class DialogAnimatorAnimation(string closeTrigger) : Component, IDialogAnimation
{
    public Animator anim = null!;

    public void Init(DialogBase dialog) { }

    public void StartOpenAnimation(Action callback) => StartTask(WaitForEnd(callback));

    public void StartCloseAnimation(Action callback)
    {
        // A close during the opening ends it.
        StopTasks();
        anim.SetTrigger(closeTrigger);
        StartTask(WaitForEnd(callback));
    }

    IEnumerator WaitForEnd(Action callback)
    {
        yield return null;
        while (anim.GetCurrentState().NormalizedTime < 1)
            yield return null;
        callback();
    }
}

public sealed class DialogAnimationFirstReward() : DialogAnimatorAnimation("End");

public sealed class DialogAnimationLoginBonus() : DialogAnimatorAnimation("Close");

public sealed class DialogAnimationLose() : DialogAnimatorAnimation("LoseOut");
