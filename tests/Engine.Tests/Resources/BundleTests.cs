/*
 * Checks bundles from writing to loading: finding assets by path, sharing one asset among others,
 * reading from several threads, and refusing damaged data. Most tests build a file in memory with
 * BundleWriter and open it as a Bundle. Await is also used by the tests of bundle requests, since
 * loads end only when somebody runs the work posted to the main thread. The last test covers the
 * manifest, which lists bundles with their hashes and dependencies.
 */
using System.Diagnostics;

namespace Engine.Tests;

public class BundleTests
{
    /// <summary>
    /// Each text contains its own path, so a mixed-up asset shows in its content. The name hides
    /// System.IO.File within this class, which is why that one is written out in full below.
    /// </summary>
    static byte[] File(params string[] texts)
    {
        var writer = new BundleWriter();
        foreach (string text in texts)
            writer.AddText(text, $"text of {text}");
        return writer.ToFile();
    }

    /// <summary>Runs posted work until the thing has ended.</summary>
    internal static T Await<T>(T thing)
        where T : Waitable
    {
        // The calling thread plays the main thread here. Merely sleeping would hang a load whose
        // last step is posted; after 20 seconds the assertion below fails instead.
        for (var watch = Stopwatch.StartNew(); !thing.IsDone && watch.Elapsed.TotalSeconds < 20; Thread.Yield())
            MainThread.RunPosted();
        Assert.True(thing.IsDone);
        return thing;
    }

    [Fact]
    public void Assets_are_found_by_path_without_regard_to_case()
    {
        var bundle = new Bundle("story", File("Intro", "end"));
        Assert.Equal(["Intro", "end"], bundle.AssetPaths);
        Assert.Equal("text of Intro", Assert.IsType<TextAsset>(Assert.Single(bundle.Load("intro"))).Text);
        Assert.Empty(bundle.Load("missing"));
        Assert.Equal(2, Await(bundle.LoadAsync()).Objects!.Length);
        // Both ways of loading must hand out the same object, so what has been loaded is kept by
        // the bundle.
        Assert.Same(bundle.Load("end")[0], Await(bundle.LoadAsync("END")).Objects![0]);
    }

    [Fact]
    public void A_shared_asset_serves_the_others_and_is_not_handed_out()
    {
        // The first function turns the bytes into a raw value, here 7 or 8; the second makes the
        // finished object from it and can reach the asset named by "uses".
        AssetKind.Register("frame", (_, bytes) => bytes.Span[0], (number, source) => (source.Name, number, source.Used<TextAsset>()));
        var writer = new BundleWriter();
        // Must be added before the frames, which refer to it by the number returned here.
        int sheet = writer.Add(TextAsset.Kind, "sheet", "x"u8, isShared: true);
        writer.Add("frame", "0", [7], uses: sheet);
        writer.Add("frame", "1", [8], uses: sheet);

        var bundle = new Bundle("hero", writer.ToFile());
        // The cast would fail on the sheet itself, so this also shows that a shared asset is left
        // out of the results.
        var frames = Await(bundle.LoadAsync()).Objects!.Cast<(string Name, byte Number, TextAsset Sheet)>().ToArray();
        Assert.Equal([("0", 7), ("1", 8)], frames.Select(frame => (frame.Name, (int)frame.Number)));
        Assert.Same(frames[0].Sheet, frames[1].Sheet);
    }

    [Fact]
    public void Frames_that_are_asked_for_one_by_one_share_one_decoding_of_their_sheet()
    {
        int decoded = 0;
        // The count is boxed anew at each decoding, so a second decoding would also give a
        // different object to the Same check below. Interlocked keeps the count right if decoding
        // happens on several threads.
        AssetKind.Register("counted sheet", (_, _) => Interlocked.Increment(ref decoded));
        AssetKind.Register("counted frame", (_, _) => "", (_, source) => source.Used<object>());
        var writer = new BundleWriter();
        int sheet = writer.Add("counted sheet", "sheet", [], isShared: true);
        for (int i = 0; i < 8; i++)
            writer.Add("counted frame", $"{i}", [], uses: sheet);

        var bundle = new Bundle("hero", writer.ToFile());
        // All eight loads are started before the first is awaited, so they can meet at the sheet
        // while it isn't decoded yet.
        AssetLoad[] loads = [.. bundle.AssetPaths.Select(path => bundle.LoadAsync(path))];
        object[] sheets = [.. loads.Select(load => Assert.Single(Await(load).Objects!))];
        Assert.Equal(1, decoded);
        Assert.All(sheets, one => Assert.Same(sheets[0], one));
    }

