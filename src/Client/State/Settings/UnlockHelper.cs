using System.Globalization;
using Orvane.Model;
using Orvane.Model.Master;

namespace Orvane;

/// <summary>Which features open with which quest, and what they are called.</summary>
public static class UnlockHelper
{
    public const string BLACKSMITH_FEATURE_NAME = "Smith_EquipmentGrow";
    public const string DOJO_EXPEDITION_FEATURE_NAME = "Dojo_Expedition";
    public const string DOJO_LESSON_FEATURE_NAME = "Dojo_Lesson";
    public const string DOJO_SKILL_AWAKENING_FEATURE_NAME = "Dojo_SkillAwake";
    public const string DAILY_SHOP_FEATURE_NAME = "Shop_Daily";
    public const string WEEKLY_SHOP_FEATURE_NAME = "Shop_Weekly";
    public const string DAILY_QUEST_PREFIX = "Quest_Daily_";
    public const string CHALLENGE_QUEST_PREFIX = "Quest_Challenge_";

    public enum FeatureToUnlock
    {
        BLACKSMITH = 0,
        DOJO_EXPEDITION = 1,
        DOJO_LESSON = 2,
        DOJO_SKILL_AWAKENING = 3,
        DAILY_SHOP = 4,
        WEEKLY_SHOP = 5,
    }

    public enum QuestToUnlock
    {
        DAILY = 0,
        CHALLENGE = 1,
    }

    public static string? GetMasterName(FeatureToUnlock feature) =>
        feature switch
        {
            FeatureToUnlock.BLACKSMITH => BLACKSMITH_FEATURE_NAME,
            FeatureToUnlock.DOJO_EXPEDITION => DOJO_EXPEDITION_FEATURE_NAME,
            FeatureToUnlock.DOJO_LESSON => DOJO_LESSON_FEATURE_NAME,
            FeatureToUnlock.DOJO_SKILL_AWAKENING => DOJO_SKILL_AWAKENING_FEATURE_NAME,
            FeatureToUnlock.DAILY_SHOP => DAILY_SHOP_FEATURE_NAME,
            FeatureToUnlock.WEEKLY_SHOP => WEEKLY_SHOP_FEATURE_NAME,
            _ => null,
        };

    /// <summary>None for areas that open by themselves.</summary>
    public static string? GetMasterName(int questAreaId) =>
        AreaContainer.Get(questAreaId)?.quest_category switch
        {
            QuestCategory.Daily => DAILY_QUEST_PREFIX + questAreaId,
            QuestCategory.BattleFes or QuestCategory.Trial or QuestCategory.Explore => CHALLENGE_QUEST_PREFIX + questAreaId,
            _ => null,
        };

    public static Unlock? GetUnlockForFeature(string? featureToUnlock) =>
        featureToUnlock == null ? null : UnlockContainer.Array.FirstOrDefault(row => row.feature_to_unlock == featureToUnlock);

    public static Unlock? GetUnlockForQuest(int questAreaId) => GetUnlockForFeature(GetMasterName(questAreaId));

    /// <summary>The quest that opens the feature; none when nothing keeps it locked.</summary>
    public static IQuest? GetTriggerQuest(string? featureToUnlock) => FindTrigger(GetUnlockForFeature(featureToUnlock));

    public static string GetTriggerQuestName(string? featureToUnlock) => FindTrigger(GetUnlockForFeature(featureToUnlock))?.name ?? "";

    public static string GetTriggerQuestName(int questAreaId) => FindTrigger(GetUnlockForQuest(questAreaId))?.name ?? "";

    static MainQuest? FindTrigger(Unlock? unlock) => unlock == null ? null : MainQuestContainer.Get(unlock.trigger_quest_id);

    /// <summary>Where the player finds what has opened: a hall, or a tab of the map.</summary>
    public static string GetPlaceName(Unlock unlock) =>
        unlock.feature_to_unlock switch
        {
            BLACKSMITH_FEATURE_NAME => "鍛冶屋",
            DOJO_EXPEDITION_FEATURE_NAME or DOJO_LESSON_FEATURE_NAME or DOJO_SKILL_AWAKENING_FEATURE_NAME => "道場",
            DAILY_SHOP_FEATURE_NAME or WEEKLY_SHOP_FEATURE_NAME => "ショップ",
            var area when AreaContainer.Get(GetQuestId(area)) is { } row => GetPlaceName(row),
            _ => "ホーム",
        };

    public static string GetPlaceName(Area area) => QuestContent.NameOf(QuestUtil.GetCategoryButton(area.quest_category));

    public static string GetContentsName(Unlock unlock) =>
        IsQuestArea(unlock.feature_to_unlock)
            ? AreaContainer.Get(GetQuestId(unlock.feature_to_unlock)) switch
            {
                null => "",
                { quest_category: QuestCategory.Daily, open_days_of_week.Count: > 0 } => "曜日クエスト",
                var area => area.name,
            }
            : unlock.feature_to_unlock switch
            {
                BLACKSMITH_FEATURE_NAME => "鍛冶屋",
                DOJO_EXPEDITION_FEATURE_NAME => "遠征",
                DOJO_LESSON_FEATURE_NAME => "訓練",
                DOJO_SKILL_AWAKENING_FEATURE_NAME => "技・術覚醒",
                DAILY_SHOP_FEATURE_NAME => "デイリーショップ",
                WEEKLY_SHOP_FEATURE_NAME => "ウィークリーショップ",
                _ => "",
            };

    /// <summary>The area at the end of its key; 0 when there is none.</summary>
    public static int GetQuestId(string? questToUnlock) =>
        int.TryParse(questToUnlock?.Split('_')[^1], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out int id) ? id : 0;

    internal static bool IsQuestArea(string? featureToUnlock) => featureToUnlock?.StartsWith("Quest", StringComparison.Ordinal) == true;
}
