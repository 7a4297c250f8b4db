using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>Lets the player choose how many potions of one size to use, and uses them.</summary>
[DialogManifest("Shop/ShopStamina/ShopStaminaItemDialog")]
public sealed class ShopStaminaItemDialog : DialogBase<ShopStaminaItemDialog, ShopStaminaItemDialog.Argument>
{
    public sealed record Argument(StaminaPotion potion);

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    ShopStore store = null!;

    [Inject]
    ShopAction action = null!;

    [Inject]
    RewardThumbnails thumbnails = null!;

    public RectTransform iconParent = null!;
    public Text nameText = null!,
        stockText = null!,
        noticeText = null!,
        beforeStamina = null!,
        afterStamina = null!;
    public CountChooser chooser = null!;
    public StandardButton cancelButton = null!,
        confirmButton = null!;

    /// <summary>Greys the confirm button, which stays usable to explain why nothing happens.</summary>
    public GameObject disableConfirmButtonObject = null!;

    readonly ReactiveProperty<int> count = new(1);
    int potionStock;

    /// <summary>How many potions fit below the cap.</summary>
    int Room => (Stamina.Cap(playerDataStore.PlayerMaxStamina.Value) - playerDataStore.PlayerStamina.Value) / Arg.potion.value;
    int MostUsable => Math.Min(potionStock, Room);
    bool IsRecoverable => count.Value <= Room;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopStaminaItemDialog>(
            "スタミナ回復",
            d =>
                [
                    Stack.Row(
                        Theme.WideGap,
                        d.iconParent = Stack.Free("Icon").Sized(128, 128),
                        Stack
                            .Column(
                                Theme.NarrowGap,
                                d.nameText = Label.Of(Theme.Name with { Size = TextSize.Heading }),
                                Frame.Divider(),
                                Row.Pair("所持数", out d.stockText)
                            )
                            .Wide(0)
                            .Growing()
                    ),
                    d.chooser = CountChooser.Build(),
                    Frame.Inset(Row.BeforeAfter("スタミナ", out d.beforeStamina, out d.afterStamina)),
                    d.noticeText = Label.Notice("スタミナの上限を超えるため使えません。", Theme.Loss),
                    Buttons.YesNo(out d.confirmButton, out d.cancelButton, "使う", "やめる"),
                ],
            titled: (d, _) => d.confirmButton.With(d.disableConfirmButtonObject = ShopParts.GreyCover("使う").GameObject)
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(Argument argument)
    {
        iconParent.DestroyChildren();
        thumbnails.CreateItem(RewardType.StaminaPotion, argument.potion.id, 1, iconParent);
        nameText.Value = argument.potion.name;
        potionStock = playerDataStore.GetQuantity(argument.potion.id);
        stockText.Value = potionStock.Grouped();

        chooser.Initialize(count, MostUsable).AddTo(UntilClosed);
        count.Subscribe(_ => Refresh()).AddTo(UntilClosed);
        playerDataStore.PlayerStamina.Subscribe(_ => Refresh()).AddTo(UntilClosed);
        store.StaminaRecoveryResult.Subscribe(OnResult).AddTo(UntilClosed);
    }

    protected override void DialogStart()
    {
        cancelButton.OnClick(Close);
        confirmButton.OnClick(CheckConfirm);
    }

    void Refresh()
    {
        int stamina = playerDataStore.PlayerStamina.Value;
        beforeStamina.Value = $"{stamina}";
        afterStamina.Value = $"{stamina + count.Value * Arg.potion.value}";
        chooser.SetMost(MostUsable);
        noticeText.GameObject.SetActive(!IsRecoverable);
        disableConfirmButtonObject.SetActive(!IsRecoverable);
    }

    void CheckConfirm()
    {
        if (IsRecoverable)
            action.RecoveryStaminaUseItem(Arg.potion.id, count.Value);
        else
            dialogManager.OpenDialogByMaster("Shop_StaminaRecover_Max");
    }

    void OnResult(bool isRecovered)
    {
        // First, so that the figures stay as they were while the dialog closes.
        Close();
        if (!isRecovered)
        {
            dialogManager.OpenMessage("スタミナ回復失敗", "失敗しました。", "閉じる");
            return;
        }
        playerDataAction.UpdatePlayerStatus(store.PlayerStatusResult!);
        playerDataAction.UpdateItems(store.ItemsResult!);
        action.ChangeListStock();
        MediaManager.I.PlaySE(ShopStaminaResultDialog.SOUND);
        dialogManager.OpenDialog<ShopStaminaResultDialog, ShopStaminaResultDialog.Argument>(
            new(count.Value * Arg.potion.value, Arg.potion.id)
        );
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new(StaminaPotionContainer.Get(ShopStaminaTopDialog.STAMINA_POTION_SMALL_ID)!));
}
