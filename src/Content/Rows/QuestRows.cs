using Orvane.Content.Cast;
using Orvane.Content.Stories;
using Orvane.Model.Master;

namespace Orvane.Content.Rows;

/// <summary>The quests of all six kinds in playing order, and the features that they unlock.</summary>
sealed class QuestRows(Draft draft)
{
    /// <summary>The tutorial ends with this battle; nothing else opens before.</summary>
    public const int FirstBattle = Model.TutorialRows.BATTLE_QUEST_ID;

    public const int FirstArea = 101;

    const int LastArea = 112,
        EventMusic = 120011,
        GuestMusic = 120012;

    /// <summary>
    /// The combat power with which each boss of the story is mostly won: on auto in the first chapter, by hand in the others. Its quest
    /// names it.
    /// </summary>
    static readonly int[] bossPowers = [12_000, 16_000, 17_000, 20_500, 21_500, 31_000, 42_000, 60_000, 65_000, 65_000, 70_000, 70_000];

    /// <summary>And the plain fights that auto may lose, by the area's and the fight's number.</summary>
    static readonly Dictionary<(int Home, int Number), int> plainPowers = new()
    {
        [(4, 5)] = 21_000,
        [(5, 2)] = 22_000,
        [(5, 3)] = 24_000,
        [(5, 5)] = 28_000,
        [(6, 2)] = 31_000,
        [(6, 3)] = 35_000,
        [(6, 5)] = 40_000,
        [(7, 2)] = 50_000,
        [(7, 3)] = 55_000,
        [(7, 5)] = 57_000,
    };

    readonly BattleRows battles = new(draft);

    /// <summary>The last plain quest of a story area: with it the area counts as cleared.</summary>
    public static int LastOfArea(int area) => MainQuestId(area, 6, Difficulty.Normal);

    /// <summary>What a quest of the Normal story asks for in its name, if it names anything.</summary>
    static int? PowerNamed(Entry entry) =>
        entry.IsBoss ? bossPowers[entry.Home]
        : plainPowers.TryGetValue((entry.Home, entry.Number), out int power) ? power
        : null;

    static int MainQuestId(int area, int number, Difficulty difficulty) =>
        100_000_000 + ((area - 101) / 4 + 1) * 100_000 + ((area - 101) % 4 + 1) * 1000 + number * 10 + (int)difficulty;

    static int StaminaOf(int home, Difficulty difficulty) =>
        difficulty == Difficulty.Normal ? 5 + home : 8 + (int)difficulty * 4 + home / 3;

    static int OtherQuestId(Place place, int number, Difficulty difficulty = Difficulty.Normal) =>
        (int)place.Category * 100_000_000 + place.Area * 100_000 + number * 1000 + (int)difficulty;

    public void Add()
    {
        AddMain();
        AddEvents();
        AddDaily();
        AddFestival();
        AddTrial();
        AddExplore();
        battles.AddPrologue();
        AddUnlocks();
    }

    void AddMain()
    {
        int area = FirstArea,
            episode = 0;
        foreach (string[] line in TextTable.Read(QuestTexts.Main, 1))
        {
            Entry[] entries = [.. line[0].Split(',').Select((text, i) => Entry.Read(text, area, i + 1))];
            foreach (var difficulty in Enum.GetValues<Difficulty>())
            {
                var previous = Openers(area, difficulty);
                // Only battles are played again.
                foreach (var entry in entries.Where(entry => difficulty == Difficulty.Normal || !entry.IsStory))
                    previous = [AddMain(entry, difficulty, episode + entry.Number, previous).id];
            }
            episode += entries.Length;
            area++;
        }
    }

    /// <summary>A quest of the main story as it is written.</summary>
    /// <param name="Number">In its area, from 1.</param>
    /// <param name="Scene">Where it plays.</param>
    sealed record Entry(int Area, int Number, string Title, bool IsStory, bool IsBoss, Place Scene)
    {
        /// <summary>The areas count from 0 where strength depends on them.</summary>
        public int Home => Area - FirstArea;

        public static Entry Read(string text, int area, int number)
        {
            string[] parts = text.Split('@');
            var scene = Atlas.Of(parts.Length > 1 ? int.Parse(parts[1]) : area);
            return new(area, number, parts[0].TrimStart('*', '!'), parts[0][0] == '*', parts[0][0] == '!', scene);
        }
    }

