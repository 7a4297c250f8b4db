using System.Runtime.CompilerServices;
using Orvane.Manager;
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

    /// <summary>
    /// The first callback usually reads the reply into the stores. When that ends in a fatal error, the later ones would find
    /// nothing there: for them the batch is aborted.
    /// </summary>
    internal void Succeed(ApiResponse[] responses) =>
        Complete(() =>
        {
            foreach (var callback in onSuccess.ToArray())
            {
                Guarded(() => callback(responses));
                if (ErrorManager.ErrorOccurred)
                {
                    Call(onAborted);
                    return;
                }
            }
        });

    internal void Failed(string path, Error? error) =>
        Complete(() =>
        {
            string refusal = $"{path} was refused ({error?.Code}: {error?.Message})";
            if (onApplicationError.Count == 0 && !SuppressAllError)
                Log.Warning($"{refusal} and nobody handles it.");
            else
                Log.Info(refusal);
            foreach (var callback in onApplicationError.ToArray())
                Guarded(() => callback(error));
        });

    internal void Aborted() => Complete(() => Call(onAborted));

    void Complete(Action reportOutcome)
    {
        if (IsCompleted)
            return;
        IsCompleted = true;
        reportOutcome();
        Call(onCompleted);
    }

    static void Call(List<Action> callbacks)
    {
        foreach (var callback in callbacks.ToArray())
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
