/*
 * Runs work on a player under the gate of the account's seat, which At takes and releases. Run
 * first looks for a reply kept under the request id; failing that, Begin loads the player and runs
 * Upkeep, Answer calls the handler, and Save writes player and reply in one transaction. Only then
 * does the player return to its seat, so an exception on the way leaves the seat without the
 * half-changed one.
 */
using Microsoft.AspNetCore.Http;
using Orvane.Model.Api;
using Orvane.Server.Accounts;
using Orvane.Server.Players;
using Orvane.Server.Storage;
using Orvane.Server.Switches;

namespace Orvane.Server.Calls;

/// <summary>
/// Does the work of a call: one at a time for each account, a repeated request only once, and what has changed together with
/// the reply in one transaction.
/// </summary>
sealed class PlayerDesk(
    Database database,
    AccountStore accounts,
    PlayerStore players,
    ServerClock clock,
    ServerSwitches switches,
    Func<World> world,
    NextRows nextRows
)
{
    /// <summary>A client repeats only the few requests whose answers it still waits for.</summary>
    const int KEPT_REPLIES = 20;

    public Task<Reply> Run(Endpoint endpoint, long account, IHeaderDictionary headers, ReadOnlyMemory<byte> body) => At(account, seat =>
        {
            string request = account == 0 ? "" : headers["X-Orvane-Request-Id"].ToString();
            // Answered before Begin, so a repeated request runs neither the upkeep nor the handler
            // again.
            if (request != "" && Stored(account, request) is { } stored)
                return stored;

            var call = Begin(seat, headers);
            var reply = Answer(endpoint, call, body, out bool isFinal);
            bool isDone = reply.Status == StatusCodes.Status200OK,
                isChanged = isDone && (endpoint.Changes || call.MustSave);
            // A reply is also kept when no player is saved: a read with a request id gets here,
            // and so does a final refusal. After a refusal that is not final, nothing is kept and
            // the same request runs anew.
            if (isChanged || isFinal && request != "")
            {
                // Passing null leaves out the player and the call's Writes, so a refused call
                // stores its reply alone.
                Save(seat, isChanged ? call : null, () =>
                {
                    if (request != "")
                        Keep(account, request, reply);
                });
            }
            if (isDone)
                seat.Player = call.PlayerOrNone;
            return reply;
        });

    /// <summary>Changes a player without a call, as tests do.</summary>
    public Task Act(long account, Action<Call> act) => At(account, seat =>
        {
            var call = Begin(seat, new HeaderDictionary());
            // No refusal is caught here: what act throws reaches the caller, and nothing is saved.
            act(call);
            Save(seat, call, () => { });
            seat.Player = call.PlayerOrNone;
            return true;
        });

    /// <summary>Reads a player from the file, without touching the one in memory.</summary>
    public Task<PlayerState?> Peek(long account) => At(account, _ => players.Load(new Seat(account)));

    /// <summary>The account stays, its player goes.</summary>
    public Task Forget(long account) => At(account, seat =>
        {
            players.Delete(seat);
            return true;
        });

    async Task<T> At<T>(long account, Func<Seat, T> work)
    {
        // The wait stands outside the try, so a gate that was not entered is not released.
        var seat = players.Seat(account);
        await seat.Gate.WaitAsync();
        try
        {
            return work(seat);
        }
        finally
        {
            seat.Gate.Release();
        }
    }

    // The player leaves its seat while it is worked on: after a refusal or an error the next call finds it as it is stored.
    Call Begin(Seat seat, IHeaderDictionary headers)
    {
        // World and time are fetched once, so the whole call works with the same data and the same
        // moment.
        var call = new Call
        {
            World = world(),
            HasOldRows = nextRows.AreMissing,
            Accounts = accounts,
            Headers = headers,
            Account = seat.Account,
            Now = clock.Now,
            Random = switches.NextRandom(),
        };
        if (seat.Account != 0 && players.Load(seat) is { } player)
        {
            seat.Player = null;
            call.Player = player;
            // Needs call.Player to be set. It may set MustSave, which makes even a reading call
            // save.
            Upkeep.Run(call);
        }
        return call;
    }

    static Reply Answer(Endpoint endpoint, Call call, ReadOnlyMemory<byte> body, out bool isFinal)
    {
        // Holds for success and overflow too; only a Refusal can change it, by its code.
        isFinal = true;
        try
        {
            Refusal.Unless(endpoint.Access != Access.Player || call.HasPlayer, "The account has no player.", Code.NoPlayer);
            // The reply is turned into bytes before anything is saved, so a failure in writing the
            // JSON also leaves the stored player as it was.
            return new Reply(StatusCodes.Status200OK, ApiJson.Write(endpoint.Run(call, body)));
        }
        catch (Refusal refusal)
        {
            isFinal = Reply.IsFinal(refusal.Code);
            return Reply.Refused(refusal.Code, refusal.Message);
        }
        catch (OverflowException)
        {
            return Reply.Refused(Code.Refused, "A number is too large.");
        }
    }

    void Save(Seat seat, Call? changed, Action also)
    {
        Dictionary<string, byte[]> written = [];
        database.Transaction(() =>
        {
            // A call may have no player and still have Writes, which then run without it.
            if (changed?.PlayerOrNone is { } player)
                written = players.Write(seat, player);
            foreach (var write in changed?.Writes ?? [])
                write();
            also();
        });
        // Reached only when the transaction has not thrown, so Stored does not get ahead of the
        // database.
        foreach (var (part, bytes) in written)
            seat.Stored[part] = bytes;
    }

    Reply? Stored(long account, string request)
    {
        var rows = database.Rows(
            "SELECT status, body FROM last_replies WHERE account = $1 AND request = $2",
            row => new Reply(row.GetInt32(0), (byte[])row[1]),
            account,
            request
        );
        return rows.Count == 0 ? null : rows[0];
    }

    /// <summary>
    /// Runs inside Save's transaction, so a reply is not kept without the change it reports.
    /// </summary>
    void Keep(long account, string request, Reply reply)
    {
        database.Run("INSERT OR REPLACE INTO last_replies VALUES ($1, $2, $3, $4)", account, request, reply.Status, reply.Body);
        // OFFSET 20 picks the 21st newest row of the account, and that one goes with all older
        // ones. With rowids 1 to 21 the inner query gives 1, and 2 to 21 stay. With 20 rows or
        // fewer it gives NULL, and nothing is deleted.
        database.Run(
            """
            DELETE FROM last_replies WHERE account = $1
            AND rowid <= (SELECT rowid FROM last_replies WHERE account = $1 ORDER BY rowid DESC LIMIT 1 OFFSET $2)
            """,
            account,
            KEPT_REPLIES
        );
    }
}
