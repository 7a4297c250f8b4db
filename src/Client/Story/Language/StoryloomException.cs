namespace Orvane.Storyloom;

/// <summary>A fault of a script. It ends the scene, never the game.</summary>
public class StoryloomException(string message) : Exception(message);

/// <summary>The arguments of a line don't fit its command.</summary>
public sealed class CommandParseArgumentException(string message) : StoryloomException(message);

/// <summary>Where something was written.</summary>
public readonly record struct ScriptPlace(string Script, int Line = 0)
{
    public override string ToString() => Line > 0 ? $"{Script}, line {Line}" : Script;
}
