/*
 * Paints the water side of the town in layers that cover one another in the order they are laid.
 * Canal, Quay and LowerTown span the whole width between TownSky.LEFT and TownSky.RIGHT at heights
 * the caller passes in, while Boat, Lily and Bridge draw around their own 0,0 and have to be
 * placed first. Glitter fills a strip 1024 wide that can repeat sideways. Whatever is scattered
 * comes from a Chance with a fixed seed, so the number and order of draws decide the picture,
 * including those made by the TownStreets helpers that are handed the same Chance.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Below the square: the quay, the canal with its bridge, and the roofs of the lower town. In plan coordinates.</summary>
static class TownWater
{
    /// <summary>
    /// The centre line of the quay stairs. The arches and the railing measure their gap from it, so
    /// moving it moves all three together.
    /// </summary>
    const float MIDDLE = 376;

    public static void Canal(Paper paper, float top, float bottom)
    {
        // Runs 10 past both sides of the town, as the quay does, so that no edge of the sheet
        // shows at the border.
        using var water = Shape.Box(TownSky.LEFT - 10, top, TownSky.RIGHT - TownSky.LEFT + 20, bottom - top);
        paper.Lay(water, Stock.Printed(Hue.Of("#2F8FA6"), Pattern.Waves, Hue.Of("#56B3C0"), 1.5f), 0, 0, 0.3f);
        var chance = new Chance(9);
        // The evening lies on the water.
        for (int i = 0; i < 46; i++)
        {
            // Glints keep 60 below the upper edge and 20 above the lower one, so the canal has to
            // be more than 80 high for the range to hold. Each is a thin lens, 32 to 120 long and
            // about 7 high.
            float x = chance.Between(TownSky.LEFT, TownSky.RIGHT),
                y = chance.Between(top + 60, bottom - 20),
                half = chance.Between(16, 60);
            paper.Lay(
                Shape.Blob($"{x - half},{y}! {x},{y - 3.4f} {x + half},{y}! {x},{y + 3.4f}"),
                Stock.Glass(chance.Is(0.6f) ? Hue.Of("#FFD79A") : Hue.Of("#F2909A"), 0.6f),
                0,
                0.5f
            );
        }
    }

    /// <summary>The wall between the square and the water, with stairs in its middle.</summary>
    public static void Quay(Paper paper, float top, float high)
    {
        var chance = new Chance(2);
        var stone = Hue.Of("#D9A585");
        paper.Lay(
            Shape.Box(TownSky.LEFT - 10, top, TownSky.RIGHT - TownSky.LEFT + 20, high),
            Stock.Printed(stone, Pattern.Checks, stone.Shade(0.05f), 1.2f),
            12,
            light: 0.05f
        );
        for (float x = TownSky.LEFT + 70; x < TownSky.RIGHT; x += 150)
        {
            // Leaves out arches behind the stairs, whose lowest step reaches 150 to either side of
            // the middle.
            if (Math.Abs(x - MIDDLE) < 150)
                continue;
            paper.Lay(
                Shape.Blob(
                    $"{x - 34},{top + high}! {x - 34},{top + high * 0.56f} {x},{top + high * 0.34f} {x + 34},{top + high * 0.56f} {x + 34},{top + high}!"
                ),
                Hue.Of("#5E3550"),
                1
            );
            // The same arch again, 7 narrower on each side and with a lower crown, so the first
            // shape remains as a frame. With high at 100 the crowns lie 34 and 42 below the top of
            // the wall. Both stand on the foot of the wall.
            paper.Lay(
                Shape.Blob(
                    $"{x - 27},{top + high}! {x - 27},{top + high * 0.6f} {x},{top + high * 0.42f} {x + 27},{top + high * 0.6f} {x + 27},{top + high}!"
                ),
                Hue.Of("#2A5F78"),
                0
            );
        }
        paper.Lay(Shape.Box(TownSky.LEFT - 10, top - 12, TownSky.RIGHT - TownSky.LEFT + 20, 18, 3), stone.Lit(0.34f), 5);
        // Seven equal steps lead from 8 above the wall's top to its foot, each 5 wider per side
        // than the one above. With high at 132 they lie 20 apart and are 22 tall; the extra 2
        // overlaps the next step and closes the seam. They follow the coping so that they cut
        // through it.
        for (int i = 0; i < 7; i++)
            paper.Lay(
                Shape.Box(MIDDLE - 120 - i * 5, top - 8 + i * (high + 8) / 7, 240 + i * 10, (high + 8) / 7 + 2, 2),
                i % 2 == 0 ? Hue.Of("#FFE7BE") : Hue.Of("#F3CE9C"),
                4,
                1.6f,
                0.04f
            );
        for (float x = TownSky.LEFT + 20; x < TownSky.RIGHT; x += 74)
        {
            if (Math.Abs(x - MIDDLE) < 140)
                continue;
            paper.Lay(Shape.Blob($"{x - 7},{top - 10}! {x - 4},{top - 46}! {x + 4},{top - 46}! {x + 7},{top - 10}!"), Hue.Of("#F7DDBB"), 4);
            paper.Lay(Shape.Circle(x, top - 50, 7), Hue.Of("#F7DDBB"), 2);
            // Repeats for the next post the tests that decide whether a post is drawn, so no rope
            // hangs into the stair gap or past the right end. If the spacing of 74 or the gap of
            // 140 changes, it has to change here too.
            if (Math.Abs(x + 74 - MIDDLE) >= 140 && x + 74 < TownSky.RIGHT)
                paper.Line(Shape.Curve($"{x},{top - 40} {x + 37},{top - 28} {x + 74},{top - 40}"), Hue.Of("#B5303C"), 4.5f);
            // Bush draws from the same chance, so a change in how much it uses shifts which later
            // posts get a bush.
            if (chance.Is(0.4f))
                TownStreets.Bush(paper, x + 37, top - 14, 0.55f, chance);
        }
    }

    /// <summary>A boat with a lantern under its roof.</summary>
    public static void Boat(Paper paper, SKColor color)
    {
        paper.Lay(Shape.Box(-4, -92, 7, 78, 1), Hue.Wood, 3);
        paper.Lay(Shape.Box(-52, -70, 6, 56, 1), Hue.Wood, 3);
        paper.Lay(Shape.Box(46, -70, 6, 56, 1), Hue.Wood, 3);
        paper.Glow(0, -44, 72, Hue.Of("#FFC35A"), 0.7f);
        paper.Lay(
            Shape.Blob("-76,-62! -44,-94 0,-100 44,-94 76,-62! 0,-72"),
            Stock.Printed(color, Pattern.Waves, color.Lit(0.16f), 0.8f),
            7
        );
        // Hung at -74, just above the roof's lower edge at -72, so it seems to hang from the roof.
        // At scale 0.8 the lantern's length of 66 becomes about 53 and its tassel ends near -21,
        // above the gold rim.
        using (paper.At(0, -74, 0.8f))
            TownThings.Lantern(paper, Hue.Of("#F7A93B"), true);
        paper.Lay(
            Shape.Blob("-126,-34! -88,-14 0,-8 88,-14 132,-42! 108,8 56,20! -66,20! -104,4"),
            Stock.Printed(Hue.Of("#8E4A3C"), Pattern.Stripes, Hue.Of("#7C3C32"), 1),
            7,
            light: 0.2f
        );
        paper.Lay(Shape.Blob("-128,-37! -88,-18 0,-12 88,-18 134,-45! 128,-33 88,-8 0,-2 -88,-8"), Stock.Gold, 2);
    }

    public static void Lily(Paper paper)
    {
        foreach (var (x, y, size) in new[] { (-40f, 4f, 1f), (14f, -8f, 0.8f), (46f, 12f, 1.1f) })
            using (paper.At(x, y, size))
                paper.Lay(Shape.Blob("0,0! 30,-7 24,9 0,13 -26,9 -30,-3 -12,-12 14,-12!"), Hue.Of("#4E9A78"), 2);
        using (paper.At(20, -6))
        {
            // The outer petals come first and the upright one last, so the pale middle petal lies
            // over the others.
            foreach (float turn in new[] { -62f, 62, -34, 34, 0 })
                paper.Lay(Shape.Blob("0,2! -9,-10 0,-27! 9,-10").Turned(turn), Hue.Of(turn == 0 ? "#FFE3E8" : "#F79AAE"), 2, 0.9f);
        }
    }

    /// <summary>The near bank: gardens, then roofs seen from behind.</summary>
    public static void LowerTown(Paper paper, float top, float bottom)
    {
        // One chance serves the ridge, then the trees, then the roofs. An extra draw in any of
        // them changes everything after it.
        var chance = new Chance(77);
        paper.Lay(
            TownSky.Ridge(chance, top + 40, 16, 12, bottom),
            Stock.Printed(Hue.Of("#5E9E7C"), Pattern.Waves, Hue.Of("#70AE8A"), 1.4f),
            12
        );
        for (int i = 0; i < 15; i++)
            TownStreets.Tree(
                paper,
                TownSky.LEFT + 40 + i * 124 + chance.Between(-30, 30),
                top + chance.Between(150, 190),
                chance.Between(0.9f, 1.25f),
                chance.Pick([Hue.Of("#3F8B72"), Hue.Of("#D9704A"), Hue.Of("#E0973C"), Hue.Of("#4E9A78"), Hue.Of("#C24E5C")]),
                chance
            );
        SKColor[] colors = [Hue.Of("#7A3E78"), Hue.Of("#A23B58"), Hue.Of("#2C6C78"), Hue.Of("#B85F38"), Hue.Of("#4B4A8A")];
        for (int row = 0; row < 5; row++)
        {
            // Rows go from far to near, 118 apart, while a roof reaches 190 down from its row
            // line. Each nearer row therefore covers the lower part of the one behind, even where
            // a ridge sits 18 deeper.
            float ridge = top + 230 + row * 118;
            // The step is made at the end of the body, once the width is known. It is at least
            // 210, so the loop ends.
            for (float x = TownSky.LEFT - 60 + row * 70; x < TownSky.RIGHT + 40; )
            {
                float width = chance.Between(210, 290);
                var color = chance.Pick(colors).Shade(row * 0.07f);
                float high = chance.Between(-18, 18);
                if (chance.Is(0.5f))
                {
                    // Laid before the roof, which hides the chimney's lower 30 and leaves 40
                    // standing above the ridge.
                    paper.Lay(Shape.Box(x + width * 0.7f, ridge + high - 40, 26, 70), Hue.Of("#A0574E"), 5);
                    paper.Lay(Shape.Box(x + width * 0.7f - 4, ridge + high - 48, 34, 11, 2), Hue.Of("#6E3A48"), 3);
                }
                // The eaves spread 22 past the width on both sides. Neighbours are at most 24
                // apart, so their eaves overlap by 20 or more. Only the ridge moves with high,
                // which keeps the eaves of a row level.
                paper.Lay(
                    Shape.Blob(
                        $"{x + 26},{ridge + high}! {x + width - 26},{ridge + high}! {x + width + 22},{ridge + 190}! {x - 22},{ridge + 190}!"
                    ),
                    Stock.Printed(color, Pattern.Scales, color.Shade(0.24f), 1.25f),
                    12,
                    2,
                    0.18f
                );
                paper.Lay(Shape.Box(x + 14, ridge + high - 7, width - 28, 14, 5), color.Lit(0.2f), 5);
                if (chance.Is(0.6f))
                    Dormer(paper, x + width * chance.Between(0.3f, 0.6f), ridge + high + 84, color);
                x += width + chance.Between(0, 24);
            }
        }
    }

    /// <summary>
    /// The little roof is laid last, to cover the top of the wall and lie over the glow from the
    /// window.
    /// </summary>
    static void Dormer(Paper paper, float x, float y, SKColor color)
    {
        paper.Lay(Shape.Box(x - 22, y - 34, 44, 40), Hue.Of("#F2CDA6"), 5);
        paper.Lay(Shape.Box(x - 13, y - 26, 26, 26, 2), Hue.Of("#FFE59A"), 0, light: 0.3f);
        paper.Flat(Shape.Box(x - 1, y - 26, 2, 26), color.Shade(0.4f));
        paper.Glow(x, y - 14, 44, Hue.Of("#FFB84E"), 0.5f);
        paper.Lay(Shape.Blob($"{x - 33},{y - 28}! {x},{y - 60}! {x + 33},{y - 28}!"), color.Lit(0.1f), 5);
    }

    /// <summary>The red bridge that leads across.</summary>
    public static void Bridge(Paper paper, float length)
    {
        var red = Hue.Of("#C2343C");
        float half = 92;
        // Seen along its planks, going down the screen.
        paper.Lay(
            Shape.Blob($"{-half + 14},0! {half - 14},0! {half + 12},{length}! {-half - 12},{length}!"),
            Stock.Printed(Hue.Of("#E2B07E"), Pattern.Stripes, Hue.Of("#CF9866"), 1),
            16,
            light: 0.06f
        );
        // The deck widens by 26 per side over its whole length, but these seams widen by a fixed
        // 0.04 per unit of y. The two slopes agree at a length of 650, so another length changes
        // how the seams meet the edges.
        for (float y = 12; y < length; y += 20)
            paper.Flat(Shape.Box(-half + 8 - y * 0.04f, y, half * 2 - 16 + y * 0.08f, 2), Hue.Of("#B57E54").Fade(0.6f));
        foreach (int side in new[] { -1, 1 })
        {
            paper.Lay(Strip.Of([new SKPoint(side * (half - 12), -34), new SKPoint(side * (half + 10), length - 36)], [6, 8]), red, 7);
            // Six posts, both ends included, stand on a line from 80 to 102 off the centre, which
            // is also the line of the rail above. The half - 12 and the 22 here must stay in step
            // with the rail's end points.
            for (int i = 0; i <= 5; i++)
            {
                float share = i / 5f,
                    x = side * (half - 12 + share * 22),
                    y = length * share;
                paper.Lay(Shape.Box(x - 6, y - 50, 12, 56, 2), red.Shade(0.08f), 5);
                paper.Lay(
                    Shape.Blob($"{x - 9},{y - 48}! {x - 7},{y - 60} {x},{y - 70}! {x + 7},{y - 60} {x + 9},{y - 48}!"),
                    Stock.Gold,
                    3
                );
            }
        }
    }

    /// <summary>Light that drifts over the water; the right edge goes on at the left.</summary>
    public static void Glitter(Paper paper)
    {
        var chance = new Chance(52);
        for (int i = 0; i < 60; i++)
        {
            float x = chance.Between(0, 1024),
                y = chance.Between(10, 390),
                half = chance.Between(12, 44);
            // Each glint is drawn three times so that one cut off at an edge goes on at the other:
            // at x 1010 with half 30 it reaches 1040, and its copy at -14 fills 0 to 16. As half
            // stays below 44, one copy to each side is enough.
            foreach (float at in new[] { x - 1024, x, x + 1024 })
                paper.Flat(Shape.Blob($"{at - half},{y}! {at},{y - 2.4f} {at + half},{y}! {at},{y + 2.4f}"), Hue.Of("#FFF3D0").Fade(0.5f));
        }
    }
}
