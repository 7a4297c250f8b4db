namespace Orvane.UI;

/// <summary>Builds the images that many templates need.</summary>
public static class Images
{
    /// <summary>Fills the parent. On a taller screen the picture is enlarged, not stretched.</summary>
    public static Image Covering(this Image image)
    {
        image.IsCovering = true;
        return image.Filling();
    }

    /// <summary>An image whose sprite is set later. It takes no touches.</summary>
    public static Image Empty(float width, float height) => GameObject.Ui("Picture").Add<Image>().Sized(width, height).Untouchable();

    /// <summary>The same, square, for sprites that keep their shape.</summary>
    public static Image EmptyIcon(float size)
    {
        var icon = Empty(size, size).Named("Icon");
        icon.KeepsShape = true;
        return icon;
    }

    /// <summary>An area of one colour.</summary>
    public static Image Plain(string name, Color color) => GameObject.Ui(name).Add<Image>().Tinted(color);

    public static Image Icon(SkinPiece icon, float size = 38) => icon.Make().Sized(size, size);

    /// <summary>An icon on a seal before turning rays: the head of a dialog with good news.</summary>
    public static RectTransform Emblem(SkinPiece icon) => Emblem(icon, out _);

    public static RectTransform Emblem(SkinPiece icon, out Image picture)
    {
        var rays = Icon(Skin.Rays, 230).At(Pin.Center).Tinted(Theme.Gold);
        rays.Looping(new Clip("Turn").Turn("", (0, 0), (6, -45)));
        return Stack.Free("Emblem", rays, Skin.RankSeal.Make(picture = Icon(icon, 80)).Sized(120, 120)).High(140).Untouchable();
    }
}
