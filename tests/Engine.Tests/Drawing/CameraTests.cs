/*
 * Checks in which order a camera draws, what it leaves out, and how it converts points, and also
 * when renderers share a material. Renderers made by Put write their names to a list when they are
 * drawn, and Drawn runs one frame and returns those names in order. The camera stands at z = -10
 * and looks towards greater z, so a greater z is farther away.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class CameraTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> drawn = [];
    readonly Camera camera = new GameObject("camera").Add<Camera>();

    public CameraTests()
    {
        // The setting is static, so Dispose has to take it back for the tests that follow.
        Display.FillsBatchesHeadless = true;
        camera.Transform.LocalPosition = new Vector3(0, 0, -10);
        camera.Transform.LocalScale = Vector3.Zero; // only place and rotation count
        camera.GameObject.Place();
    }

    public void Dispose()
    {
        Display.FillsBatchesHeadless = false;
        stage.Dispose();
    }

    /// <summary>
    /// Reports its name in place of drawing, which makes the order of the Draw calls visible.
    /// </summary>
    sealed class Witness : Renderer
    {
        [RuntimeOnly]
        public Action<string> Tell = _ => { };

        protected internal override void Draw(Batch batch) => Tell(Name);
    }

    /// <summary>
    /// Sets everything before Place, so that the renderer enters the scene with its final layer and
    /// order.
    /// </summary>
    Witness Put(string name, float z = 0, int order = 0, SortingLayer sorting = SortingLayer.Default, Layer layer = Layer.Default)
    {
        var thing = new GameObject(name) { Layer = layer };
        var witness = thing.Add<Witness>();
        (witness.Tell, witness.SortingOrder, witness.SortingLayer) = (drawn.Add, order, sorting);
        thing.Transform.LocalPosition = new Vector3(0, 0, z);
        thing.Place();
        return witness;
    }

    string Drawn()
    {
        // Forgets earlier frames, so that the result is that of one frame alone.
        drawn.Clear();
        stage.Frames();
        return string.Join(" ", drawn);
    }

    [Fact]
    public void Order_is_sorting_layer_then_order_then_depth_then_hierarchy()
    {
        // Each of these would stand elsewhere by the next rule: the dialog has the lowest order
        // but the highest sorting layer, and "front" is the farthest away but has the higher
        // order.
        Put("dialog", sorting: SortingLayer.Dialog, order: -5);
        Put("front", order: 1, z: 5);
        Put("near", z: 1);
        Put("far", z: 2);
        var first = Put("first");
        Put("second");
        Assert.Equal("far near first second front dialog", Drawn());

        first.Transform.SetAsLastSibling();
        Assert.Equal("far near second first front dialog", Drawn());

        // Inactive objects have no place in the order until they are activated.
        first.GameObject.SetActive(false);
        // Moved while inactive. The new place shows only once the object is active again.
        first.Transform.SetAsFirstSibling();
        Assert.Equal("far near second front dialog", Drawn());
        first.GameObject.SetActive(true);
        Assert.Equal("far near first second front dialog", Drawn());
    }

    [Fact]
    public void A_camera_draws_what_its_layers_hold_and_what_is_alive()
    {
        Put("ui", layer: Layer.UI);
        var hidden = Put("hidden");
        var gone = Put("gone");
        // Ten units behind the camera.
        Put("behind", z: -20);
        // Leaves out the UI layer, so "ui" is not drawn although it stands in view.
        camera.Layers = Layer.Default;
        Assert.Equal("hidden gone", Drawn());
        hidden.GameObject.SetActive(false);
        stage.Frames();
        gone.GameObject.Destroy();
        Assert.Equal("", Drawn());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Points_convert_there_and_back(bool orthographic)
    {
        camera.IsOrthographic = orthographic;
        camera.Transform.LocalAngles = new Vector3(10, 20, 30);
        var world = new Vector3(1, 2, 5);
        // Z of the result is the depth, without which ScreenToWorld could not tell how far along
        // the line of sight the point lies.
        var pixel = camera.WorldToScreen(world);
        Assert.True(Vector3.Distance(world, camera.ScreenToWorld(pixel)) < 0.001f);
    }

    [Fact]
    public void A_unit_is_a_hundred_pixels_of_the_screen()
    {
        // The middle of the 720 by 1280 screen is (360, 640), and one unit adds 100 to both. The
        // depth is the 10 units from the camera.
        Assert.Equal(new Vector3(460, 740, 10), camera.WorldToScreen(new Vector3(1, 1, 0)));
    }

    [Fact]
    public void Reading_a_renderers_material_makes_it_its_own_and_copies_get_another()
    {
        var shared = new Material("Orvane/GaussBlur") { Name = "shared" };
        var one = new GameObject("one").Add<SpriteRenderer>();
        one.SharedMaterial = shared;
        Assert.Same(shared, one.SharedMaterial);
        // Reading Material gives the renderer its own copy, so the shared one keeps its factor of
        // 0.
        one.Material.Set("_Factor", 3f);
        Assert.Equal("shared", one.Material.Name);
        Assert.Equal(0, shared.GetFloat("_Factor"));

        var copy = GameObject.Instantiate(one);
        // The clone takes over the value 3, but in a material of its own.
        Assert.Equal(3, copy.Material.GetFloat("_Factor"));
        Assert.NotSame(one.Material, copy.Material);
        Assert.Same(one.Material, one.Material);
    }
}
