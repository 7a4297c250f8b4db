/*
 * Offers four particle recipes and a stage that shows them together. Each recipe is a property
 * that makes a new object at every read, so a caller may alter what it gets, as `EffectSample`
 * does with the sparks and snippets. `Build` gives each recipe a `ParticleSystem` of its own below
 * one root, and only the sparks get a material of their own.
 */
using System.Numerics;

namespace Orvane.Gallery;

/// <summary>Petals, paper snippets, sparks and smoke side by side: recipes to start from.</summary>
public static class ParticleSample
{
    /// <summary>
    /// Shared between recipes, so a change can show in several places: cream is used by the petals,
    /// snippets and smoke, pink by the petals and snippets, gold by the snippets and sparks.
    /// </summary>
    static readonly Color pink = Color.Hex(0xF4A6B4),
        cream = Color.Hex(0xFFF3D6),
        gold = Color.Hex(0xF2BE5A),
        crimson = Color.Hex(0xB0263A),
        teal = Color.Hex(0x3FA39A);

    /// <summary>Petals that drift down over the whole width.</summary>
    public static ParticleRecipe Petals =>
        new()
        {
            Name = "petals",
            Sprites = [PaperScraps.Petal],
            Colors = [pink, cream, Color.Hex(0xF7C4C8)],
            Rate = 7,
            Area = new Vector2(8, 0.5f),
            Life = (6, 8),
            Speed = (0.7f, 1.2f),
            Direction = -100,
            Spread = 25,
            Size = (0.16f, 0.3f),
            Angle = (0, 360),
            Spin = (-60, 60),
            Tumble = (40, 160),
            Sway = (0.3f, 0.9f),
        };

    /// <summary>A handful of coloured paper, thrown up.</summary>
    public static ParticleRecipe Snippets =>
        new()
        {
            Name = "snippets",
            Sprites = [PaperScraps.Snippet, PaperScraps.Snippet, PaperScraps.Star],
            Colors = [crimson, gold, teal, cream, pink],
            Rate = 0,
            Bursts = [new Burst(0, 60)],
            Duration = 2.5f,
            Life = (1.8f, 2.6f),
            Speed = (3, 7),
            Direction = 90,
            Spread = 70,
            Gravity = new Vector2(0, -4),
            Drag = 0.55f,
            Size = (0.12f, 0.26f),
            Angle = (0, 360),
            Spin = (-200, 200),
            Tumble = (200, 700),
            Sway = (0.2f, 0.8f),
        };

    /// <summary>Sparks that fly off in all directions.</summary>
    public static ParticleRecipe Sparks =>
        new()
        {
            Name = "sparks",
            Sprites = [PaperScraps.Spark],
            Colors = [gold, Color.Hex(0xFFE9B0)],
            Rate = 0,
            Bursts = [new Burst(0, 26)],
            Duration = 1.2f,
            Life = (0.3f, 0.7f),
            Speed = (3, 6),
            Spread = 360,
            Area = new Vector2(0.3f),
            IsRound = true,
            Gravity = new Vector2(0, -3),
            Drag = 0.8f,
            Size = (0.08f, 0.16f),
            Stretch = 0.35f,
            SizeOverLife = Curve.Line(0, 1, 1, 0.3f),
        };

    /// <summary>Smoke that rises and spreads.</summary>
    public static ParticleRecipe Smoke =>
        new()
        {
            Name = "smoke",
            Sprites = [PaperScraps.Puff],
            Colors = [cream.WithAlpha(0.45f), Color.Hex(0xE8CFC0, 0.4f)],
            Rate = 9,
            Area = new Vector2(0.5f, 0),
            Life = (1.6f, 2.4f),
            Speed = (0.5f, 0.9f),
            Spread = 30,
            Size = (0.6f, 0.9f),
            Spin = (-20, 20),
            SizeOverLife = Curve.Line(0, 0.5f, 1, 1.8f),
            AlphaOverLife = new(new CurveKey(0, 0, 0, 6), new CurveKey(0.2f, 1), new CurveKey(1, 0, -1.5f)),
        };

    [Sample("Particles")]
    static GameObject Build()
    {
        // The places belong to the recipes: each system stands where its particles have room to
        // move in their direction.
        var root = new GameObject();
        // High up, because the petals travel downwards: 90 degrees points up, so their -100 points
        // down and slightly to the left.
        Add("petals", Petals, new Vector3(0, 6.6f, 0));
        // With a rate of 0 the paper comes only from its burst of 60, thrown up from here and
        // pulled back by a gravity of -4.
        Add("snippets", Snippets, new Vector3(0, -1.5f, 0));
        // Low down, since smoke rises. Its alpha reaches full at 0.2 of its life and falls to zero
        // at the end, so a puff that lives 2 seconds is fully there after 0.4.
        Add("smoke", Smoke, new Vector3(-2, -4.5f, 0));
        // Additive blending adds the sparks to what lies behind them, so they brighten where they
        // overlap. The material is made for this system alone and leaves the other three as they
        // are.
        Add("sparks", Sparks, new Vector3(2, -4, 0)).SharedMaterial = new Material(Shader.Sprite)
        {
            Name = "Light",
            Blend = BlendMode.Additive,
        };
        return root;

        ParticleSystem Add(string name, ParticleRecipe recipe, Vector3 place)
        {
            // The object gets its parent before its position, so the place is counted from the
            // root.
            var system = new GameObject(name).SetParent(root, false).Add<ParticleSystem>();
            system.Recipe = recipe;
            system.Transform.LocalPosition = place;
            return system;
        }
    }
}
