namespace Orvane;

/// <summary>Stand-ins for services that only listen: they write down what they are told, and never a secret.</summary>
public static class Outside
{
    public static void StartCrashReports() => Log.Info("crash reports: started");

    public static void StartAttribution(string applicationId, string key) =>
        Log.Info($"attribution: started for \"{applicationId}\" {(key == "" ? "without" : "with")} a key");

    public static void StartPush(string applicationId, string credential, string channelId) =>
        Log.Info(
            $"push: started for \"{applicationId}\" {(credential == "" ? "without" : "with")} a credential, "
                + $"in production, with advertising information, on the channel \"{channelId}\""
        );

    public static void SetUser(long playerId) => Log.Info($"crash reports, attribution, push: player {playerId}");

    public static void Tell(string service, string eventName) => Log.Info($"{service}: {eventName}");
}

/// <summary>Lets the native layer report a launch from a push notification. On a desktop there is none to report.</summary>
public static class PushServiceUtility
{
    public static void SendLaunchViaPushNotificationEvent() => Outside.Tell("push", "not launched by a notification");
}
