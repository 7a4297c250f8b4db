using System.Text;
using Orvane.Content.Making;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Turns sheets into picture files.</summary>
static class SheetPress
{
    const int Quality = 92;

    /// <param name="key">Of everything that the drawing depends on; a sheet drawn under it before is taken as it was.</param>
    public static byte[] Press(Sheet sheet, string key, Workshop workshop)
    {
        string frame =
            $"{key} {sheet.Bundle} {sheet.Width} {sheet.Height} {sheet.IsExact} {Quality} {string.Join(' ', sheet.Cuts.Select(cut => cut.Name))}";
        return workshop.Get(Hash128.Of(Encoding.UTF8.GetBytes(frame)), () => Draw(sheet));
    }

    static byte[] Draw(Sheet sheet)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(sheet.Width, sheet.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            sheet.Draw(canvas);
        }
        if (IsEmpty(bitmap))
            throw new InvalidOperationException($"The picture {sheet.Bundle}/{sheet.Cuts[0].Name} came out empty.");
        // Fibres would smear where a nine-slice is stretched, and falsify what is read as numbers.
        if (!sheet.IsExact && !sheet.IsTexture && sheet.Cuts.All(cut => cut.Border == default))
            Grain.Press(bitmap);
        using var image = SKImage.FromBitmap(bitmap);
        using var file = sheet.IsExact ? image.Encode(SKEncodedImageFormat.Png, 100) : image.Encode(SKEncodedImageFormat.Webp, Quality);
        return file.ToArray();
    }

    static bool IsEmpty(SKBitmap bitmap)
    {
        var bytes = bitmap.GetPixelSpan();
        for (int alpha = 3; alpha < bytes.Length; alpha += 4)
            if (bytes[alpha] != 0)
                return false;
        return true;
    }
}
