/*
 * Lists the open trial quests of an area and, on the first request in a later month, closes the
 * season before. The season last seen is kept in the player's quest log; closing it pays by the
 * number of cleared trials and then erases those clears.
 */
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;

namespace Orvane.Server.Quests;

/// <summary>Trials start afresh each month; the first look at a new season brings the rewards of the last.</summary>
static class Trial
{
    public static TrialInfoResult Info(Call call, AreaRequest request)
    {
        var log = call.Player.Quests;
        int season = SeasonOf(call.Now);
        var result = new TrialInfoResult { Rewards = [], StyleRewards = [] };
        // Only a later season ends the stored one; a clock set back to an earlier month changes
        // nothing.
        if (log.TrialSeason < season)
        {
            // 0 means that no season was seen yet, so there is nothing to close.
            if (log.TrialSeason != 0)
                EndSeason(call, result);
            log.TrialSeason = season;
        }
        // Comes after EndSeason, so that the counts, and the quests opened by clears, are those of
        // the new season.
        result.TrialQuests =
        [
            .. call
                .World.Array<TrialQuest>()
                .Where(quest => quest.area_id == request.AreaId && QuestProgress.IsAvailable(call, quest))
                .Select(quest => new QuestInfo { QuestId = quest.id, ClearCount = QuestProgress.Clears(call, quest.id) }),
        ];
        return result;
    }

    /// <summary>
    /// Numbers months without a gap: December 2024 is 2024 * 12 + 12 = 24300, January 2025 is
    /// 24301. The pattern matches any day and only names it.
    /// </summary>
    public static int SeasonOf(int time) => GameDay.Of(time) is var day ? day.Year * 12 + day.Month : 0;

    static void EndSeason(Call call, TrialInfoResult result)
    {
        // Takes in the trials of all areas, not just the requested one.
        var cleared = call.World.Array<TrialQuest>().Where(quest => QuestProgress.Clears(call, quest.id) > 0).ToList();
        result.TrialReset = cleared.Count > 0;
        // Steps add up: with 3 clears, the rewards for 1, 2 and 3 are all given, where such steps
        // exist.
        result.Rewards =
        [
            .. call.World.Data.TrialRewards.Where(reward => reward.ClearCount <= cleared.Count).SelectMany(reward => reward.Rewards),
        ];
        var gift = Rewards.Give(call, result.Rewards);
        (result.StyleRewards, result.SendToPresentBox) = (gift.QuestStyles, gift.SendToPresentBox);
        result.QuantityOverflow = gift.QuantityOverflow;
        foreach (var quest in cleared)
            call.Player.Quests.Cleared.Remove(quest.id);
    }
}
