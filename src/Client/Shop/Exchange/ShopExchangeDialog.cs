/*
 * Shows one exchange shop in two steps. DialogPrepare fills in what the master data already tells,
 * the banner and the currency icons, and requests the product list; CreateProducts then takes
 * amounts and products from the store's EventShopListResult. Both steps pair currency slots by
 * position, so the master ids and the listed currencies must come in the same order. If the list
 * is refused, the shop's period decides between the base class's handling and closing with an
 * expiry message.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Shop;

/// <summary>One exchange shop: its banner, the event points that it takes, and its products.</summary>
[DialogManifest("Shop/ShopExchange/ShopExchangeDialog")]
public sealed class ShopExchangeDialog : ShopListDialog<ShopExchangeDialog, ShopExchangeDialog.Argument>
{
    public sealed record Argument(Model.Master.Shop shop);

    [Inject]
    SpriteLoader spriteLoader = null!;

    public Image bannerImage = null!;
    public ShopExchangeCurrency[] exchangeCurrency = [];
    public RemainTimeConverter remainTime = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopExchangeDialog>(
            "交換所",
            d =>
            {
                // The layout is built before any shop is known, so it gets the largest number of
                // slots, and DialogPrepare hides those not needed.
                d.exchangeCurrency = [.. Enumerable.Range(0, ShopConstant.MAX_EXCHANGE_CURRENCY).Select(_ => ShopExchangeCurrency.Build())];
                d.bannerImage = Images.Empty(0, 161).With(d.remainTime = RemainTimeConverter.Build().At(Pin.BottomRight, 10, 10));
                return
                [
                    Stack.Column(
                        Theme.Gap,
                        d.bannerImage,
                        Stack.Shared(Theme.NarrowGap, [.. d.exchangeCurrency]),
                        d.shelf = ProductShelf.Build(630)
                    ),
                    d.closeButton = Buttons.Plain("閉じる"),
                ];
            },
            ShopParts.LIST_DIALOG
        );

    protected override void DialogPrepare(Argument argument)
    {
        var shop = argument.shop;
        spriteLoader.SetBanner(bannerImage, shop);
        foreach (var slot in exchangeCurrency)
            slot.GameObject.SetActive(false);
        // Zip ends with the shorter side: with two currency ids and three slots, the third stays
        // hidden, and ids beyond the slots are passed over.
        foreach (var (slot, currencyId) in exchangeCurrency.Zip(shop.currency_item_ids))
        {
            slot.GameObject.SetActive(true);
            spriteLoader.SetEventPointIcon(slot.currencyIcon, currencyId);
        }
        LoadList();
    }

    protected override void LoadList() => action.ListExchangeShopProduct(Arg.shop.id);

    protected override void CreateProducts()
    {
        remainTime.ShowEndIfNear(Arg.shop.start_at, Arg.shop.end_at);
        var list = store.EventShopListResult!;
        // The server lists the currencies in the shop's own order.
        foreach (var (slot, item) in exchangeCurrency.Zip(list.CurrencyItems))
            slot.currencyText.Value = item.Quantity.Grouped();
        shelf.Show(list.Products, (card, product) => card.InitializeWithShopProduct(ShopType.Event, product));
    }

    protected override void OnListRefused()
    {
        // The check has an effect of its own: for an ended shop it reports and closes, so the base
        // class must not handle the refusal as well.
        if (JudgeCurrentShopOpened(Arg.shop))
            base.OnListRefused();
    }

    /// <summary>Closes the dialog, and says why, when the shop has ended.</summary>
    bool JudgeCurrentShopOpened(Model.Master.Shop shop)
    {
        if (TimeManager.InTime(shop.start_at, shop.end_at))
            return true;
        // Shared with the banner, so that the list of shops is refreshed too.
        ShopExchangeBanner.ReportExpiry(action, dialogManager);
        Close();
        return false;
    }

    /// <summary>
    /// The shop with the most currencies fills the most slots.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new(ShopContainer.Array.MaxBy(shop => shop.currency_item_ids.Count)!));
}

/// <summary>How many event points of one kind the player holds.</summary>
public sealed class ShopExchangeCurrency : Component
{
    public Image currencyIcon = null!;
    public Text currencyText = null!;

    public static ShopExchangeCurrency Build()
    {
        var icon = Images.Empty(40, 40);
        var slot = Amounts.Balance(icon, out var amount).GameObject.Add<ShopExchangeCurrency>();
        (slot.currencyIcon, slot.currencyText) = (icon, amount);
        return slot;
    }
}
