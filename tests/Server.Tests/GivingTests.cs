using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Players;
using Orvane.Server.Switches;

namespace Orvane.Server.Tests;

public class GivingTests(ServerFixture fixture) : IClassFixture<ServerFixture>
{
    static Model.Api.Reward Reward(RewardType type, int id, int quantity) =>
        new()
        {
            Type = (int)type,
            Id = id,
            Quantity = quantity,
        };

    [Fact]
    public async Task Presents_are_opened_where_there_is_room_and_run_out_after_a_month()
    {
        var device = await fixture.NewPlayer();
        await fixture.Server.Act(call =>
        {
            Presents.Send(call, Reward(RewardType.StaminaPotion, 840001, 97), "多い");
            Presents.Send(call, Reward(RewardType.Style, SmallWorld.Drawn, 1), "二枚目");
        });
        var waiting = (await device.Post(ApiPath.PRESENT_BOX_LIST, new { filter = "unopened" })).PresentBoxes;
        Assert.Equal(3, waiting.Count);

        var opened = await device.Post(ApiPath.PRESENT_BOX_OPEN, new { present_box_ids = waiting.Select(b => b.Id) });
        Assert.Equal([waiting[1].Id], opened.FailedIds); // 3 + 97 potions, and 99 is the most
        Assert.Equal((false, 40), (opened.StyleRewards[0].NewStyle, opened.StyleRewards[0].AdditionalStylePieceQuantity));
        Assert.Equal(3000, (await device.Post(ApiPath.PLAYER_INFO)).Free);
        Assert.Equal(2, (await device.Post(ApiPath.PRESENT_BOX_LIST, new { filter = "opened" })).PresentBoxes.Count);
        Assert.Equal(
            4000,
            await device.Refused(ApiPath.PRESENT_BOX_OPEN, new { present_box_ids = new[] { waiting[0].Id, waiting[1].Id } })
        );

        fixture.Server.Clock.Shift(TimeSpan.FromDays(31));
        Assert.Equal(4000, await device.Refused(ApiPath.PRESENT_BOX_OPEN, new { present_box_ids = new[] { waiting[1].Id } }));
        fixture.Server.Clock.Shift(TimeSpan.FromDays(-31));
    }

    /// <summary>Whoever never visits the smith has hundreds of them within two weeks.</summary>
    [Fact]
    public async Task Pieces_for_which_the_bag_has_no_room_keep_nobody_from_the_other_presents()
    {
        var device = await fixture.NewPlayer();
        await fixture.Server.Act(call =>
        {
            call.Player.Gear.WeaponBagSize = call.Player.Gear.Weapons.Count;
            call.Player.Presents.Boxes.Clear();
            for (int i = 0; i < 300; i++)
                Presents.Send(call, Reward(RewardType.Weapon, 501_300_100, 1), "持ちきれない");
            Presents.Send(call, Reward(RewardType.GeneralResource, RewardConstant.FREE_JEWEL_ID, 30), "あとから");
        });

        // The client receives a hundred at once, the next to run out.
        var opened = await device.Post(ApiPath.PRESENT_BOX_OPEN, new { present_box_ids = (await Listed()).Take(100) });
        Assert.Equal(30, opened.Rewards.Single().Quantity);
        Assert.Equal(200, (await Listed()).Count());

        async Task<IEnumerable<int>> Listed() =>
            (await device.Post(ApiPath.PRESENT_BOX_LIST, new { filter = "unopened" })).PresentBoxes.Select(present => present.Id);
    }

