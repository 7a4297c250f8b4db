/*
 * Keeps the catalogue of UI pieces as static fields: their initializers call Card or Icon, which
 * build a SkinPiece from a name, a size, insets, a bleed and a description and pass it to Known,
 * which records it in one shared list. Templates reach a piece through its field and call Make on
 * it, while All hands out the whole list together with IconSkin's pieces. The list fills from top
 * to bottom while the class initialises, and nothing here changes it afterwards. A new piece
 * therefore needs only a field declared through Card or Icon.
 */
namespace Orvane.UI;

/// <summary>The sprites of the UI. The content generator draws exactly this list.</summary>
public static class Skin
{
    /// <summary>
    /// Has to stay above the pieces. Static fields are initialised in the order they are written,
    /// and each Card or Icon call below already adds to this list; placed under the first of them,
    /// it would still be null at that moment, and the whole class would fail with a
    /// TypeInitializationException. For the same reason, moving pieces to another file of a partial
    /// class would leave the order undefined. Digits keeps to the rule as well: its collection
    /// expression runs the Select at once, so the ten figures are added during initialisation and
    /// not when somebody first enumerates them.
    /// </summary>
    static readonly List<SkinPiece> all = [];

    /// <summary>
    /// Builds a new collection on every read: first the pieces of this class in the order of their
    /// declaration, then those of IconSkin. The caller gets a snapshot apart from the private list,
    /// so hold it in a variable when looping by index instead of reading the property again for
    /// each step. IconSkin.All is read only when this property is, not while the fields here are
    /// initialised, so using a single piece such as Skin.Panel does not go through this line. A
    /// piece made with the SkinPiece constructor alone, without Known, is missing from the part
    /// that comes from this class.
    /// </summary>
    public static IReadOnlyList<SkinPiece> All => [.. all, .. IconSkin.All];

    // Cards. A foot is the card's thickness, seen at its lower edge; it belongs to the height.
    public static readonly SkinPiece Dialog = Card(
            "Dialog",
            160,
            170,
            new(44, 54, 44, 44),
            16,
            "cream card, corners cut inwards, gold foil rim of 7, plum foot of 10"
        ),
        Panel = Card("Panel", 96, 96, new(28, 28, 28, 28), 10, "plain cream card with cut corners, for a part of a screen"),
        Inset = Card(
            "Inset",
            72,
            72,
            new(22, 22, 22, 22),
            4,
            "apricot card with cut corners, a little darker than Dialog: figures stand on it"
        ),
        DarkPanel = Card(
            "DarkPanel",
            96,
            96,
            new(28, 28, 28, 28),
            10,
            "plum card with cut corners and a thin gold rim: light text stands on it"
        ),
        GoldPanel = Card(
            "GoldPanel",
            96,
            96,
            new(24, 24, 24, 24),
            10,
            "gold rim of 5 with cut corners around a cream card: what matters most"
        ),
        Bubble = Card("Bubble", 64, 60, new(24, 24, 24, 24), 8, "cream card with round corners for speech"),
        BubbleTail = Card("BubbleTail", 30, 24, default, 4, "the tip of a speech card, pointing down, its upper edge open"),
        Band = Card("Band", 64, 48, new(28, 0, 28, 0), 0, "plum band, half transparent, fading out to the left and right"),
        Row = Card("Row", 96, 84, new(24, 30, 24, 24), 6, "list row: cream card with small cut corners, apricot foot of 5"),
        RowPressed = Card("RowPressed", 96, 84, new(24, 26, 24, 28), 6, "the same, lying 4 lower on a foot of 1, a little darker"),
        RowChosen = Card("RowChosen", 96, 84, new(24, 30, 24, 24), 6, "the same with a gold rim of 4"),
        Divider = Card("Divider", 96, 4, new(32, 0, 32, 0), 0, "thin apricot line that fades at its ends"),
        HempPattern = Card(
            "HempPattern",
            78,
            90,
            default,
            0,
            "one repeating tile of the hemp leaf pattern in gold lines, very faint, transparent ground"
        ),
        Veil = Card(
            "Veil",
            96,
            96,
            new(40, 40, 40, 40),
            0,
            "lies on a pattern: cream like Dialog's card at the edges, clear in the middle"
        ),
        WavePattern = Card(
            "WavePattern",
            52,
            52,
            default,
            0,
            "one repeating tile of the wave pattern, white lines, very faint, transparent ground"
        );

