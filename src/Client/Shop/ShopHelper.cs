using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>Opens a shop from any screen, once the server has said that it is not under maintenance.</summary>
public sealed class ShopHelper(DialogManager dialogManager, ShopAction shopAction, ShopStore shopStore) : IDisposable
{
    readonly SerialDisposable shopOpenDisposable = new();

    /// <summary>An answer that comes after the scene has changed opens nothing.</summary>
    public void Dispose() => shopOpenDisposable.Dispose();

    public static Model.Master.Shop? FirstShop(ShopType type) => ShopContainer.Array.FirstOrDefault(shop => shop.shop_type == type);

    /// <param name="exchangeShopId">Only for exchange shops: which one, or 0 for the list of them.</param>
    public void OpenShopDialog(ShopType type, int exchangeShopId = 0)
    {
        Action? open = type switch
        {
            ShopType.Jewel => OpenJewelShop,
            ShopType.Daily when FirstShop(type) is { } shop => () => OpenDailyShop(shop.id),
            ShopType.Weekly when FirstShop(type) is { } shop => () => OpenWeeklyShop(shop.id),
            ShopType.Special when FirstShop(type) is { } shop => () => OpenSpecialShop(shop.id),
            ShopType.Event => () => OpenExchangeShop(exchangeShopId),
            ShopType.Bag => OpenBagShop,
            ShopType.Stamina => OpenStaminaShop,
            _ => null,
        };
        if (open != null)
            CheckMaintenance(type == ShopType.Jewel, open);
    }

    /// <summary>Says that jewels are short, and opens the jewel shop if the player wants to.</summary>
    public void OfferJewelShop(Component owner) =>
        dialogManager
            .OpenDialogByMasterAsObservable("Shop_Jewel_Shortage")
            .Where(static isWanted => isWanted)
            .Subscribe(_ => OpenShopDialog(ShopType.Jewel))
            .AddTo(owner);

    /// <summary>Of several checks under way, only the newest opens its shop.</summary>
    public void CheckMaintenance(bool isJewel, Action openAction)
    {
        shopOpenDisposable.Disposable = shopStore
            .IsMaintenanceSubject.Take(1)
            .Subscribe(status =>
            {
                if (isJewel ? status.Jewel : status.Shop)
                    NetworkManager.ShowMaintenanceAndReturnToTitle();
                else
                    openAction();
            });
        shopAction.CheckShopMaintenance().IfRefusedShowError(() => shopOpenDisposable.Disposable = null);
    }

    void OpenJewelShop() => dialogManager.OpenDialog<ShopIAPDialog>();

    void OpenDailyShop(int id) => dialogManager.OpenDialog<ShopDailyDialog, ShopDailyDialog.Argument>(new(id));

    void OpenWeeklyShop(int id) => dialogManager.OpenDialog<ShopWeeklyDialog, ShopWeeklyDialog.Argument>(new(id));

    void OpenSpecialShop(int id) => dialogManager.OpenDialog<ShopSpecialDialog, ShopSpecialDialog.Argument>(new(id));

    void OpenExchangeShop(int id)
    {
        if (id == 0)
            dialogManager.OpenDialog<ShopExchangeTopDialog>();
        else if (ShopContainer.Get(id).OrWarn(id) is { } shop)
            dialogManager.OpenDialog<ShopExchangeDialog, ShopExchangeDialog.Argument>(new(shop));
    }

    void OpenStaminaShop() => dialogManager.OpenDialog<ShopStaminaTopDialog>();

    void OpenBagShop() => dialogManager.OpenDialog<ShopEquipmentExtensionDialog>();
}
