using Orvane.Manager;
using Key = Orvane.PlayerPrefsKey;

namespace Orvane;

/// <summary>How loud music, effects and voices are.</summary>
public sealed class AudioSetting
{
    const float DEFAULT_VOLUME = 0.5f;

    float bgmVolume = Preferences.Player.GetFloat(Key.BGM_VOLUME, DEFAULT_VOLUME);
    float seVolume = Preferences.Player.GetFloat(Key.SE_VOLUME, DEFAULT_VOLUME);
    float voiceVolume = Preferences.Player.GetFloat(Key.VOICE_VOLUME, DEFAULT_VOLUME);

    public float BgmVolume
    {
        get => bgmVolume;
        set => bgmVolume = RoundVolume(value);
    }
    public float SeVolume
    {
        get => seVolume;
        set => seVolume = RoundVolume(value);
    }
    public float VoiceVolume
    {
        get => voiceVolume;
        set => voiceVolume = RoundVolume(value);
    }

    public static float RoundVolume(float volume) => volume > 1 ? 1 : Math.Max(volume, 0);

    /// <summary>Applies the three volumes to the audio output.</summary>
    public void Apply()
    {
        MediaManager.I.SetBgmVolume(BgmVolume);
        MediaManager.I.SetSeVolume(SeVolume);
        MediaManager.I.SetVoiceVolume(VoiceVolume);
    }

    public void Save()
    {
        Preferences.Player.SetFloat(Key.BGM_VOLUME, BgmVolume);
        Preferences.Player.SetFloat(Key.SE_VOLUME, SeVolume);
        Preferences.Player.SetFloat(Key.VOICE_VOLUME, VoiceVolume);
        Preferences.Player.Flush();
    }
}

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

/// <summary>How battles fight by themselves, and which tips were shown there, one bit each.</summary>
public sealed class BattleSetting
{
    public int AutoBattle { get; set; } = Preferences.Player.GetInt(Key.AUTO_BATTLE);
    public int Tips { get; set; } = Preferences.Player.GetInt(Key.BATTLE_TIPS);

    public void SaveAuto() => Save(Key.AUTO_BATTLE, AutoBattle);

    public void SaveTips() => Save(Key.BATTLE_TIPS, Tips);

    static void Save(string key, int value)
    {
        Preferences.Player.SetInt(key, value);
        Preferences.Player.Flush();
    }
}
