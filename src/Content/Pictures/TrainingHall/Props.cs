/*
 * Draws the dojo's single objects around 0,0, so that they can be cut out as scraps or, like the
 * drum, placed and scaled inside a scenery. Dummy and BrokenDummy are built from the same Post,
 * Body and Head; the broken one scatters them at other places, sizes and angles. Timber is shared
 * with the practice hall, so changing it recolours the hall's beams as well.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.TrainingHall;

/// <summary>The things that stand in the dojo, each around its middle.</summary>
static class Props
{
    public static readonly SKColor Timber = Hue.Of("#8A5238"),
        Straw = Hue.Of("#E8C070");

    /// <summary>A hand drum seen from above.</summary>
    public static void Drum(Paper paper)
    {
        paper.Trim(Circle(0, 0, 90), Stock.Printed(Hue.Crimson, Pattern.Waves, scale: 0.6f), Stock.Gold, 4, 5);
        // Sixteen studs at 22.5 degrees close the circle. At radius 81 they reach from 76.5 to
        // 85.5, which keeps them between the drumhead at 69 and the rim at 90.
        for (int i = 0; i < 16; i++)
        {
            var stud = Knot.Around(0, 0, 81, i * 22.5f);
            paper.Lay(Circle(stud.X, stud.Y, 4.5f), Stock.Gold, 1.5f, 0.8f);
        }
        paper.Trim(Circle(0, 0, 69), Hue.Cream, Stock.Gold, 3, 3);
        paper.Flat(Flower(0, 0, 58), Hue.Peach.Fade(0.45f));
    }

    public static void Mat(Paper paper)
    {
        paper.Trim(Oval(0, -4, 156, 36), Stock.Printed(Hue.Teal, Pattern.Waves, scale: 0.6f), Straw, 5, 4);
        paper.Line(Oval(0, -4, 142, 28), Hue.Cream.Fade(0.5f), 2);
    }

    /// <summary>A post wrapped in straw, with a lantern for a head and a target on its chest.</summary>
    public static void Dummy(Paper paper)
    {
        // The post and arms go behind the body, which hides the post's top at 20 and the middle of
        // the arms.
        Post(paper, 20);
        paper.Lay(Box(-62, -22, 124, 13, 6), Timber.Lit(0.15f), 4);
        foreach (float x in new[] { -60f, 60 })
            paper.Lay(Circle(x, -15, 13), Stock.Printed(Hue.Crimson, Pattern.Dots, scale: 0.4f), 3);
        Body(paper, Straw);
        // The discs must go from large to small, since each covers the middle of the one before.
        foreach (var (radius, color) in new[] { (20f, Hue.Cream), (14, Hue.Crimson), (8, Hue.Cream), (4, Hue.Crimson) })
            paper.Lay(Circle(0, 2, radius), color, 1.5f, 0.8f);
        using (paper.At(0, -60))
            Head(paper, isAwake: true);
    }

    public static void BrokenDummy(Paper paper)
    {
        // The stump keeps the same foot as the whole dummy, so the two pictures line up when one
        // replaces the other. The splinters start at 50, 4 below the stump's top, to hide the
        // straight cut.
        Post(paper, 46);
        paper.Lay(Corners(-9, 50, -9, 14, -3, 26, 2, 6, 9, 24, 9, 50), Timber.Lit(0.2f), 3);
        using (paper.At(-34, 48, 0.8f, -62))
            Body(paper, Straw.Shade(0.3f));
        paper.Lay(Box(-4, 70, 72, 10, 5).Turned(-14, 30, 74), Timber, 3);
        using (paper.At(44, 56, 0.85f, 28))
            Head(paper, isAwake: false);
    }

    static void Post(Paper paper, float top)
    {
        // The height is worked out from the top so that the post always ends at 78, on its foot: a
        // top of 20 gives 58, one of 46 gives 32. The top must stay above 78.
        paper.Lay(Box(-9, top, 18, 78 - top), Timber, 3);
        paper.Lay(Corners(-22, 66, 22, 66, 36, 84, -36, 84), Timber.Shade(0.25f), 4);
    }

    static void Body(Paper paper, SKColor straw)
    {
        paper.Lay(
            Blob("-24,-34! 24,-34! 32,0 26,34 34,54! 16,46! 8,58! 0,47! -10,57! -17,46! -34,54! -26,34 -32,0"),
            Stock.Printed(straw, Pattern.Stripes, straw.Shade(0.15f), 0.45f),
            4
        );
        paper.Lay(Box(-29, 28, 58, 9, 4), Hue.Teal, 2);
    }

    static void Head(Paper paper, bool isAwake)
    {
        // This tall piece lies behind the lantern and shows only above and below it, as its caps.
        paper.Lay(Box(-12, -31, 24, 62, 3), Hue.Wine, 2);
        paper.Lay(Oval(0, 0, 30, 26), isAwake ? Hue.Cream : Hue.Peach.Shade(0.2f), 3);
        paper.Lay(Box(-29, -17, 58, 8, 3), isAwake ? Hue.Crimson : Hue.Wine, 1.5f);
        // The eyes are centred on x 2, not 0, and so is the mouth, which turns the face slightly
        // to the right. Move them together.
        foreach (float x in new[] { -9f, 13 })
            if (isAwake)
                paper.Flat(Oval(x, 2, 3, 4.5f), Hue.Ink);
            else
                paper.Flat(Star(x, 2, 7, 4, 0.25f, 45), Hue.Ink);
        // y grows downwards, so a middle point at 16 between ends at 13 makes a smile, and the
        // reverse a frown.
        paper.Line(Curve(isAwake ? "-4,13 2,16 8,13" : "-4,16 2,13 8,16"), Hue.Ink, 2);
    }

    public static void Mallet(Paper paper)
    {
        paper.Lay(Box(-6, -30, 12, 92, 5), Straw, 3);
        paper.Lay(Box(-40, -62, 80, 46, 12), Timber.Lit(0.15f), 4);
        // x is the left edge of a band 8 wide, so -30 and 22 are mirror images: -30 to -22 and 22
        // to 30.
        foreach (float x in new[] { -30f, 22 })
            paper.Lay(Box(x, -62, 8, 46), Stock.Gold, 1);
    }
}
