using Orvane.Storyloom.Command;

namespace Orvane.Storyloom;

/// <summary>Runs one line: its argument texts, and the instruction that it was compiled to.</summary>
public delegate void CommandDelegate(string[] args, Program program);

/// <summary>The commands of one run by their names: six that work on the machine itself, and the command classes that the script uses.</summary>
public sealed class Commands
{
    readonly Dictionary<string, CommandDelegate> List = [];
    readonly State state;
    readonly Variables variables;

    /// <summary>A line is about to run this command. For tools that follow a script.</summary>
    public static event Action<string>? Running;

    public Commands(State state, Variables variables)
    {
        (this.state, this.variables) = (state, variables);
        AddCommand("start", (_, _) => state.Wait = false);
        AddCommand("wait", Wait);
        AddCommand("input", (_, _) => state.EnableUserInput());
        AddCommand("forceInput", (_, program) => state.ForceInput |= program.isSkip);
        AddCommand("var", Declare);
        AddCommand("set", Assign);
    }

    /// <summary>The first registration of a name stays.</summary>
    public void AddCommand(string commandName, CommandDelegate commandDelegate) => List.TryAdd(commandName, commandDelegate);

    /// <summary>An unknown name is no fault until its line runs.</summary>
    public void RegisterCommand(string commandName)
    {
        if (!List.ContainsKey(commandName) && CommandUtil.GetAllCommandTypes().TryGetValue(commandName, out var type))
            AddCommand(commandName, (args, _) => ((StoryCommand)Activator.CreateInstance(type)!).Run(args));
    }

    public bool Contains(string name) => List.ContainsKey(name);

    public CommandDelegate GetCommand(string name)
    {
        var command = List.GetValueOrDefault(name) ?? throw new StoryloomException($"[Registry::GetCommand] Command not found: {name}");
        Running?.Invoke(name);
        return command;
    }

    void Wait(string[] args, Program program)
    {
        if (!program.isSkip && args is [var seconds, ..])
            state.EnableWait(float.Parse(seconds) is > 0 and var time ? time : 0);
    }

    /// <summary>"var int count=3"</summary>
    void Declare(string[] args, Program program)
    {
        if (
            args.FirstOrDefault()?.Split(' ') is not [var type, var assignment, ..]
            || assignment.Split('=') is not [var name, var value, ..]
        )
            throw new CommandParseArgumentException("[CommandParameter] var needs <type> <name>=<value>");
        var varType = type switch
        {
            "float" => Variable.Type.FLOAT,
            "int" => Variable.Type.INT,
            "string" => Variable.Type.STRING,
            _ => throw new StoryloomException($"[CommandParameter] Variable Type not Supported: {name}"),
        };
        variables.CreateVariable(name, Read(value, varType), varType);
    }

    /// <summary>"set count=4"</summary>
    void Assign(string[] args, Program program)
    {
        if (args.FirstOrDefault()?.Split('=') is not [var name, var value, ..])
            throw new CommandParseArgumentException("[CommandParameter] set needs <name>=<value>");
        variables.SetVariable(name, Read(value, variables.GetVariable(name).type));
    }

    object Read(string value, Variable.Type type) =>
        type switch
        {
            Variable.Type.FLOAT => float.Parse(value),
            Variable.Type.INT => int.Parse(value),
            Variable.Type.BOOL => bool.Parse(value),
            _ => TextFormater.FormatText(value, variables),
        };
}
