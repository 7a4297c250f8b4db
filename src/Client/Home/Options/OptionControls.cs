using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>The volumes of music, effects and voices. Changes apply at once.</summary>
public sealed class VolumeSliders : Component
{
    public Slider bgmSlider = null!,
        seSlider = null!,
        voiceSlider = null!;

    protected override void OnStarted()
    {
        var audio = PlayerSetting.I.AudioSetting;
        Tie(bgmSlider, audio.BgmVolume, volume => audio.BgmVolume = volume);
        Tie(seSlider, audio.SeVolume, volume => audio.SeVolume = volume);
        Tie(voiceSlider, audio.VoiceVolume, volume => audio.VoiceVolume = volume);

        void Tie(Slider slider, float present, Action<float> set)
        {
            slider.Value = present;
            slider.Changed = volume =>
            {
                set(volume);
                audio.Apply();
            };
        }
    }

    internal static VolumeSliders Make()
    {
        var (music, effects, voices) = (Knobs.Slider(), Knobs.Slider(), Knobs.Slider());
        var sliders = Frame.Inset(Line("音楽", music), Line("効果音", effects), Line("ボイス", voices)).GameObject.Add<VolumeSliders>();
        (sliders.bgmSlider, sliders.seSlider, sliders.voiceSlider) = (music, effects, voices);
        return sliders;
    }

    static RowLayout Line(string caption, Slider slider) => Stack.Row(Theme.Gap, Label.Remark(caption).Sized(100, 52).Growing(), slider);
}

/// <summary>The switch for one kind of notification.</summary>
public sealed class PushNotificationToggle : Component
{
    const string GRAY_HEX = "7f7f7f";

    public enum PushNotificationType
    {
        STAMINA = 0,
        ENERGY = 1,
        EXPEDITION = 2,
    }

    public Toggle pushNotificationToggle = null!;
    public Text pushNotificationText = null!;
    public Color enabledColor = Color.White,
        disabledColor = ColorUtils.GetRGBAColor(GRAY_HEX);
    public PushNotificationType pushNotificationType;

    static PushNotificationSetting Setting => PlayerSetting.I.PushNotificationSetting;

    bool Flag
    {
        get =>
            pushNotificationType switch
            {
                PushNotificationType.STAMINA => Setting.PushNotificationStamina,
                PushNotificationType.ENERGY => Setting.PushNotificationEnergy,
                _ => Setting.PushNotificationExpedition,
            };
        set
        {
            switch (pushNotificationType)
            {
                case PushNotificationType.STAMINA:
                    Setting.PushNotificationStamina = value;
                    break;
                case PushNotificationType.ENERGY:
                    Setting.PushNotificationEnergy = value;
                    break;
                case PushNotificationType.EXPEDITION:
                    Setting.PushNotificationExpedition = value;
                    break;
            }
        }
    }

    protected override void OnStarted()
    {
        pushNotificationToggle.SetSilently(Flag);
        pushNotificationToggle.Changed = isOn =>
        {
            Flag = isOn;
            MediaManager.I.PlaySE("se_decision_normal");
        };
    }

    public void Enable() => Set(true, enabledColor);

    public void Disable() => Set(false, disabledColor);

    void Set(bool isEnabled, Color color)
    {
        pushNotificationToggle.Interactable = isEnabled;
        foreach (var graphic in pushNotificationToggle.AllInChildren<Image>(true))
            graphic.Color = color;
        pushNotificationText.Color = color;
    }

    internal static PushNotificationToggle Make(string caption, PushNotificationType type)
    {
        var (text, check) = (Label.Remark(caption).Sized(380, 52).Growing(), Knobs.Check());
        var line = Stack.Row(Theme.Gap, text, check).GameObject.Add<PushNotificationToggle>();
        (line.pushNotificationText, line.pushNotificationToggle, line.pushNotificationType) = (text, check, type);
        return line;
    }
}
