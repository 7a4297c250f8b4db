/*
 * Turns a loaded character sheet into frames and a palette material of the figure's own, then
 * plays actions on a world sprite, a canvas image or both. Create returns the root with IsLoaded
 * false; when the bundle comes, Setup fills the animator and raises IsLoaded, and after it the
 * fade and the first action start. Play picks a stock timeline by action number, unless an
 * alternative name sends it to a bundle. Since either renderer may be null, the methods test each
 * one before they touch it, except SetActiveWithShadow, which needs the world sprite.
 */
using Orvane.Manager;
using AssetHandle = Vorn.Standard.AssetHandle;

namespace Orvane;

/// <summary>
/// The dot figure of a person, in the world or on a canvas. Its frames hold numbers of colours; the sheet's palette turns
/// them into colours. It looks to the left unless it is mirrored.
/// </summary>
public sealed class CharacterActor : ActorAbstract
{
    public SpriteRenderer? spriteRenderer;
    public Image? image;

    /// <summary>
    /// Raised once in OnDestroyed, so that Setup leaves a figure alone whose sheet arrives too
    /// late.
    /// </summary>
    bool isDestroyed;
    Material? material;

    public static GameObject Create() => GameObject.Instantiate(Templates.Get(ActorConstant.CHARACTER_ROOT_PREFAB_PATH)!);

    /// <summary>A person who fights on the enemies' side.</summary>
    public static GameObject CreateEnemy() => GameObject.Instantiate(Templates.Get(ActorConstant.PC_ENEMY_ROOT_PREFAB_PATH)!);

    /// <summary>The root at once; the figure appears when its sheet has come.</summary>
    /// <param name="id">Of the dot sheet.</param>
    /// <param name="duration">Of the fade that lets it appear; 0 for none.</param>
    public static GameObject Create(int id, bool isEnemy, float duration, ActorAction actorAction)
    {
        var root = isEnemy ? CreateEnemy() : Create();
        var actor = root.GetInChildren<CharacterActor>(true)!;
        // Lowered before the load is asked for, because Setup raises it in the callback; the other
        // order could wipe out a load that had already ended.
        actor.IsLoaded = false;
        AssetBundleManager.I.Take(actor, string.Format(AssetConstant.CHARACTER_ASSET_BUNDLE, id), handle =>
        {
            actor.Setup(handle);
            if (duration > 0)
                actor.FadeIn(duration, Ease.InOutCubic);
            if (actorAction != ActorAction.Idle)
                actor.Play(actorAction, "", null);
        });
        return root;
    }

    /// <param name="moods">The frames that only stories show.</param>
    public void Setup(AssetHandle handle, AssetHandle? moods = null)
    {
        if (isDestroyed)
            return;
        // A sprite's name is its index, and both bundles share one numbering. Indices below
        // FIRST_MOOD_SPRITE come from the sheet, the rest from moods. Without moods the range
        // stops at that border, so moods is never read while null.
        actorAnimator.SpriteList =
        [
            .. Enumerable
                .Range(0, moods == null ? ActorConstant.FIRST_MOOD_SPRITE : ActorConstant.STORY_SPRITE_LENGTH)
                .Select(i => (i < ActorConstant.FIRST_MOOD_SPRITE ? handle : moods!).Get<Sprite>(i.ToString())),
        ];
        actorAnimator.PatternType = PatternType;
        var palette = handle.Get<Sprite>(AssetConstant.CLUT_ASSET_FILE)?.Texture;
        if (spriteRenderer != null)
        {
            spriteRenderer.Sprite = actorAnimator.SpriteList[0];
            spriteRenderer.Material = material = Colored(spriteIndexMaterial!, palette);
            spriteRenderer.Color = Color.White;
            Get<SelectionEffect>()?.Initialize(palette, 1, UI.Theme.Gold);
        }
        if (image != null)
        {
            image.Sprite = actorAnimator.SpriteList[AssetConstant.CHARACTER_LEFT_POSE];
            image.Material = material = Colored(imageIndexMaterial!, palette);
            image.Enabled = image.Sprite != null;
            if (actorAnimator.TweenEmissiveColor is { } light)
                light.Material = material;
        }
        AnimatorInitialize();
        // Raised last, so whoever waits for it finds frames, material and animator ready.
        IsLoaded = true;
    }

