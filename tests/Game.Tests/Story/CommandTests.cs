/*
 * Plays short command lines on a stage and checks their effect and how long they hold the script.
 * Waits lists commands that must lock the script, each with whether skipping cuts it short, and
 * one test runs them all played, skipped and cleared. Outcomes pairs lines with a condition that
 * is read as soon as they have been played, often in the middle of a movement. An endless movement
 * and a skill have tests of their own, because they must be watched while they run. A test shares
 * one StoryGame among its lines.
 */
using System.Numerics;
using Orvane.Model.Master;
using Orvane.Storyloom;
using static Orvane.Storyloom.Command.CommandUtil;

namespace Orvane.Tests;

/// <summary>What commands do to the stage, and for how long they hold the script.</summary>
public class CommandTests
{
    /// <summary>
    /// Taken from the first row of the master data, so the tests don't depend on a certain skill's
    /// number.
    /// </summary>
    static int Slash => SkillContainer.Array[0].skill_effect;
    /// <summary>
    /// A skill needs its effect and its sounds loaded before it starts, and asset.loadcompleted
    /// makes the script wait for them.
    /// </summary>
    static string LoadSkill => $"asset.loadSkill ids=[{Slash}] / cueSheet.load cueSheets=[SE01] / asset.loadcompleted";

    /// <summary>The last line waits for a second or more. Whether skipping cuts it short.</summary>
    static (string Lines, bool IsSkippable)[] Waits =>
        [
            ("frame.in wait=true", false),
            ("frame.in duration=0 / frame.out wait=true", false),
            ("cinemaFrame.in wait=true", false),
            ("cinemaFrame.out wait=true", false),
            ("fade.color wait=true", true),
            ("inFade.color wait=true", false),
            ("background.blur factor=2, wait=true", true),
            ("background.play", false),
            ("itemWindow.fade alpha=0, duration=1, wait=true", false),
            ("itemWindow.scale scale=2, duration=1, wait=true", false),
            ("actor.move target=hero, x=2, y=1, wait=true", false),
            ("actor.move target=hero, sequence=[[1,0],[1,1]] / actor.movewait", false),
            ("actor.jump target=hero, duration=1, topX=1, topY=1, targetX=2, targetY=0, wait=true", false),
            ("actor.playingHarp target=hero, wait=true", false),
            ($"actor.skillAction attacker=hero, defenders=[other], skillEffect={Slash}", false),
            ($"actor.skillAction attacker=hero, defenders=[other], skillEffect={Slash}, wait=false / actor.skillWait attacker=hero", false),
            .. "move jump rotate scale punchPosition punchRotation punchScale shakePosition shakeRotation shakeScale"
                .Split(' ')
                .Select(kind => ($"tween.{kind} target=hero, wait=true", true)),
            ("camera.move x=1, duration=1, wait=true", false),
            ("camera.zoom size=3, duration=1, wait=true", false),
            ("camera.zoom.off duration=1, wait=true", false),
            ("camera.color duration=1, wait=true", true),
            ("image.color target=page, duration=1, wait=true", true),
            ("style.color target=page, duration=1, wait=true", true),
            ("sprite.color target=hero, duration=1, wait=true", true),
        ];

    /// <summary>
    /// Checks each line of Waits at three moments: it has locked the script after 10 frames, it is
    /// still locked or already free 4 frames later, depending on how it was treated, and it does
    /// let go in the end.
    /// </summary>
    [Theory]
    [InlineData("played")]
    [InlineData("skipped")]
    [InlineData("cleared")]
    public void Every_waiting_command_holds_the_script_and_lets_it_go_again(string how)
    {
        using var game = new StoryGame();
        foreach (var (lines, isSkippable) in Waits)
        {
            // The input command stops the script between the loading and the tested lines.
            // Releasing it by hand starts the command at a known moment, so the frames counted
            // below don't include the loading.
            game.Play($"{LoadSkill} / input / {lines}");
            game.State.Input = false;
            game.Drive("frames 10");
            // Shows that the command waits at all. Without this, a command that ignores wait would
            // pass the checks for skipping and clearing.
            Assert.True(game.State.Lock, $"{lines} does not wait");
            // Skipping and clearing both act while the lock is held. When played, the command just
            // runs on.
            if (how == "skipped")
                game.State.EnableSkipAll();
            else if (how == "cleared")
                game.Story.Clear();
            game.Drive("frames 4");
            // Four frames are far less than the second that the commands take, so one that is
            // played or can't be skipped must still hold. A skippable one must have let go by now.
            // Nothing is asked of a cleared one yet.
            if (how == "played" || how == "skipped" && !isSkippable)
                Assert.True(game.State.Lock, $"{lines} is cut short");
            else if (how == "skipped")
                Assert.False(game.State.Lock, $"{lines} is not skipped");
            // Applies to all three ways: even what can't be skipped has to finish by itself, and
            // clearing must not leave the lock behind.
            Assert.True(game.Hurry(() => !game.State.Lock, frames: 30), $"{lines} waits for ever");
        }
    }

