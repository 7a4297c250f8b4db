/*
 * Maps each accessory's name to a function that draws it on a given Cutter and hands the Cutter
 * back. Nothing is drawn until a caller looks up a name and runs its function, and no picture is
 * kept between runs. Within a function the order of the calls is the order of the sheets, so
 * whatever comes later covers what came before. Loop, Acorn and Clock hold the parts that several
 * entries share; they take a Cutter and return it, so they fit at the start of a chain, around
 * one, or as the part given to At.
 */
using static Orvane.Content.Pictures.Outfits.Stocks;

namespace Orvane.Content.Pictures.Outfits;

/// <summary>The accessories, by their names.</summary>
static class Accessories
{
    /// <summary>
    /// The indexer form lets a repeated name silently replace the earlier entry instead of failing.
    /// Coordinates are centred on 0,0 with y growing downwards, and parts repeated by Row are
    /// placed to balance: the hourglass lid covers -54 to -42, and its copy 96 lower covers 42 to
    /// 54. The pinwheel passes the Cutter through Aggregate, turning blades by 0, 90, 180 and 270
    /// degrees in alternating colours. A smaller dot laid off centre, as on the eclipse invitation,
    /// leaves a crescent of the one below. Writing stays outside Twice, which would add a backwards
    /// copy.
    /// </summary>
    public static readonly Dictionary<string, Func<Cutter, Cutter>> All = new()
    {
        ["どんぐり根付"] = c => Acorn(Loop(c, Red)),
        ["当たりつき棒"] = c =>
            c.At(
                0,
                0,
                stick =>
                    stick
                        .Box(-15, -62, 30, 124, Straw, 15)
                        .Write("当", 0, -38, 23, Red)
                        .Write("た", 0, -14, 23, Red)
                        .Write("り", 0, 10, 23, Red),
                32
            ),
        ["片方の靴ひも"] = c =>
            c.Twice(s => s.Cord("0,-8 24,-38 50,-34 42,-8 0,-8", 4, Sea).Cord("0,-8 16,18 30,38", 4, Sea).Cord("29,37 38,52", 3, Silver))
                .Dot(0, -8, 8, Sea),
        ["短いクレヨン"] = c =>
            c.At(14, -16, tip => tip.Blob("-12,14! -12,-26! 0,-46! 12,-26! 12,8! 2,16!", Red).Box(-13, -20, 26, 20, Cream, 0), 38)
                .At(-20, 28, end => end.Blob("-12,-18! 0,-12! 12,-22! 12,28! -12,28!", Red).Box(-13, -4, 26, 22, Cream, 0), 60),
        ["豆しぼり"] = c =>
            c.Ring(0, 14, 42, 17, White.With(Pattern.Dots, Night))
                .Twice(s => s.Blob("0,-22! 18,-56! 38,-42!", White.With(Pattern.Dots, Night)))
                .Dot(0, -22, 11, Ice),
        ["迷子札"] = c =>
            Loop(c, Red)
                .Blob("-16,-26! 16,-26! 30,-10! 30,56! -30,56! -30,-10!", Cardboard)
                .Dot(0, -15, 4, Brown)
                .Write("迷", 0, 22, 40, Ink),
        ["毒味の小匙"] = c =>
            c.At(0, 0, spoon => spoon.Box(-5, -14, 10, 74, Silver, 5).Oval(0, -32, 22, 29, Silver).Oval(0, -30, 14, 19, Violet), 38),
        ["懐中の飴玉"] = c =>
            c.At(
                0,
                0,
                candy => candy.Twice(s => s.Blob("18,0! 54,-24! 48,0 54,24!", Yellow)).Dot(0, 0, 29, Pink.With(Pattern.Stripes, White)),
                -24
            ),
        ["夜店の指輪"] = c => c.Ring(0, 18, 36, 10, Yellow).Flower(0, -24, 32, Pink).Dot(0, -24, 12, Red),
        ["火打ち袋"] = c =>
            c.Blob("-14,-20! -26,-42! 26,-42! 14,-20! 42,20 28,52 -28,52 -42,20", Rust.With(Pattern.Arrows))
                .Box(-20, -24, 40, 8, Straw)
                .Blob("0,-4! 17,24 0,40 -17,24 -8,12! -4,18!", Yellow)
                .Star(42, -36, 15, Orange, 4, 0.3f),
        ["凍らぬ水筒"] = c =>
            c.Cord("-30,0 -42,-40 0,-60 42,-40 30,0", 3, Brown)
                .Box(-12, -44, 24, 22, Red)
                .Dot(0, 14, 42, Sea)
                .Star(0, 14, 27, Ice, 6, 0.35f),
        ["目ざましの鈴"] = c =>
            Loop(c, Red).Dot(0, 14, 40, Gold).Box(-41, 2, 82, 8, Copper).Dot(0, 28, 7, Ink).Box(-2.5f, 28, 5, 25, Ink, 1),
        ["糸切りの歯"] = c =>
            c.Blob("-26,-40 0,-48 26,-40 26,0 -6,58! -14,10", White)
                .Box(-31, -36, 60, 12, Copper)
                .Cord("-56,30 -30,6 10,14 34,30 56,10", 2.2f, Red),
        ["将棋の「と」"] = c => c.Blob("0,-54! 32,-38! 44,52! -44,52! -32,-38!", Straw).Write("と", 0, 6, 64, Red),
        ["貝のみみあて"] = c =>
            c.Cord("-38,14 -34,-30 0,-50 34,-30 38,14", 4.5f, Teal)
                .Twice(s => s.Star(36, 22, 26, Pink, 11, 0.84f).Dot(36, 22, 15, White).Dot(36, 22, 7, Pink)),
        ["しおれない栞"] = c =>
            c.At(
                0,
                0,
                mark =>
                    Loop(mark, Jade)
                        .Box(-24, -32, 48, 92, Cream)
                        .Cord("0,0 3,26 -2,50", 1.8f, Jade)
                        .Oval(10, 32, 9, 5, Leaf)
                        .Flower(0, -2, 19, Violet),
                18
            ),
        ["風車町の手形"] = c =>
            c.Box(-54, -38, 108, 76, Jade)
                .Box(-48, -32, 96, 64, Cream)
                .Write("通", 26, 0, 34, Teal)
                .At(-20, 0, wheel =>
                    Enumerable
                        .Range(0, 4)
                        .Aggregate(wheel, (at, i) =>
                            at.At(0, 0, blade => blade.Blob("0,0! 0,-26! 15,-12!", i % 2 == 0 ? Red : Orange), i * 90)
                        )
                ),
        ["千灯の火種"] = c =>
            c.Ring(0, -46, 13, 4, Silver)
                .Oval(0, 6, 42, 42, Red)
                .Box(-20, -42, 40, 11, Ink)
                .Box(-20, 42, 40, 11, Ink)
                .Blob("2,-24! 20,12 0,32 -20,12 -10,-4! -5,4!", Yellow),
        ["硝子の砂時計"] = c =>
            c.Twice(s => s.Box(30, -46, 6, 92, Silver))
                .Blob("-26,-44! 26,-44! 20,-16 4,0! 20,16 26,44! -26,44! -20,16 -4,0! -20,-16", Ice)
                .Blob("-15,-20! 15,-20! 0,-2!", Orange)
                .Blob("0,20! 22,42! -22,42!", Orange)
                .Row(2, 0, 96, lid => lid.Box(-42, -54, 84, 12, Wood)),
        ["逆さ海の真珠"] = c =>
            c.Star(0, -14, 46, Sea, 13, 0.86f).Oval(0, -10, 34, 28, Sky).Oval(0, 32, 50, 17, Sea).Dot(0, 12, 21, White).Dot(-7, 5, 5, Ice),
        ["雪鳴りの小鐘"] = c =>
            Loop(c, Sea)
                .Dot(0, 46, 10, Sea)
                .Blob("-44,42! -30,16 -24,-18 0,-30 24,-18 30,16 44,42!", Silver)
                .Star(0, 10, 20, Sea, 6, 0.35f),
        ["胡蝶の印籠"] = c =>
            Loop(c, Violet)
                .Box(-36, -28, 72, 84, Ink, 16)
                .Box(-36, -12, 72, 4, Gold, 0)
                .Twice(s => s.Blob("1,20! 12,0 28,2 24,20! 20,40 6,38", Pink))
                .Box(-2, 8, 4, 26, Gold),
        ["どんぐりの印"] = c =>
            c.Oval(0, 48, 44, 12, Red).Box(-28, 22, 56, 24, Silver).Box(-11, 6, 22, 20, Wood).At(0, -34, Acorn, scale: 0.75f),
        ["竜の洗濯ばさみ"] = c =>
            c.At(
                0,
                0,
                peg =>
                    peg.Twice(s =>
                            s.Blob("2,-52! 20,-42 14,0! 32,54! 16,56! 2,6!", Jade.With(Pattern.Scales))
                                .Blob("16,-34! 36,-30! 16,-18!", Yellow)
                                .Dot(11, -38, 4, White)
                        )
                        .Ring(0, 2, 15, 4, Silver),
                24
            ),
        ["暁の糸巻き"] = c =>
            c.Cord("24,14 48,20 50,42 60,52", 2, Orange)
                .Box(-28, -38, 56, 76, Orange)
                .Row(4, 0, 17, turn => turn.Cord("-28,-22 28,-30", 3, Red))
                .Row(2, 0, 86, end => end.Box(-40, -50, 80, 14, Gold, 6)),
        ["月蝕の招待状"] = c =>
            c.Box(-54, -38, 108, 76, Gold)
                .Box(-50, -34, 100, 68, Night.With(Pattern.Stars))
                .Blob("-50,-34! 50,-34! 0,10!", Violet)
                .Dot(0, 8, 19, Gold)
                .Dot(5, 5, 15, Wine),
        ["主演の名札"] = c =>
            c.Twice(s => s.Blob("2,20! 22,20! 32,60! 18,52! 8,62!", Red))
                .Star(0, -10, 50, Gold, 16, 0.84f)
                .Dot(0, -10, 35, White)
                .Write("主演", 0, -10, 29, Red),
        ["星の乗車券"] = c =>
            c.At(
                0,
                0,
                ticket =>
                    ticket
                        .Lay(Shape.Ticket(-56, -34, 112, 68, 10), Gold)
                        .Box(-44, -25, 88, 50, Sea.With(Pattern.Stars))
                        .Star(-20, 0, 20, Yellow)
                        .Row(3, 0, 12, line => line.Box(6, -15, 30, 5, White)),
                -16
            ),
        ["茨姫の目ざまし"] = c =>
            Clock(c.Twice(s => s.Dot(28, -36, 17, Gold).Cord("22,36 34,56", 4, Gold)), Pink)
                .Cord("-50,6 -34,40 4,50 40,32", 3, Jade)
                .Flower(-36, 36, 15, Red),
        ["心のぜんまい"] = c =>
            c.Box(26, -34, 22, 7, Gold)
                .Row(2, 0, 18, key => key.Ring(52, -40, 11, 5, Gold))
                .Blob("0,-22! 22,-42 46,-22 34,18 0,52! -34,18 -46,-22 -22,-42", Red)
                .Gear(-4, 4, 21, Gold),
        ["空っぽの額縁"] = c =>
            c.Box(-42, -50, 84, 100, Gold)
                .Box(-30, -38, 60, 76, Brown, 0)
                .Box(-25, -33, 50, 66, Ice, 0)
                .Row(2, 0, 92, row => row.Twice(s => s.Flower(38, -46, 12, Gold))),
        ["幕間の五分間"] = c => Clock(c.Ring(0, -48, 13, 4, Gold), Gold).Twice(s => s.Blob("0,-27! 22,-20 32,4! 24,26! 22,0", Red)),
    };

