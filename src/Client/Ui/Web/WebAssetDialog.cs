using Orvane.Manager;
using Orvane.UI;

namespace Orvane;

/// <summary>Shows a page of the information server, such as news, terms and help, or the store's page of the game.</summary>
[DialogManifest("Web/WebAssetDialog")]
public sealed class WebAssetDialog : DialogBase<WebAssetDialog, WebAssetDialog.PageType, bool>
{
    public enum PageType
    {
        Information,
        ServiceTerm,
        Payment,
        Transactions,
        Rights,
        Credit,
        Help,
        Store,
        Review,
    }

    static readonly (string Title, string Path)[] pages =
    [
        ("お知らせ", "/info"),
        ("利用規約", "/rule/user"),
        ("資金決済法に基づく表示", "/rule/payment"),
        ("特定商取引法に基づく表示", "/rule/transactions"),
        ("権利表記", "/rule/rights"),
        ("クレジット", "/rule/credit"),
        ("ヘルプ", "/help"),
        ("ストア", ""),
        ("ストア", "/store/review"),
    ];

    [Inject]
    DialogManager dialogManager = null!;

    public StandardButton closeButton = null!;
    public WebViewUIBind webView = null!;
    public Text titleText = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<WebAssetDialog>(
            "お知らせ",
            d => WebViewUIBind.Content(out d.webView, out d.closeButton),
            titled: (d, label) => d.titleText = label
        );

    public static string GetTitle(PageType page) => Of(page).Title;

    /// <summary>Null for a page that doesn't exist.</summary>
    public static string? GetUrl(PageType page) =>
        page == PageType.Store ? GameDefine.GetStoreUrl()
        : Of(page).Path is { } path ? GameDefine.Environment.informationServerHost + path
        : null;

    static (string Title, string? Path) Of(PageType page) => (int)page >= 0 && (int)page < pages.Length ? pages[(int)page] : ("", null);

    public override bool ClosableOnBackgroundTouch => true;

    protected override void OnStarted()
    {
        closeButton.OnClick(Close);
        webView.ShowWith(this, dialogManager);
    }

    protected override void DialogPrepare(PageType page)
    {
        titleText.Value = GetTitle(page);
        webView.WebView?.SetHeader("X-Orvane-Platform", Vorn.AssetBundleDef.GetPlatformName().ToLowerInvariant());
        webView.SetUrl(GetUrl(page) ?? "");
    }
}
