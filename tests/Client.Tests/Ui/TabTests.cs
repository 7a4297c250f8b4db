/*
 * Checks tabs, synchronized tab rows, two-button tabs, toggles and switches by tapping them and
 * comparing the resulting state with the number or values of the callbacks. Sounds go to the heard
 * list through the static PlaySE, so a change that happens twice shows up there as well.
 */
using Engine.Tests;
using Orvane.UI;
using R3;

namespace Orvane.Tests.Ui;

public sealed class TabTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> heard = [];

    public TabTests() => StandardButton.PlaySE = heard.Add;

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Builds tabs captioned by index, with one page apiece, and shows them as a row. The rows are
    /// 62 high, so callers put them 100 apart to keep a tap on one from reaching another.
    /// </summary>
    Tab[] Row(int count, float y = 0)
    {
        var tabs = Enumerable.Range(0, count).Select(i => Tabs.Tab($"{i}", GameObject.Ui($"page{i}"))).ToArray();
        stage.Show(Tabs.Row(tabs).Sized(600, 62).At(0.5f, 0.5f, 0, y));
        return tabs;
    }

    [Fact]
    public void A_tab_shows_its_page_and_lowers_its_caption_while_it_is_off()
    {
        var tabs = Row(2);
        int runs = 0;
        tabs[1].AddValueChangedAction(() => runs++);
        stage.Tap(tabs[1]);
        // The tab is already on, so this second tap must neither run the action nor play the sound
        // again.
        stage.Tap(tabs[1]);
        Assert.Equal((1, "se_select"), (runs, string.Join(" ", heard)));
        Assert.True(tabs[1].content!.ActiveSelf);
        Assert.False(tabs[0].content!.ActiveSelf);
        Assert.Equal(-2.5f, tabs[0].TabLabel!.Rect.AnchoredPosition.Y);
    }

    [Fact]
    public void Rows_with_one_subject_stay_on_the_same_tab()
    {
        var subject = new OrderedSubject<int>();
        var rows = new[] { Row(3), Row(3, 100), Row(3, 200) };
        foreach (var tabs in rows)
        {
            // The rows know nothing of one another; the shared subject is their only link.
            var synchronizer = GameObject.Ui("synchronizer").Add<TabSynchronizer>();
            synchronizer.tabs = tabs;
            stage.Show(synchronizer).Initialize(subject);
        }
        stage.Tap(rows[1][2]);
        Assert.All(rows, tabs => Assert.Equal([false, false, true], tabs.Select(tab => tab.isToggleOn)));
        // One tap makes three rows change, with one sound for each. A row that kept answering the
        // others would raise the count.
        Assert.Equal(3, heard.Count);
    }

    [Fact]
    public void A_tab_of_two_buttons_turns_on_once()
    {
        var tab = GameObject.Ui("tab").Add<TabButton>();
        tab.toggle = tab.GameObject.Add<Toggle>();
        (tab.activeButton, tab.inactiveButton) = (Buttons.Main("1"), Buttons.Plain("1"));
        stage.Show(tab.With(tab.activeButton, tab.inactiveButton));
        int runs = 0;
        tab.AddValueChangedAction(() => runs++);
        stage.Tap(tab.inactiveButton);
        Assert.True(tab.isToggleOn);
        Assert.Equal(1, runs);
        Assert.False(tab.inactiveButton.GameObject.ActiveSelf);
        // The button now showing cannot be tapped, so a tab that is on is not turned on again.
        Assert.False(tab.activeButton.Interactable);
    }

    [Fact]
    public void A_toggle_tells_what_follows_its_first_state()
    {
        var toggle = Buttons.Plain("").GameObject.Add<Toggle>().GameObject.Add<ToggleButton>();
        toggle.active = GameObject.Ui("mark");
        var told = new List<bool>();
        // The starting value true is applied but not told; just the later change to false reaches
        // the subscriber.
        toggle.InitializeAsObservable(true).Subscribe(told.Add);
        stage.Show(toggle);
        stage.Frames(2);
        Assert.True(toggle.IsOn);
        toggle.Need<Toggle>().IsOn = false;
        Assert.False(toggle.active.ActiveSelf);
        Assert.Equal([false], told);
    }

    [Fact]
    public void A_switch_turns_with_each_click()
    {
        var part = GameObject.Ui("switch").Add<SwitchButton>();
        (part.OnButton, part.OffButton) = (Buttons.Main("入"), Buttons.Plain("切"));
        part.SetFlag(true);
        var told = new List<bool>();
        part.OnClick(told.Add);
        stage.Show(part.With(part.OnButton, part.OffButton));
        // The value told is the state after the click: tapping the on button gives false, tapping
        // the off button gives true.
        stage.Tap(part.OnButton);
        stage.Tap(part.OffButton);
        Assert.Equal([false, true], told);
    }
}
