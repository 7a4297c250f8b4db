/*
 * Maps the numbers of shop pictures to the methods that draw them, around the origin and back to
 * front. Most containers put their jewels down before their own front, which then hides the lower
 * parts, so the things seem to stand inside. Gems is the shared helper for jewels, while tickets
 * and invitations are borrowed from Papers and a meal from Pantry. An entry does its work only
 * when it is invoked, and it may be invoked more than once for one picture, so the methods keep no
 * state.
 */
using Orvane.Content.Pictures.Interface;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>What the shop sells as a set: jewels by the pinch and by the chest, passes and parcels.</summary>
static class ShopGoods
{
    static readonly SKColor cream = Hue.Of("#FFF3DA"),
        pink = Hue.Of("#E8478B"),
        wood = Hue.Of("#8A5638");

    /// <summary>By the number in the picture's name.</summary>
    public static readonly Dictionary<int, Action<Paper>> All = new()
    {
        [1001] = Pinch,
        [1002] = Bottle,
        [1003] = Pouch,
        [1004] = Basket,
        [1005] = WrappingCloth,
        [1006] = Chest,
        [1007] = Cushion,
        [1008] = paper =>
            Papers.Ticket(paper, Hue.Of("#E8A33C"), inner => inner.Write("14", 0, 15, 42, Hue.Crimson, align: 0.5f, isSerif: true)),
        [4001] = TravelLunch,
        [4002] = SmithsGift,
        [4003] = paper =>
            Papers.Invitation(paper, Hue.Of("#8E2436"), Stock.Gold, Stock.Gold, inner =>
                inner.Lay(Star(38, -34, 17, 5, 0.48f), Stock.Gold, 2.4f, 1.6f)
            ),
        [4004] = paper => FormationBook(paper, Hue.Of("#3F7F8C"), Crane),
        [4005] = paper => FormationBook(paper, Hue.Crimson, Curtain),
        [4006] = PetalBag,
    };

    /// <summary>
    /// Jewels are laid in the order given, so the last one lies on top. Size is a scale and Turn an
    /// angle, both applied around the jewel's own middle. An empty list draws nothing.
    /// </summary>
    static void Gems(Paper paper, params ReadOnlySpan<(float X, float Y, float Size, float Turn)> gems)
    {
        foreach (var (x, y, size, turn) in gems)
            using (paper.At(x, y, size, turn))
                Signs.Gem(paper, pink);
    }

    static void Pinch(Paper paper) => Gems(paper, (-24, -8, 1.15f, -14), (24, -2, 1.2f, 12), (0, 20, 1.35f, 0));

    static void Bottle(Paper paper)
    {
        // The outline is used twice, as the glass itself and as the limit for the jewels, so it
        // has to live until the block below has ended.
        using var glass = Blob("-16,-30! 16,-30! 20,-14 40,4 42,34 26,52 -26,52 -42,34 -40,4 -20,-14");
        paper.Lay(glass, Hue.Of("#CFE4F0"), 4, 2.2f);
        using (paper.Within(glass))
            Gems(
                paper,
                (-20, 22, 0.9f, -10),
                (20, 20, 0.95f, 14),
                (0, 2, 0.9f, 6),
                (0, 36, 1, -4),
                (-30, 42, 0.7f, 20),
                (32, 42, 0.7f, -20)
            );
        // From here on nothing is clipped any more. The cork reaches up to y = -52, above the
        // glass, and would be cut off inside the block.
        paper.Lay(Strip.Of("-30,6 -33,24 -26,40", 1.6f, 4, 1.6f), SKColors.White.Fade(0.7f), 0, 0);
        paper.Lay(Box(-14, -52, 28, 24, 4), Hue.Of("#C98A52"), 3, 2);
        paper.Lay(Box(-21, -31, 42, 7, 3), Hue.Crimson, 1.8f, 1.4f);
    }

    static void Pouch(Paper paper)
    {
        // These come before the bag, which covers their lower halves. The collar then hides the
        // bag's upper edge, and the bow goes on top of the collar.
        Gems(paper, (-16, -30, 0.95f, -16), (16, -32, 1, 12), (0, -40, 0.9f, 0));
        paper.Lay(
            Blob("-26,-16! -46,16 -38,46 0,54 38,46 46,16 26,-16!"),
            Stock.Printed(Hue.Of("#4A3A8C"), Pattern.Waves, Hue.Of("#7A6ABC"), 0.7f),
            4,
            2.6f
        );
        paper.Lay(Blob("-36,-26! 0,-14 36,-26! 28,-8 0,0 -28,-8"), Hue.Of("#6A5AAC"), 2.4f, 1.8f);
        paper.Bow(0, -4, 46, Hue.Gold, Hue.Amber);
    }

