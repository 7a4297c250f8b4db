namespace Orvane.Game;

/// <summary>Finds a full disk or a read-only folder at the start. Later it would cost settings and music without a word.</summary>
static class WriteCheck
{
    /// <exception cref="IOException">The message is for the player.</exception>
    public static void Run(string data)
    {
        Probe(data);
        // The data folder may hold other things than the game's.
        foreach (string folder in Places.FoldersIn(data))
            ProbeAll(folder);
    }

    static void ProbeAll(string folder)
    {
        Probe(folder);
        // Each of the many bundles has a folder there, and one that can't be kept is downloaded again.
        if (Path.GetFileName(folder) == Places.BUNDLES)
            return;
        foreach (string inner in Directory.GetDirectories(folder))
            ProbeAll(inner);
    }

    static void Probe(string folder)
    {
        string probe = Path.Combine(folder, "write-check");
        try
        {
            Directory.CreateDirectory(folder);
            using var file = File.OpenHandle(probe, FileMode.Create, FileAccess.Write, FileShare.ReadWrite, FileOptions.DeleteOnClose);
            RandomAccess.Write(file, [0], 0);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            throw new IOException(
                $"The game can't save to {folder}. Is the disk full, the folder read-only, or its path too long? ({error.Message})",
                error
            );
        }
    }
}
