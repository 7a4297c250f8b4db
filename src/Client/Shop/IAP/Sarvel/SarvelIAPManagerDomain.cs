/*
 * Drives a purchase from the store's product list to its confirmation, and reports each stage
 * through the subjects of the owning SarvelIAPManager. SetUp must supply the gateway first;
 * InitializeStore then fetches the product ids and starts the store module, which answers in
 * OnInitialized or OnInitializeFailed. A delivered purchase goes through ProcessPurchase to
 * PostPurchase, which posts the receipt and confirms the purchase only if the server accepted it.
 * Controller stays null until OnInitialized, and Purchase does nothing but log before then.
 */
using System.Collections;
using Orvane.Purchasing;

namespace SarvelClient;

/// <summary>The purchasing client's side of the conversation with the store. Its log lines name products, never receipts.</summary>
sealed class SarvelIAPManagerDomain(SarvelIAPManager behaviour) : IStoreListener
{
    readonly StoreModule module = new();
    ISarvelNetworkGateway? networkGateway;
    bool skipProductRestoreForiOS;

    /// <summary>Null until the store has been initialised.</summary>
    public StoreModule? Controller { get; private set; }

    public void SetUp(ISarvelNetworkGateway network)
    {
        // An incomplete gateway is refused and an earlier one kept, so a non-null networkGateway
        // had both models when it was set. The null-forgiving accesses below rely on this.
        if (network is { ProductModel: not null, ReceiptModel: not null })
            networkGateway = network;
        else
            Log.Warning("[SarvelIAPManagerDomain] The gateway lacks its product model or its receipt model.");
    }

    bool IsNotSetUp()
    {
        if (networkGateway == null)
            Verbose("[SarvelIAPManagerDomain] Set up is not completed. Execute SetUp() first.");
        return networkGateway == null;
    }

    public IEnumerator InitializeStore(bool skipRestore)
    {
        if (IsNotSetUp())
        {
            OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable);
            yield break;
        }
        skipProductRestoreForiOS = skipRestore;
        Verbose("ProductModel.FetchProducts start");
        // ProductIds is filled by this task, so it must finish before the ids are read below.
        // Config is also read only afterwards.
        yield return networkGateway!.ProductModel!.FetchProducts();

        Verbose("SarvelIAPListener.Initialize start");
        if (behaviour.Config.googlePlayLicenseKey == "")
        {
            Log.Warning("[SarvelIAPLister] GooglePlay license key is not configured");
            OnInitializeFailed(InitializationFailureReason.PurchasingUnavailable);
            yield break;
        }
        var ids = networkGateway.ProductModel.ProductIds;
        Verbose($"Products: {string.Join(", ", ids)}");
        module.Initialize(this, behaviour.Config.googlePlayLicenseKey, ids);
    }

    public void OnInitialized(StoreModule controller)
    {
        Verbose("OnStoreInitialized");
        // Set before the subject fires, so that a subscriber calling GetStoreProducts already gets
        // the products.
        Controller = controller;
        if (!skipProductRestoreForiOS)
            Restore();
        behaviour.onStoreInitialized.OnNext(controller.Products);
    }

    public void OnInitializeFailed(InitializationFailureReason reason)
    {
        Verbose($"[SarvelIAPManagerDomain] OnInitializeFailed: {reason}");
        behaviour.onStoreInitializeFailed.OnNext(reason);
    }

    void Restore() =>
        module.RestoreTransactions(isRestored =>
        {
            Verbose($"Transactions restored: {isRestored}");
            behaviour.OnRestoredAction?.Invoke(isRestored);
        });

    /// <summary>
    /// A call that comes too early raises no onPurchaseFailed; it returns after at most a log line.
    /// </summary>
    public void Purchase(string productId)
    {
        if (IsNotSetUp())
            return;
        if (Controller == null)
            Log.Warning("[SarvelIAPManagerDomain] Purchase failed because Purchasing was not initialized correctly");
        else
            Controller.InitiatePurchase(productId);
    }

    /// <summary>Always pending: only the game server's acceptance completes a purchase.</summary>
    public PurchaseProcessingResult ProcessPurchase(StoreProduct? product)
    {
        Log.Info($"store: delivered {product?.Id}");
        // The post takes several frames while the store wants its answer now, so it runs as a
        // separate task and Pending is returned at once.
        if (product is { HasReceipt: true })
            behaviour.StartTask(PostPurchase(product));
        else
        {
            Verbose("[SarvelIAPManagerDomain] has not receipt in purchased product.");
            behaviour.onPurchaseFailed.OnNext((product, PurchaseFailureReason.Unknown));
        }
        return PurchaseProcessingResult.Pending;
    }

    IEnumerator PostPurchase(StoreProduct product)
    {
        behaviour.onPurchaseComplete.OnNext(product);
        var receipts = networkGateway!.ReceiptModel!;
        yield return receipts.PostGooglePlayReceipt(product);
        // IsSuccess is shared by all running posts. Read it directly after the yield: with another
        // wait in between, a second purchase's post could overwrite this one's result.
        if (receipts.IsSuccess)
        {
            Verbose($"[SarvelIAPManagerDomain] OnConsumeSucceed Product: {product.Metadata}");
            behaviour.onConsumeSucceed.OnNext(product);
            // Confirming ends the pending state, so it comes last. A purchase that is not
            // confirmed is delivered again after a later initialisation, which gives its receipt
            // another chance.
            module.ConfirmPendingPurchase(product);
        }
        else
        {
            Verbose($"[SarvelIAPManagerDomain] OnConsumeFailed Product: {product.Metadata}");
            behaviour.onConsumeFailed.OnNext(product);
        }
    }

    public void OnPurchaseFailed(StoreProduct product, PurchaseFailureReason reason)
    {
        Verbose($"[SarvelIAPManagerDomain] OnPurchaseFailed Product: {product.Metadata} {reason}");
        behaviour.onPurchaseFailed.OnNext((product, reason));
    }

    void Verbose(string message)
    {
        if (behaviour.Config.isVerboseLogging)
            Log.Info($"{message}\nat\n{Environment.StackTrace}");
    }
}
