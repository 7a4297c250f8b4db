using Orvane.Model;

namespace Orvane.Content.Rows;

using Orvane.Model.Master;

/// <summary>Weapons, armours and accessories, how they grow and what that takes.</summary>
static class EquipmentRows
{
    const int FirstStageSet = 10000;

    /// <summary>From the id of a last stage to that of its alternative.</summary>
    const int Branch = 50;

    /// <summary>
    /// What a level adds to a weapon's power for each step of rarity, and to an armour's resistances. The first stage of weapons and main
    /// armours gains most: a visit to the smith counts for more than a long search for materials.
    /// </summary>
    const int FirstPower = 10,
        LaterPower = 1,
        FirstResist = 12,
        LaterResist = 1;

    const int Gains = EquipmentGrowth.MAX_LEVEL - 1;

    /// <summary>From the id of a rarity's first growth row to that of its later one.</summary>
    const int LaterGrowth = 10;

    static readonly int[][] weaponStats =
    [
        // For each weapon type the stats that it adds, first the one that it raises most.
        [0, 3],
        [0, 1],
        [0, 5],
        [1, 0],
        [3, 0],
        [2, 4],
        [2, 3],
        [0, 2],
        [2, 7],
        [4, 6],
    ];
    static readonly BattleType[] weaponJutsu =
    [
        BattleType.HikariJutsu,
        BattleType.YamiJutsu,
        BattleType.DoJutsu,
        BattleType.DoJutsu,
        BattleType.FuuJutsu,
        BattleType.KaJutsu,
        BattleType.YamiJutsu,
        BattleType.SuiJutsu,
        BattleType.FuuJutsu,
        BattleType.HikariJutsu,
    ];

    public static int WeaponId(int type, Rarity rarity, int stage) => 501_000_000 + (int)rarity * 100_000 + type * 1000 + 100 + stage;

    public static int ArmorId(ArmorType type, Rarity rarity, int stage) =>
        (type.IsMainArmor() ? 502_000_000 : 503_000_000) + (int)rarity * 100_000 + (int)type * 1000 + 100 + stage;

    public static int AccessoryId(Rarity rarity, int number) => 504_000_000 + (int)rarity * 100_000 + 1000 + number;

    public static void Add(Draft draft)
    {
        AddGrowth(draft);
        for (int type = 1; type <= 10; type++)
            AddWeapons(draft, type);
        for (var type = ArmorType.Zenshinyoroi; type <= ArmorType.Gusoku; type++)
            AddArmors(draft, type);
        AddAccessories(draft);
        AddMaterialEquipment(draft);
        AddBranches(draft);
    }

    static void AddGrowth(Draft draft)
    {
        for (int r = 2; r <= 5; r++)
        {
            AddLevels(draft, r, FirstPower * r, FirstResist);
            AddLevels(draft, LaterGrowth + r, LaterPower * r, LaterResist);
            foreach (bool isMaterial in new[] { false, true })
                draft.Add(
                    new EquipmentEnhancement
                    {
                        id = isMaterial ? r + 5 : r,
                        rarity = (Rarity)r,
                        is_material = isMaterial,
                        base_cost_coefficient = 0.5f + r * 0.25f,
                        material_cost = 20 * r * r,
                        material_exp = isMaterial ? 60 * r * r : 20 * r * r,
                        material_exp_level_coefficient = 0.25f,
                        material_exp_evolution_coefficient = 0.5f,
                    }
                );
            draft.Add(
                new EquipmentEvolution
                {
                    id = r,
                    rarity = (Rarity)r,
                    base_cost = 500 * r * r,
                    base_cost_evolution_coefficient = 0.75f,
                }
            );
        }
        draft.All<EquipmentEnhancement>().Sort((a, b) => a.id.CompareTo(b.id));
        for (int r = 1; r <= 3; r++)
            draft.Add(
                new EquipmentMaterialSynthesis
                {
                    id = r,
                    rarity = (Rarity)(r + 1),
                    quantity = 1,
                    required_quantity = 3,
                    required_aurum = 100 * r * r,
                }
            );
    }

