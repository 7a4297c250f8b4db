using Orvane.Model;

namespace Orvane.Content.Checks;

using Orvane.Model.Master;
using Battle = Orvane.Model.Master.Battle;

/// <summary>What holds for every table: ids, references and rewards.</summary>
static class RowCheck
{
    static readonly Dictionary<RewardType, Type> tableOf = new()
    {
        [RewardType.GeneralResource] = typeof(GeneralResource),
        [RewardType.GeneralPiece] = typeof(GeneralPiece),
        [RewardType.StylePiece] = typeof(StylePiece),
        [RewardType.SkillMaterial] = typeof(SkillMaterial),
        [RewardType.EquipmentMaterial] = typeof(EquipmentMaterial),
        [RewardType.EventPoint] = typeof(EventPoint),
        [RewardType.GachaTicket] = typeof(GachaTicket),
        [RewardType.QuestKey] = typeof(QuestKey),
        [RewardType.QuestTicket] = typeof(QuestTicket),
        [RewardType.ReturnTicket] = typeof(ReturnTicket),
        [RewardType.StaminaPotion] = typeof(StaminaPotion),
        [RewardType.Food] = typeof(Food),
        [RewardType.Style] = typeof(Style),
        [RewardType.Weapon] = typeof(Weapon),
        [RewardType.MainArmor] = typeof(Armor),
        [RewardType.SubArmor] = typeof(Armor),
        [RewardType.Accessory] = typeof(Accessory),
        [RewardType.Formation] = typeof(Formation),
    };

    public static IEnumerable<string> Faults(Tables tables)
    {
        var ids = tables.All.ToDictionary(table => table.RowType, table => table.Rows.Select(row => row.id).ToHashSet());
        return [.. Ids(tables), .. References(tables, ids), .. Rewards(tables, ids), .. RewardIds(tables), .. Texts(tables)];
    }

    static IEnumerable<string> Ids(Tables tables)
    {
        foreach (var table in tables.All)
        {
            if (table.Rows.Count == 0)
                yield return $"{table.RowName} has no rows.";
            foreach (var group in table.Rows.GroupBy(row => row.id))
            {
                if (group.Key <= 0)
                    yield return $"{table.RowName} has a row with id {group.Key}.";
                if (group.Count() > 1)
                    yield return $"{table.RowName} {group.Key} occurs {group.Count()} times.";
            }
        }
        foreach (var group in Quests(tables).GroupBy(quest => quest.Id))
            if (group.Count() > 1)
                yield return $"Quest {group.Key} occurs in several tables.";
    }

    public static IEnumerable<IQuest> Quests(Tables tables) =>
        [
            .. tables.Array<MainQuest>(),
            .. tables.Array<EventQuest>(),
            .. tables.Array<DailyQuest>(),
            .. tables.Array<BattleFesQuest>(),
            .. tables.Array<TrialQuest>(),
            .. tables.Array<ExploreQuest>(),
        ];

