using System.Diagnostics;
using Bench;
using Orvane.Game;
using Orvane.Play;

namespace Orvane.Tests;

/// <summary>
/// Plays every script below tests/Play: in this process, or in a window of the real program when it needs pixels. A script that names
/// no day is played on two: a season's first at noon, and late in the evening in the middle of a season.
/// </summary>
public sealed class ScriptTests
{
    static readonly string folder = Path.Combine(Places.Repository!, "tests", "Play");

    internal static string[] Files => Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories);

    static readonly string[] days = Environment.GetEnvironmentVariable("ORVANE_DAY") is { } day
        ? [day]
        : ["2026-04-01", "2026-04-17T23:40"];

    public static TheoryData<string, string> Scripts
    {
        get
        {
            var data = new TheoryData<string, string>();
            foreach (string file in Files.Order())
            foreach (
                string day in File.ReadLines(file).All(line => !line.StartsWith("player ") || line.Contains(" day=")) ? days[..1] : days
            )
                data.Add(Path.GetRelativePath(folder, file), day);
            return data;
        }
    }

    [Theory, MemberData(nameof(Scripts))]
    public void Play(string script, string day)
    {
        string file = Path.Combine(folder, script);
        var driver = new Driver(File.ReadAllText(file)) { Print = TestContext.Current.TestOutputHelper!.WriteLine };
        Assert.True(
            driver.Lines.Any(line => line.Step is PlayerStep),
            "A script names its starting player: player new, middle, rich or none."
        );
        if ((driver.Lines.Any(line => line.Step.NeedsWindow) ? PlayInWindow(file, day) : PlayHeadless(driver, day)) is { } failure)
            Assert.Fail(failure);
    }

    public static TheoryData<string> Benchmarks =>
        [.. Directory.GetFiles(Path.Combine(Places.Repository!, "bench", "Screens")).Select(file => Path.GetFileName(file)!).Order()];

    /// <summary>The scripts that bench/run measures follow roads that may change, too.</summary>
    [Theory, MemberData(nameof(Benchmarks))]
    public void A_benchmark_can_be_played(string script)
    {
        using var game = new ScriptedGame(new HeadlessWindow());
        ScreenBenchmark.Rehearse(game, File.ReadAllText(Path.Combine(Places.Repository!, "bench", "Screens", script)));
    }

    static string? PlayHeadless(Driver driver, string day)
    {
        using var game = new ScriptedGame(new HeadlessWindow(), day: ScriptClock.Read(day));
        return game.Play(driver);
    }

    static string? PlayInWindow(string file, string day)
    {
        string[] command = ["dotnet", typeof(ScriptedGame).Assembly.Location, "--drive", file, "--fast", "--day", day];
        if (!DesktopWindow.HasDisplay)
            command = ["xvfb-run", "-a", "-s", "-screen 0 1280x1400x24", .. command];
        using var game = Process.Start(new ProcessStartInfo(command[0], command[1..]) { RedirectStandardError = true })!;
        string errors = game.StandardError.ReadToEnd();
        game.WaitForExit();
        return game.ExitCode == 0 ? null : errors;
    }
}
