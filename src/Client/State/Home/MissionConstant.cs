namespace Orvane;

public static class MissionConstant
{
    public const int DIALOG_SCROLL_TOP = 1;
    public const int MISSION_TAB_COUNT = 4;
    public const int MAX_EVENT_MISSION_TAB = 4;

    public enum MissionType
    {
        DAILY = 0,
        WEEKLY = 1,
        TOTAL = 2,
        EVENT = 3,
        ALL = 4,
        NONE = 5,
    }
}
