using System.Text;
using Engine;

namespace Vorn.Utility;

/// <summary>Lists the bundles of one content version and writes what lies beside them on the server: the manifest and the size list.</summary>
public sealed class ManifestWriter
{
    readonly List<(string Name, Hash128 Hash, IReadOnlyCollection<string> Needs)> bundles = [];
    readonly Dictionary<string, int> sizes = [];

    /// <param name="hash">As <see cref="Bundle.HashOf"/> tells it.</param>
    /// <param name="needs">The bundles whose assets it uses.</param>
    public void Add(string name, Hash128 hash, int size, params IReadOnlyCollection<string> needs)
    {
        bundles.Add((name, hash, needs));
        sizes[hash.ToString()] = size;
    }

    public byte[] ToManifestFile()
    {
        var writer = new BundleWriter();
        writer.Add(BundleManifest.Kind, "AssetBundleManifest", new BundleManifest(bundles).ToBytes());
        return writer.ToFile();
    }

    public byte[] ToSizeList() => Encoding.UTF8.GetBytes(AssetBundleSizeList.GetAssetBundleSizeListJson(sizes));
}
