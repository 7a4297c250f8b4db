using Orvane.Model;
using Orvane.Model.Api;

namespace Orvane.Smith;

/// <summary>
/// The equipment that a player would miss: of each type the strongest pieces, as many as are worn and a spare one, and armour for a whole
/// party. As many are kept for what they can become, since a rare piece of level 1 is weaker than a common one of the last level.
/// The automatic selection leaves them alone, and a confirmation names them.
/// </summary>
static class Reserve
{
    /// <param name="owned">All the player's weapons, armours or accessories.</param>
    public static HashSet<IEquipment> Of(IEnumerable<IEquipment> owned)
    {
        var reserve = new HashSet<IEquipment>();
        foreach (var alike in owned.Where(piece => !piece.IsMaterial).ToLookup(TypeOf))
        {
            int needed = Math.Max(
                alike.Count(piece => piece.SoftLock) + 1,
                alike.First() is ArmorDetail ? Party.PartyConstant.PARTY_MEMBER_COUNT : 0
            );
            var strongest = alike.OrderByDescending(StrengthOf).ThenByDescending(piece => piece.SoftLock).ToList();
            reserve.UnionWith(strongest.Take(needed));
            reserve.UnionWith(strongest.OrderByDescending(StrengthAtLastLevel).Take(needed));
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

    static int StrengthAtLastLevel(IEquipment piece) =>
        StrengthOf(piece is IGrowingEquipment growing ? growing.RaisedTo(EquipmentGrowth.MAX_LEVEL) : piece);

    static int StrengthOf(IEquipment piece) =>
        piece switch
        {
            WeaponDetail weapon => weapon.WeaponPower + (weapon.JutsuPower ?? 0),
            ArmorDetail armor => CombatPower.Of((Model.Master.Armor)piece.Row, armor),
            _ => 0,
        };
}
