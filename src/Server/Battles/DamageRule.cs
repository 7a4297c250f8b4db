using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Battles;

/// <summary>How much a skill harms or heals.</summary>
static class DamageRule
{
    const int MOST = 99_999;

    /// <summary>What an action brings to its damage beside the fighters themselves.</summary>
    public readonly record struct Force(int SkillRank, int ChainPlace, bool IsOverDrive, bool IsWide)
    {
        /// <summary>What practice, the chain and the overdrive make of a skill, be it an attack or a heal.</summary>
        public float Factor => (1 + 0.02f * (SkillRank - 1) + 0.1f * (ChainPlace - 1)) * (IsOverDrive ? 1.5f : 1);
    }

    public static float Coefficient(Skill skill) =>
        skill.power_grade switch
        {
            "E" => 1,
            "D" => 1.3f,
            "C" => 1.7f,
            "B" => 2.2f,
            "A" => 2.8f,
            "S" => 3.5f,
            "SS" => 4.3f,
            "SSS" => 5.2f,
            _ => 0,
        };

    public static int Heal(Fighter actor, Skill skill, Fighter target, Force force) =>
        (int)(Coefficient(skill) * (actor.Stat(Status.Ai) + 0.1f * target.MaxHp) * force.Factor);

    /// <summary>Whether the skill meets the target at all; spells and overdrives always do.</summary>
    public static bool Hits(Call call, Fighter actor, Skill skill, Fighter target, bool isOverDrive)
    {
        if (skill.IsSpell || isOverDrive)
            return true;
        float chance = Math.Clamp(95 + (actor.Stat(Status.Kiyousa) - target.Stat(Status.Subayasa)) / 4, 50, 100);
        if (actor.Has(StateDetail.Kurayami))
            chance /= 2;
        return call.Random.NextDouble() * 100 < chance;
    }

    /// <summary>Writes damage and its marks into the result.</summary>
    public static void Strike(Call call, Fighter actor, Skill skill, Fighter target, Force force, SkillResult result)
    {
        var (resist, attribute) = Resistance(skill, target);
        result.Attribute = attribute;
        (result.Weak, result.Resist) = (resist <= ResistLimit.WEAK, resist >= ResistLimit.RESIST);
        if (resist >= ResistLimit.IMMUNE || Coefficient(skill) == 0)
        {
            result.Damage = 0;
            return;
        }

        float attack = Math.Max(1, Attack(actor, skill)),
            defence = target.Stat(skill.IsSpell ? Status.Seishin : Status.Tairyoku);
        result.Critical =
            target.IsEnemy && call.World.Row<BaseEnemy>(target.BaseEnemyId).species.Exists(s => skill.critical_targets.Contains((int)s));
        float damage = Coefficient(skill) * attack * attack / (attack + 2 * defence) * (100 - resist) / 100;
        if (result.Critical)
            damage *= 1.5f;
        damage *= force.Factor;
        damage *= 1 + actor.Sum(StateDetail.AttackChange) / 100f;
        damage *= Mastery(call, actor, force.IsOverDrive);
        if (force.IsWide)
            damage *= 0.8f;
        if (actor.Has(StateDetail.Kyousenshi))
            damage *= 1.5f;
        if (target.Has(StateDetail.Sekika))
            damage *= 0.5f;
        if (result.Guard)
            damage *= 0.5f;
        damage *= 0.95f + 0.1f * call.Random.NextSingle();
        result.Damage = Math.Clamp((int)damage, 1, MOST);
    }

    static float Attack(Fighter actor, Skill skill)
    {
        if (actor.IsEnemy)
            return actor.Stat(skill.IsSpell ? Status.Chiryoku : Status.Wanryoku) * 1.5f;
        // A spell that the weapon isn't made for takes its plain power. Without any it would fall far behind the blow that costs nothing.
        if (skill.IsSpell)
            return actor.Stat(Status.Chiryoku)
                + Math.Max(actor.WeaponPower, (int)skill.battle_type == actor.JutsuType ? actor.JutsuPower : 0);
        bool isDeft = skill.battle_type is BattleType.Juu or BattleType.Shouken or BattleType.Yumi;
        return actor.Stat(isDeft ? Status.Kiyousa : Status.Wanryoku) + actor.WeaponPower;
    }

    static float Mastery(Call call, Fighter actor, bool isOverDrive)
    {
        if (actor.IsEnemy)
            return 1;
        var type = (BattleType)call.World.Row<Style>(actor.StyleId).weapon_type;
        int exp = Players.Mastery.Of(call.Player.Profile.MasterLevelExp, type);
        var bonus = call.World.Row<MasterLevelBonus>(Levels.OfMaster(exp, call.World.Array<MasterLevelExpTable>()));
        return 1 + (bonus.power_coefficient + (isOverDrive ? bonus.od_coefficient : 0)) / 100f;
    }

    // The attribute against which the target is weakest decides.
    static (int Resist, int? Attribute) Resistance(Skill skill, Fighter target)
    {
        if (skill.attack_attributes.Count == 0)
            return (0, null);
        int attribute = skill.attack_attributes.MinBy(a => target.Resists[a - 1]);
        return (target.Resists[attribute - 1], attribute);
    }
}
