/*
 * Holds the pictures for attack attributes, battle types, weapon kinds and abnormal states, and
 * picks one by its master value. Attribute, weapon and spell pictures come from IconSkin by name
 * when the holder is constructed, and a switch then selects among the fields. State pictures are
 * instead loaded by number into a list whose order the lookup depends on. The switches return null
 * for a value they do not know, so callers must cope with a missing picture.
 */
using Orvane.Model.Master;
using static Orvane.UI.IconSkin;

namespace Orvane;

/// <summary>The attributes of attacks.</summary>
public sealed class AttackAttributeIcon : SOSingletonBase<AttackAttributeIcon>
{
    /// <summary>
    /// Of throws for a name that IconSkin does not list, so a misspelt path shows up when this
    /// object is constructed and not when Get is called.
    /// </summary>
    public Sprite? zan = Of("Attribute/Zan"),
        da = Of("Attribute/Da"),
        totsu = Of("Attribute/Totsu"),
        netsu = Of("Attribute/Netsu"),
        rei = Of("Attribute/Rei"),
        rai = Of("Attribute/Rai"),
        you = Of("Attribute/You"),
        inn = Of("Attribute/Inn");

    public Sprite? Get(AttackAttribute attribute) =>
        attribute switch
        {
            AttackAttribute.Zan => zan,
            AttackAttribute.Da => da,
            AttackAttribute.Totsu => totsu,
            AttackAttribute.Netsu => netsu,
            AttackAttribute.Rei => rei,
            AttackAttribute.Rai => rai,
            AttackAttribute.You => you,
            AttackAttribute.Inn => inn,
            _ => null,
        };
}

/// <summary>Weapons and schools of magic, as skills name them.</summary>
public sealed class BattleTypeIcon : SOSingletonBase<BattleTypeIcon>
{
    /// <summary>
    /// Both sizes read the same pieces, but they are separate objects, so one can be given other
    /// pictures without touching the other.
    /// </summary>
    public BattleTypeSprites large = new(),
        small = new();

    public BattleTypeSprites Large => large;
    public BattleTypeSprites Small => small;
}

public sealed class BattleTypeSprites
{
    public Sprite? ken = Of("Weapon/Ken"),
        taiken = Of("Weapon/Taiken"),
        ono = Of("Weapon/Ono"),
        konbou = Of("Weapon/Konbou"),
        taijutsu = Of("Weapon/Taijutsu"),
        juu = Of("Weapon/Juu"),
        shouken = Of("Weapon/Shouken"),
        yari = Of("Weapon/Yari"),
        yumi = Of("Weapon/Yumi"),
        tue = Of("Weapon/Tue"),
        kaJutsu = Of("Spell/Ka"),
        suiJutsu = Of("Spell/Sui"),
        doJutsu = Of("Spell/Do"),
        fuuJutsu = Of("Spell/Fuu"),
        hikariJutsu = Of("Spell/Hikari"),
        yamiJutsu = Of("Spell/Yami");

    /// <summary>
    /// Weapons are 1 to 10, with the same numbers as in WeaponSprites.Get, and spells are 51 to 56.
    /// Values between or beyond give null.
    /// </summary>
    public Sprite? Get(BattleType battleType) =>
        (int)battleType switch
        {
            1 => ken,
            2 => taiken,
            3 => ono,
            4 => konbou,
            5 => taijutsu,
            6 => juu,
            7 => shouken,
            8 => yari,
            9 => yumi,
            10 => tue,
            51 => kaJutsu,
            52 => suiJutsu,
            53 => doJutsu,
            54 => fuuJutsu,
            55 => hikariJutsu,
            56 => yamiJutsu,
            _ => null,
        };
}

/// <summary>The kinds of weapons.</summary>
public sealed class WeaponTypeIcon : SOSingletonBase<WeaponTypeIcon>
{
    public WeaponTypeSprites large = new(),
        small = new();

