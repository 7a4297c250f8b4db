using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>What lives in the object tree: a game object or one of its components.</summary>
public abstract class EngineObject
{
    static int lastId;

    /// <summary>Never 0, never used again.</summary>
    public int InstanceId { get; } = ++lastId;

    public virtual string Name { get; set; } = "";

    internal bool IsDoomed; // Destroy was called, or the object is gone
    internal EngineObject? Twin; // the copy, while a tree is being copied

    public override string ToString() => $"{Name} ({GetType().Name})";
}

public static class EngineObjectLife
{
    /// <summary>False for nothing, and for an object from the moment it is destroyed.</summary>
    public static bool IsAlive([NotNullWhen(true)] this EngineObject? thing) => thing is { IsDoomed: false };

    /// <summary>The object itself while it is alive, else null: for use with ?. and ??.</summary>
    public static T? Alive<T>(this T? thing)
        where T : EngineObject => thing is { IsDoomed: false } ? thing : null;
}
