using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

/// <summary>An action that asks which quests the player is offered.</summary>
public abstract class QuestInfoAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    protected ApiTaskListener AskForQuests(Action<QuestInfoResult> onSuccess) => Send(new Network.Quest.InfoRequest(), info =>
        {
            HideWhatIsUnseen(info);
            onSuccess(info);
        });

    /// <summary>Stories that were cut off don't count as cleared, and what they open stays closed.</summary>
    static void HideWhatIsUnseen(QuestInfoResult info)
    {
        var unseen = PlayerSetting.I.UnseenStories;
        foreach (var quest in info.MainQuests)
            quest.ClearCount = unseen.Counted(quest.QuestId, quest.ClearCount);
        foreach (var quest in info.EventQuests)
            quest.ClearCount = unseen.Counted(quest.QuestId, quest.ClearCount);

        IQuestInfo[] listed =
        [
            .. info.MainQuests,
            .. info.EventQuests,
            .. info.DailyQuests,
            .. info.BattleFesQuests,
            .. info.ExploreQuests,
        ];
        var clears = listed.ToDictionary(quest => quest.GetQuestId(), quest => quest.GetClearCount());
        HashSet<int> open = [],
            closed = [];
        Close(info.MainQuests);
        Close(info.EventQuests);
        Close(info.DailyQuests);
        Close(info.BattleFesQuests);
        Close(info.ExploreQuests);
        closed.ExceptWith(open);
        info.MainAreaIds.RemoveAll(closed.Contains);
        info.EventAreaIds.RemoveAll(closed.Contains);
        info.ChallengeAreaIds.RemoveAll(closed.Contains);
        info.DailyAreas.RemoveAll(area => closed.Contains(area.AreaId));

        void Close<T>(List<T> quests)
            where T : IQuestInfo =>
            quests.RemoveAll(info =>
            {
                if (QuestUtil.GetQuest(info.GetQuestId()) is not { } quest)
                    return false;
                // The server offers the quest, so those before it that it doesn't list are cleared.
                bool isOpen = QuestRules.IsOpen(quest, id => clears.GetValueOrDefault(id, 1));
                (isOpen ? open : closed).Add(quest.AreaId);
                return !isOpen;
            });
    }
}
