/*
 * Leads through the purchase of a training slot: an offer, a second question and a receipt. Yes in
 * TrainingSpacePurchaseDialog opens TrainingSpacePurchaseConfirmDialog with the same price and
 * action, and yes there runs the action. Both build their price rows and buttons with BuildPrice,
 * which must come before Offer writes to them. The receipt is opened by TrainingDummy once its
 * repair animation has ended.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>What the two questions before a slot's purchase share: the price, and the jewels before and after.</summary>
public abstract class TrainingSpacePriceDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument>
{
    [Inject]
    PlayerDataStore playerDataStore = null!;

    public Text price = null!,
        beforeJewel = null!,
        afterJewel = null!;
    public StandardButton confirmButton = null!,
        closeButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>
    /// Called while the dialog is being built; the out arguments fill the fields that Offer uses.
    /// </summary>
    protected UiPart[] BuildPrice(string yes) =>
        [
            Frame.Inset(Row.Pair("必要ジュエル", out price), Row.Spending("所持ジュエル", out beforeJewel, out afterJewel)),
            Buttons.YesNo(out confirmButton, out closeButton, yes, "やめる"),
        ];

    /// <summary>
    /// Reads the balance once, on opening, so a later change doesn't reach the texts. What yes does
    /// is left to the caller: the first dialog passes the opening of the next, the second the
    /// purchase itself.
    /// </summary>
    protected void Offer(int jewels, Action confirm)
    {
        price.Value = jewels.Grouped();
        beforeJewel.Value = playerDataStore.PlayerTotalCoin.Value.Grouped();
        // With 500 jewels and a price of 300 this shows 200. It isn't held at zero, so the opener
        // has to check the balance, as TrainingDummy.RepairDummyDialog does.
        afterJewel.Value = (playerDataStore.PlayerTotalCoin.Value - jewels).Grouped();
        closeButton.OnClick(Close);
        confirmButton.OnClick(() =>
        {
            // The action comes before Close, so the confirmation opens while the offer is still
            // up.
            confirm();
            Close();
        });
    }
}

/// <summary>Offers one more training slot.</summary>
[DialogManifest("Dojo/Training/TrainingSpacePurchaseDialog")]
public sealed class TrainingSpacePurchaseDialog
    : TrainingSpacePriceDialog<TrainingSpacePurchaseDialog, TrainingSpacePurchaseDialog.Argument>
{
    /// <summary>
    /// CurrentSpace is just displayed. PurchaseAction passes through to the confirmation without
    /// being run here.
    /// </summary>
    public sealed record Argument(int CurrentSpace, int Price, Action PurchaseAction);

    [Inject]
    DialogManager dialogManager = null!;

    public RichTextFormat spaceStatus = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<TrainingSpacePurchaseDialog>("木人の修理", d =>
            [
                Stack.Row(
                    Theme.WideGap,
                    Hall.Picture(DojoArt.BROKEN_DUMMY),
                    Skin.ChangeArrow.Make().Sized(52, 52),
                    Hall.Picture(DojoArt.DUMMY)
                ),
                d.spaceStatus = Label.Body().Formatted("木人を修理すると、訓練枠がひとつ増えます。\nいまの訓練枠：{0}"),
                .. d.BuildPrice("修理する"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        // Shows the number of slots before the purchase, without adding the new one.
        spaceStatus.SetStrings($"{argument.CurrentSpace}");
        // Nothing is spent on this yes; it hands the price and the action to the second question.
        Offer(argument.Price, () =>
            dialogManager.OpenDialog<TrainingSpacePurchaseConfirmDialog, TrainingSpacePurchaseConfirmDialog.Argument>(
                new(argument.Price, argument.PurchaseAction)
            )
        );
    }

    /// <summary>
    /// The empty action lets both questions be clicked through without a purchase.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new(2, TrainingDummy.DUMMY_REPAIR_PRICE, static () => { }));
}

/// <summary>Asks once more before the jewels are spent.</summary>
[DialogManifest("Dojo/Training/TrainingSpacePurchaseConfirmDialog")]
public sealed class TrainingSpacePurchaseConfirmDialog
    : TrainingSpacePriceDialog<TrainingSpacePurchaseConfirmDialog, TrainingSpacePurchaseConfirmDialog.Argument>
{
    /// <summary>
    /// Price is for display and must match what PurchaseAction charges, since nothing here compares
    /// them.
    /// </summary>
    public sealed record Argument(int Price, Action PurchaseAction);

    [Template]
    static GameObject Build() =>
        Frame.Dialog<TrainingSpacePurchaseConfirmDialog>("購入の確認", d =>
            [Label.Body("ジュエルを使います。よろしいですか？"), .. d.BuildPrice("修理する")]
        );

    /// <summary>
    /// Here yes runs the purchase action itself. The dialog closes right after the call and doesn't
    /// look at the outcome.
    /// </summary>
    protected override void DialogPrepare(Argument argument) => Offer(argument.Price, argument.PurchaseAction);

    public override void PrepareArgumentForDebug(Action<Argument> callback) =>
        callback(new(TrainingDummy.DUMMY_REPAIR_PRICE, static () => { }));
}

/// <summary>The receipt for a training slot.</summary>
[DialogManifest("Dojo/Training/TrainingSpacePurchaseResultDialog")]
public sealed class TrainingSpacePurchaseResultDialog
    : DialogBase<TrainingSpacePurchaseResultDialog, TrainingSpacePurchaseResultDialog.Argument>
{
    /// <summary>
    /// The price is shown as already spent; opening the receipt charges nothing.
    /// </summary>
    public sealed record Argument(int Price);

    public Text price = null!;
    public StandardButton closeButton = null!;

    /// <summary>
    /// There is nothing to decide here, so a touch outside may close it, unlike the two questions
    /// before.
    /// </summary>
    public override bool ClosableOnBackgroundTouch => true;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<TrainingSpacePurchaseResultDialog>("修理完了", d =>
            [
                Stack.Free("Dummy", Stagecraft.Rays(Theme.Gold, 280).Spinning(16), Hall.Picture(DojoArt.DUMMY)).High(200),
                Label.Body("訓練枠がひとつ増えました。"),
                Frame.Inset(Row.Pair("使ったジュエル", out d.price)),
                d.closeButton = Buttons.Main("OK"),
            ]
        );

    protected override void DialogPrepare(Argument argument)
    {
        price.Value = argument.Price.Grouped();
        closeButton.OnClick(Close);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(TrainingDummy.DUMMY_REPAIR_PRICE));
}
