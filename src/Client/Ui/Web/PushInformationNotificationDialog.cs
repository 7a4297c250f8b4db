using Orvane.UI;
using R3;

namespace Orvane;

/// <summary>Tells a new player what the game may remind of, before the device asks for the permission.</summary>
[DialogManifest("Tutorial/PushInformationNotificationDialog")]
public sealed class PushInformationNotificationDialog : DialogBase<PushInformationNotificationDialog, Unit, Unit>
{
    public StandardButton okButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PushInformationNotificationDialog>("お知らせの通知", d =>
            [
                Label.Body("スタミナの満タンや、遠征の帰りを\n通知でお届けします。\nあとから「オプション」で変えることもできます。"),
                d.okButton = Buttons.Main("OK"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void OnStarted() => okButton.OnClick(Close);
}
