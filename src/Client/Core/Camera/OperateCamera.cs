/*
 * Turns touches into movement and zoom of the main camera. OnStarted subscribes UpdateCamera,
 * which runs per frame: a two-finger pinch feeds SetCameraZoom, and one pointer feeds Drag, or
 * Release once it lifts. Drag records the last step as velocity, from which Release starts the
 * coasting coroutine; both move the camera through SetCameraPosition. The edge tests measure
 * distances from the world origin, so the map has to be centred there, and SetupBackGroundSize
 * must have supplied its size.
 */
using System.Collections;
using System.Numerics;
using R3;

namespace Orvane.UI;

/// <summary>
/// Lets the player look around a map that is larger than the screen: a finger drags it, and it coasts to a halt; two fingers zoom.
/// The view never leaves the map.
/// </summary>
public sealed class OperateCamera : Component
{
    static bool isDisableLocked;

    public SpriteRenderer? backGround;
    public bool IsMove,
        IsZoom;
    public float moveSpeed = 1,
        brake = 0.6f,
        stopSpeed = 0.01f,
        zoomSlowRate = 40;

    /// <summary>Half of the map's size, in units.</summary>
    float backgroundSizeX,
        backgroundSizeY;
    float aspectRatio,
        aspectRatioX;
    Vector2 oldMousePos,
        velocity;
    float oldDistance;
    bool isPrevTouch,
        isSwipe;
    TaskHandle? braking;

    static Camera? Main => Camera.Main;

    /// <summary>Whether a finger moves the ground at the moment.</summary>
    public static bool CanDrag => Scenes.Find<OperateCamera>() is { IsMove: true };

    public float CameraSize => Main?.OrthographicSize ?? 0;

    /// <summary>
    /// Halved because the edge tests count from the centre. While both are 0, no drag passes them.
    /// </summary>
    public void SetupBackGroundSize(float width, float height) => (backgroundSizeX, backgroundSizeY) = (width * 0.5f, height * 0.5f);

    /// <summary>While locked, the camera stays where it is when a controller is switched off.</summary>
    public static void LockDisableProcess(bool isLocked) => isDisableLocked = isLocked;

    public static bool IsUIHit(Vector2 position) => Pointer.IsOverUI(position);

    protected override void OnStarted()
    {
        (aspectRatio, aspectRatioX) = ((float)Screen.Height / Screen.Width, (float)Screen.Width / Screen.Height);
        if (backGround != null)
            SetupBackGroundSize(backGround.Bounds.Width, backGround.Bounds.Height);
        Observable.EveryUpdate().Where(_ => GameObject.IsActive && Main != null).Subscribe(_ => UpdateCamera()).AddTo(this);
    }

    void UpdateCamera()
    {
        float distance = 0;
        if (IsZoom && Pointer.TouchCount == 2)
        {
            distance = Vector2.Distance(Pointer.Touch(0), Pointer.Touch(1));
            // Spreading the fingers zooms in: from 200 to 240 pixels with a zoomSlowRate of 40
            // gives -1. A previous distance of 0 means the pinch has just begun.
            if (oldDistance != 0)
                SetCameraZoom(-(distance - oldDistance) / zoomSlowRate);
        }
        oldDistance = distance;
        if (IsMove && Pointer.IsDown && Pointer.TouchCount != 2)
            Drag(Pointer.Position);
        else
            Release();
    }

    void Drag(Vector2 position)
    {
        // The first touched frame has no earlier position to compare with, so it only records one.
        // Positions over UI are recorded too, so leaving it causes no jump.
        if (isPrevTouch && !IsUIHit(position))
        {
            braking?.Dispose();
            isSwipe = true;
            velocity = (position - oldMousePos) * moveSpeed / SystemDefine.PIXEL_PER_UNIT;
            SetCameraPosition(velocity.X, velocity.Y);
        }
        (oldMousePos, isPrevTouch) = (position, true);
    }

    void Release()
    {
        (oldMousePos, isPrevTouch) = (Vector2.Zero, false);
        if (!isSwipe)
            return;
        isSwipe = false;
        braking = RunTied(DragEndBrake(velocity));
    }

