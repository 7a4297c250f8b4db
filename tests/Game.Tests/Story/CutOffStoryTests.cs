using Orvane.Model.Api;

namespace Orvane.Tests;

/// <summary>The server counts a story before it is played. One that was cut off comes again as new, and its rewards come once.</summary>
public sealed class CutOffStoryTests
{
    const int STORY = 100101021,
        NEXT = 100101031;

    /// <param name="Reach">From the town to the screen that offers the story as new.</param>
    /// <param name="Begin">The target of the touch that begins it.</param>
    /// <param name="After">Where it leads, and what it opens there.</param>
    sealed record Way(string Path, string Reach, string Begin, string After);

    static readonly Dictionary<string, Way> ways = new()
    {
        ["quest"] = new(
            ApiPath.QUEST_STORY_CLEAR,
            $"tap QuestButton\ntap Area101\nwait 1.5\nsee Quest{STORY}\nunseen Quest{NEXT}",
            $"Quest{STORY}",
            $"view QuestView\nsee Quest{NEXT}"
        ),
        ["episode"] = new(
            ApiPath.PLAYER_STYLE_EPISODE_CLEAR,
            "tap \"メニュー\"\ntap styleEpisodeButton\ntap StyleThumbnail\npane StyleEpisodePane\nwait 1\nunseen \"獲得済み\"",
            "playbackButton",
            "pane StyleListEpisodePane"
        ),
    };

    [Theory]
    [InlineData("quest")]
    [InlineData("episode")]
    public void A_story_is_new_until_it_has_been_seen_to_its_end(string name)
    {
        var way = ways[name];
        (string Fault, string Moment)[] kills =
        [
            ($"server lose {way.Path} 1", "dialog NetworkErrorDialog"),
            ($"server drop {way.Path} 1", "dialog NetworkErrorDialog"),
            ("", "view StoryloomView"),
        ];
        using var game = new PlayedGame("new", call => call.Open(STORY));
        var before = game.Player;
        int? given = null;
        foreach (var (fault, moment) in kills)
        {
            game.ChangePlayer(call => call.Player = before);
            game.Restart();
            game.Drive($"{way.Reach}\n{fault}\ntap {way.Begin}\n{moment}");
            game.Restart(isKilled: true);

            // The jewels that the dialog names don't come again, and it says so, unless the server never heard of the first try.
            string isPaid = fault.Contains("lose") ? "unseen" : "see";
            game.Drive(
                $"{way.Reach}\ntap {way.Begin}\nview StoryloomView\nread\ndialog FirstClearDialog\n{isPaid} paidText\ntap okButton\n{way.After}"
            );
            int jewels = game.Player.Profile.FreeJewels - before.Profile.FreeJewels;
            Assert.Equal((moment, given ??= jewels), (moment, jewels));
        }
        Assert.True(given > 0);
    }

    [Fact]
    public void A_story_that_was_closed_at_its_rewards_has_been_seen_and_they_are_there()
    {
        var way = ways["quest"];
        using var game = new PlayedGame("new", call => call.Open(STORY));
        int before = game.Player.Profile.FreeJewels;
        game.Drive($"{way.Reach}\ntap {way.Begin}\nview StoryloomView\nread\ndialog FirstClearDialog");
        game.Restart(isKilled: true);
        Assert.True(game.Player.Profile.FreeJewels > before);
        game.Drive($"tap QuestButton\ntap Area101\nsee Quest{NEXT}");
    }

    [Fact]
    public void An_episode_that_was_cut_off_stays_new_when_its_next_play_is_refused()
    {
        var way = ways["episode"];
        using var game = new PlayedGame();
        game.Drive($"{way.Reach}\ntap {way.Begin}\nview StoryloomView");
        game.Restart(isKilled: true);
        game.Drive(
            $"{way.Reach}\nserver fail {way.Path} 1\ntap {way.Begin}\ndialog SystemErrorDialog\ntap okButton\nwait 1\nback\nwait 1\nback"
        );
        game.Drive($"wait 1\nback\npane HomeTopPane\n{way.Reach}");
    }
}
