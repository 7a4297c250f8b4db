/*
 * Opens, answers, closes and destroys dialogs at different moments and checks that each one ends
 * once and gives the screen back. The constructor starts the client and waits for the title view,
 * whose pane serves as the screen behind the dialogs. Open and its helpers write answers, results
 * and the end of the stream into one shared list, so a test can compare their order.
 * AssertScreenIsFree is the common last step.
 */
using Engine.Tests;
using Orvane.Manager;
using Orvane.Title;
using R3;

namespace Orvane.Tests;

public class DialogManagerTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> heard = [];

    public DialogManagerTests()
    {
        Startup.Begin();
        // PaneCanvas and the dialogs need a started pane, so no test begins before there is one.
        stage.Until(() => Views.StartedView is TitleTopView { PaneManager.StartedPane: not null });
    }

    public void Dispose() => stage.Dispose();

    static ViewManager Views => Context.Project.Resolve<ViewManager>();
    static DialogManager Dialogs => Context.Project.Resolve<DialogManager>();
    static Canvas PaneCanvas => Views.CurrentView!.PaneManager!.CurrentPane!.Need<Canvas>();

    TDialog Open<TDialog, TArgument>(TArgument argument)
        where TDialog : DialogBase
    {
        // A result is written as True or False and the completion as "end", so a lone "end" means
        // that the dialog went without an answer.
        Dialogs.OpenDialogAsObservable<TDialog, TArgument, bool>(argument).Subscribe(x => heard.Add($"{x}"), _ => heard.Add("end"));
        // The dialog is current as soon as it has been requested, though it may not take touches
        // yet. If none was created, the null passes the cast.
        return (TDialog)Dialogs.CurrentDialog!;
    }

    YesNoDialog Ask() =>
        Open<YesNoDialog, YesNoDialog.Argument>(new() { onSubmit = () => heard.Add("yes"), onCancel = () => heard.Add("no") });

    NetworkErrorDialog AskRetry() => Open<NetworkErrorDialog, ErrorType>(default);

    /// <summary>
    /// Waits until the dialog has opened far enough to be touched. Tests that act during the
    /// opening leave this out.
    /// </summary>
    T Started<T>(T dialog)
        where T : DialogBase
    {
        stage.Until(() => dialog.TakesTouches);
        return dialog;
    }

    /// <summary>
    /// Half a second lets the closing finish. After that no dialog may be current, the back key
    /// must be unlocked, the pane drawn, and the middle of the screen must not belong to a dialog.
    /// </summary>
    void AssertScreenIsFree()
    {
        stage.Advance(0.5f);
        Assert.Null(Dialogs.CurrentDialog);
        Assert.False(BackActionManager.I.IsLocked);
        Assert.True(PaneCanvas.Enabled);
        Assert.Null(Pointer.Hit(new(Screen.Width / 2, Screen.Height / 2))?.GetInParents<DialogBase>());
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(5), InlineData(30)]
    public void A_dialog_closed_at_any_moment_ends_once_and_works_when_reused(int frames)
    {
        var dialog = Ask();
        stage.Frames(frames);
        // The first call decides the result, so True is heard and the second call has no effect.
        // Closing in code doesn't run onSubmit, so no "yes" is heard either.
        dialog.Close(true);
        dialog.Close(false);
        AssertScreenIsFree();

        // The same object is used again, so nothing of the interrupted first use may remain in it.
        Assert.Same(dialog, Started(Ask()));
        stage.Tap(dialog.noButton);
        AssertScreenIsFree();
        Assert.Equal(["True", "end", "no", "False", "end"], heard);
    }

    [Theory]
    [InlineData(0), InlineData(5), InlineData(30)]
    public void A_destroyed_dialog_completes_without_a_result(int frames)
    {
        var dialog = Ask();
        stage.Frames(frames);
        // Destroying skips Close, yet the stream must still complete, without a value.
        dialog.GameObject.Destroy();
        AssertScreenIsFree();
        Assert.Equal(["end"], heard);
    }

    [Fact]
    public void A_kept_backdrop_covers_the_screen_between_dialogs_and_then_goes()
    {
        // The loop is the body of the using, so the backdrop is held through both dialogs and
        // released before the last check.
        using (Dialogs.KeepBackdrop())
            for (int i = 0; i < 2; i++)
            {
                Started(Ask()).Close(false);
                stage.Advance(0.5f);
                Assert.Null(Dialogs.CurrentDialog);
                Assert.NotNull(Pointer.Hit(new(Screen.Width / 2, Screen.Height / 2))?.Get<DialogBackground>());
            }
        AssertScreenIsFree();
    }

    [Fact]
    public void A_closing_dialog_takes_no_touch_and_no_back_key()
    {
        var dialog = Started(Ask());
        stage.Tap(dialog.yesButton);
        // The dialog is closing by now, so neither the back key nor a press on the other button
        // may add an answer. The press doesn't even take hold of the button.
        BackActionManager.I.Back();
        stage.Press(dialog.noButton);
        Assert.Null(Pointer.Held);
        stage.Release();
        AssertScreenIsFree();
        Assert.Equal(["yes", "True", "end"], heard);
    }

    [Fact]
    public void A_button_held_while_the_back_key_closes_the_dialog_does_not_answer()
    {
        var dialog = Started(Ask());
        stage.Advance(0.2f);
        stage.Press(dialog.yesButton);
        // The back key answers "no" while a finger is still on the yes button. Letting go
        // afterwards must not count as a tap.
        BackActionManager.I.Back();
        stage.Release();
        AssertScreenIsFree();
        Assert.Equal(["no", "False", "end"], heard);
    }

    [Fact]
    public void An_exception_while_preparing_shows_an_error_and_frees_the_screen()
    {
        // The missing argument makes the preparation throw. The log entry is expected, an error
        // dialog takes the place of the failed one, and the caller only hears the end.
        stage.ExpectLog(nameof(NullReferenceException));
        Open<YesNoDialog, YesNoDialog.Argument>(null!);
        stage.Until(() => Dialogs.CurrentDialog is SystemErrorDialog { TakesTouches: true });
        BackActionManager.I.Back();
        AssertScreenIsFree();
        Assert.Equal(["end"], heard);
    }

    [Fact]
    public void A_dialog_that_cannot_be_created_completes_without_a_result()
    {
        // The failure is only logged, with the manifest's name in the text. No dialog appears, and
        // the caller isn't left waiting.
        stage.ExpectLog("DialogManifest");
        Open<DialogBase, int>(0);
        AssertScreenIsFree();
        Assert.Equal(["end"], heard);
    }

    [Theory]
    [InlineData(0), InlineData(30)]
    public void The_retry_question_survives_a_change_of_screen_and_leaves_the_pane_visible(int frames)
    {
        Started(Ask());
        var question = AskRetry();
        stage.Frames(frames);
        // This removes the ordinary dialog but not the retry question, whether that is still
        // opening or has been open for 30 frames.
        Dialogs.DeleteAll();
        stage.Advance(1.5f);
        Assert.True(PaneCanvas.Enabled);
        // The backdrop must still dim the screen, neither faded away nor fully opaque.
        Assert.InRange(question.GetInChildren<DialogBackground>()!.Need<RawImage>().Color.A, 0.2f, 0.9f);
        // Entries from the removed dialog are dropped, so only the answer to the question is
        // compared.
        heard.Clear();

        stage.Tap(question.yesButton);
        AssertScreenIsFree();
        Assert.Equal(["True", "end"], heard);
    }

    [Fact]
    public void The_retry_question_stays_in_front_of_a_later_dialog()
    {
        var question = Started(AskRetry());
        // The later dialog waits behind the question and becomes current once that is answered. It
        // is opened without the list, so only the question's result is heard.
        Dialogs.OpenDialog<OKDialog, OKDialog.Argument>(new());
        stage.Advance(0.5f);
        Assert.Same(question, Dialogs.CurrentDialog);
        stage.Tap(question.yesButton);
        stage.Advance(0.5f);
        stage.Tap(Assert.IsType<OKDialog>(Dialogs.CurrentDialog).okButton);
        AssertScreenIsFree();
        Assert.Equal(["True", "end"], heard);
    }

    [Fact]
    public void Only_the_front_dialog_is_drawn_and_the_back_key_closes_one_after_another()
    {
        var lower = Started(Ask());
        var upper = Ask();
        // The upper dialog is still opening, so this back key must close neither of the two.
        BackActionManager.I.Back();
        Started(upper);
        // With the upper dialog open, the canvases of the pane and of the lower dialog are
        // switched off.
        Assert.Equal((false, false, true), (PaneCanvas.Enabled, lower.Canvas!.Enabled, upper.Canvas!.Enabled));
        Assert.True(upper.Canvas.SortingOrder > lower.Canvas.SortingOrder);

        BackActionManager.I.Back();
        stage.Advance(0.5f);
        // Closing the upper dialog has to bring the lower one back, both drawn and ready for
        // touches.
        Assert.True(lower is { TakesTouches: true, Canvas.Enabled: true });
        BackActionManager.I.Back();
        AssertScreenIsFree();
    }

    [Fact]
    public void The_back_key_stays_locked_for_a_dialog_opened_by_the_result_of_another()
    {
        // The result of the first dialog opens the next one from within the subscription.
        Dialogs.OpenDialogAsObservable<OKDialog, OKDialog.Argument, bool>(new()).Subscribe(_ => Ask());
        Started(Dialogs.CurrentDialog!).Close();
        stage.Until(() => Dialogs.CurrentDialog is YesNoDialog);
        // The lock must hold from the closing of the first dialog until the second takes touches,
        // or a back key in between would reach the screen behind them.
        Assert.True(BackActionManager.I.IsLocked);
        Started(Dialogs.CurrentDialog!);
        Assert.False(BackActionManager.I.IsLocked);
    }
}
