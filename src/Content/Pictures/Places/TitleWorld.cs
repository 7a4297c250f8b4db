/*
 * Draws three sheets of the title's view: the sky with its moon, the clouds, and the land with its
 * buildings. Places sets the depth by its order of calls, ridges taking turns with the things that
 * stand on them. Buildings are drawn around a foot at 0,0 with y negative upwards, and Paper.At
 * moves, scales or turns them into place. The theatre is stacked from Tier and Roof, which use the
 * same sine to make flat shapes look round. Scattered things take their numbers from a Chance with
 * a fixed start, so the order of draws matters.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>What is seen through the title's stage: the evening with its moon, and the round theatre among the places of its plays.</summary>
static class TitleWorld
{
    /// <summary>
    /// The size of the land's sheet. Sky uses its own, 720 by 1560.
    /// </summary>
    const int WIDTH = 760,
        HEIGHT = 820,
        MIDDLE = 380;

    static readonly SKColor evening = Hue.Of("#F3A07E"),
        lamp = Hue.Of("#FFE59A"),
        cream = Hue.Of("#FFEFD2"),
        crimson = Hue.Of("#C4384A");

    public static void Sky(Paper paper)
    {
        var area = new SKRect(0, 0, 720, 1560);
        // Seven colours need seven stops. The last stands at 0.76, about 1186 down, and Clamp
        // carries its colour on to the bottom.
        using (
            var dusk = SKShader.CreateLinearGradient(
                new SKPoint(0, 0),
                new SKPoint(0, 1560),
                [.. "#1F1746 #33245F #5F3A80 #A34E86 #E2706F #F6A566 #FFD592".Split(' ').Select(Hue.Of)],
                [0, 0.2f, 0.36f, 0.48f, 0.58f, 0.66f, 0.76f],
                SKShaderTileMode.Clamp
            )
        )
        using (var paint = new SKPaint { Shader = dusk, IsDither = true })
            paper.Canvas.DrawRect(area, paint);
        // Rays behind the moon, like the spokes of a fan.
        for (int i = 0; i < 24; i++)
        {
            // 24 rays, 15 degrees apart, make the full circle; each is 7 wide and leaves a gap of
            // 8. A reach of 1200 passes even the farthest corner, some 932 away.
            Knot one = Knot.Around(360, 700, 1200, i * 15 + 2),
                other = Knot.Around(360, 700, 1200, i * 15 + 9);
            using var ray = Shape.Corners(360, 700, one.X, one.Y, other.X, other.Y);
            paper.Flat(ray, Hue.Of("#FFE2A8").Fade(0.1f));
        }
        paper.Glow(360, 700, 560, Hue.Of("#FFB870"), 0.65f);
        // The gold disc is 11 larger than the pale one above it, and that difference is the moon's
        // rim.
        paper.Lay(Shape.Circle(360, 700, 262), Stock.Gold, 12);
        paper.Lay(Shape.Circle(360, 700, 251), Stock.Printed(Hue.Of("#FFF2C6"), Pattern.Hemp, Hue.Of("#FFE8AC"), 1.7f), 2, light: 0.06f);
        // Shared by the hanging stars and the specks below. Another star in the list takes one
        // more draw and shifts every speck.
        var chance = new Chance(9);
        foreach (
            var (x, length, size) in new[]
            {
                (46f, 330f, 15f),
                (92f, 470f, 10f),
                (150f, 250f, 12f),
                (566f, 262f, 11f),
                (628f, 452f, 14f),
                (684f, 340f, 11f),
                (240f, 214f, 8f),
                (470f, 226f, 9f),
            }
        )
        {
            paper.Line(Shape.Curve([new(x, 0), new(x, length)]), Hue.Of("#FFE9C0").Fade(0.4f), 1.4f);
            // Laid after its thread and centred on the thread's end, so the end is hidden.
            paper.Lay(Shape.Star(x, length, size, 5, 0.5f, chance.Between(-12, 12)), Stock.Gold, 4);
        }
        // Arguments are evaluated from left to right: x, y, size, then fade. Swapping them would
        // give another sky from the same start.
        for (int i = 0; i < 60; i++)
            paper.Flat(
                Shape.Circle(chance.Between(0, 720), chance.Between(0, 620), chance.Between(0.7f, 2)),
                Hue.Of("#FFF3D0").Fade(chance.Between(0.3f, 0.9f))
            );
        paper.Shine(area, 360, 760, 700, 0.3f, 0.5f);
    }

    public static void Clouds(Paper paper)
    {
        (float X, float Y, float Size, int Kind, string Color)[] clouds =
        [
            (150, 96, 0.86f, 0, "#9A5A92"),
            (730, 70, 0.8f, 1, "#8C5390"),
            (690, 250, 1.05f, 2, "#D9788A"),
            (120, 286, 0.95f, 1, "#DE8088"),
            (300, 366, 0.7f, 0, "#F0A98E"),
        ];
        foreach (var (x, y, size, kind, color) in clouds)
            using (paper.At(x, y, size))
                TownSky.Cloud(paper, Hue.Of(color), kind);
    }

    public static void Places(Paper paper)
    {
        // From back to front; a ridge moved in this order would cover other things. The feet of
        // the tower at 520 lie below the lowest knot of this ridge, 470 + 46 = 516, so it stands
        // on land and not in the air.
        Ridge(paper, 470, 46, Hue.Of("#D47A86"), 3);
        Far(paper);
        Ridge(paper, 560, 34, Hue.Of("#B85E7C"), 5, Pattern.Waves);
        Near(paper);
        using (paper.At(MIDDLE, 640))
            Theatre(paper);
        Ridge(paper, 668, 20, Hue.Of("#3F7F72"), 8, Pattern.Scales);
        var chance = new Chance(14);
        for (int i = 0; i < 16; i++)
        {
            // Even trees go left, odd ones right. The stretch from 210 to 550 stays free, so no
            // trunk is planted before the theatre's entrance.
            float x = i % 2 == 0 ? chance.Between(0, 210) : chance.Between(550, 760);
            TownSky.Conifer(
                paper,
                x,
                chance.Between(672, 720),
                chance.Between(0.5f, 0.9f),
                Hue.Of("#2C6A66").Mix(Hue.Of("#5B9A78"), chance.Next())
            );
        }
        Ridge(paper, 742, 14, Hue.Of("#2C5F62"), 11, Pattern.Scales);
    }

    /// <summary>
    /// Lays a strip of land whose upper edge wanders around y by at most swing at its knots, and
    /// which is filled down past the bottom of the sheet. Without a pattern it is plain colour.
    /// </summary>
    static void Ridge(Paper paper, float y, float swing, SKColor color, int seed, Pattern pattern = Pattern.None)
    {
        var chance = new Chance(seed);
        // The first two knots and the last two lie 30 outside the sheet, which keeps the sides and
        // the bottom edge out of sight.
        var points = new List<Knot> { new(-30, HEIGHT + 30, true), new(-30, y, true) };
        // Six inner knots from x 109 to 654. With y 470 and swing 46 they fall between 424 and
        // 516.
        for (int x = 1; x < 7; x++)
            points.Add(new Knot(x * 109, y + chance.Between(-swing, swing)));
        points.AddRange([new(WIDTH + 30, y, true), new(WIDTH + 30, HEIGHT + 30, true)]);
        paper.Lay(
            Shape.Blob(points),
            pattern == Pattern.None ? color : Stock.Printed(color, pattern, color.Bright(0.1f), 1.2f),
            12,
            light: 0.1f
        );
    }

    /// <summary>The bell tower, the ship that sails upside down, the night train.</summary>
    static void Far(Paper paper)
    {
        // Mixing towards the evening colour makes things look far off. The bell and the train's
        // windows skip it and so stay bright.
        SKColor Haze(string color) => Hue.Of(color).Mix(evening, 0.34f);
        using (paper.At(112, 520))
        {
            paper.Lay(Shape.Corners(-30, 0, -20, -190, 20, -190, 30, 0), Haze("#DDE3F4"), 7);
            paper.Lay(Shape.Box(-30, -248, 60, 60), Haze("#F2F2FA"), 5);
            paper.Lay(Shape.Blob("-14,-240! -18,-200 -26,-192! 26,-192! 18,-200 14,-240!"), Stock.Gold, 3);
            paper.Lay(Shape.Corners(-42, -246, 0, -330, 42, -246), Haze("#5A6FB0"), 6);
        }
        // Drawn upright and then turned by 180, so the mast hangs down: its top at -120 comes to
        // about 214 + 120 * 0.72 = 300.
        using (paper.At(604, 214, 0.72f, 180))
        {
            paper.Lay(Shape.Blob("-84,-8! 84,-8! 58,34 -54,34"), Haze("#8A4A4A"), 8);
            paper.Lay(Shape.Box(-3, -120, 6, 116), Haze("#6A3A44"), 3);
            paper.Lay(Shape.Blob("6,-116! 66,-70 60,-20! 6,-24!"), cream.Mix(evening, 0.2f), 6);
            paper.Lay(Shape.Blob("-6,-100! -54,-58 -50,-20! -6,-24!"), Haze("#C4384A"), 6);
        }
        // Each carriage stands 46 further right and 13 higher, a climb of nearly 16 degrees, which
        // the tilt of -15 follows. Change the step and the tilt together.
        for (int i = 0; i < 4; i++)
            using (paper.At(560 + i * 46, 458 - i * 13, 1, -15))
            {
                paper.Lay(Shape.Box(-21, -26, 42, 28, 5), Haze(i == 0 ? "#C4384A" : "#2F5F8A"), 5);
                paper.Lay(Shape.Box(-14, -20, 11, 11, 2), lamp, 1);
                paper.Lay(Shape.Box(3, -20, 11, 11, 2), lamp, 1);
            }
    }

    /// <summary>The windmill with its patched sails, and the gate of the thousand lanterns.</summary>
    static void Near(Paper paper)
    {
        using (paper.At(176, 640, 0.9f))
        {
            paper.Lay(Shape.Corners(-42, 0, -26, -150, 26, -150, 42, 0), cream, 8);
            paper.Lay(
                Shape.Blob("-38,-146! -26,-186 0,-198 26,-186 38,-146!"),
                Stock.Printed(crimson, Pattern.Scales, Hue.Of("#D95A66")),
                6
            );
            paper.Lay(Shape.Blob("-11,0! -11,-30 0,-42 11,-30 11,0!"), Hue.Of("#6A3A44"), 2);
            // Four sails a quarter turn apart, set off by 24 so that they don't form an upright
            // cross. This placement lies inside the mill's own, so the sails move and scale with
            // it.
            for (int i = 0; i < 4; i++)
                using (paper.At(0, -152, 1, i * 90 + 24))
                {
                    paper.Lay(Shape.Box(-3, -104, 6, 104), Hue.Of("#8A5346"), 3);
                    paper.Lay(
                        Shape.Box(3, -104, 28, 78, 2),
                        Stock.Printed(Hue.Of(i % 2 == 0 ? "#FFF3DC" : "#F2C79C"), Pattern.Checks, Hue.Of("#E9A08C").Fade(0.6f), 0.6f),
                        5
                    );
                }
            // Comes after the sails to cover the place where their spars meet.
            paper.Lay(Shape.Circle(0, -152, 9), Stock.Gold, 3);
        }
        using (paper.At(610, 646, 0.95f))
        {
            // Side mirrors only the post's centre line, while its half widths keep their sign.
            // Both posts lean inwards, from 52 at the foot to 46 at the top.
            foreach (int side in new[] { -1, 1 })
                paper.Lay(Shape.Corners(side * 52 - 9, 0, side * 46 - 7, -150, side * 46 + 7, -150, side * 52 + 9, 0), crimson, 6);
            paper.Lay(Shape.Box(-62, -124, 124, 12), crimson.Shade(0.1f), 4);
            paper.Lay(Shape.Blob("-86,-172! 0,-158 86,-172! 76,-146! 0,-142 -76,-146!"), crimson, 7);
            // The outer lanterns hang 4 lower. At size 0.8 the cords begin at -123.2 and -119.2,
            // both within the beam that spans -124 to -112.
            for (int i = -1; i <= 1; i++)
                Lantern(paper, i * 30, -96 + Math.Abs(i) * 4, 0.8f);
        }
    }

    static void Lantern(Paper paper, float x, float y, float size)
    {
        // Stands outside the At scope, so place and size must be worked in by hand here.
        paper.Glow(x, y, 46 * size, Hue.Of("#FFC060"), 0.7f);
        using (paper.At(x, y, size))
        {
            paper.Line(Shape.Curve("0,-34 0,-14"), Hue.Of("#5A2438"), 2);
            paper.Lay(Shape.Oval(0, 2, 14, 17), Hue.Of("#FFCE70"), 4);
            paper.Lay(Shape.Box(-8, -17, 16, 5), Hue.Of("#5A2438"), 1);
            paper.Lay(Shape.Box(-8, 16, 16, 5), Hue.Of("#5A2438"), 1);
        }
    }

    /// <summary>Red and cream panels all around, three gold roofs, many little flags. It stands centred on 0,0.</summary>
    static void Theatre(Paper paper)
    {
        paper.Glow(0, -150, 330, Hue.Of("#FFCE88"), 0.5f);
        // Built from the ground up. Every roof starts below the top of its wall and hides the
        // joint, and the next tier starts below that roof's tip: the first tip is at -242, the
        // second tier's foot at -206. Change one height and the values after it must move too.
        Tier(paper, 0, 196, 168, 14, 10);
        Roof(paper, -150, 226, 92, 11);
        Tier(paper, -206, 116, 82, 8, 6);
        Roof(paper, -276, 146, 76, 7);
        Tier(paper, -332, 52, 46, 4, 3);
        Roof(paper, -370, 74, 92, 5);
        Flag(paper, 0, -456, 1.3f, crimson);
        // Only the position is mirrored, so the flags on both sides blow the same way.
        foreach (int side in new[] { -1, 1 })
        {
            Flag(paper, side * 206, -168, 0.9f, Hue.Of("#2C8C8A"));
            Flag(paper, side * 128, -292, 0.9f, Hue.Of("#E9A23C"));
        }
        // The way in, with its canopy and steps.
        paper.Lay(Shape.Blob("-46,4! -46,-66 0,-108! 46,-66 46,4!"), Stock.Gold, 7);
        // Smaller than the gold shape beneath it, which leaves the door its frame; the drapes then
        // cover the sides of the light.
        paper.Lay(Shape.Blob("-37,4! -37,-62 0,-96! 37,-62 37,4!"), lamp, 1);
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Blob($"{side * 38},-64 {side * 8},-92! {side * 16},-40 {side * 38},4!"), crimson, 4);
        // Steps widen from 120 to 168. Each is 12 high but only 9 below the last, so the nearer
        // one overlaps it by 3.
        for (int i = 0; i < 3; i++)
            paper.Lay(Shape.Box(-60 - i * 12, i * 9, 120 + i * 24, 12, 2), cream.Shade(i * 0.05f), 4);
    }

    /// <summary>A ring of panels; those at the sides are seen aslant and are narrower.</summary>
    static void Tier(Paper paper, float foot, float radius, float height, int panels, int windows)
    {
        // Turns a share of the visible half circle into x: 0 gives -radius, 0.5 gives 0 and 1
        // gives radius. With 14 panels on 196 the outermost is about 5 wide, those beside the
        // middle about 44.
        float Edge(float share) => MathF.Sin((share - 0.5f) * MathF.PI) * radius;
        for (int i = 0; i < panels; i++)
        {
            float left = Edge(i / (float)panels),
                right = Edge((i + 1f) / panels),
                aside = Math.Abs(left + right) / (2 * radius);
            // One unit wider than its share, so that no gap opens between panels. Aside nears 1 at
            // the rim, where the shade comes close to 0.28.
            paper.Lay(
                Shape.Box(left, foot - height, right - left + 1, height + 2),
                (i % 2 == 0 ? crimson : cream).Shade(aside * 0.28f),
                2,
                0.8f,
                0.12f
            );
        }
        for (int i = 0; i < windows; i++)
        {
            // Windows sit in the middle of equal shares and narrow with the cosine, 17 at most.
            // The outermost of ten would be about 2.7 wide, so the lower limit of 5 keeps it
            // visible.
            float x = Edge((i + 0.5f) / windows),
                width = MathF.Max(5, 17 * MathF.Cos((i + 0.5f) / windows * MathF.PI - MathF.PI / 2)),
                top = foot - height * 0.62f;
            paper.Lay(
                Shape.Blob(
                    FormattableString.Invariant(
                        $"{x - width / 2},{top + 34}! {x - width / 2},{top + 6} {x},{top - 4} {x + width / 2},{top + 6} {x + width / 2},{top + 34}!"
                    )
                ),
                lamp,
                1.5f
            );
        }
        paper.Lay(Shape.Box(-radius - 4, foot - height - 4, radius * 2 + 8, 11, 3), Stock.Gold, 4);
    }

    /// <summary>A roof in gold scales, its sheets running to the tip.</summary>
    static void Roof(Paper paper, float foot, float radius, float height, int sheets)
    {
        for (int i = 0; i < sheets; i++)
        {
            // The same sine as in Tier spaces the sheets at the eaves. Their edges draw in to half
            // at 0.62 of the height and to a tenth at the tip, so the roof ends in a narrow flat
            // top. The knot 11 below the foot gives each sheet its rounded lower edge.
            float left = MathF.Sin((i / (float)sheets - 0.5f) * MathF.PI) * radius,
                right = MathF.Sin(((i + 1f) / sheets - 0.5f) * MathF.PI) * radius;
            using var sheet = Shape.Blob(
                FormattableString.Invariant(
                    $"{left},{foot}! {left * 0.5f},{foot - height * 0.62f} {left * 0.1f},{foot - height}! {right * 0.1f},{foot - height}! {right * 0.5f},{foot - height * 0.62f} {right},{foot}! {(left + right) / 2},{foot + 11}"
                )
            );
            // The sheet counts passed in are odd, so the colours match on left and right.
            paper.Lay(
                sheet,
                Stock.Printed(Hue.Of(i % 2 == 0 ? "#F0B94E" : "#DE9A38"), Pattern.Scales, Hue.Of("#FFD98A").Fade(0.5f), 0.7f),
                5,
                1.2f
            );
        }
    }

    static void Flag(Paper paper, float x, float y, float size, SKColor color)
    {
        using (paper.At(x, y, size))
        {
            // The mast reaches 4 below the given point, which sinks it into what it stands on.
            paper.Lay(Shape.Box(-1.6f, -40, 3.2f, 44), Hue.Of("#8A5346"), 2);
            paper.Lay(Shape.Blob("2,-40! 18,-34 38,-30! 20,-24 2,-18!"), color, 3);
        }
    }
}
