namespace Orvane.Game;

/// <summary>Keeps a second game off a data folder: two servers on one database would overwrite each other's players.</summary>
static class DataLock
{
    /// <summary>The lock is the operating system's, on an open file, so it ends with the process however that ends.</summary>
    public static IDisposable Take(string data)
    {
        string path = Path.Combine(Directory.CreateDirectory(data).FullName, "lock");
        try
        {
            return new FileStream(path, FileMode.OpenOrCreate, FileAccess.Read, FileShare.None);
        }
        catch (IOException error) when (File.Exists(path))
        {
            throw new IOException($"The game is already running with the data in {data}.", error);
        }
    }
}
