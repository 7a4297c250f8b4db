/*
 * Checks the overlay that guides a new player through the town: how its lines advance, which input
 * its mask holds back, and when it offers a control. InTown starts the game at a tutorial step and
 * waits for the home pane; the tests then act through scripts or feed raw mouse states to the
 * window. Several checks depend on timing, so the short waits and the time limits in the scripts
 * are part of what is tested.
 */
using System.Reflection;
using Orvane.Home;
using Orvane.Title;
using Orvane.Tutorial;

namespace Orvane.Tests;

/// <summary>What the overlay lets through, and what it waits for.</summary>
public sealed class TutorialViewTests
{
    static PlayedGame InTown(int step)
    {
        var game = new PlayedGame($"new tutorial={step}");
        game.Quickly("tap gameStartButton\npane HomeTopPane");
        return game;
    }

    [Fact]
    public void A_tap_completes_a_line_and_only_the_next_one_leaves_it()
    {
        using var game = InTown(13);
        // The first tap must bring up the prompt within 0.2, sooner than the line would finish by
        // itself, and the line must still be there a second later.
        game.Drive("see \"門前町には\"\ntap TutorialView/Mask\nsee Prompt 0.2\nwait 1\nsee \"門前町には\" 0.1");
        game.Drive("tap TutorialView/Mask\nsee \"それじゃあ試練の場へ\" 0.2");
    }

    [Fact]
    public void The_mask_takes_taps_drags_and_the_wheel_but_not_those_on_an_error_dialog()
    {
        using var game = InTown(13);
        game.Drive("see Prompt");
        var camera = Camera.Main!;
        var before = (camera.Transform.Position, camera.OrthographicSize);
        // The dialog's button works despite the mask, and the line beneath has not advanced by
        // that tap.
        game.Drive("open SystemErrorDialog\ntap okButton\nunseen SystemErrorDialog\nsee \"門前町には\" 0.1");
        game.Drive("drag TutorialView/Mask 300 -300\nwheel TutorialView/Mask 3\nback\nwait 1\npane HomeTopPane");
        Assert.Equal(before, (camera.Transform.Position, camera.OrthographicSize));
        Assert.Null(Play.Finder.Reach(game.Find<Footer>().GetButtonObject(Footer.ButtonType.Shop)));
        // Points on the rim of the screen, the far edges included, must hit the mask too.
        foreach (var edge in new System.Numerics.Vector2[] { new(0, 585), new(Screen.Width, 585), new(0, 0), new(333, Screen.Height) })
            Assert.Same(game.Find<TutorialView>().mask, Engine.Pointer.Hit(edge));

        // No mask covers the bars beside the screen.
        Display.Window.RecordMouse(new(-40, 600), isDown: true, wheel: 3);
        game.Drive("wait 0.5");
        Assert.False(Engine.Pointer.IsDown);
        Assert.Equal(before, (camera.Transform.Position, camera.OrthographicSize));
    }

    [Fact]
    public void A_control_takes_a_touch_from_the_moment_it_looks_ready()
    {
        using var game = InTown(13);
        // The place of the quest button is worked out beforehand, so that Touch can press there
        // whether or not the overlay lets it through.
        var place = game.Find<HomeTopPane>()
            .homeTransitions.Single(way => way.type == HomeTransition.TransitionType.QUEST)
            .Rect.ToScreen()!
            .Value;
        game.Quickly("tap Prompt\nsee \"それじゃあ試練の場へ\"\nsee Prompt");
        // The second half of a double tap on the last words means no control, even if it meets one.
        Touch();
        game.Drive("unseen TutorialMessageWindow");
        Touch();
        game.Drive("wait 0.3");
        // The second touch came after the message window had gone, and it must not have chosen
        // anything.
        Assert.Null(game.Find<TutorialView>().Offered);
        game.Drive("tap TutorialView/Mask");
        Assert.NotNull(game.Find<TutorialView>().Offered);
        // Going back must not close what is offered; the touch after it still opens the quests.
        game.Drive("back");
        Touch();
        game.Drive("view QuestView 2");

        void Touch()
        {
            // Press and release are held for two frames each, so that the game sees both.
            Display.Window.RecordMouse(place, isDown: true);
            game.Drive("frames 2");
            Display.Window.RecordMouse(place, isDown: false);
            game.Drive("frames 2");
        }
    }

    [Fact]
    public void A_portrait_that_can_not_be_loaded_counts_as_ready()
    {
        using var game = InTown(13);
        game.Drive("allow \"no copy of the bundle\"");
        var view = game.Find<TutorialView>();
        // The bundle for this portrait can not be found. The view must become ready all the same,
        // or the tutorial would wait for ever.
        view.Initialize([1]);
        game.Until(() => view.IsReady);
    }

    [Fact]
    public void Notifications_that_the_title_has_not_set_up_are_explained_at_the_end()
    {
        using var game = InTown(17);
        // The private field is reached by its name, so renaming it breaks this test only when it
        // runs.
        var notifications = game.Get<NotificationManager>();
        // Only a phone's title leaves them for later.
        typeof(NotificationManager)
            .GetField("initialized", BindingFlags.Instance | BindingFlags.NonPublic)!
            .SetValue(notifications, false);
        game.Quickly("tap Prompt\nsee \"応援\"\ntap Prompt\ndialog PushInformationNotificationDialog");
        // The explanation belongs to the last step: the tutorial is still running while the dialog
        // is open, and the permission is settled by the time it has been followed to the end.
        Assert.True(TutorialProgress.IsTutorial());
        game.Quickly("follow 100");
        Assert.Equal(NotificationPermittedStatus.Permitted, notifications.Status);
    }
}
