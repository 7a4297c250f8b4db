/*
 * Builds an enemy either from one palette picture or from a puppet of parts, and plays its
 * actions. Create returns the root at once and starts one of two loads: SetupSprite finishes the
 * picture in one go, while SetupSpriteAnim runs SetupSAPJ over several frames and releases the
 * bundles afterwards. Both end by raising IsLoaded, which SetEnemyOffsetData waits for. From then
 * on a living spriteAnimRoot decides whether visibility, materials and death deal with the figure
 * or the picture.
 */
using System.Collections;
using System.Numerics;
using Orvane.Manager;
using Orvane.Model.Master;
using R3;
using AssetHandle = Vorn.Standard.AssetHandle;

namespace Orvane;

/// <summary>An enemy: one picture with a palette, or a figure built of parts. It looks to the right.</summary>
public sealed partial class EnemyActor : ActorAbstract
{
    const int SPRITE_ANIM_MATERIAL_ADD_INDEX = PuppetRoot.ADD;

    /// <summary>
    /// Null for enemies of one picture, and for a figure until its build has brought the root
    /// forth.
    /// </summary>
    PuppetRoot? spriteAnimRoot;

    SpriteRenderer Picture => field ??= Need<SpriteRenderer>();

    /// <summary>The root at once; the enemy appears when its pictures have come.</summary>
    /// <param name="id">Of the base enemy.</param>
    public static GameObject Create(int id, bool isSpriteAnim)
    {
        var root = GameObject.Instantiate(Templates.Get(ActorConstant.ENEMY_ROOT_PREFAB_PATH)!);
        var actor = root.GetInChildren<EnemyActor>(true)!;
        actor.IsLoaded = false;
        actor.actorAnimator.Init();
        actor.actorAnimator.IsEnemy = true;
        if (BaseEnemyContainer.Get(id) is not { } enemy)
        {
            Log.Warning($"There is no enemy {id}.");
            return root;
        }
        // Built figures need this bundle too, because the hit box takes its size from the picture.
        // SetupSAPJ reads the figure from handles[0] and the picture from handles[1], so the order
        // in the load must stay.
        string picture = string.Format(AssetConstant.ENEMY_ASSET_BUNDLE, enemy.illust);
        if (isSpriteAnim)
            AssetBundleManager
                .I.MultiLoadAsync([ActorConstant.ENEMY_SAPJ_EXTERNAL_DIR + enemy.illust, picture])
                .OnCompleted(handles => actor.SetupSpriteAnim(handles, enemy.illust));
        else
            AssetBundleManager.I.Take(actor, picture, handle => actor.SetupSprite(handle, enemy.illust));
        return root;
    }

    /// <param name="id">Of the picture.</param>
    public void SetupSprite(AssetHandle handle, int id)
    {
        PatternType = PatternType.LEFT;
        var palette = handle.Get<Sprite>(AssetConstant.CLUT_ASSET_FILE)?.Texture;
        var material = new Material(spriteIndexMaterial!);
        material.Set(ActorConstant.CLUT_MATERIAL_PATH, palette);
        Picture.Sprite = PictureIn(handle, id);
        Picture.Material = material;
        Get<SelectionEffect>()?.Initialize(palette, 1, UI.Theme.Gold);
        // Comes before the offset is set, because FitBody looks up the hit box that the next step
        // uses.
        FitBody(Picture.Sprite);
        // The picture stands on its feet.
        boxCollider2D!.Offset = Picture.Sprite?.Bounds.Center ?? Vector2.Zero;
        IsLoaded = true;
    }

    static Sprite? PictureIn(AssetHandle handle, int id) => handle.Get<Sprite>(string.Format(AssetConstant.ENEMY_ASSET_FILE, id));

    Vector2 FitBody(Sprite? picture)
    {
        boxCollider2D = GetInChildren<HitBox>(true)!;
        // Without a picture the box is one by one, times the collider scale. The size is also
        // returned, for the caller who places the box by its height.
        return boxCollider2D.Size = (picture?.Bounds.Size ?? Vector2.One) * ActorConstant.ENEMY_COLLIDER_SCALE;
    }

    public void SetupSpriteAnim(AssetHandle[] handles, int id)
    {
        // This load is not tied to the actor, so it may end after the actor is gone; the handles
        // must be released on that path too.
        if (!this.IsAlive())
        {
            Release(handles);
            return;
        }
        var steps = RunTied(SetupSAPJ(id, handles));
        // Releasing must wait until the steps have stopped, since SetupSAPJ still reads handles[1]
        // after frames of waiting. The watch is not bound to the actor, so it also releases when
        // the steps end early.
        Observable.EveryUpdate().Where(_ => !steps.IsRunning).Take(1).Subscribe(_ => Release(handles));
    }

    static void Release(AssetHandle[] handles)
    {
        foreach (var handle in handles)
            handle.Release();
    }

