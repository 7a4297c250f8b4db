using System.Numerics;

namespace Engine;

public enum TweenStyle
{
    Once,
    Loop,
    PingPong,
}

/// <summary>
/// A movement that is set up in a template and runs while the component is on. It starts anew with Restart; one that runs
/// once switches itself off at its end.
/// </summary>
public abstract class TweenComponent : Component, IFrameStep
{
    public float Seconds = 1,
        Delay;
    public Ease Ease = Ease.Linear;

    /// <summary>Bends the eased way; it may overshoot where the moved value can.</summary>
    public Curve? Curve;
    public TweenStyle Style;
    public bool IsUnscaled;

    /// <summary>Whether start and end count from where the object stands when it starts.</summary>
    public bool IsFromRelative,
        IsToRelative;

    /// <summary>At the end of a movement that runs once.</summary>
    [RuntimeOnly]
    public Action? Finished;

    Vector4 start,
        end;
    float elapsed;
    bool hasBegun;

    protected abstract Vector4 First { get; }
    protected abstract Vector4 Last { get; }
    protected abstract Vector4 Present { get; set; }

    /// <summary>Whether a curve may carry the value past its ends.</summary>
    protected virtual bool Overshoots => false;

    /// <summary>Goes on from where it stands, or begins.</summary>
    public void Play() => Enabled = true;

    public void Restart()
    {
        hasBegun = false;
        Enabled = true;
        if (IsLive)
            Begin();
    }

    void Begin()
    {
        if (hasBegun)
            return;
        hasBegun = true;
        elapsed = 0;
        start = IsFromRelative ? Present + First : First;
        end = IsToRelative ? Present + Last : Last;
    }

    protected internal override void OnEnabled()
    {
        FrameSteps.Motion.Add(this);
        Begin();
    }

    void IFrameStep.Step()
    {
        elapsed += IsUnscaled ? Time.UnscaledDelta : Time.Delta;
        float time = elapsed - Delay;
        if (time < 0)
            return;
        float p = Seconds > 0.001f ? time / Seconds : 1;
        bool isOver = time >= Seconds - 0.001f && Style == TweenStyle.Once;
        p =
            isOver ? 1
            : Style == TweenStyle.Loop ? p % 1
            : Style == TweenStyle.PingPong ? 1 - MathF.Abs(p % 2 - 1)
            : MathF.Min(p, 1);
        float v = Ease.At(p);
        if (Curve != null)
            v = Curve.At(v);
        Write(start, end, Overshoots ? v : Math.Clamp(v, 0, 1));
        if (!isOver)
            return;
        hasBegun = false;
        Enabled = false;
        if (Finished != null)
            Guard.Run(this, Finished);
    }

    protected virtual void Write(Vector4 from, Vector4 to, float v) => Present = from + (to - from) * v;
}

/// <summary>Which axes a tween component writes; the others stay free for others.</summary>
[Flags]
public enum Axes
{
    X = 1,
    Y = 2,
    Z = 4,
    XY = 3,
    XYZ = 7,
}

/// <summary>Moves its object, in a straight line or a jump.</summary>
public sealed class TweenAxisPos : TweenComponent
{
    public Vector3 __from,
        __to;
    public Axes Axes = Axes.XYZ;
    public bool IsJump;
    public float JumpHeight = 1;
    public Curve JumpCurve = Curve.Hop;

    protected override Vector4 First => new(__from, 0);
    protected override Vector4 Last => new(__to, 0);
    protected override bool Overshoots => true;

    protected override Vector4 Present
    {
        get => new(Transform.LocalPosition, 0);
        set => Transform.LocalPosition = TweenAxisScale.Pick(Axes, Transform.LocalPosition, value);
    }

    protected override void Write(Vector4 from, Vector4 to, float v)
    {
        var place = from + (to - from) * v;
        if (IsJump && Axes is Axes.Y or Axes.XY)
            place.Y += JumpHeight * JumpCurve.At(Math.Clamp(v, 0, 1));
        Present = place;
    }
}

public sealed class TweenAxisScale : TweenComponent
{
    public Vector3 From = Vector3.One,
        To = Vector3.One;
    public Axes Axes = Axes.XYZ;

    protected override Vector4 First => new(From, 0);
    protected override Vector4 Last => new(To, 0);

    protected override Vector4 Present
    {
        get => new(Transform.LocalScale, 0);
        set => Transform.LocalScale = Pick(Axes, Transform.LocalScale, value);
    }

    internal static Vector3 Pick(Axes axes, Vector3 old, Vector4 value) =>
        new((axes & Axes.X) != 0 ? value.X : old.X, (axes & Axes.Y) != 0 ? value.Y : old.Y, (axes & Axes.Z) != 0 ? value.Z : old.Z);
}

/// <summary>Turns its object through the angles between, in degrees.</summary>
public sealed class TweenRotate : TweenComponent
{
    public Vector3 From,
        To;

    protected override Vector4 First => new(From, 0);
    protected override Vector4 Last => new(To, 0);

    protected override Vector4 Present
    {
        get => new(Transform.LocalAngles, 0);
        set => Transform.LocalAngles = new Vector3(value.X, value.Y, value.Z);
    }
}

/// <summary>Fades its object: the whole group, where it has one.</summary>
public sealed class TweenAlpha : TweenComponent
{
    public float From,
        To = 1;

    protected override Vector4 First => new(From);
    protected override Vector4 Last => new(To);

    protected override Vector4 Present
    {
        get => new(Get<IFaded>()?.Alpha ?? Get<IColored>()?.Color.A ?? 1);
        set
        {
            if (Get<IFaded>() is { } group)
                group.Alpha = value.X;
            else if (Get<IColored>() is { } thing)
                thing.Color = thing.Color.WithAlpha(value.X);
        }
    }
}

public sealed class TweenColor : TweenComponent
{
    public Color From = Color.White,
        To = Color.White;

    protected override Vector4 First => ToVector(From);
    protected override Vector4 Last => ToVector(To);

    protected override Vector4 Present
    {
        get => ToVector(Get<IColored>()?.Color ?? Color.White);
        set
        {
            if (Get<IColored>() is { } thing)
                thing.Color = new Color(value.X, value.Y, value.Z, value.W);
        }
    }

    internal static Vector4 ToVector(Color color) => new(color.R, color.G, color.B, color.A);
}

/// <summary>Lights up its object, or the material that it is given.</summary>
public sealed class TweenEmissiveColor : TweenComponent
{
    static readonly ShaderProperty emissive = "_EmissiveColor";

    public Color From = Color.Black,
        To = Color.Black;

    [RuntimeOnly]
    public Material? Material;

    protected override Vector4 First => TweenColor.ToVector(From);
    protected override Vector4 Last => TweenColor.ToVector(To);

    protected override Vector4 Present
    {
        get => Target?.GetVector(emissive) ?? default;
        set => Target?.Set(emissive, value);
    }

    Material? Target => Material ?? Get<Renderer>()?.Material;
}
