using System.Text.RegularExpressions;
using Orvane.Content.Effects;
using Orvane.Content.Rows;
using Orvane.Model.Master;
using static Orvane.Model.DojoFormula;
using static Orvane.Model.EquipmentConstant;
using static Orvane.Model.GachaConstant;
using static Orvane.Model.TutorialRows;

namespace Orvane.Content.Checks;

using Battle = Orvane.Model.Master.Battle;

/// <summary>What single tables promise to the screens that read them.</summary>
sealed partial class RuleCheck(Tables tables)
{
    readonly List<string> faults = [];

    public static IEnumerable<string> Faults(Tables tables)
    {
        var check = new RuleCheck(tables);
        check.People();
        check.Skills();
        check.OwnSkills();
        check.JointNames();
        check.Battles();
        check.Equipment();
        check.World();
        check.Economy();
        check.Messages();
        return check.faults;
    }

    void Must(bool holds, string fault)
    {
        if (!holds)
            faults.Add(fault);
    }

    void Each<T>(Func<T, bool> holds, string fault)
        where T : MasterModel, new()
    {
        foreach (var row in tables.Array<T>())
            if (!holds(row))
                faults.Add($"{typeof(T).Name} {row.id}: {fault}.");
    }

    void People()
    {
        var characters = tables.Array<Character>();
        Must(Enum.GetValues<Series>().All(series => characters.Any(row => row.series == series)), "A series has no character.");
        Must(
            new[] { Gender.Male, Gender.Female, Gender.Other }.All(gender => characters.Any(row => row.gender == gender)),
            "A gender has no character."
        );
        Each<Character>(row => row.dot_id == row.id && row.id / 10000 == (int)row.series, "its id is not its sheet's or its series'");
        foreach (int id in new[] { 210100, 210500, 220300, 310600, 221700, 230700, 320400, 710400 })
            Must(tables.Get<Character>(id) is not null, $"Character {id} is missing.");
        foreach (int id in new[] { STYLE_ID, 230702, 710401 })
            Must(tables.Get<Style>(id) is not null, $"Style {id} is missing.");

        Each<Style>(row => row.rarity >= Rarity.A && row.role is >= 1 and <= 4, "its rarity or role has no screen");
        Each<Style>(row => row.skill_ids.Count == 3 && row.skill_ids.Distinct().Count() == 3, "it needs three different skills");
        Each<Style>(
            row =>
                row.skill_ids.All(id => row.proper_jutsus.Append(row.weapon_type).Contains((int?)tables.Get<Skill>(id)?.battle_type ?? 0)),
            "a skill fits neither its weapon nor its kinds of jutsu"
        );
        Each<Style>(
            row => row.proper_jutsus.Count <= 2 && row.proper_jutsus.All(kind => kind is >= 51 and <= 56),
            "its kinds of jutsu are wrong"
        );
        Each<Style>(row => row.dot_id == 0 || row.dot_id == row.id || row.dot_id == row.character_id, "its sheet is another's");
        Must(tables.Array<Style>().Any(row => row.dot_id == 0), "No style borrows its character's sheet.");
        for (int weapon = 1; weapon <= 10; weapon++)
        for (var rarity = Rarity.A; rarity <= Rarity.Ss; rarity++)
            if (!tables.Array<Style>().Any(row => row.weapon_type == weapon && row.rarity == rarity))
                faults.Add($"No style of rarity {rarity} fights with {(BattleType)weapon}.");
        foreach (var bonuses in tables.Array<StyleBonus>().GroupBy(row => row.style_id))
        {
            var types = bonuses.Select(row => (int)row.style_bonus_type).ToHashSet();
            Must(
                types.IsSupersetOf([31, 32, 33, 30, 37]) && types.Overlaps([34, 35, 36]),
                $"Style {bonuses.Key} lacks a bonus that every style has."
            );
        }
        Must(
            tables.Array<StyleEpisode>().DistinctBy(row => row.style_id).Count() == tables.Array<StyleEpisode>().Length,
            "A style has two episodes."
        );
        Each<Style>(
            row => tables.Array<Speech>().Count(line => line.speech_group_id == row.speech_group_id) >= 3,
            "it has fewer than three lines to say"
        );
        Must(tables.Array<ReleasedSeries>().Count(row => row.open == 0) == 2, "Two series are to be unreleased.");
    }

