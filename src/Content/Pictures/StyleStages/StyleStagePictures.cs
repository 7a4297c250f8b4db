/*
 * Paints one tall backdrop for each look in the table, which pairs a rarity with its foil,
 * pattern, curtain colour and five shades. Sheets wraps each look in a sheet whose callback runs
 * Draw, and Draw lays the scene from back to front: wall, fan, clouds, hills, boards, curtain and
 * a final light. The steps share only the paper, the look and the constants for size, middle and
 * floor, so their order alone decides what covers what.
 */
using Orvane.Model.Master;
using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.StyleStages;

/// <summary>The stages that styles are shown on: a folding fan behind the figure, hills, boards and a curtain, finer with each rarity.</summary>
static class StyleStagePictures
{
    const int WIDTH = 720,
        HEIGHT = 1280;
    const float MIDDLE = 360,
        SUN = 470,
        FLOOR = 900;

    /// <param name="Shades">From the light in the middle to the dark wings.</param>
    sealed record Look(Rarity Rarity, Stock Foil, Pattern Pattern, SKColor Curtain, string Shades)
    {
        /// <summary>
        /// Splits the text on every read. There are five shades, so the index runs from 0 to 4 and
        /// anything else throws.
        /// </summary>
        public SKColor this[int shade] => Hue.Of(Shades.Split(' ')[shade]);
    }

    static readonly Look[] looks =
    [
        new(Rarity.A, Stock.Copper, Pattern.Hemp, Hue.Of("#1B6F72"), "#FFF0CE #F6CF9C #8FBF9A #3F8F82 #1C5560"),
        new(Rarity.S, Stock.Silver, Pattern.Waves, Hue.Of("#3B3486"), "#F2F0FF #BFC6F2 #8488D0 #50509E #2A2A6B"),
        new(Rarity.Ss, Stock.Gold, Pattern.Scales, Hue.Crimson, "#FFF3D0 #F8C77E #E4805E #B5404C #701F48"),
    ];

    /// <summary>
    /// Lazy: sheets are made anew each time the result is walked through. A rarity without an entry
    /// in the looks gets no backdrop.
    /// </summary>
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        looks.Select(look =>
            Sheet.Single(PictureStage.BuiltIn + StyleBackdrop.FOLDER, StyleBackdrop.FileOf(look.Rarity), WIDTH, HEIGHT, canvas =>
                Draw(new Paper(canvas), look)
            )
        );

    static void Draw(Paper paper, Look look)
    {
        // Reaches 20 beyond the picture on all sides, so the edges of the paper stay out of sight.
        paper.Lay(Box(-20, -20, WIDTH + 40, HEIGHT + 40), Stock.Printed(look[3], look.Pattern, look[3].Bright(0.12f), 1.8f), 0, 0);
        Fan(paper, look);
        Clouds(paper, look);
        Hills(paper, look);
        Boards(paper, look);
        Curtain(paper, look);
        paper.Shine(new SKRect(0, 0, WIDTH, HEIGHT), MIDDLE, 520, 640, 0.4f, 0.5f);
    }

    static void Fan(Paper paper, Look look)
    {
        const int FOLDS = 32;
        // Sixteen points give one edge for each of the 32 folds. They reach 372 against the folds'
        // 330, so foil shows all round. Keep FOLDS even, or the points and the alternating colours
        // no longer close up.
        paper.Lay(Star(MIDDLE, SUN, 372, FOLDS / 2, 0.9f), look.Foil, 10);
        for (int i = 0; i < FOLDS; i++)
        {
            Knot one = Knot.Around(MIDDLE, SUN, 330, i * 360f / FOLDS),
                other = Knot.Around(MIDDLE, SUN, 330, (i + 1) * 360f / FOLDS);
            // i % 2 * 2 is 0 or 2, so light and darker folds take turns.
            paper.Lay(Corners(MIDDLE, SUN, one.X, one.Y, other.X, other.Y), look[1].Mix(look[i % 2 * 2], 0.35f), 1.5f, 0.8f);
        }
        paper.Trim(Circle(MIDDLE, SUN, 210), Stock.Printed(look[0], look.Pattern, look[1], 1.4f), look.Foil, 6, 8);
    }

