/*
 * Draws a set of independent landmarks, each by a public method that takes the paper and lays
 * sheets around a local origin on the ground line. Up is negative y, so tops lie near -200 and
 * feet near 2. The methods keep no state between calls and share just four colours; the caller
 * decides where a landmark goes and how large it is. Roses, lamp post, market stall and lantern
 * come from the helpers of other scenes and people. Back parts are laid before front parts
 * throughout.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>Landmarks of the areas that share another's stage. Each stands centred on 0,0 and is about 200 high, like all landmarks.</summary>
static class SideStages
{
    static readonly SKColor dark = Hue.Of("#3E2438"),
        crimson = Hue.Of("#B5303C"),
        cream = Hue.Of("#FFF3DA"),
        wood = Hue.Of("#A8623E");

    /// <summary>A tower of beds that roses have overgrown.</summary>
    public static void Beds(Paper paper)
    {
        // Beds are stacked 34 apart while their posts are 38 high, so each bed's posts overlap
        // those below by 4. The shift alternates between -5 and 5, and the tilt cycles through
        // -2.4, 0 and 2.4 degrees, which makes the pile look unsteady.
        for (int i = 0; i < 5; i++)
            using (paper.At(i % 2 * 10 - 5, -i * 34, 1, (i % 3 - 1) * 2.4f))
            {
                foreach (int side in new[] { -1, 1 })
                    paper.Lay(Shape.Box(side * 66 - 5, -36, 10, 38, 3), wood, 3);
                paper.Lay(
                    Shape.Box(-68, -24, 136, 18, 6),
                    i % 2 == 0
                        ? Stock.Printed(Hue.Of("#E8808C"), Pattern.Flowers, scale: 0.4f)
                        : Stock.Printed(Hue.Of("#8FB08A"), Pattern.Stripes, scale: 0.6f),
                    4
                );
                paper.Lay(Shape.Box(-62, -33, 38, 14, 6), cream, 3);
            }
        // The numbers after the path are widths, one for each of its five points; the final 0
        // brings the stem to a tip. Add a width whenever you add a point.
        paper.Lay(Strip.Of("-80,2 -50,-40 -86,-86 -44,-130 -70,-176", 8, 7, 6, 5, 0), Hue.Of("#3F7A44"), 4);
        paper.Lay(Strip.Of("76,2 92,-50 56,-94 84,-140 50,-190", 8, 7, 6, 5, 0), Hue.Of("#3F7A44"), 4);
        // The roses come last to cover the stems. Their positions are set by hand to follow the
        // two paths, with one on top of the pile, so they must move with the stems.
        foreach (
            var (x, y, size) in new[]
            {
                (-58f, -34f, 15f),
                (-74f, -92f, 17f),
                (-52f, -140f, 14f),
                (84f, -46f, 17f),
                (64f, -96f, 14f),
                (76f, -146f, 17f),
                (0f, -184f, 19f),
            }
        )
            People.Ibara.Rose(paper, x, y, size, Hue.Of("#D8324E"));
    }

    /// <summary>A platform with one lamp, and a star that gets off.</summary>
    public static void Platform(Paper paper)
    {
        paper.Lay(Shape.Corners(-100, -16, 100, -16, 88, 2, -88, 2), Stock.Printed(Hue.Of("#6E78BC"), Pattern.Checks, scale: 0.4f), 6);
        paper.Lay(Shape.Box(-104, -24, 208, 10, 2), Hue.Of("#E9B44C"), 3);
        // The glow lies under the lamp and shares its x of -52. The two lit shades below sit 28 to
        // either side of it, so these three places belong together.
        paper.Glow(-52, -140, 74, Hue.Of("#FFD46A"), 0.9f);
        using (paper.At(-52, -24, 0.82f))
            TownThings.LampPost(paper);
        foreach (float x in new[] { -80f, -24 })
            paper.Lay(
                Shape.Blob($"{x - 8},-132! {x + 8},-132! {x + 11},-118 {x + 7},-106! {x - 7},-106! {x - 11},-118"),
                Hue.Of("#FFE9A0"),
                3
            );
        // The trail widens from 0 to 13 towards the star, which is laid afterwards and hides the
        // blunt end.
        paper.Lay(Strip.Of("96,-196 70,-150 44,-108", 0, 8, 13), Hue.Of("#FFF0B4").Fade(0.8f), 0, 0);
        paper.Lay(Shape.Star(36, -88, 33, 5, 0.52f, -14), Stock.Gold, 6);
        foreach (float x in new[] { 28f, 44 })
            paper.Flat(Shape.Oval(x, -90, 3, 5), Hue.Ink);
        // The case ends at -24, the top of the platform's edge, so it stands on the ground beside
        // the star. Its handle is centred on the same x, 72.
        paper.Lay(Shape.Box(56, -46, 32, 22, 4), crimson, 4);
        paper.Line(Shape.Curve("65,-46 72,-55 79,-46"), dark, 3);
    }

    /// <summary>A trunk with too many locks.</summary>
    public static void Trunk(Paper paper)
    {
        paper.Lay(Shape.Box(-88, -84, 176, 86, 6), Stock.Printed(Hue.Of("#8E3A4A"), Pattern.Lattice, Hue.Of("#A8505A"), 0.7f), 7);
        paper.Lay(Shape.Blob("-92,-80! -88,-124 -50,-146 50,-146 88,-124 92,-80!"), Hue.Of("#A8434E"), 6);
        foreach (float x in new[] { -62f, 0, 62 })
            paper.Lay(Shape.Blob($"{x - 9},2! {x - 9},-140 {x + 9},-140 {x + 9},2!"), Stock.Copper, 3);
        // The gold band spans -92 to -79 and so hides the joint where the lid, ending at -80,
        // overlaps the body, starting at -84.
        paper.Lay(Shape.Box(-96, -92, 192, 13, 3), Stock.Gold, 4);
        foreach (
            var (x, y, size) in new[]
            {
                (0f, -66f, 1.2f),
                (-34f, -58f, 0.8f),
                (36f, -60f, 0.85f),
                (-70f, -62f, 0.7f),
                (72f, -58f, 0.75f),
                (-18f, -24f, 0.7f),
                (26f, -22f, 0.65f),
            }
        )
            using (paper.At(x, y, size, x % 13))
            {
                // The shackle is a full ring from -28 to 0; the lock's body, laid next from -12
                // down, hides its lower part so that it reads as a bow.
                using var loop = Shape.Oval(0, -14, 11, 14).Op(Shape.Oval(0, -14, 6, 9), SKPathOp.Difference);
                paper.Lay(loop, Stock.Silver, 2);
                paper.Lay(Shape.Box(-15, -12, 30, 27, 5), Stock.Gold, 4);
                paper.Flat(Shape.Circle(0, -1, 3.6f), dark);
                paper.Flat(Shape.Box(-1.6f, 0, 3.2f, 8), dark);
            }
        paper.Lay(Shape.Blob("40,-146! 58,-176 84,-172! 78,-156 62,-140!"), cream, 4);
    }

    public static void Stall(Paper paper)
    {
        // The stall is drawn by TownThings; this method gives it colours and fits it to the
        // landmark's space with a small shift and scale.
        using (paper.At(4, 2, 0.98f))
            TownThings.Stall(paper, Hue.Of("#E0803C"), [Hue.Of("#E5484D"), Hue.Of("#F6B73C"), Hue.Of("#7A4B96")]);
    }

    /// <summary>The drum that counts the bouts.</summary>
    public static void Drum(Paper paper)
    {
        foreach (int side in new[] { -1, 1 })
        {
            paper.Lay(Strip.Of([new(side * 84, 2), new(side * 44, -96)], [7, 7]), wood, 5);
            // The brace starts on the opposite side, at -40 for side 1, so the two braces cross
            // under the drum.
            paper.Lay(Strip.Of([new(side * -40, 2), new(side * 62, -64)], [5, 5]), wood.Shade(0.2f), 3);
        }
        paper.Lay(Shape.Box(-76, -66, 152, 11, 3), wood, 5);
        paper.Lay(Shape.Circle(0, -122, 72), Stock.Printed(crimson, Pattern.Waves, scale: 0.7f), 8);
        // Eighteen studs stand 20 degrees apart on radius 64, midway between the skin's 56 and the
        // rim's 72. For i = 9 the angle is 180 degrees and the stud lands at -64,-122.
        for (int i = 0; i < 18; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 9);
            paper.Lay(Shape.Circle(cos * 64, -122 + sin * 64, 4), Stock.Gold, 1);
        }
        paper.Lay(Shape.Circle(0, -122, 56), cream, 2);
        // The origin moves to the drum's centre first, so the three arms turn about it in steps of
        // 120 degrees.
        for (int i = 0; i < 3; i++)
            using (paper.At(0, -122, 1, i * 120))
                paper.Lay(Shape.Blob("0,0! -12,-18 -2,-38 20,-36 26,-20! 14,-28 4,-18"), Hue.Of("#2C4F8A"), 0);
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Strip.Of([new(side * 30, -188), new(side * 96, -166)], [5, 5], true), Hue.Of("#E9B87C"), 5);
    }

    /// <summary>An empty stool in the light: somebody is next.</summary>
    public static void Stool(Paper paper)
    {
        // The beam goes first: the shade then covers its narrow top, and the stool stands in front
        // of it.
        paper.Lay(Shape.Blob("-14,-186! 14,-186! 92,-8! -92,-8!"), Stock.Glass(Hue.Of("#FFE9A0"), 0.6f), 0, 0);
        paper.Lay(Shape.Oval(0, -4, 96, 14), Hue.Of("#FFEBB0"), 2);
        paper.Lay(Shape.Blob("-26,-204! 26,-204! 36,-176! -36,-176!"), dark, 5);
        paper.Lay(Shape.Oval(0, -176, 34, 7), Hue.Of("#FFF8D8"), 1);
        // Factors 0.7 and 1.3 spread the legs from about 18 at the seat to 34 at the floor. At the
        // height of the rung they are about 26 out, which is why the rung reaches from -26 to 26.
        foreach (float x in new[] { -26f, 26 })
            paper.Lay(Strip.Of([new(x * 0.7f, -58), new(x * 1.3f, -2)], [5, 4]), wood, 4);
        paper.Lay(Shape.Box(-26, -32, 52, 6, 2), wood.Shade(0.2f), 2);
        paper.Lay(Shape.Box(-40, -68, 80, 15, 6), crimson, 5);
        paper.Lay(Shape.Box(-40, -72, 80, 8, 4), Hue.Of("#E0606A"), 1);
    }

    /// <summary>A trapdoor with a ladder that goes down.</summary>
    public static void Trapdoor(Paper paper)
    {
        paper.Lay(Shape.Corners(-84, -52, 84, -52, 104, 2, -104, 2), Stock.Printed(wood, Pattern.Stripes, wood.Shade(0.2f), 1.2f), 7);
        paper.Lay(Shape.Corners(-56, -44, 56, -44, 68, -8, -68, -8), Hue.Of("#1E1430"), 2);
        paper.Glow(0, -26, 60, Hue.Of("#6FC8C0"), 0.7f);
        // The open lid shares its lower edge, -56,-44 to 56,-44, with the hole's back edge, so it
        // appears hinged there.
        paper.Lay(Shape.Corners(-56, -44, 56, -44, 66, -134, -48, -140), Stock.Printed(Hue.Of("#C98A5C"), Pattern.Stripes, wood, 1.2f), 7);
        paper.Lay(Shape.Circle(8, -118, 10).Op(Shape.Circle(8, -118, 5), SKPathOp.Difference), Stock.Copper, 3);
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Strip.Of([new(side * 18 + 6, -184), new(side * 21, -10)], [5, 5]), Hue.Of("#E9B87C"), 4);
        // The rungs drift 4 to the left on the way down, following the rails, whose middle moves
        // from 6 to 0.
        for (int i = 0; i < 6; i++)
            paper.Lay(Shape.Box(-16 + (5 - i) * 0.8f, -168 + i * 27, 40, 7, 2), Hue.Of("#E9B87C"), 3);
    }

    /// <summary>A rope ladder into the dark under the roof, and somebody's lamp.</summary>
    public static void RopeLadder(Paper paper)
    {
        paper.Lay(Shape.Box(-100, -202, 200, 18, 3), Stock.Printed(wood, Pattern.Stripes, wood.Shade(0.2f), 1), 6);
        foreach (int side in new[] { -1, 1 })
            paper.Line(
                Shape.Curve($"{side * 26 - 22},-190 {side * 26 - 28},-130 {side * 26 - 16},-66 {side * 26 - 24},-4"),
                Hue.Of("#E9C27A"),
                6
            );
        // The sine shifts the rungs by up to 5 either way, for instance 0, 4.7 and 3.4 for the
        // first three, so the ladder seems to sway.
        for (int i = 0; i < 6; i++)
            paper.Lay(Shape.Box(-54 + MathF.Sin(i * 1.2f) * 5, -168 + i * 29, 62, 8, 3), Hue.Of("#C98A5C"), 4);
        using var wheel = Shape.Circle(62, -166, 20).Op(Shape.Circle(62, -166, 6), SKPathOp.Difference);
        paper.Lay(wheel, Stock.Copper, 4);
        // This rope leaves the pulley near its right edge and leads down to the lantern; move the
        // three together.
        paper.Line(Shape.Curve("80,-166 80,-100"), Hue.Of("#E9C27A"), 4);
        People.Yuzuha.Lantern(paper, 78, -52, 0.86f);
    }
}
