/*
 * Moves the clock across four in the morning and counts in view.Renewals how often the NewDay
 * component renews the screen. The constructor opens the view two minutes before that hour and
 * then sets the clock a minute past it, so each test begins with a renewal due. The tests then
 * check when it happens, what holds it back and that it isn't repeated.
 */
using Engine.Tests;
using Orvane.Manager;

namespace Orvane.Tests;

public class NewDayTests : IDisposable
{
    readonly Stage stage = new();
    readonly EmptyView view;

    public NewDayTests()
    {
        Startup.Begin();
        TimeManager.SetTimeWarp(new DateTime(2026, 4, 2, 3, 58, 0));
        view = EmptyView.Show(stage);
        view.GameObject.Add<NewDay>();
        TimeManager.SetTimeWarp(new DateTime(2026, 4, 2, 4, 1, 0));
    }

    public void Dispose()
    {
        // The time warp is static and would otherwise carry over into other tests.
        TimeManager.ResetTimeWarp();
        stage.Dispose();
    }

    static DialogManager Dialogs => Context.Project.Resolve<DialogManager>();

    [Fact]
    public void A_screen_is_renewed_once_a_day()
    {
        // Ten seconds leave room for a second renewal on the same day, which must not come.
        stage.Advance(10);
        Assert.Equal(1, view.Renewals);
        TimeManager.SetTimeWarp(new DateTime(2026, 4, 3, 4, 1, 0));
        stage.Advance(10);
        Assert.Equal(2, view.Renewals);
    }

    /// <summary>Its answer may still have been of the day before: periods include the second in which they end.</summary>
    [Fact]
    public void A_screen_that_was_opened_in_the_first_seconds_of_a_day_is_renewed_too()
    {
        // The view is opened again exactly at four, so it already belongs to the new day and is
        // renewed a few seconds later nevertheless.
        TimeManager.SetTimeWarp(new DateTime(2026, 4, 3, 4, 0, 0));
        var views = Context.Project.Resolve<ViewManager>();
        views.ChangeView<EmptyView>(force: true);
        stage.Until(() => views.StartedView == view);
        Assert.Equal(0, view.Renewals);
        stage.Advance(10);
        Assert.Equal(1, view.Renewals);
    }

    [Fact]
    public void It_waits_while_the_screen_is_covered_or_an_error_is_shown()
    {
        var cover = ScreenCover.Build();
        cover.GameObject.SetParent(view.GameObject, false);
        cover.Set(true);
        stage.Advance(1);
        Assert.Equal(0, view.Renewals);
        // The error is set before the cover is taken away, so at no moment is the way free and
        // each obstacle is tested alone.
        ErrorManager.ErrorOccurred = true;
        cover.Set(false);
        stage.Advance(1);
        Assert.Equal(0, view.Renewals);
        ErrorManager.ErrorOccurred = false;
        stage.Advance(1);
        Assert.Equal(1, view.Renewals);
    }

    [Fact]
    public void The_answer_of_a_dialog_may_lead_elsewhere_first()
    {
        Dialogs.OpenMessage("", "", "OK");
        stage.Until(() => Dialogs.CurrentDialog is { TakesTouches: true });
        Dialogs.CurrentDialog!.Close();
        stage.Until(() => !Dialogs.IsAnyClosing);
        // The first frame after the dialog has closed must still pass without a renewal, which
        // leaves its answer time to open something else. The second frame renews.
        stage.Frames(1);
        Assert.Equal(0, view.Renewals);
        stage.Frames(1);
        Assert.Equal(1, view.Renewals);
    }
}
