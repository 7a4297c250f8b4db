using Engine.Tests;
using Orvane.Manager;
using Vorn.Tests;

namespace Orvane.Tests;

/// <summary>The game's content managers on a running stage, an empty disk cache and an asset server.</summary>
sealed class ContentStage : IDisposable
{
    readonly TestFolder folder = new();

    public Stage Stage { get; } = new();
    public FileServer Server { get; } = new();

    /// <summary>How often the player was asked to try again, and what the answer will be.</summary>
    public int Questions { get; private set; }
    public AsyncHandler<bool> Answer { get; set; } = new(false);

    public int Returns { get; private set; }

    public ContentStage()
    {
        Folders.Cache = folder.Path;
        BundleCache.Current = new BundleCache(folder.File("bundles"));
        ContentHooks.AssetServerHost = () => Server.Url;
        ContentHooks.AskRetry = () =>
        {
            Questions++;
            return Answer;
        };
        ContentHooks.ReturnToTitle = () => Returns++;
    }

    public void Dispose()
    {
        Stage.Dispose();
        Server.Dispose();
        folder.Dispose();
    }

    public Shelf Assets(string version) => new(Server, "/AssetBundles/Android/" + version, "Android");

    public Shelf Masters(string version) => new(Server, "/AssetBundles/Android/masterdata/" + version, "masterdata");

    /// <summary>Puts bundles with one text each on the server and makes them current.</summary>
    public void Start(params string[] names)
    {
        var shelf = Assets("1");
        foreach (string name in names)
            shelf.AddTexts(name);
        shelf.Publish();
        Assert.Equal(Vorn.ManifestLoadStatus.Complete, Wait(AssetBundleManager.I.UpdateManifest("1")));
    }

    public T Wait<T>(AsyncHandler<T> handler)
    {
        Stage.Await(() => handler.IsDone);
        return handler.Result;
    }
}
