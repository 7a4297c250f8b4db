using System.Diagnostics;
using System.Globalization;
using System.Text.RegularExpressions;
using Engine;
using Orvane.Game;
using Orvane.Play;

namespace Bench;

/// <summary>
/// The second start, its server included: to a title that can be touched, and from the touch to the town. Without a window, and in
/// processor time, which other work on the machine hardly changes.
/// </summary>
static partial class StartFigures
{
    public const string TITLE = "the title can be touched",
        ENTER_TOWN = "--enter-town";
    const int RUNS = 5;
    const string TOUCH = "the title is touched",
        TOWN = "the town can be touched";

    public static void Run()
    {
        Timing.StartProgramsAsUsual();
        var folder = Directory.CreateTempSubdirectory("bench-");
        try
        {
            string data = folder.FullName;
            string script = Path.Combine(data, "script.txt");
            File.WriteAllText(script, "player middle\nrestart");
            Play(typeof(ScriptedGame).Assembly.Location, "--drive", script, "--data", data, "--fast", "--headless");
            var starts = Enumerable.Range(0, RUNS).Select(_ => Play(typeof(StartFigures).Assembly.Location, ENTER_TOWN, data)).ToList();
            Tell("second start, process to touchable title", starts, "", TITLE, 3);
            Tell("second start, touch to town", starts, TOUCH, TOWN, 2.5);
            // A player waits for each, however short it is here.
            Figure.AtMost("second start, touch to town, frames", starts[0].Numbers[0], 110);
            var memory = starts.Select(start => start.Numbers[1]).Order().ElementAt(RUNS / 2);
            Figure.AtMost("memory in the town, the server included, large pictures on the card", memory, 235, " MB");
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>Goes on from a data folder. By the time a player touches the title, the warm-up has ended.</summary>
    public static int EnterTown(string data)
    {
        using var game = new ScriptedGame(new HeadlessWindow(), data);
        string? failure = game.Play(new Driver("see gameStartButton"));
        Orvane.Startup.WarmUp().Wait();
        Log.Info($"start: {TOUCH}");
        int frames = 0;
        game.FrameEnded += () => frames++;
        failure ??= game.Play(new Driver("tap gameStartButton\nview HomeView"));
        Log.Info($"start: {TOWN}");
        Console.WriteLine(failure ?? $"{frames} {MemoryAtRest(game)}");
        return failure == null ? 0 : 1;
    }

    /// <summary>In megabytes, some seconds later.</summary>
    static long MemoryAtRest(ScriptedGame game)
    {
        game.Play(new Driver("wait 3"));
        return (long)ProcessMemory.Megabytes;
    }

    /// <summary>The median run counts, with the parts that its log names.</summary>
    static void Tell(string what, List<Start> starts, string from, string to, double goal)
    {
        double Span(Start start) => start.At(to) - start.At(from);
        var median = starts.OrderBy(Span).ElementAt(starts.Count / 2);
        double last = median.At(from);
        var parts = new List<string>();
        foreach (var (mark, seconds) in median.Marks.Where(one => one.Seconds > median.At(from) && one.Seconds <= median.At(to)))
        {
            parts.Add(FormattableString.Invariant($"{mark} after {(seconds - last) * 1000:0} ms"));
            last = seconds;
        }
        Figure.SecondsAtMost($"{what} ({string.Join(", ", parts)})", Span(median), goal);
    }

    static Start Play(params string[] command)
    {
        var marks = new List<(string, double)>();
        using var process = Process.Start(
            new ProcessStartInfo("dotnet", command) { RedirectStandardError = true, RedirectStandardOutput = true }
        )!;
        process.ErrorDataReceived += (_, line) =>
        {
            if (line.Data != null && Mark().Match(line.Data) is { Success: true } found)
                marks.Add((found.Groups[1].Value, process.TotalProcessorTime.TotalSeconds));
        };
        process.BeginErrorReadLine();
        string output = process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        return process.ExitCode == 0
            ? new Start(marks, output)
            : throw new InvalidOperationException(
                $"The game did not come to its town. Play tests/Play/first-start.txt to see why. It says: {output}"
            );
    }

    [GeneratedRegex("start: (.*)")]
    private static partial Regex Mark();

    /// <summary>What the program logs on its way, and how many seconds of processor time it had used by then.</summary>
    readonly record struct Start(List<(string Mark, double Seconds)> Marks, string Output)
    {
        public int[] Numbers => [.. Output.Split(' ').Select(number => int.Parse(number, CultureInfo.InvariantCulture))];

        public double At(string mark) => mark == "" ? 0 : Marks.Find(one => one.Mark == mark).Seconds;
    }
}
