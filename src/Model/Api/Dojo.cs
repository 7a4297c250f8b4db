/*
 * Describes the data of style training, style enhancement and expeditions. Requests such as
 * TrainingAssign and SupplyEnergyRequest are bare values, while the results bring the new state
 * along with the yield. Most types only carry fields; ExpeditionList also works out which
 * characters are bound to expeditions, and ExpeditionCharacterGrowth picks the stats to show. Both
 * compute their lists anew at each use, so they follow changes of the fields.
 */
namespace Orvane.Model.Api;

partial class Records
{
    public ExpeditionList ExpeditionList;
    public ExpeditionResult ExpeditionResult;
    public StyleEnhanceResult StyleEnhanceResult;
    public SupplyEnergyRequest SupplyEnergyRequest;
    public TrainingAssign TrainingAssign;
    public TrainingResult TrainingResult;
    public TrainingStateResult TrainingStateResult;
}

public class StyleEnhanceResultBase
{
    /// <summary>
    /// Two whole styles rather than a list of changes, so a reader compares them field by field.
    /// </summary>
    public StyleDetail Before,
        After;
    public int BeforeMasterLevelExp,
        AfterMasterLevelExp;
}

public class StyleEnhanceResult : StyleEnhanceResultBase;

public class TrainingStateBase
{
    public int MokujinCount,
        CurrentEnergy,
        LastTrainingAt;
}

/// <summary>Training places and the energy that they share.</summary>
public class TrainingState : TrainingStateBase;

public class TrainingStateResultBase
{
    public TrainingState TrainingState;
}

public class TrainingStateResult : TrainingStateResultBase;

public class TrainingBase
{
    public int StyleId,
        Position,
        RemainingSeconds;
}

public class Training : TrainingBase;

public class TrainingResultBase
{
    public int TrainingTime,
        ConsumedEnergy;
    public List<Training> Trainings;
    /// <summary>
    /// The state comes with the yield, so a client can replace its TrainingState without a second
    /// request.
    /// </summary>
    public TrainingState TrainingState;
    public List<StylePiece> AcquiredStylePieces;
}

/// <summary>The training's yield since the last request for it.</summary>
public class TrainingResult : TrainingResultBase;

public class StylePieceBase
{
    public int StyleId,
        Quantity;
}

public class StylePiece : StylePieceBase;

public class TrainingAssignBase
{
    /// <summary>
    /// Names a style and a place only; the remaining seconds appear in Training, on the side of the
    /// result.
    /// </summary>
    public int StyleId,
        Position;
}

public class TrainingAssign : TrainingAssignBase;

public class SupplyEnergyRequestBase
{
    public int ItemId,
        Quantity;
}

public class SupplyEnergyRequest : SupplyEnergyRequestBase;

public class ExpeditionBase
{
    public int ExpeditionId;
    /// <summary>
    /// Null is a missing time and differs from 0, so test for it before calculating with these.
    /// </summary>
    public int? StartAt,
        EndAt;
    public List<int> CharacterIds;
}

public class ExpeditionListBase
{
    public List<Expedition> Expeditions;
    public ExpeditionReturnState ExpeditionReturnState;
}

public class ExpeditionList : ExpeditionListBase
{
    /// <summary>
    /// Joins the lists of all expeditions in their order and keeps duplicates. An expedition whose
    /// list is null adds nothing: [1, 2], null and [3] give [1, 2, 3]. Expeditions itself must not
    /// be null, or this throws.
    /// </summary>
    public List<int> CharacterIds => [.. Expeditions.SelectMany(e => e.CharacterIds ?? [])];

    /// <summary>The characters that are bound to another expedition than this one.</summary>
    public List<int> GetImpossibleCharacterIds(int expeditionId) =>
        [.. Expeditions.Where(e => e.ExpeditionId != expeditionId).SelectMany(e => e.CharacterIds ?? [])];
}

public class ExpeditionReturnStateBase
{
    public int ReturnCount;
}

/// <summary>How many early returns were paid with jewels.</summary>
public class ExpeditionReturnState : ExpeditionReturnStateBase;

public class ExpeditionResultBase
{
    public List<ExpeditionCharacterGrowth> CharacterGrowths;
    public List<Reward> Rewards;
    /// <summary>
    /// Both flags apply to the result as a whole; they do not tell which reward was concerned.
    /// </summary>
    public bool SendToPresentBox,
        QuantityOverflow;
    public List<QuestStyleReward> StyleRewards;
}

public class ExpeditionResult : ExpeditionResultBase;

public class ExpeditionCharacterGrowthBase : CharacterGrowthBase
{
    public int BeforeStyleExp,
        AfterStyleExp;
}

/// <summary>
/// RaisedStatuses keeps the fixed order of its table and drops zero and negative values: with Hp 5,
/// Ai 2 and the rest 0 it gives HP 5, then 愛 2. If nothing has grown, the list is empty, not null.
/// </summary>
public class ExpeditionCharacterGrowth : ExpeditionCharacterGrowthBase
{
    /// <summary>The stats that have grown, with their names.</summary>
    public List<KeyValuePair<string, int>> RaisedStatuses =>
        [
            .. new KeyValuePair<string, int>[]
            {
                new("HP", Hp),
                new("腕力", Wanryoku),
                new("体力", Tairyoku),
                new("器用さ", Kiyousa),
                new("素早さ", Subayasa),
                new("知力", Chiryoku),
                new("精神", Seishin),
                new("愛", Ai),
                new("魅力", Miryoku),
            }.Where(status => status.Value > 0),
        ];
}
