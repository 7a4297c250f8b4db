using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.Title;

namespace Orvane.Flux;

using Quest = Orvane.Network.Quest;

/// <summary>What the quest map asks of the server, and what the player chooses on it.</summary>
public sealed class QuestAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    [Inject]
    TutorialManager tutorialManager = null!;

    public ApiTaskListener GetQuestInfo() => Send<QuestInfoResult>(new Quest.InfoRequest(), SetQuestInfoResult);

    /// <summary>Takes over what another screen has asked for.</summary>
    public void SetQuestInfoResult(QuestInfoResult questInfoResult) => Trigger("LoadQuestInfoResult", questInfoResult);

    public ApiTaskListener GetTrialQuestInfo(int areaId) =>
        Fetch<TrialInfoResult>("LoadTrailQuestInfoResult", With(new Quest.Trial.InfoRequest(), "area_id", areaId));

    public ApiTaskListener GetPartyList() => Fetch<Parties>("GetPartyList", new Network.Party.SummaryRequest());

    /// <summary>A story has been seen to its end.</summary>
    public ApiTaskListener GetStyoryQuestClearResult(int id) =>
        Send<QuestResult>(With(new Quest.Story.ClearRequest(), "quest_id", id), result =>
        {
            Trigger("GetStyoryQuestClearResult", result);
            if (TutorialManager.IsTutorial(TutorialConstant.Sequence.QUEST_1))
                tutorialManager.NextSequence();
        });

    /// <summary>Pays a key for an area.</summary>
    public ApiTaskListener UnlockDailyArea(int id) =>
        Fetch<DailyAreaInfo>("UnlockDailyArea", With(new Quest.Daily.UnlockRequest(), "area_id", id));

    /// <summary>Pays for one more clear today.</summary>
    public ApiTaskListener OverflowClearCount(int id) =>
        Fetch<DailyAreaInfo>("OverflowClearCount", With(new Quest.Daily.ClearLimit.OverflowRequest(), "area_id", id));

    public ApiTaskListener GetTotalEventPoint(int missionTabId) =>
        Send<MissionList>(new Network.Mission.ListRequest(), missions => Trigger("GetTotalEventPoint", missions, missionTabId));

    // The store does the rest.

    public void EnableBackKey(bool enable) => Trigger("EnableBackKey", enable);

    public void SetCurrentChapters() => Trigger("SetCurrentChapters");

    public void SetCurrentChapter(int index) => Trigger("SetCurrentChapter", index);

    public void SetAllAreas() => Trigger("SetAllAreas");

    public void SetCurrentAreas() => Trigger("SetCurrentAreas");

    public void SetCurrentArea(int index) => Trigger("SetCurrentArea", index);

    public void RemoveArea(Area area) => Trigger("RemoveArea", area);

    public void SetAllQuests() => Trigger("SetAllQuests");

    public void AddTrialQuests(TrialInfoResult result) => Trigger("AddTrialQuests", result);

    public void SetDifficulty(Difficulty difficulty) => Trigger("SetDifficulty", difficulty);

    public void SetCurrentQuests() => Trigger("SetCurrentQuests");

    public void SetCurrentQuest(int index) => Trigger("SetCurrentQuest", index);

    public void LoadQuestDatas() => Trigger("LoadQuestDatas");

    public void SetPreviousQuestId(int questId, bool isClear) => Trigger("SetPreviousQuestId", questId, isClear);

    public void ResetAllNewAreaAndQuest() => Trigger("ResetAllNewAreaAndQuest");

    public void SaveAndResetUnlockInfo() => Trigger("SaveAndResetUnlockInfo");

    public void UnlockFeatures() => Trigger("UnlockFeatures");

    public void SaveDisplayedNewAreas() => Trigger("SaveDisplayedNewAreas");

    public void SetQuestCategoryButton(QuestContent.QuestCategoryButtons category) => Trigger("SetQuestCategoryButton", category);
}
