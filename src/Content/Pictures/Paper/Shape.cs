/*
 * Builds closed outlines and open lines as Skia paths, in units whose y grows downwards. Straight
 * figures go directly into a path builder, while rounded ones are first worked out as knots, from
 * text by Parse or on a circle by Knot.Around, and then joined by Smooth. The methods that move,
 * turn, scale or grow a path leave the given one as it was. Each path returned is a new one that
 * belongs to the caller, who should dispose it.
 */
using System.Globalization;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Outlines that scissors could cut.</summary>
public static class Shape
{
    /// <summary>A smooth closed outline through points: "0,-104 72,-86! 98,-20"; "!" marks a sharp corner.</summary>
    public static SKPath Blob(string points) => Smooth(Parse(points), true);

    /// <summary>A smooth open line through points, to be stroked.</summary>
    public static SKPath Curve(string points) => Smooth(Parse(points), false);

    /// <summary>A smooth outline through points that code has worked out.</summary>
    public static SKPath Blob(IReadOnlyList<Knot> points) => Smooth(points, true);

    /// <summary>
    /// The line does not run back to its first point, and its two end knots have no neighbour
    /// beyond them to bend towards.
    /// </summary>
    public static SKPath Curve(IReadOnlyList<Knot> points) => Smooth(points, false);

    /// <summary>Straight edges: x, y, x, y...</summary>
    public static SKPath Corners(params ReadOnlySpan<float> points)
    {
        // Needs at least one pair and an even count; an odd number at the end throws, as its y is
        // missing.
        using var path = new SKPathBuilder();
        path.MoveTo(points[0], points[1]);
        for (int i = 2; i < points.Length; i += 2)
            path.LineTo(points[i], points[i + 1]);
        path.Close();
        return path.Detach();
    }

    public static SKPath Oval(float x, float y, float radiusX, float radiusY)
    {
        using var path = new SKPathBuilder();
        path.AddOval(new SKRect(x - radiusX, y - radiusY, x + radiusX, y + radiusY));
        return path.Detach();
    }

    public static SKPath Circle(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static SKPath Box(float x, float y, float width, float height, float round = 0)
    {
        using var path = new SKPathBuilder();
        path.AddRoundRect(new SKRoundRect(SKRect.Create(x, y, width, height), round));
        return path.Detach();
    }

    /// <summary>A card whose corners are cut inwards in quarter circles.</summary>
    public static SKPath Ticket(float x, float y, float width, float height, float cut)
    {
        // The cut should be at most half the shorter side, or the straight edges run backwards.
        float right = x + width,
            bottom = y + height;
        using var path = new SKPathBuilder();
        // The outline runs clockwise but these arcs run against it. That puts their centre on the
        // card's own corner, so they bend inwards; the other direction would give ordinary round
        // corners.
        void Bite(float toX, float toY) => path.ArcTo(cut, cut, 0, SKPathArcSize.Small, SKPathDirection.CounterClockwise, toX, toY);
        path.MoveTo(x + cut, y);
        path.LineTo(right - cut, y);
        Bite(right, y + cut);
        path.LineTo(right, bottom - cut);
        Bite(right - cut, bottom);
        path.LineTo(x + cut, bottom);
        Bite(x, bottom - cut);
        path.LineTo(x, y + cut);
        Bite(x + cut, y);
        path.Close();
        return path.Detach();
    }

    /// <summary>A card whose corners are cut off straight.</summary>
    public static SKPath Plate(float x, float y, float width, float height, float cut) =>
        Corners(
            x + cut,
            y,
            x + width - cut,
            y,
            x + width,
            y + cut,
            x + width,
            y + height - cut,
            x + width - cut,
            y + height,
            x + cut,
            y + height,
            x,
            y + height - cut,
            x,
            y + cut
        );

    /// <summary>Inner is the notches' distance from the middle as a share of the radius.</summary>
    public static SKPath Star(float x, float y, float radius, int points = 5, float inner = 0.48f, float turn = 0)
    {
        // Tips and notches take turns, all sharp, so Smooth joins them with straight edges. The
        // -90 puts the first tip at the top; with 5 points a knot follows each 36 degrees.
        var corners = new Knot[points * 2];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = Knot.Around(x, y, i % 2 == 0 ? radius : radius * inner, turn - 90 + i * 180f / points, true);
        return Smooth(corners, true);
    }

    /// <summary>A cog wheel with a hole.</summary>
    public static SKPath Gear(float x, float y, float radius, int teeth = 10, float turn = 0)
    {
        // Four knots make a tooth: root, tip, tip, root. The shift of 0.18 draws the two knots of
        // a flank together, so flanks are steep and tops broad. With 10 teeth a step is 9 degrees
        // and the first knots fall at 1.62, 7.38, 19.62 and 25.38: a flank spans 5.76 degrees, a
        // top 12.24.
        var corners = new Knot[teeth * 4];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = Knot.Around(
                x,
                y,
                i % 4 is 1 or 2 ? radius : radius * 0.78f,
                turn + (i + (i % 2 == 0 ? 0.18f : -0.18f)) * 90f / teeth,
                true
            );
        using var rim = Smooth(corners, true);
        using var hole = Circle(x, y, radius * 0.3f);
        return rim.Op(hole, SKPathOp.Difference);
    }

    /// <summary>Petals with a small notch at the tip, as of a cherry.</summary>
    public static SKPath Flower(float x, float y, float radius, int petals = 5, float turn = 0)
    {
        // Each petal adds a sharp valley, a shoulder, the sharp notch at its tip and another
        // shoulder; the next petal's valley ends it. With 5 petals, half is 36, so the first petal
        // has its knots at -36, -24.48, 0 and 24.48 degrees from its middle.
        var points = new List<Knot>(petals * 4);
        float half = 180f / petals;
        for (int i = 0; i < petals; i++)
        {
            float middle = turn + i * half * 2;
            points.Add(Knot.Around(x, y, radius * 0.46f, middle - half, true));
            points.Add(Knot.Around(x, y, radius * 0.92f, middle - half * 0.68f));
            points.Add(Knot.Around(x, y, radius * 0.88f, middle, true));
            points.Add(Knot.Around(x, y, radius * 0.92f, middle + half * 0.68f));
        }
        return Smooth(points, true);
    }

    public static SKPath Moved(this SKPath path, float x, float y) => path.Through(SKMatrix.CreateTranslation(x, y));

    /// <summary>Turned clockwise around a point.</summary>
    public static SKPath Turned(this SKPath path, float degrees, float x = 0, float y = 0) =>
        path.Through(SKMatrix.CreateRotationDegrees(degrees, x, y));

    /// <summary>
    /// The point x, y stays in place; a negative scale mirrors the path across it.
    /// </summary>
    public static SKPath Scaled(this SKPath path, float scaleX, float scaleY, float x = 0, float y = 0) =>
        path.Through(SKMatrix.CreateScale(scaleX, scaleY, x, y));

    /// <summary>The same outline with a border of this width around it.</summary>
    public static SKPath Grown(this SKPath path, float width)
    {
        // A stroke lies half inside the outline, hence the double width. The union then fills the
        // middle and swallows the inner half.
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width * 2,
            StrokeJoin = SKStrokeJoin.Round,
        };
        using var rim = pen.GetFillPath(path);
        return rim.Op(path, SKPathOp.Union);
    }

