namespace Orvane;

/// <summary>The configuration of a build: server addresses and pinned keys.</summary>
public sealed class GameSettings : SOSingletonBase<GameSettings>
{
    [Serialized]
    string clientVersionHash = "";

    [Serialized]
    string initialEnvironment = "";

    /// <summary>The servers of the "production" environment: scheme and host, without a trailing "/".</summary>
    public string gameServerHost = "",
        assetServerHost = "",
        informationServerHost = "";

    /// <summary>Hosts of the store's page, of the privacy policy and of the support.</summary>
    public string storeHost = "",
        privacyHost = "",
        supportHost = "";

    /// <summary>The two public keys of the game server's certificates, PKCS#1 DER in base64.</summary>
    public string[] pinnedKeys = [];

    /// <summary>Application id and key of the install attribution.</summary>
    public string attributionId = "",
        attributionKey = "";

    /// <summary>The number by which the install attribution knows the end of the tutorial.</summary>
    public int attributionTutorialEvent;

    /// <summary>Application id and credential of the push service, and the project id that its device tokens are asked for with.</summary>
    public string pushApplicationId = "",
        pushCredentialId = "",
        pushSenderId = "";

    /// <summary>The public key of the store, as subject public key info in base64. Without it nothing can be bought for money.</summary>
    public string storeLicenseKey = "";

    /// <summary>The nickname of players who have not chosen one.</summary>
    public string defaultName = "ななしの旅人";

    /// <summary>The salt of the support form's digest.</summary>
    public string supportSalt = "";

    public string ClientVersionHash
    {
        get => clientVersionHash;
        set => clientVersionHash = value;
    }
    public string InitialEnvironment
    {
        get => initialEnvironment;
        set => initialEnvironment = value;
    }
}
