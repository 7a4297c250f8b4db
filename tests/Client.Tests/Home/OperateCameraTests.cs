using System.Numerics;
using Engine.Tests;
using Orvane.UI;

namespace Orvane.Tests.Home;

/// <summary>The map follows the finger, coasts, and never shows what lies beyond it. A screen shows 7.2 x 12.8 units.</summary>
public sealed class OperateCameraTests : IDisposable
{
    readonly Stage stage = new();
    readonly Camera camera;
    readonly OperateCamera operate;

    public OperateCameraTests()
    {
        var holder = new GameObject("MainCamera") { Tag = "MainCamera" };
        camera = holder.Add<Camera>();
        holder.Add<MainCamera>();
        holder.Place();
        operate = new GameObject("operate").Add<OperateCamera>();
        (operate.IsMove, operate.IsZoom) = (true, true);
        operate.GameObject.Place();
        operate.SetupBackGroundSize(18, 34);
        stage.Frames();
    }

    public void Dispose()
    {
        OperateCamera.LockDisableProcess(false);
        stage.Dispose();
    }

    Vector2 Place => new(camera.Transform.Position.X, camera.Transform.Position.Y);

    /// <summary>A drag whose last frame moves by this many pixels.</summary>
    void Drag(float x, float y, int frames = 3)
    {
        var input = Display.Window.Input;
        var start = new Vector2(360, 640);
        input.RecordMove(start);
        input.RecordButton(true);
        stage.Frames();
        for (int i = 1; i <= frames; i++)
            stage.MoveTo(start + new Vector2(x, y) * i);
        stage.Release();
    }

    [Fact]
    public void After_a_drag_the_map_coasts_and_stops()
    {
        Drag(-50, 0, 1);
        // 0.5 with the finger, then 0.3 in the frame of the release.
        Assert.Equal(0.8f, Place.X, 0.001f);
        var steps = new List<float>();
        for (int i = 0; i < 5; i++)
        {
            float before = Place.X;
            stage.Frames();
            steps.Add(MathF.Round(Place.X - before, 4));
        }
        Assert.Equal([0.18f, 0.108f, 0.0648f, 0, 0], steps);
    }

    [Fact]
    public void At_an_edge_a_drag_still_slides_along_it()
    {
        for (int i = 0; i < 12; i++)
            Drag(-60, -20);
        Assert.InRange(Place.X, 4.5f, 9 - 3.6f);
        float x = Place.X;
        Drag(-60, 50);
        Assert.Equal(x, Place.X, 0.61f);
        Assert.InRange(Place.Y, -17 + 6.4f, 17 - 6.4f);
    }

    [Fact]
    public void A_drag_over_the_interface_leaves_the_map_alone()
    {
        stage.Show(GameObject.Ui("cover").Add<TouchArea>().Filling());
        Drag(-50, 0);
        Assert.Equal(Vector2.Zero, Place);
    }

    [Theory]
    [InlineData(-1, 0, 6.4f)] // never nearer than at first
    [InlineData(2, 0, 8.4f)]
    [InlineData(20, 0, 12)] // never farther than this
    [InlineData(6, 10, 12)] // near the upper edge the camera gives way
    public void Zooming_keeps_its_bounds(float delta, float y, float size)
    {
        camera.Transform.LocalPosition = new Vector3(0, y, 0);
        operate.SetCameraZoom(delta);
        stage.Frames(2);
        Assert.Equal(size, camera.OrthographicSize, 0.001f);
        Assert.True(Place.Y <= y);
    }

    [Fact]
    public void A_turn_of_the_wheel_zooms()
    {
        Display.Window.Input.RecordWheel(-3);
        stage.Frames(10);
        Assert.True(camera.OrthographicSize > 7);
    }

    [Theory]
    [InlineData(false, 0), InlineData(true, 3)]
    public void Switched_off_it_gives_the_camera_back_unless_locked(bool isLocked, float y)
    {
        camera.Transform.LocalPosition = new Vector3(0, 3, 0);
        OperateCamera.LockDisableProcess(isLocked);
        operate.GameObject.SetActive(false);
        Assert.Equal(y, Place.Y);
    }
}
