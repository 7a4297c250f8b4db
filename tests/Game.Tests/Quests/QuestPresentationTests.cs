using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Play;
using Orvane.Quest;
using static Orvane.Tests.QuestPlay;
using Tab = Orvane.QuestContent.QuestCategoryButtons;

namespace Orvane.Tests;

/// <summary>What the map presents after a clear and when the calendar has moved on.</summary>
public sealed class QuestPresentationTests
{
    static string NameOf(int areaId) => AreaContainer.Get(areaId)!.name;

    [Fact]
    public void A_new_player_clears_the_first_chapter_and_is_shown_once_what_the_server_newly_lists()
    {
        using var game = new PlayedGame();
        Assert.Empty(game.Visit());
        foreach (var quest in MainQuestContainer.Array.Where(row => row is { area_id: <= 104, difficulty: Difficulty.Normal }))
        {
            var before = Open(game);
            game.SelectQuest(quest.id);
            game.Drive($"tap Quest{quest.id}");
            if (quest.quest_type == QuestType.Story)
                game.Drive("view StoryloomView\nread" + (quest.first_rewards.Count > 0 ? "\ndialog FirstClearDialog\ntap \"OK\"" : ""));
            else
            {
                game.Quickly("dialog QuestDetailAndPartySelectDialog\ntap questStartButton\nview BattleTopView");
                game.Win();
                game.Drive("server set profile.stamina 50\ntap EndButton");
            }
            game.Drive("view QuestView");

            var unlocks = UnlockContainer.Array.Where(row => row.trigger_quest_id == quest.id).Select(UnlockHelper.GetContentsName);
            var expected = Open(game).Except(before).Concat(unlocks.Distinct().Select(name => $"unlock {name}"));
            var windows = game.Windows();
            Assert.InRange(windows.Count, 0, 1);
            Assert.Equal(expected.Order(), windows.SelectMany(told => told).Order());
            AssertFree(game);
            // What opens beside the story doesn't lead away from it.
            if (
                MainQuestContainer.Array.FirstOrDefault(row => row.area_id == quest.area_id && row.prev_quest_ids.Contains(quest.id)) is
                { difficulty: Difficulty.Normal } next
            )
                Assert.Equal((QuestMapPane.ShowSelect.QUEST, next.id), (FreePane!.Shown, Store.CurrentQuest!.Id));
        }
        // The next chapter has begun.
        Assert.Equal([105], Store.CurrentAreas.Select(area => area.id));
        game.Drive("tap Area105\nsee \"空に落ちる\"\nwait 1\nback\nwait 1.2\nback\npane HomeTopPane");
        Assert.Empty(game.Visit());
    }

    /// <summary>The areas and harder difficulties that the server lists. Areas that are unlocked by name are announced with that.</summary>
    static List<string> Open(PlayedGame game)
    {
        var info = game.Listed();
        var areas = info
            .MainAreaIds.Concat(info.EventAreaIds)
            .Concat(info.ChallengeAreaIds)
            .Concat(info.DailyAreas.Select(area => area.AreaId));
        var harder = info
            .MainQuests.Select(one => MainQuestContainer.Get(one.QuestId)!)
            .Where(quest => quest.difficulty != Difficulty.Normal);
        areas = areas.Where(id => UnlockHelper.GetUnlockForQuest(id) == null);
        return [.. areas.Select(id => $"area {NameOf(id)}"), .. harder.Select(quest => $"{quest.difficulty} {NameOf(quest.area_id)}")];
    }

    /// <summary>Nothing is left hidden, and header, footer and back key work.</summary>
    static void AssertFree(PlayedGame game)
    {
        game.Drive("wait 0.6");
        Assert.True(Store.EnableBackKey);
        Assert.All(["BackButton", "staminaButton"], name => Assert.NotNull(Finder.Reach(Finder.Find(new Word(name, IsQuoted: false))!)));
        Assert.All(game.Find<QuestMapManager>().AreaSymbolDictionary.Values, symbol => Assert.True(symbol.IsAppear));
        Assert.All(Scenes.FindAll<SlidingRow>(), row => Assert.Equal(0, row.Button.Transform.LocalPosition.X, 0.01f));
    }

