/*
 * Draws with a real window and reads the pixels back, or sends it input through the desktop. The
 * constructor opens the window only where there is a display, and tests are skipped by Frames or
 * by a check of their own. Frames takes the window through polling, one frame of the stage and
 * presenting, and Middle then reads the pixel at the centre of the picture. Dispose puts a
 * headless window back, because Display.Window is shared with the other tests.
 */
using System.Numerics;
using Raylib_cs;
using SkiaSharp;

namespace Engine.Tests;

/// <summary>What only a graphics card can show. Skipped where there is no display; ./test brings a virtual one.</summary>
[Trait("Job", "window")] // One of them changes the scale of the display on which the others open their windows.
public sealed class WindowTests : IDisposable
{
    readonly Stage stage = new();
    DesktopWindow? window;

    public WindowTests()
    {
        // Without a limit on the frame rate the tests do not wait between frames.
        if (DesktopWindow.HasDisplay)
            Display.Window = window = new DesktopWindow("test", 640) { FramesPerSecond = 0, IsDriven = true };
    }

    public void Dispose()
    {
        // The stage goes first, while the window that its objects were drawn with is still open.
        stage.Dispose();
        window?.Dispose();
        Display.Window = new HeadlessWindow();
    }

    void Frames(int count = 4)
    {
        Assert.SkipWhen(window is null, "no display");
        for (int i = 0; i < count; i++)
        {
            // Input is taken in before the frame that shall see it, and the picture is shown after
            // it.
            window!.Poll();
            stage.Frames();
            window.Present();
        }
    }

    static Camera Camera(Color background, ClearMode clear = ClearMode.Color, float depth = 0)
    {
        // The camera and the sprites both stand at z = 0, so the near plane has to lie behind the
        // camera for the sprites to be in view.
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

    /// <summary>
    /// An image effect that keeps a PNG of the picture handed to it. Without a material it changes
    /// nothing and only looks on.
    /// </summary>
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
        // A shader has to be used by something in view, so each gets a sprite of its own.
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
        // The name is not declared anywhere, so the shader cannot compile.
        sprite.SharedMaterial = new Material(new Shader("Test/Broken", "vec4 paint() { return nonsense; }"));
        sprite.GameObject.Place();
        // Skipped before the log is expected, since without a window no frame would bring it.
        Assert.SkipWhen(window is null, "no display");
        stage.ExpectLog("Shader \"Test/Broken\" does not compile");
        Frames();
        // The replacement still draws the sprite's own red.
        Assert.Equal(new SKColor(255, 0, 0), Middle(Display.ToPng()));
    }

    [Fact]
    public void Effects_take_what_lower_cameras_left_and_spare_what_later_ones_draw()
    {
        Camera(Color.Hex(0xFF0000), depth: 0);
        // Clears nothing, so its effects work on the red that the lower camera left.
        var middle = Camera(Color.Black, ClearMode.Nothing, depth: 1).GameObject;
        middle.Add<Through>().material = new Material("Orvane/ColorInvert");
        middle.Add<Through>().material = new Material("Orvane/Color") { };
        // Has no material and stands last, so it sees what the two effects before it made: red
        // inverted is (0, 255, 255), and the second one leaves that as it is.
        var last = middle.Add<Through>();
        Frames();
        Assert.Equal(new SKColor(0, 255, 255), Middle(last.seen!));
        Assert.Equal(new SKColor(0, 255, 255), Middle(Display.ToPng()));

        // Drawn after the effects have run. The screen turns blue, while the last effect still
        // sees the inverted red.
        var top = Camera(Color.Hex(0x0000FF), depth: 2);
        Frames();
        Assert.Equal(new SKColor(0, 0, 255), Middle(Display.ToPng()));
        Assert.Equal(new SKColor(0, 255, 255), Middle(last.seen!));
        // With both upper cameras gone, the red of the lowest is shown without effects.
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
        // No mask exists yet, so the sprite is not drawn anywhere.
        Assert.Equal(new SKColor(0, 0, 0), Middle(Display.ToPng()));

        var mask = new GameObject("mask").Add<SpriteMask>();
        mask.Sprite = Sprite.White;
        // Large enough to cover the middle of the screen, where the pixel is read.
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
        // Goes up to 29 * 8 = 232, so the shades fit into a byte and are all different.
        static byte Shade(int i) => (byte)(i * 8);
        // Three rows of the atlas.
        Sprite[] pictures =
        [
            .. Enumerable
                .Range(0, 30)
                .Select(i => Enumerable.Repeat<byte[]>([Shade(i), 0, 0, 255], 190 * 190).SelectMany(pixel => pixel).ToArray())
                .Select(pixels => new Sprite("shade", new Texture(190, 190, pixels) { Name = "shade" })),
        ];
        // Goes round twice: first each picture joins the atlas, then each must still be there
        // after the later ones came.
        for (int i = 0; i < pictures.Length * 2; i++)
        {
            sprite.Sprite = pictures[i % pictures.Length];
            // A single frame, because the picture has to be right as soon as it is first shown.
            Frames(1);
            Assert.Equal(new SKColor(Shade(i % pictures.Length), 0, 0), Middle(Display.ToPng()));
        }
    }

