using System.Numerics;

namespace Orvane.UI;

/// <summary>Says where a part stands, in the line that makes it.</summary>
public static class Arrange
{
    public static T Sized<T>(this T part, float width, float height)
        where T : Component
    {
        part.Rect.SizeDelta = new Vector2(width, height);
        return part;
    }

    /// <summary>Hangs the part with a point of its own to the same point of what it stands in: (0, 1) is the upper left corner.</summary>
    public static T At<T>(this T part, float anchorX, float anchorY, float x = 0, float y = 0)
        where T : Component
    {
        part.Rect.AnchorMin = part.Rect.AnchorMax = part.Rect.Pivot = new Vector2(anchorX, anchorY);
        part.Rect.AnchoredPosition = new Vector2(x, y);
        return part;
    }

    /// <summary>Fills what it stands in, but for the edges.</summary>
    public static T Filling<T>(this T part, float left = 0, float bottom = 0, float right = 0, float top = 0)
        where T : Component
    {
        part.Rect.Stretch(left, bottom, right, top);
        return part;
    }

    /// <summary>Takes the room that is left in its row or column.</summary>
    public static T Growing<T>(this T part, float share = 1)
        where T : Component
    {
        part.GameObject.GetOrAdd<LayoutItem>().Grow = share;
        return part;
    }

    /// <summary>Stands outside the order of its row or column.</summary>
    public static T Loose<T>(this T part)
        where T : Component
    {
        part.GameObject.GetOrAdd<LayoutItem>().IsIgnored = true;
        return part;
    }

    public static T Named<T>(this T part, string name)
        where T : Component
    {
        part.Name = name;
        return part;
    }

    /// <summary>Puts things into the part, the last in front.</summary>
    public static T With<T>(this T part, params ReadOnlySpan<UiPart> inside)
        where T : Component
    {
        foreach (var one in inside)
            one.Object?.SetParent(part.GameObject, false);
        return part;
    }
}

/// <summary>Things side by side or below each other. Both are as large as what they hold; a row keeps a width that it is given.</summary>
public static class Stack
{
    public static RowLayout Row(float gap, params ReadOnlySpan<UiPart> things)
    {
        var row = Fill<RowLayout>("Row", things);
        (row.Spacing, row.Alignment) = (gap, TextAlignment.MiddleCenter);
        row.GameObject.Add<SizeFitter>().Height = true;
        return row;
    }

    public static ColumnLayout Column(float gap, params ReadOnlySpan<UiPart> things)
    {
        var column = Fill<ColumnLayout>("Column", things);
        (column.Spacing, column.Alignment, column.FillsAcross) = (gap, TextAlignment.UpperCenter, true);
        column.GameObject.Add<SizeFitter>().Height = true;
        return column;
    }

    /// <summary>Things that each say themselves where they stand, the last in front.</summary>
    public static RectTransform Free(string name, params ReadOnlySpan<UiPart> things) => GameObject.Ui(name).Rect.With(things);

    static T Fill<T>(string name, ReadOnlySpan<UiPart> things)
        where T : LayoutGroup, new() => Free(name, things).GameObject.Add<T>();
}
