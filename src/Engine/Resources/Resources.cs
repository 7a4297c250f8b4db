namespace Engine;

/// <summary>
/// What is built into the application, by path: object templates and other things made by code, and the assets in the
/// bundle files of a folder. Paths are keys of an index; none is ever joined to a place on the disk.
/// </summary>
public static class Resources
{
    static readonly Dictionary<string, Lazy<object>> made = new(StringComparer.OrdinalIgnoreCase);
    static readonly Dictionary<string, StoredFile> stored = new(StringComparer.OrdinalIgnoreCase);

    sealed class StoredFile(string path)
    {
        Lazy<Bundle> bundle = Unread(path);

        public Bundle Bundle => bundle.Value;

        public void Unload() => bundle = Unread(path);

        static Lazy<Bundle> Unread(string path) => new(() => Bundle.Open(Path.GetFileNameWithoutExtension(path), path));
    }

    /// <summary>Adds something that code makes at its first use.</summary>
    public static void Register(string path, Func<object> make) => made[path] = new Lazy<object>(make, LazyThreadSafetyMode.None);

    /// <summary>Adds the assets of all bundle files below a folder; a file is read when one of its paths is first asked for.</summary>
    public static void AddFolder(string folder)
    {
        if (!Directory.Exists(folder))
        {
            Log.Warning($"There are no built-in resources: \"{folder}\" is missing. Build the program again.");
            return;
        }
        foreach (string file in Directory.GetFiles(folder, "*.bundle", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            try
            {
                using var stream = File.OpenRead(file);
                var storedFile = new StoredFile(file);
                foreach (var entry in Bundle.ReadIndex(stream).Entries)
                    stored[entry.Path] = storedFile;
            }
            catch (Exception e)
                when (e is InvalidDataException or IOException or UnauthorizedAccessException or FormatException or ArgumentException)
            {
                Log.Warning($"The resource file \"{file}\" can't be read: {e.Message} Build the program again.");
            }
    }

    /// <summary>The first object of the type at the path, or null. The path has no file extension.</summary>
    public static T? Load<T>(string path)
        where T : class => LoadAll<T>(path).FirstOrDefault();

    /// <summary>Every object of the type at the path.</summary>
    public static T[] LoadAll<T>(string path)
        where T : class => [.. Find(path).OfType<T>()];

    /// <summary>Every object at the path; files are read and decoded on workers.</summary>
    public static AssetLoad LoadAsync(string path)
    {
        var load = new AssetLoad();
        if (!stored.TryGetValue(path, out var file))
        {
            load.End([.. Find(path)]);
            return load;
        }
        Workers.Run(() =>
        {
            var opened = Try(path, () => file.Bundle);
            MainThread.Post(() =>
            {
                if (opened == null)
                    load.End(null);
                else
                    opened.LoadAsync(path, load);
            });
        });
        return load;
    }

    /// <summary>Frees the files behind all paths that begin so. What was handed out stays usable, and a later load reads the file again.</summary>
    public static void Unload(string prefix)
    {
        foreach (var (path, file) in stored)
            if (path.StartsWith(prefix, StringComparison.OrdinalIgnoreCase))
                file.Unload();
    }

    static IEnumerable<object> Find(string path)
    {
        if (Templates.Get(path) is { } template)
            return [template];
        if (made.TryGetValue(path, out var thing))
            return [thing.Value];
        return stored.TryGetValue(path, out var file) ? Try(path, () => file.Bundle.Load(path)) ?? [] : [];
    }

    static T? Try<T>(string path, Func<T> read)
        where T : class
    {
        try
        {
            return read();
        }
        catch (Exception e) when (e is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The built-in resource \"{path}\" can't be read: {e.Message} Build the program again.");
            return null;
        }
    }
}
