/*
 * Schedules local notifications whenever the game is paused and clears them when it comes back, so
 * they reach only a player who is away. Initialize must run first and the device must permit
 * notifications; until then pausing does nothing. Stores write the end times into the properties,
 * and SetPlayer switches them to another player. On pause, RegisterTimers handles those times and
 * RegisterCalendar the fixed hours of Japan's day.
 */
using LocalNotification;

namespace Orvane.Title;

public enum NotificationPermittedStatus
{
    Uninitialized = 0,
    Permitted = 1,
    Denied = 2,
}

/// <summary>Schedules the reminders when the game is paused, cancels them when it returns, and starts the push service.</summary>
public sealed class NotificationManager : Component
{
    public const string PermissionRequestedPrefsKey = "Orvane.Notification.PermissionRequested",
        RemoteNotificationChannel = "remote",
        LocalNotificationChannel = "local_stamina";

    const int COMEBACK_HOUR = 21,
        HOUR = 3600;

    /// <summary>
    /// Days count from the latest pause, because each pause cancels and schedules anew.
    /// </summary>
    static readonly (int Days, string Message)[] comebacks =
    [
        (7, "ヒヨリが、ほつれた幕のそばでさみしそうに待っています。"),
        (14, "ヒヨリとミカゲが、からっぽの客席をさみしそうに見つめています。"),
        (28, "紙の大劇場の役者たちが、あなたの帰りをずっと待っています。"),
    ];

    /// <summary>
    /// End only sets how long the message lives: 12 to 17 gives 5 × 3600 = 18000 seconds.
    /// </summary>
    static readonly (int Hour, int End, string Message)[] loginWindows =
    [
        (12, 17, "[12:00〜17:00]昼の部の開演です。ヒヨリから、遠征の「帰りの切符」をプレゼント！"),
        (18, 20, "[18:00〜20:00]夕の部の開演です。ノクトから、遠征の「帰りの切符」をプレゼント！"),
        (21, 24, "[21:00〜24:00]夜の部の開演です。ミカゲから、遠征の「帰りの切符」をプレゼント！"),
    ];

    /// <summary>Those that only the dojo's screens ask the server for. They outlive a restart.</summary>
    DojoReminders dojo = new();
    /// <summary>
    /// Holds for this run only, so Initialize is needed after every start, even if permission was
    /// requested before.
    /// </summary>
    bool initialized;

    public static string PushServiceApplicationId => GameSettings.I.pushApplicationId;
    public static string PushServiceCredentialId => GameSettings.I.pushCredentialId;

    // The stores write these, in Unix seconds.
    public int StaminaFilledTime { get; set; }
    /// <summary>
    /// Setting this stores the whole record at once, unlike StaminaFilledTime, which lives in
    /// memory only.
    /// </summary>
    public int TrainingEnergyEmptyTime
    {
        get => dojo.TrainingEnergyEmptyTime;
        set => Keep(dojo with { TrainingEnergyEmptyTime = value });
    }

    /// <summary>
    /// Assign a new array to change it; writing into the existing one would not store anything.
    /// </summary>
    public int[]? ExpeditionEndTimes
    {
        get => dojo.ExpeditionEndTimes;
        set => Keep(dojo with { ExpeditionEndTimes = value });
    }

    /// <summary>
    /// Before Initialize the device is not asked, so Uninitialized says nothing about its
    /// permission.
    /// </summary>
    public NotificationPermittedStatus Status =>
        !initialized ? NotificationPermittedStatus.Uninitialized
        : LocalNotificationManager.IsNotificationPermitted() ? NotificationPermittedStatus.Permitted
        : NotificationPermittedStatus.Denied;

    public bool PermissionRequested => initialized || Preferences.Player.GetInt(PermissionRequestedPrefsKey) != 0;

    /// <summary>The times of other players wait for their return.</summary>
    public void SetPlayer(long id)
    {
        // Returning early keeps the stamina time when the same player is set again.
        if (id == dojo.PlayerId)
            return;
        // This time belonged to the former player. Zero is never later than now, so no reminder
        // comes from it until a new time is written.
        StaminaFilledTime = 0;
        dojo = LocalJson.ReadOwn(PlayerPrefsKey.DOJO_REMINDERS, id, LocalJson.Default.DojoReminders);
    }

    /// <summary>
    /// Updates the field and storage together. The setters copy the record using "with", so
    /// PlayerId stays and the times remain with their owner.
    /// </summary>
    void Keep(DojoReminders changed) => LocalJson.WriteOwn(PlayerPrefsKey.DOJO_REMINDERS, dojo = changed, LocalJson.Default.DojoReminders);

