using System.Collections;

namespace Orvane;

/// <summary>The bundles that the tutorial needs before the download, copied into the application.</summary>
public static class TutorialAssetReferences
{
    const string FOLDER = "TutorialAsset/";

    /// <summary>The resource path of a bundle's copy.</summary>
    public static string PathOf(string assetBundleName) => FOLDER + assetBundleName.ToLowerInvariant();

    /// <summary>Every object of the bundle's copy, or null when there is none.</summary>
    public static AsyncHandler<object[]?> GetAssets(string assetBundleName) =>
        new(onComplete => Tasks.Run(Load(PathOf(assetBundleName), onComplete)));

    /// <summary>Frees the copies that have been read.</summary>
    public static void Unload() => Resources.Unload(FOLDER);

    static IEnumerator Load(string path, Action<object[]?> onComplete)
    {
        var load = Resources.LoadAsync(path);
        yield return load;
        onComplete(load.Objects is { Length: > 0 } assets ? assets : null);
    }
}
