/*
 * Stories are written here as short command scripts, run in a real game, and then steered with
 * taps, waits and dialog answers. A test builds a StoryGame, hands it lines through Play or Start,
 * sends steps through Drive, and compares the message window, the State and the count of finish
 * callbacks. Play returns as soon as the script waits for input, so the steps after it count from
 * there. Argument ends the running story and sets Ends back to zero, which lets one game play
 * several scripts in a row. The player's auto setting outlives a story, so tests that depend on it
 * set it before the start.
 */
using Orvane.Manager;
using Orvane.Model.Master;
using Orvane.Storyloom;
using Orvane.UI;

namespace Orvane.Tests;

/// <summary>How a story goes on and how it ends: taps, auto, skipping, choices, chains, faults, rewards.</summary>
public class StoryRunTests
{
    /// <summary>
    /// The wait of 100 seconds keeps the story from ending while a test still looks at the third
    /// line. One test replaces "speed=1" in this text, so that spelling must stay as it is.
    /// </summary>
    const string TALK =
        "messageWindow.on / messageWindow.text text=いちばんめ, speed=1 / input / messageWindow.text text=にばんめ / input / "
        + "messageWindow.text text=さんばんめ / input / wait 100";

    /// <summary>
    /// Gives the whole line even while it is being typed; how much of it can be seen is told by
    /// VisibleCharacters alone. A line that has just begun can therefore be "つぎ" here with 0
    /// visible letters.
    /// </summary>
    static string Words(StoryGame game) => game.Ui.MessageWindow.Text.Value;

    [Fact]
    public void A_tap_first_completes_the_typing_and_then_goes_on()
    {
        // At speed=1 a letter takes a second, so 1.1 seconds show one of the five. The first tap
        // lifts the limit to int.MaxValue and brings up the prompt, and it takes a second tap to
        // reach the next line.
        using var game = new StoryGame();
        game.Play(TALK);
        game.Drive("wait 1.1");
        Assert.Equal((1, false), (game.Ui.MessageWindow.Text.VisibleCharacters, game.Ui.Prompt.IsLive));
        game.Drive("tap StoryTapArea\nframes 2");
        Assert.Equal(
            ("いちばんめ", int.MaxValue, true),
            (Words(game), game.Ui.MessageWindow.Text.VisibleCharacters, game.Ui.Prompt.IsLive)
        );
        game.Drive("tap StoryTapArea");
        Assert.Equal("にばんめ", Words(game));

        // The first tap passes the input and the second falls into the wait. Play appends one more
        // input; if the second tap were kept, it would pass that one, the story would end, and
        // Ends would be 1.
        game.Play("input / wait 1 / log text=a");
        game.Drive("tap StoryTapArea\ntap StoryTapArea\nwait 2");
        Assert.True(game.State.Input && game.Ends == 0, "a tap during a wait is not kept");
    }

    [Fact]
    public void A_press_on_a_control_is_no_tap_on_the_story()
    {
        // With speed=0 no typing is left for a stray tap to complete, so a press that leaked
        // through would show at once as the second line.
        using var game = new StoryGame();
        game.Play(TALK.Replace("speed=1", "speed=0"));
        // Two presses are tried here, one on the skip button and one on the dialog's no. After
        // both, the first line must still stand and time must run at its normal scale again.
        game.Drive("tap SkipButton\ndialog StoryloomSkipDialog\nwait 5\ntap noButton\nwait 1");
        Assert.Equal(("いちばんめ", 1), (Words(game), Time.Scale));

        // The switch itself ends the wait for a tap; the press must not end the next one too.
        game.Drive("tap AutoTapToggle\nwait 2.3");
        // The second line is still there 2.3 seconds after the switch and gone at 2.6. Had the
        // press also counted as a tap, the third line would have come much earlier.
        Assert.Equal("にばんめ", Words(game));
        game.Drive("wait 0.3");
        Assert.Equal("さんばんめ", Words(game));
    }

    [Fact]
    public void Auto_mode_waits_until_a_long_line_is_typed_and_read()
    {
        // Four letters at a second each are typed after about 4 seconds. At 5.5 the line stands
        // complete and is still being read, and by 6.5 the next has replaced it.
        using var game = ReadOnAuto("ながい文", speed: 1);
        game.Drive("wait 5.5");
        Assert.Equal(("ながい文", int.MaxValue), (Words(game), game.Ui.MessageWindow.Text.VisibleCharacters));
        game.Drive("wait 1");
        Assert.Equal("つぎ", Words(game));
    }

