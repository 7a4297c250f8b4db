using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>The one day of the year on which the dragons are washed.</summary>
static class DragonLaundry
{
    static readonly SKColor foam = Hue.Of("#F4FEFB"), water = Hue.Of("#4FB0BC"), line = Hue.Of("#8A5240");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#3E9CB8 #7CCAD0 #C4ECDC #FFF6D0", Wing = Hue.Of("#1F5A74"),
        Distance = paper =>
        {
            paper.Disc(250, 330, 54, "#FFF8D6");
            int band = 0;
            foreach (string color in "#E8706A #F7A85A #FFE07A #7FC894 #6AA8DC #A88AD0".Split(' '))
            {
                using var arc = Shape.Circle(540, 610, 330 - band * 18).Op(Shape.Circle(540, 610, 313 - band++ * 18), SKPathOp.Difference);
                paper.Lay(arc, Hue.Of(color).Mix(Hue.Of("#E6F4E8"), 0.35f), 2, 1);
            }
            paper.Cloud(760, 270, 0.8f, "#EAF8F4");
            paper.Hill(3, 500, 64, Hue.Of("#7FBFA8"), 7, true);
            paper.Hill(4, 548, 26, Hue.Of("#5FA890"), 8);
        },
        Middle = paper =>
        {
            foreach (float x in new[] { 168f, 816 })
            {
                paper.Lay(Shape.Box(x - 7, 300, 14, 320, 2), line, 6);
                paper.Lay(Shape.Box(x - 34, 318, 68, 11, 3), line, 4);
            }
            foreach (var (x, y, size, color) in new[] { (262f, 372f, 0.72f, "#F6B7B0"), (724f, 372f, 0.72f, "#F6D98A") })
                using (paper.At(x, y + 60, size))
                    Hung(paper, Hue.Of(color));
            paper.Line(Shape.Curve("120,330 330,356 660,356 870,330"), Hue.Cream, 4);
            using (paper.At(490, 612, 1.7f))
                Laundry(paper);
        },
        Ground = paper =>
        {
            paper.Hill(5, 594, 5, Stock.Printed(water, Pattern.Waves, Hue.Of("#8FDCD8"), 1));
            Suds(paper, 606, 34, 21);
            paper.Hill(8, 690, 9, Stock.Printed(Hue.Of("#6FC4C8"), Pattern.Waves, Hue.Of("#A5E6DE"), 1.5f));
            paper.Hill(10, 790, 14, Stock.Printed(Hue.Of("#F3DDAE"), Pattern.Scales, Hue.Of("#E6CB98"), 1.5f));
            Suds(paper, 800, 26, 33);
            foreach (var (x, y, size, color) in new[] { (226f, 900f, 1.1f, "#F08A9C"), (752f, 940f, 1.25f, "#7CC8E0") })
                using (paper.At(x, y, size, x < 480 ? -8 : 7))
                {
                    paper.Lay(Shape.Box(-58, -50, 116, 60, 16), Hue.Of(color), 9, light: 0.3f);
                    paper.Lay(Shape.Box(-44, -40, 88, 38, 11), Hue.Of(color).Lit(0.3f), 1);
                    paper.Write("竜", 0, -8, 32, Hue.Of(color).Shade(0.25f), 0.5f, true);
                }
            var chance = new Chance(17);
            for (int i = 0; i < 22; i++)
            {
                float x = chance.Is(0.5f) ? chance.Between(150, 340) : chance.Between(640, 810), y = chance.Between(620, 1140), size = chance.Between(9, 30);
                paper.Lay(Shape.Circle(x, y, size), Stock.Glass(Hue.Of("#C8F0F0"), 0.4f), 4);
                paper.Flat(Shape.Oval(x - size * 0.36f, y - size * 0.4f, size * 0.2f, size * 0.14f), SKColors.White);
            }
        },
    };

    /// <summary>A small white dragon on its line.</summary>
    public static void Laundry(Paper paper)
    {
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Box(side * 94 - 4, -178, 8, 180, 2), line, 4);
        paper.Line(Shape.Curve("-94,-166 0,-150 94,-166"), line, 3);
        Hung(paper, Hue.Of("#FFFDF4"));
        paper.Lay(Shape.Blob("-40,2! -48,-22! 48,-22! 40,2!"), Stock.Printed(Hue.Of("#C98A5C"), Pattern.Stripes, scale: 0.7f), 5);
        foreach (var (x, size) in new[] { (-34f, 15f), (-12f, 19f), (14f, 17f), (36f, 14f) })
            paper.Lay(Shape.Circle(x, -26, size), foam, 3);
    }

    /// <summary>Pegged at neck and tail; the line runs at -150.</summary>
    static void Hung(Paper paper, SKColor skin)
    {
        var spine = skin.Mix(Hue.Of("#3F9A9C"), 0.6f);
        SKPoint[] way = [new(-62, -150), new(-54, -84), new(-14, -54), new(30, -84), new(50, -140)];
        for (int i = 0; i < 6; i++)
        {
            var (sin, cos) = MathF.SinCos((150 - i * 24) * MathF.PI / 180);
            using (paper.At(-6 + cos * 50, -92 + sin * 44, 1, 60 - i * 24 + 90))
                paper.Lay(Shape.Corners(-9, 2, 9, 2, 0, -18), spine, 2);
        }
        paper.Lay(Strip.Of(way, [5, 15, 19, 18, 14]), Stock.Printed(skin, Pattern.Scales, skin.Shade(0.12f), 0.6f), 6, light: 0.2f);
        foreach (float x in new[] { -22f, 14 })
            paper.Lay(Strip.Of([new(x, -62), new(x - 3, -36)], [6, 5], true), skin, 4);
        paper.Lay(Shape.Blob("-28,-84! -62,-112 -44,-66 -24,-60!"), spine.Lit(0.3f), 4);
        using (paper.At(56, -136, 1, 12))
        {
            foreach (float x in new[] { -12f, 4 })
                paper.Lay(Strip.Of([new(x, -16), new(x - 9, -38)], [4, 0]), Stock.Gold, 3);
            paper.Lay(Shape.Blob("-26,-8 -10,-24 14,-18 38,0 34,14 8,18 -20,14"), skin, 5);
            paper.Line(Shape.Curve("-4,-4 3,-9 10,-4"), Hue.Ink, 2.8f);
            paper.Flat(Shape.Circle(30, 2, 2.4f), spine);
            paper.Flat(Shape.Circle(2, 5, 5), Hue.Rose.Fade(0.6f));
        }
        foreach (float x in new[] { -62f, 44 })
            paper.Lay(Shape.Box(x - 4, -164, 8, 24, 2), Stock.Gold, 3);
    }

    static void Suds(Paper paper, float y, int count, int seed)
    {
        var chance = new Chance(seed);
        for (int i = 0; i < count; i++)
            paper.Lay(Shape.Circle(i * 1000f / count - 10, y + chance.Between(-8, 12), chance.Between(15, 34)), foam, 3, 1.2f);
    }
}