    MainQuest AddMain(Entry entry, Difficulty difficulty, int episode, List<int> previous)
    {
        var quest = draft.Add(
            new MainQuest
            {
                id = MainQuestId(entry.Area, entry.Number, difficulty),
                name = entry.Title,
                quest_type = entry.IsStory ? QuestType.Story : QuestType.Battle,
                difficulty = difficulty,
                // The highest one decides whether the area counts as cleared.
                sort_order = episode * 10 - (int)difficulty,
                number_of_story_banner = episode,
                area_id = entry.Area,
                banner = entry.Scene.Stage,
                list_banner = entry.Area,
                stamina = entry.IsStory ? 0 : StaminaOf(entry.Home, difficulty),
                prev_quest_ids = previous,
            }
        );
        if (entry.IsStory)
            TellStory(quest, Atlas.Of(entry.Area));
        else
        {
            Fight(quest, BoutOf(quest.id, entry, difficulty));
            quest.drop_group_ids = DropRows.ForArea(draft, entry.Area, entry.Home, difficulty);
        }
        // Whom a boss lets into the explorations can enter each of them once.
        (RewardType, int)[] gifts =
            quest.id == OpenerOf(601) ? [(RewardType.QuestTicket, ItemRows.TrapdoorTicket), (RewardType.QuestTicket, ItemRows.AtticTicket)]
            : entry.IsBoss ? [(RewardType.StaminaPotion, ItemRows.SmallPotion)]
            : [];
        foreach (var (type, gift) in gifts)
            quest.first_rewards.Add(
                new()
                {
                    type = (int)type,
                    id = gift,
                    quantity = 1,
                }
            );
        SetFirstReward(
            quest,
            entry.IsStory ? 50
                : entry.IsBoss ? 60
                : 30
        );
        return quest;
    }

    static Bout BoutOf(int quest, Entry entry, Difficulty difficulty)
    {
        int[] sizes =
            quest == FirstBattle ? [3]
            // Whom to strike first is decided with fresh battle points.
            : entry.IsBoss && Foes.Of(entry.Area).Aides.Length > 0 ? [3]
            : entry.IsBoss ? [3, 4, 3]
            : entry.Number % 2 == 0 ? [3, 4]
            : [2, 3, 5];
        int level = entry.Home + ((int)difficulty - 1) * EnemyLevels.VariantStep;
        return new(Atlas.Of(entry.Area), level, sizes, entry.IsBoss)
        {
            Power = difficulty == Difficulty.Normal ? PowerNamed(entry) : null,
            Scene = entry.Scene,
            OpeningRound =
                !Screenplay.IsWritten($"{quest}-start") ? null
                // What is to be kept for the boss is told before any of it is spent.
                : entry.Home == 4 ? 1
                : sizes.Length,
            HasEnding = Screenplay.IsWritten($"{quest}-end"),
        };
    }

    /// <summary>
    /// The quests that open an area's difficulty. Strength rises through all areas on Normal, then on Hard, then on VeryHard, and only
    /// the bosses on Normal name theirs: so each opens with the boss that is one step weaker, and with its own area's easier one.
    /// </summary>
    static List<int> Openers(int area, Difficulty difficulty) =>
        (area, difficulty) switch
        {
            (FirstArea, Difficulty.Normal) => [],
            (_, Difficulty.Normal) => [LastOfArea(area - 1)],
            (FirstArea, _) => [MainQuestId(area, 6, difficulty - 1), MainQuestId(LastArea, 6, difficulty - 1)],
            _ => [MainQuestId(area, 6, difficulty - 1), MainQuestId(area - 1, 6, difficulty)],
        };

    /// <summary>
    /// The quest with which an area beside the story opens, when the party is strong enough for it: always a boss. What is shown on the
    /// map interrupts the way to the next quest, but after a boss the map shows the story's next area anyway.
    /// </summary>
    public static int OpenerOf(int area) =>
        area switch
        {
            204 => LastOfArea(104),
            < 300 => LastOfArea(102),
            < 400 => LastOfArea(101),
            _ => LastOfArea(103),
        };

