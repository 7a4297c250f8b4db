namespace Orvane.Storyloom;

/// <summary>One instruction of a compiled script.</summary>
public sealed class Program(Action<State, Program> action)
{
    /// <summary>Its address.</summary>
    public int id = -1;

    /// <summary>Whether the script was being skipped when this instruction last ran.</summary>
    public bool isSkip;

    public ScriptPlace Place { get; set; }

    /// <summary>What the line names, so that scripts can be checked without running them: a command, or a label to go to.</summary>
    public string? CommandName { get; init; }
    public string[] Args { get; init; } = [];
    public string? Label { get; init; }

    public void Invoke(State state, bool isSkip)
    {
        this.isSkip = isSkip;
        action(state, this);
    }
}

/// <summary>A script and its subroutine files as one flat list of instructions, with the addresses of their labels.</summary>
public sealed class Programs
{
    /// <summary>Gives a jump its length, once the block behind it has been compiled.</summary>
    public delegate void RelationSetter(int relation);

    readonly List<Program> list = [];
    readonly Dictionary<string, int> labels = [];

    public int Count => list.Count;
    public IReadOnlyList<Program> All => list;

    /// <summary>The line that is being compiled; what is added remembers it.</summary>
    public ScriptPlace Place { get; set; }

    public Program Get(int address) => list[address];

    public void Add(Program program)
    {
        (program.id, program.Place) = (list.Count, Place);
        list.Add(program);
    }

    public void AddLabel(string label, int programCount)
    {
        if (!labels.TryAdd(label, programCount))
            throw new StoryloomException($"[EpisodeScript] label is duplicated [{label}]");
    }

    public bool TryGetLabel(string label, out int programCount) => labels.TryGetValue(label, out programCount);

    public RelationSetter AddRelativeJump(int relation = 0)
    {
        Add(new Program((state, _) => state.RelativeJump(relation)));
        return length => relation = length;
    }

    /// <summary>A jump that is taken when the condition does not hold.</summary>
    public RelationSetter AddRelativeJumpEIf(Variables variables, string condition, int relation = 0)
    {
        var test = Condition.Parse(condition);
        Add(new Program((state, _) => state.RelativeJump(test.Holds(variables) ? 0 : relation)));
        return length => relation = length;
    }

    public void AddCommand(Commands commands, string commandName, string[] args) =>
        Add(
            new Program((state, program) => commands.GetCommand(commandName)(Substitute(args, state.SubRoutineArgs), program))
            {
                CommandName = commandName,
                Args = args,
            }
        );

    /// <summary>Inside a subroutine, "file={0}" takes the first argument of the call.</summary>
    static string[] Substitute(string[] args, string[]? values)
    {
        return values is null or [] ? args : Array.ConvertAll(args, One);

        string One(string argument)
        {
            for (int i = 0; i < values.Length; i++)
                if ($"={{{i}}}" is var slot && argument.Contains(slot))
                    return argument.Replace(slot, "=" + values[i]);
            return argument;
        }
    }
}
