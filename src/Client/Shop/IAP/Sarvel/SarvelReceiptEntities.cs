using Orvane.Purchasing;

namespace SarvelClient;

// What a receipt model can post for a delivered purchase. The game's own model sends its server's request record instead.

/// <param name="purchaseData">The signed purchase text, in base64.</param>
public sealed record SarvelGooglePlayReceiptEntity(
    string transactionId,
    string purchaseData,
    string dataSignature,
    string expectedProductId,
    string clientCurrency,
    double clientPrice
)
{
    public static SarvelGooglePlayReceiptEntity Of(StoreProduct product)
    {
        var payload = ReceiptData.Read(product.Receipt).ReadPayload();
        var (id, metadata) = (product.Id, product.Metadata);
        return new(
            product.TransactionId,
            payload.Base64EncodedReceipt,
            payload.signature,
            id,
            metadata.CurrencyCode,
            (double)metadata.Price
        );
    }
}

/// <param name="receipt">The receipt's payload, unchanged.</param>
public sealed record SarvelAppStoreReceiptEntity(
    string transactionId,
    string receipt,
    string expectedProductId,
    string clientCurrency,
    double clientPrice
)
{
    public static SarvelAppStoreReceiptEntity Of(StoreProduct product) =>
        new(
            product.TransactionId,
            ReceiptData.Read(product.Receipt).Payload,
            product.Id,
            product.Metadata.CurrencyCode,
            (double)product.Metadata.Price
        );
}
