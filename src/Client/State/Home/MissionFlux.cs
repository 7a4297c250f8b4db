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
        var missions = type switch
        {
            MissionType.DAILY => MissionList?.DailyMissions,
            MissionType.WEEKLY => MissionList?.WeeklyMissions,
            MissionType.TOTAL => MissionList?.TotalMissions,
            MissionType.EVENT => MissionList?.EventMissionTabs.Find(tab => tab.EventMissionTabId == ReceivedEventTabId)?.Missions,
            _ => null,
        };
        // The server gives nothing when a reward has no room, or when the missions have ended.
        if (missions == null || result.OverflowedIds is { Count: > 0 } || result.Rewards is not { Count: > 0 })
            return;
        foreach (int id in receivedMissionIds)
            if (missions.Find(mission => mission.Id == id) is { } received)
                received.GaveRewards = true;
        missions.AddRange(result.NewMissions ?? []);
    }
}
