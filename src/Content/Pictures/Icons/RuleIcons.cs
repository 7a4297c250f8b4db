/*
 * Holds the drawings of the icons that have a name, in one dictionary keyed by resource path,
 * which IconPictures looks up for each skin. Small builders such as Attribute, Weapon and Empty
 * each return a pair of a partial path and a drawing action; All collects the pairs, adds those
 * derived from arms and from the armory, and puts "Ui/Icon/" before each path. The table is filled
 * once, when the class is initialised, but the actions paint only when a sheet calls them. Two
 * pairs with the same path would make ToDictionary throw, and the class could then not be used at
 * all.
 */
using Orvane.Content.Pictures.Interface;
using Orvane.Model.Master;
using SkiaSharp;
using static Orvane.Content.Pictures.Shape;

namespace Orvane.Content.Pictures.Icons;

/// <summary>The icons that the interface asks for by name.</summary>
static class RuleIcons
{
    /// <summary>
    /// Must stay above All: static fields are initialised in the order of the text, and All reads
    /// this array at once. Each entry makes two icons, so "Ken" gives "Weapon/Ken" and "Empty/Ken";
    /// a name must therefore not repeat one passed to Empty directly, such as "MainArmor".
    /// </summary>
    static readonly (string Name, BattleType Type)[] arms =
    [
        ("Ken", BattleType.Ken),
        ("Taiken", BattleType.Taiken),
        ("Ono", BattleType.Ono),
        ("Konbou", BattleType.Konbou),
        ("Taijutsu", BattleType.Taijutsu),
        ("Juu", BattleType.Juu),
        ("Shouken", BattleType.Shouken),
        ("Yari", BattleType.Yari),
        ("Yumi", BattleType.Yumi),
        ("Tue", BattleType.Tue),
    ];

    /// <summary>By resource path.</summary>
    public static readonly Dictionary<string, Action<Paper, float, float>> All = new (string, Action<Paper, float, float>)[]
    {
        Attribute("Zan", ElementSymbols.Slash, Colors.Slash),
        Attribute("Da", WeaponSymbols.Fist, Colors.Strike),
        Attribute("Totsu", ElementSymbols.Thrust, Colors.Thrust),
        Attribute("Netsu", ElementSymbols.Flame, Colors.Heat),
        Attribute("Rei", ElementSymbols.Crystal, Colors.Cold),
        Attribute("Rai", ElementSymbols.Bolt, Colors.Lightning),
        Attribute("You", ElementSymbols.Sun, Colors.Light),
        Attribute("Inn", ElementSymbols.Moon, Colors.Shadow),
        Spell("Ka", BattleType.KaJutsu),
        Spell("Sui", BattleType.SuiJutsu),
        Spell("Do", BattleType.DoJutsu),
        Spell("Fuu", BattleType.FuuJutsu),
        Spell("Hikari", BattleType.HikariJutsu),
        Spell("Yami", BattleType.YamiJutsu),
        Empty("MainArmor", WeaponSymbols.Armor),
        Empty("SubArmor", WeaponSymbols.Helmet),
        Empty("Accessory", WeaponSymbols.Necklace),
        Letters("SS", Stock.Gold),
        Letters("S", Stock.Silver),
        Letters("A", Stock.Copper),
        Letters("B", Hue.Of("#6FB07A")),
        Letters("C", Hue.Of("#B08A68")),
        Role("Attacker", WeaponSymbols.CrossedSwords, Colors.Slash),
        Role("Defender", WeaponSymbols.Shield, Colors.Water),
        Role("Jammer", FateSymbols.Chain, Colors.Ailment),
        Role("Supporter", FateSymbols.Wing, Colors.Help),
        ("Sale/Badge1", (paper, width, height) => SaleBadge(paper, width, height, Ink.Crimson, Ink.Cream)),
        ("Sale/Badge2", (paper, width, height) => SaleBadge(paper, width, height, Stock.Gold, Ink.CrimsonDark)),
        ("Sale/Ribbon1", (paper, width, height) => SaleRibbon(paper, width, height, Ink.Crimson, Ink.Cream)),
        ("Sale/Ribbon2", (paper, width, height) => SaleRibbon(paper, width, height, Stock.Gold, Ink.CrimsonDark)),
        Stage(1),
        Stage(2),
        Stage(3),
        Stage(4),
        (
            "Promotion/High",
            Signs.OnBacking(paper =>
            {
                // The two heads are 16 apart and each arm is 12 high, which leaves a stripe of 4
                // between them. Together they span -21 to 18, with the same middle, -1.5, as the
                // single head of "Promotion/Middle", which spans -13 to 10.
                Head(paper, 10, Hue.Of("#3FA35B"));
                Head(paper, -6, Hue.Of("#5CC46C"));
            })
        ),
        ("Promotion/Middle", Signs.OnBacking(paper => Head(paper, 2, Hue.Of("#E0963A")))),
        ("Promotion/Low", Signs.OnBacking(paper => paper.Lay(Box(-13, -3.5f, 26, 7, 3.5f), Hue.Of("#9C8FA8"), 1.2f, 1))),
    }
        .Concat(arms.Select(arm => Weapon(arm.Name, arm.Type)))
        .Concat(arms.Select(arm => Empty(arm.Name, () => Meanings.Of(arm.Type))))
        .Concat(Things.Armory.All.Select(armor => ("Armor/" + armor.Key, Shown(armor.Value))))
        .ToDictionary(icon => "Ui/Icon/" + icon.Item1, icon => icon.Item2);

