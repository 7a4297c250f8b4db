/*
 * Builds a practice payment window for one product, in which no money moves, and maps its three
 * buttons to the outcomes of a purchase: buying calls onBuy, while the other two end in onFail and
 * differ only in the reason they give.
 */
namespace Orvane.Purchasing;

/// <summary>The store's payment window.</summary>
public sealed class StoreSheet : OutsideSheet
{
    /// <summary>Exactly one of the two callbacks is called.</summary>
    public static StoreSheet Show(ProductMetadata product, Action onBuy, Action<PurchaseFailureReason> onFail)
    {
        void Cancel() => onFail(PurchaseFailureReason.UserCancelled);
        void Decline() => onFail(PurchaseFailureReason.PaymentDeclined);

        // Cancel goes to Open as well as to the cancel button, so both report UserCancelled.
        var sheet = Open<StoreSheet>("おためしストア", "お支払いの確認", 660, Cancel);
        sheet.Write(product.Title, 104, 48, 32, ink);
        sheet.Write(product.PriceText, 104, 48, 36, ink, TextAlignment.MiddleRight);
        sheet.Write("オルヴェインのアプリ内アイテム", 152, 34, 21, faint);
        Box(sheet.Panel, "Rule", MARGIN, 206, INNER, 2, rule);
        sheet.Write("お支払い方法", 218, 56, 23, faint);
        sheet.Write("テスト用カード ・・・・ 0000", 218, 56, 23, ink, TextAlignment.MiddleRight);
        sheet.AddNotice("これは練習用のストアです。\n実際のお金が動くことはありません。", 288);
        sheet.AddButton("storeBuyButton", "購入", MARGIN, 420, INNER, onBuy, isMain: true);
        sheet.AddButton("storeCancelButton", "キャンセル", MARGIN, 528, HALF, Cancel);
        sheet.AddButton("storeDeclineButton", "カードの拒否を試す", RIGHT_HALF, 528, HALF, Decline);
        return sheet;
    }
}
