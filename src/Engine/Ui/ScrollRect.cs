using System.Numerics;

namespace Engine;

/// <summary>What happens at the ends of scrolled content: it springs back, stops, or goes on.</summary>
public enum ScrollMode
{
    Elastic,
    Clamped,
    Unrestricted,
}

/// <summary>Moves content that is larger than its window. The content stands directly below the window.</summary>
public sealed class ScrollRect : Component, IDragTarget
{
    internal static readonly List<ScrollRect> Live = [];

    const float ELASTIC_SECONDS = 0.08f,
        SLOWEST = 4;

    public RectTransform? Content;

    /// <summary>What the content is seen through; none is the object's own rectangle.</summary>
    public RectTransform? Viewport;

    public bool Horizontal,
        Vertical = true;
    public ScrollMode Mode;
    public bool Inertia = true;

    /// <summary>What is left of the speed after a second of coasting.</summary>
    public float Deceleration = 0.135f;

    public ScrollBar? HorizontalBar,
        VerticalBar;

    /// <summary>Pixels per second.</summary>
    [RuntimeOnly]
    public Vector2 Velocity;

    /// <summary>Told of the new normalised place, after each move.</summary>
    public Action<Vector2>? Moved { get; set; }

    public bool IsDragged { get; private set; }

    Vector2 startContent,
        startPoint,
        before;
    (Vector2 Content, Vector2 Window) sizesBefore;

    RectTransform Window => Viewport ?? Rect;

    /// <summary>From 0 to 1: 1 is the top, and the right end.</summary>
    public Vector2 NormalizedPosition
    {
        get => new(HorizontalPosition, VerticalPosition);
        set => (HorizontalPosition, VerticalPosition) = (value.X, value.Y);
    }

    public float HorizontalPosition
    {
        get => Share(0);
        set => PutShare(0, value);
    }
    public float VerticalPosition
    {
        get => Share(1);
        set => PutShare(1, value);
    }

    public void StopMovement() => Velocity = Vector2.Zero;

    protected internal override void OnEnabled()
    {
        Live.Add(this);
        VerticalBar?.Follow(this, 1);
        HorizontalBar?.Follow(this, 0);
    }

    protected internal override void OnDisabled()
    {
        Live.Remove(this);
        IsDragged = false;
        Velocity = Vector2.Zero;
    }

    void IDragTarget.OnBeginDrag(PointerEvent drag)
    {
        if (Content == null || Window.FromScreen(drag.Position) is not { } point)
            return;
        (IsDragged, Velocity, startPoint, startContent) = (true, Vector2.Zero, point, Content.AnchoredPosition);
    }

    void IDragTarget.OnDrag(PointerEvent drag)
    {
        if (!IsDragged || Content == null || Window.FromScreen(drag.Position) is not { } point)
            return;
        var wanted = startContent + Vector2.Multiply(point - startPoint, Axes);
        var beyond = Beyond(wanted - Content.AnchoredPosition);
        if (Mode == ScrollMode.Clamped)
            wanted += beyond;
        else if (Mode == ScrollMode.Elastic)
            for (int axis = 0; axis < 2; axis++)
                if (beyond[axis] != 0)
                    wanted[axis] += beyond[axis] - Stretched(beyond[axis], Window.Size[axis]);
        Content.AnchoredPosition = wanted;
    }

    void IDragTarget.OnEndDrag(PointerEvent drag) => IsDragged = false;

    Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>The further the content is pulled from its end, the less it follows.</summary>
    static float Stretched(float beyond, float room) =>
        (1 - 1 / (MathF.Abs(beyond) * 0.55f / MathF.Max(1, room) + 1)) * room * MathF.Sign(beyond);

