using Orvane.UI;

namespace Orvane.Title;

/// <summary>The title.</summary>
[ViewManifest(nameof(TitleScene), nameof(TitleTopView), "Title")]
public sealed class TitleTopView : ViewBase<TitleTopView, TitleTopView.Argument>
{
    public new sealed class Argument;

    public StandardButton startButton = null!;

    [Template("Prefab/Views/Title/TitleTopView")]
    static GameObject Build() => Screens.View<TitleTopView>(v => [v.startButton = Buttons.Main("はじめる")]);

    public override void ViewStart() => startButton.OnClick(() => viewManager.ChangeView<Home.HomeView>());
}
