/*
 * Draws armour and the materials that strengthen it, looked up by interface name in All. A caller
 * takes an action from the table and runs it on a Paper; the method behind it lays shapes from
 * back to front, so the order of statements is the stacking order. Coordinates centre on 0,0 with
 * y growing downwards. Cloth and Cotton each serve three entries that differ just in the foil.
 * Nothing is kept between drawings: the static colours and the table are only read.
 */
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Things;

/// <summary>One picture for each kind of armour, and the bundles that strengthen it.</summary>
static class Armory
{
    /// <summary>
    /// Shared between pictures: cream serves the robe, the coat and the cotton, leather the light
    /// armour, gauntlet and greaves, so a new shade shows in several at once.
    /// </summary>
    static readonly SKColor cream = Hue.Of("#FFF3DA"),
        leather = Hue.Of("#8A5638");

    /// <summary>By the interface's names.</summary>
    public static readonly Dictionary<string, Action<Paper>> All = new()
    {
        ["Zenshinyoroi"] = FullPlate,
        ["Juuyoroi"] = Cuirass,
        ["Keiyoroi"] = LightArmor,
        ["Robu"] = Robe,
        ["Fuku"] = Coat,
        ["Kabuto"] = Helmet,
        ["Kote"] = Gauntlet,
        ["Gusoku"] = Greaves,
        ["Soushokuhin"] = Necklace,
        ["MainMaterialA"] = paper => Cloth(paper, Stock.Copper),
        ["MainMaterialS"] = paper => Cloth(paper, Stock.Silver),
        ["MainMaterialSS"] = paper => Cloth(paper, Stock.Gold),
        ["SubMaterialA"] = paper => Cotton(paper, Stock.Copper),
        ["SubMaterialS"] = paper => Cotton(paper, Stock.Silver),
        ["SubMaterialSS"] = paper => Cotton(paper, Stock.Gold),
    };

    /// <summary>
    /// Limbs go down first so that the breastplate covers their inner ends; the legs start at y 22
    /// and the breastplate reaches 28.
    /// </summary>
    static void FullPlate(Paper paper)
    {
        // The shapes are written once for the right side; side < 0 has At mirror them for the
        // left.
        foreach (int side in new[] { -1, 1 })
            using (paper.At(0, 0, 1, 0, side < 0))
            {
                paper.Lay(Box(5, 22, 20, 36, 6), Stock.Silver, 3, 2);
                paper.Lay(Blob("20,-24! 44,-26 54,-6 46,8! 26,0"), Stock.Silver, 4, 2.2f);
                // 43,18 is the middle of this box (36 + 14 / 2, 4 + 28 / 2), so the forearm tilts
                // in place. Move the box and the pivot must move too.
                paper.Lay(Box(36, 4, 14, 28, 5).Turned(-8, 43, 18), Stock.Silver, 3, 1.8f);
            }
        paper.Lay(Blob("-28,-24! 0,-18 28,-24! 24,10 18,28! -18,28! -24,10"), Stock.Silver, 4, 2.4f);
        // Covers just the half right of x = 0 and is faded, so the silver beneath still shows
        // through as a lit side.
        paper.Lay(Blob("0,-18! 0,26! 18,26! 24,8 27,-23!"), Hue.Of("#F1F5FF").Fade(0.45f), 0, 0);
        paper.Lay(Blob("-17,-26! -19,-46 0,-60 19,-46 17,-26!"), Stock.Silver, 3, 2.2f);
        paper.Flat(Box(-13, -43, 26, 5, 2), Hue.Of("#33284A"));
        // The plume starts at y -56, inside the helmet's top at -60, and must follow the helmet to
        // sit on it.
        paper.Lay(Strip.Of("0,-56 14,-68 32,-58", 5, 6, 1), Hue.Crimson, 2.4f, 1.4f);
        paper.Lay(Corners(0, -8, 8, 2, 0, 12, -8, 2), Hue.Crimson, 1.6f, 1.4f);
    }

