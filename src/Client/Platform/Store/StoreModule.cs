using System.Collections;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Orvane.Model.Master;

namespace Orvane.Purchasing;

/// <summary>
/// The stand-in for a phone's store; no real money moves. It sells the products of the master data in a window of its own, keeps
/// each paid purchase on disk until the application confirms it, and delivers it again after every initialisation.
/// </summary>
public sealed class StoreModule
{
    public const string PACKAGE_NAME = "game.orvane.local";

    IStoreListener listener = null!;
    string publicKey = "";
    StoreSheet? sheet;

    /// <summary>Signs a purchase with the store's private key. Set by the program; without it nothing can be bought.</summary>
    public static Func<byte[], byte[]>? Sign { get; set; }

    /// <summary>The purchases that are paid and not confirmed, oldest first.</summary>
    public static List<PendingPurchase> Pending
    {
        get
        {
            try
            {
                return File.Exists(PendingFile)
                    ? JsonSerializer.Deserialize(File.ReadAllBytes(PendingFile), ReceiptJson.Default.ListPendingPurchase) ?? []
                    : [];
            }
            catch (JsonException)
            {
                Log.Warning($"{PendingFile} can't be read; the store has no pending purchases.");
                return [];
            }
        }
        internal set => SafeFile.Write(PendingFile, JsonSerializer.SerializeToUtf8Bytes(value, ReceiptJson.Default.ListPendingPurchase));
    }

    static string PendingFile => Path.Combine(Folders.Data, "store-purchases.json");

    public IReadOnlyList<StoreProduct> Products { get; private set; } = [];

    public StoreProduct? WithId(string id) => Products.FirstOrDefault(product => product.Id == id);

    /// <summary>Answers in a later frame, exactly once, and then delivers what is pending.</summary>
    /// <param name="licenseKey">The store's public key, as subject public key info in base64.</param>
    public void Initialize(IStoreListener storeListener, string licenseKey, IEnumerable<string> productIds)
    {
        (listener, publicKey) = (storeListener, licenseKey);
        Products = [.. productIds.Select(LookUp).OfType<StoreProduct>()];
        Tasks.Run(Answer());
    }

    static StoreProduct? LookUp(string id) =>
        ShopProductContainer.Array.FirstOrDefault(row => row.googleplay_product_id == id) is { } row
            ? new StoreProduct(id, new ProductMetadata(row.name, row.description, row.price, "JPY"))
            : null;

    IEnumerator Answer()
    {
        yield return null;
        listener.OnInitialized(this);
        Pending.Where(purchase => WithId(purchase.ProductId) != null).ToList().ForEach(Deliver);
    }

    public void InitiatePurchase(string productId)
    {
        if (WithId(productId) is not { } product)
            listener.OnPurchaseFailed(
                new StoreProduct(productId, new ProductMetadata("", "", 0, "JPY")),
                PurchaseFailureReason.ProductUnavailable
            );
        else if (Sign == null)
            listener.OnPurchaseFailed(product, PurchaseFailureReason.PurchasingUnavailable);
        else if (sheet.IsAlive())
            listener.OnPurchaseFailed(product, PurchaseFailureReason.ExistingPurchasePending);
        else if (Pending.Exists(purchase => purchase.ProductId == productId))
            listener.OnPurchaseFailed(product, PurchaseFailureReason.DuplicateTransaction);
        else
            sheet = StoreSheet.Show(product.Metadata, () => Charge(product), reason => listener.OnPurchaseFailed(product, reason));
    }

    void Charge(StoreProduct product)
    {
        string order = Guid.NewGuid().ToString();
        var purchase = new GooglePlayReceiptJson(
            order,
            PACKAGE_NAME,
            product.Id,
            new DateTimeOffset(Time.DeviceUtcNow).ToUnixTimeSeconds(),
            0,
            order
        );
        byte[] json = JsonSerializer.SerializeToUtf8Bytes(purchase, ReceiptJson.Default.GooglePlayReceiptJson);
        byte[] signature = Sign!(json);
        if (!MatchesLicenseKey(json, signature))
        {
            listener.OnPurchaseFailed(product, PurchaseFailureReason.SignatureInvalid);
            return;
        }
        var payload = new ReceiptDataAndroid(Encoding.UTF8.GetString(json), Convert.ToBase64String(signature));
        var receipt = new ReceiptData("StandIn", order, JsonSerializer.Serialize(payload, ReceiptJson.Default.ReceiptDataAndroid));
        var paid = new PendingPurchase(product.Id, order, JsonSerializer.Serialize(receipt, ReceiptJson.Default.ReceiptData));
        if (TryKeep([.. Pending, paid]))
            Deliver(paid);
        else
            listener.OnPurchaseFailed(product, PurchaseFailureReason.PurchasingUnavailable);
    }

    static bool TryKeep(List<PendingPurchase> purchases)
    {
        try
        {
            Pending = purchases;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{PendingFile} can't be written: {error.Message}");
            return false;
        }
    }

    bool MatchesLicenseKey(byte[] json, byte[] signature)
    {
        using var key = RSA.Create();
        key.ImportSubjectPublicKeyInfo(Convert.FromBase64String(publicKey), out _);
        return key.VerifyData(json, signature, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
    }

    void Deliver(PendingPurchase purchase)
    {
        var product = WithId(purchase.ProductId)! with { TransactionId = purchase.TransactionId, Receipt = purchase.Receipt };
        if (listener.ProcessPurchase(product) == PurchaseProcessingResult.Complete)
            ConfirmPendingPurchase(product);
    }

    /// <summary>If that can't be stored, the purchase is delivered again later; the server grants it only once.</summary>
    public void ConfirmPendingPurchase(StoreProduct product) =>
        TryKeep(Pending.FindAll(purchase => purchase.TransactionId != product.TransactionId));

    /// <summary>All products are consumables, so there is never anything to restore.</summary>
    public void RestoreTransactions(Action<bool> onRestored) => MainThread.Post(() => onRestored(true));
}
