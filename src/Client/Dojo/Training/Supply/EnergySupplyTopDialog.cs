/*
 * Feeds the shared training energy piece by piece and gathers the pieces into one request. A press
 * raises CurrentEnergy at once and queues the food's id; it also restarts a half-second timer, and
 * when that runs out Send groups the queue by food and hands it to the ConsumeFood callback.
 * SetStocks subtracts what is still queued from the store's counts. The subscriptions made in
 * DialogPrepare end with UntilClosed, while the queue and its timer do not.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>Feeds those who train. Each piece shows on the gauge at once; the pieces are sent together after a short pause.</summary>
[DialogManifest("Dojo/Training/EnergySupplyTopDialog")]
public sealed class EnergySupplyTopDialog : DialogBase<EnergySupplyTopDialog, EnergySupplyTopDialog.Argument>
{
    /// <param name="CurrentEnergy">The opener's own count, which feeding raises.</param>
    /// <param name="PurchaseFood">Takes the food and how much of it.</param>
    public sealed record Argument(
        ReactiveProperty<int> CurrentEnergy,
        ReactiveProperty<int> TrainingRemainSeconds,
        Action<List<SupplyEnergyRequest>> ConsumeFood,
        Action<int, int> PurchaseFood,
        Observable<(int, int)> PurchaseResult,
        bool isExistTraining
    );

    /// <summary>
    /// MAX_ENERGY is the same constant that TrainingGauge uses, so full here is full on the gauge.
    /// MAX_FOOD_TYPE sets how many entries are built.
    /// </summary>
    const int MAX_ENERGY = TrainingFormula.MAX_ENERGY,
        MAX_FOOD_TYPE = 5;
    const float SEND_AFTER = 0.5f;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public TrainingGauge trainingGauge = null!;
    public EnergySupplyFood[] energySupplyFood = [];
    public StandardButton closeButton = null!;

    // The queue and its timer outlive an opening: what was eaten is sent after the dialog has closed, too.
    readonly List<int> consumeFoodList = [];
    readonly SerialDisposable listSendDisposable = new();

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<EnergySupplyTopDialog>(
            "エネルギー補給",
            d =>
            {
                d.energySupplyFood = [.. Enumerable.Range(0, MAX_FOOD_TYPE).Select(i => EnergySupplyFood.Build().Named($"Food{i}"))];
                return
                [
                    Frame.Inset(d.trainingGauge = TrainingGauge.Build(hasSupplyButton: false)),
                    Stack.Column(Theme.NarrowGap, [.. d.energySupplyFood, Label.Notice("タップで1つ、長押しで続けて食べさせます。")]),
                    d.closeButton = Buttons.Plain("閉じる"),
                ];
            },
            width: 680
        );

    protected override void DialogPrepare(Argument argument)
    {
        // The flag comes before the subscription, because a ReactiveProperty emits its current
        // value on subscribing and Set reads the flag.
        trainingGauge.SetExistTrainingFlag(argument.isExistTraining);
        Observable
            .Merge(argument.CurrentEnergy, argument.TrainingRemainSeconds)
            .Subscribe(_ => trainingGauge.Set(argument.CurrentEnergy.Value, argument.TrainingRemainSeconds.Value))
            .AddTo(UntilClosed);
        argument.PurchaseResult.Subscribe(ShowPurchase).AddTo(UntilClosed);
        playerDataStore.ItemsLoaded.Subscribe(_ => SetStocks()).AddTo(UntilClosed);
        // Zip pairs by position and stops at the shorter side, so a food beyond MAX_FOOD_TYPE gets
        // no entry.
        foreach (var (entry, food) in energySupplyFood.Zip(FoodContainer.Array))
            entry.Initialize(food, () => ButtonClickProcess(food), () => OfferPurchase(food));
        // Fills the stocks without waiting for ItemsLoaded; pieces still queued from an earlier
        // opening are already taken off.
        SetStocks();
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    /// <summary>The bag still holds what is queued.</summary>
    void SetStocks()
    {
        // With 10 in the bag and 3 of that food queued, the entry shows 7.
        foreach (var (entry, food) in energySupplyFood.Zip(FoodContainer.Array))
            entry.SetStock(playerDataStore.GetQuantity(food.id) - consumeFoodList.Count(id => id == food.id));
    }

    /// <summary>
    /// The limit is compared strictly: at 100 below the maximum, a food worth 100 is eaten at once,
    /// while one worth 150 asks first.
    /// </summary>
    void ButtonClickProcess(Food food)
    {
        var energy = Arg.CurrentEnergy;
        if (energy.Value == MAX_ENERGY)
        {
            TellFull();
            playerDataAction.GetItems();
        }
        else if (energy.Value + food.value > MAX_ENERGY)
            AskToFillUp(food);
        else
        {
            // The gauge follows through the subscription in DialogPrepare; the request later
            // carries ids and counts, not energy.
            energy.Value += food.value;
            consumeFoodList.Add(food.id);
        }
        // Runs after a refused press too, which puts off a waiting batch; with an empty queue Send
        // does nothing.
        SendSoon();
    }

    void TellFull()
    {
        EndHolds();
        dialogManager.OpenDialogByMaster("Training_Food_Max");
    }

    /// <summary>
    /// A yes sets the energy to the maximum instead of adding: at 30 below it, a food worth 100
    /// loses 70, yet the whole piece is queued. A no queues nothing.
    /// </summary>
    void AskToFillUp(Food food)
    {
        EndHolds();
        dialogManager
            .OpenDialogByMasterAsObservable("Training_Renew_Max")
            .Subscribe(isWanted =>
            {
                if (!isWanted)
                {
                    playerDataAction.GetItems();
                    return;
                }
                Arg.CurrentEnergy.Value = MAX_ENERGY;
                consumeFoodList.Add(food.id);
                // The timer set by the press may have run out while the question was open; without
                // a new one the piece would wait in the queue for the next press.
                SendSoon();
                TellFull();
            })
            .AddTo(UntilClosed);
    }

    /// <summary>
    /// Assigning to the SerialDisposable disposes the former timer, so presses at 0, 0.3 and 0.6 s
    /// send once, at 1.1 s.
    /// </summary>
    void SendSoon() => listSendDisposable.Disposable = Observable.Timer(TimeSpan.FromSeconds(SEND_AFTER)).Subscribe(_ => Send());

    void Send()
    {
        // A queue of ids 1, 1, 2 becomes two requests: two of 1 and one of 2.
        List<SupplyEnergyRequest> groups =
        [
            .. consumeFoodList.GroupBy(id => id).Select(same => new SupplyEnergyRequest { ItemId = same.Key, Quantity = same.Count() }),
        ];
        consumeFoodList.Clear();
        if (groups.Count > 0)
            Arg.ConsumeFood(groups);
    }

    /// <summary>
    /// The outcome arrives through Argument.PurchaseResult, which ShowPurchase handles.
    /// </summary>
    void OfferPurchase(Food food) =>
        dialogManager.OpenDialog<EnergySupplyFoodPurchaseDialog, EnergySupplyFoodPurchaseDialog.Argument>(new(food.id, Arg.PurchaseFood));

    /// <summary>
    /// The id must be known to FoodContainer, as the result is used without a null check. Three
    /// pieces at 50 are shown as 150 spent.
    /// </summary>
    void ShowPurchase((int FoodId, int Quantity) purchase)
    {
        var food = FoodContainer.Get(purchase.FoodId)!;
        playerDataAction.GetPlayerStatus();
        playerDataAction.GetItems();
        dialogManager.OpenDialog<EnergySupplyFoodPurchaseResultDialog, EnergySupplyFoodPurchaseResultDialog.Argument>(
            new(food.required_aurum * purchase.Quantity, food.name)
        );
    }

    /// <summary>
    /// Which entry is held isn't tracked here, so the release goes to all of them.
    /// </summary>
    void EndHolds()
    {
        foreach (var entry in energySupplyFood)
            entry.PressUpAction();
    }

    /// <summary>
    /// Ends a held press so that it can't go on feeding. The send timer is left running for what is
    /// already queued.
    /// </summary>
    public override void Close()
    {
        EndHolds();
        base.Close();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new(new(12000), new(24000), static _ => { }, static (_, _) => { }, Observable.Never<(int, int)>(), true));
}
