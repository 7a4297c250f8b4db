using Orvane.Content.Making;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Pictures side by side, for the eye.</summary>
public static class PictureWall
{
    const int Columns = 10, Cell = 180, Caption = 22, Most = 200;

    /// <summary>Draws all pictures whose bundle and name begin so, offered and plain ones.</summary>
    public static int Draw(Tables tables, string beginning, string file)
    {
        var offered = PictureStage.Sheets(tables).ToList();
        var sheets = offered.Concat(PictureStage.Missing(tables, offered).Select(PlainPicture.Of))
            .Where(sheet => $"{sheet.Bundle}/{sheet.Cuts[0].Name}".StartsWith(beginning, StringComparison.OrdinalIgnoreCase)).Take(Most).ToArray();
        if (sheets.Length == 0) return 0;

        using var bitmap = new SKBitmap(Columns * Cell, (sheets.Length + Columns - 1) / Columns * (Cell + Caption));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(new SKColor(0xFF6E5A72));
            var drawn = new SKImage[sheets.Length];
            Parallel.For(0, sheets.Length, i =>
            {
                using var data = SKData.CreateCopy(SheetPress.Press(sheets[i], Guid.NewGuid().ToString(), Workshop.None));
                drawn[i] = SKImage.FromEncodedData(data);
            });
            for (int i = 0; i < sheets.Length; i++)
            {
                float x = i % Columns * Cell, y = i / Columns * (Cell + Caption), scale = Math.Min((Cell - 8f) / drawn[i].Width, (Cell - 8f) / drawn[i].Height);
                float width = drawn[i].Width * scale, height = drawn[i].Height * scale;
                canvas.DrawImage(drawn[i], SKRect.Create(x + (Cell - width) / 2, y + (Cell - height) / 2, width, height), new SKSamplingOptions(SKCubicResampler.Mitchell));
                new Paper(canvas).Write(sheets[i].Cuts[0].Name, x + Cell / 2f, y + Cell + 14, 13, SKColors.White, align: 0.5f, widest: Cell - 6);
                drawn[i].Dispose();
            }
        }
        using var image = SKImage.FromBitmap(bitmap);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.Span);
        return sheets.Length;
    }
}
