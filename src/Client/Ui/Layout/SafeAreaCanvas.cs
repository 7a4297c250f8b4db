using System.Numerics;
using Morrowen;

namespace Orvane.UI;

/// <summary>Keeps a screen's content clear of round corners and notches on bezel-less displays.</summary>
public sealed class SafeAreaCanvas : Component
{
    const string IPHONE_NAME_PARTS = "iPhone";
    const float IPHONE_X_BOTTOM_MARGIN_POINT = 34,
        IPHONE_X_TOP_MARGIN_POINT = 34;
    const float DEFAULT_OFFSET_TOP = 25,
        DEFAULT_OFFSET_BOTTOM = 65;

    public RectTransform? contentRect;

    /// <summary>A place that fills its screen but for the insets, for what the player must read or touch.</summary>
    public static RectTransform Around(params ReadOnlySpan<UiPart> content)
    {
        var area = Stack.Free("SafeArea", content).Filling();
        return area.GameObject.Add<SafeAreaCanvas>().contentRect = area;
    }

    protected override void OnCreated()
    {
        if (contentRect == null)
            return;
        contentRect.OffsetMin = new Vector2(0, GetOffSetBottom());
        contentRect.OffsetMax = new Vector2(0, GetOffSetTop());
    }

    public static float GetOffSetBottom() => Inset(DEFAULT_OFFSET_BOTTOM, IPHONE_X_BOTTOM_MARGIN_POINT);

    public static float GetOffSetTop() => -Inset(DEFAULT_OFFSET_TOP, IPHONE_X_TOP_MARGIN_POINT);

    static float Inset(float offset, float onPhone) => Of(ResolutionUtil.IsBezelless(), DeviceInfo.GetDeviceModel(), offset, onPhone);

    internal static float Of(bool isBezelless, string model, float offset, float onPhone) =>
        !isBezelless ? 0
        : model.Contains(IPHONE_NAME_PARTS, StringComparison.Ordinal) ? offset + onPhone
        : offset;
}
