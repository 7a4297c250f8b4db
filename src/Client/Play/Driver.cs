using System.Collections;

namespace Orvane.Play;

/// <summary>Runs a script, one step a line. Its owner calls <see cref="Advance"/> between frames, so it outlives a restart of the game.</summary>
/// <exception cref="FormatException">The script has a mistake; the message names the line.</exception>
public sealed class Driver(string script)
{
    int next;
    TaskHandle? running;
    double startedAt;

    public IReadOnlyList<ScriptLine> Lines { get; } = ScriptLine.Read(script);

    /// <summary>The line that is being played; null before the first.</summary>
    public ScriptLine? Line => next == 0 ? null : Lines[next - 1];

    /// <summary>What the current step waits for; reported at its timeout.</summary>
    public string Waiting { get; set; } = "";

    /// <summary>More that the current step wants reported if it fails.</summary>
    public Func<string>? Details { get; set; }

    /// <summary>The line that failed, why, and the screen's tree; null while nothing has failed.</summary>
    public string? Failure { get; private set; }

    /// <summary>Receives the output of steps.</summary>
    public Action<string> Print { get; init; } = Console.WriteLine;

    /// <summary>Starts steps until one waits for a frame. False when the script has ended or failed.</summary>
    public bool Advance()
    {
        while (Failure == null && running is null or { IsFinished: true })
        {
            if (next == Lines.Count)
                return false;
            var line = Lines[next++];
            (Waiting, Details) = ("", null);
            running = Tasks.Run(line.Step.Run(line, this));
            startedAt = Time.Real;
        }
        if (Failure == null && (running!.IsStopped || Time.Real - startedAt > Lines[next - 1].Limit))
            Fail(running.Error?.Message ?? (Waiting.Length > 0 ? Waiting : "it took too long"));
        return Failure == null;
    }

    /// <summary>Ends the script at its current line.</summary>
    public void Fail(string reason)
    {
        string place = next == 0 ? "before the first line" : $"line {Lines[next - 1].Number}: {Lines[next - 1].Source}";
        // What the step missed may only be what the error kept from coming.
        string error = Front.Dialog is SystemErrorDialog dialog ? $"  an error is shown: {dialog.body.Value}\n" : "";
        Failure ??= $"{place}\n{error}  {reason}\n{Details?.Invoke()}\n{ScreenTree.Write()}";
        running?.Dispose();
    }

    /// <summary>Runs other steps as a part of the current one, within its timeout.</summary>
    public IEnumerator Run(params string[] steps)
    {
        foreach (var line in steps.SelectMany(ScriptLine.Read))
            yield return line.Step.Run(line, this);
    }
}
