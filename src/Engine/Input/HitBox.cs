using System.Numerics;

namespace Engine;

/// <summary>The box in which a thing of the world, not of the UI, is touched.</summary>
public sealed class HitBox : Component
{
    static readonly List<HitBox> live = [];

    public Vector2 Size = Vector2.One,
        Offset;

    protected internal override void OnEnabled() => live.Add(this);

    protected internal override void OnDisabled() => live.Remove(this);

    /// <summary>The nearest box at a point of the world.</summary>
    public static HitBox? At(Vector2 point)
    {
        HitBox? nearest = null;
        foreach (var box in live)
        {
            if (box.IsDoomed || (nearest != null && nearest.Transform.Position.Z <= box.Transform.Position.Z))
                continue;
            var local = box.Transform.WorldToLocal(new Vector3(point, box.Transform.Position.Z));
            var distance = Vector2.Abs(new Vector2(local.X, local.Y) - box.Offset);
            if (distance.X <= box.Size.X / 2 && distance.Y <= box.Size.Y / 2)
                nearest = box;
        }
        return nearest;
    }
}
