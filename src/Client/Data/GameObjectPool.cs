using R3;

namespace Orvane.Manager;

/// <summary>Instances of one template. Switching an instance off gives it back; a few idle ones are kept.</summary>
public sealed class GameObjectPool : IDisposable
{
    const int NUM_OF_POOL = 10;
    const int CLEANUP_INTERVAL = 1;

    GameObject? template;
    readonly List<GameObject> pooledList = [];
    readonly IDisposable observable;

    public GameObjectPool(GameObject template)
    {
        this.template = template;
        observable = Observable.Interval(TimeSpan.FromSeconds(CLEANUP_INTERVAL), FrameTimers.Scaled).Subscribe(_ => Cleanup());
    }

    /// <summary>All living instances, in use or idle, oldest first.</summary>
    public IReadOnlyList<GameObject> PooledList => pooledList;

    public bool IsStale => !template.IsAlive();

    internal bool IsOf(GameObject other) => template == other;

    /// <summary>An active instance. An idle one moves under the parent where it stands; a new one is placed there locally.</summary>
    public GameObject GetInstance(GameObject? parent = null)
    {
        DropDestroyed();
        var idle = pooledList.Find(static thing => !thing.ActiveSelf);
        if (idle != null)
        {
            idle.SetActive(true);
            if (parent != null)
                idle.SetParent(parent);
            return idle;
        }
        var made = GameObject.Instantiate(
            template.Alive() ?? throw new InvalidOperationException("The pool's template is gone. Ask GameObjectManager for a new pool."),
            parent
        );
        pooledList.Add(made);
        made.SetActive(true);
        return made;
    }

    public void ClearPool() => DestroyIdle(keep: 0);

    public void ClearAll()
    {
        foreach (var thing in pooledList)
            thing.Alive()?.Destroy();
        pooledList.Clear();
    }

    public void Dispose()
    {
        ClearAll();
        template = null;
        observable.Dispose();
    }

    void Cleanup() => DestroyIdle(NUM_OF_POOL);

    /// <summary>Destroys the oldest idle instances beyond a number.</summary>
    void DestroyIdle(int keep)
    {
        DropDestroyed();
        int surplus = pooledList.Count(static thing => !thing.ActiveSelf) - keep;
        for (int i = 0; i < pooledList.Count && surplus > 0; i++)
            if (!pooledList[i].ActiveSelf)
            {
                pooledList[i].Destroy();
                pooledList.RemoveAt(i--);
                surplus--;
            }
    }

    void DropDestroyed() => pooledList.RemoveAll(static thing => !thing.IsAlive());
}
