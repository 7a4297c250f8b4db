using Engine;

namespace Vorn.Standard;

/// <summary>One request to have a bundle loaded.</summary>
public class AssetBundleLoadRequest
{
    public required AssetBundleHandle AssetBundleHandle { get; init; }

    /// <summary>Made because another bundle needs this one.</summary>
    public bool IsDependencyFile { get; init; }

    public Action<AssetBundleHandle>? OnLoadComplete { get; set; }

    /// <summary>What has to be loaded before, in order.</summary>
    public Queue<AssetBundleLoadRequest> dependencyLoadRequests { get; set; } = new();

    public required AssetDownloadRetryCondition RetryCondition { get; init; }

    internal TaskHandle? Task { get; set; }
}
