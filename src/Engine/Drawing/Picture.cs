using Raylib_cs;
using SkiaSharp;

namespace Engine;

/// <summary>What was drawn, brought back from the graphics card.</summary>
public static unsafe class Picture
{
    /// <summary>A target as a PNG file. Its transparent places become black.</summary>
    public static byte[] ToPng(RenderTarget target)
    {
        if (!Gpu.IsPresent)
            throw new InvalidOperationException("Without a window there is no picture. Run without --headless.");
        byte* pixels = (byte*)Rlgl.ReadTexturePixels(target.Id, target.Width, target.Height, PixelFormat.UncompressedR8G8B8A8);
        try
        {
            int stride = target.Width * 4;
            var rows = new byte[stride * target.Height];
            for (int row = 0; row < target.Height; row++)
                new ReadOnlySpan<byte>(pixels + (target.Height - 1 - row) * stride, stride).CopyTo(rows.AsSpan(row * stride));
            fixed (byte* start = rows)
            {
                using var image = SKImage.FromPixels(
                    new SKImageInfo(target.Width, target.Height, SKColorType.Rgba8888, SKAlphaType.Opaque),
                    (nint)start
                );
                using var png = image.Encode(SKEncodedImageFormat.Png, 100);
                return png.ToArray();
            }
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }
}
