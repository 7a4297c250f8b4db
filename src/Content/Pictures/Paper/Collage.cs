using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>Lays many small pictures on one texture, row by row, the highest first: whoever shows them together draws them in one step.</summary>
public static class Collage
{
    const int Width = 2048,
        Gap = 4;

    public static Sheet Of(string bundle, IEnumerable<Scrap> scraps)
    {
        var places = new List<(Scrap Scrap, SKRectI Area)>();
        int x = Gap,
            y = Gap,
            height = 0;
        foreach (var scrap in scraps.OrderByDescending(scrap => scrap.Height).ThenBy(scrap => scrap.Name, StringComparer.Ordinal))
        {
            if (x + scrap.Width + Gap > Width)
                (x, y, height) = (Gap, y + height + Gap, 0);
            places.Add((scrap, SKRectI.Create(x, y, scrap.Width, scrap.Height)));
            x += scrap.Width + Gap;
            height = Math.Max(height, scrap.Height);
        }
        int width = places.Max(place => place.Area.Right) + Gap;
        return new Sheet(
            bundle,
            width,
            y + height + Gap,
            canvas =>
            {
                foreach (var (scrap, area) in places)
                {
                    canvas.Save();
                    // Patterns run on over their edges, so that no seam shows between two tiles.
                    canvas.ClipRect(SKRect.Inflate(area, Gap / 2, Gap / 2));
                    canvas.Translate(area.Left, area.Top);
                    scrap.Draw(canvas);
                    canvas.Restore();
                }
            },
            [.. places.Select(place => new Cut(place.Scrap.Name, place.Area, place.Scrap.Border))]
        );
    }
}

/// <summary>A small picture that shares a texture with others.</summary>
public sealed record Scrap(string Name, int Width, int Height, Action<SKCanvas> Draw, Border Border = default);
