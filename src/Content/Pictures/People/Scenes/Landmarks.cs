/*
 * Paints the far scenery of a stage directly on a `Paper`, with one public method for each
 * setting. The methods are independent of each other and keep no state; what is laid later lies
 * over what came before, so the order of the calls is the order of depth. Page coordinates centre
 * on x 360, and shapes meant to run off the page reach to about -20 and 740. Pieces drawn around
 * their own origin sit in a `using` of `paper.At`, and calls after that block are back in page
 * coordinates. `Rings`, `Stitches` and `CowCatcher` hold parts used by these scenes.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>What stands in the distance of each play. A figure hides the middle, so these live at the sides and above.</summary>
static class Landmarks
{
    /// <summary>
    /// A factor for mirroring: 360 + side * offset gives the same distance left and right of the
    /// middle.
    /// </summary>
    static readonly int[] sides = [-1, 1];

    public static void Windmills(Paper paper)
    {
        // The last number turns the whole cross of sails, so that the three mills do not stand
        // alike.
        foreach (var (x, y, scale, turn) in new[] { (128f, 520f, 0.95f, 12f), (600f, 470f, 1.05f, 34f), (250f, 190f, 0.72f, 0f) })
        {
            using (paper.At(x, y, scale))
            {
                paper.Lay(Shape.Blob("-34,-20! 34,-20! 62,470! -62,470!"), Hue.Of("#FFF3DC"), 8);
                paper.Lay(Shape.Blob("-46,-16! 0,-76 46,-16!"), Hue.Of("#D9774B"), 6);
                // The value is the height where the arch begins: 60 gives a sill at 94 and a top
                // at 48.
                foreach (float window in new[] { 60f, 170 })
                    paper.Lay(
                        Shape.Blob(
                            FormattableString.Invariant($"-11,{window + 34}! -11,{window} 0,{window - 12} 11,{window} 11,{window + 34}!")
                        ),
                        Hue.Of("#5E9A7C"),
                        0
                    );
                // The sails pivot at 0,-24, inside the cap, and come after the tower so that they
                // pass before it. A turn of 12 gives 12, 102, 192 and 282 degrees; opposite sails
                // share a pattern.
                for (int i = 0; i < 4; i++)
                {
                    using (paper.At(0, -24, 1, turn + i * 90))
                    {
                        paper.Lay(Shape.Box(-4, -160, 8, 160, 2), Hue.Wood, 4);
                        paper.Lay(
                            Shape.Blob("4,-158! 42,-150! 38,-40! 4,-34!"),
                            Stock.Printed(Hue.Cream, i % 2 == 0 ? Pattern.Checks : Pattern.Stripes, Hue.Of("#F2B265")),
                            4
                        );
                    }
                }
            }
        }
    }

    public static void Lanterns(Paper paper)
    {
        // The red gate, and a river of lights that winds past it.
        foreach (int side in sides)
            paper.Lay(
                Shape.Blob($"{360 + side * 196},170! {360 + side * 236},170! {360 + side * 250},1080! {360 + side * 204},1080!"),
                Hue.Of("#C2343C"),
                9
            );
        // Two sagging beams and a straight tie are laid over the posts and hide their upper ends.
        // The tie runs from 96 to 624, which is centred on 360.
        paper.Lay(Shape.Blob("70,128! 360,168 650,128! 632,182! 360,208 88,182!"), Hue.Of("#C2343C"), 9);
        paper.Lay(Shape.Blob("56,96! 360,142 664,96! 652,132! 360,170 68,132!"), Hue.Of("#3A2450"), 6);
        paper.Lay(Shape.Box(96, 262, 528, 32, 3), Hue.Of("#C2343C"), 7);
        for (int i = 0; i < 15; i++)
        {
            // Runs from 0 to 1 inclusive over the 15 lanterns. The float divisor matters, as
            // whole-number division would give 0 for all but the last. Along the way the swing
            // widens from 190 to 250, y goes from 320 to 1060 and the scale doubles from 0.42 to
            // 0.84, so the river seems to come nearer.
            float way = i / 14f;
            Yuzuha.Lantern(paper, 360 + MathF.Sin(way * 9) * (190 + way * 60), 320 + way * 740, 0.42f + way * 0.42f);
        }
    }

    public static void Dunes(Paper paper)
    {
        // The moon is laid before the dunes, which then cover its lower part.
        paper.Lay(Shape.Circle(360, 360, 232), Hue.Of("#FDF6DC"), 10);
        paper.Lay(Shape.Circle(420, 316, 34), Hue.Of("#F0E2BE"), 0);
        paper.Lay(Shape.Circle(250, 440, 22), Hue.Of("#F0E2BE"), 0);
        // Listed from far to near: each ridge begins 100 lower at the left than the one before,
        // and all run down to 1150 so that no gap opens underneath.
        foreach (
            var (points, color) in new[]
            {
                ("20,760 150,560! 300,700 460,590! 700,740! 700,1150! 20,1150!", "#8FE0E4"),
                ("20,860 220,690! 400,850 600,660! 700,800! 700,1150! 20,1150!", "#4FB9C8"),
                ("20,960 120,840! 330,1000 520,850! 700,960! 700,1150! 20,1150!", "#6A6FC0"),
            }
        )
            paper.Lay(Shape.Blob(points), Stock.Printed(Hue.Of(color), Pattern.Scales, SKColors.White.Fade(0.35f)), 9);
        // Only the offsets grow with the size, not the position: the crystal at 596,680 with size
        // 1.2 reaches from y 548 to 716.
        foreach (var (x, y, size) in new[] { (130f, 590f, 1f), (596f, 680f, 1.2f), (210f, 880f, 0.9f) })
            paper.Lay(
                Shape.Corners(x, y - 110 * size, x + 26 * size, y - 30 * size, x + 12 * size, y + 30 * size, x - 20 * size, y),
                Stock.Glass(Hue.Of("#E6FBFF"), 0.75f),
                6
            );
    }

    public static void HangingSea(Paper paper)
    {
        // The deepest layer must come first. All three start at the top edge, so a shallower one
        // laid earlier would vanish under it; in this order a strip of each deeper colour shows
        // below the next.
        foreach (var (depth, color) in new[] { (400f, "#3FA3B8"), (330f, "#5FC3C8"), (250f, "#9BE0DA") })
            paper.Lay(
                Shape.Blob(
                    FormattableString.Invariant(
                        $"-20,-20! 740,-20! 740,{depth - 60}! 650,{depth} 560,{depth - 70}! 470,{depth + 20} 370,{depth - 60}! 270,{depth + 10} 180,{depth - 70}! 90,{depth} -20,{depth - 40}!"
                    )
                ),
                Stock.Printed(Hue.Of(color), Pattern.Waves, SKColors.White.Fade(0.35f)),
                9
            );
        // Ships sail keel to the chimneys.
        foreach (var (x, y, scale, isMirrored) in new[] { (150f, 392f, 0.92f, false), (584f, 430f, 1f, true) })
        {
            // The ship is drawn upright and turned by 180 degrees about its deck. For the one at y
            // 392 with scale 0.92, the keel ends near 363 and the mast points down to about 512.
            using (paper.At(x, y, scale, 180, isMirrored))
            {
                paper.Lay(Shape.Box(-4, -130, 8, 130, 2), Hue.Wood, 4);
                paper.Lay(Shape.Blob("6,-128! 72,-56 66,-22! 6,-20!"), Hue.Cream, 5);
                paper.Lay(Shape.Blob("-6,-112! -52,-50 -46,-24! -6,-22!"), Hue.Of("#FF8A6A"), 5);
                paper.Lay(Shape.Blob("-84,-10! 90,-10! 66,32! -58,32!"), Hue.Of("#8A5238"), 6);
            }
        }
        // The height is measured up from 1120. A height of 250 puts the wall's top at 870, the
        // eaves at 872 and the peak at 800; the overlap of 2 keeps wall and roof joined.
        foreach (var (x, height) in new[] { (70f, 250f), (170f, 190f), (560f, 220f), (664f, 280f) })
        {
            paper.Lay(Shape.Box(x - 48, 1120 - height, 96, height, 2), Hue.Of("#FFF1D6"), 7);
            paper.Lay(Shape.Corners(x - 62, 1122 - height, x, 1050 - height, x + 62, 1122 - height), Hue.Of("#E0685A"), 6);
        }
    }

    public static void GreatBell(Paper paper)
    {
        using (paper.At(360, 430, 1.02f))
        {
            paper.Lay(
                Shape.Blob(
                    "-60,-330! 60,-330! 180,-262 214,-100 232,110 300,216! 300,262! -300,262! -300,216! -232,110 -214,-100 -180,-262"
                ),
                Stock.Gold,
                12
            );
            // The lower band is 24 wider on each side because the bell flares: it reaches 230
            // where the outline is 232. Change the outline and the bands together.
            foreach (float y in new[] { -150f, 110 })
                paper.Lay(
                    Strip.Of([new(-206 - (y > 0 ? 24 : 0), y), new(0, y + 22), new(206 + (y > 0 ? 24 : 0), y)], [7, 8, 7]),
                    Hue.Of("#5B64A8"),
                    2
                );
            // The stars hang in an arc like the bands: the middle one sits at y 10, the outer two
            // at -8.
            for (int i = -2; i <= 2; i++)
                paper.Lay(Shape.Star(i * 88, 10 - MathF.Abs(i) * 9, 36, 6, 0.4f), Hue.Of("#F4FAFF"), 4);
        }
        // Stands outside the placement, so centre and radii are in page units and not enlarged by
        // 1.02. It follows the bell so that the rings of sound pass over its rim.
        Rings(paper, 360, 700, [330, 400], Hue.Of("#DCEBFA"));
    }

    public static void SewnSky(Paper paper)
    {
        // The sun is laid first, so the cloud bands and the seam run across it.
        paper.Lay(Shape.Circle(360, 460, 236), Stock.Printed(Hue.Of("#FFB347"), Pattern.Hemp, Hue.Of("#FFD98A")), 10);
        // Five points with five half widths; the zeros at both ends let a band taper out.
        foreach (var (y, color) in new[] { (250f, "#C94F6D"), (330f, "#E8734F") })
            paper.Lay(
                Strip.Of([new(20, y), new(190, y + 50), new(360, y - 6), new(530, y + 46), new(720, y - 20)], [0, 34, 46, 34, 0]),
                Stock.Printed(Hue.Of(color), Pattern.Clouds, Hue.Of("#FFD98A").Fade(0.5f)),
                7
            );
        Stitches(paper, Hue.Of("#FFF1C0"), 150, 600, 300);
    }

    public static void CutNight(Paper paper)
    {
        // The two panels leave a jagged gap between them, about 90 wide near y 300, through which
        // the background shows.
        paper.Lay(
            Shape.Blob("-20,60! 250,90 330,320 300,620 352,900! 330,1180! -20,1180!"),
            Stock.Printed(Hue.Of("#4B3A78"), Pattern.Stars, Hue.Of("#FFD071")),
            12
        );
        paper.Lay(
            Shape.Blob("740,20! 500,60 420,300 470,600 384,900! 420,1180! 740,1180!"),
            Stock.Printed(Hue.Of("#3A2E68"), Pattern.Stars, Hue.Of("#FFD071")),
            12
        );
        // The gold edges repeat the knots of the panels' inner sides, so a change to a panel's cut
        // has to be made here as well.
        paper.Lay(Strip.Of("250,86 330,320 300,620 352,900", 0, 8, 10, 0), Stock.Gold, 3);
        paper.Lay(Strip.Of("500,60 420,300 470,600 384,900", 0, 8, 10, 0), Stock.Gold, 3);
    }

    public static void Opera(Paper paper)
    {
        foreach (int side in sides)
        {
            for (int floor = 0; floor < 4; floor++)
            {
                // Tiers stand 180 apart, at 330, 510, 690 and 870. Each lower one moves 6 towards
                // the middle, so on the right x goes from 596 to 578.
                float y = 330 + floor * 180,
                    x = 360 + side * (236 - floor * 6);
                paper.Lay(
                    Shape.Blob(
                        FormattableString.Invariant($"{x - 66},{y}! {x - 62},{y - 84} {x},{y - 118} {x + 62},{y - 84} {x + 66},{y}!")
                    ),
                    Hue.Of("#2A2A6B"),
                    8
                );
                // Cutting a smaller circle out of the disc leaves a crescent. The cut shifts
                // outwards by side * 10, so on both sides the thick part of the moon faces the
                // middle.
                using var moon = Shape.Circle(x, y - 42, 26).Op(Shape.Circle(x + side * 10, y - 48, 22), SKPathOp.Difference);
                paper.Lay(moon, Hue.Of("#F3F3FF"), 4);
                // The balcony front follows the box and the moon and covers the foot of the arch,
                // from 4 above its base to 52 below.
                paper.Lay(
                    Shape.Blob(
                        FormattableString.Invariant($"{x - 74},{y - 4}! {x + 74},{y - 4}! {x + 62},{y + 40} {x},{y + 52} {x - 62},{y + 40}")
                    ),
                    Stock.Printed(Hue.Of("#5F6FC2"), Pattern.Scales),
                    6
                );
            }
        }
        Rings(paper, 360, 210, [236, 190], Stock.Gold);
    }

    public static void Stars(Paper paper)
    {
        var chance = new Chance(40);
        // The same course is laid twice, broad and then narrow, so the darker stock remains as a
        // border of 30 to 60 along both sides. The two point lists must stay alike.
        paper.Lay(
            Strip.Of("-30,900 180,700 380,470 560,260 760,130", 40, 110, 134, 110, 40),
            Stock.Printed(Hue.Of("#7C8CE0"), Pattern.Stars, SKColors.White),
            10
        );
        paper.Lay(
            Strip.Of("-30,900 180,700 380,470 560,260 760,130", 10, 56, 74, 56, 10),
            Stock.Printed(Hue.Of("#C3D3F6"), Pattern.Stars, SKColors.White),
            6
        );
        // Every third star from the first is gold, 12 of the 34. Arguments are evaluated from left
        // to right, so reordering them also reorders the draws from `chance`.
        for (int i = 0; i < 34; i++)
            paper.Lay(
                Shape.Star(chance.Between(30, 690), chance.Between(90, 1000), chance.Between(8, 28), 5, 0.5f, chance.Between(0, 70)),
                i % 3 == 0 ? Stock.Gold : Hue.Cream,
                5
            );
    }

    public static void Eclipse(Paper paper)
    {
        // 28 rays at steps of about 12.9 degrees, where the float keeps the fraction. Even rays
        // are orange, bend to -8 and reach 470; odd ones are red, bend to 8 and reach 400. An even
        // count is needed for the two kinds to alternate all the way round.
        for (int i = 0; i < 28; i++)
        {
            using (paper.At(360, 470, 1, i * 360f / 28))
                paper.Lay(
                    Strip.Of([new(0, -230), new(i % 2 * 16 - 8, -320), new(0, i % 2 == 0 ? -470 : -400)], [24, 19, 0]),
                    i % 2 == 0 ? Hue.Of("#F2A04A") : Hue.Of("#C2273C"),
                    6
                );
        }
        // Covers the roots of the rays, which start at 230, inside its radius of 262. The dark
        // disc of 244 on top leaves a gold rim of 18.
        paper.Lay(Shape.Circle(360, 470, 262), Stock.Gold, 10);
        paper.Lay(Shape.Circle(360, 470, 244), Stock.Printed(Hue.Of("#1E1226"), Pattern.Waves, Hue.Of("#5B2B5C")), 4);
    }

    public static void Throne(Paper paper)
    {
        // Tops rise towards the middle, from 420 and 400 at the sides to 170 for the broad centre
        // tower.
        foreach (
            var (x, width, top) in new[] { (90f, 92f, 420f), (630f, 92f, 400f), (200f, 110f, 300f), (520f, 110f, 280f), (360f, 150f, 170f) }
        )
        {
            paper.Lay(
                Shape.Box(x - width / 2, top, width, 900, 2),
                Stock.Printed(Hue.Of("#E8B98A"), Pattern.Lattice, Hue.Of("#D09A6C").Fade(0.5f), 1.5f),
                9
            );
            // Three battlements share the width plus an overhang of 8 on each side. Steps of 0.39
            // and widths of 0.22 add up to exactly 1, so the last ends flush: on a tower 92 wide
            // the span is 108, with blocks of about 24. They reach 8 down into the wall, which
            // leaves no seam.
            for (int i = 0; i < 3; i++)
                paper.Lay(
                    Shape.Box(x - width / 2 - 8 + i * (width + 16) * 0.39f, top - 26, (width + 16) * 0.22f, 34, 2),
                    Hue.Of("#E8B98A"),
                    4
                );
            paper.Lay(
                Shape.Blob(
                    FormattableString.Invariant(
                        $"{x - 16},{top + 110}! {x - 16},{top + 64} {x},{top + 44} {x + 16},{top + 64} {x + 16},{top + 110}!"
                    )
                ),
                Hue.Of("#7C3A4A"),
                0
            );
        }
        // The tilted crown comes last, so that it sits over the battlements of the centre tower,
        // whose top is at 170.
        using (paper.At(360, 160, 2.3f, -9))
            paper.Lay(Shape.Blob("-44,20! -52,-28! -26,-6! 0,-42! 26,-6! 52,-28! 44,20! 0,28"), Stock.Copper, 8);
    }

    public static void OpenGate(Paper paper)
    {
        // Eleven wedges of light fan out from 360,640. Each covers 8 of a step of 16, so gaps are
        // as wide as rays, and the fan runs from -170 to -2.
        for (int i = 0; i < 11; i++)
        {
            Knot one = Knot.Around(360, 640, 900, -170 + i * 16),
                other = Knot.Around(360, 640, 900, -162 + i * 16);
            paper.Lay(Shape.Corners(360, 640, one.X, one.Y, other.X, other.Y), Hue.Of("#FFF4C8"), 4, 0);
        }
        // The other leaf is the one that its keeper leans on.
        using (paper.At(510, 0))
        {
            paper.Lay(
                Shape.Blob("0,220! 70,150 168,250! 168,1130! 0,1090!"),
                Stock.Printed(Hue.Of("#8A5238"), Pattern.Stripes, Hue.Of("#74432F"), 3),
                11
            );
            foreach (float y in new[] { 400f, 680, 960 })
            {
                paper.Lay(Shape.Blob(FormattableString.Invariant($"0,{y}! 162,{y + 14}! 162,{y + 46}! 0,{y + 30}!")), Stock.Copper, 4);
                // The rivets drop 5 for every 50 across, which keeps them near the middle of the
                // slanting band: offsets 18, 23 and 28 for x 30, 80 and 130.
                for (int i = 0; i < 3; i++)
                    paper.Lay(Shape.Circle(30 + i * 50, y + 18 + i * 5, 9), Stock.Gold, 2);
            }
        }
    }

    public static void StageLamp(Paper paper)
    {
        using (paper.At(360, 110, 1.3f))
        {
            // The light goes down before the lamp, whose housing hides its narrow top. At scale
            // 1.3 its foot spreads 780 to each side, well past the page.
            paper.Lay(Shape.Blob("-30,-20! 30,-20! 600,980! -600,980!"), Stock.Glass(Hue.Of("#FFE9A0"), 0.5f), 0, 0);
            paper.Lay(Shape.Blob("-66,-60! 66,-60! 92,30! -92,30!"), Hue.Of("#4C3450"), 8);
            paper.Lay(Shape.Oval(0, 30, 92, 26), Stock.Gold, 5);
            paper.Lay(Shape.Oval(0, 31, 74, 18), Hue.Of("#FFF8D8"), 0);
        }
        var chance = new Chance(3);
        // Drawn outside the lamp's placement, so the ranges are page coordinates. Each butterfly
        // takes five draws from the same `chance`, in the order of the arguments.
        for (int i = 0; i < 15; i++)
            Shiori.Butterfly(
                paper,
                chance.Between(60, 660),
                chance.Between(230, 960),
                chance.Between(0.4f, 0.9f),
                chance.Between(-40, 40),
                chance.Pick([Hue.Of("#F6D3C0"), Hue.Of("#D99AA6"), Hue.Of("#B59BDC")]),
                Hue.Of("#5F4A86")
            );
    }

    public static void Train(Paper paper)
    {
        // The engine comes out of the curtain towards us, its rails shining.
        foreach (int side in sides)
            paper.Lay(
                Shape.Blob($"{360 + side * 90},560! {360 + side * 112},560! {360 + side * 320},1180! {360 + side * 250},1180!"),
                Stock.Gold,
                6
            );
        using (paper.At(360, 420, 1.25f))
        {
            // The front gear is laid before the boiler, so that the round face overlaps its beam.
            CowCatcher(paper);
            paper.Lay(Shape.Circle(0, 0, 176), Stock.Gold, 10);
            paper.Lay(Shape.Circle(0, 0, 158), Stock.Printed(Hue.Of("#2B4C8A"), Pattern.Stars, Hue.Of("#FFDC7E")), 3);
            // The lamp smiles over the head of whoever stands before it.
            paper.Lay(Shape.Box(-34, -190, 68, 60, 8), Hue.Of("#1C2860"), 8);
            // The glow precedes the lamp's discs; laid afterwards it would wash over them and the
            // face that is drawn on them.
            paper.Glow(0, -206, 190, Hue.Of("#FFF0A0"), 0.9f);
            paper.Lay(Shape.Circle(0, -206, 78), Stock.Gold, 8);
            paper.Lay(Shape.Circle(0, -206, 62), Hue.Of("#FFFBE0"), 2);
            foreach (int side in sides)
                paper.Flat(Shape.Oval(side * 22, -214, 7, 10), Hue.Of("#1C2860"));
            paper.Line(Shape.Curve("-22,-190 0,-176 22,-190"), Hue.Of("#1C2860"), 5);
            foreach (int side in sides)
            {
                paper.Glow(side * 150, -110, 120, Hue.Of("#FFF0A0"), 0.9f);
                paper.Lay(Shape.Circle(side * 150, -110, 37), Stock.Gold, 5);
                paper.Lay(Shape.Circle(side * 150, -110, 27), Hue.Of("#FFFBE0"), 1);
            }
        }
        // The clouds come last and in page coordinates, so they can drift before the engine and
        // its rails.
        foreach (
            var (x, y, scale, isMirrored) in new[]
            {
                (130f, 190f, 1f, false),
                (600f, 170f, 1.1f, true),
                (330f, 70f, 0.9f, false),
                (90f, 900f, 1.1f, true),
                (640f, 930f, 1.2f, false),
            }
        )
            Toys.Cloud(paper, x, y, scale, Hue.Of("#E6F2F4"), isMirrored);
    }

    public static void Beds(Paper paper)
    {
        foreach (var (x, tilt) in new[] { (130f, -3f), (592f, 4f) })
        {
            // Each pile is built from the bottom up, from y 1080 to 344 in steps of 92.
            for (int i = 0; i < 9; i++)
            {
                // A small sine shift and a tilt that cycles through -1, 0 and 1 times the given
                // angle make the pile look careless. With tilt -3 the beds lean 3, 0, -3 and so
                // on.
                using (paper.At(x + MathF.Sin(i * 2.1f) * 10, 1080 - i * 92, 1, tilt * (i % 3 - 1)))
                {
                    paper.Lay(
                        Shape.Box(-112, -56, 224, 60, 18),
                        i % 3 == 0 ? Hue.Of("#FFF1E6")
                            : i % 3 == 1 ? Stock.Printed(Hue.Of("#E8808C"), Pattern.Flowers)
                            : Stock.Printed(Hue.Of("#9CB080"), Pattern.Stripes),
                        7
                    );
                    paper.Lay(Shape.Box(-104, -78, 74, 32, 14), Hue.Cream, 4);
                }
            }
        }
        foreach (int side in sides)
        {
            // The stem climbs from the bottom corner and thins from 20 to 0, with one half width
            // for each of its six points.
            paper.Lay(
                Strip.Of(
                    $"{360 + side * 330},1100 {360 + side * 180},900 {360 + side * 290},640 {360 + side * 150},400 {360 + side * 220},170 {360 + side * 60},90",
                    20,
                    19,
                    17,
                    15,
                    12,
                    0
                ),
                Hue.Of("#3F7A44"),
                8
            );
            // The roses sit near the four inner bends of the stem, for example 196,890 beside the
            // bend at 180,900, so moving the stem means moving them too. They are red on the left
            // and pale pink on the right.
            foreach (var (x, y, size) in new[] { (196f, 890f, 40f), (272f, 640f, 34f), (166f, 410f, 44f), (206f, 190f, 34f) })
                Ibara.Rose(paper, 360 + side * x, y, size, side < 0 ? Hue.Of("#D8324E") : Hue.Of("#F6C6C8"));
        }
    }

    public static void Clockwork(Paper paper)
    {
        // The smaller wheels keep about 9.3 units of size per tooth, so their teeth look alike;
        // adjust size and count together. The big wheel comes first and lies under its neighbours.
        foreach (
            var (x, y, size, teeth, color) in new[]
            {
                (360f, 430f, 300f, 26, "#C2452F"),
                (130f, 300f, 130f, 14, "#E0A23E"),
                (610f, 270f, 150f, 16, "#E0A23E"),
                (90f, 640f, 140f, 15, "#A8452F"),
                (640f, 640f, 130f, 14, "#A8452F"),
                (150f, 930f, 150f, 16, "#E0A23E"),
                (590f, 920f, 160f, 17, "#C2452F"),
            }
        )
        {
            // The last argument reuses x, which differs for all seven wheels, so moving a wheel
            // sideways also changes that argument.
            paper.Lay(Shape.Gear(x, y, size, teeth, x), Stock.Printed(Hue.Of(color), Pattern.Gears, Hue.Of("#FFD080").Fade(0.4f)), 10);
            paper.Lay(Shape.Circle(x, y, size * 0.34f), Stock.Gold, 4);
            paper.Lay(Shape.Circle(x, y, size * 0.22f), Hue.Of("#FFF4D0"), 2);
        }
    }

    /// <summary>The beam with its buffers, the cylinders and the grating that clears the rails.</summary>
    static void CowCatcher(Paper paper)
    {
        SKColor navy = Hue.Of("#1C2860"),
            steel = Hue.Of("#2B4C8A");
        paper.Lay(Shape.Blob("-150,200! 150,200! 226,410! 0,452! -226,410!"), navy, 8);
        // Eleven bars spread from a spacing of 25 at the top to 40 at the foot. The squared term
        // lifts the outer feet, from 428 in the middle to 408 at the ends, to follow the pointed
        // lower edge of the plate.
        for (int i = -5; i <= 5; i++)
            paper.Lay(Strip.Of([new(i * 25, 196), new(i * 40, 428 - i * i * 0.8f)], [6, 8]), Stock.Gold, 4);
        // Laid over the bars to tie their feet together.
        paper.Lay(Strip.Of([new(-222, 400), new(0, 440), new(222, 400)], [9, 11, 9]), Stock.Gold, 5);
        foreach (int side in sides)
        {
            // The -50 is not mirrored because the box is given by its left edge: 100 wide, it is
            // centred on -216 or 216 either way.
            paper.Trim(Shape.Box(side * 216 - 50, 196, 100, 96, 14), steel, Stock.Gold, 4, 8);
            paper.Lay(Shape.Circle(side * 216, 244, 30), Stock.Silver, 4);
            paper.Lay(Shape.Circle(side * 216, 244, 11), navy, 2);
        }
        // The beam follows the cylinders and overlaps their tops by 8, from 196 to 204.
        paper.Trim(Shape.Box(-272, 128, 544, 76, 8), Hue.Crimson, Stock.Gold, 5, 9);
        // A second loop over the sides is needed, since the buffers must lie on the beam that was
        // just laid.
        foreach (int side in sides)
        {
            paper.Lay(Shape.Circle(side * 204, 166, 46), Stock.Silver, 8);
            paper.Lay(Shape.Circle(side * 204, 166, 31), steel, 2);
        }
    }

    public static void Dragon(Paper paper)
    {
        // A clean dragon across the whole sky, pegged to a line.
        paper.Line(Shape.Curve("-20,150 200,190 520,184 740,130"), Hue.Cream, 6);
        // The course from neck to tail tip, shared by the fins and the body.
        SKPoint[] spine =
        [
            new(610, 250),
            new(470, 210),
            new(300, 260),
            new(150, 420),
            new(120, 640),
            new(260, 800),
            new(470, 830),
            new(620, 960),
            new(560, 1110),
        ];
        // One fin for each pair of neighbouring knots, so it stops one short of the end. It stands
        // at the midpoint and turns with the segment; reversing the knots would put the fins on
        // the other side. They go before the body, which covers their roots: near the neck it is
        // about 52 to a side, while the fins start at 40.
        for (int i = 0; i < spine.Length - 1; i++)
        {
            var along = spine[i + 1] - spine[i];
            using (paper.At((spine[i].X + spine[i + 1].X) / 2, (spine[i].Y + spine[i + 1].Y) / 2, 1, along.Degrees()))
                paper.Lay(Shape.Blob("-34,-40! -10,-92! 30,-44!"), Hue.Of("#5FB5B4"), 5);
        }
        // Needs one half width for each of the nine knots. Adding a knot to the spine calls for a
        // width here; the final 0 makes the tail's point.
        paper.Lay(
            Strip.Of(spine, [46, 58, 66, 68, 66, 60, 48, 30, 0]),
            Stock.Printed(Hue.Of("#FFFDF6"), Pattern.Scales, Hue.Of("#9CDCD0"), 1.7f),
            12
        );
        // The head is placed by hand near the first knot of the spine and hides the blunt start of
        // the body. Moving that knot does not move it.
        using (paper.At(622, 262, 1.5f, 20))
        {
            paper.Lay(Strip.Of("-30,-34 -66,-70 -60,-104", 9, 8, 0), Stock.Gold, 5);
            paper.Lay(Strip.Of("-10,-40 -26,-86 -6,-116", 9, 8, 0), Stock.Gold, 5);
            paper.Lay(Shape.Blob("-56,-30 -16,-48 34,-30 74,0 66,24 20,30 -36,36 -60,10"), Hue.Of("#FFFDF6"), 7);
            paper.Line(Shape.Curve("-2,-14 10,-21 22,-13"), Hue.Ink, 4);
            paper.Flat(Shape.Circle(58, 0, 4), Hue.Of("#3E7F9E"));
            paper.Line(Shape.Curve("66,16 40,18 18,12"), Hue.Of("#3E7F9E"), 3.4f);
            paper.Lay(Shape.Circle(2, 6, 10), Hue.Of("#F59AB0"), 0);
        }
        // The pegs are laid after the body, so that they grip over it.
        foreach (var (x, y) in new[] { (470f, 152f), (300f, 190f), (200f, 330f) })
        {
            using (paper.At(x, y, 2.2f))
                paper.Lay(Shape.Blob("-8,-24! -1,-24! 0,4 1,-24! 8,-24! 7,20 4,28! -4,28! -7,20"), Stock.Gold, 3);
        }
    }

    public static void Curtains(Paper paper)
    {
        // The light between the curtains is laid first, so the folds cut off its edges.
        paper.Lay(Shape.Blob("300,-20! 420,-20! 700,1150! 20,1150!"), Stock.Glass(Hue.Of("#FFF4CC"), 0.75f), 0, 0);
        foreach (int side in sides)
        {
            // Counts down so that the innermost fold is laid first and each outer one overlaps it.
            // On the right, fold 5 hangs at x 520 and fold 0 at 690.
            for (int fold = 5; fold >= 0; fold--)
            {
                float x = 360 + side * (330 - fold * 34);
                // Folds are 80 wide at steps of 34, so no gap shows. The shift grows with the fold
                // number and points outwards, up to 60 at the foot of fold 5, which makes the
                // opening widen downwards.
                paper.Lay(
                    Shape.Blob(
                        FormattableString.Invariant(
                            $"{x - 40},-20! {x + 40},-20! {x + 34 + side * fold * 4},500 {x + 44 + side * fold * 12},1180! {x - 40 + side * fold * 12},1180! {x - 34 + side * fold * 4},500"
                        )
                    ),
                    Hue.Of(fold % 2 == 0 ? "#B5303C" : "#C94350"),
                    8
                );
            }
        }
        // Seven flaps, each 114 wide at steps of 110, overlap by 4 and run from -24 to 750. Coming
        // last, they hide the tops of the curtains.
        for (int i = 0; i < 7; i++)
            paper.Trim(
                Shape.Blob(
                    FormattableString.Invariant(
                        $"{-24 + i * 110},-20! {90 + i * 110},-20! {90 + i * 110},70! {33 + i * 110},150 {-24 + i * 110},70!"
                    )
                ),
                Hue.Of("#C94350"),
                Stock.Gold,
                4,
                8
            );
    }

    /// <summary>
    /// Lays flat rings that look tilted, as their height is 0.34 of their width. The band is 14
    /// wide at the sides but 9 at front and back: radius 400 gives an oval of 400 by 136 with a
    /// hole of 386 by 127. A radius must stay above about 27, or the hole has no height left.
    /// </summary>
    static void Rings(Paper paper, float x, float y, float[] radii, Stock stock)
    {
        foreach (float radius in radii)
        {
            using var ring = Shape
                .Oval(x, y, radius, radius * 0.34f)
                .Op(Shape.Oval(x, y, radius - 14, radius * 0.34f - 9), SKPathOp.Difference);
            paper.Lay(ring, stock, 7);
        }
    }

    static void Stitches(Paper paper, SKColor thread, float left, float right, float y)
    {
        // The seam overshoots both ends: 150 to 600 gives 17 stitches, from x 30 to 734. Both ends
        // of a stitch use the sine of the same x, so the row waves by 30 up and down while the
        // slant stays constant.
        for (float x = left - 120; x < right + 140; x += 44)
            paper.Lay(Strip.Of([new(x, y + 16 + MathF.Sin(x / 90) * 30), new(x + 26, y - 16 + MathF.Sin(x / 90) * 30)], [4, 4]), thread, 3);
    }
}
