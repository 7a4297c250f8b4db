/*
 * Checks the order of weapons, armour, presents and characters for the chosen sort elements, and
 * the captions that go with them. Small factories turn a few numbers into entries, and Sorted runs
 * the comparisons of the entry's type over them and returns the letters in their new order.
 * Entries that are equal in the chosen element are in each table on purpose, because the expected
 * strings also fix how such ties are broken.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Tests.SortFilter;

using Element = SortConfig.Element;

/// <summary>Each entry is written as its numbers; the expected order as their letters.</summary>
public sealed class SortingTests
{
    /// <summary>
    /// Sorts the given list in place, once for each comparison. A later pass overrules the earlier
    /// ones, whose order survives only among equals, so the last comparison weighs most and the
    /// first is the final tie-breaker.
    /// </summary>
    static string Sorted<T>(List<(char Letter, T Entry)> entries, Element element, bool isAscending)
        where T : ListEntry, IListEntry<T>
    {
        var config = new SortConfig { SortElement = element };
        config.SetOrder(isAscending);
        foreach (var comparison in T.GetComparisions(config))
            entries.StableSort((a, b) => comparison(a.Entry, b.Entry));
        return string.Concat(entries.Select(one => one.Letter));
    }

    /// <summary>
    /// One power serves as both add_ai and WeaponPower. The detail's Id is 1 for all, so it can't
    /// decide a tie; the master id can.
    /// </summary>
    static SortableFilterableWeapon Weapon(int id, Rarity rarity, int type, int level, int stage, int at, int power = 1) =>
        new(
            null,
            new(
                new Model.Master.Weapon
                {
                    id = id,
                    rarity = rarity,
                    weapon_type = type,
                    evolution_stage = stage,
                    add_ai = power,
                },
                new WeaponDetail
                {
                    Id = 1,
                    Level = level,
                    AcquireAt = at,
                    WeaponPower = power,
                }
            )
        );

    /// <summary>
    /// By Rarity, c is Ss, a is S, and b, d and e are all A. Descending gives c, a, then b, e, d;
    /// ascending gives b, e, d, then a, c: the direction turns the rarities but not the order among
    /// equals. Hp and the undefined element 60 say nothing about a weapon and give the order of
    /// descending Rarity, even when ascending is asked for.
    /// </summary>
    [Theory]
    [InlineData(Element.Rarity, false, "cabed")]
    [InlineData(Element.Rarity, true, "bedac")]
    [InlineData(Element.GetAt, true, "acdbe")]
    [InlineData(Element.WeaponType, false, "cabde")]
    [InlineData(Element.Level, true, "cabde")]
    [InlineData(Element.Evolution, false, "bcaed")]
    [InlineData(Element.WeaponPower, false, "dcabe")]
    [InlineData(Element.AddAi, true, "cabed")]
    [InlineData(Element.Hp, true, "cabed")]
    [InlineData((Element)60, false, "cabed")]
    public void Weapons(Element element, bool isAscending, string expected) =>
        Assert.Equal(
            expected,
            Sorted(
                [
                    ('a', Weapon(5, Rarity.S, 2, 1, 0, 10)),
                    ('b', Weapon(4, Rarity.A, 2, 2, 3, 40)),
                    ('c', Weapon(3, Rarity.Ss, 2, 1, 1, 20)),
                    ('d', Weapon(2, Rarity.A, 2, 2, 0, 30, power: 9)),
                    ('e', Weapon(1, Rarity.A, 2, 5, 0, 50)),
                ],
                element,
                isAscending
            )
        );

    /// <summary>
    /// The two resistances mirror each other, as zan 1 gives Sekika 9, so sorting by either in the
    /// same direction must give opposite orders.
    /// </summary>
    static SortableFilterableArmor Armor(int id, Rarity rarity, ArmorType type, int level, int stage, int at, int zan) =>
        new(
            null,
            new(
                new Model.Master.Armor
                {
                    id = id,
                    rarity = rarity,
                    armor_type = type,
                    evolution_stage = stage,
                },
                new ArmorDetail
                {
                    Id = 1,
                    Level = level,
                    AcquireAt = at,
                    AddResistZan = zan,
                    AddResistSekika = 10 - zan,
                }
            )
        );

    /// <summary>
    /// By Level ascending, a, c and d share level 1 and stand by falling rarity as c, a, d, before
    /// b with level 3. WeaponType doesn't apply to armour and gives the order of descending Rarity.
    /// </summary>
    [Theory]
    [InlineData(Element.Rarity, false, "cbad")]
    [InlineData(Element.Level, true, "cadb")]
    [InlineData(Element.Evolution, false, "bcda")]
    [InlineData(Element.ResistZan, false, "dcba")]
    [InlineData(Element.ResistSekika, false, "abcd")]
    [InlineData(Element.WeaponType, true, "cbad")]
    public void Armours(Element element, bool isAscending, string expected) =>
        Assert.Equal(
            expected,
            Sorted(
                [
                    ('a', Armor(1, Rarity.S, ArmorType.Robu, 1, 0, 10, 1)),
                    ('b', Armor(2, Rarity.S, ArmorType.Zenshinyoroi, 3, 2, 20, 2)),
                    ('c', Armor(3, Rarity.Ss, ArmorType.Robu, 1, 1, 30, 3)),
                    ('d', Armor(4, Rarity.A, ArmorType.Fuku, 1, 1, 40, 4)),
                ],
                element,
                isAscending
            )
        );

    /// <summary>
    /// Without a time of opening, the present is still closed.
    /// </summary>
    static SortableFilterablePresent Present(int reward, int received, int? opened = null) =>
        new(
            null,
            new PresentBox
            {
                RewardId = reward,
                ReceivedAt = received,
                OpenedAt = opened,
            }
        );

    /// <summary>
    /// An opened present counts by its opening: c was received at 5 but opened at 30, so it comes
    /// first when descending, before a and b with 20 and d with 10. Here the tie of a and b turns
    /// with the direction, too.
    /// </summary>
    [Theory]
    [InlineData(false, "cabd")]
    [InlineData(true, "dbac")]
    public void Presents(bool isAscending, string expected) =>
        Assert.Equal(
            expected,
            Sorted(
                [('a', Present(1, 20)), ('b', Present(2, 20)), ('c', Present(3, 5, opened: 30)), ('d', Present(4, 10))],
                Element.ReceivedAt,
                isAscending
            )
        );

    /// <summary>
    /// Characters share a series unless told otherwise, and have neither lp nor rarity set, so
    /// sorting by these shows the tie-breakers alone.
    /// </summary>
    static SortableFilterableCharacter Person(int id, int hp, int at, Series series = Series.Sea) =>
        new(
            null,
            new(
                new Model.Master.Character
                {
                    id = id,
                    hp = hp,
                    series = series,
                },
                new CharacterDetail { CharacterId = id, AcquireAt = at }
            )
        );

    /// <summary>
    /// Equal Lp or Rarity leaves the order to falling hp: b with 20, c with 15, a with 10. Equal
    /// Series leaves it to falling ids instead, c, b, a.
    /// </summary>
    [Theory]
    [InlineData(Element.Hp, true, "acb")]
    [InlineData(Element.GetAt, true, "bac")]
    [InlineData(Element.Series, false, "cba")]
    [InlineData(Element.Lp, true, "bca")]
    [InlineData(Element.Rarity, false, "bca")]
    public void Characters(Element element, bool isAscending, string expected) =>
        Assert.Equal(expected, Sorted([('a', Person(1, 10, 5)), ('b', Person(2, 20, 5)), ('c', Person(3, 15, 7))], element, isAscending));

    [Fact]
    public void Captions_tell_what_the_list_is_sorted_by()
    {
        var weapon = Weapon(1, Rarity.S, 1, 4, 0, 0, power: 77);
        // There is no caption until SetCaption has been called.
        Assert.Equal("", weapon.Caption);
        // Sorting by Rarity shows the level. Power and ai are both 77 here, so only the words
        // before the number tell which was chosen.
        Assert.Equal(
            ["Lv. 4", "武器威力 77", "愛 77", "愛 77"],
            new[] { Element.Rarity, Element.WeaponPower, Element.AddAi, Element.CombatPower }.Select(Caption)
        );

        string Caption(Element element)
        {
            weapon.SetCaption(new() { SortElement = element });
            return weapon.Caption;
        }
    }
}
