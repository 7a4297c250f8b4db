using Orvane.Model;
using Orvane.Model.Master;
using Tab = Orvane.QuestContent.QuestCategoryButtons;

namespace Orvane.Flux;

// After a quest: the restored selection, and what a first clear has opened.
public sealed partial class QuestStore
{
    bool isClear,
        isFirstClear;

    /// <summary>The quest played last; 0 when the map was opened without one.</summary>
    public int PreviousQuestId { get; private set; }

    public (Tab Tab, int AreaId)? PreviousAreaIndex { get; private set; }
    public (int AreaId, int QuestId)? PreviousQuestIndex { get; private set; }
    public Difficulty PreviousDifficulty { get; private set; } = Difficulty.Normal;

    public List<Area> NewAreas { get; private set; } = [];
    public Dictionary<int, List<Difficulty>> NewOtherAreaDifficulties { get; private set; } = [];
    public List<Difficulty> NewCurrentAreaDifficulties { get; private set; } = [];
    public List<IQuest> NewQuests { get; private set; } = [];

    /// <summary>The one-time boss area that was just cleared.</summary>
    public Area? VanishArea { get; private set; }

    /// <summary>Whether the map opens with the list of quests: not when another area has something new, nor when this one has closed.</summary>
    public bool IsShowQuest() =>
        PreviousQuestId != 0
        && CurrentArea is { } area
        && area == GetPrevArea()
        && !area.IsClosed()
        && NewOtherAreaDifficulties.Count == 0
        && (NewCurrentAreaDifficulties.Count > 0 || NewAreas.Count == 0 && VanishArea == null);

    /// <summary>Whether an area has a quest that was never cleared.</summary>
    public bool IsNewArea(Area area)
    {
        QuestCategory? category = SelectQuestCategoryButton switch
        {
            Tab.MAIN => QuestCategory.Main,
            Tab.EVENT => QuestCategory.Event,
            Tab.DAILY => QuestCategory.Daily,
            Tab.CHALLENGE when area.quest_category is QuestCategory.Explore or QuestCategory.BattleFes => area.quest_category,
            _ => null,
        };
        if (category == null)
            return false;
        var (rows, progress) = OfCategory(category.Value);
        var ids = rows.Where(quest => quest.area_id == area.id).Select(quest => quest.id).ToHashSet();
        return progress.Any(info => info.GetClearCount() < 1 && ids.Contains(info.GetQuestId()));
    }

    /// <summary>Whether an area is open and nothing in it was ever cleared. The town's quest button marks events by the same rule.</summary>
    public bool IsUntried(Area area)
    {
        var quests = AllQuests.FindAll(quest => quest.AreaId == area.id);
        return area is { IsLock: false, IsOpen: true }
            && quests.Count > 0
            && !quests.Exists(quest => quest.IsClear || GetClearRound(quest.Id) > 0);
    }

    /// <summary>Whether a chapter has such an area.</summary>
    public bool IsUntried(Chapter chapter) => AreasOf(QuestCategory.Main).Any(area => area.chapter_id == chapter.id && IsUntried(area));

    public void OnResetAllNewAreaAndQuest()
    {
        (NewAreas, NewOtherAreaDifficulties, NewCurrentAreaDifficulties, NewQuests, VanishArea) = ([], [], [], [], null);
        if (PreviousQuestId != 0)
            SetPreviousIndex();
    }

    public void OnLoadQuestDatas()
    {
        SetNewAndNextQuest();
        var area = CurrentQuest == null ? null : AllAreas.Find(area => area.id == CurrentQuest.AreaId);
        if (CurrentQuest != null)
            SelectDifficulty = CurrentQuest.QuestType == QuestType.Story ? Difficulty.Normal : CurrentQuest.Difficulty;
        if (area == null)
        {
            area = GetTopArea();
            if (CurrentQuest == null)
                PreviousQuestId = 0;
            CurrentQuest = null;
        }
        CurrentArea = area;
        CurrentChapter = ChapterContainer.Get(area.chapter_id) ?? Chapters[^1];
        CurrentChapterIndex = Math.Max(0, Chapters.IndexOf(CurrentChapter));
        SelectQuestCategoryButton = QuestUtil.GetCategoryButton(area.quest_category);
        CurrentQuests = GetDifficultyQuests(SelectDifficulty, area.id);
        SetPreviousIndex();
    }

