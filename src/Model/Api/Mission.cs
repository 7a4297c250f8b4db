/*
 * Reports the player's missions by period and by event tab, and the outcome of collecting their
 * rewards. Both answers use the same Mission record, so missions that follow a collected one can
 * be shown like those already listed.
 */
namespace Orvane.Model.Api;

partial class Records
{
    public MissionList MissionList;
    public MissionReceiveResult MissionReceiveResult;
}

public class MissionListBase
{
    public List<Mission> DailyMissions,
        WeeklyMissions,
        TotalMissions;
    public List<EventMissionTab> EventMissionTabs;
}

public class MissionList : MissionListBase;

public class EventMissionTabBase
{
    public int EventMissionTabId;
    public List<Mission> Missions;
}

public class EventMissionTab : EventMissionTabBase;

public class MissionBase
{
    /// <summary>
    /// May be null, while MissionId has a value in each record, so match missions by MissionId.
    /// </summary>
    public int? Id;
    public int MissionId;
    public bool IsCleared,
        GaveRewards;
    public int Count,
        MaxCount;
}

/// <summary>The player's progress in one mission.</summary>
public class Mission : MissionBase;

public class MissionReceiveResultBase
{
    public List<Reward> Rewards;
    public List<StyleReward> StyleRewards;
    public bool SendToPresentBox,
        QuantityOverflow;
    public List<int> OverflowedIds;
    public List<Mission> NewMissions;
}

/// <summary>Rewards received, or the missions whose rewards have no room, and the missions that follow.</summary>
public class MissionReceiveResult : MissionReceiveResultBase;
