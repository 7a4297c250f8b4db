using System.Collections;
using Vorn;

namespace Orvane.Manager;

/// <summary>Preloads: bundles are fetched into the cache and nothing stays loaded. A failure asks the player.</summary>
partial class AssetBundleManager
{
    /// <summary>The time limit of the cache search in one frame, in seconds.</summary>
    const double SEARCH_SECONDS = 0.05;

    int cancelCount;
    bool isCancelling;

    /// <summary>Ends every load; what was not complete fails.</summary>
    public void CancelAll()
    {
        cancelCount++;
        isCancelling = true;
        try
        {
            impl?.CancelAll();
        }
        finally
        {
            isCancelling = false;
        }
    }

    public AsyncHandler<bool> PreloadAsync(string assetBundleName)
    {
        if (tutorialAssetLoader != null)
            return new AsyncHandler<bool>(true);
        var handler = new AsyncHandler<bool>(out var onComplete);
        PreloadAsyncInternal(assetBundleName, CancellationToken.None, onComplete, false);
        return handler;
    }

    /// <summary>Preloads all in parallel and reports progress; the first failure ends it with false.</summary>
    /// <param name="useTutorialBackground">Downloads during the tutorial, and never asks the player.</param>
    public AsyncHandler<bool> MultiPreloadAsync(string[] assetBundleNames, bool useTutorialBackground, Action<float>? onProgress)
    {
        if (assetBundleNames.Length == 0 || tutorialAssetLoader != null && !useTutorialBackground)
            return new AsyncHandler<bool>(true);
        var handler = new AsyncHandler<bool>(out var onComplete);
        var cancellation = new CancellationTokenSource();
        int done = 0;
        foreach (string name in assetBundleNames)
            PreloadAsyncInternal(name, cancellation.Token, End, useTutorialBackground);
        return handler;

        void End(bool isLoaded)
        {
            if (cancellation.IsCancellationRequested)
                return;
            if (!isLoaded)
            {
                cancellation.Cancel();
                onComplete(false);
                return;
            }
            done++;
            onProgress?.Invoke(done / (float)assetBundleNames.Length);
            if (done == assetBundleNames.Length)
                onComplete(true);
        }
    }

    /// <summary>The names, and first missing dependencies, that the cache lacks.</summary>
    public AsyncHandler<string[]?> FindCacheMissingAssetBundleNames(string[] assetBundleNames) =>
        new(onComplete => RunTied(FindCacheMissingAssetBundleNamesInternal(assetBundleNames, onComplete)));

    /// <summary>
    /// Fetches what is missing before a screen shows it. Without it the game returns to the title, and the caller never gets control
    /// back: it would go on with a screen that lacks its content. Run it in a task that ends with the screen.
    /// </summary>
    public IEnumerator DownloadPreloadAssetBundles(string[] assetBundleNames)
    {
        int cancelsBefore = cancelCount;
        var search = FindCacheMissingAssetBundleNames(assetBundleNames);
        yield return search;
        if (search.Result is not { Length: > 0 } missing)
            yield break;
        var preload = MultiPreloadAsync(missing, false, null);
        yield return preload;
        // A cancel comes from a fatal error, which already returns to the title.
        if (preload.Result)
            yield break;
        if (cancelCount == cancelsBefore)
            ContentHooks.ReturnToTitle();
        while (true)
            yield return null;
    }

    void PreloadAsyncInternal(string assetBundleName, CancellationToken token, Action<bool> onComplete, bool ignoreRetrying)
    {
        impl!.PreloadAsync(assetBundleName, handle =>
        {
            bool isLoaded = handle.IsCompleted;
            handle.Release();
            if (isLoaded || token.IsCancellationRequested || ignoreRetrying || isCancelling)
            {
                onComplete(isLoaded);
                return;
            }
            ContentHooks
                .AskRetry()
                .OnCompleted(retry =>
                {
                    if (retry)
                        PreloadAsyncInternal(assetBundleName, token, onComplete, false);
                    else
                        onComplete(false);
                });
        });
    }

    IEnumerator FindCacheMissingAssetBundleNamesInternal(string[] assetBundleNames, Action<string[]?> onComplete)
    {
        if (AssetBundleDef.IsLoadTypeSimulation)
        {
            onComplete(null);
            yield break;
        }
        var manifest = Manifest;
        var isCached = new Dictionary<string, bool>(StringComparer.OrdinalIgnoreCase);
        var missing = new List<string>();
        double since = Time.Real;
        foreach (string name in assetBundleNames)
        {
            // A missing bundle fetches its dependencies itself.
            if (Check(name))
                _ = manifest?.Manifest?.DependenciesOf(name).All(Check);
            if (Time.Real - since <= SEARCH_SECONDS)
                continue;
            since = Time.Real;
            yield return null;
        }
        onComplete([.. missing]);

        bool Check(string name)
        {
            if (isCached.TryGetValue(name, out bool known))
                return known;
            bool found = isCached[name] = manifest != null && manifest.IsValid(name);
            if (!found)
                missing.Add(name);
            return found;
        }
    }
}
