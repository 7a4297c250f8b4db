using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Model.ServerData;
using Orvane.Server.Battles;
using Orvane.Server.Calls;
using Orvane.Server.Organization;
using Orvane.Server.Players;

namespace Orvane.Server.Quests;

/// <summary>Which quests and areas are open to a player, and how often they were cleared.</summary>
static class QuestProgress
{
    public static bool IsAvailable(Call call, QuestModel quest) => QuestRules.IsOpen(quest, id => Clears(call, id));

    public static int Clears(Call call, int questId) => Record(call, questId)?.Count ?? 0;

    public static int ClearsToday(Call call, int questId) =>
        Record(call, questId) is { } record && GameDay.GoesOn(record.LastClearedAt, call.Now) ? record.Today : 0;

    /// <summary>None for an event quest that was cleared only in earlier runs of its event: each run is new.</summary>
    static QuestRecord? Record(Call call, int questId) =>
        call.Player.Quests.Cleared.GetValueOrDefault(questId) is { } record && Season.IsSameRun(record.Run, RunStart(call, questId))
            ? record
            : null;

    /// <summary>0 for quests outside of events. Until the next run begins it is the last one's, whose battles can still be finished.</summary>
    public static int RunStart(Call call, int questId)
    {
        if (call.World.Quests.GetValueOrDefault(questId) is not EventQuest quest || call.World.Get<Area>(quest.area_id) is not { } area)
            return 0;
        return area.start_at > call.Now ? area.start_at - Season.Days * 24 * 60 * 60 : area.start_at;
    }

    /// <summary>Counts one clear; true when it is the first.</summary>
    public static bool Count(Call call, int questId)
    {
        int today = ClearsToday(call, questId);
        var record = Record(call, questId) ?? (call.Player.Quests.Cleared[questId] = new QuestRecord());
        (record.Today, record.LastClearedAt, record.Run) = (today + 1, call.Now, RunStart(call, questId));
        return ++record.Count == 1;
    }

    public static QuestInfoResult Info(Call call)
    {
        var open = call.World.Quests.Values.Where(quest => IsAvailable(call, quest)).ToList();
        var areas = open.Select(quest => quest.area_id)
            .Distinct()
            .Select(id => call.World.Get<Area>(id))
            .OfType<Area>()
            .Where(area => AreaRules.IsInWindow(area.start_at, area.end_at, call.Now))
            .ToList();
        return new QuestInfoResult
        {
            ActivePartyStyleIds = PartyCalls.Latest(call).ActivePartyStyleIds,
            MainQuests = [.. open.OfType<MainQuest>().Select(Plain)],
            EventQuests = [.. open.OfType<EventQuest>().Select(WithToday)],
            DailyQuests = [.. open.OfType<DailyQuest>().Select(Plain)],
            BattleFesQuests =
            [
                .. open.OfType<BattleFesQuest>()
                    .Select(quest => new BattleFesQuestInfo
                    {
                        QuestId = quest.id,
                        ClearCount = Clears(call, quest.id),
                        ClearRound = Festival.BestRound(call, quest.id),
                    }),
            ],
            ExploreQuests = [.. open.OfType<ExploreQuest>().Select(WithToday)],
            MainAreaIds = Ids(QuestCategory.Main),
            EventAreaIds = Ids(QuestCategory.Event),
            // The map visits areas that are unlocked together in this order and stays at the last, the trial, which their dialog names.
            ChallengeAreaIds = [.. Ids(QuestCategory.BattleFes, QuestCategory.Explore), .. Ids(QuestCategory.Trial)],
            DailyAreas = [.. areas.Where(area => area.quest_category == QuestCategory.Daily).Select(area => DailyAreas.Info(call, area))],
        };

        QuestInfo Plain(QuestModel quest) => new() { QuestId = quest.id, ClearCount = Clears(call, quest.id) };

        EventQuestInfo WithToday(QuestModel quest) =>
            new()
            {
                QuestId = quest.id,
                ClearCount = Clears(call, quest.id),
                DailyClearCount = ClearsToday(call, quest.id),
            };

        List<int> Ids(params QuestCategory[] categories) =>
            [.. areas.Where(area => categories.Contains(area.quest_category)).Select(area => area.id).Order()];
    }
}
