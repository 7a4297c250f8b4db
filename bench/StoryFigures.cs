using System.Text;
using Engine;
using Orvane.Game;
using Orvane.Storyloom;

namespace Bench;

/// <summary>Compiling the longest script.</summary>
static class StoryFigures
{
    public static void Run()
    {
        string texts = Path.Combine(Places.Repository!, "src", "Content", "Texts");
        string script = File.ReadAllText(Path.Combine(texts, "scripts", "demo-0.txt"));
        string[] subroutines = [.. Directory.GetFiles(Path.Combine(texts, "subroutines")).Select(File.ReadAllText)];
        string[] files = [script, .. subroutines];
        // Each copy needs labels of its own.
        string[] tenfold =
        [
            .. files.Select(text => string.Concat(Enumerable.Range(0, 10).Select(i => text.Replace("label:", $"label:c{i}")))),
        ];
        var (once, tenTimes) = (Compiler(files), Compiler(tenfold));
        Figure.MedianAtMost("a script with its subroutines compiled", Timing.OfCpu(200, once), 10);

        // Ten short scripts and one long one take turns, so that both meet the same load.
        var ratios = Enumerable.Range(0, 50).Select(_ => Cost(tenTimes, 1) / (Cost(once, 10) / 10));
        Figure.AtMost("one ten times as long, in times of that", new Timing(ratios).Median, 12);
    }

    /// <summary>
    /// The compiler's own work, in memory that is laid out beforehand. Otherwise only the long script pays for collections and
    /// fresh pages: its text is large enough for the large object heap.
    /// </summary>
    static double Cost(Action work, int times)
    {
        GC.TryStartNoGCRegion(16 << 20);
        double start = Timing.ThreadMilliseconds();
        for (int i = 0; i < times; i++)
            work();
        double cost = Timing.ThreadMilliseconds() - start;
        GC.EndNoGCRegion();
        return cost;
    }

    static Action Compiler(string[] texts)
    {
        var files = Array.ConvertAll(texts, text => new TextAsset(Encoding.UTF8.GetBytes(text)));
        return () =>
        {
            var (programs, variables) = (new Programs(), new Variables());
            var loader = new EpisodeScriptLoader(programs, variables, new Commands(new State(programs, null), variables));
            foreach (var file in files)
                loader.LoadScript(file, "bench");
        };
    }
}
