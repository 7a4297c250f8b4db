using System.Collections;
using Orvane.Flux;
using Orvane.Help;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Network;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane.Quest;

/// <summary>Shows either the area selection or the quest list over the map, and switches between them behind a pinhole.</summary>
[PaneManifest(nameof(QuestMapPane), "Quest")]
public sealed partial class QuestMapPane : PaneBase<QuestMapPane>
{
    public enum ShowSelect
    {
        AREA = 0,
        QUEST = 1,
    }

    [Inject]
    SpriteLoader spriteLoader = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    QuestStore store = null!;

    [Inject]
    QuestAction action = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    QuestMapManager mapManager = null!;

    [Inject]
    QuestBackgroundManager bgManager = null!;

    [Inject]
    QuestCharaManager characterManager = null!;

    [Inject]
    ReceiveDialogSelector receiveDialogSelector = null!;

    [Inject]
    UnlockEffectCommonFactory unlockEffectFactory = null!;

    public UIParentRateHeight uiParentRateHeight = null!;
    public UIPinhole uiPinhole = null!;
    public QuestChapterSelect chapterSelect = null!;
    public QuestAreaSelect areaSelect = null!;
    public QuestList questSelect = null!;
    public ScreenCover maskObject = null!;
    public EarlyTouch earlyTouch = null!;

    /// <summary>Lies over the lists while a window is still to come, so that nobody takes them for ready.</summary>
    public Image shade = null!;

    readonly SerialDisposable trialQuestDisposable = new();
    readonly TaskSlot switching = new();
    Action? trailLoadAction;
    bool isTrialLoaded = true,
        isSetUp;

    /// <summary>The rewards of a trial season that has just ended, until they are shown. The store keeps only those of the latest answer.</summary>
    ReceiveDialogSelector.Argument? trialReset;

    /// <summary>Changes when a switch begins, not when it ends.</summary>
    public ShowSelect Shown { get; private set; }

    /// <summary>Everything new has been presented, and the player may touch the screen.</summary>
    public bool IsAppearEnd { get; private set; }

    internal static QuestMapPane Build(QuestMapManager map, QuestBackgroundManager background)
    {
        var pane = Screens.Sheet(nameof(QuestMapPane)).Add<QuestMapPane>();
        // Tall screens leave room below the safe area.
        var belowApron = GameObject.Ui("Below").Add<Image>().Tinted(Theme.PlumDark).Sized(Canvas.Width, 120).At(Pin.Bottom, 0, -120);
        pane.uiParentRateHeight = UIParentRateHeight.Build(pane.Rect, rate: 0.5f).With(belowApron, QuestSkin.Apron.Make().At(Pin.Bottom));
        pane.With(map.areaDetail = QuestAreaDetail.Build(map.operateCamera, pane.Rect));
        pane.maskObject = ScreenCover.Build();
        pane.earlyTouch = pane.maskObject.GameObject.Add<EarlyTouch>();
        pane.areaSelect = QuestAreaSelect.AddTo(pane.GameObject, pane.uiParentRateHeight, pane.maskObject);
        pane.chapterSelect = pane.areaSelect.chapterSelect;
        pane.With(background);
        pane.questSelect = QuestList.AddTo(pane.GameObject, pane.uiParentRateHeight, pane.maskObject);
        pane.shade = Images.Plain("Shade", Theme.PlumDark.WithAlpha(0.6f)).Untouchable().Sized(Canvas.Width, 560).At(Pin.Bottom);
        pane.uiParentRateHeight.With(pane.shade);
        return pane.With(SafeAreaCanvas.Around(pane.uiParentRateHeight), pane.uiPinhole = UIPinhole.Build(), pane.maskObject);
    }

