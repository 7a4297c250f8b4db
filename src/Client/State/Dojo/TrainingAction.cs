using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

using Training = Orvane.Network.Dojo.Training;

/// <summary>The requests of the training, which turns energy into style pieces.</summary>
public sealed class TrainingAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public ApiTaskListener GetTrainingResult() => Fetch(nameof(TrainingStore.OnGetTrainingResult), new Training.ResultRequest());

    public ApiTaskListener AssignTrainingStyle(List<TrainingAssign> assignInfo) =>
        Connect(new Training.AssignRequest(new() { Trainings = assignInfo }))
            .OnSuccess(_ => Trigger(nameof(TrainingStore.OnAssignTrainingStyle)));

    /// <summary>Buys one more training slot.</summary>
    public ApiTaskListener PurchaseTrainingSpace() =>
        Fetch(nameof(TrainingStore.OnPurchaseTrainingSpace), new Training.Mokujin.PurchaseRequest());

    public ApiTaskListener ConsumeFood(List<SupplyEnergyRequest> list) =>
        Fetch(nameof(TrainingStore.OnConsumeFood), new Training.SupplyRequest(new() { SupplyItems = list }));

    public ApiTaskListener PurchaseFood(int id, int amount) =>
        Connect(new Training.Food.PurchaseRequest(new() { ItemId = id, Quantity = amount }))
            .OnSuccess(_ => Trigger(nameof(TrainingStore.OnPurchaseFood), id, amount));
}
