/*
 * Lists the exchange shops that are open now and leads into them. CreateBanner rebuilds the whole
 * list from the master data on opening, on a new day and whenever the store's RefreshBannerSubject
 * fires. A shop can end while its banner is on screen, so a press checks the period again and
 * either opens the shop or calls ReportExpiry, which refreshes the banners and tells the player.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>A banner for each exchange shop that is open.</summary>
[DialogManifest("Shop/ShopExchange/ShopExchangeTopDialog")]
public sealed class ShopExchangeTopDialog : DialogBase<ShopExchangeTopDialog>
{
    [Inject]
    Context container = null!;

    [Inject]
    ShopStore store = null!;

    public ScrollRect list = null!;
    public RectTransform contentRect = null!;
    public GameObject emptyNotice = null!;
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopExchangeTopDialog>(
            "交換所",
            d =>
            {
                d.list = Scroll.Down(440);
                d.contentRect = d.list.Content!;
                d.emptyNotice = Label.Notice("ただいま、開いている交換所はありません。").Filling().GameObject;
                return
                [
                    Label.Body("集めた品を、アイテムと交換できます。"),
                    d.list.With(d.emptyNotice),
                    d.closeButton = Buttons.Plain("閉じる"),
                ];
            },
            ShopParts.LIST_DIALOG
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare()
    {
        CreateBanner();
        // Set once the banners exist, and on opening alone; CreateBanner itself does not touch the
        // position.
        list.VerticalPosition = ShopConstant.DIALOG_SCROLL_TOP;
        store.RefreshBannerSubject.Subscribe(_ => CreateBanner()).AddTo(UntilClosed);
        closeButton.OnClick(Close);
    }

    protected override void OnNewDay() => CreateBanner();

    protected override void OnClosed() => contentRect.DestroyChildren();

    void CreateBanner()
    {
        // Without this, each rebuild would add a second set of banners below the first.
        contentRect.DestroyChildren();
        // Made into a list so that the period is judged once, and the banners and the empty notice
        // agree.
        var open = ShopContainer
            .Array.Where(shop => shop.shop_type == ShopType.Event && TimeManager.InTime(shop.start_at, shop.end_at))
            .ToList();
        // Higher priority comes first; the sort is stable, so equal priorities keep their order in
        // the master data.
        foreach (var shop in open.OrderByDescending(shop => shop.priority))
        {
            // Initialize uses the injected SpriteLoader straight away, so the banner has to come
            // out of the container with its fields filled.
            var banner = container.Instantiate(Templates.Get(ShopExchangeBanner.TEMPLATE)!);
            banner.Need<ShopExchangeBanner>().Initialize(shop);
            // Takes on the layout of the list and does not keep its former place in the world.
            banner.SetParent(contentRect.GameObject, keepWorld: false);
        }
        emptyNotice.SetActive(open.Count == 0);
    }
}

/// <summary>The button of one exchange shop: its banner, with the time that is left.</summary>
public sealed class ShopExchangeBanner : Component
{
    /// <summary>
    /// One key for both sides: Build is registered under it, and CreateBanner looks the template up
    /// by it.
    /// </summary>
    public const string TEMPLATE = "Prefab/Shop/ShopExchangeBanner";

    [Inject]
    SpriteLoader spriteLoader = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ShopHelper shopHelper = null!;

    [Inject]
    ShopAction action = null!;

    public Image bannerImage = null!;
    public StandardButton bannerButton = null!;
    public RemainTimeConverter remainTime = null!;

    [Template(TEMPLATE)]
    static GameObject Build()
    {
        var picture = Images.Empty(0, 0).Filling(12, 50, 12, 12);
        var remain = RemainTimeConverter.Build().At(Pin.BottomLeft, 14, 14);
        var enter = Label
            .Of(Theme.Heading with { Color = Theme.Crimson }, "交換する ▶", TextAlignment.MiddleRight)
            .At(Pin.BottomRight, 20, 13);
        var button = Buttons.Make(Skin.Row, Skin.RowPressed, null, 4, picture, remain, enter).High(212);
        var banner = button.GameObject.Add<ShopExchangeBanner>();
        (banner.bannerImage, banner.bannerButton, banner.remainTime) = (picture, button, remain);
        return banner.GameObject;
    }

    public void Initialize(Model.Master.Shop shop)
    {
        // The shop id keeps the names of the banners apart in the list.
        Name = $"Banner{shop.id}";
        spriteLoader.SetBanner(bannerImage, shop);
        remainTime.ShowEndIfNear(shop.start_at, shop.end_at);
        bannerButton.OnClick(() =>
        {
            if (TimeManager.InTime(shop.start_at, shop.end_at))
                shopHelper.OpenShopDialog(ShopType.Event, shop.id);
            else
                ReportExpiry(action, dialogManager);
        });
    }

    /// <summary>Also takes the shop out of the banner list.</summary>
    public static void ReportExpiry(ShopAction action, DialogManager dialogManager)
    {
        // Works on its parameters and no banner's fields, because ShopExchangeDialog calls it as
        // well, without having a banner.
        action.RefreshShopBanner();
        dialogManager.OpenMessage("ショップ期限切れ", "交換所の期限が切れました。", "OK");
    }
}
