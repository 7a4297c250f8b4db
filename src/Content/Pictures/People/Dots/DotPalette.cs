using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>The colours of one dot figure: a few fixed ones, then four tones for every paper that it wears.</summary>
sealed class DotPalette
{
    public const byte INK = 1,
        WHITE = 2,
        EYE = 3,
        EYE_LIGHT = 4,
        BLUSH = 5,
        MOUTH = 6,
        SPARK = 7,
        FIRST = 8;

    const int MOST = 256;

    readonly List<SKColor> papers = [];
    readonly SKColor[] colors = new SKColor[MOST];

    public DotPalette(SKColor skin, SKColor eye, SKColor blush)
    {
        colors[INK] = Hue.Of("#2A1430");
        colors[WHITE] = Hue.Of("#FFFDF4");
        colors[EYE] = eye.Shade(0.15f);
        colors[EYE_LIGHT] = eye.Lit(0.45f);
        colors[BLUSH] = skin.Mix(blush, 0.55f);
        colors[MOUTH] = Hue.Of("#A83244");
        colors[SPARK] = Hue.Of("#FFE48A");
        Of(skin);
    }

    public IReadOnlyList<SKColor> Colors => colors;

    /// <summary>The first of the four tones of a paper; papers that differ too little to be told apart share them.</summary>
    public int Of(Stock stock)
    {
        var color = stock.Foil switch
        {
            Foil.Gold => Hue.Of("#F2B93F"),
            Foil.Silver => Hue.Of("#D4DEF2"),
            Foil.Copper => Hue.Of("#DD9058"),
            _ => stock.Color,
        };
        // Pale cloth must not pass for skin.
        if (papers.Count > 0 && Difference(papers[0], color) is > 10 and < 48 && color.Luminance() > 0.8f)
            color = color.Mix(SKColors.White, 0.6f);
        int nearest = -1;
        float least = float.MaxValue;
        for (int i = 0; i < papers.Count; i++)
        {
            float difference = Difference(papers[i], color) * (i == 0 ? 2.6f : 1);
            if (difference < least)
                (nearest, least) = (i, difference);
        }
        if (nearest < 0 || least > 26 && FIRST + (papers.Count + 1) * 4 <= MOST)
        {
            nearest = papers.Count;
            papers.Add(color);
            Tones(color).CopyTo(colors, FIRST + nearest * 4);
        }
        return FIRST + nearest * 4;
    }

    /// <summary>The skin is the first paper.</summary>
    public static bool IsSkin(byte index) => index is >= FIRST and < FIRST + 4;

    public static byte Darkest(byte index) => (byte)((index - FIRST) / 4 * 4 + FIRST);

    /// <summary>What surrounds a paper: ink, or the light tone of a black one, which would be a hole on a dark stage.</summary>
    public byte Outline(byte index)
    {
        const float BLACK = 0.16f;
        return index >= FIRST && colors[Darkest(index) + 2].Luminance() < BLACK ? (byte)(Darkest(index) + 3) : INK;
    }

    /// <summary>Dark, shade, middle, light; pale papers shade to a warm rose instead of grey.</summary>
    static SKColor[] Tones(SKColor color)
    {
        if (color.Luminance() > 0.74f)
        {
            var rose = Hue.Of("#9A5A72");
            return [color.Mix(rose, 0.58f), color.Mix(rose, 0.26f), color, color.Lit(0.5f)];
        }
        return [color.Shade(0.52f), color.Shade(0.27f), color, color.Bright(0.3f)];
    }

    static float Difference(SKColor one, SKColor other)
    {
        float red = one.Red - other.Red,
            green = one.Green - other.Green,
            blue = one.Blue - other.Blue;
        return MathF.Sqrt(red * red * 0.9f + green * green * 1.4f + blue * blue * 0.7f);
    }
}