    /// <summary>The newest area beside the quest played last; of the main story when none is left there.</summary>
    Area GetTopArea()
    {
        var tab = QuestUtil.GetQuest(PreviousQuestId) is { } played ? QuestUtil.GetCategoryButton(played.QuestCategory) : Tab.MAIN;
        return GetCategoryAreas(tab).MaxBy(area => area.id) ?? GetCategoryAreas(Tab.MAIN).MaxBy(area => area.id)!;
    }

    void SetPreviousIndex()
    {
        int area = CurrentArea?.id ?? 0;
        PreviousAreaIndex = (SelectQuestCategoryButton, area);
        PreviousQuestIndex = (area, CurrentQuest?.Id ?? 0);
        PreviousDifficulty = CurrentQuest?.Difficulty ?? Difficulty.Normal;
    }

    void SetNewAndNextQuest()
    {
        CurrentQuest = AllQuests.Find(quest => quest.Id == PreviousQuestId);
        if (!isClear || CurrentQuest is not { } played || played.TotalClearCount != 1 && !isFirstClear)
            return;
        (NewAreas, NewOtherAreaDifficulties, NewQuests) = ([], [], []);
        bool isStillOpen = AllAreas.Find(area => area.id == played.AreaId)?.IsClosed() == false;
        foreach (var next in GetNextQuests(played.Id))
            if (next.AreaId != played.AreaId)
                AddOtherArea(next);
            else if (next.TotalClearCount > 0 || !isStillOpen)
                continue;
            else if (next.Difficulty != played.Difficulty)
                AddOnce(NewCurrentAreaDifficulties, next.Difficulty);
            else
                AddOnce(NewQuests, next);
        if (NewAreas.Count == 0 && NewCurrentAreaDifficulties.Count == 0 && NewQuests.Count > 0)
            CurrentQuest = NewQuests[0];
    }

    /// <summary>
    /// Areas that the server doesn't list now are left out, and so are those with an announcement of their own: new events, and what
    /// is unlocked by name, which may still be locked.
    /// </summary>
    void AddOtherArea(IQuest next)
    {
        if (AllAreas.Find(listed => listed.id == next.AreaId) is not { } area)
            return;
        if (next.TotalClearCount != 0 || next.Difficulty != Difficulty.Normal)
        {
            if (!NewOtherAreaDifficulties.TryGetValue(next.AreaId, out var difficulties))
                NewOtherAreaDifficulties[next.AreaId] = difficulties = [];
            AddOnce(difficulties, next.Difficulty);
        }
        else if (!NewDisplayAreas.Contains(area) && UnlockHelper.GetUnlockForQuest(area.id) == null)
            AddOnce(NewAreas, area);
    }

    /// <summary>
    /// Areas that opened with the same quests as what is being unlocked. The clear itself knows them too, unless the game was closed
    /// before the window that tells of both.
    /// </summary>
    public IEnumerable<Area> GetAreasOpenedWithUnlocks() =>
        UnlockContents
            .Select(unlock => unlock.trigger_quest_id)
            .Distinct()
            .SelectMany(opener => GetNextQuests(opener).Where(next => next.AreaId != QuestUtil.GetAreaId(opener)))
            .Where(next => next is { TotalClearCount: 0, Difficulty: Difficulty.Normal })
            .Select(next => AllAreas.Find(area => area.id == next.AreaId))
            .OfType<Area>()
            .Where(area => UnlockHelper.GetUnlockForQuest(area.id) == null)
            .Distinct();

    static void AddOnce<T>(List<T> list, T item)
    {
        if (!list.Contains(item))
            list.Add(item);
    }

    /// <summary>The quests whose predecessors are now all cleared.</summary>
    IEnumerable<IQuest> GetNextQuests(int questId) =>
        QuestUtil
            .GetRequirementQuests(questId)
            .Where(next => next.PrevQuestIds.All(id => AllQuests.Exists(quest => quest.Id == id && quest.IsClear)));
}
