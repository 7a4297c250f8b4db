/*
 * Checks the rules of the quest map without a server: which areas are open, what is new, what is
 * unlocked and what is selected. The constructor installs tables with one chapter and five areas;
 * each test adds the quests it needs and feeds a made-up server answer through Load. Tests that
 * look at the selection then call SetCurrentChapters, SetCurrentChapter and LoadQuestDatas in that
 * order. Preferences, settings, tables and time are static, so they are set up anew for each test,
 * and Dispose gives tables and time back.
 */
using System.Globalization;
using Orvane.Flux;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Tests;

using Campaign = Orvane.Model.Master.Campaign;

/// <summary>The rules of the quest map, over small tables and a clock that stands.</summary>
public sealed class QuestTests : IDisposable
{
    /// <summary>
    /// Ids of the areas in the tables below. Some test data repeats them as text, such as "102" for
    /// HARBOUR and "Quest_Daily_301" for DAILY, and has to change with them.
    /// </summary>
    const int OLD_TOWN = 101,
        HARBOUR = 102,
        DAILY = 301,
        FESTIVAL = 401,
        EVENT = 201;

    readonly Engine.Tests.Stage stage = new();
    readonly Tables tables = new();
    readonly QuestStore store;
    readonly QuestAction action;

    public QuestTests()
    {
        // Empty preferences come before the settings are initialized, so that areas shown or
        // features unlocked in an earlier test are not remembered.
        Preferences.Player = new Preferences();
        PlayerSetting.Initialize();
        // Store and action must share one dispatcher, for that is the only way the action's
        // results reach the store.
        var dispatcher = new Dispatcher();
        store = new QuestStore(dispatcher);
        action = new QuestAction(dispatcher);
        tables.Of<Chapter>().SetObjectArray([new() { id = 1 }]);
        tables
            .Of<Area>()
            .SetObjectArray([
                new()
                {
                    id = OLD_TOWN,
                    quest_category = QuestCategory.Main,
                    chapter_id = 1,
                },
                new()
                {
                    id = HARBOUR,
                    quest_category = QuestCategory.Main,
                    chapter_id = 1,
                },
                new() { id = DAILY, quest_category = QuestCategory.Daily },
                new() { id = FESTIVAL, quest_category = QuestCategory.BattleFes },
                new() { id = EVENT, quest_category = QuestCategory.Event },
            ]);
        tables.Install();
    }

    public void Dispose()
    {
        TimeManager.ResetTimeWarp();
        tables.Uninstall();
        stage.Dispose();
    }

    static DateTime At(string time) => DateTime.Parse(time, CultureInfo.InvariantCulture);

    /// <summary>
    /// Brings a server answer into the store in the order the map needs: the answer, the quest just
    /// played, then quests, unlocks and areas built from them. The defaults 0 and false stand for a
    /// visit that does not come from a battle.
    /// </summary>
    void Load(QuestInfoResult info, int played = 0, bool isClear = false)
    {
        // Fills each public field that a test left null with an empty instance, so tests name only
        // the lists they care about. A new field type needs a constructor without parameters for
        // this to work.
        foreach (var list in typeof(QuestInfoResultBase).GetFields())
            if (list.GetValue(info) == null)
                list.SetValue(info, Activator.CreateInstance(list.FieldType));
        action.SetQuestInfoResult(info);
        action.SetPreviousQuestId(played, isClear);
        action.SetAllQuests();
        action.UnlockFeatures();
        action.SetAllAreas();
    }

