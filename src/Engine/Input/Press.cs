using System.Numerics;

namespace Engine;

/// <summary>One press from down to up, with the drag that it may become.</summary>
sealed class Press
{
    readonly Vector2 start;
    readonly GameObject? dragTarget;
    Vector2 position,
        lastMove;
    int movedAt;
    Control? pressed,
        hovered;
    bool isDragging;

    public Control? Control => hovered;

    /// <summary>Whether it began on a control, or on the world behind the UI. Nothing else answers a touch.</summary>
    public bool IsAnswered { get; }

    public Press(Vector2 place, Graphic? hit)
    {
        start = position = place;
        dragTarget = Pointer.DragTargetOf(hit);
        pressed = hovered = Pointer.ControlOf(hit);
        IsAnswered = hit == null || pressed != null;
        pressed?.TellDown(new PointerEvent(place, Vector2.Zero, place));
    }

    public void Move(Vector2 place)
    {
        var move = place - position;
        position = place;
        if (move != Vector2.Zero)
            (lastMove, movedAt) = (move, Time.FrameCount);
        if (hovered != null && Pointer.ControlOf(Pointer.Hit(place)) != hovered)
            Leave();
        if (dragTarget == null)
            return;
        if (!isDragging && Vector2.Distance(place, start) > Pointer.DragThreshold)
        {
            isDragging = true;
            // A control that is dragged itself, like a slider, stays pressed.
            if (pressed != null && pressed.GameObject != dragTarget)
                Up();
            DragTargets.Begin(dragTarget, Event(place - start));
            DragTargets.Move(dragTarget, Event(place - start));
        }
        else if (isDragging && move != Vector2.Zero)
            DragTargets.Move(dragTarget, Event(move));
    }

    public void Lift()
    {
        var clicked = !isDragging && pressed == hovered ? pressed : null;
        EndDrag();
        Up();
        if (clicked is { IsLive: true, IsDoomed: false })
            clicked.TellClick();
        Leave();
    }

    public void Cancel()
    {
        EndDrag();
        Up();
        Leave();
    }

    void EndDrag()
    {
        if (!isDragging)
            return;
        isDragging = false;
        // Who stopped before lifting didn't fling.
        DragTargets.End(dragTarget!, Event(Time.FrameCount - movedAt <= 2 ? lastMove : Vector2.Zero));
    }

    void Up()
    {
        var held = pressed;
        pressed = null;
        held?.TellUp();
    }

    void Leave()
    {
        var left = hovered;
        hovered = null;
        left?.TellExit();
    }

    PointerEvent Event(Vector2 move) => new(position, move, start);
}

/// <summary>Tells all components of an object that follow drags.</summary>
static class DragTargets
{
    public static void Begin(GameObject target, PointerEvent drag) => Tell(target, one => one.OnBeginDrag(drag));

    public static void Move(GameObject target, PointerEvent drag) => Tell(target, one => one.OnDrag(drag));

    public static void End(GameObject target, PointerEvent drag) => Tell(target, one => one.OnEndDrag(drag));

    static void Tell(GameObject target, Action<IDragTarget> what)
    {
        for (int i = 0; i < target.Components.Count; i++)
            if (target.Components[i] is { IsLive: true, IsDoomed: false } component and IDragTarget follower)
                Guard.Run(component, () => what(follower));
    }
}

/// <summary>A turn of the mouse wheel: over a scrolled area a short drag, over the world two fingers that part or close.</summary>
sealed class WheelTurn(Vector2 start, GameObject? target, bool isOverUI)
{
    const int FRAMES = 6;

    /// <summary>Pixels for one step of the wheel.</summary>
    const float DRAG = 72,
        PINCH = 18;

    /// <summary>Wide enough that the fingers don't cross in a long turn.</summary>
    const float FIRST_SPREAD = 2000;

    int framesLeft;
    float stepsLeft,
        stepsDone;
    bool isDragging;

    public bool IsPinch => !isOverUI;
    public float Spread => FIRST_SPREAD + stepsDone * PINCH;
    Vector2 Place => start - new Vector2(0, stepsDone * DRAG);

    public bool IsOver(GameObject? other, bool isOtherUI) => other == target && isOtherUI == isOverUI;

    /// <summary>Steps that come while the turn is under way lengthen it, so that a fast turn loses none.</summary>
    public void Add(float steps) => (stepsLeft, framesLeft) = (stepsLeft + steps, FRAMES);

    public bool Step()
    {
        float steps = stepsLeft / framesLeft;
        stepsLeft -= steps;
        stepsDone += steps;
        if (target is { IsDoomed: false })
        {
            if (!isDragging)
                DragTargets.Begin(target, new PointerEvent(start, Vector2.Zero, start, IsWheel: true));
            isDragging = true;
            DragTargets.Move(target, new PointerEvent(Place, new Vector2(0, -steps * DRAG), start, IsWheel: true));
        }
        if (--framesLeft > 0)
            return true;
        End();
        return false;
    }

    public void End()
    {
        if (target is { IsDoomed: false } && isDragging)
            DragTargets.End(target, new PointerEvent(Place, Vector2.Zero, start, IsWheel: true));
        isDragging = false;
    }
}
