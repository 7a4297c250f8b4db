using System.Text.RegularExpressions;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Play;
using Orvane.Title;
using Orvane.UI;
using Xunit.Sdk;

namespace Orvane.Tests;

/// <summary>
/// Every view, pane and dialog starts when it is opened by itself with a rich player, logs nothing, no line of its texts leaves
/// the text's box, and all of it can be read. One that needs data overrides PrepareArgumentForDebug.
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
            Assert.Fail($"\"{text.Value}\" takes {SeenWidth(text):0} x {text.PreferredHeight:0} pixels and has {text.Rect.Size:0}");
        if (Scenes.FindAll<Text>().FirstOrDefault(text => UngroupedNumber().IsMatch(text.Value) && Finder.IsShown(text)) is { } number)
            Assert.Fail($"\"{number.Value}\" lacks the commas between thousands");
        if (
            Scenes.FindAll<Text>().FirstOrDefault(text => SeenSize(text) is > 1 and < TextSize.Tiny - 0.5f && Finder.IsShown(text)) is
            { } small
        )
            Assert.Fail($"\"{small.Value}\" is {SeenSize(small):0.0} high, which a laptop's window doesn't show readably");
        dialogs.DeleteAll(isReturnToTitle: true);
        game.Drive("wait 0.5");
    }

    /// <summary>After shrinking to fit, and with the scale of all that it stands in.</summary>
    static float SeenSize(Text text)
    {
        float size = text.FittedSize;
        for (var part = text.Transform; part != null && part.Get<Canvas>() == null; part = part.Parent)
            size *= part.LocalScale.Y;
        return size;
    }

    /// <summary>What scrolls past in a mask has a box without a height. The letters at a line's ends have some air in theirs.</summary>
    static bool LeavesItsBox(Text text) =>
        text.Rect.Size.Y > 0
        && text.Overflow == TextOverflow.Show
        && (text.PreferredHeight > text.Rect.Size.Y + 3 || text.MinSize > 0 && !text.Wraps && SeenWidth(text) > text.Rect.Size.X + 4)
        && Finder.IsShown(text);

    static float SeenWidth(Text text) => text.PreferredWidth * text.FittedSize / text.Size;

    /// <summary>Four digits or more. A player's number and years are written without commas.</summary>
    [GeneratedRegex(@"(?<![\d,.#：]|例 )[1-9]\d{3}(?!年)")]
    private static partial Regex UngroupedNumber();
}
