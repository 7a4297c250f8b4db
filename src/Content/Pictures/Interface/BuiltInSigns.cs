/*
 * Supplies two sheets under fixed paths: a collage of enemy letters on coloured plates, and a
 * single striped board for unfinished features. Sheets only describes them; Letter and Building
 * paint when they are handed a canvas, each wrapping it in a Paper of its own.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>Pictures that the client loads by paths of their own: the letters of enemies, and the mark on what is still being built.</summary>
static class BuiltInSigns
{
    const string Letters = "ABCDE";
    const int Size = 96;

    /// <summary>
    /// Matched to Letters by position, so it needs at least as many entries: a sixth letter without
    /// a sixth colour would fail with an index error when it is painted.
    /// </summary>
    static readonly string[] colors = ["#C93A42", "#2F78B8", "#3F8F5A", "#B9792B", "#7A4FB0"];

    public static IEnumerable<Sheet> Sheets() =>
        [
            Collage.Of(
                PictureStage.BuiltIn + "Texture/Battle/UI/CharaIcon",
                Letters.Select(
                    (letter, i) => new Scrap($"ch_enm_{letter}", Size, Size, canvas => Letter(canvas, letter, Hue.Of(colors[i])))
                )
            ),
            Sheet.Single(PictureStage.BuiltIn + "Texture", "tex_ui_common_icon_indevelopment", 240, 72, Building),
        ];

    static void Letter(SKCanvas canvas, char letter, SKColor color)
    {
        var paper = new Paper(canvas);
        // Set 2 above the middle: the plate then leaves 3 free at the top and 7 at the bottom,
        // where its shadow falls.
        using (paper.At(Size / 2, Size / 2 - 2))
        {
            paper.Lay(Shape.Plate(-43, -43, 86, 86, 15), Ink.Cream, 3, 1.4f);
            paper.Lay(Shape.Plate(-38, -38, 76, 76, 13), color, 0.8f, 1.8f, 0.2f);
            using (paper.At(-32, -33))
                Thumbnails.Letters(paper, letter.ToString(), 64, 66, Hue.Of("#FFFDF6"));
        }
    }

    static void Building(SKCanvas canvas)
    {
        var paper = new Paper(canvas);
        using var board = Shape.Box(4, 3, 232, 62, 8);
        paper.Lay(board, Hue.Gold, 3, 1.8f);
        // The stripes run from -48 to 336, past both ends of the board, and the clip trims them to
        // its rounded outline.
        using (paper.Within(board))
            for (int i = -2; i < 14; i++)
                foreach (float y in new[] { 3f, 53f })
                    paper.Flat(Shape.Corners(i * 24, y + 12, i * 24 + 12, y, i * 24 + 24, y, i * 24 + 12, y + 12), Ink.PlumDark);
        paper.Write("準備中", 120, 45, 30, Ink.PlumDark, align: 0.5f);
    }
}
