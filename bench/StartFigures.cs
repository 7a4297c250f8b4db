using System.Diagnostics;
using System.Text.RegularExpressions;
using Orvane.Game;

namespace Bench;

/// <summary>
/// The second start of the real program, its server included: to a title that can be touched, and from the touch to the town.
/// Without a window, and game time as fast as frames are made, so that the playing time of animations doesn't count.
/// </summary>
static partial class StartFigures
{
    const int RUNS = 5;
    public const string TITLE = "the title can be touched",
        TOWN = "the town can be touched";

    public static void Run()
    {
        Timing.StartProgramsAsUsual();
        var folder = Directory.CreateTempSubdirectory("bench-");
        try
        {
            Play(folder.FullName, "player middle\nrestart\ntree");
            var runs = Enumerable.Range(0, RUNS).Select(_ => Play(folder.FullName, "tap gameStartButton\nview HomeView\ntree")).ToList();
            Tell("second start, process to touchable title", runs, "", TITLE);
            Tell("second start, touch to town", runs, TITLE, TOWN);
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>The median run counts, with the parts that its log names.</summary>
    static void Tell(string what, List<List<(string Mark, double Seconds)>> runs, string from, string to)
    {
        double Span(List<(string Mark, double Seconds)> run) => At(run, to) - At(run, from);
        var median = runs.OrderBy(Span).ElementAt(runs.Count / 2);
        double last = At(median, from);
        var parts = new List<string>();
        foreach (var (mark, seconds) in median.Where(one => one.Seconds > At(median, from) && one.Seconds <= At(median, to)))
        {
            parts.Add(FormattableString.Invariant($"{mark} after {(seconds - last) * 1000:0} ms"));
            last = seconds;
        }
        Figure.AtMost($"{what} ({string.Join(", ", parts)})", Span(median), 2, " s");
    }

    static double At(List<(string Mark, double Seconds)> run, string mark) => mark == "" ? 0 : run.Find(one => one.Mark == mark).Seconds;

    /// <summary>The marks that the program logs on its way, in seconds since its process was started.</summary>
    static List<(string Mark, double Seconds)> Play(string data, string steps)
    {
        string script = Path.Combine(data, "script.txt");
        File.WriteAllText(script, steps);
        var marks = new List<(string, double)>();
        var watch = Stopwatch.StartNew();
        using var process = Process.Start(
            new ProcessStartInfo(
                "dotnet",
                [typeof(ScriptedGame).Assembly.Location, "--drive", script, "--data", data, "--fast", "--headless"]
            )
            {
                RedirectStandardError = true,
                RedirectStandardOutput = true,
            }
        )!;
        process.ErrorDataReceived += (_, line) =>
        {
            if (line.Data != null && Mark().Match(line.Data) is { Success: true } found)
                marks.Add((found.Groups[1].Value, watch.Elapsed.TotalSeconds));
        };
        process.BeginErrorReadLine();
        // The last step prints what stands on the screen.
        bool isThere = process.StandardOutput.ReadLine() != null;
        double end = watch.Elapsed.TotalSeconds;
        process.StandardOutput.ReadToEnd();
        process.WaitForExit();
        if (!isThere || process.ExitCode != 0)
            throw new InvalidOperationException("The game did not come to its town. Play tests/Play/first-start.txt to see why.");
        marks.Add((TOWN, end));
        return marks;
    }

    [GeneratedRegex("start: (.*)")]
    private static partial Regex Mark();
}
