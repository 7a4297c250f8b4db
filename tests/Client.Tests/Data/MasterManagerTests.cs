/*
 * Checks that the game's tables are exchanged as a whole. Publish puts a version on the server
 * with one telltale row in "Tips", and looking up that row shows which version is installed. Load
 * runs over several frames and ends with false after a failure, a cancel or while another load is
 * running. A failed load leaves the tables in use as they were, and a later one must be able to
 * succeed.
 */
using Orvane.Manager;
using Orvane.Model.Master;

namespace Orvane.Tests;

public sealed class MasterManagerTests : IDisposable
{
    readonly ContentStage content = new();

    public void Dispose() => content.Dispose();

    /// <summary>All tables of a version; "Tips" holds one row with this id.</summary>
    void Publish(string version, int tipsId, string without = "")
    {
        var shelf = content.Masters(version);
        var tables = new Tables();
        tables.Of<Tips>().SetObjectArray([new Tips { id = tipsId }]);
        foreach (var table in tables.All)
            if (table.RowName != without)
                shelf.Add(table.BundleName, MasterTableAsset.ToBundle(table));
        shelf.Publish();
    }

    [Fact]
    public void A_version_is_installed_whole_or_not_at_all()
    {
        Publish("1", 11);
        // Only "Weapon" is missing here; the "Tips" of this version is complete and still must not
        // be installed.
        Publish("2", 12, without: "Weapon");
        Publish("3", 13);
        Assert.True(content.Wait(MasterManager.I.Load("1")));
        Assert.Equal((true, true), (TipsContainer.Get(11) != null, TipsIsAlone()));

        Assert.False(content.Wait(MasterManager.I.Load("2")));
        Assert.Equal(("1", true), (MasterManager.I.CurrentVersion, TipsContainer.Get(11) != null));

        // Requests of the failed load may still be arriving.
        int Asked() => content.Server.Asked.Count(path => !path.Contains("/masterdata/2/"));
        // Loading the current version or an empty one succeeds without a request.
        int asked = Asked();
        Assert.True(content.Wait(MasterManager.I.Load("1")) && content.Wait(MasterManager.I.Load("")));
        Assert.Equal(asked, Asked());

        var load = MasterManager.I.Load("3");
        // A load is refused at once while another runs, even for the same version, and doesn't
        // disturb the first.
        Assert.False(MasterManager.I.Load("3").Result);
        Assert.True(content.Wait(load));
        Assert.Equal(("3", true), (MasterManager.I.CurrentVersion, TipsContainer.Get(13) != null));

        static bool TipsIsAlone() => TipsContainer.Array.Length == 1;
    }

    [Fact]
    public void Damaged_tables_and_cancels_end_the_load_with_false()
    {
        Publish("1", 11);
        Publish("2", 12);
        content.Wait(MasterManager.I.Load("1"));
        content.Stage.ExpectLog("was not loaded");
        // This is the array that the server sends, so flipping a bit damages the answer in place
        // and flipping it again mends it.
        byte[] table = content.Server.Files["/AssetBundles/Android/masterdata/2/master/tips"];
        table[^1] ^= 1;
        Assert.False(content.Wait(MasterManager.I.Load("2")));
        Assert.NotNull(TipsContainer.Get(11));

        table[^1] ^= 1;
        // One cancel for each step of a load: the manifest, the size list and the tables.
        foreach (string place in new[] { "/masterdata/2/masterdata", "/masterdata/2/ABSizeList", "/master/" })
        {
            bool isReached = false;
            content.Server.Fault = async context =>
            {
                if (!context.Request.Path.Value!.Contains(place))
                    return false;
                isReached = true;
                await Task.Delay(20000, context.RequestAborted);
                return true;
            };
            var load = MasterManager.I.Load("2");
            // The cancel must wait until the server holds the request, or it would hit an earlier
            // step than the one meant.
            content.Stage.Await(() => isReached);
            MasterManager.I.CancelAll();
            Assert.False(content.Wait(load));
        }
        content.Server.Fault = _ => Task.FromResult(false);
        // The cancelled loads must leave nothing behind that blocks this one.
        Assert.True(content.Wait(MasterManager.I.Load("2")));
    }

    [Fact]
    public void A_second_start_fetches_only_the_master_manifest_and_its_size_list()
    {
        Publish("1", 11);
        content.Start("a", "b");
        content.Wait(MasterManager.I.Load("1"));
        content.Wait(AssetBundleManager.I.MultiPreloadAsync(["a", "b"], false, null));
        // Requests beyond this count belong to the second start.
        int asked = content.Server.Asked.Count;

        // Unloading drops the managers but not the cache on disk, as when the application is
        // started again.
        MasterManager.Unload();
        AssetBundleManager.Unload();
        content.Wait(AssetBundleManager.I.UpdateManifest("1"));
        Assert.True(content.Wait(MasterManager.I.Load("1")));
        Assert.Equal(0, AssetBundleManager.I.GetDownloadSize(AssetBundleManager.DownloadType.FULL_DOWNLOAD, false));
        // The asset manifest isn't among these: like the tables, it comes from the cache.
        Assert.Equal(["masterdata", "ABSizeList"], content.Server.Asked.Skip(asked).Select(Path.GetFileName));
    }
}
