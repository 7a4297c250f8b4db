namespace Orvane;

/// <summary>Free space on the device.</summary>
public static class Storage
{
    /// <summary>Free bytes beside a folder; 0 when there is no such folder.</summary>
    public static long GetNativeFreeByteSize(string? path) => Directory.Exists(path) ? Folders.FreeBytes(path) : 0;

    /// <summary>Free bytes for downloads.</summary>
    public static long GetNativeCacheFreeByteSize() => GetNativeFreeByteSize(BundleCache.Current.Folder);
}