    static void AddLevels(Draft draft, int id, int power, int resist)
    {
        static List<int> Levels(int gain) => [0, .. Enumerable.Repeat(gain, Gains)];
        draft.Add(new LevelUpWeaponPowerBonus { id = id, level_bonuses = Levels(power) });
        draft.Add(new LevelUpJutsuPowerBonus { id = id, level_bonuses = Levels(power) });
        draft.Add(new LevelUpResistBonus { id = id, level_bonuses = Levels(resist) });
        draft.Add(new LevelUpStatusEffectBonus { id = id, level_bonuses = Levels(resist) });
    }

    static int GrowthId(Rarity rarity, bool isFirst) => (int)rarity + (isFirst ? 0 : LaterGrowth);

    /// <summary>An evolved weapon starts a little above the highest level of the stage before.</summary>
    static int Power(Rarity rarity, int stage) =>
        (int)rarity * (5 + (stage == 0 ? 0 : Gains * (FirstPower + (stage - 1) * LaterPower) + 2 * stage));

    static void AddWeapons(Draft draft, int type)
    {
        string[][] lines = Lines(EquipmentTexts.Weapons[type - 1]);
        for (int line = 0; line < 4; line++)
        {
            var rarity = (Rarity)(line + 2);
            for (int stage = 0; stage < lines[line].Length; stage++)
            {
                int power =
                    Power(rarity, stage)
                    + (
                        type is 2 or 3 ? 3
                        : type is 7 or 10 ? -2
                        : 0
                    );
                bool isMagic = type == 10 || line >= 2;
                var row = new Weapon
                {
                    id = WeaponId(type, rarity, stage),
                    name = lines[line][stage],
                    rarity = rarity,
                    weapon_type = type,
                    weapon_power = power,
                    level_up_weapon_power_bonus_id = GrowthId(rarity, stage == 0),
                    jutsu_type = isMagic ? (int)weaponJutsu[type - 1] : 0,
                    // The combat power counts the jutsu power wherever there is one, so it must not stay behind the weapon power.
                    jutsu_power = isMagic ? power * (type == 10 ? 12 : 10) / 10 : 0,
                    level_up_jutsu_power_bonus_id = GrowthId(rarity, stage == 0),
                    evolution_stage = stage,
                    illust = WeaponId(type, rarity, 0),
                    icon = WeaponId(type, rarity, 0),
                    equipment_material_set_id = StageSet(draft, rarity, stage, type % 6, (type + 2) % 6),
                    evolution_weapon_ids = stage + 1 < lines[line].Length ? [WeaponId(type, rarity, stage + 1)] : [],
                    selling_price = 60 * (int)rarity * (int)rarity * (stage + 1),
                    sort_order = type * 100 + line * 10 + stage,
                };
                Raise(row, weaponStats[type - 1][0], line + stage);
                Raise(row, weaponStats[type - 1][1], (line + stage) / 2);
                draft.Add(row);
            }
        }
    }

    static void AddArmors(Draft draft, ArmorType type)
    {
        string[][] lines = Lines(EquipmentTexts.Armors[(int)type - 1]);
        int kind = (int)type;
        for (int line = 0; line < 4; line++)
        {
            var rarity = (Rarity)(line + 2);
            for (int stage = 0; stage < lines[line].Length; stage++)
            {
                int worth = Worth(type, rarity, stage);
                var row = new Armor
                {
                    id = ArmorId(type, rarity, stage),
                    name = lines[line][stage],
                    rarity = rarity,
                    armor_type = type,
                    level_up_resist_bonus_id = GrowthId(rarity, stage == 0 && type.IsMainArmor()),
                    level_up_status_effect_bonus_id = GrowthId(rarity, stage == 0 && type.IsMainArmor()),
                    evolution_stage = stage,
                    icon = ArmorId(type, rarity, 0),
                    equipment_material_set_id = StageSet(draft, rarity, stage, (kind + 1) % 6, (kind + 4) % 6),
                    evolution_armor_ids = stage + 1 < lines[line].Length ? [ArmorId(type, rarity, stage + 1)] : [],
                    selling_price = 50 * (int)rarity * (int)rarity * (stage + 1),
                    sort_order = kind * 100 + line * 10 + stage,
                };
                Raise(row, type.IsMainArmor() ? 1 : new[] { 3, 5, 2, 3 }[kind - 5], worth / 2);
                Raise(row, type == ArmorType.Robu ? 5 : 1, worth / 3);
                Harden(row);
                Protect(row, kind, worth);
                draft.Add(row);
            }
        }
    }

