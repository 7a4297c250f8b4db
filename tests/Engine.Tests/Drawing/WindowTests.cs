using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using SkiaSharp;

namespace Engine.Tests;

/// <summary>What only a graphics card can show. Skipped where there is no display; ./test brings a virtual one.</summary>
public sealed unsafe partial class WindowTests : IDisposable
{
    readonly Stage stage = new();
    readonly DesktopWindow? window;

    public WindowTests()
    {
        if (DesktopWindow.HasDisplay)
            Display.Window = window = new DesktopWindow("test", 640) { FramesPerSecond = 0, IsDriven = true };
    }

    public void Dispose()
    {
        stage.Dispose();
        window?.Dispose();
        Display.Window = new HeadlessWindow();
    }

    void Frames(int count = 4)
    {
        Assert.SkipWhen(window is null, "no display");
        for (int i = 0; i < count; i++)
        {
            window!.Poll();
            stage.Frames();
            window.Present();
        }
    }

    static Camera Camera(Color background, ClearMode clear = ClearMode.Color, float depth = 0)
    {
        var camera = new GameObject("camera").Add<Camera>();
        (camera.Background, camera.Clear, camera.Depth, camera.Near) = (background, clear, depth, -1);
        camera.GameObject.Place();
        return camera;
    }

    static SKColor Middle(byte[] png)
    {
        using var picture = SKBitmap.Decode(png);
        return picture.GetPixel(picture.Width / 2, picture.Height / 2);
    }

    sealed class Through : ImageEffect
    {
        public Material? material;

        [RuntimeOnly]
        public byte[]? seen;
        protected internal override Material? PictureMaterial => material;

        protected internal override void OnPicture(RenderTarget picture) => seen = Picture.ToPng(picture);
    }

    [Fact]
    public void Every_shader_compiles()
    {
        Camera(Color.Black);
        var red = new Sprite("red", new Texture(1, 1, [255, 0, 0, 255]));
        foreach (string name in Shader.AllNames)
        {
            var sprite = new GameObject(name).Add<SpriteRenderer>();
            (sprite.Sprite, sprite.SharedMaterial) = (red, new Material(Shader.Find(name)!));
            sprite.GameObject.Place();
        }
        Frames(); // a warning would fail the test
    }

    [Fact]
    public void A_broken_shader_is_named_and_replaced()
    {
        Camera(Color.Black);
        var sprite = new GameObject("sprite").Add<SpriteRenderer>();
        sprite.Sprite = new Sprite("red", new Texture(1, 1, [255, 0, 0, 255]));
        sprite.Size = new Vector2(10, 10);
        sprite.SharedMaterial = new Material(new Shader("Test/Broken", "vec4 paint() { return nonsense; }"));
        sprite.GameObject.Place();
        Assert.SkipWhen(window is null, "no display");
        stage.ExpectLog("Shader \"Test/Broken\" does not compile");
        Frames();
        Assert.Equal(new SKColor(255, 0, 0), Middle(Display.ToPng()));
    }

    [Fact]
    public void Effects_take_what_lower_cameras_left_and_spare_what_later_ones_draw()
    {
        Camera(Color.Hex(0xFF0000), depth: 0);
        var middle = Camera(Color.Black, ClearMode.Nothing, depth: 1).GameObject;
        middle.Add<Through>().material = new Material("Orvane/ColorInvert");
        middle.Add<Through>().material = new Material("Orvane/Color") { };
        var last = middle.Add<Through>();
        Frames();
        Assert.Equal(new SKColor(0, 255, 255), Middle(last.seen!));
        Assert.Equal(new SKColor(0, 255, 255), Middle(Display.ToPng()));

        var top = Camera(Color.Hex(0x0000FF), depth: 2);
        Frames();
        Assert.Equal(new SKColor(0, 0, 255), Middle(Display.ToPng()));
        Assert.Equal(new SKColor(0, 255, 255), Middle(last.seen!));
        top.GameObject.Destroy();
        middle.Destroy();
        Frames();
        Assert.Equal(new SKColor(255, 0, 0), Middle(Display.ToPng()));
    }

