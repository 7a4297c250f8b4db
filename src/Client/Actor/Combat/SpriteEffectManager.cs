/*
 * Makes the material for a plasma or mask effect and keeps the latest one for others to read. Each
 * SetEffect of those two types builds a new material in place of the last. DestroyEffectMaterial,
 * which also runs when the manager is destroyed, lets go of the reference, after which the
 * property gives null.
 */
namespace Orvane.Battle;

/// <summary>Owns the material of the mask and plasma effects on actors' sprites.</summary>
public sealed class SpriteEffectManager : Singleton<SpriteEffectManager>
{
    public sealed class SpriteEffectSettings
    {
        public BattleConstant.SpriteEffectType Type;
        public Color TintColor;
        public Texture? MaskTexure;
        public float Duration;
    }

    Material? spriteEffectMaterial;

    /// <summary>The one made last.</summary>
    public Material? SpriteEffectMaterial => spriteEffectMaterial;

    public void SetEffect(SpriteEffectSettings settings)
    {
        switch (settings.Type)
        {
            case BattleConstant.SpriteEffectType.Plasma:
                spriteEffectMaterial = new Material("Orvane/PlasmaSprite");
                break;
            case BattleConstant.SpriteEffectType.Mask:
                spriteEffectMaterial = new Material("Orvane/EffectMaskSprite");
                spriteEffectMaterial.Set("_MaskTexture", settings.MaskTexure);
                spriteEffectMaterial.Set("_MaskColor", settings.TintColor);
                break;
            // Any other type leaves the earlier material in place, colour included.
            default:
                return;
        }
        spriteEffectMaterial.Color = settings.TintColor;
    }

    public void DestroyEffectMaterial() => spriteEffectMaterial = null;

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        DestroyEffectMaterial();
    }
}
