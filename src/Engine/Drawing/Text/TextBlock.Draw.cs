using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

public sealed partial class TextBlock
{
    /// <summary>Larger glyphs are stretched: they would fill the atlas.</summary>
    const int LargestGlyph = 200;

    /// <summary>A glyph's rectangle in the box, and its place in the atlas. The outline of a character has its number, too.</summary>
    readonly record struct Quad(AtlasPage Page, Rect Rect, Rect Uv, int Character, bool IsOutline);

    readonly List<Quad> quads = [];
    (int Version, float Scale, float Outline, int Generation) drawn;

    /// <summary>Draws the text with its box's lower left corner at <paramref name="corner"/>; the tint multiplies all of its colours.</summary>
    public void Draw(Batch batch, in Matrix4x4 world, Vector2 corner, Color tint, Material? material = null)
    {
        Laid();
        var wanted = (version, batch.PixelScale, OutlineWidth, Atlas.Generation);
        if (drawn != wanted)
        {
            lock (Font.Gate)
                MakeQuads(batch.PixelScale);
            drawn = wanted;
        }
        corner = Snap(batch, world, corner);
        uint outline = Vertex.Pack(OutlineColor * tint),
            face = Vertex.Pack(Color * tint);
        int look = -1;
        uint color = face;
        var size = Vector2.Max(Box, Vector2.One);
        foreach (ref readonly var quad in CollectionsMarshal.AsSpan(quads))
        {
            if (quad.Character >= VisibleCharacters)
                continue;
            if (!quad.IsOutline && lookOf[quad.Character] != look)
            {
                look = lookOf[quad.Character];
                color = looks[look].Color is { } own ? Vertex.Pack(own.WithAlpha(own.A * Color.A) * tint) : face;
            }
            var local = new Rect(quad.Rect.X / size.X, quad.Rect.Y / size.Y, quad.Rect.Width / size.X, quad.Rect.Height / size.Y);
            batch.Quad(
                quad.Page,
                material,
                world,
                quad.Rect with
                {
                    X = quad.Rect.X + corner.X,
                    Y = quad.Rect.Y + corner.Y,
                },
                quad.Uv,
                quad.IsOutline ? outline : color,
                local
            );
        }
    }

    void MakeQuads(float pixelScale)
    {
        quads.Clear();
        if (OutlineWidth > 0)
            AddQuads(pixelScale, isOutline: true);
        AddQuads(pixelScale, isOutline: false);
    }

    void AddQuads(float pixelScale, bool isOutline)
    {
        GlyphSheet? sheet = null;
        int look = -1;
        float stretch = 1;
        foreach (var line in lines)
            for (int i = line.First; i < line.End; i++)
            {
                if (lookOf[i] != look)
                {
                    look = lookOf[i];
                    (sheet, stretch) = SheetOf(looks[look], fitted * pixelScale, isOutline ? OutlineWidth * pixelScale : 0);
                }
                var glyph = sheet![runes[i]];
                if (glyph.Page is null)
                    continue;
                // Whole pixels from the corner, where the corner is then put on a whole pixel too.
                var pen = places[i] * pixelScale;
                if (stretch is > 0.99f and < 1.01f)
                    pen = new Vector2(MathF.Round(pen.X), MathF.Round(pen.Y));
                var min = (pen + new Vector2(glyph.Left, glyph.Bottom) * stretch) / pixelScale;
                var size = new Vector2(glyph.Width, glyph.Height) * stretch / pixelScale;
                quads.Add(new Quad(glyph.Page, new Rect(min.X, min.Y, size.X, size.Y), glyph.Uv, i, isOutline));
            }
    }

    /// <summary>The glyphs of a look, and by how much they are stretched.</summary>
    static (GlyphSheet Sheet, float Stretch) SheetOf(TextLook look, float scale, float outline)
    {
        float pixels = look.Size * scale;
        int raster = Math.Clamp((int)MathF.Round(pixels), 4, LargestGlyph);
        float stretch = pixels / raster;
        return (look.Font.Sheet(raster, outline > 0 ? Math.Max(1, (int)MathF.Round(outline / stretch * 2)) : 0), stretch);
    }

    /// <summary>Adds the glyphs that the text will draw and that no text has drawn yet. It needn't be laid out.</summary>
    internal void FindMissingGlyphs(float pixelScale, HashSet<(GlyphSheet Sheet, int Rune)> missing)
    {
        lock (Font.Gate)
        {
            if (isDirty)
                RichText.Read(Text, HasTags, new TextLook(Font, Size, null), runes, lookOf, looks, openTags);
            float scale = (isDirty ? 1 : fitted) * pixelScale;
            for (int i = 0; i < runes.Count; i++)
            {
                if (runes[i] == '\n')
                    continue;
                Add(SheetOf(looks[lookOf[i]], scale, 0).Sheet, runes[i]);
                if (OutlineWidth > 0)
                    Add(SheetOf(looks[lookOf[i]], scale, OutlineWidth * pixelScale).Sheet, runes[i]);
            }
        }

        void Add(GlyphSheet sheet, int rune)
        {
            if (!sheet.Has(rune))
                missing.Add((sheet, rune));
        }
    }

    /// <summary>Upright text at its own size stands on whole pixels of the window, which keeps it sharp.</summary>
    static Vector2 Snap(Batch batch, in Matrix4x4 world, Vector2 corner)
    {
        var transform = world * batch.ViewProjection;
        var half = new Vector2(batch.Viewport.Width, batch.Viewport.Height) / 2;
        var scale = new Vector2(transform.M11, transform.M22) * half;
        if (
            transform.M12 != 0
            || transform.M21 != 0
            || transform.M14 != 0
            || transform.M24 != 0
            || Math.Abs(scale.X - batch.PixelScale) > 0.01f
            || Math.Abs(scale.Y - batch.PixelScale) > 0.01f
        )
            return corner;
        var place = Vector4.Transform(new Vector4(corner, 0, 1), transform);
        var pixel = (new Vector2(place.X, place.Y) / place.W + Vector2.One) * half;
        return corner + (new Vector2(MathF.Round(pixel.X), MathF.Round(pixel.Y)) - pixel) / scale;
    }
}