    [Fact]
    public void A_line_that_fast_forwarding_has_shown_stays_as_long_as_it_takes_to_read()
    {
        // Typing 24 letters at 0.03 would take about 0.7 seconds, but skipping shows them at once
        // and then halts at forceInput, which needs a tap even then. That tap hands over to auto
        // mode at the plain input, where the line must still get its reading time: it is checked
        // 3.5 seconds later.
        using var game = new StoryGame();
        string line = new('あ', 24);
        game.Start(
            $"{StoryGame.STAGE}messageWindow.on / input / messageWindow.text text={line}, speed=0.03 / forceInput / input / "
                + "messageWindow.text text=つぎ, speed=0 / input"
        );
        game.Game.Until(() => game.State.Input);
        // Auto is set before skipping starts, because the end of skipping brings back the auto
        // state from before.
        game.State.AutoTap = true;
        game.Drive("tap SkipToggle\nframes 5");
        Assert.Equal(line, Words(game));
        game.Drive("tap SkipToggle\ntap StoryTapArea\nwait 3.5");
        Assert.Equal(line, Words(game));
        game.Drive("see \"つぎ\" 1.5");
    }

    [Theory, InlineData(7, 2.5), InlineData(21, 4), InlineData(42, 7)]
    public void Auto_mode_leaves_a_line_as_long_as_it_takes_to_read(int letters, double seconds)
    {
        // The clock starts when the script reaches its input, which is while the line is still
        // being typed, so the expected seconds contain the typing: 42 letters at 0.02 take 0.84 of
        // the 7 seconds.
        using var game = ReadOnAuto(new string('あ', letters), speed: 0.02f);
        double begun = Time.UnscaledNow;
        game.Game.Until(() => Words(game) == "つぎ");
        // The last argument is a tolerance, so 7 letters may take from 2.35 to 2.65 seconds.
        Assert.Equal(seconds, Time.UnscaledNow - begun, 0.15);
    }

    /// <summary>
    /// Starts a typed line followed by a second one, and turns auto on only when the first input is
    /// reached, so that a caller can measure from the moment this returns. The closing forceInput
    /// stops auto mode, which would otherwise run the story to its end. The caller disposes of the
    /// game.
    /// </summary>
    static StoryGame ReadOnAuto(string text, float speed)
    {
        var game = new StoryGame();
        game.Start(
            $"{StoryGame.STAGE}messageWindow.on / messageWindow.text text={text}, speed={speed}, typeWriter=True / input / "
                + "messageWindow.text text=つぎ, speed=0, typeWriter=False / input / forceInput"
        );
        game.Game.Until(() => game.State.Input);
        game.State.AutoTap = true;
        return game;
    }

