/*
 * Checks that GridScrollView keeps just a window of its cells under the content while it scrolls.
 * Most tests hand the cells in: Grid() gives the total to Init, adds the first cells through
 * Make(), and lets OnRequestCellAdd make more on demand, with each request noted in asked. Others
 * call Show with a function, and the grid makes its cells itself. Cells are named by their number,
 * which Shown() reads back as the first and last of the window.
 */
using System.Numerics;
using Engine.Tests;
using Orvane.UI;

namespace Orvane.Tests.Ui.Lists;

public sealed class GridScrollViewTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<GameObject> cells = [];
    readonly List<int> asked = [];

    public void Dispose() => stage.Dispose();

    GridScrollView Grid(int count, float width = 540, float height = 700)
    {
        var grid = Scroll.Grid(width, height, new Vector2(120, 200), gap: 10);
        grid.OnRequestCellAdd = wanted =>
        {
            asked.Add(wanted);
            Make(grid, wanted, true);
        };
        stage.Show(grid);
        // The grid has to be started before it is given a count and asked how many cells it needs
        // first.
        Assert.True(grid.IsStart());
        grid.Init(count);
        Make(grid, Math.Min(count, grid.GetFirstNeedCellNum()), false);
        stage.Frames(3);
        return grid;
    }

    /// <summary>
    /// The name is the cell's place in cells, counted on over several calls, so names and list
    /// positions agree.
    /// </summary>
    void Make(GridScrollView grid, int count, bool delay)
    {
        for (int i = 0; i < count; i++)
        {
            cells.Add(GameObject.Ui(cells.Count.ToString()).Place());
            grid.AddObject(cells[^1], delay);
        }
    }

    /// <summary>
    /// Also checks that no number appears twice and none is missing in between. Needs at least one
    /// cell, since Min and Max throw on an empty array.
    /// </summary>
    static (int First, int Last) Shown(GridScrollView grid)
    {
        var numbers = grid.content.Transform.Children.Select(cell => int.Parse(cell.GameObject.Name)).ToArray();
        Assert.Equal(numbers.Length, numbers.Distinct().Count());
        Assert.Equal(numbers.Length, numbers.Max() - numbers.Min() + 1);
        return (numbers.Min(), numbers.Max());
    }

    /// <summary>
    /// With 200 and a gap of 10, lines start at 0, 210, 420 and 630, so 700 meets four, the last
    /// one cut. With 100, whole lines end at 100, 210 and so on up to 650, which makes six. A range
    /// of 0 gives -1 for whole lines, not 0.
    /// </summary>
    [Theory]
    [InlineData(700, 200, 10, true, 4)]
    [InlineData(700, 100, 10, false, 6)]
    [InlineData(0, 100, 10, false, -1)]
    [InlineData(50, 100, 0, true, 1)]
    public void Partly_seen_lines_count_along_the_way(float range, float size, float spacing, bool isPartly, int expected) =>
        Assert.Equal(expected, GridScrollView.CalculateCellNum(range, size, spacing, isPartly));

    [Fact]
    public void The_window_follows_the_content_to_the_end_and_back()
    {
        var grid = Grid(101);
        Assert.Equal((0, 23), Shown(grid));
        // Four cells to a line put 101 cells on 26 lines, and the last line has no gap after it.
        Assert.Equal(26 * 210 - 10, grid.content.Rect.Height);
        // The end is asked for again in each frame because the content cannot move past cells that
        // do not exist yet, and each request brings only some of them.
        for (int i = 0; i < 200; i++)
        {
            grid.scrollRect!.VerticalPosition = 0;
            stage.Frames();
        }
        // The window is six lines, normally 24 cells; here the last line holds a single cell,
        // which leaves 21.
        Assert.Equal((80, 100), Shown(grid));
        Assert.Equal(101, cells.Count);
        Assert.NotEmpty(asked);
        grid.scrollRect!.VerticalPosition = 1;
        stage.Frames();
        Assert.Equal((0, 23), Shown(grid));
        // Four cells with their gaps leave 10 of the 520 pixels free.
        Assert.Equal(new Vector2(5 + 130, -210), new Vector2(cells[5].Rect.OffsetMin.X, cells[5].Rect.OffsetMax.Y));
    }

    [Fact]
    public void The_content_waits_until_its_cells_exist()
    {
        var grid = Grid(200);
        // Requests are now only noted and not answered, so the content must be put back to 0, and
        // the grid must not ask again.
        grid.OnRequestCellAdd = asked.Add;
        grid.content.Rect.AnchoredPosition = new(0, 2000);
        stage.Frames();
        Assert.Equal(0, grid.content.Rect.AnchoredPosition.Y);
        Assert.Equal((0, 23), Shown(grid));
        Assert.Single(asked);
    }

    [Fact]
    public void Cells_are_shown_again_in_another_order()
    {
        var grid = Grid(60);
        grid.Init(2);
        // The cells leave the content but stay alive, since two of them are handed in again below.
        grid.RemoveAll();
        Assert.Equal(0, grid.content.Transform.ChildCount);
        grid.AddObject(cells[30], true);
        grid.AddObject(cells[7], true);
        stage.Frames(3);
        Assert.Equal([cells[30], cells[7]], grid.content.Transform.Children.Select(cell => cell.GameObject));
        Assert.True(cells[30].Rect.OffsetMin.X < cells[7].Rect.OffsetMin.X);
        Assert.Equal(200, grid.content.Rect.Height);
    }

    [Fact]
    public void Each_list_fills_its_lines_with_its_own_cells()
    {
        var grid = Grid(0);
        // The usable width is 520: four cells of 120 with their gaps take 510, and so do two of
        // 250. A top edge at 0 marks the first line.
        foreach (var (width, perLine) in new[] { (520, 1), (120, 4), (250, 2) })
        {
            grid.gridLayoutGroup!.CellSize = new(width, 200);
            grid.Show(8, index => GameObject.Ui(index.ToString()).Place());
            stage.Frames(3);
            Assert.Equal(perLine, grid.content.Transform.Children.Count(cell => cell.GameObject.Rect.OffsetMax.Y == 0));
        }
    }

    [Fact]
    public void A_grid_that_makes_its_own_cells_keeps_only_the_window()
    {
        var grid = Grid(0);
        var made = new List<int>();
        grid.Show(1000, index =>
        {
            made.Add(index);
            return GameObject.Ui(index.ToString()).Place();
        });
        stage.Frames(3);
        Assert.Equal(Enumerable.Range(0, 24), made);
        var first = grid.content.Transform.Child(0);
        grid.scrollRect!.VerticalPosition = 0;
        stage.Frames();
        // The jump needs one frame and no waiting, because the grid can make the cells itself. Of
        // 250 lines the last six begin at cell 976.
        Assert.Equal((976, 999), Shown(grid));
        // A cell that leaves the window is destroyed here, so going back makes new ones.
        Assert.False(first.IsAlive());
        grid.scrollRect!.VerticalPosition = 1;
        stage.Frames();
        Assert.Equal((0, 23), Shown(grid));
    }
}
