using Orvane.Manager;
using Orvane.Network;
using R3;

namespace Orvane.Flux;

/// <summary>
/// What one feature can do. Every outcome is announced to the stores by the name of its handler, such as
/// <c>nameof(GachaStore.OnGetGachaDraw)</c>: each store that listens to this action and has a method of that name hears it.
/// </summary>
public abstract class ActionBase(Dispatcher dispatcher)
{
    [Inject]
    NetworkManager networkManager = null!;

    public void Trigger(string handler) => Announce(handler, null);

    /// <summary>One value for each parameter of the handler.</summary>
    public void Trigger(string handler, params object?[] values) =>
        // A list of records given as an array is one argument, not many.
        Announce(handler, values.GetType() == typeof(object[]) ? values : [values]);

    void Announce(string handler, object?[]? values)
    {
        string name = GetType().Name;
        dispatcher.Dispatch(new ActionInfo(name, name + handler["On".Length..], values));
    }

    protected ApiTaskListener Connect(ApiRequest request, bool showLoading = true) => Connect([request], showLoading);

    /// <summary>
    /// Animations and timers of a screen go on behind the dialog of a fatal error. What they ask for is aborted, as it would have been
    /// had they asked just before it.
    /// </summary>
    protected ApiTaskListener Connect(ApiRequest[] requests, bool showLoading = true)
    {
        if (!ErrorManager.ErrorOccurred)
            return networkManager.Connect(requests, showLoading);
        var listener = new ApiTaskListener();
        Observable.NextFrame().Subscribe(_ => listener.Aborted());
        return listener;
    }

    /// <summary>Sends a request by itself and announces the record that it brings.</summary>
    protected ApiTaskListener Fetch<T>(string handler, ApiRequest<T> request, bool showLoading = true)
        where T : class => Send(request, record => Trigger(handler, [record]), showLoading);

    /// <summary>Sends a request by itself and hands over the record that it brings.</summary>
    protected ApiTaskListener Send<T>(ApiRequest<T> request, Action<T> onSuccess, bool showLoading = true)
        where T : class => Connect(request, showLoading).OnSuccess(responses => Read(request.Reply(responses[0]), onSuccess));

    /// <summary>Sends two requests at once and hands over what each brings.</summary>
    protected ApiTaskListener Send<T1, T2>(
        (ApiRequest<T1> Request, Action<T1> OnSuccess) first,
        (ApiRequest<T2> Request, Action<T2> OnSuccess) second,
        bool showLoading = true
    )
        where T1 : class
        where T2 : class =>
        Connect([first.Request, second.Request], showLoading)
            .OnSuccess(responses =>
            {
                Read(first.Request.Reply(responses[0]), first.OnSuccess);
                Read(second.Request.Reply(responses[1]), second.OnSuccess);
            });

    /// <summary>A reply that can't be parsed is a fatal error and reaches no store.</summary>
    static void Read<T>(T? record, Action<T> onSuccess)
        where T : class
    {
        if (record != null)
            onSuccess(record);
        else
            NetworkManager.ShowUnknownErrorAndReturnToTitle();
    }
}
