using System.Numerics;
using Engine;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.UI;

namespace Bench;

using Armor = Orvane.Model.Master.Armor;

/// <summary>A player's 2,000 pieces of equipment, scrolled from the first to the last.</summary>
static class ListFigures
{
    const int Pieces = 2000,
        Lists = 3;
    const float PixelsPerFrame = 60;

    public static void Run()
    {
        Display.Window = new HeadlessWindow();
        Display.FillsBatchesHeadless = true;
        Time.IsManual = true;
        double longest = double.MaxValue,
            allocated = 0;
        for (int i = 0; i < Lists; i++)
        {
            // The first list also compiles the code.
            longest = Math.Min(longest, ScrollDown(Show()));
            allocated = AllocatedPerFrame();
            FrameLoop.Reset();
        }
        Figure.AtMost("2,000 pieces of equipment scrolled by, CPU of the longest frame", longest, 8, " ms");
        Figure.AtMost("2,000 pieces of equipment at rest, bytes allocated in a frame", allocated, 0);
        Display.FillsBatchesHeadless = false;
    }

    static GridScrollView Show()
    {
        var camera = new GameObject("camera").Add<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -10);
        camera.GameObject.Place();
        var canvas = new GameObject("canvas", isUi: true).Add<Canvas>();
        canvas.Camera = camera;
        var grid = Scroll.Grid(700, 1000, new Vector2(132, 158));
        canvas.With(grid).GameObject.Place();

        var (cells, thumbnails) = (new LabeledThumbnailFactory(Context.For(null)), new ArmorThumbnailFactory(Context.For(null)));
        cells.Initialize(Thumbnails.I.ListItem.LabeledThumbnail);
        thumbnails.Initialize(Thumbnails.I.ArmorThumbnail128x128);
        var list = new SortedGrid<SortableFilterableArmor>(grid, null, piece =>
            cells.Create(place => thumbnails.Create(piece.Master, piece.PlayerArmor, place))?.GameObject
        );
        list.Show(Enumerable.Range(1, Pieces).Select(Piece), SortAndFilterConfig.Load("bench", SortAndFilterConfig.Target.Armor));
        Frames(30);
        return grid;
    }

    static SortableFilterableArmor Piece(int id) =>
        new(
            null,
            new(
                new Armor
                {
                    id = id,
                    name = "旅芝居の外套",
                    rarity = (Rarity)(2 + id % 4),
                    armor_type = (ArmorType)(1 + id % 8),
                },
                new ArmorDetail
                {
                    Id = id,
                    ArmorId = id,
                    Level = 1 + id % 5,
                }
            )
        );

    static double ScrollDown(GridScrollView grid)
    {
        double longest = 0;
        while (grid.scrollRect!.VerticalPosition > 0)
        {
            grid.content.Rect.AnchoredPosition += new Vector2(0, PixelsPerFrame);
            var before = Environment.CpuUsage.TotalTime;
            Frames(1);
            longest = Math.Max(longest, (Environment.CpuUsage.TotalTime - before).TotalMilliseconds);
        }
        return longest;
    }

    static double AllocatedPerFrame()
    {
        const int frames = 100;
        Frames(frames);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Frames(frames);
        return (GC.GetAllocatedBytesForCurrentThread() - before) / (double)frames;
    }

    static void Frames(int count)
    {
        for (int i = 0; i < count; i++)
            FrameLoop.Run(Time.STEP);
    }
}
