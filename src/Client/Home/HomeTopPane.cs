using System.Collections;
using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Api;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane.Home;

/// <summary>The town itself. Every visit asks the server for the news before it begins.</summary>
[PaneManifest(nameof(HomeTopPane), "Home")]
public sealed partial class HomeTopPane : PaneBase<HomeTopPane>
{
    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    HomeStore homeStore = null!;

    [Inject]
    HomeAction homeAction = null!;

    [Inject]
    NotifyAction notifyAction = null!;

    [Inject]
    PlayerStore playerStore = null!;

    [Inject]
    PlayerAction playerAction = null!;

    [Inject]
    LoginBonusSequence loginBonusSequence = null!;

    public OperateCamera operateCamera = null!;
    public HomeCharaManager charaManager = null!;
    public Transform backGroundTransform = null!;
    public Text playerName = null!,
        combatPower = null!;
    public ScreenCover blockMask = null!;

    /// <summary>The name plate and all buttons but the footer's.</summary>
    public GameObject controls = null!;
    public QuestButton questButton = null!;
    public Animator animator = null!;
    public HomeTransition[] homeTransitions = [];
    public float startCameraY = 16.5f,
        startCameraSize = 10.5f,
        endCameraY = 6,
        panTime = 2;
    public Curve panCurve = new(new CurveKey(0, 0, 0, 1), new CurveKey(1, 1, 1, 0));

    const float SLIDE_SECONDS = 0.4f;

    readonly SerialDisposable homeInfo = new();
    GameObject? backGround;
    bool isLoadingBackGround;

    /// <summary>How many logins had been answered when the one under way was sent; -1 without one.</summary>
    int loginsBefore;

    public override Header.Mode HeaderMode => Header.Mode.Resource;
    public override Footer.Mode FooterMode => Footer.Mode.Home;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.HOME;

    /// <summary>The new day has bonuses, missions and badges of its own.</summary>
    protected override void OnNewDay() => PaneManager!.ChangePane(new PaneInfo(typeof(HomeTopPane)), force: true);

    protected override void PanePrepare()
    {
        base.PanePrepare();
        Footer?.InitializeSideAnimator(animator);
        if (TutorialProgress.IsTutorial())
        {
            PrepareTutorial();
            return;
        }
        foreach (var transition in homeTransitions)
            transition.Initialize(Footer!.AllIn, blockMask);
        LoadBackGround();
        if (homeStore.ChangeEpisodePane)
        {
            SetCameraPosition(isFirst: false);
            return;
        }
        homeInfo.Disposable = homeStore.LoadHomeInfoSubject.Take(1).Subscribe(ShowHome);
        homeAction.GetHomeInfo(playerStore.RequireHomeGuest).OnApplicationError(ErrorManager.FatalApiError);
        playerDataAction.GetPlayerStatus().OnApplicationError(ErrorManager.FatalApiError);
        operateCamera.IsMove = true;
        RunTied(viewManager.PreLoadViews());
        RunTied(WaitForLogin());
        LogIn();
        questButton.SetUp(Footer!);
    }

    public override bool PaneStartDelegate()
    {
        if (TutorialProgress.IsTutorial())
            return backGround.IsAlive();
        if (homeStore.ChangeEpisodePane)
            return LeadsToEpisodes();
        // Midnight has passed since the login: the new day has one of its own.
        if (!playerStore.TodayLogined && playerStore.Logins != loginsBefore)
            LogIn();
        return backGround.IsAlive() && questButton.IsReady && playerStore.TodayLogined;
    }

    /// <summary>While the curtain is still down, so that the town is only seen behind the list.</summary>
    bool LeadsToEpisodes()
    {
        if (backGround.IsAlive())
        {
            homeStore.ChangeEpisodeClear(false);
            PaneManager!.ChangePane<StyleListEpisodePane>(showLoadingView: false);
        }
        return false;
    }

    void LogIn()
    {
        int answered = playerStore.Logins;
        loginsBefore = playerAction.Login() == null ? -1 : answered;
    }

    public override void PaneStart()
    {
        base.PaneStart();
        StartTask(TutorialProgress.IsTutorial() ? StartTutorial() : HomeStart());
    }

    public override void OnPaneFinished()
    {
        base.OnPaneFinished();
        OperateCamera.LockDisableProcess(false);
        Footer?.EndUnlockAnimation();
    }

    protected override void OnDestroyed() => homeInfo.Dispose();

    /// <summary>A reminder may have called the player back to something that has come meanwhile. After a new day the town opens anew.</summary>
    protected override void OnPause(bool paused)
    {
        if (paused || !IsLive || PaneManager!.StartedPane != this || IsOutdated || TutorialProgress.IsTutorial())
            return;
        homeInfo.Disposable = homeStore.LoadHomeInfoSubject.Take(1).Subscribe(ShowBadges);
        homeAction.GetHomeInfo(withGuest: false, showLoading: false).IfRefusedStay();
    }

