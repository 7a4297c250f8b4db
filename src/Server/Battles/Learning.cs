using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Battles;

/// <summary>Skills that come to a fighter in battle, and those that grow with use. What was learned stays, whatever the end.</summary>
static class Learning
{
    const int LONGEST_RANK = 99,
        SKILL_ROWS = 5,
        JUTSU_CHANCE = 15;

    /// <summary>A technique that comes to mind in place of the one that was chosen.</summary>
    public static Skill? Inspire(Call call, BattleState battle, Fighter actor, Skill chosen, bool isCertain = false)
    {
        if (actor.IsEnemy || chosen.IsSpell || chosen.skill_motion != SkillMotion.Attack)
            return null;
        int rank = battle
            .Enemies.Where(enemy => !enemy.IsDown)
            .Select(enemy => call.World.EnemyStrengths[enemy.EnemyId].Rank)
            .DefaultIfEmpty(0)
            .Max();
        if (!isCertain && call.Random.Next(100) >= Math.Min(15, 3 + rank))
            return null;
        var ideas = Unknown(call, battle, actor)
            .Where(skill => !skill.IsSpell && skill.skill_motion == SkillMotion.Attack && Targets.Aim(battle, actor, skill, 0) != null)
            .ToList();
        return ideas.Count == 0 ? null : Master(call, battle, actor, ideas[call.Random.Next(ideas.Count)]);
    }

    /// <summary>A defensive technique learned from being hit.</summary>
    public static int? LearnDefence(Call call, BattleState battle, Fighter target)
    {
        if (call.Random.Next(100) >= Math.Min(15, 3 + battle.Difficulty))
            return null;
        var idea = Unknown(call, battle, target).FirstOrDefault(skill => !skill.IsSpell && skill.skill_motion == SkillMotion.Defence);
        return idea == null ? null : Master(call, battle, target, idea).id;
    }

    /// <summary>Lets the rank of a used technique rise; a spell's rises when the quest is won.</summary>
    public static bool RankUp(Call call, BattleState battle, Fighter actor, Skill skill)
    {
        var row = actor.IsEnemy || skill.normal_attack || battle.IsRehearsal ? null : actor.Skills.Find(s => s.SkillId == skill.id);
        if (row == null || row.Rank >= LONGEST_RANK || call.Random.Next(100) >= Math.Max(1, 20 / row.Rank))
            return false;
        if (skill.IsSpell)
        {
            if (!actor.RisingJutsu.Contains(skill.id))
                actor.RisingJutsu.Add(skill.id);
            return false;
        }
        Raise(call, battle, actor, skill.id);
        return true;
    }

    /// <summary>Spells are learned and raised once the quest is won.</summary>
    public static void StudyJutsu(Call call, BattleState battle)
    {
        foreach (var ally in battle.Allies)
        {
            foreach (int id in ally.RisingJutsu)
                Raise(call, battle, ally, id);
            foreach (var skill in Unknown(call, battle, ally).Where(skill => skill.IsSpell).ToList())
                if (call.Random.Next(100) < JUTSU_CHANCE)
                    Master(call, battle, ally, skill);
        }
    }

    // An owned style keeps the three skills that it came with, also when newer master data names others. In a rehearsal nobody is owned.
    static IEnumerable<Skill> Unknown(Call call, BattleState battle, Fighter ally)
    {
        var owned = battle.IsRehearsal ? null : call.Player.Style(ally.StyleId);
        var ids = owned?.SkillStatuses.Where(s => !s.Mastered).Select(s => s.SkillId) ?? call.World.Row<Style>(ally.StyleId).skill_ids;
        return ids.Where(id => !ally.Skills.Exists(s => s.SkillId == id)).Select(id => call.World.Row<Skill>(id));
    }

    static Skill Master(Call call, BattleState battle, Fighter ally, Skill skill)
    {
        if (!battle.IsRehearsal)
            Skills.Master(call, ally.StyleId, skill.id);
        if (ally.Skills.Count < SKILL_ROWS)
            ally.Skills.Add(Skills.Ref(call, ally.CharacterId, skill.id));
        battle.Mastered.Add(new MasteredSkill { CharacterId = ally.CharacterId, SkillId = skill.id });
        return skill;
    }

    static void Raise(Call call, BattleState battle, Fighter ally, int skillId)
    {
        var character = call.Player.Character(ally.CharacterId);
        if (character?.Skills.Find(s => s.SkillId == skillId) is not { } skill || skill.Rank >= LONGEST_RANK)
            return;
        skill.Rank++;
        Skills.Share(call, character);
        if (ally.Skills.Find(s => s.SkillId == skillId) is { } row)
            row.Rank = skill.Rank;
        battle.RankedUp.RemoveAll(up => up.CharacterId == ally.CharacterId && up.SkillId == skillId);
        battle.RankedUp.Add(
            new RankedUpSkill
            {
                CharacterId = ally.CharacterId,
                SkillId = skillId,
                Rank = skill.Rank,
            }
        );
    }
}
