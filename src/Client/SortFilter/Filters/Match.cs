namespace Orvane.Model;

/// <summary>
/// Whether an entry's values are among the selected ones of a category. A category without a selected value lets everything pass;
/// a value that the filter doesn't know passes only then.
/// </summary>
static class Match
{
    extension(FilterConfig config)
    {
        public bool Has<TKey, T>(IReadOnlyDictionary<TKey, T> map, TKey value)
            where T : struct, Enum => config.HasAny(map, [value]);

        /// <summary>One selected value is enough.</summary>
        public bool HasAny<TKey, T>(IReadOnlyDictionary<TKey, T> map, IEnumerable<TKey> values)
            where T : struct, Enum =>
            config.IsOff<T>() || values.Any(value => map.TryGetValue(value, out var known) && config.ContainsElement(known));

        public bool IsOff<T>()
            where T : struct, Enum => config.GetCategory<T>()!.IsOff;

        /// <summary>Whether one of the selected stats is raised.</summary>
        public bool HasAdded(IStatusEffect equipment) =>
            config.HasAny(FilterConfig.StatusMap, FilterConfig.StatusMap.Keys.Where(status => equipment.GetAdd(status) > 0));

        public bool HasResist(IAttributeResistance equipment) =>
            config.HasAny(
                FilterConfig.AttackAttributeMap,
                FilterConfig.AttackAttributeMap.Keys.Where(attribute => equipment.GetResist((Master.ResistAttribute)attribute) > 0)
            );

        public bool HasResist(IStateResistance equipment) =>
            config.IsOff<FilterConfig.State>()
            || config
                .GetCategory<FilterConfig.State>()!
                .Elements.Exists(state => equipment.GetResist(Enum.Parse<State>(state.ToString())) > 0);
    }
}
