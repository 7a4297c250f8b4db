using Orvane.Model.Master;
using static Orvane.UnlockHelper;

namespace Orvane;

/// <summary>Which features the player has opened, and for which the opening was already shown.</summary>
public sealed class UnlockSetting
{
    // The order is that of the stored text.
    public bool BlacksmithStrengthenUnlocked { get; set; }
    public bool BlacksmithUnlockEffect { get; set; }
    public bool DojoExpeditionUnlocked { get; set; }
    public bool DojoExpeditionUnlockEffect { get; set; }
    public bool DojoLessonUnlocked { get; set; }
    public bool DojoLessonUnlockEffect { get; set; }
    public bool DojoSkillAwakeningUnlocked { get; set; }
    public bool DojoSkillAwakeningUnlockEffect { get; set; }
    public bool DailyShopUnlocked { get; set; }
    public bool DailyShopUnlockEffect { get; set; }
    public bool WeeklyShopUnlocked { get; set; }
    public bool WeeklyShopUnlockEffect { get; set; }
    public HashSet<int> UnlockedQuestAreas { get; set; } = [];
    public HashSet<int> UnlockedQuestAreaEffects { get; set; } = [];

    /// <summary>A first clear that has opened an area which the map hasn't shown yet; 0 without one.</summary>
    public int UntoldQuestId { get; set; }

    internal static UnlockSetting Load() => LocalJson.Read(PlayerPrefsKey.UNLOCK_SETTINGS, LocalJson.Default.UnlockSetting) ?? new();

    public void Save() => LocalJson.Write(PlayerPrefsKey.UNLOCK_SETTINGS, this, LocalJson.Default.UnlockSetting);

    /// <summary>The features that it has opened can be used at once, also when the game is closed before the map tells of them.</summary>
    public void SetUntoldQuest(int questId)
    {
        if (UntoldQuestId == questId)
            return;
        UntoldQuestId = questId;
        foreach (var opened in UnlockContainer.Array.Where(row => row.trigger_quest_id == questId))
            Unlock(opened.feature_to_unlock);
        Save();
    }

    public void Unlock(string? featureToUnlock)
    {
        if (IsQuestArea(featureToUnlock))
        {
            if (GetQuestId(featureToUnlock) is not 0 and int area)
                UnlockedQuestAreas.Add(area);
            return;
        }
        switch (featureToUnlock)
        {
            case BLACKSMITH_FEATURE_NAME:
                BlacksmithStrengthenUnlocked = true;
                break;
            case DOJO_EXPEDITION_FEATURE_NAME:
                DojoExpeditionUnlocked = true;
                break;
            case DOJO_LESSON_FEATURE_NAME:
                DojoLessonUnlocked = true;
                break;
            case DOJO_SKILL_AWAKENING_FEATURE_NAME:
                DojoSkillAwakeningUnlocked = true;
                break;
            case DAILY_SHOP_FEATURE_NAME:
                DailyShopUnlocked = true;
                break;
            case WEEKLY_SHOP_FEATURE_NAME:
                WeeklyShopUnlocked = true;
                break;
        }
    }

    /// <summary>What is no lockable feature is open.</summary>
    public bool IsUnlocked(string? featureToUnlock) =>
        featureToUnlock switch
        {
            BLACKSMITH_FEATURE_NAME => BlacksmithStrengthenUnlocked,
            DOJO_EXPEDITION_FEATURE_NAME => DojoExpeditionUnlocked,
            DOJO_LESSON_FEATURE_NAME => DojoLessonUnlocked,
            DOJO_SKILL_AWAKENING_FEATURE_NAME => DojoSkillAwakeningUnlocked,
            DAILY_SHOP_FEATURE_NAME => DailyShopUnlocked,
            WEEKLY_SHOP_FEATURE_NAME => WeeklyShopUnlocked,
            _ => !IsQuestArea(featureToUnlock) || UnlockedQuestAreas.Contains(GetQuestId(featureToUnlock)),
        };

    /// <summary>Whether the opening was shown.</summary>
    public bool IsUnlockEffect(string? featureToUnlock) =>
        featureToUnlock switch
        {
            BLACKSMITH_FEATURE_NAME => BlacksmithUnlockEffect,
            DOJO_EXPEDITION_FEATURE_NAME => DojoExpeditionUnlockEffect,
            DOJO_LESSON_FEATURE_NAME => DojoLessonUnlockEffect,
            DOJO_SKILL_AWAKENING_FEATURE_NAME => DojoSkillAwakeningUnlockEffect,
            DAILY_SHOP_FEATURE_NAME => DailyShopUnlockEffect,
            WEEKLY_SHOP_FEATURE_NAME => WeeklyShopUnlockEffect,
            _ => !IsQuestArea(featureToUnlock) || UnlockedQuestAreaEffects.Contains(GetQuestId(featureToUnlock)),
        };

    /// <summary>Notes that the opening of a hall's feature was shown.</summary>
    public void MarkUnlockEffect(string featureToUnlock)
    {
        BlacksmithUnlockEffect |= featureToUnlock == BLACKSMITH_FEATURE_NAME;
        DojoExpeditionUnlockEffect |= featureToUnlock == DOJO_EXPEDITION_FEATURE_NAME;
        DojoLessonUnlockEffect |= featureToUnlock == DOJO_LESSON_FEATURE_NAME;
        DojoSkillAwakeningUnlockEffect |= featureToUnlock == DOJO_SKILL_AWAKENING_FEATURE_NAME;
        DailyShopUnlockEffect |= featureToUnlock == DAILY_SHOP_FEATURE_NAME;
        WeeklyShopUnlockEffect |= featureToUnlock == WEEKLY_SHOP_FEATURE_NAME;
    }

    /// <summary>Everything that is open counts as shown.</summary>
    public void MigrateUnlocked()
    {
        BlacksmithUnlockEffect |= BlacksmithStrengthenUnlocked;
        DojoExpeditionUnlockEffect |= DojoExpeditionUnlocked;
        DojoLessonUnlockEffect |= DojoLessonUnlocked;
        DojoSkillAwakeningUnlockEffect |= DojoSkillAwakeningUnlocked;
        DailyShopUnlockEffect |= DailyShopUnlocked;
        WeeklyShopUnlockEffect |= WeeklyShopUnlocked;
        UnlockedQuestAreaEffects.UnionWith(UnlockedQuestAreas);
        UntoldQuestId = 0;
    }

    public void LockAll()
    {
        BlacksmithStrengthenUnlocked =
            BlacksmithUnlockEffect =
            DojoExpeditionUnlocked =
            DojoExpeditionUnlockEffect =
            DojoLessonUnlocked =
            DojoLessonUnlockEffect =
            DojoSkillAwakeningUnlocked =
            DojoSkillAwakeningUnlockEffect =
            DailyShopUnlocked =
            DailyShopUnlockEffect =
            WeeklyShopUnlocked =
            WeeklyShopUnlockEffect =
                false;
        UntoldQuestId = 0;
        UnlockedQuestAreas.Clear();
        UnlockedQuestAreaEffects.Clear();
        Save();
    }
}

/// <summary>After a change of account, what the player has opened is found out once more from the quests.</summary>
public sealed class UnlockMigration
{
    public bool ShouldMigrationUnlock { get; set; } = Preferences.Player.GetBool(PlayerPrefsKey.UNLOCK_MIGRATION);

    public void Save()
    {
        Preferences.Player.SetBool(PlayerPrefsKey.UNLOCK_MIGRATION, ShouldMigrationUnlock);
        Preferences.Player.Flush();
    }
}
