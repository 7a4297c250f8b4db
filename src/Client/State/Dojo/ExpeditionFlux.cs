using Orvane.Dojo;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.Title;
using R3;

namespace Orvane.Flux;

using Expedition = Orvane.Model.Api.Expedition;
using Requests = Orvane.Network.Dojo.Expedition;

/// <summary>Lists, starts and completes expeditions.</summary>
public sealed class ExpeditionAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public ApiTaskListener UpdateExpeditionList() => Fetch(nameof(ExpeditionStore.OnUpdateExpeditionList), new Requests.ListRequest());

    public ApiTaskListener StartExpedition(Expedition expedition) =>
        Connect(new Requests.StartRequest(new() { ExpeditionId = expedition.ExpeditionId, CharacterIds = expedition.CharacterIds }))
            .OnSuccess(_ => Trigger(nameof(ExpeditionStore.OnStartExpedition)));

    public ApiTaskListener CompleteExpedition(Expedition expedition) =>
        Complete(new Requests.CompleteRequest(new() { ExpeditionId = expedition.ExpeditionId }));

    public ApiTaskListener ReturnExpeditionByJewel(Expedition expedition) => Return(expedition, RewardType.GeneralResource);

    public ApiTaskListener ReturnExpeditionByTicket(Expedition expedition) => Return(expedition, RewardType.ReturnTicket);

    /// <summary>An early return has the same result as a completion.</summary>
    ApiTaskListener Return(Expedition expedition, RewardType price) =>
        Complete(new Requests.ReturnRequest(new() { ExpeditionId = expedition.ExpeditionId, ItemType = (int)price }));

    ApiTaskListener Complete(ApiRequest<ExpeditionResult> request) => Fetch(nameof(ExpeditionStore.OnCompleteExpedition), request);
}

/// <summary>The expeditions as they were listed last. They count down by themselves.</summary>
public sealed class ExpeditionStore : StoreBase
{
    [Inject]
    NotificationManager notificationManager = null!;

    public ExpeditionStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<ExpeditionAction>();

    public ExpeditionList? ExpeditionList { get; private set; }
    public List<Expedition>? Expeditions => ExpeditionList?.Expeditions;

    public bool IsExpeditionListLoaded => Expeditions != null;
    public int NumOfReleased => Expeditions?.Count ?? 0;
    public int NumOfPossible => Expeditions?.Count(expedition => expedition.CanGo) ?? 0;

    public OrderedSubject<List<Expedition>> UpdateListSubject { get; } = new();
    public OrderedSubject<Unit> StartSubject { get; } = new();
    public OrderedSubject<ExpeditionResult> CompleteSubject { get; } = new();

    public void OnUpdateExpeditionList(ExpeditionList expeditionList)
    {
        TimerController.I.Initialize();
        expeditionList.Expeditions.ForEach(TimerController.I.AddTimer);
        ExpeditionList = expeditionList;
        UpdateListSubject.OnNext(expeditionList.Expeditions);
        notificationManager.ExpeditionEndTimes = [.. expeditionList.Expeditions.Select(expedition => expedition.EndAt ?? 0)];
    }

    public void OnStartExpedition() => StartSubject.OnNext(Unit.Default);

    /// <summary>Clears the reminders until the next list arrives.</summary>
    public void OnCompleteExpedition(ExpeditionResult result)
    {
        CompleteSubject.OnNext(result);
        notificationManager.ExpeditionEndTimes = null;
    }
}
