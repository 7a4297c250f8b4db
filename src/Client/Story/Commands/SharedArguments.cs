namespace Orvane.Storyloom.Command;

/// <summary>Argument of a command that plays a file.</summary>
public class FileArgument
{
    [IsRequired]
    public string file = "";
}

/// <summary>Argument of a command that works on an object of the stage.</summary>
public class TargetArgument
{
    [IsRequired]
    public string target = "";

    public GameObject Object => CommandUtil.Find(target);

    public T Part<T>()
        where T : class => CommandUtil.Find<T>(target);
}

/// <summary>Argument of a command that creates an object. Its name is the target of later lines that name none.</summary>
public class CreateArgument
{
    [IsRequired]
    public string name = "";
}
