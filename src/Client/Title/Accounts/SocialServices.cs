/*
 * Three account services answer the same requests of SocialService: log in, link, unlink and
 * restore. In Facebook and PlayGames a login stores its token in a field, and link and restore
 * send that field, so a login on the same object has to come first. Unlinking sends no token.
 * Facebook gets its answer through SDK callbacks turned into awaits, PlayGames waits until
 * HostActivity reports the end, and GameCenter's login answers false at once.
 */
using Orvane.Manager;
using Orvane.Model;
using Orvane.SignIn;
using Auth = Orvane.Network.Auth;

namespace Orvane.Title;

/// <summary>Signs in anew each time, so that the player can choose another account.</summary>
public sealed class Facebook : SocialService
{
    /// <summary>
    /// Null until a login has run. Each answer overwrites it, an empty one too, so a refused login
    /// doesn't leave the previous token behind.
    /// </summary>
    string? accessToken;

    public override SocialServiceType ServiceType => SocialServiceType.Facebook;
    public override string ServiceName => "Facebook";

    protected override async Task<bool> RequestLogin()
    {
        if (!FacebookSdk.IsInitialized)
            await new AsyncHandler(FacebookSdk.Init).UnlessAborted();
        FacebookSdk.LogOut();
        // Held until the method returns or throws, so the sign covers the wait for the player's
        // answer but not the SDK's initialization before it.
        using var loading = LoadingViewManager.I.Show(LoadingType.Default);
        accessToken = await new AsyncHandler<string?>(FacebookSdk.LogInWithReadPermissions).UnlessAborted();
        return !string.IsNullOrEmpty(accessToken);
    }

    protected override Task<LinkResult> RequestLink(bool overwrite) =>
        SendLink(new Auth.Facebook.LinkRequest(new() { AccessToken = accessToken!, Overwrite = overwrite }));

    protected override Task<bool> RequestUnlink() => SendUnlink(new Auth.Facebook.UnlinkRequest());

    protected override Task<bool> RequestRestore() => SendSignin(new Auth.Facebook.SigninRequest(new() { AccessToken = accessToken! }));
}

/// <summary>The iPhone's service. It has no sign-in on this platform.</summary>
public sealed class GameCenter : SocialService
{
    readonly string verifyInfo = "";

    public override SocialServiceType ServiceType => SocialServiceType.GameCenter;
    public override string ServiceName => "Game Center";

    protected override Task<bool> RequestLogin() => Task.FromResult(false);

    protected override Task<LinkResult> RequestLink(bool overwrite) =>
        SendLink(new Auth.GameCenter.LinkRequest(new() { VerifyInfo = verifyInfo, Overwrite = overwrite }));

    protected override Task<bool> RequestUnlink() => SendUnlink(new Auth.GameCenter.UnlinkRequest());

    protected override Task<bool> RequestRestore() => SendSignin(new Auth.GameCenter.SigninRequest(new() { VerifyInfo = verifyInfo }));
}

/// <summary>Android's service. Unlinking also signs the device out of it.</summary>
public sealed class PlayGames : SocialService
{
    string? idToken;

    public override SocialServiceType ServiceType => SocialServiceType.GooglePlay;
    public override string ServiceName => "Google Play Games";

    protected override async Task<bool> RequestLogin()
    {
        HostActivity.SignInForPlayGames();
        // Completed only means that the attempt has ended; whether it succeeded is asked
        // separately below.
        await FlowWaits.Until(HostActivity.IsSignInForPlayGamesCompleted);
        if (!HostActivity.IsSignedInForPlayGames())
            return false;
        // Read after success only: a failed attempt returns earlier and leaves the field as it
        // was.
        idToken = HostActivity.GetPlayGamesIdToken();
        return true;
    }

    protected override Task<LinkResult> RequestLink(bool overwrite) =>
        SendLink(new Auth.GooglePlay.LinkRequest(new() { IdToken = idToken!, Overwrite = overwrite }));

    protected override async Task<bool> RequestUnlink()
    {
        try
        {
            // The await has to stay inside the try: returning the bare task would sign the device
            // out before the server has answered.
            return await SendUnlink(new Auth.GooglePlay.UnlinkRequest());
        }
        finally
        {
            // Runs as well when the server refuses or the request throws.
            HostActivity.SignOutFromPlayGames();
        }
    }

    protected override Task<bool> RequestRestore() => SendSignin(new Auth.GooglePlay.SigninRequest(new() { IdToken = idToken! }));
}