    [Fact]
    public void A_beaten_boss_vanishes_with_its_area()
    {
        using var game = new PlayedGame("middle day=2026-04-01");
        game.ReturnFrom(220401001);
        var map = game.Find<QuestMapManager>();
        Assert.True(map.VanishSymbol!.IsAppear);
        Assert.Equal([$"ボス討伐を完了しました！\n\n{NameOf(204)}"], game.Presented());
        AssertFree(game);
        Assert.Null(map.VanishSymbol);
        Assert.Equal([202, 201], Store.CurrentAreas.Select(area => area.id));
        game.SelectQuest(220101001);
        Assert.Empty(game.Visit());
    }

    [Theory]
    [InlineData(330301001, "2026-04-01T12:00")] // A key's window is over.
    [InlineData(330201001, "2026-04-02T04:00")] // Its weekday is over.
    [InlineData(220401001, "2026-04-02T08:00")] // The event is over.
    public void An_area_that_closed_during_the_battle_gives_way_to_the_map(int questId, string now)
    {
        using var game = new PlayedGame("middle");
        game.Drive($"clock {now}");
        game.ReturnFrom(questId);
        game.Presented();
        AssertFree(game);
        Assert.Equal(QuestMapPane.ShowSelect.AREA, FreePane!.Shown);
        Assert.Equal(QuestUtil.GetCategoryButton(QuestUtil.GetQuest(questId)!.QuestCategory), Store.SelectQuestCategoryButton);
    }

    [Fact]
    public void Difficulties_open_in_the_own_area_and_then_in_another()
    {
        // The second area's Hard is the last thing missing for its own VeryHard and for the third area's Hard.
        const int LAST_HARD = 100102062;
        using var game = new PlayedGame("middle", call =>
        {
            var cleared = call.Player.Quests.Cleared;
            foreach (int id in cleared.Keys.Where(id => id % 10 > 1 && id >= LAST_HARD || id % 10 == 3 && id > 100102000).ToList())
                cleared.Remove(id);
        });
        game.ReturnFrom(LAST_HARD);
        Assert.Equal([$"VeryHard {NameOf(102)}", $"Hard {NameOf(103)}"], game.Presented());
        AssertFree(game);
        int opened = Assert.Single(Store.CurrentQuests).Id;
        Assert.Equal((103, Difficulty.Hard), (MainQuestContainer.Get(opened)!.area_id, MainQuestContainer.Get(opened)!.difficulty));
        game.Drive($"tap Quest{opened}\ndialog QuestDetailAndPartySelectDialog");
    }

    [Fact]
    public void The_next_quest_comes_after_the_window_that_leads_elsewhere()
    {
        const int OPENER = 100102021,
            NEXT = 100102031;
        using var game = new PlayedGame("new", call => call.Open(OPENER));
        game.Visit();
        // What an earlier boss has opened is told late.
        LockOnly("Shop_Daily");
        game.ReturnFrom(OPENER);
        game.Drive("dialog ContentsUnlockDialog");
        var row = Scenes.FindAll<QuestBannerButton>().Single(row => row.Name == $"Quest{NEXT}");
        Assert.NotEqual(0, row.Button.Transform.LocalPosition.X, 1f);
        Assert.True(game.Find<QuestMapPane>().shade.GameObject.ActiveSelf);
        game.Presented();
        Assert.False(FreePane!.shade.GameObject.ActiveSelf);
        AssertFree(game);
        game.Drive($"tap Quest{NEXT}\ndialog QuestDetailAndPartySelectDialog");
    }

    [Fact]
    public void An_unlock_leads_to_its_feature()
    {
        (string Feature, string View, int Area)[] roads =
        [
            ("Smith_EquipmentGrow", "SmithView", 0),
            ("Dojo_Lesson", "DojoView", 0),
            ("Shop_Weekly", "ShopView", 0),
            ("Quest_Daily_302", "QuestView", 302),
            ("Quest_Challenge_501", "QuestView", 501),
        ];
        // On Wednesdays all of them are open.
        using var game = new PlayedGame("middle day=2026-04-01");
        foreach (var (feature, view, area) in roads)
        {
            LockOnly(feature);
            game.Drive("change QuestView Diamond force\nview QuestView");
            Assert.Single(game.Windows("yesButton"));
            game.Drive($"wait 1\nview {view}");
            Assert.True(UnlockSetting().IsUnlocked(feature));
            if (area == 0)
                continue;
            AssertFree(game);
            Assert.Equal(area, Store.CurrentArea!.id);
            Assert.False(FreePane!.areaSelect.ButtonOf(Store.CurrentArea)!.disableFrame.ActiveSelf);
            game.Drive($"tap Area{area}\nsee \"ドロップ\"");
        }
    }

