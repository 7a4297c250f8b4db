using System.Reflection;

namespace Engine;

/// <summary>Calls the constructor of a class that is no component. Such a class may keep it to itself.</summary>
static class PlainClass
{
    public static object Make(Type type, Func<ParameterInfo, object> argument)
    {
        var constructor = type.GetConstructors(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)[0];
        return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, [.. constructor.GetParameters().Select(argument)], null);
    }
}
