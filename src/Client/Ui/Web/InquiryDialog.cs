using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane;

/// <summary>The support form, filled in with the player's id. The argument is that id; 0 means the current player.</summary>
[DialogManifest("Web/InquiryDialog")]
public sealed class InquiryDialog : DialogBase<InquiryDialog, long, Unit>
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerStore store = null!;

    public StandardButton closeButton = null!;
    public WebViewUIBind webView = null!;

    [Template]
    static GameObject Build() => Frame.Dialog<InquiryDialog>("お問い合わせ", d => WebViewUIBind.Content(out d.webView, out d.closeButton));

    public override bool ClosableOnBackgroundTouch => true;

    protected override void OnStarted()
    {
        closeButton.OnClick(Close);
        webView.ShowWith(this, dialogManager);
    }

    /// <summary>The digest lets the support see that the id came from the game.</summary>
    protected override void DialogPrepare(long playerId)
    {
        string id = (playerId == 0 ? store.Player.PlayerId : playerId).ToString(CultureInfo.InvariantCulture);
        string digest = Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(GameSettings.I.supportSalt + id)));
        webView.Post(GameDefine.GetInquiryUrl(), ("player_id", id), ("k", digest));
    }
}
