using System.Collections.Concurrent;
using Microsoft.Win32.SafeHandles;

namespace Engine;

/// <summary>A loaded bundle file: named assets, whose objects are made when they are asked for.</summary>
public sealed class Bundle
{
    readonly Func<BundleEntry, ReadOnlyMemory<byte>> read;
    readonly BundleEntry[] entries;
    readonly WeakReference<object>?[] objects; // an asset lives as long as anything refers to it
    readonly Lazy<object>?[] underWay; // many loads may wait for one texture, which is decoded once

    public string Name { get; }

    /// <summary>The hash of the content, by which manifests and caches know the file.</summary>
    public Hash128 Hash { get; }

    public bool HoldsScenes { get; }

    /// <summary>The paths of all assets, each once, in the order in which they were written.</summary>
    public IReadOnlyList<string> AssetPaths { get; }

    /// <summary>Reads a whole file. One that is cut short, altered or no bundle at all is refused with <see cref="InvalidDataException"/>.</summary>
    public Bundle(string name, byte[] file)
        : this(name, new MemoryStream(file, writable: false), entry => file.AsMemory(entry.Start, entry.Length)) { }

    Bundle(string name, Stream file, Func<BundleEntry, ReadOnlyMemory<byte>> read)
    {
        Name = name;
        this.read = read;
        Hash = BundleHeader.Verify(file);
        try
        {
            (HoldsScenes, entries) = ReadIndex(file);
        }
        catch (Exception e) when (e is IOException or FormatException or ArgumentException)
        {
            throw new InvalidDataException($"The index of bundle \"{name}\" can't be read: {e.Message}", e);
        }
        objects = new WeakReference<object>?[entries.Length];
        underWay = new Lazy<object>?[entries.Length];
        AssetPaths = [.. entries.Where(entry => !entry.IsShared).Select(entry => entry.Path).Distinct(StringComparer.OrdinalIgnoreCase)];
    }

    /// <summary>
    /// The same for a file on the disk. Its assets stay there until they are asked for, so that they fill no memory. The file is kept
    /// open: it may be deleted meanwhile.
    /// </summary>
    public static Bundle Open(string name, string path)
    {
        var file = File.OpenHandle(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        try
        {
            using var stream = new FileStream(new SafeFileHandle(file.DangerousGetHandle(), ownsHandle: false), FileAccess.Read);
            return new Bundle(name, stream, Read);
        }
        catch
        {
            file.Dispose();
            throw;
        }

        ReadOnlyMemory<byte> Read(BundleEntry entry)
        {
            var bytes = new byte[entry.Length];
            for (int done = 0, count; done < bytes.Length; done += count)
                if ((count = RandomAccess.Read(file, bytes.AsSpan(done), entry.Start + done)) == 0)
                    throw new EndOfStreamException($"\"{path}\" was cut short after it had been opened.");
            return bytes;
        }
    }

    /// <summary>The content hash of a whole file; anything else is refused.</summary>
    public static Hash128 HashOf(byte[] file) => BundleHeader.Verify(new MemoryStream(file, writable: false));

    /// <summary>Copies every asset into another bundle, where all are found under one path.</summary>
    public void CopyTo(BundleWriter writer, string path)
    {
        int first = writer.Count;
        foreach (var entry in entries)
            writer.Add(entry.Kind, entry.Name, read(entry).Span, path, entry.IsShared, [.. entry.Uses.Select(number => first + number)]);
    }

    /// <summary>All objects at a path, or of the whole bundle; made at once, on the main thread.</summary>
    public object[] Load(string? path = null) => [.. Numbers(path).Select(Load)];

    /// <summary>The same, but decoded on workers.</summary>
    public AssetLoad LoadAsync(string? path = null) => LoadAsync(path, new AssetLoad());

    internal AssetLoad LoadAsync(string? path, AssetLoad load)
    {
        int[] wanted = [.. Numbers(path)];
        // What exists already is held here until it has been handed out.
        var known = wanted.SelectMany(WithUsed).Distinct().ToDictionary(number => number, Known);
        int[] missing = [.. known.Keys.Where(number => known[number] == null)];
        Lazy<object>[] decoded = [.. missing.Select(number => underWay[number] ??= new(() => Decode(number)))];
        // Several large pictures in a row would otherwise fall to one worker, and the rest wait for it.
        var largestFirst = Partitioner.Create(
            missing.Zip(decoded).OrderByDescending(one => entries[one.First].Length).Select(one => one.Second),
            EnumerablePartitionerOptions.NoBuffering
        );
        Workers.Run(() =>
        {
            try
            {
                // A place of the game has dozens of pictures; all cores share them.
                Parallel.ForEach(largestFirst, static one => _ = one.Value);
                MainThread.Post(Finish);
            }
            catch (AggregateException e)
            {
                MainThread.Post(() => Fail(e.InnerExceptions[0]));
            }
        });
        return load;

        void Finish()
        {
            Forget();
            try
            {
                for (int i = 0; i < missing.Length; i++)
                    known[missing[i]] = Known(missing[i]) ?? Make(missing[i], decoded[i].Value);
                load.End([.. wanted.Select(number => known[number]!)]);
            }
            catch (Exception e)
            {
                Fail(e);
            }
        }

        void Forget()
        {
            foreach (int number in missing)
                underWay[number] = null;
        }

        void Fail(Exception e)
        {
            Forget();
            Log.Warning($"{(path == null ? "An asset" : $"\"{path}\"")} in {this} can't be read: {e.Message}");
            load.End(null);
        }
    }

