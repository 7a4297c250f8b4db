using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Purchasing;
using Orvane.Title;
using Orvane.UI;
using R3;
using SarvelClient;

namespace Orvane.Shop;

/// <summary>
/// The jewel shop. A tap leads through the server's check, the age limit and a purchase session to the store's window; the purchasing
/// client takes over from there, and this dialog shows how it ended.
/// </summary>
[DialogManifest("Shop/ShopIAP/ShopIAPDialog")]
public sealed class ShopIAPDialog : DialogBase<ShopIAPDialog>
{
    const int PURCHASE_LIMIT_OVER_ERROR_CODE = 4040,
        PAID_JEWEL_OVERFLOW_ERROR_CODE = 4097,
        TOTAL_JEWEL_OVERFLOW_ERROR_CODE = 4098;

    /// <summary>The store delivers an unconfirmed purchase again whenever this dialog opens.</summary>
    const string UNCONFIRMED = "お支払いを確かめています。\nショップを開き直すと届きます。";

    [Inject]
    IAPAction iapAction = null!;

    [Inject]
    IAPStore iapStore = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    InformationAction informationAction = null!;

    public Text possessionQuantityText = null!;
    public ProductShelf shelf = null!;
    public StandardButton possessionDetailButton = null!,
        paymentServicesActButton = null!,
        specifiedCommercialTransactionsActButton = null!,
        closeButton = null!;

    LoadingViewHandler? loadingHandler;

    /// <summary>Whether the month's total has arrived since this opening and since the last purchase.</summary>
    bool hasMonthTotal;

    static SarvelIAPManager Client => SarvelIAPManager.I!;

    [Template]
    static GameObject Build() =>
        Frame.Dialog<ShopIAPDialog>(
            "ジュエルショップ",
            d =>
                [
                    Stack.Row(
                        Theme.Gap,
                        Label.Remark("所持ジュエル").Wide(140),
                        Amounts.Balance(Skin.Jewel, out d.possessionQuantityText).Growing(),
                        d.possessionDetailButton = Link("内訳").Wide(130)
                    ),
                    d.shelf = ProductShelf.Build(700),
                    Stack.Shared(
                        Theme.Gap,
                        d.paymentServicesActButton = Link("資金決済法に基づく表示"),
                        d.specifiedCommercialTransactionsActButton = Link("特定商取引法に基づく表示")
                    ),
                    d.closeButton = Buttons.Plain("閉じる"),
                ],
            ShopParts.LIST_DIALOG
        );

    static StandardButton Link(string text) =>
        Buttons.Make(Skin.Row, Skin.RowPressed, null, 4, Label.Notice(text, Theme.Teal).Filling(12, 6, 12)).High(60);

    public override bool ClosableOnBackgroundTouch => false;

    protected override void DialogPrepare()
    {
        hasMonthTotal = false;
        possessionQuantityText.Follow(playerDataStore.PlayerTotalCoin).AddTo(UntilClosed);
        iapStore.ShopListLoaded.Subscribe(_ => CreateJewelProduct(iapStore.ProductList!.Products)).AddTo(UntilClosed);
        iapStore.MonthlyBillingResultSubject.Subscribe(_ => hasMonthTotal = true).AddTo(UntilClosed);
        iapStore.ProductCheckResult.Subscribe(PurchaseProduct).AddTo(UntilClosed);
        iapStore.PurchaseProductResult.Subscribe(_ => OnVerified()).AddTo(UntilClosed);
        iapStore.ErrorHandlingSubject.Subscribe(OpenErrorDialogByErrorCode).AddTo(UntilClosed);
        iapStore.PuchaseFailureReasonSubject.Subscribe(OpenFailureReasonDialog).AddTo(UntilClosed);
        iapStore.VerifyUsedReceipt.Subscribe(_ => ReloadMonthTotal()).AddTo(UntilClosed);
        Client.onStoreInitialized.Subscribe(_ => iapAction.ManagerInitializeSuccess()).AddTo(UntilClosed);
        Observable
            .Merge(
                Client.onStoreInitialized.AsUnitObservable(),
                Client.onStoreInitializeFailed.AsUnitObservable(),
                Client.onPurchaseFailed.AsUnitObservable(),
                Client.onConsumeSucceed.AsUnitObservable(),
                Client.onConsumeFailed.AsUnitObservable()
            )
            .Subscribe(_ => ReleaseOverlay())
            .AddTo(UntilClosed);
        UntilClosed.Add(Disposable.Create(ReleaseOverlay));

        iapAction.InitializeShopId();
        iapAction.CheckPlayerBirth();
        iapAction.CheckMonthlyPaid().IfRefusedStay();
        HoldOverlay();
        Client.InitializeStore(skipProductRestoreForiOS: true);
        iapAction.ListJewelShopProduct(iapStore.ShopId).IfRefusedClose(this);
    }

    /// <summary>Some products are sold once a month.</summary>
    protected override void OnNewDay() => iapAction.ListJewelShopProduct(iapStore.ShopId).IfRefusedStay();

