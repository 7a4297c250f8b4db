/*
 * Identifies loaded objects by name and optional type, and supplies the comparer that dictionaries
 * and sorting need for such keys. A key made from an object takes its name and runtime type, which
 * works only for an Asset or an EngineObject. Equality is not transitive: "a" without a type
 * equals "a" of type X and "a" of type Y, which differ from each other.
 */
using Engine;

namespace Vorn.Standard;

/// <summary>Names a loaded object; without a type it fits any.</summary>
public readonly struct AssetKey(string name, Type? type)
{
    public readonly string name = name;
    public readonly Type? type = type;

    public static AssetKey Create(string name) => new(name, null);

    public static AssetKey Create(string name, Type? type) => new(name, type);

    public static AssetKey Create(object obj) => new(NameOf(obj), obj.GetType());

    static string NameOf(object obj) =>
        obj switch
        {
            Asset asset => asset.Name,
            EngineObject thing => thing.Name,
            _ => throw new ArgumentException($"A {obj.GetType().Name} has no name to be found by. Make it an Asset."),
        };
}

/// <summary>Compares names without regard to case, and types where both are given; a base type is another type.</summary>
public sealed class AssetKeyComparer : IEqualityComparer<AssetKey>, IComparer<AssetKey>
{
    public static readonly AssetKeyComparer Default = new();

    public bool Equals(AssetKey x, AssetKey y) =>
        string.Equals(x.name, y.name, StringComparison.OrdinalIgnoreCase) && (x.type == null || y.type == null || x.type == y.type);

    /// <summary>
    /// Leaves the type out, because keys with and without one can be equal and must then have the
    /// same hash code.
    /// </summary>
    public int GetHashCode(AssetKey key) => StringComparer.OrdinalIgnoreCase.GetHashCode(key.name);

    public int Compare(AssetKey x, AssetKey y)
    {
        int order = string.Compare(x.name, y.name, StringComparison.OrdinalIgnoreCase);
        return order != 0 || x.type == null || y.type == null ? order : string.CompareOrdinal(x.type.Name, y.type.Name);
    }
}
