using System.Numerics;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Title;
using Orvane.UI;
using R3;
using static Orvane.Battle.BattleConstant;
using IEnumerator = System.Collections.IEnumerator;
using Sequence = Orvane.Battle.BattleConstant.Sequence;
using Tips = Orvane.Battle.BattleConstant.Tips;
using TutorialStep = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Battle;

/// <summary>The layer over the battlefield. It runs the command phase: panel, camera, and the display of whom a skill will meet.</summary>
public sealed class BattleUI : Component
{
    const string IN = "In",
        OUT = "Out";

    /// <summary>Whoever reads or hurries by taps leaves less time between two of them.</summary>
    const float BETWEEN_TAPS = 0.7f;

    [Inject]
    BattleStore store = null!;

    [Inject]
    BattleTips tips = null!;

    public CommandUI commandUI = null!;
    public BattleDisplayEnemy displayEnemy = null!;
    public BattleDisplayBoss displayBoss = null!;
    public BattleOmen omen = null!;
    public GameObject header = null!;
    public AutoButton auto = null!;

    /// <summary>Swallows touches on the panel and the field. Menu and auto buttons stand in front of it.</summary>
    public TouchArea uiBlockImage = null!;

    /// <summary>The watches of one command phase.</summary>
    readonly CompositeDisposable disposable = [];
    bool isCommandIN;

    /// <summary>Lies over the commands. Who taps the names or a tip away by a double click would choose a skill unseen.</summary>
    TouchGuard doubleClick = null!;

    public bool IsLoaded => commandUI.namePanel.IsSpriteLoaded;

    static BattleCommandState Commands => BattleCommandState.I;
    static BattleCharaManager Field => BattleCharaManager.I;

    internal static BattleUI Build(GameObject canvas, out BattleMenu menu)
    {
        const float AWAY = -CommandUI.HEIGHT - 60,
            SLIDE = 0.3f;
        var hud = canvas.Add<BattleUI>();
        hud.Animated(
            new AnimatorModel()
                .State("Hidden")
                .State(
                    IN,
                    new Clip(IN)
                        .MoveY(nameof(CommandUI), (0, AWAY), (SLIDE, 0, Ease.OutCubic))
                        .MoveY(nameof(BattleOmen), (0, BattleOmen.LOW), (SLIDE, BattleOmen.HIGH, Ease.OutCubic))
                )
                .State(
                    OUT,
                    new Clip(OUT)
                        .MoveY(nameof(CommandUI), (0, 0), (SLIDE, AWAY, Ease.InCubic))
                        .MoveY(nameof(BattleOmen), (0, BattleOmen.HIGH), (SLIDE, BattleOmen.LOW, Ease.InCubic))
                )
        );
        hud.header = Stack
            .Free("Header", BattleRound.Build().At(Pin.TopRight, 96, 12), menu = BattleMenu.Build().At(Pin.TopRight, 10, 14))
            .Filling()
            .GameObject;
        return hud.With(
            hud.omen = BattleOmen.Build(),
            hud.commandUI = CommandUI.Build().At(Pin.Bottom, 0, AWAY),
            hud.uiBlockImage = GameObject.Ui("Block").Add<TouchArea>().Filling(),
            SafeAreaCanvas.Around(
                hud.displayEnemy = BattleDisplayEnemy.Build().At(Pin.TopLeft, 10, 12),
                hud.displayBoss = BattleDisplayBoss.Build().At(Pin.TopLeft, 10, 12),
                hud.header
            ),
            hud.auto = AutoButton.Build()
        );
    }

    protected override void OnCreated()
    {
        disposable.AddTo(this);
        var cover = GameObject.Ui("TouchGuard").Add<TouchArea>().Filling().Hidden().GameObject;
        doubleClick = cover.SetParent(commandUI.GameObject, false).Add<TouchGuard>();
        doubleClick.IsOpen = true;
        tips.Closed += () =>
        {
            doubleClick.Show(false);
            doubleClick.Show(isCommandIN);
        };
        store.Sequence.Subscribe(OnSequence).AddTo(this);
        this.Watch(static hud => hud.header.IsActive && Field.Boss is { NextChain: not null } boss ? boss : null)
            .Subscribe(omen.Show)
            .AddTo(this);
    }

    void OnSequence(Sequence sequence)
    {
        switch (sequence)
        {
            case Sequence.READY:
                SetVisible(true);
                break;
            case Sequence.COMMAND:
                StartCommand();
                break;
            case Sequence.READY_RUN or Sequence.READY_RESTART or Sequence.RETIRE:
                EndCommand();
                break;
            case Sequence.NEXT_ROUND or Sequence.END_DRAMA:
                uiBlockImage.IsTarget = false;
                break;
        }
    }

