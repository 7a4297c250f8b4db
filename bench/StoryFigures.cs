/*
 * Times the compiling of the demo script with its subroutines, and checks that the time grows no
 * faster than the length of the text.
 */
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
        string[] fivefold =
        [
            .. files.Select(text => string.Concat(Enumerable.Range(0, 5).Select(i => text.Replace("label:", $"label:c{i}")))),
        ];
        Figure.MedianAtMost("a script with its subroutines compiled", Compile(files), 10);
        // Both leave as much garbage. Still longer texts would be large objects, which are collected in another way.
        Figure.AtMost("one five times as long, to five in a row", Compile(fivefold).Median / Compile(files, times: 5).Median, 1.1);
    }

    /// <summary>
    /// The files are turned into assets once, outside the measured time. Each round then loads
    /// them, in their order, into new programs and variables, so nothing is left over from the
    /// round before.
    /// </summary>
    static Timing Compile(string[] texts, int times = 1)
    {
        var files = Array.ConvertAll(texts, text => new TextAsset(Encoding.UTF8.GetBytes(text)));
        return Timing.OfCpu(200, () =>
        {
            for (int i = 0; i < times; i++)
            {
                var (programs, variables) = (new Programs(), new Variables());
                var loader = new EpisodeScriptLoader(programs, variables, new Commands(new State(programs, null), variables));
                foreach (var file in files)
                    loader.LoadScript(file, "bench");
            }
        });
    }
}
