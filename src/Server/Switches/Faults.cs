using Orvane.Server.Calls;

namespace Orvane.Server.Switches;

/// <summary>What goes wrong with a call on purpose.</summary>
public enum FaultKind
{
    /// <summary>Refused with the code in <see cref="Fault.Number"/>.</summary>
    Refuse,

    /// <summary>Answered with this HTTP status and no record.</summary>
    Status,

    /// <summary>Answered late by so many milliseconds.</summary>
    Delay,

    /// <summary>The connection breaks before anything was done.</summary>
    DropBefore,

    /// <summary>Everything is done, then the connection breaks.</summary>
    DropAfter,

    /// <summary>The reply cannot be read.</summary>
    Garble,

    /// <summary>The reply does not tell the time.</summary>
    NoTime,
}

/// <summary>A fault for the next calls of a path; "*" stands for all paths.</summary>
public sealed record Fault(string Path, FaultKind Kind, int Times = 1, int Number = (int)Code.Refused, string RedirectHost = "");

/// <summary>Faults that tests have asked for and that still wait for their calls.</summary>
public sealed class Faults
{
    readonly Lock gate = new();
    readonly List<Waiting> waiting = [];
    volatile bool any;

    /// <summary>
    /// The moment in which a call arrives, where time stands still until all calls of a frame are answered. Those of one moment arrive in
    /// any order, so they share a fault. Without it each call is a moment of its own.
    /// </summary>
    public Func<DateTime>? Moment { get; set; }

    public void Add(Fault fault)
    {
        lock (gate)
            waiting.Add(new Waiting(fault));
        any = true;
    }

    public void Clear()
    {
        lock (gate)
            waiting.Clear();
        any = false;
    }

    /// <summary>The faults of one call, the latest first; each is then used up by one.</summary>
    internal IReadOnlyList<Fault> Take(string path)
    {
        if (!any)
            return [];
        lock (gate)
        {
            var now = Moment?.Invoke();
            waiting.RemoveAll(fault => fault.Left == 0 && (now == null || fault.LastHit != now));
            any = waiting.Count > 0;
            return [.. waiting.FindAll(fault => fault.TryHit(path, now)).Select(fault => fault.Fault).Reverse()];
        }
    }

    sealed class Waiting(Fault fault)
    {
        public Fault Fault => fault;
        public int Left { get; private set; } = fault.Times;
        public DateTime? LastHit { get; private set; }

        public bool TryHit(string path, DateTime? now)
        {
            if (fault.Path != "*" && !string.Equals(fault.Path, path, StringComparison.OrdinalIgnoreCase))
                return false;
            if (now == null || LastHit != now)
                (Left, LastHit) = (Left - 1, now);
            return true;
        }
    }
}
