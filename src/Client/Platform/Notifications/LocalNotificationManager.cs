namespace LocalNotification;

/// <param name="Name">What the device's settings call the channel.</param>
public readonly record struct NotificationChannel(string Id, string Name);

/// <summary>A platform's notifications that are shown after a delay.</summary>
public interface INotification
{
    void Initialize(NotificationChannel[]? channels);
    bool IsNotificationPermitted();
    void OpenAppSetting();
    void Register(int delayTime, string message, string title, string? channelId, int lifetime);
    void CancelAll();
}

/// <summary>The game's way to local notifications. All but <see cref="CancelAll"/> need <see cref="Initialize"/> first.</summary>
public static class LocalNotificationManager
{
    static INotification? notification;

    static INotification Current => notification ?? throw new InvalidOperationException("Call LocalNotificationManager.Initialize first.");

    public static void Initialize(NotificationChannel[]? channels)
    {
        notification = Machine.Platform == Platform.Android ? new LocalNotificationAndroid() : new LocalNotificationEditor();
        notification.Initialize(channels);
    }

    public static bool IsNotificationPermitted() => Current.IsNotificationPermitted();

    public static void OpenAppSetting() => Current.OpenAppSetting();

    /// <param name="delayTime">In seconds.</param>
    /// <param name="title">Null takes the message.</param>
    /// <param name="channelId">Null takes the first channel.</param>
    /// <param name="lifetime">For how many seconds it is true. A device that slept on beyond them doesn't show it any more.</param>
    public static void Register(
        int delayTime,
        string message,
        string? title = null,
        string? channelId = null,
        int lifetime = int.MaxValue
    ) => Current.Register(delayTime, message, title ?? message, channelId, lifetime);

    public static void CancelAll() => notification?.CancelAll();
}

/// <summary>Puts each notification into the first free slot of the device; with none free it is dropped.</summary>
public sealed class LocalNotificationAndroid : INotification
{
    public const int MaxRegisterNum = 20;

    readonly NotificationSender companionClass = NotificationSender.I;
    string defaultChannelId = "";

    static IEnumerable<int> Slots => Enumerable.Range(0, MaxRegisterNum);

    public void Initialize(NotificationChannel[]? channels)
    {
        if (channels == null)
            return;
        foreach (var channel in channels)
            companionClass.RegisterNotificationChannel(channel.Id, channel.Name);
        companionClass.TrimChannels();
        defaultChannelId = channels.FirstOrDefault().Id;
        companionClass.RequestPermission();
    }

    public bool IsNotificationPermitted() => companionClass.IsNotificationPermitted();

    public void OpenAppSetting() => companionClass.OpenAppSettings();

    public void Register(int delayTime, string message, string title, string? channelId, int lifetime)
    {
        foreach (int slot in Slots.Where(slot => !companionClass.HasPendingIntent(slot)).Take(1))
            companionClass.SetNotification(title, message, delayTime, slot, channelId ?? defaultChannelId, lifetime);
    }

    public void CancelAll()
    {
        foreach (int slot in Slots.Where(companionClass.HasPendingIntent))
            companionClass.Cancel(slot);
    }
}

/// <summary>For platforms without notifications: it only logs what it is asked.</summary>
public sealed class LocalNotificationEditor : INotification
{
    public void Initialize(NotificationChannel[]? channels) => Write(nameof(Initialize));

    public bool IsNotificationPermitted()
    {
        Write(nameof(IsNotificationPermitted));
        return true;
    }

    public void OpenAppSetting() => Write(nameof(OpenAppSetting));

    public void Register(int delayTime, string message, string title, string? channelId, int lifetime) => Write(nameof(Register));

    public void CancelAll() => Write(nameof(CancelAll));

    static void Write(string operation) => Log.Info($"{nameof(LocalNotificationEditor)}.{operation}");
}
