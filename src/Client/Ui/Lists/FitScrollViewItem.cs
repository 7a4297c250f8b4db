using System.Numerics;

namespace Orvane.UI;

/// <summary>A row of a snapping list, which may look different by its distance to the target.</summary>
public class FitScrollViewItem : Component
{
    public Transform? targetRect;
    public float distance = 0.5f;

    public void Initialize(Transform target) => targetRect = target;

    protected override void OnLateUpdate()
    {
        if (targetRect.IsAlive())
            ScrollUpdate();
    }

    protected virtual void ScrollUpdate() { }
}

/// <summary>A row that grows towards the target and has its full size on it.</summary>
public sealed class SelectScaleFitScrollItem : FitScrollViewItem
{
    public float nonSelectScale = 0.9f;

    protected override void ScrollUpdate()
    {
        float away = MathF.Abs(targetRect!.Position.Y - Transform.Position.Y);
        float scale = nonSelectScale + MathF.Max(0, 1 - away / distance) * (1 - nonSelectScale);
        Transform.LocalScale = new Vector3(scale, scale, 1);
    }
}
