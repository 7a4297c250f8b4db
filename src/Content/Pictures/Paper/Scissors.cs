using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Cuts outlines out of each other and glues them together.</summary>
public static class Scissors
{
    /// <summary>One outline around all.</summary>
    public static SKPath Join(params ReadOnlySpan<SKPath> parts)
    {
        using var all = new SKPath.OpBuilder();
        foreach (var part in parts)
            all.Add(part, SKPathOp.Union);
        var whole = new SKPath();
        all.Resolve(whole);
        return whole;
    }

    public static SKPath Without(this SKPath shape, params ReadOnlySpan<SKPath> holes)
    {
        var rest = shape;
        foreach (var hole in holes)
            rest = rest.Op(hole, SKPathOp.Difference);
        return rest;
    }

    /// <summary>A line as a strip of paper with round ends.</summary>
    public static SKPath Band(this SKPath line, float width, bool isRound = true)
    {
        using var pen = new SKPaint
        {
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeJoin = SKStrokeJoin.Round,
            StrokeCap = isRound ? SKStrokeCap.Round : SKStrokeCap.Butt,
        };
        return pen.GetFillPath(line);
    }

    /// <summary>The same shape again and again, turned around the middle.</summary>
    public static SKPath Around(int count, Func<SKPath> shape)
    {
        var turned = new SKPath[count];
        for (int i = 0; i < count; i++)
            turned[i] = shape().Turned(i * 360f / count);
        return Join(turned);
    }
}
