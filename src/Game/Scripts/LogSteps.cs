using System.Collections;
using Orvane.Play;

namespace Orvane.Game;

/// <summary>Announces warnings or errors that contain a text. Any other fails the script.</summary>
abstract class LogStep(Action<LogWatch, string> announce) : Step
{
    public override IEnumerator Run(ScriptLine line, Driver driver)
    {
        announce(ScriptedGame.Current.Log, line.Text(0));
        yield break;
    }
}

/// <summary>The entry must be logged before the script ends.</summary>
sealed class ExpectStep() : LogStep((log, text) => log.Expect(text))
{
    public override string Name => "expect";
}

/// <summary>The entry may be logged.</summary>
sealed class AllowStep() : LogStep((log, text) => log.Allow(text))
{
    public override string Name => "allow";
}
