/*
 * Lets the player set the three volumes or go to the title screen. The sliders start from the
 * stored audio settings, and these are saved when the dialog closes, whichever button was used.
 */
using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>The volumes and a way to the title: a short form of the options, which no screen opens at present.</summary>
[DialogManifest("Home/PlayerSettingDialog")]
public sealed class PlayerSettingDialog : DialogBase<PlayerSettingDialog>
{
    [Inject]
    ViewManager viewManager = null!;

    public VolumeSliders volumes = null!;
    public StandardButton closeButton = null!,
        titleButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PlayerSettingDialog>("設定", d =>
            [d.volumes = VolumeSliders.Make(), Buttons.YesNo(out d.closeButton, out d.titleButton, "閉じる", "タイトルへ")]
        );

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>
    /// Sets the sliders before the dialog starts, so that they open at the volumes in use.
    /// </summary>
    protected override void DialogPrepare()
    {
        var audio = PlayerSetting.I.AudioSetting;
        volumes.bgmSlider.Value = audio.BgmVolume;
        volumes.seSlider.Value = audio.SeVolume;
        volumes.voiceSlider.Value = audio.VoiceVolume;
    }

    protected override void DialogStart()
    {
        closeButton.OnClick(Close);
        titleButton.OnClick(GoToTitle, "se_decision_normal");
    }

    /// <summary>
    /// Closes the dialog before the view changes, and its closing also leads to the save in
    /// OnClosed.
    /// </summary>
    void GoToTitle()
    {
        Close();
        viewManager.ChangeView<Title.TitleTopView>();
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        PlayerSetting.I.AudioSetting.Save();
    }
}
