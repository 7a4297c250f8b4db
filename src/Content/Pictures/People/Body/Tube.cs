using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>Strips along an arm or a leg, the way sleeves, stockings and bandages lie.</summary>
static class Tube
{
    /// <summary>Evenly spread half widths from one place on the limb to another: 0 the root, 1 elbow or knee, 2 the end.</summary>
    public static SKPath Of(Joints limb, float from, float to, params float[] halfWidths)
    {
        int last = halfWidths.Length - 1;
        var ways = new List<float>(Enumerable.Range(0, last + 1).Select(i => from + (to - from) * i / last));
        var widths = new List<float>(halfWidths);
        // Cloth goes around the joint, not across the corner.
        int next = ways.FindIndex(way => way >= 1);
        if (next > 0 && to > 1.05f)
        {
            float before = 1 - ways[next - 1],
                after = ways[next] - 1,
                step = before + after;
            if (next < last && after < step * 0.3f)
                ways[next] = 1;
            else if (next - 1 > 0 && before < step * 0.3f)
                ways[next - 1] = 1;
            else if (before > 0.08f && after > 0.08f)
            {
                widths.Insert(next, widths[next - 1] + (widths[next] - widths[next - 1]) * before / step);
                ways.Insert(next, 1);
            }
        }
        return Strip.Of([.. ways.Select(limb.At)], [.. widths]);
    }

    /// <summary>The same, with all widths growing with the build.</summary>
    public static SKPath Of(Puppet puppet, Joints limb, float from, float to, params float[] halfWidths) =>
        Of(limb, from, to, [.. halfWidths.Select(width => width * puppet.Build.Limb)]);
}
