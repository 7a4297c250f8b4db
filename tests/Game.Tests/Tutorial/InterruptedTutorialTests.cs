/*
 * Interrupts the tutorial by kills, failed requests, lost answers and broken downloads, and checks
 * that it resumes at the right step with the right state on the server. The main test plays the
 * tutorial twice, once unbroken and once killed at the steps of the kills table, and compares the
 * server's data as text through Finish. The other tests start at a given step, often through
 * AfterClearing, which counts quests as cleared on the server beforehand. Scripts reach the game
 * through Drive and Quickly, and "follow n" plays the guided steps on towards step n.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Server.Quests;
using Orvane.Title;
using Step = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Tests;

/// <summary>Whatever interrupts the tutorial, it goes on, and the player loses and gains nothing by it.</summary>
public sealed partial class InterruptedTutorialTests
{
    /// <summary>The step at which the game is killed, and the step and view that the next start opens.</summary>
    static readonly (Step Killed, Step Resumed, string View)[] kills =
    [
        (Step.SENARIO_1, Step.SENARIO_1, "StoryloomView"),
        (Step.BATTLE_INTRO_TURN_1, Step.BATTLE_INTRO_TURN_1, "BattleTopView"),
        (Step.BATTLE_INTRO_TURN_2, Step.BATTLE_INTRO_TURN_1, "BattleTopView"),
        (Step.SENARIO_2, Step.SENARIO_2, "StoryloomView"),
        (Step.TITLE_LOGO, Step.TITLE_LOGO, "TitleLogoView"),
        (Step.SENARIO_3, Step.SENARIO_3, "StoryloomView"),
        (Step.HOME_1, Step.HOME_1, "HomeView"),
        (Step.GACHA_1, Step.GACHA_1, "GachaView"),
        (Step.GACHA_2, Step.HOME_2, "HomeView"),
        (Step.HOME_2, Step.HOME_2, "HomeView"),
        (Step.PARTY_1, Step.PARTY_1, "PartyView"),
        (Step.PARTY_2, Step.PARTY_2, "PartyView"),
        (Step.HOME_3, Step.HOME_3, "HomeView"),
        (Step.QUEST_1, Step.QUEST_1, "QuestView"),
        (Step.QUEST_2, Step.QUEST_2, "QuestView"),
        (Step.BATTLE_WIN, Step.HOME_4, "HomeView"),
        (Step.HOME_4, Step.HOME_4, "HomeView"),
    ];

    /// <summary>
    /// One game passes through the whole table, so its rows must stay in playing order. Most steps
    /// are resumed where they were left; BATTLE_INTRO_TURN_2 falls back to turn 1, while GACHA_2
    /// and BATTLE_WIN go on to the next home step.
    /// </summary>
    [Fact]
    public void Killed_at_every_step_the_player_ends_as_after_an_unbroken_run()
    {
        string unbroken;
        using (var game = new PlayedGame("new tutorial login-bonus"))
        {
            // Stops short of the last battle, so that Finish can set the seed before it is
            // created. The broken run sets it in KillInTheLastBattle.
            game.Quickly("tap gameStartButton\nfollow 15");
            unbroken = Finish(game);
        }

        using var broken = new PlayedGame("new tutorial login-bonus");
        broken.Quickly("tap gameStartButton");
        foreach (var (killed, resumed, view) in kills)
        {
            // The battle before this step gets an extra kill of its own, between its creation on
            // the server and the answer.
            if (killed == Step.BATTLE_WIN)
                KillInTheLastBattle(broken);
            broken.Quickly($"follow {(int)killed}");
            broken.Drive("kill");
            broken.Quickly($"tap gameStartButton\nview {view}\nwait 0.5");
            // The view alone would not tell HOME_1 from HOME_2, so the step is compared as well.
            Assert.Equal(resumed, TutorialProgress.Current);
        }
        Assert.Equal(unbroken, Finish(broken));
    }

    /// <summary>
    /// Leaves the game on the quest map with the battle still to be fought, and the caller then
    /// plays on to the win. The server has already created a battle whose answer was dropped, so
    /// the second attempt must not cost the player again; Finish checks that by the stamina.
    /// </summary>
    static void KillInTheLastBattle(PlayedGame game)
    {
        game.Drive("server drop /quest/create 1");
        game.Quickly("follow 16\ndialog NetworkErrorDialog");
        game.Drive("kill");
        // Must come before the battle is requested again, or its outcome could differ from that of
        // the unbroken run.
        SeedBattle(game);
        game.Quickly("tap gameStartButton\nview QuestView");
    }

    /// <summary>Gives every call the same luck, however many calls came before it.</summary>
    static void SeedBattle(PlayedGame game) => game.Server.Switches.Seeds = new SameSeed();

    sealed class SameSeed : Random
    {
        /// <summary>
        /// Only the Next without arguments is fixed; the other methods of Random keep their own
        /// behaviour.
        /// </summary>
        public override int Next() => 1;
    }

    /// <summary>Plays to the end and returns all that the server holds of the player, but for times.</summary>
    static string Finish(PlayedGame game)
    {
        // Changes the server's player while preparing the text, so it has to be the last thing
        // done with a game.
        SeedBattle(game);
        game.Quickly("follow 100\ndialog LoginBonusDialog");
        var player = game.Player;
        // The record of the tutorial itself is left out of the comparison.
        player.Quests.Tutorial = null;
        // One battle has been paid for; a point may have come back since.
        Assert.InRange(player.Profile.Stamina, 45, 49);
        // Once its range is checked, stamina is set to a fixed value, since a point regained in
        // only one of the runs would make the texts differ.
        player.Profile.Stamina = 0;
        // The fifth member of the first party must be the style that the tutorial hands out, so
        // two runs that both missed it can not pass as equal.
        Assert.Equal(TutorialConstant.TUTORIAL_STYLE_ID, player.Parties.Parties[0].Members[4].StyleId);
        return Times()
            .Replace(JsonSerializer.Serialize(player, new JsonSerializerOptions { IncludeFields = true, WriteIndented = true }), "");
    }

    /// <summary>
    /// Cuts the end of a name together with its number, so that "EndAt": 5 leaves "End. The space
    /// after the colon is there only because the JSON is written indented; without WriteIndented
    /// nothing would match and times would stay in the text.
    /// </summary>
    [GeneratedRegex("""At": \d+""")]
    private static partial Regex Times();

    /// <summary>
    /// Each row names a fault, the dialog it must lead to, and the way the player leaves that
    /// dialog. Both ways end at the title, from where the tutorial is played to its end.
    /// </summary>
    [Theory]
    // The server has done the work, and the game is killed before the answer comes.
    [InlineData("drop /quest/story/clear 1", "NetworkErrorDialog", "kill")]
    [InlineData("fail /quest/info 1 4000", "SystemErrorDialog", "tap okButton")]
    [InlineData("fail /quest/story/clear 1 4000", "SystemErrorDialog", "tap okButton")]
    [InlineData("fail /party/summary 1 4000", "SystemErrorDialog", "tap okButton")]
    public void A_request_that_fails_on_the_map_repeats_the_step(string fault, string dialog, string answer)
    {
        using var game = AfterClearing(Step.HOME_3, TutorialConstant.STORY_QUEST_ID);
        game.Drive($"server {fault}");
        game.Quickly($"follow 100\ndialog {dialog}");
        game.Drive(answer);
        game.Quickly("tap gameStartButton\nfollow 100");
        // Three quests, each counted once: a repeated step must not count a clear again, even
        // where the server had already done so.
        Assert.Equal([1, 1, 1], game.Player.Quests.Cleared.Values.Select(record => record.Count));
    }

    [Fact]
    public void A_refused_first_story_begins_again_at_the_title()
    {
        using var game = new PlayedGame("new tutorial=6");
        game.Quickly("server fail /quest/story/clear 1 4000\ntap gameStartButton\ndialog SystemErrorDialog\ntap okButton");
        game.Quickly("tap gameStartButton\nfollow 7");
        // Exactly one quest may be cleared, which also shows that the second attempt at the story
        // got through.
        Assert.Equal([TutorialConstant.STORY_QUEST_ID], game.Player.Quests.Cleared.Keys);
    }

    /// <summary>
    /// The server has created the player although no answer came. The tutorial must still begin
    /// whether the game is restarted or the request is repeated from the dialog.
    /// </summary>
    [Theory]
    [InlineData("kill\ntap gameStartButton")]
    [InlineData("tap yesButton")]
    public void A_player_whose_creation_was_not_answered_still_gets_the_tutorial(string answer)
    {
        using var game = new PlayedGame("none tutorial");
        game.Drive("server drop /player/create 1");
        game.Quickly("tap gameStartButton\ntap noButton\ntap agreeButton\ndialog NetworkErrorDialog");
        game.Drive(answer);
        game.Quickly("tap allowButton\ndialog ConfirmDownloadBackGroundDialog");
        Assert.True(TutorialProgress.IsTutorial());
    }

    /// <summary>The page of the support has created the player meanwhile.</summary>
    [Fact]
    public void A_new_player_who_gives_up_a_restore_still_gets_the_tutorial()
    {
        using var game = new PlayedGame("none tutorial");
        game.Quickly("tap gameStartButton\ntap yesButton\ntap okButton\ntap facebookButton\nserver lose /auth/facebook/signin 1");
        game.Quickly("tap account1Button\ndialog NetworkErrorDialog\ntap noButton\nview TitleTopView");
        // The inquiry is opened before the second start, so that start meets a player who already
        // exists on the server.
        game.Quickly("tap inquiryButton\ndialog InquiryDialog\nback\nunseen InquiryDialog\ntap gameStartButton\ntap agreeButton");
        game.Quickly("tap allowButton\ndialog ConfirmDownloadBackGroundDialog");
        Assert.True(TutorialProgress.IsTutorial());
    }

    /// <summary>
    /// Covers two disturbances in turn: the request for the name fails and is given up, then the
    /// logo is touched early after the next start. There is no assertion; the closing wait for the
    /// name dialog is the check.
    /// </summary>
    [Fact]
    public void A_name_can_be_given_after_a_refused_one_and_an_early_touch()
    {
        using var game = new PlayedGame("new tutorial=5");
        game.Drive("tap gameStartButton\nview TitleLogoView\ntap gameStartButton\ndialog PlayerNameDialog\ntap inputField\ntype \"ハル\"");
        game.Drive("server lose /player/nickname/update 1\ntap setButton\ndialog NetworkErrorDialog\ntap noButton\nview TitleTopView");
        game.Drive("tap gameStartButton\nview TitleLogoView\nframes 40\nhold TitleTouchButton 0.5\nwait 3\npress 360 640");
        game.Drive("dialog PlayerNameDialog");
    }

    [Fact]
    public void Whoever_has_finished_does_not_get_it_again_when_the_stored_step_is_lost()
    {
        using var game = new PlayedGame("new tutorial=17", call => call.Player.Profile.IsNewcomer = true);
        game.Quickly("follow 100\npane HomeTopPane\nwait 3");
        // With the local step gone, something else has to tell that this player is done, even
        // though the profile began as a newcomer's.
        Preferences.Player.DeleteKey(PlayerPrefsKey.TUTORIAL_SEQUENCE);
        game.Restart();
        Assert.False(TutorialProgress.IsTutorial());
    }

    /// <summary>
    /// The local step is still QUEST_2 while the server counts the battle as cleared, so the start
    /// has to skip ahead to HOME_4.
    /// </summary>
    [Fact]
    public void A_win_whose_answer_was_lost_is_not_fought_again()
    {
        using var game = AfterClearing(Step.QUEST_2, TutorialConstant.STORY_QUEST_ID, 100101021, TutorialConstant.BATTLE_QUEST_ID);
        Assert.Equal(Step.HOME_4, TutorialProgress.Current);
    }

    [Fact]
    public void Random_play_gets_through_the_guided_screens()
    {
        using var game = new PlayedGame("new tutorial=8");
        game.Quickly("tap gameStartButton\npane GachaTopPane");
        // Stops as soon as the tutorial is over. If a hundred rounds are not enough, the assertion
        // after the loop fails.
        for (int round = 0; round < 100 && TutorialProgress.IsTutorial(); round++)
            game.Quickly("wander 20");
        Assert.False(TutorialProgress.IsTutorial());
        // Shows that the end was reached by way of the battle.
        Assert.Contains(TutorialConstant.BATTLE_QUEST_ID, game.Player.Quests.Cleared.Keys);
    }

    [Fact]
    public void A_lost_battle_leads_back_to_the_map_whichever_way_out_is_chosen()
    {
        using var game = AfterClearing(Step.HOME_3, TutorialConstant.STORY_QUEST_ID);
        game.Quickly("follow 15\nread\ntap okButton\ntap TutorialView/Quest100101031\ntap TutorialView/YesButton");
        game.Lose();
        // Chooses the way to the dojo, which would lead away from the tutorial; the overlay must
        // nevertheless offer the same quest on the map again.
        game.Get<BattleAction>().ChangeSeuquence(Battle.BattleConstant.Sequence.GO_DOJO);
        game.Quickly("see TutorialView/Quest100101031");
    }

    /// <summary>Starts at a step, and plays until the town is shown.</summary>
    static PlayedGame AfterClearing(Step step, params int[] quests) =>
        new($"new tutorial={(int)step}", call => Array.ForEach(quests, quest => QuestProgress.Count(call, quest)));

    /// <summary>
    /// In the first row the download has failed before the tutorial goes on, in the second it is
    /// merely slow and reports no error. Both must return to the title after the tutorial and fetch
    /// the rest there.
    /// </summary>
    [Theory]
    [InlineData("lose assets 100000", true)]
    [InlineData("delay 500 assets 100000", false)]
    public void A_background_download_that_failed_or_still_runs_is_made_up_for(string fault, bool isError)
    {
        using var game = new PlayedGame("none tutorial=17");
        game.Quickly("agree\ndialog ConfirmDownloadBackGroundDialog");
        game.Drive($"allow \"was not loaded\"\nserver {fault}");
        game.Quickly("tap okButton\npane HomeTopPane\nsee Prompt");
        game.Until(() => TutorialBackGroundDownloader.IsError() == isError);
        // A slow download stays slow to the end of the tutorial, or it would be complete by then.
        if (isError)
            game.Server.Switches.Faults.Clear();
        game.Quickly("follow 100\nview TitleTopView");
        game.Server.Switches.Faults.Clear();
        game.Quickly("dialog LoginBonusDialog 300");
        // Nothing of the base download may be missing once the login bonus is shown.
        Assert.Equal(0, AssetBundleManager.I.GetDownloadSize(AssetBundleManager.DownloadType.BASE_DOWNLOAD, false));
    }
}
