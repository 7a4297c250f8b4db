using Orvane.Flux;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>The town, where the player arrives and returns to.</summary>
[ViewManifest(nameof(OutGameScene), nameof(HomeView), "Home")]
public sealed class HomeView : ViewBase<HomeView, HomeView.Argument>
{
    public new sealed class Argument
    {
        /// <summary>After a style's episode the player returns to the list, where the next one waits.</summary>
        public bool styleEpisodeClear;
    }

    [Inject]
    HomeStore homeStore = null!;

    [Template]
    static GameObject Build()
    {
        // The town stands in the world, so neither the view nor its first pane is a canvas itself.
        var root = new GameObject(nameof(HomeView));
        root.Add<HomeInstaller>();
        var installer = root.Add<PaneInstaller>();
        var town = new GameObject("Town");
        var panes = new[]
        {
            HomeTopPane.Build(town),
            HomeMenuPane.Build(),
            HomeMissionPane.Build(),
            HomePresentPane.Build(),
            HomeItemListPane.Build(),
            HomeItemSellPane.Build(),
            CharacterListPane.Build(),
            StyleListEpisodePane.Build(),
            StyleEpisodePane.Build(),
        };
        installer.Panes.AddRange(panes.Select(pane => pane.Need<PaneBase>()));
        return root.Add<HomeView>().With(town).With([.. panes]).GameObject;
    }

    protected override void ViewPrepare(Argument argument)
    {
        base.ViewPrepare(argument);
        Footer?.ResetHomeViewType();
        homeStore.ChangeEpisodeClear(argument is { styleEpisodeClear: true });
    }

    public override Action? OnBack() => () => viewManager.ChangeView<Title.TitleTopView>();
}
