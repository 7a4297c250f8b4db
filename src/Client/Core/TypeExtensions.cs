using System.Reflection;

namespace Orvane;

/// <summary>Finds screen classes by base class and attribute.</summary>
public static class TypeExtensions
{
    static readonly Assembly game = typeof(TypeExtensions).Assembly;
    static readonly Lazy<Type[]> types = new(() => game.GetTypes());

    /// <summary>The attribute on the class itself, not on its bases.</summary>
    public static T? GetAttribute<T>(this Type type)
        where T : Attribute => type.GetCustomAttribute<T>(false);

    /// <summary>All non-abstract subclasses.</summary>
    public static IEnumerable<Type> SubclassesOf<TBase>() =>
        types.Value.Where(type => !type.IsAbstract && typeof(TBase).IsAssignableFrom(type));

    /// <summary>Their manifests, in class order.</summary>
    public static List<TManifest> ManifestsOf<TBase, TManifest>()
        where TManifest : Attribute => [.. SubclassesOf<TBase>().Select(GetAttribute<TManifest>).OfType<TManifest>()];

    public static IEnumerable<Type> TypesWith<TAttribute>()
        where TAttribute : Attribute => types.Value.Where(type => type.GetAttribute<TAttribute>() != null);

    /// <summary>A screen's class by its full name; null for keywords such as "Back".</summary>
    public static Type? FindScreen<TBase>(string fullName) =>
        game.GetType(fullName) is { IsAbstract: false } type && type.IsSubclassOf(typeof(TBase)) ? type : null;

    /// <summary>A class of the game by its full name, else of any loaded assembly.</summary>
    public static Type? FindType(string fullName) =>
        game.GetType(fullName)
        ?? AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(fullName)).FirstOrDefault(type => type != null);
}
