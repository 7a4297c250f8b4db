using Orvane.Model.Master;

namespace Orvane.Model.Api;

partial class Records
{
    public HomeGuestResult HomeGuestResult;
    public HomeResult HomeResult;
    public PresentBoxList PresentBoxList;
    public PresentBoxOpenResult PresentBoxOpenResult;
    public StyleEpisodeList StyleEpisodeList;
    public StyleEpisodeResult StyleEpisodeResult;
}

public class HomeResultBase
{
    public List<LoginBonus> LoginBonus;

    /// <summary>With the bonuses of a day: something in the notices began since the player's last one.</summary>
    public bool HasNews;
    public string NickName;
    public int PartyCombatPower;
    public List<int> PartyStyleIds;
    public List<AugmentedGacha> Gachas;
    public NotifyResult PresentBox,
        Training,
        Expedition,
        Mission;
}

/// <summary>What the home screen shows: bonuses of this visit, the active party, and the badges.</summary>
public class HomeResult : HomeResultBase;

public class NotifyResultBase
{
    public int Count;
}

/// <summary>The number on a badge.</summary>
public class NotifyResult : NotifyResultBase;

public class LoginBonusBase
{
    public int LoginBonusId,
        DaysCount;
    public int? TotalDaysCount;

    /// <summary>The player may see it on a later day.</summary>
    public int GivenAt;

    /// <summary>When the player's time for it ends; none where nothing is lost by staying away.</summary>
    public int? EndAt;

    /// <summary>What became of the styles among today's rewards.</summary>
    public List<StyleReward> StyleRewards;

    /// <summary>Some of today's rewards had no room and wait among the presents.</summary>
    public bool SendToPresentBox;
}

public class LoginBonus : LoginBonusBase;

public class HomeGuestResultBase
{
    public List<OtherPlayer> OtherPlayers;
}

public class HomeGuestResult : HomeGuestResultBase;

public class OtherPlayerBase
{
    public string NickName;
    public int StyleId;
}

/// <summary>A visitor in the town.</summary>
public class OtherPlayer : OtherPlayerBase;

public class PresentBoxListBase
{
    public List<PresentBox> PresentBoxes;

    /// <summary>How many there are, as far as the box counts. The list may hold fewer.</summary>
    public int Count;
}

public class PresentBoxList : PresentBoxListBase;

public class PresentBoxBase
{
    public int Id,
        RewardType,
        RewardId,
        Quantity;
    public string Message;
    public int ExpiredAt,
        ReceivedAt;
    public int? OpenedAt;
}

/// <summary>One present; without an opening time it still waits.</summary>
public class PresentBox : PresentBoxBase, IReward
{
    public new RewardType GetType() => (RewardType)RewardType;

    public int GetId() => RewardId;

    public int GetQuantity() => Quantity;
}

public class PresentBoxOpenResultBase
{
    public List<int> OpenedIds,
        FailedIds;
    public List<Reward> Rewards;
    public List<StyleReward> StyleRewards;
}

public class PresentBoxOpenResult : PresentBoxOpenResultBase;

public class StyleEpisodeListBase
{
    public List<StyleEpisode> StyleEpisodes;
}

public class StyleEpisodeList : StyleEpisodeListBase;

public class StyleEpisodeBase
{
    public int Id,
        StyleEpisodeId;
    public int? LastClearedAt;
}

public class StyleEpisode : StyleEpisodeBase;

public class StyleEpisodeResultBase
{
    public List<Reward> Rewards;
    public bool SendToPresentBox,
        QuantityOverflow;
    public List<QuestStyleReward> StyleRewards;
}

public class StyleEpisodeResult : StyleEpisodeResultBase;
