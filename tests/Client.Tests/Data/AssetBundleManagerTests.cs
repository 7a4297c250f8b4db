/*
 * Exercises the asset bundle manager against a file server on a test stage: following a version,
 * choosing what to download, loading, asking the player after a failure, and the tutorial mode.
 * Each test gets its own ContentStage, whose Start publishes version 1 and makes it current.
 * Results come through handlers that need frames to finish, so tests wait with content.Wait or
 * Stage.Await and read Result directly where the answer must be there at once. Server.Fault and
 * Server.Drop cause the failures, and Server.Count shows what was really requested.
 */
using Orvane.Manager;
using Vorn;
using static Orvane.Manager.AssetBundleManager;

namespace Orvane.Tests;

public sealed class AssetBundleManagerTests : IDisposable
{
    readonly ContentStage content = new();

    static AssetBundleManager Manager => AssetBundleManager.I;

    public void Dispose() => content.Dispose();

    [Fact]
    public void A_version_counts_once_its_manifest_is_there()
    {
        int updates = 0;
        Manager.OnManifestUpdated += () => updates++;
        // An empty version answers None at once and raises no update.
        Assert.Equal(ManifestLoadStatus.None, Manager.UpdateManifest("").Result);
        content.Start("a");
        Assert.Equal(("1", true, 1), (Manager.CurrentVersion, Manager.Loaded, updates));
        Assert.Equal(ManifestLoadStatus.Complete, Manager.UpdateManifest("1").Result);

        // Version 2 was never published. The failed switch must leave version 1 current and raise
        // no update.
        content.Stage.ExpectLog("answered 404");
        Assert.Equal(ManifestLoadStatus.Error, content.Wait(Manager.UpdateManifest("2")));
        Assert.Equal(("1", 1), (Manager.CurrentVersion, updates));

        // The server goes back to the version in use.
        Assert.Equal(ManifestLoadStatus.Complete, Manager.UpdateManifest("1").Result);
    }

    /// <summary>
    /// Battle background 5 is left out while 700000010 belongs to the base, so the folder alone
    /// doesn't decide.
    /// </summary>
    [Theory]
    [InlineData("sound/bgm12", false)]
    [InlineData("sound/bgmmenucommon", true)]
    [InlineData("prefab/background/battle/5", false)]
    [InlineData("prefab/background/battle/700000010", true)]
    [InlineData("texture/storyloom/1", false)]
    [InlineData("texture/enemy/1", true)]
    public void The_base_download_leaves_out_what_single_screens_need(string name, bool isBase)
    {
        content.Start(name);
        Assert.Equal(isBase ? [name] : [], Manager.GetBaseAssetBundleNames());
        Assert.Equal(isBase, Manager.GetDownloadSize(DownloadType.BASE_DOWNLOAD, false) > 0);
        Assert.True(Manager.GetDownloadSize(DownloadType.FULL_DOWNLOAD, false) > 0);
        Assert.Equal(0, Manager.GetDownloadSize((DownloadType)9, true));
    }

    /// <summary>The town waits for the pictures of a hundred bundles that are there already.</summary>
    [Fact]
    public void Cached_bundles_follow_each_other_without_idle_frames()
    {
        string[] names = [.. Enumerable.Range(0, 40).Select(i => $"b{i}")];
        content.Start(names);
        // This round fills the disk cache, and releasing the handles lets go of the bundles before
        // the round that is measured.
        foreach (var handle in content.Wait(Manager.MultiLoadAsync(names)))
            handle.Release();

        var load = Manager.MultiLoadAsync(names);
        int frames = 0;
        for (; !load.IsDone; frames++)
        {
            // Background work is waited out before each frame, so the count shows the frames that
            // the loader itself uses up and not the speed of the disk.
            Assert.True(Workers.WaitUntilAtMost(0, TimeSpan.FromMinutes(1)));
            content.Stage.Frames(1);
        }
        // One frame for each group of LOAD_PROCESS_MAX bundles is allowed, and four more for the
        // beginning and the end.
        Assert.InRange(frames, 1, names.Length / AssetBundleDef.LOAD_PROCESS_MAX + 4);
    }

    [Fact]
    public void Many_handles_come_in_the_order_of_their_names()
    {
        content.Start("a", "b", "c");
        // Only the first bundle is held back, so a list in order of arrival would put it last.
        content.Server.Fault = async context =>
        {
            if (context.Request.Path.Value!.EndsWith("/a"))
                await Task.Delay(100);
            // False lets the server go on and answer with the file.
            return false;
        };
        var handles = content.Wait(Manager.MultiLoadAsync(["a", "b", "c"]));
        Assert.Equal(["a/text", "b/text", "c/text"], handles.Select(handle => handle.Get<TextAsset>("text")!.Text));
        Assert.Empty(content.Wait(Manager.MultiLoadAsync(Array.Empty<string>())));
    }

    [Fact]
    public void Preloads_tell_their_progress_and_fill_the_cache()
    {
        content.Start("a", "b", "c", "d");
        var progress = new List<float>();
        Assert.True(content.Wait(Manager.MultiPreloadAsync(["a", "b", "c", "d"], false, progress.Add)));
        Assert.Equal([0.25f, 0.5f, 0.75f, 1], progress);
        Assert.Equal(["a", "b", "c", "d"], Manager.GetCachedAssetBundleNames());
        // With all four in the cache a full download costs nothing, while a restoration, asked for
        // with true, still counts bundles that are there.
        Assert.Equal(0, Manager.GetDownloadSize(DownloadType.FULL_DOWNLOAD, false));
        Assert.True(Manager.GetDownloadSize(DownloadType.RESTORATION_DOWNLOAD, true) > 0);
        Assert.True(content.Wait(Manager.MultiPreloadAsync([], false, null)));
    }

