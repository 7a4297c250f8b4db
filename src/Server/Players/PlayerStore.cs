/*
 * Holds one seat for each account in memory and moves its player between the database and
 * PlayerState. Each member of PlayerState is a row of its own with JSON in it. Load keeps the raw
 * bytes of the rows in Seat.Stored, and Write compares against them to find what changed. Write
 * leaves the seat as it is and returns the new bytes, because its transaction may still be rolled
 * back.
 */
using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Orvane.Model.Api;
using Orvane.Server.Storage;

namespace Orvane.Server.Players;

/// <summary>One account while the server runs: its lock and, once asked for, its player as it is stored.</summary>
sealed class Seat(long account)
{
    public long Account => account;
    /// <summary>
    /// Lets one holder in at a time. Load, Write and Delete don't take it themselves, so their
    /// caller must hold it while it uses the seat.
    /// </summary>
    public SemaphoreSlim Gate { get; } = new(1, 1);
    public PlayerState? Player { get; set; }
    /// <summary>
    /// JSON bytes by the snake case name of the PlayerState member.
    /// </summary>
    public Dictionary<string, byte[]> Stored { get; } = [];
}

/// <summary>Keeps players in memory as they stand in the file.</summary>
sealed class PlayerStore(Database database)
{
    static readonly JsonSerializerOptions json = PlayerContext.Default.Options;
    /// <summary>
    /// The names come from the naming policy, so renaming a member of PlayerState also changes the
    /// key under which its row is looked up.
    /// </summary>
    static readonly IList<JsonPropertyInfo> parts = json.GetTypeInfo(typeof(PlayerState)).Properties;

    readonly ConcurrentDictionary<long, Seat> seats = [];

    /// <summary>
    /// Callers that race for a new account all get the same seat, and so share one gate.
    /// </summary>
    public Seat Seat(long account) => seats.GetOrAdd(account, id => new Seat(id));

    /// <summary>The player of this account, or none when it was never created.</summary>
    public PlayerState? Load(Seat seat)
    {
        if (seat.Player != null)
            return seat.Player;
        // Delete leaves the old bytes here; without this a deleted account would seem to have rows
        // still.
        seat.Stored.Clear();
        foreach (
            var (part, bytes) in database.Rows(
                "SELECT part, json FROM players WHERE account = $1",
                row => (row.GetString(0), (byte[])row[1]),
                seat.Account
            )
        )
        {
            seat.Stored[part] = bytes;
        }
        if (seat.Stored.Count == 0)
            return null;

        var player = new PlayerState();
        foreach (var part in parts)
        {
            // A member without a row keeps the default that PlayerState gives it.
            if (seat.Stored.TryGetValue(part.Name, out var bytes))
                part.Set!(player, JsonSerializer.Deserialize(bytes, json.GetTypeInfo(part.PropertyType)));
        }
        return seat.Player = player;
    }

    /// <summary>Writes what has changed and tells it; runs inside the transaction of the call.</summary>
    public Dictionary<string, byte[]> Write(Seat seat, PlayerState player)
    {
        var changed = new Dictionary<string, byte[]>();
        foreach (var part in parts)
        {
            var stored = seat.Stored.GetValueOrDefault(part.Name);
            var bytes = JsonBytes.Of(part.Get!(player), json.GetTypeInfo(part.PropertyType), stored);
            // Compares references, not contents: a member counts as unchanged only when
            // JsonBytes.Of hands back the stored array itself.
            if (bytes == stored)
                continue;
            database.Run("INSERT OR REPLACE INTO players VALUES ($1, $2, $3)", seat.Account, part.Name, bytes);
            changed[part.Name] = bytes;
        }
        return changed;
    }

    public void Delete(Seat seat)
    {
        // Both tables are emptied together or not at all. The player in memory goes only
        // afterwards, so a failed transaction leaves it loaded.
        database.Transaction(() =>
        {
            database.Run("DELETE FROM players WHERE account = $1", seat.Account);
            database.Run("DELETE FROM last_replies WHERE account = $1", seat.Account);
        });
        seat.Player = null;
    }
}

[JsonSourceGenerationOptions(
    GenerationMode = JsonSourceGenerationMode.Metadata,
    IncludeFields = true,
    IgnoreReadOnlyProperties = true,
    PropertyNamingPolicy = JsonKnownNamingPolicy.SnakeCaseLower
)]
[JsonSerializable(typeof(PlayerState))]
sealed partial class PlayerContext : JsonSerializerContext;