    static void Clouds(Paper paper, Look look)
    {
        foreach (var (x, y, length) in new[] { (-30f, 250f, 230f), (520, 340, 260), (-50, 600, 250), (560, 640, 220) })
        {
            // The rear strip is shifted by 44 but only 20 shorter, so it peeks out 24 beyond the
            // right end of the front one.
            paper.Trim(Box(x + 44, y + 30, length - 20, 34, 17), look[1], look.Foil, 2, 6);
            paper.Trim(Box(x, y, length, 38, 19), look[0], look.Foil, 2, 6);
        }
    }

    static void Hills(Paper paper, Look look)
    {
        // Odd rows start 75 further right, half the step of 150, so their hills fill the gaps of
        // the row behind. Later rows sit 46 lower and cover the earlier ones.
        for (int row = 0; row < 3; row++)
        for (float x = row % 2 * 75 - 15; x < WIDTH + 80; x += 150)
        {
            // Hills climb towards the wings: at x = -15 the distance of 375 lifts them by 60,
            // which leaves a valley below the fan.
            float y = FLOOR - 70 + row * 46 - MathF.Abs(x - MIDDLE) * 0.16f;
            var color = look[2].Mix(look[4], row / 2.4f);
            paper.Trim(Circle(x, y, 92), color, look.Foil, 2, 7);
            paper.Lay(Circle(x, y, 66), color.Bright(0.1f), 1.5f);
            paper.Lay(Circle(x, y, 40), color, 1.5f);
        }
    }

    static void Boards(Paper paper, Look look)
    {
        var wood = Hue.Of("#C98A58").Mix(look[3], 0.15f);
        paper.Lay(Box(-20, FLOOR - 10, WIDTH + 40, 20), look.Foil, 8);
        // Fourteen boards, 60 wide at the back and 130 at the front, spread from the middle to
        // give depth. Both rows of corners reach past the picture's sides.
        for (int i = -7; i < 7; i++)
            paper.Lay(
                Corners(MIDDLE + i * 60, FLOOR, MIDDLE + (i + 1) * 60, FLOOR, MIDDLE + (i + 1) * 130, HEIGHT, MIDDLE + i * 130, HEIGHT),
                wood.Shade((i + 9) % 3 * 0.07f),
                1.5f,
                1.2f
            );
        paper.Trim(
            Oval(MIDDLE, 1116, 270, 74),
            Stock.Printed(look.Curtain, look.Pattern, look.Curtain.Bright(0.16f), 1.2f),
            look.Foil,
            7,
            8
        );
    }

    static void Curtain(Paper paper, Look look)
    {
        foreach (bool isRight in new[] { false, true })
            using (paper.At(isRight ? WIDTH : 0, 0, isMirrored: isRight))
            {
                // Counts down so that the fold nearest the edge is laid last and lies on top.
                for (int fold = 3; fold >= 0; fold--)
                {
                    // The spines spread up to 114 apart at the top, draw together to 21 at y =
                    // 700, where the foil tie goes over them, and open again below.
                    SKPoint[] spine = [new(fold * 38, -20), new(fold * 28, 300), new(fold * 7 - 4, 700), new(fold * 16 - 4, 1010)];
                    paper.Lay(Strip.Of(spine, [30, 26, 10, 19]), look.Curtain.Shade(fold % 2 * 0.2f), 9);
                }
                paper.Lay(Box(-10, 690, 50, 16, 8).Turned(-14, 0, 700), look.Foil, 4);
                paper.Lay(Strip.Of("34,694 38,730 38,790", 2, 4, 12), look.Foil, 4);
            }
        // Scallops are 168 wide but 144 apart, so neighbours overlap by 24. Each tassel hangs at
        // such a joint and is laid before the scallop to its right, which covers part of its top.
        for (int i = 0; i < 6; i++)
        {
            paper.Lay(Strip.Of([new(i * 144, 40), new(i * 144, 90), new(i * 144, 126)], [2, 3, 8]), look.Foil, 4);
            paper.Trim(
                Oval(72 + i * 144, 6, 84, 74),
                Stock.Printed(look.Curtain, look.Pattern, look.Curtain.Bright(0.16f)),
                look.Foil,
                5,
                9
            );
        }
    }
}
