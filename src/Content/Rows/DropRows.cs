using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>What won quests leave behind.</summary>
static class DropRows
{
    /// <summary>
    /// Materials, equipment and what the smith feeds to it. Their rarity is B in the first chapter and A in the others, S on Hard and
    /// SS on VeryHard.
    /// </summary>
    public static List<int> ForArea(Draft draft, int area, int home, Difficulty difficulty)
    {
        var rarity = difficulty == Difficulty.Normal && home < 4 ? Rarity.B : Rarity.B + (int)difficulty;
        return
        [
            Once(draft, area * 10 + (int)difficulty, Materials(home, difficulty, rarity)),
            Once(draft, 7000 + home * 10 + (int)difficulty, Equipment(home, rarity)),
            Once(draft, 7900 + (int)rarity, Feed(rarity)),
        ];
    }

    /// <summary>Two of the six categories, so that three areas in a row have all. An evolution takes its first line a rarity finer.</summary>
    static (RewardType, int, int, int)[] Materials(int home, Difficulty difficulty, Rarity rarity)
    {
        var plain = rarity == Rarity.B ? rarity : rarity - 1;
        // Hard follows the last area on Normal.
        int grade = difficulty switch
        {
            Difficulty.Normal => home / 4,
            Difficulty.Hard => 2 + home / 8,
            _ => 3,
        };
        return
        [
            .. new[] { home % 6 + 1, (home + 3) % 6 + 1 }.SelectMany(category =>
                new[]
                {
                    (RewardType.EquipmentMaterial, ItemRows.MaterialId(category, 1, rarity), 3, 17),
                    (RewardType.EquipmentMaterial, ItemRows.MaterialId(category, 2, plain), 4, 16),
                    (RewardType.EquipmentMaterial, ItemRows.MaterialId(category, 3, plain), 4, 9),
                }
            ),
            (RewardType.SkillMaterial, ItemRows.SkillMaterialId(home % 3, grade), 2, 16),
        ];
    }

    /// <summary>
    /// Five of the ten weapon types, so that a newly drawn style finds its weapon in this area or the one before. In the first chapter they
    /// are common: there people often fight without any.
    /// </summary>
    static (RewardType, int, int, int)[] Equipment(int home, Rarity rarity)
    {
        var (weapon, armor) = rarity == Rarity.B ? (16, 8) : (13, 14);
        return
        [
            .. Enumerable.Range(0, 5).Select(i => (RewardType.Weapon, EquipmentRows.WeaponId(i * 2 + 2 - home % 2, rarity, 0), 1, weapon)),
            (RewardType.MainArmor, EquipmentRows.ArmorId(ArmorType.Zenshinyoroi + home % 4, rarity, 0), 1, armor),
            (RewardType.SubArmor, EquipmentRows.ArmorId(ArmorType.Gusoku - home % 4, rarity, 0), 1, armor),
            (RewardType.Accessory, EquipmentRows.AccessoryId(rarity, home % 8 + 1), 1, 2),
            (RewardType.Accessory, EquipmentRows.AccessoryId(rarity, (home + 4) % 8 + 1), 1, 2),
        ];
    }

    static (RewardType, int, int, int)[] Feed(Rarity rarity)
    {
        int grade = Math.Max((int)rarity, (int)Rarity.A) * 100_000;
        return
        [
            (RewardType.Weapon, 501_000_100 + grade, 2, 40),
            (RewardType.MainArmor, 502_000_100 + grade, 3, 35),
            (RewardType.SubArmor, 503_000_100 + grade, 2, 20),
        ];
    }

    static int Once(Draft draft, int id, (RewardType, int, int, int)[] rewards) =>
        draft.All<DropGroup>().Exists(group => group.id == id) ? id : Add(draft, id, rewards);

    public static int Add(Draft draft, int id, params (RewardType Type, int Id, int Quantity, int Rate)[] rewards)
    {
        draft.Add(new DropGroup { id = id, rewards = [.. rewards.Select(r => Drop(r.Type, r.Id, r.Quantity, r.Rate))] });
        return id;
    }

    static DropGroupBase.Reward Drop(RewardType type, int id, int quantity, int rate) =>
        new()
        {
            type = (int)type,
            id = id,
            quantity = quantity,
            rate = rate,
        };
}
