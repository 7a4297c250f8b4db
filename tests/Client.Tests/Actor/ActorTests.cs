/*
 * Plays actions, skill poses and timelines on actors and checks the frame, shadow, facing and
 * position they lead to. Figures of the battle field come from Person and Enemy and show their
 * frame in a sprite renderer, while ScreenFigure builds one for the user interface, which shows it
 * in an image. Time passes only through the stage, so each test starts something, advances the
 * stage and then looks.
 */
using System.Numerics;
using Orvane.Animation;
using Orvane.Model.Master;

namespace Orvane.Tests.Actor;

public sealed class ActorTests : ActorStage
{
    [Fact]
    public void A_walk_repeats_its_frames_and_a_cheer_ends_once()
    {
        var actor = Person();
        actor.Play(ActorAction.WalkLeft, "", null);
        var seen = new List<string?>();
        for (int i = 0; i < 130; i++)
        {
            Stage.Frames();
            // Only a change of frame is written down, so the list holds the order of the frames
            // and not how long each one stays. The empty default differs from the first frame's
            // name, which is therefore recorded too.
            if (seen.LastOrDefault("") != FrameOf(actor))
                seen.Add(FrameOf(actor));
        }
        // One round of the walk is 3 4 5 4, so these eleven entries prove that it starts again
        // twice.
        Assert.StartsWith("3 4 5 4 3 4 5 4 3 4 5", string.Join(' ', seen));

        int ended = 0;
        actor.Play(ActorAction.Win, "", () => ended++);
        Stage.Advance(3);
        Assert.Equal((1, "21"), (ended, FrameOf(actor)));
    }

    [Fact]
    public void To_stand_idle_interrupts_nothing_and_a_new_action_silences_the_old_one()
    {
        var actor = Person();
        var heard = new List<string>();
        // Idle is refused while Win plays, and its callback is dropped. Damage replaces Win, whose
        // callback is then never called, and None neither calls back nor stops Damage.
        actor.Play(ActorAction.Win, "", () => heard.Add("win"));
        actor.Play(ActorAction.Idle, "", () => heard.Add("idle"));
        actor.Play(ActorAction.Damage, "", () => heard.Add("damage"));
        actor.Play(ActorAction.None, "", () => heard.Add("none"));
        // Two seconds are enough for Damage to end, so the next Idle has nothing to interrupt and
        // is accepted.
        Stage.Advance(2);
        actor.Play(ActorAction.Idle, "", () => heard.Add("idle after all"));
        Stage.Advance(1);
        Assert.Equal(["damage", "idle after all"], heard);
    }

    [Theory]
    [InlineData("20", ShadowType.Large)]
    [InlineData("4", ShadowType.Small)]
    [InlineData("12", ShadowType.Medium)]
    public void The_shadow_fits_the_pose(string frame, ShadowType size)
    {
        var actor = Person();
        actor.actorAnimator.SetSprite(frame, false);
        var shadow = actor.actorAnimator.actorShadow!;
        Assert.Equal(
            size switch
            {
                ShadowType.Large => shadow.largeShadow,
                ShadowType.Small => shadow.smallShadow,
                _ => shadow.middleShadow,
            },
            shadow.spriteRenderer.Sprite
        );
        // A name that can't be shown leaves the frame as it was, whereas an empty name takes the
        // sprite away.
        actor.actorAnimator.SetSprite("23", false);
        actor.actorAnimator.SetSprite("x", false);
        Assert.Equal(frame, FrameOf(actor));
        actor.actorAnimator.SetSprite("", false);
        Assert.Null(FrameOf(actor));
    }

