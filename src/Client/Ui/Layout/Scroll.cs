using System.Numerics;

namespace Orvane.UI;

/// <summary>Builds scroll views.</summary>
public static class Scroll
{
    const float BAR = 12,
        BESIDE_BAR = 20;

    /// <summary>A viewport of this height over content that grows downwards, with a scroll bar at its right where that is needed.</summary>
    public static ScrollRect Down(float height, params ReadOnlySpan<UiPart> content)
    {
        var scroll = Down(560, height, Stack.Column(Theme.Gap, content).Rect);
        scroll.VerticalBar!.Room = BESIDE_BAR;
        return scroll;
    }

    /// <summary>A virtualized list whose rows the screen adds, each as wide as the list.</summary>
    public static ScrollView List(float width, float height, float gap = Theme.Gap)
    {
        var column = GameObject.Ui("Content").Add<ColumnLayout>();
        (column.Spacing, column.FillsAcross) = (gap, true);
        return Filled<ScrollView>(Down(width, height, column.Rect));
    }

    /// <summary>A virtualized grid without a background. For a pane, see ListSheet.</summary>
    public static GridScrollView Grid(float width, float height, Vector2 cell, float gap = Theme.Gap)
    {
        var layout = GameObject.Ui("Content").Add<GridLayout>();
        (layout.CellSize, layout.Spacing) = (cell, new Vector2(gap));
        return Filled<GridScrollView>(Down(width, height, layout.Rect));
    }

    static T Filled<T>(ScrollRect scroll)
        where T : CellList, new()
    {
        var list = scroll.GameObject.Add<T>();
        (list.scrollRect, list.content) = (scroll, scroll.Content!.GameObject);
        return list;
    }

    /// <summary>A vertical scroll view over content of any layout.</summary>
    public static ScrollRect Down(float width, float height, RectTransform content)
    {
        var view = GameObject.Ui("Scroll");
        view.Rect.SizeDelta = new Vector2(width, height);
        view.Add<TouchArea>();
        var scroll = view.Add<ScrollRect>();
        content.AnchorMin = new Vector2(0, 1);
        content.AnchorMax = Vector2.One;
        content.Pivot = new Vector2(0.5f, 1);
        content.SizeDelta = Vector2.Zero;
        var window = GameObject.Ui("Viewport", content.GameObject);
        window.Rect.Stretch(right: BESIDE_BAR);
        window.Add<RectMask>();
        scroll.Viewport = window.Rect;
        scroll.Content = content;
        scroll.VerticalBar = Bar();
        return scroll.With(window, scroll.VerticalBar);
    }

    static ScrollBar Bar()
    {
        var track = Skin.ScrollTrack.Make();
        track.Rect.AnchorMin = new Vector2(1, 0);
        track.Rect.AnchorMax = track.Rect.Pivot = Vector2.One;
        track.Rect.SizeDelta = new Vector2(BAR, 0);
        var knob = Skin.ScrollKnob.Make().Filling();
        var bar = track.GameObject.Add<ScrollBar>();
        bar.Knob = knob.Rect;
        return bar.With(knob);
    }
}