    // Lights: white, tinted where they are used.
    public static readonly SkinPiece Glow = Card("Glow", 192, 192, default, 0, "soft round light, fading out towards its edge"),
        Rays = Card("Rays", 320, 320, default, 0, "sixteen rays around the middle, fading out"),
        Twinkle = Card("Twinkle", 48, 48, default, 0, "star of four thin points");

    // Ribbons.
    public static readonly SkinPiece TitleRibbon = Card(
            "TitleRibbon",
            552,
            92,
            new(92, 0, 92, 0),
            12,
            "crimson ribbon with waves and gold edges, height 78; its folded ends hang 46 to each side and 14 lower"
        ),
        HeadRibbon = Card(
            "HeadRibbon",
            160,
            44,
            new(36, 0, 36, 0),
            6,
            "small teal ribbon for the heading of a section, ends cut like a swallow's tail"
        ),
        Tag = Card("Tag", 48, 36, new(14, 12, 14, 12), 4, "white tag with round corners of 6, tinted by the theme");

    // Buttons: face of the card above, foot of 8 below; pressed, the face lies 5 lower on a foot of 3.
    public static readonly SkinPiece MainButton = Card(
            "MainButton",
            264,
            86,
            new(32, 36, 32, 28),
            10,
            "crimson card with cut corners and a gold rim of 5, dark crimson foot"
        ),
        MainButtonPressed = Card("MainButtonPressed", 264, 86, new(32, 31, 32, 33), 10, "MainButton pressed, a little darker"),
        PlainButton = Card(
            "PlainButton",
            264,
            86,
            new(32, 36, 32, 28),
            10,
            "cream card with cut corners and a dashed seam of 2 at 8 from the edge, brown foot"
        ),
        PlainButtonPressed = Card("PlainButtonPressed", 264, 86, new(32, 31, 32, 33), 10, "PlainButton pressed, a little darker"),
        DangerButton = Card(
            "DangerButton",
            264,
            86,
            new(32, 36, 32, 28),
            10,
            "plum card with cut corners and a crimson rim of 4, black plum foot: deletes, gives up"
        ),
        DangerButtonPressed = Card("DangerButtonPressed", 264, 86, new(32, 31, 32, 33), 10, "DangerButton pressed, a little darker"),
        DisabledButton = Card(
            "DisabledButton",
            264,
            86,
            new(32, 31, 32, 33),
            10,
            "faded apricot card without rim, lying low on a foot of 3: can't be pressed now"
        ),
        RoundButton = Card("RoundButton", 78, 78, default, 10, "round cream card with a gold rim of 5; an icon stands on it"),
        RoundButtonPressed = Card("RoundButtonPressed", 78, 78, default, 10, "RoundButton pressed: darker, its shadow closer"),
        SmallButton = Card(
            "SmallButton",
            56,
            56,
            new(18, 22, 18, 18),
            8,
            "small crimson card with round corners of 10 and a foot of 5, for plus, minus, arrows"
        ),
        SmallButtonPressed = Card("SmallButtonPressed", 56, 56, new(18, 19, 18, 21), 8, "SmallButton pressed, 3 lower"),
        CloseButton = Card("CloseButton", 64, 64, default, 8, "round crimson card with a gold rim and a cream cross"),
        CloseButtonPressed = Card("CloseButtonPressed", 64, 64, default, 8, "CloseButton pressed");