    /// <summary>
    /// The last evolution of rarities B and S has a second target. A beginner's, of rarity B, takes the same materials as the
    /// first: the smithy marks a piece as ready only when all its targets can be paid, and he would wait for the mark in vain.
    /// </summary>
    static void AddBranches(Draft draft)
    {
        foreach (var rarity in new[] { Rarity.B, Rarity.S })
        {
            int stage = EquipmentConstant.LastStage(rarity);
            for (int type = 1; type <= 10; type++)
                AddWeaponBranch(draft, type, rarity, stage);
            for (var type = ArmorType.Zenshinyoroi; type <= ArmorType.Gusoku; type++)
                AddArmorBranch(draft, type, rarity, stage);
        }
    }

    /// <summary>Trades weapon power for jutsu power.</summary>
    static void AddWeaponBranch(Draft draft, int type, Rarity rarity, int stage)
    {
        var before = draft.Get<Weapon>(WeaponId(type, rarity, stage - 1));
        var usual = draft.Get<Weapon>(WeaponId(type, rarity, stage));
        var row = BranchOf<Weapon>(usual, before.name + "・影打ち");
        row.weapon_type = type;
        row.weapon_power = usual.weapon_power - 2;
        row.jutsu_type = (int)weaponJutsu[type - 1];
        row.jutsu_power = Math.Max(usual.weapon_power, usual.jutsu_power) + 3 * (int)rarity;
        row.level_up_weapon_power_bonus_id = row.level_up_jutsu_power_bonus_id = GrowthId(rarity, isFirst: false);
        row.evolution_stage = stage;
        row.illust = usual.illust;
        row.equipment_material_set_id =
            rarity == Rarity.B ? usual.equipment_material_set_id : StageSet(draft, rarity, stage, (type + 3) % 6, (type + 5) % 6);
        Raise(row, (int)Status.Chiryoku, (int)rarity + stage - 1);
        before.evolution_weapon_ids.Add(draft.Add(row).id);
    }

    /// <summary>Guards against other ailments than its line does.</summary>
    static void AddArmorBranch(Draft draft, ArmorType type, Rarity rarity, int stage)
    {
        int kind = (int)type;
        var before = draft.Get<Armor>(ArmorId(type, rarity, stage - 1));
        var usual = draft.Get<Armor>(ArmorId(type, rarity, stage));
        var row = BranchOf<Armor>(usual, "裏・" + before.name);
        row.armor_type = type;
        row.level_up_resist_bonus_id = row.level_up_status_effect_bonus_id = GrowthId(rarity, isFirst: false);
        row.evolution_stage = stage;
        row.equipment_material_set_id =
            rarity == Rarity.B ? usual.equipment_material_set_id : StageSet(draft, rarity, stage, (kind + 2) % 6, (kind + 5) % 6);
        int worth = Worth(type, rarity, stage);
        Raise(row, (int)Status.Seishin, worth / 2);
        Harden(row);
        Protect(row, kind + 1, worth);
        before.evolution_armor_ids.Add(draft.Add(row).id);
    }

    static T BranchOf<T>(EquipmentModel usual, string name)
        where T : EquipmentModel, new() =>
        new()
        {
            id = usual.id + Branch,
            name = name,
            rarity = usual.rarity,
            icon = usual.icon,
            selling_price = usual.selling_price,
            sort_order = usual.sort_order + 5,
        };

    /// <summary>Each evolution adds to both defences.</summary>
    static void Harden(Armor row)
    {
        Raise(row, (int)Status.Tairyoku, row.evolution_stage * (int)row.rarity * 2);
        Raise(row, (int)Status.Seishin, row.evolution_stage * (int)row.rarity * 2);
    }

