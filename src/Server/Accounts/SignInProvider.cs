using System.Security.Cryptography;
using System.Text;
using Orvane.Model;
using Orvane.Server.Calls;
using Orvane.Server.Storage;

namespace Orvane.Server.Accounts;

/// <summary>Stands in for the outside accounts that a player can link: issues credentials and knows its own again.</summary>
sealed class SignInProvider(Database database)
{
    readonly byte[] key = Convert.FromHexString(SecretSettings.Get(database, "provider_key", 32));

    public string Issue(SocialServiceType service, string subject)
    {
        string claim = $"{(int)service}.{Convert.ToHexStringLower(Encoding.UTF8.GetBytes(subject))}";
        return $"{claim}.{Sign(claim)}";
    }

    /// <summary>The outside account that a credential speaks for.</summary>
    public string Check(SocialServiceType service, string credential)
    {
        string[] parts = credential.Split('.');
        bool isOurs =
            parts.Length == 3
            && parts[0] == ((int)service).ToString()
            && CryptographicOperations.FixedTimeEquals(
                Encoding.ASCII.GetBytes(parts[2]),
                Encoding.ASCII.GetBytes(Sign($"{parts[0]}.{parts[1]}"))
            );
        Refusal.Unless(isOurs, "The credential is not valid.");
        return parts[1];
    }

    string Sign(string claim) => Convert.ToHexStringLower(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(claim)));
}
