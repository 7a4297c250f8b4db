using Orvane.Model.Api;
using R3;

namespace Orvane.Flux;

/// <summary>What the shops offer, and how the last purchase ended.</summary>
public sealed class ShopStore : StoreBase
{
    public ShopStore(Dispatcher dispatcher)
        : base(dispatcher) => ListenTo<ShopAction>();

    public DailyShopListResult? DailyShopListResult { get; private set; }
    public EventShopListResult? EventShopListResult { get; private set; }

    /// <summary>Of the weekly or the special shop, whichever was opened last.</summary>
    public ShopProductList? ProductList { get; private set; }

    /// <summary>When that list came.</summary>
    public DateTime productListRefreshedAt { get; private set; } = TimeManager.Now;

    // What the last purchase has changed.

    public PlayerStatus? PlayerStatusResult { get; private set; }
    public ItemRefs? ItemsResult { get; private set; }
    public List<StyleReward>? StyleRewardResult { get; private set; }
    public BagShopPurchaseResult? InventoryResult { get; private set; }

    public OrderedSubject<MaintenanceStatusResult> IsMaintenanceSubject { get; } = new();

    // True when it went well.

    public OrderedSubject<bool> ShopListLoaded { get; } = new();
    public OrderedSubject<bool> PurchaseProductResult { get; } = new();
    public OrderedSubject<bool> RefreshProductResult { get; } = new();
    public OrderedSubject<bool> EquipmentExtensionResult { get; } = new();
    public OrderedSubject<bool> StaminaRecoveryResult { get; } = new();

    /// <summary>A purchase was refused because there is no room for it.</summary>
    public OrderedSubject<Unit> InventoryOverflowResult { get; } = new();

    public OrderedSubject<Unit> ListStockChanged { get; } = new();
    public OrderedSubject<Unit> ProductStatusChangeSubject { get; } = new();
    public OrderedSubject<Unit> RefreshBannerSubject { get; } = new();

    public void OnCheckShopMaintenance(MaintenanceStatusResult result) => IsMaintenanceSubject.OnNext(result);

    public void OnLoadDailyShopList(DailyShopListResult listResult)
    {
        DailyShopListResult = listResult;
        ShopListLoaded.OnNext(true);
    }

    public void OnListShopProduct(ShopProductList productList)
    {
        (productListRefreshedAt, ProductList) = (TimeManager.Now, productList);
        ShopListLoaded.OnNext(true);
    }

    public void OnListSpecialShopProduct(ShopProductList productList) => OnListShopProduct(productList);

    public void OnListExchangeShopProduct(EventShopListResult result)
    {
        EventShopListResult = result;
        ShopListLoaded.OnNext(true);
    }

    public void OnListShopProductError() => ShopListLoaded.OnNext(false);

    public void OnPurchaseDailyShopProduct(DailyShopPurchaseResult result)
    {
        (PlayerStatusResult, DailyShopListResult!.Products, StyleRewardResult) = (
            result.PlayerStatus,
            result.Products,
            result.StyleRewards
        );
        PurchaseProductResult.OnNext(true);
    }

    public void OnPurchaseWeeklyShopProduct(ShopPurchaseResult result)
    {
        (PlayerStatusResult, ProductList!.Products, StyleRewardResult) = (result.PlayerStatus, result.Products, result.StyleRewards);
        PurchaseProductResult.OnNext(true);
    }

    public void OnPurchaseSpecialShopProduct(ShopPurchaseResult result) => OnPurchaseWeeklyShopProduct(result);

    public void OnPurchaseExchangeShopProduct(EventShopPurchaseResult result)
    {
        (EventShopListResult!.Products, EventShopListResult.CurrencyItems, StyleRewardResult) = (
            result.Products,
            result.CurrencyItems,
            result.StyleRewards
        );
        PurchaseProductResult.OnNext(true);
    }

    public void OnPurchaseProductError() => PurchaseProductResult.OnNext(false);

    public void OnInventoryOverflowError() => InventoryOverflowResult.OnNext(Unit.Default);

    public void OnRefreshProduct(DailyShopRefreshResult result)
    {
        (PlayerStatusResult, DailyShopListResult!.Products, DailyShopListResult.RefreshCount) = (
            result.PlayerStatus,
            result.Products,
            result.RefreshCount
        );
        RefreshProductResult.OnNext(true);
    }

    public void OnRefreshProductError() => RefreshProductResult.OnNext(false);

    public void OnExtendInventory(BagShopPurchaseResult result)
    {
        InventoryResult = result;
        EquipmentExtensionResult.OnNext(true);
    }

    public void OnExtendInventoryError() => EquipmentExtensionResult.OnNext(false);

    public void OnRecoveryStaminaUseJewel(PlayerStatus playerStatus)
    {
        PlayerStatusResult = playerStatus;
        StaminaRecoveryResult.OnNext(true);
    }

    public void OnRecoveryStaminaUsePotion(ConsumeStaminaPotionResult result)
    {
        ItemsResult = new ItemRefs { Items = result.Items };
        OnRecoveryStaminaUseJewel(result.PlayerStatus);
    }

    public void OnRecoveryStaminaError() => StaminaRecoveryResult.OnNext(false);

    public void OnChangeProductStatus() => ProductStatusChangeSubject.OnNext(Unit.Default);

    public void OnListStockChanged() => ListStockChanged.OnNext(Unit.Default);

    public void OnRefreshShopBanner() => RefreshBannerSubject.OnNext(Unit.Default);
}
