using System.Text.RegularExpressions;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Play;
using Orvane.Server.Calls;
using Orvane.Title;
using Orvane.UI;
using Xunit.Sdk;

namespace Orvane.Tests;

/// <summary>
/// Every view, pane and dialog starts when it is opened by itself with a rich player and with a beginner, logs nothing, and all of
/// its texts can be read. One that needs data overrides PrepareArgumentForDebug.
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

    public static MatrixTheoryData<string, bool> Cases =>
        new(ScreenOpener.All.Select(screen => screen.Namespace!).Distinct().Order(), [true, false]);

    [Theory, MemberData(nameof(Cases))]
    public void Opens_by_itself(string space, bool isRich)
    {
        var failures = new List<string>();
        // The special shop is closed in the last week of each season.
        string day = space == typeof(Shop.ShopSpecialDialog).Namespace ? " day=2026-04-01" : "";
        // A view comes before its dialogs, which may stop it in the middle of a movement.
        var left = new Queue<Type>(
            ScreenOpener
                .All.Where(screen => screen.Namespace == space)
                .OrderByDescending(static screen => screen.IsSubclassOf(typeof(ViewBase)))
        );
        while (left.Count > 0)
        {
            // One game serves for all screens, until one of them fails.
            using var game = isRich ? new PlayedGame($"rich{day}", HoldThousands) : new PlayedGame($"new{day}", Begin);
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

    /// <summary>Stacks of thousands show who writes them without commas.</summary>
    static void HoldThousands(Call call) => call.Player.Bag.Items.ForEach(item => item.Quantity += 1000);

    /// <summary>Half of the features are still locked, the experience is used up, and there are jewels for a first draw.</summary>
    static void Begin(Call call)
    {
        call.Clear(100102061);
        call.Player.Profile.FreeJewels = 3000;
        call.Player.Figures.Characters.ForEach(character => character.TotalStyleExp = 0);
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
        game.Drive("wait 1.5");
        if (dialogs.CurrentDialog is SystemErrorDialog error && error.GetType() != screen)
            Assert.Fail("an error dialog has opened");
        if (TextPlacement.FindFault() is { } fault)
            Assert.Fail(fault);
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

    /// <summary>Four digits or more. A player's number and years are written without commas.</summary>
    [GeneratedRegex(@"(?<![\d,.#：]|例 )[1-9]\d{3}(?!年)")]
    private static partial Regex UngroupedNumber();
}
