/*
 * Paints small white pictures in one row on a shared sheet and hands them to bundles as sprites.
 * The order of the pieces array rules everything: the index of a piece gives its cell when the
 * sheet is drawn, when it is cut and when the sprites are added. Press makes the sheet's bytes
 * first; AddTo then takes them as its file and returns the sprites by name.
 */
using Orvane.Content.Making;
using Orvane.Content.Pictures;
using Orvane.Content.Pictures.Icons;
using SkiaSharp;

namespace Orvane.Content.Effects;

/// <summary>The scraps that effects on figures are made of, white, so that any colour can be laid over them.</summary>
static class EffectPieces
{
    /// <summary>
    /// Pieces are drawn around 0,0, so they may reach at most MIDDLE, 32, to each side before they
    /// run into the neighbouring cell.
    /// </summary>
    const int CELL = 64,
        MIDDLE = CELL / 2;

    /// <summary>
    /// Twelve entries. A name becomes the key in AddTo's dictionary, so it must be unique, or the
    /// later piece would take the earlier one's place there.
    /// </summary>
    static readonly (string Name, Action<Paper> Draw)[] pieces = [("bubble", paper =>
        {
            paper.Lay(Shape.Circle(0, 0, 22), SKColors.White.Fade(0.72f), 0, 2);
            paper.Flat(Shape.Circle(-7, -8, 6), SKColors.White);
        }), ("star", paper => paper.Lay(Shape.Star(0, 0, 27), SKColors.White, 2)), ("heart", paper => paper.Lay(Shape.Blob("0,24! -24,2 -21,-16 -9,-19 0,-9! 9,-19 21,-16 24,2"), SKColors.White, 2)), ("letter", paper => paper.Lay(Shape.Corners(-17, -21, 18, -21, 18, -12, -4, 12, 18, 12, 18, 21, -18, 21, -18, 12, 4, -12, -17, -12), SKColors.White, 2)), ("swirl", paper => paper.Line(Shape.Curve("-4,2 0,-5 7,-2 6,8 -5,11 -14,3 -10,-12 5,-18 19,-8 20,10 8,22"), SKColors.White, 6)), ("bolt", paper => paper.Lay(Shape.Corners(6, -28, -16, 4, -3, 4, -8, 28, 16, -7, 2, -7), SKColors.White, 1)), ("snippet", paper => paper.Lay(Shape.Corners(-16, -12, 14, -18, 18, 12, -11, 17), SKColors.White, 2)), ("arrow", paper => paper.Lay(Shape.Corners(0, -26, 22, -2, 9, -2, 9, 24, -9, 24, -9, -2, -22, -2), SKColors.White, 2)), ("flame", paper => paper.Lay(Shape.Blob("0,-28! 10,-8 18,6 11,22 0,26 -11,22 -18,6 -8,-6"), SKColors.White, 1)), ("drop", paper => paper.Lay(Shape.Blob("0,-26! 14,4 12,18 0,24 -12,18 -14,4"), SKColors.White, 1)), ("glow", paper => Glow(paper, 30)), ("eye", ClosedEye)];

    /// <summary>The sign of blindness, with an edge that parts it from dark and from bright figures.</summary>
    static void ClosedEye(Paper paper)
    {
        // Moves and enlarges what is drawn inside the block; leaving it puts the paper back.
        using (paper.At(0, -4, 1.15f))
        {
            using var eye = FateSymbols.ClosedEye();
            // The grown shape goes first, so that it shows as a dark edge of 4 around the white
            // eye.
            paper.Flat(eye.Grown(4), Hue.Ink);
            paper.Flat(eye, SKColors.White);
        }
    }

    static void Glow(Paper paper, float radius)
    {
        // White falls to half strength at 0.3 of the radius, 9 for the glow of 30, and to nothing
        // at the rim, so the circle drawn with it shows no edge.
        using var light = SKShader.CreateRadialGradient(
            default,
            radius,
            [SKColors.White, SKColors.White.Fade(0.5f), SKColors.White.Fade(0)],
            [0, 0.3f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = light };
        paper.Canvas.DrawCircle(0, 0, radius, paint);
    }

    /// <summary>
    /// Built anew each time it is read. With twelve pieces it is 768 wide and 64 high.
    /// </summary>
    static Pictures.Sheet Sheet =>
        new(
            "effects",
            CELL * pieces.Length,
            CELL,
            canvas =>
            {
                var paper = new Paper(canvas);
                // The middle of cell i lies at i * 64 + 32, so the third piece is drawn around
                // 160. Each using ends before the next piece, so the shifts don't add up.
                for (int i = 0; i < pieces.Length; i++)
                    using (paper.At(i * CELL + MIDDLE, MIDDLE))
                        pieces[i].Draw(paper);
            },
            [.. pieces.Select((piece, i) => new Cut(piece.Name, SKRectI.Create(i * CELL, 0, CELL, CELL)))]
        );

    public static byte[] Press(Workshop workshop) => SheetPress.Press(Sheet, workshop);

    /// <summary>Lays the scraps into a bundle; templates name them by these sprites.</summary>
    public static Dictionary<string, Sprite> AddTo(BundleWriter writer, byte[] file, Dictionary<object, int> known)
    {
        // The sheet goes in once, before the sprites, because each of them needs the number this
        // returns.
        int texture = writer.AddTexture("pieces_sheet", file, isShared: true);
        var sprites = new Dictionary<string, Sprite>();
        // The area repeats the sums used for the cuts in Sheet; both must change together, or
        // sprites would show the wrong part of the sheet.
        foreach (var (i, piece) in pieces.Index())
        {
            var area = new Rect(i * CELL, 0, CELL, CELL);
            // The sprite object itself carries only the clear texture. Its tie to the sheet is the
            // entry added from texture and area, and known maps the object to that entry's number.
            var sprite = sprites[piece.Name] = new Sprite(piece.Name, Engine.Texture.Clear, area);
            known[sprite] = writer.AddSprite(piece.Name, texture, area);
        }
        return sprites;
    }
}