    [Fact]
    public void A_mask_shows_sprites_only_where_it_is()
    {
        Camera(Color.Black);
        var sprite = new GameObject("sprite").Add<SpriteRenderer>();
        (sprite.Sprite, sprite.Size, sprite.VisibleInsideMask) = (Sprite.White, new Vector2(10, 10), true);
        sprite.GameObject.Place();
        Frames();
        Assert.Equal(new SKColor(0, 0, 0), Middle(Display.ToPng()));

        var mask = new GameObject("mask").Add<SpriteMask>();
        mask.Sprite = Sprite.White;
        mask.Transform.LocalScale = new Vector3(200, 200, 1);
        mask.GameObject.Place();
        Frames();
        Assert.Equal(new SKColor(255, 255, 255), Middle(Display.ToPng()));
    }

    [Fact]
    public void Small_pictures_stay_on_the_card_while_others_join_them()
    {
        Camera(Color.Black);
        var sprite = new GameObject("sprite").Add<SpriteRenderer>();
        sprite.Size = new Vector2(10, 10);
        sprite.GameObject.Place();
        static byte Shade(int i) => (byte)(i * 8);
        // Three rows of the atlas.
        Sprite[] pictures =
        [
            .. Enumerable
                .Range(0, 30)
                .Select(i => Enumerable.Repeat<byte[]>([Shade(i), 0, 0, 255], 190 * 190).SelectMany(pixel => pixel).ToArray())
                .Select(pixels => new Sprite("shade", new Texture(190, 190, pixels) { Name = "shade" })),
        ];
        for (int i = 0; i < pictures.Length * 2; i++)
        {
            sprite.Sprite = pictures[i % pictures.Length];
            Frames(1);
            Assert.Equal(new SKColor(Shade(i % pictures.Length), 0, 0), Middle(Display.ToPng()));
        }
    }

    [Fact]
    public void A_click_on_the_windows_cross_closes_it_also_while_a_frame_waits_for_its_time()
    {
        Frames();
        Assert.False(window!.IsClosing);
        window.FramesPerSecond = 10;
        string title = $"test {Environment.ProcessId}";
        Raylib.SetWindowTitle(title);
        Frames(1);
        Assert.SkipUnless(ClickOnCross(title), "The display is not X11, or its window manager hides the window.");
        Frames(1);
        Assert.True(window.IsClosing);
    }

    /// <summary>What the window manager tells the window then.</summary>
    static bool ClickOnCross(string title)
    {
        const int CLIENT_MESSAGE = 33,
            BITS = 32;
        nint display = OperatingSystem.IsLinux() ? Xlib.XOpenDisplay(0) : 0;
        if (display == 0)
            return false;
        _ = XQueryTree(display, XDefaultRootWindow(display), out _, out _, out nint* windows, out int count);
        nint found = 0;
        for (int i = 0; i < count && found == 0; i++)
            if (XFetchName(display, windows[i], out nint name) != 0 && Marshal.PtrToStringUTF8(name) == title)
                found = windows[i];
        // An XClientMessageEvent, whose members all begin at multiples of eight bytes.
        nint* message = stackalloc nint[24];
        (message[0], message[4], message[6]) = (CLIENT_MESSAGE, found, BITS);
        message[5] = XInternAtom(display, "WM_PROTOCOLS", 0);
        message[7] = XInternAtom(display, "WM_DELETE_WINDOW", 0);
        if (found != 0)
            _ = XSendEvent(display, found, 0, 0, message);
        _ = Xlib.XCloseDisplay(display);
        return found != 0;
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryTree(nint display, nint window, out nint root, out nint parent, out nint* children, out int count);

    [LibraryImport("libX11.so.6")]
    private static partial int XFetchName(nint display, nint window, out nint name);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nint window, int propagate, nint mask, nint* message);
}
