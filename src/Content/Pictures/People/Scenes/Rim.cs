using SkiaSharp;

namespace Orvane.Content.Pictures.People;

/// <summary>How the opening of a stage frame is cut: one step of the edge, repeated all around.</summary>
/// <param name="Count">Steps around the opening.</param>
/// <param name="Step">Points of one step: how far along, how far from the middle (1 is the opening's size), sharp or not.</param>
public sealed record Rim(int Count, params (float Way, float Reach, bool IsSharp)[] Step)
{
    public static readonly Rim Leaves = new(26, (0, 1.06f, true), (0.3f, 0.97f, false), (0.62f, 0.84f, true), (0.7f, 0.98f, false)),
        Clouds = new(17, (0, 1.04f, true), (0.25f, 0.95f, false), (0.7f, 0.95f, false)),
        Feathers = new(30, (0, 1.08f, true), (0.3f, 1, false), (0.5f, 0.86f, true), (0.72f, 1, false)),
        Waves = new(15, (0, 1.02f, false), (0.35f, 0.98f, false), (0.62f, 0.86f, true), (0.66f, 0.95f, false)),
        Curtain = new(18, (0, 1.05f, true), (0.5f, 0.93f, false)),
        Thorns = new(16, (0, 1.02f, false), (0.4f, 0.98f, true), (0.5f, 0.82f, true), (0.56f, 0.99f, true)),
        Cogs = new(26, (0, 1.03f, true), (0.46f, 1.03f, true), (0.54f, 0.92f, true), (0.94f, 0.92f, true)),
        Icicles = new(24, (0, 1.03f, false), (0.36f, 0.98f, false), (0.52f, 0.8f, true), (0.68f, 0.98f, false)),
        Glass = new(13, (0, 1.06f, true), (0.34f, 0.9f, true), (0.62f, 1.02f, true), (0.8f, 0.88f, true));

    /// <summary>A sheet that covers the whole picture but for the opening.</summary>
    public SKPath Frame(SKPoint middle, float radiusX, float radiusY, Chance chance)
    {
        float start = chance.Between(0, 360),
            step = 360f / Count;
        var points = new List<Knot>();
        for (int i = 0; i < Count; i++)
        {
            float waver = chance.Between(0.94f, 1.05f);
            foreach (var (way, reach, isSharp) in Step)
            {
                var (sin, cos) = MathF.SinCos((start + (i + way) * step) * MathF.PI / 180);
                points.Add(new Knot(middle.X + cos * radiusX * reach * waver, middle.Y + sin * radiusY * reach * waver, isSharp));
            }
        }
        using var opening = Shape.Blob(points);
        // Cut-ins look at a part of the stage from so near that its sheets must reach far.
        using var sheet = Shape.Box(-900, -40, Figure.WIDTH + 1800, Figure.HEIGHT + 80);
        return sheet.Op(opening, SKPathOp.Difference);
    }
}
