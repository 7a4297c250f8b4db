using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text;

namespace Engine;

/// <summary>Downloaded bundle files on the disk, by name and version hash. File names are made of hashes only. Usable from any thread.</summary>
public sealed class BundleCache(string path)
{
    readonly string folder = Path.TrimEndingDirectorySeparator(Path.GetFullPath(path));

    /// <summary>Files that were found on the disk. Each start asks several times for each of more than a thousand bundles.</summary>
    readonly ConcurrentDictionary<string, bool> found = new();

    /// <summary>The cache that all bundle requests of the process share.</summary>
    public static BundleCache Current
    {
        get => field ??= new BundleCache(Path.Combine(Folders.Cache, "bundles"));
        set;
    }

    /// <summary>Exists from the first question on, so that its free space can be asked.</summary>
    public string Folder => Directory.CreateDirectory(folder).FullName;

    public bool Contains(string name, Hash128 hash)
    {
        string file = FileOf(name, hash);
        return found.ContainsKey(file) || File.Exists(file) && (found[file] = true);
    }

    /// <summary>The stored bundle, or null. A damaged file is refused as <see cref="Bundle.Open"/> does it.</summary>
    public Bundle? Open(string name, Hash128 hash)
    {
        string file = FileOf(name, hash);
        try
        {
            return Bundle.Open(name, file);
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            found.TryRemove(file, out _);
            return null;
        }
    }

    /// <summary>Stores a file completely or not at all. One that a power cut spoils fails its hash and is fetched again.</summary>
    public void Write(string name, Hash128 hash, byte[] file) => SafeFile.Write(FileOf(name, hash), file, flushToDisk: false);

    /// <summary>Stores a link to a file that lies on this machine already, or a copy where links are not allowed.</summary>
    public void Link(string name, Hash128 hash, string source)
    {
        string target = FileOf(name, hash);
        Directory.CreateDirectory(Path.GetDirectoryName(target)!);
        if (OperatingSystem.IsWindows())
            File.Copy(source, target);
        else
            File.CreateSymbolicLink(target, source);
    }

    public void Remove(string name, Hash128 hash)
    {
        if (Contains(name, hash))
            TryDelete(FileOf(name, hash));
    }

    /// <summary>Removes every version of a bundle but one.</summary>
    public void ClearOtherVersions(string name, Hash128 keep)
    {
        string kept = FileOf(name, keep),
            versions = Path.GetDirectoryName(kept)!;
        if (!Directory.Exists(versions))
            return;
        foreach (string file in Directory.GetFiles(versions))
            if (file != kept)
                TryDelete(file);
    }

    public void ClearAll()
    {
        if (!Directory.Exists(folder))
            return;
        // Moved first, one by one: many are open, and Windows neither renames a folder with open files nor always frees a deleted
        // file's name at once. The folders stay, so a download that ends meanwhile is kept.
        string removed = Directory.CreateDirectory($"{folder}.{Guid.NewGuid():N}").FullName;
        foreach (string file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
            if (!file.EndsWith(SafeFile.UNFINISHED))
                Try(file, () => File.Move(file, Path.Combine(removed, $"{Guid.NewGuid():N}")));
        // Not earlier: a worker may be asking for one file after another.
        found.Clear();
        // With those that a killed process left behind.
        foreach (string old in Directory.GetDirectories(Path.GetDirectoryName(folder)!, Path.GetFileName(folder) + ".*"))
            Try(old, () => Directory.Delete(old, recursive: true));
    }

    void TryDelete(string file)
    {
        found.TryRemove(file, out _);
        Try(file, () => File.Delete(file));
    }

    static void Try(string path, Action remove)
    {
        try
        {
            remove();
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            // Somebody else was quicker.
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"\"{path}\" can't be deleted and takes up space: {e.Message}");
        }
    }

    string FileOf(string name, Hash128 hash) =>
        Path.Combine(folder, Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(name.ToLowerInvariant()))), hash.ToString());
}
