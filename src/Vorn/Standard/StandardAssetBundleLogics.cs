/*
 * Keeps a table of bundle handles, queues requests for them and runs a few at a time under an
 * owner component. InitializeAsync has to run first: it sets the owner, hands the table to
 * DependencyResolver and starts two loops. AssetBundleProcess takes requests from the queue;
 * LoadAssetBundleProcess resolves the dependencies of one, lets AssetBundleLoader fetch it and
 * then wakes the asset side through ServeAssetRequests. Handles leave the table in
 * OnUnloadComplete. CancelAll restarts the loops, while Shutdown stops them and lets go of the
 * owner.
 */
using System.Collections;
using Engine;

namespace Vorn.Standard;

/// <summary>The core of a library instance: its table of bundles, the queue of bundle requests and what ends them.</summary>
public partial class StandardAssetBundleLogics : IAssetBundleLogics<AssetBundleManifestHandle, AssetHandle>
{
    public required IManifestDownloader<AssetBundleManifestHandle> ManifestDownloader { get; init; }
    public required IDependencyResolver DependencyResolver { get; init; }
    public required IAssetBundleLoader AssetBundleLoader { get; init; }
    public required IAssetLoader AssetLoader { get; init; }

    public bool Initialized { get; private set; }

    /// <summary>
    /// Keyed by the result of GetAssetBundlePath. DependencyResolver works on this same dictionary
    /// and adds the dependencies it creates.
    /// </summary>
    readonly Dictionary<string, AssetBundleHandle> assetBundleDict = [];
    readonly Queue<AssetBundleLoadRequest> assetBundleLoadRequests = new();
    /// <summary>
    /// Requests taken from the queue whose process still runs; its count is what the download limit
    /// is checked against.
    /// </summary>
    readonly List<AssetBundleLoadRequest> loadProcessedAssetBundleRequest = [];
    Component? owner;
    TaskHandle? bundleLoop,
        assetLoop;
    AssetDownloadRetryCondition retryCondition = new(AssetBundleDef.DOWNLOAD_RETRY_COUNT_MAX);

    /// <summary>
    /// An iterator, so nothing happens, not even the null check, until it is stepped. The owner is
    /// set before the loops start because StartTask runs them on it.
    /// </summary>
    public virtual IEnumerator InitializeAsync(Component owner)
    {
        ArgumentNullException.ThrowIfNull(owner);
        this.owner = owner;
        retryCondition = new AssetDownloadRetryCondition(AssetBundleDef.DOWNLOAD_RETRY_COUNT_MAX);
        DependencyResolver.Setup(OnUnloadComplete, assetBundleDict);
        StartLoops();
        Initialized = true;
        yield break;
    }

    public virtual void CancelAll()
    {
        AssetBundleLoader.CancelAll();
        foreach (var request in loadProcessedAssetBundleRequest.ToArray())
        {
            StopTask(request.Task);
            // A dependency on its way would otherwise be waited for by every later request.
            foreach (var dependency in request.AssetBundleHandle.Dependencies)
                if (dependency.Status == AssetBundleLoadStatus.AssetBundleLoading)
                    dependency.Status = AssetBundleLoadStatus.Error;
            Fail(request.AssetBundleHandle);
        }
        loadProcessedAssetBundleRequest.Clear();
        foreach (var request in assetBundleLoadRequests)
            Fail(request.AssetBundleHandle);
        assetBundleLoadRequests.Clear();

        // Both lists are copied and emptied before any callback runs, so requests that a callback
        // makes land in clean lists and aren't cancelled with the old ones.
        AssetLoadRequest[] cancelled = [.. loadProcessedRequest, .. reserveLoadRequests];
        loadProcessedRequest.Clear();
        reserveLoadRequests.Clear();
        foreach (var request in cancelled)
        {
            StopTask(request.Task);
            request.AssetHandle.Fail();
        }
        StopLoops();
        StartLoops();
        // Comes after the loop above has failed all handles and after the new loops have started:
        // a callback sees the others cancelled too, and what it asks for is served.
        foreach (var request in cancelled)
            request.End();
        CancelUpdate();

        static void Fail(AssetBundleHandle handle)
        {
            if (!handle.IsCompleted && !handle.IsUnloaded)
                handle.Status = AssetBundleLoadStatus.Error;
        }
    }

    public virtual void ReleaseAll()
    {
        if (IsLoadRequestProcessing())
            throw new InvalidOperationException("AssetBundle をロード中に、全ハンドル解放命令がコールされました。");
        UnloadAllAssetBundleHandles();
    }

    /// <summary>
    /// Gives back one hold per call. A name that isn't in the table is ignored.
    /// </summary>
    public virtual void Release(string assetBundleName) =>
        GetAssetBundleHandle(AssetBundleDef.GetAssetBundlePath(assetBundleName))?.Release();

    public virtual void Shutdown()
    {
        if (IsLoadRequestProcessing())
            throw new InvalidOperationException("AssetBundle をロード中に、Manager の破棄命令がコールされました。");
        // The check above lets requests pass whose handles were already released; they get their
        // callbacks here, before the loop that would have ended them stops.
        EndReleasedRequests();
        // Has to come before the owner is cleared, since StopTask disposes a task only while the
        // owner is alive.
        StopLoops();
        UnloadAllAssetBundleHandles();
        owner = null;
        Initialized = false;
    }

