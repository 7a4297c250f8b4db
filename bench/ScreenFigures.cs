/*
 * Fills a canvas with 400 rows of images and text, then measures the median time of a frame in
 * which nothing changes and the bytes it allocates. Part creates every graphic, and passing a row
 * as parent nests the other four objects in it. Batches are filled although no window draws them,
 * so that this work counts too.
 */
using System.Numerics;
using Engine;

namespace Bench;

/// <summary>A full screen of UI at rest, all but the graphics card's driver.</summary>
static class ScreenFigures
{
    const int Rows = 400; // with five objects each

    public static void Run()
    {
        Display.Window = new HeadlessWindow();
        Display.FillsBatchesHeadless = true;
        var camera = new GameObject("camera").Add<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -10);
        camera.GameObject.Place();
        var canvas = new GameObject("canvas", isUi: true).Add<Canvas>();
        canvas.Camera = camera;
        var icon = new Sprite("icon", new Texture(64, 64, new byte[64 * 64 * 4])) { Border = new Border(8) };
        for (int i = 0; i < Rows; i++)
        {
            // Twenty columns by twenty lines, with integer division choosing the line: i = 25
            // lands at x = 5 * 34 - 330 = -160 and y = 1 * 60 - 590 = -530.
            var row = Part<Image>(canvas.GameObject, new Vector2(i % 20 * 34 - 330, i / 20 * 60 - 590));
            row.Sprite = icon;
            Part<Image>(row.GameObject, Vector2.Zero);
            Part<Image>(row.GameObject, new Vector2(4, 4)).Sprite = icon;
            Part<Text>(row.GameObject, Vector2.Zero).Value = "体力";
            Part<Text>(row.GameObject, Vector2.Zero).Value = "1,234";
        }
        canvas.GameObject.Place();

        void Frame() => FrameLoop.Run(Time.STEP);
        Figure.MedianAtMost("2,000 UI objects at rest", Timing.OfCpu(300, Frame), 0.5);
        // Counted only after the 300 timed frames, so that what the first frames allocate once is
        // not charged to a steady frame.
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 100; i++)
            Frame();
        Figure.AtMost("bytes allocated in a steady frame", (GC.GetAllocatedBytesForCurrentThread() - before) / 100.0, 0);
        FrameLoop.Reset();
        // The flag is static and would otherwise stay set for whatever runs later in this process.
        Display.FillsBatchesHeadless = false;
    }

    static T Part<T>(GameObject parent, Vector2 place)
        where T : Graphic, new()
    {
        var part = new GameObject(typeof(T).Name, isUi: true);
        part.SetParent(parent, false);
        part.Rect.SizeDelta = new Vector2(32, 50);
        part.Rect.AnchoredPosition = place;
        return part.Add<T>();
    }
}
