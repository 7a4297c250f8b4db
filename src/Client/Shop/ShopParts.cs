using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>Pieces that the templates of several shops share.</summary>
static class ShopParts
{
    /// <summary>The width of a dialog that lists goods.</summary>
    public const float LIST_DIALOG = 696;

    public static string Grouped(this int amount) => amount.ToString("#,0");

    public static string InRed(string text) => $"<color={Theme.Loss.ToHex()}>{text}</color>";

    /// <summary>The label shows the balance now and after every change.</summary>
    public static IDisposable Follow(this Text label, Observable<int> balance) =>
        balance.Subscribe(amount => label.Value = amount.Grouped());

    /// <summary>Shows the time to the end of a running period, unless that is a year or more away.</summary>
    public static void ShowEndIfNear(this RemainTimeConverter remainTime, int startAt, int endAt)
    {
        bool isNear =
            TimeManager.InTime(startAt, endAt)
            && (TimeUtil.FromUnixTime(endAt) - TimeManager.Now).Days < ShopConstant.EXCHANGE_SHOP_LIMIT_REMAIN_DAYS;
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

    /// <summary>An amount that the player holds, on a ticket like those of the header.</summary>
    public static Image Balance(UiPart icon, out Text amount) =>
        Skin
            .HeaderSlot.Make(
                Stack
                    .Across(
                        Theme.NarrowGap,
                        icon,
                        amount = Label.Of(Theme.Number with { Size = TextSize.Body }, "", TextAlignment.MiddleRight).Wide(0).Growing()
                    )
                    .Filling(6, 0, 16)
            )
            .Sized(200, 46);

    public static Image Balance(SkinPiece icon, out Text amount) => Balance(Icon(icon), out amount);

    public static RowLayout Balances(out Text jewels, out Text aurum) =>
        Stack.Shared(Theme.Gap, Balance(Skin.Jewel, out jewels), Balance(Skin.Aurum, out aurum));

    public static Image Icon(SkinPiece icon, float size = 38) => icon.Make().Sized(size, size);

    /// <summary>An image whose sprite is set later.</summary>
    public static Image Picture(float width, float height)
    {
        var picture = GameObject.Ui("Picture").Add<Image>().Sized(width, height);
        picture.IsTarget = false;
        return picture;
    }

    /// <summary>A balance before and after paying; the new one is not coloured as a gain.</summary>
    public static RowLayout Spending(string caption, out Text before, out Text after)
    {
        var row = Row.BeforeAfter(caption, out before, out after);
        after.Color = Theme.Crimson;
        return row;
    }

    /// <summary>A row of a shop's list: its parts stand side by side on a card.</summary>
    public static Image Card(float height, params ReadOnlySpan<UiPart> parts) =>
        Skin.Row.Make(Stack.Across(Theme.Gap, parts).Filling(16, 6, 14)).High(height);

    /// <summary>A line that says something, in the size of remarks, centred.</summary>
    public static Text Notice(string text, Color? color = null) =>
        Label.Of(Theme.Remark with { Color = color ?? Theme.InkFaded }, text, TextAlignment.MiddleCenter);

    /// <summary>Running text from the left that shrinks to fit its height.</summary>
    public static Text Description(float height, string text = "")
    {
        var label = Label.Of(Theme.Remark with { Size = TextSize.Tiny }, text, TextAlignment.UpperLeft).High(height);
        label.Wraps = true;
        return label;
    }

    /// <summary>A button for the right end of a card.</summary>
    public static StandardButton CardButton(bool isMain, params ReadOnlySpan<UiPart> content)
    {
        var line = Stack.Across(4, content).Filling(10, 8, 10);
        line.Alignment = TextAlignment.MiddleCenter;
        var (up, pressed) = isMain ? (Skin.MainButton, Skin.MainButtonPressed) : (Skin.PlainButton, Skin.PlainButtonPressed);
        return Buttons.Make(up, pressed, Skin.DisabledButton, 5, line).Sized(168, 76);
    }

    public static Text CardButtonText(bool isMain, string text = "") =>
        Label.Of((isMain ? Theme.MainButton : Theme.PlainButton) with { Size = TextSize.Body }, text, TextAlignment.MiddleCenter).Fitted();

    /// <summary>The look of a disabled button, to lay over one that is not.</summary>
    public static Image GreyCover(string text) =>
        Skin
            .DisabledButton.Make(
                Label.Of(Theme.PlainButton with { Color = Theme.InkFaded }, text, TextAlignment.MiddleCenter).Filling(24, 8, 24)
            )
            .Filling();

    /// <summary>An emblem in rays of light, at the head of a dialog that reports a success.</summary>
    public static RectTransform Emblem(SkinPiece icon)
    {
        var rays = Skin.Rays.Make().Sized(230, 230).At(Pin.Center);
        (rays.Color, rays.IsTarget) = (Theme.Gold, false);
        return Stack.Free("Emblem", rays, Skin.RankSeal.Make(Icon(icon, 80)).Sized(120, 120).At(Pin.Center)).High(150);
    }
}
