/*
 * Keeps a shadow below a figure by copying the figure's local position, with offsets, in each late
 * update; figure and shadow therefore need the same parent.
 */
using System.Numerics;
using Orvane.Model.Master;

namespace Orvane;

/// <summary>The shadow at an actor's feet.</summary>
public sealed class ActorShadow : Component
{
    const float DEFAULT_POS_Y = -0.15f,
        DISTANCE_POS_Z = 0.1f,
        LARGE_DIFF_Y = 0.03f;

    public Transform parentTransform = null!;
    public Sprite smallShadow = null!,
        middleShadow = null!,
        largeShadow = null!;
    public SpriteRenderer spriteRenderer = null!;

    float diffY;

    [field: Serialized]
    public float OffsetX { get; set; }

    [field: Serialized]
    public float OffsetY { get; set; }

    public void EnableShadow(bool enable) => spriteRenderer.Enabled = enable;

    public void SetShadowType(ShadowType type)
    {
        var sprite = type switch
        {
            ShadowType.Large => largeShadow,
            ShadowType.Medium => middleShadow,
            ShadowType.Small => smallShadow,
            _ => null,
        };
        // For another type, or a picture that is not set, sprite and diffY stay as they were.
        if (sprite != null)
            (spriteRenderer.Sprite, diffY) = (sprite, type == ShadowType.Large ? LARGE_DIFF_Y : 0);
    }

    public void FadeIn(float duration, Ease ease)
    {
        spriteRenderer.Color = Color.White.WithAlpha(0.5f);
        spriteRenderer.ColorTo(Color.White, duration).Eased(ease);
    }

    protected override void OnLateUpdate()
    {
        var place = parentTransform.LocalPosition;
        // Depth follows the figure's Y: at local (1, 2), with offsets 0 and the medium picture,
        // the shadow lies at (1, 1.85, 2.1); the large one lies at Y 1.88.
        Transform.LocalPosition = new Vector3(place.X + OffsetX, place.Y + DEFAULT_POS_Y + diffY + OffsetY, place.Y + DISTANCE_POS_Z);
    }
}
