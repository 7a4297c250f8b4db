namespace Orvane.Model.Master;

/// <summary>Where the tables get random numbers from. The client plugs in its seeded generator.</summary>
public static class Chance
{
    /// <summary>A number from 0 up to, but not including, the given one.</summary>
    public static Func<int, int> Below { get; set; } = Random.Shared.Next;
}
