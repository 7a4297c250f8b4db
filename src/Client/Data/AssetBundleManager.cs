using System.Text.RegularExpressions;
using GameScripts.Manager;
using Orvane.Model;
using Vorn;
using Vorn.Standard;

namespace Orvane.Manager;

/// <summary>Delivers every downloadable asset of the game; during the tutorial from what is built into the application.</summary>
public sealed partial class AssetBundleManager : PersistentSingleton<AssetBundleManager>
{
    public enum DownloadType
    {
        FULL_DOWNLOAD = 0,
        RESTORATION_DOWNLOAD = 1,
        BASE_DOWNLOAD = 2,
    }

    /// <summary>Bundles that are fetched when a screen needs them.</summary>
    public static readonly Regex[] AdditionalAssetBundleNamePatterns =
    [
        new("texture/storyloom/.*"),
        new("prefab/background/storyloom/.*"),
        new("prefab/background/battle/.*"),
        new(@"sound/bgm\d+"),
        new("prefab/spriteanim/enemy/.*"),
    ];

    /// <summary>Additional bundles that belong to the base download all the same.</summary>
    public static readonly string[] ForcePreDownloadAssetBundleNames =
    [
        string.Format(AssetConstant.BATTLE_BG_ASSET_BUNDLE, GachaConstant.GACHA_SKILL_VIEW_BACKGROUND_ID),
    ];

    Vorn.Standard.AssetBundleManager? impl;
    TutorialAssetLoader? tutorialAssetLoader;

    /// <summary>The version whose manifest is in use; empty until the first success.</summary>
    public string CurrentVersion { get; private set; } = "";

    public bool Loaded => CurrentVersion != "" || AssetBundleDef.IsLoadTypeSimulation;

    /// <summary>Raised after each successful manifest update.</summary>
    public event Action? OnManifestUpdated;

    protected override void OnCreated()
    {
        base.OnCreated();
        impl = Vorn.Standard.AssetBundleManager.Create(this);
    }

    protected override void OnDestroyed()
    {
        CancelAll();
        impl?.Shutdown();
        impl = null;
        OnManifestUpdated = null;
    }

    public AsyncHandler<ManifestLoadStatus> UpdateManifest(string? version)
    {
        var status = impl!.GetManifestLoadStatus();
        if (string.IsNullOrEmpty(version) || status is ManifestLoadStatus.Loading or ManifestLoadStatus.Precomplete)
            return new AsyncHandler<ManifestLoadStatus>(status);
        // The status may be that of a failed update to another version, which left this one in use.
        if (version == CurrentVersion)
            return new AsyncHandler<ManifestLoadStatus>(ManifestLoadStatus.Complete);
        var handler = new AsyncHandler<ManifestLoadStatus>(out var onComplete);
        string platform = AssetBundleDef.GetPlatformName();
        impl.UpdateManifest($"{ContentHooks.AssetServerHost()}/AssetBundles/{platform}/{version}", platform, version, () =>
        {
            var outcome = impl!.GetManifestLoadStatus();
            if (outcome == ManifestLoadStatus.Complete)
            {
                CurrentVersion = version;
                // The title will ask which bundles are missing. The cache remembers those that a worker finds meanwhile.
                Workers.Run(GetCachedAssetBundleNames);
                OnManifestUpdated?.Invoke();
            }
            onComplete(outcome);
        });
        return handler;
    }

    /// <summary>Bytes of a kind of download, all dependencies included.</summary>
    public int GetDownloadSize(DownloadType type, bool isIgnoreCache)
    {
        if (AssetBundleDef.IsLoadTypeSimulation || Manifest is not { IsTrouble: false } manifest)
            return 0;
        return manifest.GetRequiredDownloadSize(
            type switch
            {
                DownloadType.FULL_DOWNLOAD => GetAllAssetBundleNames(),
                DownloadType.RESTORATION_DOWNLOAD => GetCachedAssetBundleNames(),
                DownloadType.BASE_DOWNLOAD => GetBaseAssetBundleNames(),
                _ => [],
            },
            isIgnoreCache
        );
    }

