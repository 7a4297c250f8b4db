using System.Collections;
using Engine;
using Vorn.Utility;

namespace Vorn.Standard;

/// <summary>The manifest in use, and its change for another one.</summary>
partial class StandardAssetBundleLogics
{
    AssetBundleManifestHandle? assetBundleManifestHandle, updatingAssetBundleManifestHandle;

    bool IsUpdating => updatingAssetBundleManifestHandle is { IsProcessing: true };

    public virtual ManifestLoadStatus GetManifestLoadStatus() => updatingAssetBundleManifestHandle?.LoadStatus ?? ManifestLoadStatus.None;

    public virtual AssetBundleManifestHandle? GetManifestHandle() => assetBundleManifestHandle;

    /// <summary>Starts an update, or answers the one that has not got far yet; the callback of such a second call is never used.</summary>
    public virtual AssetBundleManifestHandle UpdateManifest(string baseUrl, string manifestPath, string? version, Action? onUpdateComplete)
    {
        if (updatingAssetBundleManifestHandle is { LoadStatus: ManifestLoadStatus.None or ManifestLoadStatus.Loading } pending)
            return pending;
        var handle = updatingAssetBundleManifestHandle = new AssetBundleManifestHandle { RetryCondition = retryCondition };
        var versionHash = string.IsNullOrEmpty(version) ? default : FileUtil.ComputeHash128FromString(version);
        StartTask(UpdateManifestProcess(baseUrl, manifestPath, versionHash, handle, onUpdateComplete));
        return handle;
    }

    IEnumerator UpdateManifestProcess(string baseUrl, string manifestPath, Hash128 versionHash, AssetBundleManifestHandle handle, Action? onUpdateComplete)
    {
        string manifestUrl = AssetBundleDef.JoinUrl(baseUrl, manifestPath);
        while (assetBundleManifestHandle != null && (assetBundleLoadRequests.Count > 0 || loadProcessedAssetBundleRequest.Count > 0 || IsLoadRequestProcessing()))
            yield return null;
        handle.LoadStatus = ManifestLoadStatus.Loading;
        yield return ManifestDownloader.DownloadAssetBundleManifest(manifestUrl, versionHash, handle);
        if (handle.LoadStatus == ManifestLoadStatus.Loading)
            yield return ManifestDownloader.LoadAssetBundleSizeList(manifestUrl, versionHash, handle);
        if (handle.LoadStatus == ManifestLoadStatus.Precomplete)
        {
            handle.BaseUrl = baseUrl;
            UnloadAllAssetBundleHandles();
            assetBundleManifestHandle = handle;
            handle.LoadStatus = ManifestLoadStatus.Complete;
        }
        onUpdateComplete?.Invoke();
    }
}
