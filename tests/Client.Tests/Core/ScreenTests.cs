/*
 * Checks on the running title screen when a view counts as started, how a dialog reports its
 * answers and when its content becomes visible. Views and dialogs are reached through the project
 * context, which Startup.Begin has to set up first. The last test needs none of this flow and goes
 * through the templates instead.
 */
using Engine.Tests;
using Orvane.Manager;
using Orvane.Title;
using R3;

namespace Orvane.Tests;

public class ScreenTests : IDisposable
{
    readonly Stage stage = new();

    public ScreenTests()
    {
        Startup.Begin();
        UntilShown<TitleTopView>();
    }

    public void Dispose() => stage.Dispose();

    static ViewManager Views => Context.Project.Resolve<ViewManager>();
    static DialogManager Dialogs => Context.Project.Resolve<DialogManager>();

    /// <summary>
    /// A view without a pane manager is shown as soon as it has started; one with a pane manager
    /// must have a started pane as well.
    /// </summary>
    void UntilShown<TView>()
        where TView : ViewBase => stage.Until(() => Views.StartedView is TView { PaneManager: null or { StartedPane: not null } });

    [Fact]
    public void A_view_appears_with_its_large_pictures()
    {
        // The view waits for this task, so three seconds may pass without it starting until the
        // test completes the task.
        var decoded = new TaskCompletionSource();
        var view = EmptyView.Make(stage);
        view.DecodePictures = () => decoded.Task;
        Views.ChangeView<EmptyView>();
        stage.Advance(3);
        Assert.Null(Views.StartedView);

        decoded.SetResult();
        stage.Until(() => Views.StartedView == view);
    }

    [Fact]
    public void A_dialog_answers_once_and_the_next_opening_starts_afresh()
    {
        var answers = new List<string>();
        // Notes each answer and then the end of the sequence, so a second answer or a missing end
        // would show in the list.
        void Ask() =>
            Dialogs
                .OpenDialogAsObservable<YesNoDialog, YesNoDialog.Argument, bool>(new())
                .Subscribe(x => answers.Add(x.ToString()), _ => answers.Add("end"));

        Ask();
        stage.Until(() => Dialogs.CurrentDialog is { TakesTouches: true });
        ((YesNoDialog)Dialogs.CurrentDialog!).Close(true);
        // Closes a dialog that has just answered true, which must not add another answer.
        Dialogs.CloseAll();
        stage.Advance(0.5f);
        Ask();
        stage.Until(() => Dialogs.CurrentDialog is { TakesTouches: true });
        // Here nobody has answered, so the result is False; a True would mean that the last answer
        // was kept.
        Dialogs.CloseAll();
        stage.Advance(0.5f);

        Assert.Equal(["True", "end", "False", "end"], answers);
    }

    [Fact]
    public void The_picture_behind_a_dialog_is_taken_before_anything_of_it_shows()
    {
        Dialogs.OpenDialog<YesNoDialog, YesNoDialog.Argument>(new());
        // Searches the scene as well, because CurrentDialog may still be null right after the
        // opening.
        var dialog = Dialogs.CurrentDialog ?? Scenes.Find<YesNoDialog>()!;
        Assert.False(dialog.DialogRect.GameObject.ActiveSelf);
        stage.Frames(2);
        Assert.True(dialog.DialogRect.GameObject.ActiveSelf);
    }

    /// <summary>
    /// Gathers the missing fields of all templates before asserting, so one failure names more than
    /// the first.
    /// </summary>
    [Fact]
    public void Templates_set_every_field_that_must_not_be_missing() =>
        Assert.Empty(Templates.Paths.SelectMany(path => Templates.MissingFields(Templates.Get(path)!)));
}
