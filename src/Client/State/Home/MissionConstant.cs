namespace Orvane;

public static class MissionConstant
{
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