    void Skills()
    {
        Must(tables.Get<Skill>(11080008) is not null, "The stand-in skill 11080008 is missing.");
        Each<Skill>(
            row =>
                row.normal_attack
                    ? row is { consume_bp: 0, consume_lp: 0 }
                    : row.consume_bp >= row.max_kakusei_count && row.consume_bp <= 20,
            "it costs too much or too little"
        );
        Each<Skill>(
            row => row.attack_attributes.Count <= 2 && row.kakusei_material_set_ids.Count == row.max_kakusei_count,
            "too many attributes, or awakenings without materials"
        );
        var species = tables.Array<BaseEnemy>().SelectMany(row => row.species).ToHashSet();
        Each<Skill>(
            row => row.critical_targets.TrueForAll(kind => species.Contains((Species)kind)),
            "it is critical against a species that no enemy has"
        );
        int fewestLives = tables.Array<Style>().Min(row => row.lp);
        Each<Skill>(row => row.consume_lp < fewestLives, "it costs more life points than some have");
        foreach (var group in tables.Array<Skill>().GroupBy(row => row.skill_effect))
            Must(
                group
                    .Select(row => (row.skill_type, row.battle_type, row.skill_motion, row.attack_attributes.FirstOrDefault()))
                    .Distinct()
                    .Count() == 1,
                $"The skills with the show {group.Key} differ in kind: {string.Join(", ", group.Select(row => row.name))}."
            );
        foreach (
            var (row, show) in tables
                .Array<Skill>()
                .Join(Repertoire.All, row => row.skill_effect, show => show.Id, (row, show) => (row, show))
        )
            Must(
                row.battle_type == show.Type,
                $"The skill {row.name} is {row.battle_type}, and its show is written for {show.Type}. Name it in a show of its own type."
            );
        Each<SpecialEffect>(row => row.state_icon is >= 100 and <= 999, "its icon needs three digits");
        Each<SpecialEffect>(row => row.text_color.Length == 6 && Convert.ToInt32(row.text_color[..2], 16) > 0, "its colour can't be read");
        Each<KakuseiMaterialSet>(row => row.materials.Count is >= 1 and <= 3, "one to three materials fit");
        Each<EventAbility>(row => row.rate != 0, "it does nothing");
    }

    /// <summary>Who is drawn for his skills is to fight like no other.</summary>
    void OwnSkills()
    {
        Style[] drawn = [.. tables.Array<Style>().Where(row => row.rarity >= Rarity.S)];
        for (int i = 0; i < drawn.Length; i++)
            foreach (var other in drawn.Skip(i + 1))
            {
                string[] shared = [.. drawn[i].skill_ids.Intersect(other.skill_ids).Select(id => tables.Get<Skill>(id)!.name)];
                Must(
                    shared.Length < 2,
                    $"{Named(drawn[i])} and {Named(other)} share {string.Join(" and ", shared)}. Give one of them another in CharacterRows.Signatures."
                );
            }

        static string Named(Style style) => $"{style.name}〈{style.another_name}〉 ({style.id})";
    }

    /// <summary>A joint attack is named by the beginning of one skill's name and the end of another's. Each part is a word.</summary>
    void JointNames()
    {
        var joining = tables.Array<Skill>().Where(row => row.rush_prefix != "" && row.skill_motion == SkillMotion.Attack).ToArray();
        foreach (var row in joining)
        foreach (string part in new[] { row.rush_prefix, row.rush_suffix })
            Must(part == row.name || !SyllableAlone().IsMatch(part), $"\"{part}\", the part of {row.name} in joint attacks, is no word.");
    }

    /// <summary>One syllable, or a beginning or an end that no word has.</summary>
    [GeneratedRegex("^[ぁ-ん][ゃゅょ]?$|^[んゃゅょっぱぴぷぺぽ]|っ$")]
    private static partial Regex SyllableAlone();