    [Fact]
    public void A_click_on_the_windows_cross_closes_it_also_while_a_frame_waits_for_its_time()
    {
        Frames();
        Assert.False(window!.IsClosing);
        // At ten frames a second a frame waits up to a tenth of a second, and the click must not
        // get lost in that time.
        window.FramesPerSecond = 10;
        using var desktop = new X11Desktop();
        desktop.ClickOnCross();
        Frames(1);
        Assert.True(window.IsClosing);
    }

    [Fact]
    public void Taps_between_two_frames_are_all_felt()
    {
        Frames();
        // The input comes from the desktop here, so the window must not be driven by the test.
        window!.IsDriven = false;
        using (var desktop = new X11Desktop())
        {
            // Both taps are over before the first Poll, which therefore finds two presses and two
            // releases waiting.
            desktop.Tap(90, 160);
            desktop.Tap(180, 320);
        }
        var (presses, releases) = (new List<Vector2>(), new List<Vector2>());
        for (int i = 0; i < 5; i++)
        {
            window.Poll();
            if (window.Input.Pressed)
                presses.Add(window.Input.Position);
            if (window.Input.Released)
                releases.Add(window.Input.Position);
        }
        // The window is 360 by 640 with Y pointing down, the screen 720 by 1280 with Y pointing
        // up. So (90, 160) becomes (180, 1280 - 320) = (180, 960).
        Assert.Equal([new Vector2(180, 960), new Vector2(360, 640)], presses);
        Assert.Equal(presses, releases);
    }

    [Fact]
    public void A_press_that_brings_the_focus_stays_down_and_ends_with_it()
    {
        Frames();
        window!.IsDriven = false;
        using var desktop = new X11Desktop();
        // The press has to reach a window that does not have the focus yet.
        desktop.Focus(false);
        window.Poll();
        desktop.Press(90, 160);
        for (int i = 0; i < 3; i++)
            window.Poll();
        // Polling without the focus must not end the press.
        Assert.True(window.Input.IsDown);
        desktop.Focus(true);
        window.Poll();
        Assert.True(window.Input.IsDown);
        // The button is never released. Losing the focus alone ends the press.
        desktop.Focus(false);
        window.Poll();
        Assert.False(window.Input.IsDown);
    }

    [Fact]
    public void The_mouse_is_where_it_points_on_a_scaled_desktop()
    {
        Assert.SkipWhen(window is null, "no display");
        // The window from the constructor was opened at the ordinary scale, so it makes way for
        // one opened at 1.5.
        window!.Dispose();
        // The scale is needed only while the window opens, and disposing of this desktop ends it.
        using (new X11Desktop(scale: 1.5f))
            Display.Window = window = new DesktopWindow("test", 640) { FramesPerSecond = 0 };
        Assert.Equal(new Vector2(1.5f), Raylib.GetWindowScaleDPI());
        Frames();
        using var desktop = new X11Desktop();
        foreach (int size in new[] { 1, 2 })
        {
            desktop.Resize(360 * size, 640 * size);
            // Lets the window take in its new size before the mouse is placed in it.
            Frames();
            desktop.MoveMouse(90 * size, 160 * size);
            Frames();
            // A quarter from the left and from the top is the same point of the screen at either
            // size. As Y points up there, a quarter from the top is three quarters of the height.
            Assert.Equal(new Vector2(Screen.Width / 4f, Screen.Height * 3 / 4f), window.Input.Position);
        }
    }
}
