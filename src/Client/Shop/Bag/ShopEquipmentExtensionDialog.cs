/*
 * Shows how full the four equipment bags are and offers an extension for each, or the way to the
 * jewel shop when jewels are short. The dialog holds the subscriptions: a change of the jewels or
 * a loaded bag runs Refresh, which reads count and size of each bag and pushes them into its row.
 * The row chooses its texts and button in SetInventory, and opens the confirmation itself. Rows do
 * not watch the player data, so they stay as the last Refresh left them.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>The four equipment bags, each with a button that buys more room.</summary>
[DialogManifest("Shop/ShopEquipmentExtension/ShopEquipmentExtensionDialog")]
public sealed class ShopEquipmentExtensionDialog : DialogBase<ShopEquipmentExtensionDialog>
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    public EquipmentExtendList weaponInventory = null!,
        mainArmorInventory = null!,
        subArmorInventory = null!,
        accessoryInventory = null!;
    public Text jewelText = null!,
        aurumText = null!;
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopEquipmentExtensionDialog>(
            "所持枠拡張",
            d =>
                [
                    Amounts.Balances(out d.jewelText, out d.aurumText),
                    Stack.Column(
                        Theme.Gap,
                        d.weaponInventory = EquipmentExtendList.Build(ShopEquipmentType.Weapon),
                        d.mainArmorInventory = EquipmentExtendList.Build(ShopEquipmentType.MainArmor),
                        d.subArmorInventory = EquipmentExtendList.Build(ShopEquipmentType.SubArmor),
                        d.accessoryInventory = EquipmentExtendList.Build(ShopEquipmentType.Accessory)
                    ),
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            ShopParts.LIST_DIALOG
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare()
    {
        jewelText.Follow(playerDataStore.PlayerTotalCoin).AddTo(UntilClosed);
        aurumText.Follow(playerDataStore.PlayerAurum).AddTo(UntilClosed);
        // Jewels decide which button a row shows, and the bag decides its numbers, so either
        // change needs a Refresh. A reactive property passes its current value to a new
        // subscriber, which also fills the rows on opening.
        playerDataStore.PlayerTotalCoin.Subscribe(_ => Refresh()).AddTo(UntilClosed);
        playerDataStore.EquipmentBagLoaded.Subscribe(_ => Refresh()).AddTo(UntilClosed);
        closeButton.OnClick(Close);
    }

    void Refresh()
    {
        foreach (var row in new[] { weaponInventory, mainArmorInventory, subArmorInventory, accessoryInventory })
        {
            // The equipment bag must be loaded before this runs, as the assertion does not check
            // it. The row's own equipmentType picks the part of the bag, so the order of the array
            // above has no meaning.
            var (count, size) = row.equipmentType.In(playerDataStore.EquipmentBag!);
            row.SetInventory(count, size);
        }
    }
}

/// <summary>One bag: how full it is, and the button that extends it.</summary>
public sealed class EquipmentExtendList : Component
{
    const int PRICE = ShopConstant.INVENTORY_EXTENSION_PRICE;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    ShopHelper shopHelper = null!;

    /// <summary>
    /// Set by Build; Refresh uses it to find the bag, and the extension button to tell the
    /// confirmation which bag is meant.
    /// </summary>
    public ShopEquipmentType equipmentType;
    public RichTextFormat inventoryStatus = null!;
    public Gauge gauge = null!;
    public Text descriptionText = null!;
    public GameObject limitMessageObject = null!;
    public StandardButton extensionButton = null!;

    /// <summary>In the extension button's place while jewels are short.</summary>
    public StandardButton jewelShopOpenButton = null!;

    public static EquipmentExtendList Build(ShopEquipmentType type)
    {
        var row = GameObject.Ui(type.ToString()).Add<EquipmentExtendList>().High(128);
        row.equipmentType = type;
        row.descriptionText = Label.Small($"所持枠を{ShopConstant.INVENTORY_INCREASEMENT_VALUE}増やします。");
        row.limitMessageObject = Label
            .Of(Theme.Remark with { Size = TextSize.Tiny, Color = Theme.Crimson }, "これ以上は拡張できません。")
            .GameObject;
        // Starts empty and gets its two numbers from SetInventory, for example "45 / 60".
        row.inventoryStatus = Label
            .Of(Theme.Number with { Size = TextSize.Body }, "", TextAlignment.MiddleRight)
            .Wide(140)
            .Formatted("{0} / {1}");
        row.extensionButton = Buttons.OnCard(true, Images.Icon(Skin.Jewel), Buttons.OnCardText(true, $"{PRICE}")).Named("extensionButton");
        row.jewelShopOpenButton = Buttons
            .OnCard(false, Images.Icon(Skin.Jewel), Buttons.OnCardText(false, "購入へ"))
            .Named("jewelShopOpenButton");
        var words = Stack.Column(
            4,
            Stack.Row(0, Label.Of(Theme.Name with { Size = TextSize.Large }, type.Word).Wide(0).Growing(), row.inventoryStatus),
            row.gauge = Gauge.Make(Theme.Gold).High(18),
            row.descriptionText,
            row.limitMessageObject
        );
        // Both buttons share one place, which works because SetInventory shows exactly one of
        // them.
        var button = Stack.Free("Button", row.extensionButton, row.jewelShopOpenButton).Sized(168, 76);
        return row.With(ShopParts.Card(0, Icon(type), words.Wide(0).Growing(), button).Filling());
    }

    static RectTransform Icon(ShopEquipmentType type)
    {
        var square = ThumbnailLook.Square(92, out _, out var icon, out _);
        var armor = EquipmentIcon.I.Armor;
        // Accessories have no case of their own: they take the last arm, as would a type added
        // later without one.
        icon.Sprite = type switch
        {
            ShopEquipmentType.Weapon => Skin.Arena.Sprite,
            ShopEquipmentType.MainArmor => armor.juuyoroi,
            ShopEquipmentType.SubArmor => armor.kabuto,
            _ => armor.soushokuhin,
        };
        return square;
    }

    protected override void OnStarted()
    {
        // The type is read at the press, not when the handler is wired.
        extensionButton.OnClick(() =>
            dialogManager.OpenDialog<ShopEquipmentExtensionConfirmDialog, ShopEquipmentExtensionConfirmDialog.Argument>(new(equipmentType))
        );
        jewelShopOpenButton.OnClick(() => shopHelper.OfferJewelShop(this));
    }

    public void SetInventory(int count, int maxSize)
    {
        // Uses "at least" so that a bag above the maximum also counts as fully extended.
        bool isLargest = maxSize >= ShopConstant.MAX_INVENTORY_COUNT;
        bool isAffordable = playerDataStore.PlayerTotalCoin.Value >= PRICE;
        inventoryStatus.SetStrings(count.Grouped(), maxSize.Grouped());
        // The cast keeps the fraction: 45 of 60 gives 0.75, while a division of integers would
        // give 0 until the bag is full.
        gauge.Value = (float)count / maxSize;
        descriptionText.GameObject.SetActive(!isLargest);
        limitMessageObject.SetActive(isLargest);
        // Three cases follow. Affordable and below the maximum: the extension button can be
        // pressed. Too few jewels and below the maximum: the jewel shop button takes its place. At
        // the maximum: the extension button stays visible but disabled, whatever the jewels, since
        // buying more would not help.
        extensionButton.Interactable = isAffordable && !isLargest;
        extensionButton.GameObject.SetActive(isAffordable || isLargest);
        jewelShopOpenButton.GameObject.SetActive(!isAffordable && !isLargest);
    }
}
