using System.Collections;
using System.Text.RegularExpressions;
using Engine;
using Orvane.Play;
using Orvane.Server.Switches;

namespace Orvane.Game;

/// <summary>Runs one of the <see cref="ServerCommands"/>.</summary>
sealed class ServerStep : Step
{
    public override string Name => "server";
    public override int Takes => 8;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        ScriptedGame.Await(() => ServerCommands.Run(ScriptedGame.Current.Server, string.Join(' ', line.Arguments)));
        yield break;
    }
}

/// <summary>Sets or shifts the server's clock. The client learns of it with the next reply.</summary>
sealed class ClockStep : Step
{
    public override string Name => "clock";

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        ServerCommands.Clock(ScriptedGame.Current.Server, line.Text(0));
        yield break;
    }
}

/// <summary>Keeps a value of the stored player under a name: "remember jewels profile.free_jewels".</summary>
sealed class RememberStep : Step
{
    public override string Name => "remember";
    public override int Needs => 2;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        var game = ScriptedGame.Current;
        game.Remembered[line.Text(0)] = PlayerPath.Get(game.Player, line.Text(1));
        yield break;
    }
}

/// <summary>
/// Waits until a value of the stored player compares as given: "state profile.free_jewels = $jewels-300". "$name" is a remembered
/// value. With a path alone it prints the value.
/// </summary>
sealed partial class StateStep : Step
{
    const int FRAMES_BETWEEN_READS = 10;

    public override string Name => "state";
    public override int Takes => 3;

    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        string Read() => PlayerPath.Get(ScriptedGame.Current.Player, line.Text(0));
        if (line.Arguments.Count() == 1)
        {
            driver.Print(Read());
            yield break;
        }
        string wanted = Evaluate(line.Text(2));
        while (Read() is var actual && !Holds(actual, line.Text(1), wanted))
        {
            driver.Waiting = $"the server has {actual}; wanted: {line.Text(1)} {wanted}";
            yield return Wait.Frames(FRAMES_BETWEEN_READS);
        }
    }

    static string Evaluate(string value)
    {
        if (RememberedValue().Match(value) is not { Success: true, Groups: var groups })
            return value;
        if (!ScriptedGame.Current.Remembered.TryGetValue(groups[1].Value, out string? remembered))
            throw new FormatException($"Nothing was remembered as \"{groups[1].Value}\".");
        return groups[2].Success ? $"{long.Parse(remembered) + long.Parse(groups[2].Value)}" : remembered;
    }

    static bool Holds(string actual, string comparison, string wanted) =>
        comparison switch
        {
            "=" => actual == wanted,
            "!=" => actual != wanted,
            "<" => double.TryParse(actual, out double number) && number < double.Parse(wanted),
            ">" => double.TryParse(actual, out double number) && number > double.Parse(wanted),
            _ => throw new FormatException($"\"{comparison}\" is no comparison. Write =, !=, < or >."),
        };

    [GeneratedRegex(@"^\$(\w+)([+-]\d+)?$")]
    private static partial Regex RememberedValue();
}
