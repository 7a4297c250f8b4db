using System.Buffers;
using System.Collections.Frozen;
using System.Globalization;
using Microsoft.AspNetCore.Http;
using Orvane.Model.Api;
using Orvane.Server.Accounts;
using Orvane.Server.Players;
using Orvane.Server.Storage;
using Orvane.Server.Switches;

namespace Orvane.Server.Calls;

/// <summary>
/// The way of every call: fault switches, maintenance, versions, token, the player's lock, the stored reply of a repeated
/// request, the work itself, and one transaction that holds both what has changed and the reply.
/// </summary>
sealed class CallPipeline(
    Database database, AccountStore accounts, PlayerStore players, ServerClock clock, ServerSwitches switches, Func<World> world,
    FrozenDictionary<string, Endpoint> endpoints)
{
    const int REPLY_SECONDS = 24 * 60 * 60;
    const int MAX_BODY = 1 << 20;

    // A client that came with old data could never learn of the new: here it asks for the versions.
    static readonly FrozenSet<string> anyVersion = FrozenSet.Create("/status", "/player/create");

    public bool Knows(string path) => endpoints.ContainsKey(path);

    public async Task Answer(HttpContext http)
    {
        string path = http.Request.Path.Value!;
        var faults = switches.Faults.Take(path);
        foreach (var fault in faults)
            if (fault.Kind == FaultKind.Delay) await Task.Delay(fault.Number, http.RequestAborted);
        if (Has(faults, FaultKind.DropBefore))
        {
            http.Abort();
            return;
        }

        if (!Has(faults, FaultKind.NoTime))
            http.Response.Headers["X-Orvane-Server-Time"] = clock.Now.ToString(CultureInfo.InvariantCulture);
        var reply = Forced(faults) ?? await Work(http, path);

        if (Has(faults, FaultKind.DropAfter))
        {
            http.Abort();
            return;
        }
        if (Has(faults, FaultKind.Garble)) reply = reply with { Body = reply.Body[..(reply.Body.Length / 2)] };
        http.Response.StatusCode = reply.Status;
        http.Response.ContentType = "application/json";
        http.Response.ContentLength = reply.Body.Length;
        // Left in the buffer, the body goes out with the headers when the call ends.
        http.Response.BodyWriter.Write(reply.Body);
    }

    static bool Has(IReadOnlyList<Fault> faults, FaultKind kind)
    {
        foreach (var fault in faults)
            if (fault.Kind == kind) return true;
        return false;
    }

    static Reply? Forced(IReadOnlyList<Fault> faults)
    {
        foreach (var fault in faults)
        {
            if (fault.Kind == FaultKind.Refuse) return Reply.Refused((Code)fault.Number, "switched", fault.RedirectHost);
            if (fault.Kind == FaultKind.Status) return new Reply(fault.Number, []);
        }
        return null;
    }

    async Task<Reply> Work(HttpContext http, string path)
    {
        try
        {
            var endpoint = endpoints[path];
            var headers = http.Request.Headers;
            CheckHeaders(path, headers);
            var body = await Read(http.Request);
            long account = endpoint.Access == Access.Open ? 0
                : accounts.Authenticate(headers["X-Orvane-Device-Secret"].ToString(), headers["X-Orvane-Token"].ToString());
            if (account != 0) switches.LatestAccount = account;

            var seat = players.Seat(account);
            await seat.Gate.WaitAsync();
            try
            {
                return Run(endpoint, seat, headers, body);
            }
            finally
            {
                seat.Gate.Release();
            }
        }
        catch (Refusal refusal)
        {
            return Reply.Refused(refusal.Code, refusal.Message);
        }
    }

    void CheckHeaders(string path, IHeaderDictionary headers)
    {
        Refusal.Unless(!switches.Maintenance, "", Code.Maintenance);
        bool isJson = headers.ContentType.ToString().StartsWith("application/json", StringComparison.OrdinalIgnoreCase);
        Refusal.Unless(isJson && headers.ContainsKey("X-Orvane-Platform"), "A header is missing.");
        string client = headers["X-Orvane-Client-Version"].ToString();
        Refusal.Unless(client != "", "The client does not tell its version.");
        if (anyVersion.Contains(path) || path.StartsWith("/auth/", StringComparison.Ordinal)) return;

        Refusal.Unless(switches.ClientVersion is null or "" || client == switches.ClientVersion, "", Code.ClientOutOfDate);
        var versions = switches.Versions(world().Versions);
        Refusal.Unless(IsCurrent("X-Orvane-Master-Version", versions.MasterVersion)
            && IsCurrent("X-Orvane-Assets-Version", versions.AssetsVersion), "", Code.DataOutOfDate);

        bool IsCurrent(string header, string version) =>
            !headers.TryGetValue(header, out var sent) || sent.ToString() is "" || sent.ToString() == version;
    }

    static async Task<ReadOnlyMemory<byte>> Read(HttpRequest request)
    {
        if (request.ContentLength is null or 0 && !request.Headers.ContainsKey("Transfer-Encoding")) return default;
        Refusal.Unless(request.ContentLength is not > MAX_BODY, "The body is too large.");
        var stream = new MemoryStream();
        var buffer = new byte[8192];
        for (int n; (n = await request.Body.ReadAsync(buffer)) > 0;)
        {
            stream.Write(buffer, 0, n);
            Refusal.Unless(stream.Length <= MAX_BODY, "The body is too large.");
        }
        return stream.GetBuffer().AsMemory(0, (int)stream.Length);
    }

    Reply Run(Endpoint endpoint, Seat seat, IHeaderDictionary headers, ReadOnlyMemory<byte> body)
    {
        string request = seat.Account == 0 ? "" : headers["X-Orvane-Request-Id"].ToString();
        if (request != "" && Stored(seat.Account, request) is { } stored) return stored;

        Reply reply;
        PlayerState? player = null;
        List<Action> writes = [];
        try
        {
            var call = Begin(seat, headers);
            Refusal.Unless(endpoint.Access != Access.Player || call.HasPlayer, "The account has no player.", Code.NoPlayer);
            object record = endpoint.Run(call, body);
            reply = new Reply(200, Write(record));
            if (endpoint.Changes) (player, writes) = (call.PlayerOrNone, call.Writes);
        }
        catch (Refusal refusal)
        {
            // The state in memory may hold half of the change; the stored one is whole.
            seat.Player = null;
            reply = Reply.Refused(refusal.Code, refusal.Message);
            if (!Reply.IsFinal(refusal.Code)) return reply;
        }
        catch (OverflowException)
        {
            seat.Player = null;
            return Reply.Refused(Code.Refused, "A number is too large.");
        }
        catch
        {
            seat.Player = null;
            throw;
        }
        if (player == null && request == "") return reply;

        Dictionary<string, byte[]> written = [];
        try
        {
            database.Transaction(() =>
            {
                if (player != null) written = players.Write(seat, player);
                foreach (var write in writes) write();
                if (request != "") Keep(seat.Account, request, reply);
            });
        }
        catch
        {
            seat.Player = null;
            throw;
        }
        if (player != null) PlayerStore.Keep(seat, player, written);
        return reply;
    }

    Call Begin(Seat seat, IHeaderDictionary headers)
    {
        var call = new Call
        {
            World = world(), Accounts = accounts, Headers = headers, Account = seat.Account, Now = clock.Now,
            Random = switches.NextRandom(),
        };
        if (seat.Account != 0 && players.Load(seat) is { } loaded)
        {
            call.Player = loaded;
            Upkeep.Run(call);
        }
        return call;
    }

    /// <summary>Changes a player without a call, as tests do.</summary>
    public async Task Act(long account, Action<Call> act)
    {
        var seat = players.Seat(account);
        await seat.Gate.WaitAsync();
        try
        {
            var call = Begin(seat, new HeaderDictionary());
            act(call);
            Dictionary<string, byte[]> written = [];
            database.Transaction(() => written = players.Write(seat, call.Player));
            PlayerStore.Keep(seat, call.Player, written);
        }
        catch
        {
            seat.Player = null;
            throw;
        }
        finally
        {
            seat.Gate.Release();
        }
    }

    static byte[] Write(object record) =>
        System.Text.Json.JsonSerializer.SerializeToUtf8Bytes(record, ApiJson.Options.GetTypeInfo(record.GetType()));

    Reply? Stored(long account, string request)
    {
        var rows = database.Rows("SELECT status, body FROM replies WHERE account = $1 AND request = $2",
            row => new Reply(row.GetInt32(0), (byte[])row[1]), account, request);
        return rows.Count == 0 ? null : rows[0];
    }

    void Keep(long account, string request, Reply reply)
    {
        database.Run("DELETE FROM replies WHERE at < $1", ServerClock.Machine - REPLY_SECONDS);
        database.Run("INSERT OR REPLACE INTO replies VALUES ($1, $2, $3, $4, $5)", account, request, reply.Status, reply.Body,
            ServerClock.Machine);
    }
}
