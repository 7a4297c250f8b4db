using System.Numerics;

namespace Engine;

/// <summary>
/// The place of a UI object: a rectangle hung to its parent's. Anchors are shares of the parent's rectangle, y upwards;
/// Size is what the rectangle is larger than the stretch between its anchors.
/// </summary>
public sealed class RectTransform : Transform
{
    [Serialized]
    Vector2 anchorMin = new(0.5f),
        anchorMax = new(0.5f),
        pivot = new(0.5f);

    [Serialized]
    Vector2 anchoredPosition,
        sizeDelta = new(100);

    [Serialized]
    float depth;

    Vector2 size;
    bool isSizeStale = true,
        isPlaceStale = true;

    // What lays the rectangle out, while it is live, and where that stands.
    internal LayoutGroup? Group;
    internal SizeFitter? Fitter;
    internal bool IsLayoutDue,
        IsBeingLaidOut;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => PutSize(ref anchorMin, value);
    }
    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => PutSize(ref anchorMax, value);
    }
    public Vector2 Pivot
    {
        get => pivot;
        set => PutSize(ref pivot, value);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get
        {
            LayoutQueue.Run();
            return anchoredPosition;
        }
        set => PutPlace(ref anchoredPosition, value);
    }

    /// <summary>The size beyond the stretch between the anchors; with anchors in one point, the size itself.</summary>
    public Vector2 SizeDelta
    {
        get
        {
            LayoutQueue.Run();
            return sizeDelta;
        }
        set => PutSize(ref sizeDelta, value);
    }

    /// <summary>The distances from the anchors to the lower left and upper right corners.</summary>
    public Vector2 OffsetMin
    {
        get => AnchoredPosition - SizeDelta * pivot;
        set
        {
            var far = OffsetMax;
            SizeDelta = far - value;
            AnchoredPosition = value + sizeDelta * pivot;
        }
    }

    public Vector2 OffsetMax
    {
        get => AnchoredPosition + SizeDelta * (Vector2.One - pivot);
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
            LayoutQueue.Run();
            Settle();
            return new Rect(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);
        }
    }

    public Vector2 Size
    {
        get
        {
            LayoutQueue.Run();
            Settle();
            return size;
        }
        set => SizeDelta = value - (anchorMax - anchorMin) * ParentSize;
    }

    public float Width
    {
        get => Size.X;
        set => Size = new Vector2(value, Size.Y);
    }
    public float Height
    {
        get => Size.Y;
        set => Size = new Vector2(Size.X, value);
    }

    /// <summary>The size as it stands, while the layout is at work.</summary>
    internal Vector2 SettledSize
    {
        get
        {
            Settle();
            return size;
        }
    }

    Vector2 ParentSize => Parent is RectTransform above ? above.SettledSize : Vector2.Zero;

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
                PlaceChanged();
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

    void PutPlace(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        PlaceChanged();
    }

    void PutSize(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;
        field = value;
        SizeChanged();
    }

    /// <summary>Gives one side a size: 0 the width, 1 the height.</summary>
    internal void PutSize(int axis, float value)
    {
        var wanted = sizeDelta;
        wanted[axis] = value - (anchorMax - anchorMin)[axis] * ParentSize[axis];
        PutSize(ref sizeDelta, wanted);
    }

    /// <summary>The point between the anchors that the pivot hangs from, in the parent's space.</summary>
    Vector2 AnchorPoint()
    {
        if (Parent is not RectTransform above)
            return Vector2.Zero;
        var share = anchorMin + (anchorMax - anchorMin) * pivot;
        return above.SettledSize * (share - above.pivot);
    }

    void Settle()
    {
        if (isSizeStale)
        {
            isSizeStale = false;
            size = (anchorMax - anchorMin) * ParentSize + sizeDelta;
        }
        if (isPlaceStale)
        {
            isPlaceStale = false;
            PutLocal(new Vector3(AnchorPoint() + anchoredPosition, depth));
        }
    }

    void PlaceChanged()
    {
        isPlaceStale = true;
        Moved();
    }

    /// <summary>Children that hang between two anchors change their size with it, the others at most their place.</summary>
    void SizeChanged()
    {
        if (!isSizeStale)
        {
            isSizeStale = true;
            foreach (var child in Children)
                if (child is RectTransform rect)
                {
                    if (rect.anchorMin != rect.anchorMax)
                        rect.SizeChanged();
                    else
                        rect.PlaceChanged();
                }
            LayoutQueue.Resized(this);
        }
        PlaceChanged();
    }

    protected override void ParentChanged() => SizeChanged();

    protected internal override void ChildrenChanged()
    {
        LayoutQueue.Regrouped(this);
        Canvas.ContentChanged();
    }

    protected internal override void OnEnabled() => (Parent as RectTransform)?.ChildrenChanged();

    protected internal override void OnDisabled() => (Parent as RectTransform)?.ChildrenChanged();
}
