using Orvane.Model.Api;
using Orvane.Model.ServerData;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using DailyMission = Orvane.Model.Master.DailyMission;

namespace Orvane.Server.Missions;

/// <summary>Looking at missions and receiving their rewards.</summary>
static class MissionCalls
{
    public static void Add(Endpoints endpoints)
    {
        endpoints.Read(ApiPath.MISSION_LIST, MissionBoard.List);
        endpoints.Read(ApiPath.MISSION_NOTIFY, Notify);
        endpoints.Change(ApiPath.MISSION_RECEIVE, Receive);
    }

    public static NotifyResult Notify(Call call) => new() { Count = Receivable(call).Count };

    static List<MissionBoard.Entry> Receivable(Call call) => MissionBoard.All(call).FindAll(entry => entry.IsReceivable);

    // Without force everything must have room, or nothing is given and the full ones are named.
    static MissionReceiveResult Receive(Call call, MissionReceiveRequest request)
    {
        var wanted = request.Ids.ToHashSet();
        var entries = MissionBoard.All(call).FindAll(entry => wanted.Contains(entry.Record.Id!.Value) && !entry.Received);
        Refusal.Unless(entries.TrueForAll(entry => entry.IsReceivable), "A mission is not reached yet.");

        var result = new MissionReceiveResult
        {
            Rewards = [],
            StyleRewards = [],
            OverflowedIds = [],
            NewMissions = [],
        };
        if (!request.Force)
        {
            result.OverflowedIds = Full(call, entries);
            if (result.OverflowedIds.Count > 0)
                return result;
        }

        bool isEverything = entries.Count == Receivable(call).Count;
        var taken = new List<MissionBoard.Entry>();
        do
        {
            foreach (var reward in entries.Select(entry => entry.Reward))
            {
                result.Rewards.Add(Rewards.Fitting(call, reward));
                var gift = Rewards.Give(call, reward);
                result.StyleRewards.AddRange(gift.Styles);
                result.SendToPresentBox |= gift.SendToPresentBox;
                result.QuantityOverflow |= gift.QuantityOverflow;
            }
            MissionBoard.MarkReceived(call, entries);
            taken.AddRange(entries);
            // Whoever takes everything also takes what that has completed, when all of it has room.
            entries = isEverything ? Receivable(call) : [];
        } while (entries.Count > 0 && Full(call, entries).Count == 0);
        // The client adds these to the list from which it has received.
        result.NewMissions =
        [
            .. MissionBoard
                .All(call)
                .Where(next => taken.Exists(done => done.Row.id == next.Goal.PreviousMissionId))
                .Select(next => next.Record),
        ];
        return result;
    }

    // The rewards come together, so each must fit beside those before it.
    static List<int> Full(Call call, List<MissionBoard.Entry> entries)
    {
        var fitting = new List<Reward>();
        var full = new List<int>();
        foreach (var entry in entries)
        {
            if (Rewards.HasRoom(call, [.. fitting, entry.Reward]))
                fitting.Add(entry.Reward);
            else
                full.Add(entry.Record.Id!.Value);
        }
        return full;
    }
}
