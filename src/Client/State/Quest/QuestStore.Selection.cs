using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;
using Tab = Orvane.QuestContent.QuestCategoryButtons;

namespace Orvane.Flux;

// What comes from the server, and what the player selects.
public sealed partial class QuestStore
{
    public void OnEnableBackKey(bool enable) => EnableBackKey = enable;

    public void OnLoadQuestInfoResult(QuestInfoResult value)
    {
        QuestInfoResult = value;
        QuestInfoResultLoaded.OnNext(Unit.Default);
    }

    public void OnLoadTrailQuestInfoResult(TrialInfoResult value)
    {
        foreach (var quest in value.TrialQuests)
            if (!TrialQuestInfo.Exists(known => known.QuestId == quest.QuestId))
                TrialQuestInfo.Add(quest);
        TrialQuestInfoResultLoaded.OnNext(value);
    }

    public void OnGetPartyList(Parties partyList)
    {
        PartyList = [.. partyList.Parties.Select(party => new Model.Party(party, playerDataStore))];
        PartyListLoadSubject.OnNext(Unit.Default);
    }

    public void OnGetStyoryQuestClearResult(QuestResult value)
    {
        QuestResult = value;
        QuestResultLoaded.OnNext(value);
    }

    public void OnUnlockDailyArea(DailyAreaInfo dailyAreaInfo)
    {
        int at = QuestInfoResult.DailyAreas.FindIndex(area => area.AreaId == dailyAreaInfo.AreaId);
        if (at >= 0)
            QuestInfoResult.DailyAreas[at] = dailyAreaInfo;
        DailyAreaUnlockSubject.OnNext(dailyAreaInfo.AreaId);
    }

    public void OnOverflowClearCount(DailyAreaInfo dailyAreaInfo)
    {
        if (GetDailyAreaInfo(dailyAreaInfo.AreaId) is { } known)
            known.OverflowCount = dailyAreaInfo.OverflowCount;
        ClaerCountOverflowSubject.OnNext(Unit.Default);
    }

    public void OnGetTotalEventPoint(MissionList missionList, int missionTabId)
    {
        var tab = missionList.EventMissionTabs.Find(tab => tab.EventMissionTabId == missionTabId);
        var mission = tab?.Missions.Find(mission => EventMissionContainer.Get(mission.MissionId)?.condition_type == "event_point");
        MissionSubject.OnNext(mission?.Count ?? 0);
    }

    public void OnSetAllQuests()
    {
        // The rows outlive a change of account.
        foreach (var quest in QuestUtil.AllQuests)
            quest.TotalClearCount = quest.DailyClearCount = 0;
        AllQuests = [];
        foreach (var info in QuestInfoResult.MainQuests)
            AddQuest(MainQuestContainer.Get(info.QuestId), info.ClearCount);
        foreach (var info in QuestInfoResult.EventQuests)
            AddQuest(EventQuestContainer.Get(info.QuestId), info.ClearCount, info.DailyClearCount);
        foreach (var info in QuestInfoResult.DailyQuests)
            AddQuest(DailyQuestContainer.Get(info.QuestId), info.ClearCount);
        foreach (var info in QuestInfoResult.BattleFesQuests)
            AddQuest(BattleFesQuestContainer.Get(info.QuestId), info.ClearCount);
        foreach (var info in QuestInfoResult.ExploreQuests)
            AddQuest(ExploreQuestContainer.Get(info.QuestId), info.ClearCount, info.DailyClearCount);
    }

    void AddQuest(IQuest? quest, int clears, int clearsToday = 0)
    {
        if (quest == null)
            return;
        (quest.TotalClearCount, quest.DailyClearCount) = (clears, clearsToday);
        AllQuests.Add(quest);
    }

    public void OnAddTrialQuests(TrialInfoResult result)
    {
        // The month may have changed since the trials were last looked at in this visit.
        if (result.TrialReset)
            AllQuests.RemoveAll(quest => quest.QuestCategory == QuestCategory.Trial);
        foreach (var info in result.TrialQuests)
            if (TrialQuestContainer.Get(info.QuestId) is { } quest && !AllQuests.Contains(quest))
                AddQuest(quest, info.ClearCount);
        TrialStyleRewards =
        [
            .. result.StyleRewards.Select(style => new StyleReward
            {
                StyleId = style.StyleId,
                NewStyle = style.NewStyle,
                AdditionalStylePieceQuantity = style.AdditionalStylePieceQuantity,
            }),
        ];
        TrialRewards = result.Rewards;
        TrialResetFlag = result.TrialReset;
    }

    /// <summary>A visit begins on the chapter in which the story goes on; once all is cleared, on the one that was chosen last.</summary>
    public void OnSetCurrentChapters()
    {
        bool isFirst = Chapters.Count == 0;
        Chapters =
        [
            .. QuestInfoResult
                .MainAreaIds.Select(AreaContainer.Get)
                .OfType<Area>()
                .Select(area => ChapterContainer.Get(area.chapter_id))
                .OfType<Chapter>()
                .Distinct()
                .OrderBy(chapter => chapter.id),
        ];
        var next = AreasOf(QuestCategory.Main).Where(area => area is { IsOpen: true, IsClear: false }).MaxBy(area => area.id);
        if (Chapters.FindIndex(chapter => chapter.id == next?.chapter_id) is >= 0 and int index)
            CurrentChapterIndex = index;
        else if (isFirst)
            CurrentChapterIndex = Chapters.Count - 1;
    }

    public void OnSetCurrentChapter(int index)
    {
        CurrentChapterIndex = index;
        CurrentChapter = Chapters[index];
        if (GetCategoryAreas(SelectQuestCategoryButton).Count == 0)
            SelectQuestCategoryButton = Tab.MAIN;
        OnSetCurrentAreas();
        OnSetCurrentArea(0);
    }

    public void OnSetCurrentAreas() =>
        CurrentAreas = [
            .. GetCategoryAreas(SelectQuestCategoryButton).OrderByDescending(area => area.IsOpen).ThenByDescending(area => area.sort_order),
        ];

    public void OnSetCurrentArea(int index)
    {
        CurrentAreaIndex = index;
        CurrentArea = CurrentAreas[index];
    }

    public void OnRemoveArea(Area area)
    {
        CurrentAreas.Remove(area);
        AllAreas.Remove(area);
    }

    public void OnSetQuestCategoryButton(Tab category) => SelectQuestCategoryButton = category;

    public void OnSetDifficulty(Difficulty difficulty) => SelectDifficulty = difficulty;

    public void OnSetCurrentQuests() => CurrentQuests = GetDifficultyQuests(SelectDifficulty, 0);

    public void OnSetCurrentQuest(int index)
    {
        CurrentQuestIndex = index;
        CurrentQuest = CurrentQuests[index];
    }

    public void OnSetPreviousQuestId(int questId, bool isClear, bool isFirstClear) =>
        (PreviousQuestId, this.isClear, this.isFirstClear) = (questId, isClear, isFirstClear);
}
