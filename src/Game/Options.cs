/*
 * Turns the command line into one immutable record. Read starts from the defaults and swaps in an
 * altered copy for each option, so order doesn't matter and a repeated option keeps its last
 * value. Values left null get their defaults where Program and ScriptCommand use them.
 */
using System.Globalization;

namespace Orvane.Game;

/// <summary>What the command line asks for.</summary>
public sealed record Options
{
    public const string HELP = """
        play                  plays the game in a window
        play --drive FILE     plays from a script, one step a line; ends with 0, or 1 when a step failed
        play --player NAME    plays by hand with a prepared player: new, middle or rich; nothing is kept
          --fast              game time runs as fast as frames can be made
          --headless          without a window
          --no-pixels         headless, and pictures are not decoded: for long random play
          --data DIR          the player's and the server's files
          --device N          plays as another device on the same server; the usual one is 1
          --tutorial STEP     starts at this tutorial step; 100 is its end
          --height N          a taller screen than 1280; from 1441 on it has a safe area
          --seed N            another course of chance
          --day DAY           begins then, as if the clock had been set: 2026-04-17T23:50, or 2026-04-17 for its noon
        """;

    /// <summary>
    /// Either this or Player sends Program to ScriptCommand; with both, the player is prepared
    /// before the script runs.
    /// </summary>
    public string? Script { get; init; }
    public string? Player { get; init; }
    public bool WantsHelp { get; init; }
    public bool IsFast { get; init; }
    public bool IsHeadless { get; init; }
    public bool SkipsPixels { get; init; }
    public string? Data { get; init; }
    public int Device { get; init; } = 1;
    public int? Tutorial { get; init; }
    /// <summary>
    /// Null becomes 1 in a scripted game, which repeats its course, and the tick count in normal
    /// play.
    /// </summary>
    public int? Seed { get; init; }
    /// <summary>
    /// Program raises anything below the default height to that default.
    /// </summary>
    public int? Height { get; init; }
    /// <summary>
    /// In local time; users convert it to UTC before setting a clock.
    /// </summary>
    public DateTime? Day { get; init; }

    /// <summary>Throws an error that says what is wrong and what may be written.</summary>
    public static Options Read(string[] words)
    {
        var options = new Options();
        for (int i = 0; i < words.Length; i++)
        {
            // An empty word comes from a variable of the shell that isn't set.
            string Next() =>
                ++i < words.Length && words[i] != ""
                    ? words[i]
                    : throw new FormatException($"{words[i - 1]} needs a word behind it.\n{HELP}");
            // Next has moved i to the value, so the message quotes that and not the option. Signs
            // pass and no range is checked: "-5" is read, while "3000000000" overflows and is
            // refused.
            int Count() =>
                int.TryParse(Next(), CultureInfo.InvariantCulture, out int count)
                    ? count
                    : throw new FormatException($"\"{words[i]}\" is not a whole number.\n{HELP}");
            // An arm that calls Next also moves the loop past its value: in "--device 2 --fast", i
            // goes from 0 to 1, and the loop continues at 2. "--help" doesn't end the reading, so
            // a wrong word after it still throws.
            options = words[i] switch
            {
                "--help" or "-h" => options with { WantsHelp = true },
                "--drive" => options with { Script = Next() },
                "--player" => options with { Player = Next() },
                "--data" => options with { Data = Next() },
                "--fast" => options with { IsFast = true },
                "--headless" => options with { IsHeadless = true },
                "--no-pixels" => options with { IsHeadless = true, SkipsPixels = true },
                "--device" => options with { Device = Count() },
                "--tutorial" => options with { Tutorial = Count() },
                "--height" => options with { Height = Count() },
                "--seed" => options with { Seed = Count() },
                "--day" => options with { Day = ScriptClock.Read(Next()) },
                _ => throw new FormatException($"There is no option \"{words[i]}\".\n{HELP}"),
            };
        }
        return options;
    }
}
