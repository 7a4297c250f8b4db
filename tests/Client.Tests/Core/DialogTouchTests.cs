/*
 * Plays taps against a yes/no dialog at chosen moments and places, and reads from the answer field
 * which of them the dialog took. Most tests first measure a button's place with a throwaway
 * dialog, then tap, open the real dialog with Ask and tap again. What counts is the order of these
 * calls and the pauses between them: a tap before Ask is one that stood before the dialog. The
 * same rules are checked for the back key and for a card that closes on a tap beside it.
 */
using System.Numerics;
using Engine.Tests;
using Orvane.Manager;

namespace Orvane.Tests;

/// <summary>Which touches a dialog takes, and which still mean what stood there before it.</summary>
public sealed class DialogTouchTests : IDisposable
{
    readonly Stage stage = new();
    readonly EmptyView view;
    string answer = "";

    public DialogTouchTests()
    {
        Startup.Begin();
        view = EmptyView.Show(stage);
    }

    public void Dispose() => stage.Dispose();

    static DialogManager Dialogs => Context.Project.Resolve<DialogManager>();

    /// <summary>
    /// Clears the answer first, so that one left over from an earlier dialog can't pass for an
    /// answer to this one. Tests that use the returned dialog need CurrentDialog to be set by the
    /// time OpenDialog returns.
    /// </summary>
    YesNoDialog Ask()
    {
        answer = "";
        Dialogs.OpenDialog<YesNoDialog, YesNoDialog.Argument>(new() { onSubmit = () => answer = "yes", onCancel = () => answer = "no" });
        return (YesNoDialog)Dialogs.CurrentDialog!;
    }

    void PressAt(Vector2 place)
    {
        stage.Press(view, place.X, place.Y);
        stage.Release();
    }

    /// <summary>
    /// Subtracts the view's place because PressAt hands its coordinates to Stage.Press together
    /// with that view.
    /// </summary>
    Vector2 Middle(Component part) => Stage.PlaceOf(part) - Stage.PlaceOf(view);

    /// <summary>Where the button stands, once the dialog has come in.</summary>
    Vector2 PlaceOfYes()
    {
        var dialog = Ask();
        stage.Until(() => dialog.TakesTouches);
        var place = Middle(dialog.yesButton);
        // This dialog served only for measuring. It gets a second to go away, so the test's own
        // first tap meets the view and not a dialog.
        dialog.Close();
        stage.Advance(1);
        return place;
    }

    /// <summary>
    /// Four pauses combined with three distances give twelve cases.
    /// </summary>
    public static MatrixTheoryData<float, int> Hands => new([0.1f, 0.2f, 0.3f, 0.4f], [0, 35, 75]);

    [Theory, MemberData(nameof(Hands))]
    public void Quick_taps_around_the_one_that_has_called_a_dialog_answer_nothing(float pause, int wander)
    {
        var place = PlaceOfYes();
        // All rounds share one stage, so each ends with a second of rest that keeps its last tap
        // out of the next series.
        foreach (int taps in new[] { 2, 3, 4, 8 })
        {
            PressAt(place);
            Ask();
            // Starts at 1 because the tap before Ask was already the first of the series.
            for (int i = 1; i < taps; i++)
            {
                stage.Advance(pause);
                // Odd taps land beside the button's middle and even ones on it: with 4 taps and a
                // wander of 75 the offsets are 75, 0 and 75.
                PressAt(place + new Vector2(i % 2 == 0 ? 0 : wander, 0));
            }
            Assert.True(answer == "", $"{taps} taps have answered {answer}");
            // A rest of 0.6 s, longer than the longest pause of 0.4 s, ends the series, so the
            // same place now answers.
            stage.Advance(0.6f);
            PressAt(place);
            Assert.Equal("yes", answer);
            stage.Advance(1);
        }
    }

    [Fact]
    public void Taps_wander_around_the_first_of_them_though_a_later_one_has_called_the_dialog()
    {
        var place = PlaceOfYes();
        // The taps lie at 75, 150 and 0. The last is 75 away from the first but 150 from the
        // second, the one that called the dialog, so it is ignored only if distance is measured
        // from the first.
        PressAt(place + new Vector2(75, 0));
        stage.Advance(0.3f);
        PressAt(place + new Vector2(150, 0));
        Ask();
        stage.Advance(0.4f);
        PressAt(place);
        Assert.Equal("", answer);
    }

    [Fact]
    public void Quick_taps_stay_quick_though_the_game_stands_still_between_them()
    {
        var place = PlaceOfYes();
        PressAt(place);
        Ask();
        // These 0.8 s are more than the 0.6 s of rest that end a series elsewhere, yet here the
        // taps after them must still belong to it.
        FrameLoop.Run(0.8f);
        for (int i = 0; i < 3; i++)
        {
            PressAt(place);
            stage.Advance(0.2f);
        }
        Assert.Equal("", answer);
    }

