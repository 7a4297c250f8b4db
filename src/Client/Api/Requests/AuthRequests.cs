using Orvane.Model.Api;

// Account calls send their own authentication headers, without the token.

namespace Orvane.Network.Auth
{
    /// <summary>Registers this device under an id that the client generates.</summary>
    public sealed class SignupRequest : ApiRequest
    {
        public string HeaderDeviceId { get; private set; } = "";

        protected override string path => ApiPath.AUTH_SIGNUP;
        protected override bool IsAuthenticationRequired => false;

        protected override void AddAuthenticationHeader()
        {
            HeaderDeviceId = Authentication.CreateDeviceId();
            AddDeviceSecret(HeaderDeviceId);
            AddDeviceUUID();
            AddDeviceModel();
        }
    }

    public sealed class SigninRequest() : SigninRequestBase(ApiPath.AUTH_SIGNIN)
    {
        protected override bool IsAuthenticationRequired => false;
    }

    public sealed class LinkedRequest : ApiRequest
    {
        protected override string path => ApiPath.AUTH_LINKED;
    }

    /// <summary>Asks for a token in exchange for the device's secret.</summary>
    public abstract class SigninRequestBase(string address) : ApiRequest
    {
        protected override string path => address;

        protected override void AddAuthenticationHeader()
        {
            AddDeviceSecret(Authentication.GetDeviceId());
            AddDeviceModel();
        }
    }

    /// <summary>Ties an outside account to this device's player.</summary>
    public abstract class LinkRequestBase(string address) : ApiRequest
    {
        protected override string path => address;

        protected override void AddAuthenticationHeader()
        {
            AddDeviceSecret(Authentication.GetDeviceId());
            AddDeviceUUID();
        }
    }
}

namespace Orvane.Network.Auth.Facebook
{
    public sealed class LinkRequest : LinkRequestBase
    {
        public LinkRequest(FacebookCodeLinkRequest body)
            : base(ApiPath.AUTH_FACEBOOK_LINK) => AddBody(body);
    }

    public sealed class SigninRequest : SigninRequestBase
    {
        public SigninRequest(FacebookCodeSigninRequest body)
            : base(ApiPath.AUTH_FACEBOOK_SIGNIN) => AddBody(body);
    }

    public sealed class UnlinkRequest : ApiRequest
    {
        protected override string path => ApiPath.AUTH_FACEBOOK_UNLINK;
    }
}

namespace Orvane.Network.Auth.GameCenter
{
    public sealed class LinkRequest : LinkRequestBase
    {
        public LinkRequest(GameCenterVerifyInfoLinkRequest body)
            : base(ApiPath.AUTH_GAME_CENTER_LINK) => AddBody(body);
    }

    public sealed class SigninRequest : SigninRequestBase
    {
        public SigninRequest(GameCenterVerifyInfoSigninRequest body)
            : base(ApiPath.AUTH_GAME_CENTER_SIGNIN) => AddBody(body);
    }

    public sealed class UnlinkRequest : ApiRequest
    {
        protected override string path => ApiPath.AUTH_GAME_CENTER_UNLINK;
    }
}

namespace Orvane.Network.Auth.GooglePlay
{
    public sealed class LinkRequest : LinkRequestBase
    {
        public LinkRequest(GoogleTokenLinkRequest body)
            : base(ApiPath.AUTH_GOOGLE_PLAY_LINK) => AddBody(body);
    }

    public sealed class SigninRequest : SigninRequestBase
    {
        public SigninRequest(GoogleTokenSigninRequest body)
            : base(ApiPath.AUTH_GOOGLE_PLAY_SIGNIN) => AddBody(body);
    }

    public sealed class UnlinkRequest : ApiRequest
    {
        protected override string path => ApiPath.AUTH_GOOGLE_PLAY_UNLINK;
    }
}
