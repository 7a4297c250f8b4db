using System.Numerics;

namespace Engine;

/// <summary>
/// What can be moved over time. The tween ends with the thing it moves:
/// <code>this.FadeTo(0, seconds: 0.3f);  card.Transform.MoveXTo(120, 0.2f).Eased(Ease.OutBack);</code>
/// </summary>
public static class TweenTargets
{
    // Places, in the parent's space unless the name says more.
    public static Tween MoveTo(this Transform t, Vector3 to, float seconds) => Make(t, LocalPlace, PutLocalPlace, new(to, 0), seconds);

    public static Tween MoveXTo(this Transform t, float x, float seconds) =>
        Make(t, LocalPlace, static (t, v) => t.LocalPosition = t.LocalPosition with { X = v.X }, new(x, 0, 0, 0), seconds);

    public static Tween MoveYTo(this Transform t, float y, float seconds) =>
        Make(t, LocalPlace, static (t, v) => t.LocalPosition = t.LocalPosition with { Y = v.Y }, new(0, y, 0, 0), seconds);

    public static Tween SlideTo(this RectTransform t, Vector2 to, float seconds) =>
        Make(t, Anchored, static (t, v) => t.AnchoredPosition = new(v.X, v.Y), new(to, 0, 0), seconds);

    public static Tween SlideXTo(this RectTransform t, float x, float seconds) =>
        Make(t, Anchored, static (t, v) => t.AnchoredPosition = t.AnchoredPosition with { X = v.X }, new(x, 0, 0, 0), seconds);

    public static Tween SlideYTo(this RectTransform t, float y, float seconds) =>
        Make(t, Anchored, static (t, v) => t.AnchoredPosition = t.AnchoredPosition with { Y = v.Y }, new(0, y, 0, 0), seconds);

    /// <summary>Hops to a place; with the present one, in place.</summary>
    public static Tween JumpTo(this Transform t, Vector3 to, float height, int jumps, float seconds) =>
        new JumpTween<Transform>(t, LocalPlace, PutLocalPlace, new(to, 0), height, jumps, seconds).Go();

    /// <summary>Goes through all points in turn.</summary>
    public static Tween MoveThrough(this Transform t, ReadOnlySpan<Vector3> points, float seconds, bool isSmooth = true) =>
        new PathTween<Transform>(t, LocalPlace, PutLocalPlace, points, isSmooth, seconds).Go();

    /// <summary>Turns to these angles, in degrees, the shortest way round.</summary>
    public static Tween RotateTo(this Transform t, Vector3 degrees, float seconds) => new TurnTween(t, new(degrees, 0), seconds).Go();

    /// <summary>Goes the whole angle, past full turns too.</summary>
    public static Tween SpinTo(this Transform t, Vector3 degrees, float seconds) => Make(t, Turned, PutTurned, new(degrees, 0), seconds);

    public static Tween ScaleTo(this Transform t, Vector3 to, float seconds) => Make(t, Scaled, PutScaled, new(to, 0), seconds);

    public static Tween ScaleTo(this Transform t, float to, float seconds) => t.ScaleTo(new Vector3(to), seconds);