    static IEnumerable<string> References(Tables tables, Dictionary<Type, HashSet<int>> ids)
    {
        var faults = new List<string>();
        void Names<TRow, TOther>(Func<TRow, IEnumerable<int>> named, string what, bool isNoneAllowed = false)
            where TRow : MasterModel, new()
        {
            foreach (var row in tables.Array<TRow>())
            foreach (int id in named(row))
                if (!ids[typeof(TOther)].Contains(id) && !(isNoneAllowed && id == 0))
                    faults.Add($"{typeof(TRow).Name} {row.id}: {what} {id} has no row in {typeof(TOther).Name}.");
        }

        Names<Style, Character>(row => [row.character_id], "character");
        Names<Style, Skill>(row => [.. row.skill_ids, row.normal_skill_id], "skill");
        Names<StyleBonus, Style>(row => [row.style_id], "style");
        Names<StyleBonus, Ability>(
            row =>
                row.style_bonus_type is >= StyleBonusType.AbilityRelease1 and <= StyleBonusType.AbilityUpgrade3
                    ? [row.style_bonus_value]
                    : [],
            "ability"
        );
        Names<StyleEpisode, Style>(row => [row.style_id], "style");
        Names<StyleEpisode, Scenario>(row => [row.scenario_id], "scenario");
        Names<StyleEventAbility, Style>(row => row.style_ids, "style");
        Names<StyleEventAbility, Area>(row => row.area_ids, "area");
        Names<StyleEventAbility, EventAbility>(row => row.event_ability_ids, "event ability");
        Names<StylePiece, Style>(row => [row.id], "style");
        Names<Skill, SpecialEffect>(row => [row.additional_effect_id], "effect", isNoneAllowed: true);
        Names<Skill, KakuseiMaterialSet>(row => row.kakusei_material_set_ids, "material set");
        Names<Ability, SpecialEffect>(row => [row.special_effect_id], "effect");
        Names<SpecialEffect, StateChange>(row => [row.state_change_id], "state change");
        Names<Formation, FormationBonus>(row => row.positions.Select(place => place.formation_bonus_id), "bonus");
        Names<BaseEnemy, EnemyOffset>(row => [row.id], "offset");
        Names<Enemy, BaseEnemy>(row => [row.base_enemy_id], "kind");
        Names<Enemy, Skill>(row => row.skills.Select(skill => skill.id).Concat(row.typical_skill_ids), "skill");
        Names<Battle, Round>(row => row.round_ids, "round");
        Names<Round, EnemyFormation>(row => [row.formation_id], "placement");
        Names<Weapon, Weapon>(row => row.evolution_weapon_ids, "evolution");
        Names<Weapon, EquipmentMaterialSet>(row => [row.equipment_material_set_id], "material set", isNoneAllowed: true);
        Names<Weapon, LevelUpWeaponPowerBonus>(row => [row.level_up_weapon_power_bonus_id], "growth");
        Names<Weapon, LevelUpJutsuPowerBonus>(row => [row.level_up_jutsu_power_bonus_id], "growth");
        Names<Armor, Armor>(row => row.evolution_armor_ids, "evolution");
        Names<Armor, EquipmentMaterialSet>(row => [row.equipment_material_set_id], "material set", isNoneAllowed: true);
        Names<Armor, LevelUpResistBonus>(row => [row.level_up_resist_bonus_id], "growth");
        Names<Armor, LevelUpStatusEffectBonus>(row => [row.level_up_status_effect_bonus_id], "growth");
        Names<EquipmentMaterial, EquipmentMaterialCategory>(row => [row.equipment_material_category_id], "category");
        Names<Area, Symbol>(row => [row.symbol_id], "symbol");
        Names<Area, Chapter>(row => [row.chapter_id], "chapter", isNoneAllowed: true);
        Names<Area, ScreenInHelp>(row => [row.screen_in_help_id], "help", isNoneAllowed: true);
        Names<Area, EventPoint>(row => [row.event_point_id], "event point", isNoneAllowed: true);
        Names<Area, Shop>(row => [row.shop_id], "shop", isNoneAllowed: true);
        Names<Area, EventMissionTab>(row => [row.event_mission_tab_id], "mission tab", isNoneAllowed: true);
        Names<Area, QuestKey>(row => [row.quest_key_id], "key", isNoneAllowed: true);
        Names<Campaign, Area>(row => row.area_ids, "area");
        Names<Campaign, CampaignEffect>(row => row.campaign_effect_ids, "effect");
        Names<CampaignEffect, DropGroup>(row => row.drop_group_ids, "drop group");
        Names<Expedition, MainQuest>(row => [row.required_quest_id], "quest");
        Names<Expedition, DropGroup>(row => row.drop_group_ids, "drop group");
        Names<Unlock, MainQuest>(row => [row.trigger_quest_id], "quest");
        Names<ShopProduct, Shop>(row => [row.shop_id], "shop");
        Names<ShopProduct, EventPoint>(row => row.currency == Currency.EventPoint ? [row.currency_item_id] : [], "currency");
        Names<ShopProduct, LoginBonus>(row => [row.premium_login_bonus_id], "login bonus", isNoneAllowed: true);
        Names<Shop, EventPoint>(row => row.currency_item_ids, "currency");
        Names<EventMission, EventMissionTab>(row => [row.event_mission_tab_id], "tab");
        Names<EventDailyMission, EventMissionTab>(row => [row.event_mission_tab_id], "tab");
        Names<LoginBonusDay, LoginBonus>(row => [row.login_bonus_id], "login bonus");

        var quests = Quests(tables).Select(quest => quest.Id).ToHashSet();
        foreach (var quest in Quests(tables))
        {
            void Needs<TOther>(int id, string what, bool isNoneAllowed = false)
            {
                if (!ids[typeof(TOther)].Contains(id) && !(isNoneAllowed && id == 0))
                    faults.Add($"Quest {quest.Id}: {what} {id} has no row in {typeof(TOther).Name}.");
            }
            Needs<Area>(quest.AreaId, "area");
            Needs<Battle>(quest.BattleId, "battle", quest.QuestType == QuestType.Story);
            Needs<Scenario>(quest.ScenarioId, "scenario", quest.QuestType == QuestType.Battle);
            Needs<Enemy>(quest.TypicalEnemyId, "enemy", isNoneAllowed: true);
            Needs<QuestTicket>(quest.QuestTicketId, "ticket", isNoneAllowed: true);
            foreach (int group in quest.DropGroupIds)
                Needs<DropGroup>(group, "drop group");
            foreach (int previous in quest.PrevQuestIds.Where(id => !quests.Contains(id)))
                faults.Add($"Quest {quest.Id}: the quest {previous} before it doesn't exist.");
        }
        return faults;
    }

