/*
 * Runs each bundle download as a task that leaves its outcome in the handle's Status, with the
 * bundle beside it on success. A request stays listed from before it is sent until its task ends,
 * so that CancelAll can reach it. Nothing is retried here; NetworkError tells the caller that
 * another try may help.
 */
using System.Collections;
using Engine;

namespace Vorn.Standard;

/// <summary>Fetches bundle files through the disk cache, which keeps one version of each.</summary>
public class StandardAssetBundleDownloader : IAssetBundleDownloader
{
    readonly List<BundleRequest> requests = [];

    public IEnumerator DownloadAssetBundle(AssetBundleHandle assetBundleHandle)
    {
        using var request = new BundleRequest(assetBundleHandle.URL)
        {
            CacheKey = (assetBundleHandle.AssetBundleName, assetBundleHandle.VersionHash),
            ContentHash = assetBundleHandle.VersionHash,
            Timeout = TimeSpan.FromSeconds(AssetBundleDef.DOWNLOAD_TIMEOUT),
        };
        requests.Add(request);
        try
        {
            request.Send();
            yield return request;
            // Released meanwhile: the file stays in the cache, nothing stays loaded.
            if (assetBundleHandle.IsUnloaded)
                yield break;
            if (request.Bundle is { } bundle)
            {
                assetBundleHandle.AssetBundle = bundle;
                assetBundleHandle.Status = AssetBundleLoadStatus.Complete;
                // Older versions go only once the new one has loaded, so a failed download doesn't
                // clear them.
                ClearOtherCachedVersions(assetBundleHandle);
            }
            else
                assetBundleHandle.Status =
                    request.HasTransportFailed || AssetBundleDef.IsNetwokErrorCode(request.StatusCode)
                        ? AssetBundleLoadStatus.NetworkError
                        : AssetBundleLoadStatus.Error;
        }
        finally
        {
            // Runs before the using disposes the request, so the list keeps no disposed one.
            requests.Remove(request);
        }
    }

    public void CancelAll()
    {
        // Loops over a copy, since a task that ends meanwhile removes its request from the list.
        foreach (var request in requests.ToArray())
            request.Abort();
    }

    static void ClearOtherCachedVersions(AssetBundleHandle assetBundleHandle) =>
        BundleCache.Current.ClearOtherVersions(assetBundleHandle.AssetBundleName, assetBundleHandle.VersionHash);
}