    /// <summary>One frame's coasting and springing back.</summary>
    internal void Advance(float seconds)
    {
        if (Content == null || seconds <= 0)
            return;
        if (IsDragged)
        {
            if (Inertia)
                Velocity = Vector2.Lerp(Velocity, (Content.AnchoredPosition - before) / seconds, MathF.Min(1, seconds * 10));
        }
        else
            Coast(seconds);
        var now = Content.AnchoredPosition;
        // The bars depend on these sizes, too.
        var sizes = (VerticalBar ?? HorizontalBar) == null ? default : (Content.Size, Window.Size);
        if (now == before && sizes == sizesBefore)
            return;
        (before, sizesBefore) = (now, sizes);
        VerticalBar?.Show(this);
        HorizontalBar?.Show(this);
        if (Moved != null)
            Guard.Run(this, () => Moved(NormalizedPosition));
    }

    void Coast(float seconds)
    {
        var beyond = Mode == ScrollMode.Unrestricted ? Vector2.Zero : Beyond(Vector2.Zero);
        if (Velocity == Vector2.Zero && beyond == Vector2.Zero)
            return;
        var place = Content!.AnchoredPosition;
        for (int axis = 0; axis < 2; axis++)
        {
            if (beyond[axis] != 0)
            {
                float rest = Mode == ScrollMode.Elastic ? MathF.Exp(-seconds / ELASTIC_SECONDS) : 0;
                if (MathF.Abs(beyond[axis]) < 0.5f)
                    rest = 0;
                place[axis] += beyond[axis] * (1 - rest);
                Velocity[axis] = 0;
            }
            else if (Inertia && Velocity[axis] != 0)
            {
                Velocity[axis] *= MathF.Pow(Deceleration, seconds);
                if (MathF.Abs(Velocity[axis]) < SLOWEST)
                    Velocity[axis] = 0;
                place[axis] += Velocity[axis] * seconds;
            }
            else
                Velocity[axis] = 0;
        }
        Content.AnchoredPosition = place;
        if (Mode == ScrollMode.Clamped)
            Content.AnchoredPosition += Beyond(Vector2.Zero);
    }

    /// <summary>How far the content would have to move back, after a move, to cover its window again.</summary>
    Vector2 Beyond(Vector2 move)
    {
        var back = Vector2.Zero;
        for (int axis = 0; axis < 2; axis++)
        {
            if (Axes[axis] == 0)
                continue;
            var (near, far) = Edges(axis);
            near += move[axis];
            far += move[axis];
            float room = Window.Size[axis];
            // Content that fits stands at its start: the top, or the left.
            if (far - near <= room)
                back[axis] = axis == 1 ? room - far : -near;
            else if (near > 0)
                back[axis] = -near;
            else if (far < room)
                back[axis] = room - far;
            if (MathF.Abs(back[axis]) < 0.01f)
                back[axis] = 0;
        }
        return back;
    }

    /// <summary>The content's lower and upper edge, counted from the window's lower one.</summary>
    (float Near, float Far) Edges(int axis)
    {
        var (area, window) = (Content!.Area, Window.Area);
        float scale = axis == 0 ? Content.LocalScale.X : Content.LocalScale.Y,
            place = axis == 0 ? Content.LocalPosition.X : Content.LocalPosition.Y;
        float near = place + area.Min[axis] * scale - window.Min[axis];
        return (near, near + area.Size[axis] * scale);
    }

    float Share(int axis)
    {
        if (Content == null)
            return axis;
        var (near, far) = Edges(axis);
        float hidden = far - near - Window.Size[axis];
        return hidden <= 0.01f ? axis : Math.Clamp(-near / hidden, 0, 1);
    }

    void PutShare(int axis, float share)
    {
        if (Content == null)
            return;
        var (near, far) = Edges(axis);
        float hidden = far - near - Window.Size[axis],
            wanted = hidden <= 0 && axis == 1 ? -hidden : -MathF.Max(0, hidden) * share;
        var place = Content.AnchoredPosition;
        place[axis] += wanted - near;
        Content.AnchoredPosition = place;
        Velocity[axis] = 0;
    }

    internal static void AdvanceAll()
    {
        for (int i = 0; i < Live.Count; i++)
            if (!Live[i].IsDoomed)
                Live[i].Advance(Time.UnscaledDelta);
    }
}
