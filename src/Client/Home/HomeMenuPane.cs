using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Home;

/// <summary>The menu: what has no place in the town. An entry whose screen is not there keeps its place out of sight.</summary>
[PaneManifest(nameof(HomeMenuPane), "Home")]
public sealed class HomeMenuPane : PaneBase<HomeMenuPane>
{
    public StandardButton titleButton = null!;

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override Footer.Mode FooterMode => Footer.Mode.Down;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.HOME_MENU;

    public override Action? OnBack() => () => PaneManager!.ChangePane<HomeTopPane>();

    internal static GameObject Build()
    {
        var root = Screens.Sheet(nameof(HomeMenuPane));
        var pane = root.Add<HomeMenuPane>();
        pane.titleButton = Buttons.Plain("タイトルへ");
        return pane.With(pane.titleButton.At(0.5f, 0.5f)).GameObject;
    }

    protected override void OnCreated() => titleButton.OnClick(() => viewManager.ChangeView<Title.TitleTopView>());
}
