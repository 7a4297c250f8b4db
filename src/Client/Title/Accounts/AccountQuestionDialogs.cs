using Orvane.Model;
using Orvane.UI;
using R3;

namespace Orvane.Title;

/// <summary>A question before a step of linking or restoring. Only its OK button closes it with true.</summary>
public abstract class AccountQuestionDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument, bool>
{
    public StandardButton okButton = null!,
        cancelButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogStart()
    {
        okButton.OnClick(() => Close(true));
        cancelButton.OnClick(() => Close(false));
    }

    protected static Image Caution(string text) =>
        Frame.Inset(
            Stack.Row(
                Theme.WideGap,
                Skin.Warning.Make().Sized(56, 56),
                Label.Of(Theme.Body with { Size = TextSize.Small, Color = Theme.Loss }, text).High(96).Growing()
            )
        );
}

/// <summary>Explains what linking does, with a word on the chosen service.</summary>
[DialogManifest("Social/AccountLinkSettingDialog")]
public sealed class AccountLinkSettingDialog : AccountQuestionDialog<AccountLinkSettingDialog, SocialServiceType>
{
    public sealed class SpecialView
    {
        public SocialServiceType service;
        public GameObject descriptionObject = null!;
    }

    public List<SpecialView> specialViews = [];

    [Template]
    static GameObject Build() =>
        Frame.Dialog<AccountLinkSettingDialog>("データ連携の設定", d =>
            [
                Label.Body("いまのゲームデータを\nアカウントと連携します。\nほかの端末へ移す方法は、\n「お知らせ」にあります。"),
                Frame.Inset(
                    d.Describe(SocialServiceType.Facebook, "Facebook"),
                    d.Describe(SocialServiceType.GooglePlay, "Google Play Games"),
                    d.Describe(SocialServiceType.GameCenter, "Game Center")
                ),
                Buttons.YesNo(out d.okButton, out d.cancelButton, "連携する", "やめる"),
            ]
        );

    Text Describe(SocialServiceType service, string name)
    {
        var label = Label.Remark($"{name} の、練習用のログインです。\n引き継げるのは、この端末のなかだけです。").Centered().High(68);
        specialViews.Add(new() { service = service, descriptionObject = label.GameObject });
        return label;
    }

    protected override void DialogPrepare(SocialServiceType service)
    {
        foreach (var view in specialViews)
            view.descriptionObject.SetActive(view.service == service);
    }

    public override void PrepareArgumentForDebug(Action<SocialServiceType> callback) => callback(SocialServiceType.Facebook);
}

/// <summary>Asks before an outside account is taken away from another player.</summary>
[DialogManifest("Social/AccountLinkOverwriteDialog")]
public sealed class AccountLinkOverwriteDialog : AccountQuestionDialog<AccountLinkOverwriteDialog, Unit>
{
    [Template]
    static GameObject Build() =>
        Frame.Dialog<AccountLinkOverwriteDialog>("連携の上書き", d =>
            [
                Label.Body("このアカウントは、すでに\n別のゲームデータと連携しています。\nいまのデータで上書きしますか？"),
                Caution("上書きすると、前のゲームデータは\nこのアカウントで引き継げなくなります。"),
                Buttons.YesNo(out d.okButton, out d.cancelButton, "上書きする", "やめる"),
            ]
        );
}

/// <summary>Warns that a restore replaces the player of this device.</summary>
[DialogManifest("Social/AccountRestoreWarningDialog")]
public sealed class AccountRestoreWarningDialog : AccountQuestionDialog<AccountRestoreWarningDialog, Unit>
{
    [Template]
    static GameObject Build() =>
        Frame.Dialog<AccountRestoreWarningDialog>("データの引き継ぎ", d =>
            [
                Label.Body("アカウントと連携したゲームデータを、\nこの端末に引き継ぎます。"),
                Caution("この端末のデータは置きかわります。\n連携していないデータには、戻れません。"),
                Buttons.YesNo(out d.okButton, out d.cancelButton, "引き継ぐ", "やめる"),
            ]
        );
}
