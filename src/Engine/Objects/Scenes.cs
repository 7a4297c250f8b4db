namespace Engine;

/// <summary>The roots of one engine scene.</summary>
public sealed class Scene(string name)
{
    internal readonly List<GameObject> Roots = [];

    public string Name { get; } = name;
    public bool IsLoaded { get; internal set; }

    /// <summary>The context of the scene's own installers; none before they have run.</summary>
    public Context? Context { get; internal set; }

    public IReadOnlyList<GameObject> Objects => Roots;

    internal void Add(GameObject thing)
    {
        if (thing.Parent != null)
        {
            thing.SetParent(null);
            return;
        }
        if (thing.Scene == this && Roots.Contains(thing))
            return;
        thing.Scene?.Roots.Remove(thing);
        Roots.Add(thing);
        Hierarchy.Changed();
        Lifecycle.SetScene(thing, this);
        Lifecycle.Refresh(thing);
    }

    internal void MoveRoot(GameObject thing, int index)
    {
        Roots.Remove(thing);
        Roots.Insert(Math.Clamp(index, 0, Roots.Count), thing);
        Hierarchy.Changed();
    }
}

/// <summary>The scenes that the program knows, the active one, and the home of what outlives them all.</summary>
public static class Scenes
{
    static readonly Dictionary<string, Func<GameObject[]>> builders = [];

    public static Scene Active { get; private set; } = new("") { IsLoaded = true };

    /// <summary>Objects here stay when the scene changes.</summary>
    public static Scene Persistent { get; private set; } = new("Persistent") { IsLoaded = true };

    /// <summary>Told after the objects of a scene were created, before its initialisable services start.</summary>
    public static event Action<Scene>? Loaded;

    public static void Register(string name, Func<GameObject[]> build) => builders[name] = build;

    public static void KeepAlive(GameObject thing) => Persistent.Add(thing);

    /// <summary>Builds a scene on this thread, which is the main one from now on, and holds it back for <see cref="Show"/>.</summary>
    public static SceneLoad BuildNow(string name)
    {
        MainThread.Mark();
        var load = new SceneLoad(name);
        load.Build();
        return load;
    }

    public static Scene Show(SceneLoad load)
    {
        load.Activate();
        return Active;
    }

    /// <summary>Loads a scene over some frames. With AllowActivation false it is built and held back.</summary>
    public static SceneLoad Load(string name, bool allowActivation = true)
    {
        var load = new SceneLoad(name) { AllowActivation = allowActivation };
        Tasks.Run(load.Steps());
        return load;
    }

    internal static GameObject[] Build(string name) =>
        builders.TryGetValue(name, out var build)
            ? build()
            : throw new InvalidOperationException($"There is no scene \"{name}\". Register one: Scenes.Register(\"{name}\", ...).");

    internal static void Switch(Scene next)
    {
        var old = Active;
        foreach (var root in old.Roots.ToArray())
            root.DestroyNow();
        old.IsLoaded = false;
        old.Context?.Dispose();
        Active = next;
        Time.Scale = 1;
    }

    internal static void TellLoaded(Scene scene)
    {
        scene.IsLoaded = true;
        Guard.Run(scene, () => Loaded?.Invoke(scene));
    }

    /// <summary>The first active match over all scenes, persistent objects last.</summary>
    public static T? Find<T>(bool inactiveToo = false)
        where T : class
    {
        foreach (var root in Active.Roots.ToArray())
            if (root.GetInChildren<T>(inactiveToo) is { } found)
                return found;
        foreach (var root in Persistent.Roots.ToArray())
            if (root.GetInChildren<T>(inactiveToo) is { } found)
                return found;
        return null;
    }

    public static List<T> FindAll<T>(bool inactiveToo = false)
        where T : class
    {
        var found = new List<T>();
        foreach (var root in Active.Roots)
            root.CollectInChildren(found, inactiveToo);
        foreach (var root in Persistent.Roots)
            root.CollectInChildren(found, inactiveToo);
        return found;
    }

    /// <summary>The first active object with the tag.</summary>
    public static GameObject? FindTag(string tag)
    {
        foreach (var transform in FindAll<Transform>())
            if (transform.GameObject.Tag == tag)
                return transform.GameObject;
        return null;
    }

    internal static void Reset()
    {
        foreach (var root in Active.Roots.Concat(Persistent.Roots).ToArray())
            root.DestroyNow();
        Active.Context?.Dispose();
        Active = new Scene("") { IsLoaded = true };
        Persistent = new Scene("Persistent") { IsLoaded = true };
        Loaded = null;
    }
}