    /// <summary>
    /// A loopCount of -1 never finishes, so only skipping can get the script past the command.
    /// </summary>
    [Fact]
    public void An_endless_movement_holds_the_script_until_it_is_skipped()
    {
        using var game = new StoryGame();
        game.Start(StoryGame.STAGE + "tween.move target=hero, x=1, loopCount=-1, wait=true / forceInput");
        // Forty hurried frames without an end show that it really holds.
        Assert.False(game.Hurry(() => game.Ends > 0, frames: 40));
        game.Drive("tap SkipToggle\nframes 3");
        // ForceInput proves that the script went on to the next command, and the position that
        // skipping puts the target at its goal of 1 and not wherever the loop happened to be.
        Assert.Equal((true, 1), (game.State.ForceInput, Hero.Position.X));
    }

    /// <summary>
    /// Looked up at each use, so a condition in Outcomes sees the object that stands on the stage
    /// when it is called, not one from an earlier line.
    /// </summary>
    static Transform Hero => Find("hero").Transform;
    static UIManager Ui => StoryloomEngine.Running.UIManager;
    static SpriteRenderer Background => StoryloomEngine.Running.GraphicManager.BackGround;

    /// <summary>
    /// Allows 0.05 up to a size of 10 and 0.5 percent beyond it: 0.75 may be off by 0.05, and 300
    /// by 1.5. Positions on the canvas are large and need the wider margin.
    /// </summary>
    static bool Near(float value, float wanted) => MathF.Abs(value - wanted) < 0.05f * MathF.Max(1, MathF.Abs(wanted) / 10);

    /// <summary>
    /// Many lines stop halfway to catch the path and not only the goal. A move from 1 to 0 is at
    /// 0.75 after a quarter of its second, and a turn of 720 degrees is near 90 after an eighth. A
    /// blur going from 4 to 2 is at 3 halfway. The page's colour falls from 1 to 0.5 and, turned
    /// back, is at 0.75 after another half second, which shows that the second fade starts from the
    /// present colour. Changing a wait means working out the expected value again.
    /// </summary>
    static (string Lines, Func<bool> Holds)[] Outcomes =>
        [
            ("actor.move target=hero, x=2, y=1 / wait 0.4", () => Hero.Position is { X: 0, Y: > 0.2f }),
            ("actor.move target=hero, x=9, sequence=[[1,0],[1,-1]], wait=true", () => Hero.Position is { X: 1, Y: -1, Z: < 0.49f }),
            ("actor.moveLoop target=hero, sequence=[[1,0],[0,0]] / wait 0.3 / actor.movewait", () => Hero.Position.X > 0),
            ("actor.actorOff target=hero / actor.move x=1, wait=true", () => !Hero.GameObject.IsActive),
            ("actor.jump target=hero, topX=1, topY=2, targetX=2, targetY=0 / wait 0.25", () =>
                Hero.Position.Y > 1.5f && !Find<ActorShadow>("hero").spriteRenderer.Enabled
            ),
            ("actor.ghost target=hero, duration=1, count=4 / actor.move x=2 / wait 0.3", () =>
                Scenes.FindAll<SpriteRenderer>().Count(one => one.Name.Contains("Ghost") && one.SortingOrder >= Background.SortingOrder)
                == 4
            ),
            (
                "actor.direction target=hero, direction=Down / actor.changesprite index=21 / wait 0.1 / actor.direction direction=Down / wait 0.1",
                () => Find<CharacterActor>("hero").spriteRenderer!.Sprite!.Name != "21"
            ),
            ("enemy.create name=foe, Id=102002 / wait 0.5 / enemy.playdead / wait 1.5", () =>
                !Find<EnemyActor>("foe").GameObject.ActiveSelf
            ),
            ("tween.move target=hero, x=1, from=true, ease=Linear / wait 0.25", () => Near(Hero.Position.X, 0.75f)),
            ("tween.rotate target=hero, z=720, ease=Linear / wait 0.125", () => Hero.LocalAngles.Z is > 70 and < 110),
            ("tween.punchPosition target=hero, x=1, vibrato=2, ease=Linear / wait 0.2", () => Hero.Position.X > 0.5f),
            ("tween.shakeScale target=hero, x=1, y=1, ease=Linear / wait 0.2", () => Hero.LocalScale != ActorConstant.DEFAULT_SCALE),
            ("tween.scale target=hero / tween.kill", () => Hero.LocalScale == Vector3.Zero),
            ("background.play / wait 0", () => Background.GameObject.Find("Left")!.Transform.Position.X < -8),
            ("background.blur factor=4, duration=0.1, wait=true / background.blur factor=2 / wait 0.5", () =>
                Near(Find<SpriteRenderer>("Left").Material.GetFloat("_Factor"), 3)
            ),
            ("background.blur factor=4 / wait 0.2 / background.blur duration=0.1, wait=true", () =>
                Find<SpriteRenderer>("Left").SharedMaterial == Material.Default
            ),
            ("image.color target=page, color=000000ff, duration=1 / wait 0.5 / image.color duration=1 / wait 0.5", () =>
                Near(Find<Image>("page").Color.R, 0.75f)
            ),
            ("image.mask name=hole, asset=texture/storyloom/lastpage / gameObject.parent child=page, parent=hole", () =>
                Find("page").GetInParents<SpriteCutout>() is { IsShown: false }
            ),
            (
                "asset.load assets=[prefab/spriteanim/enemy/110003] / asset.loadcompleted / sapj.create name=moon, asset=prefab/spriteanim/enemy/110003, file=110003 / gameObject.on / wait 0.1 / reset",
                () => Find<PuppetRoot>("moon").IsLive
            ),
            ("reset / asset.loadDot ids=[210100] / asset.loadcompleted / actor.create name=hero, masterId=210100", () =>
                StoryloomEngine
                    .Running.AssetManager.handles.Keys.Order()
                    .SequenceEqual(["texture/character/210100", "texture/character/210100_moods"])
            ),
            ("camera.zoom size=20", () => Camera.Main!.OrthographicSize == 12),
            ("camera.position x=3 / inFade.color / wait 0.1", () => Find("FadeLayer").Transform.Position.X == 3),
            ("floatingbox.down.onID masterId=210100, name=empty / wait 0", () =>
                Ui.FloatingText.Rect.Width == 430 && !Ui.FloatingBoxDown.namePlate!.IsActive
            ),
            ("floatingbox.up.on name=a, file= / floatingbox.up.follow target=hero / transform.position x=-9, y=1 / wait 0.1", () =>
                Ui.FloatingText.Rect.Width == 640
                && Near(Ui.FloatingBoxUp.Rect.AnchoredPosition.Y, 300)
                && Ui.FloatingBoxUp.tail.AnchoredPosition.X == -270
            ),
            ("balloonbox.on y=100, follow=true / balloonbox.follow target=hero / gameObject.destroy / wait 0.1", () =>
                Near(Ui.BalloonBox.Rect.AnchoredPosition.Y, 100 + Ui.BalloonBox.Rect.Height) && !Ui.BalloonBox.tail.GameObject.IsActive
            ),
            (
                "messageWindow.on / messageWindow.text text=slow, speed=9 / messageWindow.text text=a<wait>b, typeWriter=false / wait 0.1",
                () => Ui.MessageWindow.Text is { Value: "ab", VisibleCharacters: > 1 }
            ),
            (
                "prefab.ui.create name=icon, asset=, file=Prefab/Storyloom/Command/ScreenIcon / screenIcon.setup name=icon, masterId=210100 / screenIcon.change name=icon, masterId=210500 / wait 0.55",
                () =>
                    Find<ScreenIcon>("icon").image is var face
                    && face.Sprite == LoadThumbnail(Character(210500))
                    && face.Material!.GetFloat("_RGBNoise") > 0.7f
            ),
        ];

