namespace Engine;

/// <summary>The last step of writing a file whole. The projects below the client compile it too.</summary>
static class FileRename
{
    /// <summary>Replaces a file by a finished one. Virus scanners and search indexers of Windows keep either open for a moment.</summary>
    public static void Replace(string finished, string file)
    {
        const int TRIES = 12;
        for (int tried = 1; ; tried++)
            try
            {
                File.Move(finished, file, overwrite: true);
                return;
            }
            catch (Exception e) when (OperatingSystem.IsWindows() && tried < TRIES && e is IOException or UnauthorizedAccessException)
            {
                Thread.Sleep(5 * tried);
            }
    }
}
