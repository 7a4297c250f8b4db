using System.Collections;
using Orvane.Purchasing;

namespace SarvelClient;

/// <summary>What the purchasing client needs of the game.</summary>
public interface ISarvelNetworkGateway
{
    ISarvelProductModel? ProductModel { get; }
    ISarvelReceiptModel? ReceiptModel { get; }
}

public interface ISarvelProductModel
{
    List<string> ProductIds { get; }

    /// <summary>Fills ProductIds.</summary>
    IEnumerator FetchProducts();
}

/// <summary>Posts receipts to the game server. Several posts may run at once.</summary>
public interface ISarvelReceiptModel
{
    /// <summary>Whether the server accepted the receipt. A post sets it in its last step, and its caller reads it at once.</summary>
    bool IsSuccess { get; }

    IEnumerator PostGooglePlayReceipt(StoreProduct product);
    IEnumerator PostAppStoreReceipt(StoreProduct product);
    IEnumerator PostFakeReceipt(StoreProduct product);
}

/// <param name="googlePlayLicenseKey">The store's public key.</param>
public sealed record SarvelIAPConfig(string googlePlayLicenseKey, bool isVerboseLogging = false);
