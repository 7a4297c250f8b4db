/*
 * Maps the name of each piece of head, hand and foot wear to a function that draws it with a
 * Cutter and hands the Cutter back. OutfitPictures joins this table with those of the main armours
 * and accessories, looks a row's name up in it and calls the function while its scrap of the
 * shared texture is drawn. Nothing is drawn when the table is built. Within a function the calls
 * run in the order of the chain, so a part named later covers those before it. Hand and Boots hold
 * the shapes that several entries share.
 */
using static Orvane.Content.Pictures.Outfits.Stocks;

namespace Orvane.Content.Pictures.Outfits;

/// <summary>What is worn on head, hands and feet, by the name of a line's first stage.</summary>
static class SubArmors
{
    /// <summary>
    /// A key must equal the name in the data tables character for character: a row whose name is
    /// missing here is left out of the texture without an error. A name repeated within this
    /// initialiser silently replaces the earlier drawing, while one that also stands in MainArmors
    /// or Accessories makes ToDictionary throw in OutfitPictures. The figures are laid out around
    /// 0,0 and reach roughly 65 units to each side, so a new one should keep to that size to match
    /// its neighbours.
    /// </summary>
    public static readonly Dictionary<string, Func<Cutter, Cutter>> All = new()
    {
        ["新聞かぶと"] = c =>
            c.Blob("0,-44! 58,30! -58,30!", Cream.With(Pattern.Script, Iron))
                .Twice(s => s.Blob("2,0! 46,-46! 26,12!", White))
                .Blob("0,-8! 30,22! -30,22!", Cream.With(Pattern.Script, Iron))
                .Box(-58, 20, 116, 15, White, 0)
                .Write("号外", 0, 27, 14, Red),
        ["鍋の兜"] = c =>
            c.Cord("-30,16 -18,48 0,54 18,48 30,16", 2.5f, Red)
                .Twice(s => s.Ring(46, 2, 14, 5, Ink))
                .Cord("8,-30 22,-52", 3, Wood)
                .Oval(26, -56, 11, 8, Silver)
                .Blob("-42,16! -40,-20 -28,-34! 28,-34! 40,-20 42,16!", Copper)
                .Box(-48, 12, 96, 9, Silver),
        ["獅子頭"] = c =>
            c.Star(0, -4, 60, White, 14, 0.78f)
                .Twice(s => s.Oval(46, -10, 13, 19, Ink))
                .Box(-40, -40, 80, 86, Red, 22)
                .Twice(s => s.Dot(19, -12, 12, Gold).Dot(18, -11, 5.5f, Ink).Cord("6,-26 20,-33 34,-26", 4, Ink))
                .Oval(0, 6, 15, 9, Wine)
                .Box(-33, 18, 66, 21, Ink)
                .Row(5, 12.4f, 0, tooth => tooth.Box(-30, 20, 11, 17, Gold, 2)),
        ["錆びた冠"] = c =>
            c.Blob("-34,10! -28,-24 0,-34 28,-24 34,10!", Wine)
                .Blob("-42,38! -54,-28! -24,0! 0,-46! 24,0! 54,-28! 42,38!", Gold)
                .Blob("18,6! 34,0 44,10! 40,30! 22,24", Rust)
                .Blob("-44,2! -32,8 -30,20 -42,22!", Rust)
                .Twice(s => s.Dot(54, -31, 6, Gold))
                .Dot(0, -49, 7, Gold)
                .Box(-45, 30, 90, 13, Copper)
                .Oval(0, 10, 10, 13, Jade),
        ["鍋つかみ"] = c =>
            c.At(
                0,
                0,
                mitt =>
                    mitt.Ring(28, 50, 9, 3, Red)
                        .Blob(
                            "-24,36! -28,14 -48,-8 -40,-20 -24,-10! -20,-44 4,-56 28,-42 30,0 24,36!",
                            Orange.With(Pattern.Lattice, Cream)
                        )
                        .Box(-28, 30, 56, 20, Cream)
                        .Flower(4, -14, 14, Red),
                14
            ),
        ["弓がけの古手"] = c =>
            c.At(
                0,
                0,
                glove =>
                    Hand(glove, Cardboard, fingers: 3)
                        .Cord("-18,0 -34,-14 -38,-30", 9, Brown)
                        .Row(3, 0, 10, band => band.Cord("-25,20 0,25 25,20", 4, Violet))
                        .Cord("22,40 38,44 44,58", 4, Violet),
                14
            ),
        ["からくり小手"] = c =>
            c.At(
                0,
                0,
                glove =>
                    Hand(glove, Silver)
                        .Row(4, 11.5f, 0, joint => joint.Dot(-15, -32, 3.5f, Ink))
                        .Blob("-24,10! 24,10! 31,56! -31,56!", Teal)
                        .Gear(-8, 32, 18, Copper)
                        .Gear(17, 20, 12, Gold)
                        .Dot(2, -8, 8, Sky),
                -12
            ),
        ["指切りの小手"] = c =>
            c.Cord("18,-8 26,-34 28,-54", 7, White)
                .Row(3, 13, 0, finger => finger.Box(-27, -28, 13, 30, White, 6))
                .Box(-28, -12, 54, 34, White, 9)
                .Cord("-28,8 -14,-2 4,0", 7, White)
                .Blob("-24,18! 22,18! 30,58! -32,58!", Wine.With(Pattern.Hemp))
                .Box(-28, 16, 54, 9, Gold)
                .Box(-34, 52, 66, 8, Gold)
                .Cord("16,-36 36,-38 50,-50 56,-36 38,-36 46,-10 58,6", 2.2f, Red),
        ["下駄"] = c =>
            c.Twice(s =>
                s.At(
                    25,
                    0,
                    clog =>
                        clog.Box(-24, -26, 48, 11, Brown)
                            .Box(-24, 22, 48, 11, Brown)
                            .Box(-20, -50, 40, 100, Cardboard, 11)
                            .Twice(strap => strap.Cord("0,-32 12,-12 17,12", 4, Red)),
                    7
                )
            ),
        ["郵便屋の脚絆"] = c =>
            Boots(c, Night, Straw, leg =>
                leg.Row(2, 0, 52, band => band.Box(-19, -42, 38, 7, White)).Dot(0, -12, 13, Red).Write("〒", 0, -12, 17, White)
            ),
        ["波乗りの具足"] = c =>
            Boots(c, Sea.With(Pattern.Waves), Silver, leg => leg.Blob("-18,-34! -12,-54 10,-60 26,-48! 10,-48 8,-38 20,-30!", White))
                .Blob("-62,52! 0,48 62,44! 30,62 -30,62", Orange),
        ["一番列車の靴"] = c =>
            c.Dot(42, -42, 9, White)
                .Dot(26, -54, 12, White)
                .Blob("26,-30! 46,-30! 41,0! 31,0!", Ink)
                .Blob("-46,-44! -6,-44! -4,-6! 40,-6 54,10 54,30! -46,30!", Teal)
                .Box(-52, -50, 52, 10, Gold)
                .Box(-36, -32, 22, 20, Yellow)
                .Box(12, -6, 6, 36, Gold, 0)
                .Blob("44,24! 62,44! 38,44!", Red)
                .Row(3, 29, 0, wheel => wheel.Dot(-32, 36, 14, Gold).Dot(-32, 36, 9, Red))
                .Box(-34, 34, 62, 5, Silver),
    };

