/*
 * Paints a lantern-lit shrine on dark water as a Backdrop whose layers are functions of a Paper.
 * Distance holds the moon, hills, trees and drifting lanterns; Middle puts the gate in front of
 * the hall, with strings of lanterns to both sides; Ground lays the water and then a walkway and
 * deck over it. Floating serves both air and water with different seeds and ranges. Gate draws
 * around its own origin at its foot, so that At can place it at any size.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Places;

/// <summary>A shrine on a lake of ink, lit by a thousand lanterns.</summary>
static class LanternShrine
{
    static readonly SKColor red = Hue.Of("#D0383E"),
        roof = Hue.Of("#3A2450"),
        flame = Hue.Of("#FFB84E");

    public static readonly Backdrop Backdrop = new()
    {
        Sky = "#1B1540 #33246A #6A3A80 #B8506E #F0845A",
        Wing = Hue.Of("#2A1A4A"),
        Distance = paper =>
        {
            paper.Disc(480, 380, 120, "#FFE2A0", 0.8f);
            paper.Cloud(220, 330, 0.9f, "#7A4684", 2);
            paper.Cloud(790, 300, 1, "#8A4A80");
            paper.Hill(6, 480, 44, Hue.Of("#5E3474"), 9, true);
            paper.Hill(7, 524, 20, Hue.Of("#4A2A66"), 9);
            // Heights repeat after three trees and sizes after four, so the same pair returns only
            // after twelve and the row looks irregular without a Chance.
            for (int i = 0; i < 26; i++)
                TownSky.Conifer(paper, 60 + i * 34, 545 + i % 3 * 6, 0.5f + i % 4 * 0.1f, Hue.Of("#3E2860"));
            Floating(paper, 31, 24, 250, 520, 0.24f);
        },
        Middle = paper =>
        {
            // The hall behind the gate.
            using (paper.At(480, 586, 1.15f))
                TownLandmarks.LanternHall(paper);
            using (paper.At(480, 606, 1.95f))
                Gate(paper);
            // Falls by 60 towards the gate, while the right-hand string has a fall of -70 and
            // climbs away from it. The lambdas draw on the outer paper, which is the same one that
            // String passes.
            paper.String(60, 330, 300, 60, 40, 6, (_, i) =>
                TownThings.Lantern(paper, i % 2 == 0 ? Hue.Of("#F0613E") : Hue.Of("#F7A93B"), i % 2 == 0)
            );
            paper.String(620, 400, 300, -70, 40, 6, (_, i) =>
                TownThings.Lantern(paper, i % 2 == 0 ? Hue.Of("#F7A93B") : Hue.Of("#E8607A"), i % 2 == 1)
            );
        },
        Ground = paper =>
        {
            paper.Hill(21, 584, 3, Stock.Printed(Hue.Of("#2B2A6E"), Pattern.Waves, Hue.Of("#45449A"), 1.2f));
            // The remainder scatters five glints per line without a Chance: at y = 640 the first
            // two lie at x 150 and 361. They widen towards the viewer, from a half-width of about
            // 46 at 640 to 88 at 900.
            foreach (float y in new[] { 640f, 700, 790, 900 })
                for (int i = 0; i < 5; i++)
                    paper.Lay(
                        Shape.Oval((i * 211 + y * 3) % 900 + 30, y, 40 + (y - 600) * 0.16f, 3.4f),
                        Hue.Of("#F0A060").Fade(0.55f),
                        0,
                        0
                    );
            // Has to come before the deck, which then covers whatever reaches under it.
            Floating(paper, 40, 11, 606, 636, 0.34f);
            Deck(paper);
        },
    };

    /// <summary>Boards lead from the gate over the water to a deck that is as wide as the picture, since fighters stand on all of it.</summary>
    static void Deck(Paper paper)
    {
        const float FAR = 660,
            NEAR = 1640;
        // Half the deck's width at a given height: 376 at the far edge, 964 at the near one,
        // measured from the middle at 480.
        static float Reach(float y) => 376 + (y - FAR) * 0.6f;
        // Upper edge of a row. The rows start at 660, 674.4 and 693.6, each 4.8 deeper than the
        // one before.
        static float Row(int row) => FAR + row * 12 + row * row * 2.4f;
        static Stock Board(int row) =>
            Stock.Printed(Hue.Of(row % 2 == 0 ? "#A8623E" : "#B9704A"), Pattern.Stripes, Hue.Of("#96522F"), 2.4f);

        // Each board moves 2 to the left and gains 4 in width, so the walkway widens and stays
        // centred on 480. The last one ends at 664, under the deck's edge at 660, so no water
        // shows between them.
        for (int i = 0; i < 7; i++)
            paper.Lay(Shape.Box(436 - i * 2, 588 + i * 11, 88 + i * 4, 10, 1), Board(i), 4, light: 0.05f);
        foreach (int side in new[] { -1, 1 })
        foreach (var (x, y, size) in new[] { (56f, 604f, 0.5f), (78f, 652f, 0.7f), (214f, 660f, 0.7f), (350f, 660f, 0.7f) })
            using (paper.At(480 + side * x, y, size))
            {
                paper.Lay(Shape.Box(-7, -74, 14, 96, 2), red, 6);
                paper.Lay(Shape.Box(-10, -80, 20, 9, 2), Stock.Gold, 2);
            }
        // The rails run from 100 to 402 and from 558 to 860, mirrored about 480, and leave the way
        // from the gate open.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Shape.Box(side < 0 ? 100 : 558, 622, 302, 7, 2), red, 4);

        // The dark sheet under the boards shows in the 4 left free below every row.
        paper.Lay(
            Shape.Corners(480 - Reach(FAR), FAR, 480 + Reach(FAR), FAR, 480 + Reach(NEAR), NEAR, 480 - Reach(NEAR), NEAR),
            Hue.Of("#5A2438"),
            12
        );
        // Runs while a row starts above NEAR. The eighteenth starts at 1557.6 and ends at 1649.6,
        // so the boards fully cover the sheet's lower edge.
        for (int row = 0; Row(row) < NEAR; row++)
        {
            float top = Row(row),
                bottom = Row(row + 1) - 4;
            paper.Lay(
                Shape.Corners(480 - Reach(top), top, 480 + Reach(top), top, 480 + Reach(bottom), bottom, 480 - Reach(bottom), bottom),
                Board(row),
                3,
                light: 0.05f
            );
        }
    }

    /// <summary>The red gate.</summary>
    public static void Gate(Paper paper)
    {
        // The posts lean outward and thicken: their centres go from 54 at the top to 60 at the
        // foot, their width from 14 to 18.
        foreach (int side in new[] { -1, 1 })
        {
            paper.Lay(
                Shape.Blob($"{side * 54 - 7},-150! {side * 54 + 7},-150! {side * 60 + 9},0! {side * 60 - 9},0!"),
                red,
                6,
                light: 0.2f
            );
            paper.Lay(Shape.Blob($"{side * 60 - 13},2! {side * 60 - 11},-16! {side * 60 + 11},-16! {side * 60 + 13},2!"), roof, 3);
        }
        paper.Lay(Shape.Box(-72, -124, 144, 12, 2), red, 5);
        paper.Lay(Shape.Blob("-86,-152! 0,-142 86,-152! 82,-138! 0,-130 -82,-138!"), red, 5);
        paper.Lay(Shape.Blob("-96,-170! 0,-156 96,-170! 90,-154! 0,-144 -90,-154!"), roof, 5);
        // The plaque spans both beams, from -142 to -112, so it must follow them and precede the
        // sign written on it.
        paper.Lay(Shape.Box(-13, -142, 26, 30, 2), Stock.Gold, 4);
        paper.Write("灯", 0, -119, 20, red, 0.5f, true);
        // Hung at -112, the underside of the lower beam, and drawn last so that they hang in
        // front.
        foreach (var (x, color) in new[] { (-36f, "#F0613E"), (0f, "#F7A93B"), (36f, "#F0613E") })
            using (paper.At(x, -112, 0.72f))
            {
                paper.Glow(0, 32, 60, flame, 0.6f);
                TownThings.Lantern(paper, Hue.Of(color), true);
            }
    }

    /// <summary>Lanterns that drift on air or water.</summary>
    static void Floating(Paper paper, int seed, int count, float top, float bottom, float size)
    {
        var chance = new Chance(seed);
        // The heights are all drawn and sorted before the first x, so lanterns lower down, which
        // seem nearer, cover those behind.
        foreach (float y in Enumerable.Range(0, count).Select(_ => chance.Between(top, bottom)).Order())
        {
            // Keeps to the two sides, x 130 to 330 or 640 to 840, and varies the given size by 0.7
            // to 1.1.
            float x = chance.Is(0.5f) ? chance.Between(130, 330) : chance.Between(640, 840),
                scale = size * chance.Between(0.7f, 1.1f);
            if (bottom > 600 && Math.Abs(x - 480) < 90 + (y - 588) * 0.4f)
                continue;
            paper.Glow(x, y, 70 * scale, flame, 0.55f);
            paper.Lay(
                Shape.Blob(
                    $"{x - 24 * scale},{y - 26 * scale}! {x + 24 * scale},{y - 26 * scale}! {x + 20 * scale},{y + 22 * scale}! {x - 20 * scale},{y + 22 * scale}!"
                ),
                Hue.Of("#FFD98A"),
                4 * scale
            );
            // Starts 4 sizes above the lower edge of the paper shade and is 52 wide against its 40
            // there, so it covers that edge like a tray.
            paper.Lay(Shape.Box(x - 26 * scale, y + 18 * scale, 52 * scale, 9 * scale, 2), Hue.Of("#8A4A44"), 2);
        }
    }
}
