/*
 * Makes a short burst of light from five layers and shows it in four variants. `Blow` puts the
 * project together from single pictures made by `Shape` and from the recipes of `ParticleSample`,
 * which `Once` turns into one-shot bursts. `Build` takes one such project, makes it loop, and
 * hands the same object to four `ParticleFx` players. What sets the copies apart is therefore put
 * on each player and not in the project.
 */
using System.Numerics;

namespace Orvane.Gallery;

/// <summary>A blow of light: flash, ring, sparks and scraps in layers, as battle effects are made.</summary>
public static class EffectSample
{
    /// <summary>
    /// Each read makes a new project with new recipes, so `Build` can change its own without
    /// touching what the next reader gets.
    /// </summary>
    public static FxProject Blow =>
        new()
        {
            Name = "blow",
            Layers =
            [
                Shape(0, PaperScraps.Spark, Color.Hex(0xFFF0C0), 0.25f, 3.2f, Curve.Line(0, 0.4f, 1, 1), isLight: true),
                Shape(
                    0.05f,
                    PaperScraps.Ring,
                    Color.Hex(0xF2BE5A),
                    0.4f,
                    3.6f,
                    new Curve(new CurveKey(0, 0.2f, 0, 2.4f), new CurveKey(1, 1)),
                    isLight: true
                ),
                Shape(
                    0.05f,
                    PaperScraps.Star,
                    Color.Hex(0xFFF3D6),
                    0.35f,
                    1.5f,
                    new Curve(new CurveKey(0, 0.3f, 0, 4), new CurveKey(0.4f, 1), new CurveKey(1, 0.7f)),
                    isLight: false
                ),
                new FxLayer
                {
                    Start = 0.05f,
                    IsLight = true,
                    Recipe = Once(ParticleSample.Sparks),
                },
                new FxLayer { Start = 0.08f, Recipe = Once(ParticleSample.Snippets, 18) },
            ],
        };

    /// <summary>One picture that grows and fades.</summary>
    static FxLayer Shape(float start, Sprite sprite, Color color, float seconds, float size, Curve grows, bool isLight) =>
        new()
        {
            Start = start,
            IsLight = isLight,
            Recipe = new ParticleRecipe
            {
                Sprites = [sprite],
                Colors = [color],
                Rate = 0,
                Bursts = [new Burst(0, 1)],
                Duration = seconds,
                IsLoop = false,
                Life = seconds,
                Speed = 0,
                Size = size,
                SizeOverLife = grows,
                Angle = 12,
            },
        };

    /// <summary>
    /// Changes the recipe it is given and returns that same object. This works because the
    /// properties of `ParticleSample` make a new recipe at each read; a stored recipe passed here
    /// would stay changed.
    /// </summary>
    static ParticleRecipe Once(ParticleRecipe recipe, int count = 0)
    {
        recipe.IsLoop = false;
        // A count of 0 keeps the bursts of the recipe: the sparks stay at 26, while the snippets
        // go from 60 to 18.
        if (count > 0)
            recipe.Bursts = [new Burst(0, count)];
        return recipe;
    }

    /// <summary>The same effect as it is, mirrored and turned, tinted, and slowed down.</summary>
    [Sample("Effect")]
    static GameObject Build()
    {
        var root = new GameObject();
        // Read once and kept: a second read of `Blow` would give a project without the loop and
        // the length of 2 set below.
        var project = Blow;
        (project.IsLoop, project.Duration) = (true, 2);
        Add(new Vector3(-1.7f, 2.5f, 0));
        // `Add` returns the player so that each copy can be altered; the negative X scale mirrors
        // this one.
        var turned = Add(new Vector3(1.7f, 2.5f, 0));
        (turned.Scale, turned.Rotation) = (new Vector3(-0.7f, 0.7f, 1), new Vector3(0, 0, 30));
        Add(new Vector3(-1.7f, -2.5f, 0)).ColorScale = new Vector4(0.5f, 1, 0.9f, 1);
        Add(new Vector3(1.7f, -2.5f, 0)).FrameRate = 24;
        return root;

        ParticleFx Add(Vector3 place)
        {
            var effect = new GameObject("blow").SetParent(root, false).Add<ParticleFx>();
            effect.Project = project;
            effect.Transform.LocalPosition = place;
            return effect;
        }
    }
}
