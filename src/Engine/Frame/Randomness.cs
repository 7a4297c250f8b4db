namespace Engine;

/// <summary>The game's one seeded source of chance.</summary>
public static class Randomness
{
    static Random source = new(1);

    public static void Seed(int seed) => source = new Random(seed);

    /// <summary>The end is left out.</summary>
    public static int Range(int from, int to) => to <= from ? from : source.Next(from, to);

    /// <summary>The end is included.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    public static void Shuffle<T>(Span<T> things) => source.Shuffle(things);

    /// <summary>0 to 1, both included.</summary>
    public static float Value => source.Next(0, 1 << 24) / (float)((1 << 24) - 1);
}
