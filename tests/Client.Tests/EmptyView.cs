using Engine.Tests;
using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;

namespace Orvane.Tests;

/// <summary>A view with the thumbnail services and nothing else, on which dialogs are tested without a player.</summary>
sealed class EmptyView : ViewBase<EmptyView>
{
    /// <summary>How often a new day has renewed it.</summary>
    public int Renewals { get; private set; }

    protected override void OnNewDay() => Renewals++;

    /// <summary>Shows it in the place of the title. The client must have been started.</summary>
    public static EmptyView Show(Stage stage)
    {
        var view = Make(stage);
        var views = Context.Project.Resolve<ViewManager>();
        views.ChangeView<EmptyView>();
        stage.Until(() => views.StartedView == view);
        return view;
    }

    /// <summary>Makes it in advance, beside the title.</summary>
    public static EmptyView Make(Stage stage)
    {
        stage.Until(() => Context.Project.Resolve<ViewManager>().StartedView is TitleTopView);
        var template = Screens.View<EmptyView>(_ => []);
        template.Add<ThumbnailInstaller>();
        return Context.For(null).Instantiate(template, Scenes.Find<SceneBase>()!.GameObject, isActive: false).Need<EmptyView>();
    }
}
