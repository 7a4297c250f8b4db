using Orvane.Model.Api;
using Orvane.Model.Master;
using Orvane.Server.Calls;
using Orvane.Server.Players;
using Orvane.Server.Switches;

namespace Orvane.Server.Tests;

public class ExpiryTests(GameFixture fixture) : IClassFixture<GameFixture>
{
    [Fact]
    public async Task An_expired_item_is_neither_listed_nor_spent()
    {
        var device = await fixture.RichPlayer();
        var tickets = fixture.Server.World.Array<GachaTicket>();
        int expiring = tickets.MaxBy(ticket => ticket.expired_at)!.id;
        Assert.Contains(expiring, await Listed());

        ServerCommands.Clock(fixture.Server, "+30d");

        Assert.Equal(tickets.Where(ticket => ticket.expired_at == 0).Select(ticket => ticket.id).Order(), (await Listed()).Order());
        await Assert.ThrowsAsync<Refusal>(() => fixture.Server.Act(call => Wallet.Pay(call, RewardType.GachaTicket, expiring, 1)));

        async Task<IEnumerable<int>> Listed() =>
            (await device.Post<ItemRefs>(ApiPath.PLAYER_ITEM_LIST))
                .Items.Where(item => item.ItemType == (int)RewardType.GachaTicket)
                .Select(item => item.ItemId);
    }
}