    // Blows: the thing ends where it was. Vibrato counts strokes a second; elasticity is how far it swings back.
    public static Tween PunchPosition(this Transform t, Vector3 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        new PunchTween<Transform>(t, LocalPlace, PutLocalPlace, new(strength, 0), vibrato, elasticity, seconds).Go();

    public static Tween PunchRotation(this Transform t, Vector3 degrees, float seconds, int vibrato = 10, float elasticity = 1) =>
        new PunchTween<Transform>(t, Turned, PutTurned, new(degrees, 0), vibrato, elasticity, seconds).Go();

    public static Tween PunchScale(this Transform t, Vector3 strength, float seconds, int vibrato = 10, float elasticity = 1) =>
        new PunchTween<Transform>(t, Scaled, PutScaled, new(strength, 0), vibrato, elasticity, seconds).Go();

    // Randomness is the angle by which strokes stray. Relative() lets another movement go on below the trembling.
    public static Tween ShakePosition(
        this Transform t,
        float seconds,
        Vector3 strength,
        int vibrato = 10,
        float randomness = 90,
        bool fadesOut = true
    ) => new ShakeTween<Transform>(t, LocalPlace, PutLocalPlace, new(strength, 0), vibrato, randomness, fadesOut, seconds).Go();

    public static Tween ShakeRotation(
        this Transform t,
        float seconds,
        Vector3 degrees,
        int vibrato = 10,
        float randomness = 90,
        bool fadesOut = true
    ) => new ShakeTween<Transform>(t, Turned, PutTurned, new(degrees, 0), vibrato, randomness, fadesOut, seconds).Go();

    public static Tween ShakeScale(
        this Transform t,
        float seconds,
        Vector3 strength,
        int vibrato = 10,
        float randomness = 90,
        bool fadesOut = true
    ) => new ShakeTween<Transform>(t, Scaled, PutScaled, new(strength, 0), vibrato, randomness, fadesOut, seconds).Go();

    public static Tween ColorTo(this IColored thing, Color to, float seconds) =>
        Make(thing, Tint, static (t, v) => t.Color = ToColor(v), TweenColor.ToVector(to), seconds);

    /// <summary>Fades what this component shows: its whole group, where it has one, else its own colour.</summary>
    public static Tween FadeTo(this Component owner, float alpha, float seconds)
    {
        if ((owner as IFaded ?? owner.Get<IFaded>()) is { } group)
            return Make(group, static t => new(t.Alpha), static (t, v) => t.Alpha = v.X, new(alpha), seconds).OwnedBy(owner);
        if ((owner as IColored ?? owner.Get<IColored>()) is { } thing)
            return Make(thing, Tint, static (t, v) => t.Color = t.Color.WithAlpha(v.W), new Vector4(0, 0, 0, alpha), seconds)
                .OwnedBy(owner);
        throw new InvalidOperationException(
            $"\"{owner.GameObject.Path}\" has nothing that fades. Add a CanvasGroup where the object is built."
        );
    }

    public static Tween FillTo(this IFilled gauge, float amount, float seconds) =>
        Make(gauge, static t => new(t.FillAmount), static (t, v) => t.FillAmount = v.X, new(amount), seconds);

    public static Tween SizeTo(this Camera camera, float orthographicSize, float seconds) =>
        Make(camera, static c => new(c.OrthographicSize), static (c, v) => c.OrthographicSize = v.X, new(orthographicSize), seconds);

    // A material belongs to nobody: say OwnedBy(this), or it runs to its end.
    public static Tween ValueTo(this Material material, ShaderProperty property, float to, float seconds) =>
        MaterialTween(material, property, new(to, 0, 0, 0), seconds);

    public static Tween ColorTo(this Material material, ShaderProperty property, Color to, float seconds) =>
        MaterialTween(material, property, TweenColor.ToVector(to), seconds);

    static Tween MaterialTween(Material material, ShaderProperty property, Vector4 to, float seconds) =>
        Make(material, m => m.GetVector(property), (m, v) => m.Set(property, v), to, seconds);

    /// <summary>Any number, from here to there; it ends with its owner.</summary>
    public static Tween TweenValue(this Component owner, float from, float to, float seconds, Action<float> set) =>
        new ValueTween<Component>(owner, _ => new(from), (_, v) => set(v.X), new(to), seconds).Go();

    /// <summary>Any property of a thing.</summary>
    public static Tween TweenTo<T>(this T thing, Func<T, float> get, Action<T, float> set, float to, float seconds)
        where T : class => new ValueTween<T>(thing, t => new(get(t)), (t, v) => set(t, v.X), new(to), seconds).Go();

    /// <summary>Ends the tweens of all that stands on this object.</summary>
    public static void KillTweens(this Component owner, bool isCompleted = false) => Tweens.Kill(owner.GameObject, isCompleted);

    static readonly Func<Transform, Vector4> LocalPlace = static t => new(t.LocalPosition, 0),
        Turned = static t => new(t.LocalAngles, 0),
        Scaled = static t => new(t.LocalScale, 0);
    static readonly Action<Transform, Vector4> PutLocalPlace = static (t, v) => t.LocalPosition = XYZ(v),
        PutTurned = static (t, v) => t.LocalAngles = XYZ(v),
        PutScaled = static (t, v) => t.LocalScale = XYZ(v);
    static readonly Func<RectTransform, Vector4> Anchored = static t => new(t.AnchoredPosition, 0, 0);
    static readonly Func<IColored, Vector4> Tint = static t => TweenColor.ToVector(t.Color);

    static Tween Make<T>(T target, Func<T, Vector4> get, Action<T, Vector4> set, Vector4 to, float seconds)
        where T : class => new ValueTween<T>(target, get, set, to, seconds).Go();

    static Vector3 XYZ(Vector4 v) => new(v.X, v.Y, v.Z);

    static Color ToColor(Vector4 v) => new(v.X, v.Y, v.Z, v.W);
}
