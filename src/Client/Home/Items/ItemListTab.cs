/*
 * Shows held stacks as scrolling rows and handles taps on them. `ItemListTab.Initialize` sorts the
 * stacks and gives the scroll view a function that creates a row through the factory and fills it
 * with `SetItem`. A tap then opens a dialog or, in the bulk sale, adds the stack to or removes it
 * from the store's sell list. Rows hold no selection of their own but follow that list, which must
 * exist before any row is filled.
 */
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>One tab of the item lists.</summary>
public sealed class ItemListTab : Component
{
    [Inject]
    ItemListContent.Factory itemFactory = null!;

    public GridScrollView gridScrollView = null!;

    internal static ItemListTab Build()
    {
        var list = ListSheet.Rows(HomeParts.ROW_HEIGHT, "アイテムを持っていません").Growing();
        var tab = list.GameObject.Add<ItemListTab>();
        tab.gridScrollView = list;
        return tab;
    }

    /// <summary>Shows these items. A list that was not cleared stays where it was scrolled to.</summary>
    /// <param name="excuteProcess">Sells a count of one stack for a gain.</param>
    public void Initialize(IEnumerable<ItemRef> items, bool isSellMode, Action<ItemRef, int, int> excuteProcess)
    {
        // Read before `Show` and written back after it, so a refresh following a sale keeps the
        // player's place in the list.
        float way = gridScrollView.Way;
        // The sort is stable: stacks with equal `SortingOrder` keep the order in which they came
        // in.
        gridScrollView.Show([.. items.OrderByDescending(item => item.SortingOrder)], (ItemRef item) =>
            itemFactory.Create().SetItem(item, isSellMode, excuteProcess)
        );
        gridScrollView.Way = way;
    }

    /// <summary>
    /// Resetting the position as well makes a tab start at the top when it is next filled.
    /// </summary>
    public void Clear()
    {
        gridScrollView.RemoveAll();
        gridScrollView.Way = 0;
    }
}

/// <summary>One stack in an item list. In the bulk sale a tap selects it; the selection itself is the store's sell list.</summary>
public sealed class ItemListContent : Component
{
    const string TEMPLATE = "Prefab/Home/ItemListContent";

    public sealed class Factory(Context container)
    {
        public ItemListContent Create() => container.Instantiate(Templates.Get(TEMPLATE)!).Need<ItemListContent>();
    }

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    HomeAction action = null!;

    [Inject]
    HomeStore store = null!;

    public StandardButton button = null!;
    public ItemSummary summary = null!;
    public GameObject SelectFrame = null!;

    public ItemRef Info { get; private set; } = null!;

    /// <summary>
    /// Depends on `Info`, so `SetItem` assigns that before it first asks.
    /// </summary>
    bool IsSelected => store.SellItemList!.Contains(Info);

    [Template(TEMPLATE)]
    static GameObject Build()
    {
        var summary = ItemSummary.Build().Filling(12, 6, 24);
        var frame = Skin.Cursor.Make(Skin.Check.Make().Sized(56, 56).At(Pin.TopRight, 12, 8)).Filling().Untouchable();
        frame.Color = Theme.Chosen;
        var button = Buttons.Row(summary, frame).Named(nameof(ItemListContent));
        var row = button.GameObject.Add<ItemListContent>();
        (row.button, row.summary, row.SelectFrame) = (button, summary, frame.GameObject);
        return row.GameObject;
    }

    /// <summary>
    /// Call it once per new row, as the tab does: each call adds another subscription that lasts as
    /// long as the row.
    /// </summary>
    public ItemListContent SetItem(ItemRef item, bool isSellMode, Action<ItemRef, int, int> excuteProcess)
    {
        Info = item;
        summary.Show(item);
        // `Show` creates a new thumbnail, so the handler is attached after it. The thumbnail leads
        // to the details even in the bulk sale, where the rest of a sellable row toggles the
        // selection.
        summary.Thumbnail?.OnClick(OnClickListMode);
        button.OnClick(isSellMode && item.IsSellable ? OnClickSellMode : OnClickListMode);
        button.OnLongPress(() => dialogManager.OpenDetail(summary.Detail));
        SelectFrame.SetActive(IsSelected);
        // Every row checks itself again when the count changes, which also removes the frames when
        // the whole list is emptied.
        store.SellItemList!.CountChanged.Subscribe(_ => SelectFrame.SetActive(IsSelected)).AddTo(this);
        return this;

        void OnClickListMode()
        {
            if (item.IsSellable)
                dialogManager.OpenDialog<MenuItemDetailDialog, ItemListSellDialog.Argument>(new(item, excuteProcess));
            else
                dialogManager.OpenDetail(summary.Detail);
        }
    }

    void OnClickSellMode()
    {
        // Deselecting comes first because it needs no room, so it still works with a full list.
        if (IsSelected)
        {
            action.RemoveSellItem(Info);
            return;
        }
        // The subscription ends with this method, so it must be in place before
        // `CheckSellItemList`, and the answer has to arrive during that call.
        using var answer = store.SellItemListCheckResultSubject.Subscribe(hasRoom =>
        {
            if (hasRoom)
                action.AddSellItem(Info);
            else
                dialogManager.OpenMessage("選択不可", "これ以上選択することはできません。", "OK");
        });
        action.CheckSellItemList();
    }
}
