using SkiaSharp;

namespace Engine;

/// <summary>Makes a small texture by drawing on a canvas at run time.</summary>
public static class PaintedTexture
{
    public static Texture Make(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        draw(surface.Canvas);
        using var pixels = surface.PeekPixels();
        return new Texture(width, height, pixels.GetPixelSpan().ToArray());
    }
}
