/*
 * Turns calls for assets into pairs of requests: one queued for the bundle, one reserved here
 * until that bundle has ended. The Process loop, and each load that ends, moves requests from
 * reserveLoadRequests to loadProcessedRequest and serves them. Serving either ends a request at
 * once or starts LoadProcess, which hands it to AssetLoader. Serving pauses while there is no
 * completed manifest or while IsUpdating holds.
 */
using System.Collections;

namespace Vorn.Standard;

/// <summary>Asset requests: each waits for its bundle, then for its objects, and ends with its callback.</summary>
partial class StandardAssetBundleLogics
{
    readonly List<AssetLoadRequest> reserveLoadRequests = [],
        loadProcessedRequest = [];

    /// <summary>
    /// Fetches the bundle alone: with the flag false, Serve ends the request without reading
    /// assets.
    /// </summary>
    public virtual AssetHandle PreloadAsync(string assetBundleName, Action<AssetHandle>? onLoadComplete) =>
        LoadAsync(assetBundleName, onLoadComplete, false, null);

    public virtual AssetHandle LoadAsync(string assetBundleName, Action<AssetHandle>? onLoadComplete) =>
        LoadAsync(assetBundleName, onLoadComplete, true, null);

    public virtual AssetHandle LoadAsync(string assetBundleName, string assetName, Action<AssetHandle>? onLoadComplete) =>
        LoadAsync(assetBundleName, onLoadComplete, true, assetName);

    AssetHandle LoadAsync(string path, Action<AssetHandle>? onLoadComplete, bool isAssetLoadConcurrently, string? assetName)
    {
        path = AssetBundleDef.GetAssetBundlePath(path);
        var bundle = GetAssetBundleHandle(path) ?? (assetBundleDict[path] = CreateAssetBundleHandle());
        // The name has to equal the table key, because OnUnloadComplete removes the entry by it.
        bundle.AssetBundleName = path;
        bundle.Hold();
        // Queued even when the bundle is already loaded; the dispatcher drops such a request if
        // nothing is left to do.
        assetBundleLoadRequests.Enqueue(CreateAssetBundleLoadRequest(bundle));
        var handle = new AssetHandle(bundle) { Status = AssetLoadStatus.Wait };
        reserveLoadRequests.Add(
            new AssetLoadRequest
            {
                AssetBundleHandle = bundle,
                AssetHandle = handle,
                IsAssetLoadConcurrently = isAssetLoadConcurrently,
                SpecifyLoadAssetName = string.IsNullOrEmpty(assetName) ? null : assetName.ToLowerInvariant(),
                OnLoadComplete = onLoadComplete,
            }
        );
        return handle;
    }

    /// <summary>Whether a request that somebody still waits for is reserved or in flight.</summary>
    public bool IsLoadRequestProcessing() =>
        reserveLoadRequests.Exists(static request => !request.AssetHandle.IsUnloaded)
        || loadProcessedRequest.Exists(static request => !request.AssetHandle.IsUnloaded);

    /// <summary>Serves requests for the life of the instance.</summary>
    IEnumerator Process()
    {
        while (true)
        {
            EndReleasedRequests();
            ServeAssetRequests();
            yield return null;
        }
    }

    /// <summary>Those whose bundle has ended, many in one frame. One that ends makes room for the next in the same frame.</summary>
    void ServeAssetRequests()
    {
        while (assetBundleManifestHandle is { IsCompleted: true } && !IsUpdating && TryPickoutLoadableAssetLoadRequest() is { } request)
            Serve(request);
    }

    AssetLoadRequest? TryPickoutLoadableAssetLoadRequest()
    {
        if (loadProcessedRequest.Count >= AssetBundleDef.LOAD_PROCESS_MAX)
            return null;
        // The first request whose bundle has ended, not simply the oldest: if place 0 still
        // downloads and place 1 is done, 1 is taken and 0 keeps its turn.
        int place = reserveLoadRequests.FindIndex(static request => request.IsAssetBundleCompleted);
        if (place < 0)
            return null;
        var request = reserveLoadRequests[place];
        reserveLoadRequests.RemoveAt(place);
        loadProcessedRequest.Add(request);
        return request;
    }

    void Serve(AssetLoadRequest request)
    {
        if (request.AssetBundleHandle.IsCompleted && request.IsAssetLoadConcurrently)
        {
            request.Task = StartTask(LoadProcess(request));
            return;
        }
        // Reached by preloads and by requests whose bundle failed; the state of the bundle alone
        // decides between Complete and Error.
        loadProcessedRequest.Remove(request);
        request.AssetHandle.Status = request.AssetBundleHandle.IsCompleted ? AssetLoadStatus.Complete : AssetLoadStatus.Error;
        request.End();
    }

    IEnumerator LoadProcess(AssetLoadRequest request)
    {
        yield return AssetLoader.LoadAsset(request);
        request.End();
        loadProcessedRequest.Remove(request);
        ServeAssetRequests();
    }

    /// <summary>A handle that was released early is never loaded into; its request ends here.</summary>
    void EndReleasedRequests()
    {
        for (int i = 0; i < reserveLoadRequests.Count; i++)
            if (reserveLoadRequests[i] is { AssetHandle.IsUnloaded: true } request)
            {
                // Removed before End, whose callback may add requests to this same list. The index
                // steps back because the next entry has moved into this place.
                reserveLoadRequests.RemoveAt(i--);
                request.End();
            }
    }
}
