using System.Globalization;
using System.Runtime;
using System.Text.RegularExpressions;
using Engine;
using Orvane.Game;
using Orvane.Play;

namespace Bench;

/// <summary>
/// Plays a script of bench/Screens in the whole game, headless: everything is measured but the graphics driver. Beside the steps of
/// play scripts it knows three measurements, whose goals can be changed at the end of the line:
/// <code>
/// rest "the town" ms=3 bytes=0      the screen as it stands: 99th percentile of a frame, and bytes allocated in a frame
/// show "a scroll" ms=10             the worst frame of the indented steps below
/// visits "the party" mb=10 times=20 memory left by repeating the indented steps below, after a first visit has filled the caches
/// </code>
/// Only where they are given: p99=6 for a show's 99th percentile, s=1.5 for the CPU time that its steps take on all threads, and mb=450 for
/// the memory of the whole process at rest.
/// </summary>
sealed partial class ScreenBenchmark(ScriptedGame game)
{
    const int SETTLE_FRAMES = 180,
        REST_FRAMES = 600;
    const double MEGABYTE = 1 << 20;

    public static void Run(string script)
    {
        using var game = new ScriptedGame(new HeadlessWindow()) { PaintsLongFrames = true };
        AsAfterTheTitle();
        var benchmark = new ScreenBenchmark(game);
        benchmark.Follow(script, benchmark.Measure);
    }

    /// <summary>Plays the script and measures nothing: its steps must still lead where they should, and visits be possible again.</summary>
    public static void Rehearse(ScriptedGame game, string script)
    {
        var benchmark = new ScreenBenchmark(game);
        benchmark.Follow(script, (measurement, steps) =>
        {
            benchmark.Play(steps);
            if (measurement.Groups["kind"].Value == "visits")
                benchmark.Play(steps);
        });
    }

    void Follow(string script, Action<Match, string> measure)
    {
        int done = 0;
        foreach (Match measurement in Measurement().Matches(script))
        {
            Play(Cut(script, done, measurement.Index));
            done = measurement.Index + measurement.Length;
            measure(measurement, Cut(script, measurement.Groups["steps"].Index, done));
        }
        if (done == 0)
            throw new FormatException("The script measures nothing. Add rest, show or visits.");
        Play(Cut(script, done, script.Length));
    }

    /// <summary>By the time a player has passed the title, the client is compiled and frames have been drawn.</summary>
    public static void AsAfterTheTitle()
    {
        Orvane.Startup.WarmUp().Wait();
        Display.FillsBatchesHeadless = true;
    }

    /// <summary>A part of the script behind as many empty lines as stood before it, so that errors name the right line.</summary>
    static string Cut(string script, int from, int to) => new string('\n', script.AsSpan(0, from).Count('\n')) + script[from..to];

    void Measure(Match measurement, string steps)
    {
        string what = measurement.Groups["what"].Value;
        var goals = measurement
            .Groups["goal"]
            .Captures.Select(goal => Goal().Match(goal.Value) is { Success: true } match ? match.Groups : throw NoGoal(goal.Value))
            .ToDictionary(goal => goal["name"].Value, goal => double.Parse(goal["value"].Value, CultureInfo.InvariantCulture));
        double GoalOr(string name, double usual) => Given(name) ?? usual;
        double? Given(string name) => goals.Remove(name, out double given) ? given : null;

        if (measurement.Groups["kind"].Value == "rest")
            Rest(what, GoalOr("ms", 3), GoalOr("bytes", 0), Given("mb"));
        else if (string.IsNullOrWhiteSpace(steps))
            throw new FormatException($"\"{what}\" has no indented steps below it.");
        else if (measurement.Groups["kind"].Value == "show")
            Show(what, steps, GoalOr("ms", 10), Given("p99"), Given("s"));
        else
            Visits(what, steps, (int)GoalOr("times", 20), GoalOr("mb", 10));
        if (goals.Count > 0)
            throw new FormatException($"\"{what}\" has no goal \"{goals.Keys.First()}\".");

        FormatException NoGoal(string text) =>
            new($"The goal \"{text}\" of \"{what}\" can't be read. Write a name, an equals sign and a number, such as s=1.5.");
    }

