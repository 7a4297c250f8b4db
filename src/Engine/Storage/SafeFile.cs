namespace Engine;

/// <summary>Writes a file that must not be lost: a new one beside it, flushed to the disk, then renamed.</summary>
public static class SafeFile
{
    const UnixFileMode OwnerOnly = UnixFileMode.UserRead | UnixFileMode.UserWrite;

    /// <summary>Replaces the file; only its owner can read it.</summary>
    public static void Write(string file, ReadOnlySpan<byte> bytes)
    {
        string work = file + ".new";
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.Delete(work);
        using (var stream = OpenNew(work))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        File.Move(work, file, overwrite: true);
    }

    static FileStream OpenNew(string file)
    {
        var options = new FileStreamOptions { Mode = FileMode.CreateNew, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows())
            options.UnixCreateMode = OwnerOnly;
        return new FileStream(file, options);
    }
}
