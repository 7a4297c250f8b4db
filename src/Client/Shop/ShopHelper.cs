using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using R3;

namespace Orvane.Shop;

/// <summary>Opens a shop from any screen, once the server has said that it is not under maintenance.</summary>
public sealed class ShopHelper(DialogManager dialogManager, ShopAction shopAction, ShopStore shopStore)
{
    readonly SerialDisposable shopOpenDisposable = new();

    /// <param name="exchangeShopId">Only for exchange shops: which one, or 0 for the list of them.</param>
    public void OpenShopDialog(ShopType type, int exchangeShopId = 0)
    {
        Action? open = type switch
        {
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
        shopAction.CheckShopMaintenance();
    }

    void OpenStaminaShop() => dialogManager.OpenDialog<ShopStaminaTopDialog>();

    void OpenBagShop() => dialogManager.OpenDialog<ShopEquipmentExtensionDialog>();
}
