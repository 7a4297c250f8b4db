namespace Orvane.Flux;

/// <summary>What an action announces: who, what, and the arguments for the handlers.</summary>
public readonly record struct ActionInfo(string ActionTypeName, string ActionCallName, object?[]? Values);

/// <summary>Hands each announcement of an action, at once and in a fixed order, to every store that listens to it.</summary>
public sealed class Dispatcher
{
    // Both levels keep the order of first registration: a newer store takes the place of an older one of its class.
    readonly OrderedDictionary<string, OrderedDictionary<string, Action<ActionInfo>>> callbacks = [];

    public void Register(string storeName, string actionName, Action<ActionInfo> callback)
    {
        if (!callbacks.TryGetValue(storeName, out var actions))
            callbacks.Add(storeName, actions = []);
        actions[actionName] = callback;
    }

    public void Dispatch(ActionInfo info)
    {
        foreach (var (_, actions) in callbacks)
        foreach (var (actionName, callback) in actions)
            if (actionName.Contains(info.ActionTypeName))
                callback(info);
    }
}
