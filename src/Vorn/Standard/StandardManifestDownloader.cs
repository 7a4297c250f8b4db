/*
 * Fills a manifest handle in two steps that the caller runs in order: first the manifest, then the
 * size list. Each step goes through WithRetries, which repeats it after a NetworkError for as long
 * as the retry condition agrees. Results and failures are written to the handle: the first step
 * leaves the status at Loading when it succeeds, the second sets Precomplete. A size list with a
 * version is looked for on the device before it is downloaded, and stored there afterwards.
 */
using System.Collections;
using System.Text;
using Engine;
using Vorn.Utility;

namespace Vorn.Standard;

/// <summary>Fetches manifests and size lists, and keeps the size list of a version on the device.</summary>
public class StandardManifestDownloader : IManifestDownloader<AssetBundleManifestHandle>
{
    /// <summary>
    /// Has to be the name under which ManifestWriter adds the manifest to its file.
    /// </summary>
    const string MANIFEST_ASSET = "AssetBundleManifest";

    public IEnumerator DownloadAssetBundleManifest(string manifestUrl, Hash128 versionHash, AssetBundleManifestHandle manifestHandle) =>
        WithRetries(manifestHandle, () => DownloadManifest(manifestUrl, versionHash, manifestHandle));

    public IEnumerator LoadAssetBundleSizeList(string manifestUrl, Hash128 versionHash, AssetBundleManifestHandle manifestHandle) =>
        WithRetries(manifestHandle, () => LoadSizeList(manifestUrl, versionHash, manifestHandle));

    /// <summary>The size list lies beside the manifest.</summary>
    public static string GetAssetBundleSizeListUrl(string manifestUrl) =>
        manifestUrl[..manifestUrl.LastIndexOf('/')] + "/" + AssetBundleDef.ASSETBUNDLE_SIZE_LIST;

    /// <summary>
    /// The version is part of the file name, so a list stored for another version isn't found.
    /// </summary>
    public static string GetLocalAssetBundleSizeListPath(string manifestUrl, Hash128 versionHash) =>
        Path.Join(AssetBundleDef.GetAssetBundleSizeListDirectoryPath(manifestUrl), $"{AssetBundleDef.ASSETBUNDLE_SIZE_LIST}_{versionHash}");

    /// <summary>
    /// A zero hash stands for no version: the manifest then gets no cache key, and the size list is
    /// neither read from the device nor written to it.
    /// </summary>
    public static bool IsVersionedHash(Hash128 versionHash) => !versionHash.IsZero;

    /// <summary>
    /// Takes a function because an enumerator that has run can't run again; each attempt needs a
    /// new one. If Retry agrees twice, there are up to three attempts.
    /// </summary>
    static IEnumerator WithRetries(AssetBundleManifestHandle handle, Func<IEnumerator> attempt)
    {
        yield return attempt();
        while (handle.LoadStatus == ManifestLoadStatus.NetworkError && handle.RetryCondition.Retry())
        {
            // Needed because a successful manifest download doesn't touch the status: the old
            // NetworkError would remain and look like another failure.
            handle.LoadStatus = ManifestLoadStatus.Loading;
            yield return attempt();
        }
        // Runs after success and failure alike, so the size list doesn't start with retries the
        // manifest has used up.
        handle.RetryCondition.Reset();
    }

    static IEnumerator DownloadManifest(string url, Hash128 version, AssetBundleManifestHandle handle)
    {
        using var request = new BundleRequest(url)
        {
            CacheKey = IsVersionedHash(version) ? (url, version) : null,
            Timeout = TimeSpan.FromSeconds(AssetBundleDef.DOWNLOAD_TIMEOUT),
        }.Send();
        yield return request;
        if (request.Bundle is { } bundle)
        {
            var load = bundle.LoadAsync(MANIFEST_ASSET);
            yield return load;
            // Null when the load gave no objects or none of them is a manifest; the failure path
            // below takes over then.
            handle.Manifest = load.Objects?.OfType<BundleManifest>().FirstOrDefault();
            bundle.Unload();
            if (handle.Manifest != null)
                yield break;
            VornLog.LogError($"{url} holds no manifest.");
        }
        handle.LoadStatus = Failure(request.HasTransportFailed, request.StatusCode);
    }

