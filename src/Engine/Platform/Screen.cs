namespace Engine;

/// <summary>The screen as the game sees it: 720 x 1280 pixels, whatever the window's size; y grows upwards.</summary>
public static class Screen
{
    public const int DefaultWidth = 720,
        DefaultHeight = 1280;

    public static int Width => DefaultWidth;

    /// <summary>The option --height and tests set a greater one, for tall screens.</summary>
    public static int Height { get; set; } = DefaultHeight;
}
