using Orvane.Model.Api;
using Orvane.Model.Master;
using DayOfWeek = Orvane.Model.Master.DayOfWeek;

namespace Orvane.Model;

/// <summary>When an area is open and how often a day it can be cleared, as the map shows it and the server decides.</summary>
public static class AreaRules
{
    /// <summary>Without any times the window never ends.</summary>
    public static bool IsInWindow(int opensAt, int closesAt, int now) => (opensAt, closesAt) == (0, 0) || opensAt <= now && now < closesAt;

    /// <summary>Every day counts when none is named.</summary>
    public static bool IsItsDay(IReadOnlyCollection<int> daysOfWeek, DayOfWeek today) =>
        daysOfWeek.Count == 0 || daysOfWeek.Contains((int)today);

    /// <summary>On other days than its own, an area is open only in the window that a key has opened.</summary>
    public static bool IsDailyOpen(Area area, int? keyOpenedAt, int? keyClosesAt, DayOfWeek today, int now) =>
        IsItsDay(area.open_days_of_week, today)
        || keyOpenedAt is { } opened && keyClosesAt is { } closes && IsInWindow(opened, closes, now);

    public static bool HasClearsLeft(Area area, DailyAreaInfo? today) =>
        area.daily_clear_limit == 0 || today == null || ClearsLeft(area, today) > 0;

    /// <summary>Of an area that counts them.</summary>
    public static int ClearsLeft(Area area, DailyAreaInfo today) => area.daily_clear_limit + today.OverflowCount - today.ClearCount;
}
