using System.Collections;
using System.Globalization;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.Purchasing;

namespace Orvane.Flux;

using Jewel = Orvane.Network.Shop.Jewel;

/// <summary>The server's calls of a purchase for money, and what the device remembers of it: the birth date and the session.</summary>
public sealed class IAPAction(Dispatcher dispatcher) : ActionBase(dispatcher)
{
    public const int VerifyUsedRceiptErrorCode = 4081,
        VerifyOwnedReceiptErrorCode = 4096;

    const float PUBLISH_RETRY_SECONDS = 5;

    static Preferences Saved => Preferences.Player;

    /// <summary>The birth month counts as not yet reached until it is over.</summary>
    public static int GetAge(DateTime birthDate)
    {
        var now = TimeManager.Now;
        return Math.Max(0, now.Year - birthDate.Year - (birthDate.Month >= now.Month ? 1 : 0));
    }

    public static string GetSignatureFromReceipt(string receiptStr) => ReceiptData.Read(receiptStr).ReadPayload().signature;

    public void ManagerInitializeSuccess() => Trigger(nameof(IAPStore.OnManagerInitializeSuccess));

    public void InitializeShopId() =>
        Trigger(nameof(IAPStore.OnSetShopId), ShopContainer.Array.FirstOrDefault(shop => shop.shop_type == ShopType.Jewel)?.id ?? 0);

    public void SetPurchseProductInfo(int productId, string? storeProductId) =>
        Trigger(nameof(IAPStore.OnSetPurchaseProductInfo), productId, storeProductId);

    public void CheckPlayerBirth()
    {
        if (
            DateTime.TryParseExact(
                Saved.GetString(PlayerPrefsKey.PLAYER_BIRTH),
                "yyyy/MM/dd",
                CultureInfo.InvariantCulture,
                default,
                out var birth
            )
        )
            Trigger(nameof(IAPStore.OnSetPlayerAge), GetAge(birth));
    }

    /// <param name="birthString">Such as "1990/04/01".</param>
    public bool SetPlayerBirth(string birthString)
    {
        Saved.SetString(PlayerPrefsKey.PLAYER_BIRTH, birthString);
        Saved.Flush();
        CheckPlayerBirth();
        return true;
    }

    public ApiTaskListener CheckMonthlyPaid() => Fetch(nameof(IAPStore.OnCheckMonthlyPaid), new Network.Player.Billing.MonthlyRequest());

    public ApiTaskListener ListJewelShopProduct(int shopId) =>
        Fetch(nameof(IAPStore.OnListJewelShopProduct), new Jewel.Product.ListRequest(new() { ShopId = shopId }));

    public ApiTaskListener CheckJewelShopProduct(int productId) =>
        Connect(new Jewel.Product.CheckRequest(new() { ProductId = productId }))
            .OnSuccess(_ => Trigger(nameof(IAPStore.OnCheckSuccess), productId))
            .OnApplicationError(error => Trigger(nameof(IAPStore.OnErrorHandling), error?.Code ?? 0));

    public ApiTaskListener GetPurchaseSessionId() => Send(new Jewel.Purchase.Session.StartRequest(), session =>
        {
            Saved.SetString(PlayerPrefsKey.PURCHASE_SESSION_ID, session.PurchaseSessionId);
            Saved.Flush();
            Trigger(nameof(IAPStore.OnSetSessionId), session.PurchaseSessionId);
        });

    public void RestoreSessionId()
    {
        if (Saved.GetString(PlayerPrefsKey.PURCHASE_SESSION_ID) is not "" and var sessionId)
            Trigger(nameof(IAPStore.OnSetSessionId), sessionId);
    }

    static void DeleteSavedSession()
    {
        Saved.DeleteKey(PlayerPrefsKey.PURCHASE_SESSION_ID);
        Saved.Flush();
    }

    /// <param name="onAccepted">The server has credited this very receipt, now or earlier.</param>
    public ApiTaskListener VerifyJewelShopProduct(JewelShopPurchaseRequest purchaseInfo, Action onAccepted)
    {
        return Send(new Jewel.Product.VerifyRequest(purchaseInfo), result =>
            {
                onAccepted();
                LogPurchaseSucceeded(purchaseInfo);
                Trigger(
                    nameof(IAPStore.OnPurchaseSuccess),
                    result,
                    ShopProductContainer.Array.FirstOrDefault(row => row.googleplay_product_id == purchaseInfo.ProductId)
                );
            })
            .OnApplicationError(error =>
            {
                if (error?.Code is VerifyUsedRceiptErrorCode or VerifyOwnedReceiptErrorCode)
                {
                    onAccepted();
                    Trigger(nameof(IAPStore.OnVerifyUsedReceipt));
                    return;
                }
                // The session may be the cause, for example one of an earlier account. The next delivery starts a new one.
                DeleteSavedSession();
                Trigger(nameof(IAPStore.OnForgetSessionId));
                Trigger(nameof(IAPStore.OnErrorHandling), error?.Code ?? 0);
            });
    }

    static void LogPurchaseSucceeded(JewelShopPurchaseRequest purchase)
    {
        string item = $"{purchase.ProductId}, {purchase.ClientPrice} {purchase.ClientCurrency}";
        Outside.Tell("attribution", $"payment of 1 x {item}");
        Outside.Tell("crash reports", $"successful purchase of {item}");
        Outside.Tell("push", $"Purchased {purchase.ClientPrice}");
    }

    public void SendPurchaseSucceededResultLog(StoreProduct product, string? sessionId)
    {
        if (string.IsNullOrEmpty(sessionId))
            return;
        var record = Outcome("BILLING_SUCCESS", product, sessionId, "");
        record.DataSignature = Present(GetSignatureFromReceipt(product.Receipt));
        SendPurchaseResultLog(record, retry: true);
    }

    public void SendPurchaseFailedResultLog(StoreProduct? product, PurchaseFailureReason reason, string? sessionId)
    {
        if (string.IsNullOrEmpty(sessionId))
            return;
        SendPurchaseResultLog(Outcome("BILLING_FAILED", product, sessionId, reason.ToString()), retry: true);
        Trigger(nameof(IAPStore.OnPurchaseFailedResult), reason);
    }

    static JewelPurchaseSessionPublishRequest Outcome(string eventType, StoreProduct? product, string sessionId, string failureReason) =>
        new()
        {
            EventType = eventType,
            TransactionId = Present(product?.TransactionId),
            ProductId = product?.Id ?? "",
            ClientCurrency = product?.Metadata.CurrencyCode ?? "",
            ClientPrice = (int)(product?.Metadata.Price ?? 0),
            Receipt = Present(product?.Receipt),
            PurchaseSessionId = sessionId,
            FailureReason = failureReason,
        };

    /// <summary>The server is sent no empty texts in place of what the store left out.</summary>
    static string? Present(string? text) => text is "" ? null : text;

    void SendPurchaseResultLog(JewelPurchaseSessionPublishRequest param, bool retry)
    {
        if (ErrorManager.ErrorOccurred)
            return;
        var sending = Connect(new Jewel.Purchase.Session.PublishRequest(param)).OnSuccess(_ => DeleteSavedSession());
        if (retry)
            sending.OnApplicationError(_ => Tasks.Run(RetrySendPurchaseResultLog(param)));
    }

    IEnumerator RetrySendPurchaseResultLog(JewelPurchaseSessionPublishRequest param)
    {
        yield return Wait.Seconds(PUBLISH_RETRY_SECONDS);
        SendPurchaseResultLog(param, retry: false);
    }
}
