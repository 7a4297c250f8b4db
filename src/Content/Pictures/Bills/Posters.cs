/*
 * Paints one poster of 720 by 1280 for each row of the Transition table. Sheets picks the poster
 * by the row's position, and Draw paints it from back to front: the place, a light, the players
 * with their shadows, and last the bill with the line and the place's name. The layout in Draw is
 * made for two or three players.
 */
using Orvane.Content.Cast;
using Orvane.Content.Pictures.Places;
using Orvane.Model.Master;
using SkiaSharp;

namespace Orvane.Content.Pictures.Bills;

/// <summary>Posters of the theatre, seen while one screen gives way to the next.</summary>
static class Posters
{
    const int WIDTH = 720,
        HEIGHT = 1280;

    /// <summary>Where, the line on the poster, and who stands there from left to right.</summary>
    static readonly (int Area, string Line, int[] Players)[] all =
    [
        (101, "幕は、まだ上がっていない。", [210101, 310601, 220301]),
        (102, "風を、迎えにいこう。", [110101, 110201]),
        (104, "灯りは、千とひとつ。", [120103, 120201]),
        (107, "踊れ、夜が溶けるまで。", [130201, 130102]),
        (111, "月のない夜に、開演。", [221711, 220103]),
        (201, "ねじは、巻いてからお入りください。", [520103, 520202]),
    ];

    /// <summary>
    /// The row's id goes into the bundle name, but its position picks the poster: with six posters,
    /// the seventh row shows the first one again.
    /// </summary>
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        tables
            .Array<Transition>()
            .Select(
                (row, i) =>
                    Sheet.Single($"texture/publicity/{row.id}", row.filename, WIDTH, HEIGHT, canvas =>
                        Draw(new Paper(canvas), all[i % all.Length])
                    )
            );

    static void Draw(Paper paper, (int Area, string Line, int[] Players) poster)
    {
        var place = Atlas.Of(poster.Area);
        Gazetteer.BackdropOf(place).Draw(paper);
        paper.Shine(SKRect.Create(WIDTH, HEIGHT), 360, 640, 640, 0.4f, 0.3f);
        int count = poster.Players.Length;
        float size = count == 2 ? 0.66f : 0.5f;
        // The front figure gets the key 1 and is painted last, over its neighbours. Of three that
        // is index 3 - 1 - 1 = 1, the middle one; of two it is index 0, the left one.
        foreach (int i in Enumerable.Range(0, count).OrderBy(i => i == count - 1 - count / 2 ? 1 : 0))
        {
            // Centres the row on 360: two stand at 220 and 500, three at 128, 360 and 592. The
            // front figure stands 30 lower, at 1040.
            float x = 360 + (i - (count - 1) / 2f) * (count == 2 ? 280 : 232),
                y = 1010 + (i == count - 1 - count / 2 ? 30 : 0);
            using (var ground = Shape.Oval(x, y - 4, 130 * size, 16 * size))
                paper.Cast(ground, 7, 0.6f);
            // Where three stand, the outer ones leave their long weapons at home.
            paper.Player(poster.Players[i], x, y, size, isArmed: count < 3 || i == 1, width: WIDTH);
        }
        using var bill = Shape.Ticket(46, 1076, 628, 132, 16);
        paper.Trim(bill, Stock.Printed(Hue.Cream, Pattern.Hemp, Hue.Card, 1.2f), Stock.Gold, 5, 10);
        paper.Write(poster.Line, 360, 1146, 42, Hue.Wine, 0.5f, true, widest: 570);
        paper.Write(place.Name, 360, 1186, 22, Hue.Of("#A8623E"), 0.5f);
    }
}
