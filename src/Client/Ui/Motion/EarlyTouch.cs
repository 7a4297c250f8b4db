using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// Keeps a touch that came before anything could take it. Its object covers what is still on its way in. Most such touches mean what stood
/// there before, and are lost; the last one may be meant for what comes, and can be passed on to it.
/// </summary>
public sealed class EarlyTouch : TouchGuard
{
    /// <summary>After this long, the player no longer waits for an answer.</summary>
    const float SECONDS = 1;

    /// <summary>Whether a touch now is early, where the object itself covers nothing. A cover that comes during a touch takes that too.</summary>
    public Func<bool>? IsCovered { get; set; }

    bool wasCovered;

    /// <summary>When the cover came. A button that it took a press from ignores one that follows too closely.</summary>
    double coveredAt = double.NegativeInfinity;

    (Vector2 Place, double At)? kept;

    public bool HasKept => kept != null;

    /// <summary>Who touches this place again still means what was there.</summary>
    bool IsAtOrigin(Vector2 point) => Vector2.Distance(point, Origin.Place) <= Pointer.DragThreshold;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var touch = Pointer.Position;
        bool? isCovered = IsCovered?.Invoke();
        bool isCoverNew = isCovered == true && !wasCovered;
        wasCovered = isCovered == true;
        if (isCoverNew)
            coveredAt = Time.UnscaledNow;
        if (Pointer.Pressed)
        {
            bool isEarly = isCovered ?? Pointer.Hit(touch)?.GameObject == GameObject && !IsAtOrigin(touch) && !GoesOn(touch);
            kept = isEarly ? (touch, Time.UnscaledNow) : null;
        }
        else if (Pointer.IsDown && isCoverNew)
            kept = Pointer.LastPress;
        else if (Pointer.IsDown && kept is var (place, _) && Vector2.Distance(place, touch) > Pointer.DragThreshold)
            Forget();
    }

    public void Forget() => kept = null;

    /// <summary>Gives the touch to the target if that now stands where it was touched. The cover has to be gone in the next frame.</summary>
    public void PassOn(GameObject target)
    {
        if (Time.UnscaledNow - coveredAt < 2 * StandardButton.INTERVAL_SECOND)
            return;
        if (kept is var (place, at) && Time.UnscaledNow - at < SECONDS)
            Pointer.Repeat(place, target);
        Forget();
    }
}
