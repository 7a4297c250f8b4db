using System.Numerics;

namespace Orvane;

/// <summary>Which way the actor looks, and the points of its body.</summary>
partial class ActorAbstract
{
    /// <summary>The root's size as it was before a skill mirrored it.</summary>
    [Serialized]
    Vector3 parentScale;
    bool isStoryloomDamageAction;

    /// <summary>A story drives the present action.</summary>
    public bool IsStoryloomAction { get; set; }

    public void SetParentScale() => parentScale = Parent.LocalScale;

    /// <param name="isDamage">Whether this is the one that is hurt.</param>
    public void SetStoryloomAction(bool isDamage) => (IsStoryloomAction, isStoryloomDamageAction) = (true, isDamage);

    public void ResetActionInvert()
    {
        if (parentScale != Vector3.Zero)
            Parent.LocalScale = parentScale;
        (IsStoryloomAction, isStoryloomDamageAction) = (false, false);
    }

    public static void InvertScale(bool invert, Transform transform)
    {
        var scale = transform.LocalScale;
        transform.LocalScale = scale with { X = invert ? -MathF.Abs(scale.X) : MathF.Abs(scale.X) };
    }

    /// <summary>From the middle of the body to one of its points.</summary>
    public Vector3 GetAnchorOffset(Anchor.Type type, bool invert)
    {
        var size = boxCollider2D == null ? Vector2.Zero : boxCollider2D.Size * new Vector2(Transform.WorldScale.X, Transform.WorldScale.Y);
        var offset = AnchorPositionUtil.CalcAnchorOffset(new Vector3(size, 0), type);
        return actorAnimator.IsInvert != invert ? offset with { X = -offset.X } : offset;
    }

    /// <summary>A point of the body in the world.</summary>
    public Vector3 GetPositionAddOffset(Anchor.Type type, bool isAnchorParent, bool invert)
    {
        var middle = boxCollider2D?.Offset ?? Vector2.Zero;
        return (isAnchorParent ? Parent : Transform).Position
            + GetAnchorOffset(type, invert)
            + Parent.LocalScale * Transform.LocalScale * new Vector3(middle, 0);
    }
}
