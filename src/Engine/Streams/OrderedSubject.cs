/*
 * Keeps its subscribers in an array that is replaced, never changed in place, so a delivery under
 * way goes on over the array it began with. Subscribing makes a longer copy and leaving a filtered
 * one, which keeps the order. The end is stored once and answers later subscribers.
 * BehaviourSubject puts a present value on top of this.
 */
using R3;

namespace Engine;

/// <summary>
/// A subject that serves its subscribers in the order in which they came, also after others have left.
/// Delivery is synchronous and re-entrant; after its end, later subscribers get that end.
/// </summary>
public class OrderedSubject<T> : Observable<T>, ISubject<T>, IDisposable
{
    Subscription[] subscriptions = [];
    Result? end;

    public bool HasEnded => end != null;

    public virtual void OnNext(T value)
    {
        if (end != null)
            return;
        // Who subscribes during this loop misses this value; who leaves during it is still in the
        // array, hence the test of IsOver.
        foreach (var subscription in subscriptions)
            if (!subscription.IsOver)
                subscription.Observer.OnNext(value);
    }

    public void OnErrorResume(Exception error)
    {
        // Needs no test of the end, after which the array stays empty.
        foreach (var subscription in subscriptions)
            if (!subscription.IsOver)
                subscription.Observer.OnErrorResume(error);
    }

    public void OnCompleted(Result result)
    {
        if (end != null)
            return;
        // Stored before anyone is told, so a handler that completes again changes nothing and one
        // that subscribes gets the end at once.
        end = result;
        var last = subscriptions;
        subscriptions = [];
        foreach (var subscription in last)
            if (!subscription.IsOver)
                subscription.Observer.OnCompleted(result);
    }

    public void OnCompleted() => OnCompleted(Result.Success);

    public void OnError(Exception error) => OnCompleted(Result.Failure(error));

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        if (end is { } over)
        {
            observer.OnCompleted(over);
            return Disposable.Empty;
        }
        var subscription = new Subscription(this, observer);
        subscriptions = [.. subscriptions, subscription];
        return subscription;
    }

    public void Dispose()
    {
        OnCompleted();
        GC.SuppressFinalize(this);
    }

    sealed class Subscription(OrderedSubject<T> subject, Observer<T> observer) : IDisposable
    {
        public Observer<T> Observer => observer;
        public bool IsOver { get; private set; }

        public void Dispose()
        {
            if (IsOver)
                return;
            IsOver = true;
            subject.subscriptions = Array.FindAll(subject.subscriptions, one => one != this);
        }
    }
}

/// <summary>A subject with a present value, which each new subscriber gets first. Equal values pass.</summary>
public sealed class BehaviourSubject<T>(T value) : OrderedSubject<T>
{
    public T Value { get; private set; } = value;

    public override void OnNext(T value)
    {
        if (HasEnded)
            return;
        // Set before delivery: who subscribes while 5 is handed out gets 5 from SubscribeCore, and
        // not again from the running loop.
        Value = value;
        base.OnNext(value);
    }

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        if (!HasEnded)
            observer.OnNext(Value);
        return base.SubscribeCore(observer);
    }
}
