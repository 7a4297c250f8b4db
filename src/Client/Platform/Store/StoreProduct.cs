namespace Orvane.Purchasing;

public enum InitializationFailureReason
{
    PurchasingUnavailable,
    NoProductsAvailable,
    AppUnregistered,
}

public enum PurchaseFailureReason
{
    PurchasingUnavailable,
    ExistingPurchasePending,
    ProductUnavailable,
    SignatureInvalid,
    UserCancelled,
    PaymentDeclined,
    DuplicateTransaction,
    Unknown,
}

public enum PurchaseProcessingResult
{
    Complete,

    /// <summary>The store keeps the purchase, and delivers it again, until it is confirmed.</summary>
    Pending,
}

/// <summary>A product as the store presents it.</summary>
public sealed record ProductMetadata(string Title, string Description, decimal Price, string CurrencyCode)
{
    public string PriceText => $"￥{Price:#,0}";
}

/// <summary>A product of the store. A delivered one also carries its transaction and receipt.</summary>
public sealed record StoreProduct(string Id, ProductMetadata Metadata, string TransactionId = "", string Receipt = "")
{
    public bool HasReceipt => Receipt != "";

    /// <summary>Without the receipt, which must not reach a log.</summary>
    public override string ToString() => Id;
}

/// <summary>What the store tells the application.</summary>
public interface IStoreListener
{
    void OnInitialized(StoreModule controller);
    void OnInitializeFailed(InitializationFailureReason reason);
    PurchaseProcessingResult ProcessPurchase(StoreProduct? product);
    void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason);
}
