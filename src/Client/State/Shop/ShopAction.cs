using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

using Shop = Orvane.Network.Shop;

/// <summary>Lists and buys what costs the game's own currencies. Every refusal is announced, so that no screen waits in vain.</summary>
public sealed class ShopAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    const int INVENTORY_OVERFLOW = 4041;

    public ApiTaskListener CheckShopMaintenance() =>
        Fetch<MaintenanceStatusResult>(nameof(ShopStore.OnCheckShopMaintenance), new Network.Maintenance.StatusRequest());

    public ApiTaskListener ListDailyShopProduct(int shopId) =>
        List<DailyShopListResult>(nameof(ShopStore.OnLoadDailyShopList), new Shop.Daily.Product.ListRequest(), shopId);

    public ApiTaskListener ListWeeklyShopProduct(int shopId) =>
        List<ShopProductList>(nameof(ShopStore.OnListShopProduct), new Shop.Weekly.Product.ListRequest(), shopId);

    public ApiTaskListener ListExchangeShopProduct(int shopId) =>
        List<EventShopListResult>(nameof(ShopStore.OnListExchangeShopProduct), new Shop.Event.Product.ListRequest(), shopId);

    public ApiTaskListener ListSpecialShopProduct(int shopId) =>
        List<ShopProductList>(nameof(ShopStore.OnListSpecialShopProduct), new Shop.Special.Product.ListRequest(), shopId);

    ApiTaskListener List<T>(string call, ApiRequest request, int shopId)
        where T : class => Try<T>(call, With(request, "shop_id", shopId), nameof(ShopStore.OnListShopProductError));

    public ApiTaskListener PurchaseDailyShopProduct(int productId) =>
        Purchase<DailyShopPurchaseResult>(
            nameof(ShopStore.OnPurchaseDailyShopProduct),
            new Shop.Daily.Product.PurchaseRequest(),
            productId
        );

    public ApiTaskListener PurchaseWeeklyShopProduct(int productId) =>
        Purchase<ShopPurchaseResult>(nameof(ShopStore.OnPurchaseWeeklyShopProduct), new Shop.Weekly.Product.PurchaseRequest(), productId);

    public ApiTaskListener PurchaseExchangeShopProduct(int productId, int purchaseCount) =>
        Purchase<EventShopPurchaseResult>(
            nameof(ShopStore.OnPurchaseExchangeShopProduct),
            new Shop.Event.Product.PurchaseRequest(),
            productId,
            purchaseCount
        );

    public ApiTaskListener PurchaseSpecialShopProduct(int productId) =>
        Purchase<ShopPurchaseResult>(nameof(ShopStore.OnPurchaseSpecialShopProduct), new Shop.Special.Product.PurchaseRequest(), productId);

    ApiTaskListener Purchase<T>(string call, ApiRequest request, int productId, int? count = null)
        where T : class
    {
        request.AddBody("product_id", productId);
        if (count != null)
            request.AddBody("purchase_count", count);
        return Fetch<T>(call, request)
            .OnApplicationError(error =>
                Trigger(
                    error?.Code == INVENTORY_OVERFLOW
                        ? nameof(ShopStore.OnInventoryOverflowError)
                        : nameof(ShopStore.OnPurchaseProductError)
                )
            );
    }

    public ApiTaskListener RefreshDailyShop() =>
        Try<DailyShopRefreshResult>(
            nameof(ShopStore.OnRefreshProduct),
            new Shop.Daily.Product.RefreshRequest(),
            nameof(ShopStore.OnRefreshProductError)
        );

    /// <summary>Buys room in a bag.</summary>
    public ApiTaskListener ExtendInventory(string inventoryType) =>
        Try<BagShopPurchaseResult>(
            nameof(ShopStore.OnExtendInventory),
            With(new Shop.Bag.PurchaseRequest(), "type", inventoryType),
            nameof(ShopStore.OnExtendInventoryError)
        );

    public ApiTaskListener RecoveryStaminaUseJewel() =>
        Try<PlayerStatus>(
            nameof(ShopStore.OnRecoveryStaminaUseJewel),
            new Shop.Stamina.PurchaseRequest(),
            nameof(ShopStore.OnRecoveryStaminaError)
        );

    public ApiTaskListener RecoveryStaminaUseItem(int itemId, int quantity) =>
        Try<ConsumeStaminaPotionResult>(
            nameof(ShopStore.OnRecoveryStaminaUsePotion),
            With(With(new Shop.Stamina.ItemRequest(), "item_id", itemId), "quantity", quantity),
            nameof(ShopStore.OnRecoveryStaminaError)
        );

    ApiTaskListener Try<T>(string call, ApiRequest request, string errorCall)
        where T : class => Fetch<T>(call, request).OnApplicationError(_ => Trigger(errorCall));

    public void ChangeProductStatus() => Trigger(nameof(ShopStore.OnChangeProductStatus));

    public void ChangeListStock() => Trigger(nameof(ShopStore.OnListStockChanged));

    public void RefreshShopBanner() => Trigger(nameof(ShopStore.OnRefreshShopBanner));
}
