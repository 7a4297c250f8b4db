/*
 * Builds the figures of both sides from the battle record in the store and is then the place where
 * other battle code finds them. MakeCharacters and MakeEnemies create the combatants, and IsLoaded
 * tells when their figures are ready. Each Create makes the figure, initializes it, adds it to its
 * list and places it with pointer and touch handlers. Later updates write new records into these
 * same objects, until a delete method destroys them and empties the list.
 */
using System.Collections;
using Orvane.Flux;
using Orvane.Manager;
using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Title;
using Enemy = Orvane.Model.Api.Enemy;
using Sequence = Orvane.Battle.BattleConstant.Sequence;

namespace Orvane.Battle;

/// <summary>Makes the combatants of both sides, finds them by member id, and keeps them in step with the server's record.</summary>
public sealed partial class BattleCharaManager : Singleton<BattleCharaManager>
{
    [Inject]
    BattleStore store = null!;

    [Inject]
    BattleAction action = null!;

    [Inject]
    BattleUIPointer.Factory pointerFactory = null!;

    [Inject]
    DialogManager dialogManager = null!;

    /// <summary>Holds the root of every combatant; its space is the battlefield's.</summary>
    public GameObject CharaRoot = null!;

    /// <summary>The canvas object that holds their numbers, names and pointers.</summary>
    public Transform uiRoot = null!;

    /// <summary>Both lists have the order of the server's record.</summary>
    public List<BattleCharacterActor> Characters { get; } = [];
    public List<BattleEnemyActor> Enemies { get; } = [];

    /// <summary>Allies, then enemies.</summary>
    public IEnumerable<BattleActorAbstract> All => Characters.Concat<BattleActorAbstract>(Enemies);

    /// <summary>
    /// Read from the store at each use, so a replaced record takes effect at once. A battle must be
    /// present.
    /// </summary>
    StatusBattle Status => store.StatusBattle!;

    /// <summary>
    /// The dust for the landing is added only when one of the enemies is a boss.
    /// </summary>
    public IEnumerator PreloadEnemies() =>
        AssetBundleManager.I.DownloadPreloadAssetBundles([
            .. Status.Enemies.SelectMany(BundlesOf),
            .. Status.Enemies.Exists(enemy => enemy.Boss) ? [DUST_BUNDLE] : Array.Empty<string>(),
        ]);

    /// <summary>
    /// The order of the cases matters: a row with pc_flag takes the character bundle even if
    /// sprite_anim is set too. An enemy without a row needs no bundle.
    /// </summary>
    static string[] BundlesOf(Enemy enemy) =>
        BaseEnemyContainer.Get(enemy.BaseEnemyId) switch
        {
            null => [],
            { pc_flag: true } row => [string.Format(AssetConstant.CHARACTER_ASSET_BUNDLE, row.illust)],
            { sprite_anim: true } row =>
            [
                ActorConstant.ENEMY_SAPJ_EXTERNAL_DIR + row.illust,
                string.Format(AssetConstant.ENEMY_ASSET_BUNDLE, row.illust),
            ],
            var row => [string.Format(AssetConstant.ENEMY_ASSET_BUNDLE, row.illust)],
        };

    /// <summary>One a frame.</summary>
    public IEnumerator MakeCharacters()
    {
        // The loop spans several frames, so the record's list must not be changed until it has
        // ended.
        foreach (var ally in Status.Allies)
        {
            Create(ally);
            yield return null;
        }
    }

    /// <summary>One a frame.</summary>
    public IEnumerator MakeEnemies()
    {
        foreach (var enemy in Status.Enemies)
        {
            Create(enemy);
            yield return null;
        }
    }

    public BattleCharacterActor Create(Ally ally)
    {
        // The style's figure wins. The character's own is used when the style has no row or a
        // dot_id of 0; if that fails too, 0 is passed on.
        int dotId = StyleContainer.Get(ally.Style.StyleId)?.dot_id ?? 0;
        if (dotId == 0)
            dotId = CharacterContainer.Get(ally.CharacterId)?.dot_id ?? 0;

        // The count is taken before the ally is added, so it is the ally's index: the first
        // becomes charaRoot_0 and is initialized with 0.
        var chara = Enlist<BattleCharacterActor>(
            CharacterActor.Create(dotId, false, 0, ActorAction.Idle),
            $"charaRoot_{Characters.Count}",
            Group.RIGHT
        );
        chara.Initialize(ally, Characters.Count);
        // Stays hidden until SetupFormation shows it at its entry position.
        chara.SetActiveWithShadow(false);
        Characters.Add(chara);
        Place(chara);
        return chara;
    }