    protected override void PanePrepare()
    {
        isTrialLoaded = true;
        isSetUp = IsAppearEnd = false;
        maskObject.Changed = isOn => action.EnableBackKey(!isOn);
        areaSelect.Entered = () => SwitchQuest();
        bgManager.Initialized();
        trialQuestDisposable.Disposable = store.TrialQuestInfoResultLoaded.Subscribe(result =>
        {
            action.AddTrialQuests(result);
            if (store.TrialResetFlag)
                trialReset = new() { RewardList = store.TrialRewards ?? [], StyleRewardList = store.TrialStyleRewards ?? [] };
            trailLoadAction?.Invoke();
        });
        action.SetCurrentChapters();
        action.SetCurrentChapter(store.CurrentChapterIndex);
        RestoreSelection();
        BlockButtons();
        StartTask(SetUp());
    }

    public override bool PaneStartDelegate() => isSetUp;

    void RestoreSelection()
    {
        if (store.GetPrevArea() is not { } area)
            action.SetCurrentAreas();
        else if (area.quest_category != QuestCategory.Trial)
            action.LoadQuestDatas();
        else
        {
            // The store finds a trial quest only after the trial's own information has come.
            isTrialLoaded = false;
            trailLoadAction = () =>
            {
                isTrialLoaded = true;
                action.LoadQuestDatas();
            };
            action
                .GetTrialQuestInfo(area.id)
                .IfRefusedShowError(() =>
                {
                    action.SetPreviousQuestId(0, false);
                    isTrialLoaded = true;
                });
        }
    }

    IEnumerator SetUp()
    {
        yield return mapManager.PreloadAreaSymbols();
        yield return Wait.Until(() => isTrialLoaded);
        // The window that tells of the unlocks names new events too. A tour of them as well would keep the player from the next area.
        if (store.UnlockContents.Count > 0)
        {
            areaSelect.Untold.AddRange(store.NewDisplayAreas);
            action.SaveDisplayedNewAreas();
        }
        mapManager.SetMapPrefab(QuestView.MAP_ID);
        mapManager.CreateAreaSymbols();
        mapManager.DisappearNewAreaSymbols();
        areaSelect.InitializeOperateMap();
        areaSelect.SetSelectActive(false);
        areaSelect.AppearInitialize();
        areaSelect.CreateList();
        questSelect.AppearInitialize();
        chapterSelect.CreateList();
        chapterSelect.ScrollAction = ChapterScroll;
        // New events are presented on the map, so it comes before the list, not in its place.
        bool isNewEvent = (store.NewDisplayAreas.Count > 0 || store.VanishArea != null) && !TutorialProgress.IsTutorial();
        Shown = store.IsShowQuest() && !isNewEvent ? ShowSelect.QUEST : ShowSelect.AREA;
        // New difficulties are shown on the lists' own tabs.
        bool isOnTabs = store.NewCurrentAreaDifficulties.Count + store.NewOtherAreaDifficulties.Count > 0;
        shade.GameObject.SetActive((isNewEvent || IsMoreToCome) && !isOnTabs);
        questSelect.SetActiveSelect(Shown == ShowSelect.QUEST);
        if (Shown == ShowSelect.QUEST)
        {
            chapterSelect.SetActive(false);
            areaSelect.SetActiveMapUI(false);
            questSelect.CreateList();
            questSelect.LoadNextSprites();
            yield return Wait.ForCallback(questSelect.AppearList);
        }
        else
        {
            areaSelect.ResetDisplayPosition(isNewEvent);
            areaSelect.SetSelectActive(true);
        }
        yield return Wait.Until(() => mapManager.IsMapShown);
        if (TutorialProgress.IsTutorial())
            SetUpTutorial();
        isSetUp = true;
        yield return NewAppearAndUnlock();
        tutorial.Alive()?.StartSequence(null);
    }

