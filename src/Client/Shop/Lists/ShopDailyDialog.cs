using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>The line-up that the server draws for the player at fixed hours, or at once for jewels.</summary>
[DialogManifest("Shop/ShopDaily/ShopDailyDialog")]
public sealed class ShopDailyDialog : ShopListDialog<ShopDailyDialog, ShopDailyDialog.Argument>
{
    public sealed record Argument(int shopId);

    [Inject]
    PlayerDataAction playerDataAction = null!;

    public Text jewelText = null!,
        aurumText = null!;
    public ShopDailyRefresh refreshPart = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopDailyDialog>(
            "デイリーショップ",
            d =>
                [
                    Amounts.Balances(out d.jewelText, out d.aurumText),
                    Stack.Column(Theme.Gap, d.shelf = ProductShelf.Build(676), d.refreshPart = ShopDailyRefresh.Build()),
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            ShopParts.LIST_DIALOG
        );

    protected override void DialogPrepare(Argument argument)
    {
        jewelText.Follow(playerDataStore.PlayerTotalCoin).AddTo(UntilClosed);
        aurumText.Follow(playerDataStore.PlayerAurum).AddTo(UntilClosed);
        store.RefreshProductResult.Where(static isRefreshed => isRefreshed).Subscribe(_ => OnRefreshed()).AddTo(UntilClosed);
        LoadList();
    }

    protected override void LoadList() => action.ListDailyShopProduct(Arg.shopId);

    protected override DateTime NextChange(DateTime time) => DailyLineup.Until(time);

    void OnRefreshed()
    {
        playerDataAction.UpdatePlayerStatus(store.PlayerStatusResult!);
        shelf.Clear();
        CreateProducts();
    }

    protected override void CreateProducts()
    {
        shelf.Show(store.DailyShopListResult!.Products, (card, slot) => card.InitializeWithDailyShoplineUp(slot));
        refreshPart.SetText(store.DailyShopListResult.RefreshCount);
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(ShopHelper.FirstShop(ShopType.Daily)!.id));
}

/// <summary>When the line-up changes next, and the button that changes it now.</summary>
public sealed class ShopDailyRefresh : Component
{
    const int REFRESH_PRICE = ShopConstant.REFRESH_PRICE,
        REFRESH_MAX_COUNT = ShopConstant.REFRESH_MAX_COUNT;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    public RichTextFormat refreshTimeText = null!,
        refreshCountText = null!;

    /// <summary>Disabled after the day's last refresh.</summary>
    public StandardButton refreshButton = null!;

    public static ShopDailyRefresh Build()
    {
        var part = Skin.Inset.Make().High(102).GameObject.Add<ShopDailyRefresh>();
        var words = Stack.Column(
            0,
            part.refreshTimeText = Label.Heading().Formatted("次の入荷は {0}:00"),
            part.refreshCountText = Label.Remark().Formatted("今すぐ更新：本日あと {0}/{1} 回")
        );
        part.refreshButton = Buttons
            .OnCard(false, Buttons.OnCardText(false, "更新"), Images.Icon(Skin.Jewel, 34), Buttons.OnCardText(false, $"{REFRESH_PRICE}"))
            .Wide(200)
            .Named("refreshButton");
        return part.With(Stack.Across(Theme.Gap, words.Wide(0).Growing(), part.refreshButton).Filling(Theme.WideGap, 0, 16));
    }

    protected override void OnStarted() => refreshButton.OnClick(Ask);

    public void SetText(int refreshCount)
    {
        refreshTimeText.SetStrings($"{DailyLineup.Until(TimeManager.Now):HH}");
        refreshCountText.SetStrings($"{REFRESH_MAX_COUNT - refreshCount}", $"{REFRESH_MAX_COUNT}");
        refreshButton.Interactable = refreshCount < REFRESH_MAX_COUNT;
    }

    void Ask()
    {
        int jewels = playerDataStore.PlayerTotalCoin.Value;
        if (jewels >= REFRESH_PRICE)
            dialogManager.OpenDialog<ShopDailyRefreshConfirmDialog, ShopDailyRefreshConfirmDialog.Argument>(new(REFRESH_PRICE, jewels));
        else
            dialogManager.OpenMessage("ジュエル不足", "更新に必要なジュエルが足りません。", "OK");
    }
}
