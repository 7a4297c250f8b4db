/*
 * Turns a deadline, or the next daily, weekly or monthly reset, into the minutes left and writes
 * them in the largest unit that fits. Both setters hand Show a function rather than a number; Show
 * keeps it and writes its first result. When a pause ends, OnPause calls it again, so the text
 * catches up with the clock without the caller.
 */
using static Orvane.CommonConstant;

namespace Orvane.UI;

/// <summary>The remaining time as one number and its unit. It is updated when called, and when a pause ends.</summary>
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

    public Text text = null!;

    /// <summary>"{0}" takes the number and its unit.</summary>
    public string format = "{0}";

    Func<int>? minutesLeft;

    public void SetFromUnixTime(int unixTime) => Show(() => MinutesUntil(unixTime));

    static int MinutesUntil(int unixTime) => (int)(TimeUtil.FromUnixTime(unixTime) - TimeManager.Now).TotalMinutes;

    /// <param name="resetDayOfWeek">Sunday is 0; only weeks ask for it.</param>
    /// <param name="resetDay">Of the month; only months ask for it.</param>
    /// <param name="endAt">Shown instead of a reset that comes later. 0 never comes.</param>
    public void SetFromTypeLimitType(LimitType type, int resetDayOfWeek, int resetDay, int endAt = 0) =>
        Show(() => MinutesUntilReset(type, resetDayOfWeek, resetDay, endAt));

    static int MinutesUntilReset(LimitType type, int resetDayOfWeek, int resetDay, int endAt)
    {
        var now = TimeManager.Now;
        int passed = (int)now.TimeOfDay.TotalMinutes;
        // A day ends at midnight, while weeks and months turn at CHANGE_IN_THE_DATA_HOUR. The
        // remainder gives 0 to 6 days until the weekday: from Saturday (6) to Monday (1) it is (1
        // - 6 + 7) % 7 = 2.
        int reset = type switch
        {
            LimitType.Day => MINUTE_OF_DAY - passed,
            LimitType.Week => CalculateWeekMinute((resetDayOfWeek - (int)now.DayOfWeek + 7) % 7, passed),
            LimitType.Month => CalculateMonthMinute(now, resetDay, passed),
            _ => 0,
        };
        return endAt == 0 ? reset : Math.Min(reset, MinutesUntil(endAt));
    }

    /// <summary>Beyond one day these are whole days, so that the count of days is right.</summary>
    public static int CalculateWeekMinute(int count, int passed)
    {
        const int RESET = SystemDefine.CHANGE_IN_THE_DATA_HOUR * MINUTE_OF_HOUR;
        bool isBeforeReset = passed < RESET;
        // After the reset hour, a weekday 3 days ahead is only 2 whole days away; before it, 3.
        // With less than a day to go the exact minutes count, and once today's reset has passed a
        // full week is given.
        return count switch
        {
            0 => isBeforeReset ? RESET - passed : 7 * MINUTE_OF_DAY,
            1 => isBeforeReset ? MINUTE_OF_DAY : MINUTE_OF_DAY + RESET - passed,
            _ => (isBeforeReset ? count : count - 1) * MINUTE_OF_DAY,
        };
    }

    static int CalculateMonthMinute(DateTime now, int resetDay, int passed)
    {
        bool isThisMonth = now.Day < resetDay || now.Day == resetDay && now.Hour < SystemDefine.CHANGE_IN_THE_DATA_HOUR;
        // With the reset on the 1st and today the 30th of 31 days, this is 1 - 30 + 31 = 2.
        int days = resetDay - now.Day + (isThisMonth ? 0 : DateTime.DaysInMonth(now.Year, now.Month));
        return days * MINUTE_OF_DAY + SystemDefine.CHANGE_IN_THE_DATA_HOUR * MINUTE_OF_HOUR - passed;
    }

    void Show(Func<int> minutesLeft)
    {
        this.minutesLeft = minutesLeft;
        Write(minutesLeft());
    }

    protected override void OnPause(bool paused)
    {
        // The time may have run out during the pause, so it stops at 0. Before the first setter
        // call there is nothing to write.
        if (!paused && minutesLeft != null)
            Write(Math.Max(0, minutesLeft()));
    }

    /// <summary>
    /// Division drops the rest: 150 minutes become 2 hours.
    /// </summary>
    void Write(int minutes) =>
        text.Value = string.Format(
            format,
            minutes switch
            {
                < MINUTE_OF_HOUR => minutes + MINUTE,
                < MINUTE_OF_DAY => minutes / MINUTE_OF_HOUR + HOUR,
                _ => minutes / MINUTE_OF_DAY + DAY,
            }
        );

    public static RemainTimeConverter Build(string format = "あと{0}")
    {
        var label = Label.Of(Theme.Small with { Size = TextSize.Small }, "", TextAlignment.MiddleCenter).Filling(10, 0, 10);
        var remain = Skin
            .ThumbnailFoot.Make(Skin.Clock.Make().Sized(24, 24).At(0, 0.5f, 6), label.Filling(30, 0, 6))
            .Sized(150, 32)
            .GameObject.Add<RemainTimeConverter>();
        (remain.text, remain.format) = (label, format);
        return remain;
    }
}
