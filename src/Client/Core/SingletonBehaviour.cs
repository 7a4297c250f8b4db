using System.Collections;

namespace Morrowen;

/// <summary>A component that may exist only once, and warms up in a task before it starts. It is not created on demand.</summary>
public abstract class SingletonBehaviour<T> : Component
    where T : SingletonBehaviour<T>
{
    /// <summary>Null until an instance has been created, and again after it is destroyed.</summary>
    public static T? I { get; private set; }

    protected abstract void AwakeInternal();

    protected abstract IEnumerator WarmUp();

    protected abstract void StartInternal();

    protected abstract void OnDestroyInternal();

    protected sealed override void OnCreated()
    {
        if (I != null)
            throw new InvalidOperationException($"There is a {typeof(T).Name} already. Use {typeof(T).Name}.I.");
        I = (T)this;
        AwakeInternal();
    }

    protected sealed override void OnStarted()
    {
        if (I == this)
            RunTied(WarmUpAndStart());
    }

    IEnumerator WarmUpAndStart()
    {
        yield return WarmUp();
        StartInternal();
    }

    protected sealed override void OnDestroyed()
    {
        if (I != this)
            return;
        OnDestroyInternal();
        I = null;
    }
}
