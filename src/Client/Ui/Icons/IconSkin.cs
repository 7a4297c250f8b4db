/*
 * Lists the built-in icons by family and name, each with a short text of what it shows, and turns
 * every entry into a SkinPiece. The table is built once, when the class is first used. Of then
 * hands out the sprite for a name such as "Weapon/Ken", and All offers the pieces as a whole. The
 * icon holders call Of from their field initializers, so a name has to be listed here before a
 * holder can use it.
 */
namespace Orvane.UI;

/// <summary>The icons of attributes, weapon types, states and the like. The content generator draws exactly this list.</summary>
public static class IconSkin
{
    /// <summary>
    /// The first string is the key and also the end of the picture's path; the second describes the
    /// drawing. Keys must be unique: ToDictionary throws on a repeated one, and since this runs in
    /// the static initializer, the whole class would then be unusable. Renaming a key also means
    /// changing the holders that ask for it, because Of throws for a name that is missing.
    /// </summary>
    static readonly Dictionary<string, SkinPiece> pieces = new (string, string)[]
    {
        ("Attribute/Zan", "attribute slash: a blade's cut, crimson"),
        ("Attribute/Da", "attribute strike: a fist, ochre"),
        ("Attribute/Totsu", "attribute thrust: a spearhead, green"),
        ("Attribute/Netsu", "attribute heat: a flame, orange"),
        ("Attribute/Rei", "attribute cold: a snow crystal, light blue"),
        ("Attribute/Rai", "attribute lightning: a bolt, yellow"),
        ("Attribute/You", "attribute light: a sun, gold"),
        ("Attribute/Inn", "attribute shadow: a moon, violet"),
        ("Weapon/Ken", "sword"),
        ("Weapon/Taiken", "two-handed sword"),
        ("Weapon/Ono", "axe"),
        ("Weapon/Konbou", "club"),
        ("Weapon/Taijutsu", "bandaged fist"),
        ("Weapon/Juu", "pistol"),
        ("Weapon/Shouken", "dagger"),
        ("Weapon/Yari", "spear"),
        ("Weapon/Yumi", "bow"),
        ("Weapon/Tue", "staff"),
        ("Spell/Ka", "fire spell: a flame in a ring"),
        ("Spell/Sui", "water spell: a drop in a ring"),
        ("Spell/Do", "earth spell: a rock in a ring"),
        ("Spell/Fuu", "wind spell: a gust in a ring"),
        ("Spell/Hikari", "light spell: a star in a ring"),
        ("Spell/Yami", "dark spell: an eye in a ring"),
        ("Armor/Zenshinyoroi", "full plate armour"),
        ("Armor/Juuyoroi", "heavy armour"),
        ("Armor/Keiyoroi", "light armour"),
        ("Armor/Robu", "robe"),
        ("Armor/Kabuto", "helmet"),
        ("Armor/Kote", "gauntlet"),
        ("Armor/Gusoku", "greaves"),
        ("Armor/Fuku", "coat"),
        ("Armor/Soushokuhin", "necklace"),
        ("Armor/MainMaterialA", "ingot for armour, copper"),
        ("Armor/MainMaterialS", "ingot for armour, silver"),
        ("Armor/MainMaterialSS", "ingot for armour, gold"),
        ("Armor/SubMaterialA", "rivets for armour, copper"),
        ("Armor/SubMaterialS", "rivets for armour, silver"),
        ("Armor/SubMaterialSS", "rivets for armour, gold"),
        ("Empty/Ken", "outline of a sword: no weapon"),
        ("Empty/Taiken", "outline of a two-handed sword"),
        ("Empty/Ono", "outline of an axe"),
        ("Empty/Konbou", "outline of a club"),
        ("Empty/Taijutsu", "outline of a fist"),
        ("Empty/Juu", "outline of a pistol"),
        ("Empty/Shouken", "outline of a dagger"),
        ("Empty/Yari", "outline of a spear"),
        ("Empty/Yumi", "outline of a bow"),
        ("Empty/Tue", "outline of a staff"),
        ("Empty/MainArmor", "outline of an armour"),
        ("Empty/SubArmor", "outline of a helmet"),
        ("Empty/Accessory", "outline of a necklace"),
        ("Rarity/SS", "letters SS in gold foil"),
        ("Rarity/S", "letter S in silver foil"),
        ("Rarity/A", "letter A in copper foil"),
        ("Rarity/B", "letter B in green card"),
        ("Rarity/C", "letter C in brown card"),
        ("Role/Attacker", "role: crossed swords"),
        ("Role/Defender", "role: a shield"),
        ("Role/Jammer", "role: a broken chain"),
        ("Role/Supporter", "role: a wing"),
        ("Evolution/1", "crimson seal with +1"),
        ("Evolution/2", "crimson seal with +2"),
        ("Evolution/3", "crimson seal with +3"),
        ("Evolution/4", "crimson seal with +4"),
        ("Sale/Badge1", "crimson badge with the word SALE"),
        ("Sale/Badge2", "gold badge with the word SALE"),
        ("Sale/Ribbon1", "crimson ribbon with the word SALE"),
        ("Sale/Ribbon2", "gold ribbon with the word SALE"),
        ("Promotion/High", "two green arrow heads upwards"),
        ("Promotion/Middle", "one ochre arrow head upwards"),
        ("Promotion/Low", "a short grey line"),
    }.ToDictionary(icon => icon.Item1, icon => Piece(icon.Item1, icon.Item2));

    /// <summary>Equipment icons and their placeholders fill whole thumbnails.</summary>
    static SkinPiece Piece(string name, string shows)
    {
        // The family is read from the start of the name, so a new equipment family must be added
        // to this test to get the larger size. "Armor/Kote" and "Empty/Kote" would be 64, while
        // "Rarity/S" is 48.
        int size = name.StartsWith("Armor/") || name.StartsWith("Empty/") ? 64 : 48;
        // The size also serves as the mark of the equipment families: 64 passes 0 and 48 passes 2.
        // If 64 is changed above, the comparison here has to change with it. "Armor/Kote" becomes
        // "Ui/Icon/Armor/Kote" with 64, 64 and 0; "Rarity/S" becomes "Ui/Icon/Rarity/S" with 48,
        // 48 and 2.
        return new("Ui/Icon/" + name, size, size, default, size == 64 ? 0 : 2, shows);
    }

    /// <summary>
    /// A read-only view of the table's pieces without their keys; to fetch a single picture by
    /// name, use Of.
    /// </summary>
    public static IReadOnlyCollection<SkinPiece> All => pieces.Values;

    /// <summary>The picture of an icon, by family and name.</summary>
    public static Sprite Of(string name) => pieces[name].Sprite;
}
