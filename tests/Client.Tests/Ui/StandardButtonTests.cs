/*
 * Checks what a button does on clicks, long presses and holds, and how it looks while pressed or
 * off. The constructor points the static PlaySE at the heard list, and the callbacks add to the
 * same list, so one string shows sounds and answers in the order they came. The stage supplies the
 * touches and the passing of time.
 */
using Engine.Tests;
using Orvane.UI;

namespace Orvane.Tests.Ui;

public sealed class StandardButtonTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> heard = [];

    public StandardButtonTests() => StandardButton.PlaySE = heard.Add;

    public void Dispose() => stage.Dispose();

    StandardButton Button(float x = 0)
    {
        var button = GameObject.Ui("button").Add<StandardButton>();
        button.GameObject.Add<Image>();
        button.Rect.Hang(0.5f, 0.5f, x, 0, 100, 60);
        return stage.Show(button);
    }

    /// <summary>
    /// Empties the list as it reads it, so an assertion covers only what was heard since the
    /// previous call.
    /// </summary>
    string Heard()
    {
        var all = string.Join(" ", heard);
        heard.Clear();
        return all;
    }

    [Fact]
    public void A_click_plays_its_sound_then_answers()
    {
        var button = Button();
        button.OnClick(() => heard.Add("old"));
        // A second OnClick replaces the first, which is why "old" is not heard.
        button.OnClick(() => heard.Add("click"));
        stage.Tap(button);
        Assert.Equal("se_decision_normal click", Heard());

        button.OnClick(() => heard.Add("click"), "se_select");
        stage.Tap(button);
        Assert.Equal("se_select click", Heard());

        // With an empty name PlaySE must not be called at all: an empty entry in the list would
        // make the joined string start with a space.
        button.buttonSEName = "";
        button.OnClick(() => heard.Add("click"));
        stage.Tap(button);
        Assert.Equal("click", Heard());
    }

    [Theory]
    [InlineData(0.3f, "click")]
    [InlineData(0.7f, "long click")]
    [InlineData(1.2f, "long")]
    public void The_time_of_a_press_decides_what_it_is(float seconds, string expected)
    {
        var button = Button();
        (button.buttonSEName, button.longPressSEName) = ("", "");
        button.OnClick(() => heard.Add("click"));
        button.OnLongPress(() => heard.Add("long"));
        stage.Tap(button, seconds);
        Assert.Equal(expected, Heard());
    }

    [Fact]
    public void A_press_right_after_a_release_is_no_click()
    {
        var button = Button();
        button.buttonSEName = "";
        button.OnClick(() => heard.Add("click"));
        stage.Tap(button);
        // Follows the tap without any time in between and must add no second click. The later tap
        // shows that the ignored press does not leave the button blocked.
        stage.Press(button);
        stage.Release();
        Assert.Equal("click", Heard());
        stage.Tap(button);
        Assert.Equal("click", Heard());
    }

    [Fact]
    public void A_binding_made_while_the_button_is_held_counts_from_the_next_press()
    {
        var button = Button();
        button.buttonSEName = "";
        button.OnClick(() => heard.Add("old"));
        stage.Advance(0.2f);
        stage.Press(button);
        // Bound during the hold, this callback has to wait: the release still answers with "old",
        // and only the next tap with "new".
        button.OnClick(() => heard.Add("new"));
        stage.Frames(3);
        stage.Release();
        Assert.Equal("old", Heard());
        stage.Tap(button);
        Assert.Equal("new", Heard());
    }

    [Fact]
    public void While_one_button_is_held_no_other_reacts_until_it_is_let_go_or_hidden()
    {
        var (first, second) = (Button(-100), Button(100));
        first.OnDuringPress(() => heard.Add("first"), () => { });
        second.OnDuringPress(() => heard.Add("second"), () => { });
        stage.Press(first);
        // Another finger, as a second touch would bring it.
        second.PointerDown!();
        Assert.Equal("first", Heard());
        // Hiding the held button must end its hold although no release arrives; otherwise the
        // second button would stay silent.
        first.GameObject.SetActive(false);
        second.PointerDown!();
        Assert.Equal("second", Heard());
        // Lets the second button go, so the test does not end with one held.
        second.PointerUp!();
    }

    [Fact]
    public void Its_card_sinks_while_it_is_held_and_lies_low_when_it_is_off()
    {
        var button = stage.Show(Buttons.Main("強化"));
        var (face, content) = (button.Need<Image>(), button.GameObject.Find("Content")!);
        stage.Press(button);
        Assert.Equal((Skin.MainButtonPressed.Sprite, -5), (face.Sprite, content.Rect.AnchoredPosition.Y));
        stage.Release();
        Assert.Equal((Skin.MainButton.Sprite, 0), (face.Sprite, content.Rect.AnchoredPosition.Y));
        // The button's own Interactable is untouched here: a group on the canvas above it is
        // enough to switch the face, once a frame has run.
        stage.Canvas.GameObject.Add<CanvasGroup>().Interactable = false;
        stage.Frames();
        Assert.Equal(Skin.DisabledButton.Sprite, face.Sprite);
    }

    [Fact]
    public void Its_light_caption_is_ink_only_while_it_is_off()
    {
        var button = Buttons.Main("強化").Captioned(out var caption);
        button.Interactable = false;
        stage.Show(button);
        stage.Frames();
        // Off, the caption is plain ink without outline; switching on again must bring back both
        // the colour and the outline of the theme.
        Assert.Equal((Theme.Ink, 0), (caption.Color, caption.OutlineWidth));
        button.Interactable = true;
        stage.Frames();
        Assert.Equal((Theme.MainButton.Color, Theme.MainButton.OutlineWidth), (caption.Color, caption.OutlineWidth));
    }

    [Fact]
    public void Not_interactable_it_gives_no_click_but_a_long_press_and_shows_its_state()
    {
        var button = Button();
        (button.buttonSEName, button.longPressSEName) = ("", "");
        (button.enabledObject, button.disabledObject) = (GameObject.Ui("on"), GameObject.Ui("off"));
        button.OnClick(() => heard.Add("click"));
        button.OnLongPress(() => heard.Add("long"));
        button.Interactable = false;
        // On an enabled button 0.7 s would give "long click", so this one press shows that only
        // the click is dropped.
        stage.Tap(button, 0.7f);
        Assert.Equal("long", Heard());
        Assert.False(button.enabledObject.ActiveSelf);
        Assert.True(button.disabledObject.ActiveSelf);
    }
}
