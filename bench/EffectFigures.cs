/*
 * Plays each skill in an arena against five targets and times every frame, then times the copying
 * of effects and adds up the size of their bundles. PlayAll is a lazy iterator, so each
 * enumeration plays all skills anew. The first pass therefore contains the first uses and gives
 * the worst frame, while the second gives the steady cost. Swapping or merging the passes would
 * mix the two.
 */
using Engine;
using Orvane.Battle;
using Orvane.Game;
using Orvane.Model.ServerData;
using Orvane.Play;

namespace Bench;

/// <summary>Every skill effect on five targets: copying its template, and its frames.</summary>
static class EffectFigures
{
    public static void Run()
    {
        using var game = new ScriptedGame(new HeadlessWindow());
        ScreenBenchmark.AsAfterTheTitle();
        if (game.Play(new Driver("player new")) is { } failure)
            throw new InvalidOperationException(failure);
        using var arena = new SkillArena();
        var skills = SkillArena.Skills();
        for (var loading = arena.Camera.RunTied(arena.Load(skills)); loading.IsRunning; )
            game.Frame();
        // Sixty unmeasured frames let the work of loading settle before the first skill is timed.
        for (int i = 0; i < 60; i++)
            game.Frame();

        var roughest = PlayAll().MaxBy(play => play.Frames.Max());
        Figure.WorstAtMost("a frame of any skill, first use included", new Timing(roughest.Frames), 16, $" ({roughest.Name})");
        var heaviest = PlayAll().MaxBy(play => new Timing(play.Frames).P99);
        Figure.P99AtMost($"a frame of the heaviest skill ({heaviest.Name})", new Timing(heaviest.Frames), 3);

        // Nothing is copied yet: the query runs when MaxBy enumerates it below. Each copy is
        // destroyed within the timed action, so that copies don't pile up and slow later runs.
        var copies = BattleEffectInfo.I.EffectInfoDict.Values.Select(info =>
            Timing.OfCpu(20, () => info.GetNewEffectObject(null).obj!.DestroyNow())
        );
        Figure.MedianAtMost("the largest effect copied from its template and destroyed", copies.MaxBy(timing => timing.Median)!, 1);

        string effects = Path.Combine(
            Places.MadeForScripts,
            "AssetBundles",
            "Android",
            new Publication(Places.MadeForScripts).Status.AssetsVersion,
            "prefab",
            "effect"
        );
        // Weather and the like, which only stories show, lies there too.
        string ofStories = Path.Combine(effects, "story") + Path.DirectorySeparatorChar;
        // The prefix ends with a directory separator, so only the folder "story" is left out. A
        // sibling named "story2" would still count.
        long bytes = Directory
            .EnumerateFiles(effects, "*", SearchOption.AllDirectories)
            .Where(file => !file.StartsWith(ofStories))
            .Sum(file => new FileInfo(file).Length);
        Figure.AtMost("all effects of battles", bytes / 1e6, 15, " MB");

        IEnumerable<(string Name, List<double> Frames)> PlayAll()
        {
            foreach (var skill in skills)
            {
                var frames = new List<double>();
                // Each frame gets a Timing of its own, whose Worst is simply that frame's cost.
                // The loop ends once Ends is no longer 0.
                for (var use = arena.Play(skill, SkillArena.IsOfEnemies(skill), 5); use.Ends == 0; )
                    frames.Add(Timing.OfCpu(1, game.Frame).Worst);
                yield return (skill.name, frames);
            }
        }
    }
}
