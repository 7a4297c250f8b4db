namespace Orvane.Content.Making;

/// <summary>One bundle on its way.</summary>
public sealed class Parcel(string name)
{
    readonly List<Action<BundleWriter>> contents = [];

    public string Name => name;

    /// <summary>Bundles whose assets this one uses.</summary>
    public List<string> Needs { get; } = [];

    /// <summary>Adds what the given step writes when the bundle is packed.</summary>
    public void Add(Action<BundleWriter> write) => contents.Add(write);

    public void AddText(string asset, string text) => Add(writer => writer.AddText(asset, text));

    public byte[] ToFile()
    {
        var writer = new BundleWriter();
        foreach (var write in contents)
            write(writer);
        return writer.ToFile();
    }
}

/// <summary>All bundles of a version, by name.</summary>
public sealed class ParcelShelf
{
    readonly SortedDictionary<string, Parcel> parcels = new(StringComparer.Ordinal);

    public IReadOnlyCollection<Parcel> All => parcels.Values;

    public Parcel this[string bundle]
    {
        get
        {
            string name = bundle.ToLowerInvariant();
            if (!parcels.TryGetValue(name, out var parcel))
                parcels[name] = parcel = new Parcel(name);
            return parcel;
        }
    }
}
