namespace Orvane;

/// <summary>A component that is created on first access and lives as long as the process.</summary>
public abstract class PersistentSingleton<T> : Component
    where T : PersistentSingleton<T>, new()
{
    static T? instance;

    public static T I
    {
        get
        {
            if (instance.IsAlive())
                return instance;
            instance = Scenes.Find<T>();
            if (instance == null)
            {
                var home = new GameObject(typeof(T).Name);
                Scenes.KeepAlive(home);
                instance = home.Add<T>();
            }
            return instance;
        }
    }

    /// <summary>Whether the instance exists, without creating it.</summary>
    public static bool Exists => instance.IsAlive();

    public static void Unload()
    {
        instance.Alive()?.GameObject.DestroyNow();
        instance = null;
    }

    protected override void OnCreated()
    {
        if (instance.IsAlive() && instance != this)
        {
            GameObject.Destroy();
            return;
        }
        instance = (T)this;
        Scenes.KeepAlive(GameObject);
    }
}

/// <summary>A component that is created on first access and ends with its scene.</summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    static T? instance;

    public static T I
    {
        get
        {
            if (instance.IsAlive())
                return instance;
            instance = Scenes.Find<T>();
            return instance ??= new GameObject(typeof(T).Name).Place().Add<T>();
        }
    }

    /// <summary>Whether the instance exists, without creating it.</summary>
    public static bool Exists => instance.IsAlive();

    protected override void OnCreated()
    {
        if (instance.IsAlive() && instance != this)
            GameObject.Destroy();
        else
            instance = (T)this;
    }

    protected override void OnDestroyed() => instance = null;
}

/// <summary>A built-in asset of settings or pictures; an empty instance when the asset is missing.</summary>
public abstract class SOSingletonBase<T> : Asset
    where T : SOSingletonBase<T>, new()
{
    public const string RESOURCE_DIR = "ScriptableObjects";

    static T? instance;

    public static T I
    {
        get
        {
            if (instance is { } known)
                return known;
            var made = Resources.Load<T>($"{RESOURCE_DIR}/{typeof(T).Name}") ?? new T();
            // The server, which starts on a worker, may have installed its settings meanwhile. They must not be lost.
            return Interlocked.CompareExchange(ref instance, made, null) ?? made;
        }
    }

    /// <summary>Replaces the instance: at start-up, and in tests.</summary>
    public static void Install(T? other) => instance = other;
}
