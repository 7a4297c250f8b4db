using Orvane.Model.Master;

namespace Orvane.Model.Api;

// Armours that are shown without being owned. What looks into a table reads the client's installed ones.
public partial class ArmorDetail
{
    ArmorType emptySlotType;

    /// <summary>A piece that the player does not own, without its resistances.</summary>
    public ArmorDetail(Armor master)
    {
        ArmorId = master.id;
        Level = 1;
    }

    public ArmorType ArmorType => ArmorId != 0 && ArmorContainer.Get(ArmorId) is { } master ? master.armor_type : emptySlotType;

    public bool IsMainArmor => ArmorType.IsMainArmor();

    public bool IsSubArmor => ArmorType.IsSubArmor();

    public string TypeName => ArmorType.ToDisplayName();

    public static ArmorDetail NewNotEquippedArmor(ArmorType armorType) =>
        new()
        {
            IsHaving = false,
            Level = 1,
            emptySlotType = armorType,
        };

    /// <summary>A new piece that the player does not own.</summary>
    public static ArmorDetail DefaultLevelArmor(Armor master)
    {
        var armor = new ArmorDetail(master);
        EquipmentGrowth.SetFirstResists(armor, master);
        return armor;
    }

    /// <summary>The resistances after a rise in level; everything else only for the last level.</summary>
    public static ArmorDetail LevelStatusArmor(Armor master, ArmorDetail beforeArmorDetail, int afterLevel, bool isMax)
    {
        var armor = new ArmorDetail();
        if (isMax)
        {
            armor.ArmorId = master.id;
            armor.Level = EquipmentGrowth.MAX_LEVEL;
            armor.LevelExp = Levels.Exp(ArmorExpTableContainer.Array[^1], master.rarity);
        }
        int gain = EquipmentGrowth.Gain(
            LevelUpResistBonusContainer.Get(master.level_up_resist_bonus_id),
            beforeArmorDetail.Level,
            afterLevel
        );
        EquipmentGrowth.SetResists(armor, master, beforeArmorDetail, gain);
        return armor;
    }

    /// <summary>Takes over what the server says about the piece; marks of a list cell stay.</summary>
    public void Copy(ArmorDetail org)
    {
        (Id, ArmorId, Lock, SoftLock, LevelExp, Level) = (org.Id, org.ArmorId, org.Lock, org.SoftLock, org.LevelExp, org.Level);
        EquipmentGrowth.SetResists(this, new Armor(), org, 0);
    }
}
