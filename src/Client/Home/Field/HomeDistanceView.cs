using System.Numerics;

namespace Orvane.Home;

/// <summary>
/// A layer of the town that goes along with the camera for a share of its way: the farther the layer, the larger the share.
/// Clouds may pass over it.
/// </summary>
public sealed class HomeDistanceView : Component
{
    public SpriteRenderer? distanceView,
        clowd;

    /// <summary>Below 0 the layer is nearer than the people, and moves against the camera.</summary>
    public Vector2 share = new(0.2f, 0.15f);
    public Vector2 uvOffset = new(0, 1),
        uvDirection = new(-0.01f, 0);

    Vector3 viewInit;

    protected override void OnStarted()
    {
        if (distanceView != null)
            viewInit = distanceView.Transform.LocalPosition;
        Follow();
    }

    protected override void OnLateUpdate() => Follow();

    void Follow()
    {
        if (distanceView == null || Camera.Main is not { } camera)
            return;
        var viewOffset = new Vector2(camera.Transform.Position.X, camera.Transform.Position.Y) * share;
        distanceView.Transform.LocalPosition = viewInit + new Vector3(viewOffset, 0);
        if (clowd == null)
            return;
        uvOffset += uvDirection * Time.Delta;
        clowd.Material.MainTextureOffset = uvOffset;
    }
}
