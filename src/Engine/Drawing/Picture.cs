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
                return Encode(image);
            }
        }
        finally
        {
            Raylib.MemFree(pixels);
        }
    }

    /// <summary>PNG files of one size as a single PNG file: at half their size, in rows from left to right.</summary>
    public static byte[] Join(IReadOnlyList<byte[]> pngs, int columns)
    {
        const int GAP = 4;
        var first = SKBitmap.DecodeBounds(pngs[0]);
        var (width, height) = (first.Width / 2, first.Height / 2);
        int rows = (pngs.Count + columns - 1) / columns;
        using var surface = SKSurface.Create(new SKImageInfo(columns * (width + GAP) - GAP, rows * (height + GAP) - GAP));
        surface.Canvas.Clear(SKColors.Black);
        for (int i = 0; i < pngs.Count; i++)
        {
            using var image = SKImage.FromEncodedData(pngs[i]);
            var place = SKRect.Create(i % columns * (width + GAP), i / columns * (height + GAP), width, height);
            surface.Canvas.DrawImage(image, place, new SKSamplingOptions(SKFilterMode.Linear));
        }
        using var joined = surface.Snapshot();
        return Encode(joined);
    }

    /// <summary>Favours speed over size: a contact sheet takes hundreds of pictures.</summary>
    static byte[] Encode(SKImage image)
    {
        using var pixels = image.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 1))!;
        return png.ToArray();
    }
}
