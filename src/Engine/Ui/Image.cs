using System.Numerics;

namespace Engine;

/// <summary>How an image fills its rectangle. Normal stretches it; the borders of a nine-slice keep their width.</summary>
public enum ImageMode
{
    Normal,
    Tiled,
    Filled,
}

/// <summary>A sprite in a rectangle; without a sprite, a plain area of its colour.</summary>
public sealed class Image : Graphic, IFilled, IPictured
{
    [field: Serialized]
    public Sprite? Sprite { get; set; }
    public ImageMode Mode;

    /// <summary>Whether the picture keeps its shape and leaves room at two sides instead of being stretched.</summary>
    public bool KeepsShape;

    /// <summary>Whether the picture keeps its shape and reaches beyond two sides instead of being stretched.</summary>
    public bool IsCovering;

    public FillMethod FillMethod;

    /// <summary>How much of a filled image is shown, from 0 to 1.</summary>
    [field: Serialized]
    public float FillAmount { get; set; } = 1;

    /// <summary>Where the filling begins; see Fill.</summary>
    public int FillOrigin;

    public bool FillClockwise = true;

    /// <summary>Gives the rectangle the picture's own size.</summary>
    public void SetNativeSize()
    {
        if (Sprite != null)
            Rect.Size = Sprite.NativeSize;
    }

    protected internal override Vector2 ContentSize => Sprite?.NativeSize ?? Vector2.Zero;

    protected internal override void Draw(Batch batch, Color tint)
    {
        var sprite = Sprite ?? Engine.Sprite.White;
        var area = Rect.Area;
        if (KeepsShape || IsCovering)
            area = InShape(area, sprite.NativeSize);
        switch (Mode)
        {
            case ImageMode.Tiled:
                batch.Tiled(sprite, Rect.ToWorld, area, sprite.NativeSize, tint, Material);
                break;
            case ImageMode.Filled:
                batch.Filled(sprite, Rect.ToWorld, area, new Fill(FillMethod, FillAmount, FillOrigin, FillClockwise), tint, Material);
                break;
            default:
                batch.Sliced(sprite, Rect.ToWorld, WithOverhang(area, sprite), tint, Material, sprite.PixelSize);
                break;
        }
    }

    static Rect WithOverhang(Rect area, Sprite sprite)
    {
        if (sprite.Overhang == 0)
            return area;
        // A nine-slice keeps the width of its shadow; other pictures are scaled as a whole.
        var reach = new Vector2(sprite.Overhang);
        if (sprite.Border.IsEmpty)
            reach *= area.Size / sprite.NativeSize;
        return Engine.Rect.FromCorners(area.Min - reach, area.Max + reach);
    }

    Rect InShape(Rect area, Vector2 shape)
    {
        var scale = area.Size / shape;
        var size = shape * (IsCovering ? MathF.Max(scale.X, scale.Y) : MathF.Min(scale.X, scale.Y));
        var corner = area.Center - size / 2;
        return new Rect(corner.X, corner.Y, size.X, size.Y);
    }
}

/// <summary>A texture, or a part of it, in a rectangle: snapshots and what cameras drew.</summary>
public sealed class RawImage : Graphic
{
    public Texture? Texture;

    /// <summary>The shown part, in shares of the texture; a repeating one may show more than itself.</summary>
    public Rect Part = new(0, 0, 1, 1);

    protected internal override void Draw(Batch batch, Color tint) =>
        batch.Quad(Texture ?? Texture.White, Material, Rect.ToWorld, Rect.Area, Part, tint);
}
