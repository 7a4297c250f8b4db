using System.Reflection;

namespace Engine;

/// <summary>Marks a static method without arguments that builds an object tree, and names its resource path.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path { get; } = path;
}

/// <summary>Object trees written as code, by resource path. Each is built once, sleeps, and is copied.</summary>
public static class Templates
{
    static readonly Dictionary<string, Func<GameObject>> builders = new(StringComparer.Ordinal);
    static readonly Dictionary<string, GameObject> built = new(StringComparer.Ordinal);
    static readonly HashSet<Assembly> known = [];

    public static IReadOnlyCollection<string> Paths => builders.Keys;

    /// <summary>Finds every method of the assembly that is marked with [Template].</summary>
    public static void RegisterAll(Assembly assembly)
    {
        if (!known.Add(assembly))
            return;
        foreach (var type in assembly.GetTypes())
        foreach (
            var method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        )
            if (method.GetCustomAttribute<TemplateAttribute>() is { } template)
                Register(template.Path, method.CreateDelegate<Func<GameObject>>());
    }

    public static void Register(string path, Func<GameObject> build)
    {
        if (!builders.TryAdd(path, build))
            throw new InvalidOperationException(
                $"Two templates claim \"{path}\": {builders[path].Method.DeclaringType?.Name} and {build.Method.DeclaringType?.Name}."
            );
    }

    /// <summary>The sleeping template, or null when nothing is registered at the path.</summary>
    public static GameObject? Get(string path)
    {
        if (built.TryGetValue(path, out var ready))
            return ready;
        if (!builders.TryGetValue(path, out var build))
            return null;
        var made = build();
        made.Name = path[(path.LastIndexOf('/') + 1)..];
        return built[path] = made;
    }

    /// <summary>A sleeping copy, for building it into something larger.</summary>
    public static GameObject Copy(string path)
    {
        var copy = TreeCopy.Make(Get(path) ?? throw new InvalidOperationException($"There is no template at \"{path}\"."));
        copy.Name = path[(path.LastIndexOf('/') + 1)..];
        return copy;
    }

    /// <summary>Builds everything anew at the next use; for `dotnet watch`.</summary>
    public static void Forget() => built.Clear();

    /// <summary>Fields of the tree's components that may not be null and are: each a line with the place and the field.</summary>
    public static IEnumerable<string> MissingFields(GameObject root)
    {
        var nullability = new NullabilityInfoContext();
        foreach (var component in root.AllInChildren<Component>(true))
        foreach (var field in FieldTable.Of(component.GetType()).Fields)
            if (
                !field.FieldType.IsValueType
                && field.GetValue(component) == null
                && nullability.Create(field).WriteState == NullabilityState.NotNull
            )
                yield return $"{component.GameObject.Path}: {component.GetType().Name}.{field.Name} is not set";
    }
}
