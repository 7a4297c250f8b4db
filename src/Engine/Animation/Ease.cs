/*
 * Turns a share of a movement's time into the share of its way. At answers Linear, Unset and the
 * flashes itself and finds the rest by arithmetic on the enum's values: In holds the formula of
 * each family, Out and InOut mirror it. From InSine to InOutBounce the names must therefore stay
 * in threes and in this order, and a new family needs a case in In, or it runs linear.
 */
namespace Engine;

/// <summary>How a movement spreads over its time. The names are also those of the story scripts.</summary>
public enum Ease
{
    Unset,
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InQuint,
    OutQuint,
    InOutQuint,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,
    InElastic,
    OutElastic,
    InOutElastic,
    InBack,
    OutBack,
    InOutBack,
    InBounce,
    OutBounce,
    InOutBounce,
    Flash,
    InFlash,
    OutFlash,
    InOutFlash,
}

public static class Eases
{
    const float BACK = 1.70158f,
        FLASH_STROKES = 5;

    /// <summary>The share of the way at a share of the time. Unset is the default of tweens, OutQuad.</summary>
    public static float At(this Ease ease, float p)
    {
        switch (ease)
        {
            case Ease.Linear:
                return p;
            case Ease.Unset:
                return Out(Ease.InQuad, p);
            case Ease.Flash:
                return Strokes(p);
            case Ease.InFlash:
                return Strokes(p) * p;
            case Ease.OutFlash:
                // The mirror of InFlash: the strokes' distance from 1 shrinks with the time left,
                // so the flicker dies down at 1.
                return 1 - (1 - Strokes(p)) * (1 - p);
            case Ease.InOutFlash:
                float s = Strokes(p);
                // Slides from InFlash to OutFlash, weighted by p.
                return s * p * (1 - p) + (1 - (1 - s) * (1 - p)) * p;
        }
        // The families stand in threes: In, Out, InOut, the last two made from the first.
        int place = ease - Ease.InSine;
        // OutCubic is 9 and InSine 2, so place is 7, the remainder 1, and the family 9 - 1 = 8,
        // InCubic.
        var family = ease - place % 3;
        return (place % 3) switch
        {
            0 => In(family, p),
            1 => Out(family, p),
            _ => p < 0.5f ? InHalf(family, p * 2) / 2 : 1 - InHalf(family, 2 - p * 2) / 2,
        };
    }

    /// <summary>
    /// Runs the curve backwards from its end: OutQuad at 0.25 is 1 - 0.75 * 0.75 = 0.4375.
    /// </summary>
    static float Out(Ease family, float p) => 1 - In(family, 1 - p);

    /// <summary>The overshoot of a family differs where it is halved.</summary>
    static float InHalf(Ease family, float p) =>
        family switch
        {
            Ease.InBack => p * p * ((BACK * 1.525f + 1) * p - BACK * 1.525f),
            Ease.InElastic => Elastic(p, 0.45f),
            _ => In(family, p),
        };

    static float In(Ease family, float p)
    {
        switch (family)
        {
            case Ease.InSine:
                return p >= 1 ? 1 : 1 - MathF.Cos(p * MathF.PI / 2);
            case Ease.InQuad:
                return p * p;
            case Ease.InCubic:
                return p * p * p;
            case Ease.InQuart:
                return p * p * p * p;
            case Ease.InQuint:
                return p * p * p * p * p;
            case Ease.InExpo:
                // The power alone would start at 2^-10, about 0.001, and not at 0.
                return p <= 0 ? 0 : MathF.Pow(2, 10 * (p - 1));
            case Ease.InCirc:
                // Max keeps the root from NaN when p goes a little beyond 1.
                return 1 - MathF.Sqrt(MathF.Max(0, 1 - p * p));
            case Ease.InElastic:
                return Elastic(p, 0.3f);
            case Ease.InBack:
                return p * p * ((BACK + 1) * p - BACK);
            case Ease.InBounce:
                return 1 - Bounce(1 - p);
            default:
                return p;
        }
    }

    static float Elastic(float p, float period)
    {
        if (p is <= 0 or >= 1)
            return Math.Clamp(p, 0, 1);
        return -MathF.Pow(2, 10 * (p - 1)) * MathF.Sin((p - 1 - period / 4) * 2 * MathF.PI / period);
    }

    static float Bounce(float p)
    {
        const float height = 7.5625f,
            width = 2.75f;
        if (p < 1 / width)
            return height * p * p;
        float middle =
            p < 2 / width ? 1.5f
            : p < 2.5f / width ? 2.25f
            : 2.625f;
        float floor =
            p < 2 / width ? 0.75f
            : p < 2.5f / width ? 0.9375f
            : 0.984375f;
        // Moves p to the middle of its parabola. For p = 0.5 that leaves about -0.045, and the
        // result is 0.0156 + 0.75 = 0.7656.
        p -= middle / width;
        return height * p * p + floor;
    }

    /// <summary>Five strokes to and fro: up, down, up, down, up.</summary>
    static float Strokes(float p)
    {
        float at = p * FLASH_STROKES;
        int stroke = (int)at;
        if (stroke >= FLASH_STROKES)
            return 1;
        // Even strokes rise and odd ones fall: p = 0.3 gives at = 1.5, stroke 1, and so 0.5.
        return stroke % 2 == 0 ? at - stroke : 1 - (at - stroke);
    }
}
