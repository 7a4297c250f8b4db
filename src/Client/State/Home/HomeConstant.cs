namespace Orvane;

/// <summary>Bounds and words of the present box and of sales.</summary>
public static class HomeConstant
{
    public const int PRESENT_BOX_ALL_GET_MAX_COUNT = 100;
    public const int SELL_ITEM_MAX_COUNT = 30;
    public const string SELL_TEXT = "売却";
    public const string CONVERT_TEXT = "変換";
    public const int WHITE_CRYSTAL_ID = RewardConstant.WHITE_CRYSTAL_ID;

    public enum PresentType
    {
        RECEIVE = 0,
        HISTORY = 1,
        MAX = 2,
    }
}
