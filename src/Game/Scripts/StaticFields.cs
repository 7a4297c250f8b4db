using System.Reflection;

namespace Orvane.Game;

/// <summary>
/// The client's writable static fields as they were before its first start. Restoring them makes a restart within the process
/// forget what a new process would not know. What a read-only static field refers to is not restored.
/// </summary>
sealed class StaticFields
{
    const BindingFlags STATIC = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly List<(FieldInfo Field, object? Value)> values =
    [
        .. typeof(Startup)
            .Assembly.GetTypes()
            .Where(type => !type.ContainsGenericParameters && !type.Name.StartsWith('<') && type.Namespace != typeof(Play.Step).Namespace)
            .SelectMany(type => type.GetFields(STATIC))
            .Where(field => field is { IsInitOnly: false, IsLiteral: false })
            .Select(field => (field, field.GetValue(null))),
    ];

    public void Restore()
    {
        foreach (var (field, value) in values)
            field.SetValue(null, value);
    }
}
