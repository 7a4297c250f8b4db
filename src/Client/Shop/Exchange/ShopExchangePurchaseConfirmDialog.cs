/*
 * Exchanges event points for one product, as often as the player chooses. DialogPrepare finds the
 * largest possible count and gives it to the chooser together with purchaseCount, the state they
 * share: each change of it runs Refresh, which recomputes the "after" numbers, and Purchase sends
 * the same value. UpdatePlayerDataAfterPurchase then reloads what the product's rewards affect.
 * The result dialog below is independent of this and shows the name and count it is given.
 */
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>Lets the player choose how often to exchange event points for one product, and exchanges them.</summary>
[DialogManifest("Shop/ShopExchange/ShopExchangePurchaseConfirmDialog")]
public sealed class ShopExchangePurchaseConfirmDialog
    : PurchaseConfirmDialog<ShopExchangePurchaseConfirmDialog, ShopExchangePurchaseConfirmDialog.Argument>
{
    public sealed record Argument(Model.Api.ShopProduct product);

    const string UNLIMITED = "ー";

    public Text beforePurchaseCountText = null!,
        afterPurchaseCountText = null!,
        convertedNotice = null!;
    public CountChooser chooser = null!;

    /// <summary>
    /// Starts at 1, the smallest value that MaxCount can return.
    /// </summary>
    readonly ReactiveProperty<int> purchaseCount = new(1);

    /// <summary>Null when the shop's list lacks the product's currency.</summary>
    int? points;

    /// <summary>
    /// Price, limit and rewards come from the master row; the argument supplies the id and how many
    /// purchases were already made.
    /// </summary>
    protected override Model.Master.ShopProduct Product => ShopProductContainer.Get(Arg.product.ProductId)!;
    protected override int Count => purchaseCount.Value;

    /// <summary>Null for a product without a limit.</summary>
    int? PurchasesLeft => Product.purchase_limit_count == 0 ? null : Product.purchase_limit_count - Arg.product.PurchaseCount;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopExchangePurchaseConfirmDialog>("交換確認", d =>
            [
                d.BuildHead(),
                d.convertedNotice = Label.Notice("", Theme.Crimson),
                d.chooser = CountChooser.Build(),
                Frame.Inset(d.BuildBalance(), Row.Spending("残り回数", out d.beforePurchaseCountText, out d.afterPurchaseCountText)),
                Buttons.YesNo(out d.confirmButton, out d.closeButton, "交換する", "やめる"),
            ]
        );

    /// <summary>The largest count that the points, the purchase limit and the room allow; 1 can always be tried.</summary>
    public static int MaxCount(int points, int price, int? purchasesLeft, int room) =>
        Math.Max(1, Math.Min(Math.Min(price > 0 ? points / price : int.MaxValue, purchasesLeft ?? int.MaxValue), room));

    protected override void DialogPrepare(Argument argument)
    {
        var (owned, room) = playerDataStore.SearchStock(Product);
        // Matches a product whose single reward is paid jewels; with a second reward beside them
        // the pattern fails. The head then shows the jewel total in place of the stock found
        // above.
        bool givesPaidJewels = Product.rewards is [{ id: RewardConstant.PAID_JEWEL_ID }];
        head.Show(Product, givesPaidJewels ? playerDataStore.PlayerTotalCoin.Value : owned);
        ShowPrice(Product.price);
        TellPieces();
        // Must be set before purchaseCount is subscribed to below, because Refresh reads it.
        points = store.ExchangeCurrency(Product)?.Quantity;
        // With 250 points, a price of 30, 5 purchases left and room for 20, the bounds are 8, 5
        // and 20, so the result is 5; without a purchase limit it is 8. Unknown points leave a
        // count of 1.
        int maxCount = points == null ? 1 : MaxCount(points.Value, Product.price, PurchasesLeft, room);
        beforeCurrency.Value = (points ?? 0).Grouped();
        beforePurchaseCountText.Value = PurchasesLeft?.ToString() ?? UNLIMITED;

        chooser.Initialize(purchaseCount, maxCount).AddTo(UntilClosed);
        // The subscription delivers the current count at once, so this also fills the "after"
        // texts for the first time.
        purchaseCount.Subscribe(_ => Refresh()).AddTo(UntilClosed);
    }

    /// <summary>The heroes of an event are sold at each of its returns, and nobody gets a second one of somebody.</summary>
    void TellPieces()
    {
        // Non-null just for a product whose single reward is a style; bundles get no notice.
        var style = Product.rewards is [{ type: (int)RewardType.Style, id: var id }] ? StyleContainer.Get(id) : null;
        // The notice is switched on or off in every case, so nothing is left over from the
        // template.
        convertedNotice.GameObject.SetActive(style != null && playerDataStore.StyleList.Exists(owned => owned.StyleId == style.id));
        if (style != null)
            convertedNotice.Value = $"もう仲間なので、ピース{StyleConstant.ConvertedPieces(style.rarity)}個になります。";
    }

    void Refresh()
    {
        // The subtraction binds tighter than ??, so unknown points make the whole term null and
        // show 0. With 250 points, a price of 30 and a count of 3, it shows 160.
        afterCurrency.Value = (points - Product.price * Count ?? 0).Grouped();
        // Unknown points show "0", a product without a limit shows the dash, and otherwise the
        // count is taken off: 5 left and 3 chosen show 2.
        afterPurchaseCountText.Value = points == null ? "0" : (PurchasesLeft - Count)?.ToString() ?? UNLIMITED;
        afterPurchaseCountText.Color = PurchasesLeft == null ? Theme.Ink : Theme.Crimson;
    }

    protected override void Purchase() => action.PurchaseExchangeShopProduct(Product.id, Count);

    /// <summary>The points have left the item list, and the reply carries no player status.</summary>
    protected override void UpdatePlayerDataAfterPurchase()
    {
        // One such reward among several is enough to have the general resources reloaded as well.
        bool changesStatus = Product.rewards.Exists(reward => reward.type == (int)RewardType.GeneralResource);
        playerDataAction.ReloadRewardsOf(
            Product,
            changesStatus ? [RewardType.GeneralPiece, RewardType.GeneralResource] : [RewardType.GeneralPiece]
        );
    }

    /// <summary>
    /// PurchaseCount is not set, so the product opens as one not bought yet.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new(new() { ProductId = ShopProductContainer.Array.First(row => row.currency == Currency.EventPoint).id }));
}

/// <summary>A short report of an exchange. The shop itself shows the general receive dialogs instead.</summary>
[DialogManifest("Shop/ShopExchange/ShopExchangePurchaseResultDialog")]
public sealed class ShopExchangePurchaseResultDialog
    : DialogBase<ShopExchangePurchaseResultDialog, ShopExchangePurchaseResultDialog.Argument, bool>
{
    public sealed record Argument(string name = "", int count = 0);

    public RichTextFormat descriptionText = null!;
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopExchangePurchaseResultDialog>("交換完了", d =>
            [
                Images.Emblem(Skin.Gift),
                d.descriptionText = Label.Body().Formatted("{0}を{1}個交換しました。"),
                d.closeButton = Buttons.Main("OK"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        descriptionText.SetStrings(argument.name, argument.count.Grouped());
        closeButton.OnClick(Close);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new("祭りの折詰", 3));
}