    static void Basket(Paper paper)
    {
        // The handle is behind the jewels and the jewels are behind the body, hence this order.
        paper.Lay(Curve("-34,-8 -28,-50 0,-62 28,-50 34,-8").Band(9), wood, 3, 1.8f);
        Gems(paper, (-26, -14, 1, -14), (0, -20, 1.15f, 0), (26, -14, 1, 14));
        using var body = Blob("-50,-4! 50,-4! 40,46 30,52! -30,52! -40,46");
        paper.Lay(body, Hue.Of("#D9A25E"), 4, 2.4f);
        // Bricks are 13 apart and odd rows shift by half of that, 6.5, for the weave. The rows run
        // wider than the body, from -58 to 57 in the first, and the last one ends at y = 57, below
        // the bottom at 52, so the clip is what gives them their edge.
        using (paper.Within(body))
            for (int row = 0; row < 5; row++)
            for (int i = -4; i <= 4; i++)
                paper.Lay(Box(i * 13 - 6 + row % 2 * 6.5f, row * 12, 11, 9, 3), Hue.Of("#C08440"), 0.8f, 1.2f);
        paper.Lay(Box(-53, -10, 106, 11, 5), Hue.Of("#E4B874"), 2.4f, 1.8f);
    }

    static void WrappingCloth(Paper paper)
    {
        Gems(paper, (-34, -22, 0.9f, -20), (34, -22, 0.9f, 20));
        paper.Lay(
            Blob("-52,26 -40,-8 0,-22 40,-8 52,26 34,50 0,54 -34,50"),
            Stock.Printed(Hue.Of("#2F8F7A"), Pattern.Hemp, Hue.Of("#7FC9B4"), 0.8f),
            4,
            2.8f
        );
        // The two ears of the knot are mirror images written out by hand, so change both together.
        // The oval laid after them hides where they meet.
        paper.Lay(Blob("-4,-14! -34,-30 -40,-54! -14,-44 2,-22!"), Hue.Of("#3FA58C"), 3, 2);
        paper.Lay(Blob("4,-14! 34,-30 40,-54! 14,-44 -2,-22!"), Hue.Of("#3FA58C"), 3, 2);
        paper.Lay(Oval(0, -17, 13, 11), Hue.Of("#57BCA2"), 3, 2);
    }

    static void Chest(Paper paper)
    {
        // The back three come first and the front two over them; the box then hides what hangs
        // below its top at y = -4.
        Gems(paper, (-32, -20, 1.05f, -16), (0, -28, 1.25f, 4), (32, -20, 1.05f, 16), (-16, -12, 1, 10), (17, -10, 1, -8));
        paper.Lay(Box(-54, -4, 108, 56, 4), Hue.Of("#A8693E"), 4, 2.6f);
        // The bands are 12 wide, so starting at -54 and 42 they end flush with the sides of the
        // box. The gold bar laid next covers their upper ends.
        foreach (float x in new[] { -54f, 42f })
            paper.Lay(Box(x, -4, 12, 56, 2), Stock.Gold, 1.8f, 1.6f);
        paper.Lay(Box(-57, -10, 114, 13, 4), Stock.Gold, 3, 2);
        paper.Lay(Box(-24, 8, 48, 38, 3), cream, 1.8f, 1.6f);
        paper.Write("千両", 0, 35, 21, Hue.Crimson, align: 0.5f, isSerif: true);
    }

    static void Cushion(Paper paper)
    {
        // The tassels are laid before the cushion, which covers their inner halves.
        foreach (var (x, y) in new[] { (-50f, -28f), (50f, -28f), (-54f, 36f), (54f, 36f) })
            paper.Lay(Star(x, y, 11, 7, 0.5f), Stock.Gold, 2, 1.4f);
        paper.Lay(
            Blob("-48,-28! 0,-22 48,-28! 46,4 52,36! 0,44 -52,36! -46,4"),
            Stock.Printed(Hue.Of("#7A4FB0"), Pattern.Flowers, Hue.Of("#A985D8"), 0.8f),
            4,
            3,
            0.2f
        );
        paper.Lay(Circle(0, 8, 8), Stock.Gold, 2, 1.8f);
        // Here the jewel comes last, because it lies on the thing and not in it.
        Gems(paper, (0, -22, 1.3f, 0));
    }

    static void TravelLunch(Paper paper)
    {
        paper.Lay(
            Blob("-52,8 -36,-16 0,-24 36,-16 52,8 44,42 0,50 -44,42"),
            Stock.Printed(Hue.Of("#D5484B"), Pattern.Checks, Hue.Of("#EC8C80"), 0.7f),
            4,
            2.8f
        );
        paper.Lay(Blob("-4,-16! -30,-30 -34,-50! -10,-42 2,-22!"), Hue.Of("#E4686A"), 3, 2);
        paper.Lay(Blob("4,-16! 30,-30 34,-50! 10,-42 -2,-22!"), Hue.Of("#E4686A"), 3, 2);
        paper.Lay(Oval(0, -18, 12, 10), Hue.Of("#F08C88"), 3, 2);
        // The meal is the first in Pantry's list, shrunk to 0.56 and set on the front of the
        // cloth. Reordering that list changes this picture, and an empty one would make it fail.
        using (paper.At(0, 20, 0.56f))
            Pantry.Meals[0](paper);
    }

