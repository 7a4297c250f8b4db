using System.Numerics;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Tab = Orvane.QuestContent.QuestCategoryButtons;

namespace Orvane;

/// <summary>Rules over the tables of all six kinds of quest, which are searched in this order.</summary>
public static class QuestUtil
{
    static IReadOnlyList<IQuest>[] Tables =>
        [
            MainQuestContainer.Array,
            EventQuestContainer.Array,
            DailyQuestContainer.Array,
            BattleFesQuestContainer.Array,
            TrialQuestContainer.Array,
            ExploreQuestContainer.Array,
        ];

    public static IEnumerable<IQuest> AllQuests => Tables.SelectMany(table => table);

    public static IQuest? GetQuest(int questId) =>
        MainQuestContainer.Get(questId)
        ?? EventQuestContainer.Get(questId)
        ?? DailyQuestContainer.Get(questId)
        ?? BattleFesQuestContainer.Get(questId)
        ?? TrialQuestContainer.Get(questId)
        ?? (IQuest?)ExploreQuestContainer.Get(questId);

    public static int GetAreaId(int questId) => GetQuest(questId)?.AreaId ?? 0;

    public static Area? GetArea(int questId) => AreaContainer.Get(GetAreaId(questId));

    /// <summary>Those in force now. The first campaign that names the area decides, even when it is over.</summary>
    public static List<int> CampaignEffectsOf(int areaId) =>
        CampaignContainer.Array.FirstOrDefault(campaign => campaign.area_ids.Contains(areaId)) is { } campaign
        && TimeManager.InTime(campaign.start_at, campaign.end_at)
            ? campaign.campaign_effect_ids
            : [];

    /// <summary>The stamina that the server takes for it now: what is shown, asked for and paid is this one number.</summary>
    public static int StaminaNow(this IQuest quest) =>
        QuestFormula.Stamina(quest, CampaignEffectsOf(quest.AreaId), CampaignEffectContainer.Array);

    /// <summary>The quests that have this one as a prerequisite.</summary>
    public static List<IQuest> GetRequirementQuests(int questId) => [.. AllQuests.Where(quest => quest.PrevQuestIds.Contains(questId))];

    /// <summary>The highest difficulty that an area offers.</summary>
    public static Difficulty GetAreaDifficulty(int areaId) =>
        Tables
            .Select(table => table.Where(quest => quest.AreaId == areaId).ToArray())
            .FirstOrDefault(quests => quests.Length > 0)
            ?.Max(quest => quest.Difficulty)
        ?? Difficulty.Normal;

    /// <summary>An area without a window is always open.</summary>
    public static bool IsOpenArea(Area area) =>
        area is { OpenedAt: null } or { ClosedAt: null }
        || AreaRules.IsInWindow(area.OpenedAt.Value, area.ClosedAt.Value, TimeManager.ClientTimeStamp32);

    /// <summary>Every day counts when none is named.</summary>
    public static bool IsDaysOfWeekOpen(List<int> daysOfWeek, DateTime nowTime) =>
        AreaRules.IsItsDay(daysOfWeek, TimeUtil.GetDayOfWeek(nowTime));

    /// <summary>The time until an area closes; nothing when it is past or has no window.</summary>
    public static TimeSpan GetDiffTime(int? openedAt, int? closedAt)
    {
        if (openedAt == null || closedAt == null)
            return TimeSpan.Zero;
        var left = TimeUtil.FromUnixTime(closedAt.Value) - TimeManager.Now;
        return left > TimeSpan.Zero ? left : TimeSpan.Zero;
    }

    public static string GetDiffTimeString(TimeSpan time, bool displaySeconds) =>
        time.Days >= 1 ? $"{time.Days}日" : time.ToString(displaySeconds ? @"hh\:mm\:ss" : @"hh\:mm");

    /// <summary>In percent; 0 once the first clears of the day are used up.</summary>
    public static int GetDailyBonusRate(IQuest quest, int rewardId) =>
        quest is QuestModel row ? QuestFormula.DailyBonus(row.point_bonuses, rewardId, row.DailyClearCount) : 0;

    public static int GetCampaignBonusRate(int rewardId, List<int> campaignEffectIds) =>
        QuestFormula.CampaignBonus(rewardId, campaignEffectIds, CampaignEffectContainer.Array);

    public static bool IsItemShortage(int itemQuantity, ItemRef? itemRef) => itemRef == null || itemRef.Quantity < itemQuantity;

    public static List<Model.Api.Reward> GetQuestFirstRewards(int questId) =>
        GetQuest(questId) is { } quest
            ?
            [
                .. quest.FirstRewardIds.Select(
                    (id, i) => new Model.Api.Reward(quest.FirstRewardTypes[i], id, quest.FirstRewardQuantities[i])
                ),
            ]
            : [];

    /// <summary>The position of a symbol on the map.</summary>
    public static Vector2 GetSymbolPosition(int id) => SymbolContainer.Get(id) is { } symbol ? new(symbol.x, symbol.y) : default;

    /// <summary>The event abilities that a style has in an area.</summary>
    public static List<Model.Master.EventAbility> GetStyleEventAbilities(int areaId, int styleId) =>
        [
            .. StyleEventAbilityContainer
                .Array.Where(row => row.area_ids.Contains(areaId) && row.style_ids.Contains(styleId))
                .SelectMany(row => row.event_ability_ids)
                .Distinct()
                .Order()
                .Select(EventAbilityContainer.Get)
                .OfType<Model.Master.EventAbility>(),
        ];

    /// <summary>Whether the server refuses the quest after its first clear: some event quests, and trials within a season.</summary>
    public static bool IsOnceOnlyQuest(int id) => GetQuest(id)?.ClearLimit == 1;

    public static Tab GetCategoryButton(QuestCategory questCategory) =>
        questCategory switch
        {
            QuestCategory.Main => Tab.MAIN,
            QuestCategory.Event => Tab.EVENT,
            QuestCategory.Daily => Tab.DAILY,
            _ => Tab.CHALLENGE,
        };
}