    static void Cuirass(Paper paper)
    {
        // Counts down so that upper shoulder plates overlap lower ones: plates are 16 tall but 12
        // apart, so plate 0 (-38 to -22) hides the top 4 units of plate 1, which starts at -26.
        foreach (int side in new[] { -1, 1 })
            using (paper.At(0, 0, 1, 0, side < 0))
                for (int i = 3; i >= 0; i--)
                    paper.Lay(
                        Box(24, -38 + i * 12, 28, 16, 4).Turned(10, 30, -30),
                        i % 2 == 0 ? Hue.Of("#B5303C") : Hue.Of("#8E2436"),
                        2.4f,
                        1.8f
                    );
        // Skirt plates step 19 to the right and widen from 18 at the top to 22 at the hem, so
        // neighbours overlap by 3 at the bottom. Their tops at y 22 vanish under the breastplate,
        // which ends at 26.
        for (int i = 0; i < 4; i++)
            paper.Lay(
                Blob(FormattableString.Invariant($"{-38 + i * 19},22! {-20 + i * 19},22! {-18 + i * 19},54! {-40 + i * 19},54!")),
                i % 2 == 0 ? Hue.Of("#B5303C") : Hue.Of("#9A2A3A"),
                2.4f,
                1.8f
            );
        paper.Lay(Blob("-30,-42! -14,-34 0,-32 14,-34 30,-42! 34,0 30,26! -30,26! -34,0"), Hue.Of("#2C2440"), 4, 2.4f);
        foreach (float y in new[] { -16f, -2f, 12f })
            paper.Lay(Box(-32, y, 64, 5, 2.4f), Stock.Gold, 1, 1.2f);
        // Spans y -33 to -15 and so overlaps the top band, which starts at -16; laid after the
        // bands to stay whole.
        paper.Lay(Circle(0, -24, 9), Stock.Gold, 2, 1.6f);
    }

    static void LightArmor(Paper paper)
    {
        paper.Lay(
            Blob("-34,-44! -14,-30 0,-26 14,-30 34,-44! 44,-20! 30,-10! 30,40! 0,52 -30,40! -30,-10! -44,-20!"),
            Hue.Of("#A8693E"),
            4,
            2.4f
        );
        paper.Lay(Blob("-24,-22! 0,-12 24,-22! 24,12 0,24 -24,12"), Hue.Of("#C98A52"), 2.4f, 2);
        // Straps fill 26 to 32 and 38 to 44. The buckle that follows, from 24 to 36, clasps the
        // upper one and stays clear of the lower.
        foreach (float y in new[] { 26f, 38f })
            paper.Lay(Box(-31, y, 62, 6, 3), leather, 1.6f, 1.4f);
        paper.Lay(Box(-7, 24, 14, 12, 3), Stock.Copper, 1.6f, 1.4f);
        foreach (var (x, y) in new[] { (-16f, -10f), (16f, -10f), (-15f, 6f), (15f, 6f) })
            paper.Lay(Circle(x, y, 3.4f), Stock.Copper, 1, 1);
    }

