using Orvane.Model.Api;
using Orvane.Network;

namespace Orvane.Flux;

using Shop = Orvane.Network.Shop;

/// <summary>Lists and buys what costs the game's own currencies. Every refusal is announced, so that no screen waits in vain.</summary>
public sealed class ShopAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    const int INVENTORY_OVERFLOW = 4041;

    public ApiTaskListener CheckShopMaintenance() =>
        Fetch(nameof(ShopStore.OnCheckShopMaintenance), new Network.Maintenance.StatusRequest());

    public ApiTaskListener ListDailyShopProduct(int shopId) =>
        List(nameof(ShopStore.OnLoadDailyShopList), new Shop.Daily.Product.ListRequest(new() { ShopId = shopId }));

    public ApiTaskListener ListWeeklyShopProduct(int shopId) =>
        List(nameof(ShopStore.OnListShopProduct), new Shop.Weekly.Product.ListRequest(new() { ShopId = shopId }));

    public ApiTaskListener ListExchangeShopProduct(int shopId) =>
        List(nameof(ShopStore.OnListExchangeShopProduct), new Shop.Event.Product.ListRequest(new() { ShopId = shopId }));

    public ApiTaskListener ListSpecialShopProduct(int shopId) =>
        List(nameof(ShopStore.OnListSpecialShopProduct), new Shop.Special.Product.ListRequest(new() { ShopId = shopId }));

    ApiTaskListener List<T>(string call, ApiRequest<T> request)
        where T : class => Try(call, request, nameof(ShopStore.OnListShopProductError));

    public ApiTaskListener PurchaseDailyShopProduct(int productId) =>
        Purchase(nameof(ShopStore.OnPurchaseDailyShopProduct), new Shop.Daily.Product.PurchaseRequest(new() { ProductId = productId }));

    public ApiTaskListener PurchaseWeeklyShopProduct(int productId) =>
        Purchase(nameof(ShopStore.OnPurchaseWeeklyShopProduct), new Shop.Weekly.Product.PurchaseRequest(new() { ProductId = productId }));

    public ApiTaskListener PurchaseExchangeShopProduct(int productId, int purchaseCount) =>
        Purchase(
            nameof(ShopStore.OnPurchaseExchangeShopProduct),
            new Shop.Event.Product.PurchaseRequest(new() { ProductId = productId, PurchaseCount = purchaseCount })
        );

    public ApiTaskListener PurchaseSpecialShopProduct(int productId) =>
        Purchase(nameof(ShopStore.OnPurchaseSpecialShopProduct), new Shop.Special.Product.PurchaseRequest(new() { ProductId = productId }));

    ApiTaskListener Purchase<T>(string call, ApiRequest<T> request)
        where T : class =>
        Fetch(call, request)
            .OnApplicationError(error =>
                Trigger(
                    error?.Code == INVENTORY_OVERFLOW
                        ? nameof(ShopStore.OnInventoryOverflowError)
                        : nameof(ShopStore.OnPurchaseProductError)
                )
            );

    public ApiTaskListener RefreshDailyShop() =>
        Try(nameof(ShopStore.OnRefreshProduct), new Shop.Daily.Product.RefreshRequest(), nameof(ShopStore.OnRefreshProductError));

    /// <summary>Buys room in a bag.</summary>
    public ApiTaskListener ExtendInventory(string inventoryType) =>
        Try(
            nameof(ShopStore.OnExtendInventory),
            new Shop.Bag.PurchaseRequest(new() { Type = inventoryType }),
            nameof(ShopStore.OnExtendInventoryError)
        );

    public ApiTaskListener RecoveryStaminaUseJewel() =>
        Try(nameof(ShopStore.OnRecoveryStaminaUseJewel), new Shop.Stamina.PurchaseRequest(), nameof(ShopStore.OnRecoveryStaminaError));

    public ApiTaskListener RecoveryStaminaUseItem(int itemId, int quantity) =>
        Try(
            nameof(ShopStore.OnRecoveryStaminaUsePotion),
            new Shop.Stamina.ItemRequest(new() { ItemId = itemId, Quantity = quantity }),
            nameof(ShopStore.OnRecoveryStaminaError)
        );

    ApiTaskListener Try<T>(string call, ApiRequest<T> request, string errorCall)
        where T : class => Fetch(call, request).OnApplicationError(_ => Trigger(errorCall));

    public void ChangeProductStatus() => Trigger(nameof(ShopStore.OnChangeProductStatus));

    public void ChangeListStock() => Trigger(nameof(ShopStore.OnListStockChanged));

    public void RefreshShopBanner() => Trigger(nameof(ShopStore.OnRefreshShopBanner));
}
