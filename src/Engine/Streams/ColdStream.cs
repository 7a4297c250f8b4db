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
