using Orvane.Model.Master;

namespace Orvane.Tests;

/// <summary>What the device remembers, in the form in which it is stored.</summary>
public sealed class SettingTests : IDisposable
{
    public SettingTests() => Restart(new Preferences());

    public void Dispose() => new Tables().Uninstall();

    static void Restart(Preferences? store = null)
    {
        Preferences.Player = store ?? Preferences.Player;
        PlayerSetting.Initialize();
    }

    [Fact]
    public void Unlocked_features_are_stored_under_their_names()
    {
        var unlocked = PlayerSetting.I.UnlockSetting;
        foreach (string key in new[] { "Shop_Daily", "Quest_Daily_301", "Quest_Daily_0", "Quest_Daily_x", "Guild" })
            unlocked.Unlock(key);
        unlocked.Save();
        Assert.Equal(
            """{"BlacksmithStrengthenUnlocked":false,"BlacksmithUnlockEffect":false,"DojoExpeditionUnlocked":false,"DojoExpeditionUnlockEffect":false,"DojoLessonUnlocked":false,"DojoLessonUnlockEffect":false,"DojoSkillAwakeningUnlocked":false,"DojoSkillAwakeningUnlockEffect":false,"DailyShopUnlocked":true,"DailyShopUnlockEffect":false,"WeeklyShopUnlocked":false,"WeeklyShopUnlockEffect":false,"UnlockedQuestAreas":[301],"UnlockedQuestAreaEffects":[],"UntoldQuestId":0}""",
            Preferences.Player.GetString("unlock_settings")
        );

        Restart();
        unlocked = PlayerSetting.I.UnlockSetting;
        string?[] open = ["Shop_Daily", "Shop_Weekly", "Quest_Daily_301", "Quest_Challenge_401", "Guild", null];
        Assert.Equal([true, false, true, false, true, true], open.Select(unlocked.IsUnlocked));
        unlocked.MigrateUnlocked();
        Assert.Equal([true, false, true, false, true, true], open.Select(unlocked.IsUnlockEffect));
        unlocked.LockAll();
        Restart();
        Assert.False(PlayerSetting.I.UnlockSetting.IsUnlocked("Quest_Daily_301"));
    }

    [Fact]
    public void Seen_pages_and_areas_come_back()
    {
        PlayerSetting.I.HelpSetting.DisplayedHelpIds.Add(5);
        PlayerSetting.I.HelpSetting.Save();
        PlayerSetting.I.BattleFesDisplayed.DisplayedAreas.Add(new(401, 1_700_000_000));
        PlayerSetting.I.BattleFesDisplayed.Save();
        Assert.Equal("""{"DisplayedHelpIds":[5]}""", Preferences.Player.GetString("help_settings"));
        Assert.Equal("""{"DisplayedAreas":[{"Item1":401,"Item2":1700000000}]}""", Preferences.Player.GetString("battle_fes_displayed"));
        Restart();
        Assert.Contains(5, PlayerSetting.I.HelpSetting.DisplayedHelpIds);
        Assert.Contains(new(401, 1_700_000_000), PlayerSetting.I.BattleFesDisplayed.DisplayedAreas);
    }

    /// <summary>Screens would fail at it.</summary>
    [Fact]
    public void A_setting_whose_list_is_null_counts_as_missing()
    {
        Preferences.Player.SetString("help_settings", """{"DisplayedHelpIds":null}""");
        Assert.Empty(PlayerSetting.I.HelpSetting.DisplayedHelpIds);
    }

    [Fact]
    public void Cut_off_stories_wait_for_their_player_while_others_use_the_device()
    {
        // As earlier versions stored it.
        Preferences.Player.SetString("unseen_stories", """{"PlayerId":1,"Ids":[11,12],"Others":{"3":[31]}}""");
        SetPlayer(2);
        PlayerSetting.I.UnseenStories.Begin(21);
        SetPlayer(3);
        Assert.Equal([31], PlayerSetting.I.UnseenStories.Ids);
        SetPlayer(1);
        Assert.Equal([11, 12], PlayerSetting.I.UnseenStories.Ids.Order());
        PlayerSetting.I.UnseenStories.End(11);
        SetPlayer(2);
        Assert.Equal([21], PlayerSetting.I.UnseenStories.Ids);
        SetPlayer(1);
        Assert.Equal([12], PlayerSetting.I.UnseenStories.Ids);

        static void SetPlayer(long id)
        {
            Restart();
            PlayerSetting.I.PlayerId = id;
        }
    }

    [Fact]
    public void Volumes_stay_in_their_range_and_are_stored_only_when_asked()
    {
        var audio = PlayerSetting.I.AudioSetting;
        (audio.BgmVolume, audio.SeVolume) = (1.7f, -0.2f);
        Assert.Equal((1f, 0f, 0.5f), (audio.BgmVolume, audio.SeVolume, audio.VoiceVolume));
        Restart();
        Assert.Equal(0.5f, PlayerSetting.I.AudioSetting.BgmVolume);
    }

    [Fact]
    public void A_feature_knows_its_quest_and_its_name()
    {
        var tables = new Tables();
        tables
            .Of<Area>()
            .SetObjectArray([
                new()
                {
                    id = 301,
                    name = "火の庭",
                    quest_category = QuestCategory.Daily,
                    open_days_of_week = [1],
                },
                new()
                {
                    id = 401,
                    name = "武闘祭",
                    quest_category = QuestCategory.BattleFes,
                },
                new() { id = 101, quest_category = QuestCategory.Main },
            ]);
        tables.Of<MainQuest>().SetObjectArray([new() { id = 7, name = "港の朝" }]);
        tables
            .Of<Unlock>()
            .SetObjectArray([
                new() { feature_to_unlock = "Quest_Daily_301", trigger_quest_id = 7 },
                new() { feature_to_unlock = "Quest_Challenge_401" },
                new() { feature_to_unlock = "Shop_Daily" },
            ]);
        tables.Install();
        Assert.Equal(["Quest_Daily_301", "Quest_Challenge_401", null], new[] { 301, 401, 101 }.Select(UnlockHelper.GetMasterName));
        Assert.Equal(["曜日クエスト", "武闘祭", "デイリーショップ"], UnlockContainer.Array.Select(UnlockHelper.GetContentsName));
        Assert.Equal(("港の朝", ""), (UnlockHelper.GetTriggerQuestName(301), UnlockHelper.GetTriggerQuestName(101)));
    }
}
