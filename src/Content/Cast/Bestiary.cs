/*
 * Defines the enemies as data, one Beast for each kind, and holds them all in a single table. The
 * constructor takes what every kind has to state, while the init properties carry defaults that
 * only some entries override. Top and Shadow are worked out when they are read: Top falls back to
 * Height, and Shadow sorts Height into three sizes. Bestiary builds the array once, when its
 * static fields are initialised, and consumers pick their entries out of it by Id or by walking
 * through it. Species is an array, so record equality compares it by reference, and two entries
 * with equal contents still count as different.
 */
using Orvane.Model.Master;

namespace Orvane.Content.Cast;

/// <summary>One kind of enemy: everything that its picture, rows and numbers are made from.</summary>
/// <param name="Id">Also the id of its picture.</param>
/// <param name="Height">Of the drawn figure, in pixels.</param>
/// <param name="Look">What the painter draws.</param>
/// <param name="Weak">The attribute that hurts it most.</param>
/// <param name="Strong">The attribute that hurts it least.</param>
public sealed record Beast(int Id, string Name, Classes Class, Species[] Species, int Height, ResistAttribute Weak, ResistAttribute Strong, string Look)
{
    /// <summary>
    /// Stated separately from Species, and nothing here derives one from the other. The three
    /// cut-out players with Species.Male therefore also set Gender.Male by hand, and a new entry of
    /// that sort has to do both. The fourth cut-out, 120004, has Species.Other and keeps this
    /// default, as do the beasts, spirits and machines. Changing the default would silently change
    /// every entry that does not set the property.
    /// </summary>
    public Gender Gender { get; init; } = Gender.Other;

    /// <summary>Drawn from a sprite-animation project: it fills the stage.</summary>
    public bool IsAnimated { get; init; }

    /// <summary>Of somebody who was cut out of paper: the character after whom.</summary>
    public int DotId { get; init; }

    /// <summary>How high it is drawn, where its picture is higher: names, ribbons and the pointer stand above that.</summary>
    public int Top
    {
        // Zero, the value of the field when an entry sets nothing, means "same as Height", and a
        // negative number is treated alike. Entry 101003 sets no Top and so returns its Height of
        // 300, while 103002 is 190 high but returns 164, because its legs or outline leave the
        // figure itself lower than the picture. The fallback is taken at each read, not stored: a
        // copy made with another Height follows the new one if Top was never set, but keeps an
        // explicit Top as it was. No upper limit is applied, so a Top above Height would be
        // returned unchanged.
        get => field > 0 ? field : Height;
        init;
    }

    /// <summary>How many percent the two attributes do more and less.</summary>
    public int Contrast { get; init; } = 40;

    /// <summary>Added to its speed, so that techniques miss it. Spells and overdrives never do.</summary>
    public int Slipperiness { get; init; }

    /// <summary>How many times the HP of others in its place it has.</summary>
    public float Endurance { get; init; } = 1;

    /// <summary>
    /// Tested from the largest size down, since a figure of 300 also passes the test for 210 and
    /// would end up Medium if the order were turned round. Both limits are inclusive: 102003 with
    /// exactly 210 gets Medium, 101003 with exactly 300 gets Large, and 102002 with 200 stays
    /// Small. Height decides here, not Top, so lowering the Top of an entry to move its name leaves
    /// the shadow alone. Changing a Height across 210 or 300, on the other hand, changes the shadow
    /// as well.
    /// </summary>
    public ShadowType Shadow => Height >= 300 ? ShadowType.Large : Height >= 210 ? ShadowType.Medium : ShadowType.Small;
}

