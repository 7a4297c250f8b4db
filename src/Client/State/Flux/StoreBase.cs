using System.Reflection;

namespace Orvane.Flux;

/// <summary>
/// What the client knows of one feature. An announcement reaches the public method named "On" and the announced call.
/// </summary>
public abstract class StoreBase
{
    protected readonly Dispatcher dispatcher;
    readonly string typeName;
    readonly MethodInfo[] methodList;

    protected StoreBase(Dispatcher dispatcher)
    {
        this.dispatcher = dispatcher;
        typeName = GetType().Name;
        methodList = [.. GetType().GetMethods().Where(method => method.Name.StartsWith("On", StringComparison.Ordinal))];
    }

    protected void ListenTo<T>()
        where T : ActionBase
    {
        string action = typeof(T).Name;
        dispatcher.Register(typeName, action, info => Handle(action, info));
    }

    void Handle(string action, ActionInfo info)
    {
        if (!info.ActionCallName.Contains(action))
            return;
        string call = info.ActionCallName.Replace(action, "");
        var handler = Array.Find(methodList, method => method.Name.AsSpan(2).SequenceEqual(call));
        try
        {
            handler?.Invoke(this, info.Values);
        }
        catch (TargetInvocationException error) when (error.InnerException is NotImplementedException)
        {
            throw new Exception($"[{typeName}::ListenTo<{action}>()] the key \"{info.ActionCallName}\" Is Invalid\n{error}");
        }
    }
}
