using System.Globalization;
using System.Numerics;
using Orvane.Battle;

namespace Orvane.Animation;

/// <summary>Applies a timeline's tracks to a figure's sprite.</summary>
public abstract class AnimatorAbstract : Component
{
    static readonly ShaderProperty emissive = BattleConstant.SPRITE_EMISSIVE;

    [RuntimeOnly]
    public List<BattleActorAbstract> targetActors = [];

    /// <summary>What is aimed at when there is no target actor.</summary>
    [RuntimeOnly]
    public Vector3 targetPosition;
    protected Image? selfImage;
    protected SpriteRenderer? selfSpriteRenderer;
    public TweenAxisPos? tweenAxisPosX,
        tweenAxisPosY,
        tweenAxisPosZ,
        tweenAxisPosXY;
    public TweenAxisScale? tweenAxisScaleX,
        tweenAxisScaleY,
        tweenAxisScaleXY;
    public TweenEmissiveColor? tweenEmissiveColor;
    public TweenRotate? tweenRotate;

    /// <summary>The frames by their numbers.</summary>
    public Sprite?[] SpriteList = [];
    public ActorShadow? actorShadow;

    /// <summary>The material of a figure that is built of parts; flashes go to it.</summary>
    protected Material? spriteAnimMixMaterial;

    /// <summary>A petrified figure keeps its frame.</summary>
    public bool IsSpriteChange = true;

    /// <summary>The present timeline plays mirrored.</summary>
    public bool IsInvert;

    Tween? colorTweener;

    public List<BattleActorAbstract> TargetActors => targetActors;
    public SpriteRenderer? SelfSpriteRenderer => selfSpriteRenderer;
    public TweenAxisPos? TweenAxisPosX => tweenAxisPosX;
    public TweenAxisPos? TweenAxisPosY => tweenAxisPosY;
    public TweenAxisPos? TweenAxisPosZ => tweenAxisPosZ;
    public TweenAxisPos? TweenAxisPosXY => tweenAxisPosXY;
    public TweenAxisScale? TweenAxisScaleX => tweenAxisScaleX;
    public TweenAxisScale? TweenAxisScaleY => tweenAxisScaleY;
    public TweenAxisScale? TweenAxisScaleXY => tweenAxisScaleXY;
    public TweenEmissiveColor? TweenEmissiveColor => tweenEmissiveColor;
    public TweenRotate? TweenRotate => tweenRotate;

    public virtual void Init()
    {
        IsInvert = false;
        selfSpriteRenderer = Get<SpriteRenderer>();
        selfImage = Get<Image>();
    }

    /// <summary>Shows the frame of this number; with an empty name, none. Any other text changes nothing.</summary>
    public virtual void SetSprite(string spriteName, bool flip)
    {
        if (!IsSpriteChange)
            return;
        Sprite? frame = null;
        if (spriteName.Length > 0)
        {
            if (!int.TryParse(spriteName, NumberStyles.None, CultureInfo.InvariantCulture, out int number) || number >= SpriteList.Length)
                return;
            frame = SpriteList[number];
        }
        if (selfSpriteRenderer != null)
            (selfSpriteRenderer.Sprite, selfSpriteRenderer.FlipX) = (frame, flip);
        if (selfImage != null)
            ShowImage(selfImage, frame);
    }

    /// <summary>An image without a sprite would be a white area.</summary>
    static void ShowImage(Image image, Sprite? frame)
    {
        image.Sprite = frame;
        image.Enabled = frame != null;
    }

    public void SetSpriteFlip(bool isFlipX, bool isFlipY)
    {
        var scale = Vector3.Abs(Transform.LocalScale);
        Transform.LocalScale = new(isFlipX ? -scale.X : scale.X, isFlipY ? -scale.Y : scale.Y, Transform.LocalScale.Z);
    }

    public void StopTweens()
    {
        foreach (
            TweenComponent? tween in (ReadOnlySpan<TweenComponent?>)
                [
                    tweenAxisPosX,
                    tweenAxisPosY,
                    tweenAxisPosZ,
                    tweenAxisPosXY,
                    tweenAxisScaleX,
                    tweenAxisScaleY,
                    tweenAxisScaleXY,
                    tweenEmissiveColor,
                    tweenRotate,
                ]
        )
            if (tween != null)
                tween.Enabled = false;
    }

    /// <summary>Lights the figure up; it ends dark.</summary>
    public void PlayTweenEmissive(float duration, Color toColor, Curve curve)
    {
        if (tweenEmissiveColor == null)
            return;
        tweenEmissiveColor.To = toColor;
        tweenEmissiveColor.Finished -= EndTweenEmissive;
        tweenEmissiveColor.Finished += EndTweenEmissive;
        tweenEmissiveColor.Begin(curve, duration);
    }

    public void EndTweenEmissive() => (tweenEmissiveColor?.Material ?? selfSpriteRenderer?.Material)?.Set(emissive, Color.Black);

    /// <summary>Tints the figure and lets it have its own colour again.</summary>
    public void DoSpriteColor(Color color, float duration, Curve curve)
    {
        colorTweener?.Complete();
        if (spriteAnimMixMaterial is { } material)
        {
            var before = material.Color;
            colorTweener = material
                .ColorTo("_Color", color, duration)
                .OwnedBy(this)
                .Eased(curve)
                .OnCompleted(() => material.Color = before);
        }
        else if (selfSpriteRenderer is { } renderer)
        {
            var before = renderer.Color;
            colorTweener = renderer.ColorTo(color, duration).Eased(curve).OnCompleted(() => renderer.Color = before);
        }
    }

    public void ResetSpriteColor()
    {
        // Its end gives a material its own colour back.
        colorTweener?.Complete();
        colorTweener = null;
        if (selfSpriteRenderer != null)
            selfSpriteRenderer.Color = Color.White;
    }

    /// <summary>The place beside this object at which the first target's anchor lies. The figure is turned back for it.</summary>
    public virtual Vector3 GetTargetAnchorPosition(Anchor.Type type, bool invert)
    {
        if (targetActors.Count == 0)
            return targetPosition;
        var point = targetActors[0].actor.GetPositionAddOffset(type, false, invert);
        SetSpriteFlip(false, false);
        return Transform.WorldToLocal(point) + Transform.LocalPosition;
    }

    protected override void OnDestroyed()
    {
        SpriteList = [];
        selfSpriteRenderer = null;
    }
}

/// <summary>The large paper weapon that a figure swings in its great techniques. Frame n shows the weapon type n + 1.</summary>
public sealed class WeaponAnimator : AnimatorAbstract
{
    public const string FRAMES_PATH = "Texture/Actor/Weapons";

    ActorAnimator? parentActorAnimator;

    public override void SetSprite(string spriteName, bool flip)
    {
        // Most figures never show one.
        if (SpriteList.Length == 0)
            SpriteList = [.. Resources.LoadAll<Sprite>(FRAMES_PATH)];
        base.SetSprite(spriteName, flip);
    }

    public void SetParentActorAnimator(ActorAnimator animator) => parentActorAnimator = animator;

    public override Vector3 GetTargetAnchorPosition(Anchor.Type type, bool invert) =>
        parentActorAnimator?.GetTargetAnchorPosition(type, false) ?? Vector3.Zero;
}
