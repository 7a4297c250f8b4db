using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>What won quests leave behind.</summary>
static class DropRows
{
    /// <summary>Materials of an area's own kind and the ones for awakening, finer with the difficulty.</summary>
    public static List<int> ForArea(Draft draft, int area, int home, Difficulty difficulty)
    {
        int id = area * 10 + (int)difficulty,
            finest = Math.Min(home / 4 + (int)difficulty, 4);
        if (!draft.All<DropGroup>().Exists(group => group.id == id))
        {
            int category = home % 6 + 1;
            var fine = (Rarity)(finest + 1);
            var plain = (Rarity)Math.Max(finest, 2);
            draft.Add(
                new DropGroup
                {
                    id = id,
                    rewards =
                    [
                        Drop(RewardType.EquipmentMaterial, ItemRows.MaterialId(category, home % 3 + 1, plain), 2, 38),
                        Drop(RewardType.EquipmentMaterial, ItemRows.MaterialId(category % 6 + 1, (home + 1) % 3 + 1, plain), 1, 26),
                        Drop(RewardType.EquipmentMaterial, ItemRows.MaterialId(category, (home + 2) % 3 + 1, fine), 1, 14),
                        Drop(RewardType.SkillMaterial, ItemRows.SkillMaterialId(home % 3, finest - 1), 1, 12),
                    ],
                }
            );
        }
        return [id, EquipmentGroup(draft, home, difficulty)];
    }

    /// <summary>Now and then a piece of equipment, of the kind that the area is known for.</summary>
    static int EquipmentGroup(Draft draft, int home, Difficulty difficulty)
    {
        int id = 7000 + home * 10 + (int)difficulty;
        if (draft.All<DropGroup>().Exists(group => group.id == id))
            return id;
        var rarity = (Rarity)((int)difficulty + 1);
        var armor = (ArmorType)(home % 8 + 1);
        int number = home % 8 + 1;
        draft.Add(
            new DropGroup
            {
                id = id,
                rewards =
                [
                    Drop(RewardType.Weapon, EquipmentRows.WeaponId(home % 10 + 1, rarity, 0), 1, 8),
                    Drop(armor.IsMainArmor() ? RewardType.MainArmor : RewardType.SubArmor, EquipmentRows.ArmorId(armor, rarity, 0), 1, 8),
                    Drop(RewardType.Accessory, EquipmentRows.AccessoryId(rarity, number), 1, 4),
                    Drop(RewardType.Weapon, 501_300_100, 1, 10),
                ],
            }
        );
        return id;
    }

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
