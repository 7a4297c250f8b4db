using Orvane.Model.Master;

namespace Orvane.Model;

/// <summary>A bonus that a style carries for a while.</summary>
public sealed class EventAbility(Master.EventAbility masterAbility)
{
    public Master.EventAbility MasterAbility => masterAbility;
    public AbilityStatus PlayerAbility { get; } = new() { AbilityId = masterAbility.id, IsMastered = true };

    /// <summary>What the style carries now. The first row in force decides, even when it gives nothing.</summary>
    public static EventAbility? Find(int styleId)
    {
        var row = StyleEventAbilityContainer.Array.FirstOrDefault(row =>
            row.style_ids.Contains(styleId) && TimeManager.InTime(row.start_at, row.end_at)
        );
        return row?.event_ability_ids is [>= 1 and var id, ..] && EventAbilityContainer.Get(id) is { } master
            ? new EventAbility(master)
            : null;
    }

    /// <summary>For lists that show it among the style's own abilities.</summary>
    public Ability ConvertToAbilityMaster() =>
        new()
        {
            name = masterAbility.name,
            flavor_text = masterAbility.flavor_text,
            icon = masterAbility.icon,
        };
}
