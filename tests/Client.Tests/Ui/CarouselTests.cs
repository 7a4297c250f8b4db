/*
 * Drives a FadableScrollRect on a Stage and judges it mainly by the order of the callbacks it
 * makes. Screen sits on the same object as the carousel and writes each callback as a short word
 * into the static list heard, where StandardButton.PlaySE adds the names of sounds. Carousel()
 * builds and initializes one, which already fills pages, and Heard() returns the log and empties
 * it. A test therefore calls Heard() just before the action it wants to watch, then lets frames or
 * time pass and reads the log again.
 */
using Engine.Tests;
using Orvane.UI;
using static Orvane.UI.HorizontalDraggableScrollRect;

namespace Orvane.Tests.Ui;

public sealed class CarouselTests : IDisposable
{
    readonly Stage stage = new();
    /// <summary>
    /// Static so that the nested Screen can write to it without a reference to the test. It
    /// outlives a test instance, which is why the constructor clears it.
    /// </summary>
    static readonly List<string> heard = [];

    public CarouselTests()
    {
        heard.Clear();
        StandardButton.PlaySE = name => heard.Add(name);
    }

    public void Dispose()
    {
        // PlaySE is static as well; left in place, the handler would go on writing to heard from
        // tests of other classes.
        stage.Dispose();
        StandardButton.PlaySE = static _ => { };
    }

    sealed class Screen
        : Component,
            IBeginPageScrollHandler,
            IEndPageScrollHandler,
            IInitializePageHandler,
            IFinalizePageHandler,
            IFadePageHandler,
            IBeginPageDragHandler,
            IEndPageDragHandler
    {
        /// <summary>
        /// Fade values go here by page index, not into heard, so the expected logs stay free of a
        /// number for each frame.
        /// </summary>
        [RuntimeOnly]
        public Dictionary<int, float> Fades = [];

        public void OnBeginPageDrag() => heard.Add("drag");

        public void OnEndPageDrag() => heard.Add("dropped");

        public void OnBeginPageScroll(ScrollablePage page) => heard.Add("begin " + page.Index);

        public void OnEndPageScroll() => heard.Add("end");

        public void OnInitializePage(ScrollablePage page) => heard.Add("fill " + page.Index);

        public void OnFinalizePage(ScrollablePage page) => heard.Add("drop " + page.Index);

        public void OnPageFade(ScrollablePage page, float value) => Fades[page.Index] = value;

        public void OnFadeFinished() => heard.Add("faded");
    }

    /// <summary>
    /// Screen is added before Initialize, otherwise the first fills would reach no handler and be
    /// missing from the log.
    /// </summary>
    FadableScrollRect Carousel(int max, int index, bool repeat = false)
    {
        var page = GameObject.Ui("page").Add<Image>().Sized(400, 300);
        var carousel = Pages.Make<FadableScrollRect>(page, repeat);
        carousel.GameObject.Add<Screen>();
        stage.Show(carousel);
        carousel.Initialize(max, index);
        stage.Frames();
        return carousel;
    }

    /// <summary>
    /// Reading empties the log, so a second call returns only what came after the first.
    /// </summary>
    static string Heard()
    {
        var all = string.Join(", ", heard);
        heard.Clear();
        return all;
    }

    /// <summary>
    /// Filling runs from left to right: page 2 of 5 gives 1, 2, 3. A side without a page is
    /// skipped. With two repeating pages, page 1 is both the left and the right neighbour of page 0
    /// and is filled twice.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false, "")]
    [InlineData(1, 0, false, "fill 0")]
    [InlineData(2, 0, false, "fill 0, fill 1")]
    [InlineData(2, 1, false, "fill 0, fill 1")]
    [InlineData(2, 0, true, "fill 1, fill 0, fill 1")]
    [InlineData(5, 2, false, "fill 1, fill 2, fill 3")]
    public void The_shown_page_and_its_neighbours_are_filled(int max, int index, bool repeat, string told)
    {
        var carousel = Carousel(max, index, repeat);
        Assert.Equal(told, Heard());
        // A single page needs no turning, so the carousel is disabled and its pager hidden for max
        // 0 and 1. An arrow shows only where a page follows: for max 0 the right one asks 0 < -1
        // and stays hidden.
        Assert.Equal((max > 1, max > 1), (carousel.Enabled, carousel.pager!.GameObject.IsActive));
        Assert.Equal(
            (repeat || index > 0, repeat || index < max - 1),
            (carousel.arrowL!.GameObject.ActiveSelf, carousel.arrowR!.GameObject.ActiveSelf)
        );
    }

    [Fact]
    public void A_screen_may_fill_the_neighbours_in_later_frames()
    {
        // Zero pages fill nothing, which leaves room to set FillsNeighboursLater before the
        // Initialize that counts.
        var carousel = Carousel(0, 0);
        carousel.FillsNeighboursLater = true;
        carousel.Initialize(5, 2);
        // In the frame of Initialize only the shown page is filled. After that, two calls within
        // one frame still fill just one neighbour, and true comes with the last fill.
        Assert.False(carousel.FillNeighbour());
        Assert.Equal("fill 2", Heard());
        stage.Frames();
        Assert.False(carousel.FillNeighbour());
        Assert.False(carousel.FillNeighbour());
        Assert.Equal("fill 1", Heard());
        stage.Frames();
        Assert.True(carousel.FillNeighbour());
        Assert.Equal("fill 3", Heard());
    }

