namespace Orvane.UI;

/// <summary>Gives a dialog's template its open and close animation.</summary>
public static class DialogMotions
{
    const string WINDOW = "";
    const float SECONDS = SystemDefine.DIALOG_DURATION;

    public static void Normal(DialogBase dialog) => dialog.GameObject.Add<DialogAnimationNormal>();

    /// <summary>The window fades in and out at its full size. A growing one would show where it cuts off rays and lights.</summary>
    public static void Fading(DialogBase dialog) => Add<DialogAnimationLoginBonus>(dialog, Fade("Open", 0, 1), Fade("Close", 1, 0));

    /// <summary>The window pops up with an overshoot, and fades out.</summary>
    public static void FirstReward(DialogBase dialog) =>
        Add<DialogAnimationFirstReward>(dialog, Fade("Open", 0, 1).Scale(WINDOW, (0, 0.4f), (SECONDS, 1, Ease.OutBack)), Fade("End", 1, 0));

    /// <summary>The window sinks into place, and leaves by tipping over and falling.</summary>
    public static void Lose(DialogBase dialog) =>
        Add<DialogAnimationLose>(
            dialog,
            Fade("Open", 0, 1).MoveY(WINDOW, (0, 90), (SECONDS, 0, Ease.OutCubic)).Turn(WINDOW, (0, 0)),
            new Clip("LoseOut", SECONDS)
                .MoveY(WINDOW, (0, 0), (SECONDS, -420, Ease.InCubic))
                .Turn(WINDOW, (0, 0), (SECONDS, -7, Ease.InCubic))
                .Alpha(WINDOW, (SECONDS / 2, 1), (SECONDS, 0))
        );

    static Clip Fade(string name, float from, float to) => new Clip(name, SECONDS).Alpha(WINDOW, (0, from), (SECONDS, to, Ease.OutCubic));

    /// <summary>The window is inactive while the dialog prepares, so its animator starts anew with each opening.</summary>
    static void Add<T>(DialogBase dialog, Clip open, Clip close)
        where T : DialogAnimatorAnimation, new()
    {
        var window = dialog.DialogRect.GameObject;
        window.Add<CanvasGroup>();
        var animator = window.Add<Animator>();
        animator.IsUnscaled = true;
        animator.Model = new AnimatorModel().State(open.Name, open).State(close.Name, close);
        dialog.GameObject.Add<T>().anim = animator;
    }
}
