using System.Numerics;

namespace Engine;

/// <summary>Puts children one behind the other; see RowLayout and ColumnLayout.</summary>
public abstract class LineLayout : LayoutGroup
{
    /// <summary>Between two children; below 0 they overlap.</summary>
    [field: Serialized]
    public float Spacing
    {
        get;
        set => Put(ref field, value);
    }

    /// <summary>Whether each child is stretched across the line.</summary>
    [field: Serialized]
    public bool FillsAcross
    {
        get;
        set => Put(ref field, value);
    }

    /// <summary>0 along x, 1 along y.</summary>
    private protected abstract int Axis { get; }

    internal override Vector2 Measure()
    {
        int across = 1 - Axis,
            count = 0;
        float length = 0,
            breadth = 0;
        foreach (var child in Transform.Children)
        {
            if (!TakesPart(child, out var rect))
                continue;
            if (FillsAcross)
                rect.PutSize(across, Inner[across]);
            LayoutQueue.Settle(rect);
            length += rect.SettledSize[Axis];
            breadth = MathF.Max(breadth, rect.SettledSize[across]);
            count++;
        }
        length += Spacing * Math.Max(0, count - 1);
        return (Axis == 0 ? new Vector2(length, breadth) : new Vector2(breadth, length)) + Rect.SettledSize - Inner;
    }

    internal override void Place()
    {
        int across = 1 - Axis;
        float length = -Spacing,
            shares = 0;
        foreach (var child in Transform.Children)
            if (TakesPart(child, out var rect))
            {
                var growing = Growing(rect);
                length += (growing?.OwnLength(Axis) ?? rect.SettledSize[Axis]) + Spacing;
                shares += growing?.Grow ?? 0;
            }
        float free = Inner[Axis] - length;
        if (shares > 0)
        {
            foreach (var child in Transform.Children)
                if (TakesPart(child, out var rect) && Growing(rect) is { } item)
                {
                    item.GrowBy(free * item.Grow / shares, Axis);
                    LayoutQueue.Settle(rect);
                }
            free = 0;
        }
        float at = free * Shares[Axis];
        foreach (var child in Transform.Children)
        {
            if (!TakesPart(child, out var rect))
                continue;
            float aside = (Inner[across] - rect.SettledSize[across]) * Shares[across];
            PlaceChild(rect, Padding.Left + (Axis == 0 ? at : aside), Padding.Top + (Axis == 0 ? aside : at));
            at += rect.SettledSize[Axis] + Spacing;
        }
    }

    static LayoutItem? Growing(RectTransform rect) => rect.Get<LayoutItem>() is { Grow: > 0 } item ? item : null;
}

/// <summary>Children side by side, from the left.</summary>
public sealed class RowLayout : LineLayout
{
    private protected override int Axis => 0;
}

/// <summary>Children below each other, from the top.</summary>
public sealed class ColumnLayout : LineLayout
{
    private protected override int Axis => 1;
}
