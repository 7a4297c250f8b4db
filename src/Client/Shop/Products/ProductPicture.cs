using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Shop;

/// <summary>A product's own icon, or else the thumbnail of its first reward, which opens that reward's details.</summary>
public sealed class ProductPicture : Component
{
    const float SIZE = 128;

    [Inject]
    SpriteLoader spriteLoader = null!;

    [Inject]
    RewardThumbnails thumbnails = null!;

    public RectTransform thumbnailParent = null!;
    public GameObject iconFrame = null!;
    public Image iconImage = null!;

    public static ProductPicture Build()
    {
        var picture = GameObject.Ui("ProductPicture").Add<ProductPicture>().Sized(SIZE, SIZE);
        picture.iconFrame = ThumbnailLook.Square(SIZE, out var ground, out picture.iconImage, out var frame).GameObject;
        (ground.Sprite, frame.Sprite) = (Skin.GroundSS.Sprite, Skin.ThumbnailSS.Sprite);
        return picture.With(picture.iconFrame, picture.thumbnailParent = Stack.Free("Thumbnail").Filling());
    }

    public void SetThumbnail(Model.Master.ShopProduct product)
    {
        thumbnailParent.DestroyChildren();
        iconFrame.SetActive(product.icon != 0);
        if (product.icon != 0)
            spriteLoader.Set(
                iconImage,
                AssetConstant.SHOP_PRODUCT_ASSET_BUNDLE,
                string.Format(AssetConstant.SHOP_PRODUCT_IMAGE_FILE, product.icon)
            );
        else if (product.rewards is [var first, ..])
            thumbnails.Create((RewardType)first.type, first.id, first.quantity, thumbnailParent);
    }
}

/// <summary>The head of a purchase confirmation: the product, and how much of it the player has.</summary>
public sealed class ProductHead : Component
{
    public ProductPicture picture = null!;
    public Text nameText = null!,
        stockText = null!;

    public static ProductHead Build(UiPart price)
    {
        var head = Stack.Row(Theme.WideGap).GameObject.Add<ProductHead>();
        var words = Stack.Column(
            Theme.NarrowGap,
            head.nameText = Label.Of(Theme.Name with { Size = TextSize.Heading }),
            Frame.Divider(),
            Row.Pair("所持数", out head.stockText),
            Stack.Row(Theme.Gap, Label.Remark("価格").Wide(0).Growing(), price)
        );
        head.stockText.Name = "stockText";
        return head.With(head.picture = ProductPicture.Build(), words.Wide(0).Growing());
    }

    public void Show(Model.Master.ShopProduct product, int owned)
    {
        picture.SetThumbnail(product);
        nameText.Value = product.name;
        stockText.Value = owned.Grouped();
    }
}
