using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Battles;

/// <summary>What the event abilities of the party's styles add in an area, as they were when the battle began.</summary>
sealed class EventBonus(ILookup<int, EventAbility> byStyle)
{
    public static EventBonus Of(Call call, int areaId, BattleState battle)
    {
        var rows = call
            .World.Array<StyleEventAbility>()
            .Where(row => row.area_ids.Contains(areaId) && row.start_at <= battle.CreatedAt && battle.CreatedAt < row.end_at)
            .ToList();
        return new EventBonus(
            battle
                .Allies.SelectMany(ally =>
                    rows.Where(row => row.style_ids.Contains(ally.StyleId))
                        .SelectMany(row => row.event_ability_ids)
                        .Distinct()
                        .Select(id => (ally.StyleId, Ability: call.World.Get<EventAbility>(id)!))
                )
                .Where(pair => pair.Ability != null)
                .ToLookup(pair => pair.StyleId, pair => pair.Ability)
        );
    }

    /// <summary>More experience for one style, in percent.</summary>
    public int StyleExp(int styleId) =>
        (int)(byStyle[styleId].Where(a => a.event_ability_type == EventAbilityType.StyleExp).Sum(a => a.rate) * 100);

    /// <summary>The factor on the chances that one style's character grows.</summary>
    public double Growth(int styleId) =>
        1 + byStyle[styleId].Where(a => a.event_ability_type == EventAbilityType.CharacterGrowth).Sum(a => a.rate);

    /// <summary>More of one reward by the whole party, in percent.</summary>
    public int Drop(Reward reward) =>
        (int)(
            byStyle
                .SelectMany(abilities => abilities)
                .Where(a => a.event_ability_type == EventAbilityType.DropReward)
                .SelectMany(a => a.reward_bonuses)
                .Where(bonus => bonus.id == reward.Id)
                .Sum(bonus => bonus.rate) * 100
        );
}
