using System.Numerics;
using SkiaSharp;

namespace Engine;

/// <summary>
/// The smaller copies of a picture, each half as large as the one before, down to a single pixel. They are made here because a driver
/// without a graphics card draws each as a scene of its own, and has crashed when many short scenes follow each other.
/// </summary>
static class Mipmaps
{
    static readonly SKSamplingOptions averaging = new(SKFilterMode.Linear);

    /// <summary>How many pictures there are, the original included.</summary>
    public static int CountOf(int width, int height) => 1 + BitOperations.Log2((uint)Math.Max(width, height));

    /// <summary>Room for a picture and all of its copies behind it.</summary>
    public static Pixels RoomFor(int width, int height)
    {
        int length = 0;
        for (int i = 0; i < CountOf(width, height); i++)
            length += InfoOf(i, width, height).BytesSize;
        return new Pixels(length);
    }

    /// <summary>Makes the copies of the premultiplied picture with which the pixels begin.</summary>
    public static unsafe void Fill(Pixels pixels, int width, int height)
    {
        fixed (byte* start = pixels.All)
        {
            nint place = (nint)start;
            for (int i = 1; i < CountOf(width, height); i++)
            {
                using var larger = new SKPixmap(InfoOf(i - 1, width, height), place);
                place += larger.BytesSize;
                using var smaller = new SKPixmap(InfoOf(i, width, height), place);
                if (!larger.ScalePixels(smaller, averaging))
                    throw new InvalidOperationException($"A picture of {larger.Width} x {larger.Height} pixels could not be halved.");
            }
        }
    }

    static SKImageInfo InfoOf(int level, int width, int height) =>
        new(Math.Max(1, width >> level), Math.Max(1, height >> level), SKColorType.Rgba8888, SKAlphaType.Premul);
}
