namespace Orvane;

/// <summary>Tells the shape of the screen.</summary>
public static class ResolutionUtil
{
    static bool? isBezelless;

    /// <summary>Whether the screen is so tall that it has no rim; the first answer holds for the process.</summary>
    public static bool IsBezelless() => isBezelless ??= MathF.Ceiling((float)Screen.Height / Screen.Width * 10) / 10 >= 2.1f;
}
