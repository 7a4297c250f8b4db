/*
 * Checks that a puppet figure is built with a delay after Build, plays its clips and shares
 * materials with figures of its kind. Project supplies a small figure of three nested pieces and
 * two clips. A test gives it to a PuppetControl, calls Build, waits three frames and only then
 * reads the PuppetRoot.
 */
namespace Engine.Tests;

public class PuppetTests : IDisposable
{
    readonly Stage stage = new();

    public void Dispose() => stage.Dispose();

    static PuppetProject Project()
    {
        var cells = new Sprite("sheet", new Texture(2, 2, new byte[16])) { PixelsPerUnit = 1 };
        return new PuppetProject
        {
            Name = "fox",
            CellMaps =
            [
                new CellMap
                {
                    // The size differs from the 2 x 2 texture, so the test can tell that it comes
                    // from the cell map.
                    Name = "fox",
                    Width = 200,
                    Height = 300,
                    Cells = [cells],
                },
            ],
            Pieces =
            [
                new PuppetPiece { Name = "body", Cell = cells },
                new PuppetPiece
                {
                    Name = "tail",
                    Parent = "body",
                    Place = new(40, 0),
                    Cell = cells,
                },
                new PuppetPiece
                {
                    Name = "fire",
                    Parent = "tail",
                    IsLight = true,
                    Cell = cells,
                },
            ],
            Clips = [new Clip("sway", 1).Turn("tail", (0, 0), (1, 60)), new Clip("leap", 1).MoveY("body", (0, 0), (1, 100))],
        };
    }

    [Fact]
    public void A_figure_is_built_some_frames_after_the_request_and_moves()
    {
        var template = new GameObject("123");
        template.Add<PuppetControl>().Project = Project();
        var control = GameObject.Instantiate(template).Need<PuppetControl>();
        // Frames alone build nothing; the figure has to be requested.
        stage.Frames(5);
        Assert.Null(control.GetInChildren<PuppetRoot>());
        control.Build();
        Assert.Null(control.GetInChildren<PuppetRoot>());
        stage.Frames(3);
        var root = control.GetInChildren<PuppetRoot>()!;
        Assert.Contains("MIX", root.Materials[0].Name);
        Assert.Equal(BlendMode.Additive, root.Materials[1].Blend);
        Assert.Equal((200, 300), (root.CellMaps[0].Width, root.CellMaps[0].Height));
        // About half of the first clip, "sway", which turns the tail by 60 degrees in a second.
        // The range leaves room for frames spent on building.
        stage.Frames(30);
        var tail = control.GameObject.Find("tail")!.Transform;
        Assert.InRange(tail.LocalAngles.Z, 28, 32);
        control.Pause(true);
        float angle = tail.LocalAngles.Z;
        stage.Frames(10);
        Assert.Equal(angle, tail.LocalAngles.Z);
        control.Pause(false);
        root.Play("leap");
        stage.Frames(31);
        // 30 steps lift the body by half of 100, and the tail hangs from it with no height of its
        // own.
        Assert.Equal(50, tail.Position.Y, 1f);
    }

    [Fact]
    public void Figures_of_one_kind_share_their_materials_until_the_manager_is_reset()
    {
        var project = Project();
        var battle = new GameObject("battle");
        var manager = battle.Add<PuppetDrawManager>();
        battle.Place();
        PuppetRoot Make()
        {
            // The parent is set before Build, so the figure is below the manager when it is built.
            var control = new GameObject("one").SetParent(battle, false).Add<PuppetControl>();
            control.Project = project;
            control.Build();
            stage.Frames(3);
            return control.Root!;
        }
        var first = Make();
        Assert.Same(first.Materials[0], Make().Materials[0]);
        // Figures already built keep their materials; the next one gets new ones.
        manager.Reset();
        Assert.NotSame(first.Materials[0], Make().Materials[0]);
    }
}
