using System.Numerics;

namespace Orvane.UI;

/// <summary>Keeps the first child of a scaled mask at its own size.</summary>
public sealed class ScaleSpriteMask : Component
{
    protected override void OnStarted() => ScaleUpdate();

    public void ScaleUpdate()
    {
        if (Transform.ChildCount > 0 && Transform.LocalScale is { X: not 0, Y: not 0 } scale)
            Transform.Child(0).Transform.LocalScale = new Vector3(1 / scale.X, 1 / scale.Y, 1);
    }
}
