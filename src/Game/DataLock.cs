using Orvane.Server.Hosting;

namespace Orvane.Game;

/// <summary>
/// Keeps a second game off a data folder: two servers on one database would overwrite each other's players. Only the owner can open
/// the file, so nobody else can hold the lock.
/// </summary>
static class DataLock
{
    /// <summary>The lock is the operating system's, on an open file, so it ends with the process however that ends.</summary>
    public static IDisposable Take(string data)
    {
        string path = Path.Combine(Directory.CreateDirectory(data).FullName, "lock");
        var options = new FileStreamOptions
        {
            Mode = FileMode.OpenOrCreate,
            Access = FileAccess.Read,
            Share = FileShare.None,
        };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        try
        {
            // Earlier versions made it readable by all.
            OwnFile.Restrict(path);
            return new FileStream(path, options);
        }
        catch (IOException error) when (File.Exists(path))
        {
            throw new IOException($"The game is already running with the data in {data}.", error);
        }
    }
}
