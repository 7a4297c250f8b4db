/*
 * Carries one HTTP request from its path to the written reply. Answer takes the path's faults and
 * applies them around the real work: a delay or a drop comes first, then either a forced reply or
 * the one from Work. Work checks the headers, reads the body, finds the account and hands all of
 * it to PlayerDesk.Run. A Refusal thrown on that way becomes an error reply, so Answer writes good
 * and refused replies alike.
 */
using System.Buffers;
using System.Collections.Frozen;
using System.Globalization;
using Microsoft.AspNetCore.Http;
using Orvane.Model.Api;
using Orvane.Server.Accounts;
using Orvane.Server.Switches;

namespace Orvane.Server.Calls;

/// <summary>The way of every call to the desk and back: fault switches, maintenance, versions, token.</summary>
sealed class CallPipeline(
    PlayerDesk desk,
    AccountStore accounts,
    ServerClock clock,
    ServerSwitches switches,
    Func<World> world,
    FrozenDictionary<string, Endpoint> endpoints
)
{
    const int MAX_BODY = 1 << 20;

    // A client that came with old data could never learn of the new: here it asks for the versions.
    static readonly FrozenSet<string> anyVersion = FrozenSet.Create<string>(ApiPath.STATUS, ApiPath.PLAYER_CREATE);

    /// <summary>
    /// Has to hold before Answer is called: Work indexes the endpoints by path, and an unknown one
    /// throws KeyNotFoundException, which is not turned into a reply.
    /// </summary>
    public bool Knows(string path) => endpoints.ContainsKey(path);

    public async Task Answer(HttpContext http)
    {
        string path = http.Request.Path.Value!;
        var faults = switches.Faults.Take(path);
        foreach (var fault in faults)
            if (fault.Kind == FaultKind.Delay)
                await switches.Delay(fault.Number, http.RequestAborted);
        if (Has(faults, FaultKind.DropBefore))
        {
            http.Abort();
            return;
        }

        if (!Has(faults, FaultKind.NoTime))
            http.Response.Headers["X-Orvane-Server-Time"] = clock.Now.ToString(CultureInfo.InvariantCulture);
        // A forced reply keeps Work from running, so the call changes nothing. A DropAfter fault
        // strikes only after this line: the work is done and saved, but the client hears nothing
        // of it.
        var reply = Forced(faults) ?? await Work(http, path);

        if (Has(faults, FaultKind.DropAfter))
        {
            http.Abort();
            return;
        }
        // Half the body is kept, rounded down: 101 bytes become 50. The length header is taken
        // from the cut body, so the response is whole as HTTP and broken only as JSON.
        if (Has(faults, FaultKind.Garble))
            reply = reply with { Body = reply.Body[..(reply.Body.Length / 2)] };
        http.Response.StatusCode = reply.Status;
        http.Response.ContentType = "application/json";
        http.Response.ContentLength = reply.Body.Length;
        // Left in the buffer, the body goes out with the headers when the call ends.
        http.Response.BodyWriter.Write(reply.Body);
    }

    static bool Has(IReadOnlyList<Fault> faults, FaultKind kind)
    {
        foreach (var fault in faults)
            if (fault.Kind == kind)
                return true;
        return false;
    }

    /// <summary>
    /// The first Refuse or Status fault in the list wins; null lets the call go on to its real
    /// work.
    /// </summary>
    static Reply? Forced(IReadOnlyList<Fault> faults)
    {
        foreach (var fault in faults)
        {
            if (fault.Kind == FaultKind.Refuse)
                return Reply.Refused((Code)fault.Number, "switched", fault.RedirectHost);
            if (fault.Kind == FaultKind.Status)
                return new Reply(fault.Number, []);
        }
        return null;
    }

    async Task<Reply> Work(HttpContext http, string path)
    {
        try
        {
            var endpoint = endpoints[path];
            var headers = http.Request.Headers;
            // Comes before the body and the token, so that maintenance or an old version is
            // reported without reading or authenticating anything.
            CheckHeaders(path, headers);
            var body = await Read(http.Request);
            // Account 0 stands for a call without an account; the desk then loads no player and
            // keeps no reply.
            long account =
                endpoint.Access == Access.Open
                    ? 0
                    : accounts.Authenticate(headers["X-Orvane-Device-Secret"].ToString(), headers["X-Orvane-Token"].ToString());
            if (account != 0)
                switches.LatestAccount = account;
            return await desk.Run(endpoint, account, headers, body);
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
        Refusal.Unless(
            isJson && headers.ContainsKey("X-Orvane-Platform") && headers.ContainsKey("X-Orvane-Client-Version"),
            "A header is missing."
        );
        if (anyVersion.Contains(path) || path.StartsWith(ApiPath.AUTH, StringComparison.Ordinal))
            return;

        // With no version set in the switches every client passes; otherwise the header must match
        // exactly.
        bool isClientCurrent = switches.ClientVersion is null or "" || headers["X-Orvane-Client-Version"] == switches.ClientVersion;
        Refusal.Unless(isClientCurrent, "", Code.ClientOutOfDate);
        var versions = switches.Versions(world().Versions);
        Refusal.Unless(
            IsCurrent("X-Orvane-Master-Version", versions.MasterVersion) && IsCurrent("X-Orvane-Assets-Version", versions.AssetsVersion),
            "",
            Code.DataOutOfDate
        );

        // A header that is absent or empty passes, and only a differing version is refused.
        bool IsCurrent(string header, string version) =>
            !headers.TryGetValue(header, out var sent) || sent.ToString() is "" || sent.ToString() == version;
    }

    static async Task<ReadOnlyMemory<byte>> Read(HttpRequest request)
    {
        if (request.ContentLength is null or 0 && !request.Headers.ContainsKey("Transfer-Encoding"))
            return default;
        // A chunked body has no ContentLength and passes here, so the loop below counts again
        // while reading. Exactly 1,048,576 bytes are still allowed.
        Refusal.Unless(request.ContentLength is not > MAX_BODY, "The body is too large.");
        var stream = new MemoryStream();
        var buffer = new byte[8192];
        for (int n; (n = await request.Body.ReadAsync(buffer)) > 0; )
        {
            stream.Write(buffer, 0, n);
            Refusal.Unless(stream.Length <= MAX_BODY, "The body is too large.");
        }
        // The stream's array is usually longer than what was written to it, hence the cut to
        // Length.
        return stream.GetBuffer().AsMemory(0, (int)stream.Length);
    }
}