    [Theory]
    [InlineData("2026-04-01T12:00")] // One of its weekdays.
    [InlineData("2026-04-02T12:00")]
    public void A_daily_area_names_its_missing_quest_and_only_then_its_key(string now)
    {
        using var game = new PlayedGame("new", call => call.Open(100102011));
        game.Drive($"clock {now}");
        game.Visit();
        game.SelectArea(302);
        var row = FreePane!.areaSelect.ButtonOf(Store.CurrentArea!)!;
        Assert.Equal((true, false), (row.conditions.ActiveSelf, row.appealItem.ActiveSelf));
        Assert.Null(TextPlacement.FindFault());

        UnlockSetting().Unlock("Quest_Daily_302");
        game.Visit();
        game.SelectArea(302);
        row = FreePane!.areaSelect.ButtonOf(Store.CurrentArea!)!;
        Assert.Equal((false, !Store.CurrentArea!.IsOpen), (row.conditions.ActiveSelf, row.appealItem.ActiveSelf));
    }

    static UnlockSetting UnlockSetting() => PlayerSetting.I.UnlockSetting;

    static void LockOnly(string feature)
    {
        UnlockSetting().LockAll();
        foreach (var row in UnlockContainer.Array.Where(row => row.feature_to_unlock != feature))
            UnlockSetting().Unlock(row.feature_to_unlock);
        UnlockSetting().MigrateUnlocked();
    }

