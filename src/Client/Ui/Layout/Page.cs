namespace Orvane.UI;

/// <summary>The column of a full screen: it fills the room that header and footer leave. Built by <see cref="Screens.Page"/>.</summary>
public static class Page
{
    /// <summary>The width of the column.</summary>
    public const float WIDTH = Canvas.Width - 2 * SIDE;

    const float SIDE = 8;

    /// <summary>How much higher the column is on a tall screen.</summary>
    public static float ExtraHeight =>
        MathF.Max(0, ResolutionUtil.CanvasHeight - Canvas.Height - SafeAreaCanvas.GetOffSetBottom() + SafeAreaCanvas.GetOffSetTop());

    /// <summary>Loose parts are anchored to the whole screen, behind header and footer too.</summary>
    internal static ColumnLayout Build(Header.Mode header, Footer.Mode footer, UiPart[] content)
    {
        bool hasFoot = Array.Exists(content, part => part.Object?.Get<Foot>() != null);
        var page = Stack.Free("Page", content).Filling().GameObject.Add<ColumnLayout>();
        page.Padding = new Border(
            SIDE,
            Below(footer, hasFoot) + SafeAreaCanvas.GetOffSetBottom(),
            SIDE,
            Above(header) - SafeAreaCanvas.GetOffSetTop()
        );
        page.Spacing = Theme.Gap;
        page.Alignment = TextAlignment.UpperCenter;
        page.FillsAcross = true;
        return page;
    }

    static float Above(Header.Mode header) =>
        header switch
        {
            Header.Mode.Full => 168,
            Header.Mode.Resource => 120,
            Header.Mode.Title => 84,
            _ => Theme.Gap,
        };

    static float Below(Footer.Mode footer, bool hasFoot) =>
        footer switch
        {
            Footer.Mode.Up or Footer.Mode.Home => 148,
            Footer.Mode.Down when !hasFoot => Theme.Gap + Foot.HEIGHT + Theme.Gap,
            _ => Theme.Gap,
        };
}

/// <summary>The last row of a page: the buttons for the whole screen, between the back button and the footer's handle.</summary>
public sealed class Foot : Component
{
    public const float HEIGHT = 86;

    const float BESIDE_BACK_BUTTON = 96;

    /// <summary>One button keeps its width; several share the row, and keep their share while another is hidden.</summary>
    public static Foot Of(params ReadOnlySpan<UiPart> buttons)
    {
        var row = Stack.Free("Foot", buttons).High(HEIGHT).GameObject.Add<RowLayout>();
        row.Padding = new Border(BESIDE_BACK_BUTTON, 0, BESIDE_BACK_BUTTON, 0);
        row.Spacing = Theme.Gap;
        row.Alignment = TextAlignment.MiddleCenter;
        if (buttons.Length > 1)
            foreach (var button in buttons)
                button.Object!.Rect.Wide((Page.WIDTH - 2 * BESIDE_BACK_BUTTON + Theme.Gap) / buttons.Length - Theme.Gap);
        return row.GameObject.Add<Foot>();
    }
}
