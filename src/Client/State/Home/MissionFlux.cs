using Orvane.Model.Api;
using Orvane.Network;
using MissionType = Orvane.MissionConstant.MissionType;

namespace Orvane.Flux;

/// <summary>Loads the missions and collects their rewards.</summary>
public sealed class MissionAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public ApiTaskListener GetAllMissionList() =>
        Send(new Network.Mission.ListRequest(), list => Trigger(nameof(MissionStore.OnGetMissionList), MissionType.ALL, list));

    /// <summary>Gives nothing when a reward has no room; the answer then names those missions.</summary>
    public ApiTaskListener SoftReceiveMissionReward(MissionType type, List<int> receiveIds, int eventMissionTabId) =>
        Receive(type, receiveIds, eventMissionTabId, force: false);

    public ApiTaskListener ForceReceiveMissionReward(MissionType type, List<int> receiveIds, int eventMissionTabId) =>
        Receive(type, receiveIds, eventMissionTabId, force: true);

    ApiTaskListener Receive(MissionType type, List<int> receiveIds, int eventMissionTabId, bool force) =>
        Send(new Network.Mission.ReceiveRequest(new() { Ids = receiveIds, Force = force }), result =>
        {
            Trigger(nameof(MissionStore.OnSetReceivedMissionIds), receiveIds);
            Trigger(nameof(MissionStore.OnReceiveMissionReward), type, result, eventMissionTabId);
        });
}

/// <summary>The missions as they were loaded, with what was collected since.</summary>
public sealed class MissionStore : StoreBase
{
    List<int> receivedMissionIds = [];

    public MissionStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<MissionAction>();

    public MissionList? MissionList { get; private set; }
    public MissionReceiveResult? MissionReceivedResult { get; private set; }
    public int ReceivedEventTabId { get; private set; }

    public OrderedSubject<MissionType> MissionListSubject { get; } = new();
    public OrderedSubject<MissionType> MissionReceivedResultSubject { get; } = new();

    public void OnGetMissionList(MissionType type, MissionList list)
    {
        MissionList = list;
        MissionListSubject.OnNext(type);
    }

    public void OnSetReceivedMissionIds(List<int> receivedMissionIds) => this.receivedMissionIds = receivedMissionIds;

    public void OnReceiveMissionReward(MissionType type, MissionReceiveResult result, int eventMissionTabId)
    {
        (MissionReceivedResult, ReceivedEventTabId) = (result, eventMissionTabId);
        UpdateMissionList(type, result);
        MissionReceivedResultSubject.OnNext(type);
    }

    void UpdateMissionList(MissionType type, MissionReceiveResult result)
    {
        // The server gives nothing when a reward has no room, or when the missions have ended.
        if (MissionList == null || result.OverflowedIds is { Count: > 0 } || result.Rewards is not { Count: > 0 })
            return;
        var lists = ListsOf(MissionList, type);
        foreach (var mission in lists.SelectMany(static list => list))
            mission.GaveRewards |= mission.Id is { } id && receivedMissionIds.Contains(id);
        // The answer doesn't say to which list the next ones belong.
        if (lists is [var only])
            only.AddRange(result.NewMissions ?? []);
    }

    List<Mission>[] ListsOf(MissionList all, MissionType type) =>
        type switch
        {
            MissionType.DAILY => [all.DailyMissions],
            MissionType.WEEKLY => [all.WeeklyMissions],
            MissionType.TOTAL => [all.TotalMissions],
            MissionType.EVENT => [.. OfEvents(all, tab => tab.EventMissionTabId == ReceivedEventTabId)],
            MissionType.ALL => [all.DailyMissions, all.WeeklyMissions, all.TotalMissions, .. OfEvents(all, static _ => true)],
            _ => [],
        };

    static IEnumerable<List<Mission>> OfEvents(MissionList all, Func<EventMissionTab, bool> isMeant) =>
        (all.EventMissionTabs ?? []).Where(isMeant).Select(tab => tab.Missions);
}
