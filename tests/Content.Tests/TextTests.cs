/*
 * Checks the text helpers of the master data and of strings by comparing results with fixed
 * literals. The tests share no state, so each can be read and run by itself.
 */
using Orvane.Model.Master;

namespace Orvane.Content.Tests;

public class TextTests
{
    [Fact]
    public void Unlisted_values_have_no_label()
    {
        Assert.Equal("弓", BattleType.Yumi.ToDisplayName());
        // A value without a label gives an empty text and doesn't throw.
        Assert.Equal("", ((BattleType)11).ToDisplayName());
        Assert.Equal("", ((StyleBonusType)25).ToDisplayName());
        Assert.Equal("", ((Series)0).ToShortName());
    }

    [Theory]
    [InlineData(5, "知力+12", false)]
    [InlineData(33, "アビリティ解放3", true)]
    [InlineData(37, "マスターレベル経験値+12", false)]
    [InlineData(20, "", false)]
    public void A_style_bonus_describes_itself(int type, string description, bool isAbility)
    {
        // The value is 12 in each row, so types 5 and 37 show it appended as +12, while 33 and 20
        // show texts that leave it out.
        var bonus = new StyleBonus { style_bonus_type = (StyleBonusType)type, style_bonus_value = 12 };
        Assert.Equal(description, bonus.description);
        Assert.Equal(isAbility, bonus.style_bonus_type.IsAbility());
    }

    [Fact]
    public void Armour_kinds_are_told_apart()
    {
        Assert.True(ArmorType.Robu.IsMainArmor() && ArmorType.Fuku.IsSubArmor() && ArmorType.Soushokuhin.IsAccessory());
        Assert.False(ArmorType.Soushokuhin.IsSubArmor());
    }

    [Fact]
    public void Texts_are_cut_and_renamed()
    {
        // The ellipsis counts towards the limit: four letters and "…" make 5.
        Assert.Equal("abcd…", "abcdefg".Trim(5));
        Assert.Equal("abcdefg", "abcdefg".Trim(7));
        Assert.Equal("a/c", "a.b/c.b".GetPathWithoutExtension());
        Assert.Equal("plain", "plain".GetPathWithoutExtension());
        // Here ToCamel raises the first letter and ToPascal leaves it small.
        Assert.Equal("BattleType", "battle_type".ToCamel());
        Assert.Equal("battleType", "battle_type".ToPascal());
        Assert.Equal("battle_type_2_name", "BattleType2Name".ToSnake());
        // A run of capitals stays one word up to its last letter, which opens the next word.
        Assert.Equal("ui_button", "UIButton".ToSnake());
    }

    [Fact]
    public void Ailments_have_slots_without_a_gap()
    {
        Assert.Equal(4, StateDetailExtension.StateDetail.Nemuri.ToIndex());
        Assert.Equal(35, StateDetailExtension.IndexToState(4));
        Assert.Equal(11, StateDetailExtension.EnumLength);
        Assert.False(StateDetailExtension.IsStateChange(30));
    }
}