    // Controls.
    public static readonly SkinPiece Tab = Card(
            "Tab",
            96,
            60,
            new(24, 8, 24, 24),
            6,
            "tab that is off: plum card, upper corners cut, lower edge straight"
        ),
        TabOn = Card(
            "TabOn",
            96,
            66,
            new(24, 8, 24, 24),
            6,
            "tab that is on: cream card with gold rim at the top and sides, lower edge open"
        ),
        GaugeSlot = Card("GaugeSlot", 48, 24, new(14, 11, 14, 11), 4, "slot with round ends: plum hole, cream rim of 3"),
        GaugeFill = Card("GaugeFill", 36, 18, new(9, 8, 9, 8), 0, "white strip with round ends, lit above, tinted by the theme"),
        ToggleBox = Card("ToggleBox", 48, 48, default, 4, "square slot with round corners in cream card, empty"),
        ToggleMark = Card("ToggleMark", 48, 48, default, 4, "crimson check mark of paper, larger than its box"),
        SliderKnob = Card("SliderKnob", 48, 48, default, 6, "round crimson card with gold rim"),
        ScrollTrack = Card("ScrollTrack", 12, 36, new(0, 8, 0, 8), 0, "narrow apricot slot with round ends"),
        ScrollKnob = Card("ScrollKnob", 12, 36, new(0, 8, 0, 8), 2, "narrow gold card with round ends"),
        Field = Card("Field", 72, 60, new(20, 20, 20, 20), 4, "text field: white paper lying lower than the card around it"),
        Badge = Card("Badge", 32, 32, new(15, 15, 15, 15), 4, "round crimson card for a number or a mark"),
        Cursor = Card("Cursor", 64, 64, new(22, 22, 22, 22), 8, "glowing gold frame around what is chosen, inside transparent");

    // Thumbnails: the picture shows through the hole, 5 from the edge.
    public static readonly SkinPiece ThumbnailA = Card(
            "ThumbnailA",
            128,
            128,
            new(24, 24, 24, 24),
            8,
            "copper frame of 7 with round corners of 16, hole transparent"
        ),
        ThumbnailS = Card("ThumbnailS", 128, 128, new(24, 24, 24, 24), 8, "the same in silver foil"),
        ThumbnailSS = Card("ThumbnailSS", 128, 128, new(24, 24, 24, 24), 8, "the same in gold foil"),
        ThumbnailB = Card("ThumbnailB", 128, 128, new(24, 24, 24, 24), 8, "the same in green card"),
        ThumbnailC = Card("ThumbnailC", 128, 128, new(24, 24, 24, 24), 8, "the same in brown card"),
        GroundSS = Card("GroundSS", 118, 118, default, 0, "behind things in a thumbnail: gold rays on warm cream, corners of 10"),
        GroundS = Card("GroundS", 118, 118, default, 0, "the same: silver blue with waves"),
        GroundA = Card("GroundA", 118, 118, default, 0, "the same: apricot with hemp leaves"),
        GroundB = Card("GroundB", 118, 118, default, 0, "the same: pale green card"),
        GroundC = Card("GroundC", 118, 118, default, 0, "the same: pale brown card"),
        WideGroundSS = Card("WideGroundSS", 220, 70, default, 0, "GroundSS for the wide thumbnails of lists"),
        WideGroundS = Card("WideGroundS", 220, 70, default, 0, "GroundS for them"),
        WideGroundA = Card("WideGroundA", 220, 70, default, 0, "GroundA for them"),
        WideGroundB = Card("WideGroundB", 220, 70, default, 0, "GroundB for them"),
        WideGroundC = Card("WideGroundC", 220, 70, default, 0, "GroundC for them"),
        ThumbnailEmpty = Card("ThumbnailEmpty", 128, 128, new(24, 24, 24, 24), 4, "empty place: hollow in apricot card"),
        ThumbnailFoot = Card("ThumbnailFoot", 64, 28, new(12, 12, 12, 12), 0, "plum strip, slightly transparent, for the level"),
        RarityA = Card("RarityA", 44, 40, default, 0, "letter A, bold serif, copper foil with plum outline"),
        RarityS = Card("RarityS", 44, 40, default, 0, "letter S in silver foil"),
        RaritySS = Card("RaritySS", 64, 40, default, 0, "letters SS in gold foil");