    public void SetVisible(bool isDisp)
    {
        uiBlockImage.IsTarget = !isDisp;
        header.SetActive(isDisp);
        auto.Show(isDisp && !TutorialProgress.IsTutorial());
    }

    void StartCommand()
    {
        // In the tutorial's first turn the help comes before any input.
        uiBlockImage.IsTarget = TutorialProgress.IsTutorial(TutorialStep.BATTLE_INTRO_TURN_1);
        LoadingViewManager.I.CloseTip();
        Commands.Ready();
        if (store.AutoType != AutoType.None || !Commands.IsExistCommander())
        {
            Commands.Auto(store.AutoType);
            return;
        }

        isCommandIN = true;
        doubleClick.Show(true);
        if (IsTappingOn(hasAutoStopped: auto.TellStop(isBossAnnounced: Field.Boss?.NextChain != null)))
            StartTask(AwaitPause());
        Need<Animator>().SetTrigger(IN);
        MediaManager.I.PlaySE("se_select");
        MoveCamera(COMMAND_CAMERA_Y, ADD_IN_ORTHO_SIZE).OnCompleted(ShowHelp);

        disposable.Add(Commands.Watch(static state => state.Commander).Subscribe(commander => commandUI.Open(commander!)));
        disposable.Add(Commands.Watch(static state => (state.Commander, state.Skill, state.Target)).Subscribe(_ => SetSelectTarget()));
        disposable.Add(store.Watch(static store => store.AutoType).Where(type => type != AutoType.None).Subscribe(Commands.Auto));
    }

    /// <summary>
    /// Whoever has just tapped a talk or a boss's entrance away, or while auto still fought, may go on where the repeat button now comes.
    /// </summary>
    bool IsTappingOn(bool hasAutoStopped) =>
        (hasAutoStopped || store is { StatusBattle.Turn: 1, CurrentRound: { opening_battle_drama: true } or { boss_order: > 0 } })
        && !TutorialProgress.IsTutorial()
        && Time.UnscaledNow - Pointer.LastPress.At < BETWEEN_TAPS;

    IEnumerator AwaitPause()
    {
        uiBlockImage.IsTarget = true;
        yield return TapPause.Await(BETWEEN_TAPS, longest: 3 * BETWEEN_TAPS);
        uiBlockImage.IsTarget = !isCommandIN;
    }

    void ShowHelp()
    {
        if (TutorialProgress.IsTutorial(TutorialStep.BATTLE_INTRO_TURN_1))
        {
            tips.OpenPaused(Tips.HEAD);
            uiBlockImage.IsTarget = false;
        }
        else if (TutorialProgress.IsTutorial(TutorialStep.BATTLE_INTRO_TURN_2))
            tips.OpenPaused(Tips.HEAL_BP);
        else
            tips.OpenWaiting();
    }

    static Tween MoveCamera(float y, float addedSize) =>
        BattleCameraController.I.MoveTo(new Vector3(0, y, 0), CameraUtil.GetDefaultOrthographicSize() + addedSize, CAMERA_MOVE_TIME);

    /// <summary>Points at the targets of the chosen skill and greys out whom it can't reach.</summary>
    void SetSelectTarget()
    {
        var (commander, skill, target) = (Commands.Commander!, Commands.Skill!, Commands.Target);
        Field.SetPointerAllOff();
        foreach (var member in Field.All)
            member.Selectable(member == commander || Commands.IsSelectable(member));
        if (target == null)
            return;

        target.SetTarget(true, isSub: false);
        foreach (var other in SubTargets.Of(skill, target, store.CurrentRound!))
        {
            other.SetTarget(true, isSub: true);
            // It can't be aimed at, but is met.
            other.Selectable(true);
        }
        if (target is BattleEnemyActor enemy)
        {
            displayEnemy.SetTargetData(enemy, skill);
            displayBoss.SetTargetData(enemy, skill);
        }
    }

    void EndCommand()
    {
        auto.HideNews();
        if (isCommandIN)
            Need<Animator>().SetTrigger(OUT);
        isCommandIN = false;
        doubleClick.Show(false);
        disposable.Clear();
        uiBlockImage.IsTarget = true;
        MoveCamera(DEFAULT_CAMERA_Y, 0);
        displayEnemy.SetTargetData(null, null);
        displayBoss.SetTargetData(null, null);
        Field.SetPointerAllOff();
        foreach (var member in Field.All)
            member.ResetColor();
    }
}
