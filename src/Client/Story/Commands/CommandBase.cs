using System.Reflection;

namespace Orvane.Storyloom.Command;

/// <summary>Gives a command class its name in scripts, and a note for their authors.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class CommandManifest(string commandName, string description = "") : Attribute
{
    public string CommandName => commandName;
    public string Description => description;

    public static string GetCommandName(Type type) => type.GetCustomAttribute<CommandManifest>()?.CommandName ?? type.Name;
}

/// <summary>The line must give this argument, unless a remembered target or file stands in.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class IsRequired : Attribute;

/// <summary>A note on an argument for the authors of scripts.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class Description(string description) : Attribute
{
    public readonly string description = description;
}

/// <summary>For an argument class whose own fields stand between those of its base class: all names, as usage texts list them.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class ArgumentOrder(string names) : Attribute
{
    public string[] Names => names.Split(' ');
}

/// <summary>A command of the script language. A new instance runs each line; it reaches the stage through the running engine.</summary>
public abstract class StoryCommand
{
    protected static StoryloomEngine Story => StoryloomEngine.Running;
    protected static State State => Story.State;
    protected static GraphicManager Graphics => Story.GraphicManager;
    protected static UIManager Ui => Story.UIManager;
    protected static CameraManager Cameras => Story.CameraManager;
    protected static AssetManager Assets => Story.AssetManager;

    public abstract void Run(string[] args);

    public virtual string GetUsage() => "[Usage] :" + CommandManifest.GetCommandName(GetType());

    /// <summary>With "wait", the script stands still until the tween is over.</summary>
    protected static void Await(Tween? tween, bool wait) => State.LockWhile(() => wait && tween is { IsRunning: true });

    /// <summary>Range check for counts that could block the script or exhaust memory.</summary>
    protected int Within(int least, int most, int value) =>
        value >= least && value <= most
            ? value
            : throw new CommandParseArgumentException($"[InvalidArgument] \"{value}\" is not within {least} to {most}\n{GetUsage()}");
}

/// <summary>A command without arguments.</summary>
public abstract class CommandBase : StoryCommand
{
    public abstract void Execute();

    public virtual void Parse(string[] args)
    {
        if (args.Length > 0)
            throw new CommandParseArgumentException("[ParseError]" + GetUsage());
    }

    public sealed override void Run(string[] args)
    {
        Parse(args);
        Execute();
    }
}

/// <summary>A command whose arguments, each written "name=value", are the public fields of T.</summary>
public abstract class CommandBase<T> : StoryCommand
    where T : class, new()
{
    public abstract void Execute(T argument);

    public sealed override void Run(string[] args) => Execute(Parse(args));

    public virtual T Parse(string[] args)
    {
        var argument = new T();
        if (args is [""])
            return argument;
        args = TargetArgumentRegistry.Register<T>(args);
        Validate(args);
        foreach (string text in args)
        {
            string[] parts = text.Split('=', StringSplitOptions.TrimEntries);
            SetValueToField(parts[0], parts[1], argument);
        }
        return argument;
    }

    public override string GetUsage() => $"{base.GetUsage()} {string.Concat(ArgumentFields<T>.All.Select(Usage))}";

    static string Usage(FieldInfo field) =>
        $"{field.Name}=<{field.FieldType.Name}>{(field.FieldType.IsEnum ? $"[ {string.Join(" | ", Enum.GetNames(field.FieldType))} ]" : "")} ";

    void Validate(string[] args)
    {
        if (Array.Find(args, text => text.IndexOf('=') <= 0) is { } nameless)
            throw Fault($"[ArgumentFormatError::InvalidFormat] {nameless} is not \"<name>=<value>\"");
        if (Array.Find(args, text => text.AsSpan().Count('=') > 1) is { } joined)
            throw Fault($"[ArgumentFormatError::NotSeparated] {joined} is not separated with ','");
        foreach (string name in ArgumentFields<T>.Required)
            if (!TargetArgumentRegistry.HasFieldInArguments(args, name))
                throw Fault($"[ArgumentFormatError::RequiredArgumentIsNotSet] \"{name}\" is required\n{GetUsage()}");
    }

    void SetValueToField(string name, string value, T argument)
    {
        var field = ArgumentFields<T>.Find(name) ?? throw Fault($"[ArgumentNotFound] {name}\n{GetUsage()}");
        string type = field.FieldType.Name;
        var read = ArgumentValues.ReaderOf(field.FieldType)
            ?? throw Fault($"[ArgumentTypeNotSupported] <{type}> is not supported\ncheck {typeof(T).FullName}");
        try
        {
            field.SetValue(argument, read(value));
        }
        catch (Exception error) when (error is FormatException or OverflowException or ArgumentException)
        {
            throw Fault($"[InvalidArgument] \"{value}\" is not <{type}>\n{GetUsage()}");
        }
    }

    static CommandParseArgumentException Fault(string message) => new(message);
}

/// <summary>The fields of an argument class in their ArgumentOrder, or else as they are declared, those of a base class first.</summary>
static class ArgumentFields<T>
{
    static readonly string[] order = typeof(T).GetCustomAttribute<ArgumentOrder>()?.Names ?? [];

    public static readonly FieldInfo[] All = [.. Of(typeof(T)).OrderBy(one => Array.IndexOf(order, one.Name))];
    public static readonly string[] Required = [.. All.Where(one => one.IsDefined(typeof(IsRequired))).Select(one => one.Name)];

    public static FieldInfo? Find(string name) => Array.Find(All, one => one.Name == name);

    static IEnumerable<FieldInfo> Of(Type? type) =>
        type == null
            ? []
            : Of(type.BaseType)
                .Concat(
                    type.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly)
                        .OrderBy(one => one.MetadataToken)
                );
}