    // 2 March 2026 is a Monday. A game day begins at 04:00.
    [Theory]
    [InlineData("1 2 3", "2026-03-02T10:00", true, "2026-03-05T04:00"), InlineData("1 2 3", "2026-03-05T02:00", true, "2026-03-05T04:00")]
    [InlineData("1 2 3", "2026-03-05T10:00", false, null), InlineData("6 7", "2026-03-08T02:00", true, "2026-03-09T04:00")]
    [
        InlineData("1 6 7", "2026-03-07T12:00", true, "2026-03-09T04:00"),
        InlineData("1 2 3 4 5 6 7", "2026-03-02T10:00", true, "2026-03-09T04:00")
    ]
    public void A_daily_area_is_open_through_its_days_in_a_row(string days, string now, bool isOpen, string? closes)
    {
        // The container hands out the row that the rules themselves read, so setting its days here
        // changes the area under test.
        var area = AreaContainer.Get(DAILY)!;
        // Day 1 is Monday and 7 is Sunday. With "1 2 3" the area closes on Thursday at 04:00, and
        // Thursday at 02:00 still belongs to Wednesday. A row of days does not run on into the
        // next week: "1 6 7" on a Saturday closes on Monday at 04:00, although Monday is an open
        // day too.
        area.open_days_of_week = [.. days.Split(' ').Select(int.Parse)];
        TimeManager.Sync(At(now));
        Load(new() { DailyAreas = [new() { AreaId = DAILY }] });
        // A closed area has no closing time, so both sides of the comparison must be nullable.
        Assert.Equal((isOpen, closes == null ? null : (int?)TimeUtil.ToUnixTime(At(closes))), (area.IsOpen, area.ClosedAt));
    }

    [Theory]
    [
        InlineData("2026-03-04T10:00", "2026-03-09T04:00"),
        InlineData("2026-03-02T03:00", "2026-03-02T04:00"),
        InlineData("2026-03-02T10:00", "2026-03-09T04:00")
    ]
    public void A_festival_lasts_until_the_coming_monday_and_is_announced_each_week(string now, string closes)
    {
        TimeManager.Sync(At(now));
        Load(new() { ChallengeAreaIds = [FESTIVAL] });
        // On a Monday the hour decides: at 03:00 the festival ends an hour later, at 10:00 it
        // lasts for another week.
        Assert.Equal((int)TimeUtil.ToUnixTime(At(closes)), store.AllAreas[0].ClosedAt);
        Assert.Single(store.NewDisplayAreas);
        // Remembers the areas as shown. The list of new ones shrinks only when SetAllAreas builds
        // it again.
        action.SaveDisplayedNewAreas();
        action.SetAllAreas();
        Assert.Empty(store.NewDisplayAreas);
        // Seven days later another festival week runs, so what was saved for the last one no
        // longer hides the area.
        TimeManager.Sync(At(now).AddDays(7));
        action.SetAllAreas();
        Assert.Single(store.NewDisplayAreas);
    }

    // Quest 10 opens the others, as far as they are there.
    [Theory]
    [
        InlineData("11 12 20", "11", "Hard", "102", 10, true),
        InlineData("20", "", "", "102", 10, false),
        InlineData("11", "11", "", "", 11, true)
    ]
    public void A_first_clear_shows_what_it_opened(string next, string quests, string difficulties, string areas, int selected, bool isList)
    {
        // Quest 21 also needs quest 11, which is never cleared here, and the server's answer does
        // not list it. It must not turn up as new in any case.
        MainQuest[] rows =
        [
            new() { id = 10, area_id = OLD_TOWN },
            new()
            {
                id = 11,
                area_id = OLD_TOWN,
                prev_quest_ids = [10],
            },
            new()
            {
                id = 12,
                area_id = OLD_TOWN,
                difficulty = Difficulty.Hard,
                prev_quest_ids = [10],
            },
            new()
            {
                id = 20,
                area_id = HARBOUR,
                prev_quest_ids = [10],
            },
            new()
            {
                id = 21,
                area_id = HARBOUR,
                prev_quest_ids = [10, 11],
            },
        ];
        var there = next.Split(' ').Select(int.Parse).ToHashSet();
        tables.Of<MainQuest>().SetObjectArray([.. rows.Where(row => row.id is 10 or 21 || there.Contains(row.id))]);
        // Quest 10 has a clear count of 1 and is also given as the quest just won, which together
        // make this its first clear.
        Load(
            new()
            {
                MainAreaIds = [OLD_TOWN, HARBOUR],
                MainQuests = [new() { QuestId = 10, ClearCount = 1 }, .. there.Select(id => new QuestInfo { QuestId = id })],
            },
            10,
            true
        );
        action.SetCurrentChapters();
        action.SetCurrentChapter(0);
        action.LoadQuestDatas();
        // With "11 12 20", 11 is a new quest, 12 shows up only as the new difficulty Hard, and 20
        // only as the new area 102. The selection moves on to 11 when that is the one thing
        // opened; otherwise it stays at 10. With "20" alone the current area has gained nothing,
        // so its quest list is not shown.
        Assert.Equal(
            (quests, difficulties, areas, selected, isList),
            (
                string.Join(' ', store.NewQuests.Select(quest => quest.Id)),
                string.Join(' ', store.NewCurrentAreaDifficulties),
                string.Join(' ', store.NewAreas.Select(area => area.id)),
                store.CurrentQuest!.Id,
                store.IsShowQuest()
            )
        );
        // Even when the harbour opens, the map stays in the area of the quest just played.
        Assert.Equal(OLD_TOWN, store.CurrentArea!.id);
    }

