using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Shop;

using Feature = UnlockHelper.FeatureToUnlock;

/// <summary>The merchant's store: a button for each kind of shop, with the ribbons of sales and the locks of shops not yet open.</summary>
[ViewManifest(nameof(OutGameScene), nameof(ShopView), "Shop", PreLoadOrder = 6)]
public sealed partial class ShopView : ViewBase<ShopView>
{
    [Inject]
    ShopHelper shopHelper = null!;

    public StandardButton jewelShopButton = null!,
        specialShopButton = null!,
        exchangeShopButton = null!,
        staminaRecoveryButton = null!,
        inventoryExtensionButton = null!;
    public LockableButton dailyShopButton = null!,
        weeklyShopButton = null!;
    public Image jewelShopRibbon = null!,
        specialShopRibbon = null!,
        weeklyShopRibbon = null!;
    public NavigatorController navigatorController = null!;
    public ScreenCover blockMaskObject = null!;

    readonly HallUnlocks unlocks = new();

    /// <summary>Sales and campaigns begin and end with a day.</summary>
    protected override void OnNewDay() => viewManager.ChangeView<ShopView>(force: true);

    protected override void OnStarted()
    {
        Opens(jewelShopButton, ShopType.Jewel);
        Opens(specialShopButton, ShopType.Special);
        Opens(dailyShopButton.Button, ShopType.Daily);
        Opens(weeklyShopButton.Button, ShopType.Weekly);
        Opens(exchangeShopButton, ShopType.Event);
        Opens(staminaRecoveryButton, ShopType.Stamina);
        Opens(inventoryExtensionButton, ShopType.Bag);

        void Opens(StandardButton button, ShopType type) => button.OnClick(() => shopHelper.OpenShopDialog(type));
    }

    protected override void ViewPrepare()
    {
        navigatorController.Initialize(isFirstTopView: true);
        var special = LastShop(ShopType.Special);
        specialShopButton.GameObject.SetActive(
            special != null && (special.start_at == 0 || TimeManager.InTime(special.start_at, special.end_at))
        );
        ShowRibbon(specialShopRibbon, special);
        ShowRibbon(jewelShopRibbon, LastShop(ShopType.Jewel));
        ShowRibbon(weeklyShopRibbon, null);
        unlocks.Prepare(dailyShopButton, Feature.DAILY_SHOP);
        unlocks.Prepare(weeklyShopButton, Feature.WEEKLY_SHOP, SetWeeklyShopRibbon);
    }

    protected override bool ViewStartDelegate() => navigatorController.IsCueSheetLoaded && navigatorController.IsActorCreated;

    public override void ViewStart() => unlocks.Play(this, blockMaskObject);

    public override void OnViewFinished()
    {
        base.OnViewFinished();
        unlocks.Stop();
        navigatorController.InvokedTransition();
    }

    static Model.Master.Shop? LastShop(ShopType type) => ShopContainer.Array.LastOrDefault(shop => shop.shop_type == type);

    static void ShowRibbon(Image ribbon, Model.Master.Shop? shop)
    {
        ribbon.GameObject.SetActive(shop != null && TimeManager.InTime(shop.ribbon_start_at, shop.ribbon_end_at));
        if (shop != null)
            ribbon.Sprite = ShopRibbonIcon.I.Ribbon.Get((ShopRibbon)shop.ribbon_type);
    }

    void SetWeeklyShopRibbon() => ShowRibbon(weeklyShopRibbon, ShopHelper.FirstShop(ShopType.Weekly));
}

/// <summary>The store without its merchant, as a backdrop for the age dialogs. The jewel shop opens those over any screen instead.</summary>
[ViewManifest(nameof(OutGameScene), nameof(ShopAgeVerificationView), "Shop")]
public sealed class ShopAgeVerificationView : ViewBase<ShopAgeVerificationView>
{
    [Template]
    static GameObject Build() => Screens.Page<ShopAgeVerificationView>(_ => [Hall.Scenery(ShopView.INTERIOR)]);
}