    IEnumerator LoadSizeList(string manifestUrl, Hash128 version, AssetBundleManifestHandle handle)
    {
        string file = GetLocalAssetBundleSizeListPath(manifestUrl, version);
        if (IsVersionedHash(version))
        {
            // The file is read and parsed on a worker while this coroutine yields, so the frame
            // isn't held up by the disk.
            var reading = Workers.Run(() => ReadCached(file));
            while (!reading.IsCompleted)
                yield return null;
            handle.AssetBundleSize = reading.Result;
        }
        // A list from the device finishes the step without any request to the server.
        if (handle.AssetBundleSize != null)
            handle.LoadStatus = ManifestLoadStatus.Precomplete;
        else
            yield return DownloadSizeList(manifestUrl, version, file, handle);
    }

    static IEnumerator DownloadSizeList(string manifestUrl, Hash128 version, string file, AssetBundleManifestHandle handle)
    {
        // The list is asked for beside the manifest: for "a/b/manifest" that is in "a/b/". The
        // manifest URL therefore has to contain a slash.
        using var request = new HttpRequest(new Uri(GetAssetBundleSizeListUrl(manifestUrl)), HttpMethod.Get)
        {
            Timeout = TimeSpan.FromSeconds(AssetBundleDef.DOWNLOAD_TIMEOUT),
        };
        request.Send();
        while (request.State == HttpRequestState.Processing)
            yield return null;
        // Only status 200 counts as success. Without a response the transport is taken as failed,
        // which gives NetworkError and so a chance to retry.
        if (request.Response is not { StatusCode: 200 } response)
        {
            handle.LoadStatus = Failure(request.Response == null, request.Response?.StatusCode ?? 0);
            yield break;
        }
        handle.AssetBundleSize = AssetBundleSizeList.GetAssetBundleSizeListFromJson(Encoding.UTF8.GetString(response.Data));
        if (handle.AssetBundleSize == null)
        {
            // Without sizes every download would count as 0 bytes and as not needed.
            handle.LoadStatus = ManifestLoadStatus.NetworkError;
            yield break;
        }
        if (IsVersionedHash(version))
        {
            var writing = Workers.Run(() => WriteCached(file, response.Data));
            while (!writing.IsCompleted)
                yield return null;
            if (!writing.Result)
            {
                // Error, unlike NetworkError, isn't repeated by WithRetries: a list that can't be
                // stored ends the update.
                handle.LoadStatus = ManifestLoadStatus.Error;
                yield break;
            }
        }
        handle.LoadStatus = ManifestLoadStatus.Precomplete;
    }

    /// <summary>
    /// Decides whether another attempt is worthwhile, as NetworkError is the one status that
    /// WithRetries repeats.
    /// </summary>
    static ManifestLoadStatus Failure(bool hasTransportFailed, int statusCode) =>
        hasTransportFailed || AssetBundleDef.IsNetwokErrorCode(statusCode) ? ManifestLoadStatus.NetworkError : ManifestLoadStatus.Error;

    static AssetBundleSizeList? ReadCached(string file)
    {
        try
        {
            return FileUtil.LoadTexts(file, out string text) ? AssetBundleSizeList.GetAssetBundleSizeListFromJson(text) : null;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A file that can't be read is treated like a missing one, so the list is downloaded
            // again.
            return null;
        }
    }

    /// <summary>Stores the text under a working name, reads it back, and only then lets it replace what was there.</summary>
    static bool WriteCached(string file, byte[] bytes)
    {
        string work = file + ".tmp";
        try
        {
            FileUtil.SaveBytes(work, bytes);
            // The text is parsed as well as read back, so a damaged copy doesn't replace a usable
            // list.
            if (!FileUtil.LoadTexts(work, out string text) || AssetBundleSizeList.GetAssetBundleSizeListFromJson(text) == null)
                return false;
            SafeFile.Rename(work, file);
            // Clears the directory of all other files, lists of earlier versions included, so one
            // version is kept per directory.
            foreach (string other in Directory.GetFiles(Path.GetDirectoryName(file)!))
                if (Path.GetFileName(other) != Path.GetFileName(file))
                    File.Delete(other);
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            VornLog.LogError($"The size list can't be kept as \"{file}\": {e.Message}");
            return false;
        }
    }
}