    [Theory]
    [InlineData(0, 1), InlineData(1, 0)] // The story goes on in the second chapter, or is over.
    public void Each_visit_begins_where_the_story_goes_on_or_else_where_the_last_one_ended(int clears, int chapter)
    {
        tables.Of<Chapter>().SetObjectArray([new() { id = 1 }, new() { id = 2 }]);
        AreaContainer.Get(HARBOUR)!.chapter_id = 2;
        tables.Of<MainQuest>().SetObjectArray([new() { id = 10, area_id = OLD_TOWN }, new() { id = 20, area_id = HARBOUR }]);
        Load(
            new()
            {
                MainAreaIds = [OLD_TOWN, HARBOUR],
                MainQuests = [new() { QuestId = 10, ClearCount = 1 }, new() { QuestId = 20, ClearCount = clears }],
            }
        );
        action.SetCurrentChapters();
        // Nothing has been visited yet, so both cases begin in the second chapter, at index 1.
        Assert.Equal(1, store.CurrentChapterIndex);
        action.SetCurrentChapter(0);
        // After the player has gone to chapter 0, a visit returns to index 1 while quest 20 is
        // still uncleared. Once the story is over, it stays at 0.
        action.SetCurrentChapters();
        Assert.Equal(chapter, store.CurrentChapterIndex);
    }

    [Fact]
    public void A_boss_who_is_beaten_for_good_takes_the_area_along()
    {
        tables
            .Of<EventQuest>()
            .SetObjectArray([
                new()
                {
                    id = 50,
                    area_id = EVENT,
                    clear_limit = 1,
                },
            ]);
        tables.Of<MainQuest>().SetObjectArray([new() { id = 10, area_id = OLD_TOWN }]);
        QuestInfoResult Info(int clears) =>
            new()
            {
                MainAreaIds = [OLD_TOWN],
                EventAreaIds = [EVENT],
                MainQuests = [new() { QuestId = 10 }],
                EventQuests = [new() { QuestId = 50, ClearCount = clears }],
            };
        Load(Info(0));
        Assert.True(store.AllAreas[0].IsBossBattle);
        // One clear reaches the clear_limit of 1. The area leaves AllAreas, but VanishArea still
        // holds it so that its going can be shown.
        Load(Info(1), 50, true);
        Assert.Equal([OLD_TOWN], store.AllAreas.Select(area => area.id));
        Assert.Equal(EVENT, store.VanishArea?.id);
        action.SetCurrentChapters();
        action.SetCurrentChapter(0);
        action.LoadQuestDatas();
        // The quest played last lies in the vanished area, so the selection has to fall back to
        // one that is left.
        Assert.Equal(OLD_TOWN, store.CurrentArea!.id);
    }

