using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Title;
using R3;
using static Orvane.Battle.BattleConstant;
using Sequence = Orvane.Battle.BattleConstant.Sequence;
using TutorialStep = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Battle;

/// <summary>Which battle to fight.</summary>
public sealed class BattleSceneArgument
{
    public int questId = -1;
    public int partyNumber = 1;

    /// <summary>Asks a test server for the battle, without its cost and conditions.</summary>
    public bool isDebug;

    /// <summary>Goes on with the battle that the server still holds.</summary>
    public bool isResume;

    /// <summary>When the quest's area closes, in Unix seconds.</summary>
    public int? closedAt;
}

/// <summary>The battle's one screen: asks the server for the battle, starts it once it is set up, and leaves when it has ended.</summary>
[ViewManifest(nameof(BattleScene), nameof(BattleTopView), "Battle")]
public sealed partial class BattleTopView : ViewBase<BattleTopView, BattleSceneArgument>
{
    [Inject]
    BattleAction action = null!;

    [Inject]
    BattleStore store = null!;

    [Inject]
    BattlePause pause = null!;

    [Inject]
    TutorialManager tutorialManager = null!;

    public Battle battle = null!;
    public BattleMenu menu = null!;

    bool isPrepared;

    static BattleSetting Setting => PlayerSetting.I.BattleSetting;

    protected override void ViewPrepare(BattleSceneArgument argument)
    {
        isPrepared = false;
        if (argument.isDebug)
            action.DebugBattle(argument.questId, argument.partyNumber);
        else
            action.StartBattle(argument.questId, argument.partyNumber, argument.isResume, argument.closedAt);
        store.Sequence.Subscribe(OnSequence).AddTo(this);
    }

    void OnSequence(Sequence sequence)
    {
        switch (sequence)
        {
            case Sequence.LOADED:
                RunTied(Prepare());
                break;
            case Sequence.WIN_END when TutorialProgress.IsTutorial():
            case Sequence.LOSE_END when TutorialProgress.IsTutorial(TutorialStep.BATTLE_INTRO_TURN_2):
                tutorialManager.NextView();
                break;
            case Sequence.GO_GACHA or Sequence.GO_DOJO or Sequence.GO_SMITH when TutorialProgress.IsTutorial():
            case Sequence.WIN_END or Sequence.LOSE_END:
                ReturnToQuestSelect(isClear: sequence == Sequence.WIN_END);
                break;
            case Sequence.GO_GACHA:
                viewManager.ChangeView<Gacha.GachaView>();
                break;
            case Sequence.GO_DOJO:
                viewManager.ChangeView<Dojo.DojoView>();
                break;
            case Sequence.GO_SMITH:
                viewManager.ChangeView<Smith.SmithView>();
                break;
        }
    }

    IEnumerator Prepare()
    {
        BattleEffectInfo.I.LoadCommonEffectInfo();
        battle.BattleStart();
        yield return Wait.Until(() => battle.IsSetupComplete && BattleEffectInfo.I.IsLoaded);
        isPrepared = true;
    }

    protected override bool ViewStartDelegate() => isPrepared;

    public override void ViewStart()
    {
        if (store.Quest != null)
            RestoreSettings();
        action.ChangeSeuquence(Sequence.READY);
    }

    /// <summary>Changes are saved at once: the window may be closed in the battle. Festivals neither use nor change the auto mode.</summary>
    void RestoreSettings()
    {
        if (Setting.DoubleSpeed)
            action.ChangeSpeed();
        store.SpeedUpEnabled.Skip(1).Subscribe(SaveSpeed).AddTo(this);
        if (store.IsFestival)
            return;
        RestoreAuto();
        // A boss may have stopped auto in the fight before.
        store.Sequence.Where(sequence => sequence == Sequence.READY_RESTART).Subscribe(_ => RestoreAuto()).AddTo(this);
    }

    void RestoreAuto() => action.ChangeAutoType((AutoType)Setting.AutoBattle);

    public override void OnViewFinished()
    {
        battle.StartBattleEndProcess();
        pause.Reset();
    }

    static void SaveSpeed(bool isDouble)
    {
        Setting.DoubleSpeed = isDouble;
        Setting.SaveSpeed();
    }

    void ReturnToQuestSelect(bool isClear) =>
        viewManager.ChangeView<Quest.QuestView, Quest.QuestView.Argument>(
            new()
            {
                SelectQuestId = store.StatusQuest?.Id ?? 0,
                IsClear = isClear || store.HasFirstCleared,
                IsFirstClear = store.HasFirstCleared,
            },
            TutorialProgress.IsTutorial() ? LoadingType.Freeze : LoadingType.Diamond
        );

    /// <summary>Before the first turn and after the last one, a scene can only be skipped.</summary>
    public override Action? OnBack() =>
        TutorialProgress.IsTutorial() ? null
        : store.Sequence.Value is >= Sequence.READY and <= Sequence.NEXT_ROUND && menu.IsBackable ? () => menu.OpenMenu(isBackAction: true)
        : BattleDrama.Running is { } story ? story.OpenSkipDialog
        : null;

    public override void PrepareArgumentForDebug(Action<BattleSceneArgument> callback) =>
        callback(new() { questId = TutorialConstant.BATTLE_QUEST_ID });
}
