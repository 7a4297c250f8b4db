using Vorn;

namespace Orvane;

/// <summary>Device information that is sent to the servers.</summary>
public static class CommonUtil
{
    /// <summary>The platform's folder on the asset server; null for a platform without content.</summary>
    public static string? GetPlatformForAssetBundles(Platform platform) =>
        platform is Platform.Editor or Platform.Linux ? null : AssetBundleDef.GetPlatformForAssetBundles(platform);

    public static string? GetPlatformName() => GetPlatformForAssetBundles(Machine.Platform);

    /// <summary>The code sent with a new player.</summary>
    public static int GetDeviceType() => 2;
}
