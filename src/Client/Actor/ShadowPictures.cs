namespace Orvane;

/// <summary>Soft ovals in the three widths of shadows.</summary>
static class ShadowPictures
{
    const float DARKNESS = 0.42f;

    public static readonly Sprite Small = Oval("shadow_small", 24, 8),
        Middle = Oval("shadow_middle", 30, 9),
        Large = Oval("shadow_large", 46, 11);

    /// <summary>Footprints for vertical and horizontal steps.</summary>
    public static readonly Sprite StepUp = Oval("step_up", 5, 8),
        StepAside = Oval("step_aside", 8, 5);

    static Sprite Oval(string name, int width, int height)
    {
        // Finer than the figure's dots, so that the edge is soft.
        const int fine = 3;
        (width, height) = (width * fine, height * fine);
        var pixels = new byte[width * height * 4];
        for (int i = 0; i < width * height; i++)
        {
            float x = (i % width + 0.5f) / width * 2 - 1,
                y = (i / width + 0.5f) / height * 2 - 1;
            float shade = DARKNESS * Math.Clamp((1 - MathF.Sqrt(x * x + y * y)) * 2.4f, 0, 1);
            // Premultiplied, in the plum of the night.
            (pixels[i * 4], pixels[i * 4 + 1], pixels[i * 4 + 2], pixels[i * 4 + 3]) = (
                (byte)(46 * shade),
                (byte)(18 * shade),
                (byte)(52 * shade),
                (byte)(255 * shade)
            );
        }
        return new Sprite(name, new Texture(width, height, pixels)) { PixelsPerUnit = Sprite.DefaultPixelsPerUnit * fine };
    }
}
