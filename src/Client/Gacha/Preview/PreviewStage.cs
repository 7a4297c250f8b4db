/*
 * Builds the small battle scene of the skill preview and takes it down again. The constructor
 * moves the main camera, places allies and enemies through Add, which gives each a pointer, and
 * starts loading the background; IsLoaded tells when figures and background are there. JudgeTarget
 * turns a target area into a list of combatants, which PointAt marks and the caller can also use
 * as the targets of a skill. The camera is shared with the rest of the game, so the owner must
 * call Dispose when the preview ends.
 */
using System.Numerics;
using Orvane.Battle;
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.UI;
using static Orvane.Battle.BattleConstant;
using static Orvane.Model.GachaConstant;

namespace Orvane.Gacha;

using Formation = Model.Master.Formation;

/// <summary>
/// The world of the skill preview: background, allies, enemies and their pointers. It is a root object of the scene, because
/// skill effects need their actors below an unscaled parent at the origin.
/// </summary>
sealed class PreviewStage : IDisposable
{
    /// <summary>The nearest row of a formation stands at z -20.</summary>
    const float CAMERA_Z = -30;

    readonly GameObject root = new GameObject(nameof(PreviewStage)).Place();
    readonly Camera camera = Camera.Main!;
    readonly List<BattleActorAbstract> allies = [],
        enemies = [];
    readonly Dictionary<BattleActorAbstract, UIPointer> pointers = [];
    readonly RectTransform uiRoot;
    readonly UIPointer.Factory pointerFactory;
    readonly float cameraZBefore;
    Tween? move,
        zoom;
    bool isLoadBG;

    public PreviewStage(int dotId, RectTransform uiRoot, UIPointer.Factory pointerFactory)
    {
        (this.uiRoot, this.pointerFactory) = (uiRoot, pointerFactory);
        // Read before the next line overwrites it; Dispose puts this value back.
        cameraZBefore = camera.Transform.LocalPosition.Z;
        camera.Transform.LocalPosition = new Vector3(0, DEFAULT_CAMERA_Y, CAMERA_Z);
        camera.OrthographicSize = CameraUtil.GetDefaultOrthographicSize();
        // The view for the commands reaches below the background.
        camera.Background = Theme.PlumDark;
        AddAllies(dotId);
        AddEnemies();
        LoadBackground();
    }

    /// <summary>The style whose skills are tried.</summary>
    public BattleCharacterActor Performer => (BattleCharacterActor)allies[0];

    /// <summary>
    /// Each combatant is a key of pointers, because Add enters it there, so allies and enemies are
    /// both covered.
    /// </summary>
    public bool IsLoaded => isLoadBG && pointers.Keys.All(one => one.actor.IsLoaded);

    void AddAllies(int dotId)
    {
        var cursor = CharacterActorOffset.I.SmallCharacterData.Get(CharacterActorOffset.OffsetBase.Type.Cursor);
        var cells = FormationContainer.Get(GACHA_SKILL_VIEW_ALLY_FORMATION_ID)!.positions;
        // The style to try comes first, which makes it allies[0] and so the Performer. Zip ends
        // with the shorter list: two fixed allies need three cells, and with two cells the last
        // ally would be left out.
        foreach (var (id, cell) in GACHA_SKILL_VIEW_ALLY_DOT_IDS.Prepend(dotId).Zip(cells))
        {
            var figure = CharacterActor.Create(id, false, 0, ActorAction.Idle);
            allies.Add(Add<BattleCharacterActor>(figure, Group.RIGHT, Formation.GetPlayerPosition(cell.x, cell.y), cursor));
        }
    }

    void AddEnemies()
    {
        var row = BaseEnemyContainer.Get(GACHA_SKILL_VIEW_BASE_ENEMY_ID)!;
        var offset = EnemyOffsetContainer.Get(row.id)!;
        var cursor = new Vector3(offset.offset_cursor_x, offset.offset_cursor_y, 0);
        // The same enemy stands in each cell. The order of the cells gives the indices that
        // JudgeTarget counts with.
        foreach (var cell in EnemyFormationContainer.Get(GACHA_SKILL_VIEW_ENEMY_FORMATION_ID)!.positions)
        {
            var figure = EnemyActor.Create(row.id, row.sprite_anim);
            var enemy = Add<BattleEnemyActor>(figure, Group.LEFT, Formation.GetEnemyPosition(cell.x, cell.y), cursor);
            ((EnemyActor)enemy.actor).SetEnemyOffsetData(offset);
            enemy.actor.ActorAnimator.SetShadow(offset.offset_shadow_tag_x, offset.offset_shadow_tag_y, offset.shadow_type);
            enemies.Add(enemy);
        }
    }

