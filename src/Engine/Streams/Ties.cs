using System.Collections.Concurrent;
using R3;

namespace Engine;

public static class Ties
{
    /// <summary>Ends the subscription (or disposes the thing) with the component.</summary>
    public static T AddTo<T>(this T thing, Component owner)
        where T : IDisposable
    {
        owner.Tie(thing);
        return thing;
    }
}

static class StreamSubscription
{
    static readonly ConcurrentDictionary<Type, bool> known = new();

    /// <summary>Whether the thing is what subscribing to a stream returns.</summary>
    public static bool Is(IDisposable thing) => known.GetOrAdd(thing.GetType(), static type =>
        {
            for (var at = type; at != null; at = at.BaseType)
                if (at.IsGenericType && at.GetGenericTypeDefinition() == typeof(Observer<>))
                    return true;
            return false;
        });
}
