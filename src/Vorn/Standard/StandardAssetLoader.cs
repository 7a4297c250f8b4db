/*
 * Reads the objects of a loaded bundle into an asset handle. LoadAsset turns away what can't be
 * loaded, then passes on to one of two coroutines: the whole bundle in one load, or one load per
 * matching path. Both register their objects through RegisterObject and finish in Complete.
 * Failures show as the Error status of the handle; the caller ends the request.
 */
using System.Collections;
using Engine;

namespace Vorn.Standard;

/// <summary>Loads all assets of a bundle, or those whose names end with the wanted one.</summary>
public class StandardAssetLoader : IAssetLoader
{
    public IEnumerator LoadAsset(AssetLoadRequest loadRequest)
    {
        var handle = loadRequest.AssetHandle;
        // Nothing to read again: the status stays as it is.
        if (handle.IsCompleted || handle.IsAllLoaded)
            yield break;
        handle.Status = AssetLoadStatus.AssetLoading;
        if (loadRequest.AssetBundleHandle.AssetBundle is not { } bundle)
        {
            handle.Status = AssetLoadStatus.Error;
            yield break;
        }
        if (bundle.HoldsScenes)
        {
            VornLog.LogError($"{bundle} holds scenes, which can't be loaded as assets.");
            handle.Status = AssetLoadStatus.Error;
            yield break;
        }
        yield return loadRequest.IsSpecfyAssetLoad
            ? LoadAssetFromAssetBundle(loadRequest, bundle)
            : LoadAllAssetsFromAssetBundle(loadRequest, bundle);
    }

    static IEnumerator LoadAllAssetsFromAssetBundle(AssetLoadRequest loadRequest, Bundle bundle)
    {
        var load = bundle.LoadAsync();
        yield return load;
        if (RegisterObject(loadRequest.AssetHandle, load.Objects))
            Complete(loadRequest.AssetHandle, true);
    }

    static IEnumerator LoadAssetFromAssetBundle(AssetLoadRequest loadRequest, Bundle bundle)
    {
        var handle = loadRequest.AssetHandle;
        string wanted = loadRequest.SpecifyLoadAssetName!;
        if (!handle.Contains(wanted))
            foreach (string path in bundle.AssetPaths)
            {
                // Matches by ending, without regard to case, so more than one path can fit:
                // "icon.png" takes both "ui/Icon.png" and "ui/bigicon.png".
                if (!path.EndsWith(wanted, StringComparison.OrdinalIgnoreCase))
                    continue;
                var load = bundle.LoadAsync(path);
                yield return load;
                if (!RegisterObject(handle, load.Objects))
                    yield break;
            }
        // Once the handle has as many objects as the bundle has paths, it counts as fully loaded,
        // and LoadAsset returns early for it from then on.
        Complete(handle, handle.GetAssetObjectCount() >= bundle.AssetPaths.Count);
    }

    /// <summary>False when the objects could not be read, or when nobody wants them any more.</summary>
    static bool RegisterObject(AssetHandle assetHandle, object[]? objects)
    {
        // The handle may have been released while the load ran. Its status is left alone then, and
        // the caller stops without completing it.
        if (assetHandle.IsUnloaded)
            return false;
        if (objects == null)
        {
            assetHandle.Status = AssetLoadStatus.Error;
            return false;
        }
        foreach (object obj in objects)
            assetHandle.RegisterAssetObject(obj);
        return true;
    }

    static void Complete(AssetHandle assetHandle, bool isAllLoaded)
    {
        assetHandle.IsAllLoaded = isAllLoaded;
        assetHandle.Status = AssetLoadStatus.Complete;
    }
}
