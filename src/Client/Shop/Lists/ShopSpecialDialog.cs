using Orvane.Model.Master;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>The shop of a campaign. Some of its products take paid jewels only, so it shows both kinds.</summary>
[DialogManifest("Shop/ShopSpecial/ShopSpecialDialog")]
public sealed class ShopSpecialDialog : ShopListDialog<ShopSpecialDialog, ShopSpecialDialog.Argument>
{
    public sealed record Argument(int shopId);

    public Text paidJewelText = null!,
        freeJewelText = null!,
        aurumText = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopSpecialDialog>(
            "スペシャルショップ",
            d =>
                [
                    Stack.Shared(
                        Theme.NarrowGap,
                        Amounts.Balance(JewelKind("有償"), out d.paidJewelText),
                        Amounts.Balance(JewelKind("無償"), out d.freeJewelText),
                        Amounts.Balance(Skin.Aurum, out d.aurumText)
                    ),
                    d.shelf = ProductShelf.Build(790),
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            ShopParts.LIST_DIALOG
        );

    static RowLayout JewelKind(string kind) => Stack.Across(0, Images.Icon(Skin.Jewel, 34), Label.Small(kind).Wide(40)).Sized(74, 38);

    protected override void DialogPrepare(Argument argument)
    {
        paidJewelText.Follow(playerDataStore.PlayerPaidCoin).AddTo(UntilClosed);
        freeJewelText.Follow(playerDataStore.PlayerFreeCoin).AddTo(UntilClosed);
        aurumText.Follow(playerDataStore.PlayerAurum).AddTo(UntilClosed);
        LoadList();
    }

    protected override void LoadList() => action.ListSpecialShopProduct(Arg.shopId);

    protected override void OnListRefused()
    {
        if (ShopContainer.Get(Arg.shopId) is not { } shop || TimeManager.InTime(shop.start_at, shop.end_at))
        {
            base.OnListRefused();
            return;
        }
        dialogManager.OpenDialogByMaster("Shop_Buy_Deadline");
        Close();
    }

    protected override void CreateProducts() =>
        shelf.Show(store.ProductList!.Products, (card, product) => card.InitializeWithShopProduct(ShopType.Special, product));

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(ShopHelper.FirstShop(ShopType.Special)!.id));
}
