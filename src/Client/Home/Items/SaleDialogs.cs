using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>What the two questions before a sale share: the balance before and after, and the warning at the holding limit.</summary>
public abstract class SaleDialog<TDialog, TArgument> : DialogBase<TDialog, TArgument>
    where TDialog : SaleDialog<TDialog, TArgument>, new()
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    /// <summary>Each has the word for selling or converting in it.</summary>
    public RichTextFormat[] changableTexts = [];
    public SaleCurrency currency = null!;
    public Text beforeHavingText = null!,
        afterHavingText = null!;
    public StandardButton excuteButton = null!,
        closeButton = null!;

    bool isStylePiece;
    int beforeHaving,
        gain;

    public override bool ClosableOnBackgroundTouch => false;

    protected static GameObject Make(string title, Func<TDialog, UiPart[]> content) =>
        Frame.Dialog<TDialog>(
            title,
            d =>
                [
                    .. content(d),
                    Frame.Inset(
                        d.currency = SaleCurrency.Build(),
                        Row.BeforeAfter("所持数", out d.beforeHavingText, out d.afterHavingText)
                    ),
                    Buttons.YesNo(out d.excuteButton, out d.closeButton, "", "やめる"),
                ],
            width: 680,
            titled: (d, label) =>
            {
                d.excuteButton.Captioned(out var caption);
                d.changableTexts = [label.Formatted(title), caption.Formatted("{0}する")];
            }
        );

    protected void ShowSale(bool isStylePiece, int gain)
    {
        (this.isStylePiece, this.gain) = (isStylePiece, gain);
        beforeHaving = playerDataStore.Holding(isStylePiece);
        foreach (var text in changableTexts)
            text.SetStrings(HeldItems.SaleWord(isStylePiece));
        currency.Show(isStylePiece, gain);
        beforeHavingText.Value = beforeHaving.Grouped();
        afterHavingText.Value = Math.Min((long)beforeHaving + gain, RewardConstant.MAX_AMOUNT).Grouped();
    }

    /// <summary>The sale as the dialog shows it now. It may run after the dialog has closed.</summary>
    protected abstract Action Sale(int gain);

    protected override void DialogStart()
    {
        closeButton.OnClick(Close);
        excuteButton.OnClick(() =>
        {
            var sell = Sale(gain);
            if ((long)beforeHaving + gain > RewardConstant.MAX_AMOUNT)
                dialogManager
                    .OpenDialogByMasterAsObservable(isStylePiece ? "Shop_Item_Max" : "Shop_Aurum_Max")
                    .Where(static isWanted => isWanted)
                    .Subscribe(_ => sell());
            else
                sell();
            Close();
        });
    }
}

/// <summary>Lets the player choose how many of one stack to sell.</summary>
[DialogManifest("Home/MenuItem/ItemListSellDialog")]
public sealed class ItemListSellDialog : SaleDialog<ItemListSellDialog, ItemListSellDialog.Argument>
{
    /// <param name="excuteProcess">Sells this count of the stack for this gain.</param>
    public sealed record Argument(ItemRef itemInfo, Action<ItemRef, int, int> excuteProcess);

    public ItemSummary summary = null!;
    public CountChooser chooser = null!;

    readonly ReactiveProperty<int> count = new(1);

    internal static Argument Sample => new(HeldItems.Samples(1)[0], static (_, _, _) => { });

    [Template]
    static GameObject Build() => Make("{0}する数", d => [d.summary = ItemSummary.Build(), d.chooser = CountChooser.Build()]);

    protected override void DialogPrepare(Argument argument)
    {
        summary.Show(argument.itemInfo);
        chooser.Initialize(count, argument.itemInfo.Quantity).AddTo(UntilClosed);
        count.Subscribe(_ => Refresh()).AddTo(UntilClosed);
    }

    void Refresh() => ShowSale(Arg.itemInfo.IsStylePiece, Arg.itemInfo.UnitPrice * count.Value);

    protected override Action Sale(int gain)
    {
        var (item, sell) = Arg;
        int quantity = count.Value;
        return () => sell(item, quantity, gain);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(Sample);
}

/// <summary>Lists the selected stacks before they are sold.</summary>
[DialogManifest("Home/MenuItem/ItemSellBulkConfirmDialog")]
public sealed class ItemSellBulkConfirmDialog : SaleDialog<ItemSellBulkConfirmDialog, ItemSellBulkConfirmDialog.Argument>
{
    /// <param name="excuteProcess">Sells these stacks for this gain.</param>
    public sealed record Argument(List<ItemRef> targetItems, Action<List<ItemRef>, int> excuteProcess);

