/*
 * Maps each armour's name to a function that draws it on a Cutter from the back sheet to the front
 * one: usually limbs and sleeves first, then the body, then trimmings. Some entries are built
 * wholly from their own shapes; others start from Gown, Coat or the VEST outline and add what sets
 * them apart. The helpers return the Cutter they were given, so an entry can go on chaining after
 * them. A change to a shared outline or helper therefore changes several armours, along with the
 * details placed on top by fixed coordinates.
 */
using static Orvane.Content.Pictures.Outfits.Stocks;

namespace Orvane.Content.Pictures.Outfits;

/// <summary>What is worn on the body, by the name of a line's first stage.</summary>
static class MainArmors
{
    /// <summary>
    /// VEST and GOWN are whole outlines, already the same on both sides, so they are laid once;
    /// moving a point needs the same move at its opposite x. SLEEVE is the right side only and has
    /// to go through Twice. Its inner edge, at x = 20 where y = 0, lies under the gown's edge at
    /// 24, which hides the seam. The stage curtain gown's gold cord from 43,29 to 60,16 follows the
    /// cuff from 42,30 to 60,16 and must move with it.
    /// </summary>
    const string VEST = "-32,-44! -14,-34 0,-30 14,-34 32,-44! 42,-20! 31,-10! 32,44! 0,50 -32,44! -31,-10! -42,-20!",
        GOWN = "-18,-46! 18,-46! 24,0 40,56! -40,56! -24,0",
        SLEEVE = "10,-44! 34,-32 60,16! 42,30! 20,0";

