/*
 * Runs a turn as one coroutine, started when the sequence becomes RUN. Prepare begins the loads,
 * PlayCommand waits for effects and sounds, and PlayAction then takes the actions in order until
 * one side is down. FinalizeCommand clears what is still shown, and EndTurn picks the next
 * sequence from who is left standing. RETIRE ends the coroutine early through the same
 * FinalizeCommand, without EndTurn. Cue sheet names pile up until the component is destroyed,
 * while timelines are exchanged turn by turn.
 */
using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Title;
using R3;
using static Orvane.Battle.BattleConstant;
using AssetHandle = Vorn.Standard.AssetHandle;
using Sequence = Orvane.Battle.BattleConstant.Sequence;
using TutorialStep = Orvane.Title.TutorialConstant.Sequence;

namespace Orvane.Battle;

/// <summary>Plays the turn that the server has computed, action by action, and moves the battle on.</summary>
public sealed partial class BattleCommand : Component
{
    [Inject]
    BattleStore store = null!;

    [Inject]
    BattleAction action = null!;

    [Inject]
    BattleTips tips = null!;

    public BattleDisplayCommand displayCommand = null!;
    public BattleRush rush = null!;

    public DisplayChains displayChain = null!;

    /// <summary>The cue sheets of all turns so far.</summary>
    readonly HashSet<string> cueSheets = [];
    bool isLoadSE;

    /// <summary>Of the present turn. Held, so that no actor has to wait for its own.</summary>
    AssetHandle[] timelines = [];

    static BattleCharaManager Field => BattleCharaManager.I;

    /// <summary>
    /// Only valid once the store holds a turn result, as it must when RUN begins.
    /// </summary>
    List<CommandAction> Actions => store.TurnResult!.ActionResults;

    protected override void OnCreated() => store.Sequence.Subscribe(OnSequence).AddTo(this);

    void OnSequence(Sequence sequence)
    {
        if (sequence == Sequence.RUN)
        {
            MediaManager.I.PlaySE("se_go");
            StartTask(PlayCommand());
        }
        else if (sequence == Sequence.RETIRE)
            FinalizeCommand();
    }

    /// <summary>Stops the turn and removes what it still shows.</summary>
    public void FinalizeCommand()
    {
        // PlayCommand calls this from its own task. No yield follows there, so EndTurn still runs
        // in the same step.
        StopTasks();
        EndChain();
        displayChain.Hide();
    }

    IEnumerator PlayCommand()
    {
        Prepare();
        yield return Field.TurnStart();
        yield return Wait.Seconds(TimeUtil.DelayTime(CAMERA_MOVE_TIME));
        yield return Wait.Until(() => BattleEffectInfo.I.IsSkillEffectLoaded && isLoadSE);

        foreach (var command in Actions)
        {
            yield return PlayAction(command);
            // The rest of the turn is dropped once a side is down. That can cut a chain short,
            // which FinalizeCommand then closes.
            if (Field.IsAllDeadChara() || Field.IsAllDeadEnemy())
                break;
        }
        yield return Wait.While(() => Field.All.Any(member => member.IsAttacking));
        yield return Wait.Seconds(COMMAND_END_SEC);
        FinalizeCommand();
        EndTurn();
    }

    /// <summary>Starts loading the effects and sounds of the skills that will be shown.</summary>
    void Prepare()
    {
        // Skills missing from the master data come back as null and are dropped by OfType;
        // PlayAction deals with them later.
        var skills = Actions
            .Where(command => !command.Disabled)
            .Select(command => SkillContainer.Get(command.SkillId))
            .OfType<Skill>()
            .ToList();
        string[] effectNameList = [.. skills.Select(skill => skill.skill_effect.ToString()).Distinct()];
        var seNameList = skills
            .Where(skill => skill.skill_se_cue_sheet_name != "")
            .Select(skill => $"SE{skill.skill_se_cue_sheet_name}")
            .Distinct()
            .ToList();
        cueSheets.UnionWith(seNameList);

        RunTied(BattleEffectInfo.I.PrepareSkillEffectLoad(SKILL_EFFECT_PREFAB_EXTERNAL_PATH, effectNameList));
        AssetBundleManager
            .I.MultiLoadAsync([.. effectNameList.Select(name => BATTLE_ACTOR_ANIMATION_ASSET_BUNDLE_PATH + BATTLE_SKILL_HEAD + name)])
            .OnCompleted(HoldTimelines);

        // Without its sounds the turn plays all the same.
        isLoadSE = false;
        MediaManager.I.LoadCueSheets(seNameList, () => isLoadSE = true).AddTo(this);
    }

