/*
 * Drives an animator through single frames and checks its state, the moved child, a component
 * field and the events it calls. The constructor builds one object with a child "orb", a Host that
 * records its calls, and an Animator whose model the tests share. A test places the object, sets
 * triggers or bools, lets the stage run frames of 1/60 s and then reads the results. The first
 * frame in a state shows time 0, so n frames move a clip by n - 1 steps.
 */
using System.Numerics;

namespace Engine.Tests;

public class AnimatorTests : IDisposable
{
    readonly Stage stage = new();
    readonly GameObject thing = new("thing");
    readonly Animator animator;
    readonly Host host;

    class Host : Component
    {
        /// <summary>
        /// Written by the "In" clip through its field curve, from 0 to 1 in 0.2 s.
        /// </summary>
        public float Opacity;
        /// <summary>
        /// Keeps the calls in order, so tests can check both their sequence and that none came
        /// twice.
        /// </summary>
        public readonly List<string> Told = [];

        [EventOperation]
        void OnUnlock() => Told.Add("unlock");

        [EventOperation]
        void OnFinish(string clip) => Told.Add("finish " + clip);

        /// <summary>
        /// Has no EventOperation attribute, so a clip event that names it is refused and logged.
        /// </summary>
        public void Secret() => Told.Add("secret");
    }

    public AnimatorTests()
    {
        new GameObject("orb").SetParent(thing, false);
        host = thing.Add<Host>();
        animator = thing.Add<Animator>();
        // "Idle" comes first and is the state the animator begins in. "Hit" leaves for "Idle" when
        // its clip ends, "In" has no next state and stays, and "On" and "Off" follow the bool
        // without any clip.
        animator.Model = new AnimatorModel()
            .State("Idle", new Clip("idle", 1).Move("orb", (0, 0, 0)), isLoop: true)
            .State(
                "In",
                new Clip("in", 0.2f)
                    .Move("orb", (0, 0, 0), (0.1f, 10, 20), (0.2f, 0, 40))
                    .Field<Host>("", "Opacity", (0, 0), (0.2f, 1))
                    .Call(0, "OnUnlock")
                    .Call(0.2f, "OnFinish", "in")
            )
            .State("Hit", new Clip("hit", 0.1f).Show("orb", (0, false), (0.1f, true)), next: "Idle")
            .State("On")
            .State("Off")
            .Trigger("enter", "In")
            .Bool("Active", "On", "Off");
    }

    public void Dispose() => stage.Dispose();

    Vector3 Orb => thing.Find("orb")!.Transform.LocalPosition;

    [Fact]
    public void A_trigger_is_read_at_once_and_its_first_picture_is_shown_before_it_moves()
    {
        thing.Place();
        stage.Frames(30);
        animator.SetTrigger("enter");
        // No frame has run since the trigger, yet the new state can already be read.
        Assert.True(animator.GetCurrentState() is { Name: "In", NormalizedTime: 0, Length: 0.2f });
        Assert.Equal(Animator.Hash("In"), animator.GetCurrentState().ShortNameHash);
        stage.Frames();
        Assert.Equal(0, animator.GetCurrentState().NormalizedTime);
        Assert.Equal(["unlock"], host.Told);
        // Six steps are 0.1 s, half of the 0.2 s clip, which is the middle key of the orb and half
        // of the opacity.
        stage.Frames(6);
        Assert.Equal(0.5f, animator.GetCurrentState().NormalizedTime, 0.001f);
        Assert.Equal(new Vector3(10, 20, 0), Orb, Near);
        Assert.Equal(0.5f, host.Opacity, 0.001f);
        stage.Frames(6);
        Assert.True(animator.GetCurrentState().NormalizedTime >= 1);
        Assert.Equal(["unlock", "finish in"], host.Told);
        // Time runs on past 1 in a state without a next one, while the last key is held and the
        // events aren't called again.
        stage.Frames(30);
        Assert.True(animator.GetCurrentState() is { Name: "In", NormalizedTime: > 1 });
        Assert.Equal(new Vector3(0, 40, 0), Orb, Near);
        Assert.Equal(2, host.Told.Count);
    }

    /// <summary>
    /// Allows for the rounding that adds up over many frame steps.
    /// </summary>
    static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 0.01f;

    [Fact]
    public void A_state_with_a_next_one_leaves_by_itself()
    {
        thing.Place();
        // The model declares no trigger "Hit"; the name of the state serves as one.
        animator.SetTrigger("Hit");
        stage.Frames();
        Assert.False(thing.Find("orb")!.ActiveSelf);
        // The key at 0.1 s must still be applied on leaving. "Idle" never shows the orb, so it
        // would otherwise stay hidden.
        stage.Frames(6);
        Assert.True(thing.Find("orb")!.ActiveSelf);
        Assert.Equal("Idle", animator.GetCurrentState().Name);
    }

