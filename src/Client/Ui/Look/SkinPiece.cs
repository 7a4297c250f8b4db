using System.Numerics;

namespace Orvane.UI;

/// <summary>
/// One sprite of the UI. Sizes are in pixels of the 720 x 1280 screen and exclude the shadow: the texture is
/// larger by Bleed on each side, and has DENSITY pixels for each of the screen's.
/// </summary>
/// <param name="Path">The resource path, without extension.</param>
/// <param name="Edge">The nine-slice borders: left, bottom, right, top. All 0 for a sprite that is never resized.</param>
/// <param name="Shows">A description of the sprite for the content generator.</param>
public sealed record SkinPiece(string Path, int Width, int Height, Edges Edge, int Bleed, string Shows)
{
    public const int DENSITY = 2;

    /// <summary>Weak, so that the pieces of one screen are released with that screen.</summary>
    readonly WeakReference<Sprite?> cached = new(null);

    public int PictureWidth => (Width + 2 * Bleed) * DENSITY;
    public int PictureHeight => (Height + 2 * Bleed) * DENSITY;
    public bool IsSliced => Edge != default;

    /// <summary>The nine-slice's borders in pixels of the picture.</summary>
    public Edges PictureEdge =>
        IsSliced
            ? new(
                (Edge.Left + Bleed) * DENSITY,
                (Edge.Bottom + Bleed) * DENSITY,
                (Edge.Right + Bleed) * DENSITY,
                (Edge.Top + Bleed) * DENSITY
            )
            : default;

    /// <summary>The cache key of the generated picture.</summary>
    public override string ToString() => $"{Path} {Width} x {Height} {Edge} {Bleed} {Shows}";

    public Sprite Sprite
    {
        get
        {
            if (!cached.TryGetTarget(out var sprite))
                cached.SetTarget(sprite = Cut(Resources.Load<Sprite>(Path) ?? PlainPaper.Draw(this)));
            return sprite;
        }
    }

    /// <summary>The sprite with this piece's borders and density, whatever its file says.</summary>
    Sprite Cut(Sprite picture)
    {
        var edge = PictureEdge;
        return new Sprite(Path, picture.Texture, picture.Rect)
        {
            Border = new Border(edge.Left, edge.Bottom, edge.Right, edge.Top),
            PixelsPerUnit = Sprite.DefaultPixelsPerUnit * DENSITY,
            Overhang = Bleed,
        };
    }

    /// <summary>An image of the piece at its own size, with these children.</summary>
    public Image Make(params ReadOnlySpan<UiPart> inside)
    {
        var image = Stack.Free(Path[(Path.LastIndexOf('/') + 1)..], inside).GameObject.Add<Image>();
        image.Sprite = Sprite;
        image.Rect.SizeDelta = new Vector2(Width, Height);
        return image;
    }
}

public readonly record struct Edges(int Left, int Bottom, int Right, int Top);
