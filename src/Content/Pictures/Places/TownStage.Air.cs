using System.Numerics;

namespace Orvane.Content.Pictures.Places;

// What is in the air: smoke, petals, sparks of water and light.
sealed partial class TownStage
{
    static readonly Curve comesAndGoes = new(
        new CurveKey(0, 0, 0, 4),
        new CurveKey(0.3f, 1),
        new CurveKey(0.7f, 1),
        new CurveKey(1, 0, -4, 0)
    );

    void Blow(Layer layer, string name, float x, float y, ParticleRecipe recipe, bool isLight = false)
    {
        var source = new GameObject(name);
        var particles = source.Add<ParticleSystem>();
        particles.Recipe = recipe;
        if (isLight)
            particles.SharedMaterial = light;
        source.SetParent(layer.Object, false);
        source.Transform.LocalPosition = new Vector3(ToWorld(x, y) - layer.Place, -0.05f);
    }

    void Smoke(Layer layer, float x, float y, float size) =>
        Blow(
            layer,
            "Smoke",
            x,
            y,
            new ParticleRecipe
            {
                Name = "Smoke",
                Sprites = [sprites["puff"]],
                Colors = [Color.Hex(0xFFE9DA, 0.75f), Color.Hex(0xF3C6C0, 0.7f), Color.Hex(0xE0AFC4, 0.65f)],
                Rate = 1.5f,
                Life = (4.5f, 6.5f),
                Speed = (0.34f * size, 0.46f * size),
                Direction = 82,
                Spread = 14,
                Size = (0.34f * size, 0.5f * size),
                Sway = (0.04f, 0.14f),
                Spin = (-24, 24),
                Angle = (0, 360),
                SizeOverLife = Curve.Line(0, 0.4f, 1, 1.7f),
                AlphaOverLife = comesAndGoes,
            }
        );

    void Spray(Layer layer, float x, float y) =>
        Blow(
            layer,
            "Spray",
            x,
            y,
            new ParticleRecipe
            {
                Name = "Spray",
                Sprites = [sprites["spark"]],
                Colors = [Color.Hex(0xE6FBFF), Color.Hex(0xFFF6DC)],
                Rate = 26,
                Life = (0.6f, 0.95f),
                Speed = (0.7f, 1.3f),
                Direction = 90,
                Spread = 70,
                Gravity = new Vector2(0, -2.6f),
                Size = (0.05f, 0.1f),
                Spin = (-200, 200),
            }
        );

    void Petals(GameObject root) =>
        Blow(
            Far(root, "Petals", 0.2f, -0.2f),
            "Petals",
            420,
            -80,
            new ParticleRecipe
            {
                Name = "Petals",
                Sprites = [sprites["petal"]],
                Colors = [Color.Hex(0xFFC2CC), Color.Hex(0xFFE3D6), Color.Hex(0xF58C9C), Color.Hex(0xFFC46B)],
                Rate = 1.5f,
                Life = (13, 19),
                Speed = (0.6f, 0.9f),
                Direction = -104,
                Spread = 22,
                Area = new Vector2(20, 4),
                Size = (0.12f, 0.2f),
                Sway = (0.4f, 1),
                Tumble = (60, 190),
                Spin = (-70, 70),
                AlphaOverLife = comesAndGoes,
            }
        );

    void Stars(Layer layer) =>
        Blow(
            layer,
            "Stars",
            360,
            -560,
            new ParticleRecipe
            {
                Name = "Stars",
                Sprites = [sprites["spark"]],
                Colors = [Color.Hex(0xFFF3C4), Color.White, Color.Hex(0xFFD0DC)],
                Rate = 14,
                Life = (4, 9),
                Speed = 0,
                Area = new Vector2(16, 15),
                Size = (0.05f, 0.15f),
                AlphaOverLife = comesAndGoes,
            }
        );

    /// <summary>Wishes that rise from the castle's hill.</summary>
    void SkyLanterns(Layer layer) =>
        Blow(
            layer,
            "SkyLanterns",
            372,
            560,
            new ParticleRecipe
            {
                Name = "SkyLanterns",
                Sprites = [sprites["skylantern"]],
                Rate = 0.55f,
                Life = (26, 34),
                Speed = (0.26f, 0.42f),
                Direction = 88,
                Spread = 26,
                Area = new Vector2(15, 0.6f),
                Size = (0.13f, 0.24f),
                Sway = (0.04f, 0.16f),
                AlphaOverLife = comesAndGoes,
            }
        );

    void Fireflies(Layer layer, float x, float y) =>
        Blow(
            layer,
            "Fireflies",
            x,
            y,
            new ParticleRecipe
            {
                Name = "Fireflies",
                Sprites = [sprites["halo"]],
                Colors = [Color.Hex(0xE9FF9A, 0.8f), Color.Hex(0xFFE07A, 0.8f)],
                Rate = 5,
                Life = (3, 6),
                Speed = (0.1f, 0.3f),
                Spread = 360,
                Area = new Vector2(17, 3),
                Size = (0.12f, 0.26f),
                Sway = (0.2f, 0.7f),
                AlphaOverLife = comesAndGoes,
            },
            isLight: true
        );
}
