/*
 * Checks how bundles are downloaded, shared, released, cancelled and replaced. A test adds bundles
 * to its Delivery, calls Start so that the library knows them from a manifest, and then loads
 * them, either with Load, which waits, or with LoadAsync and an Await that runs the stage. Handles
 * of one bundle share a reference count, to which bundles that depend on it add as well, and the
 * bundle is unloaded when the count reaches zero. The server's counters show which requests were
 * really made.
 */
using Vorn.Standard;

namespace Vorn.Tests;

public sealed class BundleLoadTests : IDisposable
{
    readonly Delivery delivery = new();

    public void Dispose() => delivery.Dispose();

    /// <summary>
    /// The texts come from Shelf and read bundle/asset, so a result also shows which bundle it was
    /// taken from. Null means that the handle has no such asset.
    /// </summary>
    static string? Text(AssetHandle handle, string name) => handle.Get<TextAsset>(name)?.Text;

    [Fact]
    public void Two_loads_of_one_bundle_download_it_once_whatever_their_case()
    {
        delivery.Add("shop/item").Start();
        AssetHandle first = delivery.Library.LoadAsync("Shop/Item", null),
            second = delivery.Library.LoadAsync("shop/item", null);
        delivery.Stage.Await(() => first.IsDone && second.IsDone);
        Assert.Equal(("shop/item/text", "shop/item/text"), (Text(first, "TEXT"), Text(second, "text")));
        Assert.Equal(1, delivery.Server.Count("item"));
        Assert.Equal(2, first.GetReferenceCount());

        // A handle gives back its reference only once: after two releases the count falls from 2
        // to 1, not to 0.
        first.Release();
        first.Release();
        Assert.Equal((1, true), (second.GetReferenceCount(), delivery.IsLoaded(second)));
        // Releasing by name drops the last reference, again whatever the case of the name.
        delivery.Library.Release("SHOP/item");
        Assert.Equal(AssetBundleLoadStatus.Unloaded, second.GetAssetBundleStatus());
    }

    [Fact]
    public void Only_four_downloads_run_at_once()
    {
        for (int i = 0; i < 6; i++)
            delivery.Add("b" + i);
        delivery.Start();
        int running = 0,
            most = 0;
        var gate = new TaskCompletionSource();
        // Returning false lets the server answer as usual. Until the gate opens no request gets
        // that far, so running shows how many the library starts side by side.
        delivery.Server.Fault = async _ =>
        {
            most = Math.Max(most, Interlocked.Increment(ref running));
            await gate.Task;
            // The count falls before the answer goes out, so a download that takes the free place
            // is never counted beside the one it follows.
            Interlocked.Decrement(ref running);
            return false;
        };
        var handles = Enumerable.Range(0, 6).Select(i => delivery.Library.LoadAsync("b" + i, null)).ToArray();
        delivery.Stage.Await(() => running == 4);
        // A fifth download gets 20 more frames to show itself while the first four are still held.
        delivery.Stage.Frames(20);
        gate.SetResult();
        delivery.Stage.Await(() => handles.All(handle => handle.IsCompleted));
        Assert.Equal(4, most);
    }

    [Fact]
    public void A_shared_dependency_stays_until_the_last_bundle_that_needs_it()
    {
        delivery.Add("a", "text", "common").Add("b", "text", "common").Add("common").Start();
        AssetHandle a = delivery.Load("a"),
            b = delivery.Load("b"),
            common = delivery.Load("common");
        // The three references to common are its own handle, a and b.
        Assert.Equal((1, 3), (a.GetDependencyCount(), common.GetReferenceCount()));
        common.Release();
        a.Release();
        // After two of three releases b still needs common, so it must stay loaded.
        Assert.Equal(AssetBundleLoadStatus.Complete, common.GetAssetBundleStatus());
        b.Release();
        Assert.Equal(AssetBundleLoadStatus.Unloaded, common.GetAssetBundleStatus());
        Assert.Equal(1, delivery.Server.Count("common"));
    }

