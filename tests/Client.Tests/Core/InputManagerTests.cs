/*
 * Presses points of the screen and collects in told which object of the world heard a tap or a
 * long press. The constructor sets up a camera and two objects one behind the other before it
 * starts the InputManager, and Press plays a whole press from button down to button up. Two tests
 * lay a UI cover over the world to check that presses are kept from it, even one that began before
 * the cover came.
 */
using System.Numerics;
using Engine.Tests;
using Orvane.Manager;

namespace Orvane.Tests;

public class InputManagerTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> told = [];

    public InputManagerTests()
    {
        var camera = new GameObject("camera");
        camera.Add<Camera>();
        camera.Tag = "MainCamera";
        camera.Transform.LocalPosition = new Vector3(0, 0, -10);
        camera.Place();
        // Both stand at x and y 0, so one press meets both. From the camera at z -10 they are 10
        // and 13 away, which makes the first the nearest.
        Add("near", 0);
        Add("far", 3);
        InputManager.InputManagerInitialize();
        stage.Frames();
    }

    public void Dispose()
    {
        // The window's input is static, so a button left down by a failed test would reach the
        // next one. A frame passes before unloading so that the release is seen.
        Input.RecordButton(false);
        stage.Frames();
        InputManager.Unload();
        stage.Dispose();
    }

    static RawInput Input => Display.Window.Input;

    void Add(string name, float z)
    {
        var thing = new GameObject(name);
        thing.Transform.LocalPosition = new Vector3(0, 0, z);
        thing.Add<HitBox>();
        var action = thing.Add<AddAction>();
        action.OnTapAction(() => told.Add("tap " + name));
        action.OnTapLongPressAction(() => told.Add("long " + name));
        thing.Place();
    }

    void Press(float x, float seconds, float moves = 0)
    {
        Input.RecordMove(new Vector2(x, 640));
        Input.RecordButton(true);
        stage.Advance(seconds / 2);
        // The move comes halfway, while the button is down, so it belongs to the press.
        Input.RecordMove(new Vector2(x + moves, 640));
        stage.Advance(seconds / 2);
        Input.RecordButton(false);
        stage.Frames(3);
    }

    [Fact]
    public void The_nearest_thing_hears_one_tap_or_one_long_press()
    {
        Press(360, 0.2f, moves: 30);
        Assert.Equal(["tap near"], told);
        told.Clear();
        Press(360, 1.4f);
        Assert.Equal(["long near"], told);
    }

    /// <summary>
    /// The first case presses 240 beside the objects. The second moves by 101, where a move of 30
    /// still made a tap.
    /// </summary>
    [Theory]
    [InlineData(600, 0)]
    [InlineData(360, 101)]
    public void Nothing_hears_what_misses_or_moves_away(float x, float moves)
    {
        Press(x, 0.2f, moves);
        Assert.Empty(told);
    }

    [Fact]
    public void A_press_on_the_ui_never_reaches_the_world()
    {
        var cover = GameObject.Ui("cover").Add<TouchArea>();
        cover.Rect.Stretch();
        stage.Show(cover);
        Press(360, 0.2f);
        Assert.Empty(told);
    }

    /// <summary>A finger that already lay on the title would open a house of the town.</summary>
    [Theory]
    [InlineData(0.2f, false)]
    [InlineData(1.4f, false)]
    [InlineData(0.2f, true)]
    public void A_screen_that_comes_over_the_world_also_takes_the_press_that_is_under_way(float seconds, bool leavesAgain)
    {
        Input.RecordMove(new Vector2(360, 640));
        Input.RecordButton(true);
        // One frame lets the press begin on the world before the cover exists.
        stage.Frames();
        var cover = GameObject.Ui("cover").Add<TouchArea>();
        cover.Rect.Stretch();
        stage.Show(cover);
        stage.Advance(seconds);
        // Where the cover leaves before the release, nothing lies over the world any more, and the
        // press must be lost all the same.
        cover.GameObject.SetActive(!leavesAgain);
        stage.Frames();
        Input.RecordButton(false);
        stage.Frames(3);
        Assert.Empty(told);
    }
}
