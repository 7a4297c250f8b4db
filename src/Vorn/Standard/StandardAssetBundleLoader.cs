/*
 * Runs the downloads behind one bundle request as a coroutine. LoadAssetBundle walks
 * dependencyLoadRequests, which must be filled before the call, waits for each to end, then loads
 * the bundle itself by the same steps. The outcome travels through the Status of the handles, not
 * through a return value, so callers read it there afterwards.
 */
using System.Collections;

namespace Vorn.Standard;

/// <summary>Loads the dependencies of a bundle one after another, then the bundle itself.</summary>
public class StandardAssetBundleLoader(IAssetBundleDownloader assetBundleDownloader) : IAssetBundleLoader
{
    public IEnumerator LoadAssetBundle(AssetBundleLoadRequest loadRequest)
    {
        foreach (var dependency in loadRequest.dependencyLoadRequests)
            yield return LoadAssetBundleInternal(dependency);
        yield return LoadAssetBundleInternal(loadRequest);
        ApplyDependenciesAssetBundleStatus(loadRequest);
    }

    public void CancelAll() => assetBundleDownloader.CancelAll();

    IEnumerator LoadAssetBundleInternal(AssetBundleLoadRequest loadRequest)
    {
        var handle = loadRequest.AssetBundleHandle;
        if (handle.Status == AssetBundleLoadStatus.Wait)
        {
            // Each turn sets the status back to loading, so a NetworkError seen below comes from
            // this attempt. Any other outcome ends the loop without asking Retry.
            do
            {
                handle.Status = AssetBundleLoadStatus.AssetBundleLoading;
                yield return assetBundleDownloader.DownloadAssetBundle(handle);
            } while (handle.Status == AssetBundleLoadStatus.NetworkError && loadRequest.RetryCondition.Retry());
            if (handle.Status != AssetBundleLoadStatus.NetworkError)
                loadRequest.RetryCondition.Reset();
        }
        else
        {
            // Another request downloads the same bundle.
            while (handle.Status == AssetBundleLoadStatus.AssetBundleLoading)
                yield return null;
        }
    }

    /// <summary>A bundle fails when one of its dependencies has failed.</summary>
    static void ApplyDependenciesAssetBundleStatus(AssetBundleLoadRequest loadRequest)
    {
        var handle = loadRequest.AssetBundleHandle;
        // NetworkError is looked for first: with one dependency in Error and another in
        // NetworkError the bundle ends as NetworkError, even if its own download went well.
        foreach (var failure in (ReadOnlySpan<AssetBundleLoadStatus>)[AssetBundleLoadStatus.NetworkError, AssetBundleLoadStatus.Error])
            if (handle.Dependencies.Any(dependency => dependency.Status == failure))
            {
                handle.Status = failure;
                return;
            }
    }
}
