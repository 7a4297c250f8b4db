using System.Collections;
using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// Decides about touches that come before anything can take them. Its object covers what is still on its way in. Most such touches mean
/// what stood there before, and are lost; the last one may be meant for what comes, and is kept until it can be passed on.
/// </summary>
public sealed class EarlyTouch : Component, ITouchFilter
{
    /// <summary>After this long, the player no longer waits for an answer.</summary>
    const float SECONDS = 1;

    /// <summary>So much time may lie between the halves of a double click, and between the taps of a series.</summary>
    const float DOUBLE_CLICK = 0.5f;

    /// <summary>Who taps one place for longer than this means what has come there.</summary>
    const float LONGEST_SERIES = 4;

    /// <summary>The pause in the taps after which one is meant for what has come meanwhile.</summary>
    public const float REACTION = 0.6f;

    /// <summary>Whether a touch now is early, where the object itself covers nothing. A cover that comes during a touch takes that too.</summary>
    public Func<bool>? IsCovered { get; set; }

    bool wasCovered;

    /// <summary>When the cover came. A button that it took a press from ignores one that follows too closely.</summary>
    double coveredAt = double.NegativeInfinity;

    /// <summary>
    /// Whether touches pass. The second half of a double click still doesn't, if the first has led here, nor do the further taps of a series.
    /// </summary>
    public bool IsOpen { get; set; }

    /// <summary>How far the halves of a double click may lie apart. A wider one suits what a hasty hand would pay for.</summary>
    public float Reach { get; set; }

    /// <summary>Whether a whole series is lost like a double click. Where players tap their way through, it would cost them seconds.</summary>
    public bool LosesSeries { get; set; } = true;

    (Vector2 Place, double At)? kept;

    /// <summary>The touch that has led here: the latest one when this is switched on, unless set afterwards.</summary>
    public (Vector2 Place, double At) Origin
    {
        get;
        set
        {
            field = value;
            // More taps may have followed it there while a dialog closed.
            seriesAt = IsAtOrigin(Pointer.LastPress.Place) ? Pointer.LastPress.At : value.At;
        }
    }

    /// <summary>When the latest of the taps began that have followed the origin closely on its place.</summary>
    double seriesAt;

    public bool HasKept => kept != null;

    /// <summary>Covers all of this object and what it holds now.</summary>
    public static EarlyTouch Over(GameObject screen) =>
        GameObject.Ui("TouchGuard").Add<ScreenTouch>().Filling().GameObject.SetParent(screen, false).Add<EarlyTouch>();

    protected override void OnEnabled() => Origin = Pointer.LastPress;

    public bool Accepts(Vector2 point) => !IsOpen || IsDoubleClick(point, Began());

    bool IsDoubleClick(Vector2 point, double at) =>
        at - seriesAt < DOUBLE_CLICK
        && at - Origin.At < LONGEST_SERIES
        && Vector2.Distance(point, Origin.Place) <= Math.Max(Reach, Pointer.DragThreshold);

    /// <summary>When the touch under way began: what takes its press takes its release, too.</summary>
    static double Began() => Pointer.IsDown || Pointer.Released ? Pointer.LastPress.At : Time.Real;

    /// <summary>Who touches this place again still means what was there.</summary>
    bool IsAtOrigin(Vector2 point) => Vector2.Distance(point, Origin.Place) <= Pointer.DragThreshold;

    protected override void OnUpdate()
    {
        var touch = Pointer.Position;
        bool? isCovered = IsCovered?.Invoke();
        bool isCoverNew = isCovered == true && !wasCovered;
        wasCovered = isCovered == true;
        if (isCoverNew)
            coveredAt = Time.Real;
        if (Pointer.Pressed)
        {
            if (LosesSeries && IsDoubleClick(touch, Began()))
                seriesAt = Began();
            bool isEarly = isCovered
                ?? Pointer.Hit(touch)?.GameObject == GameObject && !IsAtOrigin(touch) && !IsDoubleClick(touch, Began());
            kept = isEarly ? (touch, Time.Real) : null;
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
        if (Time.Real - coveredAt < 2 * StandardButton.INTERVAL_SECOND)
            return;
        if (kept is var (place, at) && Time.Real - at < SECONDS)
            Pointer.Repeat(place, target);
        Forget();
    }

    /// <summary>
    /// Whoever taps a presentation away goes on for a while after something has come that such a tap, or the back key, would press. Ends
    /// once there was neither for so many seconds, or when it has lasted too long to be meant for what stood there before.
    /// </summary>
    public static IEnumerator Pause(float seconds = REACTION, float longest = LONGEST_SERIES)
    {
        float quiet = 0,
            all = 0;
        while (quiet < seconds && all < longest)
        {
            yield return null;
            quiet = Pointer.Pressed || Keyboard.IsHeld(Key.Escape) ? 0 : quiet + Time.UnscaledDelta;
            all += Time.UnscaledDelta;
        }
    }
}