    void Battles()
    {
        Must(
            tables.Get<Formation>(GACHA_SKILL_VIEW_ALLY_FORMATION_ID) is not null
                && tables.Get<BaseEnemy>(GACHA_SKILL_VIEW_BASE_ENEMY_ID) is not null
                && tables.Get<EnemyFormation>(GACHA_SKILL_VIEW_ENEMY_FORMATION_ID)?.positions.Count == 5,
            "The preview of skills lacks its formation, its dummy or its placement."
        );
        Each<Formation>(
            row => row.positions.Count == 5 && row.positions.All(p => p.hate > 0 && p.x is >= 0 and <= 50 && p.y is >= 0 and <= 50),
            "five places between 0 and 50, each drawing enemies"
        );
        Each<EnemyFormation>(row => row.positions.Count is >= 1 and <= 5, "one to five enemies fit");
        Each<EnemyFormation>(
            row => IsInColumns([.. row.positions.Skip(EnemyPlacements.IsForBoss(row) ? 1 : 0)]),
            "who seems to stand nearest can't be reached first: one column is one line"
        );
        Each<EnemyFormation>(
            row =>
                row.positions.Count < 4
                || EnemyPlacements.IsForBoss(row)
                || MostInRow(row.positions) is > 1 and var met && met < row.positions.Count,
            "a skill for a row is to meet more than one of them, and never all"
        );
        Each<BaseEnemy>(row => row.species.Count is >= 1 and <= 4, "one to four species fit");
        Each<BaseEnemy>(row => !row.species.Contains(Species.None), "it is announced as having no species");
        Each<Enemy>(row => row.typical_skill_ids.Count == 2, "two skills are shown");
        Each<Enemy>(row => row.skills.All(skill => skill.slot >= 1 && skill.slot <= row.skill_slots.Count), "a skill lies in no slot");
        Each<Round>(row => row.bg >= 1 && row.bgm >= 1, "it has no scenery or music");
        Each<Round>(
            row =>
                row.boss_order == 0
                || tables.Get<EnemyFormation>(row.formation_id) is { } placement
                    && placement.positions[row.boss_order - 1].line == placement.positions.Min(place => place.line),
            "its boss is out of reach for the first blow"
        );
        Each<Battle>(row => row.round_count == row.round_ids.Count, "its rounds are miscounted");
        Must(tables.Array<Collision>().Length == 1 && tables.Array<ClientConfig>().Length == 1, "Collision and ClientConfig have one row.");
        foreach (var quest in RowCheck.Quests(tables).Where(quest => quest.QuestType == QuestType.Battle))
        {
            bool hasBoss = tables.Get<Battle>(quest.BattleId)?.round_ids.Any(id => tables.Get<Round>(id)?.boss_order == 1) ?? false;
            Must(
                !hasBoss || quest.TypicalEnemyId > 0 || quest.QuestCategory == QuestCategory.BattleFes,
                $"Quest {quest.Id} has a boss and shows none."
            );
        }
    }

    /// <summary>How many the best aimed skill for a row meets.</summary>
    int MostInRow(List<EnemyFormationBase.Position> places)
    {
        int reach = tables.Array<Collision>()[0].horizontal_attack_width_to_enemy / 2;
        return places.Max(main => places.Count(other => Math.Abs(other.y - main.y) <= reach));
    }

    static bool IsInColumns(List<EnemyFormationBase.Position> places)
    {
        const int ColumnWidth = 10;
        return places.TrueForAll(place =>
            places.TrueForAll(other =>
                Math.Abs(place.x - other.x) < ColumnWidth ? place.line == other.line : place.x > other.x == place.line < other.line
            )
        );
    }

