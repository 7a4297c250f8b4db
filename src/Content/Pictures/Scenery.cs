using Orvane.Content.Cast;
using Orvane.Content.Making;
using SkiaSharp;

namespace Orvane.Content.Pictures;

/// <summary>
/// Puts the drawn layers of a place together as the object that battles and stories show behind their figures.
/// A maker offers the layers as a sheet each in "scenery/" and the place's scenery number, named "0" for the farthest, then "1" and so on.
/// A layer may leave out what is empty or hidden: then its pivot tells where the middle of the whole place lies.
/// </summary>
public static class Scenery
{
    public const string Folder = "scenery/";

    /// <summary>A layer in pixels, 100 to the unit: the screen shows 720 x 1280 of its middle, more on tall screens and when it shakes.</summary>
    public const int Width = 960,
        Height = 1600;

    /// <summary>Figures stand from here downwards, counted from the layer's upper edge.</summary>
    public const int Horizon = 560;

    const float Farthest = 40,
        Step = 1;

    /// <summary>Plain layers for places that nobody has drawn: a sky, hills and the ground.</summary>
    public static IEnumerable<Sheet> PlainFor(IEnumerable<string> offered)
    {
        var known = offered.ToHashSet();
        foreach (var place in Atlas.Stages.Where(place => !known.Contains(Folder + place.Scenery)))
        {
            float hue = place.Area * 47 % 360;
            yield return Layer(place, 0, canvas =>
            {
                using var paint = new SKPaint();
                using var sky = SKShader.CreateLinearGradient(
                    default,
                    new SKPoint(0, Horizon * 1.2f),
                    [SKColor.FromHsl(hue, 38, 30), SKColor.FromHsl(hue + 30, 55, 72)],
                    SKShaderTileMode.Clamp
                );
                paint.Shader = sky;
                canvas.DrawRect(0, 0, Width, Height, paint);
            });
            yield return Layer(place, 1, canvas => Hills(canvas, SKColor.FromHsl(hue + 20, 30, 44), Horizon - 90, 130, place.Area));
            yield return Layer(place, 2, canvas => Hills(canvas, SKColor.FromHsl(hue + 40, 34, 62), Horizon, 26, place.Area + 5));
        }
    }

    static Sheet Layer(Place place, int number, Action<SKCanvas> draw) =>
        Sheet.Single(Folder + place.Scenery, number.ToString(), Width, Height, draw);

    static void Hills(SKCanvas canvas, SKColor color, float y, float height, int turn)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, Height);
        builder.LineTo(0, y);
        for (int x = 0; x <= Width; x += 24)
            builder.LineTo(x, y - height * (0.5f + 0.5f * MathF.Sin(x * 0.011f + turn)) * (0.6f + 0.4f * MathF.Sin(x * 0.031f + turn * 2)));
        builder.LineTo(Width, Height);
        builder.Close();
        using var hill = builder.Detach();
        new Paper(canvas).Lay(hill, color, 8);
    }

    /// <summary>Lays each place's object into its battle's and its stories' bundles.</summary>
    public static void Pack(Production production, IEnumerable<(Sheet Sheet, Lazy<byte[]> File)> layers)
    {
        foreach (var scenery in layers.GroupBy(layer => layer.Sheet.Bundle))
        {
            string number = scenery.Key[Folder.Length..];
            var drawn = scenery.OrderBy(layer => int.Parse(layer.Sheet.Cuts[0].Name)).ToList();
            Compose(production.Bundles[$"prefab/background/battle/{number}"], number, drawn);
            foreach (var place in Atlas.Places.Where(place => place.Scenery.ToString() == number))
                Compose(production.Bundles[$"prefab/background/storyloom/{place.Area}"], place.Area.ToString(), drawn);
        }
    }

    static void Compose(Parcel parcel, string name, List<(Sheet Sheet, Lazy<byte[]> File)> layers) =>
        parcel.Add(writer =>
        {
            var root = new GameObject(name);
            var known = new Dictionary<object, int>();
            for (int i = 0; i < layers.Count; i++)
            {
                var (sheet, file) = layers[i];
                var area = new Rect(0, 0, sheet.Width, sheet.Height);
                // Only the sprite's number goes into the template; its picture stands beside it.
                var sprite = new Sprite($"{name}_{i}", Engine.Texture.Clear, area);
                known[sprite] = writer.AddSprite(
                    sprite.Name,
                    writer.AddTexture(sprite.Name, file.Value, isShared: true),
                    area,
                    pivot: sheet.Cuts[0].Pivot
                );
                var layer = new GameObject($"Layer{i}");
                layer.Add<SpriteRenderer>().Sprite = sprite;
                layer.SetParent(root, false);
                layer.Transform.LocalPosition = new(0, 0, Farthest - i * Step);
            }
            writer.AddTemplate(name, root, known);
        });
}
