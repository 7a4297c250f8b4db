/*
 * Checks the town screen and what surrounds it: unlocked features, walking figures and their
 * speeches, menu buttons, houses, and the tips on loading screens. Each test starts its own
 * PlayedGame with the player it needs, steers it with Drive scripts or waits with Until, and then
 * reads the live scene objects directly. Since the singletons are reached through static members,
 * a test must create its game before it touches them.
 */
using Orvane.Home;
using Orvane.Manager;
using Orvane.Model.Master;

namespace Orvane.Tests;

public class TownTests
{
    [Fact]
    public void After_a_change_of_account_the_earned_features_are_unlocked_without_their_effects()
    {
        using var game = new PlayedGame("rich at-title");
        // The locks and the migration flag have to be set before "enter", which is where the
        // unlocking is expected to happen.
        PlayerSetting.I.UnlockSetting.LockAll();
        PlayerSetting.I.UnlockMigration.ShouldMigrationUnlock = true;
        game.Drive("enter");

        var saved = UnlockSetting.Load();
        var earned = UnlockContainer.Array.Where(row => game.Player.Quests.Cleared.ContainsKey(row.trigger_quest_id)).ToList();
        // Without this check the next one would pass on an empty list.
        Assert.NotEmpty(earned);
        Assert.All(earned, row => Assert.True(saved.IsUnlocked(row.feature_to_unlock) && saved.IsUnlockEffect(row.feature_to_unlock)));
        // A new instance is asked, so the answer can not come from the object that was changed
        // above.
        Assert.False(new UnlockMigration().ShouldMigrationUnlock);
    }

    /// <summary>
    /// The menu is opened at once after the touch, and again two seconds after it.
    /// </summary>
    [Theory]
    [InlineData(0), InlineData(2)]
    public void A_speech_does_not_outlive_its_figure(int seconds)
    {
        using var game = new PlayedGame();
        game.Until(() => Scenes.Find<HomeChara>() != null);
        var people = game.Find<HomeCharaManager>();
        people.OnTouchPlayerCharacter(game.Find<HomeChara>());
        game.Drive(
            $"""
            wait {seconds}
            tap "メニュー"
            pane HomeMenuPane
            wait 1
            back
            pane HomeTopPane
            """
        );
        Assert.False(people.messageWindow.IsShown);
    }

    /// <summary>
    /// The first two figures are tapped and the third is left alone as a measure: once it has moved
    /// 0.3, enough time has passed for the others to have moved too. After the close button the
    /// first walks on, while the second must still be exactly where it was.
    /// </summary>
    [Fact]
    public void Tapped_figures_stand_still_and_the_speaker_walks_on_afterwards()
    {
        using var game = new PlayedGame("rich");
        game.Drive("wait 3");
        var figures = Scenes.FindAll<HomeChara>().Take(3).ToArray();
        foreach (var figure in figures[..2])
            figure.GetInChildren<AddAction>()!.CallAction();
        var places = Array.ConvertAll(figures, figure => figure.Transform.LocalPosition);
        bool HasWalked(int i) => System.Numerics.Vector3.Distance(figures[i].Transform.LocalPosition, places[i]) > 0.3f;

        game.Until(() => HasWalked(2));
        Assert.False(HasWalked(0));
        game.Drive("tap closeButton");
        game.Until(() => HasWalked(0));
        Assert.Equal(places[1], figures[1].Transform.LocalPosition);
    }

    /// <summary>
    /// The day changes while the dojo is open, as 30 hours always cross midnight, so the town is
    /// entered again on a new date.
    /// </summary>
    [Fact]
    public void Whoever_returns_on_a_new_day_finds_the_buttons_in_their_places()
    {
        using var game = new PlayedGame("middle day=2026-04-08");
        float Place() => game.Find<HomeMenuList>().Transform.Position.X;
        game.Drive("wait 1");
        float place = Place();
        game.Drive("tap \"道場\"\npane DojoTopPane\nwait 1\nclock +30h\nback\npane HomeTopPane\nwait 2");
        Assert.Equal(place, Place(), 0.01f);
    }

    [Fact]
    public void The_houses_take_no_taps_behind_the_menu()
    {
        using var game = new PlayedGame();
        var house = game.Find<HomeDoor>().Need<HitBox>();
        // The same point is tested with the menu open and closed. The second result shows that a
        // house really is there, so the null before it means the menu blocked it.
        var middle = house.Transform.LocalToWorld(new(house.Offset, 0));
        game.Drive("tap \"メニュー\"\npane HomeMenuPane");
        Assert.Null(HitBox.At(new(middle.X, middle.Y)));
        game.Drive("back\npane HomeTopPane");
        Assert.NotNull(HitBox.At(new(middle.X, middle.Y)));
    }

    [Fact]
    public void The_seed_decides_tips_and_speeches()
    {
        using var game = new PlayedGame();
        string[] Draw()
        {
            // Seeding inside Draw starts both runs from the same state. Ten pairs of tip and
            // speech make an accidental match unlikely.
            Randomness.Seed(7);
            int speeches = StyleContainer.Array[0].speech_group_id;
            return
            [
                .. Enumerable.Range(0, 10).Select(_ => TipsContainer.GetRandomAssetDownload() + SpeechContainer.GetRandomSpeech(speeches)),
            ];
        }
        Assert.Equal(Draw(), Draw());
    }

    [Fact]
    public void A_loading_shows_another_tip_than_the_one_before()
    {
        using var game = new PlayedGame();
        List<string> tips = [];
        for (int loading = 0; loading < 30; loading++)
        {
            var overlay = LoadingViewManager.I.Show(LoadingType.BattleStart);
            tips.Add(((BattleStartLoadingView)LoadingViewManager.I.CurrentView!).tips.message.typeWriter.Need<Text>().Value);
            overlay.Dispose();
            // The next loading starts only when the last view is gone, so every turn reads the tip
            // of a newly shown one.
            game.Until(() => LoadingViewManager.I.CurrentView == null);
        }
        // Pairs each tip with its successor, 29 pairs for 30 loadings. A tip may come again later,
        // just not twice running.
        Assert.DoesNotContain(tips.Zip(tips.Skip(1)), pair => pair.First == pair.Second);
    }
}
