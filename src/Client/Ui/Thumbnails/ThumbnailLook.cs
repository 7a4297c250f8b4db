using System.Numerics;

namespace Orvane.UI;

/// <summary>The building blocks of thumbnail templates. Square ones are laid out at 128 pixels and scaled as a whole.</summary>
static class ThumbnailLook
{
    const float SIZE = 128;

    /// <summary>How far the rarity's letter rises above the picture. A grid that clips its cells leaves this much room above them.</summary>
    public const float Headroom = 8;

    /// <summary>The thumbnail's root: it takes the touches, its children don't.</summary>
    public static T Root<T>(float width, float height, params ReadOnlySpan<UiPart> parts)
        where T : ThumbnailBase, new()
    {
        var root = GameObject.Ui(typeof(T).Name).Add<TouchArea>().Sized(width, height);
        root.GameObject.Add<StandardButton>();
        foreach (var part in parts)
            part.Object!.Transform.Untouchable();
        return root.GameObject.Add<T>().With(parts);
    }

    /// <summary>A picture on its background in a frame, with marks on it.</summary>
    public static RectTransform Square(float size, out Image background, out Image icon, out Image frame, params ReadOnlySpan<UiPart> marks)
    {
        // The frame is wide enough to hide the picture's square corners: a mask for each thumbnail would cost far more.
        background = Skin.GroundC.Make().Filling(5, 5, 5, 5).Named("Ground");
        icon = GameObject.Ui("Icon").Add<Image>().Filling(5, 5, 5, 5);
        frame = Skin.ThumbnailC.Make().Filling().Named("Frame");
        return Face(size, background, icon, frame).With(marks);
    }

    /// <summary>A picture without background and frame.</summary>
    public static RectTransform Plain(float size, out Image icon, params ReadOnlySpan<UiPart> marks) =>
        Face(size, icon = GameObject.Ui("Icon").Add<Image>().Filling()).With(marks);

    static RectTransform Face(float size, params ReadOnlySpan<UiPart> layers)
    {
        var face = Stack.Free("Face", layers).Sized(SIZE, SIZE);
        face.LocalScale = new Vector3(size / SIZE, size / SIZE, 1);
        return face;
    }

    /// <summary>The letter of the rarity on the upper left corner. All marks keep to the corners: the picture stays free.</summary>
    public static Image Rarity() => Mark("Rarity", 40).At(Pin.TopLeft, -2, -Headroom);

    /// <summary>The kind of weapon, above the strip that lists put on the lower edge.</summary>
    public static Image WeaponType() => Mark("WeaponType", 30).At(Pin.BottomLeft, -1, 9);

    /// <summary>Opposite the kind of weapon.</summary>
    public static Image Evolution() => Mark("Evolution", 32).At(Pin.BottomRight, 0, 9);

    /// <summary>A star on its dark empty slot.</summary>
    public static Image Star(float size, out Image star)
    {
        var place = Skin.StarEmpty.Make(star = Skin.Star.Make().Filling()).Sized(size, size);
        place.Color = Theme.InkFaded;
        return place;
    }

    public static Image Mark(string name, float size) => Images.EmptyIcon(size).Named(name);

    /// <summary>A container of the thumbnail's whole width, centered vertically.</summary>
    public static RectTransform Across(float height)
    {
        var place = Stack.Free("Across");
        (place.AnchorMin, place.AnchorMax, place.SizeDelta) = (new Vector2(0, 0.5f), new Vector2(1, 0.5f), new Vector2(0, height));
        return place;
    }

    public static void Show(this Image mark, bool isShown, Sprite? sprite)
    {
        mark.Sprite = sprite;
        mark.GameObject.SetActive(isShown && sprite != null);
    }

    /// <summary>Light outlined text, readable on any picture.</summary>
    public static Text Words(float size, TextAlignment alignment = TextAlignment.MiddleCenter, string text = "") =>
        Label.Of(Theme.OnPicture with { Size = size }, text, alignment);

    /// <summary>How many there are, at the lower edge of a thumbnail that shows no count itself.</summary>
    public static void AddCount(ThumbnailBase thumbnail, int count) =>
        thumbnail.With(Words(27, TextAlignment.MiddleRight, $"x{count.Grouped()}").Sized(110, 32).At(Pin.Bottom, 0, 5).Named("Count"));
}
