using System.Globalization;
using Orvane.Manager;

namespace Orvane;

/// <summary>Shows the size of a download in a dialog.</summary>
public sealed class DownloadSize : Component
{
    /// <summary>Which download is meant; the numbers are those of the asset manager.</summary>
    public enum DownloadType
    {
        FULL_DOWNLOAD = 0,
        RESTORATION_DOWNLOAD = 1,
        BASE_DOWNLOAD = 2,
    }

    const double BYTES_PER_MEGABYTE = 1 << 20;

    public Text downloadSizeText = null!;
    public DownloadType downloadType;

    /// <summary>The number of bytes shown last.</summary>
    [field: RuntimeOnly]
    public int DownloadByteSize { get; set; }

    public void SetDownloadSizeText()
    {
        int bytes = GetDownloadSize();
        downloadSizeText.Value = ToMegaBytes(bytes).ToString("F1", CultureInfo.InvariantCulture) + " MB";
        DownloadByteSize = bytes;
    }

    /// <summary>A restoration clears the cache first, so cached bundles count too.</summary>
    public int GetDownloadSize() =>
        downloadType is < DownloadType.FULL_DOWNLOAD or > DownloadType.BASE_DOWNLOAD
            ? 0
            : AssetBundleManager.I.GetDownloadSize(
                (AssetBundleManager.DownloadType)downloadType,
                downloadType == DownloadType.RESTORATION_DOWNLOAD
            );

    /// <summary>Rounded to one decimal; a small download never shows as none.</summary>
    public static double ToMegaBytes(int bytes)
    {
        double megabytes = bytes / BYTES_PER_MEGABYTE;
        return megabytes is > 0 and < 0.1 ? 0.1 : Math.Round(megabytes, 1, MidpointRounding.AwayFromZero);
    }
}
