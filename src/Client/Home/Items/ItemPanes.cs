/*
 * Runs the item list and the bulk sale on a shared base that loads the player's items, sorts them
 * into four tabs and carries out sales. `PanePrepare` subscribes to the stores and then requests
 * the items; each load refills the shown tab. A sale first records its stacks and expected gain in
 * the home store, then sends the request, and the result event opens the result dialog from those
 * records. The sell list therefore serves both as the bulk selection and as the memory of what was
 * just sold. Subscriptions last from `PanePrepare` to `OnPaneFinished`.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>What the item list and the bulk sale share: four tabs of held items, the sale of one stack, and the result of a sale.</summary>
public abstract class ItemPane<TPane> : PaneBase<TPane>
{
    /// <summary>The tabs.</summary>
    public enum ItemType
    {
        SKILL_AWAKENING_MATERIAL = 0,
        EQUIPMENT_EVOLUTION_MATERIAL = 1,
        STYLE_PIECE = 2,
        OTHER = 3,
    }

    [Inject]
    protected DialogManager dialogManager = null!;

    [Inject]
    protected HomeAction homeAction = null!;

    [Inject]
    protected HomeStore homeStore = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    /// <summary>
    /// Parallel arrays: the same index gives a tab and its list.
    /// </summary>
    public Tab[] tabs = [];
    public ItemListTab[] itemListTabs = [];

    /// <summary>
    /// Remembered so that newly loaded items refill the tab in view.
    /// </summary>
    ItemType shownTab;
    bool isLoaded;

    /// <summary>
    /// Emptied on every finish and filled again on the next prepare, by this class and by
    /// `HomeItemSellPane`.
    /// </summary>
    protected CompositeDisposable UntilFinished { get; } = [];
    protected abstract bool IsSellMode { get; }

    public override Header.Mode HeaderMode => Header.Mode.Full;

    public override Action? OnBack() => () => PaneManager!.ChangePane<HomeMenuPane>();

    /// <summary>Items expire.</summary>
    protected override void OnNewDay() => playerDataAction.GetItems().IfRefusedStay();

    protected ColumnLayout BuildTabs()
    {
        // The names follow the order of `ItemType`, since tabs are found by its number; a new tab
        // needs both extended at the same position.
        string[] names = ["覚醒素材", "進化素材", "ピース", "その他"];
        itemListTabs = Array.ConvertAll(names, _ => ItemListTab.Build());
        tabs = [.. names.Zip(itemListTabs, (name, list) => Tabs.Tab(name, list))];
        return Tabs.Book(tabs).Growing();
    }

    /// <summary>
    /// The sell list is initialised before anything can fill a row, as rows read it. The
    /// subscriptions precede `GetItems`, so that its results find them in place.
    /// </summary>
    protected override void PanePrepare()
    {
        base.PanePrepare();
        isLoaded = false;
        homeAction.InitializeSellItemList();
        tabs[(int)(shownTab = ItemType.SKILL_AWAKENING_MATERIAL)].SelectAlone();
        foreach (var type in Enum.GetValues<ItemType>())
            tabs[(int)type].AddValueChangedAction(() => ActivateTab(type));
        playerDataStore.ItemsLoaded.Subscribe(_ => RefreshTab()).AddTo(UntilFinished);
        homeStore.RefreshSellResultSubject.Subscribe(OpenSellResultDialog).AddTo(UntilFinished);
        playerDataAction.GetItems().OnSuccess(_ => isLoaded = true).IfRefusedGoBack(this);
    }

    /// <summary>
    /// Holds the pane's start back until the items have arrived; a refused request goes back
    /// instead.
    /// </summary>
    public override bool PaneStartDelegate() => isLoaded;

    void RefreshTab() => ActivateTab(shownTab);

    /// <summary>
    /// Serves both a tab change and a reload. The shown tab is not cleared and so keeps its scroll
    /// position, while the others are emptied. In the bulk sale the selection is dropped before the
    /// rows are built, so they start unselected and a selection never spans two tabs.
    /// </summary>
    protected virtual void ActivateTab(ItemType type)
    {
        shownTab = type;
        var shown = itemListTabs[(int)type];
        ClearTabs(except: shown);
        if (IsSellMode)
            homeAction.ClearSellItemList();
        shown.Initialize(playerDataStore.ItemList.Where(item => ClassifyItem(item) == type), IsSellMode, SellOne);
    }

    /// <summary>
    /// Anything without a tab of its own falls into `OTHER`, so no held item goes missing from the
    /// lists.
    /// </summary>
    static ItemType ClassifyItem(ItemRef item) =>
        (RewardType)item.ItemType switch
        {
            RewardType.SkillMaterial => ItemType.SKILL_AWAKENING_MATERIAL,
            RewardType.EquipmentMaterial => ItemType.EQUIPMENT_EVOLUTION_MATERIAL,
            RewardType.StylePiece => ItemType.STYLE_PIECE,
            _ => ItemType.OTHER,
        };

    /// <summary>
    /// Puts a copy with the sold quantity into the sell list, because the result dialog reads it
    /// from there. Selling 3 of a stack of 10 records 3. The stack must have an `Id`, and a refusal
    /// empties the list again.
    /// </summary>
    void SellOne(ItemRef info, int quantity, int gain)
    {
        homeAction.ClearSellItemList();
        homeAction.SetGainResult(gain);
        homeAction.AddSellItem(
            new ItemRef
            {
                ItemId = info.ItemId,
                ItemType = info.ItemType,
                Quantity = quantity,
            }
        );
        int id = info.Id!.Value;
        var request = info.IsStylePiece ? homeAction.ExcuteConvertPiece(id, quantity) : homeAction.ExcuteSellItem(id, quantity);
        request.IfRefusedShowError(homeAction.ClearSellItemList);
    }

    void OpenSellResultDialog(bool isSale)
    {
        // Copied first: the new item list rebuilds the tab, which empties the sell list.
        List<ItemRef> sold = [.. homeStore.SellItemList!];
        // The balance is read before the updates below and again after them. White crystals are
        // themselves items, so a conversion shows up only once `UpdateItems` has run.
        int before = playerDataStore.Holding(isStylePiece: !isSale);
        if (isSale)
            playerDataAction.UpdatePlayerStatus(homeStore.SellResultPlayerStatus!);
        playerDataAction.UpdateItems(homeStore.SellResultItemRefs);
        // At the holding limit less arrives than the things were worth.
        int gain = Math.Clamp(playerDataStore.Holding(isStylePiece: !isSale) - before, 0, homeStore.GainResult);
        dialogManager.OpenDialog<ItemSellResultDialog, ItemSellResultDialog.Argument>(new(sold, gain, IsStylePiece: !isSale));
    }

    void ClearTabs(ItemListTab? except = null)
    {
        foreach (var tab in itemListTabs)
            if (tab != except)
                tab.Clear();
    }

    public override void OnPaneFinished()
    {
        base.OnPaneFinished();
        // `Clear` disposes the subscriptions but leaves the container usable; after `Dispose` it
        // would dispose whatever the next prepare adds.
        UntilFinished.Clear();
        ClearTabs();
    }
}

/// <summary>All items that the player holds.</summary>
[PaneManifest(nameof(HomeItemListPane), "Home")]
public sealed class HomeItemListPane : ItemPane<HomeItemListPane>
{
    protected override bool IsSellMode => false;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.HOME_ITEM_LIST;

    internal static GameObject Build() => Screens.Page<HomeItemListPane>(p => [HomeParts.Shade(), p.BuildTabs()]);
}

/// <summary>Sells or converts whole stacks of one tab.</summary>
[PaneManifest(nameof(HomeItemSellPane), "Home")]
public sealed class HomeItemSellPane : ItemPane<HomeItemSellPane>
{
    public GameObject excutePartsObject = null!;
    public RichTextFormat selectedNumber = null!;
    public StandardButton excuteButton = null!;
    public Text excuteButtonText = null!;

    protected override bool IsSellMode => true;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.HOME_ITEM_BULK_SELL;

    internal static GameObject Build() =>
        Screens.Page<HomeItemSellPane>(p =>
        {
            p.selectedNumber = Label
                .Of(Theme.OnDark with { Size = TextSize.Body })
                .Centered()
                .Filling(16, 0, 16)
                .Formatted("選択中 {0} / {1}");
            p.excuteButton = Buttons.Main("").Captioned(out p.excuteButtonText);
            p.excutePartsObject = Stack
                .Shared(Theme.Gap, Skin.DarkPanel.Make(p.selectedNumber).High(72), p.excuteButton)
                .Wide(512)
                .GameObject;
            return [HomeParts.Shade(), p.BuildTabs(), Foot.Of(p.excutePartsObject)];
        });

    protected override void PanePrepare()
    {
        // The base goes first because it initialises the sell list that is subscribed to next.
        base.PanePrepare();
        homeStore.SellItemList!.CountChanged.Subscribe(ShowCount).AddTo(UntilFinished);
        // Sets the counter and disables the button without waiting for a first change.
        ShowCount(0);
    }

    public override void PaneStart()
    {
        base.PaneStart();
        // The dialog gets a copy of the selection, so a reload that empties the store's list
        // leaves the dialog's own list intact.
        excuteButton.OnClick(() =>
            dialogManager.OpenDialog<ItemSellBulkConfirmDialog, ItemSellBulkConfirmDialog.Argument>(
                new([.. homeStore.SellItemList!], ExcuteProcess)
            )
        );
    }

    void ShowCount(int count)
    {
        excuteButton.Interactable = count > 0;
        selectedNumber.SetStrings($"{count}", $"{HomeConstant.SELL_ITEM_MAX_COUNT}");
    }

    protected override void ActivateTab(ItemType type)
    {
        base.ActivateTab(type);
        // The last tab holds nothing sellable, so the counter and button are hidden there.
        excutePartsObject.SetActive(type != ItemType.OTHER);
        excuteButtonText.Value = HeldItems.SaleWord(type == ItemType.STYLE_PIECE);
    }

    /// <summary>
    /// `itemList` is never empty, as the button works only above a count of 0. Its first stack
    /// decides between converting and selling for all, which holds because a selection stays within
    /// one tab. Only ids are sent, as whole stacks go.
    /// </summary>
    void ExcuteProcess(List<ItemRef> itemList, int gainResult)
    {
        // The items were loaded again while the question was open.
        if (homeStore.SellItemList!.Count == 0)
        {
            dialogManager.OpenDialogByMaster("Item_IllegalOperation_Cancel");
            return;
        }
        homeAction.SetGainResult(gainResult);
        var ids = itemList.ConvertAll(item => item.Id!.Value);
        var request = itemList[0].IsStylePiece ? homeAction.ExcuteBulkConvertPiece(ids) : homeAction.ExcuteBulkSellItem(ids);
        request.IfRefusedShowError();
    }
}