    public BattleEnemyActor Create(Enemy enemy)
    {
        var chara = Enlist<BattleEnemyActor>(MakeFigure(enemy), $"enemyRoot_{Enemies.Count}", Group.LEFT);
        // Taken from the round. The turn's end clears it again for an enemy that falls to poison
        // or the like.
        chara.IsDramaDead = store.CurrentRound!.ending_battle_drama;
        chara.Initialize(enemy, Enemies.Count);
        Enemies.Add(chara);
        Place(chara);
        return chara;
    }

    static GameObject MakeFigure(Enemy enemy)
    {
        var row = BaseEnemyContainer.Get(enemy.BaseEnemyId);
        // Also true when there is no row, so below this point the row is certain to exist.
        if (row is not { pc_flag: true })
            return EnemyActor.Create(enemy.BaseEnemyId, row?.sprite_anim ?? false);

        // Dot figures look to the left.
        var person = CharacterActor.Create(row.illust, true, 0, ActorAction.Idle);
        ActorAbstract.InvertScale(true, person.Transform);
        return person;
    }

    /// <summary>
    /// Hangs the object under CharaRoot and puts the combatant component on the object that carries
    /// the ActorAbstract, which may lie below the root. The search includes inactive children, and
    /// an object without an ActorAbstract fails here.
    /// </summary>
    T Enlist<T>(GameObject root, string name, Group group)
        where T : BattleActorAbstract, new()
    {
        root.Name = name;
        root.SetParent(CharaRoot, false);
        var figure = root.GetInChildren<ActorAbstract>(true)!;
        figure.Group = group;
        figure.InitializeUI(uiRoot);
        figure.SetParentScale();
        return figure.GameObject.GetOrAdd<T>();
    }

    /// <summary>
    /// Needs a combatant that is already initialized, since the cell and the pointer are set up
    /// from its data.
    /// </summary>
    void Place(BattleActorAbstract chara)
    {
        chara.Root.LocalPosition = chara.Cell;
        chara.SetUpPointer(pointerFactory.Create());
        SetupTapAction(chara);
    }

    void SetupTapAction(BattleActorAbstract chara)
    {
        var touch = chara.GameObject.GetOrAdd<AddAction>();
        touch.OnTapAction(() =>
        {
            // A tap counts only during command input and once a skill has been chosen.
            if (store.Sequence.Value != Sequence.COMMAND || BattleCommandState.I.Skill is not { } skill)
                return;
            if (BattleCommandState.I.IsSelectable(chara))
            {
                MediaManager.I.PlaySE("se_select");
                BattleCommandState.I.SelectTarget(chara);
            }
            else
            {
                MediaManager.I.PlaySE("se_cancel");
                // A refused tap changes no target but tells the player the reason.
                chara.Attachment.PlayPopUp(chara.WhyNoTarget(skill), null, isReverse: chara.IsEnemy());
            }
        });
        touch.OnTapLongPressAction(() =>
        {
            // A long press needs no chosen skill, but it is off during the tutorial.
            if (store.Sequence.Value == Sequence.COMMAND && !TutorialProgress.IsTutorial())
                OpenInfo(chara);
        });
    }

    /// <summary>The dialog with all that is known of a combatant.</summary>
    public void OpenInfo(BattleActorAbstract chara)
    {
        // An enemy's dialog opens in any condition, an ally's only while it is not dead; one that
        // is merely knocked out still has it.
        if (chara is BattleEnemyActor enemy)
            dialogManager.OpenDialog<BattleEnemyInfoDialog, BattleEnemyInfoDialog.Argument>(new(enemy.EnemyData));
        else if (chara is BattleCharacterActor { IsDead: false } ally)
            dialogManager.OpenDialog<BattleCharaInfoDialog, BattleCharaInfoDialog.Argument>(new(ally.AllyData));
    }

    /// <summary>
    /// Also true while both lists are empty, so it means something only after the combatants have
    /// been made.
    /// </summary>
    public bool IsLoaded() => All.All(chara => chara.actor.IsLoaded);

    /// <summary>
    /// Returns null for an unknown id without logging it, unlike GetNamedActor.
    /// </summary>
    public BattleActorAbstract? GetActor(int memberID) => All.FirstOrDefault(chara => chara.MemberID == memberID);

    /// <summary>A member that a turn result names. An unknown one is logged.</summary>
    public BattleActorAbstract? GetNamedActor(int memberID)
    {
        var chara = GetActor(memberID);
        if (chara == null)
            Log.Warning($"The turn names member {memberID}, who is not in the battle; that part is left out.");
        return chara;
    }