    /// <summary>Every list of rewards of every row, and what it belongs to.</summary>
    static IEnumerable<(string Owner, IReadOnlyList<(int Type, int Id, int Quantity)> Rewards)> Lists(Tables tables)
    {
        foreach (var quest in Quests(tables))
        {
            yield return ($"Quest {quest.Id}", [.. quest.FirstRewardTypes.Zip(quest.FirstRewardIds, quest.FirstRewardQuantities)]);
            yield return (
                $"Quest {quest.Id}",
                [.. quest.GuaranteedRewardTypes.Zip(quest.GuaranteedRewardIds, quest.GuaranteedRewardQuantities)]
            );
            yield return (
                $"Quest {quest.Id}",
                [.. quest.TypicalRewardTypes.Zip(quest.TypicalRewardIds).Select(pair => (pair.First, pair.Second, 1))]
            );
        }
        foreach (var row in tables.Array<DropGroup>())
            yield return ($"DropGroup {row.id}", [.. row.rewards.Select(r => (r.type, r.id, r.quantity))]);
        foreach (var row in tables.Array<ShopProduct>())
            yield return ($"ShopProduct {row.id}", [.. row.rewards.Select(r => (r.type, r.id, r.quantity))]);
        foreach (var row in tables.Array<StyleEpisode>())
            yield return ($"StyleEpisode {row.id}", [.. row.first_rewards.Select(r => (r.type, r.id, r.quantity))]);
        foreach (var row in tables.Array<LoginBonusDay>())
            yield return ($"LoginBonusDay {row.id}", [.. row.rewards.Select(r => (r.type, r.id, r.quantity))]);
        foreach (var row in tables.Array<KakuseiMaterialSet>())
            yield return ($"KakuseiMaterialSet {row.id}", [.. row.materials.Select(r => (r.type, r.id, r.quantity))]);
        foreach (var row in tables.Array<EquipmentMaterialSet>())
            yield return ($"EquipmentMaterialSet {row.id}", [.. row.materials.Select(r => (r.type, r.id, r.quantity))]);
        foreach (var row in tables.Array<BattleFesQuest>())
            yield return ($"Quest {row.id}", [.. row.round_rewards.Select(r => (r.type, r.id, r.quantity))]);
        foreach (var row in tables.All.SelectMany(table => table.Rows).OfType<MissionModel>())
            yield return ($"{row.GetType().Name} {row.id}", [((int)row.reward_type, row.reward_id, row.reward_quantity)]);
    }

