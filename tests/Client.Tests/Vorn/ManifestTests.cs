/*
 * Checks how the library fetches, repeats, joins and rejects manifest updates, and what can be
 * read from the manifest and its size list. Most tests add a bundle, publish it and call Update on
 * the Delivery, then look at the returned status and at the number of requests. The last two need
 * no update and check the parsing of size lists and hashes directly.
 */
using Vorn.Utility;

namespace Vorn.Tests;

public sealed class ManifestTests : IDisposable
{
    readonly Delivery delivery = new();

    public void Dispose() => delivery.Dispose();

    [Fact]
    public void A_known_version_costs_no_traffic_and_none_is_fetched_anew()
    {
        delivery.Add("a").Publish();
        Assert.Equal(ManifestLoadStatus.Complete, delivery.Update("1"));
        Assert.Equal(ManifestLoadStatus.Complete, delivery.Update("1"));
        // An update asks for two files, the manifest and the size list. The second call with
        // version 1 asks for none, and the two without a version ask for two each, which makes 6.
        Assert.Equal(2, delivery.Server.Asked.Count);
        delivery.Update();
        delivery.Update();
        Assert.Equal(6, delivery.Server.Asked.Count);
    }

    [Fact]
    public void A_second_update_joins_one_that_is_under_way()
    {
        delivery.Add("a").Publish();
        int first = 0,
            second = 0;
        var handle = delivery.Library.UpdateManifest(delivery.Server.Url + "/v", "main", () => first++);
        // The call made meanwhile gets the running handle. Its own address and callback are
        // dropped, so second stays 0.
        Assert.Same(handle, delivery.Library.UpdateManifest("http://elsewhere", "main", () => second++));
        delivery.Stage.Await(() => handle.IsDone);
        // A wrong second call would get two more frames to arrive.
        delivery.Stage.Frames(2);
        Assert.Equal((1, 0), (first, second));
    }

    [Theory]
    [InlineData("main")]
    [InlineData("ABSizeList")]
    public void Three_lost_connections_are_made_good_and_four_are_not(string file)
    {
        delivery.Add("a").Publish();
        // The last round repeats the first, to show that a failed update uses up none of the next
        // one's attempts.
        foreach (
            var (losses, outcome) in new[]
            {
                (3, ManifestLoadStatus.Complete),
                (4, ManifestLoadStatus.NetworkError),
                (3, ManifestLoadStatus.Complete),
            }
        )
        {
            delivery.Server.Drop(losses, file);
            if (file == "main")
                delivery.Stage.ExpectLog("main was not loaded");
            Assert.Equal(outcome, delivery.Update());
        }
        Assert.NotNull(delivery.Library.GetManifestHandle());
    }

    [Fact]
    public void Damaged_files_are_fetched_again_and_then_fail_clearly()
    {
        delivery.Add("a").Publish();
        delivery.Stage.ExpectLog("main was not loaded");
        delivery.Stage.ExpectLog("Could not parse AssetBundlesizeList.");
        var (manifest, sizes) = (delivery.Server.Files["/v/main"], delivery.Server.Files["/v/ABSizeList"]);

        // One missing byte is enough to make the manifest unreadable. It is then fetched like a
        // lost file, once and three times more.
        delivery.Server.Files["/v/main"] = manifest[..^1];
        Assert.Equal(ManifestLoadStatus.NetworkError, delivery.Update("1"));
        Assert.Equal(4, delivery.Server.Count("main"));

        delivery.Server.Files["/v/main"] = manifest;
        delivery.Server.Files["/v/ABSizeList"] = sizes[..^3];
        Assert.Equal(ManifestLoadStatus.NetworkError, delivery.Update("1"));

        delivery.Server.Files["/v/ABSizeList"] = sizes;
        // The version is the same in all three updates, so a failed one must not settle it for
        // good.
        Assert.Equal(ManifestLoadStatus.Complete, delivery.Update("1"));
    }

    [Fact]
    public void A_bundle_without_a_manifest_is_an_error_and_leaves_the_old_one()
    {
        delivery.Add("a").Start();
        var before = delivery.Library.GetManifestHandle();
        delivery.Stage.ExpectLog("holds no manifest");
        // A sound bundle with the wrong content is an Error, not a NetworkError, and the handle
        // from before stays in use.
        delivery.Server.Files["/v/main"] = delivery.Server.Files["/v/a"];
        Assert.Equal(ManifestLoadStatus.Error, delivery.Update());
        Assert.Same(before, delivery.Library.GetManifestHandle());
    }

    [Fact]
    public void Sizes_count_each_missing_bundle_once_with_its_dependencies()
    {
        delivery.Add("a", "text", "common").Add("b", "text", "common").Add("common", "text1 text2").Start();
        var handle = delivery.Library.GetManifestHandle()!;
        int Size(string name) => delivery.Server.Files["/v/" + name].Length;
        int all = Size("a") + Size("b") + Size("common");

        // Neither the repeated a nor the shared common is counted twice, and B finds b.
        Assert.Equal(all, handle.GetRequiredDownloadSize(["a", "B", "a"], false));
        delivery.Load("a");
        Assert.True(handle.IsValid("A") && handle.IsValid("common") && !handle.IsValid("b"));
        // Loading a has also stored common, so only b is still to be fetched. With true, stored
        // bundles are counted as well.
        Assert.Equal(Size("b"), handle.GetRequiredDownloadSize(["a", "b"], false));
        Assert.Equal(all, handle.GetRequiredDownloadSize(["a", "b"], true));
        // A dependency stands before the bundle that needs it.
        Assert.Equal(["common", "a"], handle.GetAssetBundleNameWithDependencies("a"));
    }

    /// <summary>
    /// In the first row the third hash has no size and is left out, so 1 + 2 gives 3. In the second
    /// row the repeated hash keeps its first size, and the unknown field is passed over. Without
    /// hashes the list is empty, not null.
    /// </summary>
    [Theory]
    [InlineData("""{"Hashs":["a","b","a"],"Sizes":[1,2]}""", 3, 2)]
    [InlineData("""{"Hashs":["a","a"],"Sizes":[1,2],"more":0}""", 1, 1)]
    [InlineData("""{"Sizes":[1]}""", 0, 0)]
    public void A_size_list_is_read_as_far_as_both_arrays_reach(string json, int total, int count)
    {
        var list = AssetBundleSizeList.GetAssetBundleSizeListFromJson(json)!;
        Assert.Equal((total, count), (list.TotalSize, list.AssetBundleSizeDict.Count));
    }

    [Fact]
    public void A_version_text_is_hashed_the_way_the_server_does()
    {
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", FileUtil.ComputeHash128FromString("abc").ToString());
        Assert.Equal(0x98500190u, FileUtil.ComputeHash128FromString("abc").A);
        Assert.True(Hash128.TryParse("900150983cd24fb0d6963f7d28e17f72", out var hash));
        Assert.Equal(FileUtil.ComputeHash128FromString("abc"), hash);
        // The last character is no hexadecimal digit, so the parser must return false and not
        // throw.
        Assert.False(Hash128.TryParse("900150983cd24fb0d6963f7d28e17f7x", out _));
    }
}
