namespace Vorn;

/// <summary>Counts the retries of failed transports. All downloads of one library instance spend from the same counter.</summary>
public sealed class AssetDownloadRetryCondition(int max)
{
    int retryCount;
    int retryMax = max;

    public int Count => retryCount;
    public int Max => retryMax;

    public void SetRetryMax(int max) => retryMax = max;

    /// <summary>Spends one retry and answers whether it was still there.</summary>
    public bool Retry() => retryMax >= ++retryCount;

    public void Reset() => retryCount = 0;
}
