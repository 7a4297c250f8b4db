using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;
using static Orvane.MissionConstant;

namespace Orvane.Home;

/// <summary>The missions of one tab or event sub-tab, or of all.</summary>
/// <param name="EventTab">Only for events.</param>
public sealed record MissionPage(MissionType Type, List<Mission> Missions, Model.Master.EventMissionTab? EventTab = null)
{
    public int EventTabId => EventTab?.id ?? 0;
    public bool IsEventDaily => EventTab?.is_daily ?? false;
    public bool HasReceivable => Missions.Exists(IsReceivable);

    /// <summary>Receivable missions first, then open ones, then received ones. A mission without a master row is left out.</summary>
    public List<Mission> Sorted() =>
        [
            .. Missions
                .Where(mission => RowOf(mission).OrWarn(mission.MissionId) != null)
                .OrderBy(mission => mission.GaveRewards)
                .ThenByDescending(IsReceivable)
                .ThenByDescending(mission => RowOf(mission)!.priority)
                .ThenBy(mission => mission.MissionId),
        ];

    public List<int> ReceivableIds() => [.. Sorted().Where(IsReceivable).Select(mission => mission.Id).OfType<int>()];

    /// <summary>From the ids of the player's records, which the server names, to those of the master rows.</summary>
    public List<int> ConvertMissionIdsFromIds(List<int> ids) =>
        [.. ids.Select(id => Missions.Find(mission => mission.Id == id)?.MissionId).OfType<int>()];

    public MissionModel? RowOf(Mission mission) => Row(Type, IsEventDaily, mission.MissionId);

    public static MissionModel? Row(MissionType type, bool isEventDaily, int missionId) =>
        type switch
        {
            MissionType.DAILY => DailyMissionContainer.Get(missionId),
            MissionType.WEEKLY => WeeklyMissionContainer.Get(missionId),
            MissionType.TOTAL => TotalMissionContainer.Get(missionId),
            MissionType.EVENT when isEventDaily => EventDailyMissionContainer.Get(missionId),
            MissionType.EVENT => EventMissionContainer.Get(missionId),
            // No two missions share an id.
            MissionType.ALL => DailyMissionContainer.Get(missionId)
                ?? WeeklyMissionContainer.Get(missionId)
                ?? TotalMissionContainer.Get(missionId)
                ?? EventMissionContainer.Get(missionId)
                ?? (MissionModel?)EventDailyMissionContainer.Get(missionId),
            _ => null,
        };

    public static bool IsReceivable(Mission mission) => mission.IsCleared && !mission.GaveRewards;

    /// <summary>Daily, weekly and total, in the order of their types.</summary>
    public static MissionPage[] Common(MissionList list) =>
        [
            new(MissionType.DAILY, list.DailyMissions),
            new(MissionType.WEEKLY, list.WeeklyMissions),
            new(MissionType.TOTAL, list.TotalMissions),
        ];

    /// <summary>The events with the highest priority, as many as have room.</summary>
    public static List<MissionPage> Events(MissionList list) =>
        [
            .. (list.EventMissionTabs ?? [])
                .Select(tab => new MissionPage(
                    MissionType.EVENT,
                    tab.Missions,
                    EventMissionTabContainer.Get(tab.EventMissionTabId).OrWarn(tab.EventMissionTabId)
                ))
                .Where(page => page.EventTab != null)
                .OrderByDescending(page => page.EventTab!.priority)
                .Take(MAX_EVENT_MISSION_TAB),
        ];
}