    /// <summary>
    /// Lays the thumb and the fingers first and the palm last, so that the palm hides their lower
    /// ends: the fingers run from -56 down to -12, the palm begins at -24. Four fingers in steps of
    /// 11.5 start at -21 and end at 25.5, just within the palm's right edge at 26; with three they
    /// end at 14 and leave that side free. Callers add cuffs and joints to the returned Cutter, on
    /// top of the hand.
    /// </summary>
    static Cutter Hand(Cutter c, Stock skin, int fingers = 4) =>
        c.Cord("-14,-4 -32,-14 -36,-30", 7, skin)
            .Row(fingers, 11.5f, 0, finger => finger.Box(-21, -56, 12, 44, skin, 6))
            .Blob("-22,-24! 26,-24! 22,16! 27,52! -27,52! -21,16!", skin);

    /// <summary>
    /// Draws one leg in its own coordinates, 23 to the side, and has Twice make the pair. The foot
    /// comes first, the shaft covers its top between 26 and 30, and the ornament lies over both.
    /// The ornament runs inside the leg, so its 0,0 is the leg's and it must return the Cutter.
    /// What should span both legs is chained to the result instead, as the orange board from -62 to
    /// 62 is.
    /// </summary>
    static Cutter Boots(Cutter c, Stock shaft, Stock foot, Func<Cutter, Cutter> ornament) =>
        c.Twice(s =>
            s.At(23, 0, leg =>
                ornament(leg.Blob("-14,26! 14,26! 33,40 33,52! -14,52!", foot).Blob("-18,-46! 18,-46! 14,30! -14,30!", shaft))
            )
        );
}
