using Orvane.Content.Cast;
using Orvane.Content.Pictures.People;
using Orvane.Content.Pictures.Places;
using Orvane.Content.Rows;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Bills;

/// <summary>The pages of the draws: the very styles that they offer, in their own worlds.</summary>
static class GachaPages
{
    const int WIDTH = 720,
        HEIGHT = 960;

    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        tables
            .Array<Model.Master.Gacha>()
            .Select(row =>
                Sheet.Single($"texture/gacha/banner/{row.gacha_banner}", $"gacha_banner_{row.gacha_banner}", WIDTH, HEIGHT, canvas =>
                    Draw(new Paper(canvas), row.id)
                )
            );

    static void Draw(Paper paper, int gacha)
    {
        int[] stars = Playbill.StarsOf(gacha);
        using (paper.At(0, -70))
            Worlds.Of(stars[0]).DrawBehind(paper.Canvas);
        if (stars.Length > 1)
            Second(paper, stars[1], gacha is GachaRows.StepUp or GachaRows.StartDash ? 168 : 128);
        // The gate that Garai opens would hide the other star.
        bool isBodyOnly = gacha == GachaRows.StartDash;
        paper.Player(stars[0], stars.Length > 1 ? 452 : 372, 1010, stars.Length > 1 ? 0.9f : 0.96f, isBodyOnly);
        // The lower edge is a stage of its own, for names and title.
        using var boards = Shape.Blob("-30,790! 150,762 360,776 570,762 750,790! 750,1000! -30,1000!");
        paper.Trim(boards, Stock.Printed(Hue.Wine, Pattern.Waves, Hue.Wine.Bright(0.14f), 1.3f), Stock.Gold, 4, 12);
        paper.Write(Titles.OfGacha(gacha), 360, 872, 62, Stock.Gold, 0.5f, true, Hue.Wine.Shade(0.6f), 6, 5, 660);
        paper.Write(
            string.Join("　", stars.Select(style => $"{Players.PersonOf(style).Name}〈{Players.GuiseOf(style).Title}〉")),
            360,
            910,
            24,
            Hue.Cream,
            0.5f,
            widest: 640
        );
        // To the side where no weapon is held out. Pages with a countdown have it on the right.
        using (paper.At(gacha is GachaRows.TutorialPage or GachaRows.ByTicket ? 568 : 28, 142))
            Starring(paper);
    }

    /// <summary>The other star looks in from a torn-open corner.</summary>
    static void Second(Paper paper, int style, float x)
    {
        using var corner = Shape.Blob("-30,150! 120,128 232,170! 268,330 250,500 288,650! 200,800 190,980! -30,980!");
        paper.Trim(corner, Worlds.Of(style).Shades[1], Stock.Gold, 5, 12);
        using (paper.Within(corner))
        {
            using (paper.At(-230, -60, 1))
                Worlds.Of(style).DrawBehind(paper.Canvas);
            paper.Player(style, x, 940, 0.72f);
        }
    }

    static void Starring(Paper paper)
    {
        paper.Lay(Shape.Star(62, 20, 66, 16, 0.86f), Stock.Gold, 7);
        paper.Lay(Shape.Star(62, 20, 58, 16, 0.88f), Hue.Crimson, 1);
        paper.Write("主演", 62, 34, 40, Hue.Cream, 0.5f, true);
    }
}
