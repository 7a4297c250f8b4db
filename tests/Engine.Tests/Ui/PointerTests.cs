/*
 * Feeds presses, moves, wheel turns and lost focus to a Stage and compares what the controls hear.
 * The Button helper makes a button whose events append words to a shared list, and Heard joins
 * that list into one string and empties it, so each check sees only what came since the last one.
 * Comparing the whole string fixes the order as well as the absence of further events. Pointer is
 * static and is asked directly for touches and for what lies under a place.
 */
using System.Numerics;

namespace Engine.Tests.Ui;

/// <summary>Which pointer events controls receive, and in which order.</summary>
public sealed class PointerTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> heard = [];

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The name is put before each event word. Callers that need to tell buttons apart pass it with
    /// a trailing space, as in "a ", which gives "a down".
    /// </summary>
    Button Button(string name = "", float x = 0, float y = 0, float width = 100)
    {
        var button = GameObject.Ui(name).Add<Button>();
        button.GameObject.Add<Image>();
        button.Rect.Hang(0.5f, 0.5f, x, y, width, 60);
        button.PointerDown += () => heard.Add(name + "down");
        button.PointerUp += () => heard.Add(name + "up");
        button.PointerExit += () => heard.Add(name + "exit");
        button.Clicked += () => heard.Add(name + "click");
        return stage.Show(button);
    }

    string Heard()
    {
        var all = string.Join(" ", heard);
        heard.Clear();
        return all;
    }

    [Fact]
    public void A_tap_gives_down_up_click_exit()
    {
        stage.Tap(Button());
        Assert.Equal("down up click exit", Heard());
    }

    [Fact]
    public void A_control_that_is_not_interactable_hears_all_but_the_click()
    {
        var button = Button();
        button.Interactable = false;
        stage.Tap(button);
        Assert.Equal("down up exit", Heard());

        button.Interactable = true;
        // A group on the canvas governs the button below it. Switching off Interactable takes only
        // the click, while switching off TakesTouches hides the button from the pointer
        // altogether.
        var group = stage.Canvas.GameObject.Add<CanvasGroup>();
        group.Interactable = false;
        stage.Tap(button);
        Assert.Equal("down up exit", Heard());
        group.TakesTouches = false;
        stage.Tap(button);
        Assert.Equal("", Heard());
    }

    [Fact]
    public void Leaving_gives_exit_at_once_and_no_click_even_after_coming_back()
    {
        var button = Button();
        stage.Press(button);
        // The button reaches 50 to each side of its middle, so 80 is outside.
        stage.MoveTo(Stage.PlaceOf(button, 80));
        Assert.Equal("down exit", Heard());
        Assert.False(button.IsPressed);
        stage.MoveTo(Stage.PlaceOf(button));
        stage.Release();
        // The release still goes to the button that was pressed, but having left once costs it the
        // click, and the exit isn't repeated.
        Assert.Equal("up", Heard());
    }

    [Fact]
    public void Being_covered_gives_exit_at_once()
    {
        var button = Button();
        stage.Press(button);
        // The finger doesn't move here. What lies under it changes, and that alone has to give the
        // exit.
        var cover = GameObject.Ui("cover").Add<TouchArea>();
        stage.Show(cover);
        Assert.Equal("down exit", Heard());
        stage.Release();
        Assert.Equal("up", Heard());
    }

    [Fact]
    public void A_press_whose_release_is_lost_ends_with_up_and_exit()
    {
        var button = Button();
        stage.Press(button);
        // A window without focus may never see the release, so the press is ended for it, without
        // a click. The real release that comes later finds no press and adds nothing.
        Display.Window.Input.HasFocus = false;
        stage.Frames();
        Assert.Equal("down up exit", Heard());
        Display.Window.Input.HasFocus = true;
        stage.Release();
        Assert.Equal("", Heard());

        stage.Press(button);
        // Pausing ends the press within the call, with no frame needed.
        FrameLoop.Pause(true);
        Assert.Equal("down up exit", Heard());
    }

    [Fact]
    public void Press_and_release_polled_together_come_in_two_frames()
    {
        var button = Button();
        var input = Display.Window.Input;
        input.RecordMove(Stage.PlaceOf(button));
        input.RecordButton(true);
        input.RecordButton(false);
        stage.Frames();
        Assert.Equal("down", Heard());
        // Taking one step per frame lets code that looks at IsPressed once a frame notice even the
        // shortest tap.
        Assert.True(button.IsPressed);
        stage.Frames();
        Assert.Equal("up click exit", Heard());
    }

    [Fact]
    public void A_repeated_press_lasts_as_long_as_the_finger_and_reaches_its_target_alone()
    {
        var button = Button();
        var place = Stage.PlaceOf(button);
        // The button counts as reached because it lies below the given canvas. No finger is down,
        // so the repeated press ends in the next frame.
        Pointer.Repeat(place, stage.Canvas.GameObject);
        stage.Frames();
        Assert.Equal("down", Heard());
        stage.Frames();
        Assert.Equal("up click exit", Heard());

        var cover = GameObject.Ui("cover").Add<TouchArea>();
        stage.Show(cover);
        // This press lands on the cover and the button hears nothing. Once the cover is hidden,
        // the press is repeated for the button and stays down over three frames, until the finger
        // is lifted.
        stage.Press(button);
        cover.GameObject.SetActive(false);
        Pointer.Repeat(place, button.GameObject);
        stage.Frames(3);
        Assert.Equal("down", Heard());
        stage.Release();
        Assert.Equal("up click exit", Heard());

        // The cover is inactive, so the press finds no target. It must not fall to the button,
        // which lies at the same place.
        Pointer.Repeat(place, cover.GameObject);
        stage.Frames(2);
        Assert.Equal("", Heard());
    }

    [Fact]
    public void A_drag_goes_to_the_receiver_above_and_takes_the_click()
    {
        var button = Button(width: 300);
        var follower = stage.Canvas.GameObject.Add<Follower>();
        follower.Heard = heard;
        stage.Press(button);
        // A movement of 20 is still a press, and 25 starts the drag. The width of 300 keeps the
        // finger on the button all the while, so the missing click is due to the drag and not to
        // leaving.
        stage.MoveTo(Stage.PlaceOf(button, 20));
        Assert.Equal("down", Heard());
        stage.MoveTo(Stage.PlaceOf(button, 25));
        // The button gets its up before the drag begins, and the first drag event carries the
        // whole way since the press.
        Assert.Equal("up begin drag25", Heard());
        stage.MoveTo(Stage.PlaceOf(button, 40));
        stage.Release();
        // The end repeats the last step, 40 - 25 = 15, and the button's exit waits for the
        // release.
        Assert.Equal("drag15 end15 exit", Heard());
    }

    /// <summary>
    /// Notes drag events in the list it is given. Sharing the test's own list puts them in one
    /// order with the button's events.
    /// </summary>
    sealed class Follower : Component, IDragTarget
    {
        [RuntimeOnly]
        public List<string> Heard = [];

        void IDragTarget.OnBeginDrag(PointerEvent drag) => Heard.Add("begin");

        void IDragTarget.OnDrag(PointerEvent drag) => Heard.Add("drag" + MathF.Round(drag.Delta.X));

        void IDragTarget.OnEndDrag(PointerEvent drag) => Heard.Add("end" + MathF.Round(drag.Delta.X));
    }

    [Fact]
    public void The_topmost_graphic_is_hit_by_sorting_then_hierarchy()
    {
        var first = Button("a ");
        Button("b ");
        // Both buttons lie at the same place, so the tap aimed at the first hits the later
        // sibling, which is drawn above it.
        stage.Tap(first);
        Assert.StartsWith("b down", Heard());

        var front = first.GameObject.Add<Canvas>();
        front.SortsItself = true;
        front.SortingOrder = 5;
        stage.Tap(first);
        Assert.StartsWith("a down", Heard());

        // Without its own canvas the first button falls back to hierarchy order and is covered
        // again.
        front.Enabled = false;
        stage.Tap(first);
        Assert.StartsWith("b down", Heard());
    }

    [Fact]
    public void What_is_clipped_away_or_no_target_is_passed_over()
    {
        var window = GameObject.Ui("window");
        window.Add<RectMask>();
        stage.Show(window);
        // At 200 to the side the button lies outside the window's mask, so it can't be hit where
        // it would have been drawn.
        var button = Button(x: 200);
        button.GameObject.SetParent(window, false);
        stage.Tap(button);
        Assert.Equal("", Heard());
        Assert.False(Pointer.IsOverUI(Stage.PlaceOf(button)));

        button.Rect.AnchoredPosition = Vector2.Zero;
        Assert.True(Pointer.IsOverControl(Stage.PlaceOf(button)));
        // The Image is the button's only graphic, so once it is no target nothing is left to hit.
        button.Need<Image>().IsTarget = false;
        Assert.False(Pointer.IsOverUI(Stage.PlaceOf(button)));
    }

    [Fact]
    public void A_turn_of_the_wheel_over_the_world_looks_like_two_fingers()
    {
        stage.Show(GameObject.Ui("nothing"));
        Display.Window.Input.RecordWheel(1);
        stage.Frames();
        Assert.Equal(2, Pointer.TouchCount);
        float distance = Vector2.Distance(Pointer.Touch(0), Pointer.Touch(1));
        stage.Frames();
        // A turn of 1 moves the two touches apart over several frames, as in a pinch, and then
        // lifts them by itself.
        Assert.True(Vector2.Distance(Pointer.Touch(0), Pointer.Touch(1)) > distance);
        stage.Frames(10);
        Assert.Equal(0, Pointer.TouchCount);
    }
}
