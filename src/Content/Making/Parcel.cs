using System.Text;

namespace Orvane.Content.Making;

/// <summary>One bundle on its way. What goes in names the key by which the same content is known again.</summary>
public sealed class Parcel(string name)
{
    readonly List<(string Key, Action<BundleWriter> Write)> contents = [];

    public string Name => name;

    /// <summary>Bundles whose assets this one uses.</summary>
    public List<string> Needs { get; } = [];

    public void Add(string key, Action<BundleWriter> write) => contents.Add((key, write));

    public void AddText(string asset, string text) => Add($"text {asset} {Hash128.Of(Encoding.UTF8.GetBytes(text))}", writer => writer.AddText(asset, text));

    public Hash128 Key => Hash128.Of(Encoding.UTF8.GetBytes(string.Join('\n', contents.Select(content => content.Key).Prepend(name))));

    public byte[] ToFile()
    {
        var writer = new BundleWriter();
        foreach (var (_, write) in contents) write(writer);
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
            if (!parcels.TryGetValue(name, out var parcel)) parcels[name] = parcel = new Parcel(name);
            return parcel;
        }
    }
}
