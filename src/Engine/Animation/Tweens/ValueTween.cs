/*
 * Moves a thing by reading and writing up to four of its numbers, packed in a Vector4, through two
 * delegates. Go enters the tween into Tweens; Begin reads the present value and fixes Start and
 * Way, and Apply turns a share of the way into a value to write. Begin must come before Apply,
 * which relies on what it left behind. The derived tweens keep this frame and replace single
 * steps: one bends the goal, others compute their own curve in Apply, and some prepare points in
 * Begin.
 */
using System.Numerics;

namespace Engine;

/// <summary>Moves up to four numbers of a thing from where they are to where they shall be.</summary>
class ValueTween<T> : Tween
    where T : class
{
    readonly T target;
    readonly Func<T, Vector4> get;
    readonly Action<T, Vector4> set;
    Vector4 goal;
    /// <summary>
    /// Kept from the first Begin, so that a later one reckons from the value before From moved the
    /// thing.
    /// </summary>
    Vector4? origin;
    bool isFrom,
        isRelative;

    protected Vector4 Start { get; private set; }
    protected Vector4 Way { get; private set; }

    public ValueTween(T target, Func<T, Vector4> get, Action<T, Vector4> set, Vector4 goal, float seconds)
    {
        (this.target, this.get, this.set, this.goal) = (target, get, set, goal);
        Target = target;
        // Null for a target that is no EngineObject: Tweens.Run then has no doomed owner to skip,
        // and KillAll ends it.
        Owner = target as EngineObject;
        Seconds = MathF.Max(0, seconds);
    }

    /// <summary>Takes its place among the running ones; without duration the end is reached in this call.</summary>
    public Tween Go()
    {
        Tweens.Add(this);
        return Settled();
    }

    protected Vector4 Present
    {
        get => get(target);
        set => set(target, value);
    }

    public override Tween From()
    {
        isFrom = true;
        Begin();
        set(target, Start);
        return Settled();
    }

    public override Tween Relative()
    {
        isRelative = true;
        // From has already placed the thing at the absolute goal, so it runs again. At 2 with goal
        // 5, the thing now starts at 7 instead of 5 and goes back to 2.
        return isFrom ? From() : Settled();
    }

    protected override void Begin()
    {
        var here = origin ??= get(target);
        var end = isRelative ? here + goal : goal;
        (Start, Way) = isFrom ? (end, here - end) : (here, Goal(here, end) - here);
    }

    protected virtual Vector4 Goal(Vector4 present, Vector4 end) => end;

    /// <summary>
    /// An incremental loop adds a whole Way per round: with round 2 and share 0.5 it stands at
    /// Start + 2.5 * Way.
    /// </summary>
    protected override void Apply(float share, int round) =>
        set(target, Start + Way * (share + (LoopType == LoopType.Incremental ? round : 0)));
}

/// <summary>Turns the shortest way round.</summary>
sealed class TurnTween(Transform target, Vector4 goal, float seconds)
    : ValueTween<Transform>(
        target,
        static t => new Vector4(t.LocalAngles, 0),
        static (t, v) => t.LocalAngles = new Vector3(v.X, v.Y, v.Z),
        goal,
        seconds
    )
{
    protected override Vector4 Goal(Vector4 present, Vector4 end) =>
        new(Near(present.X, end.X), Near(present.Y, end.Y), Near(present.Z, end.Z), 0);

    /// <summary>
    /// The remainder lies between -180 and 180: from 350 to 10 the goal becomes 370, a turn of 20
    /// and not of -340.
    /// </summary>
    static float Near(float from, float to) => from + MathF.IEEERemainder(to - from, 360);
}

/// <summary>Goes to its goal in hops.</summary>
sealed class JumpTween<T>(T target, Func<T, Vector4> get, Action<T, Vector4> set, Vector4 goal, float height, int jumps, float seconds)
    : ValueTween<T>(target, get, set, goal, seconds)
    where T : class
{
    protected override float Share(float p) => Ease == Ease.Unset ? p : base.Share(p);

    protected override void Apply(float share, int round)
    {
        // Clamped, so that a share beyond the ends moves the ground but adds no hop. With 2 jumps,
        // share 0.25 gives hop 0.5, the full height; share 1 gives 0, on the ground.
        float hop = Math.Clamp(share, 0, 1) * Math.Max(1, jumps) % 1;
        var ground = Start + Way * (share + (LoopType == LoopType.Incremental ? round : 0));
        Present = ground + new Vector4(0, height * 4 * hop * (1 - hop), 0, 0);
    }
}

