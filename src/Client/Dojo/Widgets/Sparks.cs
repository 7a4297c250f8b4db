using System.Numerics;
using Orvane.UI;

namespace Orvane.Dojo;

/// <summary>Particles on a screen, in pixels. They are drawn right in front of their canvas, and behind the next dialog.</summary>
public sealed class Sparks : Component
{
    static readonly Color[] festive = [Theme.Gold, Theme.Cream, Theme.Crimson, Theme.Apricot];

    protected override void OnUpdate()
    {
        // A dialog lies inside its view's canvas and shares that one's camera, but has its own place in the order.
        var canvas = GetInParents<Canvas>()!;
        while (canvas is { SortsItself: false, Outer: { } outer })
            canvas = outer;
        var outermost = canvas;
        while (outermost.Outer is { } outer)
            outermost = outer;
        var particles = Need<ParticleSystem>();
        GameObject.Layer = outermost.GameObject.Layer;
        particles.SortingLayer = canvas.SortingLayer;
        particles.SortingOrder = canvas.SortingOrder;
    }

    /// <summary>One burst of stars and confetti in all directions.</summary>
    public static ParticleSystem Burst(string name, int count = 60, float speed = 900) =>
        Of(
            name,
            new()
            {
                Sprites = [PaperScraps.Star, PaperScraps.Snippet, PaperScraps.Petal],
                Colors = festive,
                IsLoop = false,
                Rate = 0,
                Bursts = [new(0, count)],
                Area = new(60),
                IsRound = true,
                Spread = 360,
                Life = (0.7f, 1.3f),
                Speed = (speed * 0.35f, speed),
                Size = (18, 40),
                Drag = 1.6f,
                Gravity = new(0, -260),
                Spin = (-240, 240),
                Tumble = (120, 420),
            }
        );

    /// <summary>Sparks that fly from a circle into its middle.</summary>
    public static ParticleSystem Gathering(string name, float radius) =>
        Of(
            name,
            new()
            {
                Sprites = [PaperScraps.Spark, PaperScraps.Star],
                Colors = [Theme.Gold, Theme.Cream],
                Rate = 50,
                Area = new(radius * 2),
                IsRing = true,
                Life = 0.6f,
                Speed = (-radius * 1.5f, -radius),
                Size = (14, 34),
                AlphaOverLife = Curve.Hop,
            }
        );

    /// <summary>Sparks that rise from a line.</summary>
    public static ParticleSystem Rising(string name, float width, float rate = 24) =>
        Of(
            name,
            new()
            {
                Sprites = [PaperScraps.Spark, PaperScraps.Star],
                Colors = [Theme.Gold, Theme.Cream],
                Rate = rate,
                Area = new(width, 60),
                Spread = 8,
                Life = (1, 1.8f),
                Speed = (260, 560),
                Size = (12, 30),
                Spin = (-90, 90),
                AlphaOverLife = Curve.Hop,
            }
        );

    /// <summary>Clouds of dust: one puff, or so many a second.</summary>
    public static ParticleSystem Dust(string name, float size, float rate = 0) =>
        Of(
            name,
            new()
            {
                Sprites = [PaperScraps.Puff],
                Colors = [Theme.Cream, Theme.Apricot],
                IsLoop = rate > 0,
                Rate = rate,
                Bursts = rate > 0 ? [] : [new(0, 9)],
                Area = new(size),
                IsRound = true,
                Spread = 360,
                Life = (0.35f, 0.7f),
                Speed = (size, size * 2.4f),
                Size = (size * 0.7f, size * 1.2f),
                Drag = 2,
            }
        );

    static ParticleSystem Of(string name, ParticleRecipe recipe)
    {
        var particles = GameObject.Ui(name).Add<Sparks>().GameObject.Add<ParticleSystem>();
        particles.Recipe = recipe;
        particles.Transform.LocalPosition = new Vector3(0, 0, -1);
        return particles;
    }
}
