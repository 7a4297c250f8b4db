using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model;
using Orvane.Model.Master;
using Orvane.Shop;
using Orvane.UI;
using R3;

namespace Orvane.Quest;

/// <summary>The quests of an area and its difficulties. The first tap on a banner selects it, the second starts the quest.</summary>
public sealed partial class QuestList : Component
{
    const float SELECT_SCROLL_MOVE_POSITION_X = 1000,
        SLIDE_WIPE_POSITION_X = 1400,
        SLIDE_WIPE_DURATION = 0.5f,
        UNLOCK_PAUSE = 0.3f;

    [Inject]
    ViewManager viewManager = null!;

    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    ShopHelper shopHelper = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    QuestStore store = null!;

    [Inject]
    QuestAction action = null!;

    [Inject]
    QuestBannerBattleButton.Factory battleFactory = null!;

    [Inject]
    QuestBannerStoryButton.Factory storyFactory = null!;

    [Inject]
    QuestBannerBattleFesButton.Factory battleFesFactory = null!;

    [Inject]
    QuestBannerTrialButton.Factory trialFactory = null!;

    [Inject]
    UnlockEffectCommonFactory unlockEffectFactory = null!;

    [Inject]
    QuestBackgroundManager bgManager = null!;

    [Inject]
    QuestCharaManager characterManager = null!;

    public ScreenCover cover = null!;
    public FitScrollView scroll = null!;
    public RectTransform questSelectParent = null!,
        questDifficultyButtonParent = null!,
        changeWipe = null!;
    public CanvasGroup questSelectCanvasGroup = null!,
        questDifficultyCanvasGroup = null!;
    public TabButton[] difficultyButtons = [];
    public ChallengeCount challengeCount = null!;

    readonly CompositeDisposable compositeDisposable = [];
    readonly List<QuestBannerButton> buttons = [];
    Tween? wipeTween;
    bool isWipeLeaving;

    public FitScrollView Scroll => scroll;
    public TabButton[] DifficultyButtons => difficultyButtons;

    Area Area => store.CurrentArea!;
    SlidingBlocks Blocks => field ??= new(questSelectParent, questDifficultyButtonParent, SELECT_SCROLL_MOVE_POSITION_X);

    internal static QuestList AddTo(GameObject pane, UIParentRateHeight apron, ScreenCover cover)
    {
        var l = pane.Add<QuestList>();
        l.cover = cover;
        l.difficultyButtons = [.. Enum.GetValues<Difficulty>().Select(one => QuestParts.Tab($"{one}Tab", one.ToDisplayName()))];
        apron.With(
            l.questSelectParent = QuestParts.Block(
                "Quests",
                out l.questSelectCanvasGroup,
                l.scroll = QuestParts.RowList().Named("QuestList")
            ),
            l.questDifficultyButtonParent = QuestParts.Block(
                "Difficulties",
                out l.questDifficultyCanvasGroup,
                QuestParts.TabRow(l.difficultyButtons)
            ),
            l.challengeCount = ChallengeCount.Build().At(Pin.Bottom, 0, 566)
        );
        l.changeWipe = QuestSkin.Curtain.Make().Untouchable().Filling(-160, 0, -160).Named("Wipe").Rect;
        return l.With(l.changeWipe.Inactive());
    }

    public void AppearInitialize()
    {
        Blocks.Put(0);
        SetUpDifficultyButton();
        challengeCount.Appear(false);
        compositeDisposable.Clear();
        compositeDisposable.Add(store.PartyListLoadSubject.Subscribe(_ => AnswerStart(OpenQuestDetailDialog)));
        compositeDisposable.Add(store.QuestResultLoaded.Subscribe(result => AnswerStart(quest => PlayStory(quest, result))));
        compositeDisposable.Add(store.ClaerCountOverflowSubject.Subscribe(_ => ShowRaisedLimit()));
        compositeDisposable.Add(
            scroll.IsInitializeContent.Subscribe(isReady =>
                questSelectCanvasGroup.TakesTouches = questDifficultyCanvasGroup.TakesTouches = isReady
            )
        );
    }

    protected override void OnDisabled()
    {
        compositeDisposable.Clear();
        startedQuest = null;
        StopWipe();
    }

    /// <summary>Shows what stands around the list, and calls back once the backdrop is there.</summary>
    public void AppearList(Action action)
    {
        StopWipe();
        SetChallengeCount();
        ShowScene(action);
    }

    void ShowScene(Action? callback = null)
    {
        SetActiveCharacterAndEnemy();
        bgManager.SetQuestSelectBackground(() =>
        {
            characterManager.SetEnemySprite();
            characterManager.RunQuestSelectCharacters();
            callback?.Invoke();
        });
    }

    void SetActiveCharacterAndEnemy()
    {
        bool isMainBattle = store.CurrentQuest?.QuestType == QuestType.Battle && Area.quest_category == QuestCategory.Main;
        characterManager.SetActiveQuestSelectCharacters(isMainBattle);
        characterManager.SetActiveEnemy(isMainBattle && store.CurrentQuest!.IllustId != 0);
    }

    public void LoadNextSprites()
    {
        bgManager.LoadNextQuestBackground();
        characterManager.LoadNextEnemySprite();
    }