    /// <summary>
    /// Works on a copy, since setting the palette on the original would recolour all that share it.
    /// </summary>
    static Material Colored(Material original, Texture? palette)
    {
        var copy = new Material(original);
        copy.Set(ActorConstant.CLUT_MATERIAL_PATH, palette);
        return copy;
    }

    public void FadeIn(float duration, Ease ease)
    {
        if (spriteRenderer is not { } renderer)
            return;
        // Starts at half opacity, not at zero, and tweens the renderer's material rather than its
        // Color, which SetColor uses.
        renderer.Material.Color = Color.White.WithAlpha(0.5f);
        renderer.Material.ColorTo("_Color", Color.White, duration).OwnedBy(this).Eased(ease);
    }

    public void SetColor(Color color)
    {
        if (spriteRenderer != null)
            spriteRenderer.Color = color;
        if (image != null)
            image.Color = color;
    }

    public override void Play(ActorAction action, string altActionName, Action? onEnd)
    {
        actorAnimator.IsInvert = false;
        if (action == ActorAction.None)
            return;
        // Looping hangs on the member's name, so renaming an action can change whether it repeats.
        // A value without a name gives an empty text and plays once.
        string name = Enum.GetName(action) ?? "";
        bool isEndless =
            name.Contains(LOOP_ANIMATION_CONTAINS_NAME_WALK)
            || name.Contains(LOOP_ANIMATION_CONTAINS_NAME_DASH)
            || name.Contains(LOOP_ANIMATION_CONTAINS_NAME_PLAYING);
        // Set on each call, so a walk's loop does not carry over into the next action.
        director.EndMode = isEndless ? EndMode.Loop : EndMode.Stop;
        if (!IsStoryloomAction)
            ResetActionInvert();
        else if (action == ActorAction.Idle)
        {
            // The first Idle ends this state, and the next Play resets the mirroring again. Until
            // then other actions keep the parent's scale, apart from Damage on a LEFT figure.
            IsStoryloomAction = false;
            if (PatternType == PatternType.LEFT)
            {
                // After a skill it goes on facing the one whom it met.
                InvertScale(false, Parent);
                AnimatorPlay(basicAction[(int)ActorAction.StopRight], onEnd);
                return;
            }
        }
        else if (action == ActorAction.Damage && PatternType == PatternType.LEFT)
            InvertScale(true, Parent);

        if (string.IsNullOrEmpty(altActionName))
        {
            AnimatorPlay(basicAction[(int)action], onEnd);
            return;
        }
        actorAnimator.IsInvert = action == ActorAction.Damage;
        PlayFromBundle(altActionName, onEnd);
    }

    /// <summary>Without a timeline of its own, a skill looks like all of its kind.</summary>
    protected override void SetActorAnimation(int skillId, ref Timeline? timeline, ref bool isSpellCast)
    {
        // The |= keeps a true that the caller passed in, and the spell test also counts when a
        // timeline was supplied, since the caller reads the flag back through the ref.
        isSpellCast |= IsSpell(skillId);
        timeline ??= basicAction[(int)(isSpellCast ? ActorAction.SpellCast : ActorAction.Skill)];
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        (material, spriteRenderer, image, isDestroyed) = (null, null, null, true);
    }

    public override void SetActiveWithShadow(bool isActive)
    {
        spriteRenderer!.Enabled = isActive;
        if (WeaponAnimator?.SelfSpriteRenderer is { } weapon)
            weapon.Enabled = isActive;
        base.SetActiveWithShadow(isActive);
    }

    /// <summary>
    /// A figure without a world sprite gives an empty list. Otherwise the one entry is the
    /// selection effect's NormalMaterial if there is one, else the material on the renderer.
    /// </summary>
    public override List<Material> GetMaterialList() =>
        spriteRenderer == null ? [] : [Get<SelectionEffect>()?.NormalMaterial ?? spriteRenderer.Material];
}
