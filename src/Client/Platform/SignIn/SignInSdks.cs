using Orvane.Model;

namespace Orvane.SignIn;

/// <summary>The stand-in for the Facebook SDK: it answers by callbacks.</summary>
public static class FacebookSdk
{
    static readonly OutsideAccounts accounts = new(SocialServiceType.Facebook, "Facebook");

    public static bool IsInitialized { get; private set; }

    public static void Init(Action onComplete) =>
        MainThread.Post(() =>
        {
            IsInitialized = true;
            onComplete();
        });

    public static void LogOut() => accounts.SignOut();

    /// <param name="onResult">Gets the access token, or null when the player cancels.</param>
    public static void LogInWithReadPermissions(Action<string?> onResult) => SignInSheet.Show(accounts, onResult);
}

/// <summary>The stand-in for the host activity's Play Games methods: the caller polls for the answer.</summary>
public static class HostActivity
{
    static readonly OutsideAccounts accounts = new(SocialServiceType.GooglePlay, "Google Play Games");
    static string? idToken;
    static bool isCompleted;

    public static void SignInForPlayGames()
    {
        (idToken, isCompleted) = (null, false);
        SignInSheet.Show(accounts, credential => (idToken, isCompleted) = (credential, true));
    }

    public static void SignOutFromPlayGames()
    {
        idToken = null;
        accounts.SignOut();
    }

    public static bool IsSignInForPlayGamesCompleted() => isCompleted;

    public static bool IsSignedInForPlayGames() => idToken != null;

    public static string GetPlayGamesIdToken() => idToken ?? "";
}
