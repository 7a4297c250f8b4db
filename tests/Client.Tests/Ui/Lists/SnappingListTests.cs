/*
 * Checks two lists that come to rest with an item on a fixed target: FitScrollView, which shows a
 * window of a long list, and BattleFitScrollView, a short list between two ornaments. Snapping()
 * builds the scroll view they share, and Fit() and Battle() connect and fill it. Items are 90 with
 * a gap of 10, so one item is a step of 100 pixels. What the list reports through OnSelect is
 * collected in chosen, and FromTarget() measures how far an item is from the target.
 */
using Engine.Tests;
using Orvane.UI;

namespace Orvane.Tests.Ui.Lists;

public sealed class SnappingListTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<int> chosen = [];

    public void Dispose() => stage.Dispose();

    T Snapping<T>(bool isVertical, Action<T, ScrollRect, RectTransform> connect)
        where T : Component, new()
    {
        var content = GameObject.Ui("Content");
        content.Rect.Hang(isVertical ? 0.5f : 0, isVertical ? 1 : 0.5f, 0, 0, 400, 400);
        LineLayout layout = isVertical ? content.Add<ColumnLayout>() : content.Add<RowLayout>();
        layout.Spacing = 10;
        var view = GameObject.Ui("List", content).Add<TouchArea>().Sized(400, 400);
        // Unrestricted, because the first and last items must also be able to reach the target,
        // which takes the content past its normal ends.
        var scroll = view.GameObject.Add<ScrollRect>();
        (scroll.Content, scroll.Horizontal, scroll.Vertical, scroll.Mode) = (
            content.Rect,
            !isVertical,
            isVertical,
            ScrollMode.Unrestricted
        );
        var target = GameObject.Ui("Target").Rect;
        // The target hangs in the view and not in the content, so it keeps its place while the
        // items move.
        view.With(target);
        var list = view.GameObject.Add<T>();
        // The fields are set before the list is shown, so the component finds them when it starts.
        connect(list, scroll, target);
        return stage.Show(list);
    }

    FitScrollView Fit(bool isVertical, int count)
    {
        var list = Snapping<FitScrollView>(isVertical, (list, scroll, target) =>
            (list.scrollRect, list.content, list.targetRect) = (scroll, scroll.Content!.GameObject, target)
        );
        list.OnSelect(chosen.Add);
        Fill(list, count);
        return list;
    }

    static void Fill(FitScrollView list, int count)
    {
        for (int i = 0; i < count; i++)
            list.AddObject(Item(i));
    }

    static GameObject Item(int number)
    {
        var item = GameObject.Ui("item " + number).Add<Image>().Sized(90, 90).GameObject;
        item.Add<SelectScaleFitScrollItem>();
        return item.Place();
    }

    /// <summary>
    /// Measured from the origin of the list, where the target lies, and rounded to whole pixels so
    /// that 0 can be compared exactly.
    /// </summary>
    static float FromTarget(Component list, GameObject item, bool isVertical)
    {
        var way = list.Transform.WorldToLocal(item.Transform.Position);
        return MathF.Round(isVertical ? way.Y : way.X);
    }

    /// <summary>
    /// Ten steps of 72 make 720 pixels, so row 7 is nearest. Turning back at row 0 stays there but
    /// still reports a choice.
    /// </summary>
    [Theory]
    [InlineData(-0.5f, 1, 1)] // less than half a row
    [InlineData(-1, 10, 7)] // 72 pixels a step, in consecutive frames
    [InlineData(1, 1, 0)]
    public void The_wheel_moves_at_least_one_row_and_loses_no_step(float steps, int times, int row)
    {
        var list = Fit(isVertical: true, 30);
        stage.Frames(4);
        // The wheel acts on what is under the pointer, so the pointer is put over the list first.
        Display.Window.Input.RecordMove(list.scrollRect!.Rect.ToScreen()!.Value);
        for (int i = 0; i < times; i++)
        {
            Display.Window.Input.RecordWheel(steps);
            stage.Frames();
        }
        stage.Advance(1);
        // However many steps came, only the row where the list settles is reported, and once.
        Assert.Equal([row], chosen);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_drag_ends_with_the_nearest_item_on_the_target(bool isVertical)
    {
        var list = Fit(isVertical, 30);
        stage.Frames(4);
        Assert.Equal(0, FromTarget(list, list.objectList[0], isVertical));

        // 230 pixels are 2.3 steps, so item 2 is nearest. The sign differs because the next items
        // lie to the right or below.
        stage.Drag(list, isVertical ? 0 : -230, isVertical ? 230 : 0);
        stage.Advance(0.4f);
        Assert.Equal([2], chosen);
        Assert.Equal(0, FromTarget(list, list.objectList[2], isVertical));

        // Moving by index is not reported: chosen goes from 2 straight to 29 below.
        list.SetScrollIndex(25);
        stage.Advance(0.4f);
        Assert.Equal(0, FromTarget(list, list.GetCellGameObject(25)!, isVertical));
        Assert.Same(list.Content, list.GetCellGameObject(25)!.Parent);

        // Twelve steps on from item 25 would be 37, so the list stops at its last item, 29.
        stage.Drag(list, isVertical ? 0 : -1200, isVertical ? 1200 : 0);
        Assert.Equal([2, 29], chosen);
    }

    [Fact]
    public void A_filled_list_shows_itself_with_the_wanted_item_on_the_target()
    {
        var list = Fit(true, 3);
        stage.Frames(4);
        list.RemoveAll();
        Fill(list, 30);
        // Asked for before the new items are placed, so the list has to remember the index until
        // they are.
        list.SetSelectIndexPosition(12);
        // Nothing is visible until then, otherwise the list would appear at its start and jump.
        Assert.DoesNotContain(list.objectList, item => item.ActiveSelf);
        stage.Frames(4);
        Assert.Equal(0, FromTarget(list, list.objectList[12], true));
        Assert.True(list.objectList[12].IsActive);
        Assert.Equal(1, list.objectList[12].Transform.LocalScale.X, 0.01f);
        Assert.Empty(chosen);
    }

    BattleFitScrollView Battle(int count)
    {
        var list = Snapping<BattleFitScrollView>(true, (list, scroll, target) =>
            (list.content, list.targetRect) = (scroll.Content!.GameObject, target)
        );
        list.OnSelect(chosen.Add);
        (list.head, list.tail) = (Item(-1), Item(-2));
        // The ornaments are children of the content but not items: they are not in objectList, and
        // items are put between them.
        list.head.SetParent(list.content);
        list.tail.SetParent(list.content);
        for (int i = 0; i < count; i++)
            list.AddObject(Item(i));
        stage.Frames();
        return list;
    }

    [Fact]
    public void A_short_list_keeps_its_ornaments_and_its_order()
    {
        var list = Battle(3);
        // Index 0 means the first item, so the new one goes after the head.
        list.InsertObject(0, Item(9));
        Assert.Equal("item -1, item 9, item 0, item 1, item 2, item -2", Names());
        list.RemoveObject(item => item.Name == "item 1");
        // By name alone both ornaments would come first, since '-' sorts before the digits. That
        // the tail stays last shows that only items are sorted.
        list.Sort(Comparer<GameObject>.Create((a, b) => string.CompareOrdinal(a.Name, b.Name)));
        Assert.Equal("item -1, item 0, item 2, item 9, item -2", Names());
        // Filtering hides items and does not remove them from the list.
        list.Filter(_ => false);
        Assert.Equal(3, list.objectList.Count);

        string Names() => string.Join(", ", list.content.Transform.Children.Select(child => child.GameObject.Name));
    }

    [Fact]
    public void A_short_list_never_rests_on_hidden_items()
    {
        var list = Battle(5);
        list.Filter(item => item.Name != "item 2");
        stage.Frames();
        list.SetSelectIndexPosition(3);
        // 40 pixels are less than half a step, so the list returns to where it was and reports 3.
        stage.Drag(list, 0, 40);
        stage.Advance(0.3f);
        Assert.Equal([3], chosen);
        list.RemoveAll();
        stage.Frames();
        // With no items left, a drag must pass without an error and without a further choice.
        stage.Drag(list, 0, 40);
        Assert.Equal([3], chosen);
    }
}
