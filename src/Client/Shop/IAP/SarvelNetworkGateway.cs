/*
 * Supplies the purchasing client with product ids from the master data and has the game server
 * verify receipts. Each of the three receipt methods runs the same Post with its own way of
 * building the request. Post first makes sure that a purchase session exists, then sends the
 * request, waits for it and publishes the result in IsSuccess. Session id and selected product are
 * shared through IAPStore, and requests go out through IAPAction.
 */
using System.Collections;
using System.Text.Json;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Purchasing;
using SarvelClient;

namespace SarvelImpl;

/// <summary>Connects the purchasing client to the game's master data and server.</summary>
sealed class SarvelNetworkGateway(IAPStore iapStore, IAPAction iapAction) : ISarvelNetworkGateway
{
    public ISarvelProductModel ProductModel { get; } = new ProductModel();
    public ISarvelReceiptModel ReceiptModel { get; } = new ReceiptModel(iapStore, iapAction);
}

sealed class ProductModel : ISarvelProductModel
{
    public List<string> ProductIds { get; private set; } = [];

    public IEnumerator FetchProducts()
    {
        // Rows without a Google Play id are left out. Nothing is awaited, but as an iterator this
        // body runs only once the caller steps through it.
        ProductIds = [.. ShopProductContainer.Array.Select(row => row.googleplay_product_id).Where(id => !string.IsNullOrEmpty(id))];
        yield break;
    }
}

/// <summary>Has the game server verify a receipt. Each post waits for its own requests, and ends however they end.</summary>
sealed class ReceiptModel(IAPStore iapStore, IAPAction iapAction) : ISarvelReceiptModel
{
    public bool IsSuccess { get; private set; }

    public IEnumerator PostGooglePlayReceipt(StoreProduct product) => Post(product, CreateVerifyRequestInfoForAndroid);

    public IEnumerator PostAppStoreReceipt(StoreProduct product) => Post(product, CreateVerifyRequestInfoForIOS);

    public IEnumerator PostFakeReceipt(StoreProduct product) => Post(product, CreateVerifyRequestInfoForEditor);

    IEnumerator Post(StoreProduct product, Func<StoreProduct, JewelShopPurchaseRequest> createRequest)
    {
        // Kept local while waiting, because posts can overlap and IsSuccess is common to them. It
        // stays false unless onAccepted is called, so a skipped or failed request counts as not
        // accepted.
        bool isAccepted = false;
        yield return ValidateSessionId(product);
        // The session start may have failed, so the id is checked again. Request relies on this
        // check when it takes SessionId as non-null.
        if (iapStore.SessionId != null && !ErrorManager.ErrorOccurred)
        {
            var verify = iapAction.VerifyJewelShopProduct(createRequest(product), onAccepted: () => isAccepted = true);
            yield return Wait.Until(() => verify.IsCompleted);
        }
        IsSuccess = isAccepted;
    }

    /// <summary>A purchase that is delivered again may have outlived its session.</summary>
    IEnumerator ValidateSessionId(StoreProduct product)
    {
        if (iapStore.SessionId != null || ErrorManager.ErrorOccurred)
            yield break;
        var start = iapAction.GetPurchaseSessionId();
        yield return Wait.Until(() => start.IsCompleted);
        // The client's onPurchaseComplete was raised before this session existed, so the success
        // is logged again under the id just requested.
        iapAction.SendPurchaseSucceededResultLog(product, iapStore.SessionId);
    }

    JewelShopPurchaseRequest CreateVerifyRequestInfoForAndroid(StoreProduct product)
    {
        var payload = ReceiptData.Read(product.Receipt).ReadPayload();
        return Request(product, payload.Base64EncodedReceipt, payload.signature);
    }

    JewelShopPurchaseRequest CreateVerifyRequestInfoForIOS(StoreProduct product) =>
        Request(product, ReceiptData.Read(product.Receipt).Payload, "");

    /// <summary>
    /// Replaces the payload's json with one built from the product itself. Currency and price come
    /// from the master row of iapStore.productId instead of the store's metadata, with a price of 0
    /// when there is no such row.
    /// </summary>
    JewelShopPurchaseRequest CreateVerifyRequestInfoForEditor(StoreProduct product)
    {
        var purchase = new ReceiptJsonForEditor(product.TransactionId, product.Id, StoreModule.PACKAGE_NAME);
        var payload = ReceiptData.Read(product.Receipt).ReadPayload() with
        {
            json = JsonSerializer.Serialize(purchase, ReceiptJson.Default.ReceiptJsonForEditor),
        };
        var request = Request(product, payload.Base64EncodedReceipt, payload.signature);
        (request.ClientCurrency, request.ClientPrice) = ("JPY", ShopProductContainer.Get(iapStore.productId)?.price ?? 0);
        return request;
    }

    /// <summary>
    /// The cast drops the fraction of the price: 4.99 is sent as 4.
    /// </summary>
    JewelShopPurchaseRequest Request(StoreProduct product, string receipt, string signature) =>
        new()
        {
            ProductId = product.Id,
            Receipt = receipt,
            Signature = signature,
            TransactionId = product.TransactionId,
            ClientCurrency = product.Metadata.CurrencyCode,
            ClientPrice = (int)product.Metadata.Price,
            PurchaseSessionId = iapStore.SessionId!,
        };
}
