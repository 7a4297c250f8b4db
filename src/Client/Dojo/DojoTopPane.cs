/*
 * Shows the dojo's menu and leads from it to the other panes. Build assembles the widgets,
 * OnStarted ties each button to its destination, and PanePrepare readies a visit: it greets
 * through the navigator, requests fresh notices and resets badges and locks. A badge follows its
 * count in NotifyStore from the moment HallUnlocks runs the callback given for its button.
 * OnPaneFinished stops the unlock sequence and drops the visit's subscriptions.
 */
using Orvane.Flux;
using Orvane.UI;
using R3;
using SelectType = Orvane.Dojo.DojoConstant.SelectType;

namespace Orvane.Dojo;

/// <summary>The dojo's first screen: its host, and the ways to the five things that are done there.</summary>
[PaneManifest(nameof(DojoTopPane), "Dojo")]
public sealed class DojoTopPane : PaneBase<DojoTopPane>
{
    [Inject]
    DojoAction dojoAction = null!;

    [Inject]
    DojoStore dojoStore = null!;

    [Inject]
    NotifyAction notifyAction = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    NotifyStore notifyStore = null!;

    public StandardButton enhanceButton = null!,
        limitBreakButton = null!;
    public LockableButton skillAwakeningButton = null!,
        expeditionButton = null!,
        trainingButton = null!;
    public NavigatorController navigatorController = null!;
    public GameObject expeditionNoticeBadge = null!,
        trainingNoticeBadge = null!;
    /// <summary>
    /// Raised in PanePrepare and then handed to unlocks.Play in PaneStart; this pane does not lower
    /// it itself.
    /// </summary>
    public ScreenCover blockObject = null!;

    /// <summary>
    /// Holds the badge subscriptions of one visit. It is cleared and not disposed, because a
    /// disposed CompositeDisposable would at once dispose whatever the next visit adds.
    /// </summary>
    readonly CompositeDisposable disposables = [];
    readonly HallUnlocks unlocks = new();

    public override Header.Mode HeaderMode => Header.Mode.Full;
    public override PaneConstant.PaneType PaneType => PaneConstant.PaneType.DOJO_TOP;

    internal static GameObject Build()
    {
        var root = Screens.Page<DojoTopPane>(p =>
            [
                Stack.Space(),
                p.navigatorController = NavigatorController.Build(NavigatorController.NavigatorType.Dojo),
                Hall.Menu(
                    p.enhanceButton = Hall.Button(Skin.Dojo, "スタイル強化", "ためたEXPでレベルを上げる"),
                    p.limitBreakButton = Hall.Button(Skin.Star, "限界突破", "最大レベルを上げる"),
                    p.skillAwakeningButton = LockableButton.Build(Hall.Button(Skin.Technique, "技・術覚醒", "消費BPを減らす")),
                    p.trainingButton = LockableButton.Build(Hall.Button(Skin.Arena, "訓練", "ピースを集める")),
                    p.expeditionButton = LockableButton.Build(Hall.Button(Skin.Quest, "遠征", "五人を旅に出す"))
                ),
                p.blockObject = ScreenCover.Build(),
            ]
        );
        // The badges hang on the buttons, so they can be marked only after the page callback has
        // assigned those fields.
        var pane = root.Need<DojoTopPane>();
        pane.trainingNoticeBadge = Home.Badges.Mark(pane.trainingButton, "!");
        pane.expeditionNoticeBadge = Home.Badges.Mark(pane.expeditionButton, "!");
        return root;
    }

    protected override void OnStarted()
    {
        enhanceButton.OnClick(() => PaneManager!.ChangeToStyleList(SelectType.Enhance));
        limitBreakButton.OnClick(() => PaneManager!.ChangeToStyleList(SelectType.LimitBreak));
        skillAwakeningButton.Button.OnClick(() => PaneManager!.ChangeToStyleList(SelectType.SkillAwakening));
        expeditionButton.Button.OnClick(() => PaneManager!.ChangePane<ExpeditionTopPane>());
        trainingButton.Button.OnClick(() => PaneManager!.ChangePane<TrainingTopPane, TrainingTopPane.Argument>(new()));
    }

    protected override void PanePrepare()
    {
        // The flag has to be read before the next line resets it. The first preparation after
        // DojoView has set it passes true, and later returns to this pane within the same visit
        // pass false.
        navigatorController.Initialize(dojoStore.isFirstTopView.Value);
        dojoAction.ChangeFirstViewState(false);
        AskForBadges();
        blockObject.Set(true);
        SetUpButtons();
    }

    void AskForBadges()
    {
        notifyAction.GetDojoNotifyInfo();
        // Asking for the badge settles the training, which puts pieces into the bag without a reply that says so.
        playerDataAction.GetItems(showLoading: false);
    }

    /// <summary>A reminder may have called the player back to an expedition that has returned meanwhile.</summary>
    protected override void OnPause(bool paused)
    {
        if (!paused && IsLive)
            AskForBadges();
    }

    void SetUpButtons()
    {
        // Both badges start hidden, so that a button whose callback does not run shows no mark
        // left over from an earlier visit.
        expeditionNoticeBadge.SetActive(false);
        trainingNoticeBadge.SetActive(false);
        unlocks.Prepare(skillAwakeningButton, UnlockHelper.FeatureToUnlock.DOJO_SKILL_AWAKENING);
        // The method is passed and not called here, which leaves it to HallUnlocks when the badge
        // begins to follow its count.
        unlocks.Prepare(expeditionButton, UnlockHelper.FeatureToUnlock.DOJO_EXPEDITION, SetExpeditionNotify);
        unlocks.Prepare(trainingButton, UnlockHelper.FeatureToUnlock.DOJO_LESSON, SetTrainingNotify);
    }

    void SetExpeditionNotify() => Follow(notifyStore.ExpeditionNotifyCount, expeditionNoticeBadge);

    void SetTrainingNotify() => Follow(notifyStore.TrainingNotifyCount, trainingNoticeBadge);

    /// <summary>
    /// Each count that arrives sets the badge anew: 0 hides it, 1 or more shows it. This goes on
    /// until OnPaneFinished clears the subscription.
    /// </summary>
    void Follow(Observable<int> notices, GameObject badge) => notices.Subscribe(count => badge.SetActive(count > 0)).AddTo(disposables);

    /// <summary>
    /// True only when the controller exists and both its cue sheet and its actor are ready; a null
    /// controller fails the pattern and gives false.
    /// </summary>
    public override bool PaneStartDelegate() => navigatorController is { IsCueSheetLoaded: true, IsActorCreated: true };

    public override void PaneStart() => unlocks.Play(this, blockObject);

    public override void OnPaneFinished()
    {
        unlocks.Stop();
        navigatorController.InvokedTransition();
        disposables.Clear();
    }
}
