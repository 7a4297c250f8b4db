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
    readonly List<(Fault Fault, int Left)> waiting = [];
    volatile bool any;

    public void Add(Fault fault)
    {
        lock (gate)
            waiting.Add((fault, fault.Times));
        any = true;
    }

    public void Clear()
    {
        lock (gate)
            waiting.Clear();
        any = false;
    }

    /// <summary>The faults of one call; each is then used up by one.</summary>
    internal IReadOnlyList<Fault> Take(string path)
    {
        if (!any)
            return [];
        lock (gate)
        {
            var taken = new List<Fault>();
            for (int i = waiting.Count - 1; i >= 0; i--)
            {
                var (fault, left) = waiting[i];
                if (fault.Path != "*" && !string.Equals(fault.Path, path, StringComparison.OrdinalIgnoreCase))
                    continue;
                taken.Add(fault);
                if (left > 1)
                    waiting[i] = (fault, left - 1);
                else
                    waiting.RemoveAt(i);
            }
            any = waiting.Count > 0;
            return taken;
        }
    }
}
