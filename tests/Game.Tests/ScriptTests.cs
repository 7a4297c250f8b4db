using System.Diagnostics;
using Orvane.Game;
using Orvane.Play;

namespace Orvane.Tests;

/// <summary>Plays every script below tests/Play: in this process, or in a window of the real program when it needs pixels.</summary>
public sealed class ScriptTests
{
    static readonly string folder = Path.Combine(Places.Repository!, "tests", "Play");

    internal static string[] Files => Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories);

    public static TheoryData<string> Scripts => [.. Files.Select(file => Path.GetRelativePath(folder, file)).Order()];

    [Theory, MemberData(nameof(Scripts))]
    public void Play(string script)
    {
        string file = Path.Combine(folder, script);
        var driver = new Driver(File.ReadAllText(file)) { Print = TestContext.Current.TestOutputHelper!.WriteLine };
        Assert.True(
            driver.Lines.Any(line => line.Step is PlayerStep),
            "A script names its starting player: player new, middle, rich or none."
        );
        if ((driver.Lines.Any(line => line.Step.NeedsWindow) ? PlayInWindow(file) : PlayHeadless(driver)) is { } failure)
            Assert.Fail(failure);
    }

    static string? PlayHeadless(Driver driver)
    {
        using var game = new ScriptedGame(new HeadlessWindow());
        return game.Play(driver);
    }

    static string? PlayInWindow(string file)
    {
        string[] command = ["dotnet", typeof(ScriptedGame).Assembly.Location, "--drive", file, "--fast"];
        if (!DesktopWindow.HasDisplay)
            command = ["xvfb-run", "-a", "-s", "-screen 0 1280x1400x24", .. command];
        using var game = Process.Start(new ProcessStartInfo(command[0], command[1..]) { RedirectStandardError = true })!;
        string errors = game.StandardError.ReadToEnd();
        game.WaitForExit();
        return game.ExitCode == 0 ? null : errors;
    }
}
