using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;

namespace Orvane.Tests;

using Master = Orvane.Model.Master;

/// <summary>Stats and combat power as the screens show them.</summary>
public sealed class StatTests : IDisposable
{
    const int STYLE = 120101;

    readonly Tables tables = new();

    public void Dispose() => new Tables().Uninstall();

    StyledCharacter Make(int level = 1, params Master.StyleBonus[] bonuses)
    {
        tables
            .Of<Master.StyleBonus>()
            .SetObjectArray([
                .. bonuses.Select(bonus =>
                {
                    bonus.style_id = STYLE;
                    return bonus;
                }),
            ]);
        tables.Install();
        var character = new Master.Character
        {
            hp = 1000,
            wanryoku = 300,
            ai = 101,
        };
        var style = new Master.Style
        {
            id = STYLE,
            weapon_type = 3,
            promote_wanryoku = 4,
            resist_zan = 7,
        };
        var owned = new StyleDetail(STYLE)
        {
            Level = level,
            BonusRateWanryoku = 21,
            BonusRateAi = 50,
        };
        return new StyledCharacter(new Model.Character(character, new CharacterDetail(1) { GrowedHp = 10 }), new Model.Style(style, owned));
    }

    [Fact]
    public void Single_precision_decides_the_shown_stat_and_the_power_counts_fractions()
    {
        var styled = Make();
        Assert.Equal((62, 50, 1010), (styled.Wanryoku, styled.Ai, styled.Hp));
        // 5050 + 6 x 62.999996 + 2 x 50.5 + 7, rounded to single precision after each step
        Assert.Equal(5536, styled.CombatPower);
        Assert.Equal((10, 20, 3), (styled.InitialBp, styled.MaxBp, styled.RecoveryBp));
    }

    [Theory]
    [InlineData(9, 62, 7, 3), InlineData(10, 71, 12, 4)]
    public void Bonuses_count_from_their_level_on_and_are_listed_before(int level, int wanryoku, int zan, int recovery)
    {
        var styled = Make(
            level,
            new()
            {
                id = 1,
                reached_level = 10,
                style_bonus_type = StyleBonusType.AddAllParameter,
                style_bonus_value = 5,
            },
            new()
            {
                id = 2,
                reached_level = 10,
                style_bonus_type = StyleBonusType.AddWanryoku,
                style_bonus_value = 3,
            },
            new()
            {
                id = 3,
                reached_level = 10,
                style_bonus_type = StyleBonusType.AddResistZan,
                style_bonus_value = 5,
            },
            new()
            {
                id = 4,
                reached_level = 10,
                style_bonus_type = StyleBonusType.RecoverBp,
                style_bonus_value = 1,
            }
        );
        Assert.Equal((wanryoku, zan, recovery), (styled.Wanryoku, styled.ResistZan, styled.RecoveryBp));
        Assert.Equal(4, styled.Style.BonusList.Count);
        Assert.Equal(7, styled.Style.ResistZan);
    }

    [Fact]
    public void Equipment_adds_to_stats_and_power_and_empty_slots_add_nothing()
    {
        var styled = Make();
        var bare = new EquippedStyle(
            styled,
            new Model.Weapon(3),
            new Model.Armor(ArmorType.Zenshinyoroi),
            new Model.Armor(ArmorType.Kabuto),
            new Model.Accessory(),
            new InheritedSkill()
        );
        Assert.Equal((styled.CombatPower, null, null), (bare.CombatPower, bare.Weapon.WeaponId, bare.MainArmor.ArmorId));

        var worn = bare.Clone();
        worn.ChangeWeapon(
            new(
                new Master.Weapon
                {
                    weapon_type = 3,
                    add_wanryoku = 10,
                    add_ai = 5,
                },
                new WeaponDetail { Id = 1, WeaponPower = 100 }
            )
        );
        worn.ChangeMainArmor(
            new(
                new Master.Armor { add_tairyoku = 4, add_resist_zan = 99 },
                new ArmorDetail
                {
                    Id = 2,
                    AddResistZan = 3,
                    AddResistDoku = 2,
                }
            )
        );
        worn.ChangeAccessory(new(new Master.Accessory { add_kiyousa = 2, add_resist_kizetsu = 10 }, new AccessoryRef { Id = 3 }));
        Assert.Equal(435 + 17 + 14, worn.EquipmentCombatPower);
        Assert.Equal((72, 10, 2, 10), (worn.Wanryoku, worn.ResistZan, worn.ResistDoku, worn.ResistKizetsu));
        Assert.True(worn.IsDirty && !bare.IsDirty);

        var difference = new DiffStatus(worn, bare);
        Assert.Equal((10, 4, 0), (difference.Wanryoku, difference.Tairyoku, difference.Hp));
    }

    [Fact]
    public void Another_style_keeps_only_what_it_can_use()
    {
        var member = new EquippedStyle(
            Make(),
            new(new Master.Weapon { weapon_type = 3 }, new WeaponDetail { Id = 1 }),
            new(ArmorType.Robu),
            new(ArmorType.Kote),
            new(),
            new InheritedSkill(new Skill { id = 9 }, new SkillStatus(9))
        );
        StyledCharacter Other(int character, int weaponType, params SkillStatus[] skills) =>
            new(
                new Model.Character(new(), new CharacterDetail(character)),
                new Model.Style(new Master.Style { id = 2, weapon_type = weaponType }, new StyleDetail(2) { SkillStatuses = [.. skills] })
            );

        member.ChangeStyle(Other(character: 1, weaponType: 3));
        Assert.Equal((1, 9), (member.Weapon.WeaponId, member.InheritedSkill.SkillId));
        member.ChangeStyle(Other(character: 1, weaponType: 4));
        Assert.Equal((null, 9), (member.Weapon.WeaponId, member.InheritedSkill.SkillId));
        member.ChangeStyle(Other(character: 2, weaponType: 4));
        Assert.False(member.InheritedSkill.IsInherited);
    }

    [Fact]
    public void The_first_row_in_force_decides_about_an_event_ability()
    {
        int now = TimeManager.ClientTimeStamp32;
        StyleEventAbility Row(int ability, int end) =>
            new()
            {
                style_ids = [STYLE],
                event_ability_ids = [ability],
                start_at = 1,
                end_at = end,
            };
        tables.Of<Master.EventAbility>().SetObjectArray([new() { id = 5 }, new() { id = 6 }]);
        tables.Of<StyleEventAbility>().SetObjectArray([Row(5, now - 10), Row(6, now + 100), Row(5, now + 100)]);
        Assert.Equal(6, Make().Style.EventAbility?.MasterAbility.id);
        tables.Of<StyleEventAbility>().SetObjectArray([Row(404, now + 100), Row(5, now + 100)]);
        Assert.False(Make().Style.HasEventAbility);
    }
}
