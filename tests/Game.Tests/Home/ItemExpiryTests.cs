/*
 * Lets a ticket run out while the game is minimised: 60 seconds before its expiry the client's
 * store still counts it, and 120 seconds later, a minute past it, the quantity is 0.
 */
using Orvane.Flux;
using Orvane.Model.Master;
using Orvane.Server.Players;

namespace Orvane.Tests;

public sealed class ItemExpiryTests
{
    [Fact]
    public void A_ticket_that_expires_while_the_game_is_open_is_no_longer_held()
    {
        GachaTicket ticket = null!;
        using var game = new PlayedGame("new", call =>
        {
            // Needs a ticket whose expiry still lies ahead.
            ticket = call.World.Array<GachaTicket>().First(row => row.expired_at > call.Now);
            Rewards.Give(call, new Model.Api.Reward((int)RewardType.GachaTicket, ticket.id, 1));
        });
        var store = game.Get<PlayerDataStore>();
        game.Drive($"minimise {ticket.expired_at - game.Server.Clock.Now - 60}");
        Assert.NotEqual(0, store.GetQuantity(ticket.id));
        game.Drive("minimise 120");
        Assert.Equal(0, store.GetQuantity(ticket.id));
    }
}
