/*
 * Plays games through the wander command and checks that the course depends on the seed, and that
 * the run fails with a report once touches go unanswered.
 */
using Orvane.Manager;
using Xunit.Sdk;

namespace Orvane.Tests;

/// <summary>Random play itself; the runs over the game are the scripts tests/Play/wander-*.txt.</summary>
public sealed class WanderTests
{
    [Fact]
    public void The_same_seed_takes_the_same_course()
    {
        static string Course(int seed)
        {
            using var game = new PlayedGame("middle", seed: seed);
            return game.Drive("wander 150 faults");
        }

        // Each call starts a new game, so nothing is carried over from one course to the next.
        string first = Course(5);
        Assert.Equal(first, Course(5));
        Assert.NotEqual(first, Course(6));
    }

    [Fact]
    public void A_screen_that_no_longer_answers_is_reported_with_the_last_steps()
    {
        using var game = new PlayedGame();
        // Stays open while wander runs under it, and is closed before the game is disposed.
        using var forgotten = LoadingViewManager.I.Show(LoadingType.Network);

        string failure = Assert.Throws<FailException>(() => game.Drive("wander 2000")).Message;

        Assert.Contains("Nothing has answered a touch", failure);
        Assert.Contains("HomeTopPane: tap", failure);
    }
}
