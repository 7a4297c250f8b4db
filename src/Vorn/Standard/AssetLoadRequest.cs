using Engine;

namespace Vorn.Standard;

/// <summary>One request for the objects of a bundle, or for the bundle alone.</summary>
public class AssetLoadRequest
{
    public required AssetBundleHandle AssetBundleHandle { get; init; }
    public required AssetHandle AssetHandle { get; init; }

    /// <summary>False for a preload, which takes no objects out of the bundle.</summary>
    public bool IsAssetLoadConcurrently { get; init; }

    public bool IsSpecfyAssetLoad => SpecifyLoadAssetName != null;

    /// <summary>In lower case; none when all assets are wanted.</summary>
    public string? SpecifyLoadAssetName { get; init; }

    public Action<AssetHandle>? OnLoadComplete { get; set; }

    public bool IsAssetBundleCompleted =>
        AssetBundleHandle.Status is AssetBundleLoadStatus.Complete or AssetBundleLoadStatus.Error or AssetBundleLoadStatus.NetworkError;

    internal TaskHandle? Task { get; set; }

    /// <summary>Calls the callback once; its exceptions are logged, not passed on.</summary>
    internal void End()
    {
        var callback = OnLoadComplete;
        OnLoadComplete = null;
        try
        {
            callback?.Invoke(AssetHandle);
        }
        catch (Exception e)
        {
            Log.Error(AssetHandle, e);
        }
    }
}
