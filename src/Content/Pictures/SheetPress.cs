using System.Text;
using Orvane.Content.Making;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Turns sheets into picture files.</summary>
static class SheetPress
{
    const int Quality = 92;

    /// <summary>What makes a file of recorded strokes. Everything else that a picture depends on shows in its strokes.</summary>
    static readonly string press =
        Sources.KeyOf("Pictures/SheetPress.cs", "Pictures/Paper/Grain.cs", "Pictures/Paper/Chance.cs")
        + typeof(SKCanvas).Module.ModuleVersionId;

    /// <summary>Records what a sheet draws, which is quick, and paints it only when the workshop has no file of the same strokes.</summary>
    public static byte[] Press(Sheet sheet, Workshop workshop)
    {
        using var recorder = new SKPictureRecorder();
        sheet.Draw(recorder.BeginRecording(SKRect.Create(sheet.Width, sheet.Height)));
        using var drawing = recorder.EndRecording();
        using var strokes = drawing.Serialize();
        string key = $"{press} {Hash128.Of(strokes.Span)} {sheet.Width} {sheet.Height} {sheet.IsExact} {IsGrained(sheet)}";
        return workshop.Get(Hash128.Of(Encoding.UTF8.GetBytes(key)), () => Paint(sheet, drawing));
    }

    /// <summary>Fibres would smear where a nine-slice is stretched, and falsify what is read as numbers.</summary>
    static bool IsGrained(Sheet sheet) => !sheet.IsExact && !sheet.IsTexture && sheet.Cuts.All(cut => cut.Border == default);

    static byte[] Paint(Sheet sheet, SKPicture drawing)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(sheet.Width, sheet.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.DrawPicture(drawing);
        }
        if (IsEmpty(bitmap))
            throw new InvalidOperationException($"The picture {sheet.Bundle}/{sheet.Cuts[0].Name} came out empty.");
        if (IsGrained(sheet))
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
