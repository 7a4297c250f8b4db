/*
 * Shows what one purchase costs and sends the request that fits the shop's type. DialogPrepare
 * fills the price, the question for the currency and the balance before and after. The base class
 * calls Purchase from the confirm button; weekly and special products pass a deadline check there,
 * and a failed check leads to LeaveAfterDeadline without a request. On a successful answer the
 * base calls UpdatePlayerDataAfterPurchase.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Shop;

/// <summary>Confirms one purchase in the daily, the weekly or the special shop.</summary>
[DialogManifest("Shop/ShopProductPurchaseConfirmDialog")]
public sealed class ShopProductPurchaseConfirmDialog
    : PurchaseConfirmDialog<ShopProductPurchaseConfirmDialog, ShopProductPurchaseConfirmDialog.Argument>
{
    /// <param name="price">The price on the card, which in the daily shop may be below the product's own.</param>
    public sealed record Argument(ShopType type, Model.Master.ShopProduct product, int price);

    public Text noticeText = null!,
        jewelNotice = null!;

    protected override Model.Master.ShopProduct Product => Arg.product;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopProductPurchaseConfirmDialog>("購入確認", d =>
            [
                d.BuildHead(),
                d.noticeText = Label.Body(),
                Frame.Inset(d.BuildBalance()),
                d.jewelNotice = Label.Notice("無償ジュエルから先に消費されます。"),
                Buttons.YesNo(out d.confirmButton, out d.closeButton, "購入する", "やめる"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        head.Show(Product, playerDataStore.SearchStock(Product).Owned);
        ShowPrice(argument.price);
        // A currency without a question of its own, such as event points, leaves the text empty.
        noticeText.Value = Product.currency switch
        {
            Currency.Aurum => "オーラムを消費して商品を購入しますか？",
            Currency.Jewel => "ジュエルを消費して商品を購入しますか？",
            Currency.PaidJewel => "有償ジュエルを消費して商品を購入しますか？",
            _ => "",
        };
        jewelNotice.GameObject.SetActive(Product.currency == Currency.Jewel);
        // Null when the balance is unknown. The subtraction below then gives null as well, and
        // both texts stay empty; a balance of 1200 and a price of 300 give 1200 and 900.
        int? balance = playerDataStore.Balance(Product.currency);
        beforeCurrency.Value = balance?.Grouped() ?? "";
        afterCurrency.Value = (balance - argument.price)?.Grouped() ?? "";
    }

    protected override void Purchase()
    {
        // The guarded weekly and special cases stand above the one without a guard, which catches
        // them when their check has failed. A daily purchase is sent without a check here.
        switch (Arg.type)
        {
            case ShopType.Daily:
                action.PurchaseDailyShopProduct(Product.id);
                break;
            // Compares the age of the list in whole minutes with a span counted from the days to
            // Monday: a list from Wednesday (3) passes 5, one from Sunday (0) passes 1, one from
            // Monday (1) passes 0.
            case ShopType.Weekly when CheckWeeklyShopRefreshTime(store.productListRefreshedAt, TimeManager.Now):
                action.PurchaseWeeklyShopProduct(Product.id);
                break;
            // The end is exclusive: at end_at itself the product can no longer be bought.
            case ShopType.Special when TimeManager.ClientTimeStamp < Product.end_at:
                action.PurchaseSpecialShopProduct(Product.id);
                break;
            case ShopType.Weekly or ShopType.Special:
                LeaveAfterDeadline();
                break;
        }
    }

    /// <summary>Whether a weekly list is still this week's. One that came more than a day before Monday counts in whole days.</summary>
    public static bool CheckWeeklyShopRefreshTime(DateTime listedAt, DateTime now) =>
        (int)(now - listedAt).TotalMinutes
        < RemainTimeConverter.CalculateWeekMinute((8 - (int)listedAt.DayOfWeek) % 7, (int)listedAt.TimeOfDay.TotalMinutes);

    protected override void UpdatePlayerDataAfterPurchase()
    {
        // Relies on the store holding the new status by the time it reports a successful purchase.
        playerDataAction.UpdatePlayerStatus(store.PlayerStatusResult!);
        playerDataAction.ReloadRewardsOf(Product);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback)
    {
        // Takes the first product priced in jewels and throws if the master data has none.
        var product = ShopProductContainer.Array.First(row => row.currency == Currency.Jewel);
        callback(new(ShopType.Special, product, product.price));
    }
}