    /// <summary>
    /// Row and Twice multiply what is inside them: the door's one stud becomes six, at y = -20, 4
    /// and 28 on each side, and the bell's two become twelve. The curtain's five rings stand at x =
    /// -40 to 40 in steps of 20. In nested calls the inner one draws first, so the sky crane lies
    /// below the yellow one, and Twice turns the pair into four. The stagehand's hood follows the
    /// coat because it has to cover the collar. The vendor's two letters are written after Twice,
    /// since they differ and must not be mirrored.
    /// </summary>
    public static readonly Dictionary<string, Func<Cutter, Cutter>> All = new()
    {
        ["段ボール一式"] = c =>
            c.Twice(s => s.Box(4, 28, 21, 30, Cardboard, 1).At(30, -20, arm => arm.Box(0, 0, 18, 42, Cardboard, 1), -14))
                .Box(-30, -24, 60, 56, Cardboard, 1)
                .Box(-6, -24, 12, 56, Straw, 0)
                .Box(-21, -60, 42, 34, Cardboard, 1)
                .Twice(s => s.Box(5, -49, 9, 8, Ink, 1))
                .Dot(-17, 14, 8, Orange),
        ["火消しの一式"] = c =>
            c.Twice(s => s.Box(4, 30, 20, 28, Ink).Blob("20,-24! 56,-10! 50,22! 24,12!", Night).Cord("26,2 52,12", 3, Red))
                .Box(-29, -26, 58, 64, Night)
                .Box(-29, 22, 58, 13, White.With(Pattern.Checks, Red), 0)
                .Blob("-28,-18! -20,-48 0,-62 20,-48 28,-18!", Red)
                .Box(-13, -44, 26, 9, Ink)
                .Dot(0, 2, 15, White)
                .Write("火", 0, 2, 21, Red),
        ["鯉のぼりの鎧"] = c =>
            c.Twice(s => s.Blob("0,28! 36,60! 0,50!", Sky).Blob("22,-16! 58,-4! 46,8 48,22! 22,10!", Sky))
                .Blob("-24,-54! 24,-54! 32,-10 16,40! -16,40! -32,-10", Sea.With(Pattern.Scales, Ice))
                .Oval(0, -54, 25, 7, Gold)
                .Oval(0, -54, 18, 3.5f, Ink)
                .Twice(s => s.Dot(15, -32, 11, White).Dot(15, -32, 5.5f, Ink))
                .Cord("-28,-16 0,-10 28,-16", 3, Red),
        ["開かずの扉"] = c =>
            c.Twice(s => s.Box(8, 36, 20, 22, Iron).Box(36, -26, 15, 58, Iron).Box(1, -32, 36, 72, Wine, 1))
                .Row(3, 0, 24, row => row.Twice(s => s.Dot(28, -20, 3.6f, Gold)))
                .Blob("-60,-40! -36,-42 -24,-60! 24,-60! 36,-42 60,-40! 50,-28! -50,-28!", Teal.With(Pattern.Scales))
                .Ring(0, -4, 12, 4, Silver)
                .Box(-16, -4, 32, 28, Gold)
                .Dot(0, 7, 4, Ink)
                .Box(-2, 8, 4, 10, Ink, 1),
        ["なべぶた胴"] = c =>
            c.Twice(s => s.Cord("20,-20 26,-46 38,-56", 3.5f, Straw).Cord("30,16 50,22 58,38", 3.5f, Straw))
                .Dot(0, 4, 46, Wood)
                .Twice(s => s.Cord("16,-38 16,46", 0.9f, Brown))
                .Box(-38, -4, 76, 15, Brown),
        ["酒樽の胴"] = c =>
            c.Twice(s => s.Box(14, -58, 10, 26, Brown))
                .Blob("-34,-38! 34,-38! 44,6 34,52! -34,52! -44,6", Straw.With(Pattern.Stripes))
                .Box(-40, -30, 80, 8, Jade)
                .Box(-40, 36, 80, 8, Jade)
                .Dot(0, 7, 24, White)
                .Write("祝", 0, 7, 32, Red),
        ["釣鐘の胴"] = c =>
            c.Ring(0, -48, 13, 5, Copper)
                .Twice(s => s.Oval(38, -18, 17, 13, Copper))
                .Blob("-40,50! -36,-10 -24,-38 0,-44 24,-38 36,-10 40,50!", Jade)
                .Row(3, 0, 11, row => row.Twice(s => s.Dot(9, -24, 3.2f, Copper).Dot(21, -23, 3.2f, Copper)))
                .Box(-38, 12, 76, 6, Copper)
                .Box(-45, 44, 90, 11, Copper)
                .Flower(0, 30, 12, Silver),
        ["亀の間借り"] = c =>
            c.Twice(s => s.Blob("28,-22! 50,-30 60,-12! 38,-4!", Leaf).Blob("22,34! 46,42 46,58! 20,48!", Leaf))
                .Oval(0, 8, 45, 48, Gold)
                .Oval(0, 8, 39, 42, Teal)
                .Twice(s => s.Blob("21,6! 13,-10! 22,-22! 35,-2!", Jade).Blob("21,12! 35,18! 22,38! 13,27!", Jade))
                .Blob("-9,-8! 9,-8! 17,9! 9,25! -9,25! -17,9!", Jade)
                .Box(-16, -48, 32, 22, White, 0)
                .Blob("-26,-44! 0,-64! 26,-44!", Red)
                .Box(-5, -40, 10, 14, Brown, 1),
        ["ざぶとん鎧"] = c =>
            c.Twice(s => s.Cord("38,-38 52,-54", 3, Yellow).Cord("38,40 52,56", 3, Yellow))
                .Blob("-42,-42! 0,-46 42,-42! 46,0 42,44! 0,48 -42,44! -46,0", Violet.With(Pattern.Flowers))
                .Star(0, -8, 10, Yellow, 4, 0.3f)
                .Cord("-48,18 0,24 48,18", 3.5f, Straw)
                .Dot(0, 24, 7, Straw),
        ["竹ひごの鎧"] = c =>
            c.Blob(VEST, Straw.With(Pattern.Lattice, Jade))
                .Twice(s => s.Cord("28,-46 24,-10 28,46", 4.5f, Leaf))
                .Box(-35, 28, 70, 9, Leaf)
                .Blob("26,-40! 40,-58 58,-58! 46,-44", Jade),
        ["千羽の胸当て"] = c =>
            c.Blob(VEST, White)
                .Twice(s => Crane(Crane(s, 18, 28, Sky), 20, -22, Yellow))
                .At(0, 4, middle => Crane(middle, 0, 0, Red), scale: 1.7f),
        ["羽子板の鎧"] = c =>
            c.Twice(s => s.At(38, -18, board => Battledore(board, Ink), -24, 0.6f))
                .At(0, 0, board => Battledore(board, Red), scale: 1.1f)
                .Dot(11, -36, 9, Gold)
                .Blob("-25,12! -7,-24! 7,-24! 25,12!", Sea)
                .Blob("-12,-14! -7,-24! 7,-24! 12,-14! 4,-9! 0,-15! -4,-9!", White),
        ["カーテンの衣"] = c =>
            c.Blob("-30,-44! 30,-44! 22,4 44,54! 22,50 0,56 -22,50 -44,54! -22,4", Leaf.With(Pattern.Dots, White))
                .Twice(s => s.Blob("20,-44! 48,-44! 54,6! 30,-6", Leaf.With(Pattern.Dots, White)))
                .Box(-58, -52, 116, 6, Brown)
                .Row(5, 20, 0, ring => ring.Ring(-40, -48, 7, 2.5f, Copper))
                .Box(-24, 2, 48, 8, Yellow),
        ["図書室の衣"] = c =>
            Gown(c, Brown.With(Pattern.Script, Straw), Cream)
                .Twice(s => s.Blob("0,4! 26,-6! 26,26! 0,34!", Red).Blob("0,0! 12,-8 23,-8! 23,21! 12,22 0,29!", White))
                .Box(-2, 2, 5, 42, Jade, 0),
        ["夜更けの衣"] = c =>
            Gown(c, Night.With(Pattern.Stars, Sky), Silver)
                .Blob("6,-12! -14,-2 -12,22 14,28! -2,18 -3,0", Yellow)
                .Star(15, 6, 7, Silver, 4, 0.35f),
        ["緞帳の袖"] = c =>
            Gown(c, Red.With(Pattern.Waves), Gold)
                .Blob("0,-8! 22,56! -22,56!", Yellow)
                .Twice(s => s.Cord("0,-10 12,24 30,36", 3, Gold).Cord("43,29 60,16", 4, Gold).Blob("30,34! 37,52! 24,52!", Gold))
                .Dot(0, -14, 8, Gold),
        ["いつもの半纏"] = c => Coat(c, Rust.With(Pattern.Checks), Ink).Box(12, 22, 16, 16, Sky, 1).Cord("-12,6 0,10 12,6", 2, Cream),
        ["売り子の法被"] = c =>
            Coat(c, Sea.With(Pattern.Waves), White)
                .Box(-33, 14, 66, 9, Yellow)
                .Twice(s => s.Dot(40, -16, 12, Red))
                .Write("大", -40, -16, 16, White)
                .Write("入", 40, -16, 16, White),
        ["黒子の仕事着"] = c =>
            c.At(0, 10, body => Coat(body, Ink, Iron).Box(-33, 12, 66, 7, Silver), scale: 0.92f)
                .Blob("-22,-62! 0,-54! 22,-62! 24,-16! -24,-16!", Ink)
                .Box(-17, -46, 34, 32, Iron.With(Pattern.Lattice), 1),
        ["仕立て屋の一張羅"] = c =>
            c.Twice(s => s.Blob("4,10! 30,10! 30,60!", Wine).Blob("22,-44! 42,-36 54,20! 38,24! 26,-10", Wine))
                .Box(-16, -46, 32, 64, White)
                .Twice(s => s.Blob("14,-48! 30,-42! 30,24! 0,30! 0,0!", Wine).Blob("14,-48! 25,-28! 1,0!", Gold).Dot(9, 14, 3.5f, Gold))
                .Twice(s => s.Blob("0,-38! 12,-45! 12,-31!", Teal))
                .Flower(-23, -16, 9, Pink),
    };

