/*
 * Paints a railway platform in the night sky as a Backdrop: stars and clouds far off, a viaduct
 * with wagons, engine and signals in the middle, and a tiled platform with baskets of stars in
 * front. Engine and Wagon draw around a local origin near their wheels and are placed through
 * paper.At, while Basket takes its place as arguments and opens that space itself. Scattered stars
 * come from one Chance sequence, so their positions depend on the order of the draws. Later sheets
 * cover earlier ones.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A platform among the clouds, where fallen stars wait for their owners.</summary>
static class StarRailway
{
    static readonly SKColor navy = Hue.Of("#24316E"),
        brass = Hue.Of("#E9B44C");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#14143E #232862 #3B4A94 #6C7CC0 #C9A8CC",
        Wing = Hue.Of("#1A1F4E"),
        Distance = paper =>
        {
            var chance = new Chance(77);
            paper.Lay(Strip.Of("60,560 300,440 560,300 900,180", 20, 56, 60, 20), Hue.Of("#8E9AE0").Fade(0.25f), 0, 0);
            // Every fifth star, 11 of the 54, is gold with five points; the others are cream,
            // four-pointed and slimmer. Each takes three draws, for x, y and size, so a further
            // draw here would move the stars that follow.
            for (int i = 0; i < 54; i++)
                paper.Lay(
                    Shape.Star(
                        chance.Between(110, 850),
                        chance.Between(160, 540),
                        chance.Between(2.4f, 10),
                        i % 5 == 0 ? 5 : 4,
                        i % 5 == 0 ? 0.5f : 0.3f
                    ),
                    i % 5 == 0 ? Stock.Gold : Hue.Cream,
                    1,
                    0.6f
                );
            foreach (var (x, y) in new[] { (250f, 270f), (690f, 230f) })
            {
                // The tail grows from 0 to 8 towards the star, which is laid on top and hides its
                // blunt end.
                paper.Lay(Strip.Of([new(x + 90, y - 60), new(x, y)], [0, 8]), Hue.Of("#FFE9A0").Fade(0.5f), 0, 0);
                paper.Lay(Shape.Star(x, y, 16), Stock.Gold, 4);
            }
            for (int i = 0; i < 6; i++)
                paper.Cloud(i * 180 + 20, 520 + i % 2 * 18, 1.1f, i % 2 == 0 ? "#5A64AC" : "#6E78BC", i % 3);
        },
        Middle = paper =>
        {
            // The viaduct comes out of the night.
            using var arches = Enumerable
                .Range(0, 9)
                .Aggregate(Shape.Box(-40, 520, 1040, 100), (wall, i) =>
                    wall.Op(
                        Shape.Blob($"{i * 116 - 26},640! {i * 116 - 26},580 {i * 116 + 12},546 {i * 116 + 50},580 {i * 116 + 50},640!"),
                        SKPathOp.Difference
                    )
                );
            paper.Lay(arches, Stock.Printed(Hue.Of("#7A6AA4"), Pattern.Checks, Hue.Of("#867AB0"), 0.7f), 9);
            paper.Lay(Shape.Box(-40, 512, 1040, 12), brass, 4);
            // These clouds follow the viaduct so that they drift in front of its piers.
            for (int i = 0; i < 5; i++)
                paper.Cloud(i * 230 + 30, 598, 1.1f, "#8490CC", i % 3);
            // The wagons stand at 516, within the brass rail that spans 512 to 524; their wheels
            // reach 1 below their origin.
            foreach (float x in new[] { 176f, 262 })
                using (paper.At(x, 516, 0.92f))
                    Wagon(paper);
            using (paper.At(500, 606, 1.9f))
                Engine(paper);
            foreach (var (x, color) in new[] { (716f, "#E04A3C"), (790f, "#3FB08A") })
            {
                paper.Lay(Shape.Box(x - 4, 400, 8, 200), navy, 4);
                // The glow is laid before the housing, so it shows around the box as a halo in the
                // colour of the upper, lit lamp.
                paper.Glow(x, 410, 60, Hue.Of(color), 0.8f);
                paper.Lay(Shape.Box(x - 15, 384, 30, 56, 8), navy.Shade(0.3f), 5);
                paper.Lay(Shape.Circle(x, 404, 10), Hue.Of(color), 1);
                paper.Lay(Shape.Circle(x, 426, 7), navy.Lit(0.2f), 0);
            }
        },
        Ground = paper =>
        {
            paper.Lay(Shape.Box(-40, 592, 1040, 1100), Hue.Of("#3A4486"), 10);
            // The mix runs in sevenths from tile to tile: row 1, i 2 gives 11 % 7 = 4, so 4/7. The
            // float divisor matters, since integer division would turn these fractions into 0.
            paper.Tiles(150, (row, i) => Hue.Of("#5A64A8").Mix(Hue.Of("#8480BC"), (i * 3 + row * 5) % 7 / 7f), true);
            paper.Lay(Shape.Corners(-40, 640, 1000, 622, 1000, 634, -40, 654), brass, 4);
            foreach (var (x, y, size) in new[] { (222f, 740f, 0.95f), (748f, 760f, 1f), (206f, 930f, 1.3f), (776f, 1000f, 1.4f) })
                Basket(paper, x, y, size);
        },
    };

    /// <summary>The engine with the brass face, on rails that end in the sky.</summary>
    public static void Engine(Paper paper)
    {
        paper.Lay(Strip.Of("-106,-4 -20,-10 60,-24 104,-74", 5, 5, 4, 1), brass, 3);
        // Sleepers follow the climbing rail by a square law: their middles lie at -0.36 * i * i.
        // The last, at x 57, is centred on about -23, close to the rail's point at 60,-24. A new
        // rail path needs a new formula.
        for (int i = 0; i < 9; i++)
            paper.Lay(Shape.Box(-98 + i * 19, -6 - i * i * 0.36f, 6, 12, 1), Hue.Wood, 2);
        People.Toys.Cloud(paper, -30, -176, 0.4f, Hue.Of("#E6ECF8"));
        People.Toys.Cloud(paper, -74, -192, 0.28f, Hue.Of("#D3DCF0"), true);
        paper.Lay(Shape.Box(-86, -112, 58, 96, 4), Hue.Of("#8E2440"), 6);
        paper.Lay(Shape.Box(-94, -122, 74, 14, 4), navy, 4);
        paper.Lay(Shape.Box(-76, -98, 38, 30, 4), Hue.Of("#FFE08A"), 1);
        // The boiler overlaps the cab by 6, so no gap opens between them, and it goes before the
        // chimney and the face that sit on it.
        paper.Lay(Shape.Box(-34, -86, 82, 68, 8), Stock.Printed(navy.Bright(0.16f), Pattern.Stars, Hue.Of("#FFE08A"), 0.5f), 6);
        paper.Lay(Shape.Corners(-12, -86, -16, -128, -22, -142, 14, -142, 8, -128, 4, -86), navy, 4);
        paper.Lay(Shape.Box(-24, -146, 40, 9, 3), Stock.Gold, 2);
        // Gold of radius 41 under cream of radius 33 leaves a rim of 8. Eyes, mouth and cheeks
        // have their own fixed numbers and must be moved along with this centre.
        paper.Lay(Shape.Circle(48, -54, 41), Stock.Gold, 6);
        paper.Lay(Shape.Circle(48, -54, 33), Hue.Of("#FFEBB0"), 1);
        foreach (float x in new[] { 36f, 62 })
            paper.Flat(Shape.Oval(x, -60, 4, 6), Hue.Ink);
        paper.Line(Shape.Curve("36,-46 49,-37 62,-46"), Hue.Ink, 3);
        foreach (float x in new[] { 28f, 70 })
            paper.Flat(Shape.Circle(x, -48, 5), Hue.Rose.Fade(0.55f));
        // The three wheels share one axle height, so the smaller front wheel ends 5 higher than
        // the others.
        foreach (var (x, size) in new[] { (-66f, 21f), (-20f, 21f), (24f, 16f) })
        {
            paper.Lay(Shape.Circle(x, -17, size), Hue.Of("#8E2440"), 4);
            paper.Lay(Shape.Gear(x, -17, size * 0.66f, 8), Stock.Gold, 1);
        }
    }

    static void Wagon(Paper paper)
    {
        paper.Lay(Shape.Box(-42, -62, 82, 52, 4), Hue.Of("#8E2440"), 5);
        paper.Lay(Shape.Box(-46, -70, 90, 11, 4), navy, 3);
        // Three windows of 18 at a pitch of 25 run from -34 to 34 and leave 7 between them.
        for (int i = 0; i < 3; i++)
            paper.Lay(Shape.Box(-34 + i * 25, -52, 18, 20, 3), Hue.Of("#FFE08A"), 1);
        foreach (float x in new[] { -24f, 22 })
            paper.Lay(Shape.Circle(x, -8, 9), navy.Shade(0.3f), 2);
    }

    static void Basket(Paper paper, float x, float y, float size)
    {
        using (paper.At(x, y, size))
        {
            paper.Glow(0, -40, 80, Hue.Of("#FFE08A"), 0.6f);
            // The stars go in before the basket, whose front covers their lower points so that
            // they seem to lie inside. The rim comes last and hides the basket's top edge at -34.
            foreach (var (starX, starY, turn) in new[] { (-20f, -40f, -14f), (18f, -42f, 16f), (0f, -54f, 3f) })
                paper.Lay(Shape.Star(starX, starY, 21, 5, 0.5f, turn), Stock.Gold, 4);
            paper.Lay(
                Shape.Blob("-36,-34! 36,-34! 28,4! -28,4!"),
                Stock.Printed(Hue.Of("#B9784E"), Pattern.Lattice, Hue.Of("#8E5636"), 0.6f),
                6
            );
            paper.Lay(Shape.Box(-40, -38, 80, 9, 4), Hue.Of("#D9A06A"), 3);
        }
    }
}