    [Inject]
    Cells cells = null!;

    [Inject]
    RewardThumbnails thumbnails = null!;

    public GridScrollView thumbnailParent = null!;

    [Template]
    static GameObject Build() =>
        Make("{0}の確認", d => [Label.Body("選んだアイテムをすべて手放します。"), d.thumbnailParent = HomeParts.ItemGrid()]);

    protected override void DialogPrepare(Argument argument)
    {
        var items = argument.targetItems;
        thumbnailParent.FitTo(items.Count);
        thumbnailParent.ShowAsItems(items.AsRewards(), cells, thumbnails);
        ShowSale(items[0].IsStylePiece, items.Sum(item => item.UnitPrice * item.Quantity));
    }

    protected override Action Sale(int gain)
    {
        var (items, sell) = Arg;
        return () => sell(items, gain);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(HeldItems.Samples(6), static (_, _) => { }));
}

/// <summary>What was sold, and what it has brought.</summary>
[DialogManifest("Home/MenuItem/ItemSellResultDialog")]
public sealed class ItemSellResultDialog : DialogBase<ItemSellResultDialog, ItemSellResultDialog.Argument>
{
    public sealed record Argument(List<ItemRef> SellResultList, int GainResult, bool IsStylePiece);

    [Inject]
    Cells cells = null!;

    [Inject]
    RewardThumbnails thumbnails = null!;

    public GridScrollView thumbnailParent = null!;
    public RichTextFormat title = null!;
    public SaleCurrency gainResult = null!;
    public StandardButton closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ItemSellResultDialog>(
            "完了",
            d =>
                [
                    d.thumbnailParent = HomeParts.ItemGrid(),
                    Frame.Inset(d.gainResult = SaleCurrency.Build()),
                    d.closeButton = Buttons.Main("OK"),
                ],
            width: 680,
            titled: (d, label) => d.title = label.Formatted("{0}完了")
        );

    public override bool ClosableOnBackgroundTouch => true;

    protected override void DialogPrepare(Argument argument)
    {
        title.SetStrings(HeldItems.SaleWord(argument.IsStylePiece));
        thumbnailParent.FitTo(argument.SellResultList.Count);
        thumbnailParent.ShowAsItems(argument.SellResultList.AsRewards(), cells, thumbnails);
        gainResult.Show(argument.IsStylePiece, argument.GainResult);
    }

    protected override void DialogStart() => closeButton.OnClick(Close);

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(HeldItems.Samples(2), 4800, false));
}

/// <summary>What a sale brings: aurum or white crystals, with the amount.</summary>
public sealed class SaleCurrency : Component
{
    [Inject]
    CommonItemHelper commonItemHelper = null!;

    public Image aurumIconObject = null!,
        whiteCrystalIconObject = null!;
    public Text nameText = null!,
        gainResultText = null!;

    internal static SaleCurrency Build()
    {
        var row = Stack.Row(Theme.Gap).GameObject.Add<SaleCurrency>();
        return row.With(
            row.aurumIconObject = Skin.Aurum.Make().Sized(56, 56),
            row.whiteCrystalIconObject = Images.EmptyIcon(56),
            row.nameText = Label.Heading().Growing(),
            row.gainResultText = Label.Of(Theme.Proud, "", TextAlignment.MiddleRight).Wide(260).Named("gainResultText")
        );
    }

    public void Show(bool isStylePiece, int gain)
    {
        var currency = isStylePiece
            ? commonItemHelper.ConvertFromRewardType(RewardType.EventPoint, HomeConstant.WHITE_CRYSTAL_ID, gain)
            : commonItemHelper.ConvertFromRewardType(RewardType.GeneralResource, RewardConstant.AURUM_ID, gain);
        aurumIconObject.GameObject.SetActive(!isStylePiece);
        whiteCrystalIconObject.GameObject.SetActive(isStylePiece);
        if (isStylePiece)
            currency.SetIcon?.Invoke(whiteCrystalIconObject);
        nameText.Value = currency.ItemName;
        gainResultText.Value = gain.Grouped();
    }
}
