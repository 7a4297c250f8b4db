/*
 * Checks ScrollView, a list with one row per line whose objectList holds the rows handed in while
 * only a window of them hangs under Content. Rows are placed over several frames after AddObject,
 * so the tests run Frames before they look. Row() names each row by its number, Fill() continues
 * the numbering, and Shown() lists the numbers in the window. Most lists are 600 high with rows of
 * 100 and a gap of 20, so a row starts every 120 pixels.
 */
using Engine.Tests;
using Orvane.UI;

namespace Orvane.Tests.Ui.Lists;

public sealed class ScrollViewTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> heard = [];

    public void Dispose() => stage.Dispose();

    ScrollView List() => stage.Show(Scroll.List(500, 600, gap: 20));

    static GameObject Row(int number)
    {
        var row = GameObject.Ui("row " + number).Add<Image>().Sized(300, 100).GameObject;
        return row.Place();
    }

    static void Fill(ScrollView list, int count)
    {
        // The number is taken from the list's own count, so rows added later, also on request,
        // carry on without a repeat.
        for (int i = 0; i < count; i++)
            list.AddObject(Row(list.objectList.Count));
    }

    /// <summary>
    /// Sorted by number because the order of the children may change as the window moves; the name
    /// is cut after "row ".
    /// </summary>
    static string Shown(ScrollView list) =>
        string.Join(" ", list.Content.Transform.Children.Select(row => row.GameObject.Name[4..]).OrderBy(int.Parse));

    [Fact]
    public void Only_a_window_of_rows_hangs_under_the_content()
    {
        var list = List();
        list.OnCellHide = rows => heard.Add("hide " + string.Join(" ", rows));
        list.OnCellShow = rows => heard.Add("show " + string.Join(" ", rows));
        Fill(list, 50);
        // A row stays inactive until it is placed, so it cannot be seen at a wrong position.
        Assert.False(list.objectList[0].ActiveSelf);
        stage.Frames(3);
        Assert.True(list.IsInitializeContent.Value);
        Assert.Equal("0 1 2 3 4 5 6", Shown(list));
        Assert.Equal(50 * 120 - 20, list.Content.Rect.Height);
        // The row was made 300 wide and is stretched to 480. Row 2 starts after two steps of 120.
        Assert.Equal((480, -240), (list.objectList[2].Rect.Width, list.objectList[2].Rect.OffsetMax.Y));

        // 370 / 120 is just over 3, so row 3 is the first in the window. Rows 0 to 2 are hidden
        // before 7 to 9 are shown.
        list.Content.Rect.AnchoredPosition = new(0, 370);
        stage.Frames();
        Assert.Equal("3 4 5 6 7 8 9", Shown(list));
        Assert.Equal(["hide 0 1 2", "show 7 8 9"], heard);

        // Far beyond the content the window stops at the last seven rows and does not run empty.
        list.Content.Rect.AnchoredPosition = new(0, 100_000);
        stage.Frames();
        Assert.Equal("43 44 45 46 47 48 49", Shown(list));
    }

    [Fact]
    public void A_horizontal_list_moves_its_window_as_it_scrolls_to_the_left()
    {
        // Built by hand because List() scrolls vertically. Steps are 300 + 20 wide, so -1000 puts
        // row 3 first.
        var row = GameObject.Ui("Content").Add<RowLayout>().Sized(0, 100).At(0, 1);
        row.Spacing = 20;
        var scroll = Stack.Free("List", row).Sized(600, 100).GameObject.Add<ScrollRect>();
        (scroll.Content, scroll.Horizontal, scroll.Vertical) = (row.Rect, true, false);
        var list = scroll.GameObject.Add<ScrollView>();
        list.content = row.GameObject;
        Fill(stage.Show(list), 20);
        stage.Frames(3);
        Assert.Equal("0 1 2 3", Shown(list));
        row.Rect.AnchoredPosition = new(-1000, 0);
        stage.Frames();
        Assert.Equal("3 4 5 6", Shown(list));
        Assert.Equal(3 * 320, list.objectList[3].Rect.OffsetMin.X);
    }

    [Fact]
    public void Rows_are_asked_for_before_they_are_reached()
    {
        var list = List();
        // One sample row gives the list its row size, from which the first need follows: 14, twice
        // the window of seven.
        Assert.True(list.ForceCalculateCellMaxNum(Row(0)));
        Assert.Equal(14, list.GetFirstNeedCellNum());
        list.Init(100);
        list.OnRequestCellAdd = count =>
        {
            heard.Add(count.ToString());
            Fill(list, count);
        };
        Fill(list, list.GetFirstNeedCellNum());
        stage.Frames(3);
        list.Content.Rect.AnchoredPosition = new(0, 250);
        stage.Frames();
        // At 250 the window would be rows 2 to 8. Two more rows are requested, which leaves seven
        // ready below it again.
        Assert.Equal(["2"], heard);
        // The content is set back in the frame of the request, so the same scroll has to be
        // repeated once the rows exist.
        Assert.Equal(0, list.Content.Rect.AnchoredPosition.Y);
        list.Content.Rect.AnchoredPosition = new(0, 250);
        stage.Frames();
        Assert.Equal("2 3 4 5 6 7 8", Shown(list));
    }

    [Fact]
    public void Rows_that_still_waited_can_be_handed_in_again()
    {
        var list = List();
        Fill(list, 3);
        var rows = list.objectList.ToArray();
        // With false the rows stay alive though they had not been placed yet. Without an argument,
        // as further down, RemoveAll destroys them.
        list.RemoveAll(false);
        foreach (var row in rows.Reverse())
            list.AddObject(row);
        stage.Frames(3);
        // Dividing a row's top edge by 120 gives its place: the row handed in first, rows[2],
        // stands at 0.
        Assert.Equal([2, 1, 0], new[] { rows[0], rows[1], rows[2] }.Select(row => (int)(-row.Rect.OffsetMax.Y / 120)));
        list.RemoveAll();
        stage.Frames();
        Assert.All(rows, row => Assert.False(row.IsAlive()));
        Assert.Equal("", Shown(list));
    }

    [Fact]
    public void A_hidden_list_is_set_up_when_it_is_shown_and_takes_its_waiting_rows_along()
    {
        var list = List();
        list.GameObject.SetActive(false);
        Fill(list, 20);
        stage.Frames(3);
        Assert.False(list.IsInitializeContent.Value);
        list.GameObject.SetActive(true);
        // Visible for a single frame and then hidden again, so the set-up is broken off and has to
        // be completed the next time.
        stage.Frames();
        list.GameObject.SetActive(false);
        stage.Frames();
        list.GameObject.SetActive(true);
        stage.Frames(4);
        Assert.Equal("0 1 2 3 4 5 6", Shown(list));

        // Row 15 is outside the window and not under the content, yet it must be destroyed
        // together with the list.
        var parked = list.objectList[15];
        list.GameObject.Destroy();
        stage.Frames(2);
        Assert.False(parked.IsAlive());
    }

    [Fact]
    public void A_click_tells_the_row()
    {
        var list = List();
        for (int i = 0; i < 3; i++)
            list.AddObject(Row(i), onClick: index => heard.Add(index.ToString()));
        stage.Frames(3);
        stage.Tap(list.objectList[1].Need<StandardButton>());
        Assert.Equal(["1"], heard);
    }
}
