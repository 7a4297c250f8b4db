using System.Numerics;

namespace Orvane;

/// <summary>Points of a rectangle.</summary>
public static class Anchor
{
    public enum Type
    {
        Center,
        Right,
        Left,
        Top,
        Bottom,
        TopCenter,
        TopRight,
        TopLeft,
        MiddleRight,
        MiddleLeft,
        BottomCenter,
        BottomRight,
        BottomLeft,
    }
}

/// <summary>Places things at the points of a sprite.</summary>
public static class AnchorPositionUtil
{
    /// <summary>The target's position on the enabled axes, the first position on the others.</summary>
    public static Vector3 GetInitPosition(
        Vector3 initPosition,
        Vector3 targetPosition,
        bool InitPosEnableX,
        bool InitPosEnableY,
        bool InitPosEnableZ
    ) =>
        new(
            InitPosEnableX ? targetPosition.X : initPosition.X,
            InitPosEnableY ? targetPosition.Y : initPosition.Y,
            InitPosEnableZ ? targetPosition.Z : initPosition.Z
        );

    public static Vector3 GetOffsetFromSprite(GameObject targetObject, Anchor.Type toTargetAnchor)
    {
        var bounds = targetObject.Get<SpriteRenderer>()?.Bounds ?? default;
        return CalcAnchorOffset(new Vector3(bounds.Width, bounds.Height, targetObject.Transform.Position.Z), toTargetAnchor);
    }

    /// <summary>From the middle of a rectangle of this width and height to the point; z is kept.</summary>
    public static Vector3 CalcAnchorOffset(Vector3 targetVector, Anchor.Type toTargetAnchor)
    {
        var (x, y) = toTargetAnchor switch
        {
            Anchor.Type.Right or Anchor.Type.MiddleRight => (1, 0),
            Anchor.Type.Left or Anchor.Type.MiddleLeft => (-1, 0),
            Anchor.Type.Top or Anchor.Type.TopCenter => (0, 1),
            Anchor.Type.Bottom or Anchor.Type.BottomCenter => (0, -1),
            Anchor.Type.TopRight => (1, 1),
            Anchor.Type.TopLeft => (-1, 1),
            Anchor.Type.BottomRight => (1, -1),
            Anchor.Type.BottomLeft => (-1, -1),
            _ => (0, 0),
        };
        return new Vector3(x * targetVector.X / 2, y * targetVector.Y / 2, targetVector.Z);
    }
}

/// <summary>Derives a sprite's depth from its y position: lower sprites are drawn in front.</summary>
public static class BackgroundObjectUtil
{
    public static float ConvertObjectPositionZ(float yPosition) => yPosition * 0.01f + 0.5f;

    /// <summary>The object's local position with the depth of its sprite's lower edge.</summary>
    public static Vector3 ConvertSpriteObjectPosition(GameObject go)
    {
        var place = go.Transform.LocalPosition;
        float bottom = place.Y + AnchorPositionUtil.GetOffsetFromSprite(go, Anchor.Type.Bottom).Y * go.Transform.LocalScale.Y;
        return place with { Z = ConvertObjectPositionZ(bottom) };
    }
}
