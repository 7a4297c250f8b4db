using System.Text.RegularExpressions;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Play;
using Orvane.Title;
using Xunit.Sdk;

namespace Orvane.Tests;

/// <summary>
/// Every view, pane and dialog starts when it is opened by itself with a rich player, logs nothing, no line of its texts stands
/// above or below the text's box, and its numbers can be read. One that needs data overrides PrepareArgumentForDebug.
/// </summary>
public sealed partial class EveryScreenTests
{
    /// <summary>These pass on to another screen, or close, without a touch.</summary>
    static readonly Type[] passing =
    [
        typeof(TitleStartView),
        typeof(StatusCheckPane),
        typeof(AssetDownloadPane),
        typeof(DownloadProgressDialog),
    ];

    public static TheoryData<string> Namespaces => [.. ScreenOpener.All.Select(screen => screen.Namespace!).Distinct().Order()];

    [Theory, MemberData(nameof(Namespaces))]
    public void Opens_by_itself(string space)
    {
        var failures = new List<string>();
        // The special shop is closed in the last week of each season.
        string day = space == typeof(Shop.ShopSpecialDialog).Namespace ? " day=2026-04-01" : "";
        var left = new Queue<Type>(ScreenOpener.All.Where(screen => screen.Namespace == space));
        while (left.Count > 0)
        {
            // One game serves for all screens, until one of them fails. Stacks of thousands show who writes them without commas.
            using var game = new PlayedGame($"rich{day}", call => call.Player.Bag.Items.ForEach(item => item.Quantity += 1000));
            try
            {
                for (; left.Count > 0; left.Dequeue())
                    Open(game, left.Peek());
            }
            catch (FailException failure)
            {
                failures.Add($"{left.Dequeue().Name}: {string.Join('\n', failure.Message.Split('\n').Take(3))}");
                game.Drive("allow \"\"");
            }
        }
        Assert.True(failures.Count == 0, string.Join('\n', failures));
    }

    static void Open(PlayedGame game, Type screen)
    {
        var dialogs = game.Get<DialogManager>();
        if (Front.View is not HomeView && screen.IsSubclassOf(typeof(DialogBase)) && Scenes.Active.Name != "OutGame")
            game.Drive("open HomeView");
        game.Drive($"open {screen.Name}");
        if (!passing.Contains(screen))
            game.Drive(
                $"{(screen.IsSubclassOf(typeof(ViewBase)) ? "view" : screen.IsSubclassOf(typeof(PaneBase)) ? "pane" : "dialog")} {screen.Name}"
            );
        game.Drive("wait 1");
        if (dialogs.CurrentDialog is SystemErrorDialog error && error.GetType() != screen)
            Assert.Fail("an error dialog has opened");
        if (Scenes.FindAll<Text>().FirstOrDefault(LeavesItsBox) is { } text)
            Assert.Fail($"\"{text.Value}\" takes {text.PreferredHeight:0} pixels and has {text.Rect.Size.Y:0}");
        if (Scenes.FindAll<Text>().FirstOrDefault(text => UngroupedNumber().IsMatch(text.Value) && Finder.IsShown(text)) is { } number)
            Assert.Fail($"\"{number.Value}\" lacks the commas between thousands");
        dialogs.DeleteAll(isReturnToTitle: true);
        game.Drive("wait 0.5");
    }

    /// <summary>What scrolls past in a mask has a box without a height.</summary>
    static bool LeavesItsBox(Text text) =>
        text.Rect.Size.Y > 0 && text.Overflow == TextOverflow.Show && text.PreferredHeight > text.Rect.Size.Y + 3 && Finder.IsShown(text);

    /// <summary>Four digits or more. A player's number and years are written without commas.</summary>
    [GeneratedRegex(@"(?<![\d,.#：]|例 )[1-9]\d{3}(?!年)")]
    private static partial Regex UngroupedNumber();
}
