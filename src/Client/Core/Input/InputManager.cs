using System.Numerics;
using Orvane.UI;

namespace Orvane.Manager;

/// <summary>
/// Routes taps and long presses to world objects. A press over the UI never reaches them, also when the UI comes while it is under way: it
/// may have begun on the screen before.
/// </summary>
public sealed class InputManager : PersistentSingleton<InputManager>
{
    public const int PIXEL_DRAG_THRESHOLD = 20;
    public const float TAP_MOVE_LENGTH_LIMIT = 100;

    bool canTap,
        isOverUI = true;
    float pressTime,
        moveLimit;
    Vector2 tapPosition;

    /// <summary>Called once, after the first scene has loaded.</summary>
    public static void InputManagerInitialize() => _ = I;

    protected override void OnCreated()
    {
        base.OnCreated();
        Pointer.DragThreshold = PIXEL_DRAG_THRESHOLD;
        ResetTap();
    }

    public void ResetTap() => (pressTime, tapPosition, canTap, isOverUI) = (0, Vector2.Zero, false, true);

    protected override void OnUpdate()
    {
        if (!canTap)
        {
            if (!Pointer.Pressed)
                return;
            (canTap, tapPosition) = (true, Pointer.Position);
            if (Pointer.TouchCount > 0)
                isOverUI = Pointer.IsOverUI();
            // What has moved the ground is no tap there.
            moveLimit = !isOverUI && OperateCamera.CanDrag ? PIXEL_DRAG_THRESHOLD : TAP_MOVE_LENGTH_LIMIT;
            return;
        }
        // A release that was lost, by another window or a pause, ends the press without a tap.
        if (Vector2.Distance(Pointer.Position, tapPosition) > moveLimit || !Pointer.IsDown && !Pointer.Released)
        {
            ResetTap();
            return;
        }
        isOverUI = isOverUI || Pointer.IsOverUI();
        pressTime += Math.Min(Time.Delta, Time.UnscaledDelta);
        if (Pointer.Released)
        {
            var touched = Touched();
            ResetTap();
            touched?.CallAction();
        }
        else if (pressTime > SystemDefine.LONG_PRESS_DEFAULT_INTERVAL)
        {
            pressTime = 0;
            if (Touched() is not { } held)
                return;
            canTap = false;
            held.CallLongPress();
        }
    }

    AddAction? Touched()
    {
        if (isOverUI || Camera.Main is not { } camera)
            return null;
        var place = camera.ScreenToWorld(new Vector3(Pointer.Position, -camera.Transform.Position.Z));
        return HitBox.At(new Vector2(place.X, place.Y))?.Get<AddAction>();
    }
}