    public WeaponTypeSprites Large => large;
    public WeaponTypeSprites Small => small;
}

public sealed class WeaponTypeSprites() : WeaponSprites("Weapon");

/// <summary>One picture per kind of weapon.</summary>
public abstract class WeaponSprites(string family)
{
    /// <summary>
    /// The family goes in front of each name, so "Weapon" gives "Weapon/Ken" and "Empty" gives
    /// "Empty/Ken". A new family needs all of these names in IconSkin, or construction throws.
    /// </summary>
    public Sprite? sword = Of(family + "/Ken"),
        largeSword = Of(family + "/Taiken"),
        axe = Of(family + "/Ono"),
        club = Of(family + "/Konbou"),
        grapple = Of(family + "/Taijutsu"),
        gun = Of(family + "/Juu"),
        dagger = Of(family + "/Shouken"),
        spear = Of(family + "/Yari"),
        bow = Of(family + "/Yumi"),
        wand = Of(family + "/Tue");

    public Sprite? Get(int weaponType) =>
        weaponType switch
        {
            1 => sword,
            2 => largeSword,
            3 => axe,
            4 => club,
            5 => grapple,
            6 => gun,
            7 => dagger,
            8 => spear,
            9 => bow,
            10 => wand,
            _ => null,
        };
}

/// <summary>The states that effects bring about, in menus and in battle.</summary>
public sealed class AbnormalStateIcon : SOSingletonBase<AbnormalStateIcon>
{
    /// <summary>
    /// Each of the two builds its own list and so tries all 200 state numbers.
    /// </summary>
    public AbnormalStateSprite common = new(),
        hud = new();

    public AbnormalStateSprite Common => common;
    public AbnormalStateSprite Hud => hud;
}

public sealed class AbnormalStateSprite
{
    /// <summary>The paths of the built-in icons; their names contain the icon number of a master row.</summary>
    public const string FOLDER = "Texture/Icon/State",
        FILE = "tex_state_{0}";

    /// <summary>
    /// An ailment's icon number is its value plus 100, so ailments 31 to 41 have the icons 131 to
    /// 141.
    /// </summary>
    const int FIRST_AILMENT = 31,
        LAST_AILMENT = 41,
        FIRST_NUMBER = 100,
        LAST_NUMBER = 299;

    /// <summary>The ailments in their order, then all other states.</summary>
    public List<Sprite?> stateIconList =
    [
        .. Enumerable.Range(FIRST_AILMENT, LAST_AILMENT - FIRST_AILMENT + 1).Select(ailment => Load(FIRST_NUMBER + ailment)),
        .. Enumerable
            .Range(FIRST_NUMBER, LAST_NUMBER - FIRST_NUMBER + 1)
            .Where(number => number is < FIRST_NUMBER + FIRST_AILMENT or > FIRST_NUMBER + LAST_AILMENT)
            .Select(Load)
            .Where(sprite => sprite != null),
    ];

    /// <summary>
    /// Works by position: 31 is index 0 and 41 is index 10. This holds because the list begins with
    /// the ailments and keeps a null where a picture is missing; filtering those out would shift
    /// the later ones. Meant for values from 31 to 41.
    /// </summary>
    public Sprite? Get(StateDetail stateDetail) => stateIconList[(int)stateDetail - FIRST_AILMENT];

    /// <summary>
    /// Searches the names for the digits of the number and returns the first hit, skipping the null
    /// entries. Expects the full icon number, such as 131 for "tex_state_131".
    /// </summary>
    public Sprite? GetById(int id) => stateIconList.Find(sprite => sprite?.Name.Contains(id.ToString()) == true);

    /// <summary>
    /// Returns null when there is no picture for the number, which the list above relies on to drop
    /// unused numbers.
    /// </summary>
    static Sprite? Load(int number) => new SpriteAtlas(FOLDER).GetSprite(string.Format(FILE, number));
}