    [Theory]
    [InlineData(100101061, "風車町 デイリーショップ ウィークリーショップ 早朝稽古場")]
    [InlineData(100102061, "暁の針子通り からくり横丁夜祭り 胡蝶の処方箋 訓練 遠征 曜日クエスト")]
    [InlineData(100103061, "千の提灯社 十番勝負 鍛冶屋 技・術覚醒 試しの一幕 奈落めぐり 天井うら探険")]
    public void One_window_tells_what_a_boss_has_opened_and_comes_back_whole_after_a_kill(int questId, string told)
    {
        using var game = new PlayedGame("new day=2026-04-01", call => call.Open(questId));
        game.Visit();
        game.ReturnFrom(questId);
        // The next area's landmark pops up, and the party walks to it.
        var landmark = game.Find<QuestMapManager>().AreaSymbolDictionary[AreaContainer.Get(questId / 1000 % 1000 + 1)!.SymbolId];
        Assert.False(landmark.IsAppear);
        game.Until(() => landmark.IsAppear);
        game.Until(() => !landmark.IsAppear || Front.Dialog is ContentsUnlockDialog);
        Assert.True(landmark.IsAppear);
        game.Drive("dialog ContentsUnlockDialog");
        var names = game.Find<ContentsUnlockDialog>().contentsNameText.Need<Text>();
        Assert.InRange(names.PreferredHeight, 1, names.Rect.Area.Size.Y + 1);
        game.Restart(isKilled: true);
        Assert.Equal(told.Split(' ').Order(), game.Visit().Select(line => line.Split(' ')[1]).Order());
        AssertFree(game);
        Assert.Empty(game.Visit());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_area_without_unlocks_is_announced_after_a_kill_during_the_result_or_the_next_fight(bool isFoughtAgain)
    {
        const int BOSS = 100104061;
        using var game = new PlayedGame("new", call => call.Open(BOSS));
        game.Visit();
        game.SelectQuest(BOSS);
        game.Quickly($"tap Quest{BOSS}\ndialog QuestDetailAndPartySelectDialog\ntap questStartButton\nview BattleTopView");
        game.Win();
        if (isFoughtAgain)
        {
            game.Quickly(
                "server set profile.stamina 50\ntap RetryButton\nphase COMMAND\nkill\ntap gameStartButton\ntap yesButton\nphase COMMAND"
            );
            game.Win();
            game.Drive("tap EndButton\nview QuestView");
        }
        else
            game.Restart(isKilled: true);
        Assert.Equal([$"area {NameOf(204)}", $"area {NameOf(105)}"], isFoughtAgain ? game.Presented() : game.Visit());
        AssertFree(game);
        Assert.Empty(game.Visit());
    }

    [Fact]
    public void What_an_account_has_opened_is_not_told_to_the_next_one_on_the_device()
    {
        const int BOSS = 100103061;
        using var game = new PlayedGame("new day=2026-04-01", call => call.Clear(BOSS));
        UnlockSetting().LockAll();
        UnlockSetting().SetUntoldQuest(BOSS);
        PlayerSetting.I.UnlockMigration.ShouldMigrationUnlock = true;
        PlayerSetting.I.UnlockMigration.Save();
        game.Restart();
        Assert.DoesNotContain(game.Visit(), line => line.StartsWith("unlock"));
    }

    [Fact]
    public void A_locked_tab_names_the_quest_that_opens_it()
    {
        using var game = new PlayedGame();
        game.Visit();
        game.Drive("tap EventTab/Locked\ndialog OKDialog\nsee \"風車町「帰ってきた北風」(Normal)\"");
    }

    [Fact]
    public void Monday_brings_a_new_festival_and_next_weeks_event_arrives_on_its_day()
    {
        using var game = new PlayedGame("middle day=2026-04-01");
        game.Drive("clock 2026-04-06T10:00");
        game.Restart();
        Assert.Equal([$"area {NameOf(401)}"], game.Visit());
        game.SelectQuest(440101001);
        game.Drive("same TimeLeft 6日\ntap Quest440101001\ndialog QuestDetailAndPartySelectDialog\nclock 2026-04-08T04:00");

        // Coming back from a quest, the list gives way to the map and returns.
        game.ReturnFrom(100104031);
        Assert.Equal([$"area {NameOf(205)}"], game.Presented());
        AssertFree(game);
        Assert.Equal((QuestMapPane.ShowSelect.QUEST, 100104031), (FreePane!.Shown, Store.CurrentQuest!.Id));
        Assert.Equal([205, 202, 201], Store.GetCategoryAreas(Tab.EVENT).Select(area => area.id));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_new_month_resets_the_trials_and_shows_the_rewards(bool isReturningFromTrial)
    {
        const int FIRST = 550101001;
        using var game = new PlayedGame("middle day=2026-04-01", call => call.Clear(FIRST));
        game.Visit();
        game.SelectQuest(FIRST);
        game.Drive($"see \"残り挑戦回数なし\"\ntap Quest{FIRST}\nwait 1");
        Assert.Null(Front.Dialog);

        int jewels = game.Player.Profile.FreeJewels;
        game.Drive("clock 2026-05-01T04:00");
        if (isReturningFromTrial)
        {
            game.ReturnFrom(FIRST);
            game.Drive("dialog QuestAreaOpenResultDialog\ntap okButton");
        }
        else
        {
            game.Visit();
            game.SelectQuest(FIRST);
        }
        game.Drive("dialog TrialResetDialog\nback\ndialog ReceiveResultSingleDialog\nwait 1\nback\nwait 0.5");
        Assert.Equal(jewels + 10, game.Player.Profile.FreeJewels);
        Assert.Equal(jewels + 10, game.Get<Flux.PlayerDataStore>().PlayerFreeCoin.Value);
        // The clock was moved while the map asked, so it may open anew.
        game.Presented();
        game.SelectQuest(FIRST);
        game.Drive($"tap Quest{FIRST}\ndialog QuestDetailAndPartySelectDialog");
    }

    [Fact]
    public void A_month_that_ends_on_the_map_resets_the_trials_in_their_list()
    {
        const int FIRST = 550101001;
        using var game = new PlayedGame("middle day=2026-04-01", call => call.Clear(FIRST));
        game.Visit();
        game.SelectQuest(FIRST);
        Assert.Equal(2, Store.CurrentQuests.Count);
        // It opens again some seconds later.
        game.Find<NewDay>().Enabled = false;
        game.Drive("tap BackButton\nwait 1.2\nclock 2026-05-01T04:00\ntap Area501");
        game.Drive("dialog TrialResetDialog\nback\ndialog ReceiveResultSingleDialog\nwait 1\nback\nwait 0.5");
        Assert.Equal([FIRST], Store.CurrentQuests.Select(quest => quest.Id));
        game.Drive($"tap Quest{FIRST}\ndialog QuestDetailAndPartySelectDialog");
    }
}