    protected override void OnEnabled() => SetTownTouchable(true);

    protected override void OnDisabled()
    {
        charaManager.Destroy();
        SetTownTouchable(false);
    }

    /// <summary>The town stays visible behind the other panes, but takes no taps there.</summary>
    void SetTownTouchable(bool isTouchable)
    {
        foreach (var box in backGround.Alive()?.Transform.AllInChildren<HitBox>(true) ?? [])
            box.Enabled = isTouchable;
    }

    void ShowHome(HomeResult home)
    {
        charaManager.CreateCharactersAsObservable().Take(1).Subscribe(static _ => { }).AddTo(this);
        playerName.Value = home.NickName;
        combatPower.Value = home.PartyCombatPower.Grouped();
        foreach (var bonus in home.LoginBonus)
            if (LoginBonusSequence.DialogOf(bonus) == typeof(LoginBonusDialog))
                AssetBundleManager.I.PreloadAsync(string.Format(AssetConstant.LOGINBONUS_BG_ASSET_BUNDLE, bonus.LoginBonusId));
        playerStore.HasHomeGuest = true;
        ShowBadges(home);
    }

    void ShowBadges(HomeResult home)
    {
        notifyAction.SetPresentNotifyInfo(home.PresentBox);
        notifyAction.SetMissionNotifyInfo(home.Mission);
        notifyAction.SetExpeditionNotifyInfo(home.Expedition);
        notifyAction.SetTrainingNotifyInfo(home.Training);
        notifyAction.SetPlayerGachaBadgeState(home.Gachas);
        notifyAction.SetShopSaleBadgeState();
    }

    /// <summary>Once; the town stays for later visits.</summary>
    void LoadBackGround()
    {
        if (backGround.IsAlive() || isLoadingBackGround)
            return;
        isLoadingBackGround = true;
        AssetBundleManager.I.Take(this, AssetConstant.HOME_BG_ASSET_BUNDLE, handle =>
        {
            isLoadingBackGround = false;
            if (handle.Get<GameObject>("HomeBG") is not { } template)
                return;
            backGround = GameObject.Instantiate(template, backGroundTransform.GameObject);
            operateCamera.SetupBackGroundSize(backGround.Rect.Size.X, backGround.Rect.Size.Y);
            HomeGrid.I.Initialize(handle.Get<HomeGridData>("HomeGridData") ?? new());
        });
    }

    IEnumerator WaitForLogin()
    {
        while (!playerStore.TodayLogined)
            yield return null;
        SetCameraPosition(playerStore.TodayFirstLogin);
        // On later visits the answer at hand may still be that of the first.
        ShowControls(!(playerStore.TodayFirstLogin && HasBonuses));
    }

    bool HasBonuses => homeStore.HomeResult is { LoginBonus.Count: > 0 };

    /// <summary>While the bonuses are still to come, the town offers nothing that a tap couldn't open.</summary>
    void ShowControls(bool isShown)
    {
        if (controls.ActiveSelf == isShown)
            return;
        controls.SetActive(isShown);
        Footer?.ChangeMode(isShown ? FooterMode : Footer.Mode.None);
    }

    void SetCameraPosition(bool isFirst)
    {
        if (Camera.Main is not { } camera)
            return;
        camera.Transform.LocalPosition = new Vector3(0, isFirst ? startCameraY : endCameraY, 0);
        camera.OrthographicSize = isFirst ? startCameraSize : CameraUtil.GetDefaultOrthographicSize();
        OperateCamera.LockDisableProcess(true);
    }

    IEnumerator HomeStart()
    {
        // A player who left during the pan would see the bonuses only at the next visit.
        var news = HasBonuses ? homeStore.HomeResult : null;
        if (news != null)
            blockMask.Set(true);
        yield return BeginVisit();
        if (news != null)
            yield return loginBonusSequence.Play(news);
        yield return loginBonusSequence.ShowUnseenDraw();
        yield return null;
        if (!controls.ActiveSelf)
        {
            // A tap on a tab or button that still slides in would be lost.
            ShowControls(true);
            yield return Wait.Seconds(SLIDE_SECONDS);
        }
        blockMask.Set(false);
        Footer?.StartUnlockAnimation();
    }

    IEnumerator BeginVisit()
    {
        // The login was there before the curtain rose. Midnight may have passed since, so it can't be waited for here.
        if (playerStore.TodayFirstLogin)
        {
            playerAction.CheckFirstLogin();
            // Whoever already taps is answered: the bonuses come at once.
            var pan = Camera.Main?.Transform.MoveYTo(endCameraY, panTime).Eased(panCurve);
            while (pan is { IsRunning: true })
            {
                yield return null;
                if (Hurry.IsTapped(this))
                    pan.Complete();
            }
        }
        operateCamera.IsZoom = true;
        RunTied(viewManager.PreLoadTexts());
    }
}
