/*
 * Finds the handles a bundle depends on, creates those not yet in the table, and queues the ones
 * that need a load. Setup has to come first, since it supplies the table shared with the rest of
 * the library and the handler that clears entries from it. ResolveDependencies leaves its result
 * in the request, where the bundle loader picks it up.
 */
namespace Vorn.Standard;

/// <summary>Takes a bundle's dependencies from the manifest and ties their handles to it.</summary>
public class StandardDependencyResolver : IDependencyResolver
{
    Action<AssetBundleHandle> onUnloadComplete = _ => { };
    Dictionary<string, AssetBundleHandle> assetBundleDict = [];

    public void Setup(Action<AssetBundleHandle> onUnloadComplete, Dictionary<string, AssetBundleHandle> assetBundleDict) =>
        (this.onUnloadComplete, this.assetBundleDict) = (onUnloadComplete, assetBundleDict);

    public void ResolveDependencies(AssetBundleManifestHandle manifestHandle, AssetBundleLoadRequest loadRequest)
    {
        var requested = loadRequest.AssetBundleHandle;
        // A new queue for each call, so that entries from an earlier resolve aren't loaded again.
        loadRequest.dependencyLoadRequests = new();
        foreach (string name in GetDependentAssetBundleNames(manifestHandle, requested.AssetBundleName))
        {
            if (!assetBundleDict.TryGetValue(name, out var dependency))
                dependency = CreateDependentAssetHandle(manifestHandle, name);
            // The tie goes both ways and is made for known handles too: the dependency learns who
            // needs it, and the bundle can later check the status of what it needs.
            dependency.ReferenceBy(requested);
            requested.AddDependency(dependency);
            if (dependency.StartLoading(manifestHandle))
                loadRequest.dependencyLoadRequests.Enqueue(CreateDependentLoadRequest(dependency, loadRequest.RetryCondition));
        }
    }

    /// <summary>
    /// Without a manifest the list is empty, and the bundle is loaded as if it needed nothing.
    /// </summary>
    IReadOnlyList<string> GetDependentAssetBundleNames(AssetBundleManifestHandle manifestHandle, string targetAssetBundleName) =>
        manifestHandle.Manifest?.DependenciesOf(targetAssetBundleName) ?? [];

    AssetBundleHandle CreateDependentAssetHandle(AssetBundleManifestHandle manifestHandle, string dependentAssetBundleName)
    {
        var handle = new AssetBundleHandle { AssetBundleName = dependentAssetBundleName, Status = AssetBundleLoadStatus.Wait };
        // The handler removes the entry by AssetBundleName, which is why the name is set from the
        // key above.
        handle.OnUnloadComplete += onUnloadComplete;
        handle.StartLoading(manifestHandle);
        return assetBundleDict[dependentAssetBundleName] = handle;
    }

    static AssetBundleLoadRequest CreateDependentLoadRequest(
        AssetBundleHandle assetBundleHandle,
        AssetDownloadRetryCondition retryCondition
    ) =>
        new()
        {
            AssetBundleHandle = assetBundleHandle,
            IsDependencyFile = true,
            RetryCondition = retryCondition,
        };
}