    void Equipment()
    {
        Each<Weapon>(
            row => row.rarity >= Rarity.B && row.weapon_type is >= 1 and <= 10 && row.evolution_stage <= 3,
            "rarity, type or stage has no screen"
        );
        Each<Armor>(
            row =>
                row.rarity >= Rarity.B
                && row.evolution_stage < (int)row.rarity
                && (row.armor_type.IsMainArmor() || row.armor_type.IsSubArmor()),
            "rarity, type or stage has no screen"
        );
        Each<Armor>(row => row.id / 1_000_000 == (row.armor_type.IsMainArmor() ? 502 : 503), "its id tells the wrong slot");
        foreach (int id in new[] { WEAPON_MATERIAL_A_ID, WEAPON_MATERIAL_S_ID, WEAPON_MATERIAL_SS_ID })
            Must(tables.Get<Weapon>(id)?.is_material == true, $"Weapon {id} is to be a material.");
        foreach (
            int id in new[]
            {
                MAIN_ARMOR_MATERIAL_A_ID,
                MAIN_ARMOR_MATERIAL_S_ID,
                MAIN_ARMOR_MATERIAL_SS_ID,
                SUB_ARMOR_MATERIAL_A_ID,
                SUB_ARMOR_MATERIAL_S_ID,
                SUB_ARMOR_MATERIAL_SS_ID,
            }
        )
            Must(tables.Get<Armor>(id)?.is_material == true, $"Armor {id} is to be a material.");
        foreach (var row in tables.All.SelectMany(table => table.Rows).OfType<LevelUpModel>())
            Must(row.level_bonuses.Count == 5 && row.level_bonuses[0] == 0, $"{row.GetType().Name} {row.id}: five gains, the first 0.");
        Each<LevelUpStatusEffectBonus>(
            row => row.level_bonuses.SequenceEqual(tables.Get<LevelUpResistBonus>(row.id)!.level_bonuses),
            "it differs from the growth of resistances"
        );
        Each<EquipmentMaterialSet>(
            row => row.materials.Count <= 4 && row.materials.All(m => m.type == (int)RewardType.EquipmentMaterial),
            "four equipment materials fit"
        );
        const string Twice = "the screens compare each line with what is held, so no material may stand there twice";
        Each<EquipmentMaterialSet>(row => row.materials.DistinctBy(m => m.id).Count() == row.materials.Count, Twice);
        Each<KakuseiMaterialSet>(row => row.materials.DistinctBy(m => m.id).Count() == row.materials.Count, Twice);
        Each<EquipmentMaterial>(
            row => row.rarity == Rarity.Ss || tables.Get<EquipmentMaterial>(row.id + 1000)?.rarity == row.rarity + 1,
            "its next stage is missing"
        );
        var used = tables
            .Array<Weapon>()
            .Select(row => row.equipment_material_set_id)
            .Concat(tables.Array<Armor>().Select(row => row.equipment_material_set_id))
            .Where(set => set > 0)
            .SelectMany(set => tables.Get<EquipmentMaterialSet>(set)!.materials)
            .Select(material => material.id)
            .ToHashSet();
        Each<EquipmentMaterial>(row => used.Contains(row.id), "no evolution takes it");
        Each<EquipmentEnhancement>(row => row.base_cost_coefficient * row.material_cost >= 1, "feeding it costs nothing");
        Levels<StyleExpTable>(FINAL_MAX_LEVEL);
        Levels<WeaponExpTable>(MAX_LEVEL);
        Levels<ArmorExpTable>(MAX_LEVEL);
        Rising<PlayerExpTable>(999, row => row.exp);
        Rising<MasterLevelExpTable>(CommonConstant.MAX_MASTER_LEVEL, row => row.exp);
        Must(
            tables.Array<MasterLevelBonus>().Length == CommonConstant.MAX_MASTER_LEVEL
                && tables
                    .Array<LimitBreakCost>()
                    .Select(row => row.id)
                    .SequenceEqual(Enumerable.Range(1, FINAL_MAX_LEVEL - INITIAL_MAX_LEVEL)),
            "Levels or limit breaks are miscounted."
        );
    }

    void Levels<T>(int count)
        where T : ExpTableModel, new()
    {
        Rising<T>(count, row => row.B);
        Rising<T>(count, row => row.A);
        Rising<T>(count, row => row.S);
        Rising<T>(count, row => row.SS);
    }

    void Rising<T>(int count, Func<T, int> column)
        where T : MasterModel, new()
    {
        var rows = tables.Array<T>();
        bool holds = rows.Length == count && column(rows[0]) == 0;
        for (int i = 1; i < rows.Length; i++)
            holds &= column(rows[i]) > column(rows[i - 1]) && rows[i].id == i + 1;
        Must(holds, $"{typeof(T).Name} is to have {count} levels, from 0 up.");
    }

