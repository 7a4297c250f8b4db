using System.Diagnostics;
using System.Globalization;

namespace Bench;

/// <summary>The town at rest in the real program, all but the graphics card's driver.</summary>
static class TownFigures
{
    /// <param name="data">Of a player who has been there.</param>
    public static void Run(string data)
    {
        string script = Path.Combine(data, "town.txt");
        File.WriteAllText(script, "tap gameStartButton\npane HomeTopPane\nframes 200\ncost 600");
        using var process = Process.Start(
            new ProcessStartInfo("dotnet", [StartFigures.Program(), "--drive", script, "--data", data, "--fast", "--headless"])
            {
                RedirectStandardError = true,
                RedirectStandardOutput = true,
            }
        )!;
        process.BeginErrorReadLine();
        // "0.40 ms a frame, 290 MB"
        string[] words = process.StandardOutput.ReadToEnd().Trim().Split(' ');
        process.WaitForExit();
        if (process.ExitCode != 0)
            throw new InvalidOperationException("The town did not open. Play tests/Play/first-start-town.txt to see why.");
        Figure.AtMost("a steady frame of the town", double.Parse(words[0], CultureInfo.InvariantCulture), 3, " ms");
        Figure.AtMost("memory in the town, the server included", double.Parse(words[4], CultureInfo.InvariantCulture), 400, " MB");
    }
}
