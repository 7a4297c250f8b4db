using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Shop;
using R3;

namespace Orvane.UI;

/// <summary>Makes its button buy room in one equipment bag. The button is disabled while the bag has its largest size.</summary>
public sealed class OpenEquipmentExtensionDialogButtonAction : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public ShopEquipmentType equipmentType;
    public StandardButton? button;
    IDisposable? disposable;

    StandardButton Button => button ??= Need<StandardButton>();

    protected override void OnStarted() => Button.OnClick(OnClick);

    protected override void OnEnabled()
    {
        CheckBagSize();
        disposable ??= playerDataStore.EquipmentBagLoaded.Subscribe(_ => CheckBagSize());
    }

    protected override void OnDisabled()
    {
        disposable?.Dispose();
        disposable = null;
    }

    public void CheckBagSize()
    {
        if (playerDataStore.EquipmentBag is { } bag)
            Button.Interactable = equipmentType.In(bag).Size < ShopConstant.MAX_INVENTORY_COUNT;
    }

    public void OnClick()
    {
        if (playerDataStore.PlayerTotalCoin.Value < ShopConstant.INVENTORY_EXTENSION_PRICE)
            dialogManager.OpenMessage("所持ジュエル不足", "所持ジュエルが不足のため\n所持枠拡張ができません。", "OK");
        else
            dialogManager.OpenDialog<ShopEquipmentExtensionConfirmDialog, ShopEquipmentExtensionConfirmDialog.Argument>(new(equipmentType));
    }
}

/// <summary>Makes its button open one exchange shop.</summary>
public sealed class OpenExchangeShopDialogButtonAction : Component
{
    [Inject]
    ShopHelper shopHelper = null!;

    public StandardButton? button;
    int exchangeShopId;

    public void Initialize(int shopId)
    {
        exchangeShopId = shopId;
        (button ??= Need<StandardButton>()).OnClick(OnClick);
    }

    public void OnClick() => shopHelper.OpenShopDialog(ShopType.Event, exchangeShopId);
}

public static class ShopButtons
{
    /// <summary>A tap offers more room in this bag.</summary>
    public static StandardButton ExtendingBag(this StandardButton button, ShopEquipmentType type)
    {
        button.GameObject.Add<OpenEquipmentExtensionDialogButtonAction>().equipmentType = type;
        return button;
    }

    /// <summary>Puts a plus that offers more room at the right end of a bag's counter.</summary>
    public static EquipmentBag WithExtensionButton(this EquipmentBag bag)
    {
        var plus = Buttons.Small(Skin.Plus).Named("extendBagButton").ExtendingBag(bag.equipmentType);
        plus.Transform.LocalScale = new(0.6f);
        bag.count.Filling(44, 0, 46);
        return bag.With(plus.At(Pin.Right, 5));
    }
}
