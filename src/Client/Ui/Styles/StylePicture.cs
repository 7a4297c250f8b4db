namespace Orvane.UI;

/// <summary>A picture of a style. It comes up softly, and is given back when another takes its place or its screen goes.</summary>
public sealed class StylePicture : Component
{
    const float FADE_SPAN = 0.16f;

    [Inject]
    SpriteLoader spriteLoader = null!;

    public Image image = null!;

    /// <summary>The picture's name in the style's bundle, with a place for the style's id.</summary>
    public string file = "";

    int styleId;

    string Bundle => string.Format(AssetConstant.STYLE_ASSET_BUNDLE, styleId);
    string File => string.Format(file, styleId);

    public static StylePicture Build(string file, float width, float height)
    {
        var image = GameObject.Ui("Picture").Add<Image>().Sized(width, height);
        image.IsTarget = false;
        var picture = image.GameObject.Add<StylePicture>();
        (picture.image, picture.file) = (image, file);
        return picture;
    }

    public void Show(int id)
    {
        if (id == styleId)
            return;
        Clear();
        styleId = id;
        spriteLoader.Set(image, Bundle, File, () =>
        {
            if (styleId != id)
                return;
            image.Color = Color.White.WithAlpha(0.5f);
            image.ColorTo(Color.White, FADE_SPAN);
        });
    }

    public void Clear()
    {
        if (styleId < 1)
            return;
        spriteLoader.Clear(Bundle, File);
        styleId = 0;
    }

    protected override void OnDestroyed() => Clear();
}
