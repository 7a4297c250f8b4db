/*
 * Checks which entries of a list pass the selected filter choices. Each test selects elements in
 * one FilterConfig and asks the predicate that the entry's type makes from it. Choices within a
 * category widen it, categories narrow each other, and a category without a choice lets everything
 * pass. xUnit makes a new instance for each case, so the config starts with nothing selected.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Tests.SortFilter;

public sealed class FilteringTests
{
    readonly FilterConfig config = new();

    /// <summary>
    /// The defaults describe a plain S weapon of type 1 without jutsu, so each call names only what
    /// matters to its check.
    /// </summary>
    static SortableFilterableWeapon Weapon(int type = 1, int jutsu = 0, Rarity rarity = Rarity.S, bool isMaterial = false, int ai = 0) =>
        new(
            null,
            new(
                new Model.Master.Weapon
                {
                    weapon_type = type,
                    jutsu_type = jutsu,
                    rarity = rarity,
                    is_material = isMaterial,
                    add_ai = ai,
                },
                new WeaponDetail()
            )
        );

    /// <summary>
    /// In spite of its name, the predicate from GetIsFiltered is true for entries that stay in the
    /// list.
    /// </summary>
    bool Passes<T>(T entry)
        where T : ListEntry, IListEntry<T> => T.GetIsFiltered(config)(entry);

    [Fact]
    public void Categories_narrow_each_other_and_off_ones_let_everything_pass()
    {
        // The predicate is taken once, before anything is selected, and still follows later
        // changes: it reads the config when it is called.
        var passes = SortableFilterableWeapon.GetIsFiltered(config);
        Assert.True(passes(Weapon(rarity: Rarity.C)));
        config.AddElement(FilterConfig.Rarity.S);
        Assert.Equal((false, true), (passes(Weapon(rarity: Rarity.C)), passes(Weapon())));
        config.AddElement(FilterConfig.Status.Ai);
        Assert.Equal((false, true), (passes(Weapon()), passes(Weapon(ai: 1))));
        config.RemoveElement(FilterConfig.Status.Ai);
        Assert.True(passes(Weapon()));
    }

    [Fact]
    public void Materials_have_no_type_and_plain_weapons_no_jutsu()
    {
        config.AddElement(FilterConfig.WeaponType.Sword);
        // The material has type 1 like the first weapon and is refused all the same.
        Assert.Equal((true, false, false), (Passes(Weapon()), Passes(Weapon(isMaterial: true)), Passes(Weapon(type: 2))));
        // Without this reset the sword choice would go on narrowing the checks that follow.
        config.Reset();
        config.AddElement(FilterConfig.Jutsu.Sui);
        Assert.Equal((false, true), (Passes(Weapon()), Passes(Weapon(jutsu: 52))));
        config.Reset();
        config.AddElement(FilterConfig.Reinforcement.Yes);
        Assert.Equal((false, true), (Passes(Weapon()), Passes(Weapon(isMaterial: true))));
    }

    [Fact]
    public void Armour_passes_by_any_selected_resistance_above_0()
    {
        var armor = new SortableFilterableArmor(
            null,
            new(new Model.Master.Armor { rarity = Rarity.A }, new ArmorDetail { AddResistSekika = 1, AddResistRai = 1 })
        );
        // The armour resists only Sekika and Rai. Konran alone refuses it, and Sekika beside it is
        // enough. Rei then opens a second category that refuses it again, until Rai is selected
        // there.
        config.AddElement(FilterConfig.State.Konran);
        Assert.False(Passes(armor));
        config.AddElement(FilterConfig.State.Sekika);
        Assert.True(Passes(armor));
        config.AddElement(FilterConfig.Attribute.Rei);
        Assert.False(Passes(armor));
        config.AddElement(FilterConfig.Attribute.Rai);
        Assert.True(Passes(armor));
    }

    /// <summary>
    /// The id counts only together with the type: 100002 is a jewel as a general resource, but a
    /// style piece stays one with the same id.
    /// </summary>
    [Theory]
    [InlineData(RewardType.GeneralResource, 100002, FilterConfig.ItemType.Jewel)]
    [InlineData(RewardType.GeneralResource, 100003, FilterConfig.ItemType.Aurum)]
    [InlineData(RewardType.StaminaPotion, 1, FilterConfig.ItemType.Stamina)]
    [InlineData(RewardType.SubArmor, 1, FilterConfig.ItemType.Equipment)]
    [InlineData(RewardType.StylePiece, 100002, FilterConfig.ItemType.StylePiece)]
    [InlineData(RewardType.Food, 7, FilterConfig.ItemType.Other)]
    public void Presents_are_told_apart_by_type_and_id(RewardType type, int id, FilterConfig.ItemType expected) =>
        Assert.Equal(expected, FilterablePresentHelper.SelectItemType(new PresentBox { RewardType = (int)type, RewardId = id }));
}
