using System.Numerics;

namespace Engine;

/// <summary>A value between two bounds, set by pressing or dragging along its rectangle.</summary>
public sealed class Slider : Control, IDragTarget
{
    [Serialized]
    float value;

    public float Min,
        Max = 1;
    public bool IsWhole;

    /// <summary>The filled image that shows the value, and the knob that stands at it.</summary>
    public Image? Fill;
    public RectTransform? Knob;

    public Action<float>? Changed { get; set; }

    public float Value
    {
        get => value;
        set
        {
            float next = Math.Clamp(IsWhole ? MathF.Round(value) : value, Min, MathF.Max(Min, Max));
            if (next == this.value)
                return;
            this.value = next;
            Show();
            Raise(Changed, next);
        }
    }

    protected internal override void OnEnabled() => Show();

    protected override void OnPressed(PointerEvent press) => MoveTo(press.Position);

    void IDragTarget.OnDrag(PointerEvent drag) => MoveTo(drag.Position);

    void MoveTo(Vector2 point)
    {
        if (IsInteractable && Rect.FromScreen(point) is { } place && Rect.Area is { Width: > 0 } area)
            Value = Min + (Max - Min) * Math.Clamp((place.X - area.X) / area.Width, 0, 1);
    }

    void Show()
    {
        float share = Max > Min ? (value - Min) / (Max - Min) : 0;
        if (Fill != null)
            Fill.FillAmount = share;
        if (Knob != null)
        {
            Knob.AnchorMin = Knob.AnchorMax = new Vector2(share, 0.5f);
            Knob.AnchoredPosition = Vector2.Zero;
        }
    }
}
