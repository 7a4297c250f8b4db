using static Orvane.Content.Effects.Fx;
using static Orvane.Content.Effects.Ink;
using static Orvane.Content.Effects.Pieces;

namespace Orvane.Content.Effects;

/// <summary>What a hit of each weapon and element looks like, around the middle of its target unless it says otherwise.</summary>
static class Impacts
{
    /// <summary>An arc; at 0 degrees it cuts from above, at 90 it sweeps along the ground.</summary>
    public static Fx Slash(Ink ink, float size = 3, float degrees = -25) =>
        One(Arc, ink, size, 0.3f).Growing(0.9f, 1.05f).Turned(degrees) + Sparks(ink, size / 3);

    /// <summary>A line through the target, with a ring where it enters.</summary>
    public static Fx Thrust(Ink ink, float size = 3.4f, float degrees = 0) =>
        One(Ring, ink, size * 0.65f, 0.4f).Growing(0.3f).Stretched(0.4f, 1).Turned(degrees)
        + One(Streak, ink, size * 1.15f, 0.36f).Blinking().Turned(180 + degrees).Moving(180 + degrees, 1.6f)
        + Scatter(Spark, ink, 7, 0.36f).Moving(180 + degrees, 11, 50);

    /// <summary>A star, a ring and debris.</summary>
    public static Fx Smash(Ink ink, float size = 2) =>
        One(Ring, ink, size * 1.5f, 0.36f).Growing(0.3f)
        + One(Bang, ink, size, 0.26f)
        + Scatter(Snippet, ink, (int)(size * 5), 0.26f, size * 4.5f);

    public static Fx Pierce(Ink ink, float size = 1.5f) => One(Bang, ink, size * 1.25f, 0.26f) + Sparks(ink, size / 1.6f);

    public static Fx Sparks(Ink ink, float size = 1) => Scatter(Spark, ink, (int)(8 * size), 0.38f, 7 * size, 0.45f);

    /// <summary>Confetti in several inks.</summary>
    public static Fx Confetti(int each, float speed, params Ink[] inks) =>
        Many(inks.Length, i => Scatter(Snippet, inks[i], each, 0.3f, speed, 0.9f).Tumbling());

    /// <summary>At the feet: the ground cracks, stones and dust fly.</summary>
    public static Fx Quake(Ink ink, float size = 3) =>
        One(Crack, ink, size, 0.6f).Flat().Behind()
        + Wreath(Dust, Cream, 6, size * 0.26f, 0.4f, size * 0.9f, 0.45f).Upright().Flat().Stretched(1, 1)
        + Scatter(Rock, ink, (int)(size * 2.5f), 0.4f).Moving(90, 7.5f, 100).Falling(22);

    /// <summary>At the feet: a ring that runs outwards.</summary>
    public static Fx Ripple(Ink ink, float size = 3) => One(Ring, ink, size, 0.5f).Growing(0.2f).Flat().Behind();

    /// <summary>At the feet: flames before and behind the target.</summary>
    public static Fx Blaze(Ink ink, float size = 1.5f) =>
        One(Flame, ink, size * 1.3f, 0.65f).Rooted().Flickering(3).Behind()
        + Many(3, i =>
            One(Flame, ink, size * 0.55f, 0.5f).Rooted().Flickering(2).At((i - 1) * size * 0.45f, i % 2 * -0.15f).After(i * 0.05f)
        )
        + Stream(Snippet, ink, 12, 0.2f, 0.3f, size, size, 0.5f).Tumbling().Charring().At(0, size * 0.8f);

    public static Fx Splash(Ink ink, float size = 2.6f) =>
        Wreath(Drop, ink, 9, size * 0.3f, 0.2f, size * 1.8f, 0.4f)
        + Scatter(Drop, ink, 10, 0.34f).Moving(90, size * 3.6f, 110).Falling(20).Pointing()
        + Scatter(Bubble, ink, 6, 0.3f, 4);

    /// <summary>At the feet: shards or stakes shoot up in a fan.</summary>
    public static Fx Spikes(Piece piece, Ink ink, float size = 0.8f) =>
        Many(5, i =>
            One(piece, ink, size * (1 - Math.Abs(i - 2) * 0.2f), 0.6f)
                .Rooted()
                .Turned((2 - i) * 17)
                .At((i - 2) * size * 0.4f, -0.1f)
                .After(i % 3 * 0.04f)
        );

    /// <summary>At the feet: lightning from above.</summary>
    public static Fx Lightning(Ink ink, float size = 1.3f) =>
        Ripple(ink, size * 2.2f) + One(Bolt, ink, size, 0.4f).Rooted().Stretched(1, 1).Flickering(3) + Sparks(ink, size).At(0, 0.4f);

    /// <summary>At the feet: a funnel of wind.</summary>
    public static Fx Whirlwind(Ink ink, float size = 2, float life = 0.6f) =>
        Many(5, i =>
            One(Ring, ink, size * (0.4f + i * 0.17f), life)
                .Flat()
                .Turned(i % 2 * 16 - 8)
                .Spinning(26 - i % 2 * 52)
                .At(0, i * size * 0.24f)
                .After(i * 0.04f)
        ) + Stream(Foliage, Leaf, 14, 0.34f, life * 0.6f, size, size * 0.6f, 0.45f).Tumbling().At(0, size * 0.4f);

    public static Fx Radiance(Ink ink, float size = 3.4f) =>
        One(Rays, ink, size, 0.6f).Spinning(50).Behind()
        + One(Spark, ink, size * 0.3f, 0.3f)
        + Scatter(Starlet, ink, 9, 0.36f, size * 2.4f);

    public static Fx Gloom(Ink ink, float size = 3) =>
        One(Blot, ink, size, 0.5f).Spinning(-40) + Wreath(Drop, ink, 7, size * 0.2f, size * 0.3f, size, 0.45f);

    /// <summary>At the feet: a soft light in which something rises.</summary>
    public static Fx Blessing(Piece piece, Ink ink, float size = 0.4f) =>
        One(Beam, ink, 1.1f, 0.8f).Rooted().Behind() + Ripple(ink, 2.2f) + Stream(piece, ink, 9, size, 0.4f, 1.3f, 0.8f).At(0, 0.5f);

    /// <summary>Jaws that close after a tenth of a second.</summary>
    public static Fx Bite(Ink ink, float size = 2.2f) =>
        Many(2, jaw =>
            One(Fangs, ink, size, 0.1f).Turned(jaw * 180).At(0, (0.5f - jaw) * size * 0.2f).From(0, (0.5f - jaw) * size * 0.9f)
            + One(Fangs, ink, size, 0.3f).Growing(1).Turned(jaw * 180).At(0, (0.5f - jaw) * size * 0.2f).After(0.1f)
        );

    /// <summary>Many that fall slantwise on the target; the first arrive after a quarter of a second.</summary>
    public static Fx Hail(Piece piece, Ink ink, int count, float size, float seconds) =>
        Stream(piece, ink, count, size, seconds, 1.3f, 0.9f, 0.25f).Pointing().From(1.6f, 4.5f);

    /// <summary>A projectile for a flight of so many seconds, with a trail.</summary>
    public static Fx Missile(Piece head, Ink ink, float size, float seconds, Piece? trail = null) =>
        Trail(trail ?? Spark, ink, (int)(seconds * 50), 0.42f, seconds) + One(head, ink, size * 1.35f, seconds).Flying();
}
