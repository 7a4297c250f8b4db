using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;

namespace Orvane.Server.Players;

/// <summary>Draws from drop groups: at most one reward a draw, by its chance in percent.</summary>
static class Drops
{
    public static Reward? Draw(Call call, int groupId)
    {
        int lot = call.Random.Next(100);
        foreach (var reward in call.World.Row<DropGroup>(groupId).rewards)
            if ((lot -= reward.rate) < 0)
                return new Reward(reward.type, reward.id, reward.quantity);
        return null;
    }

    /// <summary>The same rewards in one entry each.</summary>
    public static List<Reward> Merge(IEnumerable<Reward?> rewards) =>
        [
            .. rewards
                .OfType<Reward>()
                .GroupBy(r => (r.Type, r.Id))
                .Select(same => new Reward(same.Key.Type, same.Key.Id, same.Sum(r => r.Quantity))),
        ];
}