    [Fact]
    public void Damaged_and_foreign_files_are_refused()
    {
        byte[] whole = File("a", "b");
        Assert.Equal(new Bundle("x", whole).Hash, new Bundle("x", File("a", "b")).Hash);
        for (int length = 0; length < whole.Length; length++)
            Assert.Throws<InvalidDataException>(() => new Bundle("x", whole[..length]));
        for (int place = 0; place < whole.Length; place++)
        {
            byte[] altered = [.. whole];
            // Flips one bit in every byte in turn, header included; none may go unnoticed.
            altered[place] ^= 0x10;
            Assert.Throws<InvalidDataException>(() => new Bundle("x", altered));
        }
    }

    /// <summary>Files whose hash fits but whose content is nonsense: made by a broken tool.</summary>
    [Fact]
    public void Workers_read_a_file_together_even_when_it_has_been_deleted()
    {
        string[] names = [.. Enumerable.Range(0, 8).Select(number => $"{number}")];
        var writer = new BundleWriter();
        // Each text is one digit repeated 400 times, so a reader that gets another's bytes shows
        // at once.
        foreach (string name in names)
            writer.AddText(name, new string(name[0], 400));
        string path = Path.GetTempFileName();
        for (int round = 0; round < 200; round++)
        {
            System.IO.File.WriteAllBytes(path, writer.ToFile());
            var bundle = Bundle.Open("texts", path);
            // The path is gone before the first Load, so loading can't depend on opening it again.
            System.IO.File.Delete(path);
            Parallel.ForEach(names, name => Assert.Equal(new string(name[0], 400), ((TextAsset)bundle.Load(name).Single()).Text));
        }
    }

    [Fact]
    public void Nonsense_with_a_fitting_hash_is_refused_too()
    {
        byte[] whole = File("a", "b");
        var random = new Random(1);
        for (int round = 0; round < 3000; round++)
        {
            byte[] altered = [.. whole];
            // Changes one to three bytes, as the upper bound of Next is exclusive. The fixed seed
            // makes a failing round repeatable.
            for (int change = random.Next(1, 4); change > 0; change--)
                altered[random.Next(BundleHeader.Size, whole.Length)] = (byte)random.Next(256);
            // Renews the header after the changes, so the hash fits and the nonsense gets as far
            // as the parsing.
            BundleHeader.Write(altered);
            try
            {
                var bundle = new Bundle("x", altered);
                // Loading may succeed, as some changes still give a readable file, but the only
                // exception let through is InvalidDataException.
                bundle.Load();
            }
            catch (InvalidDataException) { }
        }
    }

    [Fact]
    public void A_manifest_lists_all_dependencies_in_its_own_order()
    {
        var manifest = BundleManifest.Read(
            new BundleManifest([
                ("Map", new Hash128(1, 2, 3, 4), ["tiles", "common"]),
                ("common", new Hash128(5, 0, 0, 0), ["map"]),
                ("tiles", new Hash128(6, 0, 0, 0), ["common"]),
            ]).ToBytes()
        );
        Assert.Equal(["map", "common", "tiles"], manifest.Names);
        Assert.Equal(new Hash128(1, 2, 3, 4), manifest.HashOf("MAP"));
        // Map names tiles first, yet the result follows the order of the manifest.
        Assert.Equal(["common", "tiles"], manifest.DependenciesOf("map"));
        // Tiles names just common, which brings in map, which names tiles again: the circle ends
        // and tiles is not its own dependency.
        Assert.Equal(["map", "common"], manifest.DependenciesOf("tiles"));
        Assert.True(manifest.HashOf("other").IsZero);
        // "b" is named as a dependency but isn't listed, which the constructor refuses.
        Assert.Throws<InvalidDataException>(() => new BundleManifest([("a", default, ["b"])]));
    }
}
