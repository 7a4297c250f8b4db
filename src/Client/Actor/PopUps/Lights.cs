/*
 * Builds the glowing effects around a figure from sprites, particles and short clips; each call
 * returns a new object for the caller to place. Picture and Particles make the parts, and Group
 * joins them under one root that gets an Animator with a single state. Clips find the parts by
 * name below that root, so the name in a clip and the name given to Picture have to agree. Once
 * marks the lights that play a single time; Ready and Standby go without it and loop.
 */
using System.Numerics;
using Orvane.UI;

namespace Orvane.Battle;

/// <summary>The lights around a combatant. Each has a shape of its own, so that a still picture tells them apart. Sizes are in the figure's units.</summary>
static class Lights
{
    /// <summary>
    /// FEET is a height, the other two are depths, where a smaller z lies nearer to the viewer.
    /// Inspiration multiplies IN_FRONT to put its rays at -0.02, the glow at -0.04 and the lantern
    /// at -0.06, so that no two share a depth.
    /// </summary>
    const float FEET = -0.2f,
        BEHIND = 0.02f,
        IN_FRONT = -0.02f;

    /// <summary>
    /// The flame colour serves both the petals of Standby and the second ring of Attack, so a
    /// change shows in both.
    /// </summary>
    static readonly Color flame = Color.Hex(0xFF7A2E),
        charge = Color.Hex(0x6FF0E0);

    /// <summary>The gauge is full: a gold ring on the ground and a calm halo, with a few stars.</summary>
    public static GameObject Ready() =>
        Group(
            "Ready",
            new Clip("Breathe").Scale("Halo", (0, 1), (0.6f, 1.15f, Ease.InOutSine), (1.2f, 1, Ease.InOutSine)),
            isLoop: true,
            Picture("Halo", Skin.Glow.Sprite, Theme.Gold, new(0.7f, 0.8f), 0),
            Picture("Ring", PaperScraps.Ring, Theme.Gold, new(0.5f, 0.18f), FEET),
            Particles(
                new()
                {
                    Sprites = [PaperScraps.Star],
                    Colors = [Theme.Gold, Theme.Cream],
                    Rate = 6,
                    Area = new(0.4f, 0.1f),
                    Life = (0.7f, 1.1f),
                    Speed = (0.3f, 0.45f),
                    Spread = 6,
                    Size = (0.05f, 0.08f),
                },
                FEET,
                IN_FRONT
            )
        );

    /// <summary>The overdrive is chosen: the figure stands in flames.</summary>
    public static GameObject Standby() =>
        Group(
            "Standby",
            new Clip("Flicker").Scale("Heat", (0, 1), (0.12f, 1.12f), (0.24f, 1)),
            isLoop: true,
            Picture("Heat", Skin.Glow.Sprite, Theme.Crimson, new(0.85f, 0.95f), 0.02f),
            Particles(
                new()
                {
                    Sprites = [PaperScraps.Petal],
                    Colors = [Theme.Crimson, flame, flame, Theme.Gold],
                    Rate = 60,
                    Area = new(0.42f, 0.1f),
                    Life = (0.4f, 0.7f),
                    Speed = (0.6f, 1),
                    Spread = 10,
                    Size = (0.14f, 0.22f),
                    SizeOverLife = Curve.Line(0, 1, 1, 0.2f),
                },
                FEET + 0.05f,
                BEHIND / 2
            )
        );

    /// <summary>The overdrive is fired: crimson rays, and two rings that run outwards.</summary>
    public static GameObject Attack()
    {
        // In seconds. The rays and the second ring last until then; the first ring is through at
        // 0.5.
        const float END = 0.8f;
        // Scale and turn address the holder, but alpha addresses the Picture below it, where the
        // renderer with the colour sits. The rings overlap: the first grows until 0.5 s, the
        // second from 0.15 s to 0.8 s, and each starts to fade while it is still growing.
        var clip = new Clip("Burst", END)
            .Scale("Rays", (0, 0.2f), (0.2f, 1, Ease.OutCubic), (END, 1.15f))
            .Turn("Rays", (0, 0), (END, 30))
            .Alpha("Rays/Picture", (0.45f, 1), (END, 0))
            .Scale("First", (0, 0.1f), (0.5f, 1, Ease.OutCubic))
            .Alpha("First/Picture", (0.25f, 1), (0.5f, 0))
            .Scale("Second", (0.15f, 0), (END, 1, Ease.OutCubic))
            .Alpha("Second/Picture", (0.5f, 1), (END, 0));
        return Once(
            Group(
                "OverDriveAttack",
                clip,
                isLoop: false,
                Picture("Rays", Skin.Rays.Sprite, Theme.Crimson, new(1.7f), 0),
                Picture("First", PaperScraps.Ring, Theme.Cream, new(1.3f), 0, IN_FRONT),
                Picture("Second", PaperScraps.Ring, flame, new(1.1f), 0, IN_FRONT)
            )
        );
    }

