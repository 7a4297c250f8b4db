namespace Engine;

/// <summary>Marks a field or method that the context fills: fields first, then methods with their arguments.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Method)]
public sealed class InjectAttribute : Attribute
{
    /// <summary>Stays null when nothing is bound.</summary>
    public bool Optional { get; init; }
}

/// <summary>A service whose start step runs once, before the first frame, in the order of binding.</summary>
public interface IInitializable
{
    void Initialize();
}

/// <summary>A service called once per frame.</summary>
public interface ITickable
{
    void Tick();
}

/// <summary>
/// Declares what can be injected. On a scene's root object it serves the scene; on an object below, the subtree of that object.
/// </summary>
public abstract class Installer : Component
{
    /// <summary>Where to declare bindings while InstallBindings runs.</summary>
    protected Bindings Bind { get; private set; } = null!;

    protected abstract void InstallBindings();

    internal void Install(Bindings bindings)
    {
        Bind = bindings;
        InstallBindings();
    }

    internal bool IsInstalledBy(Context context) => Bind?.Context == context;
}
