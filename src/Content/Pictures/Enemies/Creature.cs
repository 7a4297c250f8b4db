using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>An enemy cut from paper, in the pixels of its finished picture. It stands on 0,0 and looks to the right, where the party is.</summary>
/// <param name="Face">What its icon shows: the middle.</param>
/// <param name="Reach">And how far the icon reaches from there.</param>
/// <param name="Layers">From back to front. Only those who fill the stage have several.</param>
sealed record Creature(int Width, SKPoint Face, float Reach, params Layer[] Layers)
{
    public Creature(int width, SKPoint face, float reach, Action<Paper> draw)
        : this(width, face, reach, new Layer("body", 0, 0, draw)) { }

    /// <summary>Below 1 where hats and horns would leave the picture, or claws and wings would reach the party.</summary>
    public float Zoom { get; init; } = 1;
}

/// <summary>A part that sways by itself around X, Y. One whose name begins with "light" glows.</summary>
sealed record Layer(string Name, float X, float Y, Action<Paper> Draw)
{
    public bool IsLight => Name.StartsWith("light");
}