    IEnumerator DragEndBrake(Vector2 endVelocity)
    {
        // The limit applies to the squared length: 0.01 stops below 0.1 units per step. With a
        // brake of 0.6, a speed of 1 takes five steps, the last being 0.078. The brake must stay
        // below 1 for the loop to end.
        while (endVelocity.LengthSquared() >= stopSpeed)
        {
            endVelocity *= brake;
            SetCameraPosition(endVelocity.X, endVelocity.Y);
            yield return null;
        }
        velocity = Vector2.Zero;
    }

    static (Vector2 Low, Vector2 High) View(Camera camera)
    {
        var (low, high) = (camera.ViewportToWorld(Vector3.Zero), camera.ViewportToWorld(new Vector3(1, 1, 0)));
        return (Vector2.Abs(new(low.X, low.Y)), Vector2.Abs(new(high.X, high.Y)));
    }

    /// <summary>Moves against the finger, clamped to the map on each axis.</summary>
    public void SetCameraPosition(float dx, float dy)
    {
        if (Main is not { } camera)
            return;
        var (low, high) = View(camera);
        var place = camera.Transform.LocalPosition;
        // A step that would reach the edge is dropped whole, while the other axis may still move.
        // With half a map of 10 and the view's right edge at 6, dx = -3 gives 9 and passes; -4
        // gives 10 and does not.
        if (dx + low.X < backgroundSizeX && high.X - dx < backgroundSizeX)
            place.X -= dx;
        if (dy + low.Y < backgroundSizeY && high.Y - dy < backgroundSizeY)
            place.Y -= dy;
        camera.Transform.LocalPosition = place;
    }

    /// <summary>A positive amount zooms out. Near an edge the camera moves inwards.</summary>
    public void SetCameraZoom(float deltaSize)
    {
        if (Main is not { } camera)
            return;
        float size = camera.OrthographicSize;
        deltaSize = MathF.Min(deltaSize, SystemDefine.ORTHO_SIZE_MAX - size);
        if (deltaSize <= 0)
        {
            camera.OrthographicSize = MathF.Max(size + deltaSize, CameraUtil.GetDefaultOrthographicSize());
            return;
        }
        var (low, high) = View(camera);
        // The orthographic size is half the view's height, so half the width grows by width /
        // height times as much: on 1080 x 1920, 1 gives 0.5625.
        var (place, growth) = (camera.Transform.Position, deltaSize * aspectRatioX);
        if (low.Y + deltaSize > backgroundSizeY && high.Y + deltaSize > backgroundSizeY)
        {
            // Both edges would be crossed, so the view gets the largest size that fits around its
            // centre: half a map of 10 at y = 2 gives 8.
            camera.OrthographicSize = backgroundSizeY - MathF.Abs(place.Y);
            return;
        }
        if (low.Y + deltaSize > backgroundSizeY)
            CameraUtil.MoveY(place.Y + deltaSize, 0);
        else if (high.Y + deltaSize > backgroundSizeY)
            CameraUtil.MoveY(place.Y - deltaSize, 0);
        if (low.X + growth > backgroundSizeX && high.X + growth > backgroundSizeX)
        {
            // Turns the half width that fits into a half height: (10 - 1) * 1920 / 1080 = 16.
            camera.OrthographicSize = (backgroundSizeX - MathF.Abs(place.X)) * aspectRatio;
            return;
        }
        if (low.X + growth > backgroundSizeX)
            CameraUtil.MoveX(place.X + deltaSize, 0);
        else if (high.X + growth > backgroundSizeX)
            CameraUtil.MoveX(place.X - deltaSize, 0);
        camera.OrthographicSize = size + deltaSize;
    }

    protected override void OnDisabled()
    {
        if (isDisableLocked || Main is not { } camera)
            return;
        camera.Transform.LocalPosition = Vector3.Zero;
        camera.OrthographicSize = CameraUtil.GetDefaultOrthographicSize();
    }
}
