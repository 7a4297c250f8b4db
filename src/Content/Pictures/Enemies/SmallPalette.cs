/*
 * Reduces many colours to at most count representatives, then numbers any colour by its nearest
 * one. The constructor buckets the dots, picks starting colours far apart and refines them; Of
 * only looks up and remembers.
 */
using SkiaSharp;

namespace Orvane.Content.Pictures.Enemies;

/// <summary>The few colours that tell most of a drawing. A small vivid eye counts for more than its size.</summary>
sealed class SmallPalette
{
    const int ROUNDS = 8;

    readonly SKColor[] colors;
    readonly Dictionary<uint, byte> known = [];

    public SmallPalette(IEnumerable<SKColor> dots, int count)
    {
        // Sorting by key keeps ties independent of the order of the dots. The square root damps
        // large areas: 10000 dots weigh 100, 100 dots weigh 10. No dots at all makes MaxBy throw.
        var groups = dots.GroupBy(Coarse)
            .OrderBy(group => group.Key)
            .Select(group => (Color: Mean([.. group.Select(color => (color, 1f))]), Weight: MathF.Sqrt(group.Count())))
            .ToArray();
        var chosen = new List<SKColor> { groups.MaxBy(group => group.Weight).Color };
        while (chosen.Count < Math.Min(count, groups.Length))
            chosen.Add(groups.MaxBy(group => Distance(group.Color, Nearest(chosen, group.Color)) * group.Weight).Color);
        // A colour that attracts no group drops out, so the palette may end smaller than count.
        for (int round = 0; round < ROUNDS; round++)
            chosen = [.. groups.GroupBy(group => Nearest(chosen, group.Color)).Select(group => Mean([.. group]))];
        colors = [.. chosen];
    }

    public IReadOnlyList<SKColor> Colors => colors;

    public byte Of(SKColor color)
    {
        // The number must fit a byte, so count may be 256 at most.
        if (!known.TryGetValue((uint)color, out byte number))
            known[(uint)color] = number = (byte)Array.IndexOf(colors, Nearest(colors, color));
        return number;
    }

    /// <summary>
    /// Keeps five bits per channel: (255, 128, 8) becomes 31, 16, 1.
    /// </summary>
    static int Coarse(SKColor color) => color.Red >> 3 << 10 | color.Green >> 3 << 5 | color.Blue >> 3;

    static SKColor Nearest(IReadOnlyList<SKColor> choices, SKColor color)
    {
        var nearest = choices[0];
        float least = float.MaxValue;
        foreach (var choice in choices)
        {
            float distance = Distance(choice, color);
            if (distance < least)
                (nearest, least) = (choice, distance);
        }
        return nearest;
    }

    static SKColor Mean((SKColor Color, float Weight)[] parts)
    {
        float red = 0,
            green = 0,
            blue = 0,
            sum = 0;
        foreach (var (color, weight) in parts)
            (red, green, blue, sum) = (red + color.Red * weight, green + color.Green * weight, blue + color.Blue * weight, sum + weight);
        return new SKColor((byte)(red / sum), (byte)(green / sum), (byte)(blue / sum));
    }

    /// <summary>
    /// Squared and without alpha; it serves only for comparison.
    /// </summary>
    static float Distance(SKColor one, SKColor other)
    {
        float red = one.Red - other.Red,
            green = one.Green - other.Green,
            blue = one.Blue - other.Blue;
        return red * red + green * green * 1.5f + blue * blue;
    }
}
