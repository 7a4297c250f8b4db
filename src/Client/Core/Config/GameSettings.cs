namespace Orvane;

/// <summary>What a build of the client is told from outside: where its servers are and which of them it trusts.</summary>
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

    /// <summary>What players are called until they choose a name.</summary>
    public string defaultName = "ななしの旅人";

    /// <summary>What the support form's digest begins with.</summary>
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
