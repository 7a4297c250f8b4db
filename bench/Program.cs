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
        return 1;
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
var failed = chosen.FindAll(name => !RunAlone(name));
Console.WriteLine($"{chosen.Count - failed.Count} ok, {failed.Count} short{(failed is [] ? "" : ": " + string.Join(", ", failed))}");
return failed is [] ? 0 : 1;

// A process for each, so that a first use really is the first, and no benchmark sees what another has left behind.
bool RunAlone(string name)
{
    Console.WriteLine(name);
    var start = new ProcessStartInfo("dotnet", [bench.Location, CHILD, name]) { RedirectStandardError = true };
    // Classes time short loops, which should run optimised at once. Scripts run as the game does for a player.
    if (!name.EndsWith(".txt"))
        foreach (var (variable, value) in Timing.OptimisedAtOnce)
            start.Environment[variable] = value;
    using var process = Process.Start(start)!;
    string log = process.StandardError.ReadToEnd();
    process.WaitForExit();
    if (process.ExitCode is not (0 or 1))
        Console.Error.Write(log);
    return process.ExitCode == 0;
}
