/*
 * Provides the dialog that chooses between the item screens and the one that shows a sellable
 * stack. The first only reports the choice as its close result, so changing the pane is left to
 * whoever opened it. The second receives the stack and the sale callback in one argument and
 * passes that on to the sell dialog, without selling anything itself.
 */
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>Asks which of the two item screens to open.</summary>
[DialogManifest("Home/MenuItem/MenuItemDialog")]
public sealed class MenuItemDialog : DialogBase<MenuItemDialog, Unit, MenuItemDialog.OnCloseAction>
{
    /// <summary>
    /// Each button closes with its own value; `NONE` comes from the close button and asks for no
    /// change of screen.
    /// </summary>
    public enum OnCloseAction
    {
        NONE = 0,
        CHANGE_ITEM_DETAIL_PANE = 1,
        CHANGE_ITEM_SELL_PANE = 2,
    }

    public StandardButton detailButton = null!,
        sellButton = null!,
        closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<MenuItemDialog>("アイテム", d =>
            [
                d.detailButton = Hall.Button(Skin.Bag, "アイテム一覧", "持っているアイテムを確かめる"),
                d.sellButton = Hall.Button(Skin.Aurum, "一括売却", "素材の売却、ピースの変換をまとめて行う"),
                d.closeButton = Buttons.Plain("閉じる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogStart()
    {
        detailButton.OnClick(() => Close(OnCloseAction.CHANGE_ITEM_DETAIL_PANE));
        sellButton.OnClick(() => Close(OnCloseAction.CHANGE_ITEM_SELL_PANE));
        closeButton.OnClick(() => Close(OnCloseAction.NONE));
    }
}

/// <summary>The details of a stack that can be sold or converted, with the way to do so.</summary>
[DialogManifest("Home/MenuItem/MenuItemDetailDialog")]
public sealed class MenuItemDetailDialog : DialogBase<MenuItemDetailDialog, ItemListSellDialog.Argument>
{
    [Inject]
    DialogManager dialogManager = null!;

    public ItemSummary summary = null!;
    public Text itemFlavorText = null!,
        excuteButtonText = null!;
    public StandardButton excuteButton = null!,
        closeButton = null!;

    /// <summary>
    /// The main button is built with an empty caption, and `titled` fetches its text so that
    /// `DialogPrepare` can fill in the word for selling or converting.
    /// </summary>
    [Template]
    static GameObject Build() =>
        Frame.Dialog<MenuItemDetailDialog>(
            "アイテム詳細",
            d =>
                [
                    d.summary = ItemSummary.Build(),
                    Frame.Inset(d.itemFlavorText = Label.Body()),
                    Buttons.YesNo(out d.excuteButton, out d.closeButton, "", "閉じる"),
                ],
            titled: (d, _) => d.excuteButton.Captioned(out d.excuteButtonText)
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(ItemListSellDialog.Argument argument)
    {
        // Comes first because it produces the `Detail` from which the flavour text is read.
        summary.Show(argument.itemInfo);
        itemFlavorText.Value = summary.Detail.ItemFlavorText;
        excuteButtonText.Value = HeldItems.SaleWord(argument.itemInfo.IsStylePiece);
    }

    protected override void DialogStart()
    {
        closeButton.OnClick(Close, "se_decision_normal");
        // Handing over the same `Arg` keeps the stack and its callback together, so the sale still
        // ends in the pane that built the row. The sell dialog is opened before this one closes.
        excuteButton.OnClick(() =>
        {
            dialogManager.OpenDialog<ItemListSellDialog, ItemListSellDialog.Argument>(Arg);
            Close();
        });
    }

    /// <summary>
    /// Uses the sell dialog's sample, as both dialogs take the same argument type.
    /// </summary>
    public override void PrepareArgumentForDebug(Action<ItemListSellDialog.Argument> callback) => callback(ItemListSellDialog.Sample);
}
