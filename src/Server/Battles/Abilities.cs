using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Battles;

/// <summary>Abilities of styles, and the moments at which they work.</summary>
static class Abilities
{
    /// <summary>The abilities that a style has at a level, each in the grade it has reached.</summary>
    public static List<int> Of(World world, int styleId, int level)
    {
        var abilities = new int[3];
        foreach (var bonus in world.StyleBonuses(styleId).Where(b => b.reached_level <= level).OrderBy(b => b.style_bonus_type))
        {
            if (bonus.style_bonus_type is >= StyleBonusType.AbilityRelease1 and <= StyleBonusType.AbilityRelease3)
                abilities[bonus.style_bonus_type - StyleBonusType.AbilityRelease1] = bonus.style_bonus_value;
            if (bonus.style_bonus_type is >= StyleBonusType.AbilityUpgrade1 and <= StyleBonusType.AbilityUpgrade3)
                abilities[bonus.style_bonus_type - StyleBonusType.AbilityUpgrade1] = bonus.style_bonus_value;
        }
        return [.. abilities.Where(id => world.Get<Ability>(id) != null)];
    }

    /// <summary>Abilities that count from the start of the battle.</summary>
    public static void Begin(Call call, Fighter fighter, int abilityId)
    {
        var ability = call.World.Row<Ability>(abilityId);
        if (ability.ability_when is AbilityWhen.BeforeBattle or AbilityWhen.BeforeHit)
            EffectRule.Apply(call, fighter, fighter, ability.special_effect_id, abilityId: abilityId);
    }

    /// <summary>Lets the abilities of one moment work, each on its owner.</summary>
    public static List<AbilityResult> At(Call call, AbilityWhen when, IEnumerable<Fighter> owners)
    {
        var results = new List<AbilityResult>();
        foreach (var owner in owners.Where(owner => !owner.IsDown).ToList())
        {
            foreach (int id in owner.Abilities)
            {
                var ability = call.World.Row<Ability>(id);
                if (ability.ability_when != when)
                    continue;

                // A recovery that finds nothing missing is not shown.
                if (
                    EffectRule.Apply(call, owner, owner, ability.special_effect_id, abilityId: id) is
                    { HpHeal: not 0, BpHeal: not 0 } effect
                )
                    results.Add(
                        new AbilityResult
                        {
                            AbilityId = id,
                            ActorId = owner.MemberId,
                            EffectResults = [effect],
                        }
                    );
            }
        }
        return results;
    }
}
