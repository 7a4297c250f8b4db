namespace Orvane;

/// <summary>A view, a pane or a dialog: what it shows may hold only until the game's day ends.</summary>
public abstract class ScreenBase : Component
{
    /// <summary>Until when that is up to date: to the end of the game's day, unless it changes more often.</summary>
    public DateTime HoldsUntil { get; private set; }

    protected virtual DateTime NextChange => TimeUtil.FromUnixTime(TimeUtil.GetDayOfWeekCloseTime(TimeManager.Now));

    /// <summary>Before the screen asks for what it shows: an answer may come after the end of the day in which it was sent.</summary>
    private protected void BeginToHold() => HoldsUntil = NextChange;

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
