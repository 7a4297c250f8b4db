/*
 * Starts the server, then fills the client's settings and static hooks from the running instance,
 * so that client and server agree on address, keys and salt.
 */
using Engine;
using Orvane.Server;

namespace Orvane.Game;

/// <summary>The game server inside the game's own process, and what the client must know of it.</summary>
static class LocalServer
{
    /// <summary>
    /// The server must be up first, since its address and keys are read from it. If its start
    /// throws, no settings are installed.
    /// </summary>
    public static async Task<GameServer> Start(GameServerOptions options)
    {
        var server = await GameServer.Start(options);
        // Every host is the one local server. The two Guid values are new at each start.
        GameSettings.Install(
            new GameSettings
            {
                ClientVersionHash = "1",
                gameServerHost = server.Address,
                assetServerHost = server.Address,
                informationServerHost = server.Address,
                storeHost = server.Address,
                privacyHost = server.Address,
                supportHost = server.Address,
                pinnedKeys = [.. server.PinnedKeys.Select(Convert.ToBase64String)],
                supportSalt = server.SupportSalt,
                storeLicenseKey = server.StoreKey.LicenseKey,
                attributionId = Purchasing.StoreModule.PACKAGE_NAME,
                attributionKey = Guid.NewGuid().ToString("N"),
                attributionTutorialEvent = 1,
                pushApplicationId = "orvanestandin001",
                pushCredentialId = Guid.NewGuid().ToString("N"),
                pushSenderId = "orvane-local",
            }
        );
        // These hooks let client code call the server object directly, within the process.
        Purchasing.StoreModule.Sign = server.StoreKey.Sign;
        SignIn.OutsideAccounts.Issue = server.IssueCredential;
        SignIn.OutsideAccounts.Directory = new Preferences(Path.Combine(options.DataFolder, "outside-accounts.json"));
        return server;
    }
}
