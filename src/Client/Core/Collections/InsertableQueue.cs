namespace Orvane;

/// <summary>A queue that is also a list: index 0 is its head.</summary>
public class InsertableQueue<T> : List<T>
{
    public void Enqueue(T item) => Add(item);

    /// <summary>Removes and returns the head; the default value when the queue is empty.</summary>
    public T? Dequeue()
    {
        if (Count == 0 || this[0] is not { } head)
            return default;
        RemoveAt(0);
        return head;
    }

    public T? Peek(int index) => index < Count ? this[index] : default;
}

/// <summary>A stack that is also a list: index 0 is its top.</summary>
public class InsertableStack<T> : List<T>
{
    public void Push(T item) => Insert(0, item);

    public T Pop()
    {
        var top = this[0];
        RemoveAt(0);
        return top;
    }

    public T? Peek(int index) => index < Count ? this[index] : default;
}
