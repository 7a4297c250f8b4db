using System.Numerics;

namespace Orvane.UI;

/// <summary>A gauge with a current value and, behind it, a preview value.</summary>
public sealed class Gauge : Component, IFilled
{
    [Serialized]
    float value = 1,
        gain;

    public Image strip = null!;
    public Image gainStrip = null!;

    /// <summary>From 0 to 1.</summary>
    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    /// <summary>What an operation would add, shown in gold.</summary>
    public float Gain
    {
        get => gain;
        set
        {
            gain = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    float IFilled.FillAmount
    {
        get => Value;
        set => Value = value;
    }

    public static Gauge Make(Color color, float width = 300, float height = 24)
    {
        var gauge = Skin.GaugeSlot.Make().Sized(width, height).Named("Gauge").GameObject.Add<Gauge>();
        gauge.gainStrip = Strip(gauge, Theme.Gold);
        gauge.strip = Strip(gauge, color);
        gauge.Show();
        return gauge;
    }

    static Image Strip(Gauge gauge, Color color)
    {
        var strip = Skin.GaugeFill.Make().Filling(3, 3, 3, 3);
        (strip.Color, strip.IsTarget) = (color, false);
        gauge.With(strip);
        return strip;
    }

    protected override void OnEnabled() => Show();

    void Show()
    {
        Cover(strip, value);
        Cover(gainStrip, gain > 0 ? Math.Min(1, value + gain) : 0);
    }

    /// <summary>The fill is resized instead of clipped, to keep its round ends.</summary>
    static void Cover(Image part, float share)
    {
        part.GameObject.SetActive(share > 0.001f);
        part.Rect.AnchorMax = new Vector2(share, 1);
        part.Rect.OffsetMax = new Vector2(-3 + 6 * (1 - share), -3);
    }
}
