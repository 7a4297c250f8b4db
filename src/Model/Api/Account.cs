namespace Orvane.Model.Api;

partial class Records
{
    public Error Error;
    public LinkedResponse LinkedResponse;
    public MaintenanceStatusResult MaintenanceStatusResult;
    public PlayerCreateResult PlayerCreateResult;
    public PlayerDetailResult PlayerDetailResult;
    public SigninResponse SigninResponse;
    public StatusResult StatusResult;
}

// Each record is a pair: the base holds the serialized members, the derived class adds local state and helpers.
// Their JSON names are the member names in snake_case. Times are Unix seconds on the server's clock.

public class ErrorBase
{
    public int Code;
    public string Message,
        AssetsVersion,
        MasterVersion,
        RedirectHost;
}

/// <summary>The body of every reply that is not a success.</summary>
public class Error : ErrorBase;

public class SigninResponseBase
{
    public int NextExpire;
    public string Token;
}

/// <summary>An access token and the time at which it expires.</summary>
public class SigninResponse : SigninResponseBase;

public class StatusResultBase
{
    public string AssetsVersion,
        MasterVersion;
}

/// <summary>The versions that the client is to load.</summary>
public class StatusResult : StatusResultBase;

public class LinkedResponseBase
{
    public bool GameCenter,
        GooglePlay,
        Facebook;
}

/// <summary>Which outside accounts are linked to this player.</summary>
public class LinkedResponse : LinkedResponseBase
{
    public bool this[SocialServiceType service] =>
        service switch
        {
            SocialServiceType.GameCenter => GameCenter,
            SocialServiceType.GooglePlay => GooglePlay,
            SocialServiceType.Facebook => Facebook,
            _ => false,
        };
}

public class MaintenanceStatusResultBase
{
    public bool Jewel,
        Shop,
        Gacha,
        Quest;
}

/// <summary>Which areas of the game are under maintenance.</summary>
public class MaintenanceStatusResult : MaintenanceStatusResultBase;

public class PlayerCreateResultBase
{
    public long PlayerId;
    public bool AlreadyCreated;
}

public class PlayerCreateResult : PlayerCreateResultBase
{
    /// <summary>The player has yet to finish or skip the tutorial, even if an earlier call has created them.</summary>
    public bool IsNewcomer;
}

public class PlayerStatusBase
{
    public int Rank,
        TotalExp,
        Free,
        Paid,
        Aurum,
        Stamina,
        MaxStamina,
        StaminaUpdatedAt;
}

/// <summary>Rank, balances and stamina of the player; "free" and "paid" are jewels.</summary>
public class PlayerStatus : PlayerStatusBase;

public class PlayerDetailBase
{
    public long PlayerId;
    public string NickName,
        Comment;
    public int FavoriteStyleId,
        Rank,
        TotalExp;
}

/// <summary>The player's profile.</summary>
public class PlayerDetail : PlayerDetailBase;

public class PlayerDetailResultBase
{
    public PlayerDetail Detail;
    public int TotalCombatPower;
    public MasterLevel MasterLevel;
    public MasterLevelExp MasterLevelExp;
}

public class PlayerDetailResult : PlayerDetailResultBase;

public class MasterLevelBase
{
    public int Ken,
        Taiken,
        Ono,
        Konbou,
        Taijutsu,
        Juu,
        Shouken,
        Yari,
        Yumi,
        Tue;
}

/// <summary>Mastery level of each weapon type.</summary>
public class MasterLevel : MasterLevelBase;

public class MasterLevelExpBase
{
    public int Ken,
        Taiken,
        Ono,
        Konbou,
        Taijutsu,
        Juu,
        Shouken,
        Yari,
        Yumi,
        Tue;
}

/// <summary>Mastery experience of each weapon type.</summary>
public class MasterLevelExp : MasterLevelExpBase;
