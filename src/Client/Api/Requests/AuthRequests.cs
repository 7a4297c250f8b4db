// Account calls send their own authentication headers, without the token.

namespace Orvane.Network.Auth
{
    /// <summary>Registers this device under an id that the client generates.</summary>
    public sealed class SignupRequest : ApiRequest
    {
        public string HeaderDeviceId { get; private set; } = "";

        protected override string path => "/auth/signup";
        protected override bool IsAuthenticationRequired => false;

        protected override void AddAuthenticationHeader()
        {
            HeaderDeviceId = Authentication.CreateDeviceId();
            AddDeviceSecret(HeaderDeviceId);
            AddDeviceUUID();
            AddDeviceModel();
        }
    }

    public sealed class SigninRequest() : SigninRequestBase("/auth/signin")
    {
        protected override bool IsAuthenticationRequired => false;
    }

    public sealed class LinkedRequest : ApiRequest
    {
        protected override string path => "/auth/linked";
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
    public sealed class LinkRequest() : LinkRequestBase("/auth/facebook/link");

    public sealed class SigninRequest() : SigninRequestBase("/auth/facebook/signin");

    public sealed class UnlinkRequest : ApiRequest
    {
        protected override string path => "/auth/facebook/unlink";
    }
}

namespace Orvane.Network.Auth.GameCenter
{
    public sealed class LinkRequest() : LinkRequestBase("/auth/game_center/link");

    public sealed class SigninRequest() : SigninRequestBase("/auth/game_center/signin");

    public sealed class UnlinkRequest : ApiRequest
    {
        protected override string path => "/auth/game_center/unlink";
    }
}

namespace Orvane.Network.Auth.GooglePlay
{
    public sealed class LinkRequest() : LinkRequestBase("/auth/google_play/link");

    public sealed class SigninRequest() : SigninRequestBase("/auth/google_play/signin");

    public sealed class UnlinkRequest : ApiRequest
    {
        protected override string path => "/auth/google_play/unlink";
    }
}
