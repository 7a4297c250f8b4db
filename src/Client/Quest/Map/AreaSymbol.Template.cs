using System.Numerics;
using Orvane.UI;

namespace Orvane.Quest;

// The symbol's lights and its animations.
partial class AreaSymbol
{
    const string PATH = "Prefab/Quest/AreaSymbol";

    [Template(PATH)]
    static GameObject Build()
    {
        var root = new GameObject(nameof(AreaSymbol));
        root.Add<Animator>().Model = new AnimatorModel()
            .State("Idle", Idle(), isLoop: true)
            .State("In", Unlit("In").Stretch("Picture", (0, 1.1f, 0), (0.4f, 1, 1, Ease.OutBack)), next: "Idle")
            .State("Out", Unlit("Out").Stretch("Picture", (0, 1, 1), (0.22f, 1.1f, 0, Ease.InBack)))
            .State("NewAppear", Rise(), next: "Idle")
            .State("Vanish", Fall());
        var symbol = root.Add<AreaSymbol>();
        symbol.collider2d = root.Add<HitBox>();
        symbol.addAction = root.Add<AddAction>();
        return symbol
            .With(
                Light("Rays", Skin.Rays.Sprite, height: 1, depth: 0.03f),
                Light("Ring", PaperScraps.Ring, height: 0.1f, depth: 0.02f),
                symbol.spriteRenderer = new GameObject("Picture").Add<SpriteRenderer>(),
                Light("Glow", Skin.Glow.Sprite, height: 0.8f, depth: -0.02f),
                symbol.scraps = Scraps()
            )
            .GameObject;
    }

    static SpriteRenderer Light(string name, Sprite sprite, float height, float depth)
    {
        var light = new GameObject(name).Add<SpriteRenderer>();
        (light.Sprite, light.Color) = (sprite, Theme.Cream.WithAlpha(0));
        light.Transform.LocalPosition = new Vector3(0, height, depth);
        return light;
    }

    static ParticleSystem Scraps()
    {
        var scraps = new GameObject("Scraps").Add<ParticleSystem>();
        scraps.Transform.LocalPosition = new Vector3(0, 0.9f, -0.4f);
        scraps.PlaysOnStart = false;
        scraps.Recipe = new ParticleRecipe
        {
            Sprites = [PaperScraps.Snippet, PaperScraps.Star, PaperScraps.Petal],
            Colors = [Theme.Gold, Theme.Cream, Theme.Crimson],
            IsLoop = false,
            Rate = 0,
            Bursts = [new(0, 60)],
            Area = new Vector2(1),
            Life = (0.7f, 1.1f),
            Speed = (3, 8),
            Size = (0.16f, 0.34f),
            Spread = 200,
            Gravity = new Vector2(0, -6),
            Drag = 0.9f,
            Spin = (-240, 240),
            Tumble = (120, 400),
        };
        return scraps;
    }

    /// <summary>A clip that puts out what an interrupted one has left shining.</summary>
    static Clip Unlit(string name) => new Clip(name).Alpha("Rays", (0, 0)).Alpha("Ring", (0, 0)).Alpha("Glow", (0, 0));

    static Clip Idle() =>
        new Clip("Idle")
            .Stretch("Picture", (0, 1, 1), (1.3f, 0.985f, 1.03f, Ease.InOutSine), (2.6f, 1, 1, Ease.InOutSine))
            .Turn("Picture", (0, 0), (0.65f, 0.8f, Ease.OutSine), (1.95f, -0.8f, Ease.InOutSine), (2.6f, 0, Ease.InSine));

    static Clip Rise()
    {
        const float POP = 0.4f,
            TOP = 0.62f,
            END = 1.6f;
        return Burst("NewAppear", POP, END)
            .Stretch(
                "Picture",
                (0, 0.7f, 0),
                (POP, 0.7f, 0),
                (TOP, 0.9f, 1.35f, Ease.OutQuad),
                (0.8f, 1.1f, 0.88f),
                (1.05f, 1, 1, Ease.OutBack)
            );
    }

    static Clip Fall()
    {
        const float POP = 0.7f,
            END = 1.8f;
        return Burst("Vanish", POP, END)
            .MoveX("Picture", (0, 0), (0.1f, 0.06f), (0.2f, -0.08f), (0.3f, 0.1f), (0.4f, -0.12f), (0.5f, 0.14f), (0.6f, -0.14f), (POP, 0))
            .Stretch("Picture", (0, 1, 1), (POP, 1.12f, 1.12f), (POP + 0.18f, 0, 1.5f, Ease.InQuad));
    }

    /// <summary>Light gathers until the given moment, then a ring, rays and scraps of paper spread from it.</summary>
    static Clip Burst(string name, float at, float end) =>
        new Clip(name, end)
            .Alpha("Glow", (0, 0), (at, 1), (at + 0.35f, 0))
            .Scale("Glow", (0, 0.3f), (at, 1.5f, Ease.InQuad), (at + 0.35f, 2.6f))
            .Alpha("Ring", (0, 0), (at - 0.02f, 0), (at, 1), (at + 0.6f, 0))
            .Stretch("Ring", (at, 0.6f, 0.25f), (at + 0.6f, 4.6f, 1.9f, Ease.OutCubic))
            .Alpha("Rays", (0, 0), (at, 0), (at + 0.15f, 1), (end - 0.4f, 0.9f), (end, 0))
            .Scale("Rays", (at, 0.6f), (end, 2.1f, Ease.OutCubic))
            .Turn("Rays", (0, 0), (end, -40))
            .Call(at, nameof(ThrowScraps));
}
