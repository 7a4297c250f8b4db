/*
 * Writes the stats of an equipment reward as lines of text. Of builds a temporary model from the
 * master row, and Added and Resisted read their values from it. Both go through List, which drops
 * zeros, and Lines then drops whatever came out empty.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.UI;

using Accessory = Model.Accessory;
using Armor = Model.Armor;
using Weapon = Model.Weapon;

/// <summary>What a new piece of equipment brings, in words: for dialogs that describe any reward.</summary>
static class EquipmentText
{
    /// <summary>
    /// The "is var" parts always match and only give the new model a name. A missing row, a weapon
    /// or armor that is a material, and any other type fall through to an empty string.
    /// </summary>
    public static string Of(RewardType type, int id) =>
        type switch
        {
            RewardType.Weapon
                when WeaponContainer.Get(id) is { is_material: false } row && new Weapon(row, new WeaponDetail(row)) is var weapon => Lines(
                $"{row.weapon_type_name}　威力 {weapon.WeaponPower}",
                Added(weapon)
            ),
            RewardType.MainArmor
            or RewardType.SubArmor
                when ArmorContainer.Get(id) is { is_material: false } row
                    && new Armor(row, ArmorDetail.DefaultLevelArmor(row)) is var armor => Lines(
                row.armor_type.ToDisplayName(),
                Added(armor),
                Resisted(armor)
            ),
            RewardType.Accessory when AccessoryContainer.Get(id) is { } row && new Accessory(row, new AccessoryRef(row)) is var accessory =>
                Lines(row.armor_type.ToDisplayName(), Added(accessory), Resisted(accessory)),
            _ => "",
        };

    static string Lines(params string[] lines) => string.Join('\n', lines.Where(line => line.Length > 0));

    /// <summary>
    /// MAX is left out as it is no status to show. The order follows the numeric values of the
    /// enum.
    /// </summary>
    static string Added(IStatusEffect piece) =>
        List(
            Enum.GetValues<Status>().Where(status => status != Status.MAX).Select(status => (status.ToDisplayName(), piece.GetAdd(status)))
        );

    static string Resisted(IAttributeResistance piece) =>
        List(Enum.GetValues<ResistAttribute>().Select(attribute => (attribute.ToDisplayName() + "耐性", piece.GetResist(attribute))));

    /// <summary>
    /// The format writes the sign out: 12 becomes +12 and -3 stays -3.
    /// </summary>
    static string List(IEnumerable<(string Name, int Value)> values) =>
        string.Join("　", values.Where(one => one.Value != 0).Select(one => $"{one.Name}{one.Value:+0;-0}"));
}
