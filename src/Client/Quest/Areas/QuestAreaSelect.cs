using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Shop;
using Orvane.UI;
using R3;
using Tab = Orvane.QuestContent.QuestCategoryButtons;

namespace Orvane.Quest;

/// <summary>The four tabs and their list of areas. The camera and the party follow the chosen area; a second tap enters it.</summary>
public sealed partial class QuestAreaSelect : Component
{
    public const float WALK_SECONDS = 1.5f;

    const float AREA_SELECT_HIDE_POSITION_Y = -150,
        AREA_SELECT_HIDE_DURATION = 0.5f,
        SELECT_SCROLL_MOVE_POSITION_X = -1000;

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
    QuestAreaSelectButton.Factory areaSelectButton = null!;

    [Inject]
    QuestBackgroundManager bgManager = null!;

    [Inject]
    QuestMapManager mapManager = null!;

    [Inject]
    QuestCharaManager characterManager = null!;

    public ScreenCover cover = null!;
    public UIParentRateHeight uiParentRateHeight = null!;
    public QuestChapterSelect chapterSelect = null!;
    public FitScrollView scroll = null!;
    public StandardButton enlargeButton = null!,
        shrinkButton = null!;
    public RectTransform areaCategoryButtonParent = null!,
        areaSelectParent = null!;
    public CanvasGroup areaCategoryCanvasGroup = null!,
        areaSelectCanvasGroup = null!;
    public TabButton[] categoryButtons = [];
    public GameObject[] newIcons = [];

    readonly CompositeDisposable compositeDisposable = [];
    readonly List<QuestAreaSelectButton> buttons = [];
    Tween? hideTween;

    /// <summary>While false, a change of the selection moves neither camera nor party.</summary>
    public bool Movable { get; set; } = true;
    public FitScrollView Scroll => scroll;

    /// <summary>The player enters the store's current area.</summary>
    public Action? Entered { get; set; }

    SlidingBlocks Blocks => field ??= new(areaSelectParent, areaCategoryButtonParent, SELECT_SCROLL_MOVE_POSITION_X);
    bool IsMainTab => store.SelectQuestCategoryButton == Tab.MAIN;

    internal static QuestAreaSelect AddTo(GameObject pane, UIParentRateHeight apron, ScreenCover cover)
    {
        var s = pane.Add<QuestAreaSelect>();
        (s.uiParentRateHeight, s.cover) = (apron, cover);
        s.categoryButtons =
        [
            QuestParts.Tab("MainTab", QuestContent.NameOf(Tab.MAIN)),
            QuestParts.Tab("EventTab", QuestContent.NameOf(Tab.EVENT)),
            QuestParts.Tab("DailyTab", QuestContent.NameOf(Tab.DAILY)),
            QuestParts.Tab("ChallengeTab", QuestContent.NameOf(Tab.CHALLENGE)),
        ];
        s.newIcons = Array.ConvertAll(s.categoryButtons, tab => Home.Badges.Mark(tab.inactiveButton, "NEW", 58));
        apron.With(
            s.areaSelectParent = QuestParts.Block("Areas", out s.areaSelectCanvasGroup, s.scroll = QuestParts.RowList().Named("AreaList")),
            s.areaCategoryButtonParent = QuestParts.Block(
                "Categories",
                out s.areaCategoryCanvasGroup,
                QuestParts.TabRow(s.categoryButtons)
            ),
            s.chapterSelect = QuestChapterSelect.Build().At(Pin.Bottom, 0, 562)
        );
        return s.With(
            SafeAreaCanvas.Around(
                s.enlargeButton = QuestParts.SideButton(QuestSkin.Enlarge, "地図").Named("EnlargeButton").At(Pin.BottomRight, 18, 650),
                s.shrinkButton = QuestParts.SideButton(QuestSkin.Shrink, "一覧").Named("ShrinkButton").At(Pin.BottomRight, 18, 210)
            )
        );
    }

    protected override void OnStarted()
    {
        enlargeButton.OnClick(() => mapManager.ChangeMapMode(true));
        shrinkButton.OnClick(() => mapManager.ChangeMapMode(false));
    }

    protected override void OnDisabled()
    {
        compositeDisposable.Clear();
        hideTween?.Kill();
    }

    public void InitializeOperateMap()
    {
        mapManager.ChangeMapMode(false);
        uiParentRateHeight.Target.AnchoredPosition = new Vector2(0, uiParentRateHeight.RatePositionY);
        compositeDisposable.Add(mapManager.IsOperateMapMode.Skip(1).Subscribe(ShowOperateMode));
    }

