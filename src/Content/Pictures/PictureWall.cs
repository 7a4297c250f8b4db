/*
 * Draws a contact sheet: all pictures whose path matches a pattern, fitted into cells of one size
 * with their names below, saved as one PNG. Draw collects the makers' sheets and the plain ones,
 * presses the matching sheets side by side, colours the indexed ones through their palettes and
 * then paints cell by cell. It writes nothing into bundles.
 */
using System.IO.Enumeration;
using Orvane.Content.Making;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Pictures side by side, for the eye.</summary>
public static class PictureWall
{
    /// <summary>
    /// Most limits the sheets, not the pictures; one sheet may bring many cuts.
    /// </summary>
    const int Width = 1800,
        Caption = 18,
        Most = 400;

    /// <summary>Draws all pictures whose bundle and name begin so, offered and plain ones; "*" stands for anything.</summary>
    /// <param name="cell">Into how many pixels each is fitted: the size at which the game shows it tells most.</param>
    public static int Draw(Tables tables, string beginning, string file, int cell = 180)
    {
        // Kept as a list because it is read three times: for the sheets, for what is missing and
        // for the palettes.
        var offered = PictureStage.Sheets(tables).ToList();
        var shown = offered
            .Concat(PictureStage.Missing(tables, offered).Select(PlainPicture.Of))
            .Select(sheet =>
                (
                    Sheet: sheet,
                    Cuts: sheet
                        .Cuts.Where(cut => FileSystemName.MatchesSimpleExpression(beginning + "*", $"{sheet.Bundle}/{cut.Name}"))
                        .ToList()
                )
            )
            .Where(sheet => sheet.Cuts.Count > 0)
            .Take(Most)
            .ToArray();
        // A cell has to be between 1 and Width, or there is no column to divide by. The usual 180
        // gives 10 columns.
        int count = shown.Sum(sheet => sheet.Cuts.Count),
            columns = Width / cell;
        // Without a match no file is written.
        if (count == 0)
            return 0;

        // Rows are rounded up: 21 pictures in 10 columns make (21 + 9) / 10 = 3 rows of 198
        // pixels.
        using var bitmap = new SKBitmap(Width, (count + columns - 1) / columns * (cell + Caption));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(new SKColor(0xFF6E5A72));
            var drawn = new SKImage[shown.Length];
            // Each round writes only its own slot, so no lock is needed. The canvas is touched
            // afterwards, by one thread.
            Parallel.For(0, shown.Length, i =>
            {
                drawn[i] = Press(shown[i].Sheet);
                if (DotColors.PaletteOf(shown[i].Sheet, offered) is not { } palette)
                    return;
                using SKImage numbers = drawn[i],
                    colors = Press(palette);
                drawn[i] = DotColors.Show(numbers, colors);
            });
            int place = 0;
            for (int i = 0; i < shown.Length; i++)
            {
                foreach (var cut in shown[i].Cuts)
                {
                    // Fills the cells from left to right, then down. The scale leaves 2 pixels on
                    // each side and also enlarges small pictures.
                    float x = place % columns * cell,
                        y = place / columns * (cell + Caption),
                        scale = Math.Min((cell - 4f) / cut.Area.Width, (cell - 4f) / cut.Area.Height);
                    var area = SKRect.Create(
                        x + (cell - cut.Area.Width * scale) / 2,
                        y + (cell - cut.Area.Height * scale) / 2,
                        cut.Area.Width * scale,
                        cut.Area.Height * scale
                    );
                    canvas.DrawImage(
                        drawn[i],
                        cut.Area,
                        area,
                        shown[i].Sheet.IsExact ? SKSamplingOptions.Default : new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
                    );
                    new Paper(canvas).Write(cut.Name, x + cell / 2f, y + cell + 12, 12, SKColors.White, align: 0.5f, widest: cell - 6);
                    place++;
                }
                // Released sheet by sheet, once its last cut is painted.
                drawn[i].Dispose();
            }
        }
        using var image = SKImage.FromBitmap(bitmap);
        using var png = image.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, png.Span);
        return count;
    }

    static SKImage Press(Sheet sheet)
    {
        using var data = SKData.CreateCopy(SheetPress.Press(sheet, Workshop.None));
        return SKImage.FromEncodedData(data);
    }
}
