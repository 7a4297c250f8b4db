using Engine;

namespace Vorn.Standard;

/// <summary>One bundle of an instance's table; loaded as long as somebody holds it or a held bundle depends on it.</summary>
public class AssetBundleHandle
{
    bool isUnloading;

    public event Action<AssetBundleHandle>? OnUnloadComplete;

    public string AssetBundleName { get; set; } = "";

    /// <summary>The content hash that the manifest gives; all zero when unknown.</summary>
    public Hash128 VersionHash { get; private set; }

    public string URL { get; private set; } = "";
    public AssetBundleLoadStatus Status { get; set; }
    public Bundle? AssetBundle { get; set; }

    /// <summary>The bundles that this one needs, each once.</summary>
    public List<AssetBundleHandle> Dependencies { get; } = [];

    /// <summary>The handle itself once per hold, and each bundle that depends on it.</summary>
    public List<AssetBundleHandle> References { get; } = [];

    public bool IsCompleted => Status == AssetBundleLoadStatus.Complete;
    public bool IsUnloaded => Status == AssetBundleLoadStatus.Unloaded;

    /// <summary>Takes hash and location from the manifest; false when it doesn't list the bundle.</summary>
    public bool StartLoading(AssetBundleManifestHandle manifestHandle)
    {
        VersionHash = GetVersionHash(manifestHandle, AssetBundleName);
        URL = AssetBundleDef.JoinUrl(manifestHandle.BaseUrl, AssetBundleName);
        return !VersionHash.IsZero;
    }

    public static Hash128 GetVersionHash(AssetBundleManifestHandle? manifestHandle, string assetBundlePath)
    {
        if (manifestHandle?.Manifest is { } manifest)
            return manifest.HashOf(assetBundlePath);
        VornLog.LogError("[AssetBundleDef] Manifest がロードされる前に VersionHash を取得しようとしています。");
        return default;
    }

    public void Hold() => References.Add(this);

    public void Release() => UnreferenceBy(this);

    public void ReferenceBy(AssetBundleHandle handle)
    {
        if (!References.Contains(handle))
            References.Add(handle);
    }

    public void UnreferenceBy(AssetBundleHandle handle)
    {
        References.Remove(handle);
        UnloadIfNotReference(false);
    }

    public void AddDependency(AssetBundleHandle handle)
    {
        if (!Dependencies.Contains(handle))
            Dependencies.Add(handle);
    }

    public void RemoveDependency(AssetBundleHandle handle) => Dependencies.Remove(handle);

    /// <summary>Whether somebody holds this bundle or one that needs it; a bundle met twice counts as not held, so that circles end.</summary>
    public bool IsHoldSelfRecursive(List<AssetBundleHandle> ignoreList)
    {
        if (ignoreList.Contains(this))
            return false;
        ignoreList.Add(this);
        return References.Contains(this) || References.Any(handle => handle.IsHoldSelfRecursive(ignoreList));
    }

    public void UnloadIfNotReference(bool unloadAllLoadedObjects)
    {
        if (!IsHoldSelfRecursive([]))
            Unload(unloadAllLoadedObjects);
    }

    public void Unload(bool unloadObjects)
    {
        if (isUnloading || IsUnloaded)
            return;
        isUnloading = true;
        foreach (var dependency in Dependencies.ToArray())
            dependency.UnreferenceBy(this);
        Dependencies.Clear();
        foreach (var dependent in References.ToArray())
            dependent.RemoveDependency(this);
        References.Clear();
        AssetBundle?.Unload(unloadObjects);
        AssetBundle = null;
        OnUnloadComplete?.Invoke(this);
        isUnloading = false;
    }
}
