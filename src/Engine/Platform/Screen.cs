namespace Engine;

/// <summary>The screen as the game sees it: 720 x 1280 pixels, whatever the window's size; y grows upwards.</summary>
public static class Screen
{
    public const int DefaultWidth = 720,
        DefaultHeight = 1280;

    public static int Width => DefaultWidth;

    /// <summary>Tests set a greater height to check the layout for tall screens.</summary>
    public static int Height { get; set; } = DefaultHeight;
}