    [Fact]
    public void Commands_do_their_work_on_the_stage()
    {
        using var game = new StoryGame();
        // Failures are collected, so one run names every line that went wrong.
        var failed = new List<string>();
        foreach (var (lines, holds) in Outcomes)
        {
            game.Play(lines);
            // No frame may pass between Play and this check, since the values halfway depend on
            // the time.
            if (!holds())
                failed.Add(lines);
        }
        Assert.True(failed.Count == 0, string.Join('\n', failed));
    }

    /// <summary>
    /// The effect has to appear in both cases, but the defender may react only when isDamageAction
    /// is set.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_skill_shows_its_effect_and_hurts_its_defender(bool isDamageAction)
    {
        using var game = new StoryGame();
        // With wait=false the script doesn't hold for the skill, so the action is still running
        // when the watching begins. The bool is written as True or False, with a capital.
        game.Play(
            $"{LoadSkill} / actor.skillAction attacker=hero, defenders=[other], skillEffect={Slash}, wait=false, isDamageAction={isDamageAction}"
        );
        var (hero, other) = (Find<CharacterActor>("hero"), Find<CharacterActor>("other"));
        var (hasEffect, hasFlinched) = (false, false);
        // The effect and the flinch are brief and may be over before the actors are done, so each
        // frame's finding is kept with |=. Watching stops when neither actor is in an action.
        game.Game.Until(() =>
        {
            hasEffect |= Scenes.Find<Orvane.Effect.Skill.SkillPlayableDirector>() != null;
            hasFlinched |= other.Director.IsPlaying;
            return !hero.IsStoryloomAction && !other.IsStoryloomAction;
        });
        Assert.Equal((true, isDamageAction), (hasEffect, hasFlinched));
        // The action must leave no changed scale on either actor, or later commands would start
        // from a distorted figure.
        Assert.Equal(ActorConstant.DEFAULT_SCALE, Hero.LocalScale);
        Assert.Equal(ActorConstant.DEFAULT_SCALE, Find("other").Transform.LocalScale);
    }
}
