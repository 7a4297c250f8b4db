namespace Orvane.UI;

/// <summary>A picture of a style. It fades in, and is released when it is replaced or destroyed.</summary>
public sealed class StylePicture : Component
{
    const float FADE_SPAN = 0.16f;

    [Inject]
    SpriteLoader spriteLoader = null!;

    public Image image = null!;

    /// <summary>The picture's name in the style's bundle, with a place for the style's id.</summary>
    public string file = "";

    int styleId;

    /// <summary>Whether the load of the picture asked for last has ended.</summary>
    public bool IsLoaded { get; private set; }

    public bool IsAwaited => styleId > 0 && !IsLoaded;

    string Bundle => string.Format(AssetConstant.STYLE_ASSET_BUNDLE, styleId);
    string File => string.Format(file, styleId);

    public static StylePicture Build(string file, float width, float height)
    {
        var image = Images.Empty(width, height);
        var picture = image.GameObject.Add<StylePicture>();
        (picture.image, picture.file) = (image, file);
        return picture;
    }

    /// <summary>Grey while its part of a screen is switched off.</summary>
    public Color Tint
    {
        set => image.Color = value.WithAlpha(image.Color.A);
    }

    public void Show(int id)
    {
        if (id == styleId)
            return;
        Clear();
        styleId = id;
        image.Enabled = true;
        spriteLoader.Set(image, Bundle, File, () =>
        {
            if (styleId != id)
                return;
            IsLoaded = true;
            image.Color = image.Color.WithAlpha(0.5f);
            image.TweenValue(0.5f, 1, FADE_SPAN, alpha => image.Color = image.Color.WithAlpha(alpha)).Unscaled();
        });
    }

    public void Clear()
    {
        if (styleId < 1)
            return;
        spriteLoader.Clear(Bundle, File);
        styleId = 0;
        IsLoaded = false;
        image.Sprite = null;
        image.Enabled = false;
    }

    protected override void OnDestroyed() => Clear();
}
