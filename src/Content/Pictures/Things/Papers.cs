/*
 * Draws envelopes, tickets, a key, a tag, soap and smaller motifs such as a house or stairs out of
 * laid paper shapes. Coordinates count from the middle of the thing, with y growing downwards, and
 * what is laid later covers what was laid before, so the order of the calls makes the picture.
 * Invitation, Ticket and Tag take a callback for the mark that tells one from another: Ticket runs
 * it inside its own tilt, the other two in the caller's frame. Nothing is kept between calls but
 * two fixed colours.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>Invitations, tickets, keys and the tokens of feasts.</summary>
static class Papers
{
    static readonly SKColor cream = Hue.Of("#FFF3DA"),
        ink = Hue.Of("#5B2E33");

    /// <summary>An envelope with a seal; what lies on it tells the invitations apart.</summary>
    public static void Invitation(Paper paper, SKColor color, Stock rim, Stock seal, Action<Paper>? mark = null)
    {
        using (paper.At(0, 2, 1, -8))
        {
            paper.Lay(Box(-50, -32, 100, 68, 3), rim, 4, 2);
            paper.Lay(Box(-46, -28, 92, 60, 2), color, 0, 1.6f);
            paper.Line(Corners(-46, 31, -12, 4, 12, 4, 46, 31), color.Shade(0.25f), 2);
            // The flap is laid twice, first larger in the rim's stock and then smaller in a
            // lighter tint, so that the rim shows as an edge around it.
            paper.Lay(Blob("-50,-32! 50,-32! 5,10 -5,10"), rim, 3, 1.8f);
            paper.Lay(Blob("-43,-29! 43,-29! 4,5 -4,5"), color.Lit(0.2f), 0, 1);
            paper.Lay(Circle(0, 6, 14), seal, 2.4f, 2);
            paper.Lay(Star(0, 6, 8.5f, 5, 0.48f), cream, 0.6f, 0.8f);
        }
        // The envelope's tilt has ended here, so the mark stands upright in the caller's frame and
        // on top of the seal. Without a mark the envelope stays plain.
        mark?.Invoke(paper);
    }

    public static void Petals(Paper paper)
    {
        foreach (var (x, y, size) in new[] { (34f, -34f, 17f), (-40f, 30f, 13f), (44f, 20f, 10f) })
        {
            paper.Lay(Flower(x, y, size, 5, x), Hue.Of("#F7A8BE"), 2.4f, 1.4f);
            paper.Lay(Circle(x, y, size * 0.25f), Hue.Of("#FFE9A0"), 0, 0.6f);
        }
    }

    /// <summary>
    /// A clock in the upper right. Discs and hands share the centre (32, -26), so moving the clock
    /// means changing all four calls.
    /// </summary>
    public static void Hurry(Paper paper)
    {
        paper.Lay(Circle(32, -26, 22), Hue.Crimson, 3, 2);
        paper.Lay(Circle(32, -26, 16.5f), cream, 0, 1.2f);
        paper.Line(Corners(32, -26, 32, -37), ink, 4);
        paper.Line(Corners(32, -26, 40, -21), ink, 4);
    }

    /// <summary>A ticket with its stub; the mark stands on the larger part.</summary>
    public static void Ticket(Paper paper, SKColor color, Action<Paper> mark, float turn = -14)
    {
        // The mark is called with this turn still in force and the origin 12 to the left, so it
        // leans with the ticket. To stay clear of the dots at x = 28 it must end before 40 in its
        // own frame.
        using (paper.At(0, 0, 1, turn))
        {
            // Shape has to be named here, because plain Ticket would mean this class's own method.
            paper.Lay(Shape.Ticket(-54, -31, 108, 62, 11), color, 4, 2.2f);
            // Cutting out a ticket that is 2 smaller on each side leaves only a thin frame.
            paper.Lay(Shape.Ticket(-48, -25, 96, 50, 9).Without(Shape.Ticket(-46, -23, 92, 46, 8)), color.Lit(0.5f), 0, 0);
            // Six dots from y = -22 to 22, 8.8 apart, mark where the stub would tear off.
            for (int i = 0; i < 6; i++)
                paper.Flat(Circle(28, -22 + i * 8.8f, 2), color.Shade(0.4f));
            paper.Flat(Box(36, -10, 4, 20, 2), color.Lit(0.5f));
            using (paper.At(-12, 0))
                mark(paper);
        }
    }

    /// <summary>
    /// Stays within 20 dots of the origin, small enough to serve as a mark on another thing.
    /// </summary>
    public static void HouseAtDusk(Paper paper)
    {
        paper.Lay(Circle(0, 0, 19), Hue.Of("#F2813C"), 0.8f, 1.2f);
        paper.Lay(Box(-11, -2, 22, 18, 1), cream, 1.4f, 1.2f);
        paper.Lay(Corners(0, -19, 19, -1, -19, -1), Hue.Crimson, 1.6f, 1.4f);
        paper.Flat(Box(-4, 4, 8, 12, 1), Hue.Of("#FFD35A"));
    }

    public static void Stairs(Paper paper)
    {
        // Each step starts 11 further right and is 11 narrower, so the right edges all stay at x =
        // 23: the widths are 46, 35, 24 and 13, each a little darker.
        for (int i = 0; i < 4; i++)
            paper.Lay(Box(-23 + i * 11, -17 + i * 9, 46 - i * 11, 9), Hue.Of("#B9A4E0").Shade(i * 0.16f), 1.2f, 1.2f);
        paper.Lay(Corners(14, -19, 24, -19, 24, -8, 30, -8, 19, 4, 8, -8, 14, -8).Moved(2, 0), Hue.Of("#F2B632"), 1.4f, 1.2f);
    }

    public static void Rafters(Paper paper)
    {
        paper.Lay(Corners(0, -21, 32, 8, 25, 14, 0, -9, -25, 14, -32, 8), Hue.Of("#8A5638"), 1.4f, 1.4f);
        // A circle with a slightly smaller one cut from its upper right leaves a crescent.
        paper.Lay(Circle(0, 6, 12).Without(Circle(5, 2, 10)), Hue.Of("#FFE9A0"), 1, 0.8f);
        paper.Lay(Star(13, 11, 6, 5, 0.48f), Hue.Of("#FFE9A0"), 0.8f, 0.6f);
    }

    public static void Key(Paper paper)
    {
        using (paper.At(0, 0, 1, 40))
        {
            // Shaft and bits overlap and are joined before they are laid, so they become one sheet
            // instead of three stacked ones.
            paper.Lay(Scissors.Join(Box(-6, -18, 12, 76, 3), Box(0, 34, 24, 10, 2), Box(0, 49, 19, 10, 2)), Hue.Of("#4E4A5E"), 4, 2.4f);
            paper.Lay(Flower(0, -34, 29, 4, 45).Without(Circle(0, -34, 9)), Stock.Copper, 4, 2.4f);
            paper.Lay(Box(-11, -13, 22, 9, 3), Stock.Copper, 2, 1.6f);
            paper.Lay(Strip.Of("0,-58 -18,-64 -30,-46 -22,-30", 2.6f, 3, 3, 2.6f), Hue.Crimson, 2, 1.2f);
        }
    }

    /// <summary>A wooden tag with a roof, hung on a cord.</summary>
    public static void Tag(Paper paper, Stock wood, SKColor cord, string sign, Action<Paper>? mark = null)
    {
        // The cord comes first so that the wood, whose peak is at y = -44, hides its lower end.
        paper.Lay(Curve("0,-34 -14,-50 0,-62 14,-50 0,-34").Band(5), cord, 2, 1.4f);
        paper.Lay(Corners(-36, -20, 0, -44, 36, -20, 36, 52, -36, 52), wood, 4, 2.4f);
        paper.Lay(Corners(-44, -14, 0, -44, 44, -14, 40, -6, 0, -33, -40, -6), cord, 2, 1.8f);
        paper.Lay(Circle(0, -26, 4.5f), Hue.Ink, 0, 0);
        // A mark takes the place of the sign, which is then not used at all.
        if (mark != null)
            mark(paper);
        else
            paper.Write(sign, 0, 36, 42, ink, align: 0.5f, isSerif: true);
    }

    public static void Lantern(Paper paper)
    {
        paper.Lay(Blob("-13,-2! 13,-2! 22,20 13,42! -13,42! -22,20"), Hue.Of("#E4583C"), 2.4f, 1.8f);
        paper.Lay(Oval(0, 20, 10, 14), Hue.Of("#FFE9A0"), 0, 0.8f);
        foreach (float y in new[] { -7f, 40f })
            paper.Lay(Box(-12, y, 24, 6, 2), ink, 1, 1);
    }

    public static void Crystal(Paper paper)
    {
        // The tall crystal comes last, to stand in front of the two leaning ones. Each grows
        // upwards from its foot at y = 46 and turns around it; its shoulders sit at 0.72 of the
        // height, 69 for the one of 96.
        foreach (var (x, height, lean, shade) in new[] { (-26f, 54f, -20f, 0.1f), (28f, 60f, 18f, 0.06f), (0f, 96f, 0f, 0f) })
            using (paper.At(x * 0.5f, 46, 1, lean))
            {
                var color = Hue.Of("#E4F0FF").Shade(shade);
                paper.Lay(Corners(-15, 0, -17, -height * 0.72f, 0, -height, 17, -height * 0.72f, 15, 0), color, 3.4f, 2);
                paper.Flat(Corners(0, 0, 0, -height, 17, -height * 0.72f, 15, 0), Hue.Of("#A9C4EC").Fade(0.8f));
                paper.Flat(Corners(-13, -4, -14, -height * 0.7f, -9, -height * 0.78f, -8, -4), SKColors.White.Fade(0.8f));
            }
        paper.Lay(Star(30, -40, 13, 4, 0.28f), SKColors.White, 1.4f, 0.6f);
    }

    public static void Prescription(Paper paper)
    {
        using (paper.At(-6, 2, 1, -7))
        {
            paper.Lay(Box(-34, -48, 68, 96, 2), Hue.Of("#F4F8EE"), 4, 2);
            paper.Lay(Box(-34, -48, 68, 17, 2), Hue.Of("#5FA88C"), 0, 1.2f);
            paper.Flat(Box(-3, -45, 6, 12), cream);
            paper.Flat(Box(-6, -42, 12, 6), cream);
            // Four scribbled lines, each wavering around its own y. Invariant formatting keeps the
            // points readable for Curve under any regional settings.
            foreach (float y in new[] { -20f, -8f, 4f, 16f })
                paper.Line(
                    Curve(FormattableString.Invariant($"-24,{y} -16,{y - 5} -10,{y + 3} -2,{y - 4} 6,{y + 3} 14,{y - 4} 22,{y}")),
                    Hue.Of("#6B5B95"),
                    2.6f
                );
        }
        // One wing shape serves for both sides; the last argument of At is true for the left one.
        // The body follows after the loop, at the same x = 26, to cover the seam.
        foreach (int side in new[] { -1, 1 })
            using (paper.At(26, 26, 0.62f, 12, side < 0))
            {
                paper.Lay(Blob("2,-4! 16,-38 44,-42 46,-18 30,2 8,6!"), Hue.Of("#B78CE0"), 3, 2);
                paper.Lay(Blob("2,2! 28,6 32,24 16,28 4,14!"), Hue.Of("#E4A8D4"), 2.4f, 1.8f);
            }
        paper.Lay(Strip.Of("26,8 26,26 26,42", 1.4f, 3, 1.4f), ink, 1.4f);
    }

    /// <summary>With the owner's bite in it.</summary>
    public static void Soap(Paper paper)
    {
        // Three overlapping circles around the upper right corner make the bite. They reach left
        // to x = 25 and the inner panel ends at 24, so only the outer box needs cutting.
        using var bite = Scissors.Join(Circle(44, -18, 12), Circle(36, -30, 11), Circle(50, -4, 11));
        paper.Lay(Box(-48, -24, 96, 58, 20).Without(bite), Hue.Of("#7FD0B8"), 4, 2.8f, 0.22f);
        paper.Lay(Box(-34, -10, 58, 30, 10), Hue.Of("#A8E4D0"), 0, 1.4f);
        paper.Write("竜", -5, 16, 27, Hue.Of("#2F7F6E"), align: 0.5f, isSerif: true);
        foreach (var (x, y, size) in new[] { (-30f, -36f, 14f), (-8f, -46f, 9f), (-46f, -22f, 8f), (40f, 34f, 11f) })
        {
            paper.Lay(Circle(x, y, size), Stock.Glass(Hue.Of("#D4F0FA"), 0.8f), 2, 1.6f);
            paper.Flat(Circle(x - size * 0.3f, y - size * 0.35f, size * 0.22f), SKColors.White);
        }
    }
}
