using Engine.Tests;
using Vorn.Standard;
using Vorn.Utility;

namespace Vorn.Tests;

/// <summary>A library instance on a running stage, an empty disk cache, and a server whose bundles the test makes.</summary>
sealed class Delivery : IDisposable
{
    readonly TestFolder folder = new();
    readonly Dictionary<string, string[]> bundles = new(StringComparer.OrdinalIgnoreCase);

    public Stage Stage { get; } = new();
    public FileServer Server { get; } = new();
    public Home Owner { get; } = new GameObject("owner").Place().Add<Home>();
    public AssetBundleManager Library { get; }

    public Delivery()
    {
        Folders.Cache = folder.Path;
        BundleCache.Current = new BundleCache(folder.File("bundles"));
        Library = AssetBundleManager.Create(Owner);
    }

    public void Dispose()
    {
        Stage.Dispose();
        Server.Dispose();
        folder.Dispose();
    }

    /// <summary>A bundle with a text for each asset name.</summary>
    public Delivery Add(string name, string assets = "text", params string[] needs)
    {
        bundles[name] = needs;
        var writer = new BundleWriter();
        foreach (string asset in assets.Split(' '))
            writer.AddText(asset, $"{name}/{asset}");
        Server.Files[$"/v/{name}"] = writer.ToFile();
        return this;
    }

    /// <summary>Puts the manifest "v/main" and its size list beside the bundles.</summary>
    public Delivery Publish()
    {
        var manifest = new ManifestWriter();
        foreach (var (name, needs) in bundles)
        {
            byte[] file = Server.Files[$"/v/{name}"];
            manifest.Add(name, Bundle.HashOf(file), file.Length, needs);
        }
        Server.Files["/v/main"] = manifest.ToManifestFile();
        Server.Files["/v/ABSizeList"] = manifest.ToSizeList();
        return this;
    }

    public ManifestLoadStatus Update(string? version = null)
    {
        bool isTold = false;
        Library.UpdateManifest(Server.Url + "/v", "main", version, () => isTold = true);
        Stage.Await(() => isTold);
        return Library.GetManifestLoadStatus();
    }

    public Delivery Start()
    {
        Assert.Equal(ManifestLoadStatus.Complete, Publish().Update());
        return this;
    }

    public AssetHandle Load(string name)
    {
        var handle = Library.LoadAsync(name, null);
        Stage.Await(() => handle.IsDone);
        return handle;
    }

    /// <summary>Whether the bundle is loaded: only then can it be held again without a request.</summary>
    public bool IsLoaded(AssetHandle handle) => handle.GetAssetBundleStatus() == AssetBundleLoadStatus.Complete;

    public sealed class Home : Component;
}
