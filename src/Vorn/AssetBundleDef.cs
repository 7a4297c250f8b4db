using Engine;
using Vorn.Utility;

namespace Vorn;

public enum AssetBundleLoadType
{
    Simulation = 0,
    StreamingAssets = 1,
    Network = 2,
}

public enum ManifestLoadStatus
{
    NetworkError = -3,
    Error = -2,
    None = 0,
    Loading = 1,
    Precomplete = 2,
    Complete = 3,
}

/// <summary><see cref="NetworkError"/> may succeed when tried again, <see cref="Error"/> won't.</summary>
public enum AssetBundleLoadStatus
{
    NetworkError = -3,
    Error = -2,
    Unloaded = -1,
    None = 0,
    Wait = 1,
    AssetBundleLoading = 2,
    Complete = 3,
}

public enum AssetLoadStatus
{
    Error = -2,
    Unloaded = -1,
    None = 0,
    Wait = 1,
    AssetLoading = 2,
    Complete = 3,
}

/// <summary>Limits, places and names that all parts of the library share.</summary>
public static class AssetBundleDef
{
    /// <summary>Bundle requests in flight at once, per library instance.</summary>
    public const int LOAD_ASSETBUNDLE_PROCESS_MAX = 4;

    /// <summary>Asset requests in flight at once, per library instance.</summary>
    public const int LOAD_PROCESS_MAX = 15;

    public const int DOWNLOAD_RETRY_COUNT_MAX = 3;

    /// <summary>Seconds that a web request may take.</summary>
    public const int DOWNLOAD_TIMEOUT = 10;

    public const string ASSETBUNDLE_SIZE_LIST = "ABSizeList";

    public static AssetBundleLoadType AssetBundleLoadType => AssetBundleLoadType.Network;
    public static bool IsLoadTypeSimulation => AssetBundleLoadType == AssetBundleLoadType.Simulation;
    public static bool IsLoadTypeStreamingAssets => AssetBundleLoadType == AssetBundleLoadType.StreamingAssets;

    public static string GetPlatformName() => GetPlatformForAssetBundles(Machine.Platform);

    /// <summary>The folder of a platform in the bundle tree.</summary>
    public static string GetPlatformForAssetBundles(Platform platform) =>
        platform switch
        {
            Platform.MacOS => "OSX",
            Platform.Windows => "Windows",
            Platform.IPhone => "iOS",
            Platform.Android => "Android",
            Platform.WebGL => "WebGL",
            _ => throw new NotSupportedException($"No bundles are made for the platform {platform}."),
        };

    public static string GetAssetBundlePath(string path) => path.ToLowerInvariant();

    public static string GetAssetBundleManifestPath() => GetPlatformName();

    /// <summary>Where bundles lie that were shipped inside the application.</summary>
    public static string GetStreamingAssetURL()
    {
        string application = AppContext.BaseDirectory.TrimEnd(Path.DirectorySeparatorChar),
            bundles = "AssetBundles/" + GetPlatformName();
        return Machine.Platform switch
        {
            Platform.MacOS or Platform.Windows => $"{application}/StreamingAssets/{bundles}",
            Platform.IPhone => $"file://{application}/Raw/{bundles}",
            Platform.Android => $"jar:file://{application}!/assets/{bundles}",
            _ => throw new NotSupportedException($"No bundles are shipped for the platform {Machine.Platform}."),
        };
    }

    /// <summary>The folder of a manifest's size list on the device; without a URL the root of all of them.</summary>
    public static string GetAssetBundleSizeListDirectoryPath(string? manifestUrl)
    {
        string root = Path.Join(Folders.Cache, "./AssetBundleSizeChache/");
        return string.IsNullOrEmpty(manifestUrl) ? root : Path.Join(root, FileUtil.ComputeHash128FromString(manifestUrl).ToString());
    }

    /// <summary>The HTTP errors that count as failures of the transport.</summary>
    public static bool IsNetwokErrorCode(long responseCode) => responseCode is 408 or 504;

    internal static string JoinUrl(string folder, string name) => folder.EndsWith('/') ? folder + name : $"{folder}/{name}";
}
