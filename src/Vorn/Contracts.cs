using System.Collections;
using Engine;
using Vorn.Standard;

namespace Vorn;

/// <summary>The working core of one library instance.</summary>
public interface IAssetBundleLogics<XManifestHandle, XAssetHandle>
{
    IEnumerator InitializeAsync(Component owner);
    ManifestLoadStatus GetManifestLoadStatus();
    XManifestHandle UpdateManifest(string baseUrl, string manifestPath, string? version, Action? onUpdateComplete);
    XManifestHandle? GetManifestHandle();
    XAssetHandle PreloadAsync(string assetBundleName, Action<XAssetHandle>? onLoadComplete);
    XAssetHandle LoadAsync(string assetBundleName, Action<XAssetHandle>? onLoadComplete);
    XAssetHandle LoadAsync(string assetBundleName, string assetName, Action<XAssetHandle>? onLoadComplete);
    void CancelAll();
    void ReleaseAll();

    bool IsLoadRequestProcessing();
    void Release(string assetBundleName);
    void Shutdown();
}

/// <summary>Fetches a manifest and the size list beside it; both tasks leave their outcome in the handle.</summary>
public interface IManifestDownloader<XAssetManifestHandle>
{
    IEnumerator DownloadAssetBundleManifest(string manifestUrl, Hash128 versionHash, XAssetManifestHandle manifestHandle);
    IEnumerator LoadAssetBundleSizeList(string manifestUrl, Hash128 versionHash, XAssetManifestHandle manifestHandle);
}

/// <summary>Finds the bundles that a requested one needs and ties them together.</summary>
public interface IDependencyResolver
{
    void Setup(Action<AssetBundleHandle> onUnloadComplete, Dictionary<string, AssetBundleHandle> assetBundleDict);
    void ResolveDependencies(AssetBundleManifestHandle manifestHandle, AssetBundleLoadRequest loadRequest);
}

/// <summary>Loads a bundle after those that it needs.</summary>
public interface IAssetBundleLoader
{
    IEnumerator LoadAssetBundle(AssetBundleLoadRequest loadRequest);
    void CancelAll();
}

/// <summary>Fetches the file of one bundle.</summary>
public interface IAssetBundleDownloader
{
    IEnumerator DownloadAssetBundle(AssetBundleHandle assetBundleHandle);
    void CancelAll();
}

/// <summary>Takes the objects out of a loaded bundle.</summary>
public interface IAssetLoader
{
    IEnumerator LoadAsset(AssetLoadRequest loadRequest);
}

/// <summary>What callers of a library instance hold.</summary>
public interface IAssetBundleManager
{
    AssetBundleManifestHandle? GetManifestHandle();
    AssetHandle PreloadAsync(string assetBundleName, Action<AssetHandle>? onLoadComplete);
    AssetHandle LoadAsync(string assetBundleName, Action<AssetHandle>? onLoadComplete);
    AssetHandle LoadAsync(string assetBundleName, string assetName, Action<AssetHandle>? onLoadComplete);
    void Shutdown();
}
