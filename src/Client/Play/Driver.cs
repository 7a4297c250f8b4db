using System.Collections;
using System.Diagnostics;

namespace Orvane.Play;

/// <summary>Plays the program from a text, one step a line, as a player would: by touches and keys.</summary>
public sealed class Driver
{
    /// <summary>However fast the game's time runs, whoever answers from outside gets this many real seconds.</summary>
    const float REAL_SECONDS = 10;

    readonly List<ScriptLine> lines;

    /// <summary>What the present step still waits for; told when it fails.</summary>
    public string Waiting { get; set; } = "";

    public bool IsOver { get; private set; }

    /// <summary>The line that failed and what stood on the screen, or null.</summary>
    public string? Failure { get; private set; }

    /// <summary>Where the steps' answers go.</summary>
    public Action<string> Print { get; init; } = Console.WriteLine;

    /// <summary>A script that can't be read throws an error that names the line.</summary>
    public Driver(string script) => lines = ScriptLine.Read(script);

    public void Start()
    {
        Display.Window.IsDriven = true;
        Tasks.Run(Play());
    }

    IEnumerator Play()
    {
        foreach (var line in lines)
        {
            Waiting = "";
            double start = Time.Real;
            var watch = Stopwatch.StartNew();
            var step = Tasks.Run(line.Step.Run(line, this));
            while (step.IsRunning && (Time.Real - start < line.Limit || watch.Elapsed.TotalSeconds < Math.Min(REAL_SECONDS, line.Limit)))
                yield return null;
            if (step.IsFinished)
                continue;
            step.Dispose();
            string reason = step.Error?.Message ?? (Waiting.Length > 0 ? Waiting : "it took too long");
            Failure = $"line {line.Number}: {line.Source}\n  {reason}\n\n{ScreenTree.Write()}";
            break;
        }
        IsOver = true;
    }
}
