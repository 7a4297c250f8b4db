namespace Engine;

/// <summary>Where the program keeps its files. The start of the process sets both.</summary>
public static class Folders
{
    static readonly string fallback = Path.Combine(Path.GetTempPath(), $"engine-{Environment.ProcessId}");

    /// <summary>What must last: settings, records, stream files.</summary>
    public static string Data { get; set; } = Path.Combine(fallback, "data");

    /// <summary>What can be fetched or made again.</summary>
    public static string Cache { get; set; } = Path.Combine(fallback, "cache");

    /// <summary>Free bytes of the file system that holds an existing folder.</summary>
    public static long FreeBytes(string folder) =>
        new DriveInfo(
            OperatingSystem.IsWindows() ? Path.GetPathRoot(Path.GetFullPath(folder))! : Path.GetFullPath(folder)
        ).AvailableFreeSpace;
}
