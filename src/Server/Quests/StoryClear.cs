/*
 * Clears a story quest in one request, without a battle. QuestGate decides on entry and takes the
 * cost, QuestProgress counts the clear and tells whether it is the first, and Rewards hands out
 * what that brings. The result has the same form as any quest's, with no drops or growth.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Quests;

/// <summary>A quest that only tells a story: the first time brings its rewards.</summary>
static class StoryClear
{
    public static QuestResult Run(Call call, QuestRequest request)
    {
        var quest = QuestGate.Enter(call, request.QuestId);
        // Stands before payment and counting, so a quest with a battle can't be cleared or charged
        // for here.
        Refusal.Unless(quest.quest_type == QuestType.Story, "This quest has a battle.", Code.NoBattle);
        // Read before Pay lowers it, because the result reports stamina before and after.
        int stamina = call.Player.Profile.Stamina;
        QuestGate.Pay(call, quest);

        // For an event quest, the first clear of each run counts as first again, so its rewards
        // return with the run.
        bool isFirst = QuestProgress.Count(call, quest.id);
        List<Reward> rewards = isFirst ? quest.first_rewards.ConvertAll(r => new Reward(r.type, r.id, r.quantity)) : [];
        var gift = Rewards.Give(call, rewards);
        // A free story could be repeated without end.
        if (isFirst || quest.stamina > 0)
            call.Did(Deed.QuestClear, quest.id);

        var profile = call.Player.Profile;
        // One maximum serves for before and after, since a story gives no player experience.
        int maximum = Stamina.MaximumAtRank(PlayerView.Rank(call));
        return new QuestResult
        {
            FirstClear = isFirst,
            SendToPresentBox = gift.SendToPresentBox,
            QuantityOverflow = gift.QuantityOverflow,
            StyleRewards = gift.QuestStyles,
            Rewards = rewards.ConvertAll(r => new RewardWithFactor
            {
                Type = r.Type,
                Id = r.Id,
                Quantity = r.Quantity,
                Factor = 100,
            }),
            DropRewards = [],
            StyleGrowths = [],
            PlayerGrowth = new PlayerGrowth
            {
                BeforeExp = profile.TotalExp,
                AfterExp = profile.TotalExp,
                Factor = 100,
                BeforeStamina = stamina,
                AfterStamina = profile.Stamina,
                BeforeMaxStamina = maximum,
                AfterMaxStamina = maximum,
            },
        };
    }
}
