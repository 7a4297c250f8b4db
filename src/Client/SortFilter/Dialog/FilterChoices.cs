/*
 * Turns the filter settings of a list into groups of chips, picked by the list's target. The local
 * functions supply captions, names and icons, and all of them end in Group, which makes a Choice
 * for each enum value on offer. The question and the action of a Choice use the same filter, so a
 * chip shows what the filter holds. KeyOf links the filter's enums to the master values by which
 * names and icons are looked up.
 */
using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane.SortFilter;

using Target = SortAndFilterConfig.Target;

/// <summary>What each kind of list can be filtered by.</summary>
static class FilterChoices
{
    public static IEnumerable<ChoiceGroup> For(SortAndFilterConfig config)
    {
        // Held by the lambdas of all the choices. Changes inside this object are seen, but if
        // config gets another FilterConfig, the groups must be made again.
        var filter = config.FilterConfig;
        return config.SortFilterTarget switch
        {
            Target.Character => [Genders(), AllSeries()],
            Target.StyleLevel or Target.StyleCombatPower =>
            [
                WeaponTypes(),
                Jutsus("術適性"),
                Attributes("技・術攻撃属性"),
                Roles(),
                Stats("成長傾向"),
                Group<FilterConfig.EventAbility>("イベントアビリティ", value => value == FilterConfig.EventAbility.Yes ? "あり" : "なし"),
                Genders(),
                AllSeries(),
            ],
            Target.Weapon => [WeaponTypes(), Jutsus("術強化系統"), Rarities(), Stats("能力影響"), Materials()],
            Target.Armor => [Rarities(), Stats("能力影響"), Attributes("属性耐性"), States(), Materials()],
            Target.Accessory => [Rarities(), Stats("能力影響"), Attributes("属性耐性"), States()],
            Target.PresentBox => [Group<FilterConfig.ItemType>("アイテムの種類", NameOf, columns: 3)],
            _ => [],
        };

        // The enum type of the group is inferred from the map. KeyOf takes the first key that has
        // the value and throws if there is none, so each value on offer needs an entry in its map.
        ChoiceGroup Genders() => Group("性別", KeyOf(FilterConfig.GenderMap, GenderExtension.ToDisplayName));

        // A series that is not in the game yet is not offered.
        ChoiceGroup AllSeries() =>
            Group("シリーズ", KeyOf(FilterConfig.SeriesMap, SeriesExtension.ToDisplayName), columns: 3, isOffered: value =>
                ReleasedSeriesContainer.Array.Any(row =>
                    row.IsReleased && FilterConfig.SeriesMap.TryGetValue(row.series, out var series) && series == value
                )
            );

        ChoiceGroup WeaponTypes() =>
            Group(
                "武器種",
                KeyOf(FilterConfig.WeaponTypeMap, Model.Master.Weapon.GetWeaponTypeName),
                KeyOf(FilterConfig.WeaponTypeMap, WeaponTypeIcon.I.Small.Get)
            );

        // The keys of the map are cast to BattleType for both name and icon, so their numbers must
        // agree with that enum.
        ChoiceGroup Jutsus(string caption) =>
            Group(
                caption,
                KeyOf(FilterConfig.ProperJutsuMap, type => ((BattleType)type).ToDisplayName()),
                KeyOf(FilterConfig.ProperJutsuMap, type => BattleTypeIcon.I.Small.Get((BattleType)type))
            );

        // One key is cast to two enums, ResistAttribute for the name and AttackAttribute for the
        // icon, so an attribute needs the same number in both.
        ChoiceGroup Attributes(string caption) =>
            Group(
                caption,
                KeyOf(FilterConfig.AttackAttributeMap, type => ((ResistAttribute)type).ToDisplayName()),
                KeyOf(FilterConfig.AttackAttributeMap, type => AttackAttributeIcon.I.Get((AttackAttribute)type))
            );

        // The two State enums are matched by the names of their members, not by number. A filter
        // member without a namesake makes Enum.Parse throw while the group is built.
        ChoiceGroup States() => Group<FilterConfig.State>("状態異常耐性", value => Enum.Parse<State>(value.ToString()).ToDisplayName());
        ChoiceGroup Stats(string caption) => Group(caption, KeyOf(FilterConfig.StatusMap, StatusExtension.ToDisplayName));
        // The chip shows the member's own name in capitals, so renaming a member changes the text
        // on the screen.
        ChoiceGroup Rarities() => Group<FilterConfig.Rarity>("レアリティ", value => value.ToString().ToUpperInvariant());
        // The icons count one higher than the enum: the role with value 0 takes icon 1.
        ChoiceGroup Roles() => Group<FilterConfig.Role>("ロール", NameOf, value => RoleIcon.I.Small.Get((int)value + 1), columns: 2);
        ChoiceGroup Materials() =>
            Group<FilterConfig.Reinforcement>(
                "強化素材",
                value => value == FilterConfig.Reinforcement.Yes ? "強化素材" : "それ以外",
                columns: 3
            );

        // Names, icons and isOffered are evaluated once, while the group is built; the filter is
        // asked and changed later, at each refresh and click. isOffered comes first, so a value
        // that is left out never reaches name or icon and needs no entry in a map. Without
        // isOffered all values are on offer.
        ChoiceGroup Group<T>(
            string caption,
            Func<T, string> name,
            Func<T, Sprite?>? icon = null,
            int columns = 4,
            Func<T, bool>? isOffered = null
        )
            where T : struct, Enum =>
            new(
                caption,
                [
                    .. Enum.GetValues<T>()
                        .Where(value => isOffered?.Invoke(value) ?? true)
                        .Select(value => new Choice(
                            name(value),
                            () => filter.ContainsElement(value),
                            () => Switch(value),
                            icon?.Invoke(value)
                        )),
                ],
                columns
            );

        // Makes a chip a toggle: a click adds its value, the next one removes it. The other values
        // of the group are not touched here, unlike in SortChoices, where a new choice replaces
        // the old one.
        void Switch<T>(T value)
            where T : struct, Enum
        {
            if (filter.ContainsElement(value))
                filter.RemoveElement(value);
            else
                filter.AddElement(value);
        }
    }

    /// <summary>Turns a lookup by master value into a lookup by filter value.</summary>
    static Func<T, TResult> KeyOf<TKey, T, TResult>(IReadOnlyDictionary<TKey, T> map, Func<TKey, TResult> ask)
        where T : struct, Enum => value => ask(map.First(pair => pair.Value.Equals(value)).Key);

    /// <summary>
    /// A role without its own line gets the last name, so a new role needs a line here to be told
    /// apart.
    /// </summary>
    static string NameOf(FilterConfig.Role role) =>
        role switch
        {
            FilterConfig.Role.Attacker => "アタッカー",
            FilterConfig.Role.Defender => "ディフェンダー",
            FilterConfig.Role.Jammer => "ジャマー",
            _ => "サポーター",
        };

    /// <summary>
    /// Item types without a line of their own share the name その他.
    /// </summary>
    static string NameOf(FilterConfig.ItemType type) =>
        type switch
        {
            FilterConfig.ItemType.Jewel => "ジュエル",
            FilterConfig.ItemType.Aurum => "オーラム",
            FilterConfig.ItemType.Style => "スタイル",
            FilterConfig.ItemType.StylePiece => "ピース",
            FilterConfig.ItemType.Equipment => "装備",
            FilterConfig.ItemType.Stamina => "スタミナ",
            _ => "その他",
        };
}
