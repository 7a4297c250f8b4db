/*
 * Checks how Resources finds assets by path, whether they lie in bundle files or are made by
 * registered code. The tests write bundles into a temporary folder, name it with
 * Resources.AddFolder and then load from it. Resources and Templates are used through static
 * calls, while the Stage, made anew for each test, waits for loads and takes note of expected log
 * messages.
 */
using SkiaSharp;

namespace Engine.Tests;

public sealed class ResourcesTests : IDisposable
{
    readonly TestFolder folder = new();
    readonly Stage stage = new();

    public void Dispose()
    {
        stage.Dispose();
        folder.Dispose();
    }

    static byte[] Picture(int width, int height)
    {
        using var picture = new SKBitmap(width, height);
        picture.Erase(SKColors.Red);
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    [Fact]
    public void Sprites_come_from_files_with_the_texture_they_share()
    {
        var writer = new BundleWriter();
        int sheet = writer.AddTexture("icons", Picture(32, 16), isShared: true);
        // Both sprites get the same path, so one path can stand for several assets; they are told
        // apart by name.
        writer.AddSprite("left", sheet, new Rect(0, 0, 16, 16), new Border(2), path: "Test/Icons");
        writer.AddSprite("right", sheet, new Rect(16, 0, 16, 16), path: "Test/Icons");
        writer.AddText("note", "hello", "Test/Note");
        File.WriteAllBytes(folder.File("icons.bundle"), writer.ToFile());
        Resources.AddFolder(folder.Path);

        var sprites = Resources.LoadAll<Sprite>("test/icons");
        Assert.Equal(["left", "right"], sprites.Select(sprite => sprite.Name));
        // The second sprite's rectangle begins at 16, while its texture is the whole sheet, 32
        // wide.
        Assert.Equal((new Rect(16, 0, 16, 16), 32), (sprites[1].Rect, sprites[1].Texture.Width));
        Assert.Equal(new Border(2), sprites[0].Border);
        Assert.Same(sprites[0].Texture, sprites[1].Texture);
        // The path exists but holds sprites, so asking for another type gives null and not a wrong
        // cast.
        Assert.Null(Resources.Load<TextAsset>("Test/Icons"));

        var load = Resources.LoadAsync("Test/Icons");
        stage.Await(() => load.IsDone);
        // Loading in the background gives the very objects that were loaded before, not second
        // copies.
        Assert.Same(sprites[0], load.Objects![0]);
    }

    /// <summary>On the main thread, only the beginning of a large picture's file is read at once.</summary>
    [Theory]
    [InlineData(SKEncodedImageFormat.Png, SKAlphaType.Unpremul)]
    [InlineData(SKEncodedImageFormat.Jpeg, SKAlphaType.Opaque)]
    [InlineData(SKEncodedImageFormat.Webp, SKAlphaType.Opaque)]
    [InlineData(SKEncodedImageFormat.Webp, SKAlphaType.Unpremul)]
    public void The_size_of_a_large_picture_is_known_at_once(SKEncodedImageFormat format, SKAlphaType transparency)
    {
        using var picture = new SKBitmap(new SKImageInfo(301, 202, SKColorType.Rgba8888, transparency));
        // Noise hardly compresses, which makes the file large. The uneven, unequal sides show a
        // swapped or rounded size.
        new Random(1).NextBytes(picture.GetPixelSpan());
        using var file = picture.Encode(format, 80);
        var writer = new BundleWriter();
        writer.AddTexture("noise", file.Span, path: "Test/Noise");
        File.WriteAllBytes(folder.File("noise.bundle"), writer.ToFile());
        Resources.AddFolder(folder.Path);

        var texture = Resources.Load<Texture>("Test/Noise")!;
        Assert.Equal((301, 202), (texture.Width, texture.Height));
    }

    [Fact]
    public void Unloaded_files_are_read_again_and_the_others_are_kept()
    {
        // Writes two bundles with one text each and replaces those of an earlier call, so the
        // files can change behind the loaded assets.
        void Write(string text)
        {
            foreach (string name in new[] { "Brief", "Lasting" })
            {
                var writer = new BundleWriter();
                writer.AddText("note", text, $"{name}/Note");
                File.WriteAllBytes(folder.File($"{name}.bundle"), writer.ToFile());
            }
        }
        static string Read(string path) => Resources.Load<TextAsset>(path)!.Text;

        Write("old");
        Resources.AddFolder(folder.Path);
        Assert.Equal(("old", "old"), (Read("Brief/Note"), Read("Lasting/Note")));
        Write("new");
        // Given as the beginning of a path and in lower case, yet it must reach "Brief/Note".
        // "Lasting/Note" still answers "old" although its file has changed too.
        Resources.Unload("brief/");
        Assert.Equal(("new", "old"), (Read("Brief/Note"), Read("Lasting/Note")));
    }

    [Fact]
    public void Code_and_templates_answer_by_path_too()
    {
        Templates.Register("Test/Door", () => new GameObject());
        Resources.Register("Test/Data", () => new TextAsset(default));
        // The object was made without a name, so "Door" comes from the last part of the path.
        Assert.Equal("Door", Resources.Load<GameObject>("Test/Door")!.Name);
        // The function makes a new object at each call, so getting the same one twice shows that
        // its result is kept, whatever the case or the type asked for.
        Assert.Same(Resources.Load<TextAsset>("Test/Data"), Resources.Load<Asset>("test/data"));
        // Read without waiting: a load that finds nothing has its empty result at once.
        Assert.Empty(Resources.LoadAsync("Test/Missing").Objects!);
        Assert.Null(Resources.Load<Sprite>("../../etc/passwd"));
    }

    [Fact]
    public void A_damaged_file_is_named_and_the_others_serve()
    {
        // Expected messages are announced before anything is loaded: one names the file that is no
        // bundle, the other the path of the asset that can't be read.
        stage.ExpectLog("bad.bundle");
        stage.ExpectLog("\"Test/Cut\" can't be read");
        File.WriteAllText(folder.File("bad.bundle"), "no bundle");
        var writer = new BundleWriter();
        writer.AddText("text", "abc", "Test/Cut");
        byte[] file = writer.ToFile();
        // One flipped bit at the end keeps the file's length, so the damage can't be noticed by
        // size.
        file[^1] ^= 1;
        File.WriteAllBytes(folder.File("cut.bundle"), file);
        Resources.AddFolder(folder.Path);
        Assert.Null(Resources.Load<TextAsset>("Test/Cut"));
    }
}
