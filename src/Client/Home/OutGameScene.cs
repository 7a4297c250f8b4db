using Orvane.Manager;
using R3;

namespace Orvane;

/// <summary>The scene of all menus.</summary>
[SceneManifest("OutGame")]
public sealed class OutGameScene : SceneBase
{
    const string CUE_SHEET = "se_menu_common", MUSIC = "bgm_110001";

    bool isSoundLoaded;

    protected override void ScenePrepare()
    {
        base.ScenePrepare();
        isSoundLoaded = false;
        // Without their sounds the menus open all the same.
        MediaManager.I.LoadCueSheetsAsObservable(CUE_SHEET)!.Subscribe(static _ => { }, _ => isSoundLoaded = true).AddTo(this);
    }

    /// <summary>A script may jump here past the title, before there is a manifest to load from.</summary>
    public override bool SceneStartDelegate() =>
        MediaManager.I.InternalCueSheetLoaded && (isSoundLoaded || !AssetBundleManager.I.Loaded);

    public override void SceneStart()
    {
        base.SceneStart();
        MediaManager.I.PlayBGM(MUSIC);
    }

    public override void OnSceneFinished()
    {
        base.OnSceneFinished();
        MediaManager.I.UnloadCueSheet(CUE_SHEET);
    }
}