    /// <summary>Only the first call acts. The device asks for the permission now, if it has not done so before.</summary>
    public void Initialize()
    {
        if (initialized)
            return;
        initialized = true;
        Preferences.Player.SetInt(PermissionRequestedPrefsKey, 1);
        LocalNotificationManager.Initialize([
            new(RemoteNotificationChannel, "運営全体のお知らせ"),
            new(LocalNotificationChannel, "それ以外のお知らせ"),
        ]);
        // Clears what an earlier run scheduled; the next pause schedules again.
        LocalNotificationManager.CancelAll();
        InitializePushService(RemoteNotificationChannel);
    }

    static void InitializePushService(string channelId)
    {
        Outside.StartPush(PushServiceApplicationId, PushServiceCredentialId, channelId);
        Outside.Tell("push", $"a device token is requested for the sender \"{GameSettings.I.pushSenderId}\"");
        PushServiceUtility.SendLaunchViaPushNotificationEvent();
        Outside.Tell("push", "Launch");
    }

    protected override void OnPause(bool paused) => OnApplicationPause(paused);

    public void OnApplicationPause(bool pauseStatus)
    {
        if (Status != NotificationPermittedStatus.Permitted)
            return;
        // Runs on pausing too, so that two pauses in a row do not leave duplicates.
        LocalNotificationManager.CancelAll();
        if (!pauseStatus)
            return;
        RegisterTimers(TimeManager.ClientTimeStamp32);
        // Japan is nine hours ahead of UTC, so the result reads as its wall clock: a timestamp of
        // 0 gives 09:00 on 1 January 1970.
        RegisterCalendar(DateTime.UnixEpoch.AddHours(9).AddSeconds(TimeManager.ClientTimeStamp));
    }

    void RegisterTimers(int now)
    {
        var setting = PlayerSetting.I.PushNotificationSetting;
        if (setting.PushNotificationStamina)
            Register(StaminaFilledTime, "スタミナが全回復！");
        if (setting.PushNotificationExpedition)
            foreach (int end in ExpeditionEndTimes ?? [])
                Register(end, "遠征帰還完了！");
        if (setting.PushNotificationEnergy)
            Register(TrainingEnergyEmptyTime, "エネルギー不足だ。エネルギー補充でピースが獲得できるぞ！");

        void Register(int time, string message)
        {
            // Times that are unset, past or exactly now are skipped. The manager takes a delay: an
            // end 600 seconds after now is registered as 600.
            if (time > now)
                LocalNotificationManager.Register(time - now, message, null, LocalNotificationChannel);
        }
    }

    /// <summary>These follow Japan's clock in every time zone, and have no switch in the options.</summary>
    static void RegisterCalendar(DateTime japanNow)
    {
        foreach (var (days, message) in comebacks)
            Register(CalcComebackNotificationTime(japanNow, days, COMEBACK_HOUR), message);
        foreach (var (hour, end, message) in loginWindows)
            Register(CalcNextLoginMissionTime(japanNow, hour), message, (end - hour) * HOUR);

        // Both times are on Japan's clock, so their difference is the right delay on any device.
        // Comeback messages pass no lifetime and get the largest one.
        void Register(DateTime time, string message, int lifetime = int.MaxValue) =>
            LocalNotificationManager.Register((int)(time - japanNow).TotalSeconds, message, null, RemoteNotificationChannel, lifetime);
    }

    /// <summary>
    /// The time of day is dropped first: a pause on 1 March at 23:30 with 7 days gives 8 March at
    /// 21:00.
    /// </summary>
    public static DateTime CalcComebackNotificationTime(DateTime now, int day, int hour) => now.Date.AddDays(day).AddHours(hour);

    /// <summary>
    /// Once the hour has begun, the next day is taken: for 12, a pause at 11:59 gives today, one at
    /// 12:00 tomorrow.
    /// </summary>
    public static DateTime CalcNextLoginMissionTime(DateTime now, int hour) => now.Date.AddDays(now.Hour < hour ? 0 : 1).AddHours(hour);
}

/// <summary>When a player's training and expeditions end, in Unix seconds.</summary>
public sealed record DojoReminders : IOwned
{
    public long PlayerId { get; init; }
    public int TrainingEnergyEmptyTime { get; init; }
    /// <summary>
    /// Null counts as no expeditions.
    /// </summary>
    public int[]? ExpeditionEndTimes { get; init; }

    /// <summary>Only in what earlier versions have stored.</summary>
    public DojoReminders[]? Others { get; init; }

    /// <summary>
    /// Gives null when there are no others or none has this id.
    /// </summary>
    public IOwned? OfOther(long player) => Others?.FirstOrDefault(one => one.PlayerId == player);
}
