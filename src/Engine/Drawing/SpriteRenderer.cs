/*
 * Works out where a sprite stands and hands it to the batch, whole or nine-sliced. Area gives the
 * rectangle around the pivot in the object's own space; Bounds carries it into the world, and Draw
 * passes it on with the world matrix.
 */
using System.Numerics;

namespace Engine;

/// <summary>Draws a sprite at its object's place.</summary>
public sealed class SpriteRenderer : Renderer, IColored, IPictured
{
    [field: Serialized]
    public Sprite? Sprite { get; set; }

    [field: Serialized]
    public Color Color { get; set; } = Color.White;
    public bool FlipX,
        FlipY;

    /// <summary>Shown only where a sprite mask is.</summary>
    public bool VisibleInsideMask;

    /// <summary>A size in units: a sprite with borders is then sliced, another one stretched. Zero is the sprite's own size.</summary>
    public Vector2 Size;

    Color IColored.Color
    {
        get => Color;
        set => Color = value;
    }
    Sprite? IPictured.Sprite
    {
        get => Sprite;
        set => Sprite = value;
    }

    protected internal override bool IsMasked => VisibleInsideMask;

    /// <summary>The box around the sprite in the world, without depth.</summary>
    public Rect Bounds
    {
        get
        {
            var area = Area;
            var world = Transform.ToWorld;
            Vector2 min = new(float.MaxValue),
                max = new(float.MinValue);
            // Bit 0 of the number picks left or right, the upper half picks the top. All four
            // corners are needed, since a rotation can make any of them the outermost.
            for (int corner = 0; corner < 4; corner++)
            {
                var point = Vector3.Transform(
                    new Vector3((corner & 1) == 0 ? area.X : area.Right, corner < 2 ? area.Y : area.Top, 0),
                    world
                );
                min = Vector2.Min(min, new Vector2(point.X, point.Y));
                max = Vector2.Max(max, new Vector2(point.X, point.Y));
            }
            return Engine.Rect.FromCorners(min, max);
        }
    }

    Rect Area
    {
        get
        {
            if (Sprite is null)
                return default;
            // A size of (2, 1) with the pivot in the middle gives a rectangle from (-1, -0.5) to
            // (1, 0.5).
            return Size == default ? Sprite.Bounds : new Rect(-Sprite.Pivot.X * Size.X, -Sprite.Pivot.Y * Size.Y, Size.X, Size.Y);
        }
    }

    protected internal override void Draw(Batch batch)
    {
        if (Sprite is null || Color.A <= 0)
            return;
        // The scale stands on the left and so acts first, in the object's own space: the sprite
        // mirrors about its pivot, before rotation and position.
        if (FlipX || FlipY)
            Draw(batch, Matrix4x4.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1, 1) * Transform.World);
        else
            Draw(batch, Transform.World);
    }

    void Draw(Batch batch, in Matrix4x4 world)
    {
        // At its own size there is nothing to stretch, so slicing is skipped. Otherwise the last
        // argument turns border pixels into units: 20 pixels at 100 per unit are 0.2.
        if (Size == default || Sprite!.Border.IsEmpty)
            batch.Sprite(Sprite!, world, Area, Color, SharedMaterial);
        else
            batch.Sliced(Sprite, world, Area, Color, SharedMaterial, 1 / Sprite.PixelsPerUnit);
    }
}
