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

    // What the player has not been told yet: the seconds of training, the energy that they took, and what they have brought.

    public int TrainingTime { get; private set; }
    public int ConsumedEnergy { get; private set; }
    public List<StylePiece> AcquiredStylePieces { get; private set; } = [];

    public List<Training> Trainings { get; private set; } = [];
    public TrainingState TrainingState { get; private set; } = new();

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
        (Trainings, TrainingState) = (result.Trainings, result.TrainingState);
        TrainingTime += result.TrainingTime;
        ConsumedEnergy += result.ConsumedEnergy;
        AcquiredStylePieces =
        [
            .. AcquiredStylePieces
                .Concat(result.AcquiredStylePieces)
                .GroupBy(piece => piece.StyleId)
                .Select(same => new StylePiece { StyleId = same.Key, Quantity = same.Sum(piece => piece.Quantity) }),
        ];
        TrainingResult.OnNext(Unit.Default);
        UpdateNotification();
    }

    /// <summary>The player has been told, or there was nothing worth telling.</summary>
    public void ForgetResult() => (TrainingTime, ConsumedEnergy, AcquiredStylePieces) = (0, 0, []);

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