    /// <summary>The header shows 0, 50 and 150 jewels while the tutorial plays the first three quests.</summary>
    void SetFirstReward(QuestModel quest, int jewels)
    {
        jewels = quest.id switch
        {
            Model.TutorialRows.STORY_QUEST_ID => 0,
            Model.TutorialRows.SECOND_STORY_QUEST_ID => 50,
            FirstBattle => 100,
            _ => jewels,
        };
        if (jewels > 0)
            quest.first_rewards.Add(
                new()
                {
                    type = (int)RewardType.GeneralResource,
                    id = ItemRows.FreeJewel,
                    quantity = jewels,
                }
            );
        // Rewards with a bonus lead the banner. A boss of the main story shows what its first clear brings.
        var shown = quest
            .point_bonuses.Select(bonus => (type: (int)bonus.reward_type, id: bonus.reward_id))
            .Concat(quest.drop_group_ids.SelectMany(id => draft.Get<DropGroup>(id).rewards).Select(r => (r.type, r.id)))
            .Distinct()
            .Take(quest is MainQuest && quest.first_rewards.Count > 1 ? 0 : 3)
            .ToList();
        quest.typical_rewards_category = shown.Count > 0 ? TypicalRewardsCategory.DropReward : TypicalRewardsCategory.FirstReward;
        if (shown.Count == 0)
            shown = [.. quest.first_rewards.Select(r => (r.type, r.id))];
        quest.typical_rewards = [.. shown.Select(r => new QuestModel.TypicalReward { type = r.type, id = r.id })];
    }

    void TellStory(QuestModel quest, Place place)
    {
        quest.scenario_id = quest.id;
        // The tutorial asks for this script by its name.
        string script = quest.id == Model.TutorialRows.STORY_QUEST_ID ? "10101-010" : $"{quest.id / 1000}-{quest.id % 1000 / 10:00}0";
        draft.Add(
            new Scenario
            {
                id = quest.id,
                name = $"{place.Name}「{quest.name}」",
                scenario_script_name = script,
            }
        );
    }

    void Fight(QuestModel quest, Bout bout)
    {
        if (bout.Power is { } power)
            quest.name = Model.QuestTitle.Asking(quest.name, power);
        quest.battle_id = quest.id;
        quest.typical_enemy_id = battles.Add(quest.id, bout);
        var kind = draft.Get<BaseEnemy>(draft.Get<Enemy>(quest.typical_enemy_id).base_enemy_id);
        (quest.illust_category, quest.illust_id) = (IllustCategory.Enemy, kind.pc_flag ? 0 : kind.illust);
        quest.rewards.Add(
            new()
            {
                type = (int)RewardType.GeneralResource,
                id = ItemRows.Aurum,
                quantity = 200 + bout.Level * 140,
            }
        );
    }

    void AddEvents()
    {
        int area = 200;
        // Levels 8 to 11 are left out, here and in the daily areas: replaying their high ranks would let any party outgrow chapter 2.
        Challenge[] challenges = [new(1, 12_000), new(3, 14_000), new(5, 25_000), new(7, 55_000), new(12, 90_000)];
        Challenge suitor = new(4, 24_000);
        foreach (string[] line in TextTable.Read(QuestTexts.Event, 1))
        {
            var place = Atlas.Of(++area);
            int point = draft.Get<Area>(area).event_point_id,
                home = area - 201,
                previous = OpenerOf(area),
                number = 0;
            string[] titles = line[0].Split(',');
            foreach (string title in titles)
            {
                int id = OtherQuestId(place, ++number);
                var quest = draft.Add(
                    new EventQuest
                    {
                        id = id,
                        name = title.TrimStart('*', '!'),
                        quest_type = title[0] == '*' ? QuestType.Story : QuestType.Battle,
                        sort_order = number,
                        banner = area,
                        list_banner = area,
                        area_id = area,
                        prev_quest_ids = [previous],
                        stamina = title[0] == '*' ? 0 : 5 + number * 2,
                        clear_limit = titles.Length == 1 ? 1 : 0,
                    }
                );
                previous = id;
                if (title[0] == '*')
                    TellStory(quest, place);
                else
                {
                    bool isBoss = title[0] == '!';
                    var challenge = titles.Length == 1 ? suitor : challenges[number - 2];
                    Fight(quest, new(place, challenge, isBoss ? [3, 3, 3] : [3, 4], isBoss) { Music = isBoss ? GuestMusic : EventMusic });
                    quest.drop_group_ids = [.. DropRows.ForArea(draft, area, home * 3, Difficulty.Normal)];
                    if (point > 0)
                    {
                        quest.rewards.Add(
                            new()
                            {
                                type = (int)RewardType.EventPoint,
                                id = point,
                                quantity = 20 * number,
                            }
                        );
                        quest.point_bonuses.Add(
                            new()
                            {
                                reward_type = RewardType.EventPoint,
                                reward_id = point,
                                bonus_rate = 2,
                                daily_limit = 3,
                            }
                        );
                    }
                }
                // The ticket and the gacha that takes it end with this area.
                if (area == 204)
                    quest.first_rewards.Add(
                        new()
                        {
                            type = (int)RewardType.GachaTicket,
                            id = ItemRows.FarewellTicket,
                            quantity = 1,
                        }
                    );
                SetFirstReward(quest, title[0] == '!' ? 100 : 30);
            }
        }
    }

