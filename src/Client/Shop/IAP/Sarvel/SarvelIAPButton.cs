/*
 * Looks up one store product when the button starts, fills the labels from its metadata and passes
 * its id to the purchasing client on each click. The lookup happens once: the product list is
 * empty until the store has been initialised, so a button started earlier hides itself and does
 * not look again.
 */
using Orvane.Purchasing;

namespace SarvelClient;

/// <summary>Makes its button sell one product of the store, and fills the labels that are set. It hides itself when there is none.</summary>
public sealed class SarvelIAPButton : Component
{
    public string productIdSuffix = "";
    public Text? titleText,
        descriptionText,
        priceText;
    StoreProduct? storeProduct;
    Button? button;

    protected override void OnStarted()
    {
        if (productIdSuffix == "")
        {
            Hide("[SarvelIAPButton] productIdSuffix is empty");
            return;
        }
        button = Need<Button>();
        button.Clicked += Purchase;
        // The first match wins, so the suffix must be distinctive: "20" would match an id ending
        // in "_120" as well as one ending in "_20".
        storeProduct = SarvelIAPManager
            .I?.GetStoreProducts()
            .FirstOrDefault(product => product.Id.EndsWith(productIdSuffix, StringComparison.Ordinal));
        if (storeProduct == null)
        {
            Hide($"[SarvelIAPButton] no store product ends with {productIdSuffix}");
            return;
        }
        titleText?.Value = storeProduct.Metadata.Title;
        descriptionText?.Value = storeProduct.Metadata.Description;
        priceText?.Value = storeProduct.Metadata.PriceText;
    }

    protected override void OnDestroyed() => button?.Clicked -= Purchase;

    void Hide(string reason)
    {
        Log.Warning(reason);
        GameObject.SetActive(false);
    }

    void Purchase()
    {
        if (storeProduct == null)
            Log.Warning("SarvelIAPButton store product is null");
        else
            SarvelIAPManager.I!.Purchase(storeProduct.Id);
    }
}
