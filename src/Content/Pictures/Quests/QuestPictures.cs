/*
 * Draws the pieces of the quest screens' skin in code, each matched with its QuestSkin entry in
 * one table from which Sheets makes the textures. Most drawing methods fill the width and height
 * they are given, while small marks such as the lens and the key use fixed coordinates. Ticket
 * with CORNER gives rows, frame and ground the same cut corners. BannerWindow is no piece but a
 * path for clipping, which must agree with AreaFrame.
 */
using Orvane.Content.Pictures.Interface;
using Orvane.Model.Master;
using Orvane.Quest;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Quests;

/// <summary>The built-in pictures of the quest screens: the board behind the lists, the frames and marks of their rows, the curtain.</summary>
static class QuestPictures
{
    public const float CORNER = 16;

    /// <summary>
    /// A piece that ignores width and height is drawn for one size only: the star, for example, has
    /// its middle at 22, 22. If its entry in QuestSkin changes size, the numbers here must change
    /// too.
    /// </summary>
    static readonly Piece[] pieces =
    [
        new(QuestSkin.Apron, Apron),
        new(QuestSkin.Curtain, Curtain),
        new(QuestSkin.AreaFrame, AreaFrame),
        new(QuestSkin.AreaGround, AreaGround),
        new(QuestSkin.RowShade, (paper, width, height) => paper.Flat(Ticket(0, 0, width, height, CORNER), Ink.PlumDark.Fade(0.62f))),
        new(QuestSkin.ClearSeal, ClearSeal),
        new(QuestSkin.CampaignFlag, CampaignFlag),
        new(QuestSkin.BonusStar, (paper, _, _) => paper.Trim(Star(22, 22, 21, 10, 0.78f), Hue.Scarlet, Stock.Gold, 1.6f, 2)),
        new(QuestSkin.Pointer, (paper, _, _) => paper.Lay(Corners(0, 0, 30, 22, 0, 44, 7, 22), Stock.Gold, 2.5f)),
        new(QuestSkin.Enlarge, (paper, _, _) => Lens(paper, hasPlus: true)),
        new(QuestSkin.Shrink, (paper, _, _) => Lens(paper, hasPlus: false)),
        new(QuestSkin.Key, (paper, _, _) => Key(paper)),
        .. QuestTickets.All,
    ];

    /// <summary>A texture for each piece: they are large, and are decoded side by side after every battle.</summary>
    public static IEnumerable<Sheet> Sheets(Tables tables) =>
        pieces.Select(piece => PieceSheet.Of(PictureStage.BuiltIn + QuestSkin.FOLDER, [piece]));

    static void Apron(Paper paper, float width, float height)
    {
        const float SCALLOP = 60;
        // The board reaches beyond the picture at the sides and below, so only its upper edge can
        // be seen.
        var board = Box(-14, 0, width + 28, height + 14);
        paper.Lay(board, Stock.Printed(Ink.Plum.Shade(0.25f), Pattern.Waves, Ink.Plum.Bright(0.06f), 1.3f), 0, 0, 0.2f);
        using (paper.Within(board))
        {
            paper.Glow(width / 2, 264, 400, Hue.Apricot, 0.3f);
            // The ovals are 64 wide but stand 60 apart, so neighbours overlap by 4 and no gap
            // shows. Their upper halves vanish under the gold bar that is laid last, outside the
            // clip, and scallops remain.
            for (float x = 0; x <= width; x += SCALLOP)
                paper.Trim(Oval(x, 4, SCALLOP / 2 + 2, 24), Hue.Crimson, Stock.Gold, 2, 5);
            paper.Lay(Box(-20, height - 104, width + 40, 130), Stock.Printed(Ink.PlumDark, Pattern.Hemp, Ink.Plum, 1.1f), 6);
            paper.Lay(Box(-20, height - 106, width + 40, 3), Stock.Gold, 2, 0.6f);
        }
        paper.Lay(Box(-20, -3, width + 40, 11), Stock.Gold, 5);
    }

    static void Curtain(Paper paper, float width, float height)
    {
        const int FOLDS = 13;
        float step = (width - 40) / FOLDS;
        // From both hems inwards, so that every fold lies on its outer neighbour.
        foreach (int fold in Enumerable.Range(0, FOLDS + 1).OrderByDescending(fold => Math.Abs(fold - FOLDS / 2f)))
        {
            // The strips run from 20 to width - 20. Even folds swing by -4 and odd ones by 4, and
            // odd ones are darker, so that neighbours can be told apart.
            float x = 20 + fold * step,
                swing = (fold % 2 * 2 - 1) * 4;
            SKPoint[] spine = [new(x, -20), new(x + swing, height * 0.3f), new(x - swing, height * 0.7f), new(x, height + 20)];
            var cloth = Hue.Crimson.Shade(fold % 2 * 0.2f);
            bool isHem = fold is 0 or FOLDS;
            paper.Lay(
                Strip.Of(spine, isHem ? [14, 14, 14, 14] : [25, 26, 24, 27]),
                isHem ? Stock.Gold : Stock.Printed(cloth, Pattern.Waves, cloth.Bright(0.07f), 0.7f),
                4
            );
        }
        // The medal comes after the folds, which would cover it otherwise.
        paper.Trim(Circle(width / 2, 190, 62), Ink.Night, Stock.Gold, 4, 5);
        paper.Lay(Star(width / 2, 193, 46), Stock.Gold, 3);
    }

