/*
 * Builds the answers that describe a player, from the stored state and the master tables, without
 * changing either. Rank, master levels and equipment counts are not stored but worked out at each
 * call. Other code relies on the same figures: Rewards takes its stamina limits from Rank and its
 * free slots from EquipmentBag, so a change here also changes what a player can receive.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>The player as the client is told of it.</summary>
static class PlayerView
{
    /// <summary>
    /// Total experience is what is kept; the level table turns it into a rank, so a changed table
    /// changes ranks without touching saves.
    /// </summary>
    public static int Rank(Call call) => Levels.OfPlayer(call.Player.Profile.TotalExp, call.World.Array<PlayerExpTable>());

    public static PlayerStatus Status(Call call)
    {
        // Stamina goes out as stored, together with the time of its last update; no recovery is
        // added here.
        var profile = call.Player.Profile;
        int rank = Rank(call);
        return new PlayerStatus
        {
            Rank = rank,
            TotalExp = profile.TotalExp,
            Free = profile.FreeJewels,
            Paid = profile.PaidJewels,
            Aurum = profile.Aurum,
            Stamina = profile.Stamina,
            MaxStamina = Stamina.MaximumAtRank(rank),
            StaminaUpdatedAt = profile.StaminaUpdatedAt,
        };
    }

    public static PlayerDetailResult Detail(Call call)
    {
        var profile = call.Player.Profile;
        return new PlayerDetailResult
        {
            Detail = new PlayerDetail
            {
                PlayerId = profile.PlayerId,
                NickName = profile.NickName,
                Comment = profile.Comment,
                FavoriteStyleId = profile.FavoriteStyleId,
                Rank = Rank(call),
                TotalExp = profile.TotalExp,
            },
            TotalCombatPower = PartyPower.OfLatest(call),
            MasterLevel = MasterLevels(call),
            MasterLevelExp = profile.MasterLevelExp,
        };
    }

    public static EquipmentBag EquipmentBag(Call call)
    {
        // Main and sub armor lie in one list but have separate room. Only main pieces are counted,
        // and the rest are sub armor: of 12 pieces with 7 main, 5 are sub.
        var gear = call.Player.Gear;
        int main = gear.Armors.Count(armor => IsMain(call, armor));
        return new EquipmentBag
        {
            WeaponBagSize = gear.WeaponBagSize,
            ArmorBagSize = gear.ArmorBagSize,
            SubArmorBagSize = gear.SubArmorBagSize,
            AccessoryBagSize = gear.AccessoryBagSize,
            WeaponCount = gear.Weapons.Count,
            ArmorCount = main,
            SubArmorCount = gear.Armors.Count - main,
            AccessoryCount = gear.Accessories.Count,
        };
    }

    /// <summary>
    /// The kind of armor is known only from its master row, not from the owned piece.
    /// </summary>
    public static bool IsMain(Call call, ArmorDetail armor) => call.World.Row<Armor>(armor.ArmorId).armor_type.IsMainArmor();

    static MasterLevel MasterLevels(Call call)
    {
        var exp = call.Player.Profile.MasterLevelExp;
        // One experience table serves all weapon kinds.
        int At(int value) => Levels.OfMaster(value, call.World.Array<MasterLevelExpTable>());
        return new MasterLevel
        {
            Ken = At(exp.Ken),
            Taiken = At(exp.Taiken),
            Ono = At(exp.Ono),
            Konbou = At(exp.Konbou),
            Taijutsu = At(exp.Taijutsu),
            Juu = At(exp.Juu),
            Shouken = At(exp.Shouken),
            Yari = At(exp.Yari),
            Yumi = At(exp.Yumi),
            Tue = At(exp.Tue),
        };
    }
}
