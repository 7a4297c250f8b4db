using Engine.Tests;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Quest;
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

    void UntilShown<TView>()
        where TView : ViewBase => stage.Until(() => Views.StartedView is TView { PaneManager: null or { StartedPane: not null } });

    [Fact]
    public void A_view_in_another_scene_is_reached_and_the_back_key_leads_home()
    {
        Views.ChangeView<QuestView>();
        UntilShown<QuestView>();
        Assert.Equal("OutGame", Scenes.Active.Name);
        BackActionManager.I.Back();
        UntilShown<HomeView>();
        Assert.IsType<HomeTopPane>(Views.CurrentView!.PaneManager!.CurrentPane);
    }

    [Fact]
    public void A_dialog_answers_once_and_the_next_opening_starts_afresh()
    {
        Views.ChangeView<HomeView>();
        UntilShown<HomeView>();
        var answers = new List<string>();
        void Ask() =>
            Dialogs
                .OpenDialogAsObservable<YesNoDialog, YesNoDialog.Argument, bool>(new())
                .Subscribe(x => answers.Add(x.ToString()), _ => answers.Add("end"));

        Ask();
        stage.Until(() => Dialogs.CurrentDialog is { HasStarted: true });
        ((YesNoDialog)Dialogs.CurrentDialog!).Close(true);
        Dialogs.CloseAll();
        stage.Advance(0.5f);
        Ask();
        stage.Until(() => Dialogs.CurrentDialog is { HasStarted: true });
        Dialogs.CloseAll();
        stage.Advance(0.5f);

        Assert.Equal(["True", "end", "False", "end"], answers);
    }

    [Fact]
    public void The_picture_behind_a_dialog_is_taken_before_anything_of_it_shows()
    {
        Dialogs.OpenDialog<YesNoDialog, YesNoDialog.Argument>(new());
        var dialog = Dialogs.CurrentDialog ?? Scenes.Find<YesNoDialog>()!;
        Assert.False(dialog.DialogRect.GameObject.ActiveSelf);
        stage.Frames(2);
        Assert.True(dialog.DialogRect.GameObject.ActiveSelf);
    }

    [Theory]
    [InlineData(0), InlineData(1), InlineData(3), InlineData(6), InlineData(12), InlineData(30)]
    public void A_fatal_error_leads_to_the_title_from_any_moment_of_a_change(int frames)
    {
        Views.ChangeView<HomeView>(LoadingType.Rhombus);
        stage.Frames(frames);
        ErrorManager.FatalError("幕が落ちました。");
        stage.Until(() => Dialogs.CurrentDialog is SystemErrorDialog { HasStarted: true });
        BackActionManager.I.Back();
        stage.Until(() => !ErrorManager.ErrorOccurred);
        UntilShown<TitleTopView>();
        stage.Advance(1.5f);
        Assert.Null(Dialogs.CurrentDialog);
        Assert.True(Views.CurrentView!.GameObject.IsActive);
    }

    [Fact]
    public void Templates_set_every_field_that_must_not_be_missing() =>
        Assert.Empty(Templates.Paths.SelectMany(path => Templates.MissingFields(Templates.Get(path)!)));
}
