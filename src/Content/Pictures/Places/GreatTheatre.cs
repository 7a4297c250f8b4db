/*
 * Paints a theatre stage at night, and separately the theatre building seen from outside. The
 * Backdrop's layers are functions of a Paper that depend on their order: Distance paints a night
 * sky, Middle covers it with a curtain whose tear lets part of that sky show, and Ground lays the
 * stage floor, footlights and seats in front. Flat draws the two pieces of scenery that stand
 * beside the tear. House belongs to no layer here; it draws around its own origin, with its foot
 * at y = 0, for a caller to place.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>The home stage by night: a curtain with a tear, and somebody's painted moon.</summary>
static class GreatTheatre
{
    /// <summary>
    /// Crimson and cream are shared by the stage and the outside of the house, so a change to
    /// either recolours both pictures.
    /// </summary>
    static readonly SKColor crimson = Hue.Of("#B5303C"),
        wood = Hue.Of("#B4714A"),
        cream = Hue.Of("#FFF1D2");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#1D1238 #2E1B50 #4A2A66 #6E3F78",
        Wing = Hue.Of("#7A1B34"),
        Distance = paper =>
        {
            // What the tear shows: a night that nobody has painted.
            paper.Disc(520, 380, 74, "#FFF1C0");
            // The stars spread over x 330 to 640, wider than the tear, which spans 398 to 622, so
            // the curtain hides those near the sides. The draws come from one sequence: an extra
            // draw shifts the stars after it.
            var chance = new Chance(5);
            for (int i = 0; i < 30; i++)
                paper.Lay(
                    Shape.Star(chance.Between(330, 640), chance.Between(170, 580), chance.Between(4, 12), 4, 0.3f),
                    Hue.Of("#FFE7A0"),
                    1
                );
            paper.Cloud(440, 480, 0.7f, "#8A5A98", 1);
        },
        Middle = paper =>
        {
            // The tear is subtracted from the sheet, so it is a real hole and not a painted patch.
            // Its foot lies at y = 600, the lower edge of the sheet, which leaves the tear open at
            // the bottom. The path is kept because it also bounds the folds below.
            using (
                var cloth = Shape
                    .Box(-40, -40, 1040, 640)
                    .Op(
                        Shape.Blob(
                            "470,120! 500,180 540,250! 566,300 622,372! 590,420 604,470! 570,520 580,600! 432,600! 440,540 398,470! 420,420 404,360! 440,300 430,240! 462,190"
                        ),
                        SKPathOp.Difference
                    )
            )
            {
                paper.Lay(cloth, crimson, 14);
                using (paper.Within(cloth))
                {
                    // Fifteen folds start 70 apart, from x = -10 to 970, with deep and light shade
                    // in turn. They cross the tear's area and rely on the cloth's outline to keep
                    // them out of it.
                    for (int i = 0; i < 15; i++)
                    {
                        float x = i * 70 - 10;
                        paper.Lay(
                            Shape.Blob($"{x},-40! {x + 34},-40! {x + 40},300 {x + 30},620! {x - 6},620! {x + 4},300"),
                            crimson.Shade(i % 2 == 0 ? 0.16f : 0.08f),
                            8
                        );
                    }
                    // Laid after the folds so that it runs over them, yet still inside the cloth's
                    // scope, so the tear breaks the band too.
                    paper.Lay(Shape.Box(-40, 540, 1040, 30), Stock.Gold, 4);
                }
            }
            // Somebody began to sew it up.
            foreach (var (y, left, right) in new[] { (200f, 440f, 524f), (236f, 420f, 548f) })
                paper.Lay(
                    Strip.Of([new(left, y), new((left + right) / 2, y - 14), new(right, y + 4)], [3.4f, 3.4f, 3.4f]),
                    Hue.Of("#FFD46A"),
                    3
                );
            // Centres lie 96 apart, from 0 to 960, while a swag is 100 wide: neighbours overlap by
            // 4 and leave no gap at the top.
            for (int i = 0; i < 11; i++)
                paper.Trim(
                    Shape.Blob($"{i * 96 - 50},-40! {i * 96 + 50},-40! {i * 96 + 50},214! {i * 96},276 {i * 96 - 50},214!"),
                    Stock.Printed(crimson, Pattern.Waves, scale: 1.2f),
                    Stock.Gold,
                    4,
                    9
                );
            foreach (var (x, y, size, color) in new[] { (240f, 400f, 0.9f, "#F3D3C0"), (744f, 372f, 1f, "#E3C0D0") })
            {
                // The ropes start above the picture and end 20 above the cloud's point. They come
                // before the cloud so that it covers their lower ends.
                foreach (float rope in new[] { -50f, 50 })
                    paper.Line(Shape.Curve($"{x + rope},-20 {x + rope},{y - 20}"), Hue.Of("#E9C27A"), 3);
                paper.Cloud(x, y, size, color);
            }
            // Places the tree at x = 212 and the house at 748, equally far from the middle at 480.
            // The same test picks the house and mirrors it.
            foreach (int side in new[] { -1, 1 })
                using (paper.At(480 + side * 268, 588, 1.2f, 0, side > 0))
                    Flat(paper, side > 0);
        },
        Ground = paper =>
        {
            // Boards counts from -9 to 9, so the parity is taken with & 1: -9 & 1 is 1, whereas -9
            // % 2 would be -1 and give a negative shade.
            paper.Boards(wood.Shade(0.3f), i => wood.Shade((i & 1) * 0.07f));
            // Two faint ovals share a centre, so the light is stronger where the smaller one lies
            // over the larger.
            paper.Lay(Shape.Oval(480, 830, 330, 190), Hue.Of("#FFE3A0").Fade(0.24f), 0, 0);
            paper.Lay(Shape.Oval(480, 830, 250, 140), Hue.Of("#FFF1C0").Fade(0.24f), 0, 0);
            // Marks of tape: here stands somebody.
            foreach (
                var (x, y, color) in new[]
                {
                    (330f, 720f, "#FFF1D2"),
                    (640f, 760f, "#F0A9B8"),
                    (420f, 960f, "#9CD8D0"),
                    (700f, 990f, "#FFE07A"),
                }
            )
            foreach (int turn in new[] { -35, 45 })
                paper.Lay(Shape.Box(x - 18, y - 3.4f, 36, 7).Turned(turn, x, y), Hue.Of(color), 1, 1);
            for (int i = 0; i < 9; i++)
            {
                // Nine lamps from x = 120 to 840. The glow goes down first, so the shell and the
                // bulb stay crisp in front of it.
                float x = 120 + i * 90;
                paper.Glow(x, 1140, 90, Hue.Of("#FFC35A"), 0.6f);
                paper.Lay(Shape.Blob($"{x - 32},1190! {x - 34},1160 {x},1130 {x + 34},1160 {x + 32},1190!"), Stock.Gold, 6);
                paper.Lay(Shape.Oval(x, 1152, 15, 11), cream, 0);
            }
            // Starts at 1182, while the lamps reach down to 1190, so it must follow them to hide
            // their feet.
            paper.Lay(Shape.Box(-40, 1182, 1040, 500), Hue.Of("#5A1B34"), 12);
            // Seat backs stand 128 apart, and the odd row moves by 64 so that its seats fall
            // between those of its neighbours. A row takes 104 of the 110 between rows: the first
            // spans 1226 to 1330, the second starts at 1336.
            for (int row = 0; row < 3; row++)
            for (int i = 0; i < 8; i++)
                paper.Lay(
                    Shape.Blob(
                        $"{i * 128 + row % 2 * 64 - 50},{1330 + row * 110}! {i * 128 + row % 2 * 64 - 46},{1250 + row * 110} {i * 128 + row % 2 * 64},{1226 + row * 110} {i * 128 + row % 2 * 64 + 46},{1250 + row * 110} {i * 128 + row % 2 * 64 + 50},{1330 + row * 110}!"
                    ),
                    Stock.Printed(crimson.Shade(0.2f), Pattern.Hemp, scale: 0.9f),
                    9
                );
        },
    };

    /// <summary>The round theatre as travellers see it.</summary>
    public static void House(Paper paper)
    {
        using var wall = Shape.Blob("-84,-96! 84,-96! 92,0! -92,0!");
        paper.Lay(wall, cream, 8);
        // The stripes step by 32 at the top and 33 at the foot, so they spread with the wall,
        // which widens from 168 to 184. They overrun it above and below and are cut by its
        // outline.
        using (paper.Within(wall))
            for (int i = 0; i < 6; i++)
                paper.Lay(Shape.Corners(-90 + i * 32, -100, -74 + i * 32, -100, -76 + i * 33, 4, -94 + i * 33, 4), crimson, 3);
        paper.Lay(
            Shape.Blob("-108,-88! -62,-140 0,-166 62,-140 108,-88! 0,-76"),
            Stock.Printed(Hue.Of("#E9A93C"), Pattern.Scales, Hue.Of("#C9842A"), 0.7f),
            7
        );
        // Nine panels of 23 run from -104 to 103 and cover the eaves. An odd number makes both
        // ends crimson.
        for (int i = 0; i < 9; i++)
            paper.Lay(
                Shape.Blob($"{-104 + i * 23},-92! {-81 + i * 23},-92! {-81 + i * 23},-80! {-92.5f + i * 23},-68 {-104 + i * 23},-80!"),
                i % 2 == 0 ? crimson : cream,
                3
            );
        foreach (
            var (x, y, color) in new[]
            {
                (0f, -164f, "#B5303C"),
                (-58f, -140f, "#2F8F7A"),
                (58f, -140f, "#4A6FC0"),
                (-92f, -104f, "#E9B44C"),
                (92f, -104f, "#E9B44C"),
            }
        )
        {
            // The pole reaches 2 below the given point, so that its foot sinks into the roof. The
            // pennant is not mirrored: on both sides it flies to the right.
            paper.Lay(Shape.Box(x - 1.6f, y - 30, 3.2f, 32), Hue.Wood, 1);
            paper.Lay(Shape.Corners(x, y - 30, x + 24, y - 23, x, y - 14), Hue.Of(color), 2);
        }
        paper.Lay(Shape.Blob("-24,2! -24,-40 0,-62 24,-40 24,2!"), Hue.Of("#5A1B34"), 3);
        paper.Lay(Shape.Blob("-17,2! -17,-38 0,-54 17,-38 17,2!"), Hue.Of("#FFD46A"), 0, light: 0.4f);
        // Multiplying x by the side mirrors the drape, which works because the doorway is centred
        // on x = 0.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Blob($"{side * 17},2! {side * 17},-40 {side * 2},-52! {side * 6},-22 {side * 15},-8!"), crimson, 2);
        paper.Lay(Shape.Star(0, -116, 15), Stock.Gold, 3);
    }

    /// <summary>Scenery on a stand: a tree, or a house with nothing behind it.</summary>
    static void Flat(Paper paper, bool isHouse)
    {
        // The brace comes first, so that it stands behind whichever panel follows.
        paper.Lay(Strip.Of("-30,0 -54,-4 -20,-96", 4, 4, 4), Hue.Wood, 4);
        if (isHouse)
        {
            // This is the House type, not the method of that name above, since new looks for a
            // type.
            new House(84, 108, Hue.Of("#F7CFA8"), Hue.Of("#2C7F86"), Gable.Bell).Draw(paper, new Chance(2));
            return;
        }
        paper.Lay(Shape.Corners(-13, 0, 13, 0, 8, -70, -8, -70), Hue.Of("#8A5238"), 5);
        foreach (var (x, y, size) in new[] { (-26f, -86f, 36f), (26f, -84f, 36f), (0f, -122f, 42f) })
            paper.Lay(Shape.Flower(x, y, size, 7), Stock.Printed(Hue.Of("#4E9A78"), Pattern.Scales, scale: 0.7f), 6);
    }
}
