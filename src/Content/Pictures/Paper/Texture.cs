using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>The feel of the materials: the fibres of paper, the facets and the sheen of foil.</summary>
static class Texture
{
    /// <summary>Fine light and dark fibres on nothing, to be laid over a colour.</summary>
    public static readonly SKShader Fibres = MakeFibres();

    static readonly SKShader facets = MakeFacets();

    static readonly (SKColor[] Gold, SKColor[] Silver, SKColor[] Copper) sheens = (
        Colors("#FFF3B8 #F2C350 #B9761E #FFE48A #E2A63A #9C5C18 #F8D36B"),
        Colors("#FFFFFF #C9D3E6 #8793B4 #F6F9FF #B4C0DA #75809F #E2E9F6"),
        Colors("#FFDDBE #E59A63 #9C4F33 #FBC08F #CC7A4A #7E3B2C #EDAA78"));

    static readonly float[] bands = [0, 0.18f, 0.36f, 0.5f, 0.66f, 0.84f, 1];

    public static SKShader Of(Foil foil, SKRect area)
    {
        var sheen = foil switch { Foil.Gold => sheens.Gold, Foil.Silver => sheens.Silver, _ => sheens.Copper };
        float length = Math.Max(60, Math.Max(area.Width, area.Height));
        using var shine = SKShader.CreateLinearGradient(new SKPoint(area.Left, area.Top),
            new SKPoint(area.Left + length * 0.8f, area.Top + length), sheen, bands, SKShaderTileMode.Mirror);
        return SKShader.CreateBlend(SKBlendMode.Overlay, shine, facets);
    }

    static SKShader MakeFibres()
    {
        const int size = 512;
        var chance = new Chance(7);
        using var bitmap = new SKBitmap(size, size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(bitmap))
        using (var pen = new SKPaint { IsAntialias = true, Style = SKPaintStyle.Stroke })
        {
            canvas.Clear(new SKColor(128, 128, 128));
            for (int i = 0; i < 5200; i++)
            {
                float x = chance.Between(0, size), y = chance.Between(0, size), angle = chance.Between(0, MathF.Tau), length = chance.Between(2, 12);
                pen.StrokeWidth = chance.Between(0.4f, 1.4f);
                pen.Color = (chance.Is(0.5f) ? SKColors.White : SKColors.Black).WithAlpha((byte)chance.Between(5, 20));
                canvas.DrawLine(x, y, x + length * MathF.Cos(angle), y + length * MathF.Sin(angle), pen);
            }
        }
        var pixels = bitmap.GetPixelSpan();
        for (int i = 0; i < pixels.Length; i += 4)
        {
            int tone = pixels[i] + (int)chance.Between(-7, 7) - 128;
            pixels[i] = pixels[i + 1] = pixels[i + 2] = (byte)Math.Clamp(tone, 0, 255);
            pixels[i + 3] = (byte)Math.Min(255, Math.Abs(tone));
        }
        using var image = SKImage.FromBitmap(bitmap);
        return Packed(image).ToShader(SKShaderTileMode.Repeat, SKShaderTileMode.Repeat);
    }

    static SKShader MakeFacets()
    {
        const int size = 256;
        var chance = new Chance(99);
        using var surface = SKSurface.Create(new SKImageInfo(size, size));
        surface.Canvas.Clear(new SKColor(128, 128, 128));
        using var fill = new SKPaint { IsAntialias = true };
        for (int i = 0; i < 420; i++)
        {
            float x = chance.Between(0, size), y = chance.Between(0, size), reach = chance.Between(5, 20);
            using var facet = Shape.Corners(x, y, x + chance.Between(-reach, reach), y + chance.Between(-reach, reach), x + chance.Between(-reach, reach), y + chance.Between(-reach, reach));
            fill.Color = (chance.Is(0.5f) ? SKColors.White : SKColors.Black).WithAlpha((byte)chance.Between(10, 46));
            surface.Canvas.DrawPath(facet, fill);
        }
        using var image = surface.Snapshot();
        return Packed(image).ToShader(SKShaderTileMode.Mirror, SKShaderTileMode.Mirror);
    }

    /// <summary>An image that carries its file: whoever writes a drawing down need not pack it again.</summary>
    static SKImage Packed(SKImage image)
    {
        using var file = image.Encode(SKEncodedImageFormat.Png, 100);
        return SKImage.FromEncodedData(file);
    }

    static SKColor[] Colors(string hexes) => [.. hexes.Split(' ').Select(SKColor.Parse)];
}
