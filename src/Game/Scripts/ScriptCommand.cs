using Engine;
using Orvane.Play;

namespace Orvane.Game;

/// <summary>What --drive and --player do.</summary>
static class ScriptCommand
{
    /// <summary>Returns the exit code.</summary>
    /// <param name="making">Ends when the content of the first day is there.</param>
    public static int Run(Options options, Window window, Task making)
    {
        string script = options.Script == null ? "" : File.ReadAllText(options.Script);
        if (!MakingScreen.ShowDuring(making))
            return options.Script == null ? 0 : 1;
        Texture.SkipsPixels = options.SkipsPixels;
        using var game = new ScriptedGame(
            window,
            options.Data == null ? null : Path.GetFullPath(options.Data),
            options.Seed ?? 1,
            options.Day
        );
        game.Tutorial = options.Tutorial;
        game.Device = options.Device;
        // Most steps of the tutorial don't lead to the town.
        string place = options.Tutorial < (int)Title.TutorialConstant.Sequence.END ? "at-title" : "";
        string? failure = options.Player == null ? null : game.Play(new Driver($"player {options.Player} {place}"));
        if ((failure ?? game.Play(new Driver(script))) is { } reason)
        {
            Console.Error.WriteLine(reason);
            // The screen's tree has pushed the reason out of sight.
            Console.Error.WriteLine(
                $"failed: {options.Script}, {string.Join(": ", reason.Split('\n').Take(2).Select(line => line.Trim()))}"
            );
            return 1;
        }
        if (options.Player == null)
        {
            Console.WriteLine($"passed: {options.Script}");
            return 0;
        }
        window.IsDriven = false;
        _ = Startup.WarmUp();
        while (!window.IsClosing && !GameLoop.IsEnding)
            game.Frame();
        return 0;
    }
}
