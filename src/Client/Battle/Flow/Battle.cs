using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Title;
using Orvane.UI;
using R3;
using Sequence = Orvane.Battle.BattleConstant.Sequence;
using TutorialStep = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Battle;

/// <summary>
/// Drives a battle: subscribes to its state and runs the matching phase. A phase ends by setting the next state. Command input
/// belongs to the HUD, a turn's playback to BattleCommand.
/// </summary>
public sealed partial class Battle : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    [Inject]
    PlayerDataAction playerDataAction = null!;

    [Inject]
    PlayerDataStore playerDataStore = null!;

    [Inject]
    BattleTips tips = null!;

    [Inject]
    BattleDrama drama = null!;

    [Inject]
    BattlePause pause = null!;

    [Inject]
    AutoStop autoStop = null!;

    [Inject]
    BattleStore store = null!;

    [Inject]
    BattleAction action = null!;

    public BattleBackGround backGround = null!;
    public BattleMusic music = null!;
    public BattleUI hud = null!;
    public BattleCommand playback = null!;
    public BattleWarning warning = null!;
    public Animator roundChangeWipeAnimator = null!;

    /// <summary>Where the start, win and lose presentations are shown.</summary>
    public Transform RootUI = null!;
    public GameObject startPrefab = null!,
        winPrefab = null!,
        losePrefab = null!;

    static BattleCharaManager Field => BattleCharaManager.I;

    Round Round => store.CurrentRound!;

    protected override void OnStarted()
    {
        store.SpeedUpEnabled.Subscribe(_ => pause.ApplySpeed()).AddTo(this);
        store.Sequence.Subscribe(OnSequence).AddTo(this);
    }

    void OnSequence(Sequence sequence)
    {
        switch (sequence)
        {
            case Sequence.READY:
                StartTask(Ready());
                break;
            case Sequence.TURN_UPDATE:
                Field.TurnUpdate();
                BattleCommandState.I.TurnUpdate();
                action.Proceed(Sequence.DISPLAY_PARAM);
                break;
            case Sequence.DISPLAY_PARAM:
                StartTask(DisplayWait());
                break;
            case Sequence.READY_RUN:
                // The server may count the quest as won although its answer is lost, and the player has yet to hear how it ends.
                if (!store.IsReplay && Round.ending_battle_drama)
                    drama.Keep(BattleDrama.ENDING);
                break;
            case Sequence.RUN:
                Field.SetDisplayParam(false);
                if (TutorialProgress.IsTutorial(TutorialStep.QUEST_2) && store.IsCompleted)
                    TutorialProgress.NextSequence();
                break;
            case Sequence.TURN_END:
                StartTask(Field.TurnEnd(() => action.Proceed(Sequence.TURN_UPDATE)));
                break;
            case Sequence.END_DRAMA:
                StartTask(EndDrama());
                break;
            case Sequence.NEXT_ROUND:
                StartTask(NextRound());
                break;
            case Sequence.WIN:
                StartTask(PlayWin());
                break;
            case Sequence.RESULT:
                CreateResultDialog();
                break;
            case Sequence.LOSE:
                StartTask(PlayLose());
                break;
            case Sequence.RETIRE:
                // Whatever phase was running must not go on behind the result.
                StopTasks();
                PlayRetire();
                break;
            case Sequence.RESTART:
                BattleRestart();
                break;
        }
    }

    /// <summary>Until the result is disposed, a touch plays on at double speed. On auto, a boss who was beaten before needs no touch.</summary>
    IDisposable HurryByTouch()
    {
        if (Round.boss_order > 0 && drama.IsPassingKnown)
            TimeUtil.SetTimeScale(BattleConstant.SPEED_2X);
        return Observable.EveryUpdate().Where(_ => Hurry.IsTouched(this)).Subscribe(_ => TimeUtil.SetTimeScale(BattleConstant.SPEED_2X));
    }

    protected override void OnDestroyed()
    {
        answer.Dispose();
        loadingHandler?.Dispose();
    }
}
