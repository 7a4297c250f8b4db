using Orvane.Model;
using Orvane.UI;
using R3;

namespace Orvane.Title;

/// <summary>The outside services, each with whether it is linked to this player. Closes with the one chosen, or with None.</summary>
[DialogManifest("Social/AccountLinkSelectDialog")]
public sealed class AccountLinkSelectDialog : DialogBase<AccountLinkSelectDialog, Unit, SocialServiceType>
{
    [Inject]
    SocialAction socialAction = null!;

    public StandardButton socialPlatformButton = null!,
        facebookButton = null!,
        cancelButton = null!;
    public Text socialPlatformButtonText = null!;
    public GameObject socialPlatformLinkingObject = null!,
        socialPlatformUnlinkingObject = null!,
        facebookLinkingObject = null!,
        facebookUnlinkingObject = null!;

    SocialServiceType platformService;
    bool isCreateComplete;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<AccountLinkSelectDialog>("データ連携", d =>
            [
                Label.Body("データ連携は、練習用です。\n連携では、ほかの端末へ引き継げません。\nサービスを選んでください。"),
                Stack.Column(
                    Theme.Gap,
                    d.socialPlatformButton = ServiceRow(
                        Skin.Gamepad,
                        d.socialPlatformButtonText = Label.Of(Theme.PlainButton),
                        out d.socialPlatformLinkingObject,
                        out d.socialPlatformUnlinkingObject
                    ),
                    d.facebookButton = ServiceRow(
                        Skin.People,
                        Label.Of(Theme.PlainButton, "Facebook"),
                        out d.facebookLinkingObject,
                        out d.facebookUnlinkingObject
                    )
                ),
                d.cancelButton = Buttons.Plain("閉じる"),
            ]
        );

    static StandardButton ServiceRow(SkinPiece icon, Text name, out GameObject linked, out GameObject unlinked) =>
        Row.Item(
                out _,
                icon.Make().Sized(56, 56),
                name.Growing(),
                linked = Stack
                    .Row(
                        Theme.NarrowGap,
                        Skin.Check.Make().Sized(32, 32),
                        Label.Of(Theme.Raised with { Size = TextSize.Small }, "連携済み").Wide(92)
                    )
                    .Wide(130)
                    .GameObject,
                unlinked = Label.Remark("未連携").Centered().Wide(130).GameObject
            )
            .High(104);

    public override bool ClosableOnBackgroundTouch => true;

    protected override bool DialogStartDelegate() => isCreateComplete;

    protected override async void DialogPrepare(Unit argument)
    {
        isCreateComplete = false;
        var linked = await socialAction.FetchLinked();
        if (!this.IsAlive())
            return;
        if (linked == null)
        {
            Close(SocialServiceType.None);
            return;
        }
        (platformService, socialPlatformButtonText.Value) = Machine.Platform switch
        {
            Platform.IPhone => (SocialServiceType.GameCenter, "Game Center"),
            Platform.Android => (SocialServiceType.GooglePlay, "Google Play Games"),
            _ => (SocialServiceType.None, ""),
        };
        Bind(facebookButton, SocialServiceType.Facebook, facebookLinkingObject, facebookUnlinkingObject);
        Bind(socialPlatformButton, platformService, socialPlatformLinkingObject, socialPlatformUnlinkingObject);
        cancelButton.OnClick(() => Close(SocialServiceType.None));
        isCreateComplete = true;

        void Bind(StandardButton button, SocialServiceType service, GameObject linkedMark, GameObject unlinkedMark)
        {
            button.OnClick(() => Close(service));
            linkedMark.SetActive(linked[service]);
            unlinkedMark.SetActive(!linked[service]);
        }
    }
}
