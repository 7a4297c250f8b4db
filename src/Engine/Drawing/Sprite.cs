using System.Numerics;

namespace Engine;

/// <summary>Widths of the four edges of a nine-slice, in the sprite's pixels.</summary>
public readonly record struct Border(float Left, float Bottom, float Right, float Top)
{
    public Border(float all)
        : this(all, all, all, all) { }

    public bool IsEmpty => Left == 0 && Bottom == 0 && Right == 0 && Top == 0;
}

/// <summary>A named rectangle of a texture. Its rectangle counts from the texture's lower left corner.</summary>
public sealed class Sprite : Asset
{
    public const float DefaultPixelsPerUnit = 100;

    /// <summary>For plain areas of colour.</summary>
    public static Sprite White { get; } = new("white", Texture.White);

    public Texture Texture { get; }
    public Rect Rect { get; }
    public Border Border { get; init; }

    /// <summary>The point that stands at the object's place: (0, 0) lower left, (1, 1) upper right.</summary>
    public Vector2 Pivot { get; init; } = new(0.5f, 0.5f);

    public float PixelsPerUnit { get; init; } = DefaultPixelsPerUnit;

    public Sprite(string name, Texture texture)
        : this(name, texture, new Rect(0, 0, texture.Width, texture.Height)) { }

    public Sprite(string name, Texture texture, Rect rect)
    {
        (Name, Texture, Rect) = (name, texture, rect);
        Uv = new Rect(rect.X / texture.Width, rect.Y / texture.Height, rect.Width / texture.Width, rect.Height / texture.Height);
    }

    /// <summary>How far a shadow or glow reaches beyond the rectangle that an image fills, in pixels of the screen.</summary>
    public float Overhang { get; init; }

    /// <summary>The size on a canvas, in pixels of the 720 x 1280 screen.</summary>
    public Vector2 NativeSize => Rect.Size * PixelSize - new Vector2(2 * Overhang);

    /// <summary>Pixels of the screen to one of the picture: pictures made for sharp displays have more of them.</summary>
    internal float PixelSize => DefaultPixelsPerUnit / PixelsPerUnit;

    /// <summary>The place in the world's units, around the pivot.</summary>
    public Rect Bounds
    {
        get
        {
            var size = Rect.Size / PixelsPerUnit;
            return new Rect(-Pivot.X * size.X, -Pivot.Y * size.Y, size.X, size.Y);
        }
    }

    /// <summary>The rectangle as parts of the texture, from its lower left corner.</summary>
    internal Rect Uv { get; }

    /// <summary>What to draw from: the texture itself, or the atlas when nothing but the plain material looks at it.</summary>
    internal (Texture Texture, Rect Uv) For(Material? material)
    {
        if (material is not null && material != Material.Default || !Texture.IsShared(out var page, out var area))
            return (Texture, Uv);
        return (page, new Rect(area.X + Uv.X * area.Width, area.Y + Uv.Y * area.Height, Uv.Width * area.Width, Uv.Height * area.Height));
    }

    public override string ToString() => Name;
}