    void AddDaily()
    {
        int area = 300;
        Challenge[] challenges = [new(0, 12_000), new(4, 16_000), new(7, 55_000), new(16, 75_000), new(24, 110_000)];
        foreach (string[] line in TextTable.Read(QuestTexts.Daily, 1))
        {
            var place = Atlas.Of(++area);
            int previous = OpenerOf(area),
                number = 0;
            foreach (string title in line[0].Split(','))
            {
                int id = OtherQuestId(place, ++number),
                    grade = Math.Min(number, 4);
                var quest = draft.Add(
                    new DailyQuest
                    {
                        id = id,
                        name = title,
                        sort_order = number,
                        banner = area,
                        list_banner = area,
                        area_id = area,
                        stamina = 6 + number * 2,
                        prev_quest_ids = [previous],
                    }
                );
                previous = id;
                Fight(quest, new(place, challenges[number - 1], number < 3 ? [3] : [3, 4], hasBoss: number == 5));
                quest.drop_group_ids =
                [
                    DropRows.Add(
                        draft,
                        area * 10 + number,
                        area switch
                        {
                            301 =>
                            [
                                (RewardType.Weapon, 501_000_100 + Math.Clamp(grade + 1, 3, 5) * 100_000, 1, 32),
                                (RewardType.MainArmor, 502_000_100 + Math.Clamp(grade + 1, 3, 5) * 100_000, 1, 28),
                                (RewardType.SubArmor, 503_000_100 + Math.Clamp(grade + 1, 3, 5) * 100_000, 1, 30),
                                (RewardType.StaminaPotion, ItemRows.SmallPotion, 1, 10),
                            ],
                            302 =>
                            [
                                (RewardType.SkillMaterial, ItemRows.SkillMaterialId(0, grade - 1), 2, 40),
                                (RewardType.SkillMaterial, ItemRows.SkillMaterialId(1, grade - 1), 1, 30),
                                (RewardType.SkillMaterial, ItemRows.SkillMaterialId(2, grade - 1), 1, 20),
                            ],
                            _ => new[]
                            {
                                (RewardType.Food, ItemRows.FirstFood + number - 1, 2, 50),
                                (RewardType.GachaTicket, ItemRows.DrawTicket, 1, 5),
                                (RewardType.ReturnTicket, ItemRows.ReturnTicket, 1, 15),
                            },
                        }
                    ),
                ];
                // Nothing finer is left for the last fight, except at the food stalls.
                if (number == 5 && area != 303)
                    quest.drop_group_ids.Add(quest.drop_group_ids[0]);
                SetFirstReward(quest, 20);
            }
        }
    }

    void AddFestival()
    {
        var place = Atlas.Of(401);
        int id = OtherQuestId(place, 1);
        var quest = draft.Add(
            new BattleFesQuest
            {
                id = id,
                // Each of its rounds is harder and rewarded by itself, so a party need not be able to win them all.
                name = Model.QuestTitle.Asking(QuestTexts.Festival, 17_000, 110_000),
                sort_order = 1,
                banner = 401,
                list_banner = 401,
                area_id = 401,
                stamina = 10,
                prev_quest_ids = [OpenerOf(401)],
            }
        );
        Fight(
            quest,
            new(place, Level: 21, [2, 2, 3, 3, 4, 4, 5, 5, 5, 3], HasBoss: true)
            {
                Against = [.. Enumerable.Range(102, 10)],
                Climb = 2,
                Music = EventMusic,
            }
        );
        for (int round = 1; round <= 10; round++)
            quest.round_rewards.Add(
                round % 5 == 0
                    ? new()
                    {
                        type = (int)RewardType.GeneralResource,
                        id = ItemRows.FreeJewel,
                        quantity = round * 20,
                        round = round,
                    }
                    : new()
                    {
                        type = (int)RewardType.SkillMaterial,
                        id = ItemRows.SkillMaterialId(round % 3, Math.Min(round / 3, 3)),
                        quantity = 2,
                        round = round,
                    }
            );
    }

