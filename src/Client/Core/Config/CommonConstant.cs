/*
 * Shared limits, intervals and dialog sizes as compile-time constants, some taken from
 * RewardConstant.
 */
namespace Orvane;

public static class CommonConstant
{
    public const int MINUTE_OF_HOUR = 60;
    /// <summary>
    /// 24 * 60; keep it in step with MINUTE_OF_HOUR.
    /// </summary>
    public const int MINUTE_OF_DAY = 1440;
    public const int DIALOG_SCROLL_TOP = 1;
    public const int MAX_MASTER_LEVEL = 50;
    /// <summary>
    /// This and the next two are aliases, so a limit is changed in RewardConstant.
    /// </summary>
    public const int DEFAULT_MAX_COUNT = RewardConstant.MAX_AMOUNT;
    public const int PAID_JEWEL_MAX_COUNT = RewardConstant.MAX_PAID_JEWELS;
    public const int DEFAULT_ITEM_MAX_COUNT = RewardConstant.MAX_STACK;
    public const float BUTTON_START_COUNT_INTERVAL = 0.2f;
    public const float BUTTON_MAX_COUNT_INTERVAL = 0.1f;
    public const float BUTTON_DECREASE_COUNT_INTERVAL = 0.02f;
    public const float APPEAR_TO_STYLE_NORMALIZE_TIME = 0.1f;
    public const float STYLE_GET_ANIMATION_INTERVAL = 0.7f;
    public const float APPEAR_START_INTERVAL = 0.1f;
    public const float PIECE_CONVERT_START_INTERVAL = 0.2f;
    public const float PIECE_CONVERT_NORMALIZE_TIME = 0.5f;

    public enum HelpDialogType
    {
        /// <summary>
        /// Explicit numbers keep their meaning when members are reordered.
        /// </summary>
        NONE = 0,
        SMALL_DIALOG = 1,
        MEDIUM_DIALOG = 2,
        LARGE_DIALOG = 3,
    }
}
