using System.Numerics;

namespace Engine;

/// <summary>Gives the active children of its object their places. Switched off, its values stay readable and nothing moves.</summary>
public abstract class LayoutGroup : Component
{
    /// <summary>Room kept free at the edges.</summary>
    [field: Serialized]
    public Border Padding
    {
        get;
        set => Put(ref field, value);
    }

    /// <summary>Where the children stand when there is more room than they need.</summary>
    [field: Serialized]
    public TextAlignment Alignment
    {
        get;
        set => Put(ref field, value);
    }

    /// <summary>The size that the children need, padding included. Settles them first.</summary>
    internal abstract Vector2 Measure();

    internal abstract void Place();

    protected internal override void OnEnabled()
    {
        Rect.Group = this;
        LayoutQueue.Resized(Rect);
    }

    protected internal override void OnDisabled()
    {
        if (Rect.Group == this)
            Rect.Group = null;
    }

    private protected void Put<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (IsLive)
            LayoutQueue.Resized(Rect);
    }

    private protected static bool TakesPart(Transform child, out RectTransform rect)
    {
        rect = (child as RectTransform)!;
        return rect != null && child.GameObject.ActiveSelf && child.Get<LayoutItem>() is not { IsIgnored: true };
    }

    private protected Vector2 Inner => Rect.SettledSize - new Vector2(Padding.Left + Padding.Right, Padding.Bottom + Padding.Top);

    /// <summary>How much of the free room lies before the content: nothing, half of it, or all.</summary>
    private protected Vector2 Shares => new((int)Alignment % 3 / 2f, (int)Alignment / 3 / 2f);

    /// <summary>Puts a child with its upper left corner so far from the group's own.</summary>
    private protected void PlaceChild(RectTransform child, float left, float top)
    {
        var size = child.SettledSize;
        child.AnchorMin = child.AnchorMax = new Vector2(0, 1);
        child.SizeDelta = size;
        child.AnchoredPosition = new Vector2(left + size.X * child.Pivot.X, -top - size.Y * (1 - child.Pivot.Y));
    }
}

/// <summary>What a child of a layout group wants.</summary>
public sealed class LayoutItem : Component
{
    /// <summary>Its share of the room that is left in a row or column; 0 keeps its size.</summary>
    public float Grow;

    /// <summary>Stays where it is: a frame or badge on the group.</summary>
    public bool IsIgnored;

    [Serialized]
    float ownLength,
        grownLength;

    /// <summary>How long it is before it grows. What it grew to last doesn't count: it may have had fewer neighbours then.</summary>
    internal float OwnLength(int axis)
    {
        float length = Rect.SettledSize[axis];
        return length == grownLength ? ownLength : ownLength = length;
    }

    internal void GrowBy(float more, int axis)
    {
        Rect.PutSize(axis, MathF.Max(0, ownLength + more));
        grownLength = Rect.SettledSize[axis];
    }

    protected internal override void OnEnabled() => LayoutQueue.Resized(Rect);
}

/// <summary>Makes a rectangle as large as its content: its text, picture or laid out children.</summary>
public sealed class SizeFitter : Component
{
    public bool Width,
        Height;

    /// <summary>Room beyond the content.</summary>
    public Vector2 Extra;

    protected internal override void OnEnabled()
    {
        Rect.Fitter = this;
        LayoutQueue.Resized(Rect);
    }

    protected internal override void OnDisabled()
    {
        if (Rect.Fitter == this)
            Rect.Fitter = null;
    }
}
