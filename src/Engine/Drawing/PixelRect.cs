using System.Numerics;

namespace Engine;

/// <summary>A rectangle of real pixels, from the lower left corner of a window or render target.</summary>
public readonly record struct PixelRect(int X, int Y, int Width, int Height)
{
    public int Right => X + Width;
    public int Top => Y + Height;
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public static PixelRect Around(Vector2 min, Vector2 max)
    {
        int x = Round(min.X),
            y = Round(min.Y);
        return new PixelRect(x, y, Round(max.X) - x, Round(max.Y) - y);

        // Far out things would leave the range of whole numbers.
        static int Round(float value) => (int)MathF.Round(Math.Clamp(value, -100_000, 100_000));
    }

    public PixelRect Move(int x, int y) => this with { X = X + x, Y = Y + y };

    public PixelRect Intersect(PixelRect other)
    {
        int x = Math.Max(X, other.X),
            y = Math.Max(Y, other.Y);
        return new PixelRect(x, y, Math.Max(0, Math.Min(Right, other.Right) - x), Math.Max(0, Math.Min(Top, other.Top) - y));
    }
}
