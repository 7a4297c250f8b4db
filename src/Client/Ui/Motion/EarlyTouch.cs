using System.Numerics;

namespace Orvane.UI;

/// <summary>Makes a cover keep the last touch for what is still on its way in below it.</summary>
public sealed class EarlyTouch : Component
{
    /// <summary>After this long, the player no longer waits for an answer.</summary>
    const float SECONDS = 1;

    (Vector2 Place, double At)? kept;

    protected override void OnUpdate()
    {
        var touch = Pointer.Position;
        if (Pointer.Pressed)
            kept = Pointer.Hit(touch)?.GameObject == GameObject ? (touch, Time.Real) : null;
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
