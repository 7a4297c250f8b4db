using Orvane.Server.Storage;

namespace Orvane.Server;

/// <summary>The game's time: the machine's clock, moved by a stored offset, or standing still. Never at or before 0.</summary>
public sealed class ServerClock
{
    readonly Database database;
    readonly Func<long> source;
    long offset;
    long? frozen;

    internal ServerClock(Database database, Func<long>? source = null)
    {
        this.database = database;
        this.source = source ?? (() => DateTimeOffset.UtcNow.ToUnixTimeSeconds());
        offset = Read("clock_offset") ?? 0;
        frozen = Read("clock_frozen");
    }

    /// <summary>Unix seconds of the machine's own clock; access tokens expire by it.</summary>
    public long Machine => source();

    /// <summary>Unix seconds of the game's time.</summary>
    public int Now => (int)Math.Clamp(frozen ?? source() + offset, 1, int.MaxValue);

    public void Set(DateTimeOffset time) => MoveTo(time.ToUnixTimeSeconds());

    public void Shift(TimeSpan by) => MoveTo(Now + (long)by.TotalSeconds);

    public void Freeze() => Save(offset, Now);

    public void Unfreeze() => Save(Now - source(), null);

    public static DateTime ToLocal(int unixSeconds) => DateTimeOffset.FromUnixTimeSeconds(unixSeconds).LocalDateTime;

    void MoveTo(long now) => Save(now - source(), frozen == null ? null : now);

    void Save(long newOffset, long? newFrozen)
    {
        database.Transaction(() =>
        {
            Write("clock_offset", newOffset);
            Write("clock_frozen", newFrozen);
        });
        (offset, frozen) = (newOffset, newFrozen);
    }

    long? Read(string name) => database.Number("SELECT CAST(value AS INTEGER) FROM settings WHERE name = $1", name);

    void Write(string name, long? value)
    {
        if (value is { } number)
            database.Run("INSERT OR REPLACE INTO settings VALUES ($1, $2)", name, number.ToString());
        else
            database.Run("DELETE FROM settings WHERE name = $1", name);
    }
}
