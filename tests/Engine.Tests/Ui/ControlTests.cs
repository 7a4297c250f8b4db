/*
 * Drives toggles, sliders, scroll rects and input fields through simulated input on a Stage. A
 * test builds a control with Make, or with the Scroll and Field helpers, shows it on the stage and
 * then taps, drags or types. Some tests record events straight into Display.Window.Input, which
 * lets several of them fall into one frame, and then advance the frames themselves. Results are
 * read from the control's properties and from lists filled by its change callbacks.
 */
using System.Numerics;

namespace Engine.Tests.Ui;

public sealed class ControlTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Builds a control centred on its parent, with x and y as offsets from the centre. The Image
    /// gives the pointer something to hit.
    /// </summary>
    static T Make<T>(float x = 0, float y = 0, float width = 100, float height = 60)
        where T : Component, new()
    {
        var part = GameObject.Ui(typeof(T).Name).Add<T>();
        part.GameObject.Add<Image>();
        part.Rect.Hang(0.5f, 0.5f, x, y, width, height);
        return part;
    }

    [Fact]
    public void Of_a_group_one_toggle_is_on_and_only_changes_are_told()
    {
        var told = new List<string>();
        var group = GameObject.Ui("group").Add<ToggleGroup>();
        stage.Show(group);
        var toggles = new[] { "a", "b" }
            .Select(
                (name, i) =>
                {
                    var toggle = Make<Toggle>(i * 150);
                    toggle.Group = group;
                    toggle.Changed += on => told.Add(name + on);
                    return stage.Show(toggle);
                }
            )
            .ToArray();

        // Turning a toggle on silently gives the group its first choice without a callback, so the
        // list holds only what the taps cause.
        toggles[0].SetSilently(true);
        Assert.Empty(told);
        stage.Tap(toggles[1]);
        // The second tap hits the toggle that is already on. While the group doesn't allow none,
        // it stays on and reports nothing.
        stage.Tap(toggles[1]);
        // Sorting puts "bTrue" before "aFalse" whichever was told first, so the order of the two
        // callbacks is left open.
        Assert.Equal("bTrue aFalse", string.Join(" ", told.OrderByDescending(one => one)));
        Assert.True(toggles[1].IsOn);
        group.AllowsNone = true;
        stage.Tap(toggles[1]);
        Assert.False(toggles[1].IsOn);
    }

    [Fact]
    public void A_slider_follows_press_and_drag()
    {
        var slider = Make<Slider>(width: 200);
        (slider.Max, slider.IsWhole) = (10, true);
        var told = new List<float>();
        slider.Changed += told.Add;
        stage.Show(slider);
        stage.Drag(slider, 1000, 0);
        Assert.Equal(10, slider.Value);
        // The press in the middle gives 5 of 10, and the drag far past the right edge stops at 10.
        // Whole values passed on the way may be told too and are filtered out, but 5 and 10 must
        // each come once.
        Assert.Equal([5, 10], told.Where(value => value is 5 or 10));
        slider.Interactable = false;
        stage.Drag(slider, -1000, 0);
        Assert.Equal(10, slider.Value);
    }

    /// <summary>
    /// Makes a view 300 high over content that hangs from its top edge. With a content height of
    /// 1000 the content can travel 1000 - 300 = 700, so position 1 is Y 0 and position 0 is Y 700.
    /// </summary>
    ScrollRect Scroll(float contentHeight)
    {
        var scroll = Make<ScrollRect>(width: 200, height: 300);
        scroll.GameObject.Add<RectMask>();
        var content = GameObject.Ui("content");
        content.Rect.Hang(0.5f, 1, 0, 0, 200, contentHeight);
        content.SetParent(scroll.GameObject, false);
        scroll.Content = content.Rect;
        return stage.Show(scroll);
    }

    [Fact]
    public void Scrolled_content_follows_the_finger_coasts_and_springs_back()
    {
        var scroll = Scroll(1000);
        Assert.Equal(1, scroll.VerticalPosition);
        stage.Drag(scroll, 0, 100, 5);
        // The content trails the 100 units of the finger, because part of the movement is spent
        // before the drag takes hold.
        Assert.InRange(scroll.Content!.AnchoredPosition.Y, 60, 80);
        Assert.True(scroll.Velocity.Y > 200);
        stage.Until(() => scroll.Velocity == Vector2.Zero);
        // Waiting until the velocity is exactly zero lets the coasting finish. The content must
        // end well beyond where the finger left it.
        Assert.True(scroll.Content.AnchoredPosition.Y > 120);

        scroll.VerticalPosition = 0;
        Assert.Equal(700, scroll.Content.AnchoredPosition.Y);
        stage.Press(scroll);
        stage.MoveTo(Stage.PlaceOf(scroll, 0, 40));
        // These further 100 units pull past the end. The content gives way by only 20 to 80 of
        // them, and after the release it returns to 700.
        stage.MoveTo(Stage.PlaceOf(scroll, 0, 140));
        Assert.InRange(scroll.Content.AnchoredPosition.Y, 720, 780);
        stage.Release();
        stage.Advance(1.5f);
        Assert.Equal(700, scroll.Content.AnchoredPosition.Y, 0.1f);
    }

    /// <summary>
    /// Both cases start at the end, 700, and drag 140 further. Clamped stays there, while
    /// Unrestricted moves on by the 112 units left once the drag has begun: 700 + 112 = 812.
    /// Inertia is off so that no coasting blurs the result.
    /// </summary>
    [Theory]
    [InlineData(ScrollMode.Clamped, 700)]
    [InlineData(ScrollMode.Unrestricted, 812)]
    public void The_mode_decides_what_happens_at_the_end(ScrollMode mode, float place)
    {
        var scroll = Scroll(1000);
        (scroll.Mode, scroll.Inertia) = (mode, false);
        scroll.VerticalPosition = 0;
        stage.Drag(scroll, 0, 140);
        stage.Advance(1);
        Assert.Equal(place, scroll.Content!.AnchoredPosition.Y, 0.1f);
    }

    [Fact]
    public void A_list_that_is_emptied_and_filled_again_keeps_its_scroll_bar()
    {
        var scroll = Scroll(1000);
        var bar = Make<ScrollBar>();
        bar.Knob = Make<Image>().Rect;
        bar.Knob.GameObject.SetParent(bar.GameObject, false);
        scroll.GameObject.SetActive(false);
        // The bar is assigned while the scroll rect is inactive, so it is already in place when
        // the object becomes active.
        scroll.VerticalBar = bar;
        scroll.GameObject.SetActive(true);
        scroll.VerticalPosition = 0;
        stage.Frames(2);
        Assert.True(bar.Knob.GameObject.ActiveSelf);
        // Empty content leaves nothing to scroll, so the knob is hidden. Hiding it must not end
        // the updates, or it would stay away once the content is 1000 high again.
        scroll.Content!.Height = 0;
        scroll.VerticalPosition = 1;
        stage.Frames();
        Assert.False(bar.Knob.GameObject.ActiveSelf);
        scroll.Content.Height = 1000;
        stage.Frames();
        Assert.True(bar.Knob.GameObject.ActiveSelf);
    }

    [Fact]
    public void The_wheel_scrolls_what_is_under_the_pointer()
    {
        var scroll = Scroll(1000);
        stage.MoveTo(Stage.PlaceOf(scroll));
        Display.Window.Input.RecordWheel(-1);
        stage.Advance(1);
        Assert.InRange(scroll.Content!.AnchoredPosition.Y, 100, 400);
        // A wheel turn over a control is taken as scrolling and must not also appear as touches.
        Assert.Equal(0, Pointer.TouchCount);
    }

    InputField Field()
    {
        var field = Make<InputField>(width: 300);
        field.TextPart = GameObject.Ui("text").Add<Text>();
        field.TextPart.Rect.Stretch(10, 0, 10, 0);
        field.TextPart.GameObject.SetParent(field.GameObject, false);
        return stage.Show(field);
    }

    [Fact]
    public void Keys_and_characters_of_one_slow_frame_keep_their_order()
    {
        var field = Field();
        var input = Display.Window.Input;
        stage.Tap(field);
        input.RecordText("春はあけぼの");
        input.RecordStroke(Key.Backspace);
        input.RecordStroke(Key.Backspace);
        input.RecordText("た");
        stage.Frames();
        // Two backspaces take the last two of six characters before "た" is added. If the strokes
        // were applied after all the text, the result would be "春はあけぼ".
        Assert.Equal("春はあけた", field.Value);
    }

    [Fact]
    public void Pasted_text_goes_to_the_caret_without_its_line_breaks()
    {
        var field = Field();
        stage.Tap(field);
        stage.Type("春の");
        stage.Strike(Key.Left);
        Display.Window.Clipboard = "はあけ\r\nぼ";
        // Without Control the V key pastes nothing, and a strike alone types no character either.
        stage.Strike(Key.V);
        Assert.Equal("春の", field.Value);
        Display.Window.Input.RecordKey(Key.LeftControl, true);
        stage.Strike(Key.V);
        // The caret stands between the two characters after Key.Left, so the clipboard text lands
        // there, with its carriage return and line feed dropped.
        Assert.Equal("春はあけぼの", field.Value);
    }

    /// <summary>Each change lays the text out anew, which would take minutes for a long one.</summary>
    [Fact]
    public void A_pasted_text_is_cut_at_the_limit_and_put_in_at_once()
    {
        var field = Field();
        field.Limit = 6;
        var changes = new List<string>();
        field.Changed = changes.Add;
        field.Focus();
        Display.Window.Clipboard = "ハル\tの😀😀" + new string('x', 20_000);
        Display.Window.Input.RecordKey(Key.LeftControl, true);
        stage.Strike(Key.V);
        // The tab is dropped, and three kana plus one emoji make 5 UTF-16 units. The second emoji
        // would need units 6 and 7, so the cut comes before it instead of splitting the pair, and
        // no "x" fills the gap. The single entry shows that the paste caused one change.
        Assert.Equal(["ハルの😀"], changes);
    }

    [Fact]
    public void A_field_takes_what_is_typed_while_it_has_the_keyboard()
    {
        var field = Field();
        // Typed before the field has focus, so it must not show up in the value.
        stage.Type("x");
        stage.Tap(field);
        Assert.True(field.IsFocused);
        stage.Type("ハルカ");
        stage.Strike(Key.Left);
        stage.Strike(Key.Backspace);
        stage.Type("な");
        // Left puts the caret before "カ", Backspace removes "ル" and "な" takes its place.
        Assert.Equal("ハなカ", field.TextPart!.Value);

        string? submitted = null;
        field.Submitted += text => submitted = text;
        // A press in the corner of the screen lies outside the centred field. It takes the focus
        // away, and that also submits the text.
        Display.Window.Input.RecordMove(new Vector2(5, 5));
        Display.Window.Input.RecordButton(true);
        stage.Frames();
        Assert.False(field.IsFocused);
        Assert.Equal("ハなカ", submitted);
    }

    [Fact]
    public void The_filter_gets_each_half_of_a_pair_and_may_refuse()
    {
        var field = Field();
        field.Limit = 4;
        field.Filter = typed =>
            char.IsSurrogate(typed) ? '?'
            : typed == 'x' ? null
            : typed;
        field.Focus();
        stage.Type("ax😀bc");
        // The refused "x" uses up no room, each half of the emoji becomes its own "?", and "c" is
        // the fifth character against a limit of 4.
        Assert.Equal("a??b", field.Value);

        (field.Filter, field.Limit, field.DigitsOnly, field.Value) = (null, 0, true, "");
        stage.Type("1a９2");
        // The full-width nine is refused although char.IsDigit accepts it. Both other digits get
        // in, so a limit of 0 doesn't restrict the length.
        Assert.Equal("12", field.Value);
    }
}
