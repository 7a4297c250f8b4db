/*
 * Sells food for aurum and shows a receipt. The purchase dialog looks up the food and the quantity
 * held, lets PurchaseFoodInfo describe the food, and gives MultiplePurchaseParts the price, the
 * player's aurum and purchaseAmount. Confirming hands the food id and the amount to the caller's
 * PurchaseFood, so the dialog changes neither aurum nor stock itself. The receipt dialog shows
 * only what its own Argument holds.
 */
using Orvane.Flux;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Dojo;

/// <summary>Buys a chosen number of one food for aurum.</summary>
[DialogManifest("Dojo/Training/EnergySupplyFoodPurchaseDialog")]
public sealed class EnergySupplyFoodPurchaseDialog : DialogBase<EnergySupplyFoodPurchaseDialog, EnergySupplyFoodPurchaseDialog.Argument>
{
    /// <summary>
    /// PurchaseFood receives the food id first and the amount second; both are int, so the compiler
    /// would not notice a swap.
    /// </summary>
    public sealed record Argument(int FoodId, Action<int, int> PurchaseFood);

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public PurchaseFoodInfo foodInfo = null!;
    public MultiplePurchaseParts amountSetParts = null!;
    public GameObject insufficientAurum = null!;
    public StandardButton confirmButton = null!,
        closeButton = null!;

    /// <summary>
    /// Shared with amountSetParts, which is given the property itself and not just its value, so
    /// the confirm button can read the chosen amount from here.
    /// </summary>
    readonly ReactiveProperty<int> purchaseAmount = new(1);

    public override bool ClosableOnBackgroundTouch => false;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<EnergySupplyFoodPurchaseDialog>("食べものの購入", d =>
            [
                d.foodInfo = PurchaseFoodInfo.Build(),
                d.amountSetParts = MultiplePurchaseParts.Build("オーラム"),
                d.insufficientAurum = Label.Notice("オーラムが不足しています。", Theme.Loss).GameObject,
                Buttons.YesNo(out d.confirmButton, out d.closeButton, "購入する", "やめる"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        var food = FoodContainer.Get(argument.FoodId)!;
        int held = playerDataStore.GetQuantity(food.id);
        foodInfo.Initialize(food);
        // The last value is the room left in the stock: with a max_quantity of 99 and 97 held, it
        // is 2. UntilClosed ties what the parts set up to the life of this dialog.
        amountSetParts.Initialize(
            UntilClosed,
            new(food.required_aurum, playerDataStore.PlayerAurum.Value, held, purchaseAmount, food.max_quantity - held)
        );
        // Read only after Initialize, which gives the parts the price and the aurum to compare.
        insufficientAurum.SetActive(!amountSetParts.IsSufficient);
        confirmButton.Interactable = amountSetParts.IsSufficient;
        closeButton.OnClick(Close);
        // The amount is read at the click, not while preparing, so the latest choice is bought.
        confirmButton.OnClick(() =>
        {
            argument.PurchaseFood(food.id, purchaseAmount.Value);
            Close();
        });
    }

    /// <summary>
    /// Uses the first food in the master data and a purchase action that does nothing.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new(FoodContainer.Array[0].id, static (_, _) => { }));
}

/// <summary>A food's picture, name, energy, price and description.</summary>
public sealed class PurchaseFoodInfo : Component
{
    [Inject]
    ItemCells items = null!;

    public RectTransform thumbnailParent = null!;
    public Text nameText = null!,
        energyText = null!,
        priceText = null!,
        descriptionText = null!;

    public static PurchaseFoodInfo Build()
    {
        var info = Stack.Column(Theme.Gap).GameObject.Add<PurchaseFoodInfo>();
        // The with expression makes a copy of Theme.Name in heading size, so other labels that use
        // Theme.Name keep theirs.
        var facts = Stack.Column(
            0,
            info.nameText = Label.Of(Theme.Name with { Size = TextSize.Heading }),
            Frame.Divider(),
            Amounts.Line("エネルギー", out info.energyText),
            Amounts.Line("1つの値段", out info.priceText)
        );
        return info.With(
            Stack.Row(Theme.WideGap, info.thumbnailParent = Stack.Free("Food").Sized(128, 128), facts.Growing()),
            info.descriptionText = Label.Remark().Wrapping().High(60)
        );
    }

    /// <summary>
    /// Energy and price are those of a single piece and do not follow the chosen amount.
    /// </summary>
    public void Initialize(Food food)
    {
        items.Alone(RewardType.Food, food.id, thumbnailParent);
        nameText.Value = food.name;
        energyText.Value = food.value.Grouped();
        priceText.Value = food.required_aurum.Grouped();
        descriptionText.Value = CommonItemHelper.TextWithoutUse(food);
    }
}

/// <summary>The receipt for food.</summary>
[DialogManifest("Dojo/Training/EnergySupplyFoodPurchaseResultDialog")]
public sealed class EnergySupplyFoodPurchaseResultDialog
    : DialogBase<EnergySupplyFoodPurchaseResultDialog, EnergySupplyFoodPurchaseResultDialog.Argument>
{
    /// <summary>
    /// UsedAurum is the whole sum spent, worked out by the caller; the receipt only formats it.
    /// </summary>
    public sealed record Argument(int UsedAurum, string FoodName = "");

    public Text usedAurum = null!;
    public RichTextFormat foodName = null!;
    public StandardButton closeButton = null!;

    public override bool ClosableOnBackgroundTouch => true;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<EnergySupplyFoodPurchaseResultDialog>("購入完了", d =>
            [
                Images.Emblem(Skin.Shop),
                d.foodName = Label.Body().Formatted("{0}を購入しました。"),
                Frame.Inset(Row.Pair("使ったオーラム", out d.usedAurum)),
                d.closeButton = Buttons.Main("OK"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        usedAurum.Value = argument.UsedAurum.Grouped();
        foodName.SetStrings(argument.FoodName);
    }

    /// <summary>
    /// The OK button gets its action here, apart from the texts that DialogPrepare fills in; a
    /// touch on the background may close the receipt as well.
    /// </summary>
    protected override void DialogStart() => closeButton.OnClick(Close);

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(3000, FoodContainer.Array[0].name));
}
