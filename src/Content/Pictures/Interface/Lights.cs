/*
 * Paints shapes in white that thins out towards the rim. Fade lays one radial gradient over
 * whatever shape it gets, so glow, rays and twinkle differ only in outline and core, and all are
 * measured by the width alone.
 */
using Orvane.UI;
using SkiaSharp;

namespace Orvane.Content.Pictures.Interface;

/// <summary>White light for whatever is won, raised or chosen.</summary>
static class Lights
{
    public static readonly Piece[] All =
    [
        new(Skin.Glow, (paper, width, _) => Fade(paper, width, Shape.Circle(width / 2, width / 2, width / 2), 0)),
        new(Skin.Rays, (paper, width, _) =>
        {
            // The rays are cut around 0,0 and moved to the middle afterwards, because Fade centres
            // its light there.
            using var rays = Scissors.Around(16, () => Shape.Corners(0, 0, -width * 0.045f, -width / 2, width * 0.045f, -width / 2));
            Fade(paper, width, rays.Moved(width / 2, width / 2), 0.25f);
        }),
        new(Skin.Twinkle, (paper, width, _) =>
        {
            Fade(paper, width, Shape.Circle(width / 2, width / 2, width * 0.3f), 0);
            paper.Flat(Shape.Star(width / 2, width / 2, width / 2, 4, 0.16f), Ink.White);
        }),
    ];

    /// <param name="core">How far from the middle, as a share of the radius, the light is still full.</param>
    static void Fade(Paper paper, float width, SKPath shape, float core)
    {
        // The middle stop lies 45 percent of the way from core to rim: a core of 0.25 puts it at
        // 0.5875.
        using var light = SKShader.CreateRadialGradient(
            new SKPoint(width / 2, width / 2),
            width / 2,
            [SKColors.White, SKColors.White.Fade(0.45f), SKColors.White.Fade(0)],
            [core, core + (1 - core) * 0.45f, 1],
            SKShaderTileMode.Clamp
        );
        using var paint = new SKPaint { IsAntialias = true, Shader = light };
        paper.Canvas.DrawPath(shape, paint);
    }
}