    /// <summary>Shows the quests of the store's current area.</summary>
    public void SwitchQuest(Action? callback = null)
    {
        var area = store.CurrentArea!;
        bool isTrial = area.quest_category == QuestCategory.Trial;
        var help = ScreenInHelpContainer.Get(area.screen_in_help_id);
        bool showsHelp = HelpDialogHelper.IsFirstAccess(help);
        bool isBlocked = showsHelp || isTrial || !IsAppearEnd;
        if (isBlocked)
            BlockButtons();
        Shown = ShowSelect.QUEST;
        if (!isTrial)
        {
            Transition();
            return;
        }
        trailLoadAction = Transition;
        action
            .GetTrialQuestInfo(area.id)
            .IfRefusedShowError(() =>
            {
                Shown = ShowSelect.AREA;
                areaSelect.InitialActiveMapUI();
                Finish();
            });

        void Transition()
        {
            if (store.GetDifficultyQuests(store.SelectDifficulty, 0).Count == 0)
                action.SetDifficulty(Difficulty.Normal);
            action.SetCurrentQuests();
            TransitionQuestSelect(() =>
            {
                if (showsHelp)
                    HelpDialogHelper.OpenFirstAccessHelpDialog(dialogManager, help!, Finish);
                else
                    Finish();
            });
        }

        void Finish()
        {
            // A quest that was tapped in the opening hole blocks the screen for itself.
            if (isBlocked && IsAppearEnd)
                ReleaseScreen();
            callback?.Invoke();
        }
    }

    public void TransitionQuestSelect(Action? callback)
    {
        switching.Run(BehindPinhole(questSelect.AppearList, callback));
        questSelect.SetUpDifficultyButton();
        questSelect.CreateList();
        questSelect.LoadNextSprites();
        areaSelect.PlaySlideAnimation(false);
        questSelect.PlaySlideAnimation(true);
    }

    public void SwitchArea(Action? callback = null)
    {
        Shown = ShowSelect.AREA;
        switching.Run(BehindPinhole(ShowMap, callback));
        areaSelect.Back();
        questSelect.PlaySlideAnimation(false);

        void ShowMap(Action done)
        {
            areaSelect.ShowMapOnly();
            done();
        }
    }

    IEnumerator BehindPinhole(Action<Action> change, Action? callback)
    {
        yield return Wait.ForCallback(done => uiPinhole.PlayPinhole(false, done));
        yield return Wait.ForCallback(change);
        yield return Wait.ForCallback(done => uiPinhole.PlayPinhole(true, done));
        callback?.Invoke();
    }

    public void ChapterScroll()
    {
        action.SetCurrentAreas();
        areaSelect.CreateList();
        areaSelect.MoveMapAndCharacters(QuestAreaSelect.WALK_SECONDS);
    }

    /// <summary>Hands the screen back to the player, with the news of a new trial season first.</summary>
    void ReleaseScreen()
    {
        if (trialReset != null)
            OpenTrialResetDialog(trialReset);
        trialReset = null;
        UnblockButtons();
    }

    void OpenTrialResetDialog(ReceiveDialogSelector.Argument rewards)
    {
        bool hasRewards = rewards.RewardList.Count > 0 || rewards.StyleRewardList.Count > 0;
        dialogManager.OpenDialog<TrialResetDialog, TrialResetDialog.Argument>(
            new() { OnSubmit = hasRewards ? () => OpenTrialRewardDialog(rewards) : null }
        );
    }

    void OpenTrialRewardDialog(ReceiveDialogSelector.Argument rewards)
    {
        receiveDialogSelector.OpenReceiveResultDialog(rewards);
        playerDataAction.UpdateAfterAllReceive(rewards.RewardList);
    }

    /// <param name="bundleName">A format that takes the id, as does the file name.</param>
    public void PreLoadSprite(List<int> ids, string bundleName, string fileName, Action action) =>
        spriteLoader.PreLoadSprites(ids.Select(id => (string.Format(bundleName, id), string.Format(fileName, id))), action);

    public override Action? OnBack() =>
        Shown == ShowSelect.QUEST ? () => SwitchArea()
        // The second click of a double click came before the map, and doesn't leave it.
        : uiPinhole.IsClosing ? static () => { }
        : null;

    public void BlockButtons() => maskObject.Set(true);

    public void UnblockButtons() => maskObject.Set(false);

    public override void OnPaneFinished()
    {
        base.OnPaneFinished();
        PaneFinish();
    }

    protected override void OnDisabled() => PaneFinish();

    void PaneFinish()
    {
        trialQuestDisposable.Disposable = null;
        trailLoadAction = null;
        switching.Stop();
    }
}