    [Fact]
    public async Task Materials_sell_for_aurum_and_pieces_turn_into_crystals()
    {
        var device = await fixture.NewPlayer();
        await ServerCommands.Run(fixture.Server, "give 4 800001 7");
        await ServerCommands.Run(fixture.Server, $"give 3 {SmallWorld.Drawn} 5");
        var items = (await device.Post(ApiPath.PLAYER_ITEM_LIST)).Items;
        int material = items.Single(i => i.ItemId == 800001).Id!.Value,
            piece = items.Single(i => i.ItemType == 3).Id!.Value;

        var sold = await device.Post(ApiPath.ITEM_SELL, new { id = material, quantity = 2 });
        Assert.Equal((10_100, 5), (sold.PlayerStatus.Aurum, sold.Items.Single(i => i.ItemId == 800001).Quantity));
        Assert.Equal(4000, await device.Refused(ApiPath.ITEM_SELL, new { id = material, quantity = 6 }));
        Assert.Equal(4000, await device.Refused(ApiPath.ITEM_SELL, new { id = material, quantity = -1 }));
        Assert.Equal(4000, await device.Refused(ApiPath.ITEM_SELL_ALL, new { ids = new[] { material, piece } }));
        var left = await device.Post(ApiPath.ITEM_PIECE_SELL_ALL, new { ids = new[] { piece } });
        Assert.Equal((7, 860001, 100), (left.Items[^1].ItemType, left.Items[^1].ItemId, left.Items[^1].Quantity));
        Assert.DoesNotContain(left.Items, i => i.Id == piece);
        Assert.Equal(5, left.Items.Single(i => i.ItemId == 800001).Quantity);
    }

    [Fact]
    public async Task Stories_open_one_after_the_other_and_missions_count_them()
    {
        var device = await fixture.NewPlayer();
        await device.Post(
            ApiPath.PLAYER_LOGIN,
            new
            {
                device_uuid = "u",
                is_tracking_enabled = false,
                advertising_id = "",
            }
        );
        Assert.Equal(4022, await device.Refused(ApiPath.QUEST_STORY_CLEAR, new { quest_id = 100101021 }));
        Assert.True((await device.Post(ApiPath.QUEST_STORY_CLEAR, new { quest_id = 100101011 })).FirstClear);
        var second = await device.Post(ApiPath.QUEST_STORY_CLEAR, new { quest_id = 100101021 });
        Assert.Equal((50, 45), (second.PlayerGrowth.BeforeStamina, second.PlayerGrowth.AfterStamina));
        Assert.False((await device.Post(ApiPath.QUEST_STORY_CLEAR, new { quest_id = 100101021 })).FirstClear);
        Assert.Equal(
            [(100101011, 1), (100101021, 2), (100101031, 0)],
            (await device.Post(ApiPath.QUEST_INFO)).MainQuests.Select(q => (q.QuestId, q.ClearCount))
        );
        Assert.Equal(4022, await device.Refused(ApiPath.QUEST_STORY_CLEAR, new { quest_id = 100101031 }));

        var missions = await device.Post(ApiPath.MISSION_LIST);
        Assert.Equal(
            [(1, true, 1, 1), (2, true, 2, 2)],
            missions.DailyMissions.Select(m => (m.MissionId, m.IsCleared, m.Count, m.MaxCount))
        );
        Assert.Equal([11], missions.TotalMissions.Select(m => m.MissionId));
        Assert.Equal(3, (await device.Post(ApiPath.MISSION_NOTIFY)).Count);

        int[] ids = [.. missions.DailyMissions.Concat(missions.TotalMissions).Select(m => m.Id!.Value)];
        var soft = await device.Post(ApiPath.MISSION_RECEIVE, new { ids, force = false });
        Assert.Equal([ids[2]], soft.OverflowedIds); // 3 + 98 potions
        Assert.Empty(soft.Rewards);
        var forced = await device.Post(ApiPath.MISSION_RECEIVE, new { ids, force = true });
        // The total's first step brings its second, which is reached already.
        Assert.Equal((4, true, 12), (forced.Rewards.Count, forced.QuantityOverflow, forced.NewMissions.Single().MissionId));
        Assert.Empty((await device.Post(ApiPath.MISSION_RECEIVE, new { ids, force = true })).Rewards);
        Assert.Equal(30, (await device.Post(ApiPath.PLAYER_INFO)).Free);

        fixture.Server.Clock.Shift(TimeSpan.FromDays(1));
        missions = await device.Post(ApiPath.MISSION_LIST);
        fixture.Server.Clock.Shift(TimeSpan.FromDays(-1));
        Assert.Equal([(0, false), (0, false)], missions.DailyMissions.Select(m => (m.Count, m.GaveRewards)));
        Assert.Equal([(1, true), (3, true)], missions.TotalMissions.Select(m => (m.Count, m.GaveRewards)));
    }
}
