using Key = Orvane.PlayerPrefsKey;

namespace Orvane;

/// <summary>Which reminders the device may show while the game is away.</summary>
public sealed class PushNotificationSetting
{
    public bool PushNotificationStamina { get; set; } = Preferences.Player.GetBool(Key.PUSH_NOTIFICATION_STAMINA, true);
    public bool PushNotificationEnergy { get; set; } = Preferences.Player.GetBool(Key.PUSH_NOTIFICATION_ENERGY, true);
    public bool PushNotificationExpedition { get; set; } = Preferences.Player.GetBool(Key.PUSH_NOTIFICATION_EXPEDITION, true);

    public void Save()
    {
        Preferences.Player.SetBool(Key.PUSH_NOTIFICATION_STAMINA, PushNotificationStamina);
        Preferences.Player.SetBool(Key.PUSH_NOTIFICATION_ENERGY, PushNotificationEnergy);
        Preferences.Player.SetBool(Key.PUSH_NOTIFICATION_EXPEDITION, PushNotificationExpedition);
        Preferences.Player.Flush();
    }
}

/// <summary>Whether stories turn their pages by themselves.</summary>
public sealed class DramaSetting
{
    public bool AutoMessage { get; set; } = Preferences.Player.GetBool(Key.AUTO_MESSAGE);

    public void Save()
    {
        Preferences.Player.SetBool(Key.AUTO_MESSAGE, AutoMessage);
        Preferences.Player.Flush();
    }
}

/// <summary>How battles fight by themselves and how fast, and which tips were shown there, one bit each.</summary>
public sealed class BattleSetting
{
    public int AutoBattle { get; set; } = Preferences.Player.GetInt(Key.AUTO_BATTLE);
    public bool DoubleSpeed { get; set; } = Preferences.Player.GetBool(Key.DOUBLE_SPEED);
    public int Tips { get; set; } = Preferences.Player.GetInt(Key.BATTLE_TIPS);

    public void SaveAuto() => Save(Key.AUTO_BATTLE, AutoBattle);

    public void SaveSpeed()
    {
        Preferences.Player.SetBool(Key.DOUBLE_SPEED, DoubleSpeed);
        Preferences.Player.Flush();
    }

    public void SaveTips() => Save(Key.BATTLE_TIPS, Tips);

    static void Save(string key, int value)
    {
        Preferences.Player.SetInt(key, value);
        Preferences.Player.Flush();
    }
}
