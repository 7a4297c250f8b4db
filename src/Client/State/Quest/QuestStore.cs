using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using R3;
using Tab = Orvane.QuestContent.QuestCategoryButtons;

namespace Orvane.Flux;

/// <summary>The quest map: its areas and quests, and the current selection.</summary>
public sealed partial class QuestStore : StoreBase
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    public QuestStore(Dispatcher dispatcher)
        : base(dispatcher) => Listen();

    /// <summary>Makes this the instance that receives the announcements, in place of any other quest store.</summary>
    public void Listen() => ListenTo<QuestAction>();

    public QuestInfoResult QuestInfoResult { get; private set; } =
        new()
        {
            ActivePartyStyleIds = [],
            MainQuests = [],
            EventQuests = [],
            DailyQuests = [],
            BattleFesQuests = [],
            ExploreQuests = [],
            MainAreaIds = [],
            EventAreaIds = [],
            ChallengeAreaIds = [],
            DailyAreas = [],
        };

    /// <summary>Every trial that was looked at, with the clears that it had then.</summary>
    public List<Model.Api.QuestInfo> TrialQuestInfo { get; } = [];

    public List<Model.Party>? PartyList { get; private set; }
    public QuestResult? QuestResult { get; private set; }

    public bool EnableBackKey { get; private set; }
    public int CurrentChapterIndex { get; private set; }
    public int CurrentAreaIndex { get; private set; }
    public int CurrentQuestIndex { get; private set; }
    public Tab SelectQuestCategoryButton { get; private set; }
    public Difficulty SelectDifficulty { get; private set; } = Difficulty.Normal;

    public List<Chapter> Chapters { get; private set; } = [];
    public Chapter? CurrentChapter { get; private set; }

    /// <summary>Every area of the map, the newest first.</summary>
    public List<Area> AllAreas { get; private set; } = [];

    public List<Area> CurrentAreas { get; private set; } = [];
    public Area? CurrentArea { get; private set; }
    public List<IQuest> AllQuests { get; private set; } = [];
    public List<IQuest> CurrentQuests { get; private set; } = [];
    public IQuest? CurrentQuest { get; private set; }

    public bool TrialResetFlag { get; private set; }
    public List<Model.Api.Reward>? TrialRewards { get; private set; }
    public List<StyleReward>? TrialStyleRewards { get; private set; }

    public OrderedSubject<Unit> QuestInfoResultLoaded { get; } = new();
    public OrderedSubject<TrialInfoResult> TrialQuestInfoResultLoaded { get; } = new();
    public OrderedSubject<Unit> PartyListLoadSubject { get; } = new();
    public OrderedSubject<QuestResult> QuestResultLoaded { get; } = new();
    public OrderedSubject<int> DailyAreaUnlockSubject { get; } = new();
    public OrderedSubject<Unit> ClaerCountOverflowSubject { get; } = new();

    /// <summary>The points gathered for a tab of event missions.</summary>
    public OrderedSubject<int> MissionSubject { get; } = new();

    /// <summary>The areas of a tab; of the main story those of the current chapter.</summary>
    public List<Area> GetCategoryAreas(Tab category) =>
        AllAreas.FindAll(area =>
            QuestUtil.GetCategoryButton(area.quest_category) == category && (category != Tab.MAIN || area.chapter_id == CurrentChapter?.id)
        );

    /// <param name="areaId">0 for the current area.</param>
    public List<IQuest> GetDifficultyQuests(Difficulty difficulty, int areaId)
    {
        if ((areaId != 0 ? AreaContainer.Get(areaId) : CurrentArea) is not { } area)
            return [];
        var quests = AllQuests.Where(quest => quest.AreaId == area.id).OrderByDescending(quest => quest.Id).ToList();
        var battles = quests.FindAll(quest =>
            quest.QuestType == QuestType.Battle && quest.QuestCategory == area.quest_category && quest.Difficulty == difficulty
        );
        if (battles.Count > 0 && area.IsBossBattle)
            return [battles[0]];
        return difficulty == Difficulty.Normal
            ? quests.FindAll(quest => quest.QuestType == QuestType.Story || battles.Contains(quest))
            : battles;
    }

    /// <summary>What the player has yet to clear before the current area opens in this difficulty.</summary>
    public List<IQuest> GetMissingOpeners(Difficulty difficulty)
    {
        var first = QuestUtil
            .AllQuests.Where(quest => quest.AreaId == CurrentArea?.id && quest.Difficulty == difficulty)
            .MinBy(quest => quest.Id);
        return first == null ? [] : [.. first.PrevQuestIds.Select(QuestUtil.GetQuest).OfType<IQuest>().Where(quest => !quest.IsClear)];
    }

    /// <summary>The next quest of the story that opens something behind a tab.</summary>
    public List<IQuest> GetMissingOpeners(QuestContent.QuestCategoryButtons tab) =>
        [
            .. QuestUtil
                .AllQuests.Where(quest => QuestUtil.GetCategoryButton(quest.QuestCategory) == tab)
                .SelectMany(quest => quest.PrevQuestIds)
                .Select(MainQuestContainer.Get)
                .OfType<MainQuest>()
                .Where(quest => !quest.IsClear)
                .OrderBy(quest => quest.sort_order)
                .Take(1),
        ];

    public List<Symbol> GetAllSymbols() => [.. AllAreas.Select(area => SymbolContainer.Get(area.SymbolId)).OfType<Symbol>().Distinct()];

    public int GetAreaSymbolId() => CurrentAreas[CurrentAreaIndex].SymbolId;

    /// <summary>The sprite sheet of a member of the active party.</summary>
    public int GetCharacterDotId(int index) => StyleContainer.Get(QuestInfoResult.ActivePartyStyleIds[index])!.DotId;

    public DailyAreaInfo? GetDailyAreaInfo(int id) => QuestInfoResult.DailyAreas.Find(area => area.AreaId == id);

    /// <summary>How many rounds of a festival the player has won this week; its quest counts as cleared only after all of them.</summary>
    public int GetClearRound(int questId) => QuestInfoResult.BattleFesQuests.Find(info => info.QuestId == questId)?.ClearRound ?? 0;

    /// <summary>The area of the quest played last.</summary>
    public Area? GetPrevArea() => QuestUtil.GetArea(PreviousQuestId);

    public int GetCurrentQuestIndex() => CurrentQuest == null ? 0 : Math.Max(0, CurrentQuests.IndexOf(CurrentQuest));

    public int GetCurrentAreaIndex() => CurrentArea == null ? -1 : CurrentAreas.IndexOf(CurrentArea);

    public int GetAreaIndex(int areaId) => Math.Max(0, CurrentAreas.FindIndex(area => area.id == areaId));

    public int GetQuestIndex(int questId) => CurrentQuests.FindIndex(quest => quest.Id == questId);

    // The position of a list before the last quest, or else its current one.

    public int GetPreviousAreaIndex() =>
        PreviousAreaIndex is { } previous && previous.Tab == SelectQuestCategoryButton ? GetAreaIndex(previous.AreaId) : CurrentAreaIndex;

    public int GetPreviousQuestIndex() =>
        PreviousQuestIndex is { } previous && previous.AreaId == CurrentArea?.id
            ? Math.Max(0, GetQuestIndex(previous.QuestId))
            : CurrentQuestIndex;

    public List<int> GetCurrentMainQuestEnemyIllustIds() =>
        [.. AllQuests.Where(quest => quest.IllustCategory == IllustCategory.Enemy).Select(quest => quest.IllustId)];

    /// <summary>One cleared predecessor is enough here.</summary>
    public bool IsPrevQuestClear(MainQuest quest) =>
        quest.prev_quest_ids.Count == 0
        || QuestInfoResult.MainQuests.Exists(info => info.ClearCount > 0 && quest.prev_quest_ids.Contains(info.QuestId));

    /// <summary>The quests of a kind and the player's progress in them. Trials are not part of the quest information.</summary>
    (IReadOnlyList<QuestModel> Rows, IReadOnlyList<IQuestInfo> Progress) OfCategory(QuestCategory category) =>
        category switch
        {
            QuestCategory.Main => (MainQuestContainer.Array, QuestInfoResult.MainQuests),
            QuestCategory.Event => (EventQuestContainer.Array, QuestInfoResult.EventQuests),
            QuestCategory.Daily => (DailyQuestContainer.Array, QuestInfoResult.DailyQuests),
            QuestCategory.BattleFes => (BattleFesQuestContainer.Array, QuestInfoResult.BattleFesQuests),
            QuestCategory.Explore => (ExploreQuestContainer.Array, QuestInfoResult.ExploreQuests),
            _ => ([], []),
        };
}
