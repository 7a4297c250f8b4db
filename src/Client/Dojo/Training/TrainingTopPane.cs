using Orvane.Flux;
using Orvane.Help;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.UI;
using R3;
using IEnumerator = System.Collections.IEnumerator;

namespace Orvane.Dojo;

/// <summary>
/// The training yard. The server settles time, energy and pieces; between two of its results the pane counts them down itself.
/// </summary>
[PaneManifest(nameof(TrainingTopPane), "Dojo/Training")]
public sealed class TrainingTopPane : PaneBase<TrainingTopPane, TrainingTopPane.Argument>
{
    public new sealed record Argument(bool IsDojoTopPane = true);

    public const int MAX_TRAINING_DUMMY = TrainingFormula.PLACES;

    /// <summary>A result of at least this much training is shown even without pieces.</summary>
    const int NOTABLE_SECONDS = 3600;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    TrainingStore store = null!;

    [Inject]
    TrainingAction action = null!;

    [Inject]
    NotifyAction notifyAction = null!;

    public TrainingDummy[] trainingDummys = [];
    public TrainingGauge trainingGauge = null!;

    readonly CompositeDisposable disposables = [];
    readonly SerialDisposable judgement = new();
    readonly ReactiveProperty<int> currentEnergy = new(0),
        trainingRemainSeconds = new(0);
    IDisposable? timerDisposable;
    bool isSetUp;

    /// <summary>The pool has run dry before the player's eyes: the next result is shown, whatever it tells.</summary>
    bool isForceOpen;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.DOJO_TRAINING;

    public override Action? OnBack() => () => PaneManager!.ChangePane<DojoTopPane>();

    internal static GameObject Build() =>
        Screens.Page<TrainingTopPane>(p =>
        {
            (float X, float Y)[] places = [(-178, 255), (178, 255), (0, 20), (-178, -215), (178, -215)];
            p.trainingDummys = [.. places.Select((place, i) => TrainingDummy.Build().Named($"Slot{i + 1}").Moved(place.X, place.Y))];
            return
            [
                Hall.Scenery(DojoArt.YARD),
                Stack.Free("Slots", [.. p.trainingDummys]).Loose().Filling(),
                Stack.Space(),
                Frame.Panel(p.trainingGauge = TrainingGauge.Build(hasSupplyButton: true)),
            ];
        });

    protected override void PanePrepare(Argument argument)
    {
        isSetUp = false;
        store.TrainingResult.Subscribe(_ => ApplyResult()).AddTo(disposables);
        store.SupplyResult.Subscribe(_ => TakeEnergyFromStore()).AddTo(disposables);
        store.SpacePurchaseResult.Subscribe(_ => RepairBoughtSlot()).AddTo(disposables);
        currentEnergy.Subscribe(energy => trainingGauge.Set(energy, store.ConvertSecondsFromEnergy(energy))).AddTo(disposables);
        trainingRemainSeconds.Subscribe(OnRemainSecondsChanged).AddTo(disposables);
        action.GetTrainingResult().IfRefusedGoBack(this);
        trainingGauge.SetOnClick(OpenSupplyDialog);
    }

    public override bool PaneStartDelegate() => isSetUp && Array.TrueForAll(trainingDummys, static dummy => dummy.IsSetup);

    void OnRemainSecondsChanged(int seconds)
    {
        if (seconds > 0)
            timerDisposable ??= Observable.Interval(TimeSpan.FromSeconds(1), FrameTimers.Real).Subscribe(_ => TrainingTimer());
        trainingGauge.Set(currentEnergy.Value, seconds);
    }

    void ApplyResult()
    {
        trainingGauge.SetExistTrainingFlag(store.Trainings.Count > 0);
        TakeEnergyFromStore();
        int open = store.TrainingState.MokujinCount;
        foreach (var (i, dummy) in trainingDummys.Index())
            dummy.Initialize(i, i < open, i == open, store.Trainings.Find(training => training.Position == i + 1), trainingRemainSeconds);
        isSetUp = true;
        ShowBadge();
        if (store.AcquiredStylePieces.Count > 0)
            playerDataAction.GetItems();
        HelpDialogHelper.OpenHelpDialogIfFirstAccess(dialogManager, static row => row.name.Contains("Dojo_Lesson"), JudgeTrainingResult);
    }

    /// <summary>A new second begins with the server's time, or the pool would run dry here before it does there.</summary>
    void TakeEnergyFromStore()
    {
        StopTimer();
        currentEnergy.Value = store.TrainingState.CurrentEnergy;
        trainingRemainSeconds.Value = Math.Max(0, store.ConvertSecondsFromEnergy(currentEnergy.Value) - store.SecondsIntoStep);
        OnRemainSecondsChanged(trainingRemainSeconds.Value);
    }

