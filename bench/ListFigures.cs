/*
 * Builds a grid of 2,000 armor pieces over the running game and scrolls it to its end, timing each
 * frame. Show assembles camera, canvas, grid and cell factories and lets them settle. Run then
 * moves the content until the scroll view reports the end, and judges the 99th percentile, so a
 * few slow frames don't decide the figure.
 */
using System.Numerics;
using Engine;
using Orvane.Game;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Play;
using Orvane.UI;

namespace Bench;

/// <summary>A player's 2,000 pieces of equipment, scrolled from the first to the last.</summary>
static class ListFigures
{
    const int Pieces = 2000;
    const float PixelsPerFrame = 60;

    public static void Run()
    {
        using var game = new ScriptedGame(new HeadlessWindow());
        if (game.Play(new Driver("player new")) is { } failure)
            throw new InvalidOperationException(failure);
        Display.FillsBatchesHeadless = true;
        var grid = Show();
        var frames = new List<double>();
        // VerticalPosition falls towards 0 as the content moves up, so 0 is the end of the list.
        // The number of frames follows from the content's height: 6,000 pixels of travel take 100
        // frames.
        while (grid.scrollRect!.VerticalPosition > 0)
        {
            grid.content.Rect.AnchoredPosition += new Vector2(0, PixelsPerFrame);
            frames.Add(Timing.OfCpu(1, game.Frame).Worst);
        }
        Figure.P99AtMost("2,000 pieces of armor scrolled by, over the town", new Timing(frames), 8);
    }

    /// <summary>
    /// Needs a running ScriptedGame, since it draws its settling frames through
    /// ScriptedGame.Current.
    /// </summary>
    static GridScrollView Show()
    {
        var camera = new GameObject("camera").Add<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -10);
        camera.GameObject.Place();
        var canvas = new GameObject("canvas", isUi: true).Add<Canvas>();
        canvas.Camera = camera;
        var grid = Scroll.Grid(700, 1000, new Vector2(132, 158));
        canvas.With(grid).GameObject.Place();

        // Two factories work together: cells makes the labeled frame and calls back with the place
        // into which thumbnails puts the armor picture.
        var (cells, thumbnails) = (new LabeledThumbnailFactory(Context.For(null)), new ArmorThumbnailFactory(Context.For(null)));
        cells.Initialize(Thumbnails.I.ListItem.LabeledThumbnail);
        thumbnails.Initialize(Thumbnails.I.ArmorThumbnail128x128);
        var list = new SortedGrid<SortableFilterableArmor>(grid, null, piece =>
            cells.Create(place => thumbnails.Create(piece.Master, piece.PlayerArmor, place))?.GameObject
        );
        list.Show(Enumerable.Range(1, Pieces).Select(Piece), SortAndFilterConfig.Load("bench", SortAndFilterConfig.Target.Armor));
        // These frames take the cost of filling the grid for the first time, which would otherwise
        // fall into the measured scroll.
        for (int i = 0; i < 30; i++)
            ScriptedGame.Current.Frame();
        return grid;
    }

    /// <summary>
    /// Master rows repeat once the ids exceed their number, while each piece keeps its own Id.
    /// Levels cycle from 1 to 5: id 7 gives 1 + 7 % 5 = 3.
    /// </summary>
    static SortableFilterableArmor Piece(int id)
    {
        var row = ArmorContainer.Array[id % ArmorContainer.Array.Length];
        return new(
            null,
            new(
                row,
                new ArmorDetail
                {
                    Id = id,
                    ArmorId = row.id,
                    Level = 1 + id % 5,
                }
            )
        );
    }
}
