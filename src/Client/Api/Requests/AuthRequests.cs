/*
 * Defines the requests that register a device, sign it in, and link or unlink outside accounts.
 * SigninRequestBase and LinkRequestBase hold the headers common to their kind, and the classes for
 * each service add only a path and a body. The device id comes from Authentication: SignupRequest
 * creates one, and the two bases read the current one. LinkedRequest and the unlink requests
 * override nothing, so they go out with the headers that ApiRequest gives them.
 */
using Orvane.Model.Api;

// Account calls send their own authentication headers, without the token.

namespace Orvane.Network.Auth
{
    /// <summary>Registers this device under an id that the client generates.</summary>
    public sealed class SignupRequest() : ApiRequest<EmptyJSON>(ApiPath.AUTH_SIGNUP)
    {
        /// <summary>
        /// Empty until the headers are built, then the id that was sent, for the caller to read.
        /// </summary>
        public string HeaderDeviceId { get; private set; } = "";

        protected override bool IsAuthenticationRequired => false;

        protected override void AddAuthenticationHeader()
        {
            // Creates a new id whenever the headers are built, so after a rebuild only the last
            // one is kept in the property.
            HeaderDeviceId = Authentication.CreateDeviceId();
            AddDeviceSecret(HeaderDeviceId);
            AddDeviceUUID();
            AddDeviceModel();
        }
    }

    public sealed class SigninRequest() : SigninRequestBase<EmptyJSON>(ApiPath.AUTH_SIGNIN, new())
    {
        /// <summary>
        /// Signing in is how a token is obtained, so it can't depend on one. Set here and not in
        /// the base, so the outside accounts' sign-ins keep ApiRequest's value.
        /// </summary>
        protected override bool IsAuthenticationRequired => false;
    }

    public sealed class LinkedRequest() : ApiRequest<LinkedResponse>(ApiPath.AUTH_LINKED);

    /// <summary>Asks for a token in exchange for the device's secret.</summary>
    public abstract class SigninRequestBase<TBody>(ApiPath<TBody, SigninResponse> path, TBody body)
        : ApiRequest<TBody, SigninResponse>(path, body)
        where TBody : class
    {
        /// <summary>
        /// Needs a device id that already exists. Unlike sign-up, it sends no UUID.
        /// </summary>
        protected override void AddAuthenticationHeader()
        {
            AddDeviceSecret(Authentication.GetDeviceId());
            AddDeviceModel();
        }
    }

    /// <summary>Ties an outside account to this device's player.</summary>
    public abstract class LinkRequestBase<TBody>(ApiPath<TBody, EmptyJSON> path, TBody body) : ApiRequest<TBody, EmptyJSON>(path, body)
        where TBody : class
    {
        /// <summary>
        /// Sends the UUID where signing in sends the model; the secret is common to both.
        /// </summary>
        protected override void AddAuthenticationHeader()
        {
            AddDeviceSecret(Authentication.GetDeviceId());
            AddDeviceUUID();
        }
    }
}

namespace Orvane.Network.Auth.Facebook
{
    /// <summary>
    /// The base types the path with the body, so a path meant for another body doesn't compile.
    /// </summary>
    public sealed class LinkRequest(FacebookCodeLinkRequest body)
        : LinkRequestBase<FacebookCodeLinkRequest>(ApiPath.AUTH_FACEBOOK_LINK, body);

    public sealed class SigninRequest(FacebookCodeSigninRequest body)
        : SigninRequestBase<FacebookCodeSigninRequest>(ApiPath.AUTH_FACEBOOK_SIGNIN, body);

    public sealed class UnlinkRequest() : ApiRequest<EmptyJSON>(ApiPath.AUTH_FACEBOOK_UNLINK);
}

namespace Orvane.Network.Auth.GameCenter
{
    public sealed class LinkRequest(GameCenterVerifyInfoLinkRequest body)
        : LinkRequestBase<GameCenterVerifyInfoLinkRequest>(ApiPath.AUTH_GAME_CENTER_LINK, body);

    public sealed class SigninRequest(GameCenterVerifyInfoSigninRequest body)
        : SigninRequestBase<GameCenterVerifyInfoSigninRequest>(ApiPath.AUTH_GAME_CENTER_SIGNIN, body);

    public sealed class UnlinkRequest() : ApiRequest<EmptyJSON>(ApiPath.AUTH_GAME_CENTER_UNLINK);
}

namespace Orvane.Network.Auth.GooglePlay
{
    public sealed class LinkRequest(GoogleTokenLinkRequest body)
        : LinkRequestBase<GoogleTokenLinkRequest>(ApiPath.AUTH_GOOGLE_PLAY_LINK, body);

    public sealed class SigninRequest(GoogleTokenSigninRequest body)
        : SigninRequestBase<GoogleTokenSigninRequest>(ApiPath.AUTH_GOOGLE_PLAY_SIGNIN, body);

    public sealed class UnlinkRequest() : ApiRequest<EmptyJSON>(ApiPath.AUTH_GOOGLE_PLAY_UNLINK);
}
