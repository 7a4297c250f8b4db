/*
 * Makes a new player for the call and, unless a plain one is wanted, fills it from the master
 * tables. Load creates the player, then Grow hands out table rows as rewards, has Vary spread
 * levels, locks and dates over them, has Dress equip the first party, and counts main quests as
 * cleared. The rich player then gets smithy stock. The order matters: Vary and Dress work on what
 * was given before, and Dress ranks styles by the levels that Vary sets.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Organization;
using Orvane.Server.Players;
using Orvane.Server.Quests;
using Orvane.Server.Smith;

namespace Orvane.Server.Switches;

/// <summary>
/// Players to try things with: a new one; one in the middle of the story; and a rich one who owns everything, at varied levels,
/// with locks and dates, so that every filter and sort key finds something.
/// </summary>
static class Presets
{
    public static void Load(Call call, string name)
    {
        // Read before the new player is made, so that the nickname carries over.
        string nickname = call.HasPlayer ? call.Player.Profile.NickName : "ハル";
        NewPlayer.Create(call, nickname);
        // No login bonuses, however the clock is moved, until "set logins.last_day 0".
        call.Player.Logins.LastDay = call.Player.Logins.LastWindowAt = int.MaxValue;
        switch (name)
        {
            case "new":
                break;
            case "middle":
                Grow(call, part: 2, rank: 30, jewels: 5_000, quests: 0.5f);
                break;
            case "rich":
                Grow(call, part: 1, rank: 120, jewels: 500_000, quests: 1);
                StockSmithy(call);
                break;
            default:
                throw new ArgumentException($"There is no player \"{name}\": new, middle or rich.");
        }
    }

    // Takes each part-th row of every table.
    static void Grow(Call call, int part, int rank, int jewels, float quests)
    {
        var world = call.World;
        // A row's id is the rank here. Last relies on the table being in rising order and gives
        // the highest row when the rank lies beyond its end.
        call.Player.Profile.TotalExp = world.Array<PlayerExpTable>().Last(row => row.id <= rank).exp;
        call.Player.Gear.WeaponBagSize =
            call.Player.Gear.ArmorBagSize =
            call.Player.Gear.SubArmorBagSize =
            call.Player.Gear.AccessoryBagSize =
                950;

        // Paid and free jewels each get the full amount; aurum gets twenty times as much, 100,000
        // for the middle player.
        Give(call, RewardType.GeneralResource, [RewardConstant.PAID_JEWEL_ID, RewardConstant.FREE_JEWEL_ID], jewels);
        Give(call, RewardType.GeneralResource, [RewardConstant.AURUM_ID], jewels * 20);
        Give(call, RewardType.Style, Ids<Style>(), 1);
        Give(call, RewardType.Formation, Ids<Formation>(), 1);
        Give(call, RewardType.Weapon, Ids<Weapon>(), 1);
        Give(call, RewardType.MainArmor, Ids<Armor>(a => a.armor_type.IsMainArmor()), 1);
        Give(call, RewardType.SubArmor, Ids<Armor>(a => a.armor_type.IsSubArmor()), 1);
        Give(call, RewardType.Accessory, Ids<Accessory>(), 1);
        Give(call, RewardType.GeneralPiece, Ids<GeneralPiece>(), 200);
        Give(call, RewardType.StylePiece, Ids<Model.Master.StylePiece>(), 45);
        Give(call, RewardType.SkillMaterial, Ids<SkillMaterial>(), 120);
        Give(call, RewardType.EquipmentMaterial, Ids<EquipmentMaterial>(), 150);
        Give(call, RewardType.EventPoint, Ids<EventPoint>(), 12_000);
        Give(call, RewardType.GachaTicket, Ids<GachaTicket>(), 12);
        Give(call, RewardType.QuestKey, Ids<QuestKey>(), 8);
        Give(call, RewardType.QuestTicket, Ids<QuestTicket>(), 15);
        Give(call, RewardType.ReturnTicket, Ids<ReturnTicket>(), 6);
        Give(call, RewardType.StaminaPotion, Ids<StaminaPotion>(), 20);
        Give(call, RewardType.Food, Ids<Food>(), 30);
        Vary(call);
        Dress(call);

        var main = world.Array<MainQuest>();
        // The cast drops the fraction: half of 7 quests is the first 3. These are taken from the
        // start of the table without gaps, whatever part is.
        foreach (var quest in main.Take((int)(main.Length * quests)))
            QuestProgress.Count(call, quest.id);

        // Rows are counted after the filter, by position and not by id: with part 2, the first,
        // third and fifth fitting rows are taken.
        IEnumerable<int> Ids<T>(Func<T, bool>? which = null)
            where T : MasterModel, new() =>
            world.Array<T>().Where(row => which?.Invoke(row) ?? true).Where((_, i) => i % part == 0).Select(row => row.id);
    }

    // The first party gets the best; the others stay as they were.
    static void Dress(Call call)
    {
        var gear = call.Player.Gear;
        // DistinctBy keeps the first style of each character in this order, so no character is in
        // the party twice and each comes with the rarest, then highest style.
        var best = call
            .Player.Figures.Styles.OrderByDescending(s => call.World.Row<Style>(s.StyleId).rarity)
            .ThenByDescending(s => s.Level)
            .DistinctBy(s => call.World.Row<Style>(s.StyleId).character_id)
            .Take(5)
            .ToList();
        // Both lists are sorted copies, so Take can remove pieces from them while the player still
        // owns them.
        var weapons = gear.Weapons.OrderByDescending(CombatPower.Power).ToList();
        var armors = gear.Armors.OrderByDescending(a => CombatPower.Of(call.World.Row<Armor>(a.ArmorId), a)).ToList();
        var members = best.ConvertAll(style => new PartyMemberRef { Order = best.IndexOf(style), StyleId = style.StyleId });
        call.Player.Parties.Parties[0].Members = members;
        call.Player.Parties.Made = [.. call.Player.Parties.Parties.Select(party => party.PartyNumber)];
        foreach (var member in members)
        {
            int type = call.World.Row<Style>(member.StyleId).weapon_type;
            member.WeaponSlot1 = Take(weapons, w =>
                call.World.Row<Weapon>(w.WeaponId) is { is_material: false } row && row.weapon_type == type
            )?.Id;
            member.ArmorSlot1 = Take(armors, a => !call.World.Row<Armor>(a.ArmorId).is_material && PlayerView.IsMain(call, a))?.Id;
            member.SubArmorSlot1 = Take(armors, a => !call.World.Row<Armor>(a.ArmorId).is_material && !PlayerView.IsMain(call, a))?.Id;
        }
        Worn.Mark(call.Player);

        // Finds the strongest piece left that fits and removes it, so that no two members wear the
        // same one. Without a match it gives null, and the slot stays without a piece.
        static T? Take<T>(List<T> pieces, Predicate<T> fits)
            where T : class
        {
            var piece = pieces.Find(fits);
            if (piece != null)
                pieces.Remove(piece);
            return piece;
        }
    }

    // Every third piece is ready to evolve, and each enhancement material is there by the dozen.
    static void StockSmithy(Call call)
    {
        var gear = call.Player.Gear;
        List<GrowingPiece> pieces =
        [
            .. gear.Weapons.Select(w => new WeaponPiece(call, w.Id)),
            .. gear.Armors.Select(a => new ArmorPiece(call, a.Id)),
        ];
        // The index runs through weapons and armors together and counts materials as well. A
        // material at a third place is skipped, and its neighbour doesn't take its turn.
        foreach (var piece in pieces.Where((piece, i) => i % 3 == 0 && !piece.IsMaterial))
            piece.Grow(Levels.Exp(piece.ExpTable[^1], piece.Rarity), EquipmentGrowth.MAX_LEVEL);

        // Grow has already given the rich player one of each, so 11 more make twelve.
        const int MORE = 11;
        Give(call, RewardType.Weapon, call.World.Array<Weapon>().Where(w => w.is_material).Select(w => w.id), MORE);
        foreach (var armor in call.World.Array<Armor>().Where(a => a.is_material))
            Give(call, armor.armor_type.IsMainArmor() ? RewardType.MainArmor : RewardType.SubArmor, [armor.id], MORE);
    }

    static void Give(Call call, RewardType type, IEnumerable<int> ids, int quantity)
    {
        foreach (int id in ids)
            Rewards.Give(call, new Reward(type, id, quantity));
    }

    /// <summary>
    /// Nothing here is random: the values follow from the counter i, which runs on from the styles
    /// through weapons, armors and accessories without starting again.
    /// </summary>
    static void Vary(Call call)
    {
        const int DAY = 86400;
        int i = 0;
        foreach (var style in call.Player.Figures.Styles)
        {
            // Levels go 1, 8, 15 up to 50, then 7, 14 and so on; 50 styles in a row cover each
            // level from 1 to 50 once. The maximum is the level rounded up to a multiple of 5, at
            // least 30, with one limit break for each 5 above 30: level 36 gives a maximum of 40
            // and 2 limit breaks.
            int level = 1 + i * 7 % 50;
            var master = call.World.Row<Style>(style.StyleId);
            (style.Level, style.MaxLevel, style.LimitBreakCount) = (
                level,
                Math.Max(30, (level + 4) / 5 * 5),
                Math.Max(0, (level - 26) / 5)
            );
            Stats.SetRates(style, StyleRates.At(master, level));
            foreach (var skill in style.SkillStatuses.Take(1 + i % 3))
                Skills.Master(call, style.StyleId, skill.SkillId);
            // Several styles can share a character. Max keeps the experience of the highest level
            // among them, while the date and growth values below are those of the last style.
            var character = call.Player.Character(master.character_id)!;
            character.TotalStyleExp = Math.Max(character.TotalStyleExp, call.World.Row<StyleExpTable>(level).S);
            character.AcquireAt = call.Now - i * DAY;
            character.GrowedHp = 40 + i * 3;
            character.GrowedWanryoku = character.GrowedAi = i % 20;
            i++;
        }
        // Waits until the loop above has mastered skills for all styles, since a character can
        // have several.
        foreach (var character in call.Player.Figures.Characters)
            Skills.Share(call, character);
        // The left side of the tuple raises i first, so the lock and the date use the same number.
        // Dates go back six hours a step: after 40 styles the first weapon has 41, is unlocked and
        // is 10.25 days old.
        foreach (var weapon in call.Player.Gear.Weapons)
            (weapon.Lock, weapon.AcquireAt) = (++i % 9 == 0, call.Now - i * DAY / 4);
        foreach (var armor in call.Player.Gear.Armors)
            (armor.Lock, armor.AcquireAt) = (++i % 9 == 0, call.Now - i * DAY / 4);
        foreach (var accessory in call.Player.Gear.Accessories)
            (accessory.Lock, accessory.AcquireAt) = (++i % 9 == 0, call.Now - i * DAY / 4);
    }
}
