/*
 * Holds every skill's show to limits of length, timing, particles and variety. Skills come from
 * the generated master rows and shows from the repertoire, joined by skill_effect, which is the
 * show's id. Both are built once into static fields that the tests only read. A show's tracks come
 * from two places, the directors inside its effect and the action timeline that Finish returns,
 * and most checks look at both.
 */
using Orvane.Content.Effects;
using Orvane.Content.Rows;
using Orvane.Effect.Skill;
using Orvane.Effect.Skill.Timeline;
using Orvane.Model.Master;

namespace Orvane.Content.Tests;

/// <summary>The limits that every skill's show keeps.</summary>
public sealed class ShowTests
{
    static readonly Skill[] skills = [.. WorldRows.Make(new Calendar(new DateOnly(2026, 4, 1))).Master.Array<Skill>()];

    /// <summary>
    /// Finish is called once for each show here, and its result is kept beside the show for all
    /// tests. Two entries with one id would throw while the class is being initialised.
    /// </summary>
    static readonly Dictionary<int, (Show Show, Timeline Action)> shows = Repertoire
        .All.Select(entry => entry.Compose())
        .ToDictionary(show => show.Id, show => (show, show.Finish()));

    static IEnumerable<TimelineTrack> EffectTracks(Show show) =>
        show.Effect.Root.AllInChildren<TimelineDirector>(true).SelectMany(director => director.Timeline!.Tracks);

    static IEnumerable<TimelineTrack> AllTracks(int id) => EffectTracks(shows[id].Show).Concat(shows[id].Action.Tracks);

    [Fact]
    public void Every_show_keeps_its_limits()
    {
        // Faults of all skills are gathered into one message, so a single run names every broken
        // skill.
        string faults = string.Join('\n', skills.SelectMany(skill => Faults(skill).Select(fault => $"{skill.name}: {fault}")));
        Assert.True(faults == "", faults);
    }

    /// <summary>
    /// Yields one text for each broken limit and nothing for a sound skill. A skill_effect without
    /// a show throws, as does an action without exactly one damage track.
    /// </summary>
    static IEnumerable<string> Faults(Skill skill)
    {
        var show = shows[skill.skill_effect].Show;
        bool isFinisher = skill.power_grade is "A" or "S" or "SS";
        bool isPlain = skill.normal_attack && skill.rush_prefix != "";
        // The effect may outlast the show's own clock, so the longer of the two counts.
        float seconds = MathF.Max(show.Now, show.Effect.Seconds);
        // The finisher's limit is tested first, so a plain attack of grade S may still take 4
        // seconds. The extra 0.001 absorbs rounding in sums of floats.
        if (
            seconds
            > (
                isFinisher ? 4
                : isPlain ? 1
                : 2
            ) + 0.001f
        )
            yield return $"takes {seconds:0.00} s";
        if (isFinisher && skills.Any(other => other.skill_effect == skill.skill_effect && other.power_grade is not ("A" or "S" or "SS")))
            yield return "shares its show with a lesser skill";
        if (
            skill.power_grade is "S" or "SS"
            && !EffectTracks(show).Any(track => track is OperateCameraTrack or EnableCameraTrack or FadeTrack)
        )
            yield return "uses neither camera nor screen";
        // The bounds lie just outside 0.1 and 0, so that clips meant to sit exactly there pass in
        // spite of rounding.
        foreach (
            var track in AllTracks(skill.skill_effect).Where(track => track.Clips.Any(clip => clip.Duration < 0.099 || clip.Start < -0.001))
        )
            yield return $"{track.Name} has a clip that is too short or too early";
        double hit = shows[skill.skill_effect].Action.Tracks.OfType<Animation.DamagePopUpTrack>().Single().Clips[0].Start;
        // In a show of one second the hit must fall between 0.2 and 0.75.
        if (hit < 0.2 || seconds - hit < 0.25)
            yield return "lacks a wind-up before its hit, or a fade after it";
        // An area attack counts five targets, which leaves each of them 300 particles.
        if (Particles(show, skill.attack_area is (int)TargetArea.EnemySingle ? 1 : 5) is > 1500 and var count)
            yield return $"may show {count} particles";
    }

    /// <summary>
    /// Each move becomes a sorted list of "track@start" with starts to a hundredth of a second.
    /// Sorting makes the order of tracks irrelevant; only other tracks or other timing tell two
    /// moves apart.
    /// </summary>
    [Theory]
    [InlineData("ひと太刀 大ぶり たたき割り こつん 突っぱり ばん ちくり ひと突き ひゅん ぽかり")]
    [InlineData("かじる ひっかく 竜のくしゃみ")]
    public void Weapons_and_beasts_move_in_their_own_ways(string names) =>
        Assert.Distinct(
            names
                .Split(' ')
                .Select(name =>
                    shows[Repertoire.EffectOf(name)].Action.Tracks.SelectMany(track => track.Clips.Select(clip => (track, clip)))
                )
                .Select(clips => string.Join(' ', clips.Select(one => $"{one.track.Name}@{one.clip.Start:0.00}").Order()))
        );

    /// <summary>As if all that it ever sends lived at once, and everything stood on every target.</summary>
    static float Particles(Show show, int targets) =>
        targets
        * show.Effect.Root.AllInChildren<ParticleFx>(true)
            .SelectMany(effect => effect.Project!.Layers)
            .Sum(layer => layer.Recipe!.Rate * layer.Recipe.Duration + layer.Recipe.Bursts.Sum(burst => burst.Count));

    [Fact]
    public void Skills_use_every_kind_of_track_and_playable_clip()
    {
        var tracks = skills.Select(skill => skill.skill_effect).Distinct().SelectMany(AllTracks).ToList();
        var used = tracks
            .Select(track => track.GetType())
            .Concat(tracks.SelectMany(track => track.Clips).Select(clip => clip.Asset!.GetType()));
        var kinds = typeof(SkillPlayable)
            .Assembly.GetTypes()
            .Where(type => !type.IsAbstract && (type.IsSubclassOf(typeof(TimelineTrack)) || type.IsSubclassOf(typeof(SkillPlayable))))
            .Where(type => type.Namespace!.StartsWith("Orvane.Effect") || type.Namespace == "Orvane.Animation");
        // The unused kinds must be exactly this one. A new kind that no skill uses fails the test,
        // and so does a first use of CharacterActionTrack, which then has to leave the list.
        Assert.Equal([typeof(Animation.CharacterActionTrack)], kinds.Except(used));
    }
}
