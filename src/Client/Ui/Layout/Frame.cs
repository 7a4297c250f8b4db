using System.Numerics;

namespace Orvane.UI;

/// <summary>Builds dialog windows and panels.</summary>
public static class Frame
{
    /// <summary>
    /// A dialog's whole template: its canvas, its component, and a window that is as high as its content.
    /// <code>
    /// Frame.Dialog&lt;ShopDialog&gt;("購入", d => [d.descriptionText = Label.Body(), Buttons.YesNo(out d.yesButton, out d.noButton)])
    /// </code>
    /// </summary>
    /// <param name="titled">Receives the title's label, for dialogs whose title changes.</param>
    /// <param name="animation">One of <see cref="DialogMotions"/>. Without it the window scales up and down.</param>
    /// <param name="foot">
    /// How far below the middle of the screen the window ends, so that its buttons stand in one place whatever it shows. Without it the
    /// window is centered.
    /// </param>
    public static GameObject Dialog<T>(
        string title,
        Func<T, UiPart[]> content,
        float width = 640,
        Action<T, Text>? titled = null,
        Action<DialogBase>? animation = null,
        float? foot = null
    )
        where T : DialogBase, new()
    {
        var dialog = Root<T>();
        var window = Window(title, content(dialog), width);
        dialog.DialogRect = window.Rect;
        if (foot is { } below)
            (window.Rect.Pivot, window.Rect.AnchoredPosition) = (new Vector2(0.5f, 0), new Vector2(0, -below));
        titled?.Invoke(dialog, window.GameObject.Find("Title")!.Need<Text>());
        (animation ?? DialogMotions.Normal)(dialog);
        return dialog.With(window).GameObject;
    }

    /// <summary>A dialog without a frame that covers the whole screen. Its parts say themselves where they stand.</summary>
    public static GameObject FullDialog<T>(Func<T, UiPart[]> content, Action<DialogBase>? animation = null)
        where T : DialogBase, new()
    {
        var dialog = Root<T>();
        dialog.DialogRect = Stack.Free("Window", content(dialog)).Sized(Canvas.Width, Canvas.Height);
        dialog.DialogRect.GameObject.Add<RectMask>();
        (animation ?? DialogMotions.Normal)(dialog);
        return dialog.With(Bar(1), Bar(-1), dialog.DialogRect).GameObject;
    }

    /// <summary>Covers what a taller screen has above (1) or below (-1) a full dialog.</summary>
    static Image Bar(int side)
    {
        var bar = GameObject.Ui("Bar").Add<Image>().Sized(Canvas.Width, Canvas.Height).At(Pin.Center, 0, side * Canvas.Height);
        (bar.Sprite, bar.Color, bar.IsTarget) = (Sprite.White, Theme.PlumDark, false);
        return bar;
    }

    static T Root<T>()
        where T : DialogBase, new()
    {
        var root = GameObject.Ui(typeof(T).Name);
        root.Layer = Layer.Dialog;
        root.Rect.SizeDelta = new Vector2(Canvas.Width, Canvas.Height);
        root.Add<Canvas>().SortingLayer = SortingLayer.Dialog;
        return root.Add<T>();
    }

    /// <summary>A cream card with a gold rim; the title hangs over its upper edge on a ribbon.</summary>
    public static Image Window(string title, UiPart[] content, float width = 640)
    {
        var window = Skin.Dialog.Make().Named("Window");
        window.Rect.SizeDelta = new Vector2(width, 400);
        var column = window.GameObject.Add<ColumnLayout>();
        column.Padding = new Border(Theme.Inside, Theme.Inside + 12, Theme.Inside, title.Length > 0 ? 84 : Theme.Inside);
        (column.Spacing, column.Alignment, column.FillsAcross) = (Theme.WideGap, TextAlignment.UpperCenter, true);
        window.GameObject.Add<SizeFitter>().Height = true;
        return window.With(Pattern()).With(content).With(title.Length > 0 ? Ribbon(title, width) : null);
    }

    /// <summary>The faint hemp leaf pattern that fills a large card.</summary>
    public static Image Pattern()
    {
        var pattern = Skin.HempPattern.Make(Skin.Veil.Make().Filling()).Loose().Filling(26, 36, 26, 26);
        (pattern.Mode, pattern.IsTarget) = (ImageMode.Tiled, false);
        return pattern;
    }

    static Image Ribbon(string title, float width) =>
        Skin
            .TitleRibbon.Make(Label.Title(title).Filling(86, 14, 86).Named("Title"))
            .Loose()
            .Sized(Math.Max(552, width - 88), 92)
            .At(0.5f, 1, 0, 36);

    /// <summary>A darker card inside a window, for numbers.</summary>
    public static Image Inset(params ReadOnlySpan<UiPart> content) => Card(Skin.Inset, content);

    public static Image Panel(params ReadOnlySpan<UiPart> content) => Card(Skin.Panel, content);

    static Image Card(SkinPiece piece, ReadOnlySpan<UiPart> content)
    {
        var card = piece.Make(content);
        var column = card.GameObject.Add<ColumnLayout>();
        column.Padding = new Border(Theme.WideGap, 14, Theme.WideGap, 14);
        (column.Spacing, column.FillsAcross) = (2, true);
        card.GameObject.Add<SizeFitter>().Height = true;
        return card;
    }

    /// <summary>A small ribbon at the left of its column that names what follows.</summary>
    public static RowLayout Heading(string text) =>
        Stack
            .Across(0, Skin.HeadRibbon.Make(Label.OnDark(text).Centered().Filling(30, 2, 30)).Wide(80 + text.Length * TextSize.Small))
            .High(Skin.HeadRibbon.Height);

    /// <summary>A thin line between two groups.</summary>
    public static Image Divider() => Skin.Divider.Make();
}
