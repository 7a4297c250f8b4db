using Orvane.Flux;
using Orvane.Manager;
using Orvane.UI;
using R3;

namespace Orvane.Gacha;

/// <summary>The running gachas, the draw, its results and the details.</summary>
[ViewManifest(nameof(OutGameScene), nameof(GachaView), "Gacha", PreLoadOrder = 5)]
public sealed class GachaView : ViewBase<GachaView>
{
    internal const string CUE_SHEET = "se_gacha",
        MUSIC = AudioController.TOWN_THEME;

    bool isSoundLoaded;

    [Template]
    static GameObject Build()
    {
        var root = Screens.ViewWithPanes<GachaView>(
            GachaTopPane.Build(),
            GachaAnimationPane.Build(),
            GachaResultPane.Build(),
            GachaStyleDetailsPane.Build(),
            GachaSkillDetailPane.Build()
        );
        root.Add<GachaInstaller>();
        return root;
    }

    protected override void ViewPrepare()
    {
        isSoundLoaded = false;
        MediaManager.I.LoadCueSheets([CUE_SHEET], () => isSoundLoaded = true).AddTo(this);
    }

    protected override bool ViewStartDelegate() => isSoundLoaded;

    public override void OnViewFinished()
    {
        base.OnViewFinished();
        MediaManager.I.UnloadCueSheet(CUE_SHEET);
    }
}

/// <summary>The store, the action and the factories of the gacha screens.</summary>
public sealed class GachaInstaller : Installer
{
    protected override void InstallBindings()
    {
        Bind.Single<GachaStore>().Eager();
        Bind.Single<GachaAction>();
        Bind.Single<GachaFreeButtonFactory>();
        Bind.Single<GachaPaidButtonFactory>();
        Bind.Single<GachaTicketButtonFactory>();
        Bind.Single<GachaStepUpButtonFactory>();
        Bind.Single<GachaBonusItem.Factory>();
    }
}
