/*
 * Checks the sizes and positions that rows, columns, grids and size fitters give to their
 * children. Tests build plain boxes of known size, put them under a parent with a layout
 * component, show the parent on a Stage and compare exact coordinates. Y grows upwards, so places
 * below the top edge are negative. Many checks follow a change with no frame in between, which
 * means the layout has to be up to date as soon as it is read.
 */
using System.Numerics;

namespace Engine.Tests.Ui;

public sealed class LayoutTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    static GameObject Box(float width, float height)
    {
        var box = GameObject.Ui("box");
        box.Rect.SizeDelta = new Vector2(width, height);
        return box;
    }

    /// <summary>
    /// Turns the position of a centred pivot into the top left corner: half the width to the left
    /// and half the height up.
    /// </summary>
    static Vector2 Corner(GameObject box) => box.Rect.AnchoredPosition - box.Rect.Size * new Vector2(0.5f, -0.5f);

    [Fact]
    public void A_canvas_has_the_screens_size_and_fills_its_camera()
    {
        var corner = GameObject.Ui("corner");
        corner.Rect.Hang(1, 1, 0, 0, 100, 100);
        stage.Show(corner);
        Assert.Equal(new Vector2(720, 1280), stage.Canvas.Rect.Size);
        var place = corner.Rect.ToScreen()!.Value;
        // The box of 100 hangs in the top right corner, so its middle is 50 from both edges: 720 -
        // 50 and 1280 - 50.
        Assert.Equal(670, place.X, 0.1f);
        Assert.Equal(1230, place.Y, 0.1f);
        Assert.Equal(2, corner.Transform.Position.Z, 0.001f);
    }

    [Fact]
    public void A_row_stands_at_once_and_follows_its_children()
    {
        var (a, b) = (Box(100, 40), Box(60, 20));
        var row = GameObject.Ui("row", a, b);
        row.Rect.SizeDelta = new Vector2(400, 100);
        var layout = row.Add<RowLayout>();
        (layout.Spacing, layout.Alignment) = (-10, TextAlignment.MiddleCenter);
        stage.Show(row);
        // Spacing of -10 makes the children overlap: 100 + 60 - 10 = 150, which leaves (400 - 150)
        // / 2 = 125 at the left. The second starts at 125 + 100 - 10 = 215. Vertically each is
        // centred by itself, (100 - 40) / 2 = 30 and (100 - 20) / 2 = 40.
        Assert.Equal(new Vector2(125, -30), Corner(a));
        Assert.Equal(new Vector2(215, -40), Corner(b));

        a.Rect.Width = 200;
        // The content is now 250 wide and starts at 75, so the second child is at 75 + 200 - 10 =
        // 265.
        Assert.Equal(new Vector2(265, -40), Corner(b));
        a.SetActive(false);
        // An inactive child takes neither width nor spacing: (400 - 60) / 2 = 170.
        Assert.Equal(new Vector2(170, -40), Corner(b));

        layout.Enabled = false;
        a.SetActive(true);
        // A disabled layout leaves the children where they are. Enabling it catches up with what
        // changed meanwhile.
        Assert.Equal(new Vector2(170, -40), Corner(b));
        layout.Enabled = true;
        Assert.Equal(new Vector2(265, -40), Corner(b));
    }

    [Fact]
    public void A_fitted_column_grows_with_the_text_in_it()
    {
        var text = Box(10, 10).Add<Text>();
        text.Value = "一二三四五";
        text.Size = 20;
        text.GameObject.Add<SizeFitter>().Height = true;
        var column = GameObject.Ui("column", text.GameObject, Box(50, 30));
        column.Rect.SizeDelta = new Vector2(100, 0);
        column.Add<ColumnLayout>().FillsAcross = true;
        column.Add<SizeFitter>().Height = true;
        stage.Show(column);
        // Five characters of size 20 just fill the column's width of 100, so one line of 20 and
        // the box of 30 make 50. Seven characters wrap, and the second line adds 25.
        Assert.Equal(50, column.Rect.Height, 0.5f);
        text.Value = "一二三四五六七";
        Assert.Equal(75, column.Rect.Height, 0.5f);
    }

    [Fact]
    public void The_rest_of_a_row_goes_to_those_who_grow()
    {
        var wide = Box(0, 10);
        wide.Add<LayoutItem>().Grow = 1;
        var badge = Box(30, 30);
        badge.Add<LayoutItem>().IsIgnored = true;
        var last = Box(50, 10);
        var row = GameObject.Ui("row", Box(50, 10), wide, badge, last);
        row.Rect.SizeDelta = new Vector2(300, 20);
        row.Add<RowLayout>().Padding = new Border(10);
        stage.Show(row);
        // 300 less 10 padding on both sides and two boxes of 50 leaves 180. The last box then
        // starts at 10 + 50 + 180 = 240. The ignored badge takes no room and isn't moved.
        Assert.Equal(180, wide.Rect.Width);
        Assert.Equal(new Vector2(240, -10), Corner(last));
        Assert.Equal(Vector2.Zero, badge.Rect.AnchoredPosition);
    }

    [Fact]
    public void Who_grew_alone_shares_the_row_with_those_who_join_him()
    {
        var parts = new[] { 0, 30, 0 }.Select(width => Box(width, 10)).ToArray();
        foreach (var part in parts)
            part.Add<LayoutItem>().Grow = 1;
        var row = GameObject.Ui("row", [.. parts]);
        row.Rect.SizeDelta = new Vector2(300, 20);
        row.Add<RowLayout>();
        parts[1].SetActive(false);
        parts[2].SetActive(false);
        stage.Show(row);
        Assert.Equal(300, parts[0].Rect.Width);

        var copy = GameObject.Instantiate(row);
        stage.Show(copy);
        foreach (var shown in new[] { row, copy })
        {
            foreach (var part in shown.Transform.Children)
                part.GameObject.SetActive(true);
            // The rest is shared on top of each part's own width: 300 - 30 = 270, so 90 each,
            // giving 90, 120 and 90. The first part was stretched to 300 while alone, and that
            // must not count as its own width, neither in the row nor in a copy made in that
            // state.
            Assert.Equal([90, 120, 90], shown.Transform.Children.Select(part => part.GameObject.Rect.Width));
        }
    }

    [Theory]
    [InlineData(GridConstraint.Flexible, 0, 110, -110)]
    [InlineData(GridConstraint.FixedColumns, 2, 0, -220)]
    [InlineData(GridConstraint.FixedRows, 1, 440, 0)]
    public void A_grid_fills_its_lines(GridConstraint constraint, int count, float x, float y)
    {
        var boxes = Enumerable.Range(0, 5).Select(_ => Box(1, 1)).ToArray();
        var grid = GameObject.Ui("grid", [.. boxes]);
        grid.Rect.SizeDelta = new Vector2(320, 320);
        var layout = grid.Add<GridLayout>();
        (layout.Spacing, layout.Constraint, layout.ConstraintCount) = (new Vector2(10), constraint, count);
        stage.Show(grid);
        // Cells are 100 wide with gaps of 10, whatever size the boxes had. Three fit into 320, so
        // the fifth box is in the second row and second column. With two columns it starts the
        // third row, and with a single row it stands at 4 * 110 = 440, beyond the grid's edge.
        Assert.Equal(new Vector2(x, y), Corner(boxes[4]));
    }
}
