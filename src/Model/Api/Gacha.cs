/*
 * Describes the gachas on offer, what a draw brings, and the decks with their chances. GachaList
 * leads to one AugmentedGacha for each gacha, which joins its data with its buttons; an ordinary
 * button comes wrapped with the player's own use of it, while a step-up button stands alone. Both
 * kinds of button work out their currency through GachaConstant. Decks travel apart from the
 * gachas, in GachaDeckList. The lists have no initial value, so a record built by hand must set
 * them.
 */
using System.Text.Json.Serialization;

namespace Orvane.Model.Api;

partial class Records
{
    public GachaButtonResultList GachaButtonResultList;
    public GachaDeckList GachaDeckList;
    public GachaList GachaList;
}

public class GachaListBase
{
    public List<AugmentedGacha> Gachas;
}

public class GachaList : GachaListBase;

public class AugmentedGachaBase
{
    public Gacha Gacha;
    public List<AugmentedGachaButton> GachaButtons;
    /// <summary>
    /// Null where there is no such button. No player records come beside it; its StepNumber tells
    /// the step.
    /// </summary>
    public GachaStepUpButton? GachaStepUpButton;
}

/// <summary>A running gacha with its buttons and the player's use of them.</summary>
public class AugmentedGacha : AugmentedGachaBase;

public class GachaBase
{
    public int GachaId;
    public string Name;
    public int StartAt,
        EndAt;
    public bool DisplaysEndAt,
        IsStepUp;
    public int? GachaVersion;
    public int Priority;
}

public class Gacha : GachaBase;

public class AugmentedGachaButtonBase
{
    public GachaButton GachaButton;
    /// <summary>
    /// Any of these three records may be null, so test the record before its value. DrawnCount and
    /// LeftSeconds can be null even when their record is there.
    /// </summary>
    public PlayerGachaDailyReset? PlayerGachaDailyReset;
    public PlayerGachaLimitCount? PlayerGachaLimitCount;
    public PlayerGachaStartDash? PlayerGachaStartDash;
}

public class AugmentedGachaButton : AugmentedGachaButtonBase;

public class GachaButtonBase
{
    public int GachaButtonId,
        GachaId;
    public string Name;
    public bool IsKakutei;
    public int DrawCount;
    /// <summary>
    /// Read these two through ParseRequiredCurrency, which takes both: either may be null.
    /// </summary>
    public int? RequiredCurrency,
        RequiredGachaTicketId;
    public int RequiredQuantity;
    public int? LimitCount,
        StartDashHours;
    public bool IsDaily;
    public int SortOrder;
}

public class GachaButton : GachaButtonBase
{
    public GachaConstant.RequiredCurrency ParseRequiredCurrency() =>
        GachaConstant.ParseRequiredCurrency(RequiredCurrency, RequiredGachaTicketId);
}

public class GachaStepUpButtonBase
{
    public int GachaStepUpButtonId,
        GachaId;
    public string Name;
    public bool IsKakutei;
    public int DrawCount;
    public int? RequiredCurrency,
        RequiredGachaTicketId;
    public int RequiredQuantity,
        StepNumber;
    public int? NextStepNumber;
}

public class GachaStepUpButton : GachaStepUpButtonBase
{
    public GachaConstant.RequiredCurrency ParseRequiredCurrency() =>
        GachaConstant.ParseRequiredCurrency(RequiredCurrency, RequiredGachaTicketId);
}

public class PlayerGachaDailyResetBase
{
    public bool AlreadyDrawn;
}

public class PlayerGachaDailyReset : PlayerGachaDailyResetBase;

public class PlayerGachaLimitCountBase
{
    public int? DrawnCount;
}

public class PlayerGachaLimitCount : PlayerGachaLimitCountBase;

public class PlayerGachaStartDashBase
{
    /// <summary>
    /// Counts seconds, while StartDashHours on the button counts hours: 24 hours there are 86400
    /// here.
    /// </summary>
    public int? LeftSeconds;
}

public class PlayerGachaStartDash : PlayerGachaStartDashBase;

public class GachaButtonResultListBase
{
    public List<Reward> Items;
    public List<StyleReward> Styles;
    public bool QuantityOverflow;
}

/// <summary>What a draw has brought; the styles in the order in which they were drawn.</summary>
public class GachaButtonResultList : GachaButtonResultListBase;

public class GachaDeckListBase
{
    /// <summary>
    /// The answer has two shapes, one deck or a list with a deck for each step. Test for null
    /// before choosing, and find a step by its StepNumber, not by its place in the list.
    /// </summary>
    public GachaDeck? NotStepUp;
    public List<GachaDeckStep>? StepUp;
}

public class GachaDeckList : GachaDeckListBase;

public class GachaDeckBase
{
    public GachaDeckInfo? NotKakutei,
        Kakutei;
}

/// <summary>The normal deck and the one of the confirmed draw.</summary>
public class GachaDeck : GachaDeckBase;

public class GachaDeckStepBase
{
    public int StepNumber;
    public GachaDeckInfo? NotKakutei,
        Kakutei;
}

public class GachaDeckStep : GachaDeckStepBase;

public class GachaDeckInfoBase
{
    public GachaRarityRates RarityRates;
    public List<GachaDeckCard> Cards;
}

public class GachaDeckInfo : GachaDeckInfoBase;

public class GachaRarityRatesBase
{
    /// <summary>
    /// An explicit name wins over the serializer's naming policy. Under a policy that changes case,
    /// the key would no longer match and the rate would stay null.
    /// </summary>
    [JsonPropertyName("SS")]
    public string SS;

    [JsonPropertyName("S")]
    public string S;

    [JsonPropertyName("A")]
    public string A;
}

/// <summary>The chance of each rarity, as the text that is shown.</summary>
public class GachaRarityRates : GachaRarityRatesBase;

public class GachaDeckCardBase
{
    public int StyleId,
        Rarity;
    public bool IsPickup;
    /// <summary>
    /// Text, like the rarity rates, so sorting by it compares characters: 9 would come after 10.
    /// </summary>
    public string Rate;
    public int DisplayPriority;
}

public class GachaDeckCard : GachaDeckCardBase;
