/*
 * Asks the yes-or-no questions of the training screens and tells why a style is unavailable. Each
 * question takes its layout from Ask; yes runs Confirm and closes, no just closes. Confirm invokes
 * the Action given on opening, except in the jewel shortage question, which opens the shop
 * instead. TrainingAlreadyDialog has nothing to confirm and derives from DialogBase directly.
 */
using Orvane.Model.Master;
using Orvane.Shop;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>A question of the training screens. Its argument is what happens on yes.</summary>
public abstract class TrainingQuestionDialog<TDialog> : DialogBase<TDialog, Action>
    where TDialog : TrainingQuestionDialog<TDialog>, new()
{
    public StandardButton confirmButton = null!,
        closeButton = null!;

    public override bool ClosableOnBackgroundTouch => false;

    /// <summary>
    /// Also stores both buttons in the dialog, which DialogStart needs.
    /// </summary>
    protected static GameObject Ask(string title, string question, string yes) =>
        Frame.Dialog<TDialog>(title, d => [Label.Body(question), Buttons.YesNo(out d.confirmButton, out d.closeButton, yes, "やめる")]);

    protected override void DialogStart()
    {
        closeButton.OnClick(Close);
        confirmButton.OnClick(() =>
        {
            // Runs before Close, so a dialog it opens is opened while this one is still up.
            Confirm();
            Close();
        });
    }

    /// <summary>
    /// Without an argument, yes simply closes the dialog.
    /// </summary>
    protected virtual void Confirm() => Arg?.Invoke();
}

/// <summary>
/// The opener's Action makes the change; the dialog warns that the time to the next piece starts
/// over.
/// </summary>
[DialogManifest("Dojo/Training/TrainingStyleChangeDialog")]
public sealed class TrainingStyleChangeDialog : TrainingQuestionDialog<TrainingStyleChangeDialog>
{
    [Template]
    static GameObject Build() =>
        Ask("スタイルの交代", "訓練中のスタイルと交代しますか？\n次のピースまでの時間は、はじめに戻ります。", "交代する");
}

[DialogManifest("Dojo/Training/TrainingReleaseDialog")]
public sealed class TrainingReleaseDialog : TrainingQuestionDialog<TrainingReleaseDialog>
{
    [Template]
    static GameObject Build() =>
        Ask("訓練から外す", "このスタイルを訓練から外しますか？\n次のピースまでの時間は、はじめに戻ります。", "外す");
}

/// <summary>
/// TrainingResultDialog opens this on leaving when the energy is empty, with its OpenSupplyDialog
/// as the yes.
/// </summary>
[DialogManifest("Dojo/Training/TrainingResultEnergyShortageDialog")]
public sealed class TrainingResultEnergyShortageDialog : TrainingQuestionDialog<TrainingResultEnergyShortageDialog>
{
    [Template]
    static GameObject Build() => Ask("エネルギー切れ", "おなかがすいて、訓練が止まっています。\nエネルギーを補給しますか？", "補給する");
}

[DialogManifest("Dojo/Training/TrainingSpacePurchaseShortageDialog")]
public sealed class TrainingSpacePurchaseShortageDialog : TrainingQuestionDialog<TrainingSpacePurchaseShortageDialog>
{
    [Inject]
    ShopHelper shopHelper = null!;

    [Template]
    static GameObject Build() => Ask("ジュエル不足", "木人の修理に必要なジュエルが足りません。\nジュエルを購入しますか？", "購入する");

    /// <summary>
    /// Doesn't use the argument, so TrainingDummy can open this question without one.
    /// </summary>
    protected override void Confirm() => shopHelper.OpenShopDialog(ShopType.Jewel);
}

/// <summary>Why a greyed style can't be chosen.</summary>
[DialogManifest("Dojo/Training/TrainingAlreadyDialog")]
public sealed class TrainingAlreadyDialog : DialogBase<TrainingAlreadyDialog>
{
    public StandardButton closeButton = null!;

    public override bool ClosableOnBackgroundTouch => true;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<TrainingAlreadyDialog>("訓練中", d =>
            [Label.Body("このキャラクターは、すでに訓練中です。"), d.closeButton = Buttons.Plain("閉じる")]
        );

    protected override void DialogStart() => closeButton.OnClick(Close);
}
