using System.Numerics;

namespace Engine;

/// <summary>Shows which part of scrolled content is seen, and moves it when dragged. The knob stands directly below the bar.</summary>
public sealed class ScrollBar : Control, IDragTarget
{
    const float SHORTEST = 0.08f;

    public RectTransform? Knob;

    /// <summary>Hidden while all content is seen.</summary>
    public bool HidesWhenIdle = true;

    /// <summary>How much of the viewport's width an upright bar takes while it is shown; with 0 the viewport keeps its size.</summary>
    public float Room;

    ScrollRect? scrolled;
    int axis;

    internal void Follow(ScrollRect scrollRect, int along)
    {
        (scrolled, axis) = (scrollRect, along);
        Show(scrollRect);
    }

    internal void Show(ScrollRect scrollRect)
    {
        if (Knob == null || scrollRect.Content == null)
            return;
        float room = (scrollRect.Viewport ?? scrollRect.Rect).Size[axis],
            length = MathF.Max(1, scrollRect.Content.Size[axis]);
        float share = Math.Clamp(room / length, SHORTEST, 1);
        float start = (1 - share) * scrollRect.NormalizedPosition[axis];
        Knob.AnchorMin = axis == 1 ? new Vector2(0, start) : new Vector2(start, 0);
        Knob.AnchorMax = axis == 1 ? new Vector2(1, start + share) : new Vector2(start + share, 1);
        Knob.OffsetMin = Knob.OffsetMax = Vector2.Zero;
        if (!HidesWhenIdle)
            return;
        Knob.GameObject.SetActive(length > room + 1);
        Get<Image>()?.Enabled = Knob.GameObject.ActiveSelf;
        if (Room > 0 && scrollRect.Viewport is { } window)
            window.OffsetMax = window.OffsetMax with { X = Knob.GameObject.ActiveSelf ? -Room : 0 };
    }

    protected override void OnPressed(PointerEvent press) => MoveTo(press.Position);

    void IDragTarget.OnDrag(PointerEvent drag) => MoveTo(drag.Position);

    void MoveTo(Vector2 point)
    {
        if (scrolled == null || Knob == null || Rect.FromScreen(point) is not { } place)
            return;
        float knob = Knob.Size[axis],
            room = Rect.Size[axis] - knob;
        if (room <= 0)
            return;
        var wanted = scrolled.NormalizedPosition;
        wanted[axis] = Math.Clamp((place[axis] - Rect.Area.Min[axis] - knob / 2) / room, 0, 1);
        scrolled.NormalizedPosition = wanted;
    }
}
