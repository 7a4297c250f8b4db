using Engine;
using Orvane.Network;
using Orvane.Server;

namespace Orvane.Game;

/// <summary>
/// A save has two halves: the player in the server's file, and the device's secret that signs in to it. With either one lost the
/// title would start a new player without a word, so they are compared at each start.
/// </summary>
static class SaveCheck
{
    /// <param name="isMainDevice">Further devices of a data folder are meant to start without a player.</param>
    /// <exception cref="IOException">The player is lost; the message says what to do.</exception>
    public static void Run(GameServer server, bool isMainDevice)
    {
        string secret = Authentication.CreateDeviceId();
        if (!Authentication.MustSignup)
        {
            if (server.Accounts.OfDevice(secret) == null)
                throw new IOException(
                    $"The saved game {server.SaveFile} is missing or no longer holds your player. "
                        + "Put a backup in its place, or delete the data folder to start afresh."
                );
        }
        else if (isMainDevice && server.Accounts.OfMainDevice() is { } account)
        {
            // Whoever can read the server's file owns its players, so a new secret gives nothing away.
            server.Accounts.MoveDevice(secret, account);
            Preferences.Player.SetBool(PlayerPrefsKey.PLAYER_INHERITATION, true);
            Authentication.ClearToken();
            Authentication.SetDeviceId(secret);
            Log.Info($"The sign-in data was lost; this device is signed in to player {account} again.");
        }
        if (isMainDevice)
        {
            server.Accounts.SetMainDevice(secret);
            Authentication.NextDeviceId = secret;
        }
    }
}
