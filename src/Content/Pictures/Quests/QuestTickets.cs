/*
 * Draws the tickets that serve as quest banners, one per row of a table. Of turns a row into a
 * Piece whose drawing is a closure, so nothing is painted until that is called with a paper and a
 * size. It lays gold edge, card, stub and perforation from back to front, then moves the origin to
 * the stub's middle and calls the emblem. The emblem methods therefore draw around (0, 0) and know
 * nothing of the ticket's size.
 */
using Orvane.Content.Pictures.Interface;
using Orvane.Quest;
using Orvane.UI;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Quests;

/// <summary>The banners of quests: theatre tickets whose stub tells the kind by its colour, print and emblem.</summary>
static class QuestTickets
{
    const float STUB = 110;

    public static readonly Piece[] All =
    [
        Of(QuestSkin.BattleBanner, Hue.Crimson, Pattern.Scales, Swords),
        Of(QuestSkin.StoryBanner, Ink.Teal, Pattern.Waves, Book),
        Of(QuestSkin.TrialBanner, Hue.Violet.Shade(0.2f), Pattern.Stars, Stool),
        Of(QuestSkin.FestivalBanner, Hue.Amber, Pattern.Checks, Drum),
    ];

    /// <param name="emblem">Drawn around the middle of the stub.</param>
    static Piece Of(SkinPiece skin, SKColor color, Pattern print, Action<Paper> emblem) => new(skin, (paper, width, height) =>
        {
            paper.Gild(Ticket(0, 0, width, height, QuestPictures.CORNER), 3.5f);
            // Inset by 4 on each side, with a corner 1 smaller, so that the gilded ticket beneath
            // shows as a rim.
            using var card = Ticket(4, 4, width - 8, height - 8, QuestPictures.CORNER - 1);
            paper.Lay(card, Stock.Printed(Ink.Card, print, Ink.Card.Mix(color, 0.055f), 1.1f), 1, 1, 0.04f);
            // Stub and right strip are plain boxes; clipping cuts them to the card's outline, so 9
            // of the strip's 13 remain.
            using (paper.Within(card))
            {
                paper.Lay(Box(0, 0, STUB, height), Stock.Printed(color, print, color.Bright(0.14f), 0.8f), 3, 1, 0.2f);
                paper.Lay(Box(width - 13, 0, 13, height), color, 1.5f);
                for (float y = 10; y < height; y += 15)
                    paper.Flat(Circle(STUB, y, 3.4f), Ink.Card);
                // The card starts at 4 and the stub ends at 110, so the middle of what shows is
                // 57, which is STUB / 2 + 2.
                paper.Glow(STUB / 2 + 2, height / 2, 56, Hue.Cream, 0.45f);
                using (paper.At(STUB / 2 + 2, height / 2))
                    emblem(paper);
            }
            paper.Line(Curve($"{STUB + 14},61 {width / 2},61 {width - 30},61"), color.Fade(0.35f), 1.4f);
        });

    static void Swords(Paper paper)
    {
        // One upright sword, turned 40 degrees to either side, crosses itself at the origin. Its
        // guard spans 20 to 27 and hides the gap between the blade's end at 22 and the grip's
        // start at 24.
        foreach (float turn in new[] { -40f, 40 })
            using (paper.At(0, 0, 1, turn))
            {
                paper.Lay(Corners(0, -52, 7, -40, 7, 22, -7, 22, -7, -40), Stock.Silver, 3);
                paper.Lay(Box(-4, 24, 8, 20, 2), Hue.Wood, 2);
                paper.Lay(Box(-16, 20, 32, 7, 3), Stock.Gold, 2);
                paper.Lay(Circle(0, 46, 5.5f), Stock.Gold, 2);
            }
    }

    static void Book(Paper paper)
    {
        paper.Lay(Box(-42, -24, 84, 56, 4), Hue.Wine, 4);
        // The right page is drawn as it is and then flipped across x 0; the ribbon laid afterwards
        // covers the fold.
        foreach (bool isMirrored in new[] { false, true })
            using (paper.At(0, 0, isMirrored: isMirrored))
            {
                paper.Lay(Blob("0,-22! 18,-32 37,-29! 37,24! 18,21 0,29!"), Hue.Cream, 2.5f);
                for (int y = -18; y < 16; y += 9)
                    paper.Line(Curve($"7,{y + 3} 18,{y - 1} 30,{y}"), Ink.Seam, 2);
            }
        paper.Lay(Corners(-4, -22, 4, -22, 4, 44, 0, 38, -4, 44), Stock.Gold, 2);
    }

    static void Stool(Paper paper)
    {
        paper.Flat(Corners(-8, -70, 8, -70, 42, 42, -42, 42), Hue.Cream.Fade(0.4f));
        paper.Lay(Oval(0, 42, 42, 10), Hue.Cream, 1);
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Corners(side * 10, 0, side * 17, 0, side * 25, 43, side * 18, 43), Hue.Wood, 2);
        paper.Lay(Box(-18, 23, 36, 5), Hue.Wood, 2);
        paper.Trim(Box(-24, -10, 48, 13, 6), Hue.Crimson, Stock.Gold, 1.5f, 3);
        paper.Lay(Star(0, -34, 15), Stock.Gold, 3);
    }

    static void Drum(Paper paper)
    {
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Corners(side * 8, 10, side * 17, 10, side * 34, 50, side * 24, 50), Hue.Wood, 3);
        paper.Trim(Circle(0, -4, 29), Hue.Cream, Hue.Wine, 8, 4);
        // Studs 30 degrees apart, 33 from the drum's middle and so just outside its radius of 29.
        for (int i = 0; i < 12; i++)
            using (paper.At(0, -4, 1, i * 30))
                paper.Lay(Circle(0, -33, 2.3f), Stock.Gold, 1, 0.5f);
        for (int i = 0; i < 3; i++)
            using (paper.At(0, -4, 1, i * 120))
                paper.Lay(Blob("-8,-10 -1,-2 7,-9 10,-17 20,-11! 11,-21 -3,-20"), Hue.Crimson, 1);
    }
}
