namespace LocalNotification;

public sealed record PendingNotification(string Title, string Message, string ChannelId, DateTime DueUtc, DateTime EndUtc);

/// <summary>
/// The stand-in for a phone's notification service: channels, the player's permission, and numbered slots. What falls due while the
/// window is minimised is shown on the desktop. Nothing outlives the process.
/// </summary>
public sealed class NotificationSender
{
    const string PERMITTED_KEY = "notifications_permitted";

    readonly SortedDictionary<int, PendingNotification> pending = [];
    readonly List<NotificationChannel> registered = [];
    NotificationChannel[] channels = [];

    NotificationSender() => FrameLoop.WhilePaused = DeliverDue;

    public static NotificationSender I => field ??= new();

    /// <summary>By slot.</summary>
    public IReadOnlyDictionary<int, PendingNotification> Pending => pending;

    public void RegisterNotificationChannel(string id, string name) => registered.Add(new(id, name));

    /// <summary>Keeps only the channels that were registered since the last call.</summary>
    public void TrimChannels()
    {
        channels = [.. registered];
        registered.Clear();
    }

    public bool IsNotificationPermitted() => Preferences.Application.GetBool(PERMITTED_KEY);

    /// <summary>Asks the player, unless there is an answer already. The game goes on behind the question.</summary>
    public void RequestPermission()
    {
        if (!Preferences.Application.HasKey(PERMITTED_KEY))
            OpenAppSettings();
    }

    public void OpenAppSettings() => PermissionSheet.Show(channels, SetPermitted);

    /// <summary>Stores the player's answer.</summary>
    public static void SetPermitted(bool isPermitted)
    {
        Preferences.Application.SetBool(PERMITTED_KEY, isPermitted);
        Preferences.Application.Flush();
    }

    public bool HasPendingIntent(int slot) => pending.ContainsKey(slot);

    public void SetNotification(string title, string message, int delaySeconds, int slot, string channelId, int lifetime)
    {
        var due = Time.DeviceUtcNow.AddSeconds(delaySeconds);
        pending[slot] = new(title, message, channelId, due, due.AddSeconds(lifetime));
    }

    public void Cancel(int slot) => pending.Remove(slot);

    void DeliverDue()
    {
        var now = Time.DeviceUtcNow;
        foreach (var (slot, due) in pending.Where(one => one.Value.DueUtc <= now).OrderBy(one => one.Value.DueUtc).ToList())
        {
            pending.Remove(slot);
            if (due.EndUtc <= now)
                continue;
            // A desktop shows both lines, so a title that repeats the message gives way to the game's name.
            DesktopNotifications.Show(due.Title == due.Message ? "Orvane" : due.Title, due.Message);
        }
    }
}
