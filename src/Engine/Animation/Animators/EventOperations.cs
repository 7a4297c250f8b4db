using System.Reflection;

namespace Engine;

/// <summary>Offers a method to the events of clips and timelines. It takes nothing or one text.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class EventOperationAttribute : Attribute;

/// <summary>Calls by name, and only what components offer for it: the names come from data.</summary>
public static class EventOperations
{
    static readonly Dictionary<(Type, string), MethodInfo?> known = [];

    /// <summary>Calls the operation on the first component of the object that offers it.</summary>
    public static bool Call(GameObject thing, string name, string argument = "")
    {
        foreach (var component in thing.Components)
            if (!component.IsDoomed && Find(component.GetType(), name) is { } method)
            {
                Guard.Run(
                    component,
                    method.GetParameters().Length == 0
                        ? method.CreateDelegate<Action>(component)
                        : () => method.CreateDelegate<Action<string>>(component)(argument)
                );
                return true;
            }
        Log.Warning($"No component of \"{thing.Path}\" offers \"{name}\" to events. Mark the method with [EventOperation].");
        return false;
    }

    static MethodInfo? Find(Type type, string name)
    {
        if (known.TryGetValue((type, name), out var method))
            return method;
        for (var at = type; at != null && method == null; at = at.BaseType)
            method = at.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
                .FirstOrDefault(one =>
                    one.Name == name
                    && one.IsDefined(typeof(EventOperationAttribute), true)
                    && one.ReturnType == typeof(void)
                    && one.GetParameters() is [] or [{ ParameterType.FullName: "System.String" }]
                );
        return known[(type, name)] = method;
    }
}
