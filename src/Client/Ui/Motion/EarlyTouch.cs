using System.Numerics;

namespace Orvane.UI;

/// <summary>Keeps the last touch on a cover for what is still on its way in below it, or can be touched again in a moment.</summary>
public sealed class EarlyTouch : Component
{
    /// <summary>After this long, the player no longer waits for an answer.</summary>
    const float SECONDS = 1;

    /// <summary>Whether a touch now meets the cover, where that is another object than this one.</summary>
    public Func<bool>? IsCovered { get; set; }

    (Vector2 Place, double At)? kept;

    protected override void OnUpdate()
    {
        var touch = Pointer.Position;
        if (Pointer.Pressed)
            kept = IsCovered?.Invoke() ?? Pointer.Hit(touch)?.GameObject == GameObject ? (touch, Time.Real) : null;
        else if (Pointer.IsDown && kept is var (place, _) && Vector2.Distance(place, touch) > Pointer.DragThreshold)
            Forget();
    }

    public void Forget() => kept = null;

    /// <summary>Gives the touch to the target if that now stands where it was touched. The cover has to be gone in the next frame.</summary>
    public void PassOn(GameObject target)
    {
        if (kept is var (place, at) && Time.Real - at < SECONDS)
            Pointer.Repeat(place, target);
        Forget();
    }
}
