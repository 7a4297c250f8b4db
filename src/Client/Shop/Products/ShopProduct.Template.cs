/*
 * Builds the object tree of a product card in code and sets the fields that the rest of
 * ShopProduct writes to. Card is the common builder: BuildPlain uses it for the plain template,
 * and ShopRestrictedProduct passes a callback that adds its counter.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Shop;

// The layout of a product card.
public partial class ShopProduct
{
    public const string PLAIN_TEMPLATE = "Prefab/Shop/ShopProduct",
        SOLD_OUT_STAMP = "Shop/SoldOut";

    const float HEIGHT = 172,
        BUTTON_WIDTH = 140;

    /// <summary>
    /// The callback returns default because a plain card has nothing to put beside the time.
    /// </summary>
    [Template(PLAIN_TEMPLATE)]
    static GameObject BuildPlain() => Card<ShopProduct>(_ => default);

    /// <param name="stock">What stands beside the remaining time.</param>
    protected static GameObject Card<T>(Func<T, UiPart> stock)
        where T : ShopProduct, new()
    {
        var card = GameObject.Ui(typeof(T).Name).Add<T>().High(HEIGHT);
        // The arguments run from left to right, so the stock callback may use the texts and
        // remainTime, but price and buyButton are still unset.
        var words = Stack.Column(
            2,
            card.productName = Label.Heading(),
            card.productDescription = ShopParts.Description(72),
            Stack.Across(Theme.NarrowGap, card.remainTime = RemainTimeConverter.Build().Wide(140), stock(card)).High(32)
        );
        card.price = SwitchCurrency.Build(Theme.MainButton with { Size = TextSize.Body }, BUTTON_WIDTH - 20);
        card.buyButton = Buttons.OnCard(true, card.price).Named("buyButton");
        var buy = Stack.Column(2, card.productDiscount = ProductDiscount.Build(BUTTON_WIDTH), card.buyButton).Wide(BUTTON_WIDTH);
        card.saleLabel = SaleLabel().GameObject;
        card.soldout = SoldOutCover().GameObject;
        return card.With(
            ShopParts.Card(0, card.picture = ProductPicture.Build(), words.Wide(0).Growing(), buy).Filling(),
            card.saleLabel,
            card.soldout
        ).GameObject;
    }

    static Image SaleLabel()
    {
        var label = Images.Empty(64, 64).At(Pin.TopLeft, 2).Named("saleLabel");
        // The sprite is fixed; the initializers just switch the label on or off, whatever the
        // ribbon type.
        label.Sprite = ShopRibbonIcon.I.Badge.Get(ShopRibbon.Sale);
        return label;
    }

    /// <summary>Fades the card, and takes the touches meant for its button.</summary>
    static Image SoldOutCover()
    {
        // The stamp is the touch target, not the cover. At 200 wide from the right edge it lies
        // over the 140 wide button column.
        var stamp = Hall.Picture(SOLD_OUT_STAMP).Sized(200, 120).At(Pin.Right, 8);
        stamp.IsTarget = true;
        var cover = Skin.Row.Make(stamp).Filling().Named("soldout");
        (cover.Color, cover.IsTarget) = (Color.White.WithAlpha(0.6f), false);
        return cover;
    }
}