    static int Worth(ArmorType type, Rarity rarity, int stage) => (rarity - Rarity.B) * 3 + stage * 2 + (type.IsMainArmor() ? 4 : 2);

    /// <summary>Heavy armour stops blades, robes stop elements; each kind knows two ailments.</summary>
    static void Protect(Armor row, int kind, int worth)
    {
        // Resistances add up, and at 100 nothing harms any more.
        worth = Math.Min(worth, 4 + worth / 3);
        bool isHard = row.armor_type is ArmorType.Zenshinyoroi or ArmorType.Juuyoroi or ArmorType.Kabuto or ArmorType.Gusoku;
        if (isHard)
        {
            (row.add_resist_zan, row.add_resist_da, row.add_resist_totsu) = (worth, worth - 1, worth / 2);
            row.can_add_resist_zan = row.can_add_resist_da = true;
        }
        else
        {
            (row.add_resist_netsu, row.add_resist_rei, row.add_resist_rai) = (worth, worth - 1, worth / 2);
            row.can_add_resist_netsu = row.can_add_resist_rei = true;
        }
        // What the smith adds to a main armour holds against every attribute.
        if (row.armor_type.IsMainArmor())
        {
            row.can_add_resist_zan = row.can_add_resist_da = row.can_add_resist_totsu = true;
            row.can_add_resist_netsu = row.can_add_resist_rei = row.can_add_resist_rai = true;
            row.can_add_resist_you = row.can_add_resist_inn = true;
        }
        if (kind % 2 == 0)
            (row.add_resist_you, row.can_add_resist_you) = (worth / 2, true);
        else
            (row.add_resist_inn, row.can_add_resist_inn) = (worth / 2, true);
        switch (kind % 5)
        {
            case 0:
                (row.add_resist_doku, row.can_add_resist_doku, row.add_resist_miryou) = (worth, true, worth / 2);
                break;
            case 1:
                (row.add_resist_sutan, row.can_add_resist_sutan, row.add_resist_kizetsu) = (worth, true, worth / 2);
                break;
            case 2:
                (row.add_resist_mahi, row.can_add_resist_mahi, row.add_resist_sekika) = (worth, true, worth / 2);
                break;
            case 3:
                (row.add_resist_kurayami, row.can_add_resist_kurayami, row.add_resist_konran) = (worth, true, worth / 2);
                break;
            default:
                (row.add_resist_nemuri, row.can_add_resist_nemuri, row.add_resist_kyousenshi) = (worth, true, worth / 2);
                break;
        }
        // Sub armours would soon make immune if they kept theirs, too.
        if (row.armor_type.IsMainArmor() && row.evolution_stage > 0)
            KeepGains(row, Gains * (FirstResist + (row.evolution_stage - 1) * LaterResist));
    }

    /// <summary>An evolution sets the resistances back to those of the new row, so that row holds what the levels before have brought.</summary>
    static void KeepGains(Armor row, int gains)
    {
        const string Can = "can_";
        foreach (var can in typeof(Armor).GetFields().Where(field => field.Name.StartsWith(Can) && field.GetValue(row) is true))
        {
            var resist = typeof(Armor).GetField(can.Name[Can.Length..])!;
            resist.SetValue(row, (int)resist.GetValue(row)! + gains);
        }
    }

    static void AddAccessories(Draft draft)
    {
        int number = 0;
        foreach (string[] cells in TextTable.Read(EquipmentTexts.Accessories, 3))
        {
            var rarity = Enum.Parse<Rarity>(cells[0]);
            int id = AccessoryId(rarity, number % 8 + 1),
                worth = 2 + 2 * ((int)rarity - 2);
            var row = new Accessory
            {
                id = id,
                icon = id,
                name = cells[1],
                rarity = rarity,
                armor_type = ArmorType.Soushokuhin,
                selling_price = 80 * (int)rarity * (int)rarity,
                sort_order = ++number,
            };
            var add = typeof(Accessory).GetField("add_" + cells[2]);
            if (add is not null)
                add.SetValue(row, worth);
            else
                typeof(Accessory).GetField("add_resist_" + cells[2])!.SetValue(row, worth * 4);
            draft.Add(row);
        }
    }