    static SKPath Through(this SKPath path, SKMatrix matrix)
    {
        // Transform changes a path in place, so it works on a copy.
        var moved = new SKPath(path);
        moved.Transform(matrix);
        return moved;
    }

    static Knot[] Parse(string points) =>
        [
            .. points
                .Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(point =>
                {
                    // "72,-86!" becomes a sharp knot at 72, -86. The comma parts x from y, so
                    // decimals need a point, which the invariant culture ensures on every machine.
                    // Repeated spaces do no harm, but a point without a comma throws.
                    bool isSharp = point.EndsWith('!');
                    int comma = point.IndexOf(',');
                    return new Knot(
                        float.Parse(point.AsSpan(0, comma), CultureInfo.InvariantCulture),
                        float.Parse(point.AsSpan(comma + 1).TrimEnd('!'), CultureInfo.InvariantCulture),
                        isSharp
                    );
                }),
        ];

    /// <summary>
    /// Joins the knots with one cubic curve per gap. At a smooth knot the handle is a sixth of the
    /// way between its two neighbours, the same on both sides, so the line passes without a kink:
    /// neighbours at 0,0 and 60,30 give 10,5. At a sharp knot the handle points along the gap
    /// itself, so two sharp knots in a row give a straight edge. An empty list throws.
    /// </summary>
    static SKPath Smooth(IReadOnlyList<Knot> points, bool isClosed)
    {
        int count = points.Count;
        using var path = new SKPathBuilder();
        path.MoveTo(points[0].Place);
        for (int i = 0; i < (isClosed ? count : count - 1); i++)
        {
            Knot from = points[i],
                to = points[(i + 1) % count];
            // A closed outline wraps round to the other end of the list; an open line uses its end
            // knot in place of the missing neighbour.
            var before = !isClosed && i == 0 ? from : points[(i + count - 1) % count];
            var after = !isClosed && i == count - 2 ? to : points[(i + 2) % count];
            var leave = from.IsSharp ? (to.Place - from.Place).Times(0.33f) : (to.Place - before.Place).Times(1 / 6f);
            var arrive = to.IsSharp ? (to.Place - from.Place).Times(0.33f) : (after.Place - from.Place).Times(1 / 6f);
            path.CubicTo(from.Place + leave, to.Place - arrive, to.Place);
        }
        if (isClosed)
            path.Close();
        return path.Detach();
    }
}

/// <summary>A point of an outline; the outline bends smoothly through it unless it is sharp.</summary>
public readonly record struct Knot(float X, float Y, bool IsSharp = false)
{
    public SKPoint Place => new(X, Y);

    /// <summary>A point on a circle; degrees run clockwise from the right.</summary>
    public static Knot Around(float x, float y, float radius, float degrees, bool isSharp = false)
    {
        // Since y grows downwards, 90 degrees at radius 10 gives the point 10 below the middle.
        var (sin, cos) = MathF.SinCos(degrees * MathF.PI / 180);
        return new Knot(x + cos * radius, y + sin * radius, isSharp);
    }
}

static class Points
{
    public static SKPoint Times(this SKPoint point, float factor) => new(point.X * factor, point.Y * factor);

    /// <summary>
    /// A share of 0 gives from and 1 gives to; values outside that range run on past the ends.
    /// </summary>
    public static SKPoint Towards(this SKPoint from, SKPoint to, float share) => from + (to - from).Times(share);

    /// <summary>
    /// From -180 to 180, clockwise from the right as in Knot.Around; 0,10 gives 90.
    /// </summary>
    public static float Degrees(this SKPoint direction) => MathF.Atan2(direction.Y, direction.X) * 180 / MathF.PI;
}
