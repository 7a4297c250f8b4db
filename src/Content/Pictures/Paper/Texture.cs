/*
 * Makes the shader for foil by laying fixed grey crinkles over coloured bands that are fitted to
 * the sheet's area. The colours and crinkles are made once and shared, while Of builds a new
 * shader on each call, which the caller owns.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>The sheen of foil: metallic bands, crinkled by a second light from the side.</summary>
static class Texture
{
    /// <summary>
    /// Seven colours each, one for each stop in bands; the counts must stay equal.
    /// </summary>
    static readonly (SKColor[] Gold, SKColor[] Silver, SKColor[] Copper) sheens = (
        Colors("#FFF3B8 #F2C350 #B9761E #FFE48A #E2A63A #9C5C18 #F8D36B"),
        Colors("#FFFFFF #C9D3E6 #8793B4 #F6F9FF #B4C0DA #75809F #E2E9F6"),
        Colors("#FFDDBE #E59A63 #9C4F33 #FBC08F #CC7A4A #7E3B2C #EDAA78")
    );

    static readonly float[] bands = [0, 0.18f, 0.36f, 0.5f, 0.66f, 0.84f, 1];

    /// <summary>
    /// Mid grey leaves the sheen nearly unchanged under Overlay, while lighter and darker greys
    /// lift or sink it. The first and last greys match, so the repeat shows no seam.
    /// </summary>
    static readonly SKShader crinkles = SKShader.CreateLinearGradient(
        new SKPoint(0, 0),
        new SKPoint(118, -64),
        Colors("#808080 #9C9C9C #6E6E6E #787878 #A4A4A4 #808080 #666666 #909090 #808080"),
        [0, 0.1f, 0.12f, 0.3f, 0.42f, 0.45f, 0.7f, 0.74f, 1],
        SKShaderTileMode.Repeat
    );

    public static SKShader Of(Foil foil, SKRect area)
    {
        var sheen = foil switch
        {
            Foil.Gold => sheens.Gold,
            Foil.Silver => sheens.Silver,
            _ => sheens.Copper,
        };
        // Below 60 the bands stop shrinking, so a small scrap shows just part of the sheen.
        float length = Math.Max(60, Math.Max(area.Width, area.Height));
        using var shine = SKShader.CreateLinearGradient(
            new SKPoint(area.Left, area.Top),
            new SKPoint(area.Left + length * 0.8f, area.Top + length),
            sheen,
            bands,
            SKShaderTileMode.Mirror
        );
        return SKShader.CreateBlend(SKBlendMode.Overlay, shine, crinkles);
    }

    static SKColor[] Colors(string hexes) => [.. hexes.Split(' ').Select(SKColor.Parse)];
}