    [Fact]
    public void A_lost_server_asks_the_player_and_goes_on_where_it_stopped()
    {
        content.Start("a", "b");
        content.Stage.ExpectLog("was not loaded");
        // A handler without a result keeps the question open until the test completes it.
        content.Answer = new AsyncHandler<bool>();
        content.Server.Drop(int.MaxValue, "/b");
        var preload = Manager.MultiPreloadAsync(["a", "b"], false, null);
        content.Stage.Await(() => content.Questions > 0);
        // The server has to be back before the player says yes, or the new attempt could fail and
        // ask again.
        content.Server.Fault = _ => Task.FromResult(false);
        content.Answer.Complete(true);
        Assert.True(content.Wait(preload));
        // "a" had arrived before the loss, so trying again must not fetch it a second time.
        Assert.Equal(1, content.Server.Count("/a"));
    }

    [Fact]
    public void Giving_up_returns_to_the_title_once_and_holds_the_screen()
    {
        content.Start("a", "b");
        content.Stage.ExpectLog("was not loaded");
        content.Server.Drop(int.MaxValue);
        // ContentStage answers the question with false unless told otherwise, which is the player
        // giving up.
        var task = Tasks.Run(Manager.DownloadPreloadAssetBundles(["a", "b"]));
        content.Stage.Await(() => content.Returns > 0);
        // More frames give a second question or return the chance to show up. The task must still
        // be running, since its end would let the caller go on without the bundles.
        content.Stage.Frames(3);
        Assert.Equal((true, 1, 1), (task.IsRunning, content.Questions, content.Returns));
    }

    [Fact]
    public void A_cancel_holds_the_screen_without_a_question_or_a_second_return()
    {
        content.Start("a", "b");
        // The answer is held until the request is aborted, so that the cancel meets a download in
        // progress.
        content.Server.Fault = async context =>
        {
            await Task.Delay(20000, context.RequestAborted);
            return true;
        };
        var task = Tasks.Run(Manager.DownloadPreloadAssetBundles(["a", "b"]));
        content.Stage.Await(() => content.Server.Count("/a") > 0);
        Manager.CancelAll();
        content.Stage.Frames(3);
        Assert.Equal((true, 0, 0), (task.IsRunning, content.Questions, content.Returns));
    }

    [Fact]
    public void The_search_names_missing_bundles_or_the_dependency_they_lack()
    {
        var shelf = content.Assets("1");
        shelf.AddTexts("a", "text", "common", "other");
        shelf.AddTexts("b");
        shelf.AddTexts("common");
        shelf.AddTexts("other");
        shelf.Publish();
        content.Wait(Manager.UpdateManifest("1"));
        // "a" is asked for twice and named once. As it is missing itself, its dependencies are not
        // named.
        Assert.Equal(["a", "b"], content.Wait(Manager.FindCacheMissingAssetBundleNames(["a", "b", "a"]))!);
        content.Wait(Manager.PreloadAsync("a"));
        // Now "a" is cached but can't be used without "common", so the dependency is named in its
        // place.
        BundleCache.Current.Remove("common", Bundle.HashOf(shelf["common"]));
        Assert.Equal(["common", "b"], content.Wait(Manager.FindCacheMissingAssetBundleNames(["a", "b"]))!);
    }

    [Fact]
    public void The_tutorial_loads_from_copies_in_the_application()
    {
        content.Start("shop");
        // The copy holds another text than the bundle on the server, "shop/text", so the text
        // tells which of the two was loaded.
        Resources.Register(TutorialAssetReferences.PathOf("Shop"), () => new TextAsset("copy"u8.ToArray()) { Name = "text" });
        Manager.SetTutorialMode(true);
        Assert.Equal("copy", content.Wait(Manager.LoadAsync("Shop", "other")).Get<TextAsset>("text")!.Text);
        Assert.True(Manager.PreloadAsync("shop").Result);
        content.Stage.ExpectLog("no copy of the bundle \"unknown\"");
        Assert.True(content.Wait(Manager.LoadAsync("unknown")).IsError);
        // Until here the tutorial mode has kept requests for this bundle off the server; the
        // preload below passes true and fetches it all the same.
        Assert.Equal(0, content.Server.Count("/shop"));
        Assert.True(content.Wait(Manager.MultiPreloadAsync(["shop"], true, null)));
        Assert.Equal(1, content.Server.Count("/shop"));
        Manager.SetTutorialMode(false);
        Assert.Equal("shop/text", content.Wait(Manager.LoadAsync("shop")).Get<TextAsset>("text")!.Text);
    }

    /// <summary>
    /// A megabyte is 1,048,576 bytes here: 1,310,720 are 1.25 and show as 1.3, and a single byte
    /// already shows as 0.1.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 0.1)]
    [InlineData(104_857, 0.1)]
    [InlineData(1_310_720, 1.3)]
    [InlineData(1_572_864, 1.5)]
    public void Sizes_are_told_in_megabytes(int bytes, double shown) => Assert.Equal(shown, DownloadSize.ToMegaBytes(bytes));

    [Fact]
    public void A_dialog_tells_what_its_download_costs()
    {
        content.Start("a");
        var size = GameObject.Ui("size").Add<DownloadSize>();
        size.downloadSizeText = GameObject.Ui("text").Add<Text>();
        size.SetDownloadSizeText();
        Assert.Equal(("0.1 MB", true), (size.downloadSizeText.Value, size.DownloadByteSize > 0));
        // A number outside the enum has no size, and both the text and the byte count of the call
        // before must be overwritten.
        size.downloadType = (DownloadSize.DownloadType)7;
        size.SetDownloadSizeText();
        Assert.Equal(("0.0 MB", 0), (size.downloadSizeText.Value, size.DownloadByteSize));
    }
}
