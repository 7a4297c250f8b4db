using System.Collections.Concurrent;

namespace Engine;

/// <summary>Writes a file completely or not at all: a new one beside it, then renamed. Usable from any thread.</summary>
public static class SafeFile
{
    /// <summary>How the names of files end that are being written.</summary>
    internal const string UNFINISHED = ".new";

    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    static readonly ConcurrentDictionary<string, Lock> gates = [];

    /// <summary>Replaces the file; only its owner can read it.</summary>
    /// <param name="flushToDisk">False is faster, and enough for a file that is checked when read and can be fetched again.</param>
    public static void Write(string file, ReadOnlySpan<byte> bytes, bool flushToDisk = true)
    {
        // Always the same name, so that the next write removes what a kill has left behind.
        string work = file + UNFINISHED;
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        lock (gates.GetOrAdd(file, _ => new Lock()))
        {
            File.Delete(work);
            try
            {
                using (var stream = OpenNew(work))
                {
                    stream.Write(bytes);
                    stream.Flush(flushToDisk);
                }
                Rename(work, file);
            }
            catch
            {
                File.Delete(work);
                throw;
            }
        }
    }

    /// <inheritdoc cref="FileRename.Replace"/>
    public static void Rename(string finished, string file) => FileRename.Replace(finished, file);

    static FileStream OpenNew(string file)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnerOnly;
        return new FileStream(file, options);
    }
}
