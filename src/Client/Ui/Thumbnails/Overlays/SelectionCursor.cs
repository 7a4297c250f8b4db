using Orvane.Model;
using R3;

namespace Orvane.UI;

/// <summary>The glowing frame around what is chosen.</summary>
public sealed class SelectionCursor : Overlay<IMarkable>
{
    const string ACTIVE = "Active";

    public Animator animator = null!;

    bool isMarked;

    protected override IDisposable Follow(IMarkable model) =>
        model
            .Watch(static one => one.IsMarked)
            .Subscribe(value =>
            {
                isMarked = value;
                Show();
            });

    /// <summary>The animator resets its parameters whenever it is disabled.</summary>
    protected override void OnEnabled() => Show();

    void Show()
    {
        if (animator.GameObject.IsActive)
            animator.SetBool(ACTIVE, isMarked);
    }

    public static SelectionCursor Build()
    {
        // Gold would be hard to see on the frames of high rarities, and crimson on the copper ones.
        var glow = Stack.Free("Glow", Ring(5, Theme.Chosen), Ring(2, Theme.Chosen)).Filling().GameObject.Add<CanvasGroup>();
        glow.Alpha = 0;
        // The animator is added first: it resets its parameters when it is enabled.
        var animator = Stack.Free("Cursor", glow).Filling().GameObject.Add<Animator>();
        var cursor = animator.GameObject.Add<SelectionCursor>();
        cursor.animator = animator;
        animator.Model = new AnimatorModel()
            .State("Off", new Clip("Off").Alpha("Glow", (0, 0)))
            .State("On", new Clip("On", 1.2f).Alpha("Glow", (0, 1), (0.6f, 0.7f, Ease.InOutSine), (1.2f, 1, Ease.InOutSine)), isLoop: true)
            .Bool(ACTIVE, "On", "Off");
        return cursor;

        static Image Ring(float outside, Color color)
        {
            var ring = Skin.Cursor.Make().Untouchable().Filling(-outside, -outside, -outside, -outside);
            ring.Color = color;
            return ring;
        }
    }
}
