using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Lays dots, and shows palette numbers in their colours, as the game's shader does.</summary>
static class DotColors
{
    /// <summary>The dots row by row, each as hard-edged as it is.</summary>
    public static void Lay(SKCanvas canvas, SKColor[] dots, int width, SKRect area)
    {
        // All at once: set one by one, each dot makes and drops a canvas of its own under a lock of all threads.
        using var bitmap = new SKBitmap(width, dots.Length / width, SKColorType.Rgba8888, SKAlphaType.Premul) { Pixels = dots };
        using var image = SKImage.FromBitmap(bitmap);
        canvas.DrawImage(image, area, SKSamplingOptions.Default);
    }

    /// <summary>The palette that the sheet's numbers stand for, if it has one. Moods share that of the figure's other frames.</summary>
    public static Sheet? PaletteOf(Sheet sheet, IEnumerable<Sheet> all)
    {
        string bundle = sheet.Bundle.EndsWith(AssetConstant.MOODS_ASSET_BUNDLE_SUFFIX)
            ? sheet.Bundle[..^AssetConstant.MOODS_ASSET_BUNDLE_SUFFIX.Length]
            : sheet.Bundle;
        return !sheet.IsExact || IsPalette(sheet) ? null : all.FirstOrDefault(other => other.Bundle == bundle && IsPalette(other));
    }

    public static SKImage Show(SKImage numbers, SKImage palette)
    {
        using SKBitmap dots = SKBitmap.FromImage(numbers),
            colors = SKBitmap.FromImage(palette);
        var shown = colors.Pixels;
        dots.Pixels = [.. dots.Pixels.Select(dot => dot.Alpha != 0 ? shown[dot.Red] : dot)];
        return SKImage.FromBitmap(dots);
    }

    static bool IsPalette(Sheet sheet) => sheet.Cuts is [{ Name: "base_clut" }];
}