    /// <summary>
    /// Draws half of a hanging cord on the right and lets Twice close it on the left; both ends lie
    /// on x = 0, so the halves meet at -22 and at -60. With a half-width of 2.5 the cord is 5 wide.
    /// Call it before the body is laid: the bodies hung from it here begin between -26 and -32 and
    /// so hide the lower join. A body that starts below -22 would leave the join showing.
    /// </summary>
    static Cutter Loop(Cutter c, Stock cord) => c.Twice(s => s.Cord("0,-22 12,-44 8,-58 0,-60", 2.5f, cord));

    /// <summary>
    /// The nut goes down first and the cap second, so the cap's edge at y = 6 covers the nut's flat
    /// top at y = 0. The method takes only a Cutter, which lets At use it directly as a part. On
    /// the acorn seal it is scaled by 0.75 and moved up by 34, so its tip ends at 58 * 0.75 - 34 =
    /// 9.5, a little inside the handle that begins at 6.
    /// </summary>
    static Cutter Acorn(Cutter c) =>
        c.Blob("-30,0! 30,0! 26,34 0,58! -26,34", Wood).Blob("-37,6! -28,-18 0,-28 28,-18 37,6!", Brown.With(Pattern.Lattice));

    /// <summary>
    /// Anything already laid on the Cutter ends up behind the clock, which is why bells, feet or a
    /// ring are drawn in the argument, and vines or curtains are chained on afterwards. The face's
    /// radius of 33 inside 42 leaves a rim of 9. Both hands start at the centre 0,4, one 26 long
    /// and one 20, and the gold dot comes last to hide where they meet. Moving the centre means
    /// changing all five sheets.
    /// </summary>
    static Cutter Clock(Cutter c, Stock rim) =>
        c.Dot(0, 4, 42, rim).Dot(0, 4, 33, White).Cord("0,4 0,-22", 2.2f, Ink).Cord("0,4 12,-12", 2.2f, Ink).Dot(0, 4, 4.5f, Gold);
}
