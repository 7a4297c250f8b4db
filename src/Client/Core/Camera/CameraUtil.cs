using System.Numerics;

namespace Orvane;

/// <summary>Finds the scene's cameras, and moves the main one.</summary>
public static class CameraUtil
{
    public const string UICAMERA_TAG = "UICamera";

    public static Camera? UICamera => Scenes.FindTag(UICAMERA_TAG)?.Get<Camera>();

    /// <summary>The main camera's orthographic size on this screen when it is not zoomed.</summary>
    public static float GetDefaultOrthographicSize() =>
        Camera.Main?.Get<MainCamera>()?.OrthographicSize ?? SystemDefine.STANDARD_ORTHO_SIZE;

    /// <summary>Moves a close-up's place until it shows nothing beyond the edges of the whole view, where the stage ends.</summary>
    public static Vector3 OnStage(Vector3 place, float orthographicSize)
    {
        float high = GetDefaultOrthographicSize() - orthographicSize,
            wide = high * (Camera.Main?.Aspect ?? 0);
        return high < 0 ? place : place with { X = Math.Clamp(place.X, -wide, wide), Y = Math.Clamp(place.Y, -high, high) };
    }

    public static Tween? MoveX(float distance, float time) => Camera.Main?.Transform.MoveXTo(distance, time).Eased(Ease.OutCubic);

    public static Tween? MoveY(float distance, float time) => Camera.Main?.Transform.MoveYTo(distance, time).Eased(Ease.OutCubic);

    public static Tween? Move(Vector3 targetPosition, float time, Ease ease, Action? endCallback = null) =>
        Ending(Camera.Main?.Transform.MoveTo(targetPosition, time).Eased(ease), endCallback);

    public static Tween? Move(Vector3 targetPosition, float time, Curve curve, Action? endCallback = null) =>
        Ending(Camera.Main?.Transform.MoveTo(targetPosition, time).Eased(curve), endCallback);

    public static Tween? Zoom(float size, float time, Ease ease = Ease.OutCubic, Action? endCallback = null) =>
        Ending(ZoomTween(size, time)?.Eased(ease), endCallback);

    public static Tween? Zoom(float size, float time, Curve curve, Action? endCallback = null) =>
        Ending(ZoomTween(size, time)?.Eased(curve), endCallback);

    static Tween? ZoomTween(float size, float time) =>
        Camera.Main?.TweenTo(
            camera => camera.OrthographicSize,
            (camera, value) => camera.OrthographicSize = value,
            MathF.Min(size, SystemDefine.ORTHO_SIZE_MAX),
            time
        );

    /// <summary>For perspective cameras; others are left alone.</summary>
    public static Tween? ZoomFieldOfView(float size, float time) =>
        Camera.Main is { IsOrthographic: false } main
            ? main.TweenTo(camera => camera.FieldOfView, (camera, value) => camera.FieldOfView = value, size, time).Eased(Ease.OutCubic)
            : null;

    /// <summary>The scenes switch the plug-in off while they prepare; effects stay visible.</summary>
    public static void ParticleFxPluginEnable(bool isEnable)
    {
        if (Camera.Main?.Get<ParticleFxPlugin>() is { } plugin)
            plugin.Enabled = isEnable;
    }

    /// <summary>The component on the main camera's parent, added when it is missing.</summary>
    public static T? GetCameraEffect<T>()
        where T : Component, new() => Camera.Main?.GameObject.Parent?.GetOrAdd<T>();

    static Tween? Ending(Tween? tween, Action? endCallback) => endCallback == null ? tween : tween?.OnCompleted(endCallback);
}
