/*
 * Exercises the sprite loader against bundles published on a test content server: what it shows
 * while loading, who gets called back, and how it counts the holders of a cached picture. Each
 * test requests pictures through Set, GetSprite or a preload, runs the stage until the callbacks
 * have arrived, and then measures the holds with CountOf. That measurement gives the holds back,
 * so it comes after the other checks on the same picture.
 */
using Orvane.Manager;
using SkiaSharp;

namespace Orvane.Tests;

public sealed class SpriteLoaderTests : IDisposable
{
    readonly ContentStage content = new();
    readonly SpriteLoader loader = new();
    readonly Sprite placeholder = new("placeholder", Texture.Clear);

    public SpriteLoaderTests()
    {
        Resources.Register(SpriteLoader.LOADING_IMAGE, () => placeholder);
        loader.Initialize();
        var shelf = content.Assets("1");
        shelf.Add("shop", Pictures("sword", "bow"));
        shelf.Add("hero", Pictures("0", "base_clut"));
        shelf.Publish();
        // The manifest update is awaited so that the bundles published just before are known when
        // a test asks for its first picture.
        content.Wait(AssetBundleManager.I.UpdateManifest("1"));
    }

    public void Dispose() => content.Dispose();

    static byte[] Pictures(params string[] names)
    {
        using var picture = new SKBitmap(8, 8);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        var writer = new BundleWriter();
        int sheet = writer.AddTexture("sheet", data.Span, isShared: true);
        foreach (string name in names)
            writer.AddSprite(name, sheet, new Rect(0, 0, 4, 4));
        return writer.ToFile();
    }

    static Image NewImage() => GameObject.Ui("image").Place().Add<Image>();

    /// <summary>How often the sprite can be given back until the next showing has to load it again.</summary>
    int CountOf(string bundle, string file)
    {
        // Each look at a cached sprite takes a hold of its own, so two are given back: the one
        // just taken and one from before. With two holders the count goes 2, 3, 1, then 1, 2, 0,
        // and the next look gets the placeholder, so the result is 2. That last look starts a new
        // load.
        int count = 0;
        while (loader.GetSprite(bundle, file) != placeholder)
        {
            loader.Clear(bundle, file);
            loader.Clear(bundle, file);
            count++;
        }
        return count;
    }

    [Fact]
    public void A_picture_shows_its_placeholder_first_and_comes_at_once_when_cached()
    {
        Image first = NewImage(),
            second = NewImage();
        int told = 0;
        loader.Set(first, "shop", "sword", () => told++);
        Assert.Same(placeholder, first.Sprite);
        content.Stage.Await(() => told == 1);
        Assert.Equal("sword", first.Sprite!.Name);
        loader.Set(second, "shop", "sword");
        Assert.Same(first.Sprite, second.Sprite);
        Assert.Equal(2, CountOf("shop", "sword"));
    }

    [Fact]
    public void Overlapping_loads_count_every_holder()
    {
        Image[] images = [NewImage(), NewImage(), NewImage()];
        int told = 0;
        foreach (var image in images)
            loader.Set(image, "shop", "bow", () => told++);
        images[2].GameObject.DestroyNow();
        content.Stage.Await(() => told == 2);
        // The load of the destroyed image reports to nobody.
        Workers.WaitUntilAtMost(0, TimeSpan.FromMinutes(1));
        content.Stage.Frames(10);
        Assert.Same(images[0].Sprite, images[1].Sprite);
        // Three although only two callbacks came: the load for the destroyed image still took its
        // hold, which is why the workers and some frames had to finish first.
        Assert.Equal(3, CountOf("shop", "bow"));
    }

    [Fact]
    public void The_picture_asked_for_last_stays()
    {
        var image = NewImage();
        var told = new List<string>();
        var secondCame = new TaskCompletionSource();
        // Holds back the shop bundle until the hero picture has arrived, so the picture asked for
        // first is sure to come last.
        content.Server.Fault = async context =>
        {
            if (context.Request.Path.Value!.EndsWith("/shop"))
                await secondCame.Task;
            return false;
        };
        loader.Set(image, "shop", "sword", () => told.Add("sword"));
        loader.Set(image, "hero", "0", () =>
        {
            told.Add("0");
            secondCame.SetResult();
        });
        content.Stage.Await(() => told.Count == 2);
        Assert.Equal(("0", "sword"), (image.Sprite!.Name, told[1]));
        // The late picture is not shown, but its load was reported and counts one hold like the
        // other.
        Assert.Equal((1, 1), (CountOf("shop", "sword"), CountOf("hero", "0")));
    }

    [Fact]
    public void Giving_back_during_the_load_counts_on_arrival()
    {
        int told = 0;
        loader.GetSprite("shop", "sword", _ => told++);
        loader.Clear("shop", "sword");
        loader.Clear("shop", "sword");
        content.Stage.Await(() => told == 1);
        // One request given back twice before it arrives leaves nothing cached, though its
        // callback still runs.
        Assert.Equal(0, CountOf("shop", "sword"));
    }

    [Fact]
    public void Preloads_fill_the_cache_once()
    {
        int told = 0;
        loader.PreLoadSprites([("shop", "sword"), ("shop", "bow"), ("shop", "missing")], () => told++);
        loader.PreLoadDotSprite(("hero", "0"), () => told++);
        content.Stage.Await(() => told == 2);
        loader.PreLoadSprites([("shop", "sword")], () => told++);
        loader.PreLoadDotSprite(("hero", "0"), () => told++);
        // No frame runs between the second preloads and this check, so both must call back at once
        // from the cache. The missing picture did not keep the first preload from finishing.
        Assert.Equal(4, told);
        Assert.Equal(["sword", "bow"], loader.GetSprites("shop", ["sword", "bow"]).Select(sprite => sprite!.Name));
        // Sword has one hold from its preloads and one from GetSprites; the repeated preload added
        // none. The dot preload of "0" also brought in base_clut, again with a single hold.
        Assert.Equal((2, 1), (CountOf("shop", "sword"), CountOf("hero", "base_clut")));
        Sprite?[]? all = null;
        // One picture that is not cached turns the whole immediate answer into placeholders, even
        // for bow, which is. The callback then brings bow and a null for the missing one.
        Assert.Equal([placeholder, placeholder], loader.GetSprites("shop", ["bow", "missing"], sprites => all = sprites));
        content.Stage.Await(() => all != null);
        Assert.Equal(["bow", null], all!.Select(sprite => sprite?.Name));
    }
}
