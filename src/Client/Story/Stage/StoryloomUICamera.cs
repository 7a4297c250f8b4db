using Orvane.Manager;

namespace Orvane.Storyloom;

/// <summary>A camera that draws over the application's UI camera, and always sees what that one sees.</summary>
public sealed class StoryloomUICamera : Component
{
    Camera? followed;

    internal static Camera Build(string name, Layer layers, float depth)
    {
        var camera = new GameObject(name).Add<Camera>();
        (camera.Clear, camera.Layers, camera.Depth, camera.Far) = (ClearMode.Nothing, layers, depth, 20);
        camera.GameObject.Add<StoryloomUICamera>();
        return camera;
    }

    protected override void OnCreated() => followed = CameraUtil.UICamera;

    protected override void OnLateUpdate()
    {
        if (!followed.IsAlive())
            return;
        Transform.Position = followed.Transform.Position;
        Need<Camera>().OrthographicSize = followed.OrthographicSize = CameraUtil.GetDefaultOrthographicSize();
    }
}

/// <summary>
/// Lets its camera draw every dialog that opens over a story, which would otherwise lie below the story's windows and image effects.
/// What is blurred behind them is the picture of this camera, too. Without the camera they return to the UI camera.
/// </summary>
public sealed class DialogHost : Component
{
    [Inject]
    DialogManager dialogManager = null!;

    readonly HashSet<Canvas> guests = [];

    protected override void OnEnabled() => dialogManager.Host = Need<Camera>();

    protected override void OnLateUpdate()
    {
        var camera = Need<Camera>();
        if (dialogManager.CurrentDialog?.Canvas is { GameObject.Layer: not Layer.Overlay } canvas && guests.Add(canvas))
            canvas.Camera = camera;
    }

    protected override void OnDisabled()
    {
        foreach (var canvas in guests)
            canvas.Camera = CameraUtil.UICamera;
        guests.Clear();
        if (dialogManager.Host == Need<Camera>())
            dialogManager.Host = null;
    }
}
