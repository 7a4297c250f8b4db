namespace Orvane;

/// <summary>The four equipment bags.</summary>
public enum ShopEquipmentType
{
    Weapon = 0,
    MainArmor = 1,
    SubArmor = 2,
    Accessory = 3,
}

public static class ShopEquipmentTypes
{
    extension(ShopEquipmentType type)
    {
        /// <summary>The bag's name in requests.</summary>
        public string RequestName => type.Pick("weapon", "armor", "sub_armor", "accessory");

        public string Word => type.Pick("武器", "主防具", "副防具", "装飾品");

        public string CapacityLabel => type.Word + "所持枠";

        public (int Count, int Size) In(Model.Api.EquipmentBag bag) =>
            type.Pick(
                (bag.WeaponCount, bag.WeaponBagSize),
                (bag.ArmorCount, bag.ArmorBagSize),
                (bag.SubArmorCount, bag.SubArmorBagSize),
                (bag.AccessoryCount, bag.AccessoryBagSize)
            );

        T Pick<T>(params ReadOnlySpan<T> byType) => byType[(int)type];
    }
}
