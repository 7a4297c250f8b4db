using System.Collections;
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Reflection;

namespace Engine;

/// <summary>Marks a static method without arguments that builds an object tree.</summary>
/// <param name="path">Its resource path. Left out in a class with a manifest, which names the path.</param>
[AttributeUsage(AttributeTargets.Method)]
public sealed class TemplateAttribute(string? path = null) : Attribute
{
    public string? Path { get; } = path;
}

/// <summary>An attribute of a class that names the resource path of the class's template.</summary>
public interface ITemplateManifest
{
    string PrefabPath { get; }
}

/// <summary>Object trees written as code, by resource path. Each is built once, sleeps, and is copied.</summary>
public static class Templates
{
    static readonly Dictionary<string, Func<GameObject>> builders = new(StringComparer.Ordinal);
    static readonly Dictionary<string, GameObject> built = new(StringComparer.Ordinal);
    static readonly HashSet<Assembly> known = [];
    static readonly ConcurrentDictionary<FieldInfo, bool> isNeverNull = new();

    public static IReadOnlyCollection<string> Paths => builders.Keys;

    /// <summary>Finds every method of the assembly that is marked with [Template]. May run on any thread; a second call waits for the first.</summary>
    public static void RegisterAll(Assembly assembly)
    {
        lock (known)
            if (known.Add(assembly))
                RegisterEach(assembly);
    }

    static void RegisterEach(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
        foreach (var method in DeclaredMethods.Of(type).OfType<MethodInfo>())
            if (method.IsStatic && method.GetCustomAttribute<TemplateAttribute>() is { } template)
                Register(template.Path ?? ManifestPath(type), method.CreateDelegate<Func<GameObject>>());
    }

    static string ManifestPath(Type type) =>
        type.GetCustomAttributes(false).OfType<ITemplateManifest>().FirstOrDefault()?.PrefabPath
        ?? throw new InvalidOperationException($"The template of {type.Name} has no path. Name one, or give the class a manifest.");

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
        LogFaults(made);
        return built[path] = made;
    }

    /// <summary>The template itself instead of a copy, for what a scene makes once. The next use builds another.</summary>
    public static GameObject? Take(string path)
    {
        var template = Get(path);
        built.Remove(path);
        return template;
    }

    [Conditional("DEBUG")]
    static void LogFaults(GameObject root)
    {
        foreach (string fault in MissingFields(root).Concat(LostFields(root)))
            Log.Warning(fault);
    }

    /// <summary>Drops the built templates and the pictures they hold. Each is built again at its next use.</summary>
    public static void Forget() => built.Clear();

    /// <summary>Fields of the tree's components that may not be null and are: each a line with the place and the field.</summary>
    public static IEnumerable<string> MissingFields(GameObject root)
    {
        foreach (var component in root.AllInChildren<Component>(true))
        foreach (var field in FieldTable.Of(component.GetType()).Fields)
            if (!field.FieldType.IsValueType && field.GetValue(component) == null && isNeverNull.GetOrAdd(field, IsNeverNull))
                yield return $"{component.GameObject.Path}: {component.GetType().Name}.{field.Name} is not set by its template.";
    }

    static bool IsNeverNull(FieldInfo field) => new NullabilityInfoContext().Create(field).WriteState == NullabilityState.NotNull;

    /// <summary>Fields that the template has filled and that its copies will lack: private fields, properties and handlers.</summary>
    public static IEnumerable<string> LostFields(GameObject root)
    {
        foreach (var component in root.AllInChildren<Component>(true))
        {
            var table = FieldTable.Of(component.GetType());
            // The engine's own components keep caches in private fields.
            var uncopied = table.UncopiedFields.Where(field => field.DeclaringType!.Assembly != typeof(Templates).Assembly);
            object? fresh = null;
            foreach (var field in uncopied)
                if (IsFilled(field.GetValue(component), field.GetValue(fresh ??= table.Make())))
                    yield return $"{component.GameObject.Path}: {table.Type.Name}.{field.Name} is set by the template but is not copied. "
                        + "Make it a public field, or set it when the screen starts (handlers always).";
        }
    }

    static bool IsFilled(object? value, object? initial) =>
        value switch
        {
            null => false,
            ValueType or string => !value.Equals(initial),
            ICollection items when initial is ICollection initialItems => items.Count != initialItems.Count,
            _ => initial == null,
        };
}
