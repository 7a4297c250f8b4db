using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>The ways to recover stamina: jewels, and potions of three sizes.</summary>
[DialogManifest("Shop/ShopStamina/ShopStaminaTopDialog")]
public sealed class ShopStaminaTopDialog : DialogBase<ShopStaminaTopDialog>
{
    public const int RECOVERY_JEWEL_COST = ShopConstant.RECOVERY_JEWEL_COST,
        STAMINA_POTION_SMALL_ID = 840001,
        STAMINA_POTION_MEDIUM_ID = 840002,
        STAMINA_POTION_LARGE_ID = 840003;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ShopHelper shopHelper = null!;

    [Inject]
    ShopStore store = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public Text currentJewelText = null!,
        currentAurumText = null!;
    public StaminaText currentStaminaText = null!;
    public RichTextFormat jewelDescriptionText = null!;
    public StaminaPotionStock smallPotion = null!,
        mediumPotion = null!,
        largePotion = null!;
    public StandardButton jewelRecoveryButton = null!,
        jewelPurcahseButton = null!,
        closeButton = null!;

    int MaxStamina => playerDataStore.PlayerMaxStamina.Value;

    (StaminaPotionStock Row, int Id)[] Potions =>
        [(smallPotion, STAMINA_POTION_SMALL_ID), (mediumPotion, STAMINA_POTION_MEDIUM_ID), (largePotion, STAMINA_POTION_LARGE_ID)];

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopStaminaTopDialog>(
            "スタミナ回復",
            d =>
                [
                    Stack.Shared(
                        Theme.NarrowGap,
                        Amounts.Balance(Skin.Jewel, out d.currentJewelText),
                        Amounts.Balance(Skin.Aurum, out d.currentAurumText),
                        Bars.StaminaSlot(out d.currentStaminaText)
                    ),
                    Stack.Column(
                        Theme.Gap,
                        JewelRow(d),
                        d.smallPotion = StaminaPotionStock.Build().Named("Small"),
                        d.mediumPotion = StaminaPotionStock.Build().Named("Medium"),
                        d.largePotion = StaminaPotionStock.Build().Named("Large")
                    ),
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            ShopParts.LIST_DIALOG
        );

    static Image JewelRow(ShopStaminaTopDialog d)
    {
        var square = ThumbnailLook.Square(StaminaPotionStock.ICON, out _, out var icon, out _);
        icon.Sprite = Skin.Jewel.Sprite;
        var words = Stack.Column(
            0,
            Label.Heading("ジュエルで回復"),
            d.jewelDescriptionText = ShopParts.Description(56).Formatted("ジュエルを{0}個消費して\nスタミナを{1}回復します。")
        );
        return ShopParts.Card(
            StaminaPotionStock.HEIGHT,
            square,
            words.Wide(0).Growing(),
            d.jewelRecoveryButton = Buttons.OnCard(true, Images.Icon(Skin.Jewel), Buttons.OnCardText(true, $"{RECOVERY_JEWEL_COST}")),
            d.jewelPurcahseButton = Buttons.OnCard(false, Images.Icon(Skin.Jewel), Buttons.OnCardText(false, "購入へ"))
        );
    }

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare()
    {
        store.ListStockChanged.Subscribe(_ => RefreshStock()).AddTo(UntilClosed);
        currentJewelText.Follow(playerDataStore.PlayerTotalCoin).AddTo(UntilClosed);
        currentAurumText.Follow(playerDataStore.PlayerAurum).AddTo(UntilClosed);
        playerDataStore.PlayerTotalCoin.Subscribe(ShowJewelButton).AddTo(UntilClosed);
        playerDataStore.PlayerStamina.Subscribe(stamina => currentStaminaText.Set(stamina, MaxStamina)).AddTo(UntilClosed);
        foreach (var (row, id) in Potions)
            row.Initialize(StaminaPotionContainer.Get(id)!);
        RefreshStock();
        jewelDescriptionText.SetStrings($"{RECOVERY_JEWEL_COST}", $"{MaxStamina}");
    }

    protected override void DialogStart()
    {
        jewelRecoveryButton.OnClick(OpenJewelRecoveryDialog);
        jewelPurcahseButton.OnClick(() => shopHelper.OpenShopDialog(ShopType.Jewel));
        closeButton.OnClick(Close);
    }

    void ShowJewelButton(int jewels)
    {
        jewelRecoveryButton.GameObject.SetActive(jewels >= RECOVERY_JEWEL_COST);
        jewelPurcahseButton.GameObject.SetActive(jewels < RECOVERY_JEWEL_COST);
    }

    void RefreshStock()
    {
        foreach (var (row, id) in Potions)
            row.RefreshStock(playerDataStore.GetQuantity(id));
    }

    void OpenJewelRecoveryDialog()
    {
        if (playerDataStore.PlayerTotalCoin.Value < RECOVERY_JEWEL_COST)
            shopHelper.OpenShopDialog(ShopType.Jewel);
        else if (playerDataStore.PlayerStamina.Value < Stamina.Cap(MaxStamina))
            dialogManager.OpenDialog<ShopStaminaJewelDialog, ShopStaminaJewelDialog.Argument>(new(RECOVERY_JEWEL_COST, MaxStamina));
        else
            dialogManager.OpenDialogByMaster("Shop_StaminaRecover_impossible");
    }
}

/// <summary>One size of potion: how many the player holds, and the button that uses them.</summary>
public sealed class StaminaPotionStock : Component
{
    public const float HEIGHT = 136,
        ICON = 100;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    public Image icon = null!;
    public Text nameText = null!,
        decriptionText = null!,
        valueText = null!;

    /// <summary>The second input, which takes a count of zero, is red.</summary>
    public RichTextFormat stockText = null!;
    public StandardButton button = null!;

    public static StaminaPotionStock Build()
    {
        var row = GameObject.Ui("Potion").Add<StaminaPotionStock>().High(HEIGHT);
        var words = Stack.Column(
            0,
            row.nameText = Label.Heading(),
            row.decriptionText = ShopParts.Description(28),
            row.valueText = Label.Of(Theme.Raised with { Size = TextSize.Tiny })
        );
        var use = Stack.Column(
            2,
            row.stockText = Label.Notice("").Formatted("所持数 {0}" + ShopParts.InRed("{1}")),
            row.button = Buttons.OnCard(false, Buttons.OnCardText(false, "使う")).Named("button")
        );
        return row.With(
            ShopParts.Card(0, ThumbnailLook.Square(ICON, out _, out row.icon, out _), words.Wide(0).Growing(), use.Wide(168)).Filling()
        );
    }

    public void Initialize(StaminaPotion potionData)
    {
        commonItemHelper.ConvertFromRewardType(RewardType.StaminaPotion, potionData.id, 1).SetIcon?.Invoke(icon);
        nameText.Value = potionData.name;
        decriptionText.Value = CommonItemHelper.TextWithoutUse(potionData);
        valueText.Value = $"スタミナ +{potionData.value}";
        button.OnClick(() => dialogManager.OpenDialog<ShopStaminaItemDialog, ShopStaminaItemDialog.Argument>(new(potionData)));
    }

    public void RefreshStock(int count)
    {
        stockText.SetStrings(count > 0 ? [count.Grouped(), ""] : ["", "0"]);
        button.Interactable = count > 0;
    }
}
