namespace Orvane;

/// <summary>The general resources that rewards name.</summary>
public static class RewardConstant
{
    public const int PAID_JEWEL_ID = 100001,
        FREE_JEWEL_ID = 100002,
        AURUM_ID = 100003,
        STAMINA_ID = 100004,
        GUILD_POINT_ID = 100005;
}
