using System.Numerics;
using System.Runtime.CompilerServices;

namespace Orvane.UI;

/// <summary>The points of a rectangle that a part can be anchored to.</summary>
public enum Pin
{
    BottomLeft,
    Bottom,
    BottomRight,
    Left,
    Center,
    Right,
    TopLeft,
    Top,
    TopRight,
}

/// <summary>Fluent setters for a part's size, anchor and layout options.</summary>
public static class Arrange
{
    public static T Sized<T>(this T part, float width, float height)
        where T : Component
    {
        part.Rect.SizeDelta = new Vector2(width, height);
        return part;
    }

    public static T Wide<T>(this T part, float width)
        where T : Component => part.Sized(width, part.Rect.SizeDelta.Y);

    public static T High<T>(this T part, float height)
        where T : Component => part.Sized(part.Rect.SizeDelta.X, height);

    /// <summary>
    /// Anchors the part to a corner, an edge or the center of its parent. The distances count inwards from that corner or edge;
    /// along an edge and from the center they count right and up.
    /// </summary>
    public static T At<T>(this T part, Pin pin, float x = 0, float y = 0)
        where T : Component
    {
        var (column, row) = ((int)pin % 3, (int)pin / 3);
        return part.At(column / 2f, row / 2f, column == 2 ? -x : x, row == 2 ? -y : y);
    }

    /// <summary>For pictures and stages: anchor and pivot as fractions, (0, 1) being the upper left corner; x counts right, y up.</summary>
    [OverloadResolutionPriority(1)] // A literal 0 also converts to Pin.
    public static T At<T>(this T part, float anchorX, float anchorY, float x = 0, float y = 0)
        where T : Component
    {
        part.Rect.AnchorMin = part.Rect.AnchorMax = part.Rect.Pivot = new Vector2(anchorX, anchorY);
        part.Rect.AnchoredPosition = new Vector2(x, y);
        return part;
    }

    /// <summary>Places the part from the middle of its parent.</summary>
    public static T Moved<T>(this T part, float x, float y)
        where T : Component => part.At(Pin.Center, x, y);

    /// <summary>Stretches the part over its parent, with these margins.</summary>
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

    /// <summary>Sets the padding of the part's layout.</summary>
    public static T Padded<T>(this T part, float sides, float aboveAndBelow)
        where T : Component
    {
        part.Need<LayoutGroup>().Padding = new Border(sides, aboveAndBelow, sides, aboveAndBelow);
        return part;
    }

    /// <summary>Excludes the part from the layout of its row or column.</summary>
    public static T Loose<T>(this T part)
        where T : Component
    {
        part.GameObject.GetOrAdd<LayoutItem>().IsIgnored = true;
        return part;
    }

    /// <summary>Touches pass through the part and what it holds now; through an empty container, also through what it gets later.</summary>
    public static T Untouchable<T>(this T part)
        where T : Component
    {
        bool isEmpty = true;
        foreach (var graphic in part.GameObject.AllInChildren<Graphic>(true))
            graphic.IsTarget = isEmpty = false;
        if (isEmpty)
            part.GameObject.GetOrAdd<CanvasGroup>().TakesTouches = false;
        return part;
    }

    public static T Named<T>(this T part, string name)
        where T : Component
    {
        part.Name = name;
        return part;
    }

    public static Animator Animated(this Component part, AnimatorModel model)
    {
        var animator = part.GameObject.Add<Animator>();
        animator.Model = model;
        return animator;
    }

    /// <summary>The clip is the only state: it plays whenever the part is shown.</summary>
    public static Animator Animated(this Component part, Clip clip, bool isLoop = false) =>
        part.Animated(new AnimatorModel().State(clip.Name, clip, isLoop));

    public static Animator Looping(this Component part, Clip clip) => part.Animated(new AnimatorModel().State("Loop", clip, isLoop: true));

    public static T Tinted<T>(this T graphic, Color color)
        where T : Graphic
    {
        graphic.Color = color;
        return graphic;
    }

    /// <summary>Switches the part off until the screen shows it.</summary>
    public static T Hidden<T>(this T part)
        where T : Component
    {
        part.GameObject.SetActive(false);
        return part;
    }

    public static GameObject Inactive(this Component part) => part.Hidden().GameObject;

    /// <summary>Adds children to the part; the last is drawn in front.</summary>
    public static T With<T>(this T part, params ReadOnlySpan<UiPart> inside)
        where T : Component
    {
        foreach (var one in inside)
            one.Object?.SetParent(part.GameObject, false);
        return part;
    }
}

/// <summary>Builds rows and columns. Row and Column are as high as their content unless they are Growing in a column; both keep their width.</summary>
public static class Stack
{
    public static RowLayout Row(float gap, params ReadOnlySpan<UiPart> things)
    {
        var row = Fill<RowLayout>("Row", things);
        (row.Spacing, row.Alignment) = (gap, TextAlignment.MiddleCenter);
        row.GameObject.Add<SizeFitter>().Height = true;
        return row;
    }

    /// <summary>A row whose parts all have the same width.</summary>
    public static RowLayout Shared(float gap, params ReadOnlySpan<UiPart> things)
    {
        foreach (var thing in things)
            thing.Object?.Rect.Wide(0).Growing();
        return Row(gap, things);
    }

    /// <summary>A row from the left that keeps the size it is given, as when it fills a card. Its parts keep their heights.</summary>
    public static RowLayout Across(float gap, params ReadOnlySpan<UiPart> things)
    {
        var row = Fill<RowLayout>("Row", things);
        (row.Spacing, row.Alignment) = (gap, TextAlignment.MiddleLeft);
        return row;
    }

    /// <summary>Areas side by side, each as high as the row. Give the row its height with High or Growing.</summary>
    public static RowLayout Beside(float gap, params ReadOnlySpan<UiPart> areas)
    {
        var row = Across(gap, areas);
        row.FillsAcross = true;
        return row;
    }

    /// <summary>Empty room that takes what is left of its row or column.</summary>
    public static RectTransform Space() => Free("Space").Sized(0, 0).Growing();

    public static ColumnLayout Column(float gap, params ReadOnlySpan<UiPart> things)
    {
        var column = Fill<ColumnLayout>("Column", things);
        (column.Spacing, column.Alignment, column.FillsAcross) = (gap, TextAlignment.UpperCenter, true);
        column.GameObject.Add<SizeFitter>().Height = true;
        return column;
    }

    /// <summary>A container without a layout: its children anchor themselves, and the last is drawn in front.</summary>
    public static RectTransform Free(string name, params ReadOnlySpan<UiPart> things) => GameObject.Ui(name).Rect.With(things);

    static T Fill<T>(string name, ReadOnlySpan<UiPart> things)
        where T : LayoutGroup, new() => Free(name, things).GameObject.Add<T>();
}
