using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Battles;

/// <summary>The battle festival: it counts how many rounds a run got through, whatever its end. The week's best pays once.</summary>
static class Festival
{
    /// <summary>How far the player got this week.</summary>
    public static int BestRound(Call call, int questId) =>
        call.Player.Quests.Cleared.GetValueOrDefault(questId) is { } record && GameDay.Week(record.LastClearedAt) >= GameDay.Week(call.Now)
            ? record.BestRound
            : 0;

    public static BattleFesResult? End(Call call, BattleState battle)
    {
        if (call.World.Quests.GetValueOrDefault(battle.QuestId) is not BattleFesQuest quest)
            return null;
        int cleared = battle.Round - (battle.Outcome is BattleState.WON or BattleState.COMPLETED ? 0 : 1);
        var log = call.Player.Quests;
        if (!log.Cleared.TryGetValue(quest.id, out var record))
            log.Cleared[quest.id] = record = new QuestRecord();
        int best = BestRound(call, quest.id);

        List<Reward> rewards =
        [
            .. quest.round_rewards.Where(r => r.round > best && r.round <= cleared).Select(r => new Reward(r.type, r.id, r.quantity)),
        ];
        var gift = Rewards.Give(call, rewards);
        var result = new BattleFesResult
        {
            FirstClear = record.Count == 0 && battle.Outcome == BattleState.COMPLETED,
            NewRecord = cleared > best,
            ClearRound = cleared,
            RoundRewards = rewards,
            SendToPresentBox = gift.SendToPresentBox,
            QuantityOverflow = gift.QuantityOverflow,
            StyleRewards = gift.QuestStyles,
        };
        record.BestRound = Math.Max(best, cleared);
        record.LastClearedAt = call.Now;
        if (battle.Outcome == BattleState.COMPLETED)
        {
            record.Count++;
            call.Did(Deed.QuestClear, quest.id);
        }
        return result;
    }
}
