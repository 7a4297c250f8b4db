/*
 * Replaces the manifest in use without pulling it from under running loads. UpdateManifest creates
 * a handle and starts UpdateManifestProcess, which waits for open requests, downloads manifest and
 * size list into the handle, and swaps it in on success. Finished or cancelled, an update ends in
 * EndUpdate, so the callback has to read the load status to learn the outcome.
 */
using System.Collections;
using Engine;
using Vorn.Utility;

namespace Vorn.Standard;

/// <summary>The manifest in use, and its change for another one.</summary>
partial class StandardAssetBundleLogics
{
    AssetBundleManifestHandle? assetBundleManifestHandle,
        updatingAssetBundleManifestHandle;

    TaskHandle? updateTask;
    Action? onUpdateComplete;

    bool IsUpdating => updatingAssetBundleManifestHandle is { IsProcessing: true };

    public virtual ManifestLoadStatus GetManifestLoadStatus() => updatingAssetBundleManifestHandle?.LoadStatus ?? ManifestLoadStatus.None;

    public virtual AssetBundleManifestHandle? GetManifestHandle() => assetBundleManifestHandle;

    /// <summary>Starts an update. While one is pending, returns that one and ignores the arguments.</summary>
    public virtual AssetBundleManifestHandle UpdateManifest(string baseUrl, string manifestPath, string? version, Action? onUpdateComplete)
    {
        if (updatingAssetBundleManifestHandle is { LoadStatus: ManifestLoadStatus.None or ManifestLoadStatus.Loading } pending)
            return pending;
        var handle = updatingAssetBundleManifestHandle = new AssetBundleManifestHandle { RetryCondition = retryCondition };
        var versionHash = string.IsNullOrEmpty(version) ? default : FileUtil.ComputeHash128FromString(version);
        this.onUpdateComplete = onUpdateComplete;
        updateTask = StartTask(UpdateManifestProcess(baseUrl, manifestPath, versionHash, handle));
        return handle;
    }

    IEnumerator UpdateManifestProcess(string baseUrl, string manifestPath, Hash128 versionHash, AssetBundleManifestHandle handle)
    {
        string manifestUrl = AssetBundleDef.JoinUrl(baseUrl, manifestPath);
        // Open requests finish against the manifest they began with. The first update must not
        // wait: without a manifest no request is served, so the queues would never drain.
        while (
            assetBundleManifestHandle != null
            && (assetBundleLoadRequests.Count > 0 || loadProcessedAssetBundleRequest.Count > 0 || IsLoadRequestProcessing())
        )
            yield return null;
        handle.LoadStatus = ManifestLoadStatus.Loading;
        yield return ManifestDownloader.DownloadAssetBundleManifest(manifestUrl, versionHash, handle);
        // A successful manifest download leaves the status at Loading; a failed one has changed
        // it, and the size list is then skipped.
        if (handle.LoadStatus == ManifestLoadStatus.Loading)
            yield return ManifestDownloader.LoadAssetBundleSizeList(manifestUrl, versionHash, handle);
        if (handle.LoadStatus == ManifestLoadStatus.Precomplete)
        {
            handle.BaseUrl = baseUrl;
            // Old bundles are released before the new manifest takes over, and Complete is set
            // last, when base URL and field are in place. After a failure all this is skipped and
            // the former manifest stays in use.
            UnloadAllAssetBundleHandles();
            assetBundleManifestHandle = handle;
            handle.LoadStatus = ManifestLoadStatus.Complete;
        }
        EndUpdate();
    }

    /// <summary>Without this the next update would join one that nobody waits for any more.</summary>
    void CancelUpdate()
    {
        if (updatingAssetBundleManifestHandle is not { IsDone: false } handle)
            return;
        StopTask(updateTask);
        handle.LoadStatus = ManifestLoadStatus.Error;
        EndUpdate();
    }

    void EndUpdate()
    {
        var callback = onUpdateComplete;
        // Cleared before the call, so a callback that starts another update doesn't have its new
        // callback wiped.
        onUpdateComplete = null;
        callback?.Invoke();
    }
}