    void Rest(string what, double milliseconds, double bytes, double? megabytes)
    {
        Play($"frames {SETTLE_FRAMES}");
        long allocated = 0;
        var timing = Timing.OfCpu(REST_FRAMES, () =>
        {
            long before = GC.GetAllocatedBytesForCurrentThread();
            game.Frame();
            allocated += GC.GetAllocatedBytesForCurrentThread() - before;
        });
        Figure.P99AtMost($"{what} at rest", timing, milliseconds);
        Figure.AtMost($"{what} at rest, allocated in a frame", allocated / (double)REST_FRAMES, bytes, " bytes");
        if (megabytes != null)
            Figure.AtMost($"{what} at rest, memory of the process", ProcessMemory.Megabytes, megabytes.Value, " MB");
    }

    /// <summary>A frame's cost includes what its step does, since "open" and "change" call the game directly.</summary>
    void Show(string what, string steps, double milliseconds, double? p99, double? seconds)
    {
        var driver = new Driver(steps);
        var frames = new List<(double Cost, int Line, long Compiled, double Collecting)>();
        static (double Time, long Compiled, TimeSpan Collecting) Counters() =>
            (Timing.ThreadMilliseconds(), JitInfo.GetCompiledMethodCount(currentThread: true), GC.GetTotalPauseDuration());
        var last = Counters();
        void Record()
        {
            var now = Counters();
            frames.Add(
                (
                    now.Time - last.Time,
                    driver.Line!.Number,
                    now.Compiled - last.Compiled,
                    (now.Collecting - last.Collecting).TotalMilliseconds
                )
            );
            // The script's clock stands still for requests and loads. A player's frames don't wait for them.
            game.AwaitBackgroundWork();
            last = Counters();
        }
        game.FrameEnded += Record;
        var before = Environment.CpuUsage.TotalTime;
        Play(driver);
        var used = Environment.CpuUsage.TotalTime - before;
        game.FrameEnded -= Record;
        if (frames is [])
            throw new FormatException($"The steps of \"{what}\" took no frame.");
        var worst = frames.Max();
        string causes = $" (line {worst.Line}, {worst.Compiled} methods compiled, {worst.Collecting:0} ms of garbage collection)";
        var timing = new Timing(frames.Select(frame => frame.Cost));
        Figure.WorstAtMost(what, timing, milliseconds, causes);
        if (p99 != null)
            Figure.P99AtMost(what, timing, p99.Value);
        if (seconds != null)
            Figure.SecondsAtMost($"{what}, CPU of all threads", used.TotalSeconds, seconds.Value);
    }

    void Visits(string what, string steps, int times, double megabytes)
    {
        Play(steps);
        long before = LiveBytes();
        for (int i = 0; i < times; i++)
            Play(steps);
        long left = LiveBytes() - before;
        Figure.AtMost($"{what}, managed memory left by {times} visits", left / MEGABYTE, megabytes, " MB");
    }

    /// <summary>GC.GetTotalMemory is only exact to 5 %, which is more than the goal.</summary>
    static long LiveBytes()
    {
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        return GC.GetGCMemoryInfo(GCKind.FullBlocking).PromotedBytes;
    }

    void Play(string steps) => Play(new Driver(steps));

    void Play(Driver driver)
    {
        if (game.Play(driver) is { } failure)
            throw new InvalidOperationException(failure);
    }

    [GeneratedRegex(
        """^(?<kind>rest|show|visits) "(?<what>.+)"( +(?<goal>[^\s"]+))* *\r?$(?<steps>(\n[ \t].*)*)""",
        RegexOptions.Multiline
    )]
    private static partial Regex Measurement();

    [GeneratedRegex(@"^(?<name>\w+)=(?<value>\d+(\.\d+)?)$")]
    private static partial Regex Goal();
}
