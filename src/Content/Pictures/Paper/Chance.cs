namespace Orvane.Content.Pictures;

/// <summary>Random numbers that fall the same way on every machine and in every run.</summary>
public sealed class Chance(int seed)
{
    uint state = (uint)seed * 2654435761u + 12345u | 1;

    /// <summary>From 0 up to, not including, 1.</summary>
    public float Next()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / 16777216f;
    }

    public float Between(float least, float most) => least + (most - least) * Next();

    /// <summary>A whole number from 0 to below the count.</summary>
    public int Below(int count) => (int)(Next() * count);

    public T Pick<T>(IReadOnlyList<T> choices) => choices[Below(choices.Count)];

    public bool Is(float likelihood) => Next() < likelihood;
}
