using System.Text;
using Orvane.Content.Making;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>
/// Turns sheets into picture files. A sheet's strokes are first only written down; when the same strokes were drawn
/// before, that picture is taken.
/// </summary>
public sealed class SheetPress(Workshop workshop)
{
    const int Quality = 92;

    /// <summary>The picture file, and the key of everything that makes it what it is.</summary>
    public (Hash128 Key, byte[] File) Press(Sheet sheet)
    {
        using var recorder = new SKPictureRecorder();
        var area = SKRect.Create(sheet.Width, sheet.Height);
        sheet.Draw(recorder.BeginRecording(area));
        using var strokes = recorder.EndRecording();
        using var written = strokes.Serialize();
        byte[] frame = Encoding.UTF8.GetBytes($"{sheet.Width} {sheet.Height} {sheet.IsExact} {Quality}");
        var key = Hash128.Of([.. frame, .. Encoding.UTF8.GetBytes(Hash128.Of(written.Span).ToString())]);
        return (key, workshop.Get(key, () => Draw(sheet, strokes)));
    }

    static byte[] Draw(Sheet sheet, SKPicture strokes)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(sheet.Width, sheet.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Transparent);
            canvas.DrawPicture(strokes);
        }
        if (IsEmpty(bitmap)) throw new InvalidOperationException($"The picture {sheet.Bundle}/{sheet.Cuts[0].Name} came out empty.");
        using var image = SKImage.FromBitmap(bitmap);
        using var file = sheet.IsExact ? image.Encode(SKEncodedImageFormat.Png, 100) : image.Encode(SKEncodedImageFormat.Webp, Quality);
        return file.ToArray();
    }

    static bool IsEmpty(SKBitmap bitmap)
    {
        var bytes = bitmap.GetPixelSpan();
        for (int alpha = 3; alpha < bytes.Length; alpha += 4)
            if (bytes[alpha] != 0) return false;
        return true;
    }
}
