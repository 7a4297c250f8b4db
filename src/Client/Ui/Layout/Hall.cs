namespace Orvane.UI;

/// <summary>
/// The parts of a feature's first screen: a painted room, and a menu of large buttons at the bottom.
/// <code>
/// Screens.Page&lt;SmithTopPane&gt;(p =>
/// [
///     Hall.Scenery("Smith/Forge"),
///     Stack.Space(),
///     p.navigatorController = NavigatorController.Build(NavigatorType.Smith),
///     Hall.Menu(p.sellButton = Hall.Button(Skin.Aurum, "売却", "装備を売る"), ...),
/// ])
/// </code>
/// </summary>
public static class Hall
{
    /// <summary>The size of a scenery picture. Screens of 720 x 1280 show its middle, taller ones more.</summary>
    public const int SCENERY_WIDTH = 720,
        SCENERY_HEIGHT = 1560;

    const float BUTTON_HEIGHT = 132;

    /// <summary>A built-in picture behind everything that follows it in the page.</summary>
    public static Image Scenery(string resourcePath) =>
        Picture(resourcePath).Named("Scenery").Loose().Sized(SCENERY_WIDTH, SCENERY_HEIGHT).At(Pin.Center);

    /// <summary>A built-in picture at its own size. It takes no touches.</summary>
    public static Image Picture(string resourcePath)
    {
        var picture = GameObject.Ui("Picture").Add<Image>();
        picture.Sprite = Resources.Load<Sprite>(resourcePath);
        picture.Enabled = picture.Sprite != null;
        picture.IsTarget = false;
        return picture.Sized(picture.Sprite?.Rect.Width ?? 0, picture.Sprite?.Rect.Height ?? 0);
    }

    /// <summary>Two buttons a row. Of an odd number, the first has a row of its own.</summary>
    public static ColumnLayout Menu(params ReadOnlySpan<UiPart> buttons)
    {
        var menu = Stack.Column(Theme.Gap).Padded(Theme.Gap, 0).Named("Menu");
        for (int end = 2 - buttons.Length % 2; end <= buttons.Length; end += 2)
            menu.With(Stack.Shared(Theme.Gap, buttons[Math.Max(0, end - 2)..end]));
        return menu;
    }

    /// <summary>A large button: an icon on a medal, a title, and a line that says what is done there.</summary>
    public static StandardButton Button(SkinPiece icon, string title, string remark)
    {
        var words = Stack.Column(0, Label.Of(Theme.Name with { Size = TextSize.Heading }, title), Label.Small(remark));
        var content = Stack.Across(Theme.Gap, Skin.RankSeal.Make(icon.Make().Sized(52, 52)), words.Growing()).Filling(20, 8, 18);
        return Buttons.Make(Skin.PlainButton, Skin.PlainButtonPressed, Skin.DisabledButton, 5, content).High(BUTTON_HEIGHT).Named(title);
    }
}
