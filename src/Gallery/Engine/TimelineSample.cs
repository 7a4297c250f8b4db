/*
 * Builds a looping show of five seconds. `Show` lays out the tracks, and `Build` makes the objects
 * and ties them to the tracks through the director. Some ties are objects and some are names: "a",
 * "b", "c" and "figure" must match the children that the clips move, and "Lantern" must match the
 * reference set on the director. `RepeatClip` holds the show at one stretch by setting the
 * director's time back.
 */
using System.Numerics;

namespace Orvane.Gallery;

/// <summary>
/// A small show that uses every kind of track: scraps gather (animation), a lantern appears (activation) with a timeline of its
/// own (control), a sound is struck (audio), a clip waits until it is let go (free track), and one group is muted.
/// </summary>
public static class TimelineSample
{
    /// <summary>
    /// Starting times in seconds, save that `GATHER` is also the length of the first clip. The
    /// scraps scatter in the last second, from `END` - 1.
    /// </summary>
    const float GATHER = 1.2f,
        SHOW = 1.4f,
        WAIT = 2.5f,
        END = 5;

    /// <summary>
    /// Returns the two tracks that need an object, because the binding is made on the director and
    /// not in the timeline.
    /// </summary>
    public static Timeline Show(out AnimationTrack moves, out ActivationTrack shows)
    {
        var timeline = new Timeline("show", END);
        moves = timeline.Add<AnimationTrack>("Scraps", (0, GATHER, new AnimationClip(Gather)), (END - 1, 1, new AnimationClip(Scatter)));
        // Clips are given as start, length and content: from 1.2 for 2.8 seconds, so the light
        // goes out at 4, just as the scraps scatter.
        shows = timeline.Add<ActivationTrack>("Light", (GATHER, END - 1 - GATHER, new ActivationClip()));
        timeline.Add<ControlTrack>("Lantern", (SHOW, END - SHOW, new ControlClip("Lantern")));
        // Runs from 2.5 to 3 and is repeated twice, which adds one second to the show. The whole
        // director is set back, so other tracks play this stretch again too; the chime ends at 2.2
        // and is not struck anew.
        timeline.Add<FreeTrack>("Wait", (WAIT, 0.5f, new RepeatClip { Times = 2 }));
        timeline.Group("Sounds").Add<AudioTrack>("Chime", (GATHER, 1, new AudioClip("se_decision_normal")));
        var silent = timeline.Group("Muted");
        // Set on the outer group, while the track sits in a group inside it, to show that muting
        // reaches down.
        silent.IsMuted = true;
        silent.Group("Inner").Add<AudioTrack>("Never", (0, 1, new AudioClip("se_decision_normal")));
        return timeline;
    }

    /// <summary>
    /// The last places must equal the first ones in `Scatter`, or the scraps jump at second 4.
    /// </summary>
    static Clip Gather =>
        new Clip("gather", GATHER)
            .Move("a", (0, -3, 5), (GATHER, -1.2f, 2.6f, Ease.OutBack))
            .Turn("a", (0, -180), (GATHER, 10, Ease.OutCubic))
            .Move("b", (0, 3, 5), (GATHER, 1.2f, 2.6f, Ease.OutBack))
            .Turn("b", (0, 180), (GATHER, -10, Ease.OutCubic))
            .Move("c", (0, 0, -7), (GATHER, 0, -2.6f, Ease.OutBack))
            .Scale("c", (0, 0.3f), (GATHER, 1.4f, Ease.OutBack));

    /// <summary>
    /// Moves only; turn and scale have no keys here.
    /// </summary>
    static Clip Scatter =>
        new Clip("scatter", 1)
            .Move("a", (0, -1.2f, 2.6f), (1, -3, 5, Ease.InBack))
            .Move("b", (0, 1.2f, 2.6f), (1, 3, 5, Ease.InBack))
            .Move("c", (0, 0, -2.6f), (1, 0, -7, Ease.InBack));

    [Sample("Timeline")]
    static GameObject Build()
    {
        var root = new GameObject();
        // Holds the three scraps, so that one binding is enough and the clips find them by name
        // below it.
        var scraps = new GameObject("scraps").SetParent(root, false);
        Add(scraps, "a", PaperScraps.Petal, Color.Hex(0xF4A6B4), 2.2f);
        Add(scraps, "b", PaperScraps.Star, Color.Hex(0xF2BE5A), 2.2f);
        Add(scraps, "c", PaperScraps.Snippet, Color.Hex(0x3FA39A), 2.2f);
        var light = Add(root, "light", PaperScraps.Spark, Color.Hex(0xFFE9B0, 0.6f), 7);

        var lantern = new GameObject("lantern").SetParent(root, false);
        // Hidden until the control clip begins at 1.4.
        lantern.SetActive(false);
        var inner = lantern.Add<TimelineDirector>();
        // As long as the control clip that plays it, 3.6 seconds.
        inner.Timeline = new Timeline("rise", END - SHOW);
        var rises = inner.Timeline.Add<AnimationTrack>(
            "Rise",
            (0, 0.6f, new AnimationClip(new Clip("rise", 0.6f).Scale("figure", (0, 0), (0.6f, 0.01f, Ease.OutElastic))))
        );
        // The scale in the clip ends at 0.01 because the puppet is measured in pixels.
        var figure = new GameObject("figure").SetParent(lantern, false);
        figure.Add<PuppetControl>().Project = PuppetSample.Lantern();
        figure.Add<PuppetSampleStart>();
        // Bound to the parent, since the clip looks for "figure" below the bound object.
        inner.SetBinding(rises, lantern);

        var director = root.Add<TimelineDirector>();
        // Comes before the bindings, which need the two tracks it hands out.
        director.Timeline = Show(out var moves, out var shows);
        director.SetBinding(moves, scraps);
        director.SetBinding(shows, light);
        director.SetReference("Lantern", lantern);
        (director.PlaysOnStart, director.EndMode) = (true, EndMode.Loop);
        return root;
    }

    static GameObject Add(GameObject parent, string name, Sprite sprite, Color color, float size)
    {
        var thing = new GameObject(name).SetParent(parent, false);
        var renderer = thing.Add<SpriteRenderer>();
        (renderer.Sprite, renderer.Color, renderer.Size) = (sprite, color, new Vector2(size));
        return thing;
    }
}

/// <summary>Plays the stretch below it some times over by turning the time back.</summary>
public sealed class RepeatClip : ClipAsset
{
    /// <summary>
    /// Repeats after the first pass: 1 plays the stretch twice.
    /// </summary>
    public int Times = 1;

    /// <summary>
    /// Every behaviour gets its own count, so playing never uses up `Times` in the asset.
    /// </summary>
    protected override TimelineBehaviour CreatePlayable(TimelineGraph graph, GameObject owner) => new Behaviour(graph.Director, Times);

    sealed class Behaviour(TimelineDirector director, int left) : TimelineBehaviour
    {
        protected override void OnClipStop()
        {
            // Checks first that the director still plays, so a clip ended by stopping it neither
            // counts nor moves the time. With `Times` = 2 the first two stops jump back, and the
            // third finds 0 and lets the time run on.
            if (director.IsPlaying && left-- > 0)
                director.Time -= Clip!.Duration;
        }
    }
}