    /// <summary>White digits with a plum outline, for numbers composed of sprites.</summary>
    public static readonly SkinPiece[] Digits =
    [
        .. Enumerable
            .Range(0, 10)
            .Select(digit => Card($"Digit/{digit}", 26, 38, default, 0, $"figure {digit}, bold serif, white with plum outline")),
    ];

    /// <summary>Round platforms below dot figures.</summary>
    public static readonly SkinPiece StandSS = Card(
            "StandSS",
            120,
            44,
            default,
            6,
            "round platform seen from above, gold rim, crimson cloth"
        ),
        StandS = Card("StandS", 120, 44, default, 6, "the same, silver rim, blue cloth"),
        StandA = Card("StandA", 120, 44, default, 6, "the same, copper rim, green cloth"),
        StandB = Card("StandB", 120, 44, default, 6, "the same, green card"),
        StandC = Card("StandC", 120, 44, default, 6, "the same, brown card"),
        StandPlain = Card("StandPlain", 120, 44, default, 6, "the same, cream card");

    // Bars at the edges of the screen.
    public static readonly SkinPiece Header = Card(
            "Header",
            720,
            104,
            default,
            8,
            "crimson theatre pelmet with waves, scalloped lower edge with gold seam; it reaches 8 beyond the screen at three sides"
        ),
        HeaderSlot = Card("HeaderSlot", 72, 46, new(18, 16, 18, 16), 6, "cream ticket for a number in the header"),
        RankSeal = Card("RankSeal", 78, 78, default, 8, "round night blue seal with gold rim for the player's rank"),
        Footer = Card("Footer", 720, 114, default, 8, "plum board with waves and a gold upper edge"),
        FooterTab = Card(
            "FooterTab",
            110,
            104,
            default,
            6,
            "plum card with cut upper corners: a place in the footer; it reaches below the screen"
        ),
        FooterTabPressed = Card("FooterTabPressed", 110, 104, default, 6, "the same, lit"),
        FooterTabOn = Card("FooterTabOn", 118, 136, default, 6, "cream card with gold rim, taller: the place where the player is");

    // Icons: paper, 48 x 48, readable on cream and on plum; their own colours.
    public static readonly SkinPiece Jewel = Icon("Jewel", "pink jewel"),
        Aurum = Icon("Aurum", "gold coin with a star, the game's money"),
        Stamina = Icon("Stamina", "green bolt"),
        Medal = Icon("Medal", "silver medal on a ribbon"),
        Ticket = Icon("Ticket", "paper ticket with a star"),
        Home = Icon("Home", "house, crimson"),
        Quest = Icon("Quest", "flag on a pole"),
        People = Icon("People", "two people"),
        Guild = Icon("Guild", "striped tent with a pennant"),
        Summon = Icon("Summon", "paper lantern with a star"),
        Shop = Icon("Shop", "shopping bag"),
        Menu = Icon("Menu", "three strips"),
        Gift = Icon("Gift", "present with a bow"),
        Mission = Icon("Mission", "scroll with lines"),
        Mail = Icon("Mail", "teal letter"),
        Notice = Icon("Notice", "little bell"),
        Equipment = Icon("Equipment", "sword and shield"),
        Formation = Icon("Formation", "five dots on a green card, as a party stands"),
        Bag = Icon("Bag", "backpack"),
        Smith = Icon("Smith", "hammer on an anvil"),
        Compose = Icon("Compose", "two small stones, an arrow and a larger one"),
        Dojo = Icon("Dojo", "dojo gate"),
        Technique = Icon("Technique", "closed teal book with a gold spark"),
        Story = Icon("Story", "open book"),
        Arena = Icon("Arena", "two crossed swords"),
        Gamepad = Icon("Gamepad", "game controller"),
        Settings = Icon("Settings", "cog wheel"),
        Help = Icon("Help", "question mark on a round card"),
        Information = Icon("Information", "letter i on a round card"),
        Sort = Icon("Sort", "two arrows, up and down"),
        Filter = Icon("Filter", "funnel"),
        Lock = Icon("Lock", "padlock, closed"),
        Star = Icon("Star", "gold star"),
        StarEmpty = Icon("StarEmpty", "the star's hollow in card"),
        Clock = Icon("Clock", "clock face"),
        Sound = Icon("Sound", "loudspeaker"),
        Skip = Icon("Skip", "two arrow heads to the right"),
        Auto = Icon("Auto", "round arrow"),
        Check = Icon("Check", "green check mark"),
        Trash = Icon("Trash", "paper basket"),
        Warning = Icon("Warning", "gold triangle with an exclamation mark"),
        ChangeArrow = Icon("ChangeArrow", "orange arrow to the right: from an old value to the new one"),
        // White, tinted by the theme.
        Plus = Icon("Plus", "white plus"),
        Minus = Icon("Minus", "white minus"),
        Cross = Icon("Cross", "white cross"),
        ArrowLeft = Icon("ArrowLeft", "white arrow head to the left"),
        ArrowRight = Icon("ArrowRight", "white arrow head to the right"),
        ArrowUp = Icon("ArrowUp", "white arrow head upwards"),
        ArrowDown = Icon("ArrowDown", "white arrow head downwards"),
        BackArrow = Icon("BackArrow", "white arrow that turns back");

