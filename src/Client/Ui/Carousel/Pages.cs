using System.Numerics;

namespace Orvane.UI;

/// <summary>Builds carousels: a viewport over pages of one size, arrows at its sides, page dots below.</summary>
public static class Pages
{
    const float DOT = 18,
        BELOW = 34;

    /// <param name="page">The template of one page; the viewport takes its size.</param>
    /// <param name="hasDots">Whether dots count the pages; they have room for a dozen.</param>
    public static T Make<T>(Component page, bool repeat = false, bool hasDots = true)
        where T : HorizontalDraggableScrollRect, new()
    {
        var size = page.Rect.SizeDelta;
        var holder = GameObject.Ui("Carousel");
        holder.Rect.SizeDelta = size + new Vector2(0, BELOW);
        holder.Add<TouchArea>();
        var row = GameObject.Ui("Row", page).Add<RowLayout>();
        var window = GameObject.Ui("Viewport", row);
        window.Rect.Hang(0.5f, 1, 0, 0, size.X, size.Y);
        window.Add<RectMask>();

        var scroll = holder.Add<ScrollRect>();
        (scroll.Horizontal, scroll.Vertical, scroll.Content, scroll.Viewport) = (true, false, row.Rect, window.Rect);
        // Added after the scroll view, so that it receives a drag after the row has moved.
        var carousel = holder.Add<T>();
        carousel.defaultContent = page.GameObject;
        carousel.repeat = repeat;
        carousel.arrowL = Buttons.Small(Skin.ArrowLeft).At(0, 0.5f, -12, BELOW / 2).Named("arrowL");
        carousel.arrowR = Buttons.Small(Skin.ArrowRight).At(1, 0.5f, 12, BELOW / 2).Named("arrowR");
        if (hasDots)
            carousel.pager = Dots().At(0.5f, 0);
        return carousel.With(window, carousel.arrowL, carousel.arrowR, carousel.pager);
    }

    static Pager Dots()
    {
        var row = GameObject.Ui("Pager").Add<RowLayout>();
        (row.Spacing, row.Alignment) = (10, TextAlignment.MiddleCenter);
        row.Sized(360, DOT + 6);
        var group = row.GameObject.Add<ToggleGroup>();
        group.AllowsNone = true;

        var dot = Skin.GaugeFill.Make().Sized(DOT, DOT);
        dot.Color = Theme.Apricot;
        var mark = Skin.GaugeFill.Make().Filling(-2, -2, -2, -2);
        mark.Color = Theme.Crimson;
        var toggle = dot.With(mark).GameObject.Add<Toggle>();
        (toggle.Group, toggle.Mark, toggle.Interactable) = (group, mark.GameObject, false);
        var pager = row.GameObject.Add<Pager>();
        pager.toggle = toggle;
        return pager.With(dot);
    }
}
