/*
 * Paints the view behind the practice hall from back to front: sky, bands of cloud, sun, two
 * ranges of hills and a bough. The caller gives the top of the visible opening and the height of
 * the horizon, and must cover what hangs below the horizon afterwards.
 */
using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.TrainingHall;

/// <summary>What is seen from the dojo: a morning sun over hills, and a bough in blossom.</summary>
static class Outlook
{
    const float WIDTH = Hall.SCENERY_WIDTH;

    public static void Draw(Paper paper, float top, float horizon)
    {
        paper.Lay(Box(0, 0, WIDTH, horizon), Hue.Of("#E8808A"), 0, 0);
        string[] bands = ["#F29A86", "#F8B888", "#FCD69A"];
        // The bands start at 0.2, 0.38 and 0.56 of the way down. For a top of 340 and a horizon of
        // 760 that is 424, 499.6 and 575.2. They run from x -20 to 740 whatever WIDTH is, so a
        // scenery wider than 740 would show their ends.
        foreach (var (i, band) in bands.Index())
            using (paper.At(0, top + (horizon - top) * (0.2f + i * 0.18f)))
                paper.Lay(Blob("-20,10! 140,-14 340,12 540,-12 740,8! 740,420! -20,420!"), Hue.Of(band), 3, 1);
        using (paper.At(WIDTH / 2, horizon))
        {
            paper.Glow(0, -190, 260, Hue.Cream, 0.6f);
            paper.Trim(Circle(0, -190, 88), Stock.Printed(Hue.Scarlet, Pattern.Hemp, Hue.Of("#E8644C"), 0.8f), Stock.Gold, 4, 4);
            paper.Lay(
                Blob("-380,-90! -250,-170 -130,-150 -40,-104 90,-130 200,-190 380,-110! 380,20! -380,20!"),
                Stock.Printed(Hue.Of("#9A6AA8"), Pattern.Scales),
                6
            );
            foreach (var (x, y) in new[] { (-150f, -214f), (70, -150) })
                paper.Lay(Scissors.Join(Box(x - 20, y, 130, 20, 10), Box(x + 10, y - 16, 70, 22, 11)), Hue.Cream, 4);
            // The nearer hills, like the farther ones, end 20 below the horizon, so no sky shows
            // along the floor's edge.
            paper.Lay(
                Blob("-380,-50! -200,-84 -60,-52 100,-74 240,-50 380,-80! 380,20! -380,20!"),
                Stock.Printed(Hue.Jade, Pattern.Waves, scale: 0.8f),
                6
            );
        }
        using (paper.At(WIDTH - 140, top + 110))
            Bough(paper);
    }

    static void Bough(Paper paper)
    {
        paper.Lay(Strip.Of("160,-40 40,10 -50,0 -130,34", 12, 8, 5, 1), Hue.Of("#5A2C3C"), 5);
        var chance = new Chance(21);
        // The flowers go left in steps of 12, from x 140 to -112, and sink by 1 each, as the bough
        // does. Each takes its height and then its size from chance, so an extra draw would change
        // the flowers after it.
        for (int i = 0; i < 22; i++)
            paper.Lay(
                Flower(140 - i * 12, chance.Between(-34, 26) + i, chance.Between(10, 17), 5, i * 23),
                Hue.Of(i % 2 == 0 ? "#FFE0E6" : "#F79AB6"),
                3
            );
    }
}