    static void AddMaterialEquipment(Draft draft)
    {
        string[] stones = ["磨き砂", "銀の磨き砂", "金の磨き砂"],
            linings = ["裏地の布", "銀の裏地", "金の裏地"],
            pads = ["綿のひと包み", "銀の綿", "金の綿"];
        for (int grade = 0; grade < 3; grade++)
        {
            var rarity = (Rarity)(grade + 3);
            int id = 501_000_100 + (int)rarity * 100_000,
                price = 100 * (grade + 1);
            draft.Add(
                new Weapon
                {
                    id = id,
                    name = stones[grade],
                    rarity = rarity,
                    weapon_type = 1,
                    weapon_power = 1,
                    is_material = true,
                    illust = id,
                    icon = id,
                    level_up_weapon_power_bonus_id = (int)rarity,
                    level_up_jutsu_power_bonus_id = (int)rarity,
                    selling_price = price,
                    sort_order = 9000 + grade,
                }
            );
        }
        foreach (var (family, names, type) in new[] { (502, linings, ArmorType.Zenshinyoroi), (503, pads, ArmorType.Fuku) })
            for (int grade = 0; grade < 3; grade++)
            {
                var rarity = (Rarity)(grade + 3);
                int id = family * 1_000_000 + 100 + (int)rarity * 100_000;
                draft.Add(
                    new Armor
                    {
                        id = id,
                        name = names[grade],
                        rarity = rarity,
                        armor_type = type,
                        is_material = true,
                        icon = id,
                        level_up_resist_bonus_id = (int)rarity,
                        level_up_status_effect_bonus_id = (int)rarity,
                        selling_price = 100 * (grade + 1),
                        sort_order = 9000 + family % 10 * 10 + grade,
                    }
                );
            }
    }

    /// <summary>What making this stage takes; it stands on the row that is made. Nothing for the first stage.</summary>
    static int StageSet(Draft draft, Rarity rarity, int stage, int family, int second)
    {
        if (stage == 0)
            return 0;
        int id = FirstStageSet + (int)rarity * 1000 + stage * 100 + family * 10 + second;
        if (draft.All<EquipmentMaterialSet>().Exists(set => set.id == id))
            return id;
        var best = (Rarity)Math.Min((int)rarity, stage + 2);
        var set = draft.Add(new EquipmentMaterialSet { id = id });
        Need(family + 1, 1, best, 2 + stage);
        // The other lines are asked for a rarity below, and only by the last stage of all in the finest.
        var (plain, more, most) = stage < 4 ? ((Rarity)Math.Max((int)best - 1, 2), 3 + stage, 2 * stage) : (best, 3, 3);
        Need(second + 1, 2, plain, more);
        if (stage >= 2)
            Need(family + 1, 3, plain, most);
        if (stage >= 3)
            Need((family + second) % 6 + 1, 1, rarity, 1);
        return id;

        void Need(int category, int line, Rarity of, int quantity)
        {
            int material = ItemRows.MaterialId(category, line, of);
            if (set.materials.Find(need => need.id == material) is { } same)
                same.quantity += quantity;
            else
                set.materials.Add(
                    new()
                    {
                        type = (int)RewardType.EquipmentMaterial,
                        id = material,
                        quantity = quantity,
                    }
                );
        }
    }

    static void Raise(EquipmentModel row, int stat, int by)
    {
        switch ((Status)stat)
        {
            case Status.Wanryoku:
                row.add_wanryoku += by;
                break;
            case Status.Tairyoku:
                row.add_tairyoku += by;
                break;
            case Status.Kiyousa:
                row.add_kiyousa += by;
                break;
            case Status.Subayasa:
                row.add_subayasa += by;
                break;
            case Status.Chiryoku:
                row.add_chiryoku += by;
                break;
            case Status.Seishin:
                row.add_seishin += by;
                break;
            case Status.Ai:
                row.add_ai += by;
                break;
            default:
                row.add_miryoku += by;
                break;
        }
    }

    static string[][] Lines(string table) => [.. TextTable.Read(table, 1).Select(cells => cells[0].Split(','))];
}
