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
            character.Skills.Add(
                new CharacterSkillStatus
                {
                    Id = ++call.Player.Figures.LastId,
                    SkillId = skillId,
                    CharacterId = characterId,
                    Rank = 1,
                }
            );
        }
        if (style.SkillStatuses.Find(s => s.SkillId == skillId) is { } skill)
            skill.Mastered = true;
    }

    /// <summary>Tells the styles of a character the rank and awakening that its skills have.</summary>
    public static void Share(Call call, CharacterDetail character)
    {
        foreach (var style in call.Player.Figures.Styles)
        {
            if (call.World.Row<Model.Master.Style>(style.StyleId).character_id != character.CharacterId)
                continue;
            foreach (var status in style.SkillStatuses)
            {
                if (character.Skills.Find(s => s.SkillId == status.SkillId) is not { } skill)
                    continue;
                (status.Rank, status.Kakusei) = (skill.Rank, skill.Kakusei);
            }
        }
    }

    /// <summary>Skills that this style can take from other styles of its character.</summary>
    public static SkillRefs Inheritable(Call call, int styleId)
    {
        var style = call.Player.Style(styleId);
        Refusal.Unless(style != null, $"Style {styleId} is not owned.");
        int characterId = call.World.Row<Model.Master.Style>(styleId).character_id;
        var own = style!.SkillStatuses.Where(s => s.Mastered).Select(s => s.SkillId);
        var others = call
            .Player.Figures.Styles.Where(other =>
                other.StyleId != styleId && call.World.Row<Model.Master.Style>(other.StyleId).character_id == characterId
            )
            .SelectMany(other => other.SkillStatuses)
            .Where(s => s.Mastered)
            .Select(s => s.SkillId)
            .Distinct()
            .Except(own);
        return new SkillRefs { Skills = [.. others.Select(id => Ref(call, characterId, id))] };
    }

    /// <summary>A skill of a character with what it costs; one that the character has not learned counts as new.</summary>
    public static SkillRef Ref(Call call, int characterId, int skillId)
    {
        var skill = call.Player.Character(characterId)?.Skills.Find(s => s.SkillId == skillId)
            ?? new CharacterSkillStatus { SkillId = skillId, Rank = 1 };
        var master = call.World.Row<Model.Master.Skill>(skillId);
        return new SkillRef
        {
            Id = skill.Id,
            SkillId = skillId,
            Rank = skill.Rank,
            Kakusei = skill.Kakusei,
            ConsumeBp = Math.Max(0, master.consume_bp - skill.Kakusei),
            ConsumeLp = master.consume_lp,
        };
    }
}
