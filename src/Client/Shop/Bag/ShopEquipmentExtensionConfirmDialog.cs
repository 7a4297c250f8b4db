/*
 * Confirms and requests the extension of one equipment bag, then reports the outcome. The
 * confirmation shows jewels and capacity before and after, worked out from the player data and two
 * shop constants, and its confirm button does no more than send the request. The answer arrives
 * through the store's EquipmentExtensionResult: OnResult copies the returned status and bag into
 * the player data, opens the result dialog or a failure message, and closes the confirmation. The
 * result dialog lives on its argument alone.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>Asks before one bag is extended, and extends it. Whoever opens it has checked the jewels and the bag's size.</summary>
[DialogManifest("Shop/ShopEquipmentExtension/ShopEquipmentExtensionConfirmDialog")]
public sealed class ShopEquipmentExtensionConfirmDialog
    : DialogBase<ShopEquipmentExtensionConfirmDialog, ShopEquipmentExtensionConfirmDialog.Argument>
{
    public sealed record Argument(ShopEquipmentType equipmentType);

    /// <summary>
    /// The request names just the bag, so these two values shape what the player reads and not what
    /// is sent.
    /// </summary>
    const int PRICE = ShopConstant.INVENTORY_EXTENSION_PRICE,
        INCREASE = ShopConstant.INVENTORY_INCREASEMENT_VALUE;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    ShopStore store = null!;

    [Inject]
    ShopAction action = null!;

    public RichTextFormat descriptionText = null!;
    public Text titleText = null!,
        beforeCurrency = null!,
        afterCurrency = null!,
        targetEquipmentType = null!,
        beforeMaxInventory = null!,
        afterMaxInventory = null!;
    public StandardButton confirmButton = null!,
        closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopEquipmentExtensionConfirmDialog>(
            "所持枠拡張",
            d =>
                [
                    d.descriptionText = Label.Body().Formatted("ジュエルを{0}個消費して\n{1}を{2}増やしますか？"),
                    Frame.Inset(
                        Row.Spending("ジュエル", out d.beforeCurrency, out d.afterCurrency),
                        Row.BeforeAfter("", out d.beforeMaxInventory, out d.afterMaxInventory)
                    ),
                    Buttons.YesNo(out d.confirmButton, out d.closeButton, "拡張する", "やめる"),
                ],
            titled: (d, label) =>
            {
                d.titleText = label;
                // Row.BeforeAfter does not hand out its label, so it is searched for from the
                // parent of the "before" number. This needs the body to be built already, and the
                // label to be the first Text found in that row.
                d.targetEquipmentType = d.beforeMaxInventory.GameObject.Parent!.GetInChildren<Text>(true)!;
            }
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(Argument argument)
    {
        var type = argument.equipmentType;
        // Jewels and size are read once here and not followed, so the numbers stay as they were
        // when the dialog was prepared.
        int jewels = playerDataStore.PlayerTotalCoin.Value;
        int size = type.In(playerDataStore.EquipmentBag!).Size;
        titleText.Value = type.CapacityLabel + "拡張";
        descriptionText.SetStrings($"{PRICE}", type.CapacityLabel, $"{INCREASE}");
        beforeCurrency.Value = jewels.Grouped();
        // Not clamped: the opener's check of the jewels keeps this from going below zero. At a
        // price of 100, for example, 250 jewels would show 150.
        afterCurrency.Value = (jewels - PRICE).Grouped();
        targetEquipmentType.Value = type.CapacityLabel;
        beforeMaxInventory.Value = size.Grouped();
        afterMaxInventory.Value = (size + INCREASE).Grouped();

        // Subscribed before the confirm button is wired, so no answer can come unheard.
        // UntilClosed ends it with the dialog; otherwise a later extension would also run OnResult
        // for this closed one.
        store.EquipmentExtensionResult.Subscribe(OnResult).AddTo(UntilClosed);
        confirmButton.OnClick(() => action.ExtendInventory(type.RequestName));
        closeButton.OnClick(Close);
    }

    void OnResult(bool isExtended)
    {
        if (isExtended)
        {
            // InventoryResult is read on success alone, which is what the non-null assertion
            // relies on.
            playerDataAction.UpdatePlayerStatus(store.InventoryResult!.PlayerStatus);
            playerDataAction.UpdateEquipmentBag(store.InventoryResult.EquipmentBag);
            dialogManager.OpenDialog<ShopEquipmentExtensionResultDialog, ShopEquipmentExtensionResultDialog.Argument>(
                new(Arg.equipmentType, INCREASE)
            );
        }
        else
            dialogManager.OpenMessage("所持枠拡張失敗", "所持枠の拡張に失敗しました。", "閉じる");
        // Closes after a failure too, so another try begins with a newly prepared dialog and
        // current numbers.
        Close();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(ShopEquipmentType.MainArmor));
}

/// <summary>Says by how much a bag has grown.</summary>
[DialogManifest("Shop/ShopEquipmentExtension/ShopEquipmentExtensionResultDialog")]
public sealed class ShopEquipmentExtensionResultDialog
    : DialogBase<ShopEquipmentExtensionResultDialog, ShopEquipmentExtensionResultDialog.Argument>
{
    public sealed record Argument(ShopEquipmentType equipmentType, int increaseValue);

    public RichTextFormat descriptionText = null!;
    public StandardButton okButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopEquipmentExtensionResultDialog>("拡張完了", d =>
            [
                Images.Emblem(Skin.Equipment),
                d.descriptionText = Label.Body().Formatted("{0}の所持枠が{1}増えました。"),
                d.okButton = Buttons.Main("OK"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        // The sentence already contains the term for capacity, so the plain Word goes in here and
        // not the CapacityLabel of the confirmation.
        descriptionText.SetStrings(argument.equipmentType.Word, $"{argument.increaseValue}");
        okButton.OnClick(Close);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(ShopEquipmentType.Weapon, 50));
}
