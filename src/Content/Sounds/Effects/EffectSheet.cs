namespace Orvane.Content.Sounds;

/// <summary>A cue sheet of effects: for each cue how it is made.</summary>
sealed class EffectSheet(string name) : Dictionary<string, Action<Sketch>>
{
    public string Name => name;
}
