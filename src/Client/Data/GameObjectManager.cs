using R3;

namespace Orvane.Manager;

/// <summary>The lifetime that a caller asks for. The manager doesn't enforce it: an instance ends with its scene or when it is destroyed.</summary>
public enum GameObjectDisposeType
{
    View = 0,
    Scene = 1,
    Manual = 2,
}

/// <summary>One instance that the manager made.</summary>
public sealed class GameObjectInfo(GameObject obj) : IDisposable
{
    public GameObject? obj { get; private set; } = obj;

    public void Dispose()
    {
        obj.Alive()?.Destroy();
        obj = null;
    }
}

/// <summary>Makes instances of templates, remembers them, and keeps one pool per template.</summary>
public sealed class GameObjectManager : PersistentSingleton<GameObjectManager>
{
    const int CLEANUP_INTERVAL = 1;

    readonly List<GameObjectInfo> objectInfoList = [];
    readonly List<GameObjectPool> objectPoolList = [];

    public GameObject? Instantiate(GameObject? template, GameObjectDisposeType type = GameObjectDisposeType.View) =>
        InstantiateInternal(template, null, true, type);

    public GameObject? InstantiateWithParent(
        GameObject? template,
        GameObject? parent,
        bool worldPositionStays = false,
        GameObjectDisposeType type = GameObjectDisposeType.View
    ) => InstantiateInternal(template, parent, worldPositionStays, type);

    public GameObject? InstantiateInternal(GameObject? template, GameObject? parent, bool worldPositionStays, GameObjectDisposeType type)
    {
        if (!template.IsAlive())
            return null;
        var instance = GameObject.Instantiate(template, worldPositionStays ? null : parent);
        if (worldPositionStays && parent != null)
            instance.SetParent(parent);
        objectInfoList.Add(new GameObjectInfo(instance));
        return instance;
    }

    public GameObjectPool GetPool(GameObject template, GameObjectDisposeType type = GameObjectDisposeType.View)
    {
        DropStalePools();
        var pool = objectPoolList.Find(known => known.IsOf(template));
        if (pool == null)
            objectPoolList.Add(pool = new GameObjectPool(template));
        return pool;
    }

    protected override void OnStarted() =>
        Observable.Interval(TimeSpan.FromSeconds(CLEANUP_INTERVAL), FrameTimers.Scaled).Subscribe(_ => Cleanup()).AddTo(this);

    protected override void OnDestroyed()
    {
        foreach (var info in objectInfoList)
            info.Dispose();
        objectInfoList.Clear();
    }

    void Cleanup()
    {
        objectInfoList.RemoveAll(static info => !info.obj.IsAlive());
        DropStalePools();
    }

    /// <summary>A pool whose template is gone can make nothing more, and its timer would run on.</summary>
    void DropStalePools()
    {
        for (int i = objectPoolList.Count - 1; i >= 0; i--)
            if (objectPoolList[i].IsStale)
            {
                objectPoolList[i].Dispose();
                objectPoolList.RemoveAt(i);
            }
    }
}
