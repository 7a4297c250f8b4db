/*
 * Draws the three parts of the title's stage, each by its own method onto its own paper. They
 * share only the two reds, cloth and shade. Every method works from back to front and lets shapes
 * run past the sheet's edges or under a later strip, so that no raw edge shows. Outlines are
 * written as text, with a comma between x and y.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>What belongs to the title's stage itself: boards, curtain, pelmet.</summary>
static class TitleStage
{
    static readonly SKColor cloth = Hue.Of("#B5303C"),
        shade = Hue.Of("#7E1D36");

    /// <summary>Planks that run to the back, the edge with its lamps, and the dark apron below.</summary>
    public static void Boards(Paper paper)
    {
        const float EDGE = 200,
            WIDTH = 760;
        using (var floor = Shape.Corners(0, 0, WIDTH, 0, WIDTH, EDGE, 0, EDGE))
        {
            paper.Lay(floor, Hue.Of("#C98A5A"), 0, 0, 0.3f);
            // Planks start at -2, end at EDGE + 2 and spill over both sides; the clip cuts them to
            // the floor.
            using (paper.Within(floor))
                for (int i = -9; i <= 9; i++)
                {
                    // Planks are 74 wide in front and 46 at the back, both counted from the
                    // centre, which makes them run together with distance. For i = 9 the front
                    // edge starts at 1046 but the back edge at 794.
                    float near = WIDTH / 2 + i * 74,
                        far = WIDTH / 2 + i * 46;
                    using var plank = Shape.Corners(far, -2, far + 46, -2, near + 74, EDGE + 2, near, EDGE + 2);
                    // A negative odd i gives -1 for i % 2, so the test against 0 alternates
                    // correctly on both sides of the centre.
                    paper.Lay(plank, Hue.Of(i % 2 == 0 ? "#D79A66" : "#CB8C5B"), 2, 1.2f, 0.16f);
                }
        }
        using (var apron = Shape.Box(-4, EDGE, WIDTH + 8, 190))
            paper.Lay(apron, Stock.Printed(Hue.Of("#4A1C3A"), Pattern.Hemp, Hue.Of("#5C2848"), 1.1f), 0, 0, 0.1f);
        // Spans 192 to 214 and so hides the joint at 200 where floor and apron meet.
        paper.Lay(Shape.Box(-4, EDGE - 8, WIDTH + 8, 22), Stock.Printed(cloth, Pattern.Waves, Hue.Of("#C94A55"), 0.7f), 7);
        paper.Lay(Shape.Box(-4, EDGE - 12, WIDTH + 8, 6), Stock.Gold, 2);
        for (int i = 0; i < 9; i++)
        {
            // Nine lamps from 60 to 700, which leaves 60 free at either end of the 760.
            float x = 60 + i * 80;
            paper.Glow(x, EDGE - 14, 46, Hue.Of("#FFD27A"), 0.6f);
            paper.Lay(
                Shape.Blob(
                    $"{x - 24},{EDGE + 4}! {x - 25},{EDGE - 14} {x - 12},{EDGE - 26} {x},{EDGE - 30} {x + 12},{EDGE - 26} {x + 25},{EDGE - 14} {x + 24},{EDGE + 4}!"
                ),
                Stock.Gold,
                4
            );
            // Ribs fan out from 8 beside the middle at the foot to 18 at the top, and the outer
            // ones end 6 lower to follow the round shell.
            for (int rib = -2; rib <= 2; rib++)
                paper.Line(
                    Shape.Curve($"{x + rib * 4},{EDGE + 2} {x + rib * 9},{EDGE - 22 + Math.Abs(rib) * 3}"),
                    Hue.Of("#9A5A20").Fade(0.6f),
                    1.4f
                );
        }
    }

    /// <summary>The left half. Its folds stand closer towards the middle, where a gold hem hangs.</summary>
    public static void Curtain(Paper paper)
    {
        const float WIDTH = 420,
            HEIGHT = 1560;
        for (int i = 0; i < 9; i++)
        {
            // Folds stand evenly, 46 apart and 62 wide, so each covers 16 of the one before. The
            // last ends near 416, under the hem.
            float left = -14 + i * 46,
                right = left + 62;
            using var fold = Shape.Blob(
                FormattableString.Invariant(
                    $"{left},-20! {right},-20! {right + 4},500 {right - 4},1000 {right + 5},{HEIGHT}! {left + 5},{HEIGHT}! {left - 4},1000 {left + 4},500"
                )
            );
            paper.Lay(fold, Stock.Printed(i % 2 == 0 ? cloth : cloth.Shade(0.1f), Pattern.Waves, Hue.Of("#C64150"), 1.5f), 11, 2, 0.05f);
            // A shadow 14 wide down the whole fold. Its left side repeats the fold's left knots,
            // so a change to one must be made in both.
            using var depth = Shape.Blob(
                FormattableString.Invariant(
                    $"{left},-20! {left + 14},-20! {left + 18},500 {left + 10},1000 {left + 19},{HEIGHT}! {left + 5},{HEIGHT}! {left - 4},1000 {left + 4},500"
                )
            );
            paper.Flat(depth, shade.Fade(0.45f));
        }
        paper.Lay(Shape.Box(WIDTH - 26, -20, 26, HEIGHT + 20), Stock.Gold, 6);
        for (float y = 0; y < HEIGHT; y += 26)
            paper.Lay(Shape.Star(WIDTH - 13, y, 7, 4, 0.4f), Hue.Of("#8E2A3A"), 0, 0);
    }

    /// <summary>Three rows of scallops, the nearest with tassels.</summary>
    public static void Pelmet(Paper paper)
    {
        const float WIDTH = 760;
        (float Depth, float Step, SKColor Color)[] rows = [(150, 95, shade), (122, 95, cloth.Shade(0.16f)), (92, 95, cloth)];
        // The deepest row comes first: 150, 122, then 92, so a strip of each stays visible below
        // the next.
        for (int row = 0; row < rows.Length; row++)
        {
            var (depth, step, color) = rows[row];
            // Starts at -1 because the rows are pushed right by half a step each. In the last row
            // that push is 95, and only i = -1 covers the stretch from 0 to 95.
            for (int i = -1; i <= WIDTH / step; i++)
            {
                float left = i * step + row * step / 2,
                    middle = left + step / 2;
                // Middles such as 47.5 need a decimal point in every culture, since a comma parts
                // x from y here.
                using var scallop = Shape.Blob(
                    FormattableString.Invariant(
                        $"{left - 2},-20! {left + step + 2},-20! {left + step + 2},{depth - 46}! {middle + 30},{depth - 12} {middle},{depth} {middle - 30},{depth - 12} {left - 2},{depth - 46}!"
                    )
                );
                paper.Trim(scallop, Stock.Printed(color, Pattern.Waves, color.Bright(0.12f), 0.9f), Stock.Gold, 3.4f, 8);
                if (row != rows.Length - 1)
                    continue;
                paper.Lay(Shape.Circle(middle, depth + 6, 7), Stock.Gold, 3);
                paper.Lay(
                    Shape.Blob(
                        FormattableString.Invariant(
                            $"{middle - 5},{depth + 10}! {middle + 5},{depth + 10}! {middle + 9},{depth + 34}! {middle - 9},{depth + 34}!"
                        )
                    ),
                    Stock.Gold,
                    3
                );
            }
        }
        // Drawn last to cover the straight upper parts of the scallops.
        paper.Lay(Shape.Box(-4, -20, WIDTH + 8, 52), Stock.Printed(Hue.Of("#5A2438"), Pattern.Hemp, Hue.Of("#70324A"), 0.8f), 8);
        paper.Lay(Shape.Box(-4, 28, WIDTH + 8, 7), Stock.Gold, 4);
    }
}