    /// <summary>
    /// The second and fourth insets follow the foot. MainButton has 36 and 28, as its foot is 8;
    /// pressed, the face lies 5 lower, so 5 moves from one to the other: 31 and 33. Both add up to
    /// 64 of the height 86, so swapping the sprites changes neither size nor stretch. SmallButton
    /// shifts by 3 (22 and 18 to 19 and 21), Row by 4. Change such pairs together, and keep the
    /// shift equal to the depth by which ButtonLook lowers the content, 5 by default. Width and
    /// height leave out the bleed, which PlainPaper adds as an offset around the card.
    /// </summary>
    static SkinPiece Card(string name, int width, int height, Edges edge, int bleed, string shows) =>
        Known(new("Ui/" + name, width, height, edge, bleed, shows));

    /// <summary>
    /// Icons share one size, 48 x 48, without insets and with a bleed of 2, so only name and
    /// description differ; Images.Icon then sizes them for their place, 38 by default. The folder
    /// in the path does more than sort: Jewel becomes Ui/Icon/Jewel, and PlainPaper finds "Icon" in
    /// it, which gives a gold sheet with a full face instead of a frame with a hole. Its table is
    /// searched from the top, so an icon whose name contains an earlier entry, such as Tag or
    /// Badge, would take that entry's colour instead.
    /// </summary>
    static SkinPiece Icon(string name, string shows) => Known(new("Ui/Icon/" + name, 48, 48, default, 2, shows));

    /// <summary>
    /// Both helpers end here, so that building a piece and listing it can't drift apart. It returns
    /// the very instance it was given, which lets a field initializer create, register and assign
    /// in one expression; the field and the entry in the list are one object. It is meant for
    /// initializers: a call from a method that runs repeatedly would lengthen the list each time,
    /// and later reads of All would differ from earlier ones.
    /// </summary>
    static SkinPiece Known(SkinPiece piece)
    {
        // Position in the list is the order of declaration: Dialog comes first, and the digits 0
        // to 9 stand in a row between RaritySS and StandSS. Paths are not compared here, so give
        // each piece a name of its own; two cards of one name would both be listed under the same
        // path. Card and Icon don't collide over a shared name, as the icon's path has its own
        // folder.
        all.Add(piece);
        // The argument comes back unchanged, so what Card or Icon returns is already in the list
        // when its field is assigned.
        return piece;
    }
}
