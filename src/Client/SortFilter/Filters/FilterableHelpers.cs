/*
 * Builds the tests that decide whether an entry stays in a filtered list. GetIsFiltered returns a
 * function that holds on to the configuration; where it asks several questions they are joined
 * with "and", so the first refusal ends the test. Style and armour reuse the character and
 * accessory tests by passing themselves on under the wider interface. Master values go through the
 * maps of FilterConfig, while a present's reward is first turned into an item type.
 */
using Orvane.Model.Master;

namespace Orvane.Model;

// Each kind of entry asks the categories that mean something for it. A test reads the configuration as it is at that moment.

public static class FilterableCharacterHelper
{
    public static Func<IFilterableCharacter, bool> GetIsFiltered(FilterConfig config) =>
        character => config.Has(FilterConfig.GenderMap, character.Gender) && config.Has(FilterConfig.SeriesMap, character.Series);
}

public static class FilterableStyleHelper
{
    public static Func<IFilterableStyle, bool> GetIsFiltered(FilterConfig config)
    {
        // Built once here and shared by the calls of the returned test, instead of anew for each
        // style.
        var isCharacterFiltered = FilterableCharacterHelper.GetIsFiltered(config);
        return style =>
            config.Has(FilterConfig.WeaponTypeMap, style.WeaponType)
            && config.HasAny(FilterConfig.ProperJutsuMap, style.ProperJutsus)
            && config.HasAny(FilterConfig.AttackAttributeMap, style.AttackAttributes)
            && config.HasAny(FilterConfig.StatusMap, style.GrowthTrends)
            && config.Has(FilterConfig.RoleMap, style.Role)
            && config.Has(FilterConfig.EventAbilityMap, style.HasEventAbility)
            && isCharacterFiltered(style);
    }
}

/// <summary>
/// Weapons answer for the jutsu category with their jutsu type, looked up in the same map as the
/// proper jutsus of styles. The material flag answers for reinforcement, where true stands for Yes.
/// </summary>
public static class FilterableWeaponHelper
{
    /// <summary>Materials have no type of their own, and a weapon without a jutsu has jutsu type 0.</summary>
    public static Func<IFilterableWeapon, bool> GetIsFiltered(FilterConfig config) =>
        weapon =>
            config.Has(FilterConfig.RarityMap, weapon.Rarity)
            && config.Has(FilterConfig.WeaponTypeMap, weapon.IsMaterial ? 0 : weapon.WeaponType)
            && config.Has(FilterConfig.ProperJutsuMap, weapon.JutsuType)
            && config.HasAdded(weapon)
            && config.Has(FilterConfig.ReinforcementMap, weapon.IsMaterial);
}

public static class FilterableAccessoryHelper
{
    /// <summary>
    /// An accessory has both kinds of resistance, so the casts choose which overload of HasResist
    /// is asked: first attributes, then ailments.
    /// </summary>
    public static Func<IFilterableAccessory, bool> GetIsFiltered(FilterConfig config) =>
        accessory =>
            config.Has(FilterConfig.RarityMap, accessory.Rarity)
            && config.HasAdded(accessory)
            && config.HasResist((IAttributeResistance)accessory)
            && config.HasResist((IStateResistance)accessory);
}

public static class FilterableArmorHelper
{
    public static Func<IFilterableArmor, bool> GetIsFiltered(FilterConfig config)
    {
        var isAccessoryFiltered = FilterableAccessoryHelper.GetIsFiltered(config);
        return armor => isAccessoryFiltered(armor) && config.Has(FilterConfig.ReinforcementMap, armor.IsMaterial);
    }
}

public static class FilterablePresentHelper
{
    public static Func<IFilterablePresent, bool> GetIsFiltered(FilterConfig config) =>
        present => config.IsFiltered(SelectItemType(present.Reward));

    /// <summary>
    /// The arms are tried from the top, so the reward type goes before the id: a weapon whose id
    /// equals AURUM_ID is still equipment. The id decides for types that the upper arms do not
    /// name, and what matches nothing becomes Other.
    /// </summary>
    public static FilterConfig.ItemType SelectItemType(IReward reward) =>
        (reward.GetType(), reward.GetId()) switch
        {
            (RewardType.StaminaPotion, _) => FilterConfig.ItemType.Stamina,
            (RewardType.Style, _) => FilterConfig.ItemType.Style,
            (RewardType.Weapon or RewardType.MainArmor or RewardType.SubArmor or RewardType.Accessory, _) => FilterConfig
                .ItemType
                .Equipment,
            (RewardType.GeneralPiece or RewardType.StylePiece, _) => FilterConfig.ItemType.StylePiece,
            (_, RewardConstant.PAID_JEWEL_ID or RewardConstant.FREE_JEWEL_ID) => FilterConfig.ItemType.Jewel,
            (_, RewardConstant.AURUM_ID) => FilterConfig.ItemType.Aurum,
            (_, RewardConstant.STAMINA_ID) => FilterConfig.ItemType.Stamina,
            _ => FilterConfig.ItemType.Other,
        };
}
