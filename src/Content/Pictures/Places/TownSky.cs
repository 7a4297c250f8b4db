/*
 * Paints the backdrop in separate layers: the sky's gradient, moon, halo, clouds and haze, and
 * three bands of land, Peaks, Foothills and Castle. The bands work in plan coordinates between
 * LEFT and RIGHT, and each builds its ground with Ridge, filled down to the bottom that TownPieces
 * passes in. Within a band things are laid from far to near. Each method with random parts starts
 * its own Chance from a fixed number, so a change in one layer leaves the others as they are.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>What lies behind the town: the evening sky, mountains, and the castle on its hill.</summary>
static class TownSky
{
    /// <summary>
    /// The screen is 720 wide, so this leaves 540 on either side of it. TownPieces.Across cuts the
    /// wide layers to the same limits.
    /// </summary>
    public const float LEFT = -540,
        RIGHT = 1260;

    /// <summary>Drawn narrow and stretched: it only changes from below to above.</summary>
    public static void Evening(Paper paper)
    {
        // The gradient is 4000 long and starts at the picture's top. Its last stop, 0.63, falls at
        // y 760, and Clamp holds that colour down to the picture's end at 860. Colours and stops
        // pair up by position, nine of each; add or remove them together.
        using var sky = SKShader.CreateLinearGradient(
            new SKPoint(0, -1760),
            new SKPoint(0, 2240),
            [.. "#241C52 #33286A #573C8A #8F4C90 #CC6088 #EE8378 #F9A96C #FFD795 #FFE3AE".Split(' ').Select(Hue.Of)],
            [0, 0.22f, 0.42f, 0.47f, 0.502f, 0.53f, 0.556f, 0.59f, 0.63f],
            SKShaderTileMode.Clamp
        );
        // The colours change very slowly over this height, and without dithering they would show
        // as steps once the small picture is stretched.
        using var paint = new SKPaint { Shader = sky, IsDither = true };
        paper.Canvas.DrawPaint(paint);
    }

    public static void Moon(Paper paper)
    {
        paper.Lay(Shape.Circle(0, 0, 116), Hue.Of("#FFE3A4"), 9);
        paper.Lay(Shape.Circle(0, 0, 106), Stock.Printed(Hue.Of("#FFF4CC"), Pattern.Hemp, Hue.Of("#FFEBB4"), 1.5f), 2);
    }

    /// <summary>Light without an edge, to be added to what lies below.</summary>
    public static void Halo(Paper paper, float radius)
    {
        // The last stop is fully clear and lies at the radius. TownPieces makes the picture just
        // as large, so any light left there would show as a cut edge.
        using var halo = SKShader.CreateRadialGradient(
            default,
            radius,
            [SKColors.White, SKColors.White.Fade(0.42f), SKColors.White.Fade(0.12f), SKColors.White.Fade(0)],
            [0, 0.3f, 0.62f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = halo };
        paper.Canvas.DrawCircle(0, 0, radius, paint);
    }

    /// <summary>
    /// Here kind picks one of the three outlines and must be 0 to 2; another number throws.
    /// </summary>
    public static void Cloud(Paper paper, SKColor color, int kind)
    {
        string[] shapes =
        [
            "-150,24! -146,-6 -106,-12 -84,-48 -30,-56 0,-30 40,-44 84,-14 136,-8 150,24!",
            "-120,18! -112,-8 -78,-4 -50,-34 -6,-38 30,-20 62,-28 104,2 122,18!",
            "-190,22! -176,-2 -130,-8 -112,-34 -62,-38 -34,-16 6,-62 66,-58 92,-24 134,-30 168,-2 190,22!",
        ];
        using var back = Shape.Blob(shapes[kind]);
        paper.Lay(back, color.Shade(0.1f), 8);
        // The lighter front is the same outline, shrunk towards a point near the cloud's base at y
        // 24. So the base stays almost in place while the top sinks, for the first shape from -56
        // to about -29, and the darker back shows as a rim above.
        using var front = back.Scaled(0.84f, 0.66f, kind == 1 ? -20 : 24, 24);
        paper.Lay(front, Stock.Printed(color.Lit(0.22f), Pattern.Waves, color.Lit(0.42f), 0.9f), 5);
    }

    /// <summary>Thin bands that pass far away; the right edge goes on at the left.</summary>
    public static void Haze(Paper paper, float width)
    {
        var chance = new Chance(5);
        for (int i = 0; i < 9; i++)
        {
            float x = chance.Between(0, width),
                y = chance.Between(16, 150),
                half = chance.Between(60, 150),
                high = chance.Between(3, 8);
            // Each band is drawn three times, one width apart, so that what leaves at one edge
            // comes in at the other. With a width of 1024, a band at 1000 with half 100 reaches to
            // 1100; its copy at -24 fills the left edge up to 76. This needs bands shorter than
            // the width.
            foreach (float at in new[] { x - width, x, x + width })
                paper.Lay(
                    Shape.Blob(
                        $"{at - half},{y + high}! {at - half * 0.5f},{y - high * 0.5f} {at - half * 0.1f},{y - high * 1.7f} {at + half * 0.4f},{y - high * 0.4f} {at + half},{y + high}!"
                    ),
                    Stock.Glass(Hue.Of("#FFD0B0"), 0.42f),
                    0
                );
        }
    }

    /// <summary>A ridge across the whole width, in plan coordinates.</summary>
    public static SKPath Ridge(Chance chance, float y, float swing, int steps, float bottom, bool isSharp = false)
    {
        // The outline starts and ends 30 outside the picture, so its upright sides are never seen.
        var points = new List<Knot> { new(LEFT - 30, bottom, true), new(LEFT - 30, y, true) };
        // Points are spread evenly and shifted by up to 24 sideways. They keep their order as long
        // as the step is over 48, which for this width means at most 37 steps. A sharp ridge goes
        // up at odd points and down at even ones: with y 430 and swing 62, summits lie between
        // about 356 and 399, and only they are marked as corners.
        for (int i = 1; i < steps; i++)
            points.Add(
                new Knot(
                    LEFT + (RIGHT - LEFT) * i / steps + chance.Between(-24, 24),
                    y + (isSharp ? (i % 2 == 0 ? swing : -swing) * chance.Between(0.5f, 1.2f) : chance.Between(-swing, swing)),
                    isSharp && i % 2 == 1
                )
            );
        points.Add(new Knot(RIGHT + 30, y, true));
        points.Add(new Knot(RIGHT + 30, bottom, true));
        return Shape.Blob(points);
    }

    public static void Peaks(Paper paper, float bottom)
    {
        var chance = new Chance(23);
        paper.Lay(Ridge(chance, 430, 62, 15, bottom, true), Hue.Of("#B8669A"), 10, light: 0.08f);
        // A fresh Chance with the same number repeats the ridge just laid, so the snow is clipped
        // to exactly its outline. Number and arguments must match those of the line before; the
        // first Chance has moved on and would give another shape.
        using var snow = Ridge(new Chance(23), 430, 62, 15, bottom, true);
        using (paper.Within(snow))
            for (int i = 0; i < 26; i++)
            {
                // Streaks start at 360 to 400, around the height of the summits, and are spread
                // without regard to them; the clip removes those that fall into the sky.
                float x = chance.Between(LEFT, RIGHT),
                    y = chance.Between(360, 400);
                paper.Lay(Strip.Of([new SKPoint(x, y), new SKPoint(x + chance.Between(-24, 24), y + 60)], [9, 0]), Hue.Of("#D98BA8"), 0, 0);
            }
        // The nearer ridge comes after the snow and hides the lower slopes of the first.
        paper.Lay(
            Ridge(chance, 486, 30, 13, bottom, true),
            Stock.Printed(Hue.Of("#D27A93"), Pattern.Waves, Hue.Of("#DB8A9C"), 1.3f),
            10,
            light: 0.06f
        );
    }

    public static void Foothills(Paper paper, float bottom)
    {
        var chance = new Chance(31);
        paper.Lay(Ridge(chance, 528, 20, 9, bottom), Hue.Of("#E08C88"), 9);
        Fields(paper, chance, 556, Hue.Of("#E99A8C"));
        // A pagoda and a forest far out.
        foreach (var (x, y, size) in new[] { (-310f, 530f, 1f), (1016f, 536f, 1.15f) })
            using (paper.At(x, y, size))
                for (int floor = 0; floor < 5; floor++)
                {
                    // Each floor is 5 narrower to a side and 25 higher than the last, from a half
                    // width of 34 down to 14. Going upwards lets every floor cover the tip of the
                    // roof below it.
                    float half = 34 - floor * 5,
                        foot = -floor * 25f;
                    paper.Lay(Shape.Box(-half * 0.6f, foot - 22, half * 1.2f, 24), Hue.Of("#F3B79A"), 2);
                    paper.Lay(
                        Shape.Blob(
                            $"{-half - 8},{foot - 14}! {-half * 0.4f},{foot - 24} 0,{foot - 30}! {half * 0.4f},{foot - 24} {half + 8},{foot - 14}!"
                        ),
                        Hue.Of("#A94F78"),
                        3
                    );
                }
        // Arguments are evaluated from left to right, so each tree draws its x, y, size and tint
        // in that order; swapping them would plant another forest.
        for (int i = 0; i < 34; i++)
            Conifer(
                paper,
                chance.Between(LEFT, RIGHT),
                chance.Between(540, 560),
                chance.Between(0.3f, 0.55f),
                Hue.Of("#B25C80").Mix(Hue.Of("#D98088"), chance.Next())
            );
    }

    /// <summary>Terraced fields on a slope.</summary>
    static void Fields(Paper paper, Chance chance, float top, SKColor color)
    {
        for (int i = 0; i < 16; i++)
        {
            // Strips are about 23 high but only 11 apart, so each covers the front of the one
            // above, and the two tints keep them distinct.
            float x = chance.Between(LEFT, RIGHT),
                y = top + 20 + i * 11,
                half = chance.Between(70, 150);
            paper.Lay(
                Shape.Blob(
                    $"{x - half},{y}! {x - half * 0.4f},{y - 14} {x + half * 0.5f},{y - 12} {x + half},{y}! {x + half * 0.3f},{y + 9} {x - half * 0.5f},{y + 8}"
                ),
                i % 2 == 0 ? color.Lit(0.12f) : color.Shade(0.06f),
                3
            );
        }
    }

    public static void Conifer(Paper paper, float x, float y, float size, SKColor color)
    {
        using (paper.At(x, y, size))
        {
            paper.Lay(Shape.Box(-4, -30, 8, 32), Hue.Of("#7A4250"), 3);
            for (int i = 0; i < 3; i++)
            {
                // The tiers start at -18, -52 and -86 and each is 58 high, so every tier overlaps
                // the tip below by 24 and hides it. They get narrower and lighter towards the top.
                float foot = -18 - i * 34,
                    half = 44 - i * 10;
                paper.Lay(
                    Shape.Blob(
                        $"{-half},{foot}! {-half * 0.4f},{foot - 30} 0,{foot - 58}! {half * 0.4f},{foot - 30} {half},{foot}! {half * 0.5f},{foot - 6}! 0,{foot + 5}! {-half * 0.5f},{foot - 6}!"
                    ),
                    color.Lit(i * 0.09f),
                    5
                );
            }
        }
    }

    /// <summary>The castle and the hill that it stands on.</summary>
    public static void Castle(Paper paper, float bottom)
    {
        var chance = new Chance(8);
        SKColor stone = Hue.Of("#F8CBA6"),
            slate = Hue.Of("#A9477A");
        // The castle has its own origin, on the line of the hill that is laid after it. That hill
        // covers the feet of walls and towers, which is why they reach below 0.
        using (paper.At(372, 566))
        {
            // These four stand behind the wall and must come before it; the darker stone sets them
            // back.
            foreach (var (x, width, height) in new[] { (-128f, 34f, 120f), (122f, 36f, 128f), (-58f, 40f, 196f), (58f, 38f, 178f) })
                Tower(paper, x, width, height, stone.Shade(0.1f), slate.Shade(0.08f));
            paper.Lay(Shape.Box(-110, -104, 220, 130), Stock.Printed(stone, Pattern.Checks, stone.Shade(0.03f), 0.5f), 6);
            // Nine battlements at a step of 25 end at 104, short of the wall's end at 110. The
            // towers at -92 and 92, laid next, cover both corners.
            for (int i = 0; i < 9; i++)
                paper.Lay(Shape.Box(-110 + i * 25, -115, 14, 14), stone.Lit(0.2f), 2);
            Tower(paper, 0, 62, 236, stone, slate);
            Tower(paper, -92, 42, 146, stone, slate);
            Tower(paper, 92, 42, 138, stone, slate);
            // The great gate.
            paper.Lay(Shape.Blob("-26,20! -26,-24 0,-46 26,-24 26,20!"), Hue.Of("#7E3A5C"), 3);
            paper.Lay(Shape.Blob("-18,20! -18,-20 0,-36 18,-20 18,20!"), Hue.Of("#FFDC8C"), 0, light: 0.3f);
            paper.Glow(0, -6, 70, Hue.Of("#FFB74E"), 0.5f);
        }
        paper.Lay(Ridge(chance, 566, 12, 8, bottom), Stock.Printed(Hue.Of("#D47280"), Pattern.Waves, Hue.Of("#DB8087"), 1.2f), 10);
        // The way down to the town winds between the trees.
        paper.Lay(Strip.Of("372,572 392,610 340,646 398,690 372,760", 15, 17, 19, 22, 28), Hue.Of("#F2B89A"), 2);
        // Sorted by y so that nearer trees are painted over farther ones. Order has to read all 54
        // heights before the first tree, so they are drawn from the Chance ahead of every x, size
        // and tint.
        foreach (float y in Enumerable.Range(0, 54).Select(_ => chance.Between(574, 740)).Order())
        {
            float x = chance.Between(LEFT, RIGHT);
            // Trees keep 130 away from the middle near the castle and 66 farther down, where only
            // the way must stay clear. One that is too close is left out, not moved, so fewer than
            // 54 may stand. Size grows with y: at 740 it gains 0.33.
            if (Math.Abs(x - 372) > (y < 610 ? 130 : 66))
                Conifer(
                    paper,
                    x,
                    y,
                    chance.Between(0.4f, 0.62f) + (y - 574) * 0.002f,
                    Hue.Of("#A6507A").Mix(Hue.Of("#C8707C"), chance.Next())
                );
        }
    }

    static void Tower(Paper paper, float x, float width, float height, SKColor stone, SKColor slate)
    {
        using (paper.At(x, 0))
        {
            float half = width / 2;
            paper.Lay(Shape.Box(-half, -height, width, height + 24), stone, 6, light: 0.2f);
            paper.Lay(Shape.Box(-half - 5, -height + 12, width + 10, 8, 1), stone.Lit(0.28f), 3);
            // Window heights are measured down from the tower's top, and one is left out if it
            // would come within 30 of the foot. A tower of 146 gets those at 30 and 84; one of 236
            // gets all three.
            foreach (float y in new[] { 30f, 84, 136 })
                if (y < height - 30)
                {
                    paper.Lay(
                        Shape.Blob(
                            $"-5,{-height + y + 22}! -5,{-height + y + 6} 0,{-height + y} 5,{-height + y + 6} 5,{-height + y + 22}!"
                        ),
                        Hue.Of("#FFE79A"),
                        0,
                        0.8f
                    );
                    paper.Glow(0, -height + y + 12, 20, Hue.Of("#FFB84E"), 0.4f);
                }
            // The roof rises by 1.5 times the width. For the great tower that puts the tip at 329
            // above the castle's origin, or y 237 in the plan; the picture starts at 190, which
            // limits how far it can grow.
            paper.Lay(
                Shape.Blob(
                    $"{-half - 9},{-height + 8}! {-half * 0.36f},{-height - width * 0.62f} 0,{-height - width * 1.5f}! {half * 0.36f},{-height - width * 0.62f} {half + 9},{-height + 8}!"
                ),
                Stock.Printed(slate, Pattern.Scales, slate.Shade(0.22f), 0.56f),
                6,
                light: 0.2f
            );
            paper.Lay(Shape.Circle(0, -height - width * 1.5f - 2, 3.2f), Stock.Gold, 1.5f);
        }
    }
}
