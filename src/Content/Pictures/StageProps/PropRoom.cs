/*
 * Maps names to props, each a height on the stage together with a way to draw it. Set, Flat and
 * Held choose the flags that Prop turns into pixels per unit, backing card and place before or
 * behind the figures; Animal and Person come in through the static usings. Of turns a piece of the
 * skill effects into the same kind of drawing action by wrapping the paper in a Cutter. Building
 * the table draws nothing: the actions run when Prop measures itself and again when its sheet is
 * painted.
 */
using Orvane.Content.Effects;
using Orvane.Content.Pictures.People;
using Orvane.Content.Pictures.Places;
using static Orvane.Content.Pictures.StageProps.Creatures;
using static Orvane.Content.Pictures.StageProps.DotProps;
using static Orvane.Content.Pictures.StageProps.Furniture;
using static Orvane.Content.Pictures.StageProps.HandProps;

namespace Orvane.Content.Pictures.StageProps;

/// <summary>Every prop by the name that screenplays use.</summary>
static class PropRoom
{
    /// <summary>
    /// Keys are case-sensitive, and reading an unknown one by index throws. These are index
    /// assignments, so a name entered twice raises no error and the later entry silently wins.
    /// Lambdas stand where a drawing needs more than the paper, such as a word or a colour, which
    /// lets one drawing serve several names. A "with" copies the prop and changes only the flags it
    /// names: "bubble" stays in front while losing its card, and "kitten" at 0.6 also gains pixels,
    /// because Prop computes their number from the flags on each read.
    /// </summary>
    public static readonly Dictionary<string, Prop> All = new()
    {
        // Scenery and furniture
        ["drape"] = Flat(9, Drape),
        ["rip"] = Flat(7, Rip),
        ["spot"] = Flat(9, Spot),
        ["crack"] = Flat(1.8f, Crack),
        ["streak"] = Flat(1.2f, paper => Streak(paper, Hue.Sea)),
        ["whitestreak"] = Flat(1.2f, paper => Streak(paper, Hue.Cream)),
        ["seat"] = Set(1.4f, Seat),
        ["throne"] = Set(2.4f, Throne),
        ["door"] = Set(2.7f, Door),
        ["mirror"] = Set(2.8f, Mirror),
        ["stump"] = Set(0.9f, Stump),
        ["bench"] = Set(1, Bench),
        ["roof"] = Set(1.9f, Roof),
        ["house"] = Set(1.8f, House),
        ["gate"] = Set(4.4f, Gate),
        ["laundry"] = Set(1.9f, Laundry),
        ["boat"] = Set(2.4f, Boat),
        ["tower"] = Set(4.2f, PageTower),
        ["scales"] = Set(1.8f, Scales),
        ["stove"] = Set(2, Stove),
        ["machine"] = Set(1.9f, Machine),
        ["onions"] = Set(1.4f, Onions),
        ["tulips"] = Set(1, Tulips),
        ["train"] = Set(2.8f, StarRailway.Engine),
        ["stall"] = Set(2.8f, SideStages.Stall),
        ["rock"] = Held(1.5f, Of(Pieces.Rock, Ink.Earth)),
        ["trunk"] = Held(1.7f, SideStages.Trunk),
        ["tub"] = Held(0.8f, Tub),
        ["bath"] = Set(2.2f, Bath),
        ["bell"] = Set(1.7f, Of(Pieces.Bell, Ink.Gold)),
        ["clock"] = Set(2.4f, Clock),
        ["cushion"] = Set(0.55f, Of(Pieces.Cushion, Ink.Crimson)),
        ["stone"] = Set(0.9f, Stone),
        // The sky
        ["sun"] = Set(2.4f, Of(Pieces.Sun, Ink.Gold)),
        ["blacksun"] = Set(2.4f, BlackSun),
        ["moon"] = Set(1.1f, Of(Pieces.Moon, Ink.Gold)),
        ["night"] = Set(3, NightCloud),
        ["star"] = Held(0.6f, Of(Pieces.Starlet, Ink.Gold)),
        ["wish"] = Held(0.5f, Of(Pieces.Starlet, Ink.Ice)),
        ["flake"] = Held(0.9f, Of(Pieces.Flake, Ink.Ice)),
        ["bubble"] = Held(1.3f, Bubble) with { IsBare = true },
        // Things in hand
        ["page"] = Held(0.7f, Of(Pieces.Page, Ink.Cream)),
        ["shears"] = Held(0.5f, Of(Pieces.Shears, Ink.Gold)),
        ["thread"] = Held(0.6f, RedThread),
        ["needle"] = Held(0.16f, Of(Pieces.Needle, Ink.Steel)),
        ["lantern"] = Held(0.9f, Of(Pieces.Lantern, Ink.Fire)),
        ["whitelantern"] = Held(1, Of(Pieces.Lantern, Ink.Cream)),
        ["flower"] = Held(0.6f, Of(Pieces.Blossom, Ink.Rose)),
        ["rose"] = Held(0.5f, GlassRose),
        ["fish"] = Held(0.45f, Of(Pieces.Fish, Ink.Fire)),
        ["ice"] = Held(0.9f, IceLetter),
        ["glove"] = Held(0.9f, Of(Pieces.Palm, Ink.Rose)),
        ["stain"] = Held(0.3f, Of(Pieces.Blot, Ink.Water)),
        ["key"] = Held(0.6f, WindingKey),
        ["card"] = Held(0.6f, paper => Card(paper, "")),
        ["lovecard"] = Held(0.6f, paper => Card(paper, "すき")),
        ["villain"] = Held(0.6f, paper => Card(paper, "悪役")),
        ["wanted"] = Held(0.6f, paper => Card(paper, "急募")),
        ["holiday"] = Held(0.6f, paper => Card(paper, "休暇")),
        ["ticket"] = Held(0.35f, paper => Card(paper, "切符")),
        ["contract"] = Held(0.8f, Contract),
        ["postcard"] = Held(0.55f, Postcard),
        ["kite"] = Held(1.5f, Kite),
        ["boot"] = Held(0.8f, Boot),
        ["shoes"] = Held(0.35f, Shoes),
        ["rope"] = Held(7, Rope),
        ["wheel"] = Held(0.7f, Wheel),
        ["coin"] = Held(0.35f, Coin),
        ["udon"] = Held(0.6f, Udon),
        ["tea"] = Held(0.4f, Tea),
        ["pan"] = Held(0.5f, Pan),
        ["acorn"] = Held(0.4f, Acorn),
        ["canteen"] = Held(0.7f, Canteen),
        ["wateringcan"] = Held(0.7f, WateringCan),
        ["bottle"] = Held(0.7f, Bottle),
        ["bulb"] = Held(1.3f, Bulb),
        ["parasol"] = Held(1.3f, Parasol),
        // Animals, and people without a part
        ["kitten"] = Animal(0.6f, paper => Cat(paper, Hue.Apricot)) with { IsInFront = true },
        ["sleepingkitten"] = Animal(0.6f, paper => Cat(paper, Hue.Apricot, isAsleep: true)) with { IsInFront = true },
        ["stray"] = Animal(0.7f, paper => Cat(paper, Hue.Plum)) with { IsInFront = true },
        ["squirrel"] = Animal(0.9f, Squirrel) with { IsInFront = true },
        ["duck"] = Held(0.45f, Duck),
        ["butterfly"] = Held(0.55f, Butterfly),
        ["dragon"] = Animal(2.2f, paper => Dragon(paper, Hue.Jade)),
        ["bluedragon"] = Animal(2.2f, paper => Dragon(paper, Hue.Sea)),
        ["dirtydragon"] = Animal(2.2f, paper => Dragon(paper, Hue.Of("#857C8C"))),
        ["sunsetdragon"] = Animal(2.2f, paper => Dragon(paper, Hue.Of("#F0703C"))),
        ["child"] = Person(1.4f, Extras.Child) with { IsInFront = true },
        ["woman"] = Person(1.9f, Extras.Woman),
        ["grandmother"] = Person(1.8f, Extras.Grandmother),
        ["man"] = Person(1.9f, Extras.Man),
    };