    static void Robe(Paper paper)
    {
        // Sleeves are mirrored by multiplying x with side, not through At. They come before the
        // gown so that it hides their inner edges.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(
                Blob(FormattableString.Invariant($"{side * 10},-42! {side * 34},-30 {side * 60},14! {side * 42},28! {side * 20},0")),
                Hue.Of("#4A3A8C"),
                3.4f,
                2
            );
        paper.Lay(
            Blob("-18,-46! 18,-46! 24,0 40,54! -40,54! -24,0"),
            Stock.Printed(Hue.Of("#4A3A8C"), Pattern.Stars, Hue.Of("#8C84D8"), 0.5f),
            4,
            2.4f
        );
        // The panel's top edge at y -40 is hidden by the collar laid next, which covers -58 to -34
        // at the centre.
        paper.Lay(Corners(-9, -40, 9, -40, 13, 52, -13, 52), Hue.Of("#F2C95C"), 1.6f, 1.6f);
        paper.Lay(Blob("-24,-44! 0,-58 24,-44! 10,-28 0,-34 -10,-28"), cream, 2.4f, 1.8f);
        paper.Lay(Box(-26, -2, 52, 9, 4), Hue.Of("#2C1F5C"), 1.8f, 1.6f);
        // Centred on the sash: -2 + 9 / 2 gives 2.5, so the two must move together.
        paper.Lay(Circle(0, 2.5f, 8), Stock.Gold, 1.8f, 1.6f);
    }

    static void Coat(Paper paper)
    {
        // Sleeves begin at x 16, well inside the coat's half width of 28, so no gap opens at the
        // shoulder when the body covers them.
        foreach (int side in new[] { -1, 1 })
            paper.Lay(Corners(side * 16, -40, side * 56, -34, side * 56, 2, side * 22, 2), Hue.Of("#2F6FA8"), 3.4f, 2);
        paper.Lay(
            Corners(-28, -44, 28, -44, 32, 52, -32, 52),
            Stock.Printed(Hue.Of("#2F6FA8"), Pattern.Waves, Hue.Of("#5F9FD0"), 0.6f),
            4,
            2.4f
        );
        // One outline makes both lapels and the front strip: it dips to 0,-18 for the neck,
        // narrows to 5 either side at y 2 and runs down to the hem at 52.
        paper.Lay(Corners(-12, -46, 0, -18, 12, -46, 20, -46, 5, 2, 5, 52, -5, 52, -5, 2, -20, -46), cream, 1.8f, 1.6f);
        // 33 either side of the centre, while the coat is about 30 wide there, so the sash stands
        // out a little at both edges.
        paper.Lay(Box(-33, 8, 66, 10, 3), Hue.Crimson, 2, 1.8f);
        paper.Lay(Circle(-18, -12, 9), cream, 1.4f, 1.2f);
        // Shares x -18 with the disc just laid and is centred by align; y sits 6 below the disc's
        // middle to bring the character's body to its centre.
        paper.Write("幕", -18, -6, 13, Hue.Crimson, align: 0.5f, isSerif: true);
    }

    static void Helmet(Paper paper)
    {
        foreach (int side in new[] { -1, 1 })
        {
            // The horns root at x 6, inside the bowl, which is laid later and hides that end.
            paper.Lay(
                Strip.Of(FormattableString.Invariant($"{side * 6},-18 {side * 32},-24 {side * 44},-60"), 7, 8, 0),
                Stock.Gold,
                3,
                1.8f
            );
            // Neck plates go from the lowest up, so each covers the top of the one below: plate 0
            // ends at y 24 on its inner side, plate 1 starts at 18.
            for (int i = 2; i >= 0; i--)
                paper.Lay(
                    Blob(
                        FormattableString.Invariant(
                            $"{side * 22},{8 + i * 10}! {side * 46},{14 + i * 12}! {side * 50},{30 + i * 11}! {side * 24},{24 + i * 9}!"
                        )
                    ),
                    i % 2 == 0 ? Hue.Of("#B5303C") : Hue.Of("#8E2436"),
                    2.4f,
                    1.6f
                );
        }
        paper.Lay(Blob("-36,14! -36,-16 -20,-36 0,-40 20,-36 36,-16 36,14!"), Hue.Of("#3A3450"), 4, 2.4f, 0.2f);
        // Ribs fan out from the crown: x 18 gives points at about 7.2, 18 and 19.8, while x 0
        // stays straight. Invariant formatting keeps a decimal comma from being read as the
        // separator between coordinates.
        foreach (float x in new[] { -18f, 0f, 18f })
            paper.Lay(Strip.Of(FormattableString.Invariant($"{x * 0.4f},-38 {x},-14 {x * 1.1f},12"), 1.6f, 2, 2), Stock.Copper, 0.8f, 0.8f);
        // Laid after bowl and ribs because it covers their lower ends at y 14 and 12.
        paper.Lay(Blob("-46,18! -32,6 0,2 32,6 46,18! 20,16 0,14 -20,16"), Hue.Of("#B5303C"), 3, 2);
        paper.Lay(Circle(0, -14, 12), Stock.Gold, 2.4f, 1.8f);
    }

    static void Gauntlet(Paper paper)
    {
        // Tilts the entire hand by 16, so the coordinates inside are those of an upright gauntlet.
        using (paper.At(0, 2, 1, 16))
        {
            paper.Lay(Strip.Of([new(-14, -14), new(-30, -24), new(-32, -40)], [8, 7.5f, 6.5f], true), leather, 3, 1.8f);
            // Fingers stand 10 apart at the root and 10.6 at the tip, so they spread slightly.
            // Tips lie at -54, -52, -50 and -54, since i % 3 * 2 gives 0, 2, 4, 0. The silver
            // plate laid next hides the roots.
            for (int i = 0; i < 4; i++)
                paper.Lay(
                    Strip.Of(
                        [new(-14 + i * 10, -18), new(-15 + i * 10.6f, -42), new(-13 + i * 10.6f, -54 + i % 3 * 2)],
                        [6.4f, 6.2f, 5.4f],
                        true
                    ),
                    leather,
                    2.4f,
                    1.6f
                );
            paper.Lay(Blob("-22,-26! 22,-26! 22,2! -20,2!"), Stock.Silver, 3, 2.2f);
            paper.Lay(Blob("-20,-2! 20,-2! 30,52! -30,52!"), Hue.Of("#B5303C"), 4, 2.4f);
            // Bands widen by 0.18 per unit of y to follow the cuff's flare: the top edge is about
            // 18.1 from the centre at y 6 and 23.1 at y 34, some 3.5 inside the cuff each time.
            foreach (float y in new[] { 6f, 20f, 34f })
                paper.Lay(
                    Blob(
                        FormattableString.Invariant(
                            $"{-17 - y * 0.18f},{y}! {17 + y * 0.18f},{y}! {19 + y * 0.18f},{y + 10}! {-19 - y * 0.18f},{y + 10}!"
                        )
                    ),
                    Stock.Silver,
                    1.8f,
                    1.6f
                );
        }
    }

    static void Greaves(Paper paper)
    {
        // Right leg first, so the left one lies on top where they meet. Each is moved 22 outwards
        // and tilted 4 its own way, and mirroring turns the left toe to the left.
        foreach (int side in new[] { 1, -1 })
            using (paper.At(side * 22, 0, 1, side * 4, side < 0))
            {
                paper.Lay(Blob("-14,34! 14,34! 32,46 32,56! -14,56!"), leather, 3.4f, 2);
                paper.Lay(Blob("-17,-42! 17,-42! 14,38! -14,38!"), Hue.Of("#2E7F74"), 4, 2.2f);
                paper.Lay(Blob("-9,-26! 0,-32 9,-26! 8,30! 0,34 -8,30!"), Stock.Silver, 2.4f, 1.8f);
                // The knee piece follows the shin because it covers the shin's top edge at y -42.
                paper.Lay(Blob("-18,-44! 0,-56 18,-44! 13,-28 0,-22 -13,-28"), Stock.Silver, 2.4f, 2);
                paper.Lay(Box(-17, 22, 34, 7, 3), leather, 1.6f, 1.4f);
            }
    }

    static void Necklace(Paper paper)
    {
        for (int i = 0; i <= 12; i++)
        {
            // Runs from -1 to 1 across thirteen beads; 12f keeps the division from truncating. The
            // beads hang on a parabola: i = 0 lands at -42,-42, i = 3 at -21,4.5 and i = 6 at
            // 0,20.
            float along = i / 12f * 2 - 1;
            paper.Lay(
                Circle(along * 42, 20 - along * along * 62, i % 2 == 0 ? 7 : 5),
                i % 2 == 0 ? Stock.Gold : new Stock(Hue.Of("#2E8C93")),
                2.4f,
                1.6f
            );
        }
        // The top corner at y 12 covers the middle bead, which spans 13 to 27, so the pendant must
        // come after the chain.
        paper.Lay(Corners(0, 12, 20, 32, 0, 60, -20, 32), Stock.Gold, 4, 2.2f);
        paper.Lay(Corners(0, 20, 13, 33, 0, 51, -13, 33), Hue.Of("#D5304A"), 1.6f, 1.8f, 0.3f);
        paper.Flat(Corners(0, 20, 6, 33, 0, 38, -6, 33), Hue.Of("#FFB6C2").Fade(0.8f));
    }

    /// <summary>A roll of lining.</summary>
    static void Cloth(Paper paper, Stock foil)
    {
        paper.Lay(Blob("-10,6! 46,-6! 54,34! 0,52!"), Stock.Printed(Hue.Of("#B5485C"), Pattern.Hemp, Hue.Of("#DC8494"), 0.6f), 4, 2.2f);
        // Tilts the roll, its end and its foil band together. The loose cloth before and the star
        // after use the picture's own coordinates.
        using (paper.At(-8, 2, 1, -14))
        {
            paper.Lay(Box(-46, -24, 92, 46, 20), Stock.Printed(Hue.Of("#B5485C"), Pattern.Hemp, Hue.Of("#DC8494"), 0.6f), 4, 2.4f, 0.24f);
            paper.Lay(Oval(-38, -1, 10, 22), Hue.Of("#8E2F46"), 1, 1.6f);
            paper.Lay(Oval(-38, -1, 5, 12), cream, 0, 1);
            paper.Lay(Box(2, -25, 15, 48, 3), foil, 2, 1.6f);
        }
        paper.Lay(Star(6, -2, 10, 4, 0.42f), foil, 1.4f, 1);
    }

    /// <summary>Cotton that bursts out of its wrapper.</summary>
    static void Cotton(Paper paper, Stock foil)
    {
        // The puffs are laid first so that the wrapper cuts off their lower halves and they seem
        // to swell out of it.
        foreach (var (x, y, size) in new[] { (-26f, -12f, 20f), (24f, -14f, 21f), (0f, -26f, 24f), (-8f, -6f, 20f), (14f, -4f, 18f) })
            paper.Lay(Circle(x, y, size), Hue.Of("#FFFDF6"), 2.4f, 2, 0.1f);
        paper.Lay(
            Blob("-50,-8! -26,8 0,4 26,8 50,-8! 40,40 0,54 -40,40"),
            Stock.Printed(Hue.Of("#4C8F9A"), Pattern.Checks, Hue.Of("#6EB0BA"), 0.5f),
            4,
            2.4f
        );
        // Its first five points repeat the wrapper's upper edge; change one outline and the other
        // must follow.
        paper.Lay(Blob("-50,-8! -26,8 0,4 26,8 50,-8! 48,2 26,16 0,12 -26,16 -48,2"), foil, 1.8f, 1.4f);
        paper.Lay(Circle(0, 30, 12), foil, 2.4f, 1.8f);
    }
}
