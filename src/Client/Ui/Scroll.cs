/*
 * Builds a vertical scroll area from four nested pieces: a view that takes touches, a masked
 * window, the column of content inside it and a bar beside it.
 */
using System.Numerics;

namespace Orvane.UI;

/// <summary>Areas that show a part of something longer.</summary>
public static class Scroll
{
    /// <summary>A window of this height over content that grows downwards, with a bar at its right.</summary>
    public static ScrollRect Down(float height, params ReadOnlySpan<UiPart> content)
    {
        var view = GameObject.Ui("Scroll");
        view.Rect.SizeDelta = new Vector2(560, height);
        view.Add<TouchArea>();
        var scroll = view.Add<ScrollRect>();
        var column = Stack.Column(Theme.Gap, content);
        // Both anchors and the pivot on the top edge hold the head of the column in place, so that
        // added height goes downwards; a SizeDelta.X of 0 makes it as wide as the window.
        column.Rect.AnchorMin = new Vector2(0, 1);
        column.Rect.AnchorMax = Vector2.One;
        column.Rect.Pivot = new Vector2(0.5f, 1);
        column.Rect.SizeDelta = Vector2.Zero;
        var window = GameObject.Ui("Viewport", column);
        // The 20 left free hold the bar's 12 and a gap of 8.
        window.Rect.Stretch(right: 20);
        window.Add<RectMask>();
        scroll.Viewport = window.Rect;
        scroll.Content = column.Rect;
        scroll.VerticalBar = Bar();
        return scroll.With(window, scroll.VerticalBar);
    }

    static ScrollBar Bar()
    {
        var track = Skin.ScrollTrack.Make();
        track.Rect.AnchorMin = new Vector2(1, 0);
        track.Rect.AnchorMax = track.Rect.Pivot = Vector2.One;
        track.Rect.SizeDelta = new Vector2(12, 0);
        var knob = Skin.ScrollKnob.Make().Filling();
        var bar = track.GameObject.Add<ScrollBar>();
        bar.Knob = knob.Rect;
        return bar.With(knob);
    }
}
