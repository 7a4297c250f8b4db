using Orvane.Model.Api;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>What styles and characters have learned: a style masters a skill, its rank and awakening belong to the character.</summary>
static class Skills
{
    public static void Master(Call call, int styleId, int skillId)
    {
        var style = call.Player.Style(styleId)!;
        int characterId = call.World.Row<Model.Master.Style>(styleId).character_id;
        var character = call.Player.Character(characterId)!;
        if (!character.Skills.Exists(s => s.SkillId == skillId))
        {
            character.Skills.Add(new CharacterSkillStatus
            {
                Id = ++call.Player.Figures.LastId, SkillId = skillId, CharacterId = characterId, Rank = 1,
            });
        }
        if (style.SkillStatuses.Find(s => s.SkillId == skillId) is { } skill) skill.Mastered = true;
    }

    /// <summary>Tells the styles of a character the rank and awakening that its skills have.</summary>
    public static void Share(Call call, CharacterDetail character)
    {
        foreach (var style in call.Player.Figures.Styles.Where(s => call.World.Row<Model.Master.Style>(s.StyleId).character_id == character.CharacterId))
        {
            foreach (var status in style.SkillStatuses)
                if (character.Skills.Find(s => s.SkillId == status.SkillId) is { } skill) (status.Rank, status.Kakusei) = (skill.Rank, skill.Kakusei);
        }
    }

    /// <summary>Skills that this style can take from other styles of its character.</summary>
    public static SkillRefs Inheritable(Call call, int styleId)
    {
        var style = call.Player.Style(styleId);
        Refusal.Unless(style != null, $"Style {styleId} is not owned.");
        int characterId = call.World.Row<Model.Master.Style>(styleId).character_id;
        var own = style!.SkillStatuses.Where(s => s.Mastered).Select(s => s.SkillId);
        var others = call.Player.Figures.Styles
            .Where(other => other.StyleId != styleId && call.World.Row<Model.Master.Style>(other.StyleId).character_id == characterId)
            .SelectMany(other => other.SkillStatuses).Where(s => s.Mastered).Select(s => s.SkillId).Distinct().Except(own);
        var character = call.Player.Character(characterId)!;
        return new SkillRefs { Skills = [.. others.Select(id => Ref(call, character.Skills.Find(s => s.SkillId == id)!))] };
    }

    static SkillRef Ref(Call call, CharacterSkillStatus skill)
    {
        var master = call.World.Row<Model.Master.Skill>(skill.SkillId);
        return new SkillRef
        {
            Id = skill.Id, SkillId = skill.SkillId, Rank = skill.Rank, Kakusei = skill.Kakusei,
            ConsumeBp = Math.Max(0, master.consume_bp - skill.Kakusei), ConsumeLp = master.consume_lp,
        };
    }
}
