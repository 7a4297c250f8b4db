/*
 * Registers the calls by which a device gets an account and a token, and by which an account is
 * tied to an outside one. The generic Add runs once for each outside service and registers its
 * link, sign-in and unlink calls, which differ only in their paths and in how the credential is
 * read from the request. SignInProvider turns a credential into a subject, and AccountStore keeps
 * which account a subject or a device belongs to. Both ways of signing in end in SignIn, which
 * issues the token.
 */
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Server.Calls;

namespace Orvane.Server.Accounts;

/// <summary>Signing up and in, and links to outside accounts.</summary>
static class AccountCalls
{
    public static void Add(Endpoints endpoints, SignInProvider provider)
    {
        endpoints.Do(
            ApiPath.AUTH_SIGNUP,
            call =>
            {
                // The account number that SignUp returns is dropped here; later calls find it
                // again by the device's secret.
                call.Accounts.SignUp(call.Secret);
            },
            Access.Open
        );
        endpoints.Change(ApiPath.AUTH_SIGNIN, SignIn, Access.Open);

        Add(
            endpoints,
            provider,
            SocialServiceType.Facebook,
            (ApiPath.AUTH_FACEBOOK_LINK, r => (r.AccessToken, r.Overwrite)),
            (ApiPath.AUTH_FACEBOOK_SIGNIN, r => r.AccessToken),
            ApiPath.AUTH_FACEBOOK_UNLINK
        );
        Add(
            endpoints,
            provider,
            SocialServiceType.GooglePlay,
            (ApiPath.AUTH_GOOGLE_PLAY_LINK, r => (r.IdToken, r.Overwrite)),
            (ApiPath.AUTH_GOOGLE_PLAY_SIGNIN, r => r.IdToken),
            ApiPath.AUTH_GOOGLE_PLAY_UNLINK
        );
        Add(
            endpoints,
            provider,
            SocialServiceType.GameCenter,
            (ApiPath.AUTH_GAME_CENTER_LINK, r => (r.VerifyInfo, r.Overwrite)),
            (ApiPath.AUTH_GAME_CENTER_SIGNIN, r => r.VerifyInfo),
            ApiPath.AUTH_GAME_CENTER_UNLINK
        );

        // Needs Access.Account, since the flags are looked up by call.Account.
        endpoints.Read(
            ApiPath.AUTH_LINKED,
            call => new LinkedResponse
            {
                Facebook = call.Accounts.IsLinked(SocialServiceType.Facebook, call.Account),
                GooglePlay = call.Accounts.IsLinked(SocialServiceType.GooglePlay, call.Account),
                GameCenter = call.Accounts.IsLinked(SocialServiceType.GameCenter, call.Account),
            },
            Access.Account
        );
        endpoints.Read(ApiPath.PLAYER_LINK, _ => new EmptyJSON());
    }

    /// <summary>
    /// The two functions are what adapts it to a service: they pull the credential, and for a link
    /// also the overwrite flag, out of request types that share no base here.
    /// </summary>
    static void Add<TLink, TSignIn>(
        Endpoints endpoints,
        SignInProvider provider,
        SocialServiceType service,
        (ApiPath<TLink, EmptyJSON> Path, Func<TLink, (string Credential, bool Overwrite)> Read) link,
        (ApiPath<TSignIn, SigninResponse> Path, Func<TSignIn, string> ReadCredential) signIn,
        ApiPath<EmptyJSON, EmptyJSON> unlinkPath
    )
        where TLink : class
        where TSignIn : class
    {
        endpoints.Do(
            link.Path,
            (call, request) =>
            {
                // This call carries the device's secret and no token.
                long account = call.Accounts.OfDevice(call.Secret) ?? throw new Refusal(Code.BadToken);
                var (credential, overwrite) = link.Read(request);
                string subject = provider.Check(service, credential);
                // Free means linked to nobody or already to this very account, so repeating a link
                // is no conflict.
                bool isFree = call.Accounts.Linked(service, subject) is not { } other || other == account;
                // If the subject belongs to 100000002 and the device to 100000001, the call is
                // refused with LinkedToAnother unless overwrite is set. With it, Link replaces the
                // row and the other player loses the link.
                Refusal.Unless(isFree || overwrite, "The outside account is linked to another player.", Code.LinkedToAnother);
                call.Accounts.Link(service, subject, account);
            },
            Access.Open
        );

        endpoints.Change(
            signIn.Path,
            (call, request) =>
            {
                // The checks all precede MoveDevice, so a bad credential or an unlinked subject
                // leaves the device with the account it had.
                string subject = provider.Check(service, signIn.ReadCredential(request));
                long? account = call.Accounts.Linked(service, subject);
                Refusal.Unless(account != null, "No player is linked to the outside account.");
                Refusal.Unless(call.Secret != "", "The device has no secret.", Code.BadToken);
                call.Accounts.MoveDevice(call.Secret, account!.Value);
                // Must follow MoveDevice: SignIn finds the account through the secret, so only now
                // does the token belong to the linked player and not to the device's former one.
                return SignIn(call);
            },
            Access.Open
        );

        endpoints.Do(unlinkPath, call => call.Accounts.Unlink(service, call.Account), Access.Account);
    }

    /// <summary>
    /// AccountStore.SignIn goes through SignUp, so an unknown device gets its account here too. The
    /// token is announced to last 86,400 seconds from call.Now.
    /// </summary>
    static SigninResponse SignIn(Call call) =>
        new() { Token = call.Accounts.SignIn(call.Secret), NextExpire = call.Now + AccountStore.TOKEN_SECONDS };
}
