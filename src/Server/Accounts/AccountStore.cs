using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;
using Orvane.Model;
using Orvane.Server.Calls;
using Orvane.Server.Storage;

namespace Orvane.Server.Accounts;

/// <summary>
/// Who is who: devices know a secret, calls carry a token. The file holds only hashes of both.
/// </summary>
sealed class AccountStore(Database database, ServerClock clock)
{
    const long FIRST_ACCOUNT = 100_000_001;
    public const int TOKEN_SECONDS = 24 * 60 * 60;

    // Looked up at every call, hence kept in memory: the account of a token, and until when on the machine's own clock.
    readonly ConcurrentDictionary<string, (long Account, string Secret, long ExpiresAt)> tokens = [];
    HashSet<long>? suspended;

    /// <summary>The account of a device; an unknown one gets a new account, so that nobody is locked out.</summary>
    public long SignUp(string secret)
    {
        Refusal.Unless(secret.Length is >= 16 and <= 128, "The device has no secret.", Code.BadToken);
        string hash = Hash(secret);
        if (Find(hash) is { } known)
            return known;

        long account = 0;
        database.Transaction(() =>
        {
            account = Find(hash) ?? Math.Max(FIRST_ACCOUNT, (database.Number("SELECT MAX(id) FROM accounts") ?? 0) + 1);
            database.Run("INSERT OR IGNORE INTO accounts (id, created_at) VALUES ($1, $2)", account, clock.Machine);
            database.Run("INSERT OR IGNORE INTO secrets VALUES ($1, $2)", hash, account);
        });
        return account;
    }

    /// <summary>A new token for a device.</summary>
    public string SignIn(string secret)
    {
        long account = SignUp(secret);
        Refusal.Unless(!IsSuspended(account), "The account is suspended.", Code.Suspended);
        string token = Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(24));
        database.Transaction(() =>
        {
            database.Run("DELETE FROM tokens WHERE expires_at < $1", clock.Machine);
            database.Run("INSERT INTO tokens VALUES ($1, $2, $3)", Hash(token), account, clock.Machine + TOKEN_SECONDS);
        });
        return token;
    }

    /// <summary>The account that this device and token belong to.</summary>
    public long Authenticate(string secret, string token)
    {
        var known = tokens.TryGetValue(token, out var cached) && cached.Secret == secret ? cached : Remember(secret, token);
        Refusal.Unless(known.ExpiresAt > clock.Machine, "The token is unknown or has expired.", Code.BadToken);
        Refusal.Unless(!IsSuspended(known.Account), "The account is suspended.", Code.Suspended);
        return known.Account;
    }

    /// <summary>The account of a device that is not signed in, or none.</summary>
    public long? OfDevice(string secret) => Find(Hash(secret));

    /// <summary>The main device is the one that this file belongs to; others may have players in it too.</summary>
    public void SetMainDevice(string secret) =>
        database.Run(
            "INSERT INTO settings VALUES ('main_device', $1) ON CONFLICT DO UPDATE SET value = excluded.value WHERE value != excluded.value",
            Hash(secret)
        );

    /// <summary>
    /// The main device's account, or none as long as that has no player. A file from before main devices were noted belongs to its
    /// player, if it has just one.
    /// </summary>
    public long? OfMainDevice() =>
        database.Number(
            "SELECT account FROM settings JOIN secrets ON hash = value JOIN players USING (account) WHERE name = 'main_device' LIMIT 1"
        )
        ?? database.Number(
            "SELECT MIN(account) FROM players WHERE NOT EXISTS (SELECT * FROM settings WHERE name = 'main_device')"
                + " HAVING COUNT(DISTINCT account) = 1"
        );

    public void Suspend(long account, bool suspended)
    {
        database.Run("UPDATE accounts SET suspended = $2 WHERE id = $1", account, suspended);
        this.suspended = null;
    }

    /// <summary>All tokens stop working; devices sign in again.</summary>
    public void ExpireTokens()
    {
        database.Run("DELETE FROM tokens");
        tokens.Clear();
    }

    /// <summary>The account that an outside account is linked to, or none.</summary>
    public long? Linked(SocialServiceType service, string subject) =>
        database.Number("SELECT account FROM links WHERE service = $1 AND subject = $2", (int)service, subject);

    public bool IsLinked(SocialServiceType service, long account) =>
        database.Number("SELECT COUNT(*) FROM links WHERE service = $1 AND account = $2", (int)service, account) > 0;

    /// <summary>Links an outside account; a link of either side to another goes.</summary>
    public void Link(SocialServiceType service, string subject, long account) =>
        database.Transaction(() =>
        {
            database.Run("DELETE FROM links WHERE service = $1 AND account = $2", (int)service, account);
            database.Run("INSERT OR REPLACE INTO links VALUES ($1, $2, $3)", (int)service, subject, account);
        });

    public void Unlink(SocialServiceType service, long account) =>
        database.Run("DELETE FROM links WHERE service = $1 AND account = $2", (int)service, account);

    /// <summary>From now on this device belongs to that account.</summary>
    public void MoveDevice(string secret, long account)
    {
        database.Run("INSERT OR REPLACE INTO secrets VALUES ($1, $2)", Hash(secret), account);
        tokens.Clear();
    }

    bool IsSuspended(long account) =>
        (suspended ??= [.. database.Rows("SELECT id FROM accounts WHERE suspended", row => row.GetInt64(0))]).Contains(account);

    (long Account, string Secret, long ExpiresAt) Remember(string secret, string token)
    {
        var rows = database.Rows(
            "SELECT t.account, t.expires_at FROM tokens t JOIN secrets s ON s.account = t.account WHERE t.hash = $1 AND s.hash = $2",
            row => (row.GetInt64(0), secret, row.GetInt64(1)),
            Hash(token),
            Hash(secret)
        );
        if (rows.Count == 0)
            return default;
        return tokens[token] = rows[0];
    }

    long? Find(string hash) => database.Number("SELECT account FROM secrets WHERE hash = $1", hash);

    static string Hash(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
}