    protected override bool DialogStartDelegate() => shelf.IsFilled;

    protected override void DialogStart()
    {
        possessionDetailButton.OnClick(dialogManager.OpenDialog<ShopIAPJewelDetailDialog>);
        paymentServicesActButton.OnClick(() => informationAction.OpenInformationDialog(WebAssetDialog.PageType.Payment));
        specifiedCommercialTransactionsActButton.OnClick(() =>
            informationAction.OpenInformationDialog(WebAssetDialog.PageType.Transactions)
        );
        closeButton.OnClick(Close);
    }

    protected override void OnClosed() => shelf.Clear();

    void HoldOverlay() => loadingHandler ??= LoadingViewManager.I.Show(LoadingType.Network);

    void ReleaseOverlay()
    {
        loadingHandler?.Dispose();
        loadingHandler = null;
    }

    void CreateJewelProduct(List<Model.Api.ShopProduct> products) =>
        shelf.Show(products, (card, product) =>
            card.InitializeRealMoneyProduct(product, () => iapAction.CheckJewelShopProduct(product.ProductId))
        );

    /// <summary>After the server's check. Without a birth date the purchase ends here, and the player taps again after entering it.</summary>
    void PurchaseProduct(int productId)
    {
        if (!iapStore.ManagerInitialized)
            return;
        // The month may have ended since the total came.
        hasMonthTotal &= iapStore.MonthlyBillingResult?.Month == TimeManager.Now.Month;
        if (iapStore.PlayerAge == IAPStore.UNKNOWN_AGE)
            dialogManager.OpenDialog<ShopIAPAgeVerificationDialog, ShopIAPAgeVerificationDialog.Argument>(new(iapAction.SetPlayerBirth));
        else
            CheckAgeMonthlyPaid(ShopProductContainer.Get(productId)!);
    }

    void CheckAgeMonthlyPaid(Model.Master.ShopProduct product)
    {
        if (ShopConstant.MonthlyLimitAt(iapStore.PlayerAge) is not { } limit)
            ExecutePurchase(product);
        else if (!hasMonthTotal)
            ContinueAfter(iapAction.CheckMonthlyPaid(), () => CheckAgeMonthlyPaid(product));
        else if (product.price + iapStore.MonthlyBillingResult!.BillingAmount > limit)
            dialogManager.OpenMessage("月限度額超過", "月限度額に達したため\n購入できませんでした。", "はい");
        else
            ExecutePurchase(product);
    }

    void ExecutePurchase(Model.Master.ShopProduct product)
    {
        iapAction.SetPurchseProductInfo(product.id, product.googleplay_product_id);
        ContinueAfter(iapAction.GetPurchaseSessionId(), () =>
        {
            HoldOverlay();
            Client.Purchase(iapStore.shopProductId!);
        });
    }

    /// <summary>A refusal, or the closing of the dialog, ends the purchase.</summary>
    void ContinueAfter(Network.ApiTaskListener request, Action next) =>
        request
            .IfRefusedShowError()
            .OnSuccess(_ =>
            {
                if (!IsClosing)
                    next();
            });

    void OnVerified()
    {
        CreateJewelProduct(iapStore.PurchaseResult!.Products);
        if (iapStore.VerifiedProduct is { } product)
            dialogManager.OpenMessage("購入結果", product.name + "を\n購入しました。", "確認");
        ReloadMonthTotal();
        iapAction.SetPurchseProductInfo(0, null);
    }

    void ReloadMonthTotal()
    {
        hasMonthTotal = false;
        iapAction.CheckMonthlyPaid().IfRefusedStay();
    }

    void OpenErrorDialogByErrorCode(int code)
    {
        string? message = code switch
        {
            PURCHASE_LIMIT_OVER_ERROR_CODE => "Shop_Jewel_Max",
            PAID_JEWEL_OVERFLOW_ERROR_CODE => "Shop_Jewel_impossible",
            TOTAL_JEWEL_OVERFLOW_ERROR_CODE => "Shop_Frequency_Max",
            _ => null,
        };
        if (message != null)
            dialogManager.OpenDialogByMaster(message);
        // The player has just paid, and must hear that nothing has arrived yet.
        else if (loadingHandler != null)
            dialogManager.OpenDialog<SystemErrorDialog, SystemErrorDialog.Argument>(new() { Body = UNCONFIRMED });
    }

    void OpenFailureReasonDialog(PurchaseFailureReason reason)
    {
        if (reason == PurchaseFailureReason.DuplicateTransaction)
            dialogManager.OpenMessage("購入中止", UNCONFIRMED, "OK");
        else
            dialogManager.OpenDialogByMaster(
                reason switch
                {
                    PurchaseFailureReason.UserCancelled => "Shop_BuyCancel_Complete",
                    PurchaseFailureReason.Unknown => "Shop_BuyCancel_Ng",
                    _ => "Shop_Buy_Cancel",
                }
            );
    }
}
