/*
 * Gives callers one object for updating the manifest and for loading and releasing bundles, and
 * passes those calls on to the logics it was built with. Building it also starts the
 * initialization of the logics as a task on the owner. Bundle hashes and URLs come from the
 * manifest, so loads depend on a manifest update. ClearCache stands apart: it is static and works
 * on the device's storage, not on one instance.
 */
using Engine;

namespace Vorn.Standard;

/// <summary>What callers of the library hold: forwards to the logics, which run their tasks on the caller's component.</summary>
public class AssetBundleManager : IAssetBundleManager
{
    readonly Component owner;
    readonly IAssetBundleLogics<AssetBundleManifestHandle, AssetHandle> assetBundleLogics;

    public AssetBundleManager(Component owner, IAssetBundleLogics<AssetBundleManifestHandle, AssetHandle> assetBundleLogics)
    {
        this.owner = owner;
        this.assetBundleLogics = assetBundleLogics;
        // The field is set first, then the task is handed to the owner. Its result isn't kept, so
        // nothing in this class can wait for the initialization or stop it.
        owner.RunTied(assetBundleLogics.InitializeAsync(owner));
    }

    /// <summary>An instance made of the standard parts.</summary>
    public static AssetBundleManager Create(Component owner) =>
        new(
            owner,
            new StandardAssetBundleLogics
            {
                ManifestDownloader = new StandardManifestDownloader(),
                DependencyResolver = new StandardDependencyResolver(),
                AssetBundleLoader = new StandardAssetBundleLoader(new StandardAssetBundleDownloader()),
                AssetLoader = new StandardAssetLoader(),
            }
        );

    /// <summary>
    /// Only Complete means success: Precomplete still counts as processing in the manifest handle,
    /// and the negative values are failures.
    /// </summary>
    public ManifestLoadStatus GetManifestLoadStatus() => assetBundleLogics.GetManifestLoadStatus();

    /// <summary>Without a version the manifest is fetched anew every time.</summary>
    public AssetBundleManifestHandle UpdateManifest(string baseUrl, string manifestPath, Action? onUpdateComplete) =>
        UpdateManifest(baseUrl, manifestPath, null, onUpdateComplete);

    public AssetBundleManifestHandle UpdateManifest(string baseUrl, string manifestPath, string? versionHash, Action? onUpdateComplete) =>
        assetBundleLogics.UpdateManifest(baseUrl, manifestPath, versionHash, onUpdateComplete);

    public virtual AssetBundleManifestHandle? GetManifestHandle() => assetBundleLogics.GetManifestHandle();

    /// <summary>
    /// The handle that comes back may still be loading. Its IsDone turns true on failure too, so
    /// check IsCompleted before relying on the bundle.
    /// </summary>
    public virtual AssetHandle PreloadAsync(string assetBundleName, Action<AssetHandle>? onLoadCompleted) =>
        assetBundleLogics.PreloadAsync(assetBundleName, onLoadCompleted);

    public virtual AssetHandle LoadAsync(string assetBundleName, Action<AssetHandle>? onLoadCompleted) =>
        assetBundleLogics.LoadAsync(assetBundleName, onLoadCompleted);

    public virtual AssetHandle LoadAsync(string assetBundleName, string assetName, Action<AssetHandle>? onLoadCompleted) =>
        assetBundleLogics.LoadAsync(assetBundleName, assetName, onLoadCompleted);

    public void CancelAll() => assetBundleLogics.CancelAll();

    public void ReleaseAll() => assetBundleLogics.ReleaseAll();

    public bool IsLoadRequestProcessing() => assetBundleLogics.IsLoadRequestProcessing();

    public void Release(string assetBundleName) => assetBundleLogics.Release(assetBundleName);

    public virtual void Shutdown() => assetBundleLogics.Shutdown();

    /// <summary>Forgets every size list and every downloaded bundle on the device.</summary>
    public static void ClearCache()
    {
        // Null asks for the root above the folders of the single manifests, so one recursive
        // delete takes all the lists.
        string sizeLists = AssetBundleDef.GetAssetBundleSizeListDirectoryPath(null);
        // Directory.Delete throws when the folder is missing, as it is before a list was ever
        // stored.
        if (Directory.Exists(sizeLists))
            Directory.Delete(sizeLists, recursive: true);
        BundleCache.Current.ClearAll();
    }
}
