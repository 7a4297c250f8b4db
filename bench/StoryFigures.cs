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
        var once = Compile(files);
        Figure.MedianAtMost("a script with its subroutines compiled", once, 10);
        Figure.AtMost("one ten times as long, in times of that", Compile(tenfold).Median / once.Median, 12);
    }

    static Timing Compile(string[] texts)
    {
        var files = Array.ConvertAll(texts, text => new TextAsset(Encoding.UTF8.GetBytes(text)));
        return Timing.OfCpu(200, () =>
        {
            var (programs, variables) = (new Programs(), new Variables());
            var loader = new EpisodeScriptLoader(programs, variables, new Commands(new State(programs, null), variables));
            foreach (var file in files)
                loader.LoadScript(file, "bench");
        });
    }
}
