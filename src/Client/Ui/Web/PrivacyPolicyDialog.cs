using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane;

/// <summary>Shows the privacy policy.</summary>
[DialogManifest("Web/PrivacyPolicyDialog")]
public sealed class PrivacyPolicyDialog : DialogBase<PrivacyPolicyDialog>
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    InformationAction informationAction = null!;

    public StandardButton closeButton = null!;
    public WebViewUIBind webView = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<PrivacyPolicyDialog>("プライバシーポリシー", d => WebViewUIBind.Content(out d.webView, out d.closeButton));

    public override bool ClosableOnBackgroundTouch => true;

    protected override void OnStarted()
    {
        closeButton.OnClick(Close);
        webView.ShowWith(this, dialogManager);
    }

    protected override void DialogPrepare()
    {
        if (Machine.HasNetwork())
            webView.SetUrl(GameDefine.GetPrivacyPolicyServerUrl());
        else
            informationAction.OpenNetworkErrorDialogAsObservable().Subscribe(_ => { }, _ => Close()).AddTo(this);
    }
}