    void AddTrial()
    {
        // The areas whose bosses are the examiners.
        int[] examiners = [101, 102, 104, 103, 105, 107, 108, 110, 111, 112];
        Challenge[] challenges =
        [
            new(2, 15_000),
            new(5, 40_000),
            new(7, 78_000),
            new(10, 85_000),
            new(14, 95_000),
            new(19, 100_000),
            new(24, 102_000),
            new(26, 104_000),
            new(29, 106_000),
            new(32, 108_000),
        ];
        var place = Atlas.Of(501);
        int previous = OpenerOf(501),
            number = 0;
        foreach (string title in TextTable.Read(QuestTexts.Trial, 1).Single()[0].Split(','))
        {
            int id = OtherQuestId(place, ++number),
                examiner = examiners[number - 1];
            var quest = draft.Add(
                new TrialQuest
                {
                    id = id,
                    name = title,
                    sort_order = number,
                    // Each examiner brings the scenery of its own area.
                    banner = examiner,
                    list_banner = 501,
                    area_id = 501,
                    stamina = 10,
                    clear_limit = 1,
                    prev_quest_ids = [previous],
                }
            );
            previous = id;
            Fight(quest, new(place, challenges[number - 1], [5, 3], hasBoss: true) { Against = [examiner], Scene = Atlas.Of(examiner) });
            quest.drop_group_ids =
            [
                DropRows.Add(
                    draft,
                    5010 + number,
                    (RewardType.SkillMaterial, ItemRows.SkillMaterialId(number % 3, Math.Min(number / 3, 3)), 3, 100)
                ),
            ];
            SetFirstReward(quest, 20 + number * 5);
        }
    }

    void AddExplore()
    {
        int area = 600;
        Challenge[] challenges = [new(3, 14_000), new(7, 55_000), new(14, 80_000), new(22, 105_000)];
        foreach (string[] line in TextTable.Read(QuestTexts.Explore, 1))
        {
            var place = Atlas.Of(++area);
            int previous = OpenerOf(area),
                number = 0;
            foreach (string title in line[0].Split(','))
            {
                int id = OtherQuestId(place, ++number);
                var quest = draft.Add(
                    new ExploreQuest
                    {
                        id = id,
                        name = title.TrimStart('!'),
                        sort_order = number,
                        banner = area,
                        list_banner = area,
                        area_id = area,
                        prev_quest_ids = [previous],
                        quest_ticket_id = area == 601 ? ItemRows.TrapdoorTicket : ItemRows.AtticTicket,
                        quest_ticket_quantity = 1,
                    }
                );
                previous = id;
                Fight(quest, new(place, challenges[number - 1], number == 4 ? [4, 4, 3] : [3, 5], hasBoss: number == 4));
                quest.drop_group_ids = DropRows.ForArea(draft, area, area == 601 ? 6 : 4, (Difficulty)Math.Min(number, 3));
                if (number == 4)
                    quest.drop_group_ids.Add(quest.drop_group_ids[0]);
                quest.point_bonuses.Add(
                    new()
                    {
                        reward_type = RewardType.GeneralResource,
                        reward_id = ItemRows.Aurum,
                        bonus_rate = 2,
                        daily_limit = 2,
                    }
                );
                SetFirstReward(quest, 40);
            }
        }
    }

    /// <summary>
    /// What the boss of an area opens is told in one window, whose button leads to the first of its rows: the one that helps most
    /// against the next boss. Forged weapons strike far harder, so the smith waits until players have thought their way past
    /// the first bosses.
    /// </summary>
    void AddUnlocks() =>
        draft.AddFrom(
            1,
            new[]
            {
                ("Shop_Daily", 101),
                ("Shop_Weekly", 101),
                ("Quest_Daily_301", 101),
                ("Dojo_Lesson", 102),
                ("Dojo_Expedition", 102),
                ("Quest_Daily_302", 102),
                ("Quest_Daily_303", 102),
                ("Smith_EquipmentGrow", 103),
                ("Dojo_SkillAwake", 103),
                ("Quest_Challenge_501", 103),
                ("Quest_Challenge_601", 103),
                ("Quest_Challenge_602", 103),
            }.Select(pair => new Unlock { feature_to_unlock = pair.Item1, trigger_quest_id = LastOfArea(pair.Item2) })
        );
}
