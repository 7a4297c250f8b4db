using Orvane.UI;

namespace Orvane.Battle;

/// <summary>Gives words as much time at the battle's double speed as at the normal one. A touch hurries them.</summary>
public sealed class ReadingPace : Component
{
    Animator? animator;

    public Animator Animator => animator ??= Need<Animator>();

    protected override void OnEnabled() => Animator.Speed = 1 / MathF.Max(1, Time.Scale);

    protected override void OnUpdate()
    {
        if (Hurry.IsTouched(this))
            Animator.Speed = 1;
    }
}