    /// <summary>The lists make way while the player looks around.</summary>
    void ShowOperateMode(bool isOperating)
    {
        enlargeButton.GameObject.SetActive(false);
        shrinkButton.GameObject.SetActive(false);
        bool isPresenting = store.NewDisplayAreas.Count > 0;
        float seconds = isPresenting ? 0 : AREA_SELECT_HIDE_DURATION;
        hideTween?.Kill();
        hideTween = uiParentRateHeight
            .Target.SlideYTo(isOperating ? AREA_SELECT_HIDE_POSITION_Y : uiParentRateHeight.RatePositionY, seconds)
            .Eased(Ease.OutQuad)
            .OnCompleted(() =>
            {
                mapManager.AppearAreaSymbol(true);
                enlargeButton.GameObject.SetActive(!isOperating);
                shrinkButton.GameObject.SetActive(isOperating && !cover.IsLive);
                if (!cover.IsLive || !isOperating)
                    DisplayCurrentAreaDetail();
            });
        mapManager.CameraMoveToSelectPosition(store.CurrentArea!.MapPosition(), seconds);
    }

    void DisplayCurrentAreaDetail() => mapManager.DisplayAreaDetail(store.GetAreaSymbolId());

    public void AppearInitialize()
    {
        Movable = true;
        Blocks.Put(0);
        action.SetCurrentAreas();
        action.SetCurrentArea(store.GetPreviousAreaIndex());
        MoveMapAndCharacters(0);
        ShowMapOnly();
        InitialActiveMapUI();
        if (store.NewAreas.Count > 0)
            SetNewArea();
        SetUpCategoryButton();
        chapterSelect.SetActive(IsMainTab);
        compositeDisposable.Add(store.DailyAreaUnlockSubject.Subscribe(ShowUnlockedArea));
        compositeDisposable.Add(scroll.Watch(static list => list.IsDraging).Subscribe(LockTabs));
        compositeDisposable.Add(
            scroll.IsInitializeContent.Subscribe(isReady =>
                areaSelectCanvasGroup.TakesTouches = areaCategoryCanvasGroup.TakesTouches = isReady
            )
        );
    }

    /// <summary>Hides the quest list's backdrop, party and enemy, and shows the party on the map.</summary>
    public void ShowMapOnly()
    {
        bgManager.SetActiveQuestSelectBackground(false);
        characterManager.SetActiveAreaSelectCharacters(true);
        characterManager.SetActiveQuestSelectCharacters(false);
        characterManager.SetActiveEnemy(false);
    }

    /// <summary>Lists the current areas and selects the one played last, when it is among them.</summary>
    public void CreateList()
    {
        action.SetCurrentArea(store.GetPreviousAreaIndex());
        FillList();
    }

    void FillList()
    {
        scroll.RemoveAll();
        buttons.Clear();
        foreach (var (index, area) in store.CurrentAreas.Index())
        {
            var row = areaSelectButton.Create(area);
            row.SetClearIcon(area.IsClear && area.IsOpen);
            row.newIcon.SetActive(store.IsUntried(area));
            row.Button.OnClick(() => AreaButtonClick(index));
            if (store.NewAreas.Contains(area))
                row.Hidden();
            buttons.Add(row);
            scroll.AddObject(row.GameObject);
        }
        scroll.OnSelect(Select);
        ResetScrollPosition();
    }

    /// <summary>Null for an area of another tab or chapter.</summary>
    public QuestAreaSelectButton? ButtonOf(Area area) => buttons.ElementAtOrDefault(store.CurrentAreas.IndexOf(area));

    void ResetScrollPosition() => scroll.SetSelectIndexPosition(store.CurrentAreaIndex);

    void Select(int index)
    {
        if (index == store.CurrentAreaIndex)
            return;
        MediaManager.I.PlaySE("se_select");
        action.SetCurrentArea(index);
        MoveMapAndCharacters(WALK_SECONDS);
    }

    void AreaButtonClick(int index)
    {
        // The list is still in reach while it slides away for the map.
        if (mapManager.IsOperateMapMode.Value)
            return;
        // Also stops a list that is coming to rest on another row.
        scroll.SetScrollIndex(index);
        if (index != store.CurrentAreaIndex)
            Select(index);
        else
            Enter(store.CurrentArea!);
    }

