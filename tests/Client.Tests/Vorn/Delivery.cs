/*
 * Gives the bundle tests a library that downloads from a local server and is driven by a stage.
 * Add puts files on the server through Shelf, Publish writes the manifest that lists them, and
 * Update makes the library fetch it; Start does the last two and insists on success. Bundles can
 * be loaded only after that.
 */
using Engine.Tests;
using Vorn.Standard;

namespace Vorn.Tests;

/// <summary>A library instance on a running stage, an empty disk cache, and a server whose bundles the test makes.</summary>
sealed class Delivery : IDisposable
{
    readonly TestFolder folder = new();
    readonly Shelf shelf;

    public Stage Stage { get; } = new();
    public FileServer Server { get; } = new();
    /// <summary>
    /// Initialisers run in the order of the text, so the stage exists before the owner is placed.
    /// </summary>
    public Home Owner { get; } = new GameObject("owner").Place().Add<Home>();
    public AssetBundleManager Library { get; }

    public Delivery()
    {
        // These are static, so each test points them to its own folder before the library is
        // created.
        Folders.Cache = folder.Path;
        BundleCache.Current = new BundleCache(folder.File("bundles"));
        Library = AssetBundleManager.Create(Owner);
        shelf = new Shelf(Server, "/v", "main");
    }

    public void Dispose()
    {
        Stage.Dispose();
        Server.Dispose();
        folder.Dispose();
    }

    public Delivery Add(string name, string assets = "text", params string[] needs)
    {
        shelf.AddTexts(name, assets, needs);
        return this;
    }

    public Delivery Publish()
    {
        shelf.Publish();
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

    /// <summary>
    /// Waits for the end, not for success, so the caller checks the status.
    /// </summary>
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