    /// <summary>
    /// Sleeves go first so that the body covers their inner ends, and the collar goes last, over
    /// the neckline at -46. The cloth is used for both sleeves and body, so a pattern given here
    /// shows on each. Belts, books and moons are added by the entry afterwards and lie on top of
    /// the collar.
    /// </summary>
    static Cutter Gown(Cutter c, Stock cloth, Stock collar) =>
        c.Twice(s => s.Blob(SLEEVE, cloth)).Blob(GOWN, cloth).Blob("-26,-44! 0,-58 26,-44! 10,-26 0,-32 -10,-26", collar);

    /// <summary>
    /// Sleeves, body and collar bands are laid in that order, so the bands cover the body's top
    /// edge. Each band runs down x = 5 with a half-width of 4.5, so its inner edge is at 0.5 and
    /// the two stay 1 apart, which shows as the opening. A wider band would close it. The stagehand
    /// shrinks the whole coat to 0.92 and lowers it by 10, so its hem comes to 50 * 0.92 + 10 = 56.
    /// </summary>
    static Cutter Coat(Cutter c, Stock cloth, Stock collar) =>
        c.Twice(s => s.Blob("16,-42! 58,-34! 58,4! 22,4!", cloth))
            .Blob("-28,-44! 28,-44! 33,50! -33,50!", cloth)
            .Twice(s => s.Cord("16,-46 5,-8 5,50", 4.5f, collar));

    /// <summary>
    /// The bird is drawn around 0,0 and then moved to x,y, so those two name its middle and not a
    /// corner. Its own scale of 0.85 multiplies with one set outside: the red crane on the chest,
    /// inside a scale of 1.7, comes out at 1.445. Inside Twice the left birds face the other way.
    /// </summary>
    static Cutter Crane(Cutter c, float x, float y, Stock color) =>
        c.At(
            x,
            y,
            bird => bird.Blob("-2,6! -17,-8! -19,-3! -21,-10! -15,-12! 2,2! 18,-10! 6,9!", color).Blob("-8,8! 2,-16! 9,8!", color),
            scale: 0.85f
        );

    /// <summary>
    /// The handle starts at y = 20 and the board, laid over it, ends at 24, so no gap shows between
    /// them. The coloured panel is 3 to 4 dots smaller on each side, which leaves the gold as a
    /// border. At the largest scale used here, 1.1, the handle ends at 54 * 1.1 = 59.4, just within
    /// the Cutter's 60 dots, so a longer handle would need a smaller scale.
    /// </summary>
    static Cutter Battledore(Cutter c, Stock color) =>
        c.Box(-7, 20, 14, 34, Wood).Blob("-33,-50! 33,-50! 26,24! -26,24!", Gold).Blob("-29,-46! 29,-46! 23,20! -23,20!", color);
}
