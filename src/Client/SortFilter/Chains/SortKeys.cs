namespace Orvane.Model;

using Element = SortConfig.Element;

/// <summary>A number by which entries are compared, with one shared comparison for each direction.</summary>
public sealed class SortKey<T>(Func<T, int> value)
{
    public Comparison<T> Ascending { get; } = (a, b) => value(a).CompareTo(value(b));
    public Comparison<T> Descending { get; } = (a, b) => value(b).CompareTo(value(a));

    public Comparison<T> In(bool isAscending) => isAscending ? Ascending : Descending;
}

/// <summary>
/// The sort elements that a kind of entry knows. A list is sorted once for each comparison of a chain, stably and in its order:
/// the last one decides, and each earlier one only where the later ones see no difference.
/// </summary>
public sealed class SortKeys<T>
    where T : class
{
    readonly Dictionary<Element, SortKey<T>> keys = [];

    public SortKey<T> this[Element element]
    {
        get => keys[element];
        init => keys[element] = value;
    }

    /// <summary>The fixed tie-breaks, those of the chosen element, and the element itself; an unknown element adds nothing.</summary>
    public List<Comparison<T>> Chain(
        SortConfig config,
        ReadOnlySpan<Comparison<T>> always,
        ReadOnlySpan<Comparison<T>> ofElement = default
    ) => keys.TryGetValue(config.SortElement, out var key) ? [.. always, .. ofElement, key.In(config.IsAscending)] : [.. always];

    internal void Add(Element element, Func<T, int> value) => keys[element] = new(value);
}

static class StatKeys
{
    public static SortKeys<T> WithStatus<T>(this SortKeys<T> keys)
        where T : class, IStatus
    {
        keys.Add(Element.Hp, static one => one.Hp);
        keys.Add(Element.Lp, static one => one.Lp);
        keys.Add(Element.InitialBp, static one => one.InitialBp);
        keys.Add(Element.MaxBp, static one => one.MaxBp);
        keys.Add(Element.RecoveryBp, static one => one.RecoveryBp);
        return keys.With(SortElements.ToStatus, static (one, status) => one.GetStatus(status));
    }

    public static SortKeys<T> WithAdded<T>(this SortKeys<T> keys)
        where T : class, IStatusEffect => keys.With(SortElements.ToAdded, static (one, status) => one.GetAdd(status));

    public static SortKeys<T> WithAttributes<T>(this SortKeys<T> keys)
        where T : class, IAttributeResistance => keys.With(SortElements.ToAttribute, static (one, attribute) => one.GetResist(attribute));

    public static SortKeys<T> WithStates<T>(this SortKeys<T> keys)
        where T : class, IStateResistance => keys.With(SortElements.ToState, static (one, state) => one.GetResist(state));

    static SortKeys<T> With<T, TValue>(this SortKeys<T> keys, Func<Element, TValue?> meaning, Func<T, TValue, int> value)
        where T : class
        where TValue : struct
    {
        foreach (var element in Enum.GetValues<Element>())
            if (meaning(element) is { } known)
                keys.Add(element, one => value(one, known));
        return keys;
    }
}