    void World()
    {
        Each<Area>(row => row.id is >= 101 and <= 998, "areas have three digits");
        Must(tables.Array<Area>().DistinctBy(row => row.symbol_id).Count() == tables.Array<Area>().Length, "Two areas share a symbol.");
        foreach (var group in tables.Array<Area>().GroupBy(row => row.quest_category))
            Must(
                group.OrderBy(row => row.id).Select(row => row.sort_order).SequenceEqual(group.Select(row => row.sort_order).Order()),
                $"Areas of {group.Key} are out of order."
            );
        Each<Area>(row => row.quest_category == QuestCategory.Main == row.chapter_id > 0, "only the story has chapters");
        Each<Area>(row => row.quest_category == QuestCategory.Daily || row.daily_clear_limit == 0, "only daily areas have a daily limit");
        Each<Area>(
            row => row.open_days_of_week.Count < 7 && row.open_days_of_week.SequenceEqual(row.open_days_of_week.Order()),
            "its days are out of order or all"
        );
        Each<Area>(
            row =>
                RowCheck.Quests(tables).Any(quest => quest.AreaId == row.id)
                && RowCheck.Quests(tables).All(quest => quest.AreaId != row.id || quest.QuestCategory == row.quest_category),
            "its quests are missing or of another kind"
        );
        var symbols = tables.Array<Symbol>();
        for (int i = 0; i < symbols.Length; i++)
        for (int other = i + 1; other < symbols.Length; other++)
            Must(
                Math.Pow(symbols[i].x - symbols[other].x, 2) + Math.Pow(symbols[i].y - symbols[other].y, 2) >= 16,
                $"The symbols {symbols[i].id} and {symbols[other].id} stand too close."
            );
        Must(
            tables.Array<Campaign>().SelectMany(row => row.area_ids).GroupBy(id => id).All(group => group.Count() == 1),
            "An area stands in two campaigns."
        );
        Each<CampaignEffect>(row => row.rate >= 1 && row.campaign_type != CampaignType.ClearLimit, "its rate or type has no screen");
        Each<DropGroup>(row => row.rewards.Sum(reward => reward.rate) <= 100, "its last rewards never drop");

        foreach (var quest in RowCheck.Quests(tables))
        {
            Must(quest.Banner > 0, $"Quest {quest.Id} has no banner.");
            Must(
                quest.GuaranteedRewardIds.Count == 0 || quest.DropGroupIds.Count > 0 || quest.QuestCategory == QuestCategory.BattleFes,
                $"Quest {quest.Id}: its rewards show only beside drops."
            );
            Must(quest.PointBonusRates.TrueForAll(rate => rate >= 1), $"Quest {quest.Id}: a bonus below 1.");
        }
        var first = tables.Array<MainQuest>().Where(row => row.prev_quest_ids.Count == 0).ToList();
        Must(first is [{ id: STORY_QUEST_ID }], $"The story is to begin with {STORY_QUEST_ID} alone.");
        Must(
            tables.Get<MainQuest>(SECOND_STORY_QUEST_ID)?.prev_quest_ids is [STORY_QUEST_ID]
                && tables.Get<MainQuest>(QuestRows.FirstBattle)?.prev_quest_ids is [SECOND_STORY_QUEST_ID],
            "The tutorial's quests don't follow each other."
        );
        Must(
            RowCheck
                .Quests(tables)
                .Where(quest => quest.Id is not (STORY_QUEST_ID or SECOND_STORY_QUEST_ID or QuestRows.FirstBattle))
                .All(quest => !quest.PrevQuestIds.Contains(STORY_QUEST_ID) && !quest.PrevQuestIds.Contains(SECOND_STORY_QUEST_ID)),
            "Something opens before the tutorial's battle is won."
        );
        Each<Unlock>(row => row.trigger_quest_id < 100104000, "it opens too late");
        foreach (
            string feature in new[]
            {
                "Smith_EquipmentGrow",
                "Dojo_Expedition",
                "Dojo_Lesson",
                "Dojo_SkillAwake",
                "Shop_Daily",
                "Shop_Weekly",
            }
        )
            Must(tables.Array<Unlock>().Count(row => row.feature_to_unlock == feature) == 1, $"The feature {feature} needs one row.");
    }

