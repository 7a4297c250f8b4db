/*
 * Does the set-up on either side of showing the title. Startup.Prepare calls OnBoot, which needs
 * no server; Startup.Begin calls OnLateBoot once the title is shown, for the services that look
 * outside the game.
 */
using LocalNotification;
using Morrowen;
using Orvane.Model.Api;

namespace Orvane;

/// <summary>What happens before the first scene, and right after it.</summary>
public static class ApplicationBootProcess
{
    public static void OnBoot()
    {
        Randomness.Seed((int)TimeUtil.ToUnixTime(Time.DeviceUtcNow.ToLocalTime()));
        GameDefine.Load();
        PlayerSetting.Initialize();
        // Handed over as a function, so the time is read at each call rather than fixed at boot.
        Expedition.Clock = () => TimeManager.ClientTimeStamp32;
        Model.Master.Chance.Below = count => Randomness.Range(0, count);
        Device.DefineProfile();
        Logger.Enabled = false;
    }

    public static void OnLateBoot()
    {
        Outside.StartCrashReports();
        Outside.StartAttribution(GameSettings.I.attributionId, GameSettings.I.attributionKey);
        LocalNotificationManager.CancelAll();
        DeviceInfo.RequestAdvertisingIdAsync(AdvertisingIdentifierCallback);
        Http.CertificateVerifier = new WhiteListCertificateVerifyer();
    }

    public static void AdvertisingIdentifierCallback(string advertisingId, bool trackingEnabled, string? errorMsg)
    {
        // With an error message the values are dropped and GameDefine keeps what it had.
        if (string.IsNullOrEmpty(errorMsg))
            GameDefine.SetAdvertisingInfo(advertisingId, trackingEnabled);
    }
}
