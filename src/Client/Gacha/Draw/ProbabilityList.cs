namespace Orvane.Gacha;

/// <summary>The five openings in front of the closed curtain.</summary>
public enum BeginningFirst
{
    PART1,
    PART2,
    PART3,
    PART4,
    PART5,
}

/// <summary>The thunder that strikes the ball after the swipe.</summary>
public enum ThunderState
{
    Small,
    Middle,
    Big,
}

/// <summary>The light that falls from the opened ball.</summary>
public enum LaserState
{
    Small,
    Middle,
    Big,
}

/// <summary>A rank-up: the beam is one step stronger than the thunder.</summary>
public enum Hirameki
{
    OFF,
    ON,
}

public enum AddThunder
{
    OFF,
    ON,
}

/// <summary>One variant of the presentation.</summary>
public readonly record struct ProbabilityTransition(
    BeginningFirst BeginningFirst,
    ThunderState ThunderState,
    Hirameki MiddleHirameki,
    Hirameki SmallHirameki,
    LaserState LaserState,
    AddThunder AddThunder
);

/// <summary>The weights of the variants for one kind of result. They count out of 101; what is missing goes to the first entry.</summary>
public sealed class ProbabilityList
{
    public List<int> BeginningFirstProbability = [],
        ThunderStateProbability = [],
        MiddleHiramekiProbability = [],
        SmallHiramekiProbability = [],
        AddThunderProbability = [];
}
