namespace Vorn;

/// <summary>Counts the retries of failed transports. All downloads of one library instance spend from the same counter.</summary>
public sealed class AssetDownloadRetryCondition(int max)
{
    int retryCount;
    int retryMax = max;

    public int Count => retryCount;
    public int Max => retryMax;

    public void SetRetryMax(int max) => retryMax = max;

    /// <summary>Counts one retry; false when the maximum is exceeded.</summary>
    public bool Retry() => retryMax >= ++retryCount;

    public void Reset() => retryCount = 0;
}
