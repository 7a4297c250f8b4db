/*
 * Runs the menu scene from its furnishing to its end. Furnish attaches the installers and bars,
 * ScenePrepare starts loading the sounds, SceneStartDelegate holds the start back until sounds and
 * player data are there, and SceneStart begins the music and the stamina timer. That timer
 * compares the clock once a second with staminaLastUpdatedAt, which both the store's subscription
 * and RecoverStamina write.
 */
using Orvane.Flux;
using Orvane.Home;
using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane;

/// <summary>The scene of all menus, with their music and their bars. It also runs the stamina timer.</summary>
[SceneManifest("OutGame")]
public sealed class OutGameScene : SceneBase
{
    const string CUE_SHEET = "se_menu_common";

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    NotifyAction notifyAction = null!;

    readonly SerialDisposable staminaTimer = new();
    int staminaLastUpdatedAt;
    bool isSoundLoaded;

    protected override void Furnish(GameObject mainCamera)
    {
        GameObject.Add<MissionInstaller>();
        GameObject.Add<ThumbnailInstaller>();
        GameObject.Add<ShopInstaller>();
        GameObject.Add<NewDay>();
        var (header, footer) = (Header.Build(), Footer.Build());
        this.With(header, footer);
        (Header, Footer) = (header.Need<Header>(), footer.Need<Footer>());
    }

    protected override void ScenePrepare()
    {
        base.ScenePrepare();
        // Reset before the load is requested; a true left from an earlier run would let
        // SceneStartDelegate pass too early.
        isSoundLoaded = false;
        staminaTimer.Disposable = null;
        if (!TutorialProgress.IsTutorial())
            notifyAction.SetShopSaleBadgeState();
        // The scene also starts when its sounds fail to load.
        MediaManager.I.LoadCueSheets([CUE_SHEET], () => isSoundLoaded = true).AddTo(this);
        CameraUtil.ParticleFxPluginEnable(false);
        Thumbnails.Prepare();
    }

    public override bool SceneStartDelegate() =>
        MediaManager.I.InternalCueSheetLoaded && isSoundLoaded && playerDataStore.IsPlayerDataLoaded;

    public override void SceneStart()
    {
        base.SceneStart();
        staminaTimer.AddTo(this);
        playerDataStore
            .StaminaUpdatedAt.Subscribe(time =>
            {
                staminaLastUpdatedAt = time;
                // Only the first value starts an interval. Later ones just move the time that the
                // running interval reads, so there is one timer however often the store emits.
                staminaTimer.Disposable ??= Observable.Interval(TimeSpan.FromSeconds(1), FrameTimers.Real).Subscribe(_ => RecoverStamina());
            })
            .AddTo(this);
        MediaManager.I.PlayBGM(AudioController.TOWN_THEME);
    }

    public override void OnSceneFinished()
    {
        base.OnSceneFinished();
        MediaManager.I.UnloadCueSheet(CUE_SHEET);
        // Null stops the interval but leaves staminaTimer able to take another, which Dispose
        // would not.
        staminaTimer.Disposable = null;
    }

    /// <summary>Stamina has recovered meanwhile, and the clock may be late.</summary>
    protected override void OnPause(bool paused)
    {
        if (!paused && playerDataStore.IsPlayerDataLoaded)
            playerDataAction.GetPlayerStatus();
    }

    /// <summary>Adds at most one point; the remaining time carries over to the next.</summary>
    void RecoverStamina()
    {
        long elapsed = TimeUtil.ToUnixTime(TimeManager.Now) - staminaLastUpdatedAt;
        if (elapsed < GameDefine.StaminaRecovoringTime)
            return;
        playerDataAction.AutoRecoveryStamina();
        // If the recovery time were 300, an elapsed time of 310 would put the last update 10
        // before now, so the next point would be due after 290 and not after 300.
        staminaLastUpdatedAt = (int)(TimeUtil.ToUnixTime(TimeManager.Now) - elapsed % GameDefine.StaminaRecovoringTime);
    }

    /// <summary>
    /// Needs the bars that Furnish has set, as does InHeaderFooter.
    /// </summary>
    public void OutHeaderFooter()
    {
        Footer!.Out(null);
        Header!.Hide();
    }

    public void InHeaderFooter()
    {
        Footer!.In();
        Header!.Show();
    }
}