    /// <summary>
    /// Leaves the flags unset: behind the figures, on a backing card, at 110 pixels per unit. A
    /// height of 1.8 therefore comes to about 198 pixels, plus a margin of 15 on every side for the
    /// card and its shadow (4.5 * 0.03 * 110 = 14.85, rounded up).
    /// </summary>
    static Prop Set(float height, Action<Paper> draw) => new(height, draw);

    /// <summary>
    /// Skips the backing card and also changes how the drawing is measured: any pixel with an alpha
    /// above 8 counts, instead of above 110, so soft and faint edges are kept within the sheet. It
    /// stays behind the figures at 110 pixels per unit.
    /// </summary>
    static Prop Flat(float height, Action<Paper> draw) => new(height, draw) { IsBare = true };

    /// <summary>
    /// Being in front raises the pixels to at least 260 for the whole height. The needle at 0.16
    /// gets 260 / 0.16 = 1625 per unit, where 110 would leave it under 18 pixels high. Above a
    /// height of about 2.36 the usual 110 is the larger number again, as for the rope at 7.
    /// </summary>
    static Prop Held(float height, Action<Paper> draw) => new(height, draw) { IsInFront = true };

    /// <summary>A piece of the skill effects.</summary>
    static Action<Paper> Of(Piece piece, Ink ink) => paper => piece.Draw(new Cutter(paper, ink, page: 0, rim: 3));
}
