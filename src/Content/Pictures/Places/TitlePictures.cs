/*
 * Makes the sheets of the title screen, one for each piece, and draws the troupe, the letters and
 * the ribbon. Sheets pairs a piece with the method that draws it, and the private Sheet wraps that
 * method so it can work in the piece's own units. Sky, clouds, places, boards, curtain and pelmet
 * are drawn by TitleWorld and TitleStage.
 */
using Orvane.Content.Pictures.People;
using Orvane.Model.Master;
using Orvane.Title;
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>The title: a stage under the evening sky, its theatre, five of the troupe, the curtain, and the game's name on strings.</summary>
static class TitlePictures
{
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        [
            Sheet(TitlePieces.Sky, TitleWorld.Sky),
            Sheet(TitlePieces.Clouds, TitleWorld.Clouds),
            Sheet(TitlePieces.World, TitleWorld.Places),
            Sheet(TitlePieces.Players, TitlePlayers.Draw),
            Sheet(TitlePieces.Boards, TitleStage.Boards),
            Sheet(TitlePieces.Curtain, TitleStage.Curtain),
            Sheet(TitlePieces.Pelmet, TitleStage.Pelmet),
            Sheet(TitlePieces.Banner, TitleName.Banner),
            .. TitlePieces.Letters.Select(letter => Sheet(letter, paper => TitleName.Letter(paper, letter))),
        ];

    /// <summary>
    /// The sheet is sized in pixels, width and height times density, and the canvas is scaled by
    /// the same density before drawing. A draw method therefore never deals with density itself.
    /// </summary>
    static Sheet Sheet(TitlePiece piece, Action<Paper> draw) =>
        Pictures.Sheet.Single(
            $"{PictureStage.BuiltIn}{TitlePieces.FOLDER}",
            piece.Name,
            piece.Width * piece.Density,
            piece.Height * piece.Density,
            canvas =>
            {
                canvas.Scale(piece.Density);
                draw(new Paper(canvas));
            }
        );
}

/// <summary>Five of the troupe in front of their theatre.</summary>
static class TitlePlayers
{
    /// <summary>Style, place of the feet, size; the ones behind come first.</summary>
    static readonly (int Style, float X, float Y, float Size)[] row =
    [
        (120103, 202, 726, 0.41f),
        (221711, 524, 722, 0.42f),
        (230701, 96, 772, 0.4f),
        (210503, 632, 784, 0.38f),
        (210103, 344, 792, 0.47f),
    ];

    public static void Draw(Paper paper)
    {
        // Later figures cover earlier ones, so the order of the row is the order of depth.
        foreach (var (style, x, y, size) in row)
        {
            // Each Style in the row must be the Id of a guise in Cast.Troupe: Array.Find gives
            // null when nothing matches, and the ! only quiets the compiler.
            var figure = new Figure(Wardrobe.Of(Array.Find(Cast.Troupe.Guises, guise => guise.Id == style)!));
            using (var ground = Shape.Oval(x, y - 4, 170 * size, 17 * size))
                paper.Cast(ground, 5, 0.55f);
            Backing.Draw(paper.Canvas, 4, Hue.Of("#FFEFC4"), layer =>
            {
                layer.Save();
                layer.Translate(x, y);
                layer.Scale(size);
                // The last transform works on the figure first: its floor point goes to 0,0, is
                // scaled there, and then lands on x,y. In another order the feet would slip away
                // from their place as the size changes.
                layer.Translate(-Puppet.MIDDLE, -Puppet.FLOOR);
                figure.Draw(layer, isBodyOnly: true);
                layer.Restore();
            });
        }
    }
}

/// <summary>The letters of the game's name, and the ribbon below them.</summary>
static class TitleName
{
    const float SIZE = 138;

    public static void Letter(Paper paper, TitlePiece piece)
    {
        using var written = Lettering.Outline(piece.Shows, 0, 0, SIZE);
        // Measured only for its middle height, which is the same for every letter. Centring a
        // small letter on its own bounds would lift it off the line.
        using var whole = Lettering.Outline("ン", 0, 0, SIZE);
        var area = written.Bounds;
        // All letters stand on one line; the small one is small.
        using var letter = written.Moved(piece.Width / 2f - area.MidX, piece.Height / 2f - whole.Bounds.MidY);
        using var back = letter.Grown(13);
        using var rim = letter.Grown(7);
        // Widest shape first, so that the dark back and the gold rim stay visible as borders
        // around the letter.
        paper.Lay(back, Stock.Printed(Hue.Of("#6E1830"), Pattern.Waves, Hue.Of("#8A2740"), 0.8f), 5, 1.2f);
        paper.Lay(rim, Stock.Gold, 3, 1.2f);
        paper.Lay(letter, Hue.Of("#FFF6E0"), 2, 1, 0.2f);
    }

    public static void Banner(Paper paper)
    {
        paper.Band(62, 12, 336, 64, Stock.Printed(Hue.Crimson, Pattern.Waves, Hue.Of("#C94A55"), 0.9f), Stock.Gold, 44);
        // 230 is the middle of the band, 62 + 336 / 2, and align 0.5 centres the words on it.
        paper.Write(TitlePieces.THEATRE, 230, 57, 40, Hue.Cream, align: 0.5f, isSerif: true, border: Hue.Of("#6E1830"), rim: 2.4f, lift: 2);
    }
}
