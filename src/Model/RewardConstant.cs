namespace Orvane;

/// <summary>The resources that rewards name, and how much of a reward a player can hold.</summary>
public static class RewardConstant
{
    public const int PAID_JEWEL_ID = 100001,
        FREE_JEWEL_ID = 100002,
        AURUM_ID = 100003,
        STAMINA_ID = 100004,
        GUILD_POINT_ID = 100005;

    /// <summary>The points that pieces of styles turn into.</summary>
    public const int WHITE_CRYSTAL_ID = 860001;

    /// <summary>Of aurum, of points, and of free and paid jewels together.</summary>
    public const int MAX_AMOUNT = 99_999_999;
    public const int MAX_PAID_JEWELS = 10_000_000;

    /// <summary>Of an item whose row names no limit.</summary>
    public const int MAX_STACK = 9999;
}
