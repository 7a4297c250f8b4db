using System.Collections;
using Morrowen;
using Orvane.Purchasing;
using SarvelClient.Trace;

namespace SarvelClient;

/// <summary>
/// The purchasing client: it starts purchases in the store, hands each receipt to the game server, and confirms a purchase to the
/// store only after the server has accepted it. It knows nothing of the game but its gateway.
/// </summary>
public sealed class SarvelIAPManager : SingletonBehaviour<SarvelIAPManager>
{
    SarvelIAPManagerDomain domain = null!;
    SarvelIAPTracer? tracer;

    public SarvelIAPConfig Config { get; set; } = new("");

    public OrderedSubject<IReadOnlyList<StoreProduct>> onStoreInitialized { get; } = new();
    public OrderedSubject<InitializationFailureReason> onStoreInitializeFailed { get; } = new();

    /// <summary>A purchase was delivered, and its receipt is about to be posted.</summary>
    public OrderedSubject<StoreProduct> onPurchaseComplete { get; } = new();
    public OrderedSubject<(StoreProduct? Product, PurchaseFailureReason Reason)> onPurchaseFailed { get; } = new();

    /// <summary>The server has accepted the receipt; the confirmation to the store follows.</summary>
    public OrderedSubject<StoreProduct> onConsumeSucceed { get; } = new();

    /// <summary>The server has not; the purchase stays pending in the store.</summary>
    public OrderedSubject<StoreProduct> onConsumeFailed { get; } = new();

    public Action<bool>? OnRestoredAction { get; set; }

    protected override void AwakeInternal() => domain = new SarvelIAPManagerDomain(this);

    protected override IEnumerator WarmUp()
    {
        yield break;
    }

    protected override void StartInternal() { }

    protected override void OnDestroyInternal() { }

    protected override void OnUpdate() => tracer?.UpdateTracerState();

    public void SetUp(ISarvelNetworkGateway networkGateway) => domain.SetUp(networkGateway);

    public void SetUpTracer(ISarvelTraceNetworkGateway networkGateway, ISarvelSessionLocator sessionLocator)
    {
        if (tracer != null)
        {
            Log.Warning("[SarvelIAPManager] SarvelIAPTracer is already instantiated.");
            return;
        }
        tracer = new SarvelIAPTracer(this, networkGateway, sessionLocator);
    }

    /// <summary>Ends in onStoreInitialized or onStoreInitializeFailed. Purchases that are still pending are then delivered again.</summary>
    public void InitializeStore(bool skipProductRestoreForiOS) => StartTask(domain.InitializeStore(skipProductRestoreForiOS));

    public IReadOnlyList<StoreProduct> GetStoreProducts() => domain.Controller?.Products ?? [];

    public StoreProduct? GetStoreProduct(string productID) => domain.Controller?.WithId(productID);

    public bool CanMakePayments() => true;

    public void Purchase(string productID)
    {
        // The tracer first: the store may refuse a purchase before it returns.
        tracer?.LogPurchaseStart(productID);
        domain.Purchase(productID);
    }
}