/// <summary>The enemies: paper that was thrown away, and stories that lost their endings.</summary>
public static class Bestiary
{
    /// <summary>
    /// Ids are unique but not in ascending order: 107003 comes after 109002, and 110005 before
    /// 110001, so a search by Id must not assume sorting. Each entry names at least one species and
    /// two different attributes for Weak and Strong; keep them different, because one attribute
    /// cannot be both raised and lowered by Contrast. The cut-out players leave Look empty and set
    /// DotId instead, so code that reads Look has to expect an empty text. The readonly keyword
    /// protects only the reference: elements can still be replaced, and that would be seen by all
    /// who share the array.
    /// </summary>
    public static readonly Beast[] Beasts =
    [
        // the theatre's waste paper
        new(101001, "くしゃ", Classes.Other, [Species.Float], 160, ResistAttribute.Netsu, ResistAttribute.Da,
            "A crumpled ball of manuscript paper on two little feet, one eye peeping from a fold, ink scribbles on it."),
        new(101002, "紙ふぶきん", Classes.Spirit, [Species.Float, Species.WindSpirit], 180, ResistAttribute.Rai, ResistAttribute.Totsu,
            "A swarm of coloured confetti in the shape of a laughing imp, always falling apart and coming together."),
        new(101003, "大道具喰い", Classes.Beast, [Species.Beast], 300, ResistAttribute.Totsu, ResistAttribute.Zan,
            "A hulking boar made of stage flats, painted trees and doors, nails for bristles, a torn backdrop as mane."),
        // the windmill town
        new(102001, "やぶれ凧", Classes.WingedHuman, [Species.Bird, Species.Float], 190, ResistAttribute.Totsu, ResistAttribute.Da,
            "A torn kite with a furious face, string for a tail, one broken bamboo rib."),
        new(102002, "稽古かかし", Classes.Other, [Species.Plant], 200, ResistAttribute.Zan, ResistAttribute.Inn,
            "A straw practice dummy in an old stage costume, patched and patient, a target painted on its chest."),
        new(102003, "からっ風小僧", Classes.Spirit, [Species.WindSpirit], 210, ResistAttribute.Zan, ResistAttribute.Totsu,
            "A boy of dry wind in a straw cape, cheeks puffed, leaves and scraps whirling where his legs should be."),
        new(102004, "けんか凧", Classes.WingedHuman, [Species.Bird, Species.Float], 190, ResistAttribute.Totsu, ResistAttribute.Da,
            "A crimson kite with a golden hem, made to cut others out of the sky: a stitch through its middle brings it down.") { Contrast = 60 },
        // the tailors' street at dawn
        new(103001, "はさみ蟹", Classes.Aquatic, [Species.Aquatic, Species.Insect], 180, ResistAttribute.Rai, ResistAttribute.Zan,
            "A crab with tailor's shears for claws and a pin cushion on its back."),
        new(103002, "ほつれ蜘蛛", Classes.Insect, [Species.Insect], 190, ResistAttribute.Netsu, ResistAttribute.Totsu,
            "A spider of tangled red thread with buttons for eyes, eight needles for legs.") { Top = 164 },
        new(103003, "夜の切れはし", Classes.Yoma, [Species.Youma, Species.Float], 260, ResistAttribute.You, ResistAttribute.Inn,
            "A ragged piece of the night sky that folded itself into a wolf, stars shining through the holes."),
        new(103004, "夜なべ蜘蛛", Classes.Insect, [Species.Insect], 190, ResistAttribute.Netsu, ResistAttribute.Inn,
            "A spider of midnight-blue thread with golden strands: it mends the night while others tear it.") { Top = 164 },
        // the shrine of a thousand lanterns
        new(104001, "目玉提灯", Classes.Undead, [Species.Undead, Species.FireSpirit], 170, ResistAttribute.Rei, ResistAttribute.Netsu,
            "A paper lantern torn open like a mouth, one big eye, a tongue of flame."),
        new(104002, "からかさ跳ね", Classes.Other, [Species.Undead], 200, ResistAttribute.Netsu, ResistAttribute.Rei,
            "A one-legged oiled-paper umbrella, hopping, with a wooden sandal and a wink."),
        new(104003, "骨おどり", Classes.Skeleton, [Species.Bone, Species.Undead], 230, ResistAttribute.Da, ResistAttribute.Totsu,
            "A skeleton of white card in a summer festival coat, dancing with a fan in each hand."),
        // the sea above the town
        new(105001, "そらくらげ", Classes.Aquatic, [Species.Aquatic, Species.Float], 190, ResistAttribute.Rai, ResistAttribute.Rei,
            "A jellyfish of wax paper drifting upside down, rain falling out of its umbrella upwards."),
        new(105002, "はりふぐ和尚", Classes.Fish, [Species.Fish], 180, ResistAttribute.Zan, ResistAttribute.Totsu,
            "A blown-up puffer fish with prayer beads and closed eyes, spines of folded paper."),
        new(105003, "逆さ蛸の船長", Classes.Aquatic, [Species.Aquatic], 320, ResistAttribute.Netsu, ResistAttribute.Rei,
            "A huge octopus hanging from above with a captain's hat, holding eight unpaid bills and an anchor."),
        // the court in the forest
        new(106001, "豆だぬき", Classes.Beast, [Species.Beast], 170, ResistAttribute.Totsu, ResistAttribute.Inn,
            "A small raccoon dog with a leaf on its head and a false moustache, drumming on its belly."),
        new(106002, "はんこ鴉", Classes.WingedHuman, [Species.Bird], 190, ResistAttribute.Rai, ResistAttribute.Zan,
            "A crow in a clerk's sleeve guards, its beak a red seal stamp, stamped papers in its claws."),
        new(106003, "根まわし大樹", Classes.Plant, [Species.Plant, Species.Giant], 340, ResistAttribute.Netsu, ResistAttribute.Da,
            "An old tree with a politician's smile, whispering roots that shake hands with one another."),
        // the desert of glass
        new(107001, "硝子さそり", Classes.Insect, [Species.Insect], 190, ResistAttribute.Da, ResistAttribute.Netsu,
            "A scorpion of coloured glass panes in lead frames, light shining through it on the ground.") { Top = 170 },
        new(107002, "砂時計の大トカゲ", Classes.ReptilesAmphibian, [Species.Reptiles, Species.Giant], 310, ResistAttribute.Rei, ResistAttribute.Netsu,
            "A lizard as long as a caravan with an hourglass for a belly; when the sand has run through, it turns itself over."),
        // the tower of ringing snow
        new(108001, "雪だるま大番頭", Classes.Spirit, [Species.Aquatic, Species.Giant], 310, ResistAttribute.Netsu, ResistAttribute.Rei,
            "A snowman three storeys high as an inn's clerk: apron, abacus, a carrot nose and a very polite bow.") { Endurance = 1.4f },
        new(108002, "つらら蝙蝠", Classes.Beast, [Species.Bird, Species.Beast], 170, ResistAttribute.You, ResistAttribute.Rei,
            "A bat of folded ice-blue paper, icicles for fangs and wing tips.") { Top = 152 },
        // the railway and the alley of machines
        new(109001, "ねじまき鼠", Classes.Machine, [Species.Machine], 160, ResistAttribute.Rai, ResistAttribute.Zan,
            "A tin and cardboard mouse with a big key in its back, sparks at its nose, one wheel missing."),
        new(109002, "蒸気入道", Classes.Machine, [Species.Machine, Species.Giant], 320, ResistAttribute.Rei, ResistAttribute.Netsu,
            "A bald giant of boiler plates and steam, a station clock for a face, pistons for arms."),
        // relatives who went with the tour
        new(107003, "硝子の豆だぬき", Classes.Beast, [Species.Beast], 170, ResistAttribute.Da, ResistAttribute.Netsu,
            "The small raccoon dog of turquoise glass, its leaf a violet pane: it fell asleep in the desert on the night that melted."),
        new(108003, "雪のはんこ鴉", Classes.WingedHuman, [Species.Bird], 190, ResistAttribute.Netsu, ResistAttribute.Rei,
            "A white crow with ice-blue feathers that postmarks the letters of the tower; only its stamp is still red."),
        new(109003, "信号提灯", Classes.Machine, [Species.Machine, Species.FireSpirit], 170, ResistAttribute.Rei, ResistAttribute.Rai,
            "A railway lantern with one eye: its paper is signal green, and its tongue says stop."),
        new(110005, "錆こうもり", Classes.Beast, [Species.Bird, Species.Beast], 170, ResistAttribute.Rai, ResistAttribute.Zan,
            "A bat folded from the rust that falls off the castle, with splinters of gilt for fangs.") { Top = 152 },
        new(111001, "紙の月", Classes.Other, [Species.Float], 160, ResistAttribute.You, ResistAttribute.Inn,
            "A moon of the opera's choir, crumpled from golden score paper, one eye on the conductor."),
        // those who fill the stage
        new(110001, "錆びた騎士王", Classes.Undead, [Species.Undead, Species.Giant], 400, ResistAttribute.Rai, ResistAttribute.Zan,
            "An empty suit of royal armour, three men high, rust flaking like autumn leaves, a crown hovering above no head.") { IsAnimated = true },
        new(110002, "千灯をのむ鯰", Classes.Fish, [Species.Fish, Species.Youma], 400, ResistAttribute.Rai, ResistAttribute.Rei,
            "A catfish as long as the stage that swallowed a festival: lanterns glow through its paper belly, whiskers like ropes.") { IsAnimated = true, Top = 354, Slipperiness = 240 },
        new(110003, "夜をたべる月", Classes.Yoma, [Species.Youma, Species.Float], 400, ResistAttribute.You, ResistAttribute.Inn,
            "A black moon with a velvet mouth full of stars, a ring of fire around it, two gloved hands on strings.") { IsAnimated = true },
        new(110004, "ハクシ", Classes.Other, [Species.Giant], 420, ResistAttribute.Inn, ResistAttribute.You,
            "The play that was never written: a towering figure of white blank pages, no face, a pair of golden scissors, cut-out endings of other plays fluttering as a cloak.") { IsAnimated = true, Top = 372 },
        // players cut out of their own plays
        new(120001, "切り抜きの双刃", Classes.Human, [Species.Human, Species.Male], 160, ResistAttribute.Netsu, ResistAttribute.Totsu,
            "") { DotId = 210500, Gender = Gender.Male },
        new(120002, "切り抜きの王子", Classes.Human, [Species.Human, Species.Male], 160, ResistAttribute.Inn, ResistAttribute.Zan,
            "") { DotId = 310100, Gender = Gender.Male },
        new(120003, "切り抜きの歌い手", Classes.Human, [Species.Human, Species.Male], 160, ResistAttribute.You, ResistAttribute.Inn,
            "") { DotId = 220100, Gender = Gender.Male },
        new(120004, "切り抜きの黒子", Classes.Human, [Species.Human, Species.Other], 160, ResistAttribute.You, ResistAttribute.Rai,
            "") { DotId = 710400 },
    ];
}