    protected virtual TaskHandle StartTask(IEnumerator steps) =>
        owner.Alive()?.RunTied(steps) ?? throw new InvalidOperationException("オーナーが破棄されています。");

    protected virtual void StopTask(TaskHandle? task)
    {
        if (owner.IsAlive())
            task?.Dispose();
    }

    /// <summary>
    /// Expects a path that has already been through GetAssetBundlePath; null when the table doesn't
    /// hold it.
    /// </summary>
    protected virtual AssetBundleHandle? GetAssetBundleHandle(string path) => assetBundleDict.GetValueOrDefault(path);

    protected virtual void OnUnloadComplete(AssetBundleHandle assetBundleHandle)
    {
        assetBundleHandle.Status = AssetBundleLoadStatus.Unloaded;
        // With the entry gone, the next LoadAsync for this name builds a fresh handle in Wait.
        assetBundleDict.Remove(assetBundleHandle.AssetBundleName);
    }

    void StartLoops()
    {
        bundleLoop = StartTask(AssetBundleProcess());
        assetLoop = StartTask(Process());
    }

    void StopLoops()
    {
        StopTask(bundleLoop);
        StopTask(assetLoop);
        bundleLoop = assetLoop = null;
    }

    AssetBundleHandle CreateAssetBundleHandle()
    {
        var handle = new AssetBundleHandle { Status = AssetBundleLoadStatus.Wait };
        handle.OnUnloadComplete += OnUnloadComplete;
        return handle;
    }

    AssetBundleLoadRequest CreateAssetBundleLoadRequest(AssetBundleHandle handle) =>
        new() { AssetBundleHandle = handle, RetryCondition = retryCondition };

    /// <summary>Dispatches requests for the life of the instance.</summary>
    IEnumerator AssetBundleProcess()
    {
        while (true)
        {
            DispatchAssetBundleRequests();
            yield return null;
        }
    }

    /// <summary>
    /// The oldest first. Only a few download at a time; one that ends makes room for the next in the same frame. What the disk cache
    /// holds needs no room: a start reads hundreds of bundles from there, and each takes a frame, however quick the disk is.
    /// </summary>
    void DispatchAssetBundleRequests()
    {
        // The head is peeked at, not taken, until it may start. With the limit reached and a head
        // that still needs a download the loop stops, and a cached bundle further back waits
        // behind it.
        while (
            assetBundleManifestHandle is { IsCompleted: true } manifest
            && !IsUpdating
            && assetBundleLoadRequests.TryPeek(out var next)
            && (
                loadProcessedAssetBundleRequest.Count < AssetBundleDef.LOAD_ASSETBUNDLE_PROCESS_MAX
                || manifest.IsValidWithDependencies(next.AssetBundleHandle.AssetBundleName)
            )
        )
        {
            var request = assetBundleLoadRequests.Dequeue();
            if (request.AssetBundleHandle.IsUnloaded)
                continue;
            // A bundle that came in as a dependency is complete but has no dependencies of its own
            // tied to it. If the manifest names two and it holds none, 0 >= 2 is false, and it
            // goes through the full process below.
            if (request.AssetBundleHandle.IsCompleted && IsResolved(request.AssetBundleHandle))
            {
                request.OnLoadComplete?.Invoke(request.AssetBundleHandle);
                continue;
            }
            // Entered before the task starts, so that a process which ends at once finds its entry
            // to remove.
            loadProcessedAssetBundleRequest.Add(request);
            request.Task = StartTask(LoadAssetBundleProcess(request));
        }
    }

    /// <summary>A bundle that was loaded for another one still has to hold what it needs itself.</summary>
    bool IsResolved(AssetBundleHandle handle) =>
        handle.Dependencies.Count >= assetBundleManifestHandle!.Manifest!.DependenciesOf(handle.AssetBundleName).Count;

    IEnumerator LoadAssetBundleProcess(AssetBundleLoadRequest request)
    {
        var handle = request.AssetBundleHandle;
        // A handle that refuses to start ends as Error and frees its place; the loop goes on with
        // the queue in a later frame.
        if (handle.StartLoading(assetBundleManifestHandle!))
        {
            DependencyResolver.ResolveDependencies(assetBundleManifestHandle!, request);
            yield return AssetBundleLoader.LoadAssetBundle(request);
            request.OnLoadComplete?.Invoke(handle);
            // The place has to be free before the dispatcher counts again. Serving asset requests
            // right after lets those that waited for this bundle begin in the same frame.
            loadProcessedAssetBundleRequest.Remove(request);
            DispatchAssetBundleRequests();
            ServeAssetRequests();
            yield break;
        }
        handle.Status = AssetBundleLoadStatus.Error;
        loadProcessedAssetBundleRequest.Remove(request);
    }

    /// <summary>Drops every hold; what nobody needs any more unloads. Bundles that still wait for their load keep theirs.</summary>
    void UnloadAllAssetBundleHandles()
    {
        // Works on a copy of the keys, because a release can remove entries through
        // OnUnloadComplete. Each name is looked up again, as an earlier release may have unloaded
        // that bundle too.
        foreach (string name in assetBundleDict.Keys.ToArray())
            if (GetAssetBundleHandle(name) is { Status: not AssetBundleLoadStatus.Wait } handle)
                do handle.Release();
                while (handle.References.Contains(handle));
    }
}