    [Fact]
    public void Triggers_wait_for_an_animator_that_is_off_and_may_be_dropped()
    {
        thing.Place();
        stage.Frames();
        animator.Enabled = false;
        animator.SetTrigger("enter");
        // Drops the waiting "enter", so only "Hit" is left to act when the animator is switched
        // on, which happens without a frame.
        animator.ResetTriggers();
        animator.SetTrigger("Hit");
        Assert.Equal("Idle", animator.GetCurrentState().Name);
        animator.Enabled = true;
        Assert.Equal("Hit", animator.GetCurrentState().Name);
    }

    [Fact]
    public void A_trigger_in_the_frame_of_its_destruction_is_ignored()
    {
        thing.Place();
        stage.Frames();
        thing.Destroy();
        // The object is still readable in this frame, but the trigger no longer changes its state.
        animator.SetTrigger("enter");
        Assert.Equal("Idle", animator.GetCurrentState().Name);
    }

    [Fact]
    public void Its_own_switch_keeps_the_state_and_the_objects_starts_anew()
    {
        thing.Place();
        animator.SetBool("Active", true);
        stage.Frames(3);
        animator.Enabled = false;
        animator.Enabled = true;
        Assert.Equal("On", animator.GetCurrentState().Name);
        // Unlike the animator's own switch, this returns it to the first state and clears its
        // bools.
        thing.SetActive(false);
        thing.SetActive(true);
        Assert.Equal("Idle", animator.GetCurrentState().Name);
        Assert.False(animator.GetBool("Active"));
        // Both changes act at once with no frame between them, so the last one decides.
        animator.SetBool("Active", true);
        animator.SetBool("Active", false);
        Assert.Equal("Off", animator.GetCurrentState().Name);
    }

    [Fact]
    public void Play_jumps_into_a_state_by_name_or_hash()
    {
        thing.Place();
        // The last argument is the normalized time to begin at; 1 puts the orb on its last key.
        animator.Play("In", 0, 1);
        Assert.Equal(1, animator.GetCurrentState().NormalizedTime);
        stage.Frames();
        Assert.Equal(new Vector3(0, 40, 0), Orb, Near);
        animator.Play(Animator.Hash("Base Layer.Hit"));
        Assert.Equal("Hit", animator.GetCurrentState().Name);
    }

    [Fact]
    public void Events_call_only_what_is_offered()
    {
        stage.ExpectLog("offers \"Secret\"");
        var clip = new Clip("loop", 0.1f).Call(0, "OnUnlock").Call(0.05f, "Secret");
        animator.Model = new AnimatorModel().State("Loop", clip, isLoop: true);
        // Added after the model has been set but before the object is placed, and at the very end
        // of the clip, where the round closes.
        clip.Events.Add(
            new ClipEvent
            {
                Time = 0.1f,
                Operation = "OnFinish",
                Argument = "loop",
            }
        );
        thing.Place();
        // Frame 1 calls at 0, frame 4 meets the refused "Secret" at 0.05, and frame 7 reaches 0.1,
        // which closes the round and calls the event at 0 again.
        stage.Frames(7);
        Assert.Equal(["unlock", "finish loop", "unlock"], host.Told);
    }

    [Fact]
    public void A_clip_player_plays_once_or_round_and_round()
    {
        var player = thing.Add<ClipPlayer>();
        // Keeps the looping "Idle" clip from moving the orb as well.
        animator.Enabled = false;
        thing.Place();
        // The clip is given no length, so it ends with its last key at 0.1 s.
        player.Play(new Clip("rise").MoveY("orb", (0, 0), (0.1f, 10)));
        stage.Frames(7);
        Assert.False(player.IsPlaying);
        Assert.Equal(10, Orb.Y);
        player.IsLoop = true;
        player.Play();
        // Nine steps are 0.15 s, one and a half rounds, so the orb is halfway up at 5.
        stage.Frames(10);
        Assert.True(player.IsPlaying);
        Assert.Equal(5, Orb.Y, 0.01f);
    }

    [Fact]
    public void Copies_share_their_model_and_playing_allocates_nothing()
    {
        var copy = GameObject.Instantiate(thing);
        Assert.Same(animator.Model, copy.Need<Animator>().Model);
        copy.Need<Animator>().SetTrigger("enter");
        // Lets the first frames do their one-time work before counting. The few steps measured end
        // before 0.2 s, where OnFinish would build a string.
        stage.Frames(3);
        Assert.Equal(
            0,
            Allocations.Of(() =>
            {
                for (int i = 0; i < 5; i++)
                    FrameSystems.Animators();
            })
        );
    }
}
