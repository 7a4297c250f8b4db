using System.Numerics;

namespace Engine;

/// <summary>Which of the taps that follow a first one closely still mean what stood under that one.</summary>
public enum FollowingTaps
{
    /// <summary>The second half of a double click, on the same spot.</summary>
    DoubleClick,

    /// <summary>The next one, if it comes quickly and near it.</summary>
    One,

    /// <summary>All that go on quickly around its place.</summary>
    Near,

    /// <summary>All that go on quickly, for what is tapped anywhere on the screen.</summary>
    Anywhere,
}

/// <summary>
/// Its object covers what takes no touches yet. Once it is open, it still takes the taps that go on with the one that has led here: whoever
/// taps quickly has not seen what came under his finger.
/// </summary>
public class TouchGuard : Component, ITouchFilter
{
    /// <summary>So much time may lie between the halves of a double click.</summary>
    const float DOUBLE_CLICK = 0.5f;

    /// <summary>A finger that goes on tapping one place wanders so far, and farther while it taps as quickly as in a double click.</summary>
    const float WANDER = 40,
        QUICK_WANDER = 80;

    /// <summary>Whoever still taps after so many quick taps, and after <see cref="Longest"/>, means what has come.</summary>
    const int MOST = 8;

    /// <summary>Whether touches pass.</summary>
    public bool IsOpen { get; set; }

    /// <summary>The taps that don't pass even then.</summary>
    public FollowingTaps Lost { get; set; }

    /// <summary>After so many seconds without a tap, the next one is meant for what has come.</summary>
    public float Pause { get; set; } = TapPause.REACTION;

    /// <summary>For so many seconds such taps are lost. Very quick ones are lost for longer, until there were as many as in a series.</summary>
    public float Longest { get; set; } = 2;

    /// <summary>The touch that has led here: the latest one when this is switched on, unless set afterwards.</summary>
    public (Vector2 Place, double At) Origin
    {
        get;
        set
        {
            (field, latest, count) = (value, value.At, 1);
            middle = value == Pointer.LastPress ? Pointer.SeriesPlace : value.Place;
        }
    }

    /// <summary>What the taps wander around: the origin may itself have strayed.</summary>
    Vector2 middle;

    /// <summary>When the latest of the taps began that go on with the origin, and how many they are with it.</summary>
    double latest;
    int count;

    protected internal override void OnEnabled() => Origin = Pointer.LastPress;

    public bool Accepts(Vector2 point) => !IsOpen || GoesOn(point);

    /// <summary>Whether the touch under way, or else one that began now at this place, belongs to those that have led here.</summary>
    protected bool GoesOn(Vector2 point)
    {
        double at = Pointer.IsDown || Pointer.Released ? Pointer.LastPress.At : Time.UnscaledNow;
        // What takes its press takes its release, too.
        if (at == latest)
            return true;
        double pause = at - latest;
        bool isQuick = pause < Math.Min(DOUBLE_CLICK, Pause);
        if (Lost == FollowingTaps.DoubleClick)
            return count == 1 && isQuick && Vector2.Distance(point, Origin.Place) <= Pointer.DragThreshold;
        float distance = Vector2.Distance(point, middle);
        if (Lost == FollowingTaps.One)
            return count == 1 && isQuick && distance <= QUICK_WANDER;
        if (at - Origin.At >= Longest && !(isQuick && count < MOST))
            return false;
        return pause < Pause && distance <= WANDER || isQuick && (distance <= QUICK_WANDER || Lost == FollowingTaps.Anywhere);
    }

    internal static bool IsQuick(double pause, float distance) => pause < DOUBLE_CLICK && distance <= QUICK_WANDER;

    protected internal override void OnUpdate()
    {
        if (Pointer.Pressed && Pointer.LastPress.At > latest && GoesOn(Pointer.Position))
            (latest, count) = (Pointer.LastPress.At, count + 1);
    }
}
