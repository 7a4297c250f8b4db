using System.Collections.Concurrent;

namespace Engine;

/// <summary>How one kind of stored asset becomes an object: its bytes are decoded on a worker, the object is made on the main thread.</summary>
public sealed class AssetKind
{
    static readonly ConcurrentDictionary<string, AssetKind> kinds = new();

    internal Func<string, AssetReader, object> Decode { get; }
    internal Func<object, AssetSource, object> Make { get; }

    AssetKind(Func<string, AssetReader, object> decode, Func<object, AssetSource, object> make) => (Decode, Make) = (decode, make);

    /// <summary>Teaches the bundles a kind; a later registration of the same name replaces the earlier one.</summary>
    /// <param name="decode">Gets the asset's name and bytes, on a worker.</param>
    public static void Register<T>(string kind, Func<string, ReadOnlyMemory<byte>, T> decode, Func<T, AssetSource, object> make)
        where T : notnull =>
        kinds[kind] = new AssetKind((name, read) => decode(name, read(int.MaxValue)), (decoded, source) => make((T)decoded, source));

    /// <summary>Teaches a kind that is wholly made on the worker.</summary>
    public static void Register(string kind, Func<string, ReadOnlyMemory<byte>, object> read) => Register(kind, read, (thing, _) => thing);

    /// <summary>Teaches a kind that first reads only a part of its bytes.</summary>
    internal static void RegisterInParts(string kind, Func<string, AssetReader, object> read) =>
        kinds[kind] = new AssetKind(read, static (thing, _) => thing);

    internal static AssetKind Get(string kind) =>
        kinds.TryGetValue(kind, out var found)
            ? found
            : throw new InvalidDataException($"Assets of the kind \"{kind}\" can't be read. Register a reader with AssetKind.Register.");

    static AssetKind()
    {
        Register(TextAsset.Kind, (name, data) => new TextAsset(data) { Name = name });
        Register(BundleManifest.Kind, (_, data) => BundleManifest.Read(data));
        PictureAssets.Register();
        TemplateAssets.Register();
    }
}

/// <summary>Reads an asset's first bytes, at most so many, from where they are stored.</summary>
delegate ReadOnlyMemory<byte> AssetReader(int most);

/// <summary>What an asset may ask of its bundle while its object is made.</summary>
public readonly struct AssetSource
{
    readonly Bundle bundle;
    readonly BundleEntry entry;

    internal AssetSource(Bundle bundle, BundleEntry entry) => (this.bundle, this.entry) = (bundle, entry);

    public string Name => entry.Name;

    /// <summary>An object of the same bundle, by its position among those that this asset was written to use.</summary>
    public T Used<T>(int position = 0)
        where T : class =>
        bundle.Load(entry.Uses[position]) as T
        ?? throw new InvalidDataException($"\"{entry.Name}\" in {bundle} needs a {typeof(T).Name} beside it. Make the bundle again.");
}
