namespace Engine;

/// <summary>The bundles of one content version: their names, content hashes and dependencies. Names ignore case.</summary>
public sealed class BundleManifest
{
    public const string Kind = "manifest";

    readonly Dictionary<string, Item> items = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>All names, in lower case and in the order in which the manifest lists them.</summary>
    public IReadOnlyList<string> Names { get; }

    /// <param name="bundles">Each bundle with the ones that it needs directly.</param>
    public BundleManifest(IEnumerable<(string Name, Hash128 Hash, IReadOnlyCollection<string> Needs)> bundles)
    {
        var names = new List<string>();
        foreach (var (name, hash, needs) in bundles)
        {
            names.Add(name.ToLowerInvariant());
            items.Add(name, new Item(hash, needs));
        }
        Names = names;
        if (items.FirstOrDefault(item => !item.Value.Needs.All(items.ContainsKey)) is { Key: { } broken })
            throw new InvalidDataException($"The manifest lacks a bundle that \"{broken}\" needs.");
    }

    /// <summary>The content hash of a bundle; all zero for a name that the manifest doesn't list.</summary>
    public Hash128 HashOf(string name) => items.TryGetValue(name, out var item) ? item.Hash : default;

    /// <summary>Every bundle that this one needs, directly or not, in the manifest's order and without itself.</summary>
    public IReadOnlyList<string> DependenciesOf(string name)
    {
        if (!items.TryGetValue(name, out var item))
            return [];
        return item.All ??= item.Needs.Count == 0 ? [] : Collect(name);
    }

    public byte[] ToBytes()
    {
        var bytes = new MemoryStream();
        var writer = new BinaryWriter(bytes);
        writer.Write(Names.Count);
        Span<byte> hash = stackalloc byte[Hash128.Size];
        foreach (string name in Names)
        {
            var item = items[name];
            item.Hash.CopyTo(hash);
            writer.Write(name);
            writer.Write(hash);
            writer.Write(item.Needs.Count);
            foreach (string need in item.Needs)
                writer.Write(need);
        }
        return bytes.ToArray();
    }

    public static BundleManifest Read(ReadOnlyMemory<byte> bytes)
    {
        var reader = new BinaryReader(new MemoryStream(bytes.ToArray()));
        var bundles = new (string, Hash128, IReadOnlyCollection<string>)[Math.Clamp(reader.ReadInt32(), 0, bytes.Length)];
        for (int i = 0; i < bundles.Length; i++)
        {
            string name = reader.ReadString();
            var hash = Hash128.FromBytes(reader.ReadBytes(Hash128.Size));
            var needs = new string[Math.Clamp(reader.ReadInt32(), 0, bytes.Length)];
            for (int need = 0; need < needs.Length; need++)
                needs[need] = reader.ReadString();
            bundles[i] = (name, hash, needs);
        }
        return new BundleManifest(bundles);
    }

    string[] Collect(string name)
    {
        var found = new HashSet<string>(StringComparer.OrdinalIgnoreCase) { name };
        var open = new Stack<string>([name]);
        while (open.TryPop(out string? next))
            foreach (string need in items[next].Needs.Where(found.Add))
                open.Push(need);
        found.Remove(name);
        return [.. Names.Where(found.Contains)];
    }

    sealed class Item(Hash128 hash, IReadOnlyCollection<string> needs)
    {
        public Hash128 Hash => hash;
        public IReadOnlyCollection<string> Needs => needs;
        public IReadOnlyList<string>? All { get; set; }
    }
}
