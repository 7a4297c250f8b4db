/*
 * Drives a Dojo navigator on a stage and checks when its message appears, how long its mouth moves
 * and when taps stop being answered. The constructor has to fill the Voice table and begin Startup
 * before it shows the host. Initialize is left to the tests, because its flag decides whether the
 * greeting waits for the arrival or is there at once.
 */
using Engine.Tests;
using Orvane.Model.Master;
using Orvane.UI;

namespace Orvane.Tests.Ui;

public sealed class NavigatorTests : IDisposable
{
    readonly Stage stage = new();
    readonly Tables tables = new();
    readonly NavigatorController host;

    public NavigatorTests()
    {
        Preferences.Player = new Preferences();
        tables
            .Of<Voice>()
            .SetObjectArray([
                new Voice
                {
                    // The tests that read the message expect this text, so voice 12, without
                    // on_flag, is the row that must not be spoken.
                    id = 11,
                    on_flag = true,
                    text = "ほっほ。",
                    voice_msec = 2500,
                },
                new Voice { id = 12, text = "はて。" },
            ]);
        Startup.Begin();
        tables.Install();
        stage.Canvas.Camera!.Depth = 1000; // the title comes up meanwhile
        host = stage.Show(GameObject.Instantiate(NavigatorController.Build(NavigatorController.NavigatorType.Dojo)));
    }

    public void Dispose()
    {
        tables.Uninstall();
        stage.Dispose();
    }

    NavigatorMessage Message => host.navigatorMessage;

    [Fact]
    public void He_speaks_when_he_has_arrived_and_when_he_is_tapped()
    {
        host.Initialize(isFirstTopView: true);
        stage.Until(() => host.IsCueSheetLoaded && host.IsActorCreated);
        Assert.False(Message.GameObject.ActiveSelf);
        stage.Advance(2.1f);
        Assert.Equal((true, "ほっほ。"), (Message.GameObject.ActiveSelf, Message.messageText.Value));
        // Resets the message, or the assertion after the tap could pass on the greeting alone.
        Message.Initialize();
        stage.Tap(host.navigatorButton);
        Assert.Equal((true, "ほっほ。"), (Message.GameObject.ActiveSelf, Message.messageText.Value));
    }

    [Fact]
    public void His_mouth_moves_for_as_long_as_the_voice_lasts()
    {
        host.Initialize(isFirstTopView: true);
        // Speech starts about 2 s in and voice_msec is 2500, so the mouth should stop near 4.5 s:
        // 4.3 s is just before that, 4.7 s just after.
        stage.Advance(2 + 2.3f);
        Assert.True(Message.mouthAnimation!.GetCurrentState().IsName(NavigatorMessage.TALK));
        stage.Advance(0.4f);
        Assert.True(Message.mouthAnimation.GetCurrentState().IsName(NavigatorMessage.SHUT));
    }

    [Fact]
    public void Later_he_stands_there_and_after_leaving_he_is_silent()
    {
        host.Initialize(isFirstTopView: false);
        Assert.Equal((true, "ほっほ。"), (Message.GameObject.ActiveSelf, Message.messageText.Value));
        host.InvokedTransition();
        Message.Initialize();
        stage.Frames(2);
        stage.Tap(host.navigatorButton);
        Assert.False(Message.GameObject.ActiveSelf);
    }
}