    /// <summary>The gauge gains: small blue-green sparks are drawn into the figure.</summary>
    public static GameObject Filling() =>
        Once(
            Particles(
                new()
                {
                    Sprites = [PaperScraps.Spark],
                    Colors = [charge, Theme.Cream],
                    Rate = 0,
                    Bursts = [new(0, 10)],
                    IsLoop = false,
                    Duration = 0.45f,
                    Area = new(0.7f),
                    IsRing = true,
                    Life = 0.4f,
                    Speed = -0.75f,
                    Size = 0.09f,
                },
                0,
                IN_FRONT
            )
        );

    /// <summary>An idea: a lantern lights up over the head.</summary>
    public static GameObject Inspiration()
    {
        // The lantern takes 0.2 s to appear, rests for 0.75 s and needs 0.25 s to vanish.
        const float LIT = 0.2f,
            FADE = 0.95f,
            END = 1.2f;
        // The rays follow the lantern's timing: they open at 0.1 s, halfway through its entrance,
        // and are full at 0.4 s. Their turn runs on to the end, so something still moves while the
        // lantern rests.
        var clip = new Clip("Idea", END)
            .Scale("Lantern", (0, 0), (LIT, 1, Ease.OutBack), (FADE, 1), (END, 0, Ease.InBack))
            .Scale("Rays", (LIT / 2, 0), (LIT * 2, 1, Ease.OutCubic), (FADE, 1), (END, 0))
            .Turn("Rays", (0, 0), (END, -35))
            .Scale("Glow", (0, 0), (LIT, 1), (FADE, 1), (END, 0));
        return Once(
            Group(
                "Inspiration",
                clip,
                isLoop: false,
                Picture("Rays", Skin.Rays.Sprite, Theme.Cream, new(0.95f), 0, IN_FRONT),
                Picture("Glow", Skin.Glow.Sprite, Theme.Gold, new(0.6f), 0, IN_FRONT * 2),
                Picture("Lantern", Skin.Summon.Sprite, Color.White, new(0.28f), 0, IN_FRONT * 3)
            )
        );
    }

    static GameObject Group(string name, Clip clip, bool isLoop, params ReadOnlySpan<GameObject> parts)
    {
        var root = new GameObject(name);
        foreach (var part in parts)
            part.SetParent(root, false);
        // The Animator belongs on the root because paths such as "Rays/Picture" start below it.
        root.Add<Animator>().Model = new AnimatorModel().State(clip.Name, clip, isLoop);
        return root;
    }

    /// <summary>The picture stands in an object of its own, whose scale is left to clips.</summary>
    static GameObject Picture(string name, Sprite sprite, Color color, Vector2 size, float y, float z = BEHIND)
    {
        var holder = new GameObject(name);
        holder.Transform.LocalPosition = new Vector3(0, y, z);
        var picture = new GameObject("Picture").SetParent(holder, false).Add<SpriteRenderer>();
        picture.Sprite = sprite;
        picture.Color = color;
        // Dividing by the sprite's own size makes the result independent of the sprite: one that
        // is 2 units wide gets 0.25 to appear 0.5 wide. The holder's scale multiplies this, so a
        // clip's 1 means exactly the given size. On a single object the clip would overwrite the
        // fit.
        picture.Transform.LocalScale = new Vector3(size / sprite.Bounds.Size, 1);
        return holder;
    }

    /// <summary>
    /// No clip scales particles here, so they need no holder and the position goes straight onto
    /// the system's own object.
    /// </summary>
    static GameObject Particles(ParticleRecipe recipe, float y, float z)
    {
        var particles = new GameObject("Particles").Add<ParticleSystem>();
        particles.Recipe = recipe;
        particles.Transform.LocalPosition = new Vector3(0, y, z);
        return particles.GameObject;
    }

    /// <summary>
    /// Takes a finished light and returns the same object, so it can wrap a Group as well as bare
    /// Particles, as in Filling, which has no Animator.
    /// </summary>
    static GameObject Once(GameObject light)
    {
        light.Add<OneShotAnimation>().target = light;
        return light;
    }
}