    T Add<T>(GameObject figure, Group group, Vector3 place, Vector3 cursor)
        where T : BattleActorAbstract, new()
    {
        // World position is not kept, so the place set next counts from the root at the origin.
        figure.SetParent(root, false);
        figure.Transform.LocalPosition = place;
        var actor = figure.GetInChildren<ActorAbstract>(true)!;
        actor.Group = group;
        actor.InitializeUI(uiRoot);
        actor.SetParentScale();
        var combatant = actor.GameObject.GetOrAdd<T>();
        var pointer = pointers[combatant] = pointerFactory.Create();
        pointer.Setup(actor.Transform);
        pointer.Transform.LocalPosition = cursor;
        return combatant;
    }

    void LoadBackground()
    {
        string bundle = string.Format(AssetConstant.BATTLE_BG_ASSET_BUNDLE, GACHA_SKILL_VIEW_BACKGROUND_ID);
        string name = string.Format(AssetConstant.BATTLE_BG_ASSET_FILE, GACHA_SKILL_VIEW_BACKGROUND_ID);
        AssetBundleManager.I.Take<GameObject>(root, bundle, name, template =>
        {
            if (template != null)
                GameObject.Instantiate(template, root);
            // Set even if there is no background to show, or IsLoaded would stay false and the
            // preview would not open.
            isLoadBG = true;
        });
    }

    public void StandIdle() => allies.ForEach(ally => ally.Action(ActorAction.Idle));

    /// <summary>Whom a skill of this area hits, the main target first.</summary>
    public List<BattleActorAbstract> JudgeTarget(TargetArea area)
    {
        // The performer at 0 moves the fixed allies up by one: a target index of 0 means
        // allies[1].
        const int ALLY = GACHA_SKILL_VIEW_TARGET_ALLY_INDEX + 1,
            ENEMY = GACHA_SKILL_VIEW_TARGET_ENEMY_INDEX;
        // Prepend and Distinct bring the main target to the front without naming it twice: with
        // main target 1 of three, the order is 1, 0, 2. SideLine adds the enemy half the list
        // further on: of six enemies, 1 and 4. VerticalLine takes both neighbours in the list, so
        // ENEMY must not be its first or last index. An area not named here hits nobody.
        return area switch
        {
            TargetArea.Self => [Performer],
            TargetArea.AllySingle => [allies[ALLY]],
            TargetArea.AllyAll => [.. allies.Prepend(allies[ALLY]).Distinct()],
            TargetArea.EnemySingle => [enemies[ENEMY]],
            TargetArea.EnemyAll => [.. enemies.Prepend(enemies[ENEMY]).Distinct()],
            TargetArea.SideLine => [enemies[ENEMY], enemies[ENEMY + enemies.Count / 2]],
            TargetArea.VerticalLine => [enemies[ENEMY], enemies[ENEMY - 1], enemies[ENEMY + 1]],
            _ => [],
        };
    }

    public void PointAt(List<BattleActorAbstract> targets)
    {
        OffAllPointer();
        // The first target gets the main pointer and the others the lesser one, so the order from
        // JudgeTarget matters.
        foreach (var (i, target) in targets.Index())
            pointers[target].On(isSubTarget: i > 0);
    }

    public void OffAllPointer()
    {
        foreach (var pointer in pointers.Values)
            pointer.Off();
    }

    /// <param name="isDefault">The view for a skill; otherwise the one that leaves room for the commands.</param>
    public void CameraWork(bool isDefault)
    {
        // A move may still be running when the view changes again; left alive, the old and the new
        // one would both pull at the camera.
        move?.Kill();
        zoom?.Kill();
        move = CameraUtil.MoveY(isDefault ? DEFAULT_CAMERA_Y : COMMAND_CAMERA_Y, CAMERA_MOVE_TIME);
        zoom = CameraUtil.Zoom(CameraUtil.GetDefaultOrthographicSize() + (isDefault ? 0 : ADD_IN_ORTHO_SIZE), CAMERA_MOVE_TIME);
    }

    /// <summary>Ends a playing effect and puts the camera back at once: no move may run on into the next screen.</summary>
    public void Dispose()
    {
        if (root.IsAlive())
        {
            root.SetActive(false);
            root.Destroy();
        }
        // The actors' UI was set up in uiRoot, which does not hang below root and has to be
        // emptied separately.
        uiRoot.DestroyChildren();
        if (!camera.IsAlive())
            return;
        // Before the values are put back, or a running move would overwrite them.
        camera.KillTweens();
        camera.Enabled = true;
        camera.Background = Color.Black;
        // Z returns to the value found at the start; height, size and colour go to fixed values.
        camera.Transform.LocalPosition = new Vector3(0, DEFAULT_CAMERA_Y, cameraZBefore);
        camera.OrthographicSize = CameraUtil.GetDefaultOrthographicSize();
    }
}
