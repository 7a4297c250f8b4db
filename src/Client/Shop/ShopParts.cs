using Orvane.UI;

namespace Orvane.Shop;

/// <summary>Pieces that the templates of several shops share.</summary>
static class ShopParts
{
    /// <summary>The width of a dialog that lists goods.</summary>
    public const float LIST_DIALOG = 696;

    public static string InRed(string text) => $"<color={Theme.Loss.ToHex()}>{text}</color>";

    /// <summary>Shows the time to the end of a running period, unless that is a year or more away.</summary>
    public static void ShowEndIfNear(this RemainTimeConverter remainTime, int startAt, int endAt)
    {
        bool isNear = TimeManager.InTime(startAt, endAt) && TimeUtil.IsNear(endAt);
        remainTime.GameObject.SetActive(isNear);
        if (isNear)
            remainTime.SetFromUnixTime(endAt);
    }

    public static void SetBanner(this SpriteLoader loader, Image image, Model.Master.Shop shop) =>
        loader.Set(
            image,
            string.Format(AssetConstant.SHOP_BANNER_ASSET_BUNDLE, shop.banner),
            string.Format(AssetConstant.SHOP_BANNER_IMAGE_FILE, shop.banner)
        );

    public static void SetEventPointIcon(this SpriteLoader loader, Image image, int currencyId) =>
        loader.Set(
            image,
            string.Format(AssetConstant.ITEM_ASSET_BUNDLE, Model.Master.RewardType.EventPoint),
            string.Format(AssetConstant.ITEM_EVENT_POINT_FILE, currencyId)
        );

    /// <summary>A row of a shop's list: its parts stand side by side on a card.</summary>
    public static Image Card(float height, params ReadOnlySpan<UiPart> parts) =>
        Skin.Row.Make(Stack.Across(Theme.Gap, parts).Filling(12, 6, 12)).High(height);

    /// <summary>Running text from the left that shrinks to fit its height.</summary>
    public static Text Description(float height, string text = "")
    {
        var label = Label.Of(Theme.Remark with { Size = TextSize.Tiny }, text, TextAlignment.UpperLeft).High(height);
        label.Wraps = true;
        return label;
    }

    /// <summary>The look of a disabled button, to lay over one that is not.</summary>
    public static Image GreyCover(string text) =>
        Skin
            .DisabledButton.Make(
                Label.Of(Theme.PlainButton with { Color = Theme.InkFaded }, text, TextAlignment.MiddleCenter).Filling(24, 8, 24)
            )
            .Filling();
}
