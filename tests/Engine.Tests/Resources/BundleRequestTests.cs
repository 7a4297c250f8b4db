/*
 * Sends bundle requests to a local file server, with a cache inside a temporary folder, and checks
 * what is answered, stored and thrown away. The constructor puts a new cache into the static
 * BundleCache.Current, and the test framework makes a new instance for each test, so each begins
 * with nothing stored. Get sends a request and waits for it with BundleTests.Await, which runs the
 * work posted to the main thread meanwhile.
 */
namespace Engine.Tests;

public sealed class BundleRequestTests : IDisposable
{
    readonly FileServer server = new();
    readonly TestFolder folder = new();
    readonly byte[] file = Write("hello");
    readonly Hash128 hash;

    public BundleRequestTests()
    {
        BundleCache.Current = new BundleCache(folder.File("cache"));
        server.Files["/a"] = file;
        // Taken from the same bytes that the server hands out, so a different file under this
        // address doesn't fit the request's ContentHash.
        hash = new Bundle("a", file).Hash;
    }

    public void Dispose()
    {
        server.Dispose();
        folder.Dispose();
    }

    static byte[] Write(string text)
    {
        var writer = new BundleWriter();
        writer.AddText("text", text);
        return writer.ToFile();
    }

    /// <summary>
    /// The key is written "Shop/A" while the tests ask the cache for "shop/a", so they also check
    /// that case doesn't matter.
    /// </summary>
    BundleRequest Get(string path = "/a") =>
        BundleTests.Await(
            new BundleRequest(server.Url + path)
            {
                CacheKey = ("Shop/A", hash),
                ContentHash = hash,
                Timeout = TimeSpan.FromSeconds(2),
            }.Send()
        );

    /// <summary>
    /// Fails unless exactly one file lies anywhere below the folder, so each use also shows that no
    /// second file was left there.
    /// </summary>
    string StoredFile => Assert.Single(Directory.GetFiles(folder.Path, "*", SearchOption.AllDirectories));

    [Fact]
    public void A_bundle_comes_from_the_cache_the_second_time()
    {
        Assert.False(BundleCache.Current.Contains("shop/a", hash));
        Assert.Equal((200, false), (Get().StatusCode, Get().HasTransportFailed));
        Assert.Equal("hello", ((TextAsset)Get().Bundle!.Load("text")[0]).Text);
        // Get has run three times by now, but one question reached the server: the other two
        // answers came from the cache.
        Assert.Single(server.Asked);
        Assert.True(BundleCache.Current.Contains("shop/a", hash));
        Assert.DoesNotContain("shop", StoredFile);
    }

    [Fact]
    public void A_damaged_cache_file_is_thrown_away_and_fetched_again()
    {
        Get();
        // The entry stays in its place but lacks its last three bytes, so it must be checked when
        // read and not just found.
        File.WriteAllBytes(StoredFile, file[..^3]);
        Assert.NotNull(Get().Bundle);
        Assert.Equal(file, File.ReadAllBytes(StoredFile));
        Assert.Equal(2, server.Asked.Count);
    }

    [Theory]
    [InlineData("cut")]
    [InlineData("foreign")]
    [InlineData("page")]
    [InlineData("closed")]
    public void A_bad_answer_counts_as_transport_failure_and_leaves_nothing_behind(string kind)
    {
        // "cut" lacks one byte, "foreign" is a whole bundle with another hash, and the last two
        // kinds get a text that is no bundle.
        server.Files["/a"] = kind switch
        {
            "cut" => file[..^1],
            "foreign" => Write("other"),
            _ => "<html>"u8.ToArray(),
        };
        if (kind == "closed")
            server.Drop(1);
        var request = Get();
        Assert.True(request.HasTransportFailed);
        Assert.Null(request.Bundle);
        Assert.Empty(Directory.GetFiles(folder.Path, "*", SearchOption.AllDirectories));
    }

    [Fact]
    public void An_error_status_is_no_transport_failure()
    {
        var request = Get("/missing");
        // The server did answer, so the status is passed on and there is simply no bundle.
        Assert.Equal((404, false, null), (request.StatusCode, request.HasTransportFailed, request.Bundle));
    }

    [Fact]
    public void Time_outs_and_aborts_end_the_request()
    {
        // Holds the answer back for five seconds, far longer than the 50 milliseconds that the
        // first request allows.
        server.Fault = async context =>
        {
            await Task.Delay(5000, context.RequestAborted);
            return true;
        };
        Assert.True(BundleTests.Await(new BundleRequest(server.Url) { Timeout = TimeSpan.FromMilliseconds(50) }.Send()).HasTransportFailed);
        var request = new BundleRequest(server.Url).Send();
        Assert.False(request.IsDone);
        request.Abort();
        // No posted work is run after Abort, so the request must be ended by the time Abort
        // returns.
        Assert.True(request.IsDone && request.HasTransportFailed);
    }

    [Fact]
    public void Only_the_wanted_versions_stay()
    {
        var old = new Hash128(1, 1, 1, 1);
        BundleCache.Current.Write("Shop/A", old, file);
        // Has the same old hash under another name, which shows that clearing goes by name and
        // hash together.
        BundleCache.Current.Write("other", old, file);
        Get();
        BundleCache.Current.ClearOtherVersions("shop/a", hash);
        Assert.Equal(
            (false, true, true),
            (
                BundleCache.Current.Contains("shop/a", old),
                BundleCache.Current.Contains("shop/a", hash),
                BundleCache.Current.Contains("other", old)
            )
        );
        Assert.True(Folders.FreeBytes(BundleCache.Current.Folder) > 0);
        BundleCache.Current.ClearAll();
        Assert.False(BundleCache.Current.Contains("shop/a", hash));
        // The cache's own folder must be gone too, as it lies directly in this one.
        Assert.Empty(Directory.GetFileSystemEntries(folder.Path));
    }
}
