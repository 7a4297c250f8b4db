/*
 * Checks when a timeline director starts, prepares, mixes and stops clips, and how it ends, pauses
 * and is copied. Nested assets create behaviours that write each callback into the shared list
 * "told", and the tests compare its lines. Tests fill a Timeline, place the root and call Play,
 * but nothing is evaluated before the next frame. That frame shows time 0, and each later one adds
 * 1/60 s.
 */
namespace Engine.Tests;

public class TimelineTests : IDisposable
{
    readonly Stage stage = new();
    readonly GameObject root = new("root");
    readonly TimelineDirector director;
    /// <summary>
    /// Static because the nested behaviours have no way to the test instance; the constructor
    /// empties it for each test.
    /// </summary>
    static readonly List<string> told = [];

    public TimelineTests()
    {
        told.Clear();
        director = root.Add<TimelineDirector>();
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Records its callbacks. A reference that resolves to nothing leaves the name of the thing out
    /// of the line.
    /// </summary>
    class Teller : ClipAsset
    {
        public ExposedReference<GameObject> Thing = new();

        protected internal override TimelineBehaviour CreatePlayable(TimelineGraph graph, GameObject owner) =>
            new Behaviour
            {
                Name = Name,
                Director = graph.Director,
                Thing = Thing.Resolve(graph)?.Name,
            };

        protected sealed class Behaviour : TimelineBehaviour
        {
            public string Name = "";
            public string? Thing;
            public TimelineDirector Director = null!;

            protected internal override void OnClipStart(float duration) => told.Add($"{Name}{Thing} start {duration}");

            protected internal override void OnPrepare(float delta) => told.Add(Name + " prepare");

            protected internal override void OnClipStop() => told.Add(Name + " stop");
        }
    }

    sealed class MixedTrack : TimelineTrack
    {
        protected internal override TimelineBehaviour CreateTrackMixer(TimelineGraph graph, GameObject owner, int inputCount) =>
            new Mixer(Name, graph.Director);

        sealed class Mixer(string name, TimelineDirector director) : TimelineBehaviour
        {
            /// <summary>
            /// Writes the director's time, so a line shows the moment at which the track was mixed.
            /// </summary>
            protected internal override void OnProcess(float delta) => told.Add($"{name} at {director.Time:0.##}");

            protected internal override void OnGraphStop() => told.Add(name + " over");
        }
    }

    /// <summary>Repeats its stretch until the trigger is set.</summary>
    sealed class Loop : ClipAsset
    {
        /// <summary>
        /// Outlives a test, so a test that uses it must set it first.
        /// </summary>
        public static bool Trigger;

        protected internal override TimelineBehaviour CreatePlayable(TimelineGraph graph, GameObject owner) =>
            new Behaviour(graph.Director);

        sealed class Behaviour(TimelineDirector director) : TimelineBehaviour
        {
            /// <summary>
            /// The time spent in the clip since it was last entered, needed to find how far its end
            /// is away.
            /// </summary>
            float duration,
                time;

            protected internal override void OnClipStart(float duration) => this.duration = duration;

            protected internal override void OnPrepare(float delta)
            {
                if (Trigger)
                    director.Time += duration - time;
                else
                    time += delta;
            }

            protected internal override void OnClipStop()
            {
                time = 0;
                // Left without the trigger, the clip sends the director back by its length: from
                // about 0.3 to about 0.1, where it starts again.
                if (!Trigger)
                    director.Time -= duration;
            }
        }
    }

    static Teller Clip(string name) => new() { Name = name };

    [Fact]
    public void An_evaluation_stops_starts_prepares_and_then_mixes_in_track_order()
    {
        var timeline = new Timeline("order");
        timeline.Add<MixedTrack>("m1", (0, 0.1f, Clip("a")), (0.1f, 0.1f, Clip("b")));
        timeline.Add<MixedTrack>("m2");
        root.Place();
        director.Play(timeline);
        Assert.True(director.IsPlaying);
        Assert.Empty(told);
        stage.Frames();
        // The second track has no clips, but its mixer is called all the same.
        Assert.Equal(["a start 0.1", "a prepare", "m1 at 0", "m2 at 0"], told);
        stage.Frames(5);
        told.Clear();
        // The seventh frame is at 0.1 s, where the first clip ends and the second begins; the stop
        // comes before the start.
        stage.Frames();
        Assert.Equal(["a stop", "b start 0.1", "b prepare", "m1 at 0.1", "m2 at 0.1"], told);
        stage.Frames(5);
        told.Clear();
        // At 0.2 s the last picture is still prepared and mixed. Only then do the clip and the
        // graph stop, and the time stays at the end.
        stage.Frames();
        Assert.Equal(["b prepare", "m1 at 0.2", "m2 at 0.2", "b stop", "m1 over", "m2 over"], told);
        Assert.False(director.IsPlaying);
        Assert.Equal(0.2, director.Time, 0.0001);
    }

    [Fact]
    public void A_long_frame_skips_no_clip()
    {
        var timeline = new Timeline("long");
        // The first two clips are so short that they lie wholly between two evaluations.
        timeline.Add<FreeTrack>("t", (0.03f, 0.001f, Clip("a")), (0.05f, 0.001f, Clip("b")), (0.2f, 0.1f, Clip("c")));
        root.Place();
        director.Play(timeline);
        stage.Frames();
        // A single frame carries the time from 0 past all three starts, which must still be
        // reported in order.
        FrameLoop.Run(0.25);
        Assert.Equal(["a start 0.001", "b start 0.001", "c start 0.1"], told.Where(line => line.Contains("start")));
    }

    [Fact]
    public void Groups_mute_all_below_them_from_the_next_play()
    {
        var timeline = new Timeline("groups");
        var outer = timeline.Group("Sounds");
        outer.Group("Inner").Add<FreeTrack>("t", (0, 1, Clip("deep")));
        timeline.Add<FreeTrack>("u", (0, 1, Clip("free")));
        // Set before Play. The mute reaches through the inner group, yet the muted track is still
        // listed among the outputs.
        outer.IsMuted = true;
        root.Place();
        director.Play(timeline);
        stage.Frames();
        Assert.Equal(["free start 1", "free prepare"], told);
        Assert.Equal(["t", "u"], timeline.OutputTracks.Select(track => track.Name));
    }

    [Fact]
    public void A_clip_may_turn_time_back_until_it_is_let_go()
    {
        Loop.Trigger = false;
        var timeline = new Timeline("loop");
        timeline.Add<FreeTrack>("t", (0.1f, 0.2f, new Loop()));
        timeline.Add<FreeTrack>("u", (0.5f, 0.1f, Clip("end")));
        root.Place();
        director.Play(timeline);
        // Far longer than the 0.6 s timeline, so only the repeated turning back can keep the time
        // within 0.1 to 0.3.
        stage.Advance(2);
        Assert.InRange(director.Time, 0.1, 0.3);
        Loop.Trigger = true;
        // The jump lands near 0.3, and from there half a second is enough to pass the end.
        stage.Frames(2);
        Assert.InRange(director.Time, 0.29, 0.35);
        stage.Advance(0.5f);
        Assert.False(director.IsPlaying);
    }

    [Theory]
    [InlineData(EndMode.Stop, false, 0.1, 0.1)]
    [InlineData(EndMode.Loop, true, 0, 0.09)]
    [InlineData(EndMode.Hold, true, 0.1, 0.1)]
    public void Ends(EndMode mode, bool isPlaying, double from, double to)
    {
        var timeline = new Timeline("end");
        timeline.Add<FreeTrack>("t", (0, 0.1f, Clip("a")));
        director.EndMode = mode;
        root.Place();
        director.Play(timeline);
        stage.Frames(30);
        Assert.Equal(isPlaying, director.IsPlaying);
        Assert.InRange(director.Time, from - 0.0001, to + 0.0001);
        // In a loop, 30 frames with 6 steps a round give 5 starts. The last frame is 29 steps in,
        // which is 5 steps into its round, or 0.083 s.
        Assert.Equal(mode == EndMode.Loop ? 5 : 1, told.Count(line => line.Contains("start")));
    }

    [Fact]
    public void Setting_the_time_to_the_end_shows_the_last_picture_and_ends()
    {
        var thing = new GameObject("thing").SetParent(root, false);
        var timeline = new Timeline("skip");
        var moves = timeline.Add<AnimationTrack>(
            "moves",
            (0, 1, new AnimationClip(new Clip("x", 1).MoveX("", (0, 0), (1, 10)))),
            (2, 1, new AnimationClip(new Clip("y", 1).MoveY("", (0, 0), (1, 5))))
        );
        var shows = timeline.Add<ActivationTrack>("shows", (2, 1, new ActivationClip()));
        director.SetBinding(moves, thing);
        director.SetBinding(shows, thing);
        director.Timeline = timeline;
        director.PlaysOnStart = true;
        root.Place();
        // 30 steps are 0.5 s: the first move is halfway, and the activation clip, which begins at
        // 2, keeps the thing hidden.
        stage.Frames(31);
        Assert.Equal(5, thing.Transform.LocalPosition.X, 0.01f);
        Assert.False(thing.ActiveSelf);
        // Skips the rest of the first move and all of the second. The next frame must still leave
        // the end values of both, 10 and 5, and count the end as inside the activation clip.
        director.Time = director.Duration;
        stage.Frames();
        Assert.Equal((10, 5), (thing.Transform.LocalPosition.X, thing.Transform.LocalPosition.Y));
        Assert.True(thing.ActiveSelf);
        Assert.False(director.IsPlaying);
    }

    [Fact]
    public void Pausing_leaves_the_clip_and_deactivation_ends_the_play()
    {
        var timeline = new Timeline("pause");
        timeline.Add<MixedTrack>("m", (0, 1, Clip("a")));
        root.Place();
        director.Play(timeline);
        stage.Frames(3);
        told.Clear();
        director.Pause();
        stage.Frames(3);
        // Pausing stops the clip once, and the mixer isn't called while the pause lasts.
        Assert.Equal(["a stop"], told);
        double time = director.Time;
        director.Resume();
        stage.Frames();
        Assert.Equal("a start 1", told[1]);
        Assert.Equal(time + 1 / 60.0, director.Time, 0.0001);
        told.Clear();
        root.SetActive(false);
        // Deactivation ends the play at once, without a frame, and also stops the graph, which a
        // pause does not.
        Assert.Equal(["a stop", "m over"], told);
        director.Play(timeline);
        Assert.False(director.IsPlaying);
    }

    [Fact]
    public void A_copy_binds_its_own_objects_and_shares_the_timeline()
    {
        // A child of the root, so the copy gets its own one to bind.
        var thing = new GameObject("thing").SetParent(root, false);
        var timeline = new Timeline("copy");
        var track = timeline.Add<ActivationTrack>("on", (0, 1, new ActivationClip()));
        // The text is a key that the director resolves through SetReference.
        timeline.Add<FreeTrack>("t", (0, 1, new Teller { Name = "see ", Thing = "it" }));
        director.Timeline = timeline;
        director.SetBinding(track, thing);
        director.SetReference("it", thing);
        var copy = GameObject.Instantiate(root).Need<TimelineDirector>();
        Assert.Same(timeline, copy.Timeline);
        Assert.Same(copy.GameObject.Find("thing"), copy.GetBinding(track));
        copy.Play();
        stage.Frames();
        // Only the copy plays, so the line comes from its own resolved reference.
        Assert.Equal("see thing start 1", told[0]);
    }

    [Fact]
    public void A_control_clip_shows_an_object_and_moves_its_timeline_in_step()
    {
        var part = new GameObject("part").SetParent(root, false);
        part.SetActive(false);
        var inner = new Timeline("inner");
        inner.Add<FreeTrack>("t", (0, 0.1f, Clip("a")), (0.1f, 0.1f, Clip("b")));
        part.Add<TimelineDirector>().Timeline = inner;
        // The length is fixed at 0.5, so the outer timeline outlasts its only clip, which ends at
        // 0.3.
        var outer = new Timeline("outer", 0.5f);
        outer.Add<ControlTrack>("Part1", (0.1f, 0.2f, new ControlClip("Part1")));
        director.SetReference("Part1", part);
        root.Place();
        director.Play(outer);
        // Frame 7 is at 0.1 s, where the control clip begins. The part is shown and its timeline
        // is evaluated at its own time 0 within the same frame.
        stage.Frames(7);
        Assert.True(part.ActiveSelf);
        Assert.Equal(["a start 0.1", "a prepare"], told);
        // The outer time is 0.2, so the inner one is 0.1 and its second clip starts.
        stage.Frames(6);
        Assert.Contains("b start 0.1", told);
        // At about 0.32 s the control clip is over and hides the part again.
        stage.Frames(7);
        Assert.False(part.ActiveSelf);
        Assert.True(director.IsPlaying);
    }
}
