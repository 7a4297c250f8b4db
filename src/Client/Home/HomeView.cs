using Orvane.UI;

namespace Orvane.Home;

/// <summary>The town.</summary>
[ViewManifest(nameof(OutGameScene), nameof(HomeView), "Home")]
public sealed class HomeView : ViewBase<HomeView, HomeView.Argument>
{
    public new sealed class Argument;

    [Template("Prefab/Views/Home/HomeView")]
    static GameObject Build() => Screens.ViewWithPanes<HomeView>(HomeTopPane.Build(), HomeMenuPane.Build());
}

[PaneManifest(nameof(HomeTopPane), "Home")]
public sealed class HomeTopPane : PaneBase<HomeTopPane>
{
    public StandardButton menuButton = null!, questButton = null!;

    internal static GameObject Build() => Screens.Pane<HomeTopPane>(p => [p.menuButton = Buttons.Plain("メニュー"), p.questButton = Buttons.Main("クエスト")]);

    public override void PaneStart()
    {
        menuButton.OnClick(() => PaneManager!.ChangePane<HomeMenuPane>());
        questButton.OnClick(() => viewManager.ChangeView<Quest.QuestView>(Manager.LoadingType.Diamond));
    }
}

[PaneManifest(nameof(HomeMenuPane), "Home")]
public sealed class HomeMenuPane : PaneBase<HomeMenuPane>
{
    internal static GameObject Build() => Screens.Pane<HomeMenuPane>(_ => [Label.Body("メニュー")]);

    public override Action? OnBack() => () => PaneManager!.ChangePane<HomeTopPane>();
}
