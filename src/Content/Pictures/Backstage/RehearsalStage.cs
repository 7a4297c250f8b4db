/*
 * Paints the floor of the rehearsal stage and two separate strips for it, Valance and Footlights,
 * each with its own 0,0. Floor works upwards from the planks over the round stage to the curtains
 * and, last, the light on them all. Curtain knows only the left side; Floor calls it a second time
 * mirrored at the right edge.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Backstage;

/// <summary>A revolving stage seen from above, between two curtains. Screens show as much of its floor as they have room for.</summary>
static class RehearsalStage
{
    public const int WIDTH = 704,
        HEIGHT = 1200;

    const float X = WIDTH / 2f,
        Y = HEIGHT / 2f;

    static readonly SKColor cloth = Hue.Of("#B5303C");

    public static void Floor(Paper paper)
    {
        var chance = new Chance(3);
        // Each row begins up to 220 left of the edge, so that the joints do not line up. As a
        // plank is 236 long, at least 16 of the first one stays in view.
        for (int row = 0; row < HEIGHT / 48; row++)
        for (float x = -chance.Between(0, 220); x < WIDTH; x += 236)
            paper.Lay(Box(x, row * 48, 236, 48), Hue.Of("#B87A4E").Lit(chance.Between(0, 0.14f)), 1.5f, 1.2f, 0.08f);
        paper.Trim(Circle(X, Y, 318), Stock.Printed(Hue.Of("#17707A"), Pattern.Waves, Hue.Of("#21808A"), 1.1f), Stock.Gold, 6, 8);
        for (int i = 0; i < 24; i++)
        {
            // 24 studs at 15 degrees close the circle, between the rim at 318 and the line at 278.
            var stud = Knot.Around(X, Y, 298, i * 15);
            paper.Lay(Star(stud.X, stud.Y, 8, 4, 0.4f), Stock.Gold, 1, 0);
        }
        paper.Line(Circle(X, Y, 278), Hue.Gold.Fade(0.7f), 2.5f);
        paper.Flat(Flower(X, Y, 120), Hue.Cream.Fade(0.13f));
        paper.Line(Circle(X, Y, 140), Hue.Cream.Fade(0.25f), 2);
        foreach (bool isRight in new[] { false, true })
            using (paper.At(isRight ? WIDTH : 0, 0, 1, 0, isRight))
                Curtain(paper);
        paper.Shine(new SKRect(0, 0, WIDTH, HEIGHT), X, Y, 640, 0.4f, 0.55f);
    }

    /// <summary>Gathered at half height, where the formation is widest.</summary>
    static void Curtain(Paper paper)
    {
        // The widest fold comes first and the narrower ones lie on it, so each leaves a strip of
        // the last in view: 112, 76 and 40 for wide, 20, 14 and 8 for narrow. At half height even
        // the first stays clear of the round stage, which begins 34 from the edge.
        for (int fold = 0; fold < 3; fold++)
        {
            float wide = 112 - fold * 36,
                narrow = 20 - fold * 6;
            Knot[] edge =
            [
                new(-10, -10, true),
                new(wide * 1.2f, -10, true),
                new(wide * 0.8f, 300),
                new(narrow, Y, true),
                new(wide * 0.45f, 860),
                new(wide * 0.6f, HEIGHT + 10, true),
                new(-10, HEIGHT + 10, true),
            ];
            paper.Trim(Blob(edge), Stock.Printed(cloth.Shade(fold * 0.12f), Pattern.Waves, Hue.Of("#C64150")), Stock.Gold, 3 - fold, 9);
        }
        paper.Lay(Box(-6, Y - 8, 32, 16, 8), Stock.Gold, 4);
    }

    public static void Valance(Paper paper)
    {
        const float STEP = WIDTH / 8f;
        // The back row is darker and hangs at 0, 88, 176 and so on; the front row is moved by half
        // a step, 44, and up by 16, so its scallops cover the gaps behind. A scallop is 92 wide
        // for a step of 88, so neighbours overlap by 4.
        for (int row = 0; row < 2; row++)
        for (int i = 0; i <= 8; i++)
            using (paper.At((i + row / 2f) * STEP, -row * 16))
            {
                var color = cloth.Shade(0.3f - row * 0.3f);
                using var scallop = Blob("-46,-20! 46,-20! 46,30! 28,56 0,66 -28,56 -46,30!");
                paper.Trim(scallop, Stock.Printed(color, Pattern.Waves, color.Bright(0.12f), 0.8f), Stock.Gold, 3, 8);
                if (row == 1)
                    paper.Lay(Star(0, 78, 9), Stock.Gold, 3);
            }
    }

    public static void Footlights(Paper paper)
    {
        const float EDGE = 58;
        for (int i = 0; i < 9; i++)
            using (paper.At(X + (i - 4) * 76, EDGE))
            {
                paper.Glow(0, -12, 44, Hue.Of("#FFD27A"), 0.7f);
                paper.Lay(Blob("-20,4! -21,-10 -10,-20 0,-24 10,-20 21,-10 20,4!"), Stock.Gold, 4);
                // The ribs fan out from the foot, and the outer ones end lower, at -12 instead of
                // -18, to follow the round top of the shell.
                for (int rib = -2; rib <= 2; rib++)
                    paper.Line(Curve([new(rib * 3, 2), new(rib * 8, Math.Abs(rib) * 3 - 18)]), Hue.Of("#9A5A20").Fade(0.6f), 1.4f);
            }
        // Laid last, to cover the feet of the shells, which reach 4 below EDGE.
        paper.Lay(Box(-4, EDGE, WIDTH + 8, 30), Stock.Printed(Hue.Wine, Pattern.Hemp, scale: 0.6f), 4);
        paper.Lay(Box(-4, EDGE - 2, WIDTH + 8, 5), Stock.Gold, 2);
    }
}