    /// <summary>The player has its pieces now. To ask for the badge would settle the training anew.</summary>
    void ShowBadge() => notifyAction.SetTrainingNotifyInfo(new() { Count = store.Trainings.Count > 0 && IsEmpty ? 1 : 0 });

    void RepairBoughtSlot()
    {
        playerDataAction.GetPlayerStatus();
        int open = store.TrainingState.MokujinCount;
        trainingDummys[open - 1].RepairStart();
        if (open < MAX_TRAINING_DUMMY)
            trainingDummys[open].EnableRepairButton();
    }

    void TrainingTimer()
    {
        if (trainingRemainSeconds.Value < 1 || store.Trainings.Count == 0)
        {
            trainingRemainSeconds.Value = 0;
            StopTimer();
            return;
        }
        int seconds = --trainingRemainSeconds.Value;
        foreach (var training in store.Trainings)
            trainingDummys[training.Position - 1].CountRemainTimeText();
        if (seconds % TrainingFormula.STEP_SECONDS != 0)
            return;
        currentEnergy.Value -= TrainingFormula.Drain(store.Trainings.Count);
        if (TrainingFormula.IsEmpty(currentEnergy.Value, store.Trainings.Count))
        {
            isForceOpen = true;
            action.GetTrainingResult();
        }
        if (seconds == 0)
            notifyAction.SetForceDojoTrainingBadgeInfo();
    }

    void StopTimer()
    {
        timerDisposable?.Dispose();
        timerDisposable = null;
    }

    void JudgeTrainingResult()
    {
        // The help's end also comes here when a change of screen closes it. A result that waits for a dialog's end needs something to tell.
        if (IsLive && (dialogManager.CurrentDialog == null || store.TrainingTime > 0))
            judgement.Disposable = StartTask(TellResult());
    }

    /// <summary>One may come while a dialog is open: the pool runs dry, or the player returns to the game. What comes meanwhile adds up.</summary>
    IEnumerator TellResult()
    {
        while (dialogManager.CurrentDialog != null)
            yield return null;
        if (
            isForceOpen
            || store.TrainingTime >= NOTABLE_SECONDS
            || store.AcquiredStylePieces.Count > 0
            || (store.ConsumedEnergy >= 1 && IsEmpty)
        )
            OpenResultDialog();
        isForceOpen = false;
        store.ForgetResult();
    }

    bool IsEmpty => TrainingFormula.IsEmpty(store.TrainingState.CurrentEnergy, store.Trainings.Count);

    void OpenResultDialog() =>
        dialogManager.OpenDialog<TrainingResultDialog, TrainingResultDialog.Argument>(
            new(store.TrainingTime, store.ConsumedEnergy, IsEmpty, store.AcquiredStylePieces, OpenSupplyDialog)
        );

    void OpenSupplyDialog() =>
        dialogManager.OpenDialog<EnergySupplyTopDialog, EnergySupplyTopDialog.Argument>(
            new(currentEnergy, trainingRemainSeconds, ConsumeFood, PurchaseFood, store.FoodPurchaseResult, store.Trainings.Count > 0)
        );

    /// <summary>
    /// The dialog has shown the food as eaten already; after a refusal the server's values take that back.
    /// The player may have left the pane by the time of the answer.
    /// </summary>
    void ConsumeFood(List<SupplyEnergyRequest> list) =>
        action
            .ConsumeFood(list)
            .OnSuccess(_ =>
            {
                ShowBadge();
                playerDataAction.GetItems();
            })
            .IfRefusedShowError(() =>
            {
                if (!IsLive)
                    return;
                action.GetTrainingResult();
                playerDataAction.GetItems();
            });

    void PurchaseFood(int id, int amount) => action.PurchaseFood(id, amount).IfRefusedShowError();

    protected override void OnPause(bool paused)
    {
        if (!paused && IsLive && isSetUp)
            action.GetTrainingResult();
    }

    public override void OnPaneFinished()
    {
        MediaManager.I.StopSE("se_training_buy1");
        MediaManager.I.StopSE("se_training_buy2");
        Unsubscribe();
        foreach (var dummy in trainingDummys)
            dummy.Clear();
    }

    protected override void OnDestroyed() => Unsubscribe();

    void Unsubscribe()
    {
        StopTimer();
        disposables.Clear();
        judgement.Disposable = null;
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}
