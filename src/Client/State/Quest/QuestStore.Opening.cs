using Orvane.Model;
using Orvane.Model.Master;
using DayOfWeek = Orvane.Model.Master.DayOfWeek;

namespace Orvane.Flux;

// Which areas the map shows, whether they are open and locked, and what is to be announced.
public sealed partial class QuestStore
{
    /// <summary>Areas from this id on are never shown.</summary>
    public const int DEBUG_AREA_BORDER = 999;

    /// <summary>Events and festivals that the player has not been told of.</summary>
    public List<Area> NewDisplayAreas { get; private set; } = [];

    /// <summary>Areas whose opening is to be shown.</summary>
    public List<int> UnlockEffectAreaIds { get; private set; } = [];

    /// <summary>What the player's clears have opened and the map hasn't told of.</summary>
    public List<Unlock> UnlockContents { get; private set; } = [];

    public void OnSetAllAreas()
    {
        AllAreas = [];
        var info = QuestInfoResult;
        foreach (
            int id in info
                .MainAreaIds.Concat(info.EventAreaIds)
                .Concat(info.DailyAreas.Select(area => area.AreaId))
                .Concat(info.ChallengeAreaIds)
                .Distinct()
        )
            if (id < DEBUG_AREA_BORDER && AreaContainer.Get(id) is { } area)
                AddArea(area);
        AllAreas = [.. AllAreas.OrderByDescending(area => area.id)];

        var setting = PlayerSetting.I;
        NewDisplayAreas =
        [
            .. AreasOf(QuestCategory.Event).Where(area => !setting.EventAreaSetting.DisplayedAreaIds.Contains(area.id)),
            .. AreasOf(QuestCategory.BattleFes).Where(area => !IsAnnounced(area, setting.BattleFesDisplayed)),
        ];
    }

    IEnumerable<Area> AreasOf(QuestCategory category) => AllAreas.Where(area => area.quest_category == category);

    /// <summary>A festival that closes later than the one announced is a new one.</summary>
    static bool IsAnnounced(Area area, BattleFesDisplayed displayed) =>
        displayed
            .DisplayedAreas.Where(known => known.AreaId == area.id)
            .Take(1)
            .Any(known => area.ClosedAt is not { } closes || known.ClosedAt >= closes);

    void AddArea(Area area)
    {
        SetOpening(area, TimeManager.Now);
        area.IsLock = GetLockState(area.id);
        area.IsClear = IsClearArea(area);
        area.IsBossBattle =
            area.quest_category == QuestCategory.Event
            && EventQuestContainer.Array.FirstOrDefault(quest => quest.area_id == area.id)?.clear_limit == 1;
        area.HasDifficulty = QuestUtil.GetAreaDifficulty(area.id);
        area.CampaignEffectIds = QuestUtil.CampaignEffectsOf(area.id);
        if (!area.IsClear || !area.IsBossBattle)
            AllAreas.Add(area);
        else if (QuestUtil.GetQuest(PreviousQuestId) is { ClearLimit: 1 } played && played.AreaId == area.id)
            VanishArea = area;
    }

    void SetOpening(Area area, DateTime now)
    {
        switch (area.quest_category)
        {
            case QuestCategory.Event:
                (area.OpenedAt, area.ClosedAt) = (area.start_at, area.end_at);
                area.IsOpen = QuestUtil.IsOpenArea(area);
                break;
            case QuestCategory.Daily:
                SetDailyOpening(area, now);
                break;
            case QuestCategory.BattleFes:
                (area.OpenedAt, area.ClosedAt) = (TimeUtil.GetDayOfWeekOpenTime(now), NextBeginOf(DayOfWeek.Mon, now));
                area.IsOpen = true;
                break;
            default:
                area.IsOpen = QuestUtil.IsOpenArea(area);
                break;
        }
    }

    /// <summary>An area with weekdays is open through all its days in a row; on others only while a key keeps it open.</summary>
    void SetDailyOpening(Area area, DateTime now)
    {
        var info = GetDailyAreaInfo(area.id);
        var closingDay = TimeUtil.GetDayOfWeek(now);
        (area.OpenedAt, area.ClosedAt) = (info?.OpenedAt, info?.ClosedAt);
        area.IsOpen = AreaRules.IsDailyOpen(area, area.OpenedAt, area.ClosedAt, closingDay, (int)TimeUtil.ToUnixTime(now));
        if (!area.open_days_of_week.Contains((int)closingDay))
            return;
        foreach (int day in area.open_days_of_week)
            if (day == (int)closingDay)
                closingDay = closingDay == DayOfWeek.Sun ? DayOfWeek.Mon : closingDay + 1;
        (area.OpenedAt, area.ClosedAt) = (TimeUtil.GetDayOfWeekOpenTime(now), NextBeginOf(closingDay, now));
    }

    /// <summary>When the next game day of this weekday begins. Today's beginning may be over already.</summary>
    static int NextBeginOf(DayOfWeek day, DateTime now)
    {
        var weekday = TimeUtil.GetSystemDayOfWeek(day);
        int begin = TimeUtil.GetNearestDayOfWeek(now, weekday);
        return begin > TimeUtil.ToUnixTime(now) ? begin : TimeUtil.GetNearestDayOfWeek(now.AddDays(1), weekday);
    }

    /// <summary>What was opened by this visit is no longer locked; its opening is still to be shown.</summary>
    bool GetLockState(int areaId)
    {
        if (!UnlockContents.Exists(unlock => unlock.feature_to_unlock.Contains(areaId.ToString())))
            return UnlockHelper.GetUnlockForQuest(areaId) is { } unlock
                && !PlayerSetting.I.UnlockSetting.IsUnlocked(unlock.feature_to_unlock);
        UnlockEffectAreaIds.Add(areaId);
        return false;
    }

    /// <summary>The last quest of an area decides.</summary>
    bool IsClearArea(Area area)
    {
        var (rows, progress) = OfCategory(area.quest_category);
        var last = rows.Where(quest => quest.area_id == area.id).MaxBy(quest => quest.sort_order);
        return last != null && progress.FirstOrDefault(info => info.GetQuestId() == last.id)?.GetClearCount() > 0;
    }

    public void OnUnlockFeatures()
    {
        var setting = PlayerSetting.I.UnlockSetting;
        UnlockContents.AddRange(
            UnlockContainer.Array.Where(row =>
                (setting.UntoldQuestId == row.trigger_quest_id || !setting.IsUnlocked(row.feature_to_unlock))
                && AllQuests.Find(quest => quest.Id == row.trigger_quest_id) is { IsClear: true }
            )
        );
    }

    public void OnSaveAndResetUnlockInfo()
    {
        var setting = PlayerSetting.I.UnlockSetting;
        foreach (var unlock in UnlockContents)
            setting.Unlock(unlock.feature_to_unlock);
        if (UnlockContents.Count > 0)
            setting.Save();
        (UnlockEffectAreaIds, UnlockContents) = ([], []);
    }

    public void OnSaveDisplayedNewAreas()
    {
        var setting = PlayerSetting.I;
        setting.EventAreaSetting.DisplayedAreaIds = [.. AreasOf(QuestCategory.Event).Select(area => area.id)];
        setting.EventAreaSetting.Save();
        setting.BattleFesDisplayed.DisplayedAreas =
        [
            .. AreasOf(QuestCategory.BattleFes).Select(area => new BattleFesDisplayed.Pair(area.id, area.ClosedAt ?? 0)),
        ];
        setting.BattleFesDisplayed.Save();
        NewDisplayAreas = [];
    }
}
