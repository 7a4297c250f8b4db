namespace Orvane.Content.Sounds;

/// <summary>An effect as written.</summary>
/// <param name="Level">How loud it is beside a blow or a fanfare, in decibels.</param>
/// <param name="Takes">How many ways of playing it take turns.</param>
/// <param name="IsSeries">The takes belong together, each a step after the one before.</param>
sealed record Effect(string Name, double Level, int Takes, bool IsSeries, Action<Sketch> Play);

/// <summary>A cue sheet of effects: for each cue its level, its takes, and how it is made.</summary>
sealed class EffectSheet(string name)
{
    public string Name => name;
    public List<Effect> Effects { get; } = [];

    public Action<Sketch> this[string cue, double level = 0, int takes = 1, bool isSeries = false]
    {
        set => Effects.Add(new(cue, level, takes, isSeries, value));
    }
}
