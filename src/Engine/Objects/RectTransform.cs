using System.Numerics;

namespace Engine;

/// <summary>
/// The place of a UI object: a rectangle hung to its parent's. Anchors are shares of the parent's rectangle, y upwards;
/// Size is what the rectangle is larger than the stretch between its anchors.
/// </summary>
public sealed class RectTransform : Transform
{
    [Serialized] Vector2 anchorMin = new(0.5f), anchorMax = new(0.5f), pivot = new(0.5f);
    [Serialized] Vector2 anchoredPosition, sizeDelta = new(100);
    [Serialized] float depth;

    Vector2 size;
    bool isRectStale = true;

    /// <summary>Lays out what waits for it before a rectangle is read; set by the layout.</summary>
    internal static Action<RectTransform>? BeforeRead;

    /// <summary>Told when a rectangle's size has changed or its children have.</summary>
    internal static Action<RectTransform>? Resized;

    public Vector2 AnchorMin { get => anchorMin; set => Put(ref anchorMin, value); }
    public Vector2 AnchorMax { get => anchorMax; set => Put(ref anchorMax, value); }
    public Vector2 Pivot { get => pivot; set => Put(ref pivot, value); }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition { get => anchoredPosition; set => Put(ref anchoredPosition, value); }

    /// <summary>The size beyond the stretch between the anchors; with anchors in one point, the size itself.</summary>
    public Vector2 SizeDelta { get => sizeDelta; set => Put(ref sizeDelta, value); }

    /// <summary>The distances from the anchors to the lower left and upper right corners.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set
        {
            var far = OffsetMax;
            SizeDelta = far - value;
            AnchoredPosition = value + sizeDelta * pivot;
        }
    }

    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set
        {
            var near = OffsetMin;
            SizeDelta = value - near;
            AnchoredPosition = near + sizeDelta * pivot;
        }
    }

    /// <summary>The rectangle in the object's own space: its pivot is the origin.</summary>
    public Rect Area
    {
        get
        {
            BeforeRead?.Invoke(this);
            Settle();
            return new Rect(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);
        }
    }

    public Vector2 Size
    {
        get
        {
            BeforeRead?.Invoke(this);
            Settle();
            return size;
        }
        set => SizeDelta = value - (anchorMax - anchorMin) * ParentSize;
    }

    public float Width { get => Size.X; set => Size = new Vector2(value, Settled.Y); }
    public float Height { get => Size.Y; set => Size = new Vector2(Settled.X, value); }

    Vector2 Settled
    {
        get
        {
            Settle();
            return size;
        }
    }

    Vector2 ParentSize => Parent is RectTransform above ? above.Settled : Vector2.Zero;

    public override Vector3 LocalPosition
    {
        get
        {
            Settle();
            return base.LocalPosition;
        }
        set
        {
            var anchor = AnchorPoint();
            if (depth != value.Z)
            {
                depth = value.Z;
                Stale();
            }
            AnchoredPosition = new Vector2(value.X, value.Y) - anchor;
        }
    }

    /// <summary>Fills the parent, but for the given edges.</summary>
    public RectTransform Stretch(float left = 0, float bottom = 0, float right = 0, float top = 0)
    {
        AnchorMin = Vector2.Zero;
        AnchorMax = Vector2.One;
        OffsetMin = new Vector2(left, bottom);
        OffsetMax = new Vector2(-right, -top);
        return this;
    }

    /// <summary>Hangs the rectangle with the same point of both to the parent: (0, 1) is the upper left corner.</summary>
    public RectTransform Hang(float anchorX, float anchorY, float x, float y, float width, float height)
    {
        AnchorMin = AnchorMax = Pivot = new Vector2(anchorX, anchorY);
        AnchoredPosition = new Vector2(x, y);
        SizeDelta = new Vector2(width, height);
        return this;
    }

    void Put(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        Stale();
    }

    /// <summary>The point between the anchors that the pivot hangs from, in the parent's space.</summary>
    Vector2 AnchorPoint()
    {
        if (Parent is not RectTransform above)
            return Vector2.Zero;
        var share = anchorMin + (anchorMax - anchorMin) * pivot;
        return above.Settled * (share - above.pivot);
    }

    void Settle()
    {
        if (!isRectStale)
            return;
        isRectStale = false;
        size = (anchorMax - anchorMin) * ParentSize + sizeDelta;
        PutLocal(new Vector3(AnchorPoint() + anchoredPosition, depth));
    }

    void Stale()
    {
        if (!isRectStale)
        {
            isRectStale = true;
            foreach (var child in Children)
                (child as RectTransform)?.Stale();
            Resized?.Invoke(this);
        }
        Moved();
    }

    protected override void ParentChanged() => Stale();
    protected internal override void ChildrenChanged() => Resized?.Invoke(this);
}
