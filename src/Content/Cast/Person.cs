using Orvane.Model.Master;

namespace Orvane.Content.Cast;

/// <summary>One character of the troupe: everything that texts, pictures and numbers are made from.</summary>
/// <param name="Id">Series code, number, "00"; also the id of the dot sheet.</param>
/// <param name="Nature">What drives this person.</param>
/// <param name="Voice">How this person speaks: pronoun, endings, a favourite turn.</param>
/// <param name="Look">Age, build, hair, dress and the one thing one recognises from afar.</param>
/// <param name="Colors">Hair, main cloth, second cloth, accent, as one would name them to a painter.</param>
/// <param name="Prop">A thing that nobody else carries.</param>
public sealed record Person(int Id, string Name, Gender Gender, string Nature, string Voice, string Look, string Colors, string Prop, params Guise[] Guises)
{
    public Series Series => (Series)(Id / 10000);
}

/// <summary>A character in one guise: its title on the bill, its rarity, weapon and part in the fight.</summary>
/// <param name="Idea">What changes in dress, mood and scene against the everyday guise.</param>
public sealed record Guise(int Id, Rarity Rarity, string Title, BattleType Weapon, Part Part, string Idea);

/// <summary>The four parts in a fight, as the style's role tells them.</summary>
public enum Part { Attacker = 1, Defender = 2, Supporter = 3, Jammer = 4 }
