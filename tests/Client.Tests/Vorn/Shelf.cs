using Engine.Tests;
using Vorn.Utility;

namespace Vorn.Tests;

/// <summary>A folder of bundles on a test's server, with the manifest and size list beside them.</summary>
sealed class Shelf(FileServer server, string folder, string manifestName)
{
    readonly Dictionary<string, string[]> bundles = new(StringComparer.OrdinalIgnoreCase);

    public byte[] this[string name] => server.Files[$"{folder}/{name}"];

    public void Add(string name, byte[] file, params string[] needs)
    {
        bundles[name] = needs;
        server.Files[$"{folder}/{name}"] = file;
    }

    /// <summary>A bundle with a text for each asset name.</summary>
    public void AddTexts(string name, string assets = "text", params string[] needs)
    {
        var writer = new BundleWriter();
        foreach (string asset in assets.Split(' '))
            writer.AddText(asset, $"{name}/{asset}");
        Add(name, writer.ToFile(), needs);
    }

    public void Publish()
    {
        var manifest = new ManifestWriter();
        foreach (var (name, needs) in bundles)
            manifest.Add(name, Bundle.HashOf(this[name]), this[name].Length, needs);
        server.Files[$"{folder}/{manifestName}"] = manifest.ToManifestFile();
        server.Files[$"{folder}/ABSizeList"] = manifest.ToSizeList();
    }
}
