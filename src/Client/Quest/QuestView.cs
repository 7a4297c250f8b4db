using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Title;
using Orvane.UI;
using R3;

namespace Orvane.Quest;

/// <summary>The world map with its areas and quests. Every visit asks the server how far the player has come.</summary>
[ViewManifest(nameof(OutGameScene), nameof(QuestView), "Quest", PreLoadOrder = 2)]
public sealed class QuestView : ViewBase<QuestView, QuestView.Argument>
{
    public const int MAP_ID = 10000;

    /// <summary>The quest that the player comes back from.</summary>
    public new sealed class Argument
    {
        public bool IsClear;

        /// <summary>What the first clear has opened is still to be shown, although more clears may have followed it.</summary>
        public bool IsFirstClear;
        public int SelectQuestId;
        public QuestResult? StoryQuestResult;
    }

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    QuestAction questAction = null!;

    [Inject]
    QuestStore questStore = null!;

    [Inject]
    QuestCharaManager charaManager = null!;

    [Inject]
    QuestMapManager mapManager = null!;

    [Inject]
    TutorialManager tutorialManager = null!;

    readonly SerialDisposable questInfo = new();
    bool isQuestLoaded,
        isMapLoaded;

    [Template]
    static GameObject Build()
    {
        // The map stands in the world, so the view is no canvas itself.
        var root = new GameObject(nameof(QuestView));
        var installer = QuestInstaller.AddTo(root);
        var pane = QuestMapPane.Build(installer.mapManager, installer.backgroundManager);
        root.Add<PaneInstaller>().Panes.Add(pane);
        root.Add<PhoneViewScaleSet>().objectRect = pane.uiParentRateHeight.Rect;
        return root.Add<QuestView>().With(installer.mapManager, installer.charaManager, pane).GameObject;
    }

    protected override void ViewPrepare(Argument? argument)
    {
        base.ViewPrepare(argument!);
        isQuestLoaded = isMapLoaded = false;
        // Also after a battle that was resumed: it doesn't know that an earlier one has cleared the quest.
        if (PlayerSetting.I.UnlockSetting.UntoldQuestId is not 0 and int untold)
            argument = new()
            {
                SelectQuestId = untold,
                IsClear = true,
                IsFirstClear = true,
            };
        // During an unlock migration the town has a quest store too, which may be newer than this cached view's.
        questStore.Listen();
        playerDataAction.GetPlayerStatus();
        questAction.ResetAllNewAreaAndQuest();
        // A refused request leaves the view the way its back key does.
        questAction.EnableBackKey(true);
        questInfo.Disposable = questStore.QuestInfoResultLoaded.Take(1).Subscribe(_ => RebuildModel(argument));
        questAction.GetQuestInfo().IfRefusedGoBack(this);
        StartTask(LoadMap());
    }

    protected override bool ViewStartDelegate() => isQuestLoaded && isMapLoaded;

    void RebuildModel(Argument? argument)
    {
        charaManager.CreateCharacter();
        bool isKnown = argument != null && QuestUtil.GetArea(argument.SelectQuestId) != null;
        questAction.SetPreviousQuestId(isKnown ? argument!.SelectQuestId : 0, isKnown && argument!.IsClear, argument?.IsFirstClear == true);
        questAction.SetAllQuests();
        if (TutorialProgress.IsTutorial() && QuestUtil.GetQuest(TutorialConstant.BATTLE_QUEST_ID)!.IsClear)
        {
            // The server has counted the tutorial's win, but the game was closed before the answer came.
            MainThread.Post(tutorialManager.NextView);
            return;
        }
        questAction.UnlockFeatures();
        questAction.SetAllAreas();
        isQuestLoaded = true;
    }

    IEnumerator LoadMap()
    {
        yield return mapManager.PreLoadMapPrefabs([MAP_ID]);
        mapManager.LoadMapPrefabs([MAP_ID], () => isMapLoaded = true);
    }

    public override LoadingType OverlayToHome => LoadingType.Diamond;

    public override Action? OnBack() => questStore.EnableBackKey ? base.OnBack() : null;

    /// <summary>Other areas are open, and all can be cleared again. The map opens on the same quest.</summary>
    protected override void OnNewDay()
    {
        bool isOnList = PaneManager!.StartedPane is QuestMapPane { Shown: QuestMapPane.ShowSelect.QUEST };
        viewManager.ChangeView<QuestView, Argument>(new() { SelectQuestId = isOnList ? questStore.CurrentQuest?.Id ?? 0 : 0 }, force: true);
    }

    public override void OnViewFinished()
    {
        base.OnViewFinished();
        questInfo.Disposable = null;
        charaManager.DeleteCharacters();
        mapManager.DeleteAreaSymbols();
    }

    protected override void OnDestroyed()
    {
        questInfo.Dispose();
        base.OnDestroyed();
    }
}
