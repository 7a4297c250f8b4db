using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Shop;

/// <summary>Asks before jewels are spent on a new daily line-up, and spends them.</summary>
[DialogManifest("Shop/ShopDaily/ShopDailyRefreshConfirmDialog")]
public sealed class ShopDailyRefreshConfirmDialog : DialogBase<ShopDailyRefreshConfirmDialog, ShopDailyRefreshConfirmDialog.Argument>
{
    public sealed record Argument(int price, int beforeJewel);

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ShopStore store = null!;

    [Inject]
    ShopAction action = null!;

    public RichTextFormat priceText = null!;
    public Text beforeJewelText = null!,
        afterJewelText = null!;
    public StandardButton confirmButton = null!,
        closeButton = null!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopDailyRefreshConfirmDialog>("品ぞろえ更新", d =>
            [
                d.priceText = Label.Body().Formatted("ジュエルを{0}個消費して\n棚の商品をすべて入れかえますか？"),
                Frame.Inset(Row.Spending("ジュエル", out d.beforeJewelText, out d.afterJewelText)),
                Buttons.YesNo(out d.confirmButton, out d.closeButton, "更新する", "やめる"),
            ]
        );

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare(Argument argument)
    {
        priceText.SetStrings(argument.price.Grouped());
        beforeJewelText.Value = argument.beforeJewel.Grouped();
        afterJewelText.Value = (argument.beforeJewel - argument.price).Grouped();
        store.RefreshProductResult.Subscribe(OnResult).AddTo(UntilClosed);
        confirmButton.OnClick(() => action.RefreshDailyShop());
        closeButton.OnClick(Close);
    }

    void OnResult(bool isRefreshed)
    {
        if (isRefreshed)
            dialogManager.OpenDialogByMaster("Shop_Renew_Complete");
        else
            dialogManager.OpenMessage("", "商品の更新に失敗しました！", "閉じる");
        Close();
    }

    public override void PrepareArgumentForDebug(Action<Argument> callback) => callback(new(ShopConstant.REFRESH_PRICE, 1200));
}
