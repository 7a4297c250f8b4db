namespace Orvane;

/// <summary>A view, a pane or a dialog: what it shows may hold only until the game's day ends.</summary>
public abstract class ScreenBase : Component
{
    /// <summary>Periods include the second in which they end, and the server's clock may be a little behind.</summary>
    static readonly TimeSpan margin = TimeSpan.FromSeconds(5);

    DateTime holdsUntil;

    /// <summary>What was over by then is over for the server, too.</summary>
    static DateTime SettledTime => TimeManager.Now - margin;

    internal bool IsOutdated => SettledTime > holdsUntil;

    /// <summary>When something changes next of what the screen shows: at the end of the game's day, unless it changes more often.</summary>
    protected virtual DateTime NextChange(DateTime time) => TimeUtil.FromUnixTime(TimeUtil.GetDayOfWeekCloseTime(time));

    /// <summary>Before the screen asks for what it shows: an answer may come after the end of the day in which it was sent.</summary>
    private protected void BeginToHold() => holdsUntil = NextChange(SettledTime);

    /// <summary>
    /// Asks anew for what has changed with the day, opens again, or closes. <see cref="NewDay"/> calls it once for each change, when the
    /// player is in the middle of nothing.
    /// </summary>
    protected virtual void OnNewDay() { }

    internal void Renew()
    {
        BeginToHold();
        OnNewDay();
    }
}
