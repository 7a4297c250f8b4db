using Orvane.Manager;
using Orvane.UI;

namespace Orvane.Title;

/// <summary>Where the program starts and where a fatal error leads.</summary>
[SceneManifest("Title")]
public sealed class TitleScene : SceneBase
{
    /// <summary>The views that are always there; the first one begins.</summary>
    protected override void Furnish(GameObject mainCamera) => this.With(TitleStartView.Build(), TitleTopView.Build());

    protected override void ScenePrepare() => CameraUtil.ParticleFxPluginEnable(false);
}

/// <summary>Blank, until the title has its sounds.</summary>
[ViewManifest(nameof(TitleScene), nameof(TitleStartView), "Title")]
public sealed class TitleStartView : ViewBase<TitleStartView>
{
    [Template]
    internal static GameObject Build() => Screens.View<TitleStartView>(_ => []);

    public override Action? OnBack() => null;

    protected override bool ViewStartDelegate() => MediaManager.I.InternalCueSheetLoaded;

    public override void ViewStart()
    {
        MediaManager.I.PlayBGM(TitleTopView.MUSIC);
        using var loading = LoadingViewManager.I.Show(LoadingType.Fade);
        viewManager.ChangeView<TitleTopView>();
    }
}