    /// <summary>The middle bundle is loaded for the top one first, then held by itself.</summary>
    [Fact]
    public void A_held_bundle_keeps_what_it_needs_whoever_loaded_it()
    {
        // The chain is top, middle, base, and top names only middle as its need.
        delivery.Add("top", "text", "middle").Add("middle", "text", "base").Add("base").Start();
        AssetHandle top = delivery.Load("top"),
            middle = delivery.Load("middle"),
            ground = delivery.Load("base");
        ground.Release();
        top.Release();
        // The handle of middle alone must now keep base loaded, although base has lost its own
        // handle and top is gone.
        Assert.Equal((true, true), (delivery.IsLoaded(middle), delivery.IsLoaded(ground)));
        middle.Release();
        Assert.Equal(AssetBundleLoadStatus.Unloaded, ground.GetAssetBundleStatus());
    }

    [Fact]
    public void Bundles_fail_with_a_dependency_and_nobody_waits_for_ever()
    {
        delivery.Add("a", "text", "common").Add("b", "text", "common").Add("common").Start();
        // The file goes after the manifest was published, so the library still expects common and
        // asks for it in vain.
        delivery.Server.Files.Remove("/v/common", out var common);
        delivery.Stage.ExpectLog("common was not loaded");
        AssetHandle a = delivery.Library.LoadAsync("a", null),
            b = delivery.Library.LoadAsync("b", null);
        delivery.Stage.Await(() => a.IsDone && b.IsDone);
        Assert.Equal((AssetLoadStatus.Error, AssetLoadStatus.Error), (a.Status, b.Status));
        Assert.Equal(AssetBundleLoadStatus.Error, a.GetAssetBundleStatus());

        // A failure isn't remembered: once the failed handles are released and the file is back,
        // the same name loads.
        a.Release();
        b.Release();
        delivery.Server.Files["/v/common"] = common!;
        Assert.Equal(AssetLoadStatus.Complete, delivery.Load("a").Status);
    }

    [Fact]
    public void Lost_connections_are_retried_and_a_name_that_no_manifest_lists_is_not_asked_for()
    {
        delivery.Add("a").Add("b").Start();
        delivery.Stage.ExpectLog("was not loaded");
        // Three lost connections still end well because the fourth attempt gets through. With four
        // lost, the load gives up with a network error.
        delivery.Server.Drop(3);
        Assert.Equal(AssetLoadStatus.Complete, delivery.Load("a").Status);
        delivery.Server.Drop(4);
        Assert.Equal(AssetBundleLoadStatus.NetworkError, delivery.Load("b").GetAssetBundleStatus());
        // The manifest doesn't list the unknown name, so the load must fail without a single
        // request.
        int asked = delivery.Server.Asked.Count;
        Assert.Equal(AssetLoadStatus.Error, delivery.Load("unknown").Status);
        Assert.Equal(asked, delivery.Server.Asked.Count);
    }

    [Fact]
    public void A_name_finds_every_asset_that_ends_with_it_and_a_preload_takes_none_out()
    {
        // The name 001 fits the assets 001 and icon_001, which makes two objects. As icon_002 is
        // left out, the handle doesn't count as all loaded.
        delivery.Add("icons", "001 icon_001 icon_002").Start();
        var named = delivery.Library.LoadAsync("icons", "001", null);
        var none = delivery.Library.LoadAsync("icons", "900", null);
        var preload = delivery.Library.PreloadAsync("icons", null);
        delivery.Stage.Await(() => named.IsDone && none.IsDone && preload.IsDone);
        Assert.Equal((2, "icon_001", false), (named.GetAssetObjectCount(), ((TextAsset)named.Get()!).Name, named.IsAllLoaded));
        // A name that fits nothing is no error: the load completes and hands out null.
        Assert.Equal((AssetLoadStatus.Complete, null), (none.Status, none.Get("900")));
        Assert.Equal((AssetLoadStatus.Complete, null), (preload.Status, preload.Get()));
        Assert.Null(named.Get<Asset>("001"));
    }

