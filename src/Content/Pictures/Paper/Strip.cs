/*
 * Turns a middle line and its half widths into one closed outline. Of runs a smooth curve through
 * the points and samples it with Bend for place and width and Slope for direction, setting a point
 * to either side at each step. Outline then goes down one side, rounds or cuts the far end and
 * comes back up the other.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>A strip along a curve that swells and tapers: hair, sleeves, ribbons, legs, branches.</summary>
public static class Strip
{
    /// <summary>
    /// Samples for each gap between points. The last gap takes one more to reach its end, so 3
    /// points give 12 + 13 = 25 on each side.
    /// </summary>
    const int STEPS = 12;

    /// <summary>One half width for each point: <c>Strip.Of("0,0 40,60 30,120", 12, 18, 0)</c>.</summary>
    public static SKPath Of(string points, params float[] halfWidths) =>
        Of([.. points.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(Point)], halfWidths);

    /// <param name="isRound">Whether the far end is rounded like a fingertip; else it is cut straight, or pointed where its width is 0.</param>
    public static SKPath Of(SKPoint[] points, float[] halfWidths, bool isRound = false)
    {
        if (points.Length != halfWidths.Length)
            throw new ArgumentException($"A strip of {points.Length} points has {halfWidths.Length} widths; give one for each point.");
        // At least two points are needed; with one the loop never runs and Outline finds no first
        // point.
        int last = points.Length - 1;
        var left = new List<SKPoint>();
        var right = new List<SKPoint>();
        SKPoint end = default,
            heading = default;
        float width = 0;
        for (int i = 0; i < last; i++)
        {
            // At the ends the missing neighbour is replaced by the end point itself.
            SKPoint before = points[Math.Max(0, i - 1)],
                from = points[i],
                to = points[i + 1],
                after = points[Math.Min(last, i + 2)];
            for (int step = 0; step < (i == last - 1 ? STEPS + 1 : STEPS); step++)
            {
                float t = step / (float)STEPS;
                end = new SKPoint(Bend(before.X, from.X, to.X, after.X, t), Bend(before.Y, from.Y, to.Y, after.Y, t));
                heading = new SKPoint(Slope(before.X, from.X, to.X, after.X, t), Slope(before.Y, from.Y, to.Y, after.Y, t));
                // The floor avoids dividing by zero where points coincide.
                heading = heading.Times(1 / Math.Max(0.001f, heading.Length));
                // The smooth curve can dip below zero between widths: 20, 0, 0, 0 gives -1.25
                // halfway along the middle gap. A negative width would swap the two sides.
                width = Math.Max(
                    0,
                    Bend(halfWidths[Math.Max(0, i - 1)], halfWidths[i], halfWidths[i + 1], halfWidths[Math.Min(last, i + 2)], t)
                );
                // The heading turned by a quarter: 1,0 at width 5 gives 0,5.
                var aside = new SKPoint(-heading.Y * width, heading.X * width);
                left.Add(end + aside);
                right.Add(end - aside);
            }
        }
        // Heading and width still hold the last sample, the far end. A default tip tells Outline
        // to cut straight.
        return Outline(left, right, isRound && width > 0 ? heading.Times(width) : default);
    }

    static SKPath Outline(List<SKPoint> left, List<SKPoint> right, SKPoint tip)
    {
        using var path = new SKPathBuilder();
        path.MoveTo(left[0]);
        foreach (var point in left.Skip(1))
            path.LineTo(point);
        // With handles of 1.3 the cap reaches 0.75 * 1.3 = 0.975 of the half width, close to a
        // half circle.
        if (tip != default)
            path.CubicTo(left[^1] + tip.Times(1.3f), right[^1] + tip.Times(1.3f), right[^1]);
        for (int i = right.Count - 1; i >= 0; i--)
            path.LineTo(right[i]);
        path.Close();
        return path.Detach();
    }

    static SKPoint Point(string text)
    {
        int comma = text.IndexOf(',');
        return new SKPoint(float.Parse(text.AsSpan(0, comma)), float.Parse(text.AsSpan(comma + 1)));
    }

    /// <summary>
    /// A Catmull-Rom curve: it gives from at t = 0 and to at t = 1, while before and after shape
    /// the bend.
    /// </summary>
    static float Bend(float before, float from, float to, float after, float t) =>
        0.5f
        * (
            2 * from
            + (to - before) * t
            + (2 * before - 5 * from + 4 * to - after) * t * t
            + (3 * from - before - 3 * to + after) * t * t * t
        );

    /// <summary>
    /// The derivative of Bend by t; change the two together.
    /// </summary>
    static float Slope(float before, float from, float to, float after, float t) =>
        0.5f * (to - before + 2 * (2 * before - 5 * from + 4 * to - after) * t + 3 * (3 * from - before - 3 * to + after) * t * t);
}
