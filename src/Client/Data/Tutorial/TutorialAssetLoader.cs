/*
 * Serves asset requests from built-in bundle copies, through the AssetHandle type. The handles
 * share one bundle handle that is complete from the start; the constructor holds it until Dispose,
 * and each load adds a hold. LoadAsset can't be called after Dispose, which clears that shared
 * handle.
 */
using Orvane;
using Vorn;
using Vorn.Standard;

namespace GameScripts.Manager;

/// <summary>Answers loads from the copies of bundles that are built into the application.</summary>
public sealed class TutorialAssetLoader : IDisposable
{
    AssetBundleHandle? assetBundleHandle = new() { Status = AssetBundleLoadStatus.Complete };

    public TutorialAssetLoader() => assetBundleHandle.Hold();

    /// <summary>A handle with every object of the copy, whichever asset was asked for.</summary>
    public AssetHandle LoadAsset(string assetBundleName, string? assetName, Action<AssetHandle>? onComplete)
    {
        assetBundleHandle!.Hold();
        var handle = new AssetHandle(assetBundleHandle) { Status = AssetLoadStatus.AssetLoading };
        TutorialAssetReferences
            .GetAssets(assetBundleName)
            .OnCompleted(assets =>
            {
                if (assets == null)
                    Log.Warning($"The tutorial has no copy of the bundle \"{assetBundleName}\". Add it to the packing list.");
                foreach (object asset in assets ?? [])
                    handle.RegisterAssetObject(asset);
                // Set after the objects are registered and before the callback, which therefore
                // sees the final status. It runs for a missing copy too, with Error.
                handle.Status = assets == null ? AssetLoadStatus.Error : AssetLoadStatus.Complete;
                onComplete?.Invoke(handle);
            });
        return handle;
    }

    public void Dispose()
    {
        assetBundleHandle?.Release();
        // Null makes a second Dispose skip the release.
        assetBundleHandle = null;
        TutorialAssetReferences.Unload();
    }
}