    [Fact]
    public void Cancelling_ends_every_request_once_and_new_ones_are_served()
    {
        // Six bundles and their dependency are more than the four downloads that run at once, so
        // the cancelling meets waiting requests as well as running ones.
        for (int i = 0; i < 6; i++)
            delivery.Add("b" + i, "text", "common");
        delivery.Add("common").Start();
        delivery.Server.Fault = async context =>
        {
            // The answer is held for 20 seconds, or until the client drops the request.
            await Task.Delay(20000, context.RequestAborted);
            return true;
        };
        var told = new List<string>();
        var handles = Enumerable
            .Range(0, 6)
            .Select(i => delivery.Library.LoadAsync("b" + i, handle => told.Add(handle.AssetBundleName)))
            .ToArray();
        delivery.Stage.Await(() => delivery.Server.Count("common") > 0);
        delivery.Library.CancelAll();
        // No frame runs between the cancelling and this line, so the callbacks must come from
        // within CancelAll, in the order of the requests.
        Assert.Equal(["b0", "b1", "b2", "b3", "b4", "b5"], told);
        Assert.All(handles, handle => Assert.Equal(AssetLoadStatus.Error, handle.Status));

        delivery.Server.Fault = _ => Task.FromResult(false);
        foreach (var handle in handles)
            handle.Release();
        Assert.Equal(AssetLoadStatus.Complete, delivery.Load("b5").Status);
        // The later load passes no callback, so a seventh entry would mean that a cancelled
        // request was reported twice.
        Assert.Equal(6, told.Count);
    }

    [Fact]
    public void A_handle_released_early_ends_its_request_and_keeps_nothing_loaded()
    {
        delivery.Add("a", "text", "common").Add("common").Start();
        int told = 0;
        var handle = delivery.Library.LoadAsync("a", _ => told++);
        delivery.Stage.Await(() => delivery.Server.Count("common") > 0);
        // ReleaseAll refuses to work while a request is held. Once its only handle is released,
        // the same call goes through, even though the download had already begun.
        Assert.Throws<InvalidOperationException>(delivery.Library.ReleaseAll);
        handle.Release();
        delivery.Library.ReleaseAll();
        // Releasing doesn't swallow the callback: it still comes, and the check below sees that it
        // came only once.
        delivery.Stage.Await(() => told == 1);
        Assert.Equal(ManifestLoadStatus.Complete, delivery.Update());
        Assert.Equal((AssetLoadStatus.Unloaded, AssetBundleLoadStatus.Unloaded, 1), (handle.Status, handle.GetAssetBundleStatus(), told));
        Assert.Equal(AssetLoadStatus.Complete, delivery.Load("a").Status);
    }

    [Fact]
    public void A_new_manifest_unloads_the_bundles_of_the_old_one_and_their_objects_stay()
    {
        delivery.Add("a").Start();
        var handle = delivery.Load("a");
        var text = handle.Get<TextAsset>("text")!;
        // Publishing the same name with another asset changes the bundle, and Start makes the
        // library take over the new manifest.
        delivery.Add("a", "other").Start();
        // The old bundle is unloaded although its handle was never released, but the text already
        // taken from it stays readable.
        Assert.Equal((AssetBundleLoadStatus.Unloaded, "a/text"), (handle.GetAssetBundleStatus(), text.Text));
        Assert.Equal("a/other", Text(delivery.Load("a"), "other"));
        delivery.Library.Shutdown();
        delivery.Owner.GameObject.DestroyNow();
        Assert.Throws<InvalidOperationException>(() => delivery.Library.UpdateManifest("http://x", "main", null));
    }
}
