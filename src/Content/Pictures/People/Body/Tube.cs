using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Strips along an arm or a leg, the way sleeves, stockings and bandages lie.</summary>
static class Tube
{
    /// <summary>Evenly spread half widths from one place on the limb to another: 0 the root, 1 elbow or knee, 2 the end.</summary>
    public static SKPath Of(Joints limb, float from, float to, params float[] halfWidths)
    {
        var points = new SKPoint[halfWidths.Length];
        for (int i = 0; i < points.Length; i++)
            points[i] = limb.At(from + (to - from) * i / (points.Length - 1));
        return Strip.Of(points, halfWidths);
    }

    /// <summary>The same, with all widths growing with the build.</summary>
    public static SKPath Of(Puppet puppet, Joints limb, float from, float to, params float[] halfWidths) =>
        Of(limb, from, to, [.. halfWidths.Select(width => width * puppet.Build.Limb)]);
}