    /// <summary>False when the manifest is there and doesn't list the bundle: loading it could only fail.</summary>
    public bool Offers(string assetBundleName) =>
        tutorialAssetLoader != null || Manifest?.Manifest is not { } manifest || manifest.HashOf(assetBundleName) != default;

    public string[] GetAllAssetBundleNames() => [.. Manifest?.Manifest?.Names ?? []];

    public string[] GetCachedAssetBundleNames() => [.. GetAllAssetBundleNames().Where(name => Manifest!.IsValid(name))];

    public string[] GetBaseAssetBundleNames() =>
        [.. GetAllAssetBundleNames().Where(name => !IsAdditionalAssetBundle(name) || IsForcePreDownloadAssetBundleNames(name))];

    public bool IsAdditionalAssetBundle(string assetBundleName) =>
        AdditionalAssetBundleNamePatterns.Any(pattern => pattern.IsMatch(assetBundleName));

    public bool IsForcePreDownloadAssetBundleNames(string assetBundleName) => ForcePreDownloadAssetBundleNames.Contains(assetBundleName);

    public AsyncHandler<AssetHandle> LoadAsync(string assetBundleName) => LoadAsync(assetBundleName, null);

    /// <summary>Whoever receives the handle releases it. A failed load shows in its status.</summary>
    public AsyncHandler<AssetHandle> LoadAsync(string assetBundleName, string? assetName)
    {
        var handler = new AsyncHandler<AssetHandle>(out var onComplete);
        if (tutorialAssetLoader != null)
            tutorialAssetLoader.LoadAsset(assetBundleName, null, onComplete);
        else if (assetName == null)
            impl!.LoadAsync(assetBundleName, onComplete);
        else
            impl!.LoadAsync(assetBundleName, assetName, onComplete);
        return handler;
    }

    /// <summary>Lets the caller take objects out of a bundle, and gives the bundle back.</summary>
    public void Take(string assetBundleName, Action<AssetHandle> take) =>
        LoadAsync(assetBundleName)
            .OnCompleted(handle =>
            {
                try
                {
                    take(handle);
                }
                finally
                {
                    handle.Release();
                }
            });

    /// <summary>Takes nothing when the owner is gone by then.</summary>
    public void Take(EngineObject owner, string assetBundleName, Action<AssetHandle> take) => Take(assetBundleName, handle =>
        {
            if (owner.IsAlive())
                take(handle);
        });

    /// <param name="take">Gets null when the bundle lacks the object.</param>
    public void Take<T>(EngineObject owner, string assetBundleName, string assetName, Action<T?> take)
        where T : class => Take(owner, assetBundleName, handle => take(handle.Get<T>(assetName)));

    /// <summary>The handles in the order of the names, whatever the order in which they come.</summary>
    public AsyncHandler<AssetHandle[]> MultiLoadAsync(string[] assetBundleNames) =>
        WaitForAll([.. assetBundleNames.Select(name => LoadAsync(name))]);

    public AsyncHandler<AssetHandle[]> MultiLoadAsync(IEnumerable<(string Bundle, string? Asset)> assets) =>
        WaitForAll([.. assets.Select(pair => LoadAsync(pair.Bundle, pair.Asset))]);

    /// <summary>Serves loads from the built-in resources while the tutorial runs.</summary>
    public void SetTutorialMode(bool enable)
    {
        if (enable == tutorialAssetLoader is not null)
            return;
        tutorialAssetLoader?.Dispose();
        tutorialAssetLoader = enable ? new TutorialAssetLoader() : null;
    }

    /// <summary>Refused while something loads.</summary>
    public void ReleaseAll() => impl?.ReleaseAll();

    public bool IsLoading => impl?.IsLoadRequestProcessing() == true;

    AssetBundleManifestHandle? Manifest => impl?.GetManifestHandle();

    static AsyncHandler<AssetHandle[]> WaitForAll(AsyncHandler<AssetHandle>[] loads)
    {
        if (loads.Length == 0)
            return new AsyncHandler<AssetHandle[]>([]);
        var handler = new AsyncHandler<AssetHandle[]>(out var onComplete);
        int left = loads.Length;
        foreach (var load in loads)
            load.OnCompleted(_ =>
            {
                if (--left == 0)
                    onComplete([.. loads.Select(one => one.Result)]);
            });
        return handler;
    }
}
