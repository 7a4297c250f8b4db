using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane.Gacha;

/// <summary>Sends the draw for the selected button and presents what it has brought.</summary>
[PaneManifest(nameof(GachaAnimationPane), "Gacha")]
public sealed class GachaAnimationPane : PaneBase<GachaAnimationPane>
{
    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    NotifyAction notifyAction = null!;

    [Inject]
    GachaStore gachaStore = null!;

    [Inject]
    GachaAction gachaAction = null!;

    public GachaAnimation gachaAnimation = null!;
    public OperateArea operateArea = null!;

    readonly CompositeDisposable disposables = [];
    ApiTaskListener? draw;
    bool isGachaDrawLoaded,
        isRefused;

    public override Header.Mode HeaderMode => Header.Mode.None;
    public override Footer.Mode FooterMode => Footer.Mode.None;

    /// <summary>The back key does nothing here.</summary>
    public override Action? OnBack() => static () => { };

    internal static GameObject Build() =>
        Screens.Free<GachaAnimationPane>(p =>
        {
            p.operateArea = OperateArea.Build();
            return [p.gachaAnimation = GachaAnimation.Build(p.operateArea), p.operateArea];
        });

    protected override void PanePrepare()
    {
        isGachaDrawLoaded = isRefused = false;
        MediaManager.I.StopBGM();
        gachaAnimation.Rewind();
        operateArea.SetEnable(false);
        operateArea.SetSwipeDownAction(gachaAnimation.SwipeDownAction);
        if (TutorialProgress.IsTutorial())
        {
            gachaAction.SetUpTutorialDummyGachaResult();
            SetUpResult();
        }
        else
            SendDraw();
    }

    void SendDraw()
    {
        gachaStore.GachaDrawLoadSubject.Subscribe(_ => OnDrawn()).AddTo(disposables);
        int version = gachaStore.GetSelectGachaVersion();
        draw = gachaStore.StepUpGachaButton is { } step
            ? gachaAction.GetStepUpGachaDraw(step.GachaStepUpButtonId, version)
            : gachaAction.GetGachaDraw(gachaStore.GachaButton!.GachaButtonId, version);
        draw.IfRefusedShowError(() => isRefused = true);
        playerDataAction.UpdateAcquiredItemList([RewardType.GeneralResource, RewardType.Style, RewardType.GeneralPiece]);
    }

    void OnDrawn()
    {
        if (gachaStore.GachaButton is { IsDaily: true, RequiredQuantity: 0 })
            notifyAction.SetPlayerDailyGachaState(true);
        SetUpResult();
    }

    void SetUpResult()
    {
        gachaAnimation.SetUpResult(gachaStore.GachaButtonResultList!.Styles);
        isGachaDrawLoaded = true;
    }

    public override bool PaneStartDelegate() => isGachaDrawLoaded || draw!.IsCompleted;

    /// <summary>An aborted draw needs nothing: the title follows.</summary>
    public override void PaneStart()
    {
        disposables.Clear();
        if (isGachaDrawLoaded)
            gachaAnimation.StartAnimation(ShowResults);
        else if (isRefused)
        {
            MediaManager.I.PlayBGM(GachaView.MUSIC);
            PaneManager!.ChangeToPage(gachaStore.SelectedGachaId);
        }
    }

    void ShowResults()
    {
        gachaAnimation.StopAnimation();
        PaneManager!.ChangePane<GachaResultPane>();
    }

    public override void OnPaneFinished()
    {
        disposables.Clear();
        gachaAnimation.StopAnimation();
    }

    public void PrepareArgumentForDebug(Action<Unit> callback)
    {
        var buttons = gachaStore.GachaList!.Gachas.SelectMany(gacha => gacha.GachaButtons).Select(entry => entry.GachaButton);
        gachaAction.SetGachaButtonData(buttons.First(button => button.DrawCount > 1), null);
        callback(default);
    }
}

/// <summary>Covers the screen while a downward swipe is awaited, and reports one.</summary>
public sealed class OperateArea : Component
{
    /// <summary>In pixels of the screen.</summary>
    public float swipeDownDistance = 200;
    public StandardButton button = null!;

    Action? swipeDownAction;
    bool isSwipe;
    float startPositionY;

    internal static OperateArea Build()
    {
        var area = GameObject.Ui(nameof(OperateArea)).Add<TouchArea>().Filling().GameObject.Add<OperateArea>();
        area.button = area.GameObject.Add<StandardButton>();
        return area;
    }

    public void SetSwipeDownAction(Action action) => swipeDownAction = action;

    public void SetEnable(bool enable)
    {
        GameObject.SetActive(enable);
        button.Enabled = enable;
    }

    protected override void OnUpdate()
    {
        if (Pointer.IsDown == isSwipe)
            return;
        isSwipe = Pointer.IsDown;
        if (isSwipe)
            startPositionY = Pointer.Position.Y;
        else if (startPositionY - Pointer.Position.Y > swipeDownDistance)
        {
            swipeDownAction?.Invoke();
            SetEnable(false);
        }
    }

    protected override void OnDisabled() => isSwipe = false;

    protected override void OnDestroyed() => swipeDownAction = null;
}
