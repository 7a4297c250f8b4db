/*
 * Holds one street scene as colours and three drawing delegates, which put nothing on paper until
 * a caller runs them. Inside a delegate later calls lie over earlier ones, so the lines run from
 * back to front. The cloths on the string and the stairs share the bolts, picked by index. Spools
 * are drawn standing on 0,0, and a Paper.At scope around the call gives them place and size.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A steep street of tailors before sunrise; a red thread keeps the morning from slipping away.</summary>
static class TailorStreet
{
    /// <summary>
    /// Cloths and stairs pick with i % 6, so that six must follow the number of bolts; with only
    /// five, index 5 would run past the end.
    /// </summary>
    static readonly Stock[] bolts =
    [
        Stock.Printed(Hue.Of("#C8434A"), Pattern.Flowers, Hue.Of("#F2A3A0"), 0.7f),
        Stock.Printed(Hue.Of("#F2B765"), Pattern.Checks, Hue.Of("#FFD79A"), 0.7f),
        Stock.Printed(Hue.Of("#2C7F86"), Pattern.Waves, scale: 0.8f),
        Stock.Printed(Hue.Of("#FFF0DA"), Pattern.Dots, Hue.Of("#E8909C"), 0.8f),
        Stock.Printed(Hue.Of("#7A4B96"), Pattern.Hemp, scale: 0.7f),
        Stock.Printed(Hue.Of("#E8734F"), Pattern.Stripes, scale: 0.8f),
    ];

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#33265E #5E3A78 #A84E7C #EE7E5E #FFC070 #FFE2A0",
        Wing = Hue.Of("#4A1F48"),
        Distance = paper =>
        {
            paper.Disc(330, 540, 120, "#FFD98A", 0.9f);
            paper.Cloud(250, 330, 0.9f, "#C45C80", 2);
            paper.Cloud(720, 380, 0.9f, "#E88468");
            // The seam of the sky.
            paper.Line(Shape.Curve("0,300 200,260 380,330 560,250 760,300 960,230"), Hue.Of("#D8343C"), 5);
            // Fifteen slanting stitches, from x 60 to 928. Their height comes from a sine of its
            // own and not from the curve above, so moving the seam means moving these too.
            for (int i = 0; i < 15; i++)
                paper.Lay(
                    Strip.Of([new(60 + i * 62, 262 + MathF.Sin(i * 1.1f) * 24), new(74 + i * 62, 306 + MathF.Sin(i * 1.1f) * 24)], [3, 3]),
                    Hue.Of("#D8343C"),
                    3
                );
            Street.Row(paper, 0, 960, 566, 50, 70, 0.5f, new Chance(41));
        },
        Middle = paper =>
        {
            Street.Row(paper, 40, 400, 588, 72, 96, 0.2f, new Chance(12));
            Street.Row(paper, 680, 940, 588, 76, 96, 0.2f, new Chance(31));
            using (paper.At(538, 596, 1.75f))
                Spool(paper);
            paper.String(110, 400, 330, 90, 30, 9, (_, i) => paper.Lay(Shape.Corners(-15, 0, 15, 0, 15, 26, -15, 26), bolts[i % 6], 3));
        },
        Ground = paper =>
        {
            paper.Hill(3, 588, 5, Hue.Of("#8A4A60"), 7);
            // Stairs of unrolled cloth.
            for (int i = 0; i < 13; i++)
            {
                // The square term makes the steps deepen towards the viewer: tops at 592, 612.7,
                // 640.8 and at last 1328.8, while the width grows from 300 to 1404.
                float top = 592 + i * 17 + i * i * 3.7f,
                    half = 150 + i * 46;
                // Who stands on them must stay the brighter one.
                var step = bolts[i % 6] with
                {
                    Color = bolts[i % 6].Color.Mix(Hue.Of("#B4707C"), 0.55f),
                    Print = bolts[i % 6].Print.Fade(0.35f),
                };
                // Every step reaches down to 1700 and the next one covers its lower part, so the
                // loop must run from the top step down.
                paper.Lay(Shape.Box(470 - half, top, half * 2, 1700 - top, 8), step, 9, light: 0.08f);
                foreach (int side in new[] { -1, 1 })
                {
                    float size = 10 + i * 2.2f;
                    // The roll takes the bolt's own colour. The muted step is a copy made by
                    // "with", which leaves the shared bolts as they were.
                    paper.Lay(Shape.Circle(470 + side * half, top + size, size), bolts[i % 6].Color.Shade(0.14f), 5);
                    paper.Line(
                        Shape.Curve(
                            $"{470 + side * half - size * 0.5f},{top + size} {470 + side * half},{top + size * 0.5f} {470 + side * half + size * 0.5f},{top + size} {470 + side * half},{top + size * 1.4f}"
                        ),
                        Hue.Cream.Fade(0.7f),
                        2
                    );
                }
            }
            using (paper.At(242, 800, 0.62f))
                Spool(paper, Hue.Of("#2E9C93"), false);
            using (paper.At(760, 960, 0.9f))
                Spool(paper, Hue.Of("#7A4B96"), false);
        },
    };

    /// <summary>The spool from which every dawn is sewn.</summary>
    public static void Spool(Paper paper)
    {
        Spool(paper, Hue.Of("#E04A3C"), true);
        paper.Lay(
            Shape.Blob("18,-192! 96,-180! 86,-150 100,-118! 60,-112 34,-124! 28,-158"),
            Stock.Printed(Hue.Of("#FF9A4A"), Pattern.Clouds, Hue.Of("#FFD98A"), 0.7f),
            5
        );
        // Turned by 34, the eye at 0,-37 comes to about 87,-187, close to where the loose thread
        // below begins; move both together.
        using (paper.At(66, -156, 1, 34))
        {
            paper.Lay(Strip.Of("0,-46 0,74", 4, 0), Stock.Silver, 4);
            paper.Flat(Shape.Oval(0, -37, 1.6f, 5), Hue.Ink);
        }
        paper.Line(Shape.Curve("92,-188 40,-206 -6,-172 -40,-132"), Hue.Of("#E04A3C"), 3.4f);
    }

    static void Spool(Paper paper, SKColor thread, bool isTall)
    {
        float top = isTall ? -156 : -120;
        // Fills exactly the room between the two end plates: from -136 to -20 when tall, from -100
        // to -20 when short.
        paper.Lay(Shape.Box(-46, top + 20, 92, -top - 40, 6), thread, 6, light: 0.24f);
        for (float y = top + 28; y < -24; y += 8)
            paper.Line(Shape.Curve($"-45,{y} 0,{y + 5} 45,{y - 2}"), thread.Shade(0.28f), 2.2f);
        foreach (float y in new[] { -20, top })
        {
            paper.Lay(Shape.Box(-62, y, 124, 20, 5), Hue.Of("#C98A54"), 5);
            paper.Lay(Shape.Box(-62, y, 124, 6, 3), Hue.Of("#F0BE88"), 0);
        }
    }
}
