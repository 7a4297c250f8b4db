using System.Numerics;
using Engine;
using Raylib_cs;
using Color = Engine.Color;
using Transform = Engine.Transform;

namespace Bench;

/// <summary>Ten thousand moving sprites through the engine, against a bare loop of single draw calls for the same ones.</summary>
static class SpriteFigures
{
    const int Count = 10_000,
        Textures = 20,
        Size = 16,
        Frames = 60;

    public static void Run()
    {
        using var window = new DesktopWindow("bench") { FramesPerSecond = 0 };
        Display.Window = window;
        for (int i = 0; i < 10; i++)
            Frame(window);

        var random = new Random(1);
        var pixels = new byte[Textures][];
        for (int i = 0; i < Textures; i++)
            random.NextBytes(pixels[i] = new byte[Size * Size * 4]);
        var places = new Vector2[Count];
        foreach (ref var place in places.AsSpan())
            place = new Vector2(random.NextSingle() * Screen.Width, random.NextSingle() * Screen.Height);

        double bare = Bare(window, pixels, places),
            engine = Through(window, pixels, places);
        Figure.AtMost("10,000 moving sprites, to single draw calls", engine / bare, 0.5);
    }

    static float Swing(int frame, int sprite) => MathF.Sin((frame + sprite) * 0.1f) * 10;

    static double Bare(DesktopWindow window, byte[][] pixels, Vector2[] places)
    {
        var textures = pixels.Select(Load).ToArray();
        int frame = 0;
        var time = Timing.OfWall(Frames, () =>
        {
            frame++;
            Rlgl.DisableFramebuffer();
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            float scale = window.PixelScale;
            for (int i = 0; i < places.Length; i++)
                Raylib.DrawTextureEx(
                    textures[i % Textures],
                    new Vector2(places[i].X + Swing(frame, i), places[i].Y) * scale,
                    0,
                    scale,
                    Raylib_cs.Color.White
                );
            Raylib.EndDrawing();
        });
        foreach (var texture in textures)
            Raylib.UnloadTexture(texture);
        return time.Median;
    }

    static unsafe Texture2D Load(byte[] pixels)
    {
        fixed (byte* start = pixels)
            return Raylib.LoadTextureFromImage(
                new Raylib_cs.Image
                {
                    Data = start,
                    Width = Size,
                    Height = Size,
                    Mipmaps = 1,
                    Format = PixelFormat.UncompressedR8G8B8A8,
                }
            );
    }

    static double Through(DesktopWindow window, byte[][] pixels, Vector2[] places)
    {
        var sprites = pixels.Select(one => new Sprite("", new Texture(Size, Size, one))).ToArray();
        var camera = new GameObject("camera").Add<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -10);
        camera.GameObject.Place();
        var all = new Transform[places.Length];
        for (int i = 0; i < places.Length; i++)
        {
            var thing = new GameObject();
            thing.Add<SpriteRenderer>().Sprite = sprites[i % Textures];
            all[i] = thing.Place().Transform;
        }
        int frame = 0;
        var time = Timing.OfWall(Frames, () =>
        {
            frame++;
            for (int i = 0; i < all.Length; i++)
                all[i].LocalPosition = new Vector3((places[i].X + Swing(frame, i) - 360) / 100, (places[i].Y - 640) / 100, 0);
            Frame(window);
        });
        FrameLoop.Reset();
        return time.Median;
    }

    static void Frame(Window window)
    {
        FrameLoop.Run(Time.STEP);
        window.Present();
    }
}
