/*
 * Holds the three volumes, read from the player's preferences when an object is made. Setting a
 * property changes this object only: Apply makes the values audible and Save stores them, and
 * neither does the other's work.
 */
using Orvane.Manager;
using Key = Orvane.PlayerPrefsKey;

namespace Orvane;

/// <summary>How loud music, effects and voices are.</summary>
public sealed class AudioSetting
{
    /// <summary>
    /// Half volume, used for a key that has no stored value yet.
    /// </summary>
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

    /// <summary>
    /// Limits to the range 0 to 1 and doesn't round: 1.3 gives 1, -0.2 gives 0, and 0.55 stays
    /// 0.55.
    /// </summary>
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
