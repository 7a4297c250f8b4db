namespace Orvane;

/// <summary>The screen's aspect ratio.</summary>
public static class ResolutionUtil
{
    static bool? isBezelless;

    /// <summary>Whether the screen is tall enough to count as bezel-less; cached for the process.</summary>
    public static bool IsBezelless() => isBezelless ??= MathF.Ceiling((float)Screen.Height / Screen.Width * 10) / 10 >= 2.1f;

    /// <summary>The height of a full-screen canvas: more than the reference height on a tall screen.</summary>
    public static float CanvasHeight => MathF.Max(Canvas.Height, Canvas.Width * Screen.Height / Screen.Width);
}
