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
            "/auth/signup",
            call =>
            {
                call.Accounts.SignUp(call.Secret);
            },
            Access.Open
        );
        endpoints.Change("/auth/signin", SignIn, Access.Open);

        Add<FacebookCodeLinkRequest, FacebookCodeSigninRequest>(
            endpoints,
            provider,
            SocialServiceType.Facebook,
            "facebook",
            r => (r.AccessToken, r.Overwrite),
            r => r.AccessToken
        );
        Add<GoogleTokenLinkRequest, GoogleTokenSigninRequest>(
            endpoints,
            provider,
            SocialServiceType.GooglePlay,
            "google_play",
            r => (r.IdToken, r.Overwrite),
            r => r.IdToken
        );
        Add<GameCenterVerifyInfoLinkRequest, GameCenterVerifyInfoSigninRequest>(
            endpoints,
            provider,
            SocialServiceType.GameCenter,
            "game_center",
            r => (r.VerifyInfo, r.Overwrite),
            r => r.VerifyInfo
        );

        endpoints.Read(
            "/auth/linked",
            call => new LinkedResponse
            {
                Facebook = call.Accounts.IsLinked(SocialServiceType.Facebook, call.Account),
                GooglePlay = call.Accounts.IsLinked(SocialServiceType.GooglePlay, call.Account),
                GameCenter = call.Accounts.IsLinked(SocialServiceType.GameCenter, call.Account),
            },
            Access.Account
        );
        endpoints.Read("/player/link", _ => new EmptyJSON());
    }

    static void Add<TLink, TSignIn>(
        Endpoints endpoints,
        SignInProvider provider,
        SocialServiceType service,
        string name,
        Func<TLink, (string Credential, bool Overwrite)> link,
        Func<TSignIn, string> signIn
    )
        where TLink : class
        where TSignIn : class
    {
        endpoints.Do<TLink>(
            $"/auth/{name}/link",
            (call, request) =>
            {
                // This call carries the device's secret and no token.
                long account = call.Accounts.OfDevice(call.Secret) ?? throw new Refusal(Code.BadToken);
                string subject = provider.Check(service, link(request).Credential);
                bool isFree = call.Accounts.Linked(service, subject) is not { } other || other == account;
                Refusal.Unless(isFree || link(request).Overwrite, "The outside account is linked to another player.", Code.LinkedToAnother);
                call.Accounts.Link(service, subject, account);
            },
            Access.Open
        );

        endpoints.Change<TSignIn>(
            $"/auth/{name}/signin",
            (call, request) =>
            {
                string subject = provider.Check(service, signIn(request));
                long? account = call.Accounts.Linked(service, subject);
                Refusal.Unless(account != null, "No player is linked to the outside account.");
                Refusal.Unless(call.Secret != "", "The device has no secret.", Code.BadToken);
                call.Accounts.MoveDevice(call.Secret, account!.Value);
                return SignIn(call);
            },
            Access.Open
        );

        endpoints.Do($"/auth/{name}/unlink", call => call.Accounts.Unlink(service, call.Account), Access.Account);
    }

    static SigninResponse SignIn(Call call) =>
        new() { Token = call.Accounts.SignIn(call.Secret), NextExpire = call.Now + AccountStore.TOKEN_SECONDS };
}
