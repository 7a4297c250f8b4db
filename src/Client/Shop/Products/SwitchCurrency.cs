/*
 * Shows prices with the sign of their currency. SwitchCurrency keeps the signs side by side in one
 * row and activates those that fit, while the text is set apart from them, so the same row can
 * carry an amount or a caption. ProductDiscount sits on the same object as the SwitchCurrency it
 * draws through, puts a line across the text, and hides the whole object when there is no earlier
 * price.
 */
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Shop;

/// <summary>A price, or the caption of a balance, with the sign of its currency.</summary>
public sealed class SwitchCurrency : Component
{
    [Inject]
    SpriteLoader spriteLoader = null!;

    public Image jewelObject = null!,
        aurumObject = null!,
        eventPointImage = null!;
    public GameObject paidTextObject = null!;
    public Text priceText = null!;

    public static SwitchCurrency Build(TextStyle style, float width, TextAlignment alignment = TextAlignment.MiddleCenter)
    {
        // The icons and the row's height follow the text: a size of 20 gives 28.
        float icon = style.Size * 1.4f;
        var row = Stack.Across(4).Sized(width, icon).Named("Price");
        row.Alignment = alignment;
        var price = row.GameObject.Add<SwitchCurrency>();
        price.paidTextObject = Label.Of(style with { Size = TextSize.Tiny }, "有償").Fitted().GameObject;
        return price.With(
            price.paidTextObject,
            price.jewelObject = Images.Icon(Skin.Jewel, icon),
            price.aurumObject = Images.Icon(Skin.Aurum, icon),
            price.eventPointImage = Images.Empty(icon, icon),
            price.priceText = Label.Of(style).Fitted().Named("priceText")
        );
    }

    public void Show(Model.Master.ShopProduct product, int price) => Show(product, price.Grouped());

    public void Show(Model.Master.ShopProduct product, string text)
    {
        ShowSign(product.currency);
        priceText.Value = text;
        // The jewel and aurum icons are fixed when the row is built, but the event icon starts
        // empty and depends on the product's currency item, so it is loaded here.
        if (product.currency == Currency.EventPoint)
            spriteLoader.SetEventPointIcon(eventPointImage, product.currency_item_id);
    }

    public void ShowRealMoney(int price)
    {
        // Null matches none of the currencies, so the signs are all hidden and the yen sign in the
        // text takes their place.
        ShowSign(null);
        priceText.Value = $"￥{price.Grouped()}";
    }

    void ShowSign(Currency? currency)
    {
        // A paid jewel price shows two signs, this word and the jewel icon, which it shares with
        // ordinary jewels.
        paidTextObject.SetActive(currency == Currency.PaidJewel);
        jewelObject.GameObject.SetActive(currency is Currency.Jewel or Currency.PaidJewel);
        aurumObject.GameObject.SetActive(currency == Currency.Aurum);
        eventPointImage.GameObject.SetActive(currency == Currency.EventPoint);
    }
}

/// <summary>The struck price before a discount. It is hidden where that price is 0.</summary>
public sealed class ProductDiscount : Component
{
    public SwitchCurrency price = null!;

    public static ProductDiscount Build(float width)
    {
        var price = SwitchCurrency.Build(Theme.Remark, width).Named("Discount");
        var line = Images.Empty(8, 2.5f).Tinted(Theme.Crimson).Named("Strike");
        // Anchored from the left to the right edge of the price text at half its height, so the
        // line keeps the text's width as the amount changes.
        line.Rect.AnchorMin = new(0, 0.5f);
        line.Rect.AnchorMax = new(1, 0.5f);
        price.priceText.With(line);
        // Added to the price's own object, so that SetActive in Initialize hides sign, text and
        // line together.
        var discount = price.GameObject.Add<ProductDiscount>();
        discount.price = price;
        return discount;
    }

    /// <summary>For a product that costs real money.</summary>
    public void Initialize(int originalPrice)
    {
        GameObject.SetActive(originalPrice != 0);
        price.ShowRealMoney(originalPrice);
    }

    public void Initialize(Model.Master.ShopProduct product, int originalPrice)
    {
        // At 0 the price is not filled in, which also spares loading an event icon for a hidden
        // row.
        GameObject.SetActive(originalPrice != 0);
        if (originalPrice != 0)
            price.Show(product, originalPrice);
    }
}
