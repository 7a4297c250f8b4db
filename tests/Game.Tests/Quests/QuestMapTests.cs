using Orvane.Quest;

namespace Orvane.Tests;

/// <summary>Looking around on the world map.</summary>
public sealed class QuestMapTests
{
    [Theory]
    [InlineData(104)]
    [InlineData(602)] // At the map's upper edge.
    public void The_enlarged_map_is_zoomed_and_dragged_and_the_list_brings_the_camera_back(int areaId)
    {
        using var game = new PlayedGame("rich");
        game.Visit();
        game.SelectArea(areaId);
        game.Drive("wait 2");
        var camera = Camera.Main!;
        var before = (camera.Transform.Position, camera.OrthographicSize);

        game.Drive($"tap EnlargeButton\nwait 0.6\nwheel Symbol{areaId} -10\nwait 0.5");
        Assert.True(camera.OrthographicSize > before.OrthographicSize, $"The size is {camera.OrthographicSize}.");
        var zoomed = camera.Transform.Position;
        game.Drive($"drag Symbol{areaId} 0 200\nwait 0.5");
        Assert.True(camera.Transform.Position.Y < zoomed.Y - 1);

        game.Drive("tap ShrinkButton\nwait 0.7");
        Assert.Equal(0, (camera.Transform.Position - before.Position).Length(), 0.001f);
        Assert.Equal(before.OrthographicSize, camera.OrthographicSize, 0.001f);
        Assert.True(game.Find<QuestMapManager>().areaDetail.GameObject.ActiveSelf);
    }
}
