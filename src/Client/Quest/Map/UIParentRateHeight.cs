using System.Numerics;
using Orvane.UI;

namespace Orvane.Quest;

/// <summary>Gives its rectangle a share of the parent's height when it is created.</summary>
public sealed class UIParentRateHeight : Component
{
    public RectTransform parent = null!;
    public float rate;

    public RectTransform Target => Rect;

    /// <summary>The height, and with it the anchored y of a rectangle that stands on the parent's lower edge.</summary>
    public float RatePositionY { get; private set; }

    /// <summary>Stands on the parent's lower edge and hangs from its own upper one.</summary>
    internal static UIParentRateHeight Build(RectTransform parent, float rate)
    {
        var block = Stack.Free("Lists").Wide(Canvas.Width).At(Pin.Bottom).GameObject.Add<UIParentRateHeight>();
        block.Rect.Pivot = new Vector2(0.5f, 1);
        (block.parent, block.rate) = (parent, rate);
        return block;
    }

    protected override void OnCreated()
    {
        RatePositionY = parent.Height * rate;
        if (Rect.AnchorMin.Y <= 0 && Rect.AnchorMax.Y >= 1)
        {
            Rect.OffsetMin = Rect.OffsetMin with { Y = parent.Height - RatePositionY };
            return;
        }
        Rect.SizeDelta = Rect.SizeDelta with { Y = RatePositionY };
        if (Rect.AnchorMax.Y <= 0)
            Rect.AnchoredPosition = Rect.AnchoredPosition with { Y = RatePositionY };
    }
}
