using System.Collections;
using System.Runtime.CompilerServices;
using R3;

namespace Orvane;

/// <summary>The state of a future, without its value.</summary>
public interface IAsyncHandler : IEnumerator, IDisposable
{
    bool IsDone { get; }
    bool IsDisposed { get; }
    IAsyncHandler OnCompleted(Action action);
}

/// <summary>
/// A future that completes once and notifies all who wait: by callback, as a stream, in a step-wise task
/// (yield it) or in an async method (await it).
/// </summary>
public class AsyncHandler<T> : Observable<T>, IAsyncHandler
{
    Action<T>? onCompleted,
        onDisposed;
    bool isCompleted;
    OrderedSubject<T>? subject;

    public AsyncHandler() { }

    public AsyncHandler(T result)
    {
        isCompleted = true;
        Result = result;
    }

    /// <summary>Hands out the callback that completes it.</summary>
    public AsyncHandler(out Action<T> onComplete) => onComplete = Complete;

    /// <summary>Starts the work at once and passes it the callback that completes the future.</summary>
    public AsyncHandler(Action<Action<T>> onCompleteClosure) => onCompleteClosure(Complete);

    /// <summary>Follows another one: it completes with the same value.</summary>
    public AsyncHandler(AsyncHandler<T> source) => source.OnCompleted(Complete);

    public bool IsDisposed { get; private set; }
    public bool IsDone => isCompleted || IsDisposed;

    /// <summary>The default value until it has completed.</summary>
    public T Result { get; private set; } = default!;

    public AsyncHandler<T> OnCompleted(Action<T> action, bool withDisposed = false)
    {
        ObjectDisposedException.ThrowIf(IsDisposed && !withDisposed, "");
        if (IsDone)
        {
            action(Result);
            return this;
        }
        onCompleted += action;
        if (withDisposed)
            onDisposed += action;
        return this;
    }

    public AsyncHandler<T> OnCompleted(Action action) => OnCompleted(_ => action());

    IAsyncHandler IAsyncHandler.OnCompleted(Action action) => OnCompleted(action);

    /// <summary>The first completion wins.</summary>
    public void Complete(T result)
    {
        if (IsDone)
            return;
        isCompleted = true;
        Result = result;
        // Cleared first: a callback may dispose this, and must not be called a second time for that.
        var told = onCompleted;
        onCompleted = onDisposed = null;
        told?.Invoke(result);
    }

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        if (IsDisposed)
        {
            observer.OnCompleted(new ObjectDisposedException(""));
            return Disposable.Empty;
        }
        if (isCompleted)
        {
            observer.OnNext(Result);
            observer.OnCompleted();
            return Disposable.Empty;
        }
        if (subject == null)
        {
            subject = new OrderedSubject<T>();
            onCompleted += value =>
            {
                subject?.OnNext(value);
                subject?.OnCompleted();
            };
        }
        return subject.Forward(observer);
    }

    public void Dispose()
    {
        IsDisposed = true;
        var told = onDisposed;
        onCompleted = onDisposed = null;
        told?.Invoke(Result);
        subject = null;
        GC.SuppressFinalize(this);
    }

    bool IEnumerator.MoveNext() => !IsDone;

    object? IEnumerator.Current => null;

    void IEnumerator.Reset() { }
}

/// <summary>A future without a value.</summary>
public class AsyncHandler : AsyncHandler<Unit>
{
    public AsyncHandler() { }

    public AsyncHandler(out Action onComplete) => onComplete = () => Complete(Unit.Default);

    public AsyncHandler(Action<Action> onCompleteClosure) => onCompleteClosure(() => Complete(Unit.Default));
}

public static class AsyncHandlerExtension
{
    public static Awaiter<T> GetAwaiter<T>(this AsyncHandler<T> source) => new(source);

    public readonly struct Awaiter<T>(AsyncHandler<T> parent) : INotifyCompletion
    {
        public bool IsCompleted => parent.IsDone;

        public void OnCompleted(Action continuation) => parent.OnCompleted(_ => continuation(), true);

        public T GetResult() => parent.IsDisposed ? throw new OperationCanceledException() : parent.Result;
    }
}

/// <summary>Await it to go on once a condition holds; tested once per frame.</summary>
public sealed class ConditionAwaitable(Func<bool>? condition)
{
    public Awaiter GetAwaiter() => new(this);

    public readonly struct Awaiter(ConditionAwaitable parent) : INotifyCompletion
    {
        public bool IsCompleted => parent.Holds;

        public void OnCompleted(Action continuation) => Tasks.Run(parent.Steps(continuation));

        public void GetResult() { }
    }

    bool Holds => condition == null || condition();

    IEnumerator Steps(Action continuation)
    {
        do yield return null;
        while (!Holds);
        continuation();
    }
}