    [Fact]
    public void Cleared_quests_unlock_features_once_they_are_shown()
    {
        tables.Of<MainQuest>().SetObjectArray([new() { id = 10, area_id = OLD_TOWN }]);
        tables.Of<Unlock>().SetObjectArray([new() { feature_to_unlock = "Quest_Daily_301", trigger_quest_id = 10 }]);
        // The same row object is kept through all loads, so its lock can be compared before and
        // after.
        var daily = AreaContainer.Get(DAILY)!;
        QuestInfoResult Info(int clears) =>
            new() { DailyAreas = [new() { AreaId = DAILY }], MainQuests = [new() { QuestId = 10, ClearCount = clears }] };
        Load(Info(0));
        Assert.True(daily.IsLock);
        // No played quest is passed: the clear count alone opens the feature.
        Load(Info(1));
        Assert.False(daily.IsLock);
        Assert.Equal([DAILY], store.UnlockEffectAreaIds);
        // Moves the unlock into the player's settings and empties the pending list, so its effect
        // is not shown again.
        action.SaveAndResetUnlockInfo();
        Assert.True(PlayerSetting.I.UnlockSetting.IsUnlocked("Quest_Daily_301"));
        Assert.Empty(store.UnlockContents);

        // Another account on the same device has cleared nothing.
        Load(new());
        // The table rows outlive a load. Quest 10 is missing from the new answer, so its clear
        // mark has to be taken away and not merely left untouched.
        Assert.False(MainQuestContainer.Get(10)!.IsClear);
    }

    [Fact]
    public void An_area_lists_its_quests_by_difficulty_and_of_a_boss_only_the_last()
    {
        tables
            .Of<MainQuest>()
            .SetObjectArray([
                new() { id = 101, area_id = OLD_TOWN },
                new()
                {
                    id = 102,
                    area_id = OLD_TOWN,
                    quest_type = QuestType.Story,
                },
                new() { id = 103, area_id = OLD_TOWN },
            ]);
        tables
            .Of<Campaign>()
            .SetObjectArray([
                new()
                {
                    // The campaign ends in the present second and must still count as running.
                    area_ids = [OLD_TOWN],
                    campaign_effect_ids = [7],
                    end_at = TimeManager.ClientTimeStamp32,
                },
            ]);
        // Area 999 and quest 404 are in no table. They are passed over without an exception, as
        // the single area and the three quests below show.
        Load(
            new()
            {
                MainAreaIds = [OLD_TOWN, 999],
                MainQuests = [.. new[] { 101, 102, 103, 404 }.Select(id => new QuestInfo { QuestId = id })],
            }
        );
        int[] Ids(Difficulty difficulty) => [.. store.GetDifficultyQuests(difficulty, OLD_TOWN).Select(quest => quest.Id)];
        // The rows leave their difficulty unset, which counts as Normal. The highest id comes
        // first, and story quests are listed like the others.
        Assert.Equal([103, 102, 101], Ids(Difficulty.Normal));
        Assert.Empty(Ids(Difficulty.Hard));
        Assert.Equal([7], store.AllAreas.Single().CampaignEffectIds);
        // Set by hand, since no quest here would make this a boss area. The list then shrinks from
        // three quests to the last one, 103.
        store.AllAreas[0].IsBossBattle = true;
        Assert.Equal([103], Ids(Difficulty.Normal));
    }

    /// <summary>
    /// From one full day on only the days are told: 1 day and 5 hours become "1日". Below that, each
    /// part has two digits, also when nothing is left.
    /// </summary>
    [Theory]
    [InlineData(0, 9, 5, 3, "09:05:03"), InlineData(1, 5, 0, 0, "1日"), InlineData(0, 0, 0, 0, "00:00:00")]
    public void The_time_left_is_told_in_days_or_hours(int days, int hours, int minutes, int seconds, string text) =>
        Assert.Equal(text, QuestUtil.GetDiffTimeString(new TimeSpan(days, hours, minutes, seconds), displaySeconds: true));
}
