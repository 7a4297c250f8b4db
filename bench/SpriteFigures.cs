/*
 * Draws the same pictures at the same places in three ways, one after the other in one window, and
 * holds the engine's time against the other two. Bare, BareBatch and Through prepare their
 * textures and objects outside the timed part, then time sixty frames and return the median in
 * milliseconds. Swing gives them the same movement, so that only the way of drawing differs. Load
 * makes the textures of the two bare ways, while Through hands the same bytes to the engine.
 */
using System.Numerics;
using Engine;
using Raylib_cs;
using Transform = Engine.Transform;

namespace Bench;

/// <summary>Ten thousand moving sprites through the engine, against a bare loop of single draw calls and a bare vertex batch of the same ones.</summary>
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
        // One-time costs of the engine's first frames, such as just-in-time compilation, fall here
        // and not into a timed part.
        for (int i = 0; i < 10; i++)
            Frame(window);

        // The fixed seed gives the same pictures and places on each start, so that results can be
        // compared. The alpha bytes are random too, which makes the sprites partly transparent.
        var random = new Random(1);
        var pixels = new byte[Textures][];
        for (int i = 0; i < Textures; i++)
            random.NextBytes(pixels[i] = new byte[Size * Size * 4]);
        var places = new Vector2[Count];
        foreach (ref var place in places.AsSpan())
            place = new Vector2(random.NextSingle() * Screen.Width, random.NextSingle() * Screen.Height);

        // Without a graphics card each takes a minute or more.
        Console.WriteLine($"  drawing {Frames} frames with single draw calls");
        double bare = Bare(window, pixels, places);
        Console.WriteLine($"  drawing {Frames} frames as a bare vertex batch");
        double batch = BareBatch(window, pixels, places);
        Console.WriteLine($"  drawing {Frames} frames through the engine");
        double engine = Through(window, pixels, places);
        // Ratios depend less on the machine than milliseconds do. At 0.3, the engine may take at
        // most three tenths of the time of single draw calls.
        Figure.AtMost("10,000 moving sprites, to single draw calls", engine / bare, 0.3);
        Figure.AtMost($"10,000 moving sprites ({engine:0.#} ms), to a bare vertex batch ({batch:0.#} ms)", engine / batch, 2);
    }

    /// <summary>
    /// Sideways offset, from -10 to 10. The sprite's number shifts the phase, so neighbours don't
    /// move as one: in frame 1, sprite 0 is at about 1.0 and sprite 1 at about 2.0.
    /// </summary>
    static float Swing(int frame, int sprite) => MathF.Sin((frame + sprite) * 0.1f) * 10;

    static double Bare(DesktopWindow window, byte[][] pixels, Vector2[] places)
    {
        var textures = pixels.Select(Load).ToArray();
        int frame = 0;
        var time = Timing.OfCpu(Frames, () =>
        {
            frame++;
            // Binds the window's own framebuffer, whichever one was bound before.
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

    /// <summary>The least that draws them: one texture, one mesh whose corners are written anew, one draw call.</summary>
    static unsafe double BareBatch(DesktopWindow window, byte[][] pixels, Vector2[] places)
    {
        // One order of corners serves positions, texture coordinates and indices. Whoever changes
        // it must keep all three in step.
        Vector2[] corners = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)];
        // Four vertices and two triangles a sprite. Indices are 16 bits wide, so one mesh holds at
        // most 16,384 sprites; 10,000 use the indices up to 39,999.
        var mesh = new Mesh(Count * 4, Count * 2);
        mesh.AllocVertices();
        mesh.AllocTexCoords();
        mesh.AllocIndices();
        // The pictures lie below each other in one texture, so v is divided by their number.
        // Vertex 7 is corner 3 of sprite 1: (1, 0 + 1) / (1, 20) = (1, 0.05), the top right of the
        // second picture.
        for (int i = 0; i < Count * 4; i++)
            mesh.TexCoordsAs<Vector2>()[i] = (corners[i % 4] + new Vector2(0, i / 4 % Textures)) / new Vector2(1, Textures);
        for (int i = 0; i < Count * 6; i++)
            mesh.Indices[i] = (ushort)(i / 6 * 4 + ((ReadOnlySpan<int>)[0, 1, 2, 0, 2, 3])[i % 6]);
        // True asks for a dynamic buffer, as the positions are sent again in each frame.
        Raylib.UploadMesh(ref mesh, true);
        var material = Raylib.LoadMaterialDefault();
        // All pictures in a row make one image: 20 * 1,024 bytes give Load a height of 320.
        material.Maps[0].Texture = Load([.. pixels.SelectMany(one => one)]);
        Raylib.SetTextureFilter(material.Maps[0].Texture, TextureFilter.Bilinear);

        int frame = 0;
        var time = Timing.OfCpu(Frames, () =>
        {
            frame++;
            var vertices = mesh.VerticesAs<Vector3>();
            float scale = window.PixelScale;
            for (int i = 0; i < Count; i++)
            {
                var place = places[i] + new Vector2(Swing(frame, i), 0);
                for (int corner = 0; corner < 4; corner++)
                    vertices[i * 4 + corner] = new Vector3((place + corners[corner] * Size) * scale, 0);
            }
            // Buffer 0 holds the positions. The loop above changes them only in main memory;
            // without this call the card would go on drawing the old ones.
            Raylib.UpdateMeshBuffer(mesh, 0, mesh.Vertices, Count * 4 * sizeof(Vector3), 0);
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            Raylib.DrawMesh(mesh, material, Matrix4x4.Identity);
            Raylib.EndDrawing();
        });
        // Unloads the texture in its map as well, so that one needs no call of its own.
        Raylib.UnloadMaterial(material);
        Raylib.UnloadMesh(mesh);
        return time.Median;
    }

    /// <summary>
    /// The width is fixed and the height follows from the length: 1,024 bytes are 16 rows, 20,480
    /// are 320. The array is pinned only until the pixels are uploaded.
    /// </summary>
    static unsafe Texture2D Load(byte[] pixels)
    {
        fixed (byte* start = pixels)
            return Raylib.LoadTextureFromImage(
                new Raylib_cs.Image
                {
                    Data = start,
                    Width = Size,
                    Height = pixels.Length / (Size * 4),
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
        var time = Timing.OfCpu(Frames, () =>
        {
            frame++;
            // Moves the origin to (360, 640) and counts 100 dots as one unit: x = 460 without a
            // swing becomes 1. Setting the positions is part of the measured time, as it is in the
            // bare ways.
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
