using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>The shop whose purchase limits start afresh each Monday.</summary>
[DialogManifest("Shop/ShopWeekly/ShopWeeklyDialog")]
public sealed class ShopWeeklyDialog : ShopListDialog<ShopWeeklyDialog, ShopWeeklyDialog.Argument>
{
    public sealed record Argument(int shopId);

    public Text jewelText = null!,
        aurumText = null!;
    public RemainTimeConverter remainTimeConverter = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopWeeklyDialog>(
            "ウィークリーショップ",
            d =>
                [
                    Stack.Column(
                        Theme.Gap,
                        Amounts.Balances(out d.jewelText, out d.aurumText),
                        Stack.Row(
                            Theme.Gap,
                            Label.Remark($"毎週月曜 {ShopConstant.REFRESH_TIME}:00 に入荷します。").Growing(),
                            d.remainTimeConverter = RemainTimeConverter.Build()
                        )
                    ),
                    d.shelf = ProductShelf.Build(750),
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            ShopParts.LIST_DIALOG
        );

    protected override void DialogPrepare(Argument argument)
    {
        jewelText.Follow(playerDataStore.PlayerTotalCoin).AddTo(UntilClosed);
        aurumText.Follow(playerDataStore.PlayerAurum).AddTo(UntilClosed);
        LoadList();
    }

    protected override void LoadList() => action.ListWeeklyShopProduct(Arg.shopId);

    protected override void CreateProducts()
    {
        remainTimeConverter.SetFromTypeLimitType(RemainTimeConverter.LimitType.Week, (int)System.DayOfWeek.Monday, 1);
        shelf.Show(store.ProductList!.Products, (card, product) => card.InitializeWithShopProduct(ShopType.Weekly, product));
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(ShopHelper.FirstShop(ShopType.Weekly)!.id));
}