    void HoldTimelines(AssetHandle[] handles)
    {
        // A load may end after the battle.
        var old = this.IsAlive() ? timelines : [.. timelines, .. handles];
        // The new handles are already in hand when the old ones go. After the battle both sets are
        // released and nothing is kept. An empty array, as OnDestroyed passes it, releases
        // whatever is held in either case.
        Array.ForEach(old, static handle => handle.Release());
        timelines = this.IsAlive() ? handles : [];
    }

    IEnumerator PlayAction(CommandAction command)
    {
        var actor = Field.GetNamedActor(command.ActorId);
        if (command.Disabled)
        {
            actor?.MissAction(command.SkillId);
            yield break;
        }
        if (SkillContainer.Get(command.SkillId) is not { } skill)
        {
            Log.Warning($"The turn names skill {command.SkillId}, which the master data lacks; only its results are shown.");
            // ApplyResults sends targets back to idle for every motion but Attack, so this value
            // leaves their pose alone.
            ApplyResults(command, SkillMotion.Attack);
            yield break;
        }
        if (actor == null || actor.IsDead)
        {
            // Nobody can perform the skill, but its results still have to reach the targets.
            ApplyResults(command, skill.skill_motion);
            yield break;
        }

        // An actor may act twice in a row, and the next action can begin before its last attack is
        // over.
        while (actor.IsAttacking || IsTargetAway(command))
            yield return null;
        yield return BeginChain(command, actor);
        if (command.OverDrive)
            actor.Attachment.CreateOverDriveAttack();
        if (command.Counter)
            actor.Attachment.CreateCounter();
        yield return actor is BattleCharacterActor ally ? PlayCharacter(command, ally, skill) : PlayEnemy(command, actor, skill);
        // In a chain numbered 1, 2, 3 the first two find a successor and leave banner and cut-ins
        // standing; the third clears them. An action outside a chain has no successor either, so a
        // solo overdrive is cleared here too.
        if (!Chains.IsNextCommandRush(Actions, command))
            EndChain();
        yield return Wait.Seconds(END_DELAY_SEC);
    }

    /// <summary>The cut-ins and the name of a chain at its head, or the cut-in of a solo overdrive.</summary>
    IEnumerator BeginChain(CommandAction command, BattleActorAbstract actor)
    {
        // Later members of a chain fall through both conditions, overdrive or not, and act under
        // what the head has opened.
        if (command.Rush && command.RushIndex == 1)
        {
            var members = Chains.Members(Actions, command);
            displayCommand.SetText(actor.IsEnemy() ? Chains.EnemyName(actor.ID, command) : Chains.JoinedName(members), isPlayer: true);
            if (!actor.IsEnemy())
                yield return rush.PlayRush(GetRushData(members), command.OverDrive);
            displayCommand.PlayIn();
        }
        else if (command.OverDrive && !command.Rush && !actor.IsEnemy())
            yield return rush.PlayRush(GetRushData([command]), isOverDrive: true);
    }

    /// <summary>
    /// Members who are not allies on the field are left out; an unknown skill keeps its ally, with
    /// an empty name.
    /// </summary>
    static List<(string SkillName, BattleCharacterActor Ally)> GetRushData(List<CommandAction> members) =>
        [
            .. from member in members
            let ally = Field.GetActor(member.ActorId) as BattleCharacterActor
            where ally != null
            select (SkillContainer.Get(member.SkillId)?.name ?? "", ally),
        ];

    /// <summary>
    /// Also runs when nothing is shown: PlayOut returns if the banner is not in, and DestroyRush
    /// accepts a missing strip.
    /// </summary>
    void EndChain()
    {
        displayCommand.PlayOut();
        rush.DestroyRush();
    }

    /// <summary>The allies are checked first: when both sides are down, the battle is lost.</summary>
    void EndTurn()
    {
        if (Field.IsAllDeadChara())
            action.Proceed(Sequence.LOSE);
        else if (Field.IsAllDeadEnemy() && store.CurrentRound!.ending_battle_drama)
            action.Proceed(Sequence.END_DRAMA);
        else if (Field.IsAllDeadEnemy())
            action.EndRound(store.IsCompleted);
        else if (TutorialProgress.IsTutorial(TutorialStep.BATTLE_INTRO_TURN_2))
            Battle.FadeOut(CameraUtil.UICamera!, () => action.Proceed(Sequence.LOSE_END));
        else
        {
            // The step moves on before TURN_END is announced, so what follows already finds the
            // next one.
            if (TutorialProgress.IsTutorial(TutorialStep.BATTLE_INTRO_TURN_1))
                TutorialProgress.NextSequence();
            action.Proceed(Sequence.TURN_END);
        }
    }

    protected override void OnDestroyed()
    {
        HoldTimelines([]);
        if (MediaManager.Exists)
            MediaManager.I.UnloadCueSheet(cueSheets);
    }
}
