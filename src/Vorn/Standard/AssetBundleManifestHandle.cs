using Engine;

namespace Vorn.Standard;

/// <summary>One manifest update and, once complete, the manifest itself. A task may wait on it.</summary>
public class AssetBundleManifestHandle : Waitable
{
    public BundleManifest? Manifest { get; set; }

    /// <summary>The folder URL of the bundles; set when the manifest becomes current.</summary>
    public string BaseUrl { get; set; } = "";

    public ManifestLoadStatus LoadStatus { get; set; }
    public AssetBundleSizeList? AssetBundleSize { get; set; }
    public required AssetDownloadRetryCondition RetryCondition { get; init; }

    public bool IsProcessing => LoadStatus is ManifestLoadStatus.Loading or ManifestLoadStatus.Precomplete;
    public bool IsCompleted => LoadStatus == ManifestLoadStatus.Complete;
    public bool IsTrouble => LoadStatus is ManifestLoadStatus.NetworkError or ManifestLoadStatus.Error;
    public override bool IsDone => IsCompleted || IsTrouble;

    /// <summary>Whether the disk cache holds the bundle in the manifest's version.</summary>
    public bool IsValid(string assetBundleName) =>
        BundleCache.Current.Contains(assetBundleName, AssetBundleHandle.GetVersionHash(this, assetBundleName));

    /// <summary>The same of the bundle and all that it depends on.</summary>
    public bool IsValidWithDependencies(string assetBundleName) => GetAssetBundleNameWithDependencies(assetBundleName).TrueForAll(IsValid);

    /// <summary>All that the bundle depends on, then the bundle itself.</summary>
    public List<string> GetAssetBundleNameWithDependencies(string assetBundleName) =>
        [.. Manifest?.DependenciesOf(assetBundleName) ?? [], assetBundleName];

    /// <summary>Bytes still to download for these bundles and all they depend on, each counted once.</summary>
    public int GetRequiredDownloadSize(IEnumerable<string> assetBundleNames, bool isIgnoreCache)
    {
        int sum = 0;
        var counted = new HashSet<string>(StringComparer.OrdinalIgnoreCase);
        foreach (string requested in assetBundleNames)
        foreach (string name in GetAssetBundleNameWithDependencies(requested))
            if (counted.Add(name) && (isIgnoreCache || !IsValid(name)))
                sum += AssetBundleSize?.AssetBundleSizeDict.GetValueOrDefault(AssetBundleHandle.GetVersionHash(this, name).ToString()) ?? 0;
        return sum;
    }
}
