/*
 * Plays the world map with taps, drags and the wheel, and checks the camera, the selected area and
 * the dialogs. Each test starts a game of its own and calls Visit, which returns once the map has
 * presented everything, before it selects areas. Store and FreePane look up the view in front anew
 * at each use, so they tell the state after the latest steps.
 */
using Orvane.Model.Master;
using Orvane.Quest;
using Orvane.Server.Players;
using static Orvane.Tests.QuestPlay;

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
        // The waiting before this lets the camera come to rest, because its place and size are
        // compared to within 0.001 at the end.
        var camera = Camera.Main!;
        var before = (camera.Transform.Position, camera.OrthographicSize);

        game.Drive($"tap EnlargeButton\nwait 0.6\nwheel Symbol{areaId} -10\nwait 0.5");
        Assert.True(camera.OrthographicSize > before.OrthographicSize, $"The size is {camera.OrthographicSize}.");
        var zoomed = camera.Transform.Position;
        game.Drive($"drag Symbol{areaId} 0 200\nwait 0.5");
        // Compared with the zoomed position, since zooming may have moved the camera already.
        Assert.True(camera.Transform.Position.Y < zoomed.Y - 1);

        game.Drive("tap ShrinkButton\nwait 0.7");
        Assert.Equal(0, (camera.Transform.Position - before.Position).Length(), 0.001f);
        Assert.Equal(before.OrthographicSize, camera.OrthographicSize, 0.001f);
        Assert.True(game.Find<QuestMapManager>().areaDetail.GameObject.ActiveSelf);
    }

    [Fact]
    public void A_locked_difficulty_names_what_opens_it_and_a_double_click_on_back_stops_at_the_map()
    {
        using var game = new PlayedGame("middle");
        game.Visit();
        game.SelectArea(107);
        // SelectArea only selects; the tap on the area enters it.
        game.Drive("tap Area107\nwait 1.5\ntap HardTab/Locked\ndialog OKDialog");
        Assert.Equal("硝子の砂漠「砂時計の裏」(Normal)\nをクリアすると解放されます。", game.Find<OKDialog>().body.Value);

        // The second tap comes 0.15 s after the first, while the way back is still being shown,
        // and must not lead on to the town.
        game.Drive("tap okButton\nwait 1\ntap BackButton\nwait 0.15\ntap BackButton\nwait 2\npane QuestMapPane");
        Assert.Equal(QuestMapPane.ShowSelect.AREA, FreePane!.Shown);
        game.Drive("tap BackButton\npane HomeTopPane");
    }

    [Fact]
    public void The_map_opens_where_the_story_goes_on_and_the_way_there_is_marked()
    {
        using var game = new PlayedGame("new", call => call.Clear(100104061));
        game.Visit();
        // Moves away from where the story goes on, so that the mark has a way to show and the next
        // visit must find area 105 by itself.
        game.SelectArea(101);
        Assert.True(FreePane!.chapterSelect.nextNewIcon.ActiveSelf);
        game.Drive("back\npane HomeTopPane");
        game.Visit();
        Assert.Equal(105, Store.CurrentArea!.id);

        // Back from an old quest, its own list is shown.
        game.ReturnFrom(100104051);
        // ReturnFrom waits only for the view, so the dialogs of the clear are still to be tapped
        // away.
        game.Presented();
        Assert.Equal(104, Store.CurrentArea!.id);
        game.Drive("back\nwait 1.2\ntap NextChapter\ntap Area105\nsee \"空に落ちる\"");
    }

    [Fact]
    public void A_festival_or_trial_is_no_longer_new_after_its_first_win()
    {
        var (festival, trial) = (440101001, 550101001);
        using var game = new PlayedGame("middle");
        game.Visit();
        // Without this the last check could pass for a festival that never was new.
        Assert.True(Store.IsUntried(QuestUtil.GetArea(festival)!));
        game.ChangePlayer(call => call.Player.Quests.Cleared[festival] = new QuestRecord { BestRound = 1, LastClearedAt = call.Now });
        game.ReturnFrom(trial);
        // The trial must still be listed, or its area could be missing below for the wrong reason.
        Assert.Contains(Store.AllQuests, quest => quest.Id == trial);
        Assert.DoesNotContain(Store.AllAreas.Where(Store.IsUntried), area =>
            area.quest_category is QuestCategory.BattleFes or QuestCategory.Trial
        );
    }
}
