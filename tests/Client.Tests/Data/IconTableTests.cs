/*
 * Checks how icon tables turn the numbers in game data into sprites. Each result is compared by
 * identity with the field it should come from, and a number without an icon must give null and no
 * substitute. State icons come from registered resources instead, found by place or by the number
 * in the name.
 */
using Orvane.Model.Master;

namespace Orvane.Tests;

public class IconTableTests
{
    [Fact]
    public void Icons_go_by_the_numbers_of_the_rows()
    {
        // An icon can depend on more than the type: a Fuku material with the id 503400100 has one,
        // and the same row with the id 1 has none. Status promotion falls into steps, where 4 is
        // high, 3 is middle and -1 still gives low.
        var armor = EquipmentIcon.I.Armor;
        (Sprite? Found, Sprite? Wanted)[] cases =
        [
            (EquipmentIcon.I.DefaultArmor.Get(5), EquipmentIcon.I.DefaultArmor.subArmor),
            (EquipmentIcon.I.DefaultArmor.Get(9), EquipmentIcon.I.DefaultArmor.accessory),
            (EquipmentIcon.I.DefaultArmor.Get(10), null),
            (armor.GetArmor((ArmorType)5), armor.fuku),
            (armor.GetArmor((ArmorType)6), armor.kabuto),
            (
                armor.Get(
                    new Armor
                    {
                        id = 503400100,
                        is_material = true,
                        armor_type = ArmorType.Fuku,
                    }
                ),
                armor.subArmorMaterialS
            ),
            (
                armor.Get(
                    new Armor
                    {
                        id = 1,
                        is_material = true,
                        armor_type = ArmorType.Fuku,
                    }
                ),
                null
            ),
            (BattleTypeIcon.I.Large.Get((BattleType)51), BattleTypeIcon.I.Large.kaJutsu),
            (BattleTypeIcon.I.Large.Get((BattleType)11), null),
            (RarityIcon.I.Small.Get(Rarity.Ss), RarityIcon.I.Small.SS),
            (ShopRibbonIcon.I.Badge.Get(ShopRibbon.PercentOff10), null),
            (StatusPromotionIcon.I.Get(4), StatusPromotionIcon.I.high),
            (StatusPromotionIcon.I.Get(3), StatusPromotionIcon.I.middle),
            (StatusPromotionIcon.I.Get(-1), StatusPromotionIcon.I.low),
        ];
        Assert.All(cases, one => Assert.Same(one.Wanted, one.Found));
    }

    [Fact]
    public void A_state_is_found_by_its_place_and_by_the_number_in_its_name()
    {
        foreach (int number in new[] { 101, 135, 208 })
            Resources.Register($"{AbnormalStateSprite.FOLDER}/tex_state_{number}", () => new Sprite($"tex_state_{number}", Texture.White));
        var icons = new AbnormalStateSprite();
        // The place is the number less 100: 35 finds tex_state_135, and 36 would need
        // tex_state_136, which isn't registered. GetById takes the full number and so reaches 208
        // as well.
        Assert.Equal("tex_state_135", icons.Get((StateDetail)35)!.Name);
        Assert.Null(icons.Get((StateDetail)36));
        Assert.Equal(["tex_state_101", "tex_state_208"], new[] { 101, 208 }.Select(id => icons.GetById(id)!.Name));
        Assert.Null(icons.GetById(999));
    }
}
