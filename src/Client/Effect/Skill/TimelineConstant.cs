namespace Orvane;

/// <summary>What the clips of the camera track choose between.</summary>
public static class TimelineConstant
{
    public enum TargetType
    {
        NONE = 0,
        CHARACTER = 1,
        ENEMY = 2,
    }

    /// <summary>What a position is measured from.</summary>
    public enum MarkType
    {
        MANUAL = 0,
        CURRENT = 1,
        CHARACTER = 2,
        ENEMY = 3,
        INITIAL = 4,
    }

    /// <summary>The clip's value, the current value plus the clip's, or the standard value.</summary>
    public enum SettingType
    {
        MANUAL = 0,
        CURRENT = 1,
        INITIAL = 2,
    }
}
