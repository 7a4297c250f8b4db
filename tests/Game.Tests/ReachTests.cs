/*
 * Compares the screens in ScreenOpener.All with those the play scripts wait for, reading the
 * scripts as text without playing them. Reached walks through one script and yields the names that
 * count. The screens left over must equal the keys of the unreachable table exactly, so a new
 * screen needs either a script or an entry with its reason. The theory feeds Reached short made-up
 * scripts to pin down its rule.
 */
using Orvane.Game;
using Orvane.Play;

namespace Orvane.Tests;

/// <summary>
/// Every view, pane and dialog is reached by touch: some script waits for it with "view", "pane" or "dialog", and no step since the
/// game's start has forced a screen open. <see cref="ScriptTests"/> plays that script, and fails when the way is lost.
/// </summary>
public sealed class ReachTests
{
    const string NO_CALLER = "nothing opens it",
        PASSED = "every start passes it on the way to the title, and it never waits for a touch";

    /// <summary><see cref="EveryScreenTests"/> opens these too.</summary>
    static readonly Dictionary<string, string> unreachable = new()
    {
        ["GachaDetailsDialog"] = $"{NO_CALLER}; a gacha's details are a pane",
        ["HomeMissionPane"] = $"{NO_CALLER}; the missions are a dialog",
        ["NormalDialog"] = $"{NO_CALLER}; a general dialog",
        ["PlayerSettingDialog"] = $"{NO_CALLER}; the volumes are in the options",
        ["PushInformationNotificationDialog"] = "only an iPhone leaves the permission to the tutorial's end",
        ["ScrollDialog"] = $"{NO_CALLER}; a general dialog",
        ["ShopAgeVerificationView"] = $"{NO_CALLER}; the age is asked in dialogs",
        ["ShopExchangePurchaseResultDialog"] = $"{NO_CALLER}; an exchange ends in the reward dialogs",
        ["ShopIAPPaymentServiceActDialog"] = $"{NO_CALLER}; the shop shows a web page",
        ["ShopIAPSpecifiedCommercialTransactionsActDialog"] = $"{NO_CALLER}; the shop shows a web page",
        ["StatusCheckPane"] = PASSED,
        ["TitleStartView"] = PASSED,
    };

    [Fact]
    public void Every_screen_is_reached_by_touch_or_listed_as_unreachable()
    {
        // Each script is judged alone: a screen forced open in one has no effect on the next.
        var reached = ScriptTests.Files.SelectMany(file => Reached(File.ReadAllText(file)));
        // Except compares sets, so a screen that many scripts reach does no harm.
        string[] missing = [.. ScreenOpener.All.Select(screen => screen.Name).Except(reached)];
        string[] faults =
        [
            .. missing.Except(unreachable.Keys).Select(name => $"No script below tests/Play reaches {name} by touch and waits for it."),
            .. unreachable.Keys.Except(missing).Select(name => $"{name} is listed as unreachable, but is reached or doesn't exist."),
        ];
        Assert.True(faults.Length == 0, string.Join('\n', faults));
    }

    /// <summary>
    /// In the second case open B forces a screen, so neither pane B nor dialog C counts. In the
    /// third the battle rules out A, restart lets B count, the story rules out C, and the new
    /// player lets D count.
    /// </summary>
    [Theory]
    [InlineData("player new\nview A\ntap x\nquickly pane B\ndialog C 60\nsee D", "A B C")]
    [InlineData("player new\nview A\nopen B\npane B\ntap x\ndialog C", "A")]
    [InlineData("player new\nquickly battle 1\nview A\nrestart\nview B\nstory x\nview C\nplayer new\nview D", "B D")]
    public void A_forced_screen_and_those_behind_it_do_not_count(string script, string reached) =>
        Assert.Equal(reached, string.Join(' ', Reached(script)));

    static IEnumerable<string> Reached(string script)
    {
        bool isForced = false;
        // A quickly step is replaced by the step inside it, read as a script of one line. So
        // quickly pane B counts as a wait, and quickly battle 1 as forcing a screen.
        foreach (
            var line in ScriptLine
                .Read(script)
                .Select(line => line.Step is QuicklyStep ? ScriptLine.Read(QuicklyStep.Inner(line))[0] : line)
        )
            if (line.Step is PlayerStep or RestartStep)
                isForced = false;
            else if (line.Step.ForcesScreen)
                isForced = true;
            else if (line.Step.Name is "view" or "pane" or "dialog" && !isForced)
                yield return line.Text(0);
    }
}
