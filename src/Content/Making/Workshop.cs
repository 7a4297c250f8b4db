using System.Collections.Concurrent;

namespace Orvane.Content.Making;

/// <summary>
/// What was made once, by the key of what it was made from. It lies in the user's cache, so that all copies of the
/// repository share it; what nobody has asked for in a month is thrown away.
/// </summary>
public sealed class Workshop(string folder)
{
    static readonly TimeSpan kept = TimeSpan.FromDays(30);

    readonly ConcurrentDictionary<Hash128, Lazy<byte[]>> atWork = new();

    /// <summary>Remembers nothing.</summary>
    public static Workshop None { get; } = new("");

    public Workshop()
        : this(Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData), "orvane-workshop")) { }

    /// <summary>The thing of this key; made when it is not there yet. Usable from any thread.</summary>
    public byte[] Get(Hash128 key, Func<byte[]> make)
    {
        if (folder == "")
            return make();
        // Some pictures are alike. While one thread touches their file, Windows refuses it to another.
        var found = atWork.GetOrAdd(key, _ => new(() => Find(key, make)));
        try
        {
            return found.Value;
        }
        finally
        {
            atWork.TryRemove(new(key, found));
        }
    }

    byte[] Find(Hash128 key, Func<byte[]> make)
    {
        string text = key.ToString(),
            file = Path.Combine(folder, text[..2], text);
        if (File.Exists(file))
        {
            File.SetLastWriteTimeUtc(file, DateTime.UtcNow);
            return File.ReadAllBytes(file);
        }
        byte[] bytes = make();
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        string work = $"{file}.{Guid.NewGuid():N}";
        // A power cut must not leave an empty file under this name: the generator would trust it at every later start.
        using (var stream = File.Create(work))
        {
            stream.Write(bytes);
            stream.Flush(flushToDisk: true);
        }
        SafeFile.Rename(work, file);
        return bytes;
    }

    public void ThrowAwayOld()
    {
        if (!Directory.Exists(folder))
            return;
        foreach (string file in Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories))
            if (DateTime.UtcNow - File.GetLastWriteTimeUtc(file) > kept)
                File.Delete(file);
    }
}
