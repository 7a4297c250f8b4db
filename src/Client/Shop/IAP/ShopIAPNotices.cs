using Orvane.Flux;
using Orvane.UI;

namespace Orvane.Shop;

/// <summary>How many of the player's jewels were paid for, and how many were free.</summary>
[DialogManifest("Shop/ShopIAP/ShopIAPJewelDetailDialog")]
public sealed class ShopIAPJewelDetailDialog : DialogBase<ShopIAPJewelDetailDialog>
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    public Text free = null!,
        paid = null!;
    public StandardButton okButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopIAPJewelDetailDialog>("所持ジュエル", d =>
            [
                Images.Emblem(Skin.Jewel),
                Frame.Inset(Row.Pair("有償ジュエル", out d.paid), Row.Pair("無償ジュエル", out d.free)),
                d.okButton = Buttons.Main("OK"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare()
    {
        free.Value = playerDataStore.PlayerFreeCoin.Value.Grouped();
        paid.Value = playerDataStore.PlayerPaidCoin.Value.Grouped();
        okButton.OnClick(Close);
    }
}

/// <summary>A legal notice with a built-in text. The jewel shop shows the server's pages instead.</summary>
public abstract class ShopIAPLegalDialog<TDialog> : DialogBase<TDialog>
    where TDialog : ShopIAPLegalDialog<TDialog>, new()
{
    public ScrollRect scrollRect = null!;
    public StandardButton closeButton = null!;

    protected static GameObject Notice(string title, params (string Heading, string Text)[] sections) =>
        Frame.Dialog<TDialog>(title, d =>
            [
                d.scrollRect = Scroll.Down(
                    600,
                    [.. sections.Select(section => (UiPart)Section.Of(section.Heading, Label.Body(section.Text)))]
                ),
                d.closeButton = Buttons.Plain("閉じる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogStart()
    {
        scrollRect.VerticalPosition = ShopConstant.DIALOG_SCROLL_TOP;
        closeButton.OnClick(Close);
    }
}

[DialogManifest("Shop/ShopIAP/ShopIAPPaymentServiceActDialog")]
public sealed class ShopIAPPaymentServiceActDialog : ShopIAPLegalDialog<ShopIAPPaymentServiceActDialog>
{
    [Template]
    static GameObject Build() =>
        Notice(
            "資金決済法に基づく表示",
            ("名前", "ジュエル（有償）"),
            ("使えるところ", "本作の中だけで使えます。"),
            ("使える期限", "ありません。"),
            ("持てる上限", "10,000,000個"),
            ("残りの確認", "ジュエルショップの「内訳」で見られます。"),
            ("払い戻し", "法令に定めのある場合を除き、\nいたしません。")
        );
}

[DialogManifest("Shop/ShopIAP/ShopIAPSpecifiedCommercialTransactionsActDialog")]
public sealed class ShopIAPSpecifiedCommercialTransactionsActDialog : ShopIAPLegalDialog<ShopIAPSpecifiedCommercialTransactionsActDialog>
{
    [Template]
    static GameObject Build() =>
        Notice(
            "特定商取引法に基づく表示",
            ("売り手", "本作の運営者"),
            ("値段", "それぞれの商品の画面に\n表示します（税込）。"),
            ("ほかの費用", "通信にかかる費用は、\nお客さまのご負担です。"),
            ("支払いの方法", "ご利用の店の決まりによります。"),
            ("お渡しの時期", "支払いが確かめられしだい、お渡しします。"),
            ("返品", "商品の性質上、お受けできません。")
        );
}
