namespace Orvane.Model;

/// <summary>Stamina comes back by itself up to the maximum, one point at a time.</summary>
public static class Stamina
{
    public const int SECONDS_PER_POINT = 180;

    /// <summary>The most that potions and rank-ups can fill it to.</summary>
    public static int Cap(int maximum) => maximum * 3;

    /// <summary>Jewels add the maximum, as far as the cap allows.</summary>
    public static int AfterRefill(int stamina, int maximum) => Math.Min(stamina + maximum, Cap(maximum));

    public static int MaximumAtRank(int rank) => 49 + rank;

    /// <summary>
    /// The stamina now, and the time of its last whole point, so that no seconds are lost.
    /// </summary>
    public static (int Stamina, int UpdatedAt) Recover(int stamina, int updatedAt, int maximum, int now)
    {
        if (stamina >= maximum)
            return (stamina, now);
        int points = Math.Min(Math.Max(0, now - updatedAt) / SECONDS_PER_POINT, maximum - stamina);
        return stamina + points == maximum ? (maximum, now) : (stamina + points, updatedAt + points * SECONDS_PER_POINT);
    }
}
