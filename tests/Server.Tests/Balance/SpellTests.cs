/*
 * Strikes one target with the plain blow and with the attack spells of each style, at five stages
 * of a party's growth, and collects the spells that do less damage. One created player serves a
 * whole case: he is given each style he lacks, the style is set to the level of the case, and a
 * Fighter is built from it with a matching weapon. The damage comes from the server's own
 * DamageRule, so a change to that rule or to the rows can fail the test.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Server.Battles;
using Orvane.Server.Players;

namespace Orvane.Server.Tests.Balance;

using Orvane.Model.Master;

/// <summary>Players and full auto take the dearer skill for the better one.</summary>
public class SpellTests
{
    /// <summary>Damage without its luck.</summary>
    sealed class Even : Random
    {
        public override float NextSingle() => 0.5f;
    }

    static World World => Session.World;

    /// <param name="weaponGain">What levels have added to the weapon's power.</param>
    /// <param name="defence">That of the enemies whom such a party meets.</param>
    [Theory]
    [InlineData(1, 0, Rarity.B, 0, 0, 11)]
    [InlineData(6, 9, Rarity.A, 0, 0, 17)]
    [InlineData(13, 9, Rarity.B, 0, 80, 360)]
    [InlineData(18, 16, Rarity.A, 0, 120, 850)]
    [InlineData(38, 51, Rarity.Ss, 1, 20, 1340)]
    public void No_spell_strikes_weaker_than_the_plain_blow(int level, int grown, Rarity rarity, int stage, int weaponGain, int defence)
    {
        var session = new Session(1);
        session.Post(ApiPath.PLAYER_CREATE, new { NickName = "ハル" });
        var call = session.View;
        // View builds a new Call at each access, so the fixed roll holds for this object alone,
        // while the player behind it is the session's own.
        call.Random = new Even();
        var target = new Fighter { Stats = [.. Enumerable.Repeat(defence, 8)], Resists = new int[8] };
        List<string> weaker = [];
        foreach (var row in World.Array<Style>())
        {
            if (call.Player.Style(row.id) == null)
                Rewards.Give(call, new Reward(RewardType.Style, row.id));
            Stats.SetRates(call.Player.Style(row.id)!, StyleRates.At(row, level));
            call.Player.Style(row.id)!.Level = level;
            var character = call.Player.Character(row.character_id)!;
            // Growth is set and not added, so a second style of the same character starts from the
            // same values.
            character.GrowedWanryoku = character.GrowedKiyousa = character.GrowedChiryoku = grown;
            // First throws when no weapon matches, so a gap in the rows fails the case instead of
            // skipping the style.
            var weapon = World
                .Array<Weapon>()
                .First(one =>
                    (one.weapon_type, one.rarity, one.evolution_stage, one.is_material) == (row.weapon_type, rarity, stage, false)
                );
            var fighter = new Fighter
            {
                StyleId = row.id,
                Stats = [.. MemberStats.Styled(call, row.id).Stats.Zip(Stats.Added(weapon), (own, added) => (int)own + added)],
                WeaponPower = weapon.weapon_power + weaponGain,
                JutsuPower = weapon.jutsu_power + weaponGain,
                JutsuType = weapon.jutsu_type,
            };
            // Strike writes into the result it is handed, so each measurement gets a fresh one.
            int Damage(int skillId)
            {
                var result = new SkillResult();
                DamageRule.Strike(call, fighter, World.Row<Skill>(skillId), target, new(1, 1, false, false), result);
                return result.Damage!.Value;
            }
            // A spell that only equals the plain blow passes. The list is checked after the loop,
            // so one failure names the weak spells of the whole case.
            foreach (int id in row.skill_ids.Where(id => World.Row<Skill>(id) is { IsSpell: true, skill_motion: SkillMotion.Attack }))
                if (Damage(id) < Damage(row.normal_skill_id))
                    weaker.Add($"{row.another_name}: {World.Row<Skill>(id).name} {Damage(id)}, plain {Damage(row.normal_skill_id)}");
        }
        Assert.True(weaker.Count == 0, string.Join('\n', weaker));
    }
}