    /// <summary>The ids of all things that players are given somewhere. Only a style and its pieces share one.</summary>
    public static IEnumerable<int> Gifts(Tables tables) =>
        Lists(tables).Where(list => !list.Owner.Contains("MaterialSet")).SelectMany(list => list.Rewards).Select(reward => reward.Id);

    static IEnumerable<string> Rewards(Tables tables, Dictionary<Type, HashSet<int>> ids)
    {
        foreach (var (owner, rewards) in Lists(tables))
        {
            foreach (var (type, id, quantity) in rewards)
            {
                if (!tableOf.TryGetValue((RewardType)type, out var table))
                    yield return $"{owner} gives a {(RewardType)type}, which has no table.";
                else if (!ids[table].Contains(id))
                    yield return $"{owner} gives {(RewardType)type} {id}, which has no row.";
                if (quantity < 1)
                    yield return $"{owner} gives {quantity} of {(RewardType)type} {id}.";
            }
            if (
                rewards
                    .Where(r => r.Type == (int)RewardType.Style)
                    .Any(style => rewards.Any(r => r.Type == (int)RewardType.StylePiece && r.Id == style.Id))
            )
                yield return $"{owner} gives a style together with its own pieces.";
        }
    }

    /// <summary>Rewards are merged by id alone; only a style and its pieces share one.</summary>
    static IEnumerable<string> RewardIds(Tables tables) =>
        tableOf
            .Values.Distinct()
            .Where(type => type != typeof(StylePiece))
            .SelectMany(type => tables.All.First(table => table.RowType == type).Rows)
            .GroupBy(row => row.id)
            .Where(group => group.Count() > 1)
            .Select(group => $"The id {group.Key} names {string.Join(" and ", group.Select(row => row.GetType().Name))}.");

    static IEnumerable<ShopProduct> Products(Tables tables) =>
        tables.Array<ShopProduct>().DistinctBy(row => ShopConstant.ProductOf(row.id));

    /// <summary>Written texts occur once; names of a line's stages and of quests in several difficulties are one text.</summary>
    static IEnumerable<string> Texts(Tables tables)
    {
        foreach (
            var (what, texts) in new (string, IEnumerable<string>)[]
            {
                ("name of a skill", tables.Array<Skill>().Select(row => row.name)),
                (
                    "name of equipment",
                    tables
                        .Array<Weapon>()
                        .Select(row => row.name)
                        .Concat(tables.Array<Armor>().Select(row => row.name))
                        .Concat(tables.Array<Accessory>().Select(row => row.name))
                ),
                ("name of a quest", Quests(tables).Where(quest => quest.Difficulty == Difficulty.Normal).Select(quest => quest.Name)),
                ("name of a product", Products(tables).Select(row => row.name)),
                ("title of a mission", tables.All.SelectMany(table => table.Rows).OfType<MissionModel>().Select(row => row.summary)),
                (
                    "line",
                    tables
                        .Array<Speech>()
                        .Select(row => row.text)
                        .Concat(tables.Array<Style>().SelectMany(row => new[] { row.flavor_text, row.gacha_text }))
                        .Concat(tables.Array<Character>().Select(row => row.flavor_text))
                        .Concat(tables.Array<Skill>().Select(row => row.flavor_text))
                        .Concat(tables.Array<Tips>().Select(row => row.text))
                        .Concat(tables.Array<LoginBonusDay>().Select(row => row.message))
                        .Concat(tables.Array<Voice>().Select(row => row.text))
                        .Concat(Products(tables).Select(row => row.description))
                        .Concat(tables.All.SelectMany(table => table.Rows).OfType<ItemModel>().Select(row => row.flavor_text))
                ),
            }
        )
        foreach (var group in texts.GroupBy(text => text))
            if (group.Key.Trim().Length == 0)
                yield return $"A {what} is empty.";
            else if (group.Count() > 1)
                yield return $"The {what} \"{group.Key}\" occurs {group.Count()} times.";
    }
}