    void Economy()
    {
        foreach (var type in new[] { ShopType.Jewel, ShopType.Daily, ShopType.Weekly, ShopType.Special })
            Must(tables.Array<Model.Master.Shop>().Count(row => row.shop_type == type) == 1, $"There is to be one shop of {type}.");
        Each<Model.Master.Shop>(
            row => row.ribbon_type is 1 or 2 && row.currency_item_ids.Count <= 3,
            "its ribbon or currencies have no picture"
        );
        Each<ShopProduct>(row => row.price >= 1 && row.rewards.Count > 0, "it costs or gives nothing");
        Each<Model.Master.Gacha>(row => row.gacha_banner == row.id, "its banner has another number");
        Must(
            tables
                .Array<GeneralPiece>()
                .Take(3)
                .Select(row => row.id)
                .SequenceEqual([BRONZE_GENERAL_PIECE_ID, SILVER_GENERAL_PIECE_ID, GOLD_GENERAL_PIECE_ID]),
            "The general pieces are out of order."
        );
        foreach (var row in tables.All.SelectMany(table => table.Rows).OfType<ItemModel>())
            Must(row.icon == row.id, $"{row.GetType().Name} {row.id}: its icon has another number.");
        foreach (
            var tab in tables
                .Array<EventMission>()
                .Where(row => row.condition_type == "event_point")
                .GroupBy(row => row.event_mission_tab_id)
        )
            Must(
                tab.OrderBy(row => row.id)
                    .Select(row => row.condition_value2)
                    .SequenceEqual(tab.Select(row => row.condition_value2).Order()),
                $"The goals of tab {tab.Key} don't rise."
            );
        foreach (var bonus in tables.Array<LoginBonus>().Where(row => row.login_bonus_type != LoginBonusType.Total))
        {
            int[] days = [.. tables.Array<LoginBonusDay>().Where(row => row.login_bonus_id == bonus.id).Select(row => row.day)];
            Must(
                days.SequenceEqual(Enumerable.Range(1, days.Length)) && days.Length is <= 20 or 30,
                $"LoginBonus {bonus.id}: its days have a gap or no sheet."
            );
        }
        // Nobody can own a formation twice: from the second time on it would be an empty reward.
        foreach (var row in tables.All.SelectMany(table => table.Rows).OfType<MissionModel>())
            Must(
                row.reward_type != RewardType.Formation || row is TotalMission,
                $"{row.GetType().Name} {row.id} returns, and gives the same formation each time."
            );
        Each<LoginBonusDay>(
            row =>
                !row.rewards.Exists(reward => reward.type == (int)RewardType.Formation)
                || tables.Get<LoginBonus>(row.login_bonus_id)!.login_bonus_type == LoginBonusType.Total,
            "it returns, and gives the same formation each time"
        );
        Must(
            Enum.GetValues<LoginBonusType>().All(type => tables.Array<LoginBonus>().Any(row => row.login_bonus_type == type)),
            "There is to be a login bonus of each type."
        );
    }

    void Messages()
    {
        for (int rank = 1; rank <= 999; rank++)
            Must(
                tables
                    .Array<Tips>()
                    .Any(row => row.type == TipsContainer.TIPS_BATTLE_LOADING && row.rank_min <= rank && rank <= row.rank_max),
                $"Rank {rank} has no tip."
            );
        string[] keys = [.. tables.Array<ScreenInHelp>().Where(row => row.id <= 28).Select(row => row.name)];
        Each<ScreenInHelp>(
            row => row.banners.Count > 0 && row.size is 1 or 2 or 3 && keys.Count(row.name.Contains) == (row.id <= 28 ? 1 : 0),
            "its pages, size or name mislead"
        );
        foreach (int id in Enumerable.Range(1, 8).Concat([12, 13, 15, 16]).Concat(Enumerable.Range(18, 11)))
            Must(tables.Get<Marquee>(id) is not null, $"Marquee {id} is missing.");
        Each<Marquee>(row => row.text.Length <= 17, "its text is longer than the header's line");
        Each<Voice>(row => row.sound_id == row.id, "its sound has another number");
        foreach (int first in new[] { 1, 11, 21, 31 })
            Must(
                Enumerable.Range(first, 5).Count(id => tables.Get<Voice>(id)?.on_flag == false) == 1,
                $"Of the voices from {first} on, one is to be off."
            );
        Must(tables.Array<Sound>().DistinctBy(row => row.cueName).Count() == tables.Array<Sound>().Length, "A cue has two sheets.");
        Must(tables.Array<Transition>().Any(row => row.filename == "publicity_8001"), "The picture publicity_8001 is missing.");
        foreach (var row in tables.Array<Dialog>())
            Must(row.dialog_type == DialogType.TwoButton == row.button2.Length > 0, $"Dialog {row.name}: its buttons are miscounted.");
    }
}