    [Fact]
    public void A_turn_rotates_the_pages_and_fills_the_next_neighbour()
    {
        var carousel = Carousel(5, 1);
        // With page 1 shown, slot 2 holds page 2. The same content object must be the current one
        // after the turn, so contents are moved along and not built anew.
        var next = carousel.AllPage[2].Content;
        Heard();
        stage.Tap(carousel.arrowR!);
        // The place of the button sound among the callbacks is left open, so it is cut out whether
        // it comes first or last.
        Assert.Equal("begin 2, drop 0", Heard().Replace("se_decision_normal, ", "").Replace(", se_decision_normal", ""));
        Assert.Equal(2, carousel.CurrentIndex.Value);
        stage.Advance(0.6f);
        Assert.Equal("fill 3, end, faded", Heard());
        Assert.Same(next, carousel.CurrentPage.Content);
        // The scroll content is back at zero after the turn; the new page is in the middle because
        // the slots rotated, not because the offset stayed.
        Assert.Equal(0, carousel.Need<ScrollRect>().Content!.AnchoredPosition.X);
    }

    [Fact]
    public void Ends_spring_back_without_pages_and_repeating_ones_wrap()
    {
        var carousel = Carousel(3, 0);
        Heard();
        // Without a page on that side ScrollTo returns false and still plays a movement: there is
        // an end but no begin, and nothing is filled or dropped.
        Assert.False(carousel.ScrollTo(Direction.Left));
        stage.Advance(0.6f);
        Assert.Equal("end, faded", Heard());
        // Page 2 of 3 has 1 on its left and 0 on its right. Turning right makes 0 current, so page
        // 1 is dropped on the left and filled again on the right.
        var round = Carousel(3, 2, repeat: true);
        Heard();
        Assert.True(round.ScrollTo(Direction.Right));
        stage.Advance(0.6f);
        Assert.Equal(0, round.CurrentIndex.Value);
        Assert.Equal("begin 0, drop 1, fill 1, end, faded", Heard());
    }

    [Fact]
    public void A_second_turn_settles_the_first_at_once()
    {
        var carousel = Carousel(5, 0);
        carousel.ScrollTo(Direction.Right);
        stage.Frames(3);
        Heard();
        carousel.ScrollTo(Direction.Right);
        // The second call first completes the running turn, with its late fill and end, and only
        // then begins its own. Without that order the index and the slots could drift apart.
        Assert.StartsWith("fill 2, end, faded, begin 2", Heard());
        stage.Advance(0.6f);
        Assert.Equal((2, 2), (carousel.CurrentIndex.Value, carousel.CurrentPage.Index));
    }

    /// <summary>
    /// The page is 400 wide: a quarter of it springs back to page 1, half of it turns to page 2.
    /// The limit lies somewhere between the two.
    /// </summary>
    [Theory]
    [InlineData(-100, 1, "drag, dropped, end, faded")]
    [InlineData(-200, 2, "drag, dropped, begin 2, drop 0, se_slide, fill 3, end, faded")]
    public void A_slow_drag_turns_the_page_when_it_goes_far_enough(float distance, int index, string told)
    {
        var carousel = Carousel(5, 1);
        Heard();
        stage.Press(carousel.CurrentPage.Content.Need<Image>());
        var from = Stage.PlaceOf(carousel.CurrentPage.Content.Need<Image>());
        // Sixty small moves, about 3 pixels each for -200, keep the drag slow, so distance decides
        // and not speed.
        for (int i = 1; i <= 60; i++)
            stage.MoveTo(from + new System.Numerics.Vector2(distance * i / 60, 0));
        stage.Release();
        stage.Advance(0.7f);
        Assert.Equal(told, Heard());
        Assert.Equal(index, carousel.CurrentIndex.Value);
    }

    [Fact]
    public void Pages_fade_while_they_turn_and_are_dropped_with_the_carousel()
    {
        var carousel = Carousel(5, 1);
        var screen = carousel.Need<Screen>();
        Assert.Equal([0, 1, 0], new[] { 0, 1, 2 }.Select(i => screen.Fades[i]));
        // The turn has to go on while game time stands still.
        Time.Scale = 0;
        carousel.ScrollTo(Direction.Right);
        stage.Frames(6);
        Assert.InRange(screen.Fades[2], 0.1f, 0.9f);
        // In the middle of a turn the two values add up to 1, so one page fades out exactly as far
        // as the other fades in.
        Assert.Equal(1, screen.Fades[1] + screen.Fades[2], 0.001f);
        Heard();
        // Destroyed before the turn has ended: page 3 would be filled only at the end, so no drop
        // of it is expected.
        carousel.GameObject.Destroy();
        stage.Frames();
        Assert.Equal("drop 0, drop 1, drop 2", Heard());
    }
}
