/*
 * Represents one caller's share in a bundle that other callers may hold too. The loading side
 * registers objects and sets Status; the caller waits for IsDone, reads objects by name or type,
 * and finally calls Release. That gives back a single hold and empties the handle, while the
 * bundle handle decides whether the bundle itself can go.
 */
using Engine;

namespace Vorn.Standard;

/// <summary>What a caller holds for one request: the bundle, once, and the objects loaded from it. Whoever receives it releases it.</summary>
public class AssetHandle(AssetBundleHandle handle) : Waitable
{
    readonly Dictionary<AssetKey, object> allObjectDict = new(AssetKeyComparer.Default);
    bool isUnloading;

    public event Action<AssetHandle>? OnUnloadComplete;

    public AssetLoadStatus Status { get; set; }
    public bool IsAllLoaded { get; set; }

    /// <summary>The object registered last.</summary>
    public object? MainAsset { get; private set; }

    public string AssetBundleName => handle.AssetBundleName;
    public IReadOnlyDictionary<AssetKey, object> AssetDict => allObjectDict;

    public bool IsCompleted => Status == AssetLoadStatus.Complete;
    public bool IsUnloaded => Status == AssetLoadStatus.Unloaded;
    public bool IsError => Status == AssetLoadStatus.Error;
    /// <summary>
    /// Unloaded is neither complete nor an error, so this turns false again after a release.
    /// </summary>
    public override bool IsDone => IsCompleted || IsError;

    public object? Get() => MainAsset;

    public T? Get<T>()
        where T : class => MainAsset as T;

    /// <summary>
    /// The key has no type and so matches any. If objects of different types share the name, which
    /// of them comes back is not defined.
    /// </summary>
    public object? Get(string name) => allObjectDict.GetValueOrDefault(AssetKey.Create(name));

    /// <summary>
    /// The comparer wants the exact runtime type, so a base class finds nothing here, whereas Get
    /// without a name casts MainAsset and accepts one.
    /// </summary>
    public T? Get<T>(string name)
        where T : class => allObjectDict.GetValueOrDefault(AssetKey.Create(name, typeof(T))) as T;

    public bool Contains(string name) => Get(name) != null;

    public bool Contains<T>(string name)
        where T : class => Get<T>(name) != null;

    public AssetBundleLoadStatus GetAssetBundleStatus() => handle.Status;

    public int GetAssetObjectCount() => allObjectDict.Count;

    /// <summary>
    /// Counts holds and dependent bundles together: two holds and one bundle that needs this one
    /// give 3.
    /// </summary>
    public int GetReferenceCount() => handle.References.Count;

    public int GetDependencyCount() => handle.Dependencies.Count;

    public static Hash128 GetVersionHash(AssetBundleManifestHandle? manifestHandle, string assetBundlePath) =>
        AssetBundleHandle.GetVersionHash(manifestHandle, assetBundlePath);

    public void RegisterAssetObject(object obj)
    {
        // A second object with the same name and type isn't stored, yet it still becomes
        // MainAsset.
        allObjectDict.TryAdd(AssetKey.Create(obj), obj);
        MainAsset = obj;
    }

    public void Release() => Unload();

    /// <summary>Gives the bundle back. Objects that were taken out stay usable.</summary>
    public void Unload()
    {
        // Keeps one handle from giving back two holds, the second of which could be another
        // caller's. The flag covers calls that come back in before Status is set.
        if (isUnloading || IsUnloaded)
            return;
        isUnloading = true;
        handle.Release();
        IsAllLoaded = false;
        Status = AssetLoadStatus.Unloaded;
        allObjectDict.Clear();
        MainAsset = null;
        OnUnloadComplete?.Invoke(this);
        isUnloading = false;
    }

    public override string ToString() => $"assets of \"{AssetBundleName}\"";

    /// <summary>Ends the handle in failure, unless it has ended before.</summary>
    internal void Fail()
    {
        // Overwriting Unloaded would let a later Unload pass its check and release the bundle
        // again.
        if (!IsCompleted && !IsUnloaded)
            Status = AssetLoadStatus.Error;
    }
}
