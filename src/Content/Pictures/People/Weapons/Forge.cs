/*
 * Draws weapon pieces in coordinates where up is negative y and the fist is at 0,0. Callers
 * combine shaft, blade and hilt as they need, and each method lays its pieces straight onto the
 * paper.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Shafts, blades and hilts, drawn upright around the fist at 0,0.</summary>
static class Forge
{
    /// <summary>A straight shaft with rings.</summary>
    public static void Shaft(Paper paper, float up, float down, Stock wood, Stock? rings = null, float half = 6.5f, int count = 4)
    {
        paper.Lay(Shape.Box(-half, -up, half * 2, up + down, half * 0.6f), wood, 6);
        if (rings is not { } metal)
            return;
        // Rings spread evenly, the last starting 34 above the lower end. Math.Max keeps a single
        // ring from dividing zero by zero.
        for (int i = 0; i < count; i++)
            paper.Lay(Shape.Box(-half - 2, -up + 26 + i * (up + down - 60) / Math.Max(1, count - 1), half * 2 + 4, 14, 3), metal, 2);
    }

    /// <summary>A blade from the guard upwards; the bend moves its point aside.</summary>
    public static void Blade(Paper paper, float from, float length, float half, float bend = 0, Stock? steel = null, SKColor? shine = null)
    {
        // A bend of 10 moves the tip to x 10 but the middle to the left, by 1.8 on the left edge
        // and 3 on the right, which gives the curve.
        float tip = -from - length,
            middle = -from - length * 0.55f;
        string Line(params ReadOnlySpan<float> points)
        {
            var text = new System.Text.StringBuilder();
            // i steps over x,y pairs, so 0, 4 and 8 mark the first, third and fifth points: both
            // base corners and the tip.
            for (int i = 0; i < points.Length; i += 2)
                text.Append(FormattableString.Invariant($"{points[i]:F1},{points[i + 1]:F1}{(i == 0 || i == 4 || i == 8 ? "!" : "")} "));
            return text.ToString();
        }
        paper.Lay(
            Shape.Blob(
                Line(-half, -from, -half * 1.06f - bend * 0.18f, middle, bend, tip, half * 1.06f - bend * 0.3f, middle, half, -from)
            ),
            steel ?? Stock.Silver,
            6
        );
        paper.Lay(
            Shape.Blob(Line(1, -from, 1 - bend * 0.24f, middle, bend, tip, half * 1.06f - bend * 0.3f, middle, half, -from)),
            shine ?? Hue.Of("#F4F7FF"),
            1
        );
    }

    /// <summary>Grip, guard and pommel of a sword.</summary>
    public static void Hilt(Paper paper, Stock grip, Stock guard, float wide = 30, float length = 40)
    {
        paper.Lay(Shape.Box(-7, -24, 14, length + 24, 4), grip, 4);
        // The guard is drawn 30 to each side, so wide is half its span; its height grows along
        // with it.
        using (paper.At(0, 0, wide / 30))
            paper.Lay(Shape.Blob("-30,-32 0,-25 30,-32 28,-19 0,-12 -28,-19"), guard, 4);
        paper.Lay(Shape.Circle(0, length + 4, 10), guard, 3);
    }
}