    void SetUpCategoryButton()
    {
        foreach (var (index, button) in categoryButtons.Index())
        {
            var tab = (Tab)index;
            var areas = store.GetCategoryAreas(tab);
            button.SetEnable(areas.Count > 0);
            button.lockButton!.OnClick(() => dialogManager.TellOpeners(store.GetMissingOpeners(tab)));
            newIcons[index].SetActive(areas.Exists(store.IsUntried));
            button.AddValueChangedAction(static () => { });
            button.SetValue(tab == store.SelectQuestCategoryButton);
            button.AddValueChangedAction(() =>
            {
                ChangeCategory(tab);
                MoveMapAndCharacters(WALK_SECONDS);
            });
        }
    }

    void LockTabs(bool isDragging)
    {
        foreach (var button in categoryButtons)
            button.SetEnableInactiveButton(!isDragging);
    }

    void ChangeCategory(Tab type)
    {
        action.SetQuestCategoryButton(type);
        if (type == Tab.MAIN)
            action.SetCurrentChapter(store.CurrentChapterIndex);
        action.SetCurrentAreas();
        action.SetCurrentArea(0);
        chapterSelect.SetActive(IsMainTab);
        CreateList();
    }

    public void ChangeCategoryAndButton(Tab button)
    {
        if (categoryButtons[(int)button].isToggleOn)
            ChangeCategory(button);
        else
            categoryButtons[(int)button].SetValue(true);
    }

    /// <summary>Turns to the tab and chapter that list this area, without moving on the map.</summary>
    public void ShowListOf(Area area)
    {
        if (store.CurrentAreas.Contains(area))
            return;
        if (store.Chapters.FindIndex(chapter => chapter.id == area.chapter_id) is >= 0 and int index)
            action.SetCurrentChapter(index);
        Movable = false;
        ChangeCategoryAndButton(QuestUtil.GetCategoryButton(area.quest_category));
        Movable = true;
    }

    public void PlaySlideAnimation(bool frameIn, Action? callback = null)
    {
        if (frameIn)
            SetSelectActive(true);
        chapterSelect.SetActive(frameIn && IsMainTab);
        Blocks.Slide(frameIn, () =>
        {
            callback?.Invoke();
            SetSelectActive(frameIn);
        });
    }

    /// <summary>Comes back from the quest list.</summary>
    public void Back()
    {
        PlaySlideAnimation(true);
        ResetScrollPosition();
        InitialActiveMapUI();
    }

    public void InitialActiveMapUI()
    {
        enlargeButton.GameObject.SetActive(true);
        shrinkButton.GameObject.SetActive(false);
        DisplayCurrentAreaDetail();
    }

    public void SetSelectActive(bool active)
    {
        areaSelectParent.GameObject.SetActive(active);
        areaCategoryButtonParent.GameObject.SetActive(active);
    }

    public void SetActiveMapUI(bool active)
    {
        enlargeButton.GameObject.SetActive(active);
        shrinkButton.GameObject.SetActive(active);
        mapManager.SetActiveAreaDetail(active);
    }

    /// <param name="isNewEvent">Events are about to be presented, on the whole map.</param>
    public void ResetDisplayPosition(bool isNewEvent)
    {
        Blocks.Put(0);
        if (!isNewEvent)
            return;
        mapManager.ChangeMapMode(true);
        hideTween?.Complete();
        SetPositionCameraAndCharacters((store.VanishArea ?? store.CurrentArea!).MapPosition());
    }

    /// <param name="callback">Runs when the party arrives after a timed move.</param>
    /// <param name="keepsSymbols">The landmarks don't fold away while the party walks.</param>
    public void MoveMapAndCharacters(float time, Action? callback = null, bool keepsSymbols = false)
    {
        if (!Movable)
            return;
        var target = store.CurrentArea!.MapPosition();
        characterManager.Move(target, time, callback);
        if (time == 0)
        {
            mapManager.CameraMoveToSelectPosition(target, 0);
            return;
        }
        mapManager.SetActiveAreaDetail(false);
        mapManager.AppearAreaSymbol(keepsSymbols);
        mapManager.CameraMoveToSelectPosition(target, time, () =>
        {
            DisplayCurrentAreaDetail();
            mapManager.AppearAreaSymbol(true);
        });
    }

    void SetPositionCameraAndCharacters(Vector3 target)
    {
        mapManager.SetActiveAreaDetail(false);
        mapManager.AppearAreaSymbol(true);
        characterManager.Move(target, 0);
        mapManager.CameraMoveToSelectPosition(target, 0);
    }
}