/// <summary>Strikes out and swings back to where it was; elasticity is how far it swings to the other side.</summary>
sealed class PunchTween<T>(
    T target,
    Func<T, Vector4> get,
    Action<T, Vector4> set,
    Vector4 strength,
    int vibrato,
    float elasticity,
    float seconds
) : ValueTween<T>(target, get, set, default, seconds)
    where T : class
{
    /// <summary>
    /// Each stroke is half a sine wave, to alternating sides: vibrato 10 over 0.5 seconds makes 5.
    /// </summary>
    readonly int strokes = Math.Max(2, (int)(vibrato * seconds));
    readonly float elasticity = Math.Clamp(elasticity, 0, 1);

    protected override void Apply(float share, int round)
    {
        float p = Math.Clamp(share, 0, 1);
        float swing = p >= 1 ? 0 : MathF.Sin(p * strokes * MathF.PI) * (1 - p);
        Present = Start + strength * (swing < 0 ? swing * elasticity : swing);
    }
}

/// <summary>Trembles around where it is. A relative one adds its trembling to whatever else moves the thing.</summary>
sealed class ShakeTween<T>(
    T target,
    Func<T, Vector4> get,
    Action<T, Vector4> set,
    Vector4 strength,
    int vibrato,
    float randomness,
    bool fadesOut,
    float seconds
) : ValueTween<T>(target, get, set, default, seconds)
    where T : class
{
    const int MOST_STROKES = 10_000;

    /// <summary>
    /// One point more than strokes. Begin leaves the first and last at zero, so the trembling
    /// starts and ends without offset.
    /// </summary>
    readonly Vector4[] points = new Vector4[Math.Clamp((int)(vibrato * seconds), 2, MOST_STROKES) + 1];
    Vector4 last;
    bool isRelative;

    public override Tween Relative()
    {
        isRelative = true;
        return this;
    }

    protected override void Begin()
    {
        base.Begin();
        float angle = Randomness.Range(0f, 360f);
        for (int i = 1; i < points.Length - 1; i++)
        {
            // Each stroke goes to the other side, off by a random angle.
            angle += 180 + Randomness.Range(-randomness, randomness);
            var (sin, cos) = MathF.SinCos(angle * MathF.PI / 180);
            float fade = fadesOut ? 1 - (float)i / (points.Length - 1) : 1;
            points[i] = strength * new Vector4(cos, sin, strength.X == 0 && strength.Y == 0 ? cos : Randomness.Range(-1f, 1f), 0) * fade;
        }
    }

    protected override void Apply(float share, int round)
    {
        float place = Math.Clamp(share, 0, 1) * (points.Length - 1);
        // Share 1 must still fall into the last stroke, or i + 1 would leave the array.
        int i = Math.Min((int)place, points.Length - 2);
        var offset = Vector4.Lerp(points[i], points[i + 1], place - i);
        // Taking off the previous offset first keeps what others did to the value since then.
        Present = (isRelative ? Present - last : Start) + offset;
        last = offset;
    }
}

/// <summary>Goes through points in turn, with even speed; a smooth one rounds the corners.</summary>
sealed class PathTween<T> : ValueTween<T>
    where T : class
{
    readonly Vector4[] points;
    readonly float[] reached;
    readonly bool isSmooth;

    public PathTween(T target, Func<T, Vector4> get, Action<T, Vector4> set, ReadOnlySpan<Vector3> through, bool isSmooth, float seconds)
        : base(target, get, set, default, seconds)
    {
        this.isSmooth = isSmooth;
        points = new Vector4[through.Length + 1];
        reached = new float[points.Length];
        for (int i = 0; i < through.Length; i++)
            points[i + 1] = new Vector4(through[i], 0);
    }

    protected override void Begin()
    {
        base.Begin();
        // The start is known only now, so the constructor leaves this place free and lengths are
        // measured here.
        points[0] = Start;
        for (int i = 1; i < points.Length; i++)
            reached[i] = reached[i - 1] + Vector4.Distance(points[i - 1], points[i]);
    }

    protected override void Apply(float share, int round)
    {
        float place = share * reached[^1];
        int i = 1;
        while (i < points.Length - 1 && reached[i] < place)
            i++;
        // Two equal points have no width; t = 1 avoids dividing by zero. With stretches of 3 and
        // 1, share 0.5 gives place 2 and t = 2/3 in the first.
        float width = reached[i] - reached[i - 1],
            t = width > 0 ? (place - reached[i - 1]) / width : 1;
        if (!isSmooth)
        {
            Present = points[i - 1] + (points[i] - points[i - 1]) * t;
            return;
        }
        Vector4 a = points[Math.Max(0, i - 2)],
            b = points[i - 1],
            c = points[i],
            d = points[Math.Min(points.Length - 1, i + 1)];
        // A Catmull-Rom curve: it passes through b at t = 0 and c at t = 1, while a and d, held
        // within the array, set the slopes.
        Present = 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }
}
