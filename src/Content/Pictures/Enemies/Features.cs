/*
 * Extends Paper with facial parts and spikes that creatures share. They are placed in the caller's
 * current coordinates and painted at once, so the order of calls decides what covers what: a Lid
 * belongs after its Eye.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>What gives waste paper a face.</summary>
static class Features
{
    /// <summary>An eye that looks towards the party.</summary>
    public static void Eye(
        this Paper paper,
        float x,
        float y,
        float size,
        SKColor iris,
        float look = 0.3f,
        float drop = 0,
        bool isSlit = false
    )
    {
        paper.Lay(Shape.Circle(x, y, size * 1.18f), Hue.Ink, 2);
        paper.Flat(Shape.Circle(x, y, size), Hue.Of("#FFFDF2"));
        // Look and drop are fractions of the size. With size 10 and look 0.25 the iris moves by
        // 2.5 and reaches 9.1, still inside the white; with no drop, a look above 0.34 would push
        // it over the rim.
        float at = x + size * look,
            below = y + size * drop;
        paper.Flat(Shape.Circle(at, below, size * 0.66f), iris);
        if (isSlit)
            paper.Flat(Shape.Oval(at, below, size * 0.2f, size * 0.6f), Hue.Ink);
        else
            paper.Flat(Shape.Circle(at, below, size * 0.36f), Hue.Ink);
        paper.Flat(Shape.Circle(at - size * 0.28f, below - size * 0.3f, size * 0.24f), SKColors.White);
    }

    /// <summary>A lid that cuts an eye's upper part off; the slant is angry above 0, sad below.</summary>
    public static void Lid(this Paper paper, float x, float y, float size, float slant, Stock stock)
    {
        // The lid is drawn in units of the eye's size, so passing a slightly larger size than the
        // eye's makes it overhang.
        using (paper.At(x, y, size, slant))
            paper.Lay(Shape.Blob("-1.4,-0.32! 1.4,-0.32! 1.15,-1.3 0,-1.55 -1.15,-1.3"), stock, 0.1f, 0.06f);
    }

    public static void Blush(this Paper paper, float x, float y, float size) =>
        paper.Flat(Shape.Oval(x, y, size, size * 0.65f), Hue.Rose.Fade(0.55f));

    /// <summary>Short strips that point away from the middle.</summary>
    public static void Spikes(
        this Paper paper,
        float x,
        float y,
        float radiusX,
        float radiusY,
        float from,
        float to,
        int count,
        float length,
        float half,
        Stock stock
    )
    {
        for (int i = 0; i < count; i++)
        {
            // Angles are in degrees and y grows downwards, so 270 points up. Both ends are
            // included: 200 to 300 with 5 spikes gives steps of 25. Max keeps a single spike from
            // dividing by zero; it stands at from.
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / Math.Max(1, count - 1)) * MathF.PI / 180);
            float rootX = x + cos * radiusX,
                rootY = y + sin * radiusY;
            // The strip starts half inside the edge, so no gap shows at its root, and narrows to
            // nothing at the tip.
            paper.Lay(
                Strip.Of([new(rootX - cos * half, rootY - sin * half), new(rootX + cos * length, rootY + sin * length)], [half, 0]),
                stock,
                3
            );
        }
    }
}
