using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Title;
using R3;

namespace Orvane.Flux;

/// <summary>Who trains, and how long the energy lasts.</summary>
public sealed class TrainingStore : StoreBase
{
    [Inject]
    NotificationManager notificationManager = null!;

    public TrainingStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<TrainingAction>();

    /// <summary>The seconds that the last result covers, and the energy that they took.</summary>
    public int TrainingTime { get; private set; }
    public int ConsumedEnergy { get; private set; }

    public List<Training> Trainings { get; private set; } = [];
    public TrainingState TrainingState { get; private set; } = new();
    public List<StylePiece> AcquiredStylePieces { get; private set; } = [];

    public OrderedSubject<Unit> TrainingResult { get; } = new();
    public OrderedSubject<Unit> AssignResult { get; } = new();
    public OrderedSubject<Unit> SpacePurchaseResult { get; } = new();
    public OrderedSubject<Unit> SupplyResult { get; } = new();

    /// <summary>The food and how much of it.</summary>
    public OrderedSubject<(int, int)> FoodPurchaseResult { get; } = new();

    public static int CalculateRemainSeconds(int energy, int trainingCount) => TrainingFormula.RemainSeconds(energy, trainingCount);

    /// <summary>In whole steps of ten seconds; 0 when nobody trains.</summary>
    public int ConvertSecondsFromEnergy(int energy) =>
        Trainings.Count == 0
            ? 0
            : CalculateRemainSeconds(energy, Trainings.Count) / TrainingFormula.STEP_SECONDS * TrainingFormula.STEP_SECONDS;

    /// <summary>The seconds that have passed of the step that is paid next. The server tells only whole steps.</summary>
    public int SecondsIntoStep =>
        TrainingFormula.IsEmpty(TrainingState.CurrentEnergy, Trainings.Count)
            ? 0
            : Math.Clamp(TimeManager.ClientTimeStamp32 - TrainingState.LastTrainingAt, 0, TrainingFormula.STEP_SECONDS - 1);

    /// <summary>When nobody trains there is nothing to be reminded of.</summary>
    public void UpdateNotification() =>
        notificationManager.TrainingEnergyEmptyTime =
            Trainings.Count == 0 ? 0 : TrainingState.LastTrainingAt + ConvertSecondsFromEnergy(TrainingState.CurrentEnergy);

    public void OnGetTrainingResult(TrainingResult result)
    {
        (TrainingTime, ConsumedEnergy, Trainings, TrainingState, AcquiredStylePieces) = (
            result.TrainingTime,
            result.ConsumedEnergy,
            result.Trainings,
            result.TrainingState,
            result.AcquiredStylePieces
        );
        TrainingResult.OnNext(Unit.Default);
        UpdateNotification();
    }

    public void OnAssignTrainingStyle() => AssignResult.OnNext(Unit.Default);

    public void OnPurchaseTrainingSpace(TrainingStateResult result) => Take(result, SpacePurchaseResult);

    public void OnConsumeFood(TrainingStateResult result) => Take(result, SupplyResult);

    public void OnPurchaseFood(int id, int amount) => FoodPurchaseResult.OnNext((id, amount));

    void Take(TrainingStateResult result, OrderedSubject<Unit> subject)
    {
        TrainingState = result.TrainingState;
        subject.OnNext(Unit.Default);
        UpdateNotification();
    }
}
