using System.Numerics;

namespace Engine;

/// <summary>A number between two ends, drawn anew for each particle.</summary>
public record struct Between(float Least, float Most)
{
    public static implicit operator Between(float value) => new(value, value);

    public static implicit operator Between((float Least, float Most) ends) => new(ends.Least, ends.Most);

    internal readonly float Pick(Random chance) => Least + (Most - Least) * chance.NextSingle();
}

/// <summary>This many particles at once, at a second of each round.</summary>
public record struct Burst(float Time, int Count);

/// <summary>
/// How particles of one kind look and fly. Lengths are in the units of the object that they come from, angles in degrees.
/// <code>new ParticleRecipe { Sprites = petals, Rate = 12, Area = new(7, 0), Life = (4, 6), Speed = 1, Direction = -90, Tumble = (90, 200) }</code>
/// </summary>
public sealed class ParticleRecipe : Asset
{
    /// <summary>Each particle takes one. They should share a texture; then all are drawn at once.</summary>
    public Sprite[] Sprites = [];

    /// <summary>Above 0 the sprites are the pages of a flip-book, through which each particle goes so many times in its life.</summary>
    public int FlipBookRounds;

    /// <summary>Each particle takes one of these colours.</summary>
    public Color[] Colors = [Color.White];

    /// <summary>Colours spread evenly over the life and blended; they multiply the particle's own.</summary>
    public Color[] ColorOverLife = [];

    /// <summary>Seconds of a round.</summary>
    public float Duration = 1;
    public bool IsLoop = true;

    /// <summary>Particles a second.</summary>
    public float Rate = 10;
    public Burst[] Bursts = [];
    public int Most = 500;

    /// <summary>Where they appear: anywhere in a rectangle of this size, or in the ellipse within it.</summary>
    public Vector2 Area;
    public bool IsRound;

    /// <summary>They appear on the ellipse's edge and fly outwards, inwards with a negative speed. Those of a burst are spaced evenly.</summary>
    public bool IsRing;

    public Between Life = 1,
        Speed = 1,
        Size = 0.2f;

    /// <summary>Where they fly to: 0 is right, 90 up; Spread is the angle that they keep to. From a round area 360 flies outwards.</summary>
    public float Direction = 90,
        Spread = 30;

    public Vector2 Gravity;

    /// <summary>The share of speed lost in a second.</summary>
    public float Drag;

    /// <summary>Swings to and fro sideways, as falling paper does.</summary>
    public Between Sway = 0;

    public Between Angle = 0,
        Spin = 0;

    /// <summary>Degrees a second by which a snippet turns over and shows its edge.</summary>
    public Between Tumble = 0;

    /// <summary>Lies along its flight, longer with its speed: sparks.</summary>
    public float Stretch;

    /// <summary>Its right side points the way that it flies, before its angle is added.</summary>
    public bool FacesFlight;

    /// <summary>The point of the sprite that stands at the particle's place, from the lower left corner.</summary>
    public Vector2 Pivot = new(0.5f);

    /// <summary>Over the life from 0 to 1; they multiply the size on one axis, and a negative value mirrors.</summary>
    public Curve? WidthOverLife,
        HeightOverLife;

    /// <summary>Over the life from 0 to 1, both multiplied.</summary>
    public Curve SizeOverLife = Curve.Constant(1),
        AlphaOverLife = new(new CurveKey(0, 1), new CurveKey(0.7f, 1, 0, -3.333f), new CurveKey(1, 0, -3.333f));
}
