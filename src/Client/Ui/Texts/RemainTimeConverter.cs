namespace Orvane.UI;

/// <summary>The remaining time as one number and its unit. It is updated only when called.</summary>
public sealed class RemainTimeConverter : Component
{
    public enum LimitType
    {
        Day,
        Week,
        Month,
    }

    const string MINUTE = "分",
        HOUR = "時間",
        DAY = "日";

    /// <summary>A new day of the game begins at this hour.</summary>
    const int RESET_HOUR = 4,
        HOUR_MINUTES = 60,
        DAY_MINUTES = 1440;

    public Text text = null!;

    /// <summary>"{0}" takes the number and its unit.</summary>
    public string format = "{0}";

    public void SetFromUnixTime(int unixTime) => Show((int)(TimeUtil.FromUnixTime(unixTime) - TimeManager.Now).TotalMinutes);

    /// <param name="resetDayOfWeek">Sunday is 0; only weeks ask for it.</param>
    /// <param name="resetDay">Of the month; only months ask for it.</param>
    public void SetFromTypeLimitType(LimitType type, int resetDayOfWeek, int resetDay)
    {
        var now = TimeManager.Now;
        int passed = (int)now.TimeOfDay.TotalMinutes;
        Show(
            type switch
            {
                LimitType.Day => DAY_MINUTES - passed,
                LimitType.Week => CalculateWeekMinute((resetDayOfWeek - (int)now.DayOfWeek + 7) % 7, passed),
                LimitType.Month => CalculateMonthMinute(now, resetDay, passed),
                _ => 0,
            }
        );
    }

    /// <summary>Beyond one day these are whole days, so that the count of days is right.</summary>
    public static int CalculateWeekMinute(int count, int passed)
    {
        const int RESET = RESET_HOUR * HOUR_MINUTES;
        bool isBeforeReset = passed < RESET;
        return count switch
        {
            0 => isBeforeReset ? RESET - passed : 7 * DAY_MINUTES,
            1 => isBeforeReset ? DAY_MINUTES : DAY_MINUTES + RESET - passed,
            _ => (isBeforeReset ? count : count - 1) * DAY_MINUTES,
        };
    }

    static int CalculateMonthMinute(DateTime now, int resetDay, int passed)
    {
        bool isThisMonth = now.Day < resetDay || now.Day == resetDay && now.Hour < RESET_HOUR;
        int days = resetDay - now.Day + (isThisMonth ? 0 : DateTime.DaysInMonth(now.Year, now.Month));
        return days * DAY_MINUTES + RESET_HOUR * HOUR_MINUTES - passed;
    }

    void Show(int minutes) =>
        text.Value = string.Format(
            format,
            minutes switch
            {
                < HOUR_MINUTES => minutes + MINUTE,
                < DAY_MINUTES => minutes / HOUR_MINUTES + HOUR,
                _ => minutes / DAY_MINUTES + DAY,
            }
        );

    public static RemainTimeConverter Build(string format = "あと{0}")
    {
        var label = Label.Of(Theme.Small with { Size = TextSize.Small }, "", TextAlignment.MiddleCenter).Filling(10, 0, 10);
        var remain = Skin
            .ThumbnailFoot.Make(Skin.Clock.Make().Sized(24, 24).At(0, 0.5f, 6), label.Filling(32, 0, 10))
            .Sized(150, 32)
            .GameObject.Add<RemainTimeConverter>();
        (remain.text, remain.format) = (label, format);
        return remain;
    }
}
