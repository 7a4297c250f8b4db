using Orvane.Model;
using Orvane.Model.Api;

namespace Orvane.Smith;

/// <summary>
/// The equipment that a player would miss: of each type the strongest piece that nobody wears, and all that is stronger than what is worn.
/// The automatic selection leaves it alone, and a confirmation names it.
/// </summary>
static class Reserve
{
    /// <param name="owned">All the player's weapons, armours or accessories.</param>
    public static HashSet<IEquipment> Of(IEnumerable<IEquipment> owned)
    {
        var reserve = new HashSet<IEquipment>();
        foreach (var alike in owned.Where(piece => !piece.IsMaterial).ToLookup(TypeOf))
        {
            var spare = alike.Where(piece => !piece.SoftLock).OrderByDescending(StrengthOf).ToList();
            int worn = alike.Where(piece => piece.SoftLock).Select(StrengthOf).DefaultIfEmpty(int.MaxValue).Max();
            reserve.UnionWith(spare.Take(1));
            reserve.UnionWith(spare.TakeWhile(piece => StrengthOf(piece) > worn));
        }
        return reserve;
    }

    /// <summary>A weapon is held by those who know its type, armour fits everybody, and each accessory has an effect of its own.</summary>
    static int TypeOf(IEquipment piece) =>
        piece switch
        {
            WeaponDetail weapon => weapon.WeaponType,
            ArmorDetail armor => armor.IsMainArmor ? 0 : 1,
            _ => piece.Row.id,
        };

    static int StrengthOf(IEquipment piece) =>
        piece switch
        {
            WeaponDetail weapon => weapon.WeaponPower + (weapon.JutsuPower ?? 0),
            ArmorDetail armor => CombatPower.Of((Model.Master.Armor)piece.Row, armor),
            _ => 0,
        };
}
