using Orvane.Content.Cast;

namespace Orvane.Content.Rows;

/// <summary>What is fought in a quest: rounds of plain enemies, the last with the boss when there is one.</summary>
/// <param name="Level">Of the last round's enemies.</param>
/// <param name="Sizes">How many enemies each round has.</param>
sealed record Bout(Place Place, int Level, int[] Sizes, bool HasBoss)
{
    /// <summary>A challenge names its power.</summary>
    public Bout(Place place, Challenge challenge, int[] sizes, bool hasBoss)
        : this(place, challenge.Level, sizes, hasBoss) => Power = challenge.Power;

    /// <summary>The party's combat power that it asks for, if the quest's name is to tell it.</summary>
    public int? Power { get; init; }

    /// <summary>Where it is fought, if not at the place itself.</summary>
    public Place Scene { get; init; } = Place;

    /// <summary>The areas whose enemies come, one for each round; the last for all that follow.</summary>
    public int[] Against { get; init; } = [Place.Area];

    /// <summary>By how many levels each round is easier than the next.</summary>
    public int Climb { get; init; }

    /// <summary>Without, plain enemies and bosses bring their own.</summary>
    public int? Music { get; init; }

    /// <summary>From 1: which round a scene opens, if any.</summary>
    public int? OpeningRound { get; init; }

    /// <summary>Whether a scene follows the last round.</summary>
    public bool HasEnding { get; init; }
}

/// <summary>How hard a quest beside the story is.</summary>
/// <param name="Level">Of its enemies.</param>
/// <param name="Power">The party's combat power with which it is mostly won on auto.</param>
sealed record Challenge(int Level, int Power);
