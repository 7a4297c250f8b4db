using Orvane.Battle;
using Orvane.Model.Master;
using static Orvane.Content.Effects.Fx;
using static Orvane.Content.Effects.Impacts;
using static Orvane.Content.Effects.Ink;
using static Orvane.Content.Effects.Pieces;

namespace Orvane.Content.Effects;

/// <summary>A show, and the names of the skills that use it. They must agree in type, motion and first attribute.</summary>
/// <param name="Number">Within its weapon or kind of spell; enemies' shows count from 51.</param>
sealed record ShowEntry(BattleType Type, int Number, string Skills, Action<Show> Write)
{
    const int FIRST_OF_ENEMIES = 51;

    /// <summary>A dot of a person, and one that suits both monsters and people on the enemies' side.</summary>
    const float DOT = 0.01f,
        ENEMY_DOT = 0.02f;

    public int Id { get; init; } = 140000000 + (int)Type * 100000 + Number;

    public Show Compose()
    {
        var show = new Show(Id, Type, Number >= FIRST_OF_ENEMIES ? ENEMY_DOT : DOT);
        Write(show);
        return show;
    }
}

/// <summary>The shows of all skills.</summary>
static class Repertoire
{
    /// <summary>One minor skill of enemies has no timeline and one no effect, so that both fallbacks are seen in play.</summary>
    public const int WITHOUT_TIMELINE = 149900001,
        WITHOUT_EFFECT = 149900002;

    public static readonly ShowEntry[] All =
    [
        .. BladeShows.All,
        .. BluntShows.All,
        .. PointShows.All,
        .. SpellShows.All,
        .. EnemyShows.All,
        new(BattleType.YamiJutsu, 99, "影ごっこ", s =>
            s.Cast(Night)
                .AtFeet(One(Blot, Night, 1.8f, 0.5f).Flat().From(3.4f, 0).Behind(), 0.5f)
                .Hit(Gloom(Night, 1.6f) + One(Palm, Night, 1.6f, 0.6f))
        )
        {
            Id = WITHOUT_TIMELINE,
        },
        new(BattleType.Taijutsu, 99, "丸のみのふり", s => s.Pounce(16).Hit()) { Id = WITHOUT_EFFECT },
    ];

    static readonly Dictionary<string, int> effects = All.SelectMany(entry => entry.Skills.Split(' ').Select(skill => (skill, entry.Id)))
        .ToDictionary();

    public static int EffectOf(string skill) =>
        effects.TryGetValue(skill, out int id)
            ? id
            : throw new InvalidOperationException($"The skill {skill} has no show. Name it in one of Effects/Shows.");

    /// <summary>Stands in for a missing effect. It lands when the basic attacks and spells do, and has no sound: no sheet is sure to be loaded.</summary>
    public static EffectScore Fallback(CutoutSet cutouts)
    {
        var effect = new EffectScore(BattleConstant.DUMMY_SKILL, cutouts);
        effect.Skill.SpellWaitTime = 0.02f;
        return effect
            .OnTargets(0.14f, Wreath(Spark, Gold, 6, 0.36f, 1.4f, -4.4f, 0.28f))
            .OnTargets(0.42f, Smash(Crimson) + Confetti(5, 8, Gold, Cream));
    }
}