    [Theory]
    [InlineData(false, -1, PatternType.LEFT, true)]
    [InlineData(false, 1, PatternType.RIGHT, false)]
    [InlineData(true, -1, PatternType.LEFT, false)]
    [InlineData(true, 1, PatternType.RIGHT, true)]
    public void Attackers_face_their_target(bool isEnemy, float x, PatternType pattern, bool isMirrored)
    {
        // The target stands at 0, so an attacker at -1 is on the left and gets LEFT. The parent's
        // negative X scale mirrors a person on the left but an enemy on the right, since the two
        // are turned opposite ways when unmirrored.
        ActorAbstract attacker = isEnemy ? Enemy(x) : Person(x),
            target = Enemy();
        attacker.SetSkillPattern([target]);
        Assert.Equal((pattern, isMirrored), (attacker.PatternType, attacker.Transform.Parent!.LocalScale.X < 0));
        Assert.NotEqual(pattern, target.PatternType);
        attacker.ResetActionInvert();
        Assert.True(attacker.Transform.Parent!.LocalScale.X > 0);
    }

    [Fact]
    public void A_mirrored_action_goes_the_other_way()
    {
        var actor = Person();
        actor.AnimatorPlay(Move(new Vector3(-2, 1, 0)), null);
        // The clip lasts 0.5 seconds, so after 0.6 the actor has reached the end of the move.
        Stage.Advance(0.6f);
        Assert.Equal(new Vector3(-2, 1, 0), actor.Transform.LocalPosition);
        // Inverting turns only the X axis around: the same clip to (-2, 1) now ends at (2, 1).
        actor.actorAnimator.IsInvert = true;
        actor.AnimatorPlay(Move(new Vector3(-2, 1, 0)), null);
        Stage.Advance(0.6f);
        Assert.Equal(new Vector3(2, 1, 0), actor.Transform.LocalPosition);
    }

    static Timeline Move(Vector3 to)
    {
        // The tuple gives start, duration and clip. The track is added under the group and track
        // name that the actor is expected to move by.
        var timeline = new Timeline("move");
        timeline
            .Group("Character")
            .Add<TweenAxisPosXYTrack>(ActorAbstract.POS_XY_TRACK_NAME, (0, 0.5f, new TweenAxisPosClip { info = { To = to } }));
        return timeline;
    }

    UICharacter ScreenFigure()
    {
        var figure = GameObject.Instantiate(Templates.Get(ActorTemplates.SMALL)!).Need<UICharacter>();
        figure.actor.actorAnimator.SpriteList = [.. Enumerable.Range(0, 23).Select(i => new Sprite(i.ToString(), Texture.White))];
        figure.actor.AnimatorInitialize();
        return Stage.Show(figure);
    }

    [Fact]
    public void A_figure_on_a_screen_walks_on_the_ground_after_a_jump_that_was_cut_off()
    {
        var figure = ScreenFigure();
        figure.PlayAnimation(ActorAction.Win, false);
        Stage.Advance(0.15f);
        // The jump must be under way here, or the later check for zero would prove nothing.
        Assert.NotEqual(0, figure.actor.Transform.LocalPosition.Y);
        figure.PlayAnimation(ActorAction.WalkLeft, false);
        Stage.Advance(0.2f);
        // The walk has to bring back the height that the interrupted jump left behind.
        Assert.Equal(Vector3.Zero, figure.actor.Transform.LocalPosition);
    }

    [Fact]
    public void A_figure_on_a_screen_goes_on_when_it_is_shown_again()
    {
        var figure = ScreenFigure();
        figure.GameObject.SetActive(false);
        // The action is requested while the figure is inactive, so it has to be remembered and
        // shown once the figure is active again. Frame 7 belongs to the walk upwards.
        figure.PlayAnimation(ActorAction.WalkUp, false);
        figure.GameObject.SetActive(true);
        Stage.Advance(0.2f);
        Assert.Equal("7", figure.actor.image!.Sprite!.Name);
    }

    /// <summary>
    /// The digits right after the prefix count, whatever the case of its letters: CloneSkill123_a
    /// gives 123 without the suffix. A timeline without the prefix gives an empty name.
    /// </summary>
    [Theory]
    [InlineData("CloneSkill123_a", "123")]
    [InlineData("cloneskill7", "7")]
    [InlineData("Walk", "")]
    public void Doubles_are_called_by_the_number_in_their_timeline(string timeline, string name) =>
        Assert.Equal(name, AnimationNameUtil.GetSkillCloneName(timeline));
}
