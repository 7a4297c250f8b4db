/*
 * Gives figures passing looks: a glow, a tint, a masked or plasma cover, and ghosts left behind.
 * PlaySpriteEffect and PlaySpellHitSprite choose the figures with ChoiceHitTarget and call
 * SpriteEffect on each, which branches by the setting's type. Glow and tint go to the tweens of
 * the base class, while mask and plasma meet in Cover, which works through SpriteEffectManager.
 * SetEmissiveMaterial redirects glow and tint to a material, and CreateGhost stands apart from
 * these paths.
 */
using System.Numerics;
using Orvane.Battle;
using Orvane.Manager;
using Orvane.Model.Master;

namespace Orvane.Animation;

/// <summary>A look that a figure takes on for a moment.</summary>
public sealed class ActorSpriteEffectSetting
{
    public BattleConstant.SpriteEffectType Type = BattleConstant.SpriteEffectType.Emissive;
    public BattleConstant.EffectMastTarget Target;
    public string TextureName = "";
    public Color Color = Color.White;
    public Curve Curve = Curve.Constant(1);
}

/// <summary>Lights, masks and images left behind.</summary>
partial class ActorAnimator
{
    /// <summary>This figure, or all targets that are hit and not healed besides.</summary>
    public List<ActorAnimator> ChoiceHitTarget(ActorSpriteEffectSetting setting) =>
        setting.Target == BattleConstant.EffectMastTarget.Self
            ? [this]
            :
            [
                .. targetActors
                    .Where(static target => target.actor.hitType == BattleConstant.HitType.HIT)
                    .Select(static target => target.actor.ActorAnimator),
            ];

    public void PlaySpriteEffect(ActorSpriteEffectSetting setting, float duration)
    {
        foreach (var figure in ChoiceHitTarget(setting))
            figure.SpriteEffect(setting, duration);
    }

    /// <summary>Attacked by a spell, a target also takes the pose of pain.</summary>
    public void PlaySpellHitSprite(ActorSpriteEffectSetting setting, float duration, SkillMotion skillMotion)
    {
        foreach (var figure in ChoiceHitTarget(setting))
        {
            figure.SpriteEffect(setting, duration);
            // SetSprite would keep the frame of a figure whose IsSpriteChange is false, but would
            // still go on to SwitchShadow; the check avoids the call altogether.
            if (skillMotion == SkillMotion.Attack && figure.IsSpriteChange)
                figure.SetSprite(BattleConstant.BATTLE_CHARA_DAMAGE_POSE_INDEX, false);
        }
    }

    /// <summary>
    /// Only the glow and the tint follow setting.Curve; the two covers use just the colour and the
    /// duration. A type not listed here does nothing.
    /// </summary>
    public void SpriteEffect(ActorSpriteEffectSetting setting, float duration)
    {
        switch (setting.Type)
        {
            case BattleConstant.SpriteEffectType.Emissive:
                PlayTweenEmissive(duration, setting.Color, setting.Curve);
                break;
            case BattleConstant.SpriteEffectType.Color:
                DoSpriteColor(setting.Color, duration, setting.Curve);
                break;
            case BattleConstant.SpriteEffectType.Mask:
                SpriteEffectMask(setting, duration);
                break;
            case BattleConstant.SpriteEffectType.Plasma:
                SpriteEffectPlasma(setting, duration);
                break;
        }
    }

    public void SpriteEffectMask(ActorSpriteEffectSetting setting, float duration)
    {
        // Read before the load, so that the warning names the timeline that asked for the mask
        // even if another one is playing when the callback runs.
        string? timeline = GetInParents<ActorAbstract>()?.director.Timeline?.Name;
        string bundle = string.Format(AssetConstant.SPRITE_MASK_ASSET_BUNDLE, setting.TextureName);
        AssetBundleManager.I.Take<Texture>(this, bundle, setting.TextureName, mask =>
        {
            if (mask == null)
                Log.Warning($"The sprite effect track of \"{timeline}\" on {Name} lacks its mask \"{setting.TextureName}\".");
            else
                Cover(setting, duration, mask);
        });
    }

    /// <summary>
    /// Needs no texture, so it covers at once, without a load.
    /// </summary>
    public void SpriteEffectPlasma(ActorSpriteEffectSetting setting, float duration) => Cover(setting, duration, null);

    void Cover(ActorSpriteEffectSetting setting, float duration, Texture? mask)
    {
        // The effect is set first, because the material read below comes from the same manager.
        SpriteEffectManager.I.SetEffect(
            new()
            {
                Type = setting.Type,
                Duration = duration,
                TintColor = setting.Color,
                MaskTexure = mask,
            }
        );
        // Each figure gets a new Material made from the manager's one, so several targets don't
        // share an instance. Without a SelectionEffect on the figure, nothing is handed on.
        if (SpriteEffectManager.I.SpriteEffectMaterial is { } material)
            Get<SelectionEffect>()?.UpdateSpriteEffect(new Material(material), duration);
    }

    /// <summary>What a figure that is built of parts is lit by.</summary>
    public void SetEmissiveMaterial(Material material)
    {
        // EndTweenEmissive prefers the tween's material to the renderer's, so the right one goes
        // dark at the end.
        if (tweenEmissiveColor != null)
            tweenEmissiveColor.Material = material;
        // Once this is set, DoSpriteColor tints the material instead of the renderer.
        spriteAnimMixMaterial = material;
    }

    public void CreateGhost(GhostType ghostType, int numOfGhost, float time, int skipFrame)
    {
        var (ghost, color) = ghostType switch
        {
            GhostType.Copy => (new Ghost(), Color.White.WithAlpha(0.5f)),
            GhostType.Trail => ((GhostAbstract?)new TrailGhost(), Color.White),
            _ => (null, default),
        };
        // An unlisted ghost type, or a figure with no sprite renderer, leaves no ghosts.
        if (ghost == null || selfSpriteRenderer == null)
            return;
        // Only the signs of the figure's own scale count; the size is the parent's. Own (-2, 1)
        // under a parent of (1.5, 1.5, 1) gives (-1.5, 1.5, 1), mirrored.
        var own = Transform.LocalScale;
        var scale = Transform.Parent!.LocalScale * new Vector3(own.X < 0 ? -1 : 1, own.Y < 0 ? -1 : 1, 1);
        ghost.Setup(selfSpriteRenderer, Transform.Position, scale, Transform.Rotation, numOfGhost, time, color, null, skipFrame);
    }
}
