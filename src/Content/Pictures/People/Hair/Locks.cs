using System.Globalization;
using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Cuts hair for a head: tapering locks that the wind moves, the farther from the crown the more.</summary>
sealed class Locks(Paper paper, Puppet puppet, SKColor color)
{
    public SKColor Color => color;
    public SKColor Light { get; } = color.Bright(0.3f);
    public SKColor Dark { get; } = color.Shade(0.3f);

    /// <summary>A lock with a narrower, lighter one laid along it.</summary>
    public void Lock(string points, SKColor stock, float lift, params float[] halfWidths)
    {
        var path = Blown(points);
        paper.Lay(Strip.Of(path, halfWidths), stock, lift);
        float widest = halfWidths.Max();
        if (widest < 9)
            return;
        float[] inner = [.. halfWidths.Select((width, i) => i == 0 ? 0 : width * 0.4f)];
        using var shine = Strip.Of(path, inner);
        paper.Lay(shine.Moved(-widest * 0.22f, -widest * 0.05f), stock.Bright(0.16f), 0.8f, 0.8f);
    }

    /// <summary>The same lock on both sides.</summary>
    public void Pair(string points, SKColor stock, float lift, params float[] halfWidths)
    {
        Lock(points, stock, lift, halfWidths);
        Lock(Mirrored(points), stock, lift, halfWidths);
    }

    /// <summary>A plain strip, for the shaded inner side.</summary>
    public void Plain(string points, SKColor stock, float lift, params float[] halfWidths) =>
        paper.Lay(Strip.Of(Blown(points), halfWidths), stock, lift);

    /// <summary>A sheet whose lower part moves with the wind.</summary>
    public void Sheet(string points, SKColor stock, float lift)
    {
        var knots = points
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(text =>
            {
                var point = Blow(Parse(text.TrimEnd('!')));
                return new Knot(point.X, point.Y, text.EndsWith('!'));
            });
        paper.Lay(Shape.Blob([.. knots]), stock, lift);
    }

    /// <summary>The dome over forehead and ears, from which fringes fall.</summary>
    public void Dome(SKColor stock, float low = -14, float forehead = -86) =>
        paper.Lay(
            Shape.Blob(
                FormattableString.Invariant(
                    $"-112,{low}! -121,-70 -79,-127 0,-143 79,-127 121,-70 112,{low}! 97,{forehead + 26} 50,{forehead + 3} 0,{forehead} -50,{forehead + 3} -97,{forehead + 26}"
                )
            ),
            stock,
            6
        );

    /// <summary>The bright band that light draws around a smooth head.</summary>
    public void Shine(float y = -92, float wide = 74)
    {
        using var band = Strip.Of(
            FormattableString.Invariant($"{-wide},{y + 16} {-wide * 0.5f},{y - 2} 0,{y - 8} {wide * 0.5f},{y - 2} {wide},{y + 16}"),
            0,
            6,
            7,
            6,
            0
        );
        paper.Flat(band, Color.Bright(0.55f).Fade(0.65f));
    }

    SKPoint[] Blown(string points) => [.. points.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(text => Blow(Parse(text)))];

    SKPoint Blow(SKPoint point)
    {
        // Hair near the skull stays, loose ends fly.
        float loose = Math.Max(0, Math.Max(point.Y - 30, Math.Abs(point.X) - 118)) / 190;
        float sway = MathF.Pow(loose, 1.35f);
        if (point.Y > 100)
            point.Y = 100 + (point.Y - 100) * puppet.HairLength;
        if (MathF.Abs(point.X) > 118)
            point.X = MathF.Sign(point.X) * (118 + (MathF.Abs(point.X) - 118) * (0.5f + puppet.HairLength / 2));
        return new SKPoint(point.X + puppet.Pose.Wind * 120 * sway, point.Y + puppet.Pose.Draft * 190 * sway);
    }

    static SKPoint Parse(string text)
    {
        int comma = text.IndexOf(',');
        return new SKPoint(
            float.Parse(text.AsSpan(0, comma), CultureInfo.InvariantCulture),
            float.Parse(text.AsSpan(comma + 1), CultureInfo.InvariantCulture)
        );
    }

    static string Mirrored(string points) =>
        string.Join(
            ' ',
            points
                .Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(point =>
                    point.StartsWith('-') ? point[1..]
                    : point.StartsWith("0,") ? point
                    : "-" + point
                )
        );
}