    static void AreaFrame(Paper paper, float width, float height)
    {
        using var outer = Ticket(0, 0, width, height, CORNER);
        using var inner = Ticket(7, 7, width - 14, height - 14, CORNER - 1);
        // Taking the inner ticket from the outer one leaves a ring 7 pixels wide with an open
        // middle, through which the banner shows.
        paper.Gild(outer.Op(inner, SKPathOp.Difference), 3.5f);
    }

    /// <summary>What the area frame shows of a banner, up to the frame's middle, in the pixels of a banner of this size.</summary>
    public static SKPath BannerWindow(float width, float height)
    {
        const float EDGE = QuestSkin.BANNER_EDGE,
            ROW_WIDTH = QuestSkin.ROW_WIDTH,
            ROW_HEIGHT = QuestSkin.ROW_HEIGHT;
        // An inset of 3.5 is half of the frame's 7 pixels, so the banner's edge ends hidden under
        // the frame. Whoever changes the frame's width must change this as well.
        using var window = Ticket(3.5f, 3.5f, ROW_WIDTH - 7, ROW_HEIGHT - 7, CORNER);
        // From the row's coordinates to the banner's: the banner starts EDGE from the left and
        // ends EDGE above the row's bottom, so y = ROW_HEIGHT - EDGE becomes BANNER_HEIGHT.
        using var placed = window.Moved(-EDGE, QuestSkin.BANNER_HEIGHT + EDGE - ROW_HEIGHT);
        // The scale then fits the banner's size on screen to the size asked for. The caller owns
        // the returned path and has to dispose of it.
        return placed.Scaled(width / (ROW_WIDTH - 2 * EDGE), height / QuestSkin.BANNER_HEIGHT);
    }

    static void AreaGround(Paper paper, float width, float height)
    {
        var card = Ticket(2, 2, width - 4, height - 4, CORNER);
        paper.Lay(card, Stock.Printed(Hue.Jade, Pattern.Hemp, Hue.Jade.Bright(0.14f), 1.1f), 0, 0, 0.2f);
        // The longest and brightest ribbon comes first, and each shorter, darker one leaves 22 or
        // 26 pixels of the one below in sight. They start at -60, outside the card, and the clip
        // cuts them off. The offsets are whole numbers, so the text holds no decimal mark in any
        // culture.
        using (paper.Within(card))
            foreach (var (x, tone) in new[] { (34f, 0.3f), (12f, 0.15f), (-14f, 0f) })
                paper.Trim(
                    Blob($"-60,-20! {286 + x},-20! {310 + x},30 {292 + x},70 {316 + x},110 {296 + x},160! -60,160!"),
                    Stock.Printed(Hue.Teal.Bright(tone), Pattern.Waves, Hue.Teal.Bright(tone + 0.16f), 1.1f),
                    Hue.Gold,
                    1.4f
                );
    }

    static void ClearSeal(Paper paper, float width, float height)
    {
        // The origin moves to the middle and turns by 10 degrees, so star, ribbon and word tilt
        // together. The word may be 68 wide, less than the 76 between the ribbon's notches.
        using (paper.At(width / 2, height / 2, 1, -10))
        {
            paper.Lay(Star(0, 0, 31, 14, 0.84f), Stock.Gold, 3);
            paper.Lay(Circle(0, 0, 22), Hue.Amber, 1);
            paper.Lay(Corners(-43, -12, 43, -12, 38, 0, 43, 12, -43, 12, -38, 0), Ink.Crimson, 2.5f);
            paper.Write("CLEAR", 0, 7, 19, Hue.Cream, 0.5f, isSerif: true, widest: 68);
        }
    }

    /// <summary>
    /// The right edge is notched by 11 pixels at half the height, whatever the size.
    /// </summary>
    static void CampaignFlag(Paper paper, float width, float height) =>
        paper.Lay(Corners(0, 0, width, 0, width - 11, height / 2, width, height, 0, height), SKColors.White, 2.5f);

    static void Lens(Paper paper, bool hasPlus)
    {
        // The handle starts at 29, 29, inside the lens's radius of 14.5, and is laid first so that
        // the glass covers its end.
        paper.Lay(Strip.Of([new(29, 29), new(37, 37), new(44, 44)], [3.5f, 4, 4.5f], isRound: true), Hue.Wood, 1.5f);
        paper.Trim(Circle(20, 20, 14.5f), Hue.Cream, Ink.Teal, 4.5f, 1.5f);
        // Both bars are centred on 20, 20 like the glass. The level one alone is the minus, and
        // the upright one makes it a plus.
        paper.Flat(Box(11, 17.5f, 18, 5, 2), Ink.Crimson);
        if (hasPlus)
            paper.Flat(Box(17.5f, 11, 5, 18, 2), Ink.Crimson);
    }

    static void Key(Paper paper)
    {
        using (paper.At(24, 24, 1, 45))
        {
            // The shaft starts at -6, inside the flower's radius, so the union is one shape. The
            // hole ends at -9 and therefore doesn't cut into the shaft.
            var key = Flower(-14, 0, 14, 4)
                .Op(Corners(-6, -3, 27, -3, 27, 12, 22, 12, 22, 6, 18, 6, 18, 11, 13, 11, 13, 3, -6, 3), SKPathOp.Union);
            paper.Trim(key.Op(Circle(-14, 0, 5), SKPathOp.Difference), Stock.Gold, Hue.Wood, 1, 1.5f);
        }
    }
}
