using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

using Shop = Orvane.Network.Shop;

/// <summary>Lists and buys what costs the game's own currencies. Every refusal is announced, so that no screen waits in vain.</summary>
public sealed class ShopAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    const int INVENTORY_OVERFLOW = 4041;

    public ApiTaskListener CheckShopMaintenance() =>
        Fetch<MaintenanceStatusResult>("CheckShopMaintenance", new Network.Maintenance.StatusRequest());

    public ApiTaskListener ListDailyShopProduct(int shopId) =>
        List<DailyShopListResult>("LoadDailyShopList", new Shop.Daily.Product.ListRequest(), shopId);

    public ApiTaskListener ListWeeklyShopProduct(int shopId) =>
        List<ShopProductList>("ListShopProduct", new Shop.Weekly.Product.ListRequest(), shopId);

    public ApiTaskListener ListExchangeShopProduct(int shopId) =>
        List<EventShopListResult>("ListExchangeShopProduct", new Shop.Event.Product.ListRequest(), shopId);

    public ApiTaskListener ListSpecialShopProduct(int shopId) =>
        List<ShopProductList>("ListSpecialShopProduct", new Shop.Special.Product.ListRequest(), shopId);

    ApiTaskListener List<T>(string call, ApiRequest request, int shopId)
        where T : class => Try<T>(call, With(request, "shop_id", shopId), "ListShopProductError");

    public ApiTaskListener PurchaseDailyShopProduct(int productId) =>
        Purchase<DailyShopPurchaseResult>("PurchaseDailyShopProduct", new Shop.Daily.Product.PurchaseRequest(), productId);

    public ApiTaskListener PurchaseWeeklyShopProduct(int productId) =>
        Purchase<ShopPurchaseResult>("PurchaseWeeklyShopProduct", new Shop.Weekly.Product.PurchaseRequest(), productId);

    public ApiTaskListener PurchaseExchangeShopProduct(int productId, int purchaseCount) =>
        Purchase<EventShopPurchaseResult>(
            "PurchaseExchangeShopProduct",
            new Shop.Event.Product.PurchaseRequest(),
            productId,
            purchaseCount
        );

    public ApiTaskListener PurchaseSpecialShopProduct(int productId) =>
        Purchase<ShopPurchaseResult>("PurchaseSpecialShopProduct", new Shop.Special.Product.PurchaseRequest(), productId);

    ApiTaskListener Purchase<T>(string call, ApiRequest request, int productId, int? count = null)
        where T : class
    {
        request.AddBody("product_id", productId);
        if (count != null)
            request.AddBody("purchase_count", count);
        return Fetch<T>(call, request)
            .OnApplicationError(error => Trigger(error?.Code == INVENTORY_OVERFLOW ? "InventoryOverflowError" : "PurchaseProductError"));
    }

    public ApiTaskListener RefreshDailyShop() =>
        Try<DailyShopRefreshResult>("RefreshProduct", new Shop.Daily.Product.RefreshRequest(), "RefreshProductError");

    /// <summary>Buys room in a bag.</summary>
    public ApiTaskListener ExtendInventory(string inventoryType) =>
        Try<BagShopPurchaseResult>("ExtendInventory", With(new Shop.Bag.PurchaseRequest(), "type", inventoryType), "ExtendInventoryError");

    public ApiTaskListener RecoveryStaminaUseJewel() =>
        Try<PlayerStatus>("RecoveryStaminaUseJewel", new Shop.Stamina.PurchaseRequest(), "RecoveryStaminaError");

    public ApiTaskListener RecoveryStaminaUseItem(int itemId, int quantity) =>
        Try<ConsumeStaminaPotionResult>(
            "RecoveryStaminaUsePotion",
            With(With(new Shop.Stamina.ItemRequest(), "item_id", itemId), "quantity", quantity),
            "RecoveryStaminaError"
        );

    ApiTaskListener Try<T>(string call, ApiRequest request, string errorCall)
        where T : class => Fetch<T>(call, request).OnApplicationError(_ => Trigger(errorCall));

    public void ChangeProductStatus() => Trigger("ChangeProductStatus");

    public void ChangeListStock() => Trigger("ListStockChanged");

    public void RefreshShopBanner() => Trigger("RefreshShopBanner");
}
