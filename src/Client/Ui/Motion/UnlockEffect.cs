using System.Collections;

namespace Orvane.UI;

/// <summary>A padlock that breaks over a control when its feature opens.</summary>
public sealed class UnlockEffect : Component
{
    const string UNLOCK = "Unlock";

    /// <summary>Called when the lock breaks, to update the control below.</summary>
    public Action? UnLockAction { get; set; }

    public bool IsEffectEnd { get; private set; }

    public void ResetAnchor() => Rect.Stretch();

    public void StartEffect(Action? callback = null)
    {
        var animator = Need<Animator>();
        animator.SetTrigger(UNLOCK);
        StartTask(Play(animator, callback));
    }

    IEnumerator Play(Animator animator, Action? callback)
    {
        yield return null;
        IsEffectEnd = false;
        while (animator.GetCurrentState() is { NormalizedTime: < 1 } state && state.IsName(UNLOCK))
            yield return null;
        IsEffectEnd = true;
        callback?.Invoke();
        GameObject.Destroy();
    }

    [EventOperation]
    public void OnUnLockAction() => UnLockAction?.Invoke();

    protected override void OnDestroyed() => UnLockAction = null;

    const float SHAKE = 0.5f,
        BREAK = 0.62f,
        END = 1.2f;

    /// <param name="size">Of the padlock.</param>
    internal static GameObject Build(float size)
    {
        var root = GameObject.Ui("UnlockEffect");
        var flash = Skin.Cursor.Make().Filling(-4, -4, -4, -4).Named("Flash");
        var padlock = Skin.Lock.Make().Sized(size, size).At(0.5f, 0.5f).Named("Lock");
        (flash.IsTarget, padlock.IsTarget) = (false, false);
        flash.Color = flash.Color.WithAlpha(0);
        root.Add<Animator>().Model = new AnimatorModel()
            .State("Wait")
            .State(
                UNLOCK,
                new Clip(UNLOCK, END)
                    .Turn("Lock", (0, 0), (0.1f, 14), (0.2f, -14), (0.3f, 12), (0.4f, -12), (SHAKE, 0), (END, -50, Ease.InQuad))
                    .Scale("Lock", (0, 1), (SHAKE, 1.15f), (BREAK, 1.5f, Ease.OutQuad), (END, 0.7f))
                    .MoveY("Lock", (0, 0), (BREAK, 10, Ease.OutQuad), (END, -70, Ease.InQuad))
                    .Alpha("Lock", (0, 1), (BREAK + 0.15f, 1), (END, 0))
                    .Alpha("Flash", (0, 0), (SHAKE, 0), (BREAK, 1, Ease.OutQuad), (END, 0))
                    .Call(BREAK, nameof(OnUnLockAction))
            );
        return root.Add<UnlockEffect>().With(flash, padlock).GameObject;
    }
}

/// <summary>Creates unlock effects from one template.</summary>
public abstract class UnlockEffectBaseFactory(Context container, GameObject template)
{
    /// <summary>Covers the parent exactly, whatever its size.</summary>
    public UnlockEffect Create(GameObject parent, Action unlockAction)
    {
        var effect = container.Instantiate(template, parent).Need<UnlockEffect>();
        effect.UnLockAction = unlockAction;
        effect.ResetAnchor();
        return effect;
    }
}

/// <summary>For tabs and cells.</summary>
public sealed class UnlockEffectCommonFactory(Context container) : UnlockEffectBaseFactory(container, Templates.Get(PATH)!)
{
    const string PATH = "Prefab/Unlock/Common";

    [Template(PATH)]
    static GameObject Build() => UnlockEffect.Build(56);
}

/// <summary>For the large buttons of a feature's first pane.</summary>
public sealed class UnlockEffectPaneTopButtonFactory(Context container) : UnlockEffectBaseFactory(container, Templates.Get(PATH)!)
{
    const string PATH = "Prefab/Unlock/PaneTopButton";

    [Template(PATH)]
    static GameObject Build() => UnlockEffect.Build(96);
}
