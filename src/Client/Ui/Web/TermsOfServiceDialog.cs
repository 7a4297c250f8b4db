using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;

namespace Orvane;

/// <summary>Asks a new player to agree to the terms, and shows them.</summary>
[DialogManifest("TermsOfServiceDialog")]
public sealed class TermsOfServiceDialog : DialogBase<TermsOfServiceDialog, TermsOfServiceDialog.Argument>
{
    public sealed class Argument
    {
        public Action? agreeAction,
            disAgreeAction;
    }

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    InformationAction informationAction = null!;

    public StandardButton termsOfServiceButton = null!,
        privacyPolicyButton = null!,
        disagreeButton = null!,
        agreeButton = null!;
    Action? agreeAction,
        disAgreeAction;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<TermsOfServiceDialog>("開演のまえに", d =>
            [
                Label.Body("ゲームをはじめるには、利用規約と\nプライバシーポリシーへの同意が必要です。"),
                d.termsOfServiceButton = Buttons.Plain("利用規約を読む"),
                d.privacyPolicyButton = Buttons.Plain("プライバシーポリシーを読む"),
                Frame.Divider(),
                Buttons.YesNo(out d.agreeButton, out d.disagreeButton, "同意する", "同意しない"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => false;

    public override Action? OnBack() => () => Answer(disAgreeAction);

    protected override void DialogPrepare(Argument argument) =>
        (agreeAction, disAgreeAction) = (argument.agreeAction, argument.disAgreeAction);

    protected override void DialogStart()
    {
        termsOfServiceButton.OnClick(() => informationAction.OpenInformationDialog(WebAssetDialog.PageType.ServiceTerm));
        privacyPolicyButton.OnClick(() => dialogManager.OpenDialog<PrivacyPolicyDialog>());
        agreeButton.OnClick(() => Answer(agreeAction));
        disagreeButton.OnClick(() => Answer(disAgreeAction));
    }

    void Answer(Action? action)
    {
        action?.Invoke();
        Close();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new());
}
