using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Shows palette numbers in their colours, as the game's shader does.</summary>
static class DotColors
{
    /// <summary>The palette of the same bundle, if the sheet has one.</summary>
    public static Sheet? PaletteOf(Sheet sheet, IEnumerable<Sheet> all) => !sheet.IsExact || IsPalette(sheet) ? null : all.FirstOrDefault(other => other.Bundle == sheet.Bundle && IsPalette(other));

    public static SKImage Show(SKImage numbers, SKImage palette)
    {
        using SKBitmap dots = SKBitmap.FromImage(numbers), colors = SKBitmap.FromImage(palette);
        for (int y = 0; y < dots.Height; y++)
        {
            for (int x = 0; x < dots.Width; x++)
            {
                var dot = dots.GetPixel(x, y);
                if (dot.Alpha != 0)
                    dots.SetPixel(x, y, colors.GetPixel(dot.Red % colors.Width, dot.Red / colors.Width));
            }
        }
        return SKImage.FromBitmap(dots);
    }

    static bool IsPalette(Sheet sheet) => sheet.Cuts is [{ Name: "base_clut" }];
}
