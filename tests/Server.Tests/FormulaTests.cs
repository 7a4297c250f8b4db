using System.Reflection;
using Orvane.Model;
using Orvane.Model.Api;

namespace Orvane.Server.Tests;

using Orvane.Model.Master;

public class FormulaTests
{
    static readonly float[] hundreds = [100, 100, 100, 100, 100, 100, 100, 100];

    [Theory]
    [InlineData("2026-04-01 03:59", "2026-03-31 21:00", "2026-04-01 04:00")]
    [InlineData("2026-04-01 04:00", "2026-04-01 04:00", "2026-04-01 12:00")]
    [InlineData("2026-04-01 17:59", "2026-04-01 12:00", "2026-04-01 18:00")]
    [InlineData("2026-04-30 23:00", "2026-04-30 21:00", "2026-05-01 04:00")]
    public void The_daily_shops_goods_change_at_fixed_hours(string now, string since, string until) =>
        Assert.Equal(
            (DateTime.Parse(since), DateTime.Parse(until)),
            (DailyLineup.Since(DateTime.Parse(now)), DailyLineup.Until(DateTime.Parse(now)))
        );

    [Theory]
    [InlineData(120, 100, 5, 125)]
    [InlineData(300, 50, 0, 150)]
    [InlineData(300, 21, 0, 62)] // 62.999996 in single precision
    public void Styled_stats_are_rounded_down_from_single_precision(int stat, float rate, int bonus, int shown) =>
        Assert.Equal(shown, (int)MathF.Floor(CombatPower.StyledStat(stat, rate, bonus)));

    [Fact]
    public void Combat_power_counts_stats_before_they_are_rounded()
    {
        Assert.Equal(5303, CombatPower.Of(1000, [50.5f, 0, 0, 0, 0, 0, 0, 0], new int[8]));
        Assert.Equal(8200, CombatPower.Of(1000, hundreds, new int[8]));
        Assert.Equal(8210, CombatPower.Of(1000, hundreds, [10, 0, 0, 0, 0, 0, 0, 0]));
    }

    [Fact]
    public void Equipment_counts_by_its_own_weights()
    {
        var sword = new Weapon { add_wanryoku = 10, add_ai = 5 };
        Assert.Equal(435, CombatPower.Of(sword, new WeaponDetail { WeaponPower = 100 }));
        Assert.Equal(150, CombatPower.Power(new WeaponDetail { WeaponPower = 120, JutsuPower = 150 }));
        Assert.Equal(120, CombatPower.Power(new WeaponDetail { WeaponPower = 120, JutsuPower = 0 }));
        Assert.Equal(
            17,
            CombatPower.Of(new Armor { add_tairyoku = 4, add_resist_zan = 50 }, new ArmorDetail { AddResistZan = 3, AddResistDoku = 2 })
        );
        Assert.Equal(14, CombatPower.Of(new Accessory { add_kiyousa = 2, add_resist_kizetsu = 10 }));
    }

    [Fact]
    public void Level_bonuses_count_from_their_level_and_add_up()
    {
        StyleBonus Bonus(StyleBonusType type, int value, int level) =>
            new()
            {
                style_bonus_type = type,
                style_bonus_value = value,
                reached_level = level,
            };
        var effect = StyleBonusEffect.At(
            10,
            [
                Bonus(StyleBonusType.AddAllParameter, 5, 1),
                Bonus(StyleBonusType.AddWanryoku, 3, 10),
                Bonus(StyleBonusType.AddWanryoku, 9, 11),
                Bonus(StyleBonusType.AddResistZan, 2, 1),
                Bonus(StyleBonusType.AddResistZan, 3, 1),
                Bonus(StyleBonusType.RecoverBp, 1, 2),
                Bonus(StyleBonusType.AbilityRelease1, 700, 1),
            ]
        );
        Assert.Equal((8, 5, 5, 1), (effect.Stats[0], effect.Stats[1], effect.Resists[0], effect.RecoverBp));
    }

    [Theory]
    [InlineData(10, 0, 179, 10, 0)]
    [InlineData(10, 0, 400, 12, 360)] // the 40 seconds go on counting
    [InlineData(48, 0, 100_000, 50, 100_000)]
    [InlineData(120, 0, 500, 120, 500)] // more than the maximum stays
    [InlineData(10, 1000, 400, 10, 1000)] // the clock was set back
    public void Stamina_recovers_by_whole_points(int stamina, int updatedAt, int now, int expected, int expectedAt) =>
        Assert.Equal((expected, expectedAt), Stamina.Recover(stamina, updatedAt, 50, now));

    [Fact]
    public void An_armour_gains_where_it_can()
    {
        var growth = new LevelUpResistBonus { level_bonuses = [0, 1, 2, 3, 4] };
        Assert.Equal(0, EquipmentGrowth.Gain(growth, 3, 3));
        Assert.Equal(5, EquipmentGrowth.Gain(growth, 2, 4));
        var armor = new ArmorDetail();
        EquipmentGrowth.SetResists(
            armor,
            new Armor { can_add_resist_kizetsu = true },
            new ArmorDetail { AddResistZan = 7, AddResistKizetsu = 1 },
            5
        );
        Assert.Equal((7, 6), (armor.AddResistZan, armor.AddResistKizetsu));
    }

    /// <summary>Eighteen lines that differ by a name only, in each of the two.</summary>
    [Fact]
    public void Each_resistance_of_an_armour_comes_from_its_own_column()
    {
        const string RESIST = "AddResist";
        var resists = typeof(ArmorDetailBase).GetFields().Where(field => field.Name.StartsWith(RESIST)).ToList();
        Assert.Equal(18, resists.Count);
        ArmorDetail fresh = new(),
            before = new(),
            after = new();
        var row = new Armor();
        for (int i = 0; i < resists.Count; i++)
        {
            resists[i].SetValue(before, 100 * i);
            Column("add_resist_", i).SetValue(row, i);
            Column("can_add_resist_", i).SetValue(row, i % 2 == 0);
        }
        EquipmentGrowth.SetFirstResists(fresh, row);
        EquipmentGrowth.SetResists(after, row, before, 5);
        for (int i = 0; i < resists.Count; i++)
            Assert.Equal(
                (resists[i].Name, i, 100 * i + (i % 2 == 0 ? 5 : 0)),
                (resists[i].Name, (int)resists[i].GetValue(fresh)!, (int)resists[i].GetValue(after)!)
            );

        FieldInfo Column(string prefix, int i) => typeof(Armor).GetField(prefix + resists[i].Name[RESIST.Length..].ToLowerInvariant())!;
    }
}
