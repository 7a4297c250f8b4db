using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>A boss draws himself up in one turn and lets his chain loose in the next, so that the party can prepare for it.</summary>
/// <param name="Stance">The slot with which he draws himself up.</param>
/// <param name="EffectId">What works on him from then on. As long as it does, the chain comes next.</param>
/// <param name="Chain">The slot of the chain.</param>
public sealed record AnnouncedChain(int Stance, int EffectId, int Chain)
{
    /// <summary>None for an enemy that announces nothing.</summary>
    public static AnnouncedChain? Of(Enemy enemy, Func<int, Skill?> skill)
    {
        int chain = enemy.skill_slots.FindIndex(slot => slot.combo_count > 1) + 1;
        var stance = enemy.skills.Find(row => skill(row.id)?.skill_motion == SkillMotion.Defence);
        return chain > 0 && stance != null ? new(stance.slot, skill(stance.id)!.additional_effect_id, chain) : null;
    }
}
