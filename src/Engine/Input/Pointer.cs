using System.Numerics;

namespace Engine;

/// <summary>Where a press or drag stands, in the screen's pixels. Delta is the last movement.</summary>
public readonly record struct PointerEvent(Vector2 Position, Vector2 Delta, Vector2 PressPosition, bool IsWheel = false);

/// <summary>
/// A component that follows drags which begin on its object or on what stands there. All such components of the object hear them.
/// </summary>
public interface IDragTarget
{
    void OnBeginDrag(PointerEvent drag) { }
    void OnDrag(PointerEvent drag) { }
    void OnEndDrag(PointerEvent drag) { }
}

/// <summary>
/// The player's finger: the left mouse button is touch 0. Without a press there is no touch and nothing is hovered.
/// Turns presses into the events of the controls below it.
/// </summary>
public static class Pointer
{
    const float EDGE = 0.25f;

    static Press? press;
    static WheelTurn? wheel;
    static (Vector2 Place, GameObject Target)? repeated;

    /// <summary>How far a press may move, in the screen's pixels, before it becomes a drag.</summary>
    public static float DragThreshold { get; set; } = 20;

    static RawInput Raw => Display.Window.Input;

    public static Vector2 Position => Raw.Position;
    public static bool IsDown => Raw.IsDown;

    /// <summary>Went down, or up, in this frame.</summary>
    public static bool Pressed => Raw.Pressed;
    public static bool Released => Raw.Released;

    /// <summary>Where and when the latest press began.</summary>
    public static (Vector2 Place, double At) LastPress { get; private set; }

    /// <summary>Where the quick taps began that the latest press goes on with, or its own place. A finger wanders around that one.</summary>
    internal static Vector2 SeriesPlace { get; private set; }

    /// <summary>When a finger last lay on something that answers touches: what comes soon afterwards has been called by it.</summary>
    public static double LastCall { get; private set; } = double.NegativeInfinity;

    /// <summary>For what comes by itself, though a touch was just answered.</summary>
    public static void ForgetCall() => LastCall = double.NegativeInfinity;

    /// <summary>A turn of the wheel over the world looks like two fingers.</summary>
    public static int TouchCount =>
        wheel is { IsPinch: true } ? 2
        : Raw.IsDown || Raw.Released ? 1
        : 0;

    public static Vector2 Touch(int index) =>
        wheel is { IsPinch: true } turn ? Position + new Vector2(index == 0 ? -turn.Spread : turn.Spread, 0) : Position;

    /// <summary>The control that is held.</summary>
    public static Control? Held => press?.Control;

    public static bool IsOverUI() => IsOverUI(Position);

    public static bool IsOverUI(Vector2 point) => Hit(point) != null;

    /// <summary>Whether a control, a scrolled area or a dialog lies there.</summary>
    public static bool IsOverControl() => IsOverControl(Position);

    public static bool IsOverControl(Vector2 point) =>
        Hit(point) is { } hit
        && (
            ControlOf(hit) != null
            || hit.GetInParents<ScrollRect>() != null
            || hit.GetInParents<Canvas>() is { SortingLayer: SortingLayer.Dialog }
        );

    /// <summary>The topmost graphic that takes touches there.</summary>
    public static Graphic? Hit(Vector2 point)
    {
        // On the screen's very edge, rounding would let the touch slip past whatever fills the screen.
        if (Display.Window.Shows(point))
            point = Vector2.Clamp(point, new Vector2(EDGE), new Vector2(Screen.Width, Screen.Height) - new Vector2(EDGE));
        RenderOrder.Update();
        float below = float.PositiveInfinity;
        while (true)
        {
            // The cameras from the last to the first; there are few.
            Camera? camera = null;
            foreach (var one in Camera.Live)
                if (one is { IsDoomed: false, Target: null } && one.Depth < below && (camera == null || one.Depth >= camera.Depth))
                    camera = one;
            if (camera == null)
                return null;
            below = camera.Depth;
            for (int i = Camera.Live.Count - 1; i >= 0; i--)
                if (Camera.Live[i] is { IsDoomed: false, Target: null } one && one.Depth == below && Hit(one, point) is { } found)
                    return found;
        }
    }

    static Graphic? Hit(Camera camera, Vector2 point)
    {
        for (int i = RenderOrder.Count - 1; i >= 0; i--)
            if (
                RenderOrder.At(i) is Canvas { IsDoomed: false, IsDrawnByOuter: false } canvas
                && (canvas.GameObject.Layer & camera.Layers) != 0
                && canvas.IsSeenBy(camera)
                && canvas.Content.Hit(camera, point) is { } found
            )
                return found;
        return null;
    }

    /// <summary>
    /// Presses a place anew in the next frame, if the target or a part of it then lies there: until the finger lifts, or as a tap when it
    /// has. For a touch that came before its target could take it.
    /// </summary>
    public static void Repeat(Vector2 place, GameObject target) => repeated = (place, target);

    internal static Control? ControlOf(Graphic? hit)
    {
        for (var at = hit?.GameObject; at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is Control { IsLive: true, IsDoomed: false } control)
                    return control;
        return null;
    }

    internal static GameObject? DragTargetOf(Graphic? hit)
    {
        for (var at = hit?.GameObject; at != null; at = at.Parent)
            foreach (var component in at.Components)
                if (component is IDragTarget && component is { IsLive: true, IsDoomed: false })
                    return at;
        return null;
    }

    internal static void Update()
    {
        if (!Raw.HasFocus)
            Cancel();
        if (Raw.Pressed)
        {
            Cancel();
            wheel?.End();
            wheel = null;
            repeated = null;
            if (!TouchGuard.IsQuick(Time.UnscaledNow - LastPress.At, Vector2.Distance(Position, SeriesPlace)))
                SeriesPlace = Position;
            LastPress = (Position, Time.UnscaledNow);
            press = new Press(Position, Hit(Position));
        }
        else if (PressesAnew())
            return;
        else if (Raw.IsDown || Raw.Released)
            press?.Move(Position);
        if (press is { IsAnswered: true })
            LastCall = Time.UnscaledNow;
        if (Raw.Released || !Raw.IsDown)
        {
            press?.Lift();
            press = null;
        }
        TurnWheel();
    }

    static bool PressesAnew()
    {
        if (repeated is not var (place, target))
            return false;
        repeated = null;
        var hit = Hit(place);
        var at = hit?.GameObject;
        while (at != null && at != target)
            at = at.Parent;
        if (at == null)
            return false;
        Cancel();
        LastPress = (place, Time.UnscaledNow);
        press = new Press(place, hit);
        return true;
    }

    static void TurnWheel()
    {
        if (Raw.Wheel != 0 && press == null)
        {
            var target = DragTargetOf(Hit(Position));
            if (wheel?.IsOver(target, IsOverUI()) != true)
            {
                wheel?.End();
                wheel = new WheelTurn(Position, target, IsOverUI());
            }
            wheel.Add(Raw.Wheel);
        }
        if (wheel is { } turn && !turn.Step())
            wheel = null;
    }

    /// <summary>Ends a press whose release will not be seen: the held control gets up and exit, but no click.</summary>
    public static void Cancel()
    {
        var held = press;
        press = null;
        held?.Cancel();
    }

    internal static void Reset()
    {
        (press, wheel, repeated, DragThreshold) = (null, null, null, 20);
        (LastPress, SeriesPlace, LastCall) = (default, default, double.NegativeInfinity);
    }
}
