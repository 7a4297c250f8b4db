/*
 * Draws three teas and five meals onto a Paper, with no grade: each entry in Teas or Meals is one
 * fixed picture. Shapes are laid back to front, so contents follow their container and toppings
 * follow the contents. The hot dishes call the shared Steam helper before anything else, which
 * leaves the vessel in front of it. Liquid and noodles are held inside their container by
 * paper.Within, whose block must close before anything that sticks out is drawn. No state is kept,
 * and positions that look random come from fixed numbers, so a picture repeats exactly.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>Barley tea against tiredness, and five meals, from a snack to a feast.</summary>
static class Pantry
{
    public static readonly Action<Paper>[] Teas = [Cup, IcedGlass, Kettle],
        Meals = [RiceBall, SeaweedLunch, Noodles, ScatteredSushi, FeastBoxes];

    static readonly SKColor cream = Hue.Of("#FFF3DA"),
        tea = Hue.Of("#B4682E"),
        nori = Hue.Of("#2F4A3E"),
        rice = Hue.Of("#FFFDF6");

    static void Cup(Paper paper)
    {
        Steam(paper, 0, -34);
        paper.Lay(Blob("-30,-18! -26,34 -16,46! 16,46! 26,34 30,-18!"), Hue.Of("#6E98B8"), 4, 2.4f);
        paper.Lay(Blob("-28,2! 28,2! 27,14! -27,14!"), cream, 0, 1);
        // Two ovals make the rim and the tea. The inner one is smaller and sits 1 lower, which
        // leaves a rim of 4.5 at the back and 2.5 at the front.
        paper.Lay(Oval(0, -18, 31, 10), Hue.Of("#8FB8D4"), 0.8f, 1.8f);
        paper.Lay(Oval(0, -17, 25, 6.5f), tea, 0, 1);
    }

    static void IcedGlass(Paper paper)
    {
        // The straw goes first so that the glass covers its lower part and only the piece above
        // the rim stands out.
        paper.Lay(Strip.Of("8,10 20,-30 26,-62", 4, 4, 4), Hue.Of("#E4583C"), 2, 1.4f);
        using var glass = Blob("-34,-38! 34,-38! 27,52! -27,52!");
        paper.Lay(glass, Hue.Of("#DCEFF8"), 4, 2.2f);
        // The tea shape is deliberately larger than the glass and is trimmed by the clip. Its
        // surface is at -18 while the first ice cube starts at about -24, so the ice pokes out.
        using (paper.Within(glass))
        {
            paper.Lay(Blob("-40,-18! 40,-18! 40,60! -40,60!"), Hue.Of("#C97A34"), 0, 1.4f, 0.24f);
            // The last two arguments of Turned are the cube's own centre: -21 + 11 and -24 + 11
            // give -10,-13. Move the box and they must move too, or the cube swings away.
            paper.Lay(Box(-21, -24, 22, 22, 4).Turned(-12, -10, -13), Stock.Glass(Hue.Of("#E8F6FF"), 0.85f), 1.4f, 1.4f);
            paper.Lay(Box(3, -14, 20, 20, 4).Turned(16, 13, -4), Stock.Glass(Hue.Of("#E8F6FF"), 0.85f), 1.4f, 1.4f);
        }
        paper.Lay(Strip.Of("-24,-24 -21,8 -18,38", 1.6f, 3.6f, 1.6f), SKColors.White.Fade(0.6f), 0, 0);
        paper.Lay(Box(-30, 44, 60, 11, 4), Stock.Silver, 2, 1.6f);
    }

    static void Kettle(Paper paper)
    {
        Steam(paper, 50, -38);
        // Handle and spout come before the body, which covers the ends where they join it.
        paper.Lay(Curve("-34,-14 -36,-52 0,-60 36,-52 34,-14").Band(8), Stock.Gold, 3, 1.8f);
        paper.Lay(Blob("28,10! 46,-2 50,-26! 60,-24! 60,8 40,34!"), Stock.Gold, 3, 2);
        paper.Lay(Blob("-42,6 -30,-18 0,-26 30,-18 42,6 36,40! 26,50! -26,50! -36,40!"), Stock.Gold, 4, 2.6f);
        paper.Lay(Oval(0, -22, 23, 7.5f), Stock.Gold, 2, 1.8f);
        paper.Lay(Circle(0, -32, 6.5f), Hue.Of("#7A3A2E"), 2, 1.6f);
        paper.Lay(Circle(0, 14, 18), cream, 1.4f, 1.4f);
        paper.Write("麦", 0, 23, 25, Hue.Of("#7A3A2E"), align: 0.5f, isSerif: true);
    }

    static void RiceBall(Paper paper)
    {
        paper.Lay(Blob("0,-46 22,-26 46,26 34,44 0,46 -34,44 -46,26 -22,-26"), rice, 4, 2.6f, 0.08f);
        paper.Lay(Box(-18, 8, 36, 39, 2), nori, 1.4f, 1.8f);
        // Each grain is tilted by three times its x, so -10 gives -30 degrees and 8 gives 24, and
        // turns about its own centre. The lowest, at y 4 with a half length of 3, stays clear of
        // the nori, which starts at 8.
        foreach (var (x, y) in new[] { (-10f, -18f), (8f, -12f), (-2f, -30f), (16f, 2f), (-22f, 4f) })
            paper.Flat(Oval(x, y, 3, 1.8f).Turned(x * 3, x, y), Hue.Of("#E4DACC"));
    }

    static void SeaweedLunch(Paper paper)
    {
        using (paper.At(0, 2, 1, -6))
        {
            paper.Lay(Box(-52, -36, 104, 74, 7), Hue.Of("#C93A42"), 4, 2.4f);
            paper.Lay(Box(-46, -30, 92, 62, 4), rice, 0, 1.6f);
            // The nori stops at x 12 while the rice runs to 46, leaving a column for the side
            // dishes. The red circle at -15,1 is the exact centre of the nori, so the two belong
            // together.
            paper.Lay(Box(-42, -26, 54, 54, 2), nori, 1.6f, 1.6f);
            // Strip.Of takes one width for each point, here three of both; keep the counts equal
            // when adding a point.
            paper.Lay(Strip.Of([new(20, 18), new(30, 0), new(38, -20)], [7, 8, 6], true), Hue.Of("#E0A04C"), 2, 1.8f);
            paper.Lay(Circle(26, 20, 7), Hue.Of("#F2CE4C"), 1.6f, 1.4f);
            paper.Lay(Circle(-15, 1, 8.5f), Hue.Of("#E4486C"), 1.6f, 1.6f);
        }
    }

    static void Noodles(Paper paper)
    {
        Steam(paper, -14, -40);
        Steam(paper, 14, -44);
        paper.Lay(Blob("-52,-10! -42,26 -20,44! 20,44! 42,26 52,-10!"), Hue.Of("#35508C"), 4, 2.6f);
        paper.Lay(Box(-22, 42, 44, 10, 3), Hue.Of("#2A3F70"), 2, 1.6f);
        paper.Lay(Oval(0, -10, 53, 17), Hue.Of("#5F80BE"), 1.4f, 1.8f);
        paper.Lay(Oval(0, -9, 46, 13), Hue.Of("#E0A45C"), 0, 1.2f);
        // This oval repeats the one just laid and serves as the clip, so change both together.
        // Noodle ends such as 44,-16 fall outside it and are cut at the edge of the broth.
        using (var broth = Oval(0, -9, 46, 13))
        using (paper.Within(broth))
            foreach (string noodle in new[] { "-44,-4 -20,-16 4,-4 30,-14", "-36,2 -14,-8 12,3 40,-4", "-28,-12 -4,-18 20,-10 44,-16" })
                paper.Lay(Curve(noodle).Band(6), Hue.Of("#FFF6E0"), 1, 1);
        paper.Lay(Circle(-16, -11, 9.5f), rice, 1.6f, 1.4f);
        paper.Line(Curve("-20,-11 -16,-15 -12,-11 -16,-8 -18,-10"), Hue.Of("#E4688C"), 2);
        paper.Lay(Box(6, -20, 24, 14, 3), Hue.Of("#D98A3C"), 1.6f, 1.6f);
        paper.Lay(Strip.Of("-2,-6 34,-34 58,-52", 3, 2.4f, 2), Hue.Of("#8A4A34"), 2, 1.2f);
    }

    static void ScatteredSushi(Paper paper)
    {
        paper.Lay(Circle(0, 2, 54), Hue.Of("#2C1A33"), 4, 2.6f);
        paper.Lay(Circle(0, 2, 47), Hue.Of("#C9343E"), 0, 1.6f);
        paper.Lay(Circle(0, 2, 42), rice, 1.4f, 1.6f);
        for (int i = 0; i < 12; i++)
        {
            // Even strips sit at radius 26 and odd ones at 14, in steps of 66 degrees, so no two
            // of the twelve share a spot. With a half length of 9 the outer ones reach at most
            // about 35, inside the rice at 42.
            var at = Knot.Around(0, 2, i % 2 == 0 ? 26 : 14, i * 66).Place;
            // The box is placed around the point and turned about that same point, so the turn
            // changes its direction but not its place.
            paper.Lay(Box(at.X - 9, at.Y - 2.5f, 18, 5, 2).Turned(i * 47, at.X, at.Y), Hue.Of("#F7CE4C"), 1.2f, 1);
        }
        foreach (var (x, y, turn) in new[] { (-20f, -16f, 20f), (18f, 20f, 200f), (-14f, 24f, -40f) })
            using (paper.At(x, y, 1, turn))
                paper.Lay(Blob("-12,6! -13,-6 0,-13 13,-6 12,6! 4,0 -4,0"), Hue.Of("#F2813C"), 2, 1.6f);
        paper.Lay(Flower(18, -14, 12, 5, -90), Hue.Of("#F7A8BE"), 2, 1.4f);
        foreach (var (x, y) in new[] { (0f, 0f), (6f, 5f), (-5f, 6f), (30f, 4f) })
            paper.Lay(Circle(x, y, 4), Hue.Of("#E4483C"), 1.2f, 1);
        paper.Lay(Strip.Of("-32,2 -26,10 -30,18", 2, 3.6f, 1), Hue.Of("#5FA85A"), 1.2f, 1);
    }

    static void FeastBoxes(Paper paper)
    {
        // The lowest box is drawn first: y is 30, then 7, then -16. With a height of 23 each box
        // ends where the one below starts, and the upper one's edge lies on top.
        for (int i = 2; i >= 0; i--)
        {
            float y = -16 + i * 23;
            paper.Lay(
                Corners(-44, y, 44, y, 44, y + 23, -44, y + 23),
                Stock.Printed(Hue.Of("#2C1A33"), Pattern.Waves, Hue.Of("#C9963E"), 0.55f),
                3.4f,
                2
            );
            paper.Lay(Box(-44, y, 88, 4), Stock.Gold, 0.8f, 1);
        }
        // The open top starts at -16, the top edge of the upper box; a new box height or count
        // means moving this and the food.
        paper.Lay(Corners(-44, -16, -30, -36, 30, -36, 44, -16), Hue.Of("#C9343E"), 1.6f, 1.8f);
        foreach (
            var (x, y, size, color) in new[]
            {
                (-22f, -28f, 9f, "#F2813C"),
                (-4f, -31f, 8f, "#F7CE4C"),
                (13f, -29f, 9f, "#7FBF7A"),
                (28f, -24f, 7f, "#F7A8BE"),
            }
        )
            paper.Lay(Circle(x, y, size), Hue.Of(color), 2, 1.6f, 0.24f);
        // The lid is drawn at its own full width of 96, then shrunk to about 60, tilted and set
        // down behind the last piece of food as a separate group.
        using (paper.At(26, -44, 0.62f, 14))
        {
            paper.Lay(Box(-48, -12, 96, 15, 4), Hue.Of("#2C1A33"), 4, 2.4f);
            paper.Lay(Box(-48, 0, 96, 4), Stock.Gold, 0, 1);
        }
        // The flower goes on last because it spans the seams of all three boxes' fronts, from y 2
        // to 34.
        paper.Lay(Flower(0, 18, 16, 5, -90), Stock.Gold, 2.4f, 1.6f);
    }

    /// <summary>
    /// Draws two wavy strands that rise from about y, one on each side of x. For 0,-34 the left one
    /// runs from -7,-28 up to -9,-54 and the right from 7,-30 to 5,-56. A caller gives a point just
    /// above the opening and calls this before drawing the vessel. Invariant formatting protects
    /// the commas between coordinates.
    /// </summary>
    static void Steam(Paper paper, float x, float y)
    {
        paper.Lay(
            Curve(FormattableString.Invariant($"{x - 7},{y + 6} {x - 13},{y - 4} {x - 5},{y - 12} {x - 9},{y - 20}")).Band(4.6f),
            Hue.Of("#FFFDF6"),
            1.6f,
            0.8f
        );
        paper.Lay(
            Curve(FormattableString.Invariant($"{x + 7},{y + 4} {x + 2},{y - 5} {x + 10},{y - 13} {x + 5},{y - 22}")).Band(4.6f),
            Hue.Of("#FFFDF6"),
            1.6f,
            0.8f
        );
    }
}
