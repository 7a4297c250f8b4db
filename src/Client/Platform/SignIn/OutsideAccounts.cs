using Orvane.Model;

namespace Orvane.SignIn;

/// <summary>The stand-in for the accounts of one outside service. No real service is contacted.</summary>
public sealed class OutsideAccounts(SocialServiceType service, string serviceName)
{
    const int MOST_ACCOUNTS = 4;

    /// <summary>Makes the credential of an account, which the game server can check. Set by the program; without it no sign-in succeeds.</summary>
    public static Func<SocialServiceType, string, string>? Issue { get; set; }

    /// <summary>Remembers the accounts that were added. All devices share it, as they would share the real service.</summary>
    public static Preferences Directory { get; set; } = new();

    public string ServiceName => serviceName;

    /// <summary>One is there from the start.</summary>
    public IReadOnlyList<string> All => [.. Enumerable.Range(1, Count).Select(Address)];

    public bool CanAdd => Count < MOST_ACCOUNTS;

    /// <summary>The account that this device is signed in to, or the empty text.</summary>
    public string SignedIn
    {
        get => Preferences.Application.GetString($"signed_in_{service}");
        private set
        {
            Preferences.Application.SetString($"signed_in_{service}", value);
            Preferences.Application.Flush();
        }
    }

    int Count => Math.Clamp(Directory.GetInt(service.ToString()), 1, MOST_ACCOUNTS);

    static string Address(int number) => $"traveler{number}@example.com";

    public string Add()
    {
        Directory.SetInt(service.ToString(), Count + 1);
        Directory.Flush();
        return Address(Count);
    }

    /// <summary>Returns the account's credential.</summary>
    public string? SignIn(string account)
    {
        SignedIn = account;
        return Issue?.Invoke(service, account);
    }

    public void SignOut() => SignedIn = "";
}
