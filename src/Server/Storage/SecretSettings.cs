using System.Security.Cryptography;

namespace Orvane.Server.Storage;

/// <summary>Secrets that are made once and then stay.</summary>
static class SecretSettings
{
    /// <summary>The secret of this name: so many random bytes in hexadecimal digits.</summary>
    public static string Get(Database database, string name, int bytes)
    {
        database.Run(
            "INSERT OR IGNORE INTO settings VALUES ($1, $2)",
            name,
            Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(bytes))
        );
        return database.Rows("SELECT value FROM settings WHERE name = $1", row => row.GetString(0), name)[0];
    }
}