    /// <summary>Lets the figure be built, which takes some frames.</summary>
    public IEnumerator SetupSAPJ(int id, AssetHandle[] handles)
    {
        PatternType = PatternType.LEFT;
        if (handles[0].Get<GameObject>(id.ToString()) is not { } template)
        {
            Log.Warning($"The figure of enemy picture {id} is missing.");
            yield break;
        }
        // The actor may be growing at this moment, as when it pops up in a story.
        var project = GameObject.Instantiate(template).SetParent(GameObject, keepWorld: false);
        project.Transform.LocalScale *= ActorConstant.SPRITE_ANIM_SCALE;
        // The figure stands in for the picture, which would otherwise be drawn along with it.
        Picture.Enabled = false;
        project.Need<PuppetControl>().Build();
        while ((spriteAnimRoot = project.GetInChildren<PuppetRoot>(true)) == null)
            yield return null;
        boxCollider2D!.Offset = new Vector2(0, FitBody(PictureIn(handles[1], id)).Y / 2);
        project.Transform.LocalPosition = Vector3.Zero;
        // The copies must be made first: the next call picks the animator's material out of
        // root.Materials, and would otherwise take the shared one, so that a flash would show on
        // others.
        SetupSpriteAnimRoot(spriteAnimRoot);
        SetupSpriteAnimEmissiveMaterial(spriteAnimRoot, actorAnimator);
        Get<SelectionEffect>()?.Initialize(1, UI.Theme.Gold);
        IsLoaded = true;
    }

    /// <summary>The figure gets materials of its own, so that it can flash and fade alone.</summary>
    public static void SetupSpriteAnimRoot(PuppetRoot root) =>
        root.Materials = [.. root.Materials.Select(static material => new Material(material))];

    public static void SetupSpriteAnimEmissiveMaterial(PuppetRoot root, Animation.ActorAnimator animator)
    {
        // A figure without such a material leaves the animator as it was.
        if (Array.Find(root.Materials, static material => material.Name.Contains("MIX")) is { } mix)
            animator.SetEmissiveMaterial(mix);
    }

    /// <summary>Moves a built figure to where its kind stands.</summary>
    public void SetEnemyOffsetData(EnemyOffset? offset)
    {
        // Enemies of one picture, unknown ids and a missing offset are passed over.
        if (offset == null || BaseEnemyContainer.Get(offset.id) is not { sprite_anim: true })
            return;
        // Used only once IsLoaded is true, because SetupSAPJ puts the figure at zero and sets the
        // box anew. The box adds this to its offset while the figure's position is replaced, so a
        // second call would move the box alone.
        var place = new Vector2(offset.sprite_anim_offset_x, offset.sprite_anim_offset_y);
        Observable
            .EveryUpdate()
            .Where(_ => IsLoaded)
            .Take(1)
            .Subscribe(_ =>
            {
                boxCollider2D!.Offset += place;
                GetInChildren<PuppetControl>(true)!.Transform.LocalPosition = new Vector3(place, 0);
            })
            .AddTo(this);
    }

    public void SAPJAnimationPause(bool isPause) => GetInChildren<PuppetControl>(true)?.Pause(isPause);

    public override void Play(ActorAction action, string altActionName, Action? onEnd)
    {
        actorAnimator.IsInvert = false;
        if (!string.IsNullOrEmpty(altActionName))
            PlayFromBundle(altActionName, onEnd);
        else if (action < ActorAction.Max)
            AnimatorPlay(basicAction[(int)action], onEnd);
        // Runs on every path, even when an action of Max or above has played nothing.
        ResetActionInvert();
    }

    protected override void SetActorAnimation(int skillId, ref Timeline? timeline, ref bool isSpellCast)
    {
        isSpellCast |= IsSpell(skillId);
        // Skills are written for people, who look the other way.
        actorAnimator.IsInvert = timeline != null;
        // Must stay behind the IsInvert line: filled in earlier, the enemy's own timeline would
        // count as a skill's and be inverted. An alternative is taken only where the caller
        // brought none.
        timeline ??= basicAction[(int)(isSpellCast ? ActorAction.SpellCast : ActorAction.Attack)];
    }

    public override void SetActiveWithShadow(bool isActive)
    {
        // A figure is switched as a whole object, a picture only by its renderer, so the actor
        // itself stays active.
        if (spriteAnimRoot.Alive() is { } figure)
            figure.GameObject.SetActive(isActive);
        else
            Picture.Enabled = isActive;
        base.SetActiveWithShadow(isActive);
    }

    public override List<Material> GetMaterialList()
    {
        // The spread makes a new list, so the exchange below does not reach into the figure's own
        // array.
        List<Material> materials = spriteAnimRoot.Alive() is { } figure ? [.. figure.Materials] : [Picture.Material];
        // A picture's list has a single entry, so this index holds for both kinds only while
        // PuppetRoot.MIX is 0.
        materials[PuppetRoot.MIX] = Get<SelectionEffect>()?.NormalMaterial ?? materials[PuppetRoot.MIX];
        return materials;
    }
}