    /// <summary>
    /// Takes the symbol as a function, so the path is built when the icon is painted and not while
    /// the table is being filled.
    /// </summary>
    static (string, Action<Paper, float, float>) Attribute(string name, Func<SKPath> symbol, SKColor color) =>
        ("Attribute/" + name, IconPictures.Centred(paper => Seals.Attribute(paper, symbol(), color)));

    /// <summary>
    /// The weapons share one colour, so only the symbol tells them apart; Spell colours its ring by
    /// type instead.
    /// </summary>
    static (string, Action<Paper, float, float>) Weapon(string name, BattleType type) =>
        ("Weapon/" + name, IconPictures.Centred(paper => Seals.Ring(paper, Meanings.Of(type), Colors.Arms)));

    static (string, Action<Paper, float, float>) Spell(string name, BattleType type) =>
        ("Spell/" + name, IconPictures.Centred(paper => Seals.Ring(paper, Meanings.Of(type), Colors.Of(type))));

    static (string, Action<Paper, float, float>) Role(string name, Func<SKPath> symbol, SKColor color) =>
        ("Role/" + name, IconPictures.Centred(paper => Seals.Ring(paper, symbol(), color)));

    /// <summary>The thing's shape pressed into the card on which it is missing.</summary>
    static (string, Action<Paper, float, float>) Empty(string name, Func<SKPath> symbol) => ("Empty/" + name, (paper, width, height) =>
        {
            // Dividing by 56 rather than by 50 as in Centred makes the drawing smaller: a symbol
            // 40 across becomes 37.6 units, about two thirds of the width.
            using (paper.At(width / 2, height / 2, width / 56))
                Controls.Hollow(paper, symbol().Scaled(0.94f, 0.94f), Ink.Apricot.Fall(0.5f), 2.2f);
        });

    static Action<Paper, float, float> Shown(Action<Paper> thing) => (paper, width, _) => Things.Showcase.Show(paper.Canvas, thing, width);

    /// <summary>
    /// Takes a Stock, so metals and plain colours from Hue.Of can be passed alike.
    /// </summary>
    static (string, Action<Paper, float, float>) Letters(string text, Stock stock) =>
        ("Rarity/" + text, (paper, width, height) => Thumbnails.Letters(paper, text, width, height * 0.9f, stock));

    /// <summary>
    /// Draws an arrowhead that points up, 34 wide; y shifts it from its own span of -15 to 8.
    /// </summary>
    static void Head(Paper paper, float y, SKColor color) =>
        paper.Lay(Blob("0,-15! 17,2! 11,8! 0,-3! -11,8! -17,2!").Moved(0, y), color, 1.4f, 1.2f);

    static void SaleBadge(Paper paper, float width, float height, Stock stock, SKColor ink)
    {
        // No scale is taken from the width here, unlike in Centred, so the star keeps its radius
        // of 23.5 and needs a piece at least 47 wide. SaleRibbon and Stage work the same way.
        using (paper.At(width / 2, height / 2))
        {
            paper.Lay(Star(0, 0, 23.5f, 14, 0.86f), stock, 1.4f, 1.2f);
            Word(paper, "SALE", ink, 15.5f, -10);
        }
    }

    static void SaleRibbon(Paper paper, float width, float height, Stock stock, SKColor ink)
    {
        using (paper.At(width / 2, height / 2))
        {
            // The right edge is notched from 24 in to 18, while the left edge is straight.
            paper.Lay(Corners(-24, -11, 24, -11, 18, 0, 24, 11, -24, 11), stock, 1.4f, 1.2f);
            // Because of the notch the word has the space from -24 to 18, whose middle is -3, so
            // it is set a little left of the centre.
            using (paper.At(-2, 0))
                Word(paper, "SALE", ink, 15, 0);
        }
    }

    /// <summary>
    /// The number goes into both the path and the text: Stage(3) gives "Evolution/3" and prints
    /// "+3".
    /// </summary>
    static (string, Action<Paper, float, float>) Stage(int stage) => ($"Evolution/{stage}", (paper, width, height) =>
        {
            using (paper.At(width / 2, height / 2))
            {
                paper.Lay(Oval(0, 0, 22, 22), Stock.Gold, 1.4f, 1.2f);
                paper.Lay(Oval(0, 0, 18.5f, 18.5f), Ink.Crimson, 0, 1);
                Word(paper, "+" + stage, Ink.Cream, 24, 0);
            }
        });

    static void Word(Paper paper, string text, SKColor ink, float size, float turn)
    {
        using var word = Lettering.Outline(text, 0, 0, size, isSerif: false);
        // The outline is first moved so that the middle of its bounds lies on the origin, and only
        // then turned. The other way round, the centring would use the bounds of the tilted word.
        using var placed = word.Moved(-word.Bounds.MidX, -word.Bounds.MidY).Turned(turn);
        paper.Flat(placed, ink);
    }
}
