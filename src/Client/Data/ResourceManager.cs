namespace Orvane.Manager;

/// <summary>Hands out what is built into the application, by path; a file extension in the path doesn't count.</summary>
public sealed class ResourceManager : PersistentSingleton<ResourceManager>
{
    public T? LoadAsset<T>(string assetName, string? subAssetName = null)
        where T : class =>
        string.IsNullOrEmpty(subAssetName)
            ? Resources.Load<T>(assetName.GetPathWithoutExtension())
            : LoadAssets<T>(assetName).FirstOrDefault(asset => NameOf(asset) == subAssetName);

    public T[] LoadAssets<T>(string assetName)
        where T : class => Resources.LoadAll<T>(assetName.GetPathWithoutExtension());

    static string? NameOf(object thing) => (thing as Asset)?.Name ?? (thing as EngineObject)?.Name;
}
