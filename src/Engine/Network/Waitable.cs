using System.Collections;

namespace Engine;

/// <summary>Something that ends later. Yield it in a task to wait until it has ended, whatever the outcome.</summary>
public abstract class Waitable : IEnumerator
{
    public abstract bool IsDone { get; }

    bool IEnumerator.MoveNext() => !IsDone;

    object? IEnumerator.Current => null;

    void IEnumerator.Reset() { }
}
