using System.Runtime.CompilerServices;
using Orvane.Model.Api;

namespace Orvane.Network;

/// <summary>The caller's handle on a batch. It completes once: with success, with an application error, or aborted.</summary>
public sealed class ApiTaskListener
{
    readonly List<Action<ApiResponse[]>> onSuccess = [];
    readonly List<Action<Error?>> onApplicationError = [];
    readonly List<Action> onAborted = [],
        onCompleted = [];

    public bool IsCompleted { get; private set; }
    public bool SuppressAllError { get; private set; }

    public ApiTaskListener OnSuccess(Action<ApiResponse[]> callback) => Add(onSuccess, callback);

    public ApiTaskListener OnApplicationError(Action<Error?> callback) => Add(onApplicationError, callback);

    public ApiTaskListener OnAborted(Action callback) => Add(onAborted, callback);

    public ApiTaskListener OnCompleted(Action callback) => Add(onCompleted, callback);

    ApiTaskListener Add<T>(List<T> callbacks, T callback)
    {
        callbacks.Add(callback);
        return this;
    }

    /// <summary>Every failure goes to the caller; nothing is shown.</summary>
    public ApiTaskListener SetAllErrorSuppression()
    {
        SuppressAllError = true;
        return this;
    }

    internal void Succeed(ApiResponse[] responses) => Complete(onSuccess, callback => callback(responses));

    internal void Failed(Error? error) => Complete(onApplicationError, callback => callback(error));

    internal void Aborted() => Complete(onAborted, callback => callback());

    void Complete<T>(List<T> callbacks, Action<T> call)
    {
        if (IsCompleted)
            return;
        IsCompleted = true;
        foreach (var callback in callbacks.ToArray())
            Guarded(() => call(callback));
        foreach (var callback in onCompleted.ToArray())
            Guarded(callback);
    }

    /// <summary>An exception in one callback must not keep the others from running.</summary>
    static void Guarded(Action callback)
    {
        try
        {
            callback();
        }
        catch (Exception error)
        {
            Log.Error("request callback", error);
        }
    }

    public Awaiter GetAwaiter() => new(this);

    public readonly struct Awaiter(ApiTaskListener listener) : INotifyCompletion
    {
        public bool IsCompleted => listener.IsCompleted;

        public void OnCompleted(Action continuation) => listener.OnCompleted(continuation);

        public void GetResult() { }
    }
}
