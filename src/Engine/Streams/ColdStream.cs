using R3;

namespace Engine;

/// <summary>
/// A stream that does its work anew for each subscriber. Unlike R3's own Create it leaves the subscriber alone after the end,
/// so that operators which hand values on later (DelayFrame) still can.
/// </summary>
public sealed class ColdStream<T>(Func<Observer<T>, IDisposable> subscribe) : Observable<T>
{
    protected override IDisposable SubscribeCore(Observer<T> observer) => subscribe(observer);
}

public static class StreamForwarding
{
    /// <summary>Hands all values and the end on, and leaves the other observer to itself afterwards.</summary>
    public static IDisposable Forward<T>(this Observable<T> source, Observer<T> to) =>
        source.Subscribe(
            to,
            static (value, to) => to.OnNext(value),
            static (error, to) => to.OnErrorResume(error),
            static (end, to) => to.OnCompleted(end)
        );
}
