using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.Title;

namespace Orvane.Flux;

using Quest = Orvane.Network.Quest;

/// <summary>What the quest map asks of the server, and what the player chooses on it.</summary>
public sealed class QuestAction(Dispatcher dispatcher) : QuestInfoAction(dispatcher)
{
    public ApiTaskListener GetQuestInfo() => AskForQuests(SetQuestInfoResult);

    /// <summary>Takes over what another screen has asked for.</summary>
    public void SetQuestInfoResult(QuestInfoResult questInfoResult) => Trigger(nameof(QuestStore.OnLoadQuestInfoResult), questInfoResult);

    public ApiTaskListener GetTrialQuestInfo(int areaId) =>
        Fetch(nameof(QuestStore.OnLoadTrailQuestInfoResult), new Quest.Trial.InfoRequest(new() { AreaId = areaId }));

    public ApiTaskListener GetPartyList() => Fetch(nameof(QuestStore.OnGetPartyList), new Network.Party.SummaryRequest());

    /// <summary>A story has been seen to its end.</summary>
    public ApiTaskListener GetStyoryQuestClearResult(int id) => Send(new Quest.Story.ClearRequest(new() { QuestId = id }), result =>
        {
            Trigger(nameof(QuestStore.OnGetStyoryQuestClearResult), result);
            if (TutorialProgress.IsTutorial(TutorialConstant.Sequence.QUEST_1))
                TutorialProgress.NextSequence();
        });

    /// <summary>Pays a key for an area.</summary>
    public ApiTaskListener UnlockDailyArea(int id) =>
        Fetch(nameof(QuestStore.OnUnlockDailyArea), new Quest.Daily.UnlockRequest(new() { AreaId = id }));

    /// <summary>Pays for one more clear today.</summary>
    public ApiTaskListener OverflowClearCount(int id) =>
        Fetch(nameof(QuestStore.OnOverflowClearCount), new Quest.Daily.ClearLimit.OverflowRequest(new() { AreaId = id }));

    public ApiTaskListener GetTotalEventPoint(int missionTabId) =>
        Send(new Network.Mission.ListRequest(), missions => Trigger(nameof(QuestStore.OnGetTotalEventPoint), missions, missionTabId));

    // The store does the rest.

    public void EnableBackKey(bool enable) => Trigger(nameof(QuestStore.OnEnableBackKey), enable);

    public void SetCurrentChapters() => Trigger(nameof(QuestStore.OnSetCurrentChapters));

    public void SetCurrentChapter(int index) => Trigger(nameof(QuestStore.OnSetCurrentChapter), index);

    public void SetAllAreas() => Trigger(nameof(QuestStore.OnSetAllAreas));

    public void SetCurrentAreas() => Trigger(nameof(QuestStore.OnSetCurrentAreas));

    public void SetCurrentArea(int index) => Trigger(nameof(QuestStore.OnSetCurrentArea), index);

    public void RemoveArea(Area area) => Trigger(nameof(QuestStore.OnRemoveArea), area);

    public void SetAllQuests() => Trigger(nameof(QuestStore.OnSetAllQuests));

    public void AddTrialQuests(TrialInfoResult result) => Trigger(nameof(QuestStore.OnAddTrialQuests), result);

    public void SetDifficulty(Difficulty difficulty) => Trigger(nameof(QuestStore.OnSetDifficulty), difficulty);

    public void SetCurrentQuests() => Trigger(nameof(QuestStore.OnSetCurrentQuests));

    public void SetCurrentQuest(int index) => Trigger(nameof(QuestStore.OnSetCurrentQuest), index);

    public void LoadQuestDatas() => Trigger(nameof(QuestStore.OnLoadQuestDatas));

    public void SetPreviousQuestId(int questId, bool isClear, bool isFirstClear = false) =>
        Trigger(nameof(QuestStore.OnSetPreviousQuestId), questId, isClear, isFirstClear);

    public void ResetAllNewAreaAndQuest() => Trigger(nameof(QuestStore.OnResetAllNewAreaAndQuest));

    public void SaveAndResetUnlockInfo() => Trigger(nameof(QuestStore.OnSaveAndResetUnlockInfo));

    public void UnlockFeatures() => Trigger(nameof(QuestStore.OnUnlockFeatures));

    public void SaveDisplayedNewAreas() => Trigger(nameof(QuestStore.OnSaveDisplayedNewAreas));

    public void SetQuestCategoryButton(QuestContent.QuestCategoryButtons category) =>
        Trigger(nameof(QuestStore.OnSetQuestCategoryButton), category);
}