    /// <summary>Whoever goes on for seconds, or taps in a calmer rhythm, sees what he taps.</summary>
    [Theory, InlineData(0.2f, 2.5f), InlineData(0.55f, 2.8f)]
    public void A_series_is_lost_for_some_seconds_only(float pause, float longest)
    {
        var place = PlaceOfYes();
        // Taken before the first tap, so the limit covers the whole series and not just the time
        // since the dialog opened.
        double start = Time.Real;
        PressAt(place);
        Ask();
        // The limit is checked after each tap and also ends the loop if no answer ever comes. With
        // pauses of 0.55 s, five make 2.75 s and six 3.3 s, so a tap after at most five pauses has
        // to answer within 2.8 s.
        while (answer == "")
        {
            stage.Advance(pause);
            PressAt(place);
            Assert.True(Time.Real - start < longest, $"nothing was answered for {longest} s");
        }
    }

    [Theory, InlineData(Time.STEP), InlineData(0.8f)]
    public void A_touch_elsewhere_counts_as_soon_as_a_called_dialog_stands(float preparing)
    {
        // This touch calls the dialog from a place away from its buttons, which is why the button
        // may answer as soon as the dialog has started, however long the frame before it was.
        PressAt(new(0, 300));
        var dialog = Ask();
        FrameLoop.Run(preparing);
        stage.Until(() => dialog.HasStarted);
        stage.Frames();
        PressAt(Middle(dialog.noButton));
        Assert.Equal("no", answer);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_dialog_that_no_touch_has_called_takes_none_in_its_first_moment(bool isCoverTapped)
    {
        if (isCoverTapped)
        {
            // A presentation covers the screen: no touch calls anything then.
            var cover = ScreenTouch.Over<TouchGuard>(view.GameObject).GameObject;
            // The press lands on the cover, so it must not count as the touch that called the
            // dialog, and both cases expect the same result.
            PressAt(new(0, 300));
            cover.Destroy();
        }
        var dialog = Ask();
        stage.Until(() => dialog.HasStarted);
        PressAt(Middle(dialog.noButton));
        // The back key is held off in the first moment just like the touch; the empty answer below
        // proves both.
        BackActionManager.I.Back();
        Assert.Equal("", answer);
        stage.Advance(0.6f);
        PressAt(Middle(dialog.noButton));
        Assert.Equal("no", answer);
    }

    /// <summary>A tap in the very moment in which it appears can't be an answer.</summary>
    [Fact]
    public void Nor_do_quick_taps_answer_it_that_have_begun_as_it_appeared()
    {
        var place = PlaceOfYes();
        var dialog = Ask();
        // The series begins the moment the button is live, before the dialog has been seen.
        stage.Until(() => dialog.yesButton.IsLive);
        // Eight taps 0.4 s apart put at least 2.8 s between the first and the last, and the last
        // must still go unanswered.
        for (int i = 0; i < 8; i++)
        {
            PressAt(place);
            stage.Advance(0.4f);
        }
        Assert.Equal("", answer);
    }

    [Fact]
    public void The_back_key_calls_a_dialog_for_the_next_touch_but_not_for_itself()
    {
        BackActionManager.I.RegisterPane(new Asking(() => Ask()));
        BackActionManager.I.Back();
        var dialog = (YesNoDialog)Dialogs.CurrentDialog!;
        stage.Until(() => dialog.HasStarted);
        // Pressing back again right after the start must not answer, while the touch that follows
        // at the same moment does.
        BackActionManager.I.Back();
        Assert.Equal("", answer);
        PressAt(Middle(dialog.noButton));
        Assert.Equal("no", answer);
    }

    [Fact]
    public void A_held_back_key_closes_nothing_that_comes_meanwhile()
    {
        BackActionManager.I.RegisterPane(new Asking(static () => { }));
        // The key stays down until it is released near the end, so the dialog opened meanwhile
        // meets a key that was pressed before it came.
        Display.Window.Input.RecordKey(Key.Escape, true);
        stage.Advance(0.6f);
        BackActionManager.I.ForgetCalls();
        Ask();
        stage.Advance(3);
        Assert.Equal("", answer);
        // Only a release and a new press count as a call meant for the dialog. The frames between
        // them let the release be noticed first.
        Display.Window.Input.RecordKey(Key.Escape, false);
        stage.Frames(2);
        Display.Window.Input.RecordKey(Key.Escape, true);
        stage.Frames(2);
        Assert.Equal("no", answer);
    }

    sealed class Asking(Action ask) : IBackable
    {
        public Action? OnBack() => ask;
    }

    [Fact]
    public void A_card_can_be_read_before_a_tap_beside_it_closes_it()
    {
        // A touch calls the card, yet a tap beside it is still refused when the card begins to
        // take touches and closes it only 0.6 s later.
        PressAt(new(0, 300));
        Dialogs.OpenDialog<OKDialog, OKDialog.Argument>(new());
        var card = Dialogs.CurrentDialog!;
        stage.Until(() => card.TakesTouches);
        PressAt(new(0, 500));
        Assert.False(card.IsClosing);
        stage.Advance(0.6f);
        PressAt(new(0, 500));
        Assert.True(card.IsClosing);
    }
}
