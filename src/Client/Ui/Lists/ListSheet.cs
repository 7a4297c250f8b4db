using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// A scrolling list on its sheet of paper. It is as wide as its column; give it a height with Growing or High.
/// <code>
/// p.gridScrollView = ListSheet.Grid(Cells.Labeled, "陣形がありません").Growing()     // template
/// gridScrollView.Show(formations, formation => cells.Formation(formation));      // prepare
/// </code>
/// </summary>
public static class ListSheet
{
    const string NOTHING = "該当するものはありません";

    /// <summary>Room around the cells for their selection frames and tags.</summary>
    const float MARGIN = 14;

    /// <summary>As many cells side by side as fit.</summary>
    /// <param name="emptyText">Shown while there are no cells.</param>
    public static GridScrollView Grid(Vector2 cell, string emptyText = NOTHING) => Build(cell, new Vector2(2, Theme.Gap), 0, emptyText);

    /// <summary>Rows of one height, each as wide as the list.</summary>
    public static GridScrollView Rows(float height, string emptyText = NOTHING) =>
        Build(new Vector2(GridScrollView.FULL_WIDTH, height), new Vector2(0, Theme.NarrowGap), MARGIN, emptyText);

    static GridScrollView Build(Vector2 cell, Vector2 spacing, float side, string emptyText)
    {
        var layout = GameObject.Ui("Content").Add<GridLayout>();
        layout.CellSize = cell;
        layout.Spacing = spacing;
        layout.Padding = new Border(side, MARGIN, side, MARGIN);
        var list = Skin.Panel.Make().Sized(Page.WIDTH, 400).Named("List").GameObject.Add<GridScrollView>();
        list.content = layout.GameObject;
        list.scrollRect = Scroll.Down(0, 0, layout.Rect).Filling(6, 8, 4, 8);
        list.scrollRect.VerticalBar!.Rect.SizeDelta -= new Vector2(0, 2 * MARGIN);
        list.scrollRect.VerticalBar.Rect.AnchoredPosition = new Vector2(-2, -MARGIN);
        list.scrollRect.Viewport!.Stretch(right: MARGIN);
        list.emptyMessage = EmptyMessage(list.emptyText = emptyText);
        list.emptyMessage.SetActive(false);
        return list.With(Frame.Pattern(), list.scrollRect, list.emptyMessage);
    }

    /// <summary>A remark below a faint emblem, in the middle of its parent.</summary>
    static GameObject EmptyMessage(string text)
    {
        var rays = Skin.Rays.Make().Sized(220, 220).At(Pin.Center);
        var star = Skin.Star.Make().Sized(72, 72).At(Pin.Center);
        (rays.Color, rays.IsTarget) = (Theme.Gold.WithAlpha(0.3f), false);
        (star.Color, star.IsTarget) = (Color.White.WithAlpha(0.7f), false);
        var remark = Label.Of(Theme.Body, text).Wrapping().Centered();
        return Stack
            .Free("Empty", Stack.Free("Emblem", rays, star).At(Pin.Center, 0, 36), remark.Filling(Theme.WideGap, 0, Theme.WideGap, 110))
            .Filling()
            .GameObject;
    }
}
