using System.Collections;
using Orvane.Model.Master;
using Vorn;

namespace Orvane.Manager;

/// <summary>Loads the master data of a version: one bundle per table, all tables or none.</summary>
public sealed class MasterManager : PersistentSingleton<MasterManager>
{
    Vorn.Standard.AssetBundleManager? impl;
    TaskHandle? updateTask;

    /// <summary>The version loaded last; empty until the first success.</summary>
    public string CurrentVersion { get; set; } = "";

    protected override void OnCreated()
    {
        base.OnCreated();
        MasterTableAsset.Register();
        impl = Vorn.Standard.AssetBundleManager.Create(this);
    }

    protected override void OnDestroyed()
    {
        CancelAll();
        impl?.Shutdown();
        impl = null;
    }

    /// <summary>Completes with true when the tables of this version are in use; with false at once while another load runs.</summary>
    public AsyncHandler<bool> Load(string version)
    {
        if (updateTask is { IsRunning: true })
            return new AsyncHandler<bool>(false);
        var handler = new AsyncHandler<bool>(out var onComplete);
        updateTask = RunTied(LoadProcess(version, onComplete));
        return handler;
    }

    /// <summary>An asset of a master bundle, or null.</summary>
    public AsyncHandler<T?> LoadAsync<T>(string assetBundleName, string assetName)
        where T : class
    {
        var handler = new AsyncHandler<T?>(out var onComplete);
        impl!.LoadAsync(assetBundleName, assetName, handle =>
        {
            var asset = handle.Get(assetName) as T;
            handle.Release();
            onComplete(asset);
        });
        return handler;
    }

    public void CancelAll() => impl?.CancelAll();

    IEnumerator LoadProcess(string version, Action<bool> onComplete)
    {
        bool isLoaded = false;
        try
        {
            if (!string.IsNullOrEmpty(version) && version != CurrentVersion)
            {
                string url = $"{ContentHooks.AssetServerHost()}/AssetBundles/{AssetBundleDef.GetPlatformName()}/masterdata/{version}";
                yield return impl!.UpdateManifest(url, "masterdata", null);
                if (impl.GetManifestLoadStatus() != ManifestLoadStatus.Complete)
                    yield break;
                var loads = new Tables().All.Select(table => LoadAsync<MasterTableAsset>(table.BundleName, table.RowName)).ToArray();
                while (loads.Any(load => !load.IsDone) && !loads.Any(HasFailed))
                    yield return null;
                if (loads.Any(HasFailed))
                    yield break;
                // Together, so that no screen ever joins rows of two versions.
                foreach (var load in loads)
                    load.Result!.Table.Install();
                CurrentVersion = version;
            }
            isLoaded = true;
        }
        finally
        {
            onComplete(isLoaded);
        }
    }

    static bool HasFailed(AsyncHandler<MasterTableAsset?> load) => load is { IsDone: true, Result: null };
}
