using System.Collections;

namespace Orvane.Play;

/// <summary>
/// A command of play scripts. Any subclass in the client, or in a loaded assembly that references it, is found by reflection.
/// A step keeps no state in fields, and yields until it is done; the driver stops it at its timeout.
/// </summary>
public abstract class Step
{
    /// <summary>All steps by name.</summary>
    public static IReadOnlyDictionary<string, Step> All => field ??= FindAll();

    /// <summary>The first word of the line.</summary>
    public abstract string Name { get; }

    /// <summary>The least number of arguments.</summary>
    public virtual int Needs => 1;

    /// <summary>The greatest number of arguments. One more is read as the timeout.</summary>
    public virtual int Takes => Needs;

    /// <summary>The default timeout, in seconds of game time.</summary>
    public virtual float Limit => 30;

    /// <summary>A script with such a step can't run headless.</summary>
    public virtual bool NeedsWindow => false;

    /// <summary>It opens a screen as no player can; what follows doesn't count as reached by touch.</summary>
    public virtual bool ForcesScreen => false;

    /// <summary>Runs up to its first yield between two frames. Sets <see cref="Driver.Waiting"/> to explain a timeout.</summary>
    public abstract IEnumerator Run(ScriptLine line, Driver driver);

    static Dictionary<string, Step> FindAll()
    {
        var client = typeof(Step).Assembly;
        return AppDomain
            .CurrentDomain.GetAssemblies()
            .Where(assembly => assembly == client || assembly.GetReferencedAssemblies().Any(used => used.FullName == client.FullName))
            .SelectMany(assembly => assembly.GetTypes())
            .Where(type => type.IsSubclassOf(typeof(Step)) && !type.IsAbstract)
            .Select(type => (Step)Activator.CreateInstance(type)!)
            .ToDictionary(step => step.Name);
    }
}