    /// <summary>Each of these presses lets the script go on in its own frame, where a tap would reach the next line.</summary>
    [Theory]
    [InlineData("input", "AutoTapToggle")]
    [InlineData("selection num=1", "\"select=1\"")]
    public void A_press_that_brings_the_next_line_neither_passes_nor_completes_it(string stop, string control)
    {
        using var game = new StoryGame();
        foreach (bool isTyped in new[] { false, true })
        {
            // The two kinds of line betray a leaked press in different ways. An untyped line would
            // be passed, which ends the script and makes Ends 1; a typed one would be completed,
            // which turns its visible letters from 0 to int.MaxValue. At speed=9 no letter is due
            // within the second that is waited.
            game.Start($"{StoryGame.STAGE}messageWindow.on / {stop} / messageWindow.text text=つぎ, speed=9, typeWriter={isTyped} / input");
            game.Drive($"tap {control}\nwait 1");
            Assert.Equal(0, game.Ends);
            Assert.Equal(
                ("つぎ", isTyped, isTyped ? 0 : int.MaxValue),
                (Words(game), game.State.IsTypeWriter, game.Ui.MessageWindow.Text.VisibleCharacters)
            );
            // The switch toggles, so auto has to be off again before the next round, or the same
            // press would turn it off instead of on.
            game.State.AutoTap = false;
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_skipped_scene_leaves_the_auto_setting_as_it_was(bool auto)
    {
        using var game = new StoryGame();
        PlayerSetting.I.DramaSetting.AutoMessage = auto;
        // Skipping runs through the input and the 100 seconds but halts at forceInput, so Ends is
        // still 0 after 5 seconds. The tap then releases it, and the input that Play appends is
        // skipped as well.
        game.Play("input / wait 100 / forceInput");
        Assert.Equal(auto, game.State.AutoTap);
        game.Drive("tap SkipToggle\nwait 5");
        Assert.Equal(0, game.Ends);
        game.Drive("tap StoryTapArea\nframes 5");
        // The setting is asked from a new DramaSetting and not from the object the game holds.
        Assert.Equal((1, auto), (game.Ends, new DramaSetting().AutoMessage));

        // Read on after a stretch of skipping.
        game.Play("input / forceInput / input / forceInput");
        game.Drive("tap SkipToggle\nwait 1\ntap SkipToggle\nframes 2");
        Assert.Equal((false, auto), (game.State.Skipping, game.State.AutoTap));

        game.Play("input");
        // A press on the auto switch is the player's own choice, so unlike skipping it does change
        // the setting that remains after the story.
        game.Drive("tap AutoTapToggle\nread");
        Assert.Equal(!auto, new DramaSetting().AutoMessage);

        // Skipping lights the other switch too: a touch on it ends both.
        game.Play("input / forceInput");
        game.Drive("tap SkipToggle\nframes 2\ntap AutoTapToggle\nframes 2");
        Assert.Equal((false, false), (game.State.Skipping, game.State.AutoTap));
    }

    [Theory]
    [InlineData(230)]
    [InlineData(960)]
    public void Who_taps_on_where_the_words_were_read_answers_nothing_at_any_pace(int height)
    {
        using var game = new StoryGame();
        // Each pace is a different rhythm of blind presses at one height, begun while the question
        // is being typed and carried on across the arrival of the choice.
        foreach (float pause in new[] { 0.15f, 0.3f, 0.5f, 0.8f, 1.3f, 2, 3 })
        {
            game.Start(
                $"{StoryGame.STAGE}messageWindow.on / messageWindow.text text=はてな, speed=0.1 / input / selection num=2 / "
                    + "messageWindow.text text=answer{_SELECTION}, speed=0, typeWriter=False / input"
            );
            game.Game.Until(() => game.State.Input);
            // Presses go on for 6 seconds plus two pauses, so that slow tappers get several in as
            // well: with a pause of 3 that is 12 seconds and about four presses, with 0.15 it is
            // 6.3 seconds and about forty. The wait runs after each press, as the loop's step.
            for (double end = Time.Real + 6 + 2 * pause; Time.Real < end; game.Drive($"wait {pause}"))
                game.Drive($"press 360 {height}");
            // Whoever means an answer gets it at once.
            game.Drive("press 360 " + (int)Play.Finder.Find(new Play.Word("SelectorButton[1]", false))!.Rect.ToScreen()!.Value.Y);
            // Buttons and _SELECTION count from 0, so SelectorButton[1] gives "answer1". The text
            // proves that this press made the choice and none of the earlier ones. The last tap
            // passes the closing input before the next round.
            game.Drive("see \"answer1\" 0.1\ntap StoryTapArea");
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_choice_ends_fast_forwarding_so_that_its_answer_can_be_read(bool auto)
    {
        using var game = new StoryGame();
        PlayerSetting.I.DramaSetting.AutoMessage = auto;
        game.Play(
            "messageWindow.on / messageWindow.text text=はてな, speed=0.1 / input / selection num=2 / "
                + "messageWindow.text text=answer{_SELECTION}, speed=0.1 / input / messageWindow.text text=つぎ / input / forceInput"
        );
        // Skipping halts at the choice, and another press on its switch there must not carry it
        // past. The question stays readable in full beneath the answers, without the arrow that
        // invites a tap.
        game.Drive("tap SkipToggle\nsee \"select=2\"\ntap SkipToggle\nframes 5");
        Assert.Equal(
            ("はてな", int.MaxValue, false),
            (Words(game), game.Ui.MessageWindow.Text.VisibleCharacters, game.Ui.Prompt.arrow.IsLive)
        );
        // The buttons' captions count from 1 and _SELECTION from 0, so "select=2" leads to
        // "answer1". The answer must be typed at normal pace, with auto as it was before the
        // skipping.
        game.Drive("tap \"select=2\"\nwait 0.3");
        Assert.Equal((false, auto, true), (game.State.Skipping, game.State.AutoTap, game.State.IsTypeWriter));
        // Fast forwarding can be taken up again after the answer; forceInput then holds the story,
        // so that Skipping can still be seen as true.
        game.Drive("wait 2\nsee \"answer1\"\ntap SkipToggle\nsee \"つぎ\" 0.2");
        Assert.True(game.State.Skipping);
    }

    [Fact]
    public void A_choice_holds_the_script_through_the_skip_question_and_the_switches()
    {
        using var game = new StoryGame();
        // The script meets its choice before any input, so Play, which waits for an input,
        // wouldn't do; the test waits for the selector itself.
        game.Start(StoryGame.STAGE + "selection num=3 / text name=answer, text=answer{_SELECTION} / input");
        game.Game.Until(() => game.Ui.GetInChildren<StoryloomSelector>() != null);
        game.Drive(
            """
            see "select=3"
            tap SkipToggle
            back
            tap noButton
            wait 1
            unseen "answer"
            tap "select=2"
            see "answer1"
            """
        );
        // The press on the skip switch during the choice must not take effect once it is answered,
        // and the declined question must have set time going again.
        Assert.Equal((false, 1), (game.State.Skipping, Time.Scale));
    }

    [Fact]
    public void A_scene_that_is_skipped_at_a_choice_leaves_an_empty_stage()
    {
        using var game = new StoryGame();
        var argument = game.Argument();
        argument.Rewards = [new Model.Api.Reward(RewardType.GeneralResource, RewardConstant.FREE_JEWEL_ID, 345)];
        // A red fade, an item window and a choice are all up when the scene is skipped, so each of
        // them would stay visible if the termination forgot it.
        game.Start(
            $"{StoryGame.STAGE}inFade.color end=ff0000ff / itemWindow.on asset=texture/storyloom/lastpage, file=lastpage / selection num=2",
            argument
        );
        game.Drive("see \"select=1\"\nsee ItemWindow\nback\ntap yesButton");
        game.Game.Until(() => game.State.ForcedTermination);
        game.Drive("frames 2");
        Assert.Null(game.Ui.GetInChildren<StoryloomSelector>());
        Assert.False(game.Ui.ItemWindow.IsLive || game.Story.GraphicManager.FadeLayer.GameObject.IsActive);
        // The rewards are shown after the skipped scene has been cleared, and the callback has
        // come once when their dialog is closed.
        game.Drive("dialog FirstClearDialog\ntap okButton\nwait 1");
        Assert.Equal((1, 1), (game.Ends, Time.Scale));
    }

    static readonly (string Script, string Steps, string? Logged)[] endings =
    [
        ("input", "read", null),
        ("wait 100", "back\ntap yesButton", null),
        ("selection num=2", "see \"select=1\"\nback\ntap yesButton", null),
        ("go.script file=10101-010", "read \"客席\"\ntap SkipButton\ntap yesButton", null),
        ("/* a\nb */\nactor.move target=nobody", "", "test, line 3: StoryloomException: nobody is not found"),
        ("label:a / label:a", "", "test, line 2: StoryloomException: [EpisodeScript] label is duplicated [a]"),
        ("go.script file=no-such", "", "no-such: StoryloomException: [ScriptNotFound]"),
        ("go.script file=nodash", "", "nodash: StoryloomException: [ScriptNotFound]"),
        ("asset.load assets=[no/such]", "", "[AssetManager] asset: "),
    ];

    [Fact]
    public void Rewards_and_callback_come_once_however_the_scene_ends()
    {
        using var game = new StoryGame();
        foreach (var (script, steps, logged) in endings)
        {
            // A new argument for each ending, since taking it also closes the previous story and
            // restarts the count.
            var argument = game.Argument();
            argument.Rewards = [new Model.Api.Reward(RewardType.GeneralResource, RewardConstant.FREE_JEWEL_ID, 345)];
            // From the next frame on, so that the step has announced what is logged.
            MainThread.Post(() => game.Start(script, argument));
            game.Drive($"{(logged == null ? "" : $"expect \"{logged}\"")}\nframes 1\n{steps}\ndialog FirstClearDialog\nsee \"345\"");
            // The script stands in both tuples only so that a failure names the ending it belongs
            // to. Ends must still be 0 here: the callback waits until the reward dialog is closed.
            Assert.Equal((script, 0), (script, game.Ends));
            game.Drive("tap okButton\nwait 2");
            Assert.Equal((script, 1, 1, false), (script, game.Ends, Time.Scale, game.Story.StoryloomRoot.IsAlive()));
            Assert.Null(game.Game.Get<DialogManager>().CurrentDialog);
        }
    }

    [Fact]
    public void The_view_shows_an_episodes_rewards_and_uncovers_a_story_that_cannot_start()
    {
        // A PlayedGame without StoryGame, because here the view itself has to start the story from
        // its argument.
        using var game = new PlayedGame();
        var argument = StoryloomView.ThenHome("no-such");
        // The two amounts differ so that the dialog tells which list it used: 345 from the episode
        // must appear, not this 111.
        argument.Rewards = [new Model.Api.Reward(RewardType.GeneralResource, RewardConstant.FREE_JEWEL_ID, 111)];
        argument.StyleEpisodeRewards =
        [
            new()
            {
                type = (int)RewardType.GeneralResource,
                id = RewardConstant.FREE_JEWEL_ID,
                quantity = 345,
            },
        ];
        game.Get<ViewManager>().ChangeView<StoryloomView, ViewArgument>(argument, LoadingType.Dot);
        game.Drive("expect \"[ScriptNotFound]\"\nsee \"345\"\ntap okButton\nview HomeView");
    }

    [Fact]
    public void Dialogs_and_plain_windows_are_drawn_after_the_image_effect()
    {
        using var game = new StoryGame();
        // The mosaic follows the water at once, and exactly one effect may remain on the camera,
        // the later one. The floating box is moved off the effected canvas while the message
        // window stays on it.
        game.Play(
            "cameraEffect.water / cameraEffect.mosaic factor=8 / messageWindow.on / floatingbox.up.onID masterId=210100 / floatingbox.up.changeCanvas isEffected=false"
        );
        var (effected, plain) = (game.Story.CameraManager.EffectedCamera, game.Story.CameraManager.NonEffectedCamera);
        Assert.IsType<Orvane.Effect.ImageEffect.Component.MosaicEffectComponent>(Assert.Single(effected.AllInChildren<ImageEffect>()));
        Assert.True(plain.Depth > effected.Depth);
        Assert.Equal(effected, game.Ui.MessageWindow.GetInParents<Canvas>()!.Camera);
        Assert.Equal(plain, game.Ui.FloatingText.GetInParents<Canvas>()!.Camera);
        var dialogs = game.Game.Get<DialogManager>();
        string[] names =
        [
            "StoryloomSkipDialog",
            "FirstClearDialog",
            "ItemDetailDialog",
            "StyleDetailDialog",
            "StyleStatusDetailDialog",
            "StyleLevelBonusDialog",
            "StyleGetAnimationDialog",
        ];
        foreach (string name in names)
        {
            game.Drive($"open {name}\ndialog {name}");
            Assert.Equal(plain, dialogs.CurrentDialog!.Canvas!.Camera);
        }
        // The last dialog is still open when the story ends, so its canvas has to be handed back
        // to the usual camera.
        game.Story.OnEnd();
        Assert.Equal(CameraUtil.UICamera, dialogs.CurrentDialog!.Canvas!.Camera);
    }

    [Fact]
    public void A_story_in_a_battle_borrows_its_figures_and_leaves_its_music_and_setting()
    {
        using var game = new StoryGame();
        var lent = new GameObject("charaRoot_0").SetParent(new GameObject("Characters").Place());
        PlayerSetting.I.DramaSetting.AutoMessage = true;
        // This first story only sets the music going. Taking the next argument ends it, and the
        // music must outlast both that and the reset command of the battle story.
        game.Play("cueSheet.load cueSheets=[bgm_menu_common] / bgm.play file=bgm_110002");
        var argument = game.Argument();
        (argument.InBattle, argument.TargetTransforms) = (true, [lent.Parent!.Transform]);
        game.Start("reset / transform.position target=charaRoot_0, x=2, y=0 / input", argument);
        game.Drive("wait 5\nhear bgm_110002");
        // Although auto is on, the battle story still waits at its input after 5 seconds. The lent
        // figure has been moved itself, to x=2.
        Assert.Equal((0, 2), (game.Ends, lent.Transform.Position.X));
        game.Drive("read");
        // A story destroys its own stage at the end, but borrowed figures belong to the battle and
        // must survive.
        Assert.True(lent.IsAlive() && PlayerSetting.I.DramaSetting.AutoMessage);
    }
}
