using System.Numerics;

namespace Orvane;

/// <summary>Sets up the world camera and its orthographic size: tall screens show more.</summary>
public sealed class MainCamera : Component
{
    public Vector3 position;
    public Layer cullingMasks = Layer.Default;
    public float farClipPlane = 125;
    public float depth = -1;

    public float OrthographicSize =>
        ResolutionUtil.IsBezelless()
            ? SystemDefine.STANDARD_ORTHO_SIZE / ((float)Screen.Width / Screen.Height / 0.5625f)
            : SystemDefine.STANDARD_ORTHO_SIZE;

    protected override void OnCreated() => InitializeOrthographicCamera();

    public void InitializeOrthographicCamera()
    {
        Transform.LocalRotation = Quaternion.Identity;
        // The view depends only on position and rotation; the zero scale hides the camera's children.
        Transform.LocalScale = Vector3.Zero;
        var camera = Need<Camera>();
        camera.Clear = ClearMode.Color;
        camera.Background = Color.Black;
        camera.Layers = cullingMasks;
        camera.IsOrthographic = true;
        camera.OrthographicSize = SystemDefine.STANDARD_ORTHO_SIZE;
        (camera.Near, camera.Far) = (0, farClipPlane);
        camera.Depth = depth;
        Transform.LocalPosition = position;
    }

    public void SwitchPerspectiveCamera()
    {
        var camera = Need<Camera>();
        camera.IsOrthographic = false;
        camera.Near = 0.01f;
    }
}

/// <summary>Binds a canvas to the scene's UI camera whenever it is enabled.</summary>
public sealed class UICameraSetter : Component
{
    protected override void OnEnabled()
    {
        if (Get<Canvas>() is not { } canvas)
            return;
        canvas.PlaneDistance = SystemDefine.CANVAS_PLANE_DISTANCE;
        if (!canvas.Camera.IsAlive())
            canvas.Camera = CameraUtil.UICamera;
    }
}
