using System.Diagnostics;
using System.Reflection;
using Bench;
using Orvane.Game;

if (args is [WindowStartFigures.BARE])
    return WindowStartFigures.DrawBareWindow();
if (args is [StartFigures.ENTER_TOWN, var data])
    return StartFigures.EnterTown(data);

// A benchmark is a script in bench/Screens, or a class named ...Figures with a static Run method.
const string CHILD = "--in-this-process";
const int NOT_MEASURED = 2,
    TRIES = 3;
var bench = Assembly.GetExecutingAssembly();
var benchmarks = new SortedDictionary<string, Action>();
foreach (string file in Directory.GetFiles(Path.Combine(Places.Repository!, "bench", "Screens"), "*.txt"))
    benchmarks.Add(Path.GetFileName(file), () => ScreenBenchmark.Run(File.ReadAllText(file)));
foreach (var type in bench.GetTypes().Where(type => type.Name.EndsWith("Figures")))
    benchmarks.Add(type.Name, type.GetMethod("Run")!.CreateDelegate<Action>());

if (args is [CHILD, var one])
{
    try
    {
        benchmarks[one]();
    }
    catch (Exception error) when (error is InvalidOperationException or FormatException)
    {
        Console.WriteLine($"  not measured: {error.Message}");
        return NOT_MEASURED;
    }
    return Figure.IsAnyShort ? 1 : 0;
}

var chosen = benchmarks
    .Keys.Where(name => args is [] || args.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase)))
    .ToList();
if (chosen is [])
{
    Console.Error.WriteLine($"No benchmark matches. Benchmarks: {string.Join(", ", benchmarks.Keys)}.");
    return 1;
}
var failed = chosen.FindAll(IsShort);
Console.WriteLine($"{chosen.Count - failed.Count} ok, {failed.Count} short{(failed is [] ? "" : ": " + string.Join(", ", failed))}");
return failed is [] ? 0 : 1;

// Other work on the machine spoils a figure now and then, but hardly the same one each time.
bool IsShort(string name)
{
    Console.WriteLine(name);
    var always = RunAlone(name);
    for (int i = 1; i < TRIES && always.Count > 0; i++)
    {
        Console.WriteLine($"{name}, again");
        always.IntersectWith(RunAlone(name));
    }
    return always.Count > 0;
}

// A process for each, so that a first use really is the first, and no benchmark sees what another has left behind.
// Returns which of its lines are short.
HashSet<int> RunAlone(string name)
{
    var start = new ProcessStartInfo("dotnet", [bench.Location, CHILD, name])
    {
        RedirectStandardOutput = true,
        RedirectStandardError = true,
    };
    // Classes time short loops, which should run optimised at once. Scripts run as the game does for a player.
    if (!name.EndsWith(".txt"))
        foreach (var (variable, value) in Timing.OptimisedAtOnce)
            start.Environment[variable] = value;
    using var process = Process.Start(start)!;
    var log = process.StandardError.ReadToEndAsync();
    var isShort = new HashSet<int>();
    for (int line = 0; process.StandardOutput.ReadLine() is { } text; line++)
    {
        Console.WriteLine(text);
        if (text.EndsWith(Figure.SHORT))
            isShort.Add(line);
    }
    process.WaitForExit();
    if (process.ExitCode is not (0 or 1))
        isShort.Add(-1);
    if (process.ExitCode is not (0 or 1 or NOT_MEASURED))
        Console.Error.Write(log.Result);
    return isShort;
}