    /// <summary>Difficulties that are about to be presented stay locked, and no tab is on until then.</summary>
    public void SetUpDifficultyButton()
    {
        questDifficultyButtonParent.GameObject.SetActive(Area.HasDifficulty != Difficulty.Normal);
        var coming = store.NewOtherAreaDifficulties.GetValueOrDefault(Area.id);
        var locked = coming ?? (Area == store.GetPrevArea() ? store.NewCurrentAreaDifficulties : []);
        foreach (var difficulty in Enum.GetValues<Difficulty>())
        {
            var tab = TabOf(difficulty);
            tab.GameObject.SetActive(difficulty <= Area.HasDifficulty);
            tab.AddValueChangedAction(static () => { });
            tab.SetValue(coming == null && difficulty == store.SelectDifficulty);
            tab.SetEnable(!locked.Contains(difficulty) && store.GetDifficultyQuests(difficulty, 0).Count > 0);
            tab.AddValueChangedAction(() => ChangeDifficulty(difficulty));
            tab.lockButton!.OnClick(() => dialogManager.TellOpeners(store.GetMissingOpeners(difficulty)));
        }
    }

    TabButton TabOf(Difficulty difficulty) => difficultyButtons[(int)difficulty - 1];

    /// <summary>Turns the tab on, as a tap would.</summary>
    public void ChooseDifficulty(Difficulty difficulty) => TabOf(difficulty).SetValue(true);

    void ChangeDifficulty(Difficulty type)
    {
        action.SetDifficulty(type);
        action.SetCurrentQuests();
        CreateList();
        SlideWipe();
    }

    public void CreateList()
    {
        scroll.RemoveAll();
        buttons.Clear();
        foreach (var (index, quest) in store.CurrentQuests.Index())
        {
            var banner = CreateBanner(quest);
            banner.Button.OnClick(() => StartQuest(index));
            banner.StartCampaignAnimation();
            if (store.NewQuests.Contains(quest))
                banner.Hidden();
            buttons.Add(banner);
            scroll.AddObject(banner.GameObject);
        }
        ShowConditions();
        scroll.OnSelect(Select);
        action.SetCurrentQuest(store.GetCurrentQuestIndex());
        action.SetCurrentQuest(store.GetPreviousQuestIndex());
        scroll.SetSelectIndexPosition(store.CurrentQuestIndex);
    }

    QuestBannerButton CreateBanner(IQuest quest)
    {
        if (Area.quest_category == QuestCategory.BattleFes)
            return battleFesFactory.Create(quest, store.GetClearRound(quest.Id));
        if (quest.QuestType == QuestType.Story)
            return storyFactory.Create(quest);
        return Area.quest_category == QuestCategory.Trial
            ? trialFactory.Create(quest, Area.CampaignEffectIds)
            : battleFactory.Create(quest, Area.CampaignEffectIds);
    }

    void ShowConditions()
    {
        foreach (var (banner, quest) in buttons.Zip(store.CurrentQuests))
            banner.SetConditions(IsUsedUp(quest), "残り挑戦回数なし");
    }

    void Select(int index)
    {
        if (index == store.CurrentQuestIndex || startedQuest != null)
            return;
        MediaManager.I.PlaySE("se_select");
        action.SetCurrentQuest(index);
        SlideWipe();
    }

    /// <summary>In the main story a curtain crosses the screen, and the scene changes behind it.</summary>
    void SlideWipe()
    {
        if (Area.quest_category != QuestCategory.Main)
            return;
        if (isWipeLeaving || wipeTween is not { IsRunning: true })
            StopWipe();
        wipeTween?.Kill();
        changeWipe.GameObject.SetActive(true);
        LoadNextSprites();
        wipeTween = Wipe(0)
            .OnCompleted(() =>
            {
                ShowScene();
                isWipeLeaving = true;
                wipeTween = Wipe(SLIDE_WIPE_POSITION_X).OnCompleted(StopWipe);
            });

        Tween Wipe(float x) => changeWipe.MoveXTo(x, SLIDE_WIPE_DURATION).Eased(Ease.Linear);
    }

    void StopWipe()
    {
        wipeTween?.Kill();
        isWipeLeaving = false;
        changeWipe.SetX(-SLIDE_WIPE_POSITION_X);
        changeWipe.GameObject.SetActive(false);
    }

    public void PlaySlideAnimation(bool frameIn, Action? callback = null)
    {
        if (frameIn)
            SetActiveSelect(true);
        else
        {
            // A list that was released and then left still comes to rest.
            scroll.OnSelect(static _ => { });
            challengeCount.Appear(false);
            StopWipe();
        }
        Blocks.Slide(frameIn, () =>
        {
            callback?.Invoke();
            SetActiveSelect(frameIn);
        });
    }

    public void SetActiveSelect(bool active)
    {
        questSelectParent.GameObject.SetActive(active);
        questDifficultyButtonParent.GameObject.SetActive(active && Area.HasDifficulty != Difficulty.Normal);
    }

    public IEnumerator SlideInNewQuest()
    {
        yield return Wait.Frames(4);
        foreach (var quest in store.NewQuests)
            if (buttons.ElementAtOrDefault(store.GetQuestIndex(quest.Id)) is { } banner)
                yield return Wait.ForCallback(banner.SlideIn);
    }

    public IEnumerator AppearNewDifficulty(Difficulty[] difficulties)
    {
        yield return Wait.Seconds(UNLOCK_PAUSE);
        UnlockEffect? effect = null;
        foreach (var tab in difficulties.Select(TabOf))
        {
            effect = unlockEffectFactory.Create(tab.GameObject, () => tab.SetEnable(true));
            effect.StartEffect();
            yield return Wait.Seconds(UNLOCK_PAUSE);
        }
        yield return Wait.While(() => effect.IsAlive());
        yield return Wait.Seconds(UNLOCK_PAUSE);
        yield return Wait.ForCallback(done =>
            dialogManager.OpenDialog<NewDifficultyAppearDialog, NewDifficultyAppearDialog.Argument>(
                new()
                {
                    AreaName = Area.name,
                    Difficulties = difficulties,
                    Action = done,
                }
            )
        );
    }
}
