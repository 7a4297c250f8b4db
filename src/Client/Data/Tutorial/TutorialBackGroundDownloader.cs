/*
 * Runs one background preload of the base asset bundles and keeps its outcome in static flags that
 * callers poll. Init comes before Start, which does nothing unless Init was given true. Cancel
 * settles the outcome: after it the completion callback leaves isCompleted and isError as they
 * are.
 */
using Orvane.Manager;

namespace Orvane.Title;

/// <summary>Downloads the base content while the tutorial runs on built-in content.</summary>
public static class TutorialBackGroundDownloader
{
    static bool isDownload,
        isError,
        isCompleted,
        isCancelled;

    public static bool IsDownload() => isDownload;

    public static bool IsError() => isError;

    public static bool IsCompleted() => isCompleted;

    public static bool IsCancelled() => isCancelled;

    /// <summary>
    /// Clears the cancel of an earlier run too, which would otherwise mute the outcome of the next
    /// one.
    /// </summary>
    public static void Init(bool download) => (isDownload, isError, isCompleted, isCancelled) = (download, false, false, false);

    public static void Start()
    {
        if (!isDownload)
            return;
        var manager = AssetBundleManager.I;
        manager
            .MultiPreloadAsync(manager.GetBaseAssetBundleNames(), true, null)
            .OnCompleted(success =>
            {
                // A failure after a cancel is not reported.
                if (!isCancelled)
                    (isCompleted, isError) = (success, !success);
            });
    }

    public static void Cancel()
    {
        if (isCancelled)
            return;
        isCancelled = true;
        AssetBundleManager.I.CancelAll();
    }
}
