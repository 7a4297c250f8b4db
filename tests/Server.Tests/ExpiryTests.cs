using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Orvane.Server.Switches;

namespace Orvane.Server.Tests;

public class ExpiryTests(GameFixture fixture) : IClassFixture<GameFixture>
{
    const int DAY = 86400;

    [Fact]
    public async Task An_expired_item_is_neither_listed_nor_spent()
    {
        var tickets = fixture.Server.World.Array<GachaTicket>();
        var (expiring, end) = tickets.Select(ticket => (ticket.id, ticket.expired_at)).MaxBy(ticket => ticket.expired_at);
        SetClock(end - DAY);
        var device = await fixture.RichPlayer();
        Assert.Contains(expiring, await Listed());

        ServerCommands.Clock(fixture.Server, "+30d");

        Assert.Equal(tickets.Where(ticket => ticket.expired_at == 0).Select(ticket => ticket.id).Order(), (await Listed()).Order());
        await Assert.ThrowsAsync<Refusal>(() => fixture.Server.Act(call => Wallet.Pay(call, RewardType.GachaTicket, expiring, 1)));

        async Task<IEnumerable<int>> Listed() =>
            (await device.Post(ApiPath.PLAYER_ITEM_LIST))
                .Items.Where(item => item.ItemType == (int)RewardType.GachaTicket)
                .Select(item => item.ItemId);
    }

    /// <summary>Also when nobody calls between the end of an event and the tables for its return.</summary>
    [Fact]
    public async Task What_was_left_of_an_event_is_gone_when_it_returns()
    {
        var points = fixture.Server.World.Array<EventPoint>().First(row => row.expired_at is not (0 or Content.Rows.Calendar.AlwaysTo));
        SetClock(points.expired_at - DAY);
        await fixture.NewPlayer();
        Assert.Equal(5, await HeldAfterGift(5));

        points.expired_at += 28 * DAY;
        SetClock(points.expired_at - DAY);
        Assert.Equal(3, await HeldAfterGift(3));

        async Task<int> HeldAfterGift(int quantity)
        {
            int held = 0;
            await fixture.Server.Act(call =>
            {
                Rewards.Give(call, new Reward((int)RewardType.EventPoint, points.id, quantity));
                held = Wallet.Held(call, RewardType.EventPoint, points.id);
            });
            return held;
        }
    }

    void SetClock(int time) => fixture.Server.Clock.Set(DateTimeOffset.FromUnixTimeSeconds(time));
}
