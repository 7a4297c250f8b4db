using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>The lamps of the theatre: a warm pool where the eye should rest, dark wings around it.</summary>
public static class StageLight
{
    /// <summary>Falls on everything drawn so far within the area.</summary>
    public static void Shine(this Paper paper, SKRect area, float x, float y, float radius, float warmth = 0.5f, float darkness = 0.5f)
    {
        using var pool = SKShader.CreateRadialGradient(
            new SKPoint(x, y),
            radius,
            [new SKColor(255, 224, 150).Fade(warmth), new SKColor(255, 200, 120).Fade(0)],
            SKShaderTileMode.Clamp
        );
        using var wings = SKShader.CreateRadialGradient(
            new SKPoint(x, y),
            radius * 1.5f,
            [SKColors.White, SKColors.White, SKColors.White.Mix(new SKColor(60, 24, 70), darkness)],
            [0, 0.5f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { BlendMode = SKBlendMode.SoftLight, Shader = pool };
        paper.Canvas.DrawRect(area, paint);
        paint.BlendMode = SKBlendMode.Multiply;
        paint.Shader = wings;
        paper.Canvas.DrawRect(area, paint);
    }

    /// <summary>A soft glow around a lamp, a spell or a jewel.</summary>
    public static void Glow(this Paper paper, float x, float y, float radius, SKColor color, float strength = 0.7f)
    {
        using var halo = SKShader.CreateRadialGradient(
            new SKPoint(x, y),
            radius,
            [color.Fade(strength), color.Fade(strength * 0.4f), color.Fade(0)],
            [0, 0.4f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { Shader = halo, BlendMode = SKBlendMode.Screen };
        paper.Canvas.DrawCircle(x, y, radius, paint);
    }
}
