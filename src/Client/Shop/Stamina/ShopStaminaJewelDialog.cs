using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>Asks before jewels are spent on stamina, and spends them.</summary>
[DialogManifest("Shop/ShopStamina/ShopStaminaJewelDialog")]
public sealed class ShopStaminaJewelDialog : DialogBase<ShopStaminaJewelDialog, ShopStaminaJewelDialog.Argument>
{
    public sealed record Argument(int useJewel, int recoveryStamina);

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ShopAction action = null!;

    [Inject]
    ShopStore store = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    public RichTextFormat descriptionText = null!;
    public Text beforeJewelText = null!,
        afterJewelText = null!,
        beforeStaminaText = null!,
        afterStaminaText = null!;
    public StandardButton yesButton = null!,
        noButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopStaminaJewelDialog>("スタミナ回復", d =>
            [
                d.descriptionText = Label.Body().Formatted("ジュエルを{0}個消費して\nスタミナを{1}回復しますか？"),
                Frame.Inset(
                    Row.Spending("ジュエル", out d.beforeJewelText, out d.afterJewelText),
                    Row.BeforeAfter("スタミナ", out d.beforeStaminaText, out d.afterStaminaText)
                ),
                Buttons.YesNo(out d.yesButton, out d.noButton, "回復する", "やめる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(Argument argument)
    {
        int jewels = playerDataStore.PlayerTotalCoin.Value;
        beforeJewelText.Value = jewels.Grouped();
        afterJewelText.Value = (jewels - argument.useJewel).Grouped();
        playerDataStore.PlayerStamina.Subscribe(ShowStamina).AddTo(UntilClosed);
        store.StaminaRecoveryResult.Subscribe(OnResult).AddTo(UntilClosed);
    }

    protected override void DialogStart()
    {
        noButton.OnClick(Close);
        yesButton.OnClick(() => action.RecoveryStaminaUseJewel());
    }

    void ShowStamina(int stamina)
    {
        int refilled = Stamina.AfterRefill(stamina, playerDataStore.PlayerMaxStamina.Value);
        descriptionText.SetStrings($"{Arg.useJewel}", $"{refilled - stamina}");
        beforeStaminaText.Value = $"{stamina}";
        afterStaminaText.Value = $"{refilled}";
    }

    void OnResult(bool isRecovered)
    {
        // First, so that the figures stay as they were while the dialog closes.
        Close();
        if (!isRecovered)
        {
            dialogManager.OpenDialogByMaster("Shop_StaminaRecover_impossible");
            return;
        }
        var status = store.PlayerStatusResult!;
        int recovered = status.Stamina - playerDataStore.PlayerStamina.Value;
        playerDataAction.UpdatePlayerStatus(status);
        MediaManager.I.PlaySE(ShopStaminaResultDialog.SOUND);
        if (status.Stamina < Stamina.Cap(status.MaxStamina))
            dialogManager.OpenDialog<ShopStaminaResultDialog, ShopStaminaResultDialog.Argument>(new(Arg.recoveryStamina));
        else
            dialogManager.OpenMessage("スタミナ回復", $"スタミナが{recovered}回復しました。\nこれでいっぱいです。", "OK");
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(ShopConstant.RECOVERY_JEWEL_COST, 50));
}

/// <summary>Says how much stamina has come back.</summary>
[DialogManifest("Shop/ShopStamina/ShopStaminaResultDialog")]
public sealed class ShopStaminaResultDialog : DialogBase<ShopStaminaResultDialog, ShopStaminaResultDialog.Argument>
{
    /// <param name="potionId">What was drunk; 0 for jewels.</param>
    public sealed record Argument(int recoveryStamina, int potionId = 0);

    public const string SOUND = "se_stamina_refresh";

    [Inject]
    CommonItemHelper commonItemHelper = null!;

    public Image picture = null!;
    public RichTextFormat descriptionText = null!;
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopStaminaResultDialog>("回復完了", d =>
            [
                Images.Emblem(Skin.Stamina, out d.picture),
                d.descriptionText = Label.Body().Formatted("スタミナが{0}回復しました。"),
                d.closeButton = Buttons.Main("OK"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        picture.Sprite = Skin.Stamina.Sprite;
        if (argument.potionId != 0)
            commonItemHelper.ConvertFromRewardType(RewardType.StaminaPotion, argument.potionId, 1).SetIcon?.Invoke(picture);
        descriptionText.SetStrings($"{argument.recoveryStamina}");
        closeButton.OnClick(Close);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(50));
}