    static void SmithsGift(Paper paper)
    {
        paper.Lay(Blob("-52,-2! 48,-2! 38,16 18,20! 24,48! -28,48! -22,20! -40,16"), Hue.Of("#5E6A8C"), 4, 2.6f);
        paper.Lay(Box(-52, -6, 100, 9, 3), Hue.Of("#8E9ABB"), 1.6f, 1.6f);
        // Handle and head share one turn, so the hammer tilts as a whole. The head is laid second
        // to cover the handle's end.
        using (paper.At(4, -18, 1, -24))
        {
            paper.Lay(Box(-6, -8, 58, 11, 5), wood, 3, 1.8f);
            paper.Lay(Box(-28, -28, 28, 46, 5), Stock.Silver, 3, 2.2f);
        }
        paper.Bow(-2, 30, 52, Hue.Crimson, Hue.Gold);
    }

    static void FormationBook(Paper paper, SKColor color, Action<Paper> mark)
    {
        using (paper.At(0, 0, 1, -6))
        {
            // The pages are as large as the cover but lie 6 further right and 4 lower, so they
            // show only along two edges.
            paper.Lay(Box(-34, -46, 80, 98, 2), cream.Fall(0.2f), 4, 1.8f);
            paper.Lay(Box(-40, -50, 80, 98, 3), Stock.Printed(color, Pattern.Hemp, color.Bright(0.16f), 0.6f), 3, 2.2f);
            paper.Lay(Box(-40, -50, 12, 98, 2), Stock.Gold, 1.4f, 1.4f);
            paper.Lay(Circle(6, -6, 29), cream, 1.8f, 1.6f);
            // The mark gets the middle of the cream disc as its origin and should stay within its
            // radius of 29. The disc sits at x = 6 because that is the middle of what the spine,
            // 12 wide, leaves of the cover.
            using (paper.At(6, -6))
                mark(paper);
        }
    }

    static void Crane(Paper paper)
    {
        // Both wings come before the lighter body, which covers their roots.
        paper.Lay(Corners(-4, 4, -24, -10, -14, -8, 0, -2), Hue.Of("#D5484B"), 1.2f, 1.2f);
        paper.Lay(Corners(0, 4, 24, -14, 10, 10), Hue.Of("#D5484B"), 1.2f, 1.2f);
        paper.Lay(Corners(-6, 2, 4, -24, 14, 6, 2, 16), Hue.Of("#F07A70"), 1.6f, 1.4f);
    }

    static void Curtain(Paper paper)
    {
        paper.Lay(Corners(-23, -14, 23, -14, 18, 14, -18, 14), Hue.Of("#3A2250"), 0, 1);
        // Multiplying the x values by side mirrors the curtain. The halves stand 4 apart at the
        // top and 26 at the hem, where the dark backdrop and the star show through.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(
                Blob(FormattableString.Invariant($"{side * 2},-15! {side * 24},-15! {side * 22},16! {side * 13},16! {side * 14},0")),
                Hue.Crimson,
                1.4f,
                1.4f
            );
        paper.Lay(Star(0, 5, 8, 5, 0.48f), Stock.Gold, 1, 0.8f);
    }

    static void PetalBag(Paper paper)
    {
        paper.Lay(
            Blob("-32,-20! 32,-20! 40,44 30,52! -30,52! -40,44"),
            Stock.Printed(Hue.Of("#F4E0E8"), Pattern.Dots, Hue.Of("#F7B4C4"), 0.7f),
            4,
            2.4f
        );
        // Unlike the jewels in the pouch, the flowers are laid over the bag's mouth; the band and
        // the bow follow on top of them.
        foreach (var (x, y, size) in new[] { (-22f, -28f, 17f), (6f, -36f, 19f), (28f, -24f, 15f), (-4f, -18f, 14f) })
        {
            paper.Lay(Flower(x, y, size, 5, x * 4), Hue.Of("#F28CB0"), 2.4f, 1.6f);
            paper.Lay(Circle(x, y, size * 0.24f), Hue.Of("#FFE9A0"), 0, 0.6f);
        }
        paper.Lay(Blob("-37,-10! 0,0 37,-10! 38,4 0,14 -38,4"), Hue.Of("#E4688C"), 2.4f, 1.8f);
        paper.Bow(0, 6, 46, Hue.Of("#E4688C"), Hue.Gold);
    }
}