    /// <summary>Forgets the objects. Those that were handed out stay usable, unless they are to go too.</summary>
    public void Unload(bool withObjects = false)
    {
        if (withObjects)
            for (int number = 0; number < objects.Length; number++)
                (Known(number) as IDisposable)?.Dispose();
        Array.Clear(objects);
    }

    public override string ToString() => $"bundle \"{Name}\"";

    internal object Load(int number) => Known(number) ?? Make(number, Decode(number));

    object? Known(int number) => objects[number] is { } weak && weak.TryGetTarget(out object? known) ? known : null;

    object Decode(int number)
    {
        var entry = entries[number];
        return AssetKind.Get(entry.Kind).Decode(entry.Name, most => read(entry with { Length = Math.Min(most, entry.Length) }));
    }

    object Make(int number, object decoded)
    {
        object made = AssetKind.Get(entries[number].Kind).Make(decoded, new AssetSource(this, entries[number]));
        objects[number] = new WeakReference<object>(made);
        return made;
    }

    IEnumerable<int> Numbers(string? path) =>
        Enumerable
            .Range(0, entries.Length)
            .Where(number =>
                !entries[number].IsShared && (path == null || entries[number].Path.Equals(path, StringComparison.OrdinalIgnoreCase))
            );

    IEnumerable<int> WithUsed(int number) => entries[number].Uses.SelectMany(WithUsed).Append(number);

    /// <summary>Reads what a file says of itself, without its assets.</summary>
    internal static (bool HoldsScenes, BundleEntry[] Entries) ReadIndex(Stream file)
    {
        file.Position = BundleHeader.Size;
        var reader = new BinaryReader(file);
        int length = (int)file.Length;
        bool holdsScenes = reader.ReadBoolean();
        var entries = new BundleEntry[Count(length)];
        int start = 0;
        for (int number = 0; number < entries.Length; number++)
        {
            string path = reader.ReadString(),
                name = reader.ReadString(),
                kind = reader.ReadString();
            bool isShared = reader.ReadBoolean();
            var uses = new int[Count(number)];
            for (int i = 0; i < uses.Length; i++)
                uses[i] = Count(number - 1);
            int size = Count(length);
            entries[number] = new BundleEntry(path, name, kind, uses, isShared, start, size);
            start += size;
        }
        // The assets follow the index without a gap and end with the file.
        if (file.Position + (long)start != length)
            throw new InvalidDataException("its assets don't fill the file.");
        for (int number = 0; number < entries.Length; number++)
            entries[number] = entries[number] with { Start = entries[number].Start + (int)file.Position };
        return (holdsScenes, entries);

        int Count(int most)
        {
            int count = reader.Read7BitEncodedInt();
            return count >= 0 && count <= most ? count : throw new InvalidDataException($"a count of {count} is out of range.");
        }
    }
}

/// <summary>Assets on their way, out of a bundle or a resource.</summary>
public sealed class AssetLoad : Waitable
{
    bool isDone;

    public override bool IsDone => isDone;

    /// <summary>The objects in the order of the bundle; null until the end, and when one of them can't be read.</summary>
    public object[]? Objects { get; private set; }

    internal void End(object[]? objects) => (Objects, isDone) = (objects, true);
}
