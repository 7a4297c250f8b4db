/*
 * Three buttons beside the skill list that change the turn's commands through the shared
 * BattleCommandState: back to the previous ally, repeat the last skills, and switch all
 * overdrives. Each follows the battle sequence and can be pressed only in COMMAND. The first two
 * move input on or back, while the overdrive button changes allies and their stored commands
 * without moving the commander.
 */
using Orvane.Flux;
using Orvane.Title;
using Orvane.UI;
using R3;
using Sequence = Orvane.Battle.BattleConstant.Sequence;
using Tips = Orvane.Battle.BattleConstant.Tips;
using TutorialStep = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Battle;

/// <summary>Goes back to the ally that chose before.</summary>
public sealed class CommandPrevButton : Component
{
    [Inject]
    BattleStore store = null!;

    public FitScrollView skillScrollView = null!;

    internal static CommandPrevButton Build(FitScrollView list)
    {
        var prev = Buttons.Plain("戻る").High(82).As<CommandPrevButton>();
        prev.skillScrollView = list;
        return prev;
    }

    protected override void OnCreated()
    {
        var button = Need<StandardButton>();
        button.OnClick(GoBack, "se_cancel");
        // Outside COMMAND the watched value is null, which disables the button. Within it, a
        // change of commander asks again whether an earlier ally takes commands.
        store
            .Watch(static store => store.Sequence.Value == Sequence.COMMAND ? BattleCommandState.I.Commander : null)
            .Subscribe(commander => button.Interactable = commander != null && BattleCommandState.I.CanPrev())
            .AddTo(this);
    }

    void GoBack()
    {
        // A press that ends a drag of the skill list, or comes before its content is set up, is
        // ignored.
        if (skillScrollView.IsDraging || !skillScrollView.IsInitializeContent.Value)
            return;
        // The present commander must be cancelled first: Prev moves on to another one and cancels
        // only the self-acting allies that it passes.
        BattleCommandState.I.Commander!.ReadyCancel();
        BattleCommandState.I.Prev();
    }
}

/// <summary>Repeat: fills the rest of the turn with everybody's last skill and sends it.</summary>
public sealed class BattleStartButton : Component
{
    [Inject]
    BattleStore store = null!;

    [Inject]
    BattleTips tips = null!;

    internal static BattleStartButton Build() => Buttons.Main("リピート").High(82).As<BattleStartButton>();

    protected override void OnCreated()
    {
        if (TutorialProgress.IsTutorial())
        {
            this.Show(false);
            return;
        }
        var button = Need<StandardButton>();
        store.Sequence.Subscribe(_ => button.Interactable = store.Sequence.Value == Sequence.COMMAND).AddTo(this);
        button.OnClick(() =>
        {
            // This does not wait for the tip to close: without a callback the call returns and the
            // commands are sent behind the open tip, with the battle already on hold.
            tips.OpenPaused(Tips.REPEAT);
            BattleCommandState.I.Repeat();
        });
    }
}

/// <summary>Chooses the overdrive of every ally who can fire one; when all are chosen, releases them.</summary>
public sealed class AllOverDrive : Component
{
    [Inject]
    BattleStore store = null!;

    public StandardButton button = null!;
    public Text caption = null!;

    /// <summary>Shown while a press would choose somebody.</summary>
    public GameObject effect = null!;

    /// <summary>Who could fire one in this turn, and how the button offers that. Neither changes while the player chooses.</summary>
    List<BattleCharacterActor> able = [];
    string offer = "";

    static List<BattleCharacterActor> Allies => BattleCharaManager.I.Characters;

    internal static AllOverDrive Build()
    {
        var button = Buttons.Plain("全員OD").High(82);
        var all = button.As<AllOverDrive>();
        all.button = button.Captioned(out all.caption);
        all.effect = Skin
            .Cursor.Make()
            .Filling(-4, 0, -4, -4)
            .Untouchable()
            .Hidden()
            .Animated(new Clip("Pulse").Alpha("", (0, 1), (0.5f, 0.3f), (1, 1)), isLoop: true)
            .GameObject;
        return all.With(all.effect);
    }

    /// <summary>
    /// Wider than the allies in able: one with a full gauge still counts here when it lacks the BP
    /// to fire.
    /// </summary>
    static bool IsEligible(BattleCharacterActor ally) => ally.IsGaugeFull && !ally.IsBreakDown();

    static bool IsReady(BattleCharacterActor ally) => ally.ODState.Value == OverDriveEffect.State.READY;

    protected override void OnCreated()
    {
        if (TutorialProgress.IsTutorial(TutorialStep.BATTLE_INTRO_TURN_1))
            this.Show(false);
        button.Interactable = false;
        button.OnClick(Switch);
        store.Sequence.Where(static sequence => sequence == Sequence.COMMAND).Subscribe(_ => FindAble()).AddTo(this);
    }

    protected override void OnUpdate()
    {
        if (store.Sequence.Value != Sequence.COMMAND)
            return;
        // With two of three allies able, the caption reads "2人OD" while either is still READY.
        // Once neither is, it turns to "OD解除" and the pulse stops.
        bool isActive = able.Exists(IsReady);
        button.Interactable = Allies.Exists(IsEligible);
        effect.SetActive(isActive);
        caption.Value = able.Count > 0 && !isActive ? "OD解除" : offer;
    }

    void FindAble()
    {
        able = Allies.FindAll(static ally => ally.CanFireOverDrive);
        var full = Allies.FindAll(IsEligible);
        // The first match wins. With no full gauge at all the plain caption stays, but OnUpdate
        // disables the button then. The last two captions tell why full gauges still can't fire.
        offer =
            able.Count == Allies.Count || full.Count == 0 ? "全員OD"
            : able.Count > 0 ? $"{able.Count}人OD"
            : full.Exists(static ally => ally.LacksBpForOverDrive) ? "BP不足"
            : "OD不可";
    }

    void Switch()
    {
        if (store.Sequence.Value != Sequence.COMMAND)
            return;
        // One able ally still READY is enough to turn all on, so a mixed state is first completed
        // and only the next press releases it.
        bool turnOn = able.Count == 0 || able.Exists(IsReady);
        foreach (var ally in Allies.Where(IsEligible))
        {
            ally.ChooseOverDrive(turnOn);
            // The state is read back rather than taken from turnOn, as the ally may not have
            // reached STANDBY. Writing it to the command also reaches allies whose choice was
            // confirmed earlier in the turn.
            BattleCommandState.I.SetOverDrive(ally.MemberID, ally.ODState.Value == OverDriveEffect.State.STANDBY);
        }
    }
}
