/*
 * Fills a product card from its master row and the server's state, and decides what its button
 * does. The initializers start with ShowProduct, which loads productMaster, and the later steps
 * depend on that row. Offer then shows the price and ties the button to Buy, which leads to the
 * jewel shop or to a confirmation; products for real money take the caller's action instead.
 * ShopRestrictedProduct lets the base initializer run and then adds its remaining count.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Shop;

using LimitType = RemainTimeConverter.LimitType;

/// <summary>The card of one product in any shop. It shows one state: its list makes new cards after each purchase.</summary>
public partial class ShopProduct : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ShopHelper shopHelper = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    ShopStore store = null!;

    public ProductPicture picture = null!;
    public Text productName = null!,
        productDescription = null!;
    public StandardButton buyButton = null!;
    public SwitchCurrency price = null!;
    public ProductDiscount productDiscount = null!;
    public GameObject saleLabel = null!,
        soldout = null!;
    public RemainTimeConverter remainTime = null!;

    /// <summary>
    /// Null until an initializer has run, so SortPriority, Balance and the price checks may be used
    /// only after that.
    /// </summary>
    protected Model.Master.ShopProduct productMaster = null!;

    public int SortPriority => productMaster.priority;

    /// <summary>
    /// Goes by the server's SoldOut flag, which ShowProduct turned into the cover. A restricted
    /// card whose count has run out has a disabled button, but does not count as sold out here
    /// without that flag.
    /// </summary>
    public bool IsSoldOut() => soldout.ActiveSelf;

    /// <summary>For the weekly, the special and the exchange shops.</summary>
    public virtual void InitializeWithShopProduct(ShopType type, Model.Api.ShopProduct product)
    {
        ShowProduct(product.ProductId, product.SoldOut);
        saleLabel.SetActive(productMaster.ribbon_type != 0);
        Offer(type, productMaster.price, productMaster.original_price, product);
    }

    public void InitializeWithDailyShoplineUp(DailyShopLineup lineup)
    {
        ShowProduct(lineup.ProductId, lineup.SoldOut);
        // Comes after ShowProduct, which has already set the time from the product's own limit; in
        // the daily shop the end of the lineup replaces it.
        remainTime.SetFromUnixTime((int)TimeUtil.ToUnixTime(Model.DailyLineup.Until(TimeManager.Now)));
        saleLabel.SetActive(lineup.IsDiscounted);
        // With a discount the master price becomes the struck one: a lineup price of 80 for a
        // product of 100 shows 80 and strikes 100. The status may be null, since Buy reads it just
        // for exchange shops.
        Offer(ShopType.Daily, lineup.Price, lineup.IsDiscounted ? productMaster.price : 0, null);
    }

    public virtual void InitializeRealMoneyProduct(Model.Api.ShopProduct product, Action onClickAction)
    {
        ShowProduct(product.ProductId, product.SoldOut);
        saleLabel.SetActive(productMaster.ribbon_type != 0);
        price.ShowRealMoney(productMaster.price);
        productDiscount.Initialize(productMaster.original_price);
        buyButton.OnClick(onClickAction);
    }

    void ShowProduct(int productId, bool isSoldOut)
    {
        productMaster = ShopProductContainer.Get(productId)!;
        Name = $"Product{productId}";
        picture.SetThumbnail(productMaster);
        productName.Value = productMaster.name;
        productDescription.Value = productMaster.description;
        soldout.SetActive(isSoldOut);
        // The one place in this class that can enable the button. Offer and ShowStock can only
        // disable it afterwards, so a sold-out card stays disabled through them.
        buyButton.Interactable = !isSoldOut;
        SetLimit(productMaster.purchase_limit_type, productMaster.purchase_limit_reset_day);
    }

    /// <summary>
    /// The reset day goes into the second argument for a weekly limit and into the third for a
    /// monthly one; the slot that is not needed gets 1. Without such a limit, the end is shown when
    /// it is near.
    /// </summary>
    void SetLimit(PurchaseLimitType limitType, int resetDay)
    {
        // Whichever ends first counts: a product ending at 2000 in a shop ending at 1500 gets
        // 1500.
        int endAt = Math.Min(productMaster.end_at, ShopContainer.Get(productMaster.shop_id)!.end_at);
        if (limitType == PurchaseLimitType.Daily)
            remainTime.SetFromTypeLimitType(LimitType.Day, 1, 1, endAt);
        else if (limitType == PurchaseLimitType.Weekly)
            remainTime.SetFromTypeLimitType(LimitType.Week, resetDay, 1, endAt);
        else if (limitType == PurchaseLimitType.Monthly)
            remainTime.SetFromTypeLimitType(LimitType.Month, 1, resetDay, endAt);
        else
            remainTime.ShowEndIfNear(productMaster.start_at, endAt);
    }

    /// <param name="originalPrice">0 without a discount.</param>
    void Offer(ShopType type, int cost, int originalPrice, Model.Api.ShopProduct? status)
    {
        price.Show(productMaster, cost);
        productDiscount.Initialize(productMaster, originalPrice);
        // A price in jewels stays usable when they are short: it leads to the jewel shop.
        if (!IsPaidInJewels && Balance < cost)
            buyButton.Interactable = false;
        // The handler keeps the cost it was given, so the confirmation asks for the same price as
        // the card shows.
        buyButton.OnClick(() => Buy(type, cost, status));
    }

    bool IsPaidInJewels => productMaster.currency is Currency.Jewel or Currency.PaidJewel;

    /// <summary>
    /// An event currency missing from the store counts as -1, which is below even a cost of 0, so
    /// the button is disabled. Another balance that is unknown counts as int.MaxValue and never
    /// blocks the purchase.
    /// </summary>
    int Balance =>
        productMaster.currency == Currency.EventPoint
            ? store.ExchangeCurrency(productMaster)?.Quantity ?? -1
            : playerDataStore.Balance(productMaster.currency) ?? int.MaxValue;

    void Buy(ShopType type, int cost, Model.Api.ShopProduct? status)
    {
        // The balance is read again at the tap, as it may have changed since the card was made. In
        // the exchange branch status is set, because those cards come from
        // InitializeWithShopProduct; only the daily path passes null.
        if (IsPaidInJewels && Balance < cost)
            shopHelper.OfferJewelShop(this);
        else if (type == ShopType.Event && !IsPaidInJewels)
            dialogManager.OpenDialog<ShopExchangePurchaseConfirmDialog, ShopExchangePurchaseConfirmDialog.Argument>(new(status!));
        else
            dialogManager.OpenDialog<ShopProductPurchaseConfirmDialog, ShopProductPurchaseConfirmDialog.Argument>(
                new(type, productMaster, cost)
            );
    }
}

/// <summary>The card of a product that can be bought only so often; it shows how often still.</summary>
public sealed class ShopRestrictedProduct : ShopProduct
{
    public const string TEMPLATE = "Prefab/Shop/ShopRestrictedProduct";

    /// <summary>The second input, which takes a remainder of zero, is red.</summary>
    public RichTextFormat soldStock = null!;

    [Template(TEMPLATE)]
    static GameObject Build() =>
        Card<ShopRestrictedProduct>(card =>
            card.soldStock = Label
                .Of(Theme.Heading with { Size = TextSize.Tiny })
                .Wide(110)
                .Named("soldStock")
                .Formatted("残り {0}" + ShopParts.InRed("{1}") + "/{2}")
        );

    public override void InitializeWithShopProduct(ShopType type, Model.Api.ShopProduct product)
    {
        // The base has to run first: it loads the productMaster that ShowStock reads, and it sets
        // the button that ShowStock may disable.
        base.InitializeWithShopProduct(type, product);
        ShowStock(product);
    }

    public override void InitializeRealMoneyProduct(Model.Api.ShopProduct product, Action onClickAction)
    {
        base.InitializeRealMoneyProduct(product, onClickAction);
        ShowStock(product);
    }

    void ShowStock(Model.Api.ShopProduct product)
    {
        int limit = productMaster.purchase_limit_count;
        int remaining = limit - product.PurchaseCount;
        // The first input or the red second one is filled, never both. With a limit of 5, three
        // purchases give 2/5 and five give a red 0/5; a count above the limit also shows 0 and no
        // negative number.
        soldStock.SetStrings(remaining > 0 ? [$"{remaining}", "", $"{limit}"] : ["", "0", $"{limit}"]);
        if (remaining <= 0)
            buyButton.Interactable = false;
    }
}