    /// <summary>
    /// Knocked-out allies count as beaten, and so does an empty list.
    /// </summary>
    public bool IsAllDeadChara() => Characters.TrueForAll(chara => chara.IsBreakDown());

    public bool IsAllDeadEnemy() => Enemies.TrueForAll(chara => chara.IsBreakDown());

    /// <summary>A heal goes to the ally with the least HP, an attack to the first enemy that it reaches; 0 for nobody.</summary>
    public int GetAutoTargetID(BattleActorAbstract attacker, int skillId) =>
        SkillContainer.Get(skillId) switch
        {
            { skill_motion: SkillMotion.Heal } => Characters
                .Where(chara => !chara.IsDead)
                .Select(chara => chara.AllyData)
                .OrderBy(ally => (ally.Hp, (float)ally.Hp / ally.MaxHp, ally.MemberId))
                .FirstOrDefault()
                ?.MemberId,
            { skill_motion: SkillMotion.Attack } skill => Enemies.Find(enemy => enemy.IsTargeting(attacker, skill))?.MemberID,
            _ => null,
        } ?? 0;

    public void UpdateAllies(bool isRestart)
    {
        // Matched by member id; an ally that the record lacks keeps its last values.
        foreach (var chara in Characters)
            if (Status.Allies.Find(ally => ally.MemberId == chara.MemberID) is { } record)
                chara.UpdateAlly(record, isRestart);
    }

    public void UpdateEnemies()
    {
        // Paired by position, not by id. Beaten enemies must therefore stay in the list: with the
        // first of three removed, the second would receive the first one's record. Surplus entries
        // on either side are ignored.
        foreach (var (chara, record) in Enemies.Zip(Status.Enemies))
            chara.UpdateEnemy(record);
    }

    public void TurnUpdate()
    {
        UpdateAllies(false);
        UpdateEnemies();
    }

    public void SetPcEnemyAction()
    {
        // The filter runs as the loop advances, so each enemy's ability to act is checked just
        // before its turn to get ready.
        foreach (var enemy in Enemies.Where(enemy => enemy.IsPcEnemy && enemy.CanAction()))
        {
            enemy.SetPcEnemyReady();
            enemy.Action(ActorAction.ReadyFinish);
        }
    }

    public void SetDisplayParam(bool isDisp)
    {
        foreach (var chara in Characters)
        {
            // Dead allies stay without numbers even when the display is switched on; knocked-out
            // ones keep theirs.
            if (isDisp && !chara.IsDead)
                chara.Attachment.DisplayParam(chara.AllyData);
            else
                chara.Attachment.HideParam();
        }
    }

    public void SetDisplayName(bool isDisp)
    {
        // All names go first, so that enemies beaten since the last call do not keep theirs.
        Enemies.ForEach(enemy => enemy.Attachment.HideName());
        // Shows the names of those still standing and hands them over together to be separated. An
        // enemy without master data gets an empty name.
        if (isDisp)
            BattleEnemyName.Separate([
                .. from enemy in Enemies where !enemy.IsBreakDown() select enemy.Attachment.DisplayName(enemy.BaseEnemyData?.name ?? ""),
            ]);
    }

    public void SetPointerAllOff()
    {
        // Covers both sides, since allies can be targets too.
        foreach (var chara in All)
            chara.SetTarget(false, false);
    }

    /// <summary>Removes the allies' auras and ailments.</summary>
    public void DeleteEffect()
    {
        foreach (var chara in Characters)
        {
            // The aura has its own state and is not among the ailments, so it is switched off
            // separately.
            chara.ODState.OnNext(OverDriveEffect.State.OFF);
            chara.DeleteStatusEffectAll();
        }
    }

    public void FellBeaten() => Enemies.ForEach(enemy => enemy.Fall());

    public void DeleteAllEnemy() => Delete(Enemies);

    public void DeleteAllCharacter() => Delete(Characters);

    static void Delete<T>(List<T> side)
        where T : BattleActorAbstract
    {
        // Destroys the whole root, not just the figure below it. Combatants that are already gone
        // are skipped.
        foreach (var chara in side)
            chara.Alive()?.Root.GameObject.Destroy();
        // Empties the list so that names and indexes start at 0 again for the next enemies or
        // allies.
        side.Clear();
    }

    /// <summary>
    /// Takes the roots of both sides with it, as they all hang under this object.
    /// </summary>
    public void DeleteCharaRootForRetire() => CharaRoot.Destroy();
}
